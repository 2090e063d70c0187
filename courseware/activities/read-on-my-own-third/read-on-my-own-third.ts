/*
 * Plays a book as a cover followed by spreads of two pages. The loop in play holds the number of
 * the current spread; the method for a screen prints its blocks, has them read on the first visit,
 * waits for a button and returns what to add to that number. Printing a spread also collects its
 * words, and the bold ones with a glossary entry go on to the inherited reading, cards and ending.
 * Blocks form a flat list with the cover at index 0, so spread n holds blocks 2n - 1 and 2n.
 */
import type { Point, Text, TextStyle } from '#stage';
import { ask, type Media, paint, pauseOnly, type Step, write } from '#flow';
import { tell } from '#flow/awaited';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import {
  type GlossaryEntry,
  type GlossaryWord,
  images,
  ORANGE,
  type PageButton,
  PassageBook,
  sounds,
} from './passage-book';
import table from './static-resource';

/**
 * A text without its position is not drawn, but a title still names the chapter in the footers.
 */
interface Title {
  title?: string;
  titlePosition?: Point;
  /** A line below the title. */
  italic?: string;
  italicPosition?: Point;
}

/** One page. */
interface Block extends Title {
  /** The first block is the cover, whose text is a single one. */
  text?: string | string[];
  /**
   * Pairs with the text by index; a paragraph that has no position is left out.
   */
  position?: Point[];
  /** Sizes and shifts of words. */
  keywords?: { word: string | string[]; style?: { fontSize?: number | string }; xOffset?: number }[];
  image?: string[];
  imagePosition?: Point[];
  descriptionUp?: string;
  descriptionUpPostion?: Point;
  descriptionDown?: string;
  descriptionDownPostion?: Point;
  /** Of the cover, reads its text. */
  sound?: string;
  /**
   * On the cover these are said between the two opening prompts. On a page they are its reading,
   * one piece for each item.
   */
  sounds?: string | string[];
  /** The chapter in which the page stands. */
  belongTo?: string;
}

/**
 * For the cover, firstpage fills in a missing title or text, while its sound goes before the
 * cover's own.
 */
interface Lesson {
  pages: {
    content: Block[];
    boldWord: GlossaryEntry[];
    firstpage?: { title?: string; text?: string; sound: string };
  };
}

const STYLE = { fill: 'black', font: 'normal Century Gothic', fontSize: 16 };
const TITLE = { ...STYLE, fontSize: 46, fontWeight: 'bold' };
const LINE = { ...STYLE, fontSize: 24, fontWeight: 'bold' };
const COVER_TEXT = { ...STYLE, fontSize: 20, lineHeight: 22 };
const PARAGRAPH = { ...STYLE, fontSize: 18, lineHeight: 24 };
const DESCRIPTION = { ...STYLE, fontSize: 20, lineHeight: 26 };
const FOOTER = { ...STYLE, fontSize: 14 };
const FOOT = 526;
/** Time to look at pages that nobody reads aloud. */
const PAUSE = 5000;

/** A passage in an open book is read aloud, two pages at a time. */
export default class ReadOnMyOwnThird extends PassageBook<Lesson> {
  /**
   * The lesson is handed over as a table itself, so its pictures and sounds are not listed one by
   * one.
   */
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * The cover is taken from content[0] without a check, so a lesson needs at least one block.
   */
  protected override canPlay() {
    return this.data.pages.content.length > 0;
  }

  protected async play(step: Step) {
    const seen = new Set<number>();
    // A screen gives 1 to go on, -1 to go back and 0 to show the same spread again, which then
    // counts as visited. The loop has no exit of its own.
    for (let spread = 0; ;) {
      // Has to be asked before the spread is added, or no visit would be a first one.
      const isFirst = !seen.has(spread);
      seen.add(spread);
      spread += await step.screen((pages) =>
        spread ? this.showSpread(pages, spread, isFirst) : this.showCover(pages, isFirst),
      );
    }
  }

  /**
   * The cover is spread 0, and an odd page at the end still gets a spread: 5 blocks give 2, 4
   * blocks also give 2, and the cover alone gives 0.
   */
  private get lastSpread() {
    return Math.floor(this.data.pages.content.length / 2);
  }

