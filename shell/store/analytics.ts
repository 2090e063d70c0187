/*
 * Turns clicks and page changes into records for the log service. A page change concerns two pages
 * that share one counter in `globalData`, so the order matters: the entrance of the new page is
 * logged, the stay on the old one is stopped, logged and set to zero, and then the count for the
 * new one starts.
 */
import * as log from '#shell/lib/api/log';
import { CLICK_LOG_MAP, ENTRANCE_PAGE_LOG_MAP, STAY_PAGE_LOG_MAP } from '#shell/lib/config';
import type { Route } from '#shell/page';
import { globalData } from './globalData.ts';
import { StayTimeCalculate } from './StayTimeCalculate.ts';

/** The page behind each tab of the tab host. */
const TAB_PAGE_PATHS = [
  '/pages/index/index',
  '/pages/class/class',
  '/pages/study-island/study-island-homepage/study-island-homepage',
  '/pages/book/book',
  '/pages/personal/Personal',
];
const dubbing = '?videoType=2';

export interface Click {
  /** A name of `CLICK_LOG_MAP`. */
  functionName: string;
  key?: string | number;
  /** 2: the button belongs to a dubbing work. */
  VideoType?: string | number;
}

export function logClick(userId: string | undefined, { functionName, key, VideoType }: Click): void {
  // The number in a name tells apart buttons with the same label: `发布4` is looked up as it stands
  // but logged as `发布`. A name that no page lists leaves `pageUrl` undefined.
  const page = Object.entries(CLICK_LOG_MAP).find(([, names]) => names.includes(functionName))?.[0];
  void log.clickLog({
    userId,
    pageUrl: page && Number(VideoType) === 2 ? page + dubbing : page,
    key,
    functionName: functionName.replace(/\d+/, ''),
  });
}

/** Tells the log service that a page is entered, and how long the user stayed on the one that is left. */
export function logPageChange(userId: string | undefined, to: Route, from: Route): void {
  const { pageLogData } = globalData;
  const key = to.query.specificationId;
  const toTransfer = to.path.includes('transfer-page');
  const fromTransfer = from.path.includes('transfer-page');

  // The tab host is logged as the tab that it shows, so tab 0 gives `/pages/index/index`.
  let prev = from.path.includes('base') ? TAB_PAGE_PATHS[globalData.currentTab] : from.path;
  // The transfer page must not count as the previous page. The page left on the way in is kept and
  // takes its place on the way out.
  if (toTransfer && !from.path.includes('webview')) pageLogData.prevPageUrl = prev;
  if (fromTransfer) prev = pageLogData.prevPageUrl;
  const staysAtTarget = STAY_PAGE_LOG_MAP.includes(to.path);
  if (staysAtTarget && !toTransfer && !fromTransfer) pageLogData.prevPageUrl = prev;

  if (ENTRANCE_PAGE_LOG_MAP.includes(to.path)) {
    const ofDubbing = `${to.fullPath} ${from.fullPath}`.includes('videoType=2');
    const named = (path: string, url: string) =>
      ofDubbing && path.includes('student-show') ? url + dubbing : url;
    void log.pageTime({
      userId,
      pageUrl: to.query.url?.includes('index') ? 'XY1.0Map' : named(to.path, to.path),
      key,
      prevPageUrl: named(from.path, prev),
      stayTime: 0,
      learnTime: 0,
    });
  }
  if (STAY_PAGE_LOG_MAP.includes(from.path)) {
    StayTimeCalculate.pause();
    void log.pageTime({
      userId,
      pageUrl: from.path,
      key,
      prevPageUrl: pageLogData.prevPageUrl,
      stayTime: StayTimeCalculate.getStayTime(),
      learnTime: pageLogData.learnTime,
    });
    StayTimeCalculate.resetStayTime();
  }
  if (staysAtTarget) StayTimeCalculate.start();
}
