/*
 * Lets the child spell one or more words by tapping letters into boxes. `play` hands the pages to
 * `homework`, and `initPage` builds each from top to bottom: speaker and picture, then boxes, then
 * letters, each part placed by the one before. The callbacks share `filled`, which holds at k the
 * letter lying in box k. `judged` compares it with the letters of the words, and both the answer
 * and its marks follow from that.
 */
import type { Group, Sprite, Text } from '#stage';
import { Activity, homework, type Media, shuffled, speaker, type Step, tapped, type Task } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { hwCommon } from '#framework/public/hwPublicJson';
import { decodeText } from '#framework/util/escapes';
import table from './static-resource';

interface Page {
  sound?: string;
  question: {
    /** One or more words, percent-encoded. */
    text: string;
    /** The letters of each word lie below it (true), or all of them mixed. */
    isSplit?: boolean;
    image?: string;
    sound?: string;
  };
}

interface Lesson {
  firstAudio?: { sound: string };
  /** The pages come in any order. */
  isRandom?: boolean;
  pages: Page[];
}

/**
 * A letter and the place below the boxes to which it returns after a wrong answer.
 */
interface Tile {
  text: Text;
  home: { x: number; y: number };
}

const LETTER = { font: 'Century Gothic', fontSize: 30, fill: '#000' };
const TO_TILES = 70;
/** A letter takes presses around it, too: an i is thinner than a finger. */
const REACH = 27;
const MIDDLE = 400;
/** As wide as all boxes may be. */
const WIDTH = 780;

