import { CanvasRenderer } from 'pixi.js';

// The canvas makes no code from text; without this it refuses to start where the page's policy forbids that.
Object.assign(CanvasRenderer.prototype, { _unsafeEvalCheck: () => undefined });

export { CanvasRenderer };
