export { type AppEvents, onAppEvent, sendAppEvent } from './events.ts';
export {
  onBackPress,
  onBarButton,
  onHide,
  onLeave,
  onLoad,
  onPageScroll,
  onReachBottom,
  onReady,
  onShow,
  onUnload,
  usePage,
} from './hooks.ts';
export type { Page } from './page.ts';
export { address, PageQuery, type QueryValues } from './query.ts';
export { pages, type Rules, startPages } from './stack.ts';
export { isSafeLink } from './deepLink.ts';
export { entryPage, isPagePath } from './table.ts';
export type { Motion, PageWindow, Route } from './types.ts';
