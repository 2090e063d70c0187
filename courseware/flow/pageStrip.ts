import type { Graphics, Group, Sprite, Text } from '#stage';
import { TextureFlasher } from '../framework/plugins/TextureFlasher';
import { type ImageEntry, imageOf, otherLook } from './lights';
import { aside, ask, type Prompt } from './prompt';
import type { Step } from './step';

/** A page of 800 × 600 with all that stands on it. */
export interface StripPage {
  sprite: Sprite;
  /** Can be pressed while the page is large. */
  words?: readonly Text[];
}

export interface StripLook {
  arrows: readonly [left: Sprite, right: Sprite];
  /** Their looks while they are held. */
  held: readonly [left: ImageEntry, right: ImageEntry];
  cross: readonly [plain: ImageEntry, lit: ImageEntry];
  /** Place and width of the first page, and the way from each one to the next. */
  x?: number;
  y?: number;
  width?: number;
  gap?: number;
  /** Milliseconds of a move. */
  ms?: number;
}

const SEEN = 5;
const PALE = 0.35;
const LARGE = { x: 80, y: 60, width: 640, height: 480 };
const FRAME = { colour: 0x46b3ba, width: 3 };

/** The pages of a story in a row of small pictures; each can be seen large. */
export class PageStrip<P extends StripPage> {
  readonly pages: readonly P[];
  readonly #step: Step;
  readonly #look: StripLook;
  readonly #row: Group;
  #first = 0;
  #isMoving = false;

  constructor(step: Step, pages: readonly P[], look: StripLook) {
    this.pages = pages;
    this.#step = step;
    this.#look = look;
    this.#row = step.own(step.game.add.group());
    const { x = 80, y = 20, width = 120, gap = 130 } = look;
    for (const [i, { sprite }] of pages.entries()) {
      this.#row.add(sprite);
      sprite.position.set(x + gap * i, y);
      Object.assign(sprite, { width, height: (width * LARGE.height) / LARGE.width });
    }
    this.#see(0);
  }

  /** The arrows flash. */
  get arrowLights(): TextureFlasher[] {
    const { arrows, held } = this.#look;
    const { game } = this.#step;
    return arrows.map(
      (arrow, i) => new TextureFlasher(game, arrow, [arrow.key, imageOf(held[i])], { duration: 300 }),
    );
  }

  /** Brings a page to the left end, as far as others follow it. */
  async show(page: number): Promise<void> {
    const first = Math.max(0, Math.min(page, this.pages.length - SEEN));
    if (first === this.#first) return;
    const { gap = 130, ms = 100 } = this.#look;
    this.#see(first, this.#first);
    this.#first = first;
    this.#isMoving = true;
    if (ms) await this.#step.move(this.#row, { x: -gap * first }, ms);
    else this.#row.x = -gap * first;
    this.#isMoving = false;
    this.#see(first);
  }

  /** Lets the child move the row and look at its pages. `close` tells how to close one; `word` follows its words. */
  browse(
    asking: Step,
    close: Prompt,
    word?: (word: Text, page: P, press: Step) => unknown,
    closed?: () => void,
  ): void {
    const { arrows, held } = this.#look;
    asking.whenPressed(
      arrows,
      (arrow) => {
        if (!this.#isMoving) void this.show(this.#first + (arrow === arrows[0] ? -1 : 1));
      },
      { on: 'release', held: (arrow, press) => press.light(otherLook(arrow, held[arrows.indexOf(arrow)])) },
    );
    asking.whenPressed(this.pages, async (page, press) => {
      aside(press);
      const { shade, cross } = this.enlarge(press, page);
      const looks = this.#look.cross.map(imageOf);
      const lit = [...(close.lit ?? []), new TextureFlasher(press.game, cross, looks, { duration: 300 })];
      await ask(press, { told: 'onRequest', ...close, lit }, (closing) => {
        if (word) closing.whenPressed(page.words ?? [], (text, opened) => word(text, page, opened));
        return closing.pressed([shade, cross], { on: 'release' });
      });
      closed?.();
    });
  }

  /** Shows a page large until the step ends. Only what is given back leads out of it. */
  enlarge(step: Step, { sprite }: P): { shade: Graphics; cross: Sprite } {
    const { game } = step;
    const layer = step.own(game.add.group());
    const shade = game.add.graphics(0, 0, layer);
    shade.beginFill(0, 0.5).drawRect(0, 0, game.width, game.height);
    const { x, y, width, height } = LARGE;
    const edge = FRAME.width;
    const frame = game.add.graphics(0, 0, layer);
    frame.beginFill(FRAME.colour).drawRect(x - edge, y - edge, width + 2 * edge, height + 2 * edge);
    for (const cover of [shade, frame]) cover.inputEnabled = true;

    const { x: left, y: top, width: small, height: low, inputEnabled } = sprite;
    const place = this.#row.children.indexOf(sprite);
    layer.add(sprite).position.set(x, y);
    Object.assign(sprite, { width, height, visible: true, inputEnabled: false });
    step.atEnd(() => {
      this.#row.addChild(sprite, place).position.set(left, top);
      Object.assign(sprite, { width: small, height: low, inputEnabled });
      if (!this.#isMoving) this.#see(this.#first);
    });
    const cross = game.createSprite(x + width, y, this.#look.cross[0], { anchor: 0.5 });
    return { shade, cross: layer.add(cross) };
  }

  /**
   * Hides all but the pages from `first` on; during a move only those stay that are seen before and after it. An
   * arrow behind which no page is left is pale.
   */
  #see(first: number, before = first): void {
    const [left, right] = this.#look.arrows;
    left.alpha = first > 0 ? 1 : PALE;
    right.alpha = first + SEEN < this.pages.length ? 1 : PALE;
    for (const [i, { sprite }] of this.pages.entries())
      sprite.visible = [first, before].every((from) => i >= from && i < from + SEEN);
  }
}
