/*
 * Draws a page of short facts, each with one mistake in its sentence, and keeps track of which are
 * still wrong. A visible pencil is the mark of an open fact: the list of open facts and the
 * shining pencils both go by it. The activity takes the parts of the open facts, waits for a
 * press, asks which fact the pressed parts belong to, and later has the right word put in, which
 * hides the pencil and closes the fact. Everything but the address bar hangs in one group, so it
 * can move as a whole.
 */
import type { DisplayObject, Group, Sprite, TextStyle } from '#stage';
import { type Light, type Step, write } from '#flow';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import table from './static-resource';

/** Where a text stands, the text, and its look. */
export type Placed = [x: number, y: number, text: string, style?: TextStyle];

export interface FunFact {
  title: Placed;
  /** The sentence with the mistake. */
  content: Placed;
  /** Which of its words and marks is wrong. */
  wrongIndex: number;
  /** Three words to choose from, the right one first; else the word is typed. */
  answerList?: string[];
  /**
   * Goes before the first word of answerList where both are given.
   */
  correctWord?: string;
}

export interface Page {
  url: Placed;
  localDate: Placed;
  funFactList: FunFact[];
}

interface Entry {
  fact: FunFact;
  pencil: Sprite;
  pencilHover: Sprite;
  /** All that opens it. */
  parts: DisplayObject[];
  words: WordPiece[];
}

export const font = 'Century Gothic';
const CONTENT = { font, fill: '#333333', fontSize: 20, fontWeight: 'bold' };
const GREEN = '#118711';
const MENU = ['HOME', 'NEWS', 'IMAGES', 'MAPS'];

/**
 * A fact with neither a word nor a list yields an empty text, which the activity refuses before it
 * starts.
 */
export const rightWord = ({ correctWord, answerList }: FunFact): string =>
  correctWord ?? answerList?.[0] ?? '';

/** As "Thu 03/05/26". */
export function getToday(date = new Date()): string {
  const two = (number: number) => String(number).padStart(2, '0');
  // Months count from 0, so March is 2 + 1 = 3 and becomes "03"; the year 2009 leaves 9 and
  // becomes "09".
  const day = [date.getMonth() + 1, date.getDate(), date.getFullYear() % 100].map(two).join('/');
  // toDateString begins with the English short name of the day whatever the language of the
  // browser.
  return `${date.toDateString().split(' ')[0]} ${day}`;
}

/** A page of fun facts, which the child puts right and makes pretty. */
export class BlogPage {
  /** What slides aside for the settings: all but the address. */
  readonly group: Group;
  readonly backGround: Sprite;
  readonly banner: Sprite;
  readonly header: Sprite;
  readonly avatar: Sprite;
  readonly #content: Group;
  readonly #entries: Entry[];

  constructor(step: Step, { url, localDate, funFactList }: Page) {
    const { game } = step;
    this.group = game.add.group();
    const put = (x: number, y: number, look: { image: string }, into: DisplayObject) =>
      into.addChild(game.createSprite(x, y, look));
    this.backGround = put(0, 0, table.greyBackGround, this.group);
    this.banner = put(0, 90, table.logo, this.group);
    this.header = put(0, 180, table.greyBar, this.group);
    this.avatar = put(8, 168, table.greyCircle, this.group);
    for (const [i, word] of MENU.entries()) {
      const style = { font, fontSize: 20, fontWeight: 'bold' };
      // The centres of the menu words lie at 240, 400, 560 and 720.
      game.add.text(240 + 160 * i, 222, word, style, this.group).anchor.set(0.5);
    }
    // A group within the group: the facts can be hidden on their own while the banner, header and
    // avatar stay.
    this.#content = game.add.group(this.group);
    put(160, 240, table.whiteGreyBg, this.#content);
    // The text of localDate is skipped on purpose of the pattern's gap: today's date is shown, and
    // only place and style come from the lesson.
    const [x, y, , style] = localDate;
    game.add
      .text(x, y, getToday(), style ?? { font, fill: '#868686', fontSize: 20 }, this.#content)
      .anchor.set(0.5);
    this.#entries = funFactList.map((fact, i) => {
      const pencil = put(200, 288 + 150 * i, table.pencil, this.#content);
      // Lies exactly over the plain pencil, so showing and hiding it is enough to make the pencil
      // shine.
      const pencilHover = put(200, 288 + 150 * i, table.pencilHover, this.#content);
      pencilHover.visible = false;
      const look = { font, fill: '#FF8C00', fontSize: 25, fontWeight: 'bold' };
      const [left, top, text, own] = fact.title;
      const title = game.add.text(left, top, text, own ?? look, this.#content);
      const [wordX, wordY, sentence, ownWords] = fact.content;
      const { words } = write(step, sentence, { x: wordX, y: wordY }, ownWords ?? CONTENT, this.#content);
      return { fact, pencil, pencilHover, parts: [pencil, pencilHover, title, ...words], words };
    });
    // Made outside the group, so it stays in place when the group slides aside.
    const bar = game.createSprite(0, 0, table.addressBar);
    writeAddress(step, url, bar);
  }

  /** Those that still have their mistake. */
  get open(): DisplayObject[][] {
    return this.#entries.filter(({ pencil }) => pencil.visible).map(({ parts }) => parts);
  }

  /** Their pencils shine, or only the first one. */
  light(isFirstOnly = false): Light {
    // Looks up the open facts anew at each start and stop. It has to be stopped before a fact is
    // put right, because a closed fact is no longer reached and its bright pencil would stay on.
    const show = (isLit: boolean) => {
      const open = this.#entries.filter(({ pencil }) => pencil.visible);
      for (const { pencilHover } of isFirstOnly ? open.slice(0, 1) : open) pencilHover.visible = isLit;
    };
    return { start: () => show(true), stop: () => show(false) };
  }

  factOf(parts: DisplayObject[]): FunFact | undefined {
    // Compares the array itself, not what is in it, so callers must pass on the very array they
    // got from open; a copy finds nothing.
    return this.#entries.find((entry) => entry.parts === parts)?.fact;
  }

  /** The right word takes the place of the wrong one. */
  hoverCorrectAnswer(fixed: FunFact): void {
    const entry = this.#entries.find(({ fact }) => fact === fixed);
    const word = entry?.words[fixed.wrongIndex];
    if (!entry || !word) return;
    entry.pencil.visible = false;
    // The old width must be read before the text changes; the shift of the following words depends
    // on it.
    const before = word.width;
    // Replaces the first run of characters without a space, so any spaces around the word stay as
    // they were.
    word.setText(word.text.replace(/\S+/, rightWord(fixed)));
    word.fill = GREEN;
    for (const next of entry.words.slice(fixed.wrongIndex + 1))
      if (next.y === word.y) next.x += word.width - before;
  }

  showContent(isShown: boolean): void {
    this.#content.visible = isShown;
  }
}

/**
 * Shared by the page and the edit sheet, so that both show the address in the same way.
 */
export function writeAddress(step: Step, [x, y, text, style]: Placed, into: DisplayObject): void {
  step.game.add.text(x, y, text, style ?? { font, fill: '#868686', fontSize: 12 }, into);
}
