import type { LocationQuery } from 'vue-router';
import { settings } from '#settings';
import type { RewardInfo } from '../components/RewardBox.vue';
import { useStore } from '../store/index.ts';
import type { LessonResult } from '../use/hostSession.ts';
import { activityNameByCode } from './activityNameByCode.ts';
import type { LessonReport, Reward } from './api/contract/books.ts';
import { getSessionItem, setSessionItem } from './storage.ts';
import { checkWebGL, webGLAppIds } from './webGL.ts';

/** One activity of a book or of a teacher's task, as the lists hand it to the lesson screen. */
export interface Application {
  applicationId: number;
  applicationName: string;
  applicationSubName?: string;
  modularName: string;
  /** Its object id; a task has none. */
  applicationOId?: string;
}

export interface Lesson {
  /** What starts the activity; nothing when the lesson file names an unknown one. */
  key?: string;
  /** `detail`: what the child has to do. */
  json: { detail?: string };
}

export async function fetchLesson(applicationId: number, signal?: AbortSignal): Promise<Lesson> {
  const folder = encodeURIComponent(getSessionItem('jsonId') ?? '');
  const response = await fetch(`${settings.lessonFiles}${folder}/${applicationId}.json`, { signal });
  if (!response.ok) throw new Error(`Lesson ${applicationId}: status ${response.status}`);
  const { js_name, json } = await response.json();
  if (!json) throw new Error(`Lesson ${applicationId}: the answer is no lesson file`);
  return { key: activityNameByCode.get(js_name), json };
}

/** The application to play, and its place among those that are played one after another. */
export function placeInChain(query: LocationQuery) {
  const applicationId = Number(getSessionItem('appId') ?? query.ApplicationId);
  const chain = getSessionItem('appIds') ?? [];
  const known = chain.findLastIndex((app) => Number(app.applicationId) === applicationId);
  const index = Math.max(known, 0);
  const canPlay = (app: Application) => checkWebGL() || !webGLAppIds.has(Number(app.applicationId));
  return {
    app: { ...chain[index], applicationId },
    next: chain.slice(index + 1).find(canPlay),
    index,
    count: chain.length,
  };
}

/** What the server learns of a lesson of a book. `query` is that of the lesson screen. */
export function lessonReport(result: LessonResult, app: Application, query: LocationQuery): LessonReport {
  const text = (key: string) => String(query[key] ?? '');
  const book = getSessionItem('books')?.[text('bookId')]?.booksAndUnits[0];
  return {
    bookId: text('bookOId'),
    unitAName: text('unitATitle'),
    unitBName: text('unitBTitle'),
    modularName: text('modularName'),
    linkId: text('linkOId'),
    linkName: text('linkName'),
    applicationId: app.applicationOId ?? '',
    applicationName: app.applicationName,
    applicationSubName: app.applicationSubName,
    unitIds: text('unitIds'),
    dailyTaskId: text('dailyTaskId') || undefined,
    learningDuration: result.CurrentTimeSpans,
    correctNumbers: result.CorrectPoints,
    totalNumbers: result.SumPoints,
    wrongOnceNumbers: result.SubCorrectPoints,
    StudyExerciseProgressId: book?._id,
    audioRecords: (result.AudioRecords ?? []).map((record) => (isScored(record) ? record : {})),
  };
}

const isScored = (record: { score?: number } | null): record is { score: number } =>
  record?.score !== undefined;

/** The same result in the words of the reward box. */
export function rewardInfoOf(result: LessonResult, app: Application, isLast: boolean): RewardInfo {
  const records = result.AudioRecords ?? [];
  const scores = records.filter(isScored).map(({ score }) => score);
  return {
    applicationName: app.applicationName,
    applicationSubName: app.applicationSubName,
    correctNumbers: result.CorrectPoints,
    totalNumbers: result.SumPoints,
    wrongOnceNumbers: result.SubCorrectPoints,
    recordNum: records.length || undefined,
    averageScore: scores.length ? 1 : -1,
    firstCorrect: scores.filter((score) => score >= 80).length,
    secondCorrect: scores.filter((score) => score >= 50 && score < 80).length,
    thirdCorrect: scores.filter((score) => score < 50).length,
    isLast,
  };
}

/** Why the child gets no more coins today; empty when it does. */
export function limitMessage({ todayTotalScore, appRewardDayCount }: Reward): string {
  if (todayTotalScore === 100) return '今日奖励已达上限100，请明日再试。';
  return appRewardDayCount > 2 ? '本题今日奖励已达上限' : '';
}

/** Marks an application as done for the lesson list. */
export function setAppComplete(applicationId: number, stars = 0): void {
  setSessionItem('hasDoneApp', { ...getSessionItem('hasDoneApp'), [applicationId]: stars });
}

/** Takes one off the unfinished tasks. */
export function countTaskDone(): void {
  const restTasks = Math.max((getSessionItem('restTasks') ?? 0) - 1, 0);
  setSessionItem('restTasks', restTasks);
  useStore().SET_UNFINISHED_TASK(restTasks);
}
