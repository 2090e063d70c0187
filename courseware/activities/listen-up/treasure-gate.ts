/*
 * Draws a gate that opens step by step before a treasure, with a board in front and animals that
 * pass. The quiz calls open() once for the example and once for each right answer; the count of
 * these calls sets how far the halves stand apart, how clearly the treasure shows and whether it
 * is found. showTreasure() belongs to the end, after isFound has been asked.
 */
import type { Sprite } from '#stage';
import { draw, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';

const BOARD = { up: { y: 0 }, down: { y: 220 } };
const DRAGON = { x: 0, up: { y: 220 }, down: { y: 330 } };

/** A gate with a treasure behind it, and the board on which the pictures stand. */
export class TreasureGate {
  readonly #steps: number;
  #taken = 0;
  readonly #treasure: Sprite;
  readonly #left: Sprite;
  readonly #right: Sprite;
  readonly #stone: Sprite;
  readonly #blueStone: Sprite;
  readonly #title: Sprite;
  readonly #dragon: Sprite;
  readonly #board: Sprite;

  /** It is open after so many steps. */
  constructor(step: Step, steps: number) {
    this.#steps = steps;
    const { door, diamonds } = table;
    // Created from back to front: what comes later covers what came before, so the treasure lies
    // behind the doors, and the board stands before the plants.
    step.sprite(0, 0, table.underBg);
    this.#treasure = step.sprite(0, 0, table.diamondBoard, { alpha: 0 });
    [this.#left, this.#right] = door.images.map((image) => step.sprite(0, 0, image));
    [this.#stone, this.#blueStone] = diamonds.images.map((image) => step.sprite(0, 0, image));
    this.#blueStone.visible = false;
    this.#title = step.sprite(0, 0, table.titleBrand);
    step.sprite(0, 0, table.plantsGround);
    this.#dragon = step.sprite(DRAGON.x, DRAGON.down.y, table.animalUp);
    this.#board = step.sprite(0, BOARD.down.y, table.answerBoard);
  }

  /** One step may be missing. */
  get isFound(): boolean {
    // With four questions there are five steps, and four are enough.
    return this.#taken >= this.#steps - 1;
  }

  hideTitle(step: Step): Promise<void> {
    return step.move(this.#title, { alpha: 0 }, 500);
  }

  moveBoard(step: Step, place: keyof typeof BOARD): Promise<void> {
    return step.move(this.#board, BOARD[place], 500);
  }

  /** One step further. */
  open(step: Step): void {
    // The first of five steps gives 0.2: each half goes to 80 pixels from its shut place, and the
    // treasure gets alpha 0.2. Targets are absolute, so a move that was cut short leaves no error
    // behind.
    const share = ++this.#taken / this.#steps;
    this.#slide(step, 400 * share, 500);
    void step.move(this.#treasure, { alpha: share }, 500);
    void step.say(table.openDoor.sound);
  }

  /** An animal comes by. */
  async showAnimal(step: Step): Promise<void> {
    // Only 'dragon' is looked at; the other two names are there as weights, and a second draw
    // picks the bird or the monkey.
    if (draw(['dragon', 'bird', 'monkey']) === 'dragon') {
      await step.move(this.#dragon, DRAGON.up, 1000);
      await step.wait(200);
      return step.move(this.#dragon, DRAGON.down, 200);
    }
    const { image, sound } = draw(table.moveInfo);
    step.game.playOneSound(sound);
    return step.run(
      (passing) =>
        new Promise((onStop) => {
          // onStop ends the wait, so the animation must not loop: the quiz goes on only when the
          // animal is through.
          const options = { autoPlay: true, isLoop: false, playSpeed: 3, onStop };
          passing.own(new SilPlayer(step.game, image, options));
        }),
    );
  }

  /** The treasure is seen; then the gate closes, and its stone turns blue. */
  async showTreasure(step: Step): Promise<void> {
    this.#treasure.alpha = 0;
    await step.wait(500);
    void this.moveBoard(step, 'down');
    this.#treasure.alpha = 1;
    await step.run((found) => {
      found.sprite(0, 0, table.findTreasure);
      return found.say(table.findTreasure.sound);
    });
    this.#slide(step, 0, 200);
    await step.say(table.greatFind.sound);
    // The blue stone has stayed at x 0 all the time, so it comes only after the yellow one has
    // slid back there.
    this.#blueStone.visible = true;
    await step.say(table.diamondFlash.sound);
  }

  #slide(step: Step, x: number, ms: number): void {
    for (const part of [this.#left, this.#stone]) void step.move(part, { x: -x }, ms);
    void step.move(this.#right, { x }, ms);
  }
}
