import type { Clock } from './clock';
import { Factory } from './factory';
import { Group } from './group';
import { Input } from './input';
import { Cache, Loader } from './loader';
import { page, type Page } from './page';
import type { View } from './renderer';
import { Screen } from './screen';
import { type SoundDriver, SoundManager } from './sound';
import { STEP, Time } from './time';
import { Tweens } from './tween';

/** A part of a game with a world of its own. */
export interface State {
  /** Asks for the files that the others need. */
  preload?(): void;
  /** Called once the files have come. */
  create?(): void;
  /** Called 60 times a second. */
  update?(): void;
  /** Called after each picture. */
  render?(): void;
  /** Called before the next state begins, and when the game ends. */
  shutdown?(): void;
}

export interface GameOptions {
  width?: number;
  height?: number;
  /** Receives the canvas; else the page's body does. */
  parent?: HTMLElement | null;
  transparent?: boolean;
  renderer?: Page['renderer'];
  /** Whether WebGL as this device has it is the better choice; else the canvas is taken. */
  serves?: View['serves'];
  clock?: Clock;
  audio?: SoundDriver;
  /** What `add` makes its objects with. */
  factory?: typeof Factory;
  /** Where the game begins. */
  state?: State;
}

/** After a gap, such as a phone call, no more steps than this are made up for. */
const MOST_STEPS = 5;

/** Games of this width are stretched over the whole screen. */
const WIDE = 1180;

/** More pixels can't be told apart, and cost as much again. */
const SHARPEST = 2;

/** Pixels of the screen for one of a game that fills it, whichever way the phone is held. */
function sharpness({ width, height }: { width: number; height: number }): number {
  const long = Math.max(window.innerWidth, window.innerHeight);
  const short = Math.min(window.innerWidth, window.innerHeight);
  const scale = Math.min(long / width, short / height) * window.devicePixelRatio;
  return Math.min(SHARPEST, Math.max(1, scale));
}

/** A game on a canvas of its own. It begins when the code that made it has run to its end. */
export class Game {
  readonly width: number;
  readonly height: number;
  /** Pixels of the canvas for one of the game. */
  readonly resolution: number;
  readonly clock: Clock;
  readonly time = new Time();
  readonly cache = new Cache();
  readonly load: Loader;
  readonly sound: SoundManager;
  readonly input: Input;
  readonly add: Factory;
  /** All that is seen. What stands here, beside the world, outlasts the states. */
  readonly stage: Group;
  readonly world: Group;
  /** Resolves when the first state has been created. */
  readonly ready: Promise<void>;

  #audio: SoundDriver;
  #tweens = new Tweens(this.time);
  #parent: HTMLElement;
  #screen: Screen | null = null;
  #open = Promise.resolve();
  #appear = () => {};
  #fitAgain = () => {};
  #end = new AbortController();
  /** To the canvas. */
  #listening = new AbortController();
  #states = new Map<string, State>();
  #state: State | null = null;
  #next: State | null = null;
  #paused = false;
  #frame = 0;
  #last = 0;
  #lag = 0;

