/*
 * Answers the calls about the daily reading, the tasks for new users, and messages and news, from
 * the child's own lists. A clock-in is stored once a day by completeDailyClock; totals, streaks
 * and the place in the seven-day round are worked out from that list on each call by standOf.
 * Rewards are fixed when the clock-in is stored and paid out later by a separate call.
 */
import dayjs from 'dayjs';
import type { ClockResult } from '#shell/lib/api/clockin';
import type { clockin as calls } from '#shell/lib/api/contract/clockin';
import type { message as mailCalls } from '#shell/lib/api/contract/message';
import { byFalling, pageOf } from '../lists.ts';
import { type Handlers, Refused } from '../serve.ts';
import type { Child, ClockIn } from '../world/child.ts';
import { gifts } from '../world/goods.ts';
import type { World } from '../world/index.ts';
import { readingMatter } from '../world/sentences.ts';
import { now, today } from '../world/time.ts';

const taskDays = 7;
/**
 * Days 3 and 6 of a round give one of type 2; the other days give five of type 0.
 */
const rewardOf = (day: number): Pick<ClockIn, 'rewardType' | 'rewardNum'> =>
  day % 3 === 0 ? { rewardType: 2, rewardNum: 1 } : { rewardType: 0, rewardNum: 5 };

/** The text of a day; each day has another one. */
const textOf = (date: string) => readingMatter[dayjs(date).date() % 3];
/**
 * Today's date as a number, such as 20240509 for 2024-05-09, so it changes daily.
 */
const taskSignInId = () => Number(today().replaceAll('-', ''));

/** Lengths of the runs of days in a row; the last one counts only when it reaches today or yesterday. */
function streaks({ clockIns }: Child) {
  // Expects the dates in rising order without repeats. Days 1, 2, 3 and 5 give runs of 0, 3 and 1,
  // so the longest is 3. The leading 0 keeps Math.max from giving -Infinity for a child without
  // clock-ins.
  const runs = [0];
  let last = '';
  for (const { date } of clockIns) {
    // For the first date `last` is empty, so it is compared with itself; the difference of 0
    // starts a new run.
    if (dayjs(date).diff(last || date, 'day') === 1) runs[runs.length - 1]++;
    else runs.push(1);
    last = date;
  }
  const isRunning = last !== '' && dayjs(today()).diff(last, 'day') <= 1;
  return { maxContinuousDays: Math.max(...runs), continuousDays: isRunning ? (runs.at(-1) ?? 0) : 0 };
}

function standOf(child: Child) {
  const { clockIns } = child;
  const isSigned = clockIns.some(({ date }) => date === today());
  // Nine clock-ins leave 2: today is day 2 when signed and day 3 when not. Seven leave 0, which
  // means day 7 when signed today and day 1 of a new round otherwise.
  const inTask = clockIns.length % taskDays;
  return {
    ...streaks(child),
    totalDays: clockIns.length,
    todayDayIndex: isSigned ? inTask || taskDays : inTask + 1,
    isSigned,
    taskSignInId: taskSignInId(),
    overrate: Math.min(99, 40 + clockIns.length * 4),
  };
}

