/*
 * Fills in what the dictionary book leaves open: how a page is read, how it is styled, and how a
 * card asks to be closed. While a page is read, its words light up by their own times and the
 * recorded sound runs beside them. The base class lets words and next button take presses when
 * `read` resolves, so the end of the sound decides that moment.
 */
import type { Sprite } from '#stage';
import { type Media, readAlong, type Step, type WordCard, wordsOf } from '#flow';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { type BookLesson, bookMedia, type BookPage, DictionaryBook } from './dictionary-book';
import { type MarkedWord, underline } from './marked-text';
import table from './static-resource';

interface Page extends BookPage {
  /** One flag for each text. */
  needItalic?: boolean | boolean[];
  /** The first text is green. */
  isGreen?: boolean;
  /**
   * Numbers count from 0 through all texts of the page together, as in `wordCanClickIndex`.
   */
  needUnderline?: number[];
  sounds: string | string[];
  /** Milliseconds for each word, and for each mark that stands apart. */
  wordTime?: number[];
}

/**
 * Used for writing the first text and again as its resting colour in `read`; the two must agree,
 * or words would change colour once read.
 */
const GREEN = '#237f8f';

/** A book is read aloud, word by word; then its bold words open a card each. */
export default class ListenAndReadLb extends DictionaryBook<Page> {
  static media = (lesson: BookLesson<Page>): Media => bookMedia(lesson, table);

  protected readonly table = table;
  protected readonly shade = 0.7;
  protected readonly blink = { cover: 300, page: 500 };
  protected readonly turning = {};
  protected readonly leaving = {};

  protected get nextLook() {
    return this.data.pageTurning === 'book' ? table.nextBtnBook : table.nextBtn;
  }

  protected override greet(step: Step) {
    return step.say(table.readAlong);
  }

  protected override styleOf(page: Page, block: number): WordStyle {
    // A single flag becomes a list of one, so it reaches the first text only; later texts find
    // undefined and stay upright.
    const isItalic = [page.needItalic].flat()[block];
    const fill = page.isGreen && block === 0 ? { fill: GREEN } : {};
    return { ...page.font, ...fill, fontStyle: isItalic ? 'italic' : 'normal' };
  }

  protected async read(step: Step, page: Page, blocks: MarkedWord[][]) {
    const { font, isGreen, needUnderline = [], sounds, wordTime = [] } = page;
    const words = blocks.flat();
    underline(step, words, needUnderline);
    const timed = words.filter((word) => word.isApart || wordsOf([word.piece]).length);
    // Each text runs by itself because its resting colour may differ. It still gets a unit for
    // every timed word of the page, empty for words of other texts, so that `wordTime` keeps its
    // numbering and the second text waits for the first.
    for (const [i, block] of blocks.entries()) {
      const rest = (isGreen && i === 0 ? GREEN : font.fill) ?? '#000';
      void readAlong(step, {
        units: timed.map((word) => (block.includes(word) ? [word.piece] : [])),
        times: wordTime,
        sound: undefined,
        colours: [rest, this.data.lightColor],
        goOn: 'light',
      });
    }
    // Said once here, not by `readAlong`, which runs once for each text.
    await step.say(sounds);
  }

  /** On a page the button is spoken of three seconds later, once. */
  protected closing(close: Sprite, isExample: boolean): Pick<WordCard, 'prompt' | 'on'> {
    const { exitBtn1, exitBtn2, clickTheX: say } = table;
    const lit = [new TextureFlasher(this, close, [exitBtn1.image, exitBtn2.image], { duration: 300 })];
    return {
      on: 'release',
      prompt: isExample
        ? { say, lit, remind: { times: 3, lit: true } }
        : { say: undefined, told: 'onRequest', lit, remind: { say, after: 3, times: 1, lit: true } },
    };
  }
}
