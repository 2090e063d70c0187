import { DisplayObject, type Pointer } from '#stage';
import type { SpriteNew } from '../framework/core/bitmapFilter';
import type { Courseware, SoundEntry, SpriteLook } from '../framework/core/Courseware';
import { Timer } from '../framework/core/Timer';
import { TextureFlasher } from '../framework/plugins/TextureFlasher';
import type { Toolbar } from '../framework/plugins/Toolbar';
import { type Change, type ImageEntry, isChange, type Light, type Lit } from './lights';

/** What is said; nothing is over at once. */
export type Sounds = SoundEntry | (SoundEntry | undefined)[] | undefined;

/** What is offered: one object, several that count as one (the words of a sentence), or a record with its sprite. */
export type Pressable = DisplayObject | readonly DisplayObject[] | { readonly sprite: DisplayObject };

export interface Press<S> {
  /** What counts: the press itself, the finger's leaving anywhere, or its leaving above the object ("press"). */
  on?: 'press' | 'release' | 'over';
  /** Gives the object its pressed look; what `press` owns goes when the finger lifts. */
  held?(object: S, press: Step): void;
}

/**
 * A part of what happens in an activity. It owns all that is started with it: sounds, waits, movements, open
 * input, lights. When it ends, they end, and no line that waits in it goes on. It ends when its work is done,
 * or with the step around it.
 */
export class Step {
  readonly game: Courseware;
  readonly #stops = new Set<() => void>();
  readonly #end = new AbortController();

  constructor(game: Courseware) {
    this.game = game;
  }

  get over(): boolean {
    return this.#end.signal.aborted;
  }

  /** Aborted when the step ends: for sounds, listeners of the page, requests. */
  get signal(): AbortSignal {
    return this.#end.signal;
  }

