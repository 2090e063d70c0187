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
  useLayer,
  usePage,
} from './hooks.ts';
export type { Page } from './page.ts';
export { address, PageQuery, type QueryValues } from './query.ts';
export { pages, type Rules, startPages } from './stack.ts';
export { entryPage, isPageAddress, isPagePath, type PageAddress, type PagePath } from './table.ts';
export type { Motion, PageWindow, Route } from './types.ts';
