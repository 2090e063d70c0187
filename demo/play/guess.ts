import { awaitedBy } from '#flow/awaited';
import { partsOf, type Pressable, Step } from '#flow/step';
import { namesOf } from '#flow/testing';
import type { Courseware } from '#framework/core/Courseware';
import { decodeText } from '#framework/util/escapes';
import { DisplayObject, type Point, Sprite, Text } from '#stage';
import { objectsOf } from '#stage/testing';

/** A touch, or a drag when there is a `to`. */
export interface Act {
  name: string;
  /** Tells things of the same name apart. */
  id: string;
  from: Point;
  to?: Point;
}
/** Something that takes touches. */
export interface Open {
  object: DisplayObject;
  point: Point;
  /** Where a swipe ends. */
  to?: Point;
  name: string;
  id: string;
}
/** What was done, and what the stage looked like. */
export interface Done extends Act {
  view: string;
  thing?: unknown;
}

export const VOICE = 'toolbarIconVoice';
/** How long something has to look the same to be at rest, in ms. */
const REST = 700;

/** What the stage looks like, apart from all that moves or flashes by itself. */
export class View {
  #looks = new Map<DisplayObject, { look: string; since: number }>();
  /** How often things changed though nobody had touched anything. */
  #fidgets = new WeakMap<DisplayObject, number>();
  #now = 0;
  #touched = 0;

  constructor(private stage: DisplayObject) {}

