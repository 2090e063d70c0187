/**
 * Plays a lesson for `npm run look`, which opens this page, asks for one moment after another and takes a
 * picture of each. The lesson runs on a clock that stands still meanwhile.
 */
import { CoursewareEntry } from '#courseware';
import { usePhoneDouble } from '#device/testing';
import { awaitedBy } from '#flow/awaited';
import { Child, openObjects } from '#flow/testing';
import { hwPublicJson } from '#framework/public/hwPublicJson';
import { DisplayObject, page, type Point, type Signal, Sprite } from '#stage';
import { type Files, pageFiles } from '#stage/files';
import { Screen } from '#stage/screen';
import { chance, drag, objectsOf, SilentDriver, tap, TestClock, testFiles } from '#stage/testing';
import { lookUp } from '../lookUp';
import { lengthOf, sizeOf, textOf } from '../outline';
import {
  type Act,
  type Done,
  Guesser,
  isAsking,
  nameOf,
  type Open,
  textsIn,
  thingOf,
  View,
  VOICE,
} from './guess';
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
/** How a lesson went that nobody looked at. */
interface Run {
  acts: Done[];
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
/** How long things have to be open until the child acts, in ms. */
const STILL = 500;
/** Between two looks at the stage, in ms. */
const STEP = 100;
/** How long the child listens at most before it acts. */
const PATIENCE = 8000;
const LONGEST = 30 * 60_000;
/** For finding the right answers, in ms of real time; until the end was reached once, three times that. */
const REHEARSAL = 3000;
const MOST_ACTS = 300;
/** Frames a second while nobody looks. */
const COARSE = 20;

/** What a child hears after a wrong answer. */
const MISTAKE = /wrong|incorrect|try again|oops|^no\b/i;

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
const seenFiles: Files = {
  picture: (address) =>
    waitFor(kept(pictures, address, pageFiles.picture).then((picture) => createImageBitmap(picture))),
  async bytes(address) {
    if (address.includes('/Video/')) throw new Error('Nobody looks at films');
    return (await waitFor(kept(texts, address, pageFiles.bytes))).slice(0);
  },
};
/** Without a picture the size of files is enough. */
const unseenFiles = testFiles(textOf, sizeOf);

/** Knows what rehearsals have taught. */
let guesser: Guesser;

/** One lesson, from its start to its result. */
class Playing {
  readonly #clock: TestClock;
  readonly #audio: SilentDriver;
  readonly #random: () => number;
  readonly #over: Promise<unknown>;
  readonly #child: Child;
  readonly #view: View;
  readonly acts: Done[] = [];
  #isOver = false;
  #heard = 0;
  #mistakes = 0;
  #wasAsked = false;
  #last?: Done;
  /** What was open at the last moment. */
  #before = '';