  constructor(options: GameOptions = {}) {
    this.width = options.width ?? 800;
    this.height = options.height ?? 600;
    this.clock = options.clock ?? page.clock;
    this.#audio = options.audio ?? page.audio;
    this.#parent = options.parent ?? document.body;
    this.resolution = page.resolution === 'screen' ? sharpness(this) : page.resolution;
    this.load = new Loader(this.cache, page.files, this.#audio);
    this.sound = new SoundManager(this.cache, this.clock);
    this.stage = new Group(this);
    this.world = this.stage.add(new Group(this));
    this.input = new Input(this.stage);
    this.add = new (options.factory ?? Factory)(this, this.#tweens);
    this.ready = this.#boot(options);
  }

  /** Holds steps, waits, tweens and sounds. */
  get paused(): boolean {
    return this.#paused;
  }
  set paused(paused: boolean) {
    if (paused === this.#paused) return;
    this.#paused = paused;
    if (paused) this.sound.pauseAll();
    else this.sound.resumeAll();
  }

  addState(key: string, state: State): void {
    this.#states.set(key, state);
  }

  /** Leaves the present state, empties the world and begins another state; resolves when that is created. */
  async start(key: string): Promise<void> {
    const state = this.#states.get(key);
    if (!state) throw new Error(`No state ${key}`);
    await this.#enter(state);
  }

  /**
   * Centres the canvas and makes it as large as its place allows; an overlay of the same size follows it.
   * Returns the scale of the overlay.
   */
  fit(overlay?: HTMLElement): number {
    const isPage = this.#parent === document.body;
    const width = isPage ? window.innerWidth : this.#parent.clientWidth;
    const height = isPage ? window.innerHeight : this.#parent.clientHeight;
    const scale = width / height > 4 / 3 ? height / this.height : width / this.width;
    const ownScale = this.width === WIDE ? `${width / this.width}, ${height / this.height}` : scale;
    const place = (element: HTMLElement, size: number | string) =>
      Object.assign(element.style, {
        position: isPage ? 'fixed' : 'absolute',
        left: '50%',
        top: '50%',
        transform: `translate(-50%, -50%) scale(${size})`,
      });
    this.#fitAgain = () => void this.fit(overlay);
    if (this.#screen) place(this.#screen.canvas, ownScale);
    if (overlay) place(overlay, scale);
    return scale;
  }

  /** Ends the game and frees all that it holds. */
  destroy(): void {
    if (this.#end.signal.aborted) return;
    this.#end.abort();
    this.#listening.abort();
    this.clock.cancelFrame(this.#frame);
    this.#state?.shutdown?.();
    this.#state = null;
    this.#tweens.stopAll();
    this.sound.destroy();
    this.stage.destroy();
    this.cache.destroy();
    this.#screen?.destroy();
    this.#screen = null;
  }

  async #boot(options: GameOptions): Promise<void> {
    await Promise.resolve(); // a game made by a subclass has its own fields only now
    if (this.#end.signal.aborted) return;
    this.#open = this.#openCanvas(options);
    try {
      await (options.state ? this.#enter(options.state) : this.#open);
    } finally {
      this.#run(); // also when the first state has failed: the child has to be able to leave
    }
  }

  #run(): void {
    if (this.#end.signal.aborted) return;
    this.#appear();
    this.#draw();
    this.#last = this.clock.now();
    this.#frame = this.clock.frame(this.#loop);
  }

  /** The first state loads its files meanwhile. */
  async #openCanvas({ renderer = page.renderer, transparent = false, serves }: GameOptions): Promise<void> {
    if (renderer === 'none') return;
    const { width, height, resolution } = this;
    const { signal } = this.#end;
    const place = document.createComment('game'); // what comes to the page from now on lies over the canvas
    this.#parent.append(place);
    signal.addEventListener('abort', () => place.remove());
    const view = { width, height, resolution, transparent, serves };
    const screen = await Screen.open(renderer, view, (canvas) => {
      canvas.style.touchAction = 'none'; // a finger drags things, not the page
      this.#listening.abort();
      this.#listening = new AbortController();
      this.input.listen(canvas, this, this.#listening.signal);
    });
    if (signal.aborted) {
      screen.destroy();
      return;
    }
    this.#appear = () => place.replaceWith(screen.canvas); // an empty canvas would cost as much as a picture
    this.#screen = screen;
    this.#fitAgain();
    const unlock = () => this.#audio.unlock();
    window.addEventListener('pointerdown', unlock, { signal, capture: true });
    window.addEventListener('pointerup', unlock, { signal, capture: true });
  }

  async #enter(state: State): Promise<void> {
    this.#state?.shutdown?.();
    this.#state = null;
    this.#next = state;
    this.world.clean();
    state.preload?.();
    await Promise.all([this.load.finished(), this.#open]);
    if (this.#next !== state || this.#end.signal.aborted) return;
    this.#state = state;
    state.create?.();
  }

  #loop = (): void => {
    this.#frame = this.clock.frame(this.#loop); // first, so that an error in a step does not end the game
    const now = this.clock.now();
    this.#lag += now - this.#last;
    this.#last = now;
    const steps = Math.round(this.#lag / STEP); // rounded, so that a screen of 60 Hz makes one step a frame
    this.#lag -= steps * STEP;
    if (!steps) return;
    for (let i = Math.min(steps, MOST_STEPS); i > 0 && !this.#end.signal.aborted; i--) this.#step();
    this.#draw();
    this.#state?.render?.();
  };

  #draw(): void {
    this.#screen?.draw(this.stage);
  }

  #step(): void {
    if (this.#paused) return;
    this.time.step();
    this.#tweens.step();
    this.input.step();
    this.#state?.update?.();
  }
}
