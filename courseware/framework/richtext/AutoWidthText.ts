/*
 * Lays out a text inside a frame of nine sprites and recomputes the frame whenever the text, a
 * padding, the width, the line height or the look changes. #dress loads the pictures at their
 * natural size, and redraw then measures the corners and the text, stretches the middle pieces and
 * places everything. So dressing has to come before redrawing. The centring and the mode chosen
 * last are remembered, so that later redraws keep them.
 */
import type { Sprite } from '#stage';
import { BoxSprite } from '../core/BoxSprite';
import type { Courseware } from '../core/Courseware';
import './PhaserRichText';
import type { RichTextStyle } from './RichText';

export interface BoxOptions {
  /** Atlas with the nine pieces, and the prefix of their frames. */
  key: string;
  /**
   * Frames are named by prefix, column and row: normal gives normal_left_top.png.
   */
  keyName: string;
  text: string;
  style?: RichTextStyle;
  lineHeight?: number;
  paddingLeft?: number;
  paddingRight?: number;
  centerWidth?: number;
}

const COLUMNS = ['left', 'center', 'right'] as const;
const ROWS = ['top', 'center', 'bottom'] as const;

/** How far a centred text is moved, by the mode of its box. */
const NUDGE: Record<number, number> = { 2: 2, 3: -3 };

/** A box of nine pieces that grows with its text: corners keep their size, the rest stretches. */
export class AutoWidthText extends BoxSprite {
  readonly textObj;
  readonly leftTopObj: Sprite;
  readonly centerTopObj: Sprite;
  readonly rightTopObj: Sprite;
  readonly leftCenterObj: Sprite;
  readonly centerCenterObj: Sprite;
  readonly rightCenterObj: Sprite;
  readonly leftBottomObj: Sprite;
  readonly centerBottomObj: Sprite;
  readonly rightBottomObj: Sprite;
  /**
   * The same nine sprites as the named fields, as rows of columns.
   */
  readonly #pieces: Sprite[][];
  #paddingLeft: number;
  #paddingRight: number;
  #centerWidth: number;
  /**
   * Kept for the redraws that setters and setText start without arguments.
   */
  #isCentred = false;
  #mode = 0;

  constructor(game: Courseware, x: number, y: number, options: BoxOptions) {
    super(game, x, y);
    game.world.add(this);
    const { key, keyName, text, style, lineHeight = 0 } = options;
    const { paddingLeft = 0, paddingRight = 0, centerWidth = 0 } = options;
    this.#paddingLeft = paddingLeft;
    this.#paddingRight = paddingRight;
    this.#centerWidth = centerWidth;
    // Created before the text, so that the text lies above them.
    this.#pieces = ROWS.map(() => COLUMNS.map(() => game.add.sprite(0, 0, key, 0, this)));
    [
      [this.leftTopObj, this.centerTopObj, this.rightTopObj],
      [this.leftCenterObj, this.centerCenterObj, this.rightCenterObj],
      [this.leftBottomObj, this.centerBottomObj, this.rightBottomObj],
    ] = this.#pieces;
    this.#dress(key, keyName);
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

  /** Gives the box another look. The text stands at its left or in its middle from now on. */
  setNewBg(key: string, keyName: string, centerText = false, mode = 0): void {
    // Resets the stretching, so the redraw below is needed to fit the box to its text again.
    this.#dress(key, keyName);
    this.redraw(centerText, mode);
  }

  /**
   * The new markup changes the text's size, and the redraw fits the box to it.
   */
  setText(markup: string): void {
    this.textObj.setHtml(markup);
    this.redraw();
  }

  override redraw(centerText = this.#isCentred, mode = this.#mode): void {
    // A destroyed box has no game and nothing left to lay out.
    if (!this.game) return;
    this.#isCentred = centerText;
    this.#mode = mode;
    const { textObj, paddingLeft, paddingRight, anchor } = this;
    // Three corners are enough to measure: the top left gives the left width and the top height,
    // the top right the right width, the bottom left the bottom height.
    const [[first, , last], , [below]] = this.#pieces;
    const { width: left, height: top } = first;
    // A centerWidth of 0 falls back to the text's own width. With 150 and paddings of 10 this is
    // 170, and with corners of 20 the box is 210 wide.
    const middle = paddingLeft + (this.centerWidth || textObj.width) + paddingRight;
    const { height } = textObj;
    const [width, fullHeight] = [left + middle + last.width, top + height + below.height];
    // The anchor is applied by moving the children: at 0.5 a box 210 wide begins 105 px left of
    // its position.
    const shift = { x: -anchor.x * width, y: -anchor.y * fullHeight };

    this.#each((piece, column, row) => {
      piece.x = { left: 0, center: left, right: left + middle }[column] + shift.x;
      piece.y = { top: 0, center: top, bottom: top + height }[row] + shift.y;
      if (column === 'center') piece.width = middle;
      if (row === 'center') piece.height = height;
    });
    // The anchor is set on both axes, so a centred text is placed by its middle below, also
    // vertically.
    const anchored = centerText ? 0.5 : 0;
    if (textObj.anchor.x !== anchored) textObj.anchor.set(anchored);
    // With a left corner of 20, a middle of 170, padding 10 and mode 3 the centred text stands at
    // 95 - 3 + 10 = 102, before the shift. A mode without an entry in NUDGE moves nothing.
    textObj.x = shift.x + (centerText ? (middle + left) / 2 + (NUDGE[mode] ?? 0) : left) + paddingLeft;
    textObj.y = shift.y + top + (centerText ? height / 2 : 0);
    this.resize(width, fullHeight);
  }

  /**
   * Leaves the pieces unstretched, so callers have to redraw afterwards.
   */
  #dress(key: string, keyName: string): void {
    this.#each((piece, column, row) => {
      // Scale and crop of the previous look are dropped first; otherwise the width and height read
      // below would be those of the stretched or cropped piece.
      piece.scale.set(1);
      piece.crop(null).loadTexture(key, `${keyName}_${column}_${row}.png`);
      const { width, height } = piece;
      // What is stretched leaves its edges out: they would take colour from the atlas's next frames.
      const across = column === 'center' && width > 2 ? 1 : 0;
      const down = row === 'center' && height > 2 ? 1 : 0;
      // A top centre piece 20 px wide keeps 18, starting at 1. Pieces of 2 px or less stay whole,
      // as cutting both edges would leave nothing. The corners are never cut.
      piece.crop({ x: across, y: down, width: width - 2 * across, height: height - 2 * down });
    });
  }

  /**
   * Hands over the names of column and row along with the sprite, so that callers can look up
   * places and frames by name.
   */
  #each(act: (piece: Sprite, column: (typeof COLUMNS)[number], row: (typeof ROWS)[number]) => void): void {
    this.#pieces.forEach((pieces, row) => pieces.forEach((piece, i) => act(piece, COLUMNS[i], ROWS[row])));
  }
}
