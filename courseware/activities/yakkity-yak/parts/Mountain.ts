/*
 * Draws a tall mountain, takes a yak up it ledge by ledge, and at the end lets the child steer him
 * down to collect stars. Everything hangs in one group whose `y` works as the camera: the higher
 * the stage, the further the group has slid down. `stage` starts at -1 and picks the entry of
 * STAGES, so `jump` has to run at least once before `flyDown`. Caught stars are only reported
 * through the caller's callback; no score is kept here.
 */
import { type Graphics, type Group, page, type Sprite } from '#stage';
import type { Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from '../static-resource';

/** Where Tobi stands: his feet, and how far the mountain has moved down by then. */
const STAGES = [
  { x: 232, y: 400, sceneY: 0 },
  { x: 407, y: 225, sceneY: 200 },
  { x: 557, y: 50, sceneY: 300 },
  { x: 498, y: -130, sceneY: 500 },
  { x: 383, y: -300, sceneY: 600 },
];
export const TOP = STAGES.length;
const START = { x: 90, y: 560 };
const SIZE = 160;
const GROUND = 560;
const STARS_EACH = 5;
const MS_PER_PIXEL = 16;
const SPEED = 3;
/**
 * Closer than this he goes straight to the finger. With fixed steps of 3 he would overshoot and
 * tremble around it.
 */
const NEAR = 5;

/** Tobi climbs it stage by stage, and flies down with a parachute. It is only seen while he does. */
export class Mountain {
  stage = -1;
  readonly #game: Courseware;
  readonly #scene: Group;
  readonly #tobi: Group;
  readonly #yak: SilPlayer;
  readonly #parachute: Sprite;

  constructor(step: Step) {
    const { game } = step;
    this.#game = game;
    this.#scene = step.own(game.add.group());
    this.#scene.add(game.createSprite(0, 600, 'longBg', { anchor: [0, 1] }));
    for (const { x, y } of STAGES) this.#scene.add(game.createSprite(x, y, 'ledge', { anchor: [0.5, 0] }));
    this.#tobi = this.#scene.add(game.add.group());
    this.#parachute = this.#tobi.add(game.createSprite(0, -SIZE + 10, 'parachute', { anchor: [0.5, 1] }));
    this.#parachute.visible = false;
    // With SIZE 160 the yak sits at (-80, -160) in his group, so the group's origin is at his feet
    // and can be set right on a ledge's top edge.
    this.#yak = new SilPlayer(game, table.sil.yak, { x: -SIZE / 2, y: -SIZE, playSpeed: 3 });
    this.#yak.ignoreChildInput = true;
    this.#tobi.add(this.#yak);
    this.#tobi.position.set(START.x, START.y);
    this.#scene.visible = false;
  }

  show(isShown: boolean): void {
    this.#scene.visible = isShown;
    // Boards are put on the stage after the mountain and would otherwise cover it.
    if (isShown) this.#scene.bringToTop();
  }

  /** One stage up. */
  async jump(step: Step): Promise<void> {
    // STAGES ends at index 4, so the caller has to stop once `stage + 1` is TOP.
    this.stage += 1;
    const { x, y, sceneY } = STAGES[this.stage];
    this.show(true);
    if (this.stage) await step.move(this.#scene, { y: sceneY }, 1500);
    void step.say('huwei');
    this.#yak.start();
    // An arc in two moves: halfway across and 60 above the ledge, then down onto it. From (90,
    // 560) to the first ledge he passes (161, 340) and lands at (232, 400).
    await step.move(this.#tobi, { x: (this.#tobi.x + x) / 2, y: y - 60 }, 350);
    await step.move(this.#tobi, { x, y }, 250);
    this.#yak.stop();
    await step.wait(300);
    void step.say('stepGround');
    await step.wait(300);
    this.show(false);
  }

  /** The child pulls Tobi to the stars on his way down. `caught` is called for each. */
  async flyDown(step: Step, caught: () => void): Promise<void> {
    const tobi = this.#tobi;
    this.show(true);
    this.#scene.y = STAGES[this.stage].sceneY;
    await step.say([`rightAmout${this.stage}`, 'nowParachutteDown']);
    this.#parachute.visible = true;
    await step.move(tobi, { y: tobi.y - 40 }, 600);
    // None at stage 0, 5 at stage 1, 20 at stage 4.
    let stars = this.#createStars(STARS_EACH * this.stage);
    void step.say('rightSound2');
    await step.run(async (flying) => {
      this.#steer(flying);
      flying.eachFrame(() => {
        const met = stars.filter((star) => this.#game.checkOverlap(star, this.#yak));
        if (!met.length) return;
        // Taken off the list at once, so that no star is counted in two frames.
        stars = stars.filter((star) => !met.includes(star));
        for (const star of met) {
          star.destroy();
          void step.say('rightSound1');
          caught();
        }
      });
      const way = GROUND - tobi.y;
      // Both moves run together at one pixel per 16 ms, and only Tobi's is awaited because it
      // lasts longer. From stage 4 the scene needs 600 * 16 = 9600 ms, Tobi 900 * 16 = 14400 ms.
      void flying.move(this.#scene, { y: 0 }, MS_PER_PIXEL * this.#scene.y);
      await flying.move(tobi, { y: GROUND }, MS_PER_PIXEL * way);
    });
    for (const star of stars) star.destroy();
    this.#parachute.visible = false;
    this.#yak.start(); // he dances
  }

  /** Towards the finger, as long as it is down, or by the arrow keys. */
  #steer(flying: Step): void {
    const { input, width } = this.#game;
    const tobi = this.#tobi;
    const held = new Set<string>();
    const press = ({ key }: { key: string }) => void held.add(key);
    const lift = ({ key }: { key: string }) => void held.delete(key);
    input.keys.onDown.add(press);
    input.keys.onUp.add(lift);
    // The key signals belong to the game and outlive the flight, so the handlers must be taken off
    // again.
    flying.atEnd(() => {
      input.keys.onDown.remove(press);
      input.keys.onUp.remove(lift);
    });
    // Touches only `x`, so it does not disturb the move that lowers him. His middle stays at least
    // 80 from either side.
    const go = (by: number) => (tobi.x = Math.min(width - SIZE / 2, Math.max(SIZE / 2, tobi.x + by)));
    flying.eachFrame(() => {
      if (held.has('ArrowLeft')) go(-SPEED);
      if (held.has('ArrowRight')) go(SPEED);
    });
    // An invisible sheet over the stage that takes the presses, so the finger need not be on Tobi
    // himself.
    const sky: Graphics = this.#game.add.graphics().beginFill(0, 0).drawRect(0, 0, width, 600);
    flying.own(sky);
    flying.whenPressed([sky], () => {}, {
      held: (_, pull) =>
        pull.eachFrame(() => {
          const way = input.pointer.x - tobi.x;
          go(Math.abs(way) < NEAR ? way : SPEED * Math.sign(way));
        }),
    });
  }

  #createStars(count: number): Sprite[] {
    const { width } = this.#game;
    return Array.from({ length: count }, () => {
      const star = this.#game.createSprite(0, 0, 'star');
      // Heights count within the scene: at stage 4 they lie between -500 and 100.
      star.position.set(page.random() * (width - star.width), 100 - page.random() * this.#scene.y);
      return this.#scene.add(star);
    });
  }
}
