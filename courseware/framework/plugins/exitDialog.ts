/*
 * Puts an exit button on the stage and asks for confirmation with HTML elements laid over the
 * canvas. The first press builds the mask and the panel; later presses and the "continue" button
 * just switch their display. Whether a panel is held decides between building and showing. Leaving
 * itself is handed to exitUtil.
 */
import type { Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';
import { hwPublicJson } from '../public/hwPublicJson';
import { exitUtil } from './exitUtil';
import { createExitButton, INK } from './HwToolBar';

/**
 * Taken by position, so the order of hwPublicJson.images matters; the first entry is skipped here.
 */
const [, DIALOG, EXIT, CONTINUE] = hwPublicJson.images;

/** The exit button of the homework templates with a question that is part of the page, not of the canvas. */
export class exitDialog {
  exitBtn?: Sprite;
  mask?: HTMLElement;
  panel?: HTMLElement;

  constructor(
    readonly game: Courseware,
    readonly style: { zIndex: number },
  ) {
    this.showExit();
  }

  showExit(): void {
    // A destroyed sprite has lost its game, so a button that was cleared off the stage is made
    // anew, while a living one is just raised.
    if (this.exitBtn?.game) {
      this.exitBtn.bringToTop();
      return;
    }
    this.exitBtn = createExitButton(this.game, () => {
      if (this.panel) this.show(true);
      else this.showExitBg();
    });
  }

  /**
   * Builds and appends a new pair on each call, which is why the button calls it only while no
   * panel is held. Sizes are shares of the game's size and are not updated afterwards.
   */
  showExitBg(): void {
    const { width: w, height: h, mainBox } = this.game;
    const { zIndex } = this.style;
    this.mask = element('hw_exit_mask', {
      position: 'fixed',
      inset: '0',
      width: `${w}px`,
      height: `${h}px`,
      background: 'rgba(0, 0, 0, 0.65)',
      zIndex: `${zIndex}`,
    });
    const tip = element('hw_exit_tip', {
      marginTop: `${0.125 * h}px`,
      textAlign: 'center',
      color: INK,
      font: `bold ${0.0333 * h}px "Century Gothic", sans-serif`,
    });
    tip.textContent = '是否确定退出？';
    const buttons = element('hw_exit_bnts', {
      display: 'flex',
      justifyContent: 'center',
      marginTop: `${0.155 * h}px`,
    });
    const button = (name: string, label: string, picture: string, press: () => void) => {
      const look = { width: `${0.1625 * w}px`, height: `${0.0667 * h}px`, border: 'none' };
      // The button has no text, only a background picture, so the label goes into ariaLabel.
      const made = element(name, { ...this.#pictured(picture), ...look }, 'button');
      made.ariaLabel = label;
      made.addEventListener('click', press);
      return made;
    };
    const exit = button('hw_exit_exit', '退出', EXIT, () => exitUtil.exitGame());
    const goOn = button('hw_exit_continue', '继续', CONTINUE, () => this.show(false));
    goOn.style.marginLeft = `${0.08 * w}px`;
    buttons.append(exit, goOn);

    const [width, height] = [0.5611 * w, 0.48729 * h];
    // top and left put the corner at the middle, and the negative margins pull the panel back by
    // half its size. In a 1000 by 600 game it is 561.1 by about 292.4, with margins of about
    // -146.2 and -280.55.
    this.panel = element('hw_exit_dialog', {
      ...this.#pictured(DIALOG),
      position: 'absolute',
      top: '50%',
      left: '50%',
      width: `${width}px`,
      height: `${height}px`,
      margin: `${-height / 2}px 0 0 ${-width / 2}px`,
      zIndex: `${zIndex + 1}`,
      pointerEvents: 'auto',
    });
    this.panel.append(tip, buttons);
    mainBox.append(this.mask, this.panel);
  }

  show(visible: boolean): void {
    for (const part of [this.mask, this.panel]) if (part) part.style.display = visible ? 'block' : 'none';
  }

  /**
   * Works before the dialog was ever opened, too. Forgetting the panel makes a later press build a
   * new one instead of showing removed elements.
   */
  destroy(): void {
    this.exitBtn?.destroy();
    this.mask?.remove();
    this.panel?.remove();
    this.panel = undefined;
  }

  #pictured(id: string): Partial<CSSStyleDeclaration> {
    return { background: `url("${this.game.util.loadedUrl(id)}") center / 100% 100% no-repeat` };
  }
}

function element(className: string, style: Partial<CSSStyleDeclaration>, tag = 'div'): HTMLElement {
  const made = document.createElement(tag);
  made.className = className;
  Object.assign(made.style, style);
  return made;
}
