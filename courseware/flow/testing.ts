/** Plays activities in tests: without a picture and without files, on a clock that the test moves. */
import { onTestFinished } from 'vitest';
import { usePhoneDouble } from '#device/testing';
import { type DisplayObject, page, type Point, Sprite, Text } from '#stage';
import { chance, drag, objectsOf, pointOn, SilentDriver, tap, TestClock, testFiles } from '#stage/testing';
import { lookUp, spokenText } from '../../demo/lookUp';
import { lengthOf, sizeOf, textOf } from '../../demo/outline';
import type { Courseware } from '../framework/core/Courseware';
import { described } from '../framework/media';

/** What the activity reported, as the host page reads it. */
export interface Result {
  CurrentTimeSpans: number;
  CorrectPoints: number;
  SubCorrectPoints: number;
  SumPoints: number;
  AudioRecords: unknown[];
}

type AnyActivity<Lesson> = new (lesson: Lesson) => Courseware;

const PATIENCE = 180_000;
const LOOK_EVERY = 50;

/** Starts an activity with its lesson; it ends with the test. */
export async function play<Lesson>(Activity: AnyActivity<Lesson>, lesson: Lesson, seed = 1): Promise<Child> {
  const clock = new TestClock();
  const audio = new SilentDriver(clock, lengthOf);
  const files = testFiles(textOf, sizeOf);
  Object.assign(page, { clock, audio, renderer: 'none', random: chance(seed), files });

  usePhoneDouble({ clock });

  const results: Result[] = [];
  let left = false;
  window.nowSocket = { send: (message) => void results.push(JSON.parse(message.replace(/^\w+ /, ''))) };
  window.exitCourse = { exit: () => void (left = true) };
  const game = new Activity(lesson);
  onTestFinished(() => {
    game.destroy();
    game.mainBox.remove();
    window.nowSocket = undefined;
    window.exitCourse = undefined;
  });
  await game.ready;
  return new Child(game, clock, audio, results, () => left);
}

/** Does what a child does, as soon as it can be done. */
export class Child {
  constructor(
    readonly game: Courseware,
    readonly clock: TestClock,
    private audio: SilentDriver,
    /** What the host page was told. */
    readonly results: Result[],
    private isGone: () => boolean,
  ) {}

  /** All that was said and sounded so far. */
  get heard(): string[] {
    return this.audio.heard.map(namedSound);
  }

  /** What sounds at this moment. */
  get sounding(): string[] {
    return this.audio.sounding.map(namedSound);
  }

  /** The child left without a result. */
  get left(): boolean {
    return this.isGone();
  }

  pass(ms: number): Promise<void> {
    return this.clock.advance(ms);
  }

  /** Waits until the thing takes a press: its name, its picture, its text. `nth` when there are several. */
  async tap(name: string, nth = 0): Promise<void> {
    const { x, y } = await this.#reach(name, nth);
    tap(this.game, x, y);
    await this.pass(LOOK_EVERY);
  }

  /** Drags a thing to a place, or to the middle of another thing. */
  async drag(name: string, to: string | Point, nth = 0): Promise<void> {
    const from = await this.#reach(name, nth);
    drag(this.game, from, typeof to === 'string' ? this.placeOf(to) : to);
    await this.pass(LOOK_EVERY);
  }

  /** The middle of what is seen under this name. */
  placeOf(name: string, nth = 0): Point {
    const found = this.find(name)[nth];
    if (!found) throw new Error(`Nothing is called ${name}`);
    const { x, y, width, height } = found.getBounds();
    return { x: x + width / 2, y: y + height / 2 };
  }

  /** What is on the stage under this name, from back to front. */
  find(name: string): DisplayObject[] {
    return [...objectsOf(this.game)].filter((object) => namesOf(object).includes(name));
  }

  /** Names of all that could be pressed now. */
  get open(): string[] {
    return openObjects(this.game).map(({ object }) => namesOf(object)[0]);
  }

  async #reach(name: string, nth: number): Promise<Point> {
    for (let waited = 0; waited < PATIENCE; waited += LOOK_EVERY) {
      const found = openObjects(this.game).filter(({ object }) => isCalled(object, name))[nth];
      if (found) return found.point;
      await this.pass(LOOK_EVERY);
    }
    throw new Error(`${name} takes no press; open are: ${this.open.join(', ') || 'none'}`);
  }
}

function namedSound(address: string): string {
  const found = lookUp(address);
  return found?.media.kind === 'effect' ? found.media.name : ((found && spokenText(found.media)) ?? address);
}

/** All that takes a press now, each with a point where it does. */
export function openObjects(game: Courseware): { object: DisplayObject; point: Point }[] {
  return [...objectsOf(game)].flatMap((object) => {
    const point = object.inputEnabled && object.visible ? pointOn(object) : null;
    return point ? [{ object, point }] : [];
  });
}

/** A button is also called what it shows. */
const isCalled = (object: DisplayObject, name: string): boolean =>
  namesOf(object).includes(name) ||
  object.children.some((part) => !part.inputEnabled && isCalled(part, name));

function namesOf(object: DisplayObject): string[] {
  const names = [object.name];
  if (object instanceof Text) names.unshift(object.text.trim());
  if (object instanceof Sprite) {
    const media = described.get(object.key);
    if (media && 'name' in media) names.unshift(media.name);
    names.push(object.key);
  }
  return names.filter(Boolean);
}
