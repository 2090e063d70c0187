/*
 * Leads the child through the pages in order, then shows all the words again. On a page, a Bug
 * brings the word, the child spells it on a Leaf and finds it in the printed sentence, and the
 * same bug comes back to carry it off. The piece that find returns is handed to readSentence,
 * which needs its place on the stage. All pages share one row of points. After the last page, each
 * word has a short parade, and the bugs gather before the child leaves.
 */
import {
  Activity,
  ask,
  film,
  leave,
  type Media,
  otherLook,
  paint,
  pauseOnly,
  Points,
  question,
  readAlong,
  type Step,
  wordsOf,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextParser } from '#framework/plugins/TextParser';
import { Bug, YELLOW } from './parts/Bug';
import { Leaf } from './parts/Leaf';
import table from './static-resource';

interface Page {
  word: string;
  wordSound: { sound: string };
  /** Holds the word once. */
  sentence: string;
  sentenceSound: { sound: string };
  /** Milliseconds for each word of the sentence. */
  times: number[];
}

interface Lesson {
  pages: Page[];
}

const BLACK = '#000000';
const GREY = '#808080';
const INK = '#17304f';
/**
 * Just outside the left edge: a bug's picture is 300 wide at half size, so with its middle at -75
 * its right side is at 0.
 */
const START = { x: -75, y: 300 };
/**
 * Right of the stage's middle, 400, because the word hangs to the left of the bug.
 */
const MIDDLE = 440;
/** Of the bugs that gather in the end, in two columns. */
const GATHERED = [0, 1, 2, 4, 3, 5];

/**
 * Pieces of a sentence may carry spaces around them and a capital at the start, so " Wing" matches
 * "wing". The word itself is not trimmed.
 */
const isSame = (piece: string, word: string) => piece.trim().toLowerCase() === word.toLowerCase();

