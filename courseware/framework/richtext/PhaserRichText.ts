/*
 * Shows rich text whose markup may be escaped, on top of the layout in RichText. The markup is
 * unescaped before it is parsed, and a copy of it is kept so that replacements do not pile up. A
 * new fill, line height, style or markup goes through the base class, which lays the text out
 * anew.
 */
import type { DisplayObject, Game } from '#stage';
import { FilterFactory } from '../core/bitmapFilter';
import { unescapeText } from '../util/escapes';
import { RichText, type RichTextStyle, type Rules } from './RichText';

const RULES: Rules = {
  // Rounded down: 20 and 21 pixels both give 15pt, which is drawn at 20 pixels.
  sizeOf: (pixels) => `${Math.floor(0.75 * pixels)}pt`,
  largest: Infinity,
  followsBase: true,
  extraHeight: 0,
  blanksCount: true,
  underline: 2,
  wordByWord: false,
  keepsWidth: false,
};

/** The general rich text: titles, passages, answers. Its markup may be escaped. */
export class PhaserRichText extends RichText {
  /** The markup that `replaceText` begins with. */
  basetext: string;

  constructor(game: Game, x: number, y: number, markup = '', style: RichTextStyle = {}) {
    super(game, x, y, unescapeText(markup), withQuotes(style), { maxwidth: 0 });
    this.basetext = this.text;
  }

  /**
   * A getter, because the base constructor already draws with the rules, before this class's own
   * fields are set.
   */
  protected override get rules(): Rules {
    return RULES;
  }

  get fill(): string {
    return this.style.fill ?? '#000000';
  }
  set fill(fill: string) {
    this.restyle({ fill });
  }

  get lineHeight(): number {
    return this.layout.lineHeight;
  }
  set lineHeight(lineHeight: number) {
    this.arrange({ lineHeight });
  }

  /**
   * The base class keeps only the font settings, so the present fill is handed on here.
   */
  override setStyle(style: RichTextStyle): void {
    super.setStyle({ fill: this.fill, ...withQuotes(style) });
  }

  override setHtml(markup: string, keepBase = false): void {
    const text = unescapeText(markup);
    if (!keepBase) this.basetext = text;
    super.setHtml(text);
  }

  /** Shows the markup with the first match replaced. Each call begins with the markup as it was given. */
  replaceText(pattern: string, replacement: string): void {
    // As a function, the replacement is taken literally, even with "$&" in it.
    this.setHtml(
      this.basetext.replace(pattern, () => replacement),
      true,
    );
  }
}

/**
 * Without a font the key is left out; as undefined it would overwrite the font that `setStyle`
 * keeps.
 */
const withQuotes = ({ font, ...style }: RichTextStyle): RichTextStyle =>
  font ? { ...style, font: /^['"]/.test(font) ? font : `'${font}'` } : style;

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
