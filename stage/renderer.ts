import type { CanvasRenderer, WebGLRenderer } from 'pixi.js';
import type { Page } from './page';

export type Renderer = WebGLRenderer | CanvasRenderer;

export interface View {
  width: number;
  height: number;
  resolution: number;
  transparent: boolean;
}

const renderers = { webgl: () => import('./webgl'), canvas: () => import('./canvas') };

/** Fetches the code that the next game will draw with. */
export const fetchRenderer = async (kind: Page['renderer']) => kind !== 'none' && renderers[kind]();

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
      const { WebGLRenderer } = await renderers.webgl();
      const renderer = new WebGLRenderer();
      await renderer.init(options);
      return renderer;
    } catch {
      // This device has no WebGL: the canvas shows the same.
    }
  }
  const { CanvasRenderer } = await renderers.canvas();
  const renderer = new CanvasRenderer();
  await renderer.init(options);
  return renderer;
}