/** Letters are tapped into boxes until they spell the words. */
export default class Hwtpl609 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], speakers: true, homework: true });

  protected override canPlay() {
    const { pages } = this.data;
    // A text of nothing but spaces or bars gives no word; without a box `createTiles` would fail
    // at the first one.
    return pages.length > 0 && pages.every(({ question }) => wordsOf(question.text).length > 0);
  }

  protected async play(step: Step) {
    const { pages, firstAudio, isRandom } = this.data;
    this.createSprite(0, 0, 'bg');
    await homework(step, {
      pages: isRandom ? shuffled(pages) : pages,
      task: (page, group, answering) => this.initPage(page, group, answering),
      firstAudio: firstAudio?.sound,
      submit: this.createSprite(MIDDLE, 484, 'icon_submit_02', { anchor: [0.5, 0] }),
      checking: 'icon_submit_01',
      touch: ['submit', 'next'],
      next: this.createSprite(MIDDLE, 492, hwCommon.next, { anchor: [0.5, 0] }),
    });
  }

  private initPage(page: Page, group: Group, answering: Step): Task {
    const words = wordsOf(page.question.text);
    const { top, openSpeakers } = this.createStem(page, group);
    openSpeakers(answering);
    const boxes = this.createBoxes(words, group, top);
    const tiles = this.createTiles(words, group, boxes, page.question.isSplit ?? true);
    // Measured when all parts are in the group: on a stage 600 high a content of 400 starts at
    // (600 - 20 - 400) / 2 = 90.
    group.y = (this.height - 20 - group.getLocalBounds().height) / 2;

    const letters = words.flatMap((word) => [...word]);
    let filled: (Text | undefined)[] = [];
    const spelt = (from: number, to: number) => filled.slice(from, to).map((tile) => tile?.text);
    /** For each box whether it is right: letters count in a single word, whole words among several. */
    const judged = () => {
      // For duck spelt as dcuk the first and the last box are right, the two between are not.
      if (words.length === 1) return letters.map((letter, k) => filled[k]?.text === letter);
      let from = 0;
      return words.flatMap((word) => {
        // The first argument is read before `from` moves on, so my dinosaur is cut into 0 to 2 and
        // 2 to 10. An empty box adds nothing to the joined text, so a word with a gap is wrong.
        const isRight = spelt(from, (from += word.length)).join('') === word;
        // Repeated for each letter, so that the results match the boxes one to one.
        return [...word].map(() => isRight);
      });
    };

    return {
      answer: (asking, ready) => {
        const pieces = tiles.map(({ text }) => text);
        // Each attempt gets a new list, and the callbacks below read whatever stands in it when
        // they are called.
        filled = tapped(asking, { pieces, slots: boxes.map(middleOf), changed: ready });
      },
      isRight: () => judged().every(Boolean),
      right: () => boxes.forEach((box) => box.loadTexture('img_word_success')),
      wrong: async (step, said) => {
        // Taken once at the start, so the marks on the boxes and the choice of blinking letters
        // agree.
        const results = judged();
        boxes.forEach((box, k) => (results[k] ? box.loadTexture('img_word_success') : (box.alpha = 0.5)));
        const missed = filled.flatMap((tile, k) => (tile && !results[k] ? [tile] : []));
        await step.run(async (blinking) => {
          const colours = ['#ccc', '#000'];
          blinking.light(new ObjectPropertyFlasher(this, missed, 'fill', colours, { duration: 200 }, true));
          // The letters blink until the sound is over and 600 ms longer.
          await said;
          await blinking.wait(600);
        });
        // The marks stay for three seconds; then all letters go home, the right ones too, and the
        // text is spelt from the start.
        await step.wait(3000);
        for (const { text, home } of tiles) {
          text.position.set(home.x, home.y);
          // The blinking changes this colour, so it is set back to black.
          text.fill = '#000';
        }
        // Undoes both marks, the picture of a right box and the paleness of a wrong one.
        for (const box of boxes) box.loadTexture('img_word_normal').alpha = 1;
      },
      after: openSpeakers,
    };
  }

  /** Speaker and picture, and where the boxes begin. */
  private createStem({ sound, question }: Page, group: Group) {
    const speakers: ((step: Step) => unknown)[] = [];
    // The lower edge of what is placed so far; 0 means that nothing stands there yet.
    let height = 0;
    if (sound) {
      const button = this.util.createSpeakerAnimationBtn(0, 0, 'bigSpeaker');
      group.add(button).x = MIDDLE - button.width / 2;
      speakers.push((step) => speaker(step, button, sound));
      height = button.height;
    }
    if (question.image) {
      const frame = group.add(this.util.createImageWithBg(this, 'bg_pic', question.image, 272 / 288));
      // The gap is added only below a speaker, so a picture alone starts at 0.
      const y = height && height + 18;
      frame.position.set(MIDDLE - frame.width / 2, y);
      height = y + frame.height;
      // The sound of the question needs a picture, as its small speaker lies in the corner of the
      // frame. Pressing the frame says it as well.
      if (question.sound) {
        const button = this.util.createSpeakerAnimationBtn(0, 0, 'smallSpeaker', false);
        frame
          .addChild(button)
          .position.set(frame.width - button.width - 10, frame.height - button.height - 10);
        speakers.push(
          (step) => speaker(step, button, question.sound),
          (step) => step.whenPressed([frame], (_, press) => press.say(question.sound)),
        );
      }
    }
    const openSpeakers = (step: Step) => speakers.forEach((open) => void open(step));
    // A speaker 60 high and a frame of 200 give 60 + 18 + 200 + 40 = 318; with neither the boxes
    // start at 0.
    return { top: height && height + 40, openSpeakers };
  }

  /**
   * Sets the boxes in a row from x = 0 first, as the scale can be worked out only when the full
   * width is known.
   */
  private createBoxes(words: string[], group: Group, y: number): Sprite[] {
    let x = 0;
    const boxes = words.flatMap((word, i) => {
      if (i) x += 20;
      return [...word].map(() => {
        const box = group.add(this.createSprite(x, y, 'img_word_normal'));
        // Neighbours overlap by 2.
        x += box.width - 2;
        return box;
      });
    });
    // Never enlarges. Twelve boxes of 70 in one word take 12 * 68 = 816, so they shrink to about
    // 0.96 and the first one starts at 400 - 390 = 10.
    const size = Math.min(1, WIDTH / x);
    for (const box of boxes) {
      box.scale.set(size);
      box.x = MIDDLE + size * (box.x - x / 2);
    }
    return boxes;
  }

  private createTiles(words: string[], group: Group, boxes: Sprite[], isSplit: boolean): Tile[] {
    // Split, each word is shuffled by itself, so its letters stay below its own boxes; otherwise
    // the letters of all words are mixed.
    const letters = isSplit ? words.flatMap((word) => shuffled([...word])) : shuffled([...words.join('')]);
    let end = boxes[0].x;
    return letters.map((letter, k) => {
      const { x, y } = middleOf(boxes[k]);
      const text = this.add.text(0, 0, letter, LETTER, group);
      text.anchor.set(0.5);
      text.hitArea = { contains: (left, top) => Math.hypot(left, top) < REACH };
      // Split letters lie under the middles of the boxes; mixed ones run on from the first box,
      // each moved along by the width of the letter before it plus 26.
      const home = { x: isSplit ? x : end, y: y + TO_TILES };
      end += text.width + 26;
      text.position.set(home.x, home.y);
      return { text, home };
    });
  }
}

/**
 * Holds for sprites placed by their upper left corner, as the boxes are, and has to be asked after
 * they were scaled.
 */
const middleOf = ({ x, y, width, height }: Sprite) => ({ x: x + width / 2, y: y + height / 2 });

/**
 * Decodes before splitting, as an encoded space separates nothing: my%20dinosaur gives my and
 * dinosaur. Empty pieces from separators at the start or end are dropped.
 */
const wordsOf = (text: string): string[] =>
  decodeText(text)
    .split(/[\s|]+/)
    .filter(Boolean);
