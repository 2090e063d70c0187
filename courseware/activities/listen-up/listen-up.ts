/*
 * Runs a picture quiz: an example, then the lesson's questions in two passes, then a treasure or a
 * word of comfort. Each question runs in a step of its own and tells whether it was right; the
 * missed ones come back in the second pass with their other wording. One TreasureGate goes through
 * the whole play and counts its steps, while Points keeps the score apart from it. Pictures are
 * known by their index in the lesson's list, not by their place on the board.
 */
import { page as device, type Sprite } from '#stage';
import {
  Activity,
  ask,
  draw,
  leave,
  type Media,
  pauseOnly,
  pointOut,
  Points,
  type Prompt,
  prompt,
  type Step,
  twoPasses,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';
import { TreasureGate } from './treasure-gate';

interface Question {
  baseImg: { images: string[] };
  /** The same pictures, lit. */
  flasherImg: { images: string[] };
  /** How it is asked at first, and how when it comes back. */
  sound: string[];
  /** The right picture, plain and lit. */
  answerKeys: string[];
}

export interface Lesson {
  questions: Question[];
}

const SLOTS = [0, 265, 530];
const clickHere: Prompt = { say: table.clickHere.sound, told: 'meanwhile', remind: { times: 3 } };

/** The child hears a question and presses one of three pictures. Right answers open the gate to a treasure. */
export default class ListenUp extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Three plain and three lit pictures are needed, one for each slot, and one of the plain ones
   * must be an answer key; otherwise `right` in the method ask() would be -1.
   */
  protected override canPlay() {
    return this.data.questions.every(
      ({ baseImg, flasherImg, answerKeys }) =>
        baseImg.images.length === SLOTS.length &&
        flasherImg.images.length === SLOTS.length &&
        baseImg.images.some((image) => answerKeys.includes(image)),
    );
  }

  protected async play(step: Step) {
    const { questions } = this.data;
    // The example opens the gate as well, hence one step more than there are questions: four
    // questions make five steps.
    const gate = new TreasureGate(step, questions.length + 1);
    pauseOnly(step);
    await step.say(table.letsPlay.sound);
    await gate.showAnimal(step);

    void gate.hideTitle(step);
    const points = new Points(this, questions.length, 'paint', { height: 570 });
    await step.run((example) => this.showExample(example, gate));
    await twoPasses([...questions.entries()], ([index, question], isSecond) =>
      step.run((page) =>
        this.ask(page, question, isSecond, gate, (misses, right) => points.mark(index, misses, right)),
      ),
    );
    points.row.destroy();

    if (gate.isFound) {
      await gate.showTreasure(step);
      step.sprite(440, 445, table.praise, { anchor: 0.5 });
    } else {
      void gate.moveBoard(step, 'down');
      await step.wait(1000);
      await step.say(table.notFindTreasure.sound);
    }
    await leave(step, { say: table.letsGo.sound, flash: 'always', remind: { times: 3 } });
  }

  private async showExample(step: Step, gate: TreasureGate) {
    const { question, explainSound, tipSound } = table.exampleQuestion;
    await step.say(table.beginSounds.sound);
    void gate.moveBoard(step, 'up');
    // The board rises for 500 ms, so it has stood still for a second when the pictures are laid.
    await step.wait(1500);
    const pictures = this.lay(
      step,
      question.map(({ images }) => images[0]),
    );
    for (const picture of pictures) void step.move(picture, { alpha: 1 }, 1000);
    await step.say(explainSound.sound);

    const answer = question.findIndex(({ isAnswer }) => isAnswer);
    const light = this.flashing(pictures[answer], question[answer].images);
    await pointOut(step, pictures[answer], { ...clickHere, lit: [light] });
    for (const picture of pictures)
      if (picture !== pictures[answer]) void step.move(picture, { alpha: 0 }, 500);
    gate.open(step);
    await step.say(table.aoshen.sound);
    void step.move(pictures[answer], { alpha: 0 }, 500);
    await step.say(tipSound.sound);
  }

  /** Tells whether the first picture that the child presses is the right one. */
  private async ask(
    step: Step,
    { baseImg, flasherImg, sound, answerKeys }: Question,
    isSecond: boolean,
    gate: TreasureGate,
    mark: (misses: number, right: boolean) => void,
  ): Promise<boolean> {
    const pictures = this.lay(step, baseImg.images);
    await step.say(table.nextQuestion.sound);
    for (const picture of pictures) void step.move(picture, { alpha: 1 }, 1000);
    const say = sound[isSecond ? 1 : 0];
    // This is the imported ask(), not the method around it.
    const picked = await ask(step, { say, told: 'meanwhile', remind: { times: 3 } }, (asking) =>
      asking.pressed(pictures),
    );

    // One index serves the sprites, the plain and the lit pictures, so the lists must keep the
    // same order.
    const place = pictures.indexOf(picked);
    const right = baseImg.images.findIndex((image) => answerKeys.includes(image));
    const isRight = place === right;
    picked.loadTexture(flasherImg.images[place]);
    mark(isSecond ? 1 : 0, isRight);
    if (isRight) {
      await step.say(draw(table.answerRight.sound));
      // About three of ten right answers bring an animal, and the gate waits until it has gone.
      if (device.random() < 0.3) await gate.showAnimal(step);
      gate.open(step);
      await step.wait(1000);
    } else if (isSecond) {
      await step.say(table.listenAgain.sound);
      await step.wait(500);
      // Plain again, so that only the right picture is lit in showAnswer().
      picked.loadTexture(baseImg.images[place]);
      await this.showAnswer(step, pictures[right], [baseImg.images[right], flasherImg.images[right]], say);
      // Marked with two misses. The press on the shown answer does not open the gate, and
      // `isRight` stays false.
      mark(2, true);
      await step.say(draw(table.answerRight.sound));
    } else {
      await step.say(table.answerWrong.sound);
    }
    return isRight;
  }

  /** The right picture is lit while the question is heard again; then it waits for its press. */
  private async showAnswer(step: Step, answer: Sprite, [plain, lit]: string[], say: string) {
    answer.loadTexture(lit);
    await step.say(say);
    answer.loadTexture(plain);
    await step.run((asking) => {
      // A press counts during this second too, since pressed() below is called at once; only the
      // light and the prompt come later.
      void asking.wait(1000).then(() => {
        asking.light(this.flashing(answer, [plain, lit]));
        return prompt(asking, clickHere);
      });
      return asking.pressed([answer]);
    });
    pauseOnly(step);
    answer.loadTexture(lit);
  }

  /** Pictures on the board, not to be seen yet. The first one mostly comes into the middle. */
  private lay(step: Step, images: readonly string[]): Sprite[] {
    const free = [...SLOTS];
    return images.map((image) => {
      // Math.round gives the inner index twice the share of an outer one: of three places, 0.1
      // takes x 0, 0.5 takes 265 and 0.9 takes 530, so the first picture is in the middle half of
      // the time. splice() removes the place it gives, so no two pictures share one.
      const [x] = free.splice(Math.round(device.random() * (free.length - 1)), 1);
      return step.sprite(x, 372, image, { alpha: 0 });
    });
  }

  private flashing(picture: Sprite, looks: string[]) {
    return new TextureFlasher(this, picture, looks, { duration: 300 });
  }
}
