import { get, gives, type Id, mayGive, none, post, record } from '#shell/lib/api/calls';
import { counted } from './counted.ts';
import { points } from './points.ts';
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

/** An empty result: there is no task today. */
const fetchTodayClockTask = get('clock/today', none, mayGive<TodayClockTask | null>());

export const clock = {
  fetchTodayClockTask,
  /** `score`: the coins for it; without any, nothing was completed. */
  completeClockIn: counted(
    post('clock/done', record<{ taskId: string }>, gives<{ score: number; id: string }>('score')),
    { task: fetchTodayClockTask, points: points.fetchUserPoints },
    (before, { task, points }, { taskId }) =>
      task?.isDone && task.clockInTaskId === taskId
        ? { score: points.score - before.points.score, id: task.id }
        : undefined,
  ),
  /** Status 204 and no result: not scored yet. */
  fetchEvalResult: get(
    '/api/ClockIn/Eval/:evalId',
    (evalId: string) => ({ evalId }),
    mayGive<ReadingScore>(),
    quiet,
  ),
  /** `month`: YYYY-MM */
  fetchClockedDates: get(
    'clock/month/:month',
    (month: string) => ({ month }),
    gives<ClockedDate[]>('length'),
  ),
  fetchFinishedClockDay: get(
    'clock/day/:id',
    (id: Id) => ({ id }),
    gives<Passage & ReadingScore & { _id: string }>('english'),
  ),
  /** `date`: YYYY-MM-DD */
  fetchWaitingClockDay: get('clock/open/:date', (date: string) => ({ date }), gives<Passage>('english')),
};
