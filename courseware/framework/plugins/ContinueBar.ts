/*
 * Lays two HTML elements over the game's canvas and keeps just one of them visible: the dark panel
 * with its buttons, or the red frame with an arrow that brings the panel back. The constructor
 * builds both through `#add`, hangs the buttons on them and shows the panel first; the arrows then
 * only switch between the two through `#fold`. Continue and exit end the life of the bar: they
 * remove both elements before they hand control on.
 */
import type { Courseware } from '../core/Courseware';
import { publicResources } from '../json/publicResources';
import { exitUtil } from './exitUtil';

const { images } = publicResources;

/** How far around a button a finger still hits it. */
const REACH = 14;

/**
 * The pause panel of a browser, over the left half of the canvas: continue or exit. The child can fold it
 * away, to look at the activity inside a red frame.
 */
export class ContinueBar {
  readonly #game: Courseware;
  readonly #panel: HTMLElement;
  readonly #bound: HTMLElement;

  constructor(game: Courseware, onContinue: () => void) {
    this.#game = game;
    const { width: w, height: h } = game;
    this.#panel = this.#add('continue_exit', {
      width: `${w / 2}px`,
      height: `${h}px`,
      background: 'rgba(12, 46, 63, 0.8)',
      borderRight: `${0.01 * w}px solid #0C2E3F`,
      zIndex: '9999',
    });
    // With content-box sizing the two borders complete the width: on a canvas of 800 that is 792 +
    // 2 × 4. The frame takes pointer events inside as well, so it lies between the finger and the
    // activity while the panel is folded.
    this.#bound = this.#add('container_bound', {
      width: `${0.99 * w}px`,
      height: `${0.99 * h}px`,
      border: `${0.005 * w}px solid #CA2025`,
      zIndex: '10000',
    });
    this.#fold(false);

    const arrow = { width: 0.0225 * w, height: 0.0333 * h };
    this.#addButton(this.#panel, 'contine_bnt', '继续', 'continueBtn', {
      left: w / 9,
      top: 0.363 * h,
      width: 0.2575 * w,
      height: 0.08 * h,
      press: () => {
        // Comes first, so that `onContinue` already runs without the overlay.
        this.destroy();
        onContinue();
      },
    });
    this.#addButton(this.#panel, 'exit_bnt', '退出', 'exitBtn', {
      left: w / 9,
      top: 0.556 * h,
      width: 0.14 * w,
      height: 0.08 * h,
      press: () => {
        this.destroy();
        exitUtil.exitGame();
      },
    });
    // On a canvas 800 wide the arrow reaches from 387 to 405, across the panel's edge at 400. As a
    // child of the panel it disappears and is removed with it.
    this.#addButton(this.#panel, 'arrow_left_bnt', '收起', 'pauseRight', {
      left: 0.48375 * w,
      top: 0.9693 * h,
      ...arrow,
      press: () => this.#fold(true),
    });
    this.#addButton(this.#bound, 'arrow_right_bnt', '展开', 'pauseLeft', {
      left: 0,
      top: 0.953 * h,
      ...arrow,
      press: () => this.#fold(false),
    });
  }

  destroy(): void {
    this.#panel.remove();
    this.#bound.remove();
  }

  #fold(folded: boolean): void {
    // `hidden` works through the browser's own `display: none`; an inline `display` among the
    // styles given to `#add` would override it.
    this.#panel.hidden = folded;
    this.#bound.hidden = !folded;
  }

  /** The overlay lets touches through; what lies on it takes them. */
  #add(className: string, style: Partial<CSSStyleDeclaration>): HTMLElement {
    const element = document.createElement('div');
    element.className = className;
    // The given style is spread last, so it may replace any of these defaults.
    Object.assign(element.style, { position: 'absolute', left: 0, top: 0, pointerEvents: 'auto', ...style });
    this.#game.mainBox.append(element);
    return element;
  }

  #addButton(
    parent: HTMLElement,
    className: string,
    label: string,
    image: string,
    { press, ...place }: { left: number; top: number; width: number; height: number; press: () => void },
  ): void {
    const button = document.createElement('button');
    button.className = className;
    button.ariaLabel = label;
    const lengths = Object.entries(place).map(([side, length]) => [side, `${length}px`]);
    // Padding widens the area that can be pressed, and the equal negative margin moves the box
    // back, so the picture stays at `left` and `top`. For left 100 and width 200 the picture spans
    // 100 to 300 and the button 86 to 314. The `content-box` in the background keeps the picture
    // out of the padding.
    Object.assign(button.style, {
      position: 'absolute',
      boxSizing: 'content-box',
      border: 0,
      padding: `${REACH}px`,
      margin: `-${REACH}px`,
      background: `url("${this.#game.util.loadedUrl(image, images[image])}") center / 100% 100% no-repeat content-box`,
      ...Object.fromEntries(lengths),
    });
    button.addEventListener('click', press);
    parent.append(button);
  }
}
