/**
 * Plays a lesson for `npm run look`, which opens this page, asks for one moment after another and takes a
 * picture of each. The lesson runs on a clock that stands still meanwhile.
 */
import { CoursewareEntry } from '#courseware';
import { usePhoneDouble } from '#device/testing';
import { Child, openObjects } from '#flow/testing';
import { hwPublicJson } from '#framework/public/hwPublicJson';
import { page, type Point, Sprite } from '#stage';
import { pageFiles } from '#stage/files';
import { Screen } from '#stage/screen';
import { chance, drag, objectsOf, SilentDriver, tap, TestClock } from '#stage/testing';
import { lookUp } from '../lookUp';
import { lengthOf } from '../outline';
import { fetchLesson, play } from './host';

/** A moment in which the child can do something. */
export interface Moment {
  /** What was heard since the moment before. */
  heard: string[];
  /** False when nothing was heard since the moment before and the same things are open. */
  isNew: boolean;
  /** What the child does next. */
  act: Act;
  /** Where it touches the screen, and where it drags the thing to, in parts of the screen's width and height. */
  marks: Point[];
}
/** A touch, or a drag when there is a `to`. */
interface Act {
  name: string;
  from: Point;
  to?: Point;
}
/** How a lesson went that nobody looked at. */
interface Run {
  /** Those that had no effect are left out. */
  acts: Act[];
  /** How many of them came before the first mistake. */
  good: number;
  mistakes: number;
  isOver: boolean;
}
export interface Order {
  key: string;
  /** A JSON file, or a module with a lesson as default; else the sample lesson is played. */
  lesson?: string;
  seed: number;
}

const WAYS_OUT = new Set(['toolbarIconPause', ...hwPublicJson.images]);
const VOICE = 'toolbarIconVoice';
/** How long things have to be open until the child acts, in ms. */
const STILL = 500;
/** Between two looks at the stage, in ms. */
const STEP = 100;
/** How long the child listens at most before it acts. */
const PATIENCE = 8000;
const LONGEST = 30 * 60_000;
/** For finding the right answers, in ms of real time. */
const REHEARSAL = 3000;
const MOST_ACTS = 300;

const samples = import.meta.glob<{ default: object }>(
  '../../courseware/{activities,homework}/*/sample-lesson.ts',
);

let isSeen = false;
const { draw } = Screen.prototype;
/** Thousands of frames pass, and few of them are looked at. */
Screen.prototype.draw = function (stage) {
  if (isSeen) draw.call(this, stage);
};

/** Real time passes only while the page waits for files and answers. */
const awaited = new Set<Promise<unknown>>();
async function waitFor<Answer>(work: Promise<Answer>): Promise<Answer> {
  awaited.add(work);
  try {
    return await work;
  } finally {
    awaited.delete(work);
  }
}
const fetchNow = window.fetch.bind(window);
window.fetch = (...request) => waitFor(fetchNow(...request));

/** Files are fetched once for all runs. */
const pictures = new Map<string, Promise<ImageBitmap>>();
const texts = new Map<string, Promise<ArrayBuffer>>();
function kept<File>(
  files: Map<string, Promise<File>>,
  address: string,
  fetch: (address: string) => Promise<File>,
) {
  const file = files.get(address) ?? fetch(address);
  files.set(address, file);
  return file;
}
page.files = {
  picture: (address) =>
    waitFor(kept(pictures, address, pageFiles.picture).then((picture) => createImageBitmap(picture))),
  async bytes(address) {
    if (address.includes('/Video/')) throw new Error('Nobody looks at films');
    return (await waitFor(kept(texts, address, pageFiles.bytes))).slice(0);
  },
};

type Open = ReturnType<typeof openObjects>[number] & { name: string };

/** What rehearsals have taught: drags that did something, by the places where they ended. */
const goals: Point[] = [];

/** One lesson, from its start to its result. */
class Playing {
  readonly #clock = new TestClock();
  readonly #audio = new SilentDriver(this.#clock, (address) => lengthOf(address) ?? 1500);
  readonly #random: () => number;
  readonly #over: Promise<unknown>;
  readonly #child: Child;
  readonly #plan: Act[];
  #isOver = false;
  #heard = 0;
  /** What was open at the last moment. */
  #before = '';

