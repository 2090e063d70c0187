import { get, gives, type Id, none, post, record } from '#shell/lib/api/calls';
import { quiet } from './quiet.ts';

/** How a passage was read aloud, each from 0 to 100. */
export interface ReadingScore {
  score: number;
  integrity: number;
  fluency: number;
  pronunciation: number;
  /** The child's recording; empty without one. */
  audioSrc: string;
}

/** The passage of a day. */
export interface Passage {
  /** Days read without a gap. */
  days: number;
  english: string;
  /** May be empty. */
  chinese: string;
  /** Somebody who reads it well. */
  originalSrc: string;
}

export interface TodayClockTask extends Passage, ReadingScore {
  clockInTaskId: string;
  title: string;
  date: string;
  isDone: boolean;
  /** The record of a day that is done. */
  id: string;
}

export interface ClockedDate {
  /** YYYY-MM-DD */
  date: string;
  id: string;
  isDone: boolean;
}

export const clock = {
  /** An empty result: there is no task today. */
  fetchTodayClockTask: get('clock/today', none, gives<TodayClockTask | null>()),
  /** `score`: the coins for it; without any, nothing was completed. */
  completeClockIn: post('clock/done', record<{ taskId: string }>, gives<{ score: number; id: string }>()),
  /** Status 204 and no result: not scored yet. */
  fetchEvalResult: get(
    '/api/ClockIn/Eval/:evalId',
    (evalId: string) => ({ evalId }),
    gives<ReadingScore | undefined>(),
    quiet,
  ),
  /** `month`: YYYY-MM */
  fetchClockedDates: get('clock/month/:month', (month: string) => ({ month }), gives<ClockedDate[]>()),
  fetchFinishedClockDay: get(
    'clock/day/:id',
    (id: Id) => ({ id }),
    gives<Passage & ReadingScore & { _id: string }>(),
  ),
  /** `date`: YYYY-MM-DD */
  fetchWaitingClockDay: get('clock/open/:date', (date: string) => ({ date }), gives<Passage>()),
};
