/*
 * Runs the client functions against the demo server, with `fetch` replaced so that requests end in
 * `answer`. Before each test the demo data is reset, the client is connected to `tokenInfo` and
 * the demo account logs in, so the tests start signed in and do not depend on each other's data.
 * Most steps go through `got`, which turns a refusal into a thrown error; where a refusal is
 * expected, the test reads `ok` itself. Toasts are collected in `said`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { account } from '../../../demo/account';
import { answer, startAfresh } from '../../../demo/api';
import { checkMobile, codeLogin, login, register, resetPassword, sendCode } from './account';
import type { Answer } from './calls';
import { addToShoppingCart } from './cart';
import { connect, type Session } from './client';
import {
  completeDailyClock,
  getClockDetail,
  getclockIn,
  getClockResult,
  receiveClockReward,
} from './clockin';
import { contract } from './contract';
import {
  getDubSentence,
  getEvalResult,
  getEvalUploadUrl,
  getMergeResult,
  getResourceRank,
  postDubbingRelease,
  postVideoMerge,
} from './dubbing';
import { getMallGoodsList } from './mall';
import {
  getAddressList,
  getMyOrderList,
  getOrderInfo,
  getOrderPayment,
  getOrderRoadInfo,
  getShoppingCardList,
  shoppingCartOrderConfirm,
} from './order';
import { miravoCoins } from './payment';
import { cancelCollect, collect, getCoins, getUserInfo, isCollect } from './user';
import { getReleaseInfo, getVideo, getVideoList } from './video';

/**
 * `vi.mock` is moved above the imports, so the array its factory uses has to be hoisted as well.
 */
const said = vi.hoisted((): string[] => []);
vi.mock(import('../messages'), async (original) => ({
  ...(await original()),
  toast: (text: string) => void said.push(text),
}));

let tokenInfo: Session['tokenInfo'] = {};
/**
 * Uploads bypass the client, so the bearer token is added here, read from `tokenInfo` at the time
 * of the call. No content type is set: `fetch` derives it from the form, together with the
 * multipart boundary.
 */
const post = (url: string, body: FormData) =>
  fetch(url, { method: 'POST', body, headers: { Authorization: `Bearer ${tokenInfo.accessToken}` } });

/** The result of a call that has to succeed. */
async function got<T>(call: Promise<Answer<T>>): Promise<T> {
  const answered = await call;
  if (!answered.ok) throw new Error(`Refused: ${answered.message}`);
  return answered.result;
}

beforeEach(async () => {
  startAfresh();
  // Emptied in place, because the mocked `toast` keeps pushing to this same array.
  said.length = 0;
  // `Request` gets an absolute address: relative ones are resolved against the page, absolute ones
  // pass unchanged. The stub has to be in place before the login below, which already uses it.
  vi.stubGlobal('fetch', (url: string, init: RequestInit) =>
    answer(new Request(new URL(url, location.href), init)),
  );
  // The function builds a new object on each call, so it hands out the current `tokenInfo` even
  // after a test has replaced the tokens.
  connect(() => ({
    tokenInfo,
    systemInfo: {},
    updateTokenInfo: (tokens) => (tokenInfo = tokens),
    handleLogout: () => (tokenInfo = {}),
  }));
  tokenInfo = await got(login(account.userName, account.password));
});
afterEach(() => vi.unstubAllGlobals());

test('every call has an address of its own', () => {
  // Parameter names and queries do not tell two addresses apart, so both are dropped:
  // `book/:teachingMaterialId/:id` becomes `book/:/:`. Calls that share a path but differ in
  // method or base remain distinct.
  const addresses = Object.values(contract)
    .flatMap((calls) => Object.values(calls))
    .map(({ method, path, base = 'XY' }) => `${base} ${method} ${path.split('?')[0].replace(/:\w+/g, ':')}`);
  // `indexOf` finds the first occurrence, so just the repeats are left and a failing test prints
  // the clashing address.
  expect(addresses.filter((address, i) => addresses.indexOf(address) !== i)).toEqual([]);
});

