import type { DisplayObject, Game } from '#stage';
import { FilterFactory } from '../core/bitmapFilter';
import { NEW_RULES } from './PhaserRichTextNew';
import { RichText, type RichTextStyle, type Rules } from './RichText';

/** Rich text in which every word is an object of its own, so that it can be lit and pressed. */
export class PhaserRichTextAct extends RichText {
  protected override readonly rules: Rules = {
    ...NEW_RULES,
    blanksCount: true,
    underline: 2,
    wordByWord: true,
  };

  constructor(game: Game, x: number, y: number, markup = '', style: RichTextStyle = {}) {
    super(game, x, y, style);
    this.text = markup;
    this.arrange({
      maxwidth: style.maxwidth,
      myalign: style.align ?? 'left',
      lineSpacing: style.lineSpacing ?? 0,
    });
  }
}

declare module '../core/bitmapFilter' {
  interface FilterFactory {
    richtextAct(
      x: number,
      y: number,
      markup: string,
      style?: RichTextStyle,
      into?: DisplayObject,
    ): PhaserRichTextAct;
  }
}
FilterFactory.prototype.richtextAct = function (x, y, markup, style, into) {
  return this.place((game) => new PhaserRichTextAct(game, x, y, markup, style), into);
};
