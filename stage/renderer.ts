import type { CanvasRenderer, WebGLRenderer } from 'pixi.js';

export type Renderer = WebGLRenderer | CanvasRenderer;
export type DrawingContext = WebGLRenderingContext | WebGL2RenderingContext;

export interface View {
  width: number;
  height: number;
  resolution: number;
  transparent: boolean;
  /** False where the canvas is the better choice than this WebGL; null: there is none. */
  serves?(context: DrawingContext | null): boolean;
}

const renderers = { webgl: () => import('./webgl'), canvas: () => import('./canvas') };

/** Fetches the code that the next game will draw with. */
export const fetchRenderer = (kind: 'webgl' | 'canvas'): Promise<unknown> => renderers[kind]();

/** Starts a renderer on a canvas of its own. */
export async function openRenderer(kind: 'webgl' | 'canvas', view: View): Promise<Renderer> {
  const options = {
    width: view.width,
    height: view.height,
    resolution: view.resolution,
    autoDensity: true, // keeps the size of the canvas on the page
    backgroundAlpha: view.transparent ? 0 : 1,
    antialias: true,
    manageImports: false, // else it fetches its own input, filters and more
  };
  if (kind === 'webgl') {
    try {
      const { openWebGL } = await renderers.webgl();
      return await openWebGL(options, view);
    } catch {
      // The canvas shows the same.
    }
  }
  const { CanvasRenderer } = await renderers.canvas();
  const renderer = new CanvasRenderer();
  await renderer.init(options);
  return renderer;
}
