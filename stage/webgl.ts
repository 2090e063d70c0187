import 'pixi.js/unsafe-eval'; // works where the page's policy forbids code made from text
import { DOMAdapter, getMaxFragmentPrecision, GlLimitsSystem, WebGLRenderer } from 'pixi.js';
import type { DrawingContext, View } from './renderer';

/** Pictures drawn at once. With more, those behind the 16th stay black after the drawing context was lost. */
const MOST_PICTURES = 16;

interface Limits {
  _renderer: WebGLRenderer;
  maxTextures: number;
  maxBatchableTextures: number;
}

// PixiJS would count by making shaders until one works, which takes longer than all else that it starts with.
Object.assign(GlLimitsSystem.prototype, {
  contextChange(this: Limits) {
    const { gl } = this._renderer;
    const count = Math.min(MOST_PICTURES, gl.getParameter(gl.MAX_TEXTURE_IMAGE_UNITS));
    this.maxTextures = count;
    this.maxBatchableTextures = count;
  },
});

/** Rejects where the device has no WebGL, or none that serves. */
export async function openWebGL(
  options: Parameters<WebGLRenderer['init']>[0],
  { width, height, resolution, transparent, serves = () => true }: View,
): Promise<WebGLRenderer> {
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * resolution); // a size that comes later costs as much as the context itself
  canvas.height = Math.round(height * resolution);
  const how = { alpha: transparent, antialias: true, stencil: true };
  const context = contextOf(canvas, 'webgl2', how) ?? contextOf(canvas, 'webgl', how);
  if (!serves(context) || !context) {
    context?.getExtension('WEBGL_lose_context')?.loseContext(); // a page has only a few
    throw new Error('This device has no WebGL that serves.');
  }
  askPrecision(context);
  const renderer = new WebGLRenderer();
  // PixiJS names only the second version here, and takes both.
  await renderer.init({ ...options, canvas, context: context as WebGL2RenderingContext });
  return renderer;
}

/** With types: those of PixiJS hide the browser's. */
function contextOf(canvas: HTMLCanvasElement, kind: string, how: object): DrawingContext | null {
  const context = canvas.getContext(kind, how);
  return context && 'texImage2D' in context ? context : null;
}

/** PixiJS asks a context of its own for it, once, and throws that away: a tenth of a second on a phone. */
function askPrecision(context: DrawingContext): void {
  const adapter = DOMAdapter.get();
  const createCanvas = () => Object.assign(adapter.createCanvas(), { getContext: () => context });
  DOMAdapter.set({ ...adapter, createCanvas: createCanvas as typeof adapter.createCanvas });
  getMaxFragmentPrecision();
  DOMAdapter.set(adapter);
}
