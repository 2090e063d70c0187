/*
 * Tests the server client from the API functions down to `fetch`, which is replaced by the demo
 * server. Messages land in `said`, page changes in `opened` and tokens in `session`; these are
 * shared by all tests and emptied after each. Before each test a real login through the client
 * fills the session. Timers and the date are faked, so a promise that depends on them has to be
 * awaited through `soon`, which moves the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pages } from '#shell/page';
import { account } from '../../../demo/account';
import { answer, calm, disturb, startAfresh, world } from '../../../demo/api';
import { bindMobile, login } from './account';
import { getVersion } from './app';
import type { Answer } from './calls';
import { connect, type Session } from './client';
import { apiClient } from './http';
import { clickLog } from './log';
import { getImage } from './shareImage';
import { getCoins, getCoinsQuietly, getUserInfo, isCollect, saveUserInfo } from './user';

/**
 * Hoisted because `vi.mock` is moved above the imports, and its factory needs the list by then.
 */
const said = vi.hoisted((): string[] => []);
vi.mock(import('../messages'), () => ({
  toast: (text: string) => void said.push(text),
  // `push` returns the new length, so the comparison is true and the dialog counts as confirmed.
  modal: async ({ content = '' }) => said.push(`modal: ${content}`) > 0,
  loading: () => {
    said.push('loading');
    return () => {};
  },
  hideLoading: () => void said.push('loaded'),
}));

/** What the user has read. */
const told = () => said.filter((one) => one !== 'loaded');
const opened: string[] = [];
const session = {
  tokenInfo: {} as Session['tokenInfo'],
  systemInfo: { appVersion: '1.0.0' },
  updateTokenInfo(tokens: Session['tokenInfo']) {
    session.tokenInfo = tokens;
  },
  // Forgets the tokens at once but reports completion 700 ms later, which leaves a gap in which
  // other requests can meet the missing tokens.
  handleLogout(complete?: () => unknown) {
    session.tokenInfo = {};
    opened.push('/pages/base/base');
    setTimeout(() => complete?.(), 700);
  },
};
const fetched = vi.fn<(url: string, init?: RequestInit) => Promise<Response>>((url, init) =>
  answer(new Request(url, init)),
);
const requestsTo = (path: string) => fetched.mock.calls.filter(([url]) => url.includes(path)).length;

/**
 * Taken before `beforeEach` installs the fake timers, so it keeps running in real time.
 */
const realTimeout = setTimeout;
/** Moves the clock until the promise settles; the answers themselves come in real time. */
async function soon<T>(promise: Promise<T>): Promise<T> {
  // The set serves as a flag that both outcomes clear. A rejection therefore ends the loop too,
  // and reaches the caller through the returned promise.
  const waiting = new Set([promise]);
  const over = () => waiting.clear();
  promise.then(over, over);
  while (waiting.size) {
    // Each round moves the clock by 100 ms and then yields once in real time, so the moment at
    // which a promise settles is known only to about 100 ms.
    await vi.advanceTimersByTimeAsync(100);
    await new Promise((resolve) => realTimeout(resolve));
  }
  return promise;
}

