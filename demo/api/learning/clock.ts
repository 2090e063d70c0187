/*
 * Runs the daily reading: picks a text for a date, keeps the scores of the child's takes, and
 * records the days that were read. The date string is the id of the task and the key in both
 * readDays and readings. fetchEvalResult fills readings while completeClockIn fills readDays and
 * pays the coins, so one can have a day that the other lacks, and the answers fill such gaps with
 * fixed scores.
 */
import type { clock as calls, Passage } from '#learning/lib/api/contract/clock';
import { dayOfTake, scoreOfTake } from '../../evaluation.ts';
import { type Handlers, Refused } from '../serve.ts';
import type { World } from '../world/index.ts';
import { voice } from '../world/media.ts';
import { today } from '../world/time.ts';
import { learningOf } from './state.ts';

const texts: [english: string, chinese: string][] = [
  [
    'Good morning, sun!\nGood morning, sky!\nGood morning, little bird up high!',
    '早上好，太阳！早上好，天空！早上好，高高的小鸟！',
  ],
  [
    'I have a red kite.\nIt flies over the trees.\nFly, kite, fly!',
    '我有一只红风筝。它飞过树梢。飞吧，风筝！',
  ],
  ['This is my dog.\nHis name is Max.\nMax can run and jump.', '这是我的小狗。它叫Max。Max会跑也会跳。'],
  [
    'It is raining today.\nI put on my yellow boots.\nSplash! Splash! Splash!',
    '今天下雨了。我穿上黄色的雨靴。哗啦！哗啦！哗啦！',
  ],
];

function passageOf(date: string, days: number): Passage {
  // The day of the month picks the text, so a date keeps the same one: a date ending in 30 gives
  // 30 % 4 = 2, the third text.
  const [english, chinese] = texts[Number(date.slice(-2)) % texts.length];
  return { days, english, chinese, originalSrc: voice(english.replaceAll('\n', ' ')) };
}
/** Of the days before the demo began. */
const scores = { score: 88, integrity: 92, fluency: 85, pronunciation: 87 };
const unread = { score: 0, integrity: 0, fluency: 0, pronunciation: 0, audioSrc: '' };

export const clock: Handlers<typeof calls, World> = {
  fetchTodayClockTask(_, world, request) {
    const { readDays, readings } = learningOf(world.child(request));
    const date = today();
    const isDone = readDays.has(date);
    // Later parts win over earlier ones: scores of a take replace the zeros of unread, and the
    // fixed fields come last.
    return {
      ...passageOf(date, readDays.size),
      ...(readings.get(date) ?? unread),
      ...{ clockInTaskId: date, title: '每日朗读', date, isDone, id: date },
    };
  },
  completeClockIn({ taskId }, world, request) {
    const child = world.child(request);
    const { readDays } = learningOf(child);
    // Must come before the lines that store and pay, so that a day completed twice earns its 5
    // only once.
    if (readDays.has(taskId)) return { score: 0, id: taskId };
    readDays.set(taskId, 5);
    child.earn(1, 5);
    return { score: 5, id: taskId };
  },
  fetchEvalResult({ evalId }, world, request) {
    const score = scoreOfTake(evalId);
    const day = dayOfTake(evalId);
    // Keeps the result under the day of the take, for the other calls to show; without a score or
    // a day nothing is stored.
    if (score && day) learningOf(world.child(request)).readings.set(day, score);
    return score;
  },
  fetchClockedDates({ month }, world, request) {
    const dates = [...learningOf(world.child(request)).readDays.keys()];
    // The month is a prefix of the date: '2030-06' keeps '2030-06-30'.
    return dates.filter((date) => date.startsWith(month)).map((date) => ({ date, id: date, isDone: true }));
  },
  fetchFinishedClockDay({ id }, world, request) {
    const { readDays, readings } = learningOf(world.child(request));
    if (!readDays.has(id)) throw new Refused('没有这一天的打卡记录');
    const passage = passageOf(id, readDays.size);
    // A day that was completed without a stored take shows the fixed scores, with the voice of the
    // text itself as its recording.
    return { ...passage, ...(readings.get(id) ?? { ...scores, audioSrc: passage.originalSrc }), _id: id };
  },
  fetchWaitingClockDay: ({ date }, world, request) =>
    passageOf(date, learningOf(world.child(request)).readDays.size),
};
