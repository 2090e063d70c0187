import { BitmapData, type Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';
import { SpriteNew } from '../core/bitmapFilter';
import { WatchedPair } from '../core/WatchedPair';
import './PhaserRichText';
import type { RichTextStyle } from './RichText';

export interface BoxOptions {
  /** Atlas with the nine pieces, and the prefix of their frames. */
  key: string;
  keyName: string;
  text: string;
  style?: RichTextStyle;
  lineHeight?: number;
  paddingLeft?: number;
  paddingRight?: number;
}

const COLUMNS = ['left', 'center', 'right'] as const;
const ROWS = ['top', 'center', 'bottom'] as const;

/** How far a centred text is moved, by the mode of its box. */
const NUDGE: Record<number, number> = { 2: 2, 3: -3 };

/** A box of nine pieces that grows with its text: corners keep their size, the rest stretches. */
export class AutoWidthText extends SpriteNew {
  override readonly anchor = new WatchedPair(this, () => this.redraw());
  readonly textObj;
  /** An empty picture of the box's size. */
  bmp?: BitmapData;
  readonly #pieces: Sprite[][];
  #paddingLeft: number;
  #paddingRight: number;
  #centerWidth = 0;

  constructor(game: Courseware, x: number, y: number, options: BoxOptions) {
    super(game, x, y);
    game.world.add(this);
    const { key, keyName, text, style, lineHeight = 0, paddingLeft = 0, paddingRight = 0 } = options;
    this.#paddingLeft = paddingLeft;
    this.#paddingRight = paddingRight;
    this.#pieces = ROWS.map((row) =>
      COLUMNS.map((column) => game.add.sprite(0, 0, key, frameOf(keyName, column, row), this)),
    );
    this.textObj = game.add.richtext(0, 0, text, style, this);
    this.textObj.lineHeight = lineHeight;
    this.redraw();
  }

  get paddingLeft(): number {
    return this.#paddingLeft;
  }
  set paddingLeft(padding: number) {
    this.#paddingLeft = padding;
    this.redraw();
  }
  get paddingRight(): number {
    return this.#paddingRight;
  }
  set paddingRight(padding: number) {
    this.#paddingRight = padding;
    this.redraw();
  }
  /** Width of the text's place; 0 follows the text. */
  get centerWidth(): number {
    return this.#centerWidth;
  }
  set centerWidth(width: number) {
    this.#centerWidth = width;
    this.redraw();
  }
  get lineHeight(): number {
    return this.textObj.lineHeight;
  }
  set lineHeight(height: number) {
    this.textObj.lineHeight = height;
    this.redraw();
  }

  /** Gives the box another look. */
  setNewBg(key: string, keyName: string, centerText = false, mode = 0): void {
    this.#each((piece, column, row) => piece.loadTexture(key, frameOf(keyName, column, row)));
    this.redraw(centerText, mode);
  }

  setText(markup: string): void {
    this.textObj.setHtml(markup);
    this.redraw();
  }

  redraw(centerText = false, mode = 0): void {
    if (!this.game) return;
    const { textObj, paddingLeft, paddingRight, anchor } = this;
    const [[first, , last], , [below]] = this.#pieces;
    const { width: left, height: top } = first;
    const middle = paddingLeft + (this.centerWidth || textObj.width) + paddingRight;
    const { height } = textObj;
    const [width, fullHeight] = [left + middle + last.width, top + height + below.height];
    const shift = { x: -anchor.x * width, y: -anchor.y * fullHeight };

    this.#each((piece, column, row) => {
      piece.x = { left: 0, center: left, right: left + middle }[column] + shift.x;
      piece.y = { top: 0, center: top, bottom: top + height }[row] + shift.y;
      if (column === 'center') piece.width = middle;
      if (row === 'center') piece.height = height;
    });
    if (centerText) textObj.anchor.set(0.5);
    textObj.x = shift.x + (centerText ? (middle + left) / 2 + (NUDGE[mode] ?? 0) : left) + paddingLeft;
    textObj.y = shift.y + top + (centerText ? height / 2 : 0);

    const before = this.bmp;
    this.bmp = new BitmapData(width, fullHeight);
    this.loadTexture(this.bmp);
    before?.destroy();
  }

  override destroy(): void {
    super.destroy();
    this.bmp?.destroy();
  }

  #each(act: (piece: Sprite, column: (typeof COLUMNS)[number], row: (typeof ROWS)[number]) => void): void {
    this.#pieces.forEach((pieces, row) => pieces.forEach((piece, i) => act(piece, COLUMNS[i], ROWS[row])));
  }
}

const frameOf = (name: string, column: string, row: string) => `${name}_${column}_${row}.png`;
