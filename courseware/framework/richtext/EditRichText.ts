import type { DisplayObject, Events, Game } from '#stage';
import { FilterFactory } from '../core/bitmapFilter';
import { PhaserRichTextNew } from './PhaserRichTextNew';
import type { RichTextStyle, RunText } from './RichText';

/** By the name of an input event; each gets a list with the box alone. */
export type BoxHandlers = { -readonly [Name in keyof Events<RunText>]?: (boxes: [RunText]) => unknown };

/** A text with blanks that can be pressed: what stands in an element with `data-index`. */
export class EditRichText extends PhaserRichTextNew {
  readonly eventsObj: BoxHandlers = {};

  constructor(
    game: Game,
    x: number,
    y: number,
    markup: string,
    style?: RichTextStyle,
    handlers: BoxHandlers = {},
  ) {
    super(game, x, y, markup, style);
    this.registBlankEvents(handlers);
  }

  get activeBoxArr(): RunText[] {
    return this.allText.filter(({ data }) => (data.index ?? -1) !== -1);
  }

  get emptyBoxArr(): RunText[] {
    return this.activeBoxArr.filter(({ data }) => !data.filled);
  }

  /** A handler may be replaced later. Called twice for one layout, it binds each handler twice. */
  registBlankEvents(handlers: BoxHandlers = {}): void {
    Object.assign(this.eventsObj, handlers);
    for (const box of this.activeBoxArr) {
      box.inputEnabled = true;
      for (const name of Object.keys(this.eventsObj) as (keyof BoxHandlers)[])
        box.events[name].add(() => void this.eventsObj[name]?.([box]));
    }
  }

  resetHtml(markup: string): void {
    this.setHtml(markup);
    this.registBlankEvents();
  }
}

declare module '../core/bitmapFilter' {
  interface FilterFactory {
    editrichtext(
      x: number,
      y: number,
      markup: string,
      style?: RichTextStyle,
      handlers?: BoxHandlers,
      into?: DisplayObject,
    ): EditRichText;
  }
}
FilterFactory.prototype.editrichtext = function (x, y, markup, style, handlers, into) {
  return this.place((game) => new EditRichText(game, x, y, markup, style, handlers), into);
};
