/*
 * Covers the result of a clock-in: collecting its reward, hearing the sentences, passing the
 * reading on as a dubbing, and exchanging a puzzle. `open` sets what is known of the child's last
 * day and starts the whole app on it, while the puzzle popup is also mounted alone to try its
 * variants. Sound goes through a mocked device, so a test can read which sources were opened.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { getStored } from '#shell/store';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { openAsPage, useDemoServer } from '../../../use/testing.ts';
import PopupPiece from './parts/PopupPiece.vue';

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.path;

type ClockIn = (typeof world.children)[0]['clockIns'][0];
/** The result of the last day, about which this is known. */
async function open(day: Partial<ClockIn>, firstTime = 0) {
  const sent = useDemoServer({ loggedIn: true });
  const last = world.children[0].clockIns.at(-1)!;
  // The test's own values come last and win over the score of 80 and the reward not yet received.
  Object.assign(last, { score: 80, receivedReward: false, ...day });
  const app = await start(`/pages/personal/clock-result/clock-result?id=${last.id}&firstTime=${firstTime}`);
  onTestFinished(() => app.unmount());
  return sent;
}

test('a reward is collected once; after a refusal it can be tried again', async () => {
  const sent = await open({ rewardType: 0, rewardNum: 5 });
  disturb('clockin.receiveClockReward', { refuse: '领取失败' });
  await button('领取5个星芽币').click();
  await expect.element(page.getByText('领取失败')).toBeVisible();
  calm();
  // The second click of the pair must not send another request. Two are expected in all: the
  // refused one and this one.
  await button('领取5个星芽币').dblClick();
  await expect.element(page.getByText('星芽币领取成功')).toBeVisible();
  expect(sent.filter((call) => call === 'POST clockin/ReceiveReward')).toHaveLength(2);
});

test('the sentences are heard one after the other', async () => {
  await open({ resourceId: 601 });
  await button('播放').click();
  // The button disappears while the sentences play and returns after the last, so the two waits
  // span the whole playback.
  await expect.element(button('播放')).not.toBeInTheDocument();
  await expect.element(button('播放')).toBeVisible();
  const heard = vi.mocked(device.sound.open).mock.calls.map(([source]) => source);
  // Three sources were opened and all three differ, so no sentence was played twice.
  expect([heard.length, new Set(heard).size]).toEqual([3, 3]);
});

test('a very good reading becomes a dubbing', async () => {
  await open({ score: 90, resourceId: 602 });
  await button('同步到duv').click();
  // The dubbing page comes later than the default wait of one second allows for.
  await vi.waitFor(() => expect(top()).toBe('/pages/dub/release'), 5000);
  // An address may be absolute or begin with the upload path; the test accepts both for the
  // recording and for the original.
  const http = expect.stringMatching(/^http|^\/upload/);
  expect(getStored('clock_result_query')).toMatchObject({
    ...{ userId: '20001', resourceId: 602, resourceName: '红色小汽车', resourceType: '0', totalDays: 7 },
    resources: Array.from({ length: 3 }, () => ({ resourceUrl: http, audioUrl: http })),
  });
});

// With 3 of 4 pieces one is missing, and `onlyCheck` changes just the button. A full puzzle can be
// exchanged unless that is already done or its `orderSpecificationId` is 0, in which case the
// teacher hands out the reward.
test.each([
  { found: 3, says: '还需要收集1块碎片', action: '收下碎片' },
  { found: 3, onlyCheck: true, says: '还需要收集1块碎片', action: '我知道了' },
  { found: 4, says: '快去兑换实物奖励吧~', action: '兑换奖励', exchanges: true },
  { found: 4, completeAll: true, says: '已兑换奖励', action: '我知道了' },
  { found: 4, orderSpecificationId: 0, says: '非在线奖励,请联系您的老师领取奖励', action: '我知道了' },
])('a puzzle of 4 pieces with $found: "$says"', async ({ found, says, action, exchanges, ...more }) => {
  useDemoServer();
  const onExchange = vi.fn<() => void>();
  // `more` is spread last, so the case with 0 replaces the 902 given here; the other cases keep
  // it.
  const puzzle = { pieceTotalCount: 4, pieceCurrentCount: found, orderSpecificationId: 902, ...more };
  await openAsPage(() => h(PopupPiece, { visible: true, ...puzzle, onExchange }));
  await expect.element(page.getByText(says)).toBeVisible();
  await button(action).click();
  // The other buttons must not set off an exchange.
  expect(onExchange).toHaveBeenCalledTimes(exchanges ? 1 : 0);
});

test('a finished puzzle is exchanged for its present', async () => {
  useDemoServer({ loggedIn: true });
  const { clockIns } = world.children[0];
  // All days get the same kind of reward, so that the fourth one, opened below, finds the puzzle
  // complete.
  for (const day of clockIns) Object.assign(day, { rewardType: 2, score: 80 });
  const app = await start(`/pages/personal/clock-result/clock-result?id=${clockIns[3].id}&firstTime=1`);
  onTestFinished(() => app.unmount());
  await button('兑换奖励').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/order/OrderConfirm'), 5000);
});

test('without an answer the page offers another try, and the way out', async () => {
  disturb('clockin.getClockResult', { offline: true });
  await open({});
  calm();
  await button('加载失败，点击重试').click();
  await expect.element(page.getByText('80分')).toBeVisible();
  await button('关闭').click();
  // The page was started directly and has no page beneath it, so closing leads to the base page.
  await vi.waitFor(() => expect(top()).toBe('/pages/base/base'));
});
