/** Plays activities in tests: without a picture and without files, on a clock that the test moves. */
import { onTestFinished } from 'vitest';
import { usePhoneDouble } from '#device/testing';
import { type DisplayObject, page, type Point, Sprite, Text } from '#stage';
import { chance, drag, objectsOf, pointOn, SilentDriver, tap, TestClock, testFiles } from '#stage/testing';
import { effectOf, lookUp, spokenText } from '../../demo/lookUp';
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
export async function play<Lesson>(
  Activity: AnyActivity<Lesson>,
  lesson: Lesson,
  seed = 1,
  hz?: number,
): Promise<Child> {
  const clock = new TestClock(hz);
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
  const child = new Child(game, clock, audio, results, () => left);
  await game.ready;
  return child;
}

/** Does what a child does, as soon as it can be done. */
export class Child {
  /** Pictures, sounds and videos that the activity wanted and that were never loaded. */
  readonly missing: ReadonlySet<string>;

  constructor(
    readonly game: Courseware,
    readonly clock: TestClock,
    private audio: SilentDriver,
    /** What the host page was told. */
    readonly results: Result[],
    private isGone: () => boolean,
  ) {
    this.missing = missingIn(game);
  }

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

  /**
   * Waits until the thing takes a press: its name, its picture, its text, or that of a button over the canvas.
   * `nth` when there are several.
   */
  async tap(name: string, nth = 0): Promise<void> {
    const thing = await this.#reach(name, (): HTMLButtonElement | Point | undefined => {
      const buttons = openButtons(this.game).filter((button) => nameOf(button) === name);
      return buttons[nth] ?? this.#pointOn(name, nth - buttons.length);
    });
    if (thing instanceof HTMLButtonElement) thing.click();
    else tap(this.game, thing.x, thing.y);
    await this.pass(LOOK_EVERY);
  }

  /** Drags a thing to a place, or to the middle of another thing. */
  async drag(name: string, to: string | Point, nth = 0): Promise<void> {
    const from = await this.#reach(name, () => this.#pointOn(name, nth));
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
    return [
      ...openObjects(this.game).map(({ object }) => namesOf(object)[0] ?? ''),
      ...openButtons(this.game).map(nameOf),
    ];
  }

  #pointOn(name: string, nth: number): Point | undefined {
    return openObjects(this.game).filter(({ object }) => isCalled(object, name))[nth]?.point;
  }

  async #reach<Thing>(name: string, find: () => Thing | undefined): Promise<Thing> {
    for (let waited = 0; waited < PATIENCE; waited += LOOK_EVERY) {
      const found = find();
      if (found) return found;
      await this.pass(LOOK_EVERY);
    }
    throw new Error(`${name} takes no press; open are: ${this.open.join(', ') || 'none'}`);
  }
}

function namedSound(address: string): string {
  const found = lookUp(address);
  return (found && (effectOf(found.media) ?? spokenText(found.media))) ?? address;
}

/** All that takes a press now, each with a point where it does. */
export function openObjects(game: Courseware): { object: DisplayObject; point: Point }[] {
  return [...objectsOf(game)].flatMap((object) => {
    const point = object.inputEnabled && object.visible ? pointOn(object) : null;
    return point ? [{ object, point }] : [];
  });
}

/** The buttons over the canvas that take a press now. */
export const openButtons = (game: Courseware): HTMLButtonElement[] =>
  [...game.mainBox.querySelectorAll('button')].filter(
    (button) => !button.disabled && !button.closest('[inert]') && button.checkVisibility(),
  );

export const nameOf = (button: HTMLButtonElement): string => button.ariaLabel ?? button.textContent.trim();

/** From now on notes what is asked for and isn't there. */
function missingIn({ cache, load }: Courseware): Set<string> {
  const missing = new Set<string>();
  const note = <Found>(key: string, found: Found) => {
    const media = described.get(key);
    if (key && !found) missing.add(media ? `${key}: ${JSON.stringify(media)}` : key);
    return found;
  };
  const videos = new Set<string>(); // tests don't have their files
  const { picture, clip, bytes } = cache;
  const { binary } = load;
  cache.picture = (key) => note(key, picture.call(cache, key));
  cache.clip = (key) => note(key, clip.call(cache, key));
  cache.bytes = (key) => {
    note(key, videos.has(key));
    return bytes.call(cache, key);
  };
  load.binary = (key, address) => {
    videos.add(key);
    return binary.call(load, key, address);
  };
  return missing;
}

/** A button is also called what it shows. */
const isCalled = (object: DisplayObject, name: string): boolean =>
  namesOf(object).includes(name) ||
  object.children.some((part) => !part.inputEnabled && isCalled(part, name));

/** What a thing is called: its text, its picture, its own name. */
export function namesOf(object: DisplayObject): string[] {
  const names = [object.name];
  if (object instanceof Text) names.unshift(object.text.trim());
  if (object instanceof Sprite) {
    const media = described.get(object.key);
    if (media && 'name' in media) names.unshift(media.name);
    names.push(object.key);
  }
  return names.filter(Boolean);
}
