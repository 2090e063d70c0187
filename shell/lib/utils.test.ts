/*
 * Exercises sharing, sound, album saving and component lookup against a double of the phone and a
 * stubbed fetch. Where the outcome depends on the device or the server, a test first sets that
 * answer, then calls the helper and checks device calls, text on screen or the shared globalData.
 * Double and stub are set up anew before each test, while utils.ts keeps state of its own, such as
 * the sound now playing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type ComponentInternalInstance, defineComponent, getCurrentInstance, h, type VNode } from 'vue';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { globalData, useStore } from '#shell/store';
import { inPage, openAsPage } from '../use/testing';
import { broadcast, playAudio, saveToAlbum, shareFriends } from './utils';

const scene = 'WXSceneSession';
/**
 * The stubbed fetch reads this at each call, so a test can still change the code after the stub is
 * in place.
 */
let answered = 200;

beforeEach(() => {
  usePhoneDouble();
  vi.stubGlobal('fetch', async () => Response.json({ code: answered }));
});
afterEach(() => {
  globalData.newTaskDone = false;
  vi.unstubAllGlobals();
});

test('without WeChat nothing is shared', async () => {
  Object.assign(device.accounts.wechat, { installed: false });
  await expect(shareFriends({ scene })).rejects.toBe(false);
  await expect.element(page.getByText('请先安装微信')).toBeVisible();
  // shareFriends rejects without waiting for the dialog, so it is still open here and has to be
  // pressed away.
  await page.getByRole('button', { name: '确定' }).click();
  expect(device.accounts.share).not.toHaveBeenCalled();
});

test.for([
  [200, true],
  [302, false],
] as const)('sharing goods ends the task of the third day when the server says %s', async ([code, done]) => {
  answered = code;
  const store = await inPage(useStore);
  const task = { id: 1, dayIndex: 1, received: true };
  store.setNewTask([
    { ...task, state: 3 },
    { ...task, state: 3 },
    { ...task, state: 1 },
  ]);
  // The report starts only because the address contains "specificationId"; shareFriends doesn't
  // wait for it, hence the polling of the flag below.
  expect(await shareFriends({ scene, href: 'https://a.cn/#/?specificationId=7', specificationId: 7 })).toBe(
    true,
  );
  await vi.waitFor(() => expect(globalData.newTaskDone).toBe(done));
});

test('a share without a picture of its own shows the one of the app', async () => {
  await shareFriends({ scene, title: '小熊', imageUrl: undefined });
  expect(device.accounts.share).toHaveBeenCalledWith(
    expect.objectContaining({ type: 0, title: '小熊', imageUrl: expect.stringContaining('shareImage') }),
  );
});

test('a share that the user gives up is no success', async () => {
  vi.mocked(device.accounts.share).mockResolvedValue(false);
  await expect(shareFriends({ scene })).rejects.toThrow('Not shared');
});

test('a new sound cuts off the one before', () => {
  playAudio('/click.mp3');
  playAudio('/bookList.mp3');
  const [first, second] = vi.mocked(device.sound.open).mock.results.map(({ value }) => value);
  expect([first.paused, second.paused]).toEqual([true, false]);
  expect(vi.mocked(device.sound.open).mock.lastCall?.[0]).toContain('bookList');
});

test.for([
  ['file', true, '已为您保存至相册'],
  ['file', false, '保存失败，请重新尝试'],
  [undefined, true, '保存失败，请重新尝试'],
] as const)('downloaded %s, saved %s: %s', async ([path, isSaved, text]) => {
  vi.mocked(device.transfer.download).mockResolvedValue(path);
  vi.mocked(device.media.saveToAlbum).mockResolvedValue(isSaved);
  // Turns the outcome into a boolean at once, so an expected rejection is handled and the toast
  // can still be checked.
  const saved = saveToAlbum('https://a.cn/a.png').then(
    () => true,
    () => false,
  );
  expect(await saved).toBe(text.startsWith('已'));
  await expect.element(page.getByText(text)).toBeVisible();
});

test('an event reaches the first component of a name on each branch', async () => {
  const heard: string[] = [];
  const part = (name: string, id: string, ...children: VNode[]) =>
    h(
      defineComponent({
        name,
        setup(_, { expose }) {
          expose({ onShow: (...values: string[]) => heard.push([id, ...values].join(' ')) });
          return () => h('div', children);
        },
      }),
    );
  let sender: ComponentInternalInstance | null = null;
  await openAsPage(
    defineComponent(() => {
      // Vue gives the instance only during setup; broadcast needs it as its `this`, to walk the
      // subTree.
      sender = getCurrentInstance();
      return () => [
        part('Personal', 'a', part('Personal', 'inner')),
        part('Other', 'b', part('Personal', 'c')),
      ];
    }),
  );
  if (sender) broadcast.call(sender, 'Personal', 'onShow', ['x', 'y']);
  // "a" matches, so its child "inner" isn't searched; "b" has another name, so the search goes on
  // below it to "c".
  expect(heard).toEqual(['a x y', 'c x y']);
});
