/*
 * Checks the favourites page: its tabs, loading more on scrolling, opening an entry, and taking
 * one out by a long press. `fillFavourites` replaces the child's list with more courses than are
 * loaded at first, and must run before the app starts. Each test ends by letting page changes
 * settle and then unmounting.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { useDemoServer } from '../../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const path = '/pages/personal/collect/Collect';
const button = (name: string | RegExp) => page.getByRole('button', { name });
const tab = (name: string) => page.getByRole('tab', { name });
const top = () => pages.stack.at(-1)?.fullPath;
/**
 * The delay lies between pressing and releasing, which makes this a long press and not a tap.
 */
const holdDown = (name: string) => button(name).click({ delay: 700 });

/** Course `i` of 25 is named "课程i号". */
function fillFavourites() {
  const [child] = world.children;
  child.favourites = Array.from({ length: 25 }, (_, i) => ({
    id: 500 + i,
    favoritesType: 2,
    favoritesProductId: '202',
    favoritesName: `课程${i}号`,
    favoritesDescription: '',
    coverUrl: '',
  }));
  // The 26th entry is a school that takes over the name of course 0, so the same text stands under
  // two tabs and its type decides which page opens.
  child.favourites.push({ ...child.favourites[0], id: 1, favoritesType: 3, favoritesProductId: '1002' });
  return child;
}

test('favourites open their pages, and all of them can be reached', async () => {
  useDemoServer({ loggedIn: true });
  fillFavourites();
  app = await start(path);
  // It may lie below the visible part, so it has to be present but not visible. Scrolling to it is
  // what brings in the remaining courses up to 24.
  await expect.element(button('课程19号')).toBeInTheDocument();
  button('课程19号').element().scrollIntoView();
  await expect.element(button('课程24号')).toBeInTheDocument();
  await tab('绘本').click();
  await expect.element(page.getByText('这个收藏夹是空的哦')).toBeVisible();
  await tab('学校').click();
  await button('课程0号').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/organization-detail/index?institutionId=1002'));
  await pages.settled();
  await pages.back();
  await tab('课程').click();
  await button('课程3号').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/class-detail/class-detail?specificationId=202'));
  await pages.settled();
  await pages.back();
  await button('返回').click();
  // The app was started on this page, so there is nothing beneath it and going back opens the base
  // page at its tab 4.
  await vi.waitFor(() => expect(top()).toBe('/pages/base/base?target=4'));
});

test('a long press takes a favourite out, once it is confirmed, and opens nothing', async () => {
  const sent = useDemoServer({ loggedIn: true });
  const child = fillFavourites();
  app = await start(path);
  await holdDown('课程2号');
  await button('取消').click();
  // All 25 courses and the school are still there, as cancelling sends nothing.
  expect(child.favourites).toHaveLength(26);

  disturb('user.cancelCollect', { refuse: '暂时不能取消' });
  await holdDown('课程2号');
  await button('确认').click();
  await expect.element(page.getByText('暂时不能取消')).toBeVisible();
  calm();
  await holdDown('课程2号');
  await button('确认').click();
  await expect.element(page.getByText('取消收藏成功')).toBeVisible();
  await expect.element(button('课程2号')).not.toBeInTheDocument();
  await expect.element(button('课程3号')).toBeInTheDocument();
  // One removal was refused and one went through; the cancelled press adds none.
  expect(sent.filter((call) => call.startsWith('DELETE'))).toHaveLength(2);
  // Releasing a long press must not count as a tap that opens the course.
  expect(top()).toBe(path);
});

test('after a lost connection a tap shows the favourites', async () => {
  useDemoServer({ loggedIn: true });
  disturb('user.getFavorite', { offline: true });
  app = await start(path);
  const retry = page.getByText('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(button('拼读进阶：长元音')).toBeVisible();
});
