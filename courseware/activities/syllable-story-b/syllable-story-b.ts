/*
 * Leads a child through a story in two parts and shows with broken and panic where a long word is
 * split. play awaits one screen or film after another, so a screen is finished before the next
 * begins. In both parts the story is read, its long word is split with the bar, and some of the
 * story is read again before a yes or no question. The screens share the lesson data alone; page,
 * letters and bar are made anew on each.
 */
import type { TextStyle } from '#stage';
import { Activity, film, LetterRow, leave, type Light, type Media, opening, type Step } from '#flow';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import {
  BLACK,
  BLUE,
  createBar,
  createStoryPage,
  createWhitePage,
  findVowels,
  GRAY,
  ORANGE,
  read,
  RED,
  split,
  yesOrNo,
} from './parts';
import table from './static-resource';

interface Lesson {
  /** The first and the second part of the story. */
  sentenceArray: string[];
  /**
   * Holds the first part again with the second behind it; readSecondPage skips the repeated
   * pieces.
   */
  nextSentenceArray: string[];
  wordStyle1: WordStyle;
  wordStyle2: WordStyle;
  /** Of the letters of a long word. */
  bigWordStyle: TextStyle;
  /** Milliseconds for each word that is read aloud. */
  timeList: number[];
}

const ROBOT = { image: 'robotHead', at: { x: 664, y: 450 } };
const PEOPLE = { image: 'people', at: { x: 560, y: 300 } };

/** A word with one consonant between two vowels is split before it (bro-ken) or behind it (pan-ic). */
export default class SyllableStoryB extends Activity<Lesson> {
  static media = (): Media => ({
    sounds: [table.soundSource],
    images: [table.imgSource],
    videos: Object.values(table.videos),
  });

  protected async play(step: Step) {
    await opening(step, { still: 'bg1', say: 'opening' });
    await step.screen((page) => this.firstPartStory(page));
    await film(step, table.videos.first);
    await step.screen((page) => this.firstPartWord(page));
    await film(step, table.videos.firstAgain);
    await step.screen((page) => this.firstPartStoryAgain(page));
    await step.screen((page) => this.secondPartStory(page));
    await step.screen((page) => this.secondPartWord(page));
    await film(step, table.videos.secondAgain);
    await step.screen((page) => this.secondPartStoryAgain(page));
  }

  private async firstPartStory(page: Step) {
    const pieces = this.createFirstPage(page);
    await page.say(['leadIn1', 'leadIn2']);
    // The first three pieces are the title, which is shown but not read.
    await read(page, pieces.slice(3), this.data.timeList, 'reading1');
  }

  private async firstPartWord(page: Step) {
    createWhitePage(page);
    const row = new LetterRow(page, [...'broken'], this.data.bigWordStyle);
    // Letters count from 0: in b-r-o-k-e-n the vowels are 2 and 4, and the k between them is 3.
    await findVowels(page, row, [2, 4]);
    await page.say('vowelsOfBroken', { lit: [row.flash(GRAY, 2, 4)] });
    row.paint(RED, 3);
    await page.say('betweenThem1');
    const bar = createBar(page);
    // The bar is out of sight until showBar is started from the light list during the
    // instructions. Its stop does nothing, so the bar stays once it has been shown.
    bar.visible = false;
    const showBar: Light = { start: () => void (bar.visible = true), stop: () => {} };
    await split(page, row, bar, {
      say: ['kStandsAlone', 'whereToSplit1', 'dragBar1'],
      lit: [row.flash(BLACK, 3), { with: 'whereToSplit1' }, showBar],
      remind: { times: 2, lit: true },
    });

    // The end of a range is left out, as in slice: b, r and o go 50 to the left, k, e and n 20 to
    // the right, which opens a gap of 70.
    row.shift(-50, 0, 3);
    row.shift(20, 3);
    const [, , o] = row.letters;
    // The mark is placed by the right edge of the o, so the o must have been shifted already.
    const mark = row.add('__', o.x + o.width, o.height / 2, {
      ...this.data.bigWordStyle,
      fontSize: 45,
      fill: BLACK,
    });
    const markFlash = new ObjectPropertyFlasher(this, mark, 'fill', [BLACK, ORANGE], { duration: 400 });
    await page.say('split1', { lit: [markFlash] });
    await page.say('split2', { lit: [row.flash(GRAY, 2)] });
    await page.say('split3');
    await page.say('split4', { lit: [row.flash(GRAY, 2)] });
    await page.say('letsReadTheParts');
    // The part being spoken is gray; afterwards its letters get their colours back: vowels blue,
    // the consonant between them red, the others black.
    row.paint(GRAY, 0, 1, 2);
    await page.say('bro');
    row.paint(GRAY, 3, 4, 5);
    row.paint(BLACK, 0, 1);
    row.paint(BLUE, 2);
    await page.say('ken');
    row.paint(RED, 3);
    row.paint(BLUE, 4);
    row.paint(BLACK, 5);
    await page.say('broKen');
    // Bar and mark go before the gap closes. The shifts then add up to zero, -50 + 50 and 20 - 20,
    // so the whole word stands as it did at first.
    bar.destroy();
    mark.destroy();
    row.shift(50, 0, 3);
    row.shift(-20, 3);
    await page.say('broken');
  }

