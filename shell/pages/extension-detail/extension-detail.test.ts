/*
 * Checks the page that plays one film and offers others beside it: playing, sharing, leaving full
 * screen, guests, and recovery from a failed load. `open` sets up the server, the network kind and
 * stubs for the media methods before it starts the app, then pushes the film page. `plays` and
 * `shared` read those stubs, so they work only after `open`. The table test calls `otherFilms`
 * directly and needs no app.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { extensionItems } from '../../../demo/api/world/goods.ts';
import { useDemoServer } from '../../use/testing.ts';
import { otherFilms } from './parts/otherFilms.ts';

const path = '/pages/extension-detail/extension-detail';
const wifi = 3;
const [ducks] = extensionItems;
const cartoon = extensionItems.find(({ goodCategoryId }) => goodCategoryId === 32)!;

/**
 * Emptied after each test, so that a test which starts no app, such as the table of `otherFilms`,
 * doesn't unmount the app of an earlier one again.
 */
let app: App | undefined;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
  app = undefined;
});

/**
 * Returns the list of calls that the demo server records. The app starts on the scan page and the
 * film is pushed on top of it, which gives `pages.back()` a page to return to.
 */
async function open(id: number, { loggedIn = true, network = wifi } = {}) {
  const sent = useDemoServer({ loggedIn });
  vi.spyOn(device.network, 'kind', 'get').mockReturnValue(network);
  // Resolves at once, so that no film has to load or really play; what counts is that the page
  // asked for it.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  vi.spyOn(HTMLMediaElement.prototype, 'pause');
  app = await start('/pages/scan/index');
  await pages.push(path, { specificationId: id });
  return sent;
}
const button = (name: string) => page.getByRole('button', { name, exact: true });
const title = (name: string) => page.getByRole('heading', { name, level: 1 });
const others = () => [...document.querySelectorAll('.films h3')].map((name) => name.textContent);
/**
 * Waits for exactly one `play` call and then forgets it, so that the next use counts from zero.
 * Without the clearing, the second film of a test would make two calls and fail the check.
 */
async function plays() {
  await vi.waitFor(() => expect(HTMLMediaElement.prototype.play).toHaveBeenCalledOnce());
  vi.mocked(HTMLMediaElement.prototype.play).mockClear();
  expect(document.querySelector('video')!.offsetHeight).toBeGreaterThan(0);
}
/** What WeChat is given. */
async function shared() {
  await button('分享').click();
  await page.getByText('朋友圈').click();
  // The choice of where to share has to close before the last call is read.
  await expect.element(page.getByText('朋友圈')).not.toBeVisible();
  return vi.mocked(device.accounts.share).mock.lastCall![0];
}

// In the second row the six that follow from leaving out 3 are 1, 2, 2, 4, 1, 6. Dropping repeats
// afterwards leaves 1, 2, 4, 6: films 7 and 8 don't move up to fill the gaps.
test.each([
  { ids: [1, 2, 3, 4, 5, 6, 7, 8, 9], others: [1, 2, 4, 5, 6, 7] },
  { ids: [1, 2, 2, 4, 1, 6, 7, 8], others: [1, 2, 4, 6] },
  { ids: [3], others: [] },
])('beside film 3 of $ids stand $others', ({ ids, others }) => {
  const films = ids.map((id) => ({ id, bookName: '', coverUrl: '' }));
  expect(otherFilms(films, 3).map(({ id }) => id)).toEqual(others);
});