  constructor(key: string, lesson: object, seed: number, isSeen: boolean) {
    this.#clock = new TestClock(isSeen ? 60 : COARSE);
    this.#audio = new SilentDriver(this.#clock, (address) => lengthOf(address) ?? 1500);
    const renderer = isSeen ? 'webgl' : 'none';
    const files = isSeen ? seenFiles : unseenFiles;
    Object.assign(page, { clock: this.#clock, audio: this.#audio, random: chance(1), renderer, files });
    usePhoneDouble({ clock: this.#clock });
    this.#random = chance(seed);
    this.#over = play(key, structuredClone(lesson)).finally(() => (this.#isOver = true));
    this.#over.catch(() => {}); // told by `next`
    const game = window.nowCourseware;
    if (!game) throw new Error(`${key} draws nothing.`);
    this.#child = new Child(game, this.#clock, this.#audio, [], () => this.#isOver);
    this.#view = new View(game.stage);
  }

  get isOver(): boolean {
    return this.#isOver;
  }

  /** As far as the lesson counts them, or sounds like it. */
  get mistakes(): number {
    const { game, heard } = this.#child;
    const counted = game.buriedPointData?.qusitionList ?? [];
    const told = heard.filter((sound) => MISTAKE.test(sound)).length;
    return counted.reduce((sum, { errCount }) => sum + errCount, told);
  }

  /** Waits until the child can do something and has listened. Nothing when the lesson is over. */
  async next(): Promise<Omit<Moment, 'marks'> | undefined> {
    await Promise.race([this.#child.game.ready, this.#over]);
    let open = 0;
    for (let waited = 0; !this.#isOver && this.#clock.now() < LONGEST; waited += STEP) {
      await this.#clock.advance(STEP);
      while (awaited.size) await new Promise((resolve) => setTimeout(resolve, 2));
      if (this.#isOver) break;
      this.#view.look(this.#clock.now());
      open = this.#isOpen(waited > 2 * PATIENCE) ? open + STEP : 0;
      if (open < STILL || (this.#isSpoken() && open < PATIENCE)) continue;
      const things = this.#open();
      if (!things.length) continue;
      const view = this.#view;
      this.#learn(String(view));
      const { acts } = this;
      const heard = this.#child.heard;
      const { game } = this.#child;
      const { act, worth } = guesser.choose({ game, view, things, heard, done: acts, random: this.#random });
      if (worth < 0 && waited < PATIENCE) continue; // there may be more to do soon
      const news = heard.slice(this.#heard);
      this.#heard = heard.length;
      const isNew = news.length > 0 || String(view) !== this.#before;
      this.#before = String(view);
      return { heard: news, act, isNew };
    }
    this.#learn('');
    if (this.#isOver) await this.#over;
    return undefined; // also when the child has tried for too long
  }

  act(act: Act): void {
    const { game } = this.#child;
    const { from, to } = act;
    const touched = game.stage.pressedAt(from.x, from.y);
    this.#last = { ...act, thing: thingOf(touched), view: this.#before };
    this.acts.push(this.#last);
    this.#wasAsked = isAsking(game);
    this.#view.touch();
    const before = this.#view.all;
    if (to) drag(game, from, to);
    else tap(game, from.x, from.y);
    if (this.#view.all === before) guesser.touched(touched, act.name);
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

  async leave(): Promise<void> {
    if (!this.#isOver) window.exitCourse?.exit();
    await this.#over;
  }

  /** What the last act has brought. */
  #learn(view: string): void {
    const last = this.#last;
    this.#last = undefined;
    if (!last) return;
    if (this.#wasAsked && !isAsking(this.#child.game)) guesser.confirms(last.name);
    const { mistakes } = this;
    const isBack = this.acts.some((act) => act.view === view);
    guesser.learn(last, mistakes > this.#mistakes ? 'wrong' : isBack ? 'idle' : 'good');
    this.#mistakes = mistakes;
  }

  /** Whether there may be something to touch: the voice button alone only after a long while. */
  #isOpen(isVoiceEnough: boolean): boolean {
    for (const object of objectsOf(this.#child.game))
      if (
        object.inputEnabled &&
        object.visible &&
        !isWayOut(object) &&
        isHeard(object) &&
        (isVoiceEnough || !isVoice(object))
      )
        return true;
    return false;
  }

  #open(): Open[] {
    const { game } = this.#child;
    const edge = { object: game.stage, name: 'the next page', ...swipeOf(game) };
    return openObjects(game)
      .filter(({ object }) => !isWayOut(object) && isHeard(object))
      .map((thing): Omit<Open, 'id'> => ({ ...thing, name: nameOf(thing.object) }))
      .concat(awaitedBy(game).some(({ swipe }) => swipe?.()) ? edge : [])
      .map((thing, i, all) => {
        const alike = all.slice(0, i).filter(({ name }) => name === thing.name);
        return { ...thing, id: `${thing.name} ${alike.length}` };
      });
  }

  #isSpoken(): boolean {
    return this.#audio.sounding.some((address) => lookUp(address)?.media.kind !== 'effect');
  }
}

/** Whether a touch means anything to the activity. */
const isHeard = ({ drag, events }: DisplayObject) =>
  Boolean(drag) || Object.values(events).some((event: Signal) => event.isHeard);

/** Beside the way out. */
const swipeOf = ({ width, height }: Child['game']) => ({
  point: { x: 0.8 * width, y: height - 8 },
  to: { x: 0.1 * width, y: height - 8 },
});

const isWayOut = (object: DisplayObject) => object instanceof Sprite && WAYS_OUT.has(object.key);
const isVoice = (object: DisplayObject) => object instanceof Sprite && object.key === VOICE;

/** Plays without a picture. */
async function rehearse(key: string, lesson: object, seed: number): Promise<Run> {
  const playing = new Playing(key, lesson, seed, false);
  for (let count = 0; count < MOST_ACTS; count++) {
    const moment = await playing.next();
    if (!moment) break;
    playing.act(moment.act);
  }
  const { acts, mistakes, isOver } = playing;
  await playing.leave();
  return { acts, mistakes, isOver };
}

const isBetter = (a: Run, b: Run) =>
  a.isOver !== b.isOver
    ? a.isOver
    : a.mistakes !== b.mistakes
      ? a.mistakes < b.mistakes
      : a.acts.length < b.acts.length;

/** Plays again and again until there is no mistake, or time is up. */
async function findAnswers(key: string, lesson: object, seed: number): Promise<void> {
  const begin = performance.now();
  guesser = new Guesser([...new Set(textsIn(lesson))]);
  let best = await rehearse(key, lesson, seed);
  let runs = 1;
  const isTime = () => performance.now() - begin < (best.isOver ? REHEARSAL : 3 * REHEARSAL);
  for (; (best.mistakes || !best.isOver) && isTime(); runs++) {
    const run = await rehearse(key, lesson, seed + runs);
    if (isBetter(run, best)) best = run;
    guesser.follow(best.acts);
  }
  console.log(`${runs} rehearsals: ${best.mistakes} mistakes, ${best.acts.length} acts`);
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
    await findAnswers(key, lesson, seed);
    playing = new Playing(key, lesson, seed, true);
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
  isOver: (): boolean => playing.isOver,
};
declare global {
  interface Window {
    look: typeof look;
  }
}
window.look = look;
