import type { Graphics, Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';
import { hwPublicJson } from '../public/hwPublicJson';
import { exitUtil } from './exitUtil';

const [EXIT_BUTTON, DIALOG, DIALOG_EXIT, DIALOG_CONTINUE] = hwPublicJson.images;

/** Of the question, here and in `exitDialog`. */
export const INK = '#26395a';

/** The exit button of the homework templates, with its question whether the child really wants to leave. */
export class HwToolBar {
  readonly game: Courseware;
  readonly gameWidth: number;
  readonly gameHeight: number;
  readonly events: Record<string, () => void> = {};
  exitBtn: Sprite | undefined;
  /** Dims the page behind the dialog. */
  bg: Graphics | undefined;
  exitBg: Sprite | undefined;

  constructor(game: Courseware) {
    this.game = game;
    this.gameWidth = game.width;
    this.gameHeight = game.height;
  }

  showExit(): void {
    if (this.exitBtn?.game) {
      this.exitBtn.bringToTop();
      return;
    }
    this.exitBtn = createExitButton(this.game, () => this.showExitBg());
  }

  /** Asks whether to exit or to go on. */
  showExitBg(): void {
    this.dispatch('showExit');
    if (!this.bg?.game || !this.exitBg?.game) this.#createDialog();
    for (const part of [this.bg, this.exitBg]) {
      if (part) part.bringToTop().visible = true;
    }
  }

  /** Handlers for "showExit" and "hideExit". */
  addEvents(events: Record<string, () => void>): void {
    Object.assign(this.events, events);
  }

  dispatch(name: string): void {
    this.game.util.safeInvoke(this.events[name]);
  }

  #createDialog(): void {
    const { game, gameWidth: w, gameHeight: h } = this;
    game.util.batchDestroy(this.bg, this.exitBg);
    const bg = game.add.graphics().beginFill(0, 0.65).drawRect(0, 0, w, h).endFill();
    bg.inputEnabled = true; // else a tap beside the dialog would answer the question behind it
    const size = { width: 0.5611 * w, height: 0.48729 * h };
    const exitBg = game.createSprite(w / 2, h / 2, DIALOG, { anchor: 0.5, ...size });
    this.bg = bg;
    this.exitBg = exitBg;

    const isWide = w / h > 1.5;
    const question = game.add.text(
      0,
      -0.262 * h,
      '是否确定退出？',
      { font: 'bold 50px Century Gothic', fill: INK },
      exitBg,
    );
    if (isWide) {
      question.x = w / 2 - 2 * question.width;
    } else {
      question.anchor.set(0.5, 0);
      question.x = exitBg.width / 2 - question.width / 2 - 20;
    }

    this.#addButton(DIALOG_EXIT, isWide ? -0.24045 : -0.26845, () => {
      game.silence();
      exitUtil.exitGame();
    });
    this.#addButton(DIALOG_CONTINUE, isWide ? 0.25049 : 0.30249, () => {
      bg.visible = false;
      exitBg.visible = false;
      this.dispatch('hideExit');
    });
  }

  /** Its place counts from the middle of the dialog. */
  #addButton(image: string, across: number, press: () => void): void {
    const button = this.game.createSprite(across * this.gameWidth, 0.30686 * this.gameHeight, image, {
      anchor: 0.5,
    });
    this.exitBg?.addChild(button);
    onPress(button, press);
  }
}

/** In the bottom right corner. */
export function createExitButton(game: Courseware, press: () => void): Sprite {
  const { width: w, height: h } = game;
  const size = { width: 0.1289065 * w, height: 0.078125 * h };
  const button = game.createSprite(0.87109 * w, 0.921875 * h, EXIT_BUTTON, size);
  onPress(button, press);
  return button;
}

function onPress(button: Sprite, press: () => void): void {
  button.inputEnabled = true;
  button.events.onInputDown.add(press);
}
