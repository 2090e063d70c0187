/*
 * Drives the daily clock-in page as a child would, against the demo server and a mocked device:
 * recording, scoring, confirming and completing, with troubles set by `disturb` and lifted by
 * `calm`. Tests that record call `open` first, which mounts the page and ties `performance.now` to
 * the shared `now`; `read` then moves that clock on. The colours of words are tested on plain
 * data, without a page.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { setStored } from '#shell/store';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { useDemoServer } from '../../../use/testing.ts';
import { colouredWords, readingOf } from './parts/readings.ts';

let app: App;
// Running navigation has to end first, or the app would be unmounted in the middle of a page
// change. The test of the colours mounts nothing, hence the `?.`.
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.path;

/** By which the length of a take is measured. */
let now = 0;
async function open() {
  const sent = useDemoServer({ loggedIn: true });
  setStored('neverShowColorTip', 1);
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  vi.mocked(device.files.asDataUrl).mockResolvedValue(`data:audio/mp3;base64,${'x'.repeat(3000)}`);
  app = await start('/pages/personal/daily-clock/daily-clock?id=20260309');
  return sent;
}

/**
 * The clock moves after the recording shows and before the stop, so a take lasts just `seconds`: 3
 * adds 3000 ms. `now` is never set back, as only differences count.
 */
async function read(seconds = 3) {
  await button('录音').click();
  await expect.element(page.getByText('录音中')).toBeVisible();
  now += seconds * 1000;
  await button('停止').click();
}

test('words take the colours of their scores, equal ones in the order in which they were read', () => {
  const sentenceContent = 'Nice to see you, so nice to be.';
  const reading = readingOf({ sentenceContent } as Parameters<typeof readingOf>[0]);
  const scores = { Nice: 2, to: 8, see: 5, you: 9, nice: 9 };
  // Adds a second "to" at the end. The first one takes 8 and stays without colour, the one before
  // "be" takes 1 and turns red. "be" has no score, so it gets no colour either; "Nice" and "nice"
  // are matched by case.
  const words = [...Object.entries(scores), ['to', 1] as const].map(([text, score]) => ({ text, score }));
  const score = { SessionId: '1', EngineResult: { score: 70, lines: [{ words }] } };
  const coloured = (path: string) =>
    colouredWords({ ...reading, take: { path, seconds: 3 }, score, scored: 'a' })
      .filter(({ color }) => color)
      .map(({ word, color }) => `${word} ${color}`);
  expect(coloured('a')).toEqual(['Nice #F63131', 'see #FF9123', 'to #F63131']);
  expect(coloured('b')).toEqual([]); // a newer take, which has no score yet
});

test('a child reads all sentences of the day and completes it, though the first try is refused', async () => {
  const sent = await open();
  await read(1.9);
  await expect.element(page.getByText('音频太短了, 保存失败')).toBeVisible();
  // Begins at 1 because the take of 1.9 seconds was turned down and did not count.
  for (const place of [1, 2, 3]) {
    await expect.element(page.getByLabelText(`第${place}句，共3句`)).toBeVisible();
    await expect.element(button('完成打卡')).not.toBeInTheDocument();
    await read();
    await button('确定').click();
  }
  disturb('clockin.completeDailyClock', { refuse: '服务器繁忙' });
  await button('完成打卡').click();
  await expect.element(page.getByText('服务器繁忙')).toBeVisible();
  calm();
  await button('完成打卡').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/personal/clock-result/clock-result'));
  const { id, score } = world.children[0].clockIns.at(-1)!;
  expect(pages.stack.at(-1)?.fullPath).toMatch(`id=${id}&firstTime=1`);
  expect(score).toBeGreaterThan(50);
  // The refused call is recorded as well as the one that went through.
  expect(sent.filter((call) => call === 'POST clockin')).toHaveLength(2);
});

test('a take whose score got lost is kept, played and sent again', async () => {
  await open();
  disturb('services.evaluateSpeech', { lost: true });
  await read();
  await expect.element(page.getByText('音频打分超时，请重试')).toBeVisible();
  await button('播放录音').click();
  await expect.element(page.getByText('播放中')).toBeVisible();
  await button('停止').click();
  calm();
  await button('重新打分').click();
  // Without `exact` the message about the timeout would match too, as it also contains 分.
  await expect.element(page.getByText('分', { exact: true })).toBeVisible();
  // Scoring again sends the take that is already there; nothing new was recorded.
  expect(vi.mocked(device.recorder.start)).toHaveBeenCalledTimes(1);
  await button('确定').click();
  await expect.element(page.getByLabelText('第2句，共3句')).toBeVisible();
});

test('the microphone is free once the page is covered, also when it was pressed just before', async () => {
  await open();
  await button('录音').click();
  await expect.element(page.getByText('录音中')).toBeVisible();
  const [take] = vi.mocked(device.recorder.start).mock.results.map(({ value }) => value);
  await pages.push('/pages/guide/Guide');
  // The file arrives though nobody pressed 停止: covering the page ended the recording.
  expect(await take.file).toBeDefined();
  await pages.back();
  await button('录音').click();
  await pages.push('/pages/guide/Guide');
  // Leaves a late start 350 ms to happen. A count still at 1, from the first press, shows that the
  // second press never reached the recorder.
  await new Promise((resolve) => setTimeout(resolve, 350));
  expect(vi.mocked(device.recorder.start)).toHaveBeenCalledTimes(1);
});

test('nobody clocks in twice on a day', async () => {
  useDemoServer({ loggedIn: true });
  setStored('neverShowColorTip', 1);
  const [child] = world.children;
  // The Swedish locale writes a day as 2026-03-09 in local time; `toISOString` would give the UTC
  // day, which can be a different one.
  const date = new Date().toLocaleDateString('sv');
  child.clockIns.push({ ...child.clockIns[0], id: 7100, date });
  app = await start('/pages/personal/clock-record/clock-record');
  await pages.push('/pages/personal/daily-clock/daily-clock', { id: 1 });
  await expect.element(page.getByText('您今天已经完成了打卡，请不要重复打卡')).toBeVisible();
  await button('确定').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/personal/clock-record/clock-record'));
});
