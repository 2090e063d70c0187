/*
 * Draws a cover and spreads as small pages and lets the child leaf through them or read them
 * large. The pages are built once and switched by visibility; `#page` holds the one shown, from -1
 * for the cover, so its entry in `#pages` is one higher. `leaf` and `browse` listen for presses
 * during a step, while `show` opens the pages of a tip. Both large ways go through `#read`, which
 * runs one `#see` step per page view until the close button is pressed.
 */
import type { Point, Sprite, Text } from '#stage';
import { otherLook, paint, type Prompt, prompt, type Step, write } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Written {
  /**
   * Blocks of text; `position` and `fontSize` go with them by index, and a block without a size
   * gets 17px.
   */
  text: string[];
  position: Point[];
  fontSize: string[];
}
export interface Cover extends Written {
  symbol?: string;
  symbolPosition?: Point;
  symbolScale?: number;
}
/** Two pages side by side. */
export interface Spread extends Written {
  images?: string[];
  imagePosition?: Point[];
  setScale?: number[];
  /** The same pictures, lit. */
  lightImages?: string[];
  /** Stand beside the page numbers. */
  title?: string;
  titleTwo?: string;
  titleSet?: { fontSize: string; positionL: Point; positionR: Point };
}
/** Where the answer stands: words of a page, counted from 0. The cover is page -1. */
export interface Tip {
  sounds: string[];
  flags: { pageNum: number; indexs: number[] }[];
}

interface Page {
  sprite: Sprite;
  words: Text[];
  /** The first picture, when the page has a lit one. */
  picture?: [plain: Sprite, lit: string];
}
/** -1 back, 1 on, 0 out of the book. */
type Way = -1 | 0 | 1;

const FOUND = '#ec6800';
/**
 * An 800 by 600 page shrinks to 200 by 150 here.
 */
const SMALL = { x: 300, y: 20, scale: 0.25 };
const ARROWS = [
  { way: -1, x: 235 },
  { way: 1, x: 570 },
] as const;
/**
 * Order matters: the way on stands last, and `#see` lets the last button blink when there is no
 * close button.
 */
const BUTTONS = [
  { way: -1, x: 86, y: 8, looks: [table.folding, table.foldingPurple] },
  { way: 0, x: 630, y: 20, looks: [table.close, table.closeHi] },
  { way: 1, x: 720, y: 8, looks: [table.folding, table.foldingPurple] },
] as const;

/** A book beside a question. The child turns its pages and sees them large. */
export class SmallBook {
  readonly #step: Step;
  readonly #pages: Page[];
  readonly #arrows: { sprite: Sprite; way: Way }[];
  readonly #close: Prompt;
  #page = -1;

  /** `close` tells the child how to close a page. */
  constructor(step: Step, cover: Cover, spreads: readonly Spread[], close: Prompt) {
    this.#step = step;
    this.#close = close;
    this.#pages = [
      this.#drawCover(cover),
      ...spreads.map((spread, i) => this.#drawSpread(spread, i, i === spreads.length - 1)),
    ];
    this.#arrows = ARROWS.map(({ way, x }) => ({ way, sprite: this.#arrow(step, way, x, 80, table.arrow) }));
    this.turnTo(this.#page);
  }

  turnTo(page: number): void {
    this.#page = page;
    for (const [i, { sprite }] of this.#pages.entries()) sprite.visible = i === page + 1;
    // An arrow is hidden where no page follows: on the cover, going back gives -1 + 1 - 1 = -1, an
    // index that holds nothing.
    for (const { sprite, way } of this.#arrows) sprite.visible = Boolean(this.#pages[page + 1 + way]);
  }

  /** The arrows show that they can be pressed. */
  flashArrows(step: Step): void {
    const looks = [table.arrow.image, table.arrowYellow.image];
    for (const { sprite } of this.#arrows)
      step.light(new TextureFlasher(step.game, sprite, looks, { duration: 500, times: 6 }));
  }

  /** The child may turn pages. */
  leaf(asking: Step): void {
    asking.whenPressed(this.#arrows, ({ way }) => this.turnTo(this.#page + way), {
      on: 'release',
      held: ({ sprite }, press) => press.light(otherLook(sprite, table.arrowYellow)),
    });
  }

  /** The child may also see them large. */
  browse(asking: Step, closed: () => void): void {
    this.leaf(asking);
    asking.whenPressed(this.#pages, async (_, press) => {
      const pages = this.#pages.map((_, i) => i - 1);
      await this.#read(press, pages, true);
      closed();
    });
  }

  /** Opens where the answer stands. */
  async show(step: Step, { sounds, flags }: Tip): Promise<void> {
    const [{ pageNum, indexs }] = flags;
    const { picture } = this.#pages[pageNum + 1];
    // Comes first, because `#enlarge` and `#read` both start from the current page.
    this.turnTo(pageNum);
    await step.run(async (telling) => {
      this.#enlarge(telling);
      await telling.say(sounds);
      // Lit on `step`, not on `telling`, so the picture stays lit while the child reads on after
      // the telling.
      if (picture && !indexs.length) step.light(otherLook(...picture));
      for (const flag of flags) {
        // Words on later pages are coloured now too, before they are seen, and an index past the
        // last word is skipped.
        const { words } = this.#pages[flag.pageNum + 1];
        paint(
          flag.indexs.flatMap((i) => words[i] ?? []),
          FOUND,
        );
      }
      await telling.wait(500);
    });
    const pages = flags.map((flag) => flag.pageNum);
    await this.#read(step, pages, false);
  }

  /** The child goes through large pages. A book that can't be closed yet can be from the last page on. */
  async #read(step: Step, pages: readonly number[], canClose: boolean): Promise<void> {
    // `pages` must hold the current page, or the search gives -1.
    let place = pages.indexOf(this.#page);
    let way: Way;
    do {
      // Once true it stays true, so the child may still close after leafing back. With pages [1,
      // 2] the first view offers just the way on; the second is the last, so it offers back and
      // close. A single page can be closed at once.
      canClose ||= place === pages.length - 1;
      way = await step.run((open) =>
        this.#see(
          open,
          BUTTONS.filter(({ way }) => (way ? place + way in pages : canClose)),
        ),
      );
      place += way;
      canClose ||= way < 0;
      // The step of the old view has ended by now, so its page is small again before the next one
      // is shown.
      this.turnTo(pages[place]);
    } while (way);
  }

  async #see(open: Step, buttons: readonly (typeof BUTTONS)[number][]): Promise<Way> {
    // Must come before the buttons, which have to lie above the cover it draws to be pressed.
    this.#enlarge(open);
    const drawn = buttons.map(({ way, x, y, looks }) => {
      const sprite = this.#arrow(open, way, x, y, looks[0]);
      if (!way) sprite.scale.set(0.7);
      return { sprite, way, looks };
    });
    const close = drawn.find(({ way }) => !way);
    const { sprite, looks } = close ?? drawn[drawn.length - 1];
    const images = looks.map(({ image }) => image);
    open.light(new TextureFlasher(open.game, sprite, images, { duration: 500 }));
    const turn: Prompt = { ...this.#close, say: table.clickHereTurnToPage.sound, told: 'meanwhile' };
    void prompt(open, close ? this.#close : turn);
    const { way } = await open.pressed(drawn, {
      on: 'release',
      held: (button, press) => press.light(otherLook(button.sprite, button.looks[1])),
    });
    return way;
  }

  /** Nothing beside the page can be pressed. */
  #enlarge(step: Step): void {
    const { sprite } = this.#pages[this.#page + 1];
    sprite.bringToTop().position.set(0, 0);
    sprite.scale.set(1);
    step.atEnd(() => this.#lay(sprite));
    const cover = step.own(step.game.add.graphics(0, 0));
    // Fully transparent, yet its shape covers the stage and takes presses meant for the things
    // below, the page included.
    cover.beginFill(0, 0).drawRect(0, 0, step.game.width, step.game.height);
    cover.inputEnabled = true;
  }

  #lay(sprite: Sprite): void {
    sprite.position.set(SMALL.x, SMALL.y);
    sprite.scale.set(SMALL.scale);
  }

  /** The one that leads back is turned round. */
  #arrow(step: Step, way: Way, x: number, y: number, look: { image: string }): Sprite {
    const sprite = step.sprite(x, y, look);
    if (way < 0) sprite.scale.x = -1;
    return sprite;
  }