  /** Ends it before its work is done. */
  end(): void {
    if (this.over) return;
    this.#end.abort();
    for (const stop of [...this.#stops].toReversed()) {
      try {
        stop();
      } catch (error) {
        reportError(error); // the others have to end all the same
      }
    }
    this.#stops.clear();
  }

  /** A smaller step that somebody else ends. */
  inner(): Step {
    const inner = new Step(this.game);
    const forget = this.atEnd(() => inner.end());
    inner.atEnd(forget);
    return inner;
  }

  /** Does something in a smaller step. */
  run<T>(work: (inner: Step) => Promise<T> | T): Promise<T> {
    if (this.over) return new Promise(() => {});
    const inner = this.inner();
    const done = async () => {
      try {
        return await work(inner);
      } finally {
        inner.end();
      }
    };
    return this.until(done());
  }

  /** The same on an empty world; the toolbar stays. */
  screen<T>(work: (inner: Step) => Promise<T> | T): Promise<T> {
    return this.run((inner) => {
      this.game.util.destroyAll();
      return work(inner);
    });
  }

  /** Does things side by side; the first one done ends the others. */
  first<T>(...works: ((inner: Step) => Promise<T>)[]): Promise<T> {
    return this.run((race) => Promise.race(works.map((work) => race.run(work))));
  }

  /** Ties any other promise to this step. */
  until<T>(work: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      work.then(
        (value) => this.over || resolve(value),
        (error) => this.over || reject(error),
      );
    });
  }

  /** Destroyed with the step. */
  own<T extends { destroy(): void }>(thing: T): T {
    this.atEnd(() => thing.destroy());
    return thing;
  }

  /** A sprite that goes with the step. */
  sprite(x: number, y: number, look: ImageEntry, how?: SpriteLook): SpriteNew {
    return this.own(this.game.createSprite(x, y, look, how));
  }

  /** Done when the step ends; the function that it returns takes it back. */
  atEnd(stop: () => void): () => void {
    if (this.over) stop();
    else this.#stops.add(stop);
    return () => void this.#stops.delete(stop);
  }

  /** True when it was heard to its end, false when something else was said before that. */
  say(
    sounds: Sounds,
    { lit = [], drop = false }: { lit?: readonly Lit[]; drop?: boolean } = {},
  ): Promise<boolean> {
    const list = soundsOf(sounds);
    if (this.over) return new Promise(() => {});
    if (!list.length) return this.until(Promise.resolve(true));
    const speaking = this.inner();
    let change: ((sound: string) => void) | undefined;
    const heard = this.game.playMultiPromiseObject(list, {
      invokePendingPromise: !drop,
      signal: this.signal,
      begins: (sound) => {
        change ??= speaking.lightInTurn(lit); // what was cut has put its lights out by now
        change(sound);
      },
      over: () => speaking.end(),
    });
    return this.until(heard.then((sound) => sound !== undefined));
  }

  /** Shines until the step ends. */
  light(lit: Exclude<Lit, Change>): void {
    const light = typeof lit === 'string' ? buttonLight(this.game, lit) : lit;
    if (this.over || !light) return;
    light.start();
    this.atEnd(() => light.stop());
  }

  /** Lights a list, from change to change. It has to be told of each sound that begins. */
  lightInTurn(lits: readonly Lit[]): (sound: string) => void {
    const place = lits.findIndex(isChange);
    const change = lits[place];
    const shining = this.inner();
    for (const lit of change === undefined ? lits : lits.slice(0, place))
      if (!isChange(lit)) shining.light(lit);
    if (change === undefined || !isChange(change)) return () => {};

    let next: ((sound: string) => void) | undefined;
    const goOn = () => {
      shining.end();
      next = this.lightInTurn(lits.slice(place + 1));
    };
    if (typeof change === 'number') void shining.wait(change).then(goOn);
    return (sound) => {
      if (next) next(sound);
      else if (typeof change !== 'number' && keyOf(change.with) === sound) goOn();
    };
  }

  /** In real time. */
  wait(ms: number): Promise<void> {
    return this.run(
      (waiting) =>
        new Promise<void>((resolve) => {
          const { clock } = this.game;
          const wait = clock.timeout(resolve, ms);
          waiting.atEnd(() => clock.clearTimeout(wait));
        }),
    );
  }

  /** Does something again and again, every so many milliseconds of real time. */
  every(ms: number, act: () => unknown): void {
    const timer = new Timer(this.game, { duration: ms, autoStart: true }, act);
    this.atEnd(() => timer.destroy());
  }

  /** Does something in each frame of the game. */
  eachFrame(act: () => void): void {
    const { logicLoop } = this.game;
    const key = Symbol('step');
    logicLoop.add(act, key);
    this.atEnd(() => logicLoop.remove(key));
  }

  /** Moves or changes something evenly, in the game's own time. */
  move(target: object, to: object, ms: number, ease?: (k: number) => number): Promise<void> {
    return this.run(
      (moving) =>
        new Promise<void>((resolve) => {
          const tween = this.game.add.tween(target).to(to, ms, ease);
          tween.onComplete.addOnce(() => resolve());
          tween.start();
          moving.atEnd(() => tween.stop());
        }),
    );
  }

  /** Opens objects for one press and tells which one it was. */
  pressed<S extends Pressable>(objects: readonly S[], how: Press<S> = {}): Promise<S> {
    return this.run((open) => new Promise<S>((resolve) => this.#open(open, objects, how, resolve)));
  }

  /** For what can be pressed beside the task: speakers, pictures that say their word. A press ends the one before it. */
  whenPressed<S extends Pressable>(
    objects: readonly S[],
    act: (object: S, press: Step) => unknown,
    how: Press<S> = {},
  ): void {
    let last: Step | undefined;
    this.#open(this, objects, how, (object) => {
      last?.end();
      const press = this.inner();
      last = press;
      void this.until(Promise.resolve(act(object, press)).finally(() => press.end()));
    });
  }

  /** Objects take presses until `open` ends. A press may outlast it: its look belongs to this step. */
  #open<S extends Pressable>(
    open: Step,
    objects: readonly S[],
    { on = 'press', held }: Press<S>,
    act: (object: S) => void,
  ): void {
    if (open.over) return;
    const parts = objects.flatMap((object) => partsOf(object).map((part) => ({ object, part })));
    for (const { object, part } of parts) {
      const down = () => {
        if (held) {
          const press = this.inner();
          held(object, press);
          part.events.onInputUp.addOnce(() => press.end());
        }
        if (on === 'press') act(object);
      };
      const up = (_: unknown, _pointer: Pointer, isOver: boolean) => {
        if (on === 'release' || (on === 'over' && isOver)) act(object);
      };
      part.inputEnabled = true;
      part.events.onInputDown.add(down);
      part.events.onInputUp.add(up);
      open.atEnd(() => {
        part.inputEnabled = false;
        part.events.onInputDown.remove(down);
        part.events.onInputUp.remove(up);
      });
    }
  }
}

export const soundsOf = (sounds: Sounds): SoundEntry[] =>
  [sounds].flat().filter((sound) => sound !== undefined);

/** The key of a sound. */
const keyOf = (sound: SoundEntry): string => (typeof sound === 'string' ? sound : sound.sound);

/** The objects of which something that can be pressed consists. */
export function partsOf(thing: Pressable): readonly DisplayObject[] {
  if (thing instanceof DisplayObject) return [thing];
  return 'sprite' in thing ? [thing.sprite] : thing;
}

const BUTTONS = {
  voice: 'soundBtn',
  replay: 'replayBtn',
  next: 'nextBtn',
  exit: 'exitBtn',
} as const satisfies Record<string, keyof Toolbar>;

/** A button of the toolbar that flashes; nothing when the toolbar has none of this name. */
function buttonLight(game: Courseware, name: keyof typeof BUTTONS): Light | undefined {
  const button = game.toolbar[BUTTONS[name]];
  if (!button) return undefined;
  const plain = button.key.replace('Flasher', ''); // it may be pressed now
  return new TextureFlasher(game, button, [plain, `${plain}Flasher`], { duration: 300 });
}