test('passwords and codes are checked', async () => {
  const mobile = '13900000001';
  expect((await login(account.userName, 'wrong')).ok).toBe(false);
  // Refused although the code is right, because none has been requested for this account yet.
  expect((await codeLogin(account.userName, account.code)).ok).toBe(false);
  expect(await got(checkMobile(mobile))).toBe(false);
  await got(sendCode(mobile, 4));
  expect((await register(mobile, '0000')).ok).toBe(false);
  // One toast for each of the three refusals, in order; `checkMobile` answering false is a success
  // and adds none.
  expect(said).toEqual(['账号或密码错误', '请先获取验证码', '验证码错误']);

  // Storing the new tokens makes the following `getUserInfo` answer for the new user instead of
  // the demo account.
  tokenInfo = await got(register(mobile, account.code));
  expect(await got(getUserInfo())).toMatchObject({ mobile, hasNewUserTask: true, unsetPassword: true });
  await got(sendCode(mobile, 1));
  await got(resetPassword(mobile, account.code, 'xingya456'));
  expect((await login(mobile, 'xingya456')).ok).toBe(true);
});

test('a favourite can be kept and dropped', async () => {
  expect(await got(isCollect(1, 95))).toBeNull();
  await got(collect({ favoritesType: 1, favoritesName: 'The Red Car', favoritesProductId: 95 }));
  const favourite = await got(isCollect(1, 95));
  // Dropping takes the `Id` of the favourite record, not the product id 95.
  await got(cancelCollect(favourite?.Id ?? 0));
  expect(await got(isCollect(1, 95))).toBeNull();
});

test('goods go through the cart, are paid for with coins, and are sent', async () => {
  const coins = (await got(getCoins())).Coins;
  const query = { CategoryId: 0, SortType: 0, ExchangeType: 3, Coins: coins, PageIndex: 1, PageSize: 20 };
  const goods = (await got(getMallGoodsList(query))).find(({ tag }) => tag === 2);
  if (!goods) throw new Error('Nothing to buy');
  // The query passed the child's balance as `Coins`, so the goods found have to be affordable; the
  // payment below relies on it.
  expect(goods.coins).toBeLessThanOrEqual(coins);
  const [{ id: specificationId, specification }] = goods.specifications;
  const line = { specificationId, goodsName: goods.name, specificationName: specification, goodsNumber: 1 };
  await got(
    addToShoppingCart({ ...line, description: '', coverImgUrl: goods.cover, coins: goods.coins, price: 0 }),
  );

  const shoppingCardIds = (await got(getShoppingCardList())).map(({ id }) => id);
  const [{ id: addressId }] = await got(getAddressList());
  const { status, orderId = '' } = await got(
    shoppingCartOrderConfirm({ addressId, remark: '', shoppingCardIds }),
  );
  expect(status).toBe(1);
  // Confirming the order empties the cart, though the order is still unpaid until `miravoCoins` is
  // called.
  expect(await got(getShoppingCardList())).toEqual([]);
  expect(await got(getOrderPayment(orderId))).toBe(false);
  await got(miravoCoins({ OrderId: orderId, ReturnUrl: '' }));
  expect(await got(getOrderPayment(orderId))).toBe(true);
  // `coins` was read before the purchase and `goodsNumber` is 1, so the balance falls by exactly
  // one price.
  expect((await got(getCoins())).Coins).toBe(coins - goods.coins);
  expect((await got(getMyOrderList(3))).flat().map((card) => card.orderId)).toContain(orderId);
});

test('an order on its way can be followed', async () => {
  const [[{ orderId }]] = await got(getMyOrderList(4));
  const { subOrders, phone } = await got(getOrderInfo(orderId));
  // `got` unwraps the client's answer; the data inside has a `result` of its own, which may be
  // absent and then fails the next check.
  const { result } = await got(getOrderRoadInfo(subOrders[0].expressName, subOrders[0].expressNo, phone));
  expect(result?.list.length).toBeGreaterThan(0);
});

