import { get, gives, type Id, mayGive, none, nothing, post } from '../calls.ts';
import type { Sentence } from './dubbing.ts';

/** A task of a new user. */
export interface NewUserTask {
  id: number;
  /** 1, 2 or 3. */
  dayIndex: number;
  /** 0 not open yet, 1 due now, 2 done, 3 reward collected. */
  state: 0 | 1 | 2 | 3;
  received: boolean;
  completeTime?: string;
}

interface Reward {
  /** 0 coins, 1 star, 2 piece of a puzzle. */
  rewardType: 0 | 1 | 2;
  rewardNum: number;
}

export interface ClockInProgress {
  taskName: string;
  taskSignInId: number;
  progressInfos: (Reward & { dayIndex: number; isSigned: boolean })[];
  /** From 1. */
  todayDayIndex: number;
  todayIsSigned: boolean;
  totalDays: number;
  switchedTask: boolean;
  isOfficialVersion: boolean;
}

export interface ClockInCalendar {
  records: (Reward & {
    /** YYYY-MM-DD */
    date: string;
    id: number;
    receivedReward: boolean;
  })[];
  continuousDays: number;
  maxContinuousDays: number;
  totalDays: number;
  todayDayIndex: number;
  /** Percent of the users whom the child has overtaken. */
  overrate: number;
  isSigned: boolean;
  taskSignInId: number;
}

export interface ReadSentence {
  sentenceId: Id;
  audioUrl: string;
  score: number;
  evalId: string;
}

export interface ClockResult extends Reward {
  dayIndex: number;
  score: number;
  /** The recording has been published as a dubbing. */
  published: boolean;
  receivedReward: boolean;
  resourceId: number;
  resourceName: string;
  signInId: number;
  totalDays: number;
  maxContinuousDays: number;
  overrate: number;
  /** The product to which the sentences belong: 1 course, 2 book. */
  goodsType: 1 | 2;
  specificationId: number;
  puzzleCount: number;
  currentPuzzleNumber: number;
  /** The puzzle is finished and its goods were exchanged. */
  completeAll: boolean;
  /** The goods that the finished puzzle buys; 0: handed out elsewhere. */
  orderSpecificationId: number;
  goodsCover: string;
  sentence: Sentence[];
}

export const clockin = {
  getNewUserTask: get('clockin/NewUserTask', none, mayGive<NewUserTask[]>()),
  /** `day`: from 1. */
  completeClock: post('clockin/Complete/:day', (day: number) => ({ day }), nothing),
  receiveReward: post('clockin/Reward/:id', (id: Id) => ({ id }), nothing),
  getclockIn: get('clockin', none, gives<ClockInProgress>('taskSignInId', 'progressInfos')),
  getCalendar: get(
    'clockin/calendar',
    (year: number, month: number) => ({ year, month }),
    gives<ClockInCalendar>('records'),
  ),
  presignedurl: get(
    'clockin/presignedurl',
    (text: string, contentType: string) => ({ text, contentType }),
    gives<string>(),
  ),
  getClockDetail: get(
    'clockin/:taskSignInId',
    (taskSignInId: Id) => ({ taskSignInId }),
    gives<{ resourceId: number; sentence: Sentence[] }>('resourceId', 'sentence'),
  ),
  completeDailyClock: post(
    'clockin',
    ({ audios = [], ...day }: { taskSignInId: Id; resourceId: Id; audios?: ReadSentence[] }) => ({
      ...day,
      audios,
    }),
    gives<{ userSignInRecordId: number }>('userSignInRecordId'),
  ),
  getClockResult: get('clockin/detail/:id', (id: Id) => ({ id }), gives<ClockResult>('sentence')),
  receiveClockReward: post('clockin/ReceiveReward', (id: Id) => ({ id }), nothing),
};
