/*
 * Shows a film and a worked example, asks one question per page, then praises the child and leads
 * out. A single `Boxes` object is made before the example and refilled by each question, so
 * whatever moves, dims or hides a box has to be undone before the next one. The example also
 * creates the `Points`, and each question reports its misses there through a callback. Within a
 * question, a wrong choice goes through `burst` and the right one ends in `lightUp`.
 */
import {
  Activity,
  draw,
  film,
  leave,
  type Light,
  type Media,
  pauseOnly,
  playOnce,
  Points,
  question,
  shuffled,
  type Step,
} from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { type Box, Boxes } from './boxes';
import table from './static-resource';

interface Spoken {
  word: string;
  sound: string;
}

interface Page {
  /** The first one is right. */
  words: Spoken[];
  so: Spoken;
  /**
   * The whole sentence, with its own line breaks, as it stands in the answer box at the end.
   */
  answer: string;
}

interface Lesson {
  pages: Page[];
}

const { playSound: sounds, leftBox, leftBoxShadow, fontStyle, position } = table;
const [BURST, LIGHT] = table.json;

/** The child joins a phrase to the one that follows from it; the right one lights up the stage. */
export default class LightItUp extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: [table.jsonImage.image],
    cutOuts: table.json,
  });

  /**
   * Each page needs at least one phrase, because `words[0]` is read both to judge the choice and
   * to say the answer.
   */
  protected override canPlay() {
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ words }) => words.length > 0);
  }

  protected async play(step: Step) {
    await film(step, table.intro_vid1.video);
    step.sprite(0, 0, table.background, { width: this.width, height: this.height });
    const boxes = new Boxes(step);
    const points = await step.run((example) => this.showExample(example, boxes));
    const { pages } = this.data;
    for (const [i, page] of pages.entries()) {
      const ask = (asking: Step) => this.ask(asking, page, boxes, (misses) => points.mark(i, misses, true));
      await (i < pages.length - 1 ? step.run(ask) : ask(step)); // the last answer stays
    }
    pauseOnly(step);
    step.sprite(620, 120, table.praise, { anchor: 0.5 });
    await step.say([sounds.finished1, sounds.finished2]);
    await leave(step, {
      say: sounds.lets_go,
      told: 'meanwhile',
      flash: 'heard',
      remind: { times: 3, begun: true },
    });
  }

  /**
   * Makes new flashers on each call, one per box, which swap the plain panel for the lit one every
   * 300 ms.
   */
  private flashing(boxes: readonly Box[]): Light[] {
    const looks = [leftBox.image, leftBoxShadow.image];
    return boxes.map(({ sprite }) => new TextureFlasher(this, sprite, looks, { duration: 300 }));
  }

  private async showExample(step: Step, boxes: Boxes): Promise<Points> {
    pauseOnly(step);
    for (const box of boxes.all) {
      const word = box === boxes.right ? table.pages.so : table.pages.word;
      box.text = this.add.text(0, 0, word, fontStyle.exampleFont, box.sprite);
      box.text.anchor.set(0.5);
    }
    await step.say(sounds.selectRight);
    const points = new Points(this, this.data.pages.length, 'end', { distance: 30, height: 570 });
    await step.say(sounds.whatsLeft, { lit: this.flashing(boxes.options) });
    await step.say(sounds.andRight, { lit: this.flashing([boxes.right]) });
    const shown = draw(boxes.options);
    shown.sprite.loadTexture(leftBoxShadow.image);
    shown.sprite.bringToTop();
    for (const { sprite } of boxes.options) if (sprite !== shown.sprite) sprite.alpha = 0.6;
    const { x, y } = position.selectOption;
    await Promise.all([step.move(shown.sprite, { x, y }, 2000), step.say(sounds.dragThePoint)]);
    shown.sprite.loadTexture(leftBox.image);
    // The boxes are used again by the questions, so the demonstrated one goes back to its home,
    // its plain look and full opacity.
    shown.sprite.position.set(shown.home.x, shown.home.y);
    for (const { sprite } of boxes.options) sprite.alpha = 1;
    return points;
  }

  private async ask(step: Step, page: Page, boxes: Boxes, mark: (misses: number) => void) {
    const { words, so } = page;
    pauseOnly(step);
    // Cutting before shuffling keeps the right phrase, which is first, however many the lesson
    // has. With three boxes and five phrases, the last two are dropped; with two phrases, the
    // third box is hidden.
    const entries = shuffled(words.slice(0, boxes.options.length));
    const options = boxes.options.flatMap((box, i) => {
      box.sprite.visible = entries[i] !== undefined;
      if (!entries[i]) return [];
      boxes.write(step, box, entries[i].word);
      return [{ ...box, entry: entries[i] }];
    });
    boxes.write(step, boxes.right, so.word);
    boxes.dressUp();
    await step.say(so.sound, { lit: this.flashing([boxes.right]) });

    // Looks up by sprite, since `options` holds copies of the boxes. The box on the right has no
    // entry, which is why its sound falls back to that of `so`.
    const entryOf = ({ sprite }: Box) => options.find((option) => option.sprite === sprite)?.entry;
    const { answer, misses } = await question<Box>(step, {
      ask: () => ({ say: sounds.instruct5, told: 'onRequest', remind: { times: 2, begun: true } }),
      answer: (asking) =>
        boxes.joined(
          asking,
          boxes.options.filter(({ sprite }) => sprite.visible),
          (box) => void asking.say((entryOf(box) ?? so).sound),
        ),
      // Compares the text, as the shuffle has changed the positions. A second phrase with the same
      // text would count as right too.
      isRight: (box) => entryOf(box)?.word === words[0].word,
      wrong: [(box, judged) => this.burst(judged, boxes, box)],
    });
    mark(misses);
    const { sprite } = answer;
    boxes.right.sprite.bringToTop();
    // Stops 20 short of a full box width from the chosen box, so the two overlap a little: beside
    // a box 300 wide at x 162 it ends at 442.
    await step.move(boxes.right.sprite, { x: sprite.x + sprite.width - 20, y: sprite.y }, 800);
    await this.lightUp(step, page, boxes);
  }

  /** A wrong phrase vanishes with its box. */
  private async burst(step: Step, boxes: Boxes, { sprite, text }: Box) {
    pauseOnly(step);
    if (text) await step.move(text, { alpha: 0 }, 800);
    await step.wait(200);
    sprite.visible = false;
    // The burst is placed from its top left corner, a little outside the box. For a box of 300 by
    // 160 at (162, 137) this gives (-33, 17).
    const [x, y] = [sprite.x - sprite.width / 2 - 45, sprite.y - sprite.height / 2 - 40];
    const burst = step.own(new SilPlayer(this, BURST, { x, y, isLoop: false, playSpeed: 5 }));
    void playOnce(step, burst);
    this.playOneSound(sounds.incorrect_SFX.sound);
    await Promise.all([boxes.goHome(step), step.say(sounds.wrong)]);
  }

  private async lightUp(step: Step, { words, so, answer }: Page, boxes: Boxes) {
    pauseOnly(step);
    this.playOneSound(sounds.correct_SFX.sound);
    // Star and white flash belong to this inner step and go when it ends. The wait matches the
    // 2000 ms of the fade, which is not awaited itself.
    await step.run(async (shining) => {
      const star = shining.own(new SilPlayer(this, LIGHT, { isLoop: false }));
      const flash = shining
        .own(this.add.graphics())
        .beginFill(0xffffff)
        .drawRect(0, 0, this.width, this.height);
      void shining.move(flash, { alpha: 0 }, 2000);
      star.bringToTop();
      await Promise.all([playOnce(shining, star), boxes.goHome(shining), shining.wait(2000)]);
    });
    // Box and sentence belong to the outer step, so they outlast the star and, on the last page,
    // stay behind the praise.
    step.sprite(10, 218, table.answerBox);
    step.own(this.add.text(position.answer.x, position.answer.y, answer, fontStyle.optionFont));
    await step.say([sounds.right, words[0].sound, so.sound]);
  }
}
