import { functionsOf, quietFunctionsOf } from './client.ts';
import { clockin } from './contract/clockin.ts';
import { services } from './contract/outside.ts';

export type * from './contract/clockin.ts';
export type { SpeechScore } from './contract/outside.ts';

export const {
  getNewUserTask,
  completeClock,
  receiveReward,
  getclockIn,
  getCalendar,
  presignedurl,
  getClockDetail,
  completeDailyClock,
  getClockResult,
  receiveClockReward,
} = functionsOf(clockin);

export const { evaluateSpeech } = quietFunctionsOf(services);
