import { createPinia, setActivePinia } from 'pinia';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type Component, createApp, h, reactive } from 'vue';
import type { Reward } from '../lib/api.ts';
import { useStore } from '../store/index.ts';
import { CountDown, RewardBox } from './index.ts';

beforeEach(() => setActivePinia(createPinia()));
afterEach(() => vi.useRealTimers());

/** Shows a component. Its properties can be changed. */
function show<Props extends object>(component: Component, given: Props) {
  const place = document.body.appendChild(document.createElement('div'));
  const props = reactive(given);
  const app = createApp({ render: () => h(component, props) });
  app.mount(place);
  onTestFinished(() => {
    app.unmount();
    place.remove();
  });
  return { props, text: () => place.textContent };
}

test('a countdown runs to the start, then to the end', async () => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  const events: unknown[] = [];
  const second = 1_700_000_000;
  const { text, props } = show(CountDown, {
    startTime: second + 90,
    endTime: (second + 90 + 26 * 3600) * 1000,
    isStop: false,
    index: 4,
    onStart_callback: (begun: true) => events.push(begun),
    onEnd_callback: (index: number) => events.push(index),
  });
  await vi.advanceTimersByTimeAsync(0);
  expect(text()).toBe('00:01:30');
  await vi.advanceTimersByTimeAsync(90_000);
  expect([text(), ...events]).toEqual(['1天02:00:00', true]);
  props.isStop = true;
  await vi.advanceTimersByTimeAsync(0);
  expect([text(), ...events]).toEqual(['00:00:00', true, 4]);
});

test('a countdown to the past has ended at once', async () => {
  const ended = vi.fn<(index: number) => void>();
  const { text } = show(CountDown, {
    startTime: Date.now(),
    endTime: 1_234_850_649_252,
    onEnd_callback: ended,
  });
  expect([text(), ended.mock.calls.length]).toEqual(['00:00:00', 1]);
});

const reward: Reward = {
  ...{ score: 11, todayTotalScore: 40, appRewardDayCount: 1, unitIsFinished: false },
  ...{ star: 3, highestStar: 3, highestScore: 11, worldRank: 7, juxtapositionNum: -1 },
  classRanks: [
    { id: 'a', rank: 1, score: 15 },
    { id: 'b', rank: 2, score: 11 },
  ],
};
const counts = { totalNumbers: 10, correctNumbers: 6, wrongOnceNumbers: 3 };
const spoken = { recordNum: 3, firstCorrect: 1, secondCorrect: 2, thirdCorrect: 0 };
const rewardInfo = { applicationName: 'Chant', averageScore: -1, isLast: false, ...counts, ...spoken };

test.each([
  [{ todayTotalScore: 100, appRewardDayCount: 5 }, true, '今日奖励已达上限100，请明日再试。'],
  [{ appRewardDayCount: 3 }, true, '本题今日奖励已达上限'],
  [{ todayTotalScore: 99, appRewardDayCount: 2 }, false, ''],
])('after %o the reward box tells of a limit: %s', (today, limit, message) => {
  useStore().SAVE_REWARD_DATA({ ...reward, ...today });
  const told = vi.fn<(info: object) => void>();
  show(RewardBox, { rewardInfo, onHandleLimitInfo: told });
  expect(told.mock.calls).toEqual([[{ limit, message }]]);
});

test('the reward box tells how it went, and leads on or back', async () => {
  useStore().SAVE_REWARD_DATA(reward);
  const events: string[] = [];
  const { props, text } = show(RewardBox, {
    rewardInfo,
    visible: true,
    onStepIntoNext: () => events.push('next'),
    onBackToPre: () => events.push('back'),
    'onUpdate:visible': (visible: boolean) => (props.visible = visible),
  });
  expect(text()).toContain('超过两次答对的有1小题');
  expect(text()).toContain('我的 211');
  await page.getByRole('button', { name: '世界排名' }).click();
  expect(text()).toContain('与你成绩并列的有0人');
  props.rewardInfo = { ...rewardInfo, averageScore: 1, isLast: true };
  await page.getByRole('button', { name: '完成单元' }).click();
  expect(text()).toContain('得分在50-79分之间的有2小题');
  await page.getByRole('button', { name: '返回单元' }).click();
  await vi.waitFor(() => expect(text()).toBe(''));
  expect(events).toEqual(['next', 'back']);
});
