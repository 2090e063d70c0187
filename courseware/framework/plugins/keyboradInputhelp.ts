/*
 * Draws a keyboard on the stage and reports presses in the terms of a real keyboard.
 * createKeyBords builds the board and hangs the keys on it, all made by one helper that also wires
 * the input and the blinking hint. Presses reach the callback only while inputEnabled is on, which
 * may be switched at any time. The board has to be created before there is anything to press, hide
 * or flash.
 */
import type { Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';
import { Constant } from '../core/Constant';
import { ObjectPropertyFlasher } from './ObjectPropertyFlasher';

/** The same that a real keyboard tells. */
export interface KeyInfo {
  key: string;
  /**
   * For letters the code of the capital: q gives 81, as Q does.
   */
  keyCode: number;
}

export interface KeySprite extends Sprite {
  keyInfo: KeyInfo;
  /** The pressed look; its `flash` shows which key comes next. */
  hoverBg: Sprite & { flash: ObjectPropertyFlasher<Sprite, 'visible'> };
}

/** A key with a picture in place of a letter. */
export interface ArrowKey extends KeySprite {
  btnKey: string;
  btn: Sprite;
}

/**
 * Place of each row's first key, measured from the board's corner.
 */
const ROWS = [
  { letters: 'qwertyuiop', x: 50, y: 10 },
  { letters: 'asdfghjkl', x: 81, y: 70 },
  { letters: 'zxcvbnm', x: 141, y: 130 },
];
/**
 * Distance between neighbours in a row: p, the tenth key, stands at 50 + 9 * 60 = 590.
 */
const STEP = 60;
const MIDDLE = 31.5;
/**
 * The names are also the fields of the keyboard that hold the arrows; as const keeps them literal
 * so that this[name] type-checks.
 */
const ARROWS = [
  { name: 'up', picture: 'keyUp', x: 620, y: 130, key: 'ArrowUp', keyCode: 38 },
  { name: 'down', picture: 'keyDown', x: 620, y: 190, key: 'ArrowDown', keyCode: 40 },
  { name: 'left', picture: 'keyLeft', x: 560, y: 190, key: 'ArrowLeft', keyCode: 37 },
  { name: 'right', picture: 'keyRight', x: 680, y: 190, key: 'ArrowRight', keyCode: 39 },
] as const;

/** A keyboard on the stage. */
export class keyboradInputhelp {
  keyBorad?: Sprite;
  /** Every letter's key. */
  readonly letters = new Map<string, KeySprite>();
  space?: KeySprite;
  up?: ArrowKey;
  down?: ArrowKey;
  left?: ArrowKey;
  right?: ArrowKey;

  constructor(
    readonly game: Courseware,
    readonly callback?: (key: KeyInfo) => unknown,
    /** While off, presses do nothing. */
    public inputEnabled = false,
  ) {}

  /**
   * rowGap is added once per row above, so the second row moves by one gap and the third by two.
   * The space key and the arrows have fixed places and do not move with it.
   */
  createKeyBords(
    x: number,
    y: number,
    background = 'keyboradMainBg',
    arrows = true,
    space = true,
    rowGap = 0,
  ): void {
    const board = this.game.createSprite(x, y, background);
    board.inputEnabled = true; // takes the presses between the keys
    // Must be set before the first key is made, since #addKey uses it as the parent.
    this.keyBorad = board;

    for (const [row, { letters, ...first }] of ROWS.entries()) {
      for (const [i, letter] of [...letters].entries()) {
        const keyInfo = { key: letter, keyCode: letter.toUpperCase().charCodeAt(0) };
        const key = this.#addKey(first.x + STEP * i, first.y + row * rowGap, keyInfo);
        // Added after the pressed look, so the letter stays readable on top of it.
        const text = this.game.add.text(MIDDLE, MIDDLE, letter, { font: Constant.DEFAULT_FONT }, key);
        text.anchor.set(0.5);
        this.letters.set(letter, key);
      }
    }
    if (space) this.space = this.#addKey(213, 190, { key: ' ', keyCode: 32 }, 'spaceBg', 'spaceHoverBg');
    if (!arrows) return;
    for (const { name, picture, x: left, y: top, key, keyCode } of ARROWS) {
      const arrow = this.#addKey(left, top, { key, keyCode });
      const btn = this.game.createSprite(MIDDLE, MIDDLE, picture, { anchor: 0.5 });
      arrow.addChild(btn, 0); // below the pressed look
      this[name] = Object.assign(arrow, { btnKey: picture, btn });
    }
  }

  hideDirection(): void {
    this.#showArrows(false);
  }

  showDirection(): void {
    this.#showArrows(true);
  }

  /**
   * The hints are stopped first, so that no timer goes on switching the look of a destroyed key.
   * Keys that were left out are skipped.
   */
  destroy(): void {
    for (const key of [...this.letters.values(), this.space, this.up, this.down, this.left, this.right])
      key?.hoverBg.flash.stop();
    this.keyBorad?.destroy();
  }

  #showArrows(visible: boolean): void {
    for (const { name } of ARROWS) {
      const arrow = this[name];
      if (arrow) arrow.visible = visible;
    }
  }

  /**
   * Makes a key with its pressed look as a hidden child at the same corner. The look serves two
   * purposes: the handlers show it during a press, and the flasher blinks it every 400 ms as a
   * hint.
   */
  #addKey(
    x: number,
    y: number,
    keyInfo: KeyInfo,
    picture = 'keyboradBg',
    pressed = 'keyboraHoverdBg',
  ): KeySprite {
    const { game } = this;
    const sprite = game.add.sprite(x, y, picture, undefined, this.keyBorad);
    const look = game.add.sprite(0, 0, pressed, undefined, sprite);
    look.visible = false;
    const flash = new ObjectPropertyFlasher<Sprite, 'visible'>(game, look, 'visible', [false, true], {
      duration: 400,
    });
    const hoverBg = Object.assign(look, { flash });

    sprite.inputEnabled = true;
    sprite.events.onInputDown.add(() => {
      // Read at press time, so switching inputEnabled affects keys that already exist.
      if (!this.inputEnabled) return;
      this.callback?.(keyInfo); // may stop the blinking, which hides the look
      hoverBg.visible = true;
    });
    sprite.events.onInputUp.add(() => {
      if (this.inputEnabled) hoverBg.visible = false;
    });
    return Object.assign(sprite, { keyInfo, hoverBg });
  }
}
