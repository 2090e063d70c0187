/*
 * Plays a dubbing through in the started app, from the first recording to the published work.
 * `open` fills the demo server and the stored progress before the app starts, so a test can begin
 * with any number of recorded sentences. What is checked is the progress in the store, the calls
 * sent, the works of the demo world and the mocked recorder and upload.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string | RegExp) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1)?.path;
/**
 * Beginning afresh leaves an empty string in the store, and a dubbing never begun has no entry;
 * both read as an empty list here.
 */
const progress = () => useStore().dub.record_list.id_601 || [];

/** Opens the dubbing of "小猫钓鱼", which has three sentences, after some of them were recorded. */
async function open(recorded = 0, path = '/pages/dub/dub?id=601') {
  const sent = useDemoServer({ loggedIn: true });
  // The ids count up from 6010: `open(2)` stores takes for 6010 and 6011, so the page goes on at
  // the third sentence.
  const sentences = [0, 1, 2].slice(0, recorded).map((i) => ({
    ...{ sentenceId: 6010 + i, sentenceContent: '', resourceType: '0', cover: '', resourceUrl: '' },
    ...{ audioUrl: '', audioDuration: 10, recordUrl: `take-${i}.mp3`, score: '80' },
  }));
  const dub = { new_tip: ['20001'], record_finish: true, list_finish: true };
  // The progress has to lie in the storage before `start`, as the app takes it up from there.
  device.storage.set('dub', JSON.stringify({ data: { ...dub, record_list: { id_601: sentences } } }));
  app = await start(path);
  return sent;
}

async function read() {
  await button('开始录音').click();
  await expect.element(page.getByText('正在录音')).toBeVisible();
  await new Promise((resolve) => setTimeout(resolve, 1100));
  await button('结束录音').click();
}

test('a sentence is recorded, scored and kept; its weak word shows', async () => {
  await open();
  await expect.element(page.getByText('1/3')).toBeVisible();
  await read();
  await expect.element(page.getByText(/分$/)).toBeVisible();
  await button('确定').click();
  // Only sentences with a take are stored, so one entry is expected although the dubbing has three
  // sentences.
  expect(progress()).toEqual([
    expect.objectContaining({ sentenceId: 6010, recordUrl: expect.stringContaining('eval-') }),
  ]);
  const colours = progress()[0].wordList?.map(({ color }) => color);
  // This is the orange of a word that scored at least 30 but less than 60.
  expect(colours).toContain('#FF9123');
  await button('下一句').click();
  await expect.element(page.getByText('2/3')).toBeVisible();
});

test('a take that could not be sent is sent again, and never lost', async () => {
  const sent = await open();
  // Only a status of 204 counts as sent, so this one upload fails. Each retry then begins with a
  // new upload ticket: three attempts, the offline one included, make three ticket calls, while
  // the recorder has started just once.
  vi.mocked(device.transfer.upload).mockResolvedValueOnce({ status: 0, text: '' });
  await read();
  await expect.element(page.getByText('上传失败，请重试')).toBeVisible();
  disturb('dubbing.getEvalUploadUrl', { offline: true });
  await button('重试').click();
  await expect.element(page.getByText('获取录音接口失败，请重试')).toBeVisible();
  calm();
  await button('重试').click();
  await expect.element(page.getByRole('dialog', { name: '得分' })).toBeVisible();
  expect(vi.mocked(device.recorder.start)).toHaveBeenCalledOnce();
  expect(
    sent.filter((call) => call.startsWith('GET audio/eval/url') || call.includes('eval/url')),
  ).toHaveLength(3);
});

test('the child goes on where it has stopped, or begins again', async () => {
  await open(2);
  await expect.element(page.getByText('3/3')).toBeVisible();
  await button('重新录制').click();
  await expect.element(page.getByText('1/3')).toBeVisible();
  expect(progress()).toEqual([]);
});

test('covering the page frees the microphone and drops the take', async () => {
  await open();
  await button('开始录音').click();
  await expect.element(page.getByText('正在录音')).toBeVisible();
  // The take that the recorder handed out is held here, because its `file` settles only when the
  // recording has ended.
  const [take] = vi.mocked(device.recorder.start).mock.results.map(({ value }) => value);
  await pages.push('/pages/guide/Guide');
  expect(await take.file).toBeDefined(); // it has ended
  await pages.back();
  await expect.element(button('开始录音')).toBeVisible();
  expect(progress()).toEqual([]);
});

test('a dubbing is merged and published, and its progress forgotten', async () => {
  const sent = await open(3);
  // With all three takes there the page opens at the last sentence, so the dubbing can be finished
  // at once.
  await button('继续录制').click();
  await button('完成').click();
  await button('确定').click({ timeout: 9000 });
  await button('发布').click();
  await expect.element(page.getByText('请选择话题')).toBeVisible();
  await button('选择话题').click();
  await button('#趣味配音#').click();
  await button('确定').click();
  await button('发布').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/student-show/my-release/my-release'), 6000);
  expect(progress()).toEqual([]);
  expect(world.works[0]).toMatchObject({ title: '小猫钓鱼', score: 80, tagIds: '5' });
  // The first tap on publish was refused for want of a topic and must not have reached the server.
  expect(sent.filter((call) => call === 'POST dubbing/release')).toHaveLength(1);
});

test('without all takes nothing can be merged, and the page leads back', async () => {
  await open(2, '/pages/dub/release?id=601');
  // The third sentence has no recording, so the request for the merge is rejected before anything
  // is sent to be merged.
  await expect.element(page.getByText('录音数据有误，无法合成')).toBeVisible();
  await vi.waitFor(() => expect(top()).toBe('/pages/base/base'), 5000);
});

test('a published dubbing can be described anew', async () => {
  await open(0, '/pages/dub/release?videoId=2005');
  await expect.element(page.getByRole('textbox')).toHaveValue('妈妈说我的声音很像小猫。');
  await page.getByRole('textbox').fill('新的介绍');
  await button('发布').click();
  await vi.waitFor(() =>
    expect(world.works.find(({ videoId }) => videoId === '2005')?.description).toBe('新的介绍'),
  );
});
