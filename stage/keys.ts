import { Signal } from './signal';

/** As a page's own key events have it. */
export interface Key {
  key: string;
  keyCode: number;
}

/** The keyboard. */
export class Keys {
  /** Comes again and again while a key is held. */
  readonly onDown = new Signal<[Key]>();
  readonly onUp = new Signal<[Key]>();

  listen(signal: AbortSignal): void {
    window.addEventListener('keydown', (event) => this.onDown.dispatch(event), { signal });
    window.addEventListener('keyup', (event) => this.onUp.dispatch(event), { signal });
  }
}