beforeEach(async () => {
  startAfresh();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  vi.stubGlobal('fetch', fetched);
  vi.spyOn(pages, 'push').mockImplementation(async (path) => opened.push(path) > 0);
  // Replaces the last page, or adds the path when nothing is open yet.
  vi.spyOn(pages, 'redirect').mockImplementation(async (path) => opened.splice(-1, 1, path).length >= 0);
  // Derived from `opened` at each reading, so `Token` finds the login page on top as soon as it
  // has been pushed.
  vi.spyOn(pages, 'stack', 'get').mockImplementation(() => opened.map((path) => Object.create({ path })));
  connect(() => session);
  const answered = await soon(login(account.userName, account.password));
  if (answered.ok) session.updateTokenInfo(answered.result);
  // Drops the login request, so that `requestsTo` and `lastCall` see only what the test itself
  // sends.
  fetched.mockClear();
});
afterEach(() => {
  calm();
  said.length = opened.length = 0;
  session.tokenInfo = {};
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('a call brings the result, from either API', async () => {
  expect(await soon(getUserInfo())).toMatchObject({ ok: true, result: { fullName: '林小禾' } });
  expect(await soon(getCoins())).toMatchObject({ ok: true, result: { Coins: 368 } });
  expect(fetched.mock.lastCall?.[1]?.headers).toMatchObject({
    Authorization: `Bearer ${session.tokenInfo.accessToken}`,
    AppVersion: 'android1.0.0',
  });
  expect(told()).toEqual([]);
});

test.for([
  ['a refusal', { refuse: '账号已停用' }, '账号已停用'],
  ['a refusal without a text', { refuse: '' }, '请求错误'],
  ['a fault of the server', { refuse: 'stack trace', code: 500 }, '服务器错误'],
  ['another code', { refuse: '活动还没有开始', code: 302 }, '活动还没有开始'],
  ['another code without a text', { refuse: '', code: 302 }, '请求错误'],
  ['a lost connection', { lost: true }, '网络无响应，请稍后重试'],
  ['no answer within 20 s', { late: 20_100 }, '请求超时，请稍后重试'],
] as const)('the user hears of %s once', async ([, trouble, text]) => {
  disturb('user.getUserInfo', trouble);
  expect(await soon(getUserInfo())).toEqual({ ok: false, message: text, shown: true });
  expect(told()).toEqual([text]);
});

test.each([
  ['the page of a public network', '<html>Please log in</html>'],
  ['nothing', ''],
  ['success without a result', '{"code":200}'],
  ['a record without the tokens', '{"code":200,"result":{"finishedRegister":true}}'],
  ['an empty token', '{"code":200,"result":{"accessToken":"","refreshToken":"a"}}'],
])('%s is no login', async (_, text) => {
  // Stands in for one answer only; later requests reach the demo server again. In the last case
  // the field exists, but `isPromised` counts an empty text as missing.
  fetched.mockResolvedValueOnce(new Response(text));
  expect(await soon(login(account.userName, account.password))).toEqual({
    ok: false,
    message: '请求错误',
    shown: true,
  });
  expect(told()).toEqual(['请求错误']);
});

test('an outside service has answered only with what was asked for', async () => {
  const page = new Response('<html>Please log in</html>');
  const calls: (() => Promise<Answer<unknown>>)[] = [
    () => getImage({ type: 1 }),
    () => getVersion({ versionCode: '1', appId: 'a' }),
  ];
  for (const call of calls) {
    // The body of a response can be read only once, hence a clone for each call.
    fetched.mockResolvedValueOnce(page.clone());
    expect((await soon(call())).ok).toBe(false);
    expect((await soon(call())).ok).toBe(true);
  }
});

test('an empty answer counts where there may be nothing to give', async () => {
  // All three requests get the same empty success, so their order doesn't matter: only
  // `getUserInfo` insists on a result.
  for (let call = 0; call < 3; call++) fetched.mockResolvedValueOnce(new Response('{"code":200}'));
  const answers = await soon(Promise.all([isCollect(1, 5), saveUserInfo({}), getUserInfo()]));
  expect(answers.map(({ ok }) => ok)).toEqual([true, true, false]);
});

test('an answer just before the time-out counts', async () => {
  disturb('user.getUserInfo', { late: 19_500 });
  expect((await soon(getUserInfo())).ok).toBe(true);
});

test('a refusal of the profile has to be confirmed', async () => {
  expect((await soon(saveUserInfo({ englishName: '小禾' }))).ok).toBe(false);
  expect(told()).toEqual(['modal: 英文名只能包含英文字母']);
});

test('calls that nobody waits for say nothing of their own', async () => {
  // The same trouble makes an ordinary call say 请求错误, as the table above shows.
  disturb('*', { refuse: '', code: 302 });
  await soon(clickLog({ functionName: '首页' }));
  disturb('*', { lost: true });
  await soon(getCoinsQuietly());
  expect(told()).toEqual([]);
});

test('the promises of the client tell the kind of failure', async () => {
  const url = { url: 'user/info' };
  expect(await soon(apiClient.getRequest(url))).toMatchObject({ code: 200 });
  // A refusal with a text rejects with that text, while a fault of the server resolves to
  // undefined and another code without a text to true. Callers can thus tell them apart without a
  // thrown object; only the 404 below rejects with one.
  disturb('user.getUserInfo', { refuse: '账号已停用' });
  await expect(soon(apiClient.getRequest(url))).rejects.toBe('账号已停用');
  disturb('user.getUserInfo', { refuse: '', code: 500 });
  expect(await soon(apiClient.getRequest(url))).toBeUndefined();
  disturb('user.getUserInfo', { refuse: '', code: 302 });
  expect(await soon(apiClient.getRequest(url))).toBe(true);
  await expect(soon(apiClient.getRequest({ url: '/nothing' }))).rejects.toMatchObject({ status: 404 });
  expect(said.at(-1)).toBe('请求错误');
});

test('the loading indicator comes after 300 ms and goes 1000 ms after the answer', async () => {
  disturb('user.getUserInfo', { late: 700 });
  const started = Date.now();
  const seen: [string, number][] = [];
  // An own `push` hides the one of the array's prototype and notes the time as well; deleting the
  // property brings the usual one back.
  said.push = (...texts) => seen.push([texts[0], Math.round((Date.now() - started) / 100) * 100]);
  await soon(apiClient.getRequest({ url: 'user/info' }, { needLoading: true }));
  await vi.advanceTimersByTimeAsync(1000);
  Reflect.deleteProperty(said, 'push');
  const [[shown, at], [hidden, until]] = seen;
  expect([shown, at, hidden]).toEqual(['loading', 300, 'loaded']);
  // The answer comes at 700 ms and hiding waits another 1000, which makes 1700; the room above it
  // covers the coarse steps of `soon`.
  expect(until).toBeGreaterThanOrEqual(1700);
  expect(until).toBeLessThan(2000);
});

test('one renewal of the token serves all requests that met 401', async () => {
  // The faked date stands still unless it is moved. Without these steps login, expiry and renewal
  // could fall on the same millisecond.
  await vi.advanceTimersByTimeAsync(10);
  world.expireTokens();
  await vi.advanceTimersByTimeAsync(10);
  // Longer than the 500 ms that `Token` waits before a repeat, so the other requests come back
  // more than once while the renewal runs, and still must not start a second.
  disturb('account.refreshToken', { late: 1200 });
  const answers = await soon(Promise.all([getUserInfo(), getCoins(), getUserInfo()]));
  expect(answers.map(({ ok }) => ok)).toEqual([true, true, true]);
  expect(requestsTo('token/refresh')).toBe(1);
  expect(told()).toEqual([]);
});

test('a request that is answered after the renewal is only sent again', async () => {
  const old = session.tokenInfo;
  await vi.advanceTimersByTimeAsync(10);
  world.expireTokens();
  await vi.advanceTimersByTimeAsync(10);
  // This 401 arrives when the session already holds new tokens, so the header of the request no
  // longer matches and a repeat is enough.
  disturb('user.getCoins', { late: 3000 });
  const late = getCoins();
  await soon(getUserInfo());
  expect(session.tokenInfo).not.toEqual(old);
  expect((await soon(late)).ok).toBe(true);
  expect(requestsTo('token/refresh')).toBe(1);
});

test('a refused renewal logs out and opens the login page once, above the tab host', async () => {
  const written = vi.spyOn(console, 'error');
  session.tokenInfo = { accessToken: 'old', refreshToken: 'refused' };
  const answers = await soon(Promise.all([getUserInfo(), getCoins()]));
  expect(answers.map((one) => !one.ok && one.shown)).toEqual([true, true]);
  await vi.advanceTimersByTimeAsync(700);
  // Pushed and not redirected: a redirect would have replaced the tab host that the logout opened.
  expect(opened).toEqual(['/pages/base/base', '/pages/account/Login']);
  expect(told()).toEqual([]);
  expect(written).not.toHaveBeenCalled();
});

test('without a refresh token the login page opens once, and stays when it is open', async () => {
  session.tokenInfo = {};
  await soon(Promise.all([getUserInfo(), getCoins(), getUserInfo()]));
  expect(opened).toEqual(['/pages/account/Login']);
  expect(requestsTo('token/refresh')).toBe(0);
  // This time `leaving` is false again, and it is the path on top of the stack that prevents a
  // second page.
  await soon(getUserInfo());
  expect(opened).toHaveLength(1);
});

test('a renewed token that is refused again ends it; the tokens stay', async () => {
  // The trouble hits the repeat as well: 401, renewal, repeat marked `refreshed`, 401 again,
  // failure.
  disturb('user.getUserInfo', { refuse: '', code: 401 });
  expect(await soon(getUserInfo())).toEqual({ ok: false, message: '请求错误', shown: true });
  expect(requestsTo('token/refresh')).toBe(1);
  expect(session.tokenInfo.accessToken).toBeTruthy();
  expect(opened).toEqual([]);
});

test('a renewal without connection leaves the tokens, and the next 401 tries again', async () => {
  const before = session.tokenInfo;
  await vi.advanceTimersByTimeAsync(10);
  world.expireTokens();
  await vi.advanceTimersByTimeAsync(10);
  disturb('account.refreshToken', { lost: true });
  expect((await soon(getUserInfo())).ok).toBe(false);
  // The very same object, so nothing was written to the session.
  expect(session.tokenInfo).toBe(before);
  calm();
  expect((await soon(getUserInfo())).ok).toBe(true);
});

test('a failure keeps passwords and tokens to itself', async () => {
  disturb('account.bindMobile', { lost: true });
  await soon(bindMobile('13800000009', '1234', 'secret'));
  const failure: unknown = await soon(
    apiClient.postRequest({ url: 'account/mobile/bind', params: { password: 'secret' } }),
  ).catch((error: unknown) => error);
  expect(failure).toMatchObject({ status: 0 });
  // The text of an error isn't enumerable and `JSON.stringify` leaves it out, so `String` is
  // checked too.
  expect(JSON.stringify(failure) + String(failure)).not.toMatch(/secret|Bearer|138/);
});
