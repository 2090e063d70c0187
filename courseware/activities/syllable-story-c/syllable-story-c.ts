/*
 * Tells a growing story in three rounds and shows with lobster, kitchen and peanut that some
 * letters stay together. In each round play shows the story, the page of the long word, and the
 * story again with a yes or no question; endStory then reads the whole text and leaves. One index
 * picks the story, style, picture, sounds and word function of a round. The word pages follow one
 * path: find the vowels, bracket the friends, split in front of letter 3, read the parts, close
 * the word.
 */
import type { TextStyle } from '#stage';
import { Activity, film, LetterRow, leave, type Media, opening, otherLook, paint, type Step } from '#flow';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';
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
} from '../syllable-story-b/parts';
import table from './static-resource';

interface Lesson {
  /** Three stories; each goes on where the one before it ends. */
  sentenceArray: string[];
  wordStyle: WordStyle[];
  /** Of the letters of a long word. */
  bigWordStyle: TextStyle;
  /** Names of pictures of the activity, and their middles as parts of the page. */
  imgList: string[];
  imgPositionArr: { x: number; y: number }[];
  storySound: string[];
  storyAgainSound: string[];
  /** Milliseconds for each word that is read aloud. */
  timeList: number[];
}

/** Which pieces of a story are read, and where their times begin. */
const READ = [
  { first: [3, 21], firstTime: 0, again: 19, againTime: 13 },
  { first: [25], firstTime: 22, again: 25, againTime: 22 },
  { first: [], firstTime: 0, again: 35, againTime: 33 },
];
/** The long word of the last story: it is shown before anybody reads it. */
const SHOWN = 36;
const LIGHT_ORANGE = '#ffad60';
const LIGHT_BLUE = '#c7d9f2';

/** Letters that belong together stay together when a word is split: lob-ster, kit-chen, pea-nut. */
export default class SyllableStoryC extends Activity<Lesson> {
  static media = ({ storySound, storyAgainSound }: Lesson): Media => ({
    sounds: [table.soundSource, storySound, storyAgainSound],
    images: [table.imgSource],
    videos: Object.values(table.videos),
  });

  /**
   * play uses one index for these four lists, so each needs as many entries as READ, which is
   * three. bigWordStyle, timeList and the sounds are not checked.
   */
  protected override canPlay() {
    const { sentenceArray, wordStyle, imgList, imgPositionArr } = this.data;
    const lists = [sentenceArray, wordStyle, imgList, imgPositionArr];
    return lists.every(({ length }) => length === READ.length);
  }

  protected async play(step: Step) {
    const { storySound, storyAgainSound, timeList } = this.data;
    const words = [
      (page: Step) => this.consonantsTogether(page, 'lobster'),
      (page: Step) => this.consonantsTogether(page, 'kitchen'),
      (page: Step) => this.vowelsTogether(page),
    ];
    await opening(step, { still: 'bg1', say: 'opening', films: [table.videos.intro] });
    // In the first round pieces 3 to 20 are read, from "Sam is" up to "A lobster", so the reading
    // stops at the long word. The repeat starts at piece 19, the A; without the title thirteen
    // words come before it, hence againTime 13.
    for (const [index, { first, firstTime, again, againTime }] of READ.entries()) {
      await step.screen(async (page) => {
        const pieces = this.createPage(page, index);
        // In the last round nothing is read at first; piece 36, Peanut, is coloured instead. slice
        // keeps that one piece in a list.
        if (!first.length) paint(pieces.slice(SHOWN, SHOWN + 1), ORANGE);
        // An empty first must not be spread into slice: without arguments it would return all the
        // pieces.
        const pieceToRead = first.length ? pieces.slice(...first) : [];
        await read(page, pieceToRead, timeList.slice(firstTime), storySound[index]);
      });
      if (!index) await film(step, table.videos.first);
      await step.screen(words[index]);
      await step.screen(async (page) => {
        const pieces = this.createPage(page, index);
        await read(page, pieces.slice(again), timeList.slice(againTime), storyAgainSound[index]);
        await page.say('lookAgain');
        await yesOrNo(page, 144);
      });
    }
    await step.screen((page) => this.endStory(page));
  }

  private createPage(page: Step, index: number) {
    const { sentenceArray, wordStyle, imgList, imgPositionArr } = this.data;
    const { x, y } = imgPositionArr[index];
    return createStoryPage(page, {
      image: imgList[index],
      at: { x: x * this.width, y: y * this.height },
      texts: [sentenceArray[index]],
      style: wordStyle[index],
    });
  }

