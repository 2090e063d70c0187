/*
 * Checks what is sent when an activity ends and where the user is led when it is left. The ways
 * out are chosen by globals on window, so each test sets those it needs and the cleanup clears
 * them again; otherwise one test's socket or exit function would serve the next.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { quietPage } from '#stage/testing';
import { Courseware } from '../core/Courseware';
import { exitUtil } from './exitUtil';

beforeEach(() => {
  // gameOver logs its message, which would clutter the test output.
  vi.spyOn(console, 'log').mockReturnValue();
  usePhoneDouble();
  quietPage();
});
afterEach(() => {
  window.nowCourseware?.destroy();
  document.getElementById('CoursewareDiv')?.remove();
  window.nowSocket = window.exitCourse = window.plusVPlayers = undefined;
});

test('the result counts what was right, what was right at the second try, and all', async () => {
  const send = vi.fn<(text: string) => void>();
  window.nowSocket = { send };
  const activity = new Courseware();
  exitUtil.gameOver(activity);
  expect(send).not.toHaveBeenCalled(); // still loading

  await activity.ready;
  activity.initQuestionList(3);
  activity.answerQuestion(1, false);
  // Three errors put question 2 in neither count. Question 0 and the one pushed below have no
  // errors, question 1 has one: 2 right, 1 at the second try, 4 in all.
  for (let i = 0; i < 3; i++) activity.answerQuestion(2, false);
  activity.addScore(2, 87.5);
  activity.buriedPointData.qusitionList.push({ errCount: 0 });
  exitUtil.gameOver(activity);

  const [text] = send.mock.lastCall ?? [''];
  expect(text).toMatch(/^getnextcourse \{"CurrentTimeSpans":\d+,"CorrectPoints":2,"AudioRecords":/);
  // The text before the brace is not JSON. The pushed question has no recordInfo, and JSON writes
  // undefined in an array as null.
  expect(JSON.parse(text.slice(text.indexOf('{')))).toMatchObject({
    AudioRecords: [{}, {}, { num: 2, score: 87.5 }, null],
    SubCorrectPoints: 1,
    SumPoints: 4,
  });
  expect(activity.isletsGo).toBe(true);
});

test('leaving closes the videos over the page, then the starting page takes over', async () => {
  const steps: string[] = [];
  window.plusVPlayers = ['a', 'b'].map((name) => ({ close: () => steps.push(name) }));
  window.exitCourse = { exit: () => steps.push('exit') };
  exitUtil.exitGame();
  expect(steps).toEqual(['a', 'b', 'exit']);
});

test('without a starting page both ways lead back to the beginning', async () => {
  const activity = new Courseware();
  await activity.ready;
  exitUtil.gameOver(activity);
  exitUtil.exitGame();
  // One reload comes from gameOver, which finds no socket, and one from exitGame, which finds no
  // exitCourse.
  expect(device.webview.reload).toHaveBeenCalledTimes(2);
});
