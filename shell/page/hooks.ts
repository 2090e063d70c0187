import { inject, onBeforeMount, onMounted, onScopeDispose, watch, type InjectionKey } from 'vue';
import type { Page } from './page.ts';

export const pageKey: InjectionKey<Page> = Symbol('page');

/** One frame: until then a drawn page has its sizes. */
export const frame = 17;

/** The page that a component belongs to. */
export function usePage(): Page {
  const page = inject(pageKey);
  if (!page) throw new Error('This component stands outside the pages.');
  return page;
}

/** The web learning app has no such pages. What would end with one ends with its component there. */
const pageOrNone = () => inject(pageKey, undefined);

/** Once, before the first drawing. */
export function onLoad(run: () => unknown): void {
  onBeforeMount(run);
}

/** Once, a frame after the first drawing, when sizes can be measured. */
export function onReady(run: () => unknown): void {
  const page = usePage();
  if (page.isReady) onMounted(() => setTimeout(run, frame));
  else onScopeDispose(page.on('ready', run));
}

/** Each time the page comes to the front, also with the app. The first time `run` gets true. */
export function onShow(run: (first: boolean) => unknown): void {
  const page = usePage();
  let first = true;
  const show = () => {
    const isFirst = first;
    first = false;
    return run(isFirst);
  };
  if (page.isShown) onMounted(show);
  onScopeDispose(page.on('show', show));
}

/** When the page is covered or left, or the app goes to the back. */
export function onHide(run: () => unknown): void {
  onScopeDispose(pageOrNone()?.on('hide', run) ?? run);
}

/** When the page leaves the stack. */
export function onUnload(run: () => unknown): void {
  onScopeDispose(pageOrNone()?.on('unload', run) ?? run);
}

/** Before the page is covered or left, ahead of the route guard. */
export function onLeave(run: () => unknown): void {
  onScopeDispose(usePage().on('leave', run));
}

/** Back key, back button and `pages.back(1)`. Returning true means: handled, stay. */
export function onBackPress(run: () => boolean | void): void {
  onScopeDispose(usePage().on('backPress', run));
}

/** Something that can lie over the page: while it is open, the back key cancels it and leads nowhere. */
export function useLayer(isOpen: () => boolean, cancel: () => unknown): void {
  const page = pageOrNone();
  if (!page) return;
  let close: (() => void) | undefined;
  const follow = (open: boolean) => {
    close?.();
    close = open ? page.openLayer(cancel) : undefined;
  };
  watch(isOpen, follow, { immediate: true });
  onScopeDispose(() => follow(false));
}

/** A tap on the button of the title bar. */
export function onBarButton(run: () => unknown): void {
  onScopeDispose(usePage().on('barButton', run));
}

/** At most once a frame, with the offset in px. */
export function onPageScroll(run: (px: number) => unknown): void {
  onScopeDispose(usePage().on('scroll', run));
}

/** Near the end of the page; again once its height has changed or the user has scrolled away from there. */
export function onReachBottom(run: () => unknown): void {
  onScopeDispose(usePage().on('reachBottom', run));
}