  /** Of three consonants between two vowels the last two stay together. */
  private async consonantsTogether(page: Step, word: 'lobster' | 'kitchen') {
    const { bigWordStyle } = this.data;
    const sounds = table.words[word];
    createWhitePage(page);
    const row = new LetterRow(page, [...word], bigWordStyle);
    // Both words have seven letters, with vowels at 1 and 5 and consonants at 2, 3 and 4, so one
    // method serves them; another word would need the same pattern.
    await findVowels(page, row, [1, 5]);
    await page.say(sounds.vowels, { lit: [row.flash(GRAY, 1, 5)] });
    row.paint(RED, 2, 3, 4);
    await page.say(sounds.between);
    await page.say(sounds.together, { lit: [row.flash(GRAY, 3, 4)] });
    await page.say(sounds.why);

    // The brackets take their places from letters 3 and 4, which the next two shifts leave alone.
    // The other letters move outwards by the width of a bracket to make room.
    const brackets = this.addBrackets(row, 3, 4, LIGHT_ORANGE);
    const { width } = brackets[0];
    row.shift(-width, 0, 3);
    row.shift(width, 5);
    await page.say('letsSplit');
    const bar = createBar(page);
    await split(page, row, bar, {
      say: ['firstStays', 'dragToBracket'],
      lit: [
        row.flash(GRAY, 2),
        { with: 'dragToBracket' },
        row.flash(GRAY, 3, 4),
        otherLook(brackets, { fill: GRAY }),
      ],
      remind: { times: 2, lit: true },
    });

    // Letters 0 to 2 go 10 to the left and those from 3 on 40 to the right, which widens the gap
    // by 50. shift moves letters by number, so the brackets have to be moved separately.
    row.shift(-10, 0, 3);
    row.shift(40, 3);
    for (const bracket of brackets) bracket.x += 40;
    await page.say('letsReadTheParts');
    row.paint(GRAY, 0, 1, 2);
    await page.say(sounds.first);
    row.paint(GRAY, 3, 4, 5, 6);
    row.paint(BLACK, 0);
    row.paint(BLUE, 1);
    row.paint(RED, 2);
    paint(brackets, GRAY);
    await page.say(sounds.second);
    row.paint(RED, 3, 4);
    row.paint(BLUE, 5);
    row.paint(BLACK, 6);
    paint(brackets, ORANGE);
    await page.say(sounds.both);
    for (const thing of [bar, ...brackets]) thing.destroy();
    // Undoes the shifts group by group: letters 0 to 2 had moved by -width - 10, letters 3 and 4
    // by 40, letters 5 and 6 by width + 40. The sums are zero, so the word is closed when it is
    // spoken as a whole.
    row.shift(width + 10, 0, 3);
    row.shift(-40, 3);
    row.shift(-width, 5);
    await page.say(sounds.whole);
  }

  /** Two vowels that make one sound stay together. */
  private async vowelsTogether(page: Step) {
    const sounds = table.words.peanut;
    createWhitePage(page);
    const row = new LetterRow(page, [...'Peanut'], this.data.bigWordStyle);
    await findVowels(page, row, [1, 2, 4]);
    await page.say(sounds.vowels, { lit: [row.flash(GRAY, 1, 2, 4)] });
    await page.say(sounds.together, { lit: [row.flash(GRAY, 1, 2)] });
    await page.say(sounds.why);

    row.paint(RED, 3);
    // Here the brackets enclose e and a in the first part, so P alone moves left, and n, u and t
    // move right.
    const brackets = this.addBrackets(row, 1, 2, LIGHT_BLUE);
    const { width } = brackets[0];
    row.shift(-width, 0, 1);
    row.shift(width, 3);
    await page.say('letsSplit');
    const bar = createBar(page);
    await split(page, row, bar, {
      say: ['vowelsStay', 'dragToN'],
      lit: [
        row.flash(GRAY, 1, 2),
        otherLook(brackets, { fill: GRAY }),
        { with: 'dragToN' },
        row.flash(GRAY, 3),
      ],
      remind: { lit: true },
    });

    row.shift(-30, 0, 3);
    row.shift(20, 3);
    for (const bracket of brackets) bracket.x -= 30;
    await page.say('letsReadTheParts');
    row.paint(GRAY, 0, 1, 2);
    paint(brackets, GRAY);
    await page.say(sounds.first);
    row.paint(GRAY, 3, 4, 5);
    row.paint(BLACK, 0);
    row.paint(BLUE, 1, 2);
    paint(brackets, LIGHT_BLUE);
    await page.say(sounds.second);
    row.paint(RED, 3);
    row.paint(BLUE, 4);
    row.paint(BLACK, 5);
    await page.say(sounds.both);
    for (const thing of [bar, ...brackets]) thing.destroy();
    // Three groups have moved differently: P by -width - 30, e and a by -30, n, u and t by width +
    // 20. A distance changed above must be changed here as well.
    row.shift(width + 30, 0, 1);
    row.shift(30, 1, 3);
    row.shift(-width - 20, 3);
    await page.say(sounds.whole);
  }

  /** Around letters that belong together. */
  private addBrackets(row: LetterRow, from: number, to: number, fill: string) {
    const style = { ...this.data.bigWordStyle, fill };
    // The width of a bracket is known once it has been made, so it is put at the letter's edge
    // first and then moved left by its own width.
    const left = row.add('[', row.letters[from].x, 0, style);
    left.x -= left.width;
    const right = row.letters[to];
    return [left, row.add(']', right.x + right.width, 0, style)];
  }

  private async endStory(page: Step) {
    const { sentenceArray, wordStyle, timeList } = this.data;
    const last = {
      image: 'fullImg',
      at: { x: 588, y: 279 },
      texts: sentenceArray.slice(2),
      style: wordStyle[2],
    };
    const pieces = createStoryPage(page, last, { x: 56, y: 60 });
    // Reading starts behind the three title words and takes the times from the first on; the
    // sample has 33 words to read and 40 times.
    await read(page, pieces.slice(3), timeList, 'endReading');
    await film(page, table.videos.end);
    page.sprite(588, 460, 'party', { anchor: 0.5 });
    await leave(page, { say: 'clickLetsGo', told: 'meanwhile', remind: { times: 2 } });
  }
}
