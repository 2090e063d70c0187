/*
 * Goes through the lesson page by page: draws a dictionary entry or a picture, reads the sentence
 * and the words aloud, then asks until the right word is dropped on the sentence. The sentence is
 * a page element over the canvas, while the words are dragged on the canvas, so the sentence must
 * let the pointer through during a drag. A wrong word is shown in the blank, goes home and is out
 * of play. Each page is scored by its index, and the last one stays on the screen for the praise.
 */
import type { Text } from '#stage';
import {
  Activity,
  type Drop,
  dropped,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  question,
  readAlong,
  shuffled,
  type Step,
  wordsOf,
  write,
} from '#flow';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { QuestionText } from './question-text';
import table from './static-resource';

interface Page {
  /** "_" is the blank. */
  strq: string;
  /** An entry of a dictionary; without it the page has a picture. */
  strdict: string;
  wavq: string;
  wavdict: string;
  /** The sentence with its right word. */
  wavcomp: string;
  /** Up to three words with their sounds; the first one is right. */
  sels: string[][];
  /**
   * Can be empty on a page with an entry; empty names are filtered out of the media.
   */
  picq: string;
  answerText: number;
  tipsText: number;
  questionText: number | string;
  /** Milliseconds of each word of the entry. */
  time: number[];
}

interface Lesson {
  pages: Page[];
}

interface Answer {
  sprite: Text;
  word: string;
  sound: string;
}

const BLACK = '#000000';
const WHITE = '#ffffff';
const GRAY = '#7f7f7f';
const font = 'Century Gothic';
/**
 * Centres of the word buttons. The number of slots is also the limit for the words of a page in
 * `canPlay`.
 */
const SLOTS = [150, 400, 650];
/** Where the question stands, and where a word is dropped on it. */
const ENTRY = { text: { x: 90, y: 214, width: 616, height: 80 }, zone: [106, 205, 750, 350] };
const PICTURE = { text: { x: 80, y: 60, width: 260, height: 280 }, zone: [90, 76, 360, 320] };
/**
 * Used by number, so the order in the table matters: sounds[3] asks for the right word, sounds[1]
 * for another one after a miss.
 */
const sounds = table.wordSoundArray;

/** Each page explains a word or shows a picture, and the child drags the missing word into a sentence. */
export default class ReadAlongComprehension extends Activity<Lesson> {
  static media = ({ pages }: Lesson): Media => ({
    images: [table.wordImg, pages.map(({ picq }) => picq).filter(Boolean)],
    sounds: [
      sounds,
      pages
        .flatMap((page) => [page.wavq, page.wavcomp, page.wavdict, ...page.sels.map(([, sound]) => sound)])
        .filter(Boolean),
    ],
  });

  #points!: Points;

  /**
   * The rest relies on this: without pages `last` would be -1, without words there is no right
   * answer, and a fourth word would have no slot.
   */
  protected override canPlay() {
    const { pages } = this.data;
    return (
      pages.length > 0 &&
      pages.every(
        ({ sels }) => sels.length > 0 && sels.length <= SLOTS.length && sels.every(([word]) => word),
      )
    );
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    this.playOneSound(sounds[12]);
    this.createSprite(0, 0, 'treeback');
    this.#points = new Points(this, pages.length, 'paint');
    // A button is 228 wide, so 114 to the left of the slot puts its middle on it: 150 gives x =
    // 36.
    for (const x of SLOTS) this.createSprite(x - 114, 410, 'bnt');
    // With three pages, 0 and 1 run in steps of their own and are cleared away; page 2 gets the
    // outer step. With one page the loop runs nothing.
    const last = pages.length - 1;
    for (const index of pages.keys())
      if (index < last) await step.run((page) => this.mainGameLoop(page, index));
    await this.mainGameLoop(step, last); // it stays
    await step.say(sounds[9]);
    this.createSprite(400, 465, 'praise', { anchor: 0.5 });
    await leave(step, { say: sounds[8], flash: 'heard' });
  }