  /** Gives how many spreads the child goes on. */
  private async showCover(step: Step, isFirst: boolean): Promise<number> {
    const { firstpage, content } = this.data.pages;
    const [cover] = content;
    const { itstimetoread, thinkaboutthisquestion, clickheretoturnthepage: say } = sounds;
    pauseOnly(step);
    step.sprite(0, 0, images.mainBg, { width: this.width, height: this.height });
    step.own(this.add.text(731, FOOT, '1', FOOTER));
    // The default position comes first in the call below, so that a position of the cover's own
    // replaces it.
    const title = { ...cover, title: cover.title ?? firstpage?.title };
    // The last line that was printed, italic or title, carries the ornament 10 below it, and the
    // text starts 40 below the ornament. With no line the ornament stands at 60.
    const line = this.printTitle(step, { titlePosition: { x: 440, y: 60 }, ...title }).at(-1);
    const ornament = step.sprite(554, line ? line.y + line.height + 10 : 60, images.texture);
    const text = [cover.text ?? firstpage?.text ?? ''].flat().join('\n');
    const { words } = write(step, text, { x: 435, y: ornament.y + ornament.height + 40 }, COVER_TEXT);
    const next = this.createNext(step);
    // A child who turns back to the cover is not made to listen again and can turn the page at
    // once.
    if (isFirst) {
      await step.say([itstimetoread, ...[cover.sounds ?? []].flat(), thinkaboutthisquestion]);
      paint(words, ORANGE);
      await step.say(firstpage?.sound ?? cover.sound);
      paint(words, 'black');
    }
    const told = isFirst ? 'first' : 'onRequest';
    await ask(step, { say, told, lit: [next.flash] }, (asking) => this.turned(asking, [next]));
    if (this.lastSpread) return 1;
    next.sprite.visible = false;
    await this.end(step, undefined, []);
    return 0;
  }

  private async showSpread(step: Step, spread: number, isFirst: boolean): Promise<number> {
    const { content, boldWord } = this.data.pages;
    // Spread 2 takes blocks 3 and 4; past the end of the list the slice is just shorter.
    const blocks = content.slice(2 * spread - 1, 2 * spread + 1);
    step.sprite(0, 0, images.nextPageBg, { width: this.width, height: this.height });
    const pieces: WordPiece[] = [];
    for (const block of blocks) this.printBlock(step, block, pieces);
    this.printFooters(step, spread);
    // A word can be pressed if it is bold and has an entry. The entry equals the trimmed word or
    // contains the piece as it stands, and of several matches the last one counts.
    const words = pieces.flatMap((sprite): GlossaryWord[] => {
      if (sprite.fontWeight !== 'bold') return [];
      const { text } = sprite;
      const entry = boldWord.findLast(({ letter }) => letter === text.trim() || letter.includes(text));
      return entry ? [{ sprite, entry }] : [];
    });
    const [back, next] = [this.createBack(step), this.createNext(step)];
    // Lists of sentences are flattened, so each sentence is a reading step of its own.
    const read = blocks.flatMap((block) => block.sounds ?? []).map((say) => ({ say }));

    const isOpening = isFirst && spread === 1;
    // The first visit reads everything before the question is asked, and a silent spread holds the
    // child for PAUSE instead.
    if (isFirst) {
      pauseOnly(step);
      await this.read(step, [...(isOpening ? this.introduce(words) : []), ...read], words);
      if (!read.length) await step.wait(PAUSE);
    }
    const told = isOpening ? 'first' : 'onRequest';
    const pressed = await ask<PageButton>(step, { ...this.howToTurn(next, back), told }, (asking) => {
      // On later visits the reading starts within the question and is not awaited, so the buttons
      // and words work while it sounds.
      if (!isFirst) void asking.say(read.map(({ say }) => say));
      tell(asking, { isRight: (button: unknown) => button === next });
      asking.whenPressed(words, (word, press) => this.openCard(press, word));
      return this.turned(asking, [back, next]);
    });
    // From spread 1 this leads to 0, the cover.
    if (pressed === back) return -1;
    if (spread < this.lastSpread) return 1;
    next.sprite.visible = false;
    // If the ending returns, the 0 below shows this spread afresh, with a new next button in place
    // of the hidden one.
    await this.end(step, back, words);
    return 0;
  }

  /** Adds the words of its paragraphs to those of the page before it. */
  private printBlock(step: Step, block: Block, pieces: WordPiece[]) {
    const { text = [], position = [], image = [], imagePosition = [], keywords = [] } = block;
    // Accepts one string as well as a list.
    for (const [i, paragraph] of [text].flat().entries())
      if (position[i]) pieces.push(...write(step, paragraph, position[i], PARAGRAPH).words);
    // Asterisks in a lesson's text mark bold words, so a bullet is written as # and becomes * only
    // after the text has been split into pieces.
    for (const piece of pieces) {
      if (piece.text.trim() !== '#') continue;
      piece.text = '*';
      piece.setStyle({ ...STYLE, fontSize: 24, fontWeight: 'bold' });
    }
    // The pieces still include those of the left page, so keywords of the right page reach equal
    // words there too; those of the left page run before the right one is printed.
    for (const keyword of keywords) restyle(pieces, keyword);
    for (const [i, picture] of image.entries()) {
      const place = imagePosition[i];
      if (place) step.sprite(place.x, place.y, picture);
    }
    if (block.title) this.printChapter(step, block, block.title);
  }

