/*
 * Shows a film about one of three words and lets the child click the word, page after page, then
 * shows how many were found at the first click. play runs one firstScene for each page and adds up
 * their results for gameEnd. Within a scene the same slots serve the listening, the judging and
 * the greying; a miss leaves only the right word clickable, so a page ends with the right word
 * found.
 */
import type { Graphics, Sprite, Text } from '#stage';
import {
  Activity,
  filmQuestion,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  shuffled,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import table from './static-resource';

interface Word {
  text: string;
  sound: string;
}

interface Lesson {
  /** Three words for each film; the first one is right. */
  theText: Word[][];
  cloze1: { video: string }[];
  clozeAnswer1: { video: string }[];
}

interface Slot {
  word: Word;
  text: Text;
  /** Takes the presses. */
  sprite: Graphics;
  light: Sprite;
  speaker: Sprite;
}

const BOLD = { font: Constant.DEFAULT_FONT, fontWeight: 'bold' };
const FRAME = { x: 176, y: 78, width: 440, height: 245 };

/** A film tells about one of three words. The child finds it. */
export default class ShowWhatYouKnow extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  #points!: Points;

  protected override canPlay() {
    const { theText, cloze1, clozeAnswer1 } = this.data;
    // Spare films do no harm, but each page needs both of its own: two pages with four films of
    // each kind pass, four pages with three do not.
    const hasFilms = Math.min(cloze1.length, clozeAnswer1.length) >= theText.length;
    return theText.length > 0 && hasFilms && theText.every(({ length }) => length === 3);
  }

  protected async play(step: Step) {
    const { theText } = this.data;
    this.createSprite(0, 0, table.background);
    this.createSprite(396, 200, table.screen, { anchor: 0.5 });
    this.#points = new Points(this, theText.length, 'green', { distance: 23, height: 590 });
    let correctly = 0;
    for (const page of theText.keys()) {
      // A page found after a miss gives false and adds nothing to the score.
      if (await step.run((turn) => this.firstScene(turn, page))) correctly++;
    }
    await step.screen((end) => this.gameEnd(end, correctly));
  }

  /** True when the first click was right. */
  private async firstScene(step: Step, page: number): Promise<boolean> {
    const isFirst = page === 0;
    pauseOnly(step);
    const slots = this.createSlots(step, page);
    const lit = step.sprite(105, 5, table.largeFrameHi);
    lit.visible = false;
    // The covers are made after the slots and the yellow frame so that they lie on top. They hide
    // the film and the words until the introduction is over, then fade together.
    const covers = [
      step.sprite(400, 200, table.largeFrameArt, { anchor: 0.5 }),
      ...slots.map((_, i) => step.sprite(130 + 271 * i, 500, table.smallFrameArt, { anchor: 0.5 })),
    ];
    if (isFirst) await step.say(table.vT_1);
    await step.wait(1000);
    await Promise.all(covers.map((cover) => step.move(cover, { alpha: 0 }, 1000)));
    await step.say(table.vT_3);

    const [right] = this.data.theText[page];
    // Words are compared by sound, so the order after shuffling does not matter. Two words with
    // the same sound would both count as right.
    const isRight = ({ word }: Slot) => word.sound === right.sound;
    // An invisible area over the film that takes the press for seeing it again; filling it with
    // alpha 0 gives it a shape without hiding the film.
    const again = step.own(this.add.graphics()).beginFill(0, 0).drawRect(180, 70, 450, 260);
    again.name = 'again';
    const misses = await filmQuestion<Slot>(step, {
      frame: FRAME,
      films: { asks: this.data.cloze1[page].video, answers: this.data.clozeAnswer1[page].video },
      words: slots,
      pause: isFirst ? 1500 : 800,
      light: lightOf,
      soundOf: ({ word }) => word,
      again,
      seen: (seen) => isFirst && seen.say(table.vT_5, { lit: [otherLook(lit, { visible: true })] }),
      ask: (misses) =>
        misses
          ? { say: [table.vT_13, right], told: 'onRequest', remind: {} }
          : { say: table.vT_6, remind: {} },
      answer: (asking, misses) => {
        const speakers = slots.map(({ speaker: sprite, word }) => ({ sprite, word }));
        // The speakers only say their word and never answer the question.
        asking.whenPressed(speakers, ({ word }, press) => press.say(word), {
          on: 'release',
          held: ({ sprite }, press) => press.light(otherLook(sprite, table.speaker_hi)),
        });
        // After a miss only the right word takes presses, so a second wrong click is impossible.
        return asking.pressed(misses ? slots.filter(isRight) : slots);
      },
      isRight,
      wrong: [
        (slot, judged) => {
          this.pointOutWord(slots, isRight);
          const told = [table.incorrect, table.vT_8, table.vT_13, right];
          return judged.say(told, { lit: [lightOf(slot)] });
        },
      ],
      // Here isRight is the result of the click and hides the function of the same name.
      mark: (misses, isRight) => this.#points.mark(page, misses, isRight),
      right: (slot, judged) => {
        step.light(lightOf(slot));
        this.pointOutWord(slots, isRight);
        return judged.say(table.correct);
      },
    });
    return misses === 0;
  }

  private createSlots(step: Step, page: number): Slot[] {
    const words = shuffled(this.data.theText[page]);
    // One long word makes all three small, so they match: hippopotamus has 12 letters and sets
    // giraffe to 22 as well, while umbrella with 8 keeps its page at 30. Nine letters still count
    // as short.
    const fontSize = words.some(({ text }) => text.length > 9) ? 22 : 30;
    return words.map((word, i) => {
      const x = 130 + 271 * i;
      step.sprite(x, 500, table.slot, { anchor: 0.5 });
      const light = step.sprite(x, 500, table.smallFrameHi, { anchor: 0.5 });
      light.visible = false;
      const text = step.own(this.add.text(x, 500, word.text, { ...BOLD, fontSize }));
      text.anchor.set(0.5);
      fit(text, 210);
      step.sprite(x, 410, table.speaker_frame, { anchor: 0.5 });
      const speaker = step.sprite(x, 410, table.speaker, { anchor: 0.5 });
      // The areas for clicks reach from 40 to 225, 305 to 490 and 570 to 755, and start at 440.
      // The speakers end at 432, so a press on one does not hit the word below.
      const sprite = step.own(this.add.graphics(40 + 265 * i, 440));
      sprite.beginFill(0, 0).drawRect(0, 0, 185, 130);
      sprite.name = word.text;
      return { word, text, sprite, light, speaker };
    });
  }

  private pointOutWord(slots: Slot[], isRight: (slot: Slot) => boolean) {
    for (const slot of slots) slot.text.fill = isRight(slot) ? '#000' : '#8a8a8a';
  }

  private async gameEnd(step: Step, correctly: number) {
    const { length } = this.data.theText;
    this.createSprite(0, 0, table.background);
    this.createSprite(400, 345, table.praise, { anchor: 0.5 });
    this.add.text(400, 200, table.score).anchor.set(0.5);
    // The three texts stand in the columns used for the words, for example 4, out of, 4.
    for (const [i, text] of [`${correctly}`, 'out of', `${length}`].entries())
      this.add.text(130 + 271 * i, 500, text, { ...BOLD, fontSize: 30 }).anchor.set(0.5);
    // Both lists start at one, hence the minus one: four out of four reads index 3 in each. With
    // none right the first lookup gives undefined, and the total is still spoken.
    await step.say([table.vT_10a[correctly - 1], table.vT_score[length - 1]]);
    await leave(step, { say: table.vT_letsgo, remind: {}, flash: 'always' });
  }
}

/**
 * A constant below the class is enough, since it is read only when a scene runs and the module has
 * been evaluated by then.
 */
const lightOf = ({ light }: Slot) => otherLook(light, { visible: true });
