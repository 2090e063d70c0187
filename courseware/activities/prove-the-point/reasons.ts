/*
 * Draws the candidate sentences as boxes in a shuffled column and lets the child drag one at a
 * time into a drop area, until a press of the ready button submits it. The constructor builds the
 * boxes; found asks the question and hands each try to #chosen, which returns the submitted box. A
 * wrong box goes through #reject and leaves the set of movable ones. The right box is recognised
 * purely by index 0, so the order of the answers passed in matters. #left and #placed carry the
 * state between the tries.
 */
import { Easing, type Graphics, type Sprite } from '#stage';
import { dropped, question, shuffled, type Step, write } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { type Button, whyButton } from './parts';
import table from './static-resource';

/**
 * Only a size is given here; the place on screen follows from the shuffled column.
 */
export interface Answer {
  sentence: string;
  position: { width: number; height: number };
}

const { imgSource: images, soundSource: sounds } = table;
const AREA = { x: 20, y: 450 };
const COLUMN = { x: 490, y: 200, gap: 10 };
const PLAIN = 0xaad19c;
const REJECTED = 0x969696;
const SLIDE = 500;
const TEXT = { font: 'Century Gothic', fontSize: 14, fill: '#000000', lineHeight: 20 };

/** The reasons among which the child looks for the best one, and the area that takes it. */
export class Reasons {
  readonly #step: Step;
  readonly #area: Sprite;
  /** The best one comes first. */
  readonly #boxes: Graphics[];
  /**
   * Runs parallel to #boxes: the same index gives a box and its entry, which is how sizes are
   * looked up later.
   */
  readonly #answers: readonly Answer[];
  /** Those that can still be moved, with their places in the column. */
  readonly #left = new Map<Graphics, { x: number; y: number }>();
  /**
   * The box now lying in the area, undefined while it is empty. A press of the button counts only
   * when this is set.
   */
  #placed?: Graphics;

  constructor(step: Step, answers: readonly Answer[]) {
    this.#step = step;
    this.#answers = answers;
    this.#area = step.sprite(AREA.x, AREA.y, images.dropBack);
    const boxes = answers.map(({ sentence, position: { width, height } }) => {
      const box = step.own(step.game.add.graphics());
      // The box is 4 wider and 7 lower than its entry: 285 by 54 becomes 289 by 47.
      box.beginFill(PLAIN).drawRect(0, 0, width + 4, height - 7);
      write(step, sentence, { x: 3, y: 2 }, TEXT, box);
      return box;
    });
    this.#boxes = boxes;
    let { y } = COLUMN;
    for (const box of shuffled(boxes)) {
      box.position.set(COLUMN.x, y);
      this.#left.set(box, { x: COLUMN.x, y });
      // Heights differ per entry, so y is summed up rather than multiplied. Three entries of
      // height 54 step by 54 - 7 + 10 = 57 and start at 200, 257 and 314.
      y += answers[boxes.indexOf(box)].position.height - 7 + COLUMN.gap;
    }
  }

  /** False when it needed help. */
  async found(ready: Button): Promise<boolean> {
    const step = this.#step;
    const looks = [images.dropBack.image, images.dropBackFlasher.image];
    const flasher = new TextureFlasher(step.game, this.#area, looks, { duration: 200 });
    await step.say(sounds.whichOfTheFollowingReason);
    await step.say(sounds.dragthebestreason, { lit: [flasher] });

    let why: Button | undefined;
    const { right } = await question(step, {
      ask: (misses) => ({ say: sounds.whenyouarehappywithyourchoices, told: misses ? 'onRequest' : 'first' }),
      answer: (asking) => {
        // The hint button exists only after the first miss, so on the first try this does nothing.
        why?.says(asking, sounds.yesyouchoose);
        return this.#chosen(asking, ready);
      },
      isRight: (reason) => reason === this.#boxes[0],
      tries: 2,
      wrong: [
        async (reason, judged) => {
          await judged.say([sounds.falsesound, sounds.dosethisreasonreallydothebestjob]);
          await this.#reject(judged, reason);
          why = whyButton(step);
          await judged.say(sounds.clickhereforthe, { lit: [why.light] });
        },
        async (reason, judged) => {
          await judged.say(sounds.falsesound);
          await this.#reject(judged, reason);
          // After the second miss the best box moves into the area by itself, so the child still
          // sees the answer there.
          await judged.move(this.#boxes[0], AREA, SLIDE, Easing.Quadratic.Out);
          this.#area.loadTexture(images.answerBack.image);
        },
      ],
    });
    if (right) await step.say(sounds.djfkl);
    why?.sprite.destroy();
    return right;
  }

  destroy(): void {
    // The hint button is not among these, because found removes it itself.
    for (const box of this.#boxes) box.destroy();
    this.#area.destroy();
  }

  /** Reasons come and go until one lies in the area and the button is pressed. */
  async #chosen(asking: Step, ready: Button): Promise<Graphics> {
    // An invisible picture the size of the screen serves as a second target, so that a drop
    // outside the area also counts as a drop and can send a box home.
    const anywhere = asking.sprite(0, 0, images.bg, { alpha: 0 });
    for (;;) {
      // Read once per round, so the race below and the check after it speak of the same box.
      const placed = this.#placed;
      const drop = await asking.first(
        (dragging) =>
          dropped(dragging, {
            items: [...this.#left.keys()],
            targets: [this.#area, anywhere],
            hits: 'bounds',
            hold: 'grasped',
            taken: () => void asking.say(sounds.di),
          }),
        async (judging) => {
          // With an empty area this branch waits on a promise that does not settle, so only a drop
          // can end the round.
          if (placed) await ready.pressed(judging);
          else await new Promise(() => {});
          return undefined;
        },
      );
      // No drop means that the button won the race, and then the placed box is the answer.
      if (!drop && placed) return placed;
      if (drop) this.#put(drop.target === this.#area ? drop.item : undefined);
    }
  }

  #put(reason: Graphics | undefined): void {
    void this.#step.say(sounds.di);
    // Every movable box goes home first, so an earlier choice leaves the area before the new one
    // enters. With undefined, the area simply ends up empty.
    for (const [box, { x, y }] of this.#left) box.position.set(x, y);
    reason?.position.set(AREA.x, AREA.y);
    this.#area.loadTexture((reason ? images.answerBack : images.dropBack).image);
    this.#placed = reason;
  }

  /** It goes back and stays there, grey. */
  async #reject(judged: Step, reason: Graphics): Promise<void> {
    const home = this.#left.get(reason);
    // Cleared before the next try, or the button would accept the rejected box again without a new
    // drop.
    this.#placed = undefined;
    this.#area.loadTexture(images.dropBack.image);
    if (home) await judged.move(reason, home, SLIDE, Easing.Quadratic.Out);
    const { width, height } = this.#answers[this.#boxes.indexOf(reason)].position;
    reason.clear().beginFill(REJECTED).drawRect(0, 0, width, height);
    // From now on it is neither offered for dragging nor sent home by #put. Its home has to be
    // read before this.
    this.#left.delete(reason);
  }
}
