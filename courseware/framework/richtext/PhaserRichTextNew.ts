import type { DisplayObject, Game } from '#stage';
import { FilterFactory } from '../core/bitmapFilter';
import { RichText, type RichTextStyle, type Rules } from './RichText';

export const NEW_RULES: Rules = {
  sizeOf: (pixels) => `${pixels}px`,
  defaultSize: '26px',
  largest: 50,
  followsBase: false,
  extraHeight: 3,
  blanksCount: false,
  underline: 1,
  wordByWord: false,
  keepsWidth: true,
};

/** Rich text that takes width, alignment and line spacing from its style, and cuts off with "..." if asked to. */
export class PhaserRichTextNew extends RichText {
  constructor(game: Game, x: number, y: number, markup = '', style: RichTextStyle = {}) {
    super(game, x, y, markup, style, { ...layoutOf(style), ellipses: Boolean(style.ellipses) });
  }

  protected override get rules(): Rules {
    return NEW_RULES;
  }

  /** Shows only the first line of a longer text, from the next layout on. */
  get ellipses(): boolean {
    return this.layout.ellipses;
  }
  set ellipses(ellipses: boolean) {
    this.layout.ellipses = ellipses;
  }
}

export const layoutOf = ({ maxwidth, align = 'left', lineSpacing = 0 }: RichTextStyle) => ({
  maxwidth,
  myalign: align,
  lineSpacing,
});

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