export const clockin: Handlers<typeof calls, World> = {
  getNewUserTask: (_, world, request) => world.visitor(request)?.newUserTasks ?? [],
  completeClock({ day }, world, request) {
    const { newUserTasks } = world.child(request);
    // Only a task in state 1 can be completed; for other days the call does nothing. Completing it
    // opens the task of the next day, if there is one.
    const task = newUserTasks.find(({ dayIndex, state }) => dayIndex === Number(day) && state === 1);
    if (!task) return;
    Object.assign(task, { state: 2, completeTime: now() });
    const next = newUserTasks.find(({ dayIndex }) => dayIndex === task.dayIndex + 1);
    if (next) next.state = 1;
  },
  receiveReward({ id }, world, request) {
    const task = world.child(request).newUserTasks.find((one) => one.id === Number(id));
    if (!task || task.state < 2) throw new Refused('完成任务后才能领取奖励');
    Object.assign(task, { state: 3, received: true });
  },
  getclockIn(_, world, request) {
    const { todayDayIndex, isSigned, totalDays } = standOf(world.child(request));
    // Today counts among the signed days only once it is signed.
    const signedDays = isSigned ? todayDayIndex : todayDayIndex - 1;
    return {
      taskName: '每日一句英文打卡',
      taskSignInId: taskSignInId(),
      progressInfos: Array.from({ length: taskDays }, (_day, i) => ({
        dayIndex: i + 1,
        isSigned: i < signedDays,
        ...rewardOf(i + 1),
      })),
      todayDayIndex,
      todayIsSigned: isSigned,
      totalDays,
      switchedTask: false,
      isOfficialVersion: true,
    };
  },
  getCalendar({ year, month }, world, request) {
    const child = world.child(request);
    // Stored dates have two-digit months, so '5' must become '05' to match. Only the records are
    // limited to the month; the totals cover all clock-ins.
    const start = `${year}-${month.padStart(2, '0')}`;
    return { ...standOf(child), records: child.clockIns.filter(({ date }) => date.startsWith(start)) };
  },
  presignedurl: () => '/api/files/upload',
  getClockDetail() {
    const { resourceId, sentences } = textOf(today());
    return { resourceId, sentence: sentences };
  },
  completeDailyClock({ resourceId, audios }, world, request) {
    const { clockIns } = world.child(request);
    const done = clockIns.find(({ date }) => date === today());
    // A second reading on the same day changes nothing and gives back the first record's id, which
    // keeps the dates unique for streaks.
    if (done) return { userSignInRecordId: done.id };
    const id = world.nextId();
    // The mean of the sentence scores. Dividing by at least 1 gives 0 and not NaN when no audio
    // was sent.
    const score = audios.reduce((sum, audio) => sum + audio.score, 0) / Math.max(audios.length, 1);
    // The reward is worked out before the list grows, hence the 1 added: with two earlier
    // clock-ins this is day 3, which earns type 2.
    clockIns.push({
      id,
      date: today(),
      score: Math.round(score),
      ...rewardOf((clockIns.length % taskDays) + 1),
      receivedReward: false,
      resourceId: Number(resourceId),
    });
    return { userSignInRecordId: id };
  },
  getClockResult({ id }, world, request) {
    const child = world.child(request);
    const record = child.clockIns.find((one) => String(one.id) === id);
    if (!record) throw new Refused('没有找到打卡记录');
    const matter =
      readingMatter.find(({ resourceId }) => resourceId === record.resourceId) ?? readingMatter[0];
    const { maxContinuousDays, totalDays, overrate } = standOf(child);
    // Here `dayIndex` counts through all the child's clock-ins and does not start again after
    // seven. The puzzle number counts rewards of type 2, collected or not, and stops at 4.
    const result: ClockResult = {
      ...record,
      dayIndex: child.clockIns.indexOf(record) + 1,
      published: false,
      resourceName: matter.resourceName,
      signInId: taskSignInId(),
      totalDays,
      maxContinuousDays,
      overrate,
      goodsType: 2,
      specificationId: 95,
      puzzleCount: 4,
      currentPuzzleNumber: Math.min(4, child.clockIns.filter(({ rewardType }) => rewardType === 2).length),
      completeAll: false,
      orderSpecificationId: gifts[1].specificationId,
      goodsCover: gifts[1].coverImgUrl,
      sentence: matter.sentences,
    };
    return result;
  },
  receiveClockReward({ id }, world, request) {
    const child = world.child(request);
    const record = child.clockIns.find((one) => one.id === Number(id));
    // An unknown record and one already paid get the same refusal. The mark set below is what
    // stops a second payment.
    if (!record || record.receivedReward) throw new Refused('奖励已经领取过了');
    record.receivedReward = true;
    // Only type 0 is paid out here; type 2 shows in the puzzle number of getClockResult.
    if (record.rewardType === 0) child.earn(1, record.rewardNum);
  },
};

/** An empty id means all. */
function markRead(rows: { id: number; read: boolean }[], id: string | number) {
  // Without an id the condition holds for each row, and ids sent as text are turned into numbers
  // to match.
  for (const row of rows) if (!id || row.id === Number(id)) row.read = true;
}
const unread = (rows: { read: boolean }[]) => rows.filter(({ read }) => !read).length;

export const message: Handlers<typeof mailCalls, World> = {
  getMessage: ({ pageIndex, pageSize }, world, request) =>
    pageOf(
      byFalling(world.child(request).messages, ({ createTime }) => createTime),
      pageIndex,
      pageSize,
    ),
  readMessage: ({ id }, world, request) => markRead(world.child(request).messages, id),
  deleteMessage({ id }, world, request) {
    const child = world.child(request);
    // Puts a new list in place of the old one, so an array taken from `messages` earlier still
    // holds the deleted one. An unknown id removes nothing.
    child.messages = child.messages.filter((one) => String(one.id) !== id);
    return true;
  },
  getUnreadMessage(_, world, request) {
    const { messages, news } = world.child(request);
    return unread(messages) + unread(news);
  },
  getNewsList: ({ pageIndex, pageSize }, world, request) =>
    pageOf(
      byFalling(world.child(request).news, ({ createTime }) => createTime),
      pageIndex,
      pageSize,
    ),
  readNew: ({ id }, world, request) => markRead(world.child(request).news, id),
  deleteNew({ id }, world, request) {
    const child = world.child(request);
    child.news = child.news.filter((one) => String(one.id) !== id);
    return true;
  },
  // The same counts as in getUnreadMessage, but kept apart and not added up.
  getUnread(_, world, request) {
    const { messages, news } = world.child(request);
    return { msgCount: unread(messages), newsCount: unread(news) };
  },
};