  private async mainGameLoop(step: Step, index: number) {
    const page = this.data.pages[index];
    pauseOnly(step);
    const entry = this.createQuestionArea(step, page);
    const { text, zone } = page.strdict ? ENTRY : PICTURE;
    // The right word is known by its position in `sels`, so that list must keep its order; the
    // shuffled answers serve for the slots.
    const asked = new QuestionText(step, text, page.strq, page.sels[0][0], page.questionText);
    const answers = this.createAnswers(step, page);

    if (index === 0) await step.say([sounds[2], sounds[4]]);
    if (page.strdict) await this.readEntry(step, page, entry);
    await step.say(page.wavq, { lit: [asked.light] });
    // Read in slot order, left to right, so the reading does not give away which word is right.
    for (const { sprite, sound } of answers) {
      await step.say(sound, { lit: [otherLook(sprite, { fill: WHITE })] });
      await step.wait(700);
    }

    const [x0, y0, x1, y1] = zone;
    // The zone is left, top, right, bottom. For an entry the area runs from x = 107 to 749, and
    // its fill is fully transparent, so it is a target that is not seen.
    const area = step.own(this.add.graphics(x0 + 1, y0 + 1)); // its edges don't count
    area.beginFill(0, 0).drawRect(0, 0, x1 - x0 - 2, y1 - y0 - 2);
    // Words still in play. `drag` copies the set each time it is called, so a word deleted after a
    // miss is not offered again.
    const left = new Set(answers);
    const drag = (asking: Step) =>
      dropped(asking, {
        items: [...left],
        targets: [area],
        home: 200,
        taken: ({ sprite, sound }, held) => {
          // The sentence takes presses while it is open and would catch the pointer above the
          // canvas, so it is closed as long as the word is held.
          asked.open(false);
          held.atEnd(() => asked.open(true));
          void asking.say(sound, { lit: [otherLook(sprite, { fill: WHITE })] });
        },
      });

    const { answer } = await question<Drop<Answer, typeof area>>(step, {
      ask: (misses) => ({ say: sounds[misses ? 1 : 3], told: 'meanwhile', remind: { times: 1, idle: true } }),
      answer: async (asking) => {
        // Only a drop is an answer. A press on the entry gives undefined: the entry is read and
        // the words are offered again, without a miss.
        for (;;) {
          const drop = await asking.first<Awaited<ReturnType<typeof drag>> | undefined>(
            (open) => {
              asked.whenPressed(open, (press) => press.say(page.wavq, { lit: [asked.light] }));
              return drag(open);
            },
            (open) => open.pressed([entry]).then(() => undefined),
          );
          if (drop) return drop;
          await asking.run((reading) => this.readEntry(reading, page, entry));
        }
      },
      isRight: ({ item }) => item.word === page.sels[0][0],
      wrong: [
        async ({ item, back }, judged) => {
          // The tried word stands in the blank while it flies home and the child hears that it is
          // wrong; only then does the blank return.
          left.delete(item);
          item.sprite.fill = GRAY;
          asked.fill(item.word);
          await back(judged, 0);
          await judged.say([sounds[11], sounds[0]]);
          asked.fill();
        },
      ],
      mark: (misses, isRight) => this.#points.mark(index, misses, isRight),
    });
    // The right word goes home as well, since the sentence shows its own copy of it.
    await answer.back(step, 0);
    // Words grayed by a miss become black again, too.
    for (const { sprite } of answers) sprite.fill = BLACK;
    asked.fill(answer.item.word);
    await step.say([sounds[10], sounds[7], page.wavcomp], { lit: [asked.light] });
  }

  /** Draws the entry, whose words it returns, or the picture. */
  private createQuestionArea(step: Step, { strdict, tipsText, picq }: Page): WordPiece[] {
    // The same test picks the layout in `mainGameLoop`, so the drawing and the drop zone agree.
    if (strdict) {
      step.sprite(50, 30, 'book');
      step.sprite(34, 200, 'bookback');
      return write(step, strdict, { x: 100, y: 70 }, { font, fontSize: tipsText, fill: BLACK }).words;
    }
    // The border is 360 by 280 and the picture 310 by 230, which leaves 25 on each side.
    step.sprite(25, 20, 'flasharea');
    step.sprite(400, 40, 'pixborder', { width: 360, height: 280 });
    step.sprite(425, 65, picq, { width: 310, height: 230 });
    return [];
  }

  private createAnswers(step: Step, { sels, answerText }: Page): Answer[] {
    const style = { font, fontWeight: '400', fontSize: answerText, align: 'center', fill: BLACK } as const;
    // The index counts after shuffling, so it is the slot and says nothing about which word is
    // right.
    return shuffled(sels).map(([word, sound], i) => {
      const sprite = step.own(
        this.add.text(SLOTS[i], 460, word, { ...style, wordWrap: true, wordWrapWidth: 200 }),
      );
      sprite.anchor.set(0.5);
      // 200 by 84 leaves a margin of 14 and 8 inside a button of 228 by 100.
      return { sprite: fit(sprite, 200, 84), word, sound };
    });
  }

  /**
   * Serves the first reading and each later press on the entry. `time` is matched to the words by
   * position, so it needs one number for each word.
   */
  private readEntry(step: Step, { wavdict, time }: Page, entry: WordPiece[]) {
    const units = wordsOf(entry);
    return readAlong(step, { units, times: time, sound: wavdict, colours: [BLACK, WHITE], goOn: 'both' });
  }
}
