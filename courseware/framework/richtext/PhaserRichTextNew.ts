import type { DisplayObject, Game } from '#stage';
import { FilterFactory } from '../core/bitmapFilter';
import { RichText, type RichTextStyle, type Rules } from './RichText';

export const NEW_RULES: Rules = {
  sizeOf: (pixels) => `${Math.floor(pixels)}px`,
  defaultSize: '26px',
  largest: 50,
  extraHeight: 3,
  blanksCount: false,
  underline: 1,
  wordByWord: false,
};

/** Rich text that takes width, alignment and line spacing from its style, and cuts off with "..." if asked to. */
export class PhaserRichTextNew extends RichText {
  protected override readonly rules: Rules = NEW_RULES;

  constructor(game: Game, x: number, y: number, markup = '', style: RichTextStyle = {}) {
    super(game, x, y, style);
    this.text = markup;
    this.arrange({
      maxwidth: style.maxwidth,
      myalign: style.align ?? 'left',
      lineSpacing: style.lineSpacing ?? 0,
    });
  }

  /** Shows only the first line of a longer text. Seen at the next layout. */
  get ellipses(): boolean {
    return Boolean(this.style.ellipses);
  }
  set ellipses(ellipses: boolean) {
    this.style.ellipses = ellipses;
  }
}

declare module '../core/bitmapFilter' {
  interface FilterFactory {
    richtextNew(
      x: number,
      y: number,
      markup: string,
      style?: RichTextStyle,
      into?: DisplayObject,
    ): PhaserRichTextNew;
  }
}
FilterFactory.prototype.richtextNew = function (x, y, markup, style, into) {
  return this.place((game) => new PhaserRichTextNew(game, x, y, markup, style), into);
};