  #drawCover(cover: Cover): Page {
    const page = this.#draw(table.blueBook, cover);
    const { symbol, symbolPosition = { x: 0, y: 0 }, symbolScale = 1 } = cover;
    if (symbol) this.#put(page, symbol, symbolPosition, symbolScale);
    this.#write(page, '1', { x: 730, y: 530 }, '10px');
    return page;
  }

  #drawSpread(spread: Spread, index: number, isLast: boolean): Page {
    const { position, images = [], imagePosition = [], setScale = [], lightImages = [] } = spread;
    const page = this.#draw(table.whiteBook, spread);
    const pictures = images.map((image, k) => this.#put(page, image, imagePosition[k], setScale[k] || 1));
    if (pictures[0] && lightImages[0]) page.picture = [pictures[0], lightImages[0]];

    const { title, titleTwo, titleSet } = spread;
    const { fontSize, positionL, positionR } = titleSet ?? {
      fontSize: '14px',
      positionL: { x: 70, y: 530 },
      positionR: { x: 720, y: 530 },
    };
    // The cover is page 1, so the first spread is 2 and 3, the next 4 and 5.
    const number = 2 * index + 2;
    this.#write(page, title ? `${number} · ${title}` : String(number), positionL, fontSize);
    // Text that stays left of the middle, 400, means an empty right page, which gets no number; a
    // last spread without text counts as empty too.
    const isEmpty = isLast && position.every(({ x }) => x < 400);
    if (!isEmpty)
      this.#write(page, titleTwo ? `${titleTwo} · ${number + 1}` : String(number + 1), positionR, fontSize);
    return page;
  }

  #draw(look: { image: string }, { text, position, fontSize }: Written): Page {
    const sprite = this.#step.sprite(0, 0, look);
    this.#lay(sprite);
    // The words of all blocks form one list, so a tip's indexes run on from one block into the
    // next. They hang on the page's sprite and shrink and move with it.
    const words = text.flatMap((block, k) => {
      const style = {
        font: 'Century Gothic',
        fontWeight: '400',
        fontSize: fontSize[k] ?? '17px',
        lineHeight: 24,
      };
      return write(this.#step, block, position[k], style, sprite).words;
    });
    return { sprite, words };
  }

  #put({ sprite }: Page, image: string, { x, y }: Point, scale: number): Sprite {
    const picture = this.#step.game.createSprite(x, y, image);
    picture.scale.set(scale);
    return sprite.addChild(picture);
  }

  /**
   * Page numbers and titles stay out of `words`, so they don't shift the counting of a tip.
   */
  #write({ sprite }: Page, text: string, { x, y }: Point, fontSize: string): void {
    this.#step.game.add.text(x, y, text, { font: 'Century Gothic', fontWeight: 'normal', fontSize }, sprite);
  }
}