  /** To be called every now and then. */
  look(now: number): void {
    const before = this.#looks;
    this.#looks = new Map();
    this.#now = now;
    for (const object of seenIn(this.stage)) {
      const look = lookOf(object);
      const known = before.get(object);
      const isSame = !known || known.look === look;
      this.#looks.set(object, isSame ? (known ?? { look, since: -REST }) : { look, since: now });
      if (!isSame && now - this.#touched > REST)
        this.#fidgets.set(object, (this.#fidgets.get(object) ?? 0) + 1);
    }
  }

  /** All that can be seen at this moment. */
  get all(): string {
    return [...seenIn(this.stage)].map(lookOf).join('\n');
  }

  touch(): void {
    this.#touched = this.#now;
  }

  isRestless(object: DisplayObject): boolean {
    const seen = this.#looks.get(object);
    return seen !== undefined && this.#now - seen.since < REST;
  }

  toString(): string {
    return [...this.#looks]
      .filter(([object]) => !this.isRestless(object))
      .map(([object, { look }]) => ((this.#fidgets.get(object) ?? 0) < 2 ? look : look.replace(/ @.*/, '')))
      .toSorted() // what is touched may come to the front
      .join('\n');
  }
}

function* seenIn(object: DisplayObject): Generator<DisplayObject> {
  if (!object.visible || !object.alpha) return;
  yield object;
  for (const child of object.children) yield* seenIn(child);
}

function lookOf(object: DisplayObject): string {
  const place = object.inputEnabled ? ` @${Math.round(object.x / 4)} ${Math.round(object.y / 4)}` : '';
  if (object instanceof Text) return `${object.text} ${object.fill}${place}`;
  return object instanceof Sprite ? `${object.key} ${object.tint}${place}` : place;
}

interface Offer {
  thing: Pressable;
  /** What could be pressed instead. */
  among: readonly Pressable[];
  /** The activity goes on with its press. */
  isAwaited: boolean;
}
/** What steps have opened, by the objects that are touched. */
const offers = new WeakMap<DisplayObject, Offer>();
function noteOffers(name: 'pressed' | 'whenPressed'): void {
  const open = Step.prototype[name] as (...args: unknown[]) => unknown;
  const noting = function (this: Step, things: readonly Pressable[], ...how: unknown[]) {
    for (const thing of things)
      for (const part of partsOf(thing))
        offers.set(part, { thing, among: things, isAwaited: name === 'pressed' });
    return open.call(this, things, ...how);
  };
  Object.assign(Step.prototype, { [name]: noting });
}
noteOffers('pressed');
noteOffers('whenPressed');

/** What an activity knows a thing by. */
export const thingOf = (object: DisplayObject | null): unknown =>
  (object && offers.get(object)?.thing) ?? object;

export const isAsking = (game: Courseware): boolean => awaitedBy(game).some(({ isRight }) => isRight);

/** Asks the open question about an answer. It may expect one of another kind. */
function judge(game: Courseware, answer?: unknown): boolean {
  const question = awaitedBy(game).findLast(({ isRight }) => isRight);
  try {
    return Boolean(question?.isRight?.(answer as never));
  } catch {
    return false;
  }
}

const MOST_ORDERS = 20_000;
type Placed = (Pressable | undefined)[];
/** The right orders that were found. */
const orders = new WeakMap<Placed, Placed>();

/** Finds the order of pieces that a question takes as right: one that spells a text of the lesson, or any other. */
function orderOf(
  game: Courseware,
  placed: Placed,
  items: readonly Pressable[],
  texts: readonly string[],
): Placed {
  const now = [...placed];
  const put = (pieces: Placed) => pieces.forEach((piece, i) => (placed[i] = piece));
  const isRight = () => judge(game) || judge(game, placed);
  let found: Placed = [];
  for (const text of texts) {
    const left = new Set(items);
    const spelt: Pressable[] = [];
    for (let rest = text; rest;) {
      const next = [...left].find((piece) => {
        const name = plain(nameOf(partsOf(piece)[0]));
        return name && rest.startsWith(name);
      });
      if (!next) break;
      left.delete(next);
      spelt.push(next);
      rest = rest.slice(plain(nameOf(partsOf(next)[0])).length);
    }
    if (spelt.length !== placed.length) continue;
    put(spelt);
    if (isRight()) found = spelt;
  }
  let count = 0;
  const find = (slot: number): boolean => {
    if (count++ > MOST_ORDERS) return false;
    if (slot === placed.length) return isRight();
    return items.some((piece) => {
      if (placed.slice(0, slot).includes(piece)) return false;
      placed[slot] = piece;
      return find(slot + 1);
    });
  };
  if (!found.length && find(0)) found = [...placed];
  put(now);
  return found;
}

/** Where pieces are put in order: the first one that lies wrong, or the next one that belongs into a slot. */
function nextPiece(game: Courseware, texts: readonly string[]): DisplayObject | undefined {
  const { placed, items = [] } = awaitedBy(game).findLast((one) => one.placed) ?? {};
  if (!placed) return undefined;
  const now = [...placed];
  const right = orders.get(placed) ?? orderOf(game, placed, items, texts);
  orders.set(placed, right);
  const place = right.findIndex((piece, i) => piece !== now[i]);
  if (place < 0) return undefined;
  return (now[place] ?? right[place]) as DisplayObject;
}

/** The slot is the piece's own, in the order that was found, and waits for it. */
function belongs(game: Courseware, { item, target }: Place): boolean {
  const { placed = [], targets = [] } = awaitedBy(game).findLast((one) => one.placed) ?? {};
  const slot = targets.indexOf(target as Point);
  return slot >= 0 && item !== undefined && orders.get(placed)?.[slot] === item && placed[slot] !== item;
}

/** How an act went in one view, over all rehearsals. */
interface Trial {
  /** Something changed, and nothing was wrong. */
  good: number;
  wrong: number;
  /** Nothing changed, or it led back. */
  idle: number;
}

interface Moment {
  game: Courseware;
  view: View;
  things: readonly Open[];
  heard: readonly string[];
  done: readonly Done[];
  random: () => number;
}

/**
 * Guesses what a lesson wants: what its questions take as right, what it waits for, things that flash, that were
 * named, or that spell what was said. What had no effect or was wrong is not done again in the same view; what led
 * on is.
 */
export class Guesser {
  readonly #trials = new Map<string, Trial>();
  /** What ended a question. */
  readonly #confirms = new Set<string>();
  /** What only says something when it is touched. */
  readonly #speakers = new Set<string>();
  /** What the best rehearsal did in each view. */
  #best = new Map<string, string>();

  /** `texts`: what stands in the lesson. */
  constructor(private texts: readonly string[]) {}

  follow(run: readonly Done[]): void {
    this.#best = new Map(run.map(({ view, id, to }) => [view, id + idOf(to)]));
  }

  confirms(name: string): void {
    this.#confirms.add(name);
  }

  /** To be told of each touch that changed nothing at once. */
  touched(object: DisplayObject | null, name: string): void {
    if (object && offers.get(object)?.isAwaited === false) this.#speakers.add(name);
  }

  /** To be told after each act, once the child can act again. */
  learn({ view, id, to }: Done, how: keyof Trial): void {
    this.#trial(view, id, to)[how]++;
  }

  choose(moment: Moment): { act: Act; worth: number } {
    const { game, view, things, heard, done, random } = moment;
    const now = String(view);
    const here = done.filter((act) => act.view === now);
    const said = heard.slice(-4).map(plain);
    const rest = restOf(said, done);
    const isAnswered = judge(game);
    const next = nextPiece(game, this.texts);
    const kinds = new Map(things.map(({ id, object }) => [id, object.constructor]));

    const known = ({ id, to }: Act, { object }: Open) => {
      const { good, wrong, idle } = this.#trial(now, id, to);
      const again = here.filter((other) => other.id === id && idOf(other.to) === idOf(to)).length;
      const alike = here.filter(
        (other) => other.id !== id && kinds.get(other.id) === object.constructor,
      ).length;
      return (
        (this.#best.get(now) === id + idOf(to) ? 6 : 0) +
        Math.min(good, 1) -
        12 * wrong -
        4 * idle -
        5 * again -
        Math.min(alike, 4)
      );
    };
    const looks = ({ object, name, id }: Open) => {
      const { isAwaited } = offers.get(object) ?? {};
      const word = plain(name);
      return (
        (isAwaited ? 4 : this.#speakers.has(name) ? -8 : 0) +
        (name === VOICE ? -6 : 0) +
        (this.#confirms.has(name) ? 1 : 0) +
        (view.isRestless(object) ? 3 : 0) +
        (word && said.some((words) => words.includes(word)) ? Math.min(2, word.length / 3) : 0) +
        (word && rest?.startsWith(word) ? 4 : 0) -
        0.3 * Number(id.split(' ').at(-1)) // from the left
      );
    };
    const judged = ({ name }: Act, { object }: Open, to?: Place) => {
      if (!isAsking(game)) return 0;
      const { thing = object, among = [], isAwaited = false } = offers.get(object) ?? {};
      if (to) return judge(game, { item: to.item, target: to.target }) || belongs(game, to) ? 8 : 0;
      const confirm = awaitedBy(game).findLast((one) => one.confirm)?.confirm;
      if (confirm && (confirm.button === object || judge(game, confirm.choice())))
        return confirm.button === object && judge(game, confirm.choice()) ? 12 : -8;
      if (isAnswered) return isAwaited || this.#confirms.has(name) ? 10 : -8;
      if (next) return next === object ? 12 : -8;
      if (judge(game, thing) || judge(game, name)) return done.at(-1)?.thing === thing ? -8 : 10; // to be confirmed
      return among.some((other) => judge(game, other)) ? -8 : 0;
    };

    let best: { act: Act; worth: number } | undefined;
    const weigh = (thing: Open, place?: Place) => {
      const { name, id, point } = thing;
      const act: Act = { name, id, from: point, ...(place && { to: place.point }) };
      const worth =
        known(act, thing) + looks(thing) + judged(act, thing, place) + (place?.worth ?? 0) + random();
      if (!best || worth > best.worth) best = { act, worth };
    };
    for (const thing of things) {
      const { object, point, to } = thing;
      const isTold = awaitedBy(game).some(({ items = [] }) =>
        items.some((item) => partsOf(item).includes(object)),
      );
      if (to || (object.drag?.horizontal === false && !isTold)) {
        // a swipe leads on; what only moves up and down is scrolled when nothing else is left to do
        weigh(thing, to ? { point: to, worth: 0 } : { point: { ...point, y: point.y - 200 }, worth: -12 });
        continue;
      }
      const places = object.drag ? placesFor(object, game) : [];
      if (!places.length || !awaitedBy(game).some(({ targets }) => targets)) weigh(thing);
      for (const place of places) weigh(thing, place);
    }
    if (!best) throw new Error('Nothing is open.');
    return best;
  }

  #trial(view: string, thing: string, to?: Point): Trial {
    const id = `${thing} ${idOf(to)}\n${view}`;
    let trial = this.#trials.get(id);
    if (!trial) this.#trials.set(id, (trial = { good: 0, wrong: 0, idle: 0 }));
    return trial;
  }
}

/** Where a thing could be dragged to. */
interface Place {
  point: Point;
  worth: number;
  item?: unknown;
  target?: unknown;
}

/** The places that the activity waits for; else the middle of each thing that is not as large as the stage. */
function placesFor(dragged: DisplayObject, game: Courseware): Place[] {
  const told = awaitedBy(game).flatMap(({ items = [], targets = [] }) => {
    const item = items.find((one) => partsOf(one).includes(dragged));
    return item
      ? targets.map((target) => ({ item, target, point: middleOf(target, dragged), worth: 2 }))
      : [];
  });
  if (told.length) return told;
  return [...objectsOf(game)].flatMap((object) => {
    const { width } = object.getBounds();
    if (object === dragged || !object.visible || object instanceof Text || !width || width >= 400) return [];
    return [{ point: middleOf(object, dragged), worth: width < 40 || object.drag ? -1 : 0 }];
  });
}

function middleOf(place: Pressable | Point, dragged: DisplayObject): Point {
  if (!(place instanceof DisplayObject) && 'x' in place)
    return dragged.parent?.toStage(place.x, place.y) ?? place;
  const [object] = partsOf(place as Pressable);
  const { x, y, width, height } = object.getBounds();
  return { x: Math.round(x + width / 2), y: Math.round(y + height / 2) };
}

/** A thing without a name is called what is written on it. */
export const nameOf = (object: DisplayObject): string =>
  namesOf(object)[0] ?? object.children.map(nameOf).filter(Boolean).join(' ');

/** All texts of a lesson, as they are compared. */
export function textsIn(lesson: unknown): string[] {
  if (typeof lesson === 'string') return [plain(decodeText(lesson))];
  return lesson && typeof lesson === 'object' ? Object.values(lesson).flatMap(textsIn) : [];
}

const idOf = (point?: Point) => (point ? `${Math.round(point.x)},${Math.round(point.y)}` : '');
const plain = (text: string) => text.toLowerCase().replaceAll(/[^\p{L}\p{N}]/gu, '');

/** What is left of a word or sentence that the child puts together from its letters or words. */
function restOf(said: readonly string[], done: readonly Act[]): string | undefined {
  const last = done.slice(-12).map(({ name }) => plain(name));
  for (const words of said.toReversed())
    for (let count = last.length; count > 0; count--) {
      const begun = last.slice(-count).join('');
      if (begun && words.startsWith(begun)) return words.slice(begun.length);
    }
  return said.at(-1);
}
