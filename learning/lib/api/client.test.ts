/*
 * Puts the client through expired tokens, lost connections, refusals and unsent results, on the
 * whole web app with a demo server behind it. `beforeEach` opens the app on the course screen and
 * hands over `asked`, which lists the requested paths. `disturb` makes the named calls fail until
 * `calm`, and `world` holds what the server knows, so a test can compare what the child was told
 * with what has really happened.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { calm, disturb, type Trouble, world } from '../../../demo/api/index.ts';
import { applications } from '../../../demo/api/learning/books.ts';
import { learningOf } from '../../../demo/api/learning/state.ts';
import { router } from '../../router.ts';
import { useStore } from '../../store/index.ts';
import { openWebApp } from '../../testing.ts';
import {
  buyPetGoods,
  completeClockIn,
  exchangeForGift,
  feedPet,
  fetchTaskDetail,
  fetchTodayClockTask,
  fetchUserPoints,
  type LessonReport,
  quietly,
  reportLessonResult,
  reportShare,
  savePetName,
  signInToday,
} from '../api.ts';
import { getLocalItem, setLocalItem } from '../storage.ts';
import { webAppClient } from './client.ts';
import { HandledRequestError } from './HandledRequestError.ts';

let asked: () => string[];
beforeEach(async () => {
  ({ asked } = await openWebApp('/course'));
});
const renewals = () => asked().filter((path) => path === 'refresh/token').length;

// The first 401 starts the renewal. A request refused meanwhile waits 200 ms and goes out again;
// one refused afterwards sees that the stored token is no longer the one it was sent with, and
// goes out again too.
test('one renewal serves all requests that an old token holds up', async () => {
  world.expireTokens();
  const old = getLocalItem('token');
  const answers = await Promise.all([fetchUserPoints(), signInToday(), fetchTaskDetail(31)]);
  expect(answers.map(({ ok }) => ok)).toEqual([true, true, true]);
  expect(renewals()).toBe(1);
  expect(getLocalItem('token')).not.toBe(old);
  // `renewPair` has to hand the new pair to the shell as well, or the shell would keep the old
  // one.
  expect(JSON.parse(device.storage.get('tokenInfo') ?? '')).toMatchObject({
    data: { accessToken: getLocalItem('token') },
  });
  await router.push('/userCenter');
  expect(router.currentRoute.value.name).toBe('userCenter');
});

test('a refused renewal leads to the login screen, and is not asked for again', async () => {
  world.expireTokens();
  disturb('account.refreshTokens', { refuse: '登录已失效' });
  const answer = await fetchUserPoints();
  expect(answer).toMatchObject({ ok: false, message: 'refresh_token out of date', shown: true });
  expect(router.currentRoute.value.name).toBe('login');
  // This request meets `refreshTokenOutOfDate` and ends in `renew` before another renewal is asked
  // for.
  await fetchUserPoints();
  expect(renewals()).toBe(1);
});

test('a renewal without an answer keeps the login', async () => {
  world.expireTokens();
  disturb('account.refreshTokens', { lost: true });
  expect(await fetchTaskDetail(31)).toMatchObject({ ok: false, shown: true });
  // A lost answer says nothing about the pair, so it is kept, and the next request may try the
  // renewal again.
  expect(router.currentRoute.value.name).toBe('course');
  calm();
  expect(await fetchTaskDetail(31)).toMatchObject({ ok: true });
});

const cover = page.getByText('糟糕~网络好像出错了');

test('a lost connection covers the screen until the child asks anew', async () => {
  disturb('*', { lost: true });
  await quietly.fetchPetStatus();
  expect(useStore().refreshShow).toBe(false);
  await signInToday();
  await expect.element(page.getByText('您当前无法上网')).toBeVisible();
  expect(useStore().refreshShow).toBe(false); // the button is still there
  calm();
  disturb('homework.fetchTaskDetail', { lost: true });
  await fetchTaskDetail(31);
  await expect.element(page.getByText('您当前无法上网')).toBeVisible();
  // This request succeeds, yet the cover stays: `coverScreen` has withdrawn the permit to hide it,
  // which `send` checks.
  await fetchUserPoints();
  await expect.element(cover).toBeVisible();
  calm();
  await page.getByRole('button', { name: '刷新' }).click();
  await expect.element(cover, { timeout: 3000 }).not.toBeInTheDocument();
  await vi.waitFor(() => expect(useStore().loadShowFullScreen).toBe(false));
});

test('where the child has unsent work, the cover sends the request again and leaves the screen as it is', async () => {
  await router.push('/settingCenter/phone');
  const screen = await vi.waitFor(() => {
    const main = document.querySelector('main');
    expect(main).not.toBeNull();
    return main;
  });
  disturb('homework.fetchTaskDetail', { lost: true });
  // Not awaited: on a screen that holds work the promise stays open until the button runs
  // `askAgain`.
  const answer = fetchTaskDetail(31);
  await expect.element(cover).toBeVisible();
  calm();
  await page.getByRole('button', { name: '刷新' }).click();
  expect(await answer).toMatchObject({ ok: true });
  await expect.element(cover).not.toBeInTheDocument();
  expect(screen?.isConnected).toBe(true);
});

// A plain refusal gives the server's words back to the caller, unless they hold a notice word such
// as 过期; then they become a toast. 403 and 405 have fixed texts, 500 shows the server's, and 404
// has no text, so nothing is shown.
test.each<[Trouble, string, boolean]>([
  [{ refuse: '余额不足' }, '余额不足', false],
  [{ refuse: '账号已过期' }, '账号已过期', true],
  [{ refuse: '', code: 403 }, '无权调用接口', true],
  [{ refuse: '', code: 405 }, '请求方法错误', true],
  [{ refuse: '服务器开小差', code: 500 }, '服务器开小差', true],
  [{ refuse: '', code: 404 }, '', false],
])('%o gives "%s", seen by the user: %s', async (trouble, message, shown) => {
  disturb('points.signInToday', trouble);
  expect(await signInToday()).toMatchObject({ ok: false, message, shown });
  const url = `${useStore().env.baseUrl}/api/learn/points/sign`;
  const reason = await webAppClient.apiPost({ url }).catch((error: unknown) => error);
  expect(reason instanceof HandledRequestError ? reason.message : reason).toBe(message);
  // For 404 `shown` is false and the message empty, yet the reason is a `HandledRequestError`; of
  // these cases, just the refusal without a notice word rejects with a plain string.
  expect(reason instanceof HandledRequestError).toBe(shown || !message);
  await vi.waitFor(() => expect(useStore().requestCount).toBe(0)); // the screen asks too
});

test('an answer without a body tells its status', async () => {
  expect(await fetchTaskDetail(99)).toMatchObject({ ok: true, status: 204, result: undefined });
});

// `holds` turns down each of these bodies, which gives status 1 and so counts as lost.
// `signInToday` already ends at the lookup before it, and nothing is posted.
test.each([
  ['a page of a public network', '<html>Please sign in</html>'],
  ['an empty body', ''],
  ['no record', '{}'],
])('%s is no answer', async (_, body) => {
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async () => new Response(body));
  expect(await signInToday()).toMatchObject({ ok: false, lost: true });
  expect(useStore().refreshShow).toBe(false);
  expect(await fetchUserPoints()).toMatchObject({ ok: false, lost: true });
  vi.stubGlobal('fetch', fetch);
});

// Just the call itself is disturbed, so the lookups before and after it come through, and
// `askCounted` works out from their difference what the lost answer would have said.
test.each([
  ['points.signInToday', signInToday, 4],
  ['points.reportShare', () => reportShare({ id: 1 }), { score: 5 }],
  ['points.exchangeForGift', () => exchangeForGift(20), { coins: 20 }],
  ['pet.feedPet', () => feedPet(0), { foodNumber: 2, viscosity: 270 }],
  ['pet.buyPetGoods', () => buyPetGoods({ goodsType: 2, goodsIndex: 1 }), { success: true, number: 2 }],
  ['pet.buyPetGoods', () => buyPetGoods({ goodsType: 1, goodsIndex: 3 }), { success: true }],
  ['pet.savePetName', () => savePetName('Max'), { success: true }],
  ['clock.completeClockIn', clockIn, { score: 5 }],
])('when the answer to %s gets lost, it is looked up', async (call, send: () => Promise<object>, result) => {
  disturb(call, { lost: true });
  expect(await send()).toMatchObject({ ok: true, result });
  const { coins } = world.children[0];

  // Now the request does not reach the server either: the lookups show no change, so the failure
  // stands and the coins stay as they were.
  disturb(call, { offline: true });
  // Takes back the sign-in of the first round, so that today is open again.
  learningOf(world.children[0]).signedOn = '';
  expect(await send()).toMatchObject({ ok: false, lost: true });
  expect(world.children[0].coins).toBe(coins);
});

async function clockIn() {
  const today = await fetchTodayClockTask();
  const { readDays } = learningOf(world.children[0]);
  if (readDays.size > 5) readDays.delete([...readDays.keys()].at(-1) ?? ''); // the second time
  return completeClockIn({ taskId: today.ok && today.result ? today.result.clockInTaskId : '' });
}

test('a result stays on the device until the server has it, and is for its own child alone', async () => {
  const [child] = world.children;
  const { coins } = child;
  const report = { applicationId: applications[0].oid, learningDuration: 9, totalNumbers: 0 } as LessonReport;
  disturb('books.reportLessonResult', { offline: true });
  expect(await reportLessonResult(report)).toMatchObject({ ok: false, lost: true });
  expect(useStore().refreshShow).toBe(false);
  calm();

  // `sendResultsAgain` takes results whose `studentId` is the current one; under another id this
  // one has to stay on the device.
  setLocalItem('sId', 'somebody else');
  await router.push('/userCenter');
  // A request for a screen first waits for results that are being sent again, so the coins are not
  // compared in the middle of that.
  await fetchTaskDetail(31);
  expect(child.coins).toBe(coins);
  setLocalItem('sId', child.studentId);
  await router.push('/course');
  await vi.waitFor(() => expect(child.coins).toBe(coins + 10));
  await vi.waitFor(() => expect(device.storage.get('unsentResults')).toBeNull());
});

// A refusal is an answer too: being neither lost nor a 401, it settles the report, which then
// leaves the device.
test('a refused result is not sent again', async () => {
  await reportLessonResult({ applicationId: 'gone' } as LessonReport);
  expect(device.storage.get('unsentResults')).toBeNull();
});
