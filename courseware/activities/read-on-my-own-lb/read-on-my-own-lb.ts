/*
 * Sets up the shared dictionary book for a child who reads without a voice: a page is printed,
 * underlined where asked, and left alone for a while. The course of the book lies in the base
 * class, which takes its table, timings and closing prompt from here.
 */
import type { Sprite } from '#stage';
import { type Media, otherLook, type Step, type WordCard } from '#flow';
import {
  type BookLesson,
  bookMedia,
  type BookPage,
  DictionaryBook,
} from '../listen-and-read-lb/dictionary-book';
import { type MarkedWord, underline } from '../listen-and-read-lb/marked-text';
import table from './static-resource';

interface Page extends BookPage {
  /** Words by number. */
  underline?: number[];
}

/** Before a page can be turned. */
const PAUSE = 3000;

/** The child reads a book alone; its bold words open a card each. */
export default class ReadOnMyOwnLb extends DictionaryBook<Page> {
  static media = (lesson: BookLesson<Page>): Media => bookMedia(lesson, table);

  protected readonly table = table;
  protected readonly shade = 0.5;
  protected readonly blink = { cover: 250, page: 250 };
  protected readonly turning = { times: 1 };
  protected readonly leaving = { heard: true };
  protected readonly nextLook = table.nextBtn;

  /** Places are parts of the stage. */
  protected override placeOf({ x, y }: { x: number; y: number }) {
    // On a stage 800 wide, an x of 0.24 becomes 192.
    return { x: x * this.width, y: y * this.height };
  }

  protected async read(step: Step, page: Page, blocks: MarkedWord[][], index: number) {
    // The blocks are joined first, so the numbers run through the whole page and do not start
    // again in each block.
    underline(step, blocks.flat(), page.underline ?? []);
    if (index === 0) await step.say(table.nowYouAreReadOwn);
    // On the first page the pause begins only after the sentence has been spoken.
    await step.wait(PAUSE);
  }

  protected closing(close: Sprite, isExample: boolean): Pick<WordCard, 'prompt'> {
    const lit = [otherLook(close, table.exitBtn2)];
    const remind = { lit: true, heard: true };
    // The example card explains the X as part of the lesson, while cards opened later use the
    // setting for help on request.
    return { prompt: { say: table.clickTheX, told: isExample ? 'first' : 'onRequest', lit, remind } };
  }

  protected override idiomColour(color?: string) {
    // A colour given by the lesson wins, and the base class decides when there is none.
    return color ?? super.idiomColour();
  }
}
