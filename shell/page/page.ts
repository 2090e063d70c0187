import { ref, type Component } from 'vue';
import { device } from '#device';
import { PageQuery } from './query.ts';
import { windowOf } from './table.ts';
import type { Motion, PageWindow, Route } from './types.ts';

/** What a page tells its components, with the values that come along. */
interface PageEvents {
  show: [];
  ready: [];
  leave: [];
  hide: [];
  unload: [];
  backPress: [];
  barButton: [];
  scroll: [px: number];
  reachBottom: [];
}
type Handlers = { [E in keyof PageEvents]: Set<(...values: PageEvents[E]) => unknown> };

/** Runs a page's handler. One that fails is logged and stops nothing. */
function attempt(run: () => unknown): unknown {
  const report = (error: unknown) => console.error(error);
  try {
    const result = run();
    if (result instanceof Promise) result.catch(report);
    return result;
  } catch (error) {
    return report(error);
  }
}

/** A page that is open, from its first drawing until it leaves the stack. */
export class Page {
  readonly id = Symbol();
  readonly path: string;
  readonly fullPath: string;
  readonly query: PageQuery;
  readonly window: PageWindow;
  /** Text of the title bar. A page can change it. */
  readonly title;
  /** Text of the title bar's button. */
  readonly barButton;
  scroller?: HTMLElement;
  isShown = false;
  isReady = false;
  /** What lies open over the page, the topmost last: how to cancel it. */
  private readonly layers: (() => unknown)[] = [];
  private readonly handlers: Handlers = {
    show: new Set(),
    ready: new Set(),
    leave: new Set(),
    hide: new Set(),
    unload: new Set(),
    backPress: new Set(),
    barButton: new Set(),
    scroll: new Set(),
    reachBottom: new Set(),
  };

  constructor(
    readonly route: Route,
    readonly component: Component,
    /** How it came; it goes the same way. */
    readonly motion: Motion,
  ) {
    this.path = route.path;
    this.fullPath = route.fullPath;
    this.query = new PageQuery(route.query);
    this.window = windowOf(route.path);
    this.title = ref(this.window.title);
    this.barButton = ref(this.window.titleBar?.button ?? '');
  }

  scrollTo(px: number): void {
    this.scroller?.scrollTo({ top: px });
  }

  on<E extends keyof PageEvents>(event: E, run: (...values: PageEvents[E]) => unknown): () => void {
    this.handlers[event].add(run);
    return () => this.handlers[event].delete(run);
  }

  emit<E extends keyof PageEvents>(event: E, ...values: PageEvents[E]): void {
    for (const run of [...this.handlers[event]]) attempt(() => run(...values));
  }

  show(): void {
    if (this.isShown) return;
    this.isShown = true;
    document.title = this.title.value || '星芽乐园';
    document.documentElement.style.overscrollBehaviorX = this.window.popGesture === 'none' ? 'none' : '';
    device.screen.barText(this.window.navigationBarTextStyle);
    this.emit('show');
  }

  hide(): void {
    if (!this.isShown) return;
    this.isShown = false;
    this.emit('hide');
  }

  ready(): void {
    if (this.isReady) return;
    this.isReady = true;
    this.emit('ready');
  }

  /** Something opens over the page. To be called once it has closed: what comes back. */
  openLayer(cancel: () => unknown): () => void {
    const layer = () => cancel();
    this.layers.push(layer);
    return () => {
      const place = this.layers.indexOf(layer);
      if (place >= 0) this.layers.splice(place, 1);
    };
  }

  /** Cancels what lies on top. False: nothing lies over the page. */
  cancelsLayer(): boolean {
    const layer = this.layers.at(-1);
    if (layer) attempt(layer);
    return layer !== undefined;
  }

  /** Asks the handlers, the newest first, whether one of them deals with the way back. */
  handlesBack(): boolean {
    return [...this.handlers.backPress].reverse().some((run) => attempt(run) === true);
  }
}
