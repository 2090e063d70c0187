import { nextTick, shallowRef, type Component } from 'vue';
import { device } from '#device';
import { frame } from './hooks.ts';
import { Page } from './page.ts';
import { address, routeOf, type QueryValues } from './query.ts';
import { entryPage, isPagePath, type PageAddress, windowOf } from './table.ts';
import type { Motion, Route } from './types.ts';

/** What the page stack asks of the app. */
export interface Rules {
  /** Fetches the code of a page. */
  code(path: string): Promise<Component>;
  /** Whether a page change may start although another one is under way. */
  unlocked(): boolean;
  /** Runs before every page change: false cancels it, a path leads there instead. */
  guard(to: Route, from: Route): boolean | string;
  /** The code of a page could not be fetched. */
  lost(): void;
}

interface Change {
  to: string;
  /** The live pages that stay below the new one. */
  below(pages: readonly Page[]): readonly Page[];
  /** The live page to which the change goes back. */
  back?: Page;
  motion?: Motion;
}

const longestFetch = 20_000;
const outside: Route = { path: '/', fullPath: '/', query: {} };

let rules: Rules;
/** The page change that refuses others. */
let lock: symbol | undefined;
/** The page change that passed the guard last: older ones that are not drawn yet give way. */
let newest: symbol | undefined;
const running = new Set<Promise<boolean>>();

const live = shallowRef<readonly Page[]>([]);
/** The live pages and those on their way out, in the order in which they lie. */
export const drawn = shallowRef<readonly Page[]>([]);
/** The transition under way: who moves, how, and what was in view before. */
export const transition = shallowRef<{
  page: Page;
  leaving: boolean;
  motion: Motion;
  before: readonly Page[];
}>();

const isOpaque = ({ window }: Page) => window.backgroundColor !== 'transparent';
/** The top page and those that can be seen through it. */
const inView = (pages: readonly Page[]) => pages.slice(Math.max(pages.findLastIndex(isOpaque), 0));

export const isVisible = (page: Page): boolean =>
  inView(live.value).includes(page) || !!transition.value?.before.includes(page);

const delay = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

async function open(route: Route, motion: Motion = { type: windowOf(route.path).animationType }) {
  const late = delay(longestFetch).then(() => Promise.reject(new Error(`${route.path} takes too long`)));
  try {
    return new Page(route, await Promise.race([rules.code(route.path), late]), motion);
  } catch (error) {
    console.error(error);
    rules.lost();
    return undefined;
  }
}

/** Where the guard lets a page change go. */
function guarded(to: Route): Route | undefined {
  const answer = rules.guard(to, live.value.at(-1)?.route ?? outside);
  if (typeof answer === 'string') return guarded(routeOf(answer));
  return answer ? to : undefined;
}

async function draw(page: Page, below: readonly Page[], motion: Motion) {
  const before = live.value;
  const leaving = before.includes(page);
  const removed = before.filter((other) => other !== page && !below.includes(other));
  const move = { page: leaving ? before[before.length - 1] : page, leaving, motion, before: inView(before) };

  before.at(-1)?.hide();
  if (!leaving) drawn.value = [...drawn.value, page];
  live.value = [...below, page];
  transition.value = move;
  await nextTick();
  for (const gone of removed.toReversed()) gone.emit('unload');
  if (live.value.at(-1) === page) page.show();
  await delay(frame);
  if (live.value.includes(page)) page.ready();
  if (motion.type !== 'none') await delay((motion.ms ?? 300) - frame);
  drawn.value = drawn.value.filter((other) => !removed.includes(other));
  if (transition.value === move) transition.value = undefined;
}

async function run({ to, below, back, motion }: Change, mine: symbol): Promise<boolean> {
  const top = live.value.at(-1);
  top?.emit('leave');
  const route = guarded(routeOf(to));
  if (!route) return false;
  newest = mine;
  const returns = route.fullPath === back?.fullPath;
  const page = returns ? back : await open(route, motion);
  if (!page || newest !== mine) return false;
  // The tab host lies below all others, else each login would leave one more of them alive.
  const kept = route.path === entryPage ? [] : below(live.value);
  await draw(page, kept, motion ?? (returns && top ? top.motion : page.motion));
  return true;
}

async function change(wanted: Change): Promise<boolean> {
  if (rules.unlocked()) lock = undefined;
  if (lock) return false;
  const { path } = routeOf(wanted.to);
  if (!isPagePath(path)) {
    console.error(`There is no page ${path}`);
    return false;
  }
  const mine = Symbol(wanted.to);
  lock = mine;
  const result = run(wanted, mine).catch((error: unknown) => {
    console.error(error);
    return false;
  });
  running.add(result);
  await result;
  running.delete(result);
  if (lock === mine) lock = undefined;
  return result;
}

async function goBack(count: number, motion?: Motion): Promise<boolean> {
  const back = live.value.at(-1 - count);
  if (!back) {
    console.error(`There are not ${count} pages below this one`);
    return false;
  }
  return change({ to: back.fullPath, below: (all) => all.slice(0, all.indexOf(back)), back, motion });
}

/**
 * The app's way from page to page. The four changes never reject: they resolve when the change is over, with
 * false when it did not take place. A change that nobody tapped for first awaits `settled()`, since a
 * change is refused while another one is under way.
 */
export const pages = {
  /** Opens a page on top. */
  push: (to: PageAddress, query?: QueryValues, motion?: Motion): Promise<boolean> =>
    change({ to: address(to, query), below: (all) => all, motion }),
  /** Opens a page in place of the current one. */
  redirect: (to: PageAddress, query?: QueryValues, motion?: Motion): Promise<boolean> =>
    change({ to: address(to, query), below: (all) => all.slice(0, -1), motion }),
  /** Opens a page in place of all others. */
  relaunch: (to: PageAddress, query?: QueryValues, motion?: Motion): Promise<boolean> =>
    change({ to: address(to, query), below: () => [], motion }),
  /** Also true when the page itself deals with the way back (`onBackPress`). */
  async back(count = 1, motion?: Motion): Promise<boolean> {
    return (count === 1 && !!live.value.at(-1)?.handlesBack()) || goBack(count, motion);
  },
  /** Resolves when no page change is under way. */
  async settled(): Promise<void> {
    while (running.size) await Promise.all(running);
  },
  /** The live pages, bottom first. */
  get stack(): readonly Page[] {
    return live.value;
  },
};

/** What the phone's back key does. While pages move it does nothing: a second press could leave the app. */
export function pressBack(): void {
  const top = live.value.at(-1);
  if (!top || transition.value || top.cancelsLayer() || top.handlesBack()) return;
  if (top.window.isQuit) device.app.quit();
  else if (live.value.length > 1) void goBack(1);
  else void pages.relaunch(entryPage);
}

/** Starts anew with one page. */
export function startPages(given: Rules, first: string): Promise<boolean> {
  rules = given;
  lock = newest = transition.value = undefined;
  running.clear();
  drawn.value = live.value = [];
  return change({ to: first, below: () => [], motion: { type: 'none' } });
}