test('the daily reading brings its reward once', async () => {
  const { taskSignInId, todayIsSigned } = await got(getclockIn());
  expect(todayIsSigned).toBe(false);
  const { resourceId, sentence } = await got(getClockDetail(taskSignInId));
  // With 88 for each sentence, the day's average is 88 too, as checked below.
  const audios = sentence.map(({ sentenceId, audioUrl }) => ({
    sentenceId,
    audioUrl,
    score: 88,
    evalId: '',
  }));
  const { userSignInRecordId } = await got(completeDailyClock({ taskSignInId, resourceId, audios }));
  expect(await got(getClockResult(userSignInRecordId))).toMatchObject({ score: 88, receivedReward: false });
  await got(receiveClockReward(userSignInRecordId));
  // Called without `got`, which would throw on the refusal expected here.
  expect((await receiveClockReward(userSignInRecordId)).ok).toBe(false);
  expect((await got(getclockIn())).todayIsSigned).toBe(true);
});

test('a dubbing is scored sentence by sentence, merged and ranked', async () => {
  const { resourceId, resourceName, sentences } = await got(getDubSentence(601));
  const [{ sentenceContent: text, sentenceId, resourceUrl, cover }] = sentences;
  const ticket = await got(getEvalUploadUrl({ text, sentenceId, sampleRate: 32_000, audioType: 'mp3' }));
  const form = new FormData();
  for (const [name, value] of Object.entries(ticket.form)) form.set(name, value);
  form.set('file', new Blob(['a voice']));
  expect((await post(ticket.url, form)).status).toBe(204);
  // The first query reports 204, not ready, and the second brings the result, so the number of
  // calls matters here.
  expect((await got(getEvalResult(ticket.evalId))).code).toBe(204);
  const { result } = await got(getEvalResult(ticket.evalId));
  // Despite its name, `char` holds a whole word: the details have to match the words of the
  // sentence in order.
  expect(result?.result.details.map(({ char }) => char)).toEqual(text.match(/\w+/g));
  expect(await (await fetch(result?.audioSrc ?? '')).text()).toBe('a voice');

  const resources = [{ resourceUrl, audioUrl: result?.audioSrc ?? '', score: 99 }];
  const merge = await got(postVideoMerge({ cover, resourceId, resourceName, resourceType: '0', resources }));
  // The first two answers are only required to succeed; the score and cover for the release are
  // taken from the third.
  await got(getMergeResult(merge.resultUrl));
  await got(getMergeResult(merge.resultUrl));
  const merged = await got(getMergeResult(merge.resultUrl));
  const { videoName } = merge;
  const release = {
    tags: '6',
    resourceId,
    resourceName,
    videoName,
    videoTitle: resourceName,
    description: '',
  };
  await got(postDubbingRelease({ ...release, score: merged.score, videoCover: merged.cover }));
  const [best] = await got(getResourceRank({ resourceId, pageIndex: 1, pageSize: 20 }));
  expect(best).toMatchObject({ studentId: '20001', score: 99, ranks: 1 });
});

test('a new work is first seen by its author alone', async () => {
  const ticket = await got(getReleaseInfo('1'));
  const form = new FormData();
  // The fields lie flat in this ticket, so `url` enters the form as well, unlike the dubbing
  // ticket with its separate `form`.
  for (const [name, value] of Object.entries(ticket)) form.set(name, value);
  form.set('videoTitle', '我的新作品');
  form.set('file', new Blob(['a film'], { type: 'video/mp4' }));
  expect(await (await post(ticket.url, form)).json()).toEqual({ code: 1 });
  const page = { VideoType: 1 as const, PageIndex: 1, PageSize: 20 };
  const own = await got(getVideo({ ...page, StudentId: '20001', IsVerified: 0 }));
  expect(own.find(({ state }) => state === 0)?.title).toBe('我的新作品');
  // The same title that the author finds with state 0 must not turn up in the public list.
  expect((await got(getVideoList({ ...page, Keywords: '我的新作品' }))).length).toBe(0);
});
