/*
 * Draws one page of a book and lets the child press its parts until each has been explained.
 * `#introduce` draws the page, speaks about it and gives the list of parts; `explore` keeps those
 * not yet found in a set, lights them, and removes one with each press. Each part brings its own
 * `explain`: title and headings are dragged onto a card by `#move`, tabs open a list, and the
 * others show a card beside the thing. Title and headings share `#found`, so the card of the
 * second also shows what was moved for the first.
 */
import type { DisplayObject, Point, Sprite } from '#stage';
import {
  ask,
  dropped,
  fit,
  type ImageEntry,
  type Light,
  otherLook,
  pauseOnly,
  type Sounds,
  type Step,
  write,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { notes, places, print, showNote, showTab, styles, targets, type TextEntry } from './layout';
import { type GlossaryEntry, showGlossary, showIndex } from './lists';
import table from './static-resource';

interface PictureEntry {
  image: string;
  x: number;
  y: number;
  /** Only charts have a frame of their own. */
  imageFrame?: string;
  /**
   * Caption below the picture. Without it only the frame lights up.
   */
  text?: string;
}

export interface Content {
  mainPage: {
    title: TextEntry;
    headings: TextEntry[];
    /** `skipClick`: its words don't react, and no paragraph follows. */
    bodyContents: { text: string; x: number; y: number; fontWeight?: unknown; skipClick?: unknown }[];
    picContents: PictureEntry[];
    sideBarContents?: { bg?: PictureEntry; sideBar: string; contents: string };
  };
  glossaryContents?: GlossaryEntry[];
  indexContents?: string[];
}

/** Something that the child finds out about. Its things are explored together. */
interface Part {
  /**
   * Pressing one of them completes the whole part, so five bold words take one press, not five.
   */
  things: readonly DisplayObject[];
  light: Light;
  /**
   * `thing` is the one that was pressed; cards use it to choose their side.
   */
  explain(step: Step, thing: DisplayObject): Promise<unknown>;
}

type Kind = keyof typeof targets;

const ORANGE = '#FF9100';
const LIT = { fill: ORANGE };
const TARGET = 0xef5242;
/**
 * Added once to width and height. As the frame is centred on the picture, 7 shows on each side: a
 * picture 184 wide gets a frame of 198.
 */
const RIM = 14;

/** The child explores all parts of a page, in any order. */
export class ContentPage {
  readonly #step: Step;
  readonly #content: Content;
  /** What was moved to the card of titles and headings. */
  readonly #found: Partial<Record<Kind, string>> = {};

  constructor(step: Step, content: Content) {
    this.#step = step;
    this.#content = content;
  }

  async explore(): Promise<void> {
    const step = this.#step;
    // The introduction is over before this set exists, so nothing can be pressed while it is
    // spoken.
    const left = new Set(await this.#introduce());
    for (let isFirst = true; left.size; isFirst = false) {
      // Worked out anew in each turn, from the parts still left.
      const things = [...left].flatMap((part) => part.things);
      const thing = await step.run((open) => {
        for (const { light } of left) open.light(light);
        // Counts things, not parts: a last part with two headings still gets the sentence for
        // several.
        const say = things.length === 1 ? table.audio10 : table.audio26;
        const asked = { say, told: isFirst ? 'first' : 'meanwhile', remind: { times: 3 } } as const;
        return ask(open, asked, (asking) => asking.pressed(things));
      });
      for (const part of left) {
        if (!part.things.includes(thing)) continue;
        // Taken out before the explanation, so the part is neither lit nor offered in the next
        // turn.
        left.delete(part);
        // Cards and texts of the explanation belong to this inner step and go when it ends, while
        // the page belongs to the outer one and stays.
        await step.run((found) => {
          pauseOnly(found);
          // All things of the part stay lit during the explanation, not just the pressed one.
          found.light(part.light);
          return part.explain(found, thing);
        });
      }
    }
  }

  /** Draws the page and speaks of what is on it. */
  async #introduce(): Promise<Part[]> {
    const step = this.#step;
    const { mainPage, glossaryContents: glossary = [], indexContents: index = [] } = this.#content;
    pauseOnly(step);
    step.sprite(0, 0, table.bookPic);
    step.sprite(places.contentsLeft.x, places.contentsLeft.y, table.tableContentLeftIconWhite);
    // The spread comes last, so a style given in the lesson wins over the usual one. The same
    // holds for headings.
    const title = print(step, { style: styles.title, ...mainPage.title });
    const headings = mainPage.headings.map((heading) => print(step, { style: styles.heading, ...heading }));
    // All of the body is printed here, but only the words that react come back.
    const words = this.#printBody();
    const pictures = mainPage.picContents.map((entry) => ({ ...this.#printPicture(entry), entry }));
    // A frame of its own is what tells a chart from a photo. The two are announced separately but
    // explored as one part.
    const photos = pictures.filter(({ entry }) => !entry.imageFrame);
    const charts = pictures.filter(({ entry }) => entry.imageFrame);
    const tab = (place: Point, plain: ImageEntry, lit: ImageEntry) => {
      const sprite = showTab(step, place, plain);
      return { things: [sprite], light: otherLook(sprite, lit) };
    };
    // False when the lesson has no entries; then neither the sentence nor the part is added. The
    // same goes for the index.
    const glossaryTab =
      glossary.length > 0 && tab(places.glossaryRight, table.glossaryRight, table.glossaryRightHighLight);
    const indexTab =
      index.length > 0 && tab(places.indexRight, table.indexRightIcon, table.indexRightHighLight);

    const parts: Part[] = [
      {
        things: [title],
        light: otherLook(title, LIT),
        explain: (found) => this.#move(found, 'title', [title]),
      },
      {
        things: headings,
        light: otherLook(headings, LIT),
        explain: (found) => this.#move(found, 'headings', headings),
      },
      {
        things: pictures.map(({ sprite }) => sprite),
        light: together(pictures),
        explain: explained(notes.pictures, table.audio30),
      },
      ...this.#printSideBar(),
      {
        things: words,
        light: otherLook(words, LIT),
        explain: explained(notes.boldWords, [table.audio1, table.audio32]),
      },
      ...(glossaryTab
        ? [{ ...glossaryTab, explain: (page: Step) => showGlossary(page, glossary, index.length > 0) }]
        : []),
      ...(indexTab
        ? [{ ...indexTab, explain: (page: Step) => showIndex(page, index, glossary.length > 0) }]
        : []),
    ];
    // The order of these sentences is the order in which the page is shown. Sentences about
    // photos, charts and tabs are left out where the page has none.
    await step.say(table.audio21);
    await step.say(table.audio23, { lit: [otherLook([title, ...headings, ...words], LIT)] });
    if (photos.length) await step.say(table.audio8, { lit: [together(photos)] });
    if (charts.length) await step.say(table.audio22, { lit: [together(charts)] });
    if (glossaryTab) await step.say(table.audio7, { lit: [glossaryTab.light] });
    if (indexTab) await step.say(table.audio25, { lit: [indexTab.light] });
    // A part without things, such as headings on a page that has none, could never be pressed, and
    // the loop in `explore` would never become empty.
    return parts.filter(({ things }) => things.length);
  }

  /** Gives the bold words. */
  #printBody() {
    const { bodyContents } = this.#content.mainPage;
    // The first entry with `skipClick` is the last one shown. If it is at position 2 of 5,
    // `slice(0, 3)` keeps three; if there is none, -1 keeps all.
    const end = bodyContents.findIndex(({ skipClick }) => skipClick);
    const shown = end < 0 ? bodyContents : bodyContents.slice(0, end + 1);
    return shown.flatMap(({ text, x, y, fontWeight, skipClick }) => {
      // Takes out the space before a full stop, comma or exclamation mark that ends a word: "red ,
      // blue ." becomes "red, blue." A mark followed by a letter or digit keeps its space, as in "
      // .5".
      const joined = text.replace(/ (?=[.,!](\s|$))/g, '');
      const style = { ...styles.body, fontWeight: fontWeight ? 'bold' : 'normal' };
      const { words } = write(this.#step, joined, { x, y }, style);
      // Words must be bold and contain a letter, digit or underscore, so a bold mark standing
      // alone doesn't react. An entry with `skipClick` is printed but gives no words.
      return skipClick ? [] : words.filter((word) => word.fontWeight === 'bold' && /\w/.test(word.text));
    });
  }

  /** A picture with its caption, and the frame that it has while it is lit. */
  #printPicture({ image, x, y, imageFrame, text }: PictureEntry): { sprite: Sprite; light: Light } {
    const sprite = this.#step.sprite(x, y, image);
    const { width, height } = sprite;
    // The usual frame depends on the width: exactly 184 gets the big one, anything else the small
    // one. A frame of its own goes before both.
    const usual = width === 184 ? table.bigImageFrame : table.smallImageFrame;
    // Placed by its centre, so the extra size spreads evenly: a picture at x 100 with width 184
    // has its frame at 192.
    const frame = this.#step.sprite(x + width / 2, y + height / 2, imageFrame ?? usual, {
      anchor: 0.5,
      width: width + RIM,
      height: height + RIM,
    });
    // Hidden until the light starts; the light then only switches this flag.
    frame.visible = false;
    const lights: { light: Light }[] = [{ light: otherLook(frame, { visible: true }) }];
    if (text) {
      const caption = print(this.#step, {
        text,
        x: x + width / 2,
        y: y + height,
        style: styles.caption,
        anchor: 0.5,
      });
      lights.push({ light: otherLook(caption, LIT) });
    }
    return { sprite, light: together(lights) };
  }

  #printSideBar(): Part[] {
    const { bg, sideBar, contents } = this.#content.mainPage.sideBarContents ?? {};
    // The background gives the sidebar its position and size, so without it no text is printed
    // either.
    if (!bg) return [];
    const { sprite, light } = this.#printPicture(bg);
    const { x, y, width, height } = sprite;
    const style = { ...styles.sideBar, wordWrapWidth: width - RIM };
    // The text itself stands at 0, 0; its place comes from the bounds, inside which the style
    // centres it.
    const box = (text = '', top: number, high: number, fontWeight: string) =>
      print(this.#step, {
        text,
        x: 0,
        y: 0,
        style: { ...style, fontWeight },
        boundX: x,
        boundY: top,
        width,
        height: high,
      });
    const heading = box(sideBar, y, height / 3, 'bold');
    // The text box begins 20 above the end of the heading's third. With y 100 and height 300, the
    // heading has 100 to 200 and the text 180 to 380.
    box(contents, y + height / 3 - 20, (2 * height) / 3, 'normal');
    return [
      {
        things: [sprite],
        light: together([{ light }, { light: otherLook(heading, LIT) }]),
        explain: explained(notes.sideBar, table.audio24),
      },
    ];
  }

  /** The title, or one of the headings, is dragged to its place on a card. */
  async #move(step: Step, kind: Kind, texts: readonly ReturnType<typeof print>[]) {
    // Shows the card with both targets, lets the child drag a text to the one for `kind`, and
    // prints a copy of it there.
    const { game } = step;
    const isTitle = kind === 'title';
    const place = isTitle ? places.titleNote : places.headingsNote;
    const card = showNote(step, place, [...notes[kind], ...notes.labels], table.noteFrame);
    // Both targets are drawn on each card, though only the one for `kind` accepts a text.
    const boxes = Object.entries(targets).map(([name, { x, y, width, height }]) => {
      // The graphics are added to the card, so the numbers in `targets` count from the card's
      // corner.
      const box = step
        .own(game.add.graphics(0, 0, card))
        .beginFill(TARGET)
        .drawRect(x, y, width, height);
      // The resting value, and also the lower of the two between which the target blinks below.
      box.alpha = 0.25;
      return { name, box };
    });
    // Hides the imported `write` within this method. Prints what was moved to a target so far, and
    // nothing while that is still open.
    const write = (name: Kind) => {
      const { x: boundX, y: boundY, width, height } = targets[name];
      const style = { ...styles.dropped, wordWrapWidth: width };
      const text = this.#found[name];
      if (text)
        fit(print(step, { text, x: 0, y: 0, style, boundX, boundY, width, height }, card), width, height);
    };
    // Both are tried, since the parts can be explored in either order: the one found earlier is
    // already on the card.
    write('title');
    write('headings');
    // The card was drawn after the page, so texts lying under it could not be seen or dragged
    // without this.
    for (const text of texts) text.bringToTop();

    // Always found, because `kind` is a key of `targets`, from which the boxes are made.
    const target = boxes.find(({ name }) => name === kind)!.box;
    await step.say(isTitle ? table.audio16 : table.audio29);
    const blink = { duration: 300 };
    const colours = [ORANGE, '#000000'];
    const lit = [
      new ObjectPropertyFlasher(game, texts, 'fill', colours, blink, true),
      1000,
      new ObjectPropertyFlasher(game, target, 'alpha', [0.25, 1], blink),
    ];
    const say: Sounds = [isTitle ? table.audio15 : table.audio28, table.audio27];
    const { item, back } = await ask(step, { say, lit, remind: { lit: true } }, (asking) =>
      dropped(asking, { items: texts, targets: [target], hits: 'bounds' }),
    );
    // Must be set before the next call of `write`, which reads it. A line break from the page
    // becomes a space, as the target wraps text to its own width.
    this.#found[kind] = item.text.replace('\n', ' ');
    write(kind);
    // The card has its own printed copy by now, so the dragged text is not needed there. Both the
    // way back and the sound must be over before the others are lit.
    await Promise.all([back(step, 0), step.say(table.audio17)]);
    // The remaining headings, which are of the same kind. The title is alone, so its list is empty
    // and nothing more is said.
    const others = texts.filter((text) => text !== item);
    if (others.length)
      await step.say(table.audio31, {
        lit: [new ObjectPropertyFlasher(game, others, 'fill', colours, blink, true)],
      });
  }
}

/** A card beside the thing tells what it is. */
const explained =
  (entries: readonly TextEntry[], sounds: Sounds) =>
  (step: Step, thing: DisplayObject): Promise<unknown> => {
    // The card goes to the half where the thing is not, so that it stays in view. The left edge of
    // the thing decides, not its centre.
    const isLeft = thing.getBounds().x < step.game.width / 2;
    showNote(step, isLeft ? places.rightNote : places.leftNote, entries);
    return step.say(sounds);
  };

/**
 * Treats several lights as one, so that a frame and its caption, or all pictures of a page, start
 * and stop with one call.
 */
const together = (lights: readonly { light: Light }[]): Light => ({
  start: () => lights.forEach(({ light }) => light.start()),
  stop: () => lights.forEach(({ light }) => light.stop()),
});
