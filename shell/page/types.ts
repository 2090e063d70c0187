/** How a page comes and goes. */
export interface Motion {
  type: 'slide' | 'pop-in' | 'fade-in' | 'slide-up' | 'none';
  ms?: number;
}

/** A page address taken apart. The texts of `query` stand there as they were written. */
export interface Route {
  path: string;
  fullPath: string;
  query: Readonly<Record<string, string>>;
}

/** The bar that the app draws over a page which has none of its own. */
export interface TitleBar {
  background?: string;
  /** A hairline below the bar. */
  shadow?: boolean;
  /** Text button at the right. */
  button?: string;
  /** A cross in place of the back arrow. */
  close?: boolean;
}

export interface PageWindow {
  /** Shown in the title bar and where a browser shows titles. */
  title: string;
  /** Absent on pages that draw their own bar or none. */
  titleBar?: TitleBar;
  navigationBarTextStyle: 'black' | 'white';
  /** "transparent": the page lies over the one below, which stays visible. */
  backgroundColor: string;
  bounce: 'all' | 'vertical' | 'none';
  disableScroll: boolean;
  onReachBottomDistance: number;
  /** "none": swiping from the edge doesn't lead back. */
  popGesture: 'close' | 'none';
  animationType: Motion['type'];
  /** The back key on this page leaves the app. */
  isQuit: boolean;
}
