import type { DisplayObject, Game } from '#stage';
import { FilterFactory } from '../core/bitmapFilter';
import { layoutOf, NEW_RULES } from './PhaserRichTextNew';
import { RichText, type RichTextStyle, type Rules } from './RichText';

const RULES: Rules = { ...NEW_RULES, blanksCount: true, underline: 2, wordByWord: true };

/** Rich text in which every word is an object of its own, so that it can be lit and pressed. */
export class PhaserRichTextAct extends RichText {
  constructor(game: Game, x: number, y: number, markup = '', style: RichTextStyle = {}) {
    super(game, x, y, markup, style, layoutOf(style));
  }

  protected override get rules(): Rules {
    return RULES;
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