test('films play one after another, and the one on screen is shared', async () => {
  const sent = await open(ducks.specificationId);
  await plays();
  for (const name of ['Old MacDonald', 'The Wheels on the Bus']) {
    await page.getByText(name).click();
    await expect.element(title(name)).toBeVisible();
    await plays();
    // The offered films are fetched anew for each film, so the list is awaited before checking
    // that the film on screen isn't in it.
    await vi.waitFor(() => expect(others()).toHaveLength(3));
    expect(others()).not.toContain(name);
  }
  // Opening is reported once per film, in the order watched: 301 from `open`, then 302 and 303
  // from the two taps.
  expect(sent.filter((call) => call.includes('openBook'))).toEqual(
    [301, 302, 303].map((id) => `POST user/openBook/${id}`),
  );
  // `href` is taken out because it depends on where the app is served; only what follows the page
  // path is compared below.
  const { href, ...card } = await shared();
  expect(card).toMatchObject({
    title: '为你推荐一首儿歌"The Wheels on the Bus"',
    summary: '公共汽车上的轮子转呀转。',
  });
  const { institutionId } = world.children[0].info;
  expect(href?.split(path)[1]).toBe(`?institutionId=${institutionId}&specificationId=303`);
  expect(HTMLMediaElement.prototype.pause).toHaveBeenCalled();
});

test('without Wi-Fi a film waits for a tap', async () => {
  // Any kind other than `wifi` will do here: the page must show the film without calling `play`
  // until the button is tapped.
  await open(cartoon.specificationId, { network: 6 });
  await expect.element(page.getByText('更多动画')).toBeVisible();
  expect(HTMLMediaElement.prototype.play).not.toHaveBeenCalled();
  await button('播放').click();
  await plays();
  expect((await shared()).title).toBe(`为你推荐一段动画"${cartoon.goodsName}"`);
});

test('the way back leads out of the full screen first', async () => {
  await open(ducks.specificationId);
  // The browser can't be relied on to enter full screen in a test, so the document merely reports
  // an element that fills it. While it does, `back` must leave the full screen and keep the page
  // on the stack.
  const filling = vi.spyOn(document, 'fullscreenElement', 'get').mockReturnValue(document.body);
  const exit = vi.spyOn(document, 'exitFullscreen').mockResolvedValue();
  await pages.back();
  expect(exit).toHaveBeenCalledOnce();
  expect(pages.stack.at(-1)?.path).toBe(path);
  // With no element filling the screen, the same call now goes back to the scan page.
  filling.mockReturnValue(null);
  await pages.back();
  expect(pages.stack.at(-1)?.path).toBe('/pages/scan/index');
});

test('a guest watches, and is asked to log in before sharing', async () => {
  const sent = await open(ducks.specificationId, { loggedIn: false });
  await plays();
  await button('分享').click();
  await expect.element(page.getByText('请先登录')).toBeVisible();
  await vi.waitFor(() => expect(HTMLMediaElement.prototype.pause).toHaveBeenCalled());
  // Besides reading, a guest sends nothing at all, so opening the film isn't reported either.
  expect(sent.filter((call) => !call.startsWith('GET'))).toEqual([]);
});

test('a film of no known kind is shared by its own name', async () => {
  const { goodCategoryId } = ducks;
  // `ducks` is an object of the demo world that other tests share. The category read above is
  // written back even when this test fails.
  onTestFinished(() => void Object.assign(ducks, { goodCategoryId }));
  ducks.goodCategoryId = 99;
  const sent = await open(ducks.specificationId);
  await plays();
  expect((await shared()).title).toBe('为你推荐一首"Five Little Ducks"');
  // Without a known category the title names no kind of film, and neither the report of opening
  // nor a request by category is sent.
  expect(sent.filter((call) => /openBook|CategoryId/.test(call))).toEqual([]);
});

test('after a lost connection there is a way on, to this film and to others', async () => {
  await open(ducks.specificationId);
  await plays();
  // The disturbance begins only after the first film plays, so it hits the change to the next one.
  // The film left behind then appears among the others, which gives a way back besides the retry
  // button.
  disturb('home.getConfig', { lost: true });
  await page.getByText('Old MacDonald').click();
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  expect(others()).toContain('Five Little Ducks');
  calm();
  await retry.click();
  await expect.element(title('Old MacDonald')).toBeVisible();
  await plays();
});