  /** A title with its ornament, and a description above or below that. */
  private printChapter(step: Step, block: Block, title: string) {
    // The description above wins over the one below, and without either the ornament hangs under
    // the last printed line. The first two cases estimate heights from word counts at four words a
    // line.
    const { titlePosition, descriptionUp, descriptionUpPostion, descriptionDown, descriptionDownPostion } =
      block;
    const lines = this.printTitle(step, block);
    const last = lines.at(-1);
    const describe = (text: string, place: Point) => write(step, text, place, DESCRIPTION).words.length;
    const ornamentAt = (x: number, y: number) => step.sprite(x, y, images.texture);
    if (descriptionUp && descriptionUpPostion) {
      const { x, y } = descriptionUpPostion;
      // Ten words count as 3 lines; with one to spare that is 4 * 26 = 104 below the top of the
      // description. The 26 is the line height of DESCRIPTION.
      ornamentAt(x + 50, y + (Math.ceil(describe(descriptionUp, descriptionUpPostion) / 4) + 1) * 26);
    } else if (descriptionDown && descriptionDownPostion && titlePosition) {
      const { x, y } = titlePosition;
      // A title of seven words counts as 2 lines, so the ornament comes (2 + 1) * 50 + 30 = 180
      // below its top.
      ornamentAt(x + 80, y + (Math.ceil(title.split(' ').length / 4) + 1) * 50 + 30);
      describe(descriptionDown, descriptionDownPostion);
    } else if (last) {
      ornamentAt(last.x + (last.width - 86) / 2, last.y + 10 + last.height);
    }
  }

  /** Gives its lines. */
  private printTitle(step: Step, { title, titlePosition, italic, italicPosition }: Title): Text[] {
    // Gives a list of one or none, so that missing parts drop out when the lists are joined.
    const print = (text?: string, place?: Point, style?: TextStyle) =>
      text && place ? [step.own(this.add.text(place.x, place.y, text, style))] : [];
    return [...print(title, titlePosition, TITLE), ...print(italic, italicPosition, LINE)];
  }

  /** Number and chapter of both pages. */
  private printFooters(step: Step, spread: number) {
    // Printed numbers are one above the index, as the cover is page 1: spread 2 has blocks 3 and
    // 4, numbered 4 and 5.
    const [left, right] = [this.chapterOf(2 * spread - 1), this.chapterOf(2 * spread)];
    const print = (x: number, text: string, anchor: number) =>
      step.own(this.add.text(x, FOOT, text, FOOTER)).anchor.set(anchor, 0);
    print(60, left ? `${2 * spread} • ${left}` : `${2 * spread}`, 0);
    // A right page that is missing or has no chapter gets no footer, whereas the left number is
    // always printed. Anchor 1 makes the text end at 740.
    if (right) print(740, `${right} • ${2 * spread + 1}`, 1);
  }

  /** The chapter of a page, without what follows a colon. */
  private chapterOf(page: number): string {
    const { content } = this.data.pages;
    if (!content[page]) return '';
    // The nearest title at or before the page, which may be that of the cover.
    const titled = content.slice(0, page + 1).findLast(({ title }) => title);
    // The cover decides for the whole book: if it has belongTo, pages use their own and titles are
    // ignored. White space is joined first because the dot in the second pattern stops at a line
    // break. "Living Near a Volcano: Good and Bad" becomes "Living Near a Volcano:".
    const chapter = (content[0].belongTo ? content[page].belongTo : titled?.title) ?? '';
    return chapter
      .replace(/\s+/g, ' ')
      .replace(/^([^:]+:).*/, '$1')
      .trim();
  }
}

type Keyword = NonNullable<Block['keywords']>[number];

/** Gives words of a page another size and moves them. */
function restyle(pieces: readonly WordPiece[], { word, style, xOffset = 0 }: Keyword): void {
  // Only the first word of a phrase is compared; the others are taken by their number from the
  // pieces that follow it.
  const [first, ...others] = [word].flat();
  // A list counts as a phrase even with a single word, which changes the default size below.
  const isPhrase = typeof word !== 'string';
  for (const [i, piece] of pieces.entries()) {
    if (piece.text.trim() !== first) continue;
    const phrase = pieces.slice(i, i + 1 + others.length);
    for (const [k, part] of phrase.entries()) {
      part.fontSize = style?.fontSize ?? (isPhrase ? '24px' : '12px');
      // The first part moves by the offset and the rest close up behind it: from x 60 with offset
      // 5 it goes to 65, and if it is 40 wide the next starts at 105. The part before has its new
      // size by then, so its width is the one to use.
      part.x = k ? phrase[k - 1].x + phrase[k - 1].width : part.x + xOffset;
    }
  }
}
