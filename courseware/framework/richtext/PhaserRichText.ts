import type { DisplayObject, Game, Text } from '#stage';
import { FilterFactory } from '../core/bitmapFilter';
import type { Run } from './markup';
import { RichText, type RichTextStyle, type Rules } from './RichText';

/** The general rich text: titles, passages, answers. Its markup may be percent-escaped. */
export class PhaserRichText extends RichText {
  protected override readonly rules: Rules = {
    sizeOf: (pixels) => `${Math.floor(0.75 * pixels)}pt`,
    largest: Infinity,
    extraHeight: 0,
    blanksCount: true,
    underline: 2,
    wordByWord: false,
  };
  /** The markup that `replaceText` begins with. */
  basetext = '';
  #lineHeight = 0;

  constructor(game: Game, x: number, y: number, markup = '', style: RichTextStyle = {}) {
    const { maxwidth: _, align: _align, lineSpacing: _spacing, ...base } = style; // set as properties, if at all
    super(game, x, y, base);
    this.text = this.basetext = unescapeText(markup);
    this.maxwidth = 0;
  }

  get fill(): string {
    return this.style.fill ?? '#000000';
  }
  set fill(fill: string) {
    this.setStyle({ fill });
  }

  /** Every line is at least so high. 0: as high as its letters. */
  get lineHeight(): number {
    return this.#lineHeight;
  }
  set lineHeight(lineHeight: number) {
    this.#lineHeight = lineHeight;
    this.redraw();
  }

  override setHtml(markup: string, keepBase = false): void {
    const text = unescapeText(markup);
    if (!keepBase) this.basetext = text;
    super.setHtml(text);
  }

  /** Shows the markup with the first match replaced. Each call begins with the markup as it was given. */
  replaceText(pattern: string, replacement: string): void {
    this.setHtml(
      this.basetext.replace(pattern, () => replacement),
      true,
    );
  }

  protected override lineHeightOf(run: Text): number {
    if (!this.lineHeight) return super.lineHeightOf(run);
    const size = pixelsOf(run.fontSize);
    if (size < this.lineHeight) run.y += (this.lineHeight - size) / 2;
    return Math.max(size, this.lineHeight);
  }

  protected override sizeOf(run: Run): number | string {
    const size = super.sizeOf(run);
    return `${pixelsOf(size)}px`;
  }
}

const pixelsOf = (size: number | string): number => {
  const number = parseFloat(`${size}`);
  return `${size}`.endsWith('pt') ? Math.ceil(number / 0.75) : number;
};

/** Old lesson files escape characters: "%3C" for "<", "%u4F60" for "你". Any other "%" stays. */
export const unescapeText = (text: string): string =>
  text.replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, long?: string, short?: string) =>
    String.fromCharCode(parseInt(long ?? short ?? '', 16)),
  );

declare module '../core/bitmapFilter' {
  interface FilterFactory {
    richtext(
      x: number,
      y: number,
      markup: string,
      style?: RichTextStyle,
      into?: DisplayObject,
    ): PhaserRichText;
  }
}
FilterFactory.prototype.richtext = function (x, y, markup, style, into) {
  return this.place((game) => new PhaserRichText(game, x, y, markup, style), into);
};
