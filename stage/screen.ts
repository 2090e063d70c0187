import type { Container, RenderGroup } from 'pixi.js';
import { type DisplayObject, nodeOf } from './display';
import { countChanges } from './picture';
import { openRenderer, type Renderer, type View } from './renderer';

/** A drawing context that was taken away mostly comes back at once. */
const LONGEST_LOSS = 2000;

/** The canvas of a game. It outlasts the loss of its drawing context. */
export class Screen {
  #renderer: Renderer;
  #view: View;
  #onCanvas: (canvas: HTMLCanvasElement) => void;
  #isOver = false;
  /** Something other than the stage has changed. */
  #isStale = true;
  #pictureChanges = 0;

  /** `onCanvas` gets the canvas, and another one should the first be lost for good. */
  static async open(
    kind: 'webgl' | 'canvas',
    view: View,
    onCanvas: (canvas: HTMLCanvasElement) => void,
  ): Promise<Screen> {
    return new Screen(await openRenderer(kind, view), view, onCanvas);
  }

  private constructor(renderer: Renderer, view: View, onCanvas: (canvas: HTMLCanvasElement) => void) {
    this.#renderer = renderer;
    this.#view = view;
    this.#onCanvas = onCanvas;
    this.canvas.addEventListener('webglcontextlost', () => {
      setTimeout(() => void this.#replaceLost(), LONGEST_LOSS);
    });
    this.canvas.addEventListener('webglcontextrestored', () => (this.#isStale = true));
    onCanvas(this.canvas);
  }

  get canvas(): HTMLCanvasElement {
    return this.#renderer.canvas;
  }

  /** Brings the stage to the canvas. When nothing has changed, the last picture stays. */
  draw(stage: DisplayObject): void {
    const container = nodeOf(stage);
    const pictureChanges = countChanges();
    const isSame = !this.#isStale && pictureChanges === this.#pictureChanges && isUnchanged(container);
    if (isSame) return;
    // A renderer can't go on with what another one has prepared.
    if (this.#isStale && container.renderGroup) container.renderGroup.structureDidChange = true;
    this.#isStale = false;
    this.#pictureChanges = pictureChanges;
    this.#renderer.render({ container });
  }

  destroy(): void {
    this.#isOver = true;
    this.#renderer.destroy({ removeView: true });
  }

  async #replaceLost(): Promise<void> {
    const lost = this.#renderer;
    if (this.#isOver || !('gl' in lost) || !lost.gl.isContextLost()) return;
    const renderer = await openRenderer('canvas', this.#view);
    if (this.#isOver) {
      renderer.destroy();
      return;
    }
    renderer.canvas.style.cssText = lost.canvas.style.cssText;
    lost.canvas.replaceWith(renderer.canvas);
    lost.destroy();
    this.#renderer = renderer;
    this.#isStale = true;
    this.#onCanvas(renderer.canvas);
  }
}

/** PixiJS notes what it has to bring up to date before it draws. */
function isUnchanged({ renderGroup }: Container): boolean {
  const group: RenderGroup | null = renderGroup;
  return (
    group !== null &&
    !group.structureDidChange &&
    !group.childrenRenderablesToUpdate.index &&
    Object.values(group.childrenToUpdate).every(({ index }) => !index)
  );
}
