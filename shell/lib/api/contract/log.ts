import { type Id, nothing, post, record } from '../calls.ts';

export interface ClickRecord {
  userId?: string;
  pageUrl?: string;
  /** The thing on the page: a course, a school, goods, a work. */
  key?: Id;
  functionName: string;
}

export interface PageRecord {
  userId?: string;
  pageUrl: string;
  key?: Id;
  prevPageUrl: string;
  /** Seconds. */
  stayTime: number;
  /** Seconds. */
  learnTime: number;
}

export const log = {
  clickLog: post('log/click', record<ClickRecord>, nothing, { background: true }),
  pageTime: post('log/pageTime', record<PageRecord>, nothing, { background: true }),
};
