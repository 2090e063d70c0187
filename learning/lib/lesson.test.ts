/*
 * Checks how a lesson's raw result becomes the reward box's figures and the server's report, and
 * how progress kept in the session is read and counted down. The result and report tests pass
 * everything in as arguments. The chain and task tests go through session storage, so they have to
 * fill it before the call.
 */
import { createPinia, setActivePinia } from 'pinia';
import { afterEach, expect, test } from 'vitest';
import type { Reward } from './api.ts';
import { countTaskDone, lessonReport, limitMessage, placeInChain, rewardInfoOf } from './lesson.ts';
import { getSessionItem, setSessionItem } from './storage.ts';

// A leftover `appId` would win over the query's `ApplicationId` in the next case of the chain
// test.
afterEach(() => sessionStorage.clear());

const app = { applicationId: 5, applicationName: 'Song', modularName: 'Homework', applicationOId: 'o5' };
const resultWith = (...AudioRecords: ({ score?: number } | null)[]) => ({
  ...{ CurrentTimeSpans: 9000, SumPoints: 4, CorrectPoints: 2, SubCorrectPoints: 1 },
  AudioRecords,
});

// The tiers meet at 80 and 50: 79 and 50 both fall in the second. Records without a score still
// count in `recordNum`, and `averageScore` only tells whether there was a score at all.
test.each([
  { scores: [80, 79, 50, 49], tiers: [1, 2, 1], averageScore: 1, recordNum: 4 },
  { scores: [null, {}, 90], tiers: [1, 0, 0], averageScore: 1, recordNum: 3 },
  { scores: [null, null], tiers: [0, 0, 0], averageScore: -1, recordNum: 2 },
  { scores: [], tiers: [0, 0, 0], averageScore: -1, recordNum: undefined },
])('recordings with the scores $scores', ({ scores, tiers, averageScore, recordNum }) => {
  const result = resultWith(...scores.map((score) => (typeof score === 'number' ? { score } : score)));
  const [firstCorrect, secondCorrect, thirdCorrect] = tiers;
  expect(rewardInfoOf(result, app, true)).toMatchObject({
    ...{ firstCorrect, secondCorrect, thirdCorrect, averageScore, recordNum, isLast: true },
  });
});

test('the server gets an empty record for each question that has no score', () => {
  // A score of 0 is a real score and must survive; only a missing one empties the record.
  const report = lessonReport(resultWith(null, { score: 0 }, {}), app, { unitIds: 'o1,o2', bookId: '101' });
  expect(report).toMatchObject({
    ...{ unitIds: 'o1,o2', applicationId: 'o5', learningDuration: 9000, totalNumbers: 4 },
    audioRecords: [{}, { score: 0 }, {}],
  });
});

test.each([
  [100, 3, '今日奖励已达上限100，请明日再试。'],
  [99, 3, '本题今日奖励已达上限'],
  [99, 2, ''],
])('%i coins today, the application rewarded %i times', (todayTotalScore, appRewardDayCount, message) => {
  expect(limitMessage({ todayTotalScore, appRewardDayCount } as Reward)).toBe(message);
});

// Application 9 is not in the chain, so its place falls back to 0 and 6 comes next, though it
// keeps its own id.
test.each([
  { ApplicationId: '5', appId: undefined, index: 0, next: 6 },
  { ApplicationId: '5', appId: 6, index: 1, next: 7 },
  { ApplicationId: '7', appId: undefined, index: 2, next: undefined },
  { ApplicationId: '9', appId: undefined, index: 0, next: 6 },
])('application $ApplicationId, going on with $appId', ({ ApplicationId, appId, index, next }) => {
  setSessionItem(
    'appIds',
    [5, 6, 7].map((applicationId) => ({ ...app, applicationId })),
  );
  if (appId) setSessionItem('appId', appId);
  const place = placeInChain({ ApplicationId });
  expect([place.app.applicationId, place.index, place.next?.applicationId]).toEqual([
    appId ?? Number(ApplicationId),
    index,
    next,
  ]);
});

test('the count of unfinished tasks ends at none', () => {
  // `countTaskDone` writes to the store as well, which needs an active Pinia.
  setActivePinia(createPinia());
  setSessionItem('restTasks', 1);
  countTaskDone();
  countTaskDone();
  expect(getSessionItem('restTasks')).toBe(0);
});
