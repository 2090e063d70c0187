import { Container } from 'pixi.js';
import { DisplayObject } from './display';
import type { Pointer } from './input';
import { Signal } from './signal';

/** Holds other objects and shows nothing itself. */
export class Group extends DisplayObject {
  readonly onChildInputDown = new Signal<[DisplayObject, Pointer]>();
  readonly onChildInputUp = new Signal<[DisplayObject, Pointer, isOver: boolean]>();
  #node: Container | null = null;

  /** Destroys all that it holds. */
  clean(): void {
    for (const child of [...this.children]) child.destroy();
  }

  protected override ownNode(): Container {
    return (this.#node ??= new Container());
  }
}