  /** The child follows the plan as far as it leads, then what it hears, then chance. */
  constructor(key: string, lesson: object, seed: number, plan: Act[], renderer: 'webgl' | 'none') {
    Object.assign(page, { clock: this.#clock, audio: this.#audio, random: chance(1), renderer });
    usePhoneDouble({ clock: this.#clock });
    this.#random = chance(seed);
    this.#plan = [...plan];
    this.#over = play(key, structuredClone(lesson)).finally(() => (this.#isOver = true));
    this.#over.catch(() => {}); // told by `next`
    const game = window.nowCourseware;
    if (!game) throw new Error(`${key} draws nothing.`);
    this.#child = new Child(game, this.#clock, this.#audio, [], () => this.#isOver);
  }

  get isOver(): boolean {
    return this.#isOver;
  }

  /** As far as the lesson counts them, or sounds like it. */
  get mistakes(): number {
    const { game, heard } = this.#child;
    const counted = game.buriedPointData?.qusitionList ?? [];
    const buzzes = heard.filter((sound) => /wrong/i.test(sound)).length;
    return counted.reduce((sum, { errCount }) => sum + errCount, buzzes);
  }

  /** Waits until the child can do something and has listened. Nothing when the lesson is over. */
  async next(): Promise<Omit<Moment, 'marks'> | undefined> {
    await Promise.race([this.#child.game.ready, this.#over]);
    let open = 0;
    for (let waited = 0; !this.#isOver && this.#clock.now() < LONGEST; waited += STEP) {
      await this.#clock.advance(STEP);
      while (awaited.size) await new Promise((resolve) => setTimeout(resolve, 2));
      if (this.#isOver) break;
      const things = this.#open();
      const isVoiceAlone = things.every(({ name }) => name === VOICE);
      open = things.length && (!isVoiceAlone || waited > 2 * PATIENCE) ? open + STEP : 0;
      if (open < STILL || (this.#isSpoken() && open < PATIENCE)) continue;

      const heard = this.#child.heard.slice(this.#heard);
      this.#heard += heard.length;
      const before = this.#before;
      this.#before = things
        .map(({ name }) => name)
        .toSorted()
        .join(); // what is touched may come to the front
      const isNew = heard.length > 0 || this.#before !== before;
      return { heard, act: this.#choose(things), isNew };
    }
    if (this.#isOver) await this.#over;
    return undefined; // also when the child has tried for too long
  }

  act({ from, to }: Act): void {
    const { game } = this.#child;
    if (to) drag(game, from, to);
    else tap(game, from.x, from.y);
  }

  /** Draws what is there now. */
  async show(): Promise<void> {
    isSeen = true;
    await this.#clock.advance(20);
    isSeen = false;
  }

  /** Where a point of the stage is seen, in parts of the screen. */
  onScreen({ x, y }: Point): Point {
    const { game } = this.#child;
    const stage = game.mainBox.getBoundingClientRect();
    return {
      x: (stage.x + (x * stage.width) / game.width) / innerWidth,
      y: (stage.y + (y * stage.height) / game.height) / innerHeight,
    };
  }

  leave(): void {
    if (!this.#isOver) window.exitCourse?.exit();
  }

  #open(): Open[] {
    const names = this.#child.open;
    return openObjects(this.#child.game)
      .map((thing, i) => ({ ...thing, name: names[i] }))
      .filter(({ object }) => !(object instanceof Sprite && WAYS_OUT.has(object.key)));
  }

  #isSpoken(): boolean {
    return this.#audio.sounding.some((address) => lookUp(address)?.media.kind !== 'effect');
  }

  #choose(things: Open[]): Act {
    const [planned] = this.#plan;
    if (planned && things.some(({ name }) => name === planned.name)) {
      this.#plan.shift();
      return planned;
    }
    const others = things.filter(({ name }) => name !== VOICE);
    const able = others.length && this.#random() < 0.97 ? others : things;
    const said = this.#child.heard.slice(-4).join(' ').toLowerCase();
    const named = able.filter(({ name }) => name && said.includes(name.toLowerCase()));
    const { object, point, name } = this.#one(named.length && this.#random() < 0.8 ? named : able);
    return { name, from: point, to: object.drag ? this.#goal() : undefined };
  }

  /** Where drags ended that did something, else the middle of a thing that is not as large as the stage. */
  #goal(): Point {
    if (goals.length && this.#random() < 0.7) return this.#one(goals);
    const places = [...objectsOf(this.#child.game)]
      .map((thing) => thing.getBounds())
      .filter(({ width }) => width && width < 400);
    const { x, y, width, height } = this.#one(places);
    return { x: x + width / 2, y: y + height / 2 };
  }

  #one<Thing>(list: Thing[]): Thing {
    return list[Math.floor(this.#random() * list.length)];
  }
}

/** Plays without a picture. */
async function rehearse(key: string, lesson: object, seed: number, plan: Act[]): Promise<Run> {
  const playing = new Playing(key, lesson, seed, plan, 'none');
  const run: Run = { acts: [], good: 0, mistakes: 0, isOver: false };
  for (let count = 0; count < MOST_ACTS; count++) {
    const moment = await playing.next();
    if (!moment) break;
    const last = run.acts.at(-1);
    if (!moment.isNew) run.acts.pop();
    else if (last?.to) goals.push(last.to);
    run.mistakes = playing.mistakes;
    if (!run.mistakes) run.good = run.acts.length;
    playing.act(moment.act);
    run.acts.push(moment.act);
  }
  run.isOver = playing.isOver;
  playing.leave();
  return run;
}

const isBetter = (a: Run, b: Run) =>
  a.isOver !== b.isOver
    ? a.isOver
    : a.mistakes !== b.mistakes
      ? a.mistakes < b.mistakes
      : a.acts.length < b.acts.length;

/** Plays again and again, each time from a little before the first mistake, until there is none or time is up. */
async function findAnswers(key: string, lesson: object, seed: number): Promise<Act[]> {
  let best = await rehearse(key, lesson, seed, []);
  const end = performance.now() + REHEARSAL;
  let runs = 1;
  for (; (best.mistakes || !best.isOver) && performance.now() < end; runs++) {
    const plan = best.acts.slice(0, Math.max(0, best.good - (runs % 3)));
    const run = await rehearse(key, lesson, seed + runs, plan);
    if (isBetter(run, best)) best = run;
  }
  console.log(`${runs} rehearsals: ${best.mistakes} mistakes, ${best.acts.length} acts`);
  return best.acts;
}

let playing: Playing;

async function lessonOf({ key, lesson }: Order): Promise<object> {
  if (lesson?.endsWith('.json')) return fetchLesson(lesson);
  if (lesson) return (await import(/* @vite-ignore */ lesson)).default;
  const file = Object.keys(samples).find(
    (path) => path.split('/').at(-2)?.replaceAll('-', '').toLowerCase() === key,
  );
  if (!file) throw new Error(`${key} has no sample lesson.`);
  return (await samples[file]()).default;
}

const look = {
  async start(order: Order): Promise<void> {
    const { key, seed } = order;
    if (!(await CoursewareEntry.load(key))) throw new Error(`There is no activity "${key}".`);
    const lesson = await lessonOf(order);
    const plan = await findAnswers(key, lesson, seed);
    playing = new Playing(key, lesson, seed, plan, 'webgl');
  },
  /** The next moment, drawn. */
  async next(): Promise<Moment | undefined> {
    const moment = await playing.next();
    if (!moment) return undefined;
    if (moment.isNew) await playing.show();
    const { from, to } = moment.act;
    return { ...moment, marks: [from, ...(to ? [to] : [])].map((point) => playing.onScreen(point)) };
  },
  act: (act: Act): void => playing.act(act),
};
declare global {
  interface Window {
    look: typeof look;
  }
}
window.look = look;