  private async firstPartStoryAgain(page: Step) {
    const pieces = this.createFirstPage(page);
    // Pieces count words and marks, times count words alone. Three title words, five words and a
    // full stop make 9, so reading starts at But, with the sixth time, timeList[5].
    await read(page, pieces.slice(9), this.data.timeList.slice(5), 'readingAgain1');
    await page.say('lookAgain');
    await yesOrNo(page);
  }

  private async secondPartStory(page: Step) {
    await page.run(async (white) => {
      createWhitePage(white);
      await white.say('leadInPart2');
    });
    await this.readSecondPage(page, ['reading2', 'reading3']);
  }

  private async secondPartWord(page: Step) {
    createWhitePage(page);
    const row = new LetterRow(page, [...'panic'], this.data.bigWordStyle);
    row.paint(BLUE, 1, 3);
    await page.say('lookAtPanic');
    await page.say('betweenThem2', { lit: [row.flash(GRAY, 2)] });
    row.paint(RED, 2);
    const bar = createBar(page);
    // These two are spoken before the task opens; split gets them once more, with told set to
    // onRequest, for a child who wants to hear them again.
    await page.say(['whereToSplit2', 'dragBar2']);
    await split(page, row, bar, {
      say: ['lookAtPanic', 'betweenThem2', 'whereToSplit2', 'dragBar2'],
      lit: [{ with: 'betweenThem2' }, row.flash(GRAY, 2), { with: 'whereToSplit2' }],
      told: 'onRequest',
      remind: { times: 2, lit: true },
    });

    row.shift(-20, 0, 3);
    row.shift(20, 3);
    await page.say('splitBehind1', { lit: [row.flash(BLACK, 2)] });
    await page.say(['splitBehind2', 'splitBehind3'], { lit: [row.flash(BLACK, 1)] });
    await page.say('letsReadTheParts');
    row.paint(GRAY, 0, 1, 2);
    await page.say('pan');
    row.paint(GRAY, 3, 4);
    row.paint(BLACK, 0);
    row.paint(BLUE, 1);
    row.paint(RED, 2);
    await page.say('ic');
    row.paint(BLUE, 3);
    row.paint(BLACK, 4);
    await page.say('panIc');
    bar.destroy();
    row.shift(20, 0, 3);
    row.shift(-20, 3);
    await page.say('panic');
  }

  private async secondPartStoryAgain(page: Step) {
    await this.readSecondPage(page, 'readingAgain2');
    await page.say('lookAgain');
    await yesOrNo(page);
    page.sprite(216, 468, 'party', { anchor: 0.5 });
    await leave(page, { say: 'clickLetsGo', told: 'meanwhile', remind: { times: 2 } });
  }

  private createFirstPage(page: Step) {
    const { sentenceArray: texts, wordStyle1: style } = this.data;
    return createStoryPage(page, { ...ROBOT, texts, style });
  }

  private readSecondPage(page: Step, sound: string | string[]) {
    const { nextSentenceArray: texts, wordStyle2: style, timeList } = this.data;
    const pieces = createStoryPage(page, { ...PEOPLE, texts, style });
    // The repeated first part has 13 pieces, so reading starts at Do. The fifteen times from 10 to
    // 24 match the fifteen words of the second part.
    return read(page, pieces.slice(13), timeList.slice(10, 25), sound);
  }
}
