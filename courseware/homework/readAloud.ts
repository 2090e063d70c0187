import type { Graphics, Point, Sprite, TextStyle } from '#stage';
import type { Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { H5PlusRecorder } from '#framework/plugins/H5PlusRecorder';
import { toast } from '#framework/util/toast';
import type { EvalData } from '#framework/util/xyApi';

export interface RingLooks {
  ground: string;
  /** Lies inside the ring, below the numbers. */
  face: string;
  /** Covers the face until the last seconds. */
  stop: string;
  /** Colour of the time that has passed. */
  colour?: number;
  numbers?: TextStyle;
}

const LAST_SECONDS = 5;
const ARC = { radius: 34, width: 8 };
const TOP = -Math.PI / 2;

/** Fills clockwise while a take runs and counts its last seconds. Its press ends the take. */
export class TimeRing {
  readonly #ground: Sprite;
  readonly #arc: Graphics;
  readonly #stop: Sprite;
  readonly #looks: RingLooks;

  constructor(game: Courseware, { x, y }: Point, looks: RingLooks) {
    this.#looks = looks;
    const add = (look: string) => this.#ground.addChild(game.createSprite(0, 0, look, { anchor: 0.5 }));
    this.#ground = game.createSprite(x, y, looks.ground, { anchor: 0.5 });
    this.#arc = game.add.graphics(0, 0, this.#ground);
    add(looks.face);
    this.#stop = add(looks.stop);
    this.#ground.visible = false;
  }

  /** Over when the time is up or the ring was pressed. A take lasts five seconds at least. */
  run(step: Step, seconds: number): Promise<void> {
    return step.run(async (running) => {
      this.#ground.bringToTop().visible = true;
      running.atEnd(() => (this.#ground.visible = false));
      const time = { passed: 0 };
      void running.move(time, { passed: 1 }, seconds * 1000);
      running.eachFrame(() => this.#draw(time.passed));
      await running.first<unknown>(
        (pressing) => pressing.pressed([this.#ground], { on: 'release' }),
        async (counting) => {
          await counting.wait(Math.max(0, seconds - LAST_SECONDS) * 1000);
          this.#stop.visible = false;
          counting.atEnd(() => (this.#stop.visible = true));
          await countDown(counting, LAST_SECONDS, this.#ground, { fontSize: 18, ...this.#looks.numbers });
        },
      );
    });
  }

  #draw(passed: number): void {
    const { colour = 0xffb600 } = this.#looks;
    this.#arc
      .clear()
      .lineStyle(ARC.width, colour)
      .arc(0, 0, ARC.radius, TOP, TOP + 2 * Math.PI * passed);
  }
}

/** Shows the numbers down to 1, a second each, in the middle of an object. */
export async function countDown(step: Step, from: number, into: Sprite, style: TextStyle): Promise<void> {
  for (let number = from; number > 0; number--) {
    await step.run(async (second) => {
      const look = { fill: '#fff', fontWeight: 'bold', ...style };
      const text = second.own(second.game.add.text(0, 0, `${number}`, look, into));
      text.anchor.set(0.5);
      text.scale.set(0.1);
      text.alpha = 0.5;
      await second.move(text, { alpha: 1, scale: { x: 1, y: 1 } }, 400);
      await second.move(text, { alpha: 0, scale: { x: 3, y: 3 } }, 600);
    });
  }
}

export interface Reading {
  /** What the child is to read, without mark-up. */
  text: string;
  /** Both are sent with the take. */
  page: number;
  batch: number;
  /** Length of the take. */
  seconds: number;
  /** How often the score is asked for (31). */
  lookups?: number;
}

export interface ReadTake {
  /** The take on the device. */
  file: string;
  /** How long it is. */
  seconds: number;
  /** Missing when it could not be scored. */
  answer?: EvalData;
}

/**
 * Records the child while the ring runs and has the take scored; `waiting` is seen meanwhile. Gives nothing when
 * there is no take. Whatever went wrong, the child has been told.
 */
export function readAloud(
  step: Step,
  ring: TimeRing,
  waiting: Sprite,
  { text, page, batch, seconds, lookups }: Reading,
): Promise<ReadTake | undefined> {
  return step.run(async (taking) => {
    const recorder = taking.own(new H5PlusRecorder());
    const recorded = recorder.record().catch((error: Error) => {
      if (!taking.over) toast(error.message);
      return undefined;
    });
    const { clock } = step.game;
    const begin = clock.now();
    if (await taking.until(recorder.begun)) await ring.run(taking, seconds);
    const length = (clock.now() - begin) / 1000;
    recorder.stop();
    const file = await taking.until(recorded);
    if (!file) return undefined;

    waiting.bringToTop().visible = true;
    taking.atEnd(() => (waiting.visible = false));
    const scored = recorder
      .upload(file, text, page, batch)
      .then(({ evalId }) => H5PlusRecorder.getEvalData(evalId, lookups))
      .catch(() => {
        if (!taking.over) toast('获取评分失败');
        return undefined;
      });
    return { file, seconds: length, answer: await taking.until(scored) };
  });
}

const BANDS = [10, 60, 80, 90];

/** Which of the five praises a score earns, from 0 to 4. */
export const bandOf = (score: number): number => BANDS.filter((least) => score >= least).length;