/** Bugs bring words: each is spelt on a leaf, then found in a sentence. */
export default class BrilliantBugs extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Cuts the sentence into pieces and compares them with isSame, as find does later. Without a
   * matching piece no press in find could be right, so such a lesson is refused, as is one with no
   * pages or an empty word.
   */
  protected override canPlay() {
    const { pages } = this.data;
    const holdsWord = ({ word, sentence }: Page) =>
      sentence
        .split(/\s/)
        .flatMap((part) => TextParser.ParseSymbol(part.replaceAll('*', '')).wordArr)
        .some((piece) => isSame(piece, word));
    return pages.length > 0 && pages.every((page) => page.word && holdsWord(page));
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await film(step, table.videoSound.video);
    this.createSprite(0, 0, table.bg);
    // Two places a page: page 0 marks 0 and 1, page 1 marks 2 and 3.
    const points = new Points(this, 2 * pages.length, 'red', { distance: 25, height: 586 });
    for (const [index, page] of pages.entries())
      await step.run((turn) => this.playPage(turn, page, index, points));
    pauseOnly(step);
    await step.say(table.brilliant);
    for (const [index, page] of pages.entries()) await step.run((turn) => this.parade(turn, page, index));
    await this.gather(step, points);
    await leave(step, { say: table.clickLetsGo, flash: 'always', remind: {} });
  }

  private async playPage(step: Step, page: Page, index: number, points: Points) {
    const { word, wordSound } = page;
    pauseOnly(step);
    const bug = new Bug(step, index, word, START);
    // Only x is given, so the bug keeps the height of START.
    await bug.fly({ x: MIDDLE });
    await step.say([table.thisTheWord, wordSound], { lit: [bug.light] });
    await step.say([table.say, wordSound]);

    const leaf = new Leaf(step, word);
    // The leaf was added after the points and reaches down to the bottom of the stage, where they
    // stand, so they are lifted above it again.
    points.row.bntGroup.bringToTop();
    await Promise.all([leaf.rise(), step.move(bug.sprite, { y: 120 }, 1000)]);
    await this.spell(step, page, bug, leaf, (misses, right) => points.mark(2 * index, misses, right));
    await step.say(table.greatYourSpell);
    await step.say(wordSound, { lit: [bug.light] });
    // Both must be done before the sentence is printed: clear takes the spelt letters off the leaf
    // and moves it into place as the background for the words.
    await Promise.all([bug.leave(), leaf.clear()]);

    const words = this.print(step, page);
    const found = await this.find(step, page, words, (misses, right) =>
      points.mark(2 * index + 1, misses, right),
    );
    await this.readSentence(step, page, words, found, bug);
    await leaf.hide();
  }

  private async spell(
    step: Step,
    { word, wordSound }: Page,
    bug: Bug,
    leaf: Leaf,
    mark: (misses: number, right: boolean) => void,
  ) {
    // Counts over the whole word, not for each letter. With two wrong keys, mark gets (0, false),
    // (1, false) and at the end (2, true).
    let misses = 0;
    const say = [table.useTheKeybordToSpellTheWord, wordSound];
    const remind = { times: 2, idle: true };
    await ask(step, { say, told: 'meanwhile', remind }, (asking) =>
      leaf.spell(asking, word, async (index, judged) => {
        mark(misses++, false);
        const letter = bug.letters[index];
        const shown = new ObjectPropertyFlasher(this, letter, 'fill', [BLACK, YELLOW], {
          duration: 500,
          times: 4,
        });
        shown.start();
        // Leaf.spell waits for this callback and keeps the slot red until then, so the red lasts
        // as long as the sound and one second more.
        await judged.until(new Promise<void>((heard) => this.playOneSound(table.errorSound.sound, heard)));
        await judged.wait(1000);
      }),
    );
    mark(misses, true);
  }

  /** A little above the middle. */
  private print(step: Step, { sentence }: Page): WordPiece[] {
    const style = { font: Constant.DEFAULT_FONT, fontSize: 40, fontWeight: '200', fill: BLACK };
    const { words } = write(step, sentence, { x: 0, y: 0 }, style);
    // The sentence is written at 0, 0 first, because its size is known only then. All words are
    // shifted by the same amount, which keeps the lines as they are: a text 500 wide moves 150 to
    // the right and fills 150 to 650.
    const right = Math.max(...words.map((word) => word.x + word.width));
    const bottom = Math.max(...words.map((word) => word.y + word.height));
    for (const word of words) word.position.set(word.x + 400 - right / 2, word.y + 285 - bottom / 2);
    return words;
  }

  /** Gives the word in the sentence. */
  private async find(
    step: Step,
    { word, wordSound }: Page,
    words: WordPiece[],
    mark: (misses: number, right: boolean) => void,
  ): Promise<WordPiece> {
    const { nowFindTheWord, inTheSentence, errorSound, no, findTheWord, thisTheWord } = table;
    const isRight = ({ text }: WordPiece) => isSame(text, word);
    const flash = (pieces: WordPiece[]) =>
      new ObjectPropertyFlasher(this, pieces, 'fill', [BLACK, YELLOW], { duration: 500 }, true);
    const remind = { times: 2 };
    const { answer } = await question(step, {
      // The help grows with the misses: first the whole sentence flashes, after one miss the
      // request is shorter, and from the second miss on the right word is named and flashes. From
      // the third on the request is no longer spoken by itself.
      ask: (misses) => {
        if (!misses) return { say: [nowFindTheWord, wordSound, inTheSentence], lit: [flash(words)], remind };
        if (misses === 1) return { say: [findTheWord, wordSound], told: 'meanwhile', remind };
        return { say: [thisTheWord, wordSound], told: misses === 2 ? 'meanwhile' : 'onRequest', remind };
      },
      // Grey words stay in the list and can still be pressed, so a further miss is possible even
      // after the second; the empty last handler is there for it.
      answer: (asking, misses) => {
        if (misses > 1) asking.light(flash(words.filter(isRight)));
        return asking.pressed(words);
      },
      isRight,
      wrong: [
        (piece, judged) => {
          piece.fill = GREY;
          return judged.say([errorSound, no]);
        },
        (_, judged) => {
          paint(
            words.filter((piece) => !isRight(piece)),
            GREY,
          );
          return judged.say(errorSound);
        },
        () => {},
      ],
      mark,
    });
    return answer;
  }

  /** The sentence is read; then the bug comes back for its word. */
  private async readSentence(step: Step, page: Page, words: WordPiece[], found: WordPiece, bug: Bug) {
    const { wordSound, sentenceSound, times } = page;
    await step.say([table.du, table.yes], { lit: [otherLook(found, { fill: YELLOW })] });
    // Takes away the grey of wrong presses and the yellow of the answer, so that readAlong starts
    // from an even colour.
    paint(words, BLACK);
    await readAlong(step, { units: wordsOf(words), times, sound: sentenceSound, colours: [BLACK, YELLOW] });
    // Hidden, not destroyed: the found word stays exactly where it stood, and the bug is sent
    // there.
    for (const word of words) word.visible = word === found;

    const { x, width, y, height } = found.getBounds();
    // placeFor allows for the sign behind the bug: a word with its middle at x 400 brings the bug
    // to 482.5. Starting at that same y makes the flight level.
    const place = Bug.placeFor({ x: x + width / 2, y: y + height / 2 });
    bug.sprite.position.set(START.x, place.y);
    bug.carries(false);
    await bug.fly(place);
    // The printed word goes at the moment the sign appears in its place, so the bug seems to pick
    // it up.
    found.visible = false;
    bug.carries(true);
    await step.say([wordSound, table.say, wordSound]);
    await bug.leave();
  }

  /** Once more the child says each word. */
  private async parade(step: Step, { word, wordSound }: Page, index: number) {
    const bug = new Bug(step, index, word, START);
    await bug.fly({ x: MIDDLE });
    await step.say([wordSound, table.say, wordSound]);
    // Time for the child to say the word; nothing is listened for or marked.
    await step.wait(3000);
    await bug.leave();
  }

  /** The next meadow, where all bugs sit. */
  private async gather(step: Step, points: Points) {
    const { pages } = this.data;
    const meadow = step.own(this.add.group());
    // The group starts one stage width to the right and is filled there, so a single move brings
    // background, title and bugs in together.
    meadow.x = this.width;
    meadow.add(this.createSprite(0, 0, table.bg));
    const style = { font: Constant.DEFAULT_FONT, fontSize: 60, fontWeight: 'bold', fill: INK };
    this.add.text(400, 42, 'Brilliant!', style, meadow).anchor.set(0.5);
    meadow.add(this.createSprite(250, 42, table.cup, { anchor: 0.5 }));
    meadow.add(this.createSprite(550, 42, table.party, { anchor: 0.5 }));
    // With four pages, 4 and 5 drop out and 0, 1, 2, 3 stay. The last of them has k = 3 and sits
    // at x 600, y 310.
    const shown = GATHERED.filter((index) => index < pages.length);
    for (const [k, index] of shown.entries()) {
      const place = { x: 210 + 390 * (k % 2), y: 165 + 145 * Math.floor(k / 2) };
      meadow.add(new Bug(step, index, pages[index].word, place).sprite);
    }
    // The new meadow would otherwise slide over the points.
    points.row.bntGroup.bringToTop();
    await step.move(meadow, { x: 0 }, 2000);
  }
}
