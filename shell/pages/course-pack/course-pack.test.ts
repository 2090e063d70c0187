/*
 * Checks the rules of a course pack on plain data, and then the map, the list of links and the
 * report in the started app. The rule tests change a copy of one fresh pack. The page tests set up
 * the demo server before `start`, move the child's progress in the demo world, and look at the
 * page stack and the mocked device.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import type { CoursePack } from '#shell/lib/api/coursePackage';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { packUnits } from '../../../demo/api/world/packs.ts';
import { useDemoServer } from '../../use/testing.ts';
import { isLinkDone, isLinkLocked, isUnitDone, nextLinkOf } from './parts/packRules.ts';

const unitMap = '/pages/course-pack/course-unit-list/CourseUnitList';
const linkList = '/pages/course-pack/course-link-list/course-link-list';
let app: App | undefined;
// Navigation has to come to rest before the app is unmounted. The rule tests start no app, so
// `app` is cleared for them.
afterEach(async () => {
  await pages.settled();
  app?.unmount();
  app = undefined;
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const card = (name: string) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.fullPath;

/** Seven units of three links each. */
const units = packUnits(1, '');
/**
 * Bought, with nothing learnt yet. The number 0 as `currentUnitLinkId` means no current link,
 * while the string '0' makes `currentLinkOf` fall back to `startUnitLinkId`.
 */
const fresh: CoursePack = {
  units,
  currentUnitId: 1,
  latestCompleteUnitId: 0,
  completedAllUnit: false,
  unLockUnits: [1],
  currentUnitLinkId: 0,
  startUnitLinkId: 1,
  latestCompleteUnitLinkId: 0,
  alreadyBought: true,
  freeUnitLink: 3,
};
const ids = (unit: number, test: (link: (typeof units)[0]['unitLinks'][0]) => boolean) =>
  units[unit - 1].unitLinks.filter(test).map(({ unitLinkId }) => unitLinkId);

// Unit n holds the links 3n-2 to 3n. A link is locked beyond the smaller of the last free link and
// the child's reach. With 3 learnt and not bought, the reach is 4 but only 3 links are free, so
// all of unit 2 (4, 5, 6) is locked. With 20 learnt, the 99 free links are capped at the 21 there
// are, so 21 is open and next. `next` is left out where the following link lies in another unit or
// is not free.
test.each<[changes: Partial<CoursePack>, unit: number, locked: number[], next?: number]>([
  [{}, 2, [5, 6]],
  [{}, 1, [2, 3], 1],
  [{ currentUnitLinkId: '0', startUnitLinkId: 2 }, 1, [3], 1],
  [{ latestCompleteUnitLinkId: 4 }, 2, [6], 5],
  [{ latestCompleteUnitLinkId: 6 }, 2, []],
  [{ latestCompleteUnitLinkId: 3, alreadyBought: 'false' }, 2, [4, 5, 6]],
  [{ latestCompleteUnitLinkId: 1, alreadyBought: false, freeUnitLink: 2 }, 1, [3], 2],
  [{ latestCompleteUnitLinkId: 1, alreadyBought: false, freeUnitLink: 0 }, 1, [1, 2, 3]],
  [{ latestCompleteUnitLinkId: 20, alreadyBought: false, freeUnitLink: 99 }, 7, [], 21],
])('in a pack with %o unit %i has the locked links %j', (changes, unit, locked, next) => {
  const pack = { ...fresh, ...changes };
  expect(ids(unit, (link) => isLinkLocked(pack, units[unit - 1], link))).toEqual(locked);
  expect(nextLinkOf(pack, units[unit - 1])?.unitLinkId).toBe(next);
});

test('what is done of a pack', () => {
  const pack = { ...fresh, latestCompleteUnitLinkId: 3 };
  expect(ids(1, (link) => isLinkDone(pack, link))).toEqual([1, 2, 3]);
  expect(units.map((unit) => isUnitDone(pack, unit))).toEqual([true, ...Array<boolean>(6).fill(false)]);
  // The flag for the whole pack outweighs the last learnt link, which is still 3 here.
  expect(ids(2, (link) => isLinkDone({ ...pack, completedAllUnit: true }, link))).toEqual([4, 5, 6]);
});

test('on the map the child goes to its unit, and back to the course', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(`${unitMap}?specificationId=203&packageId=1`);
  await expect.element(page.getByRole('heading', { name: 'Tavendel Beginning A' })).toBeVisible();
  await page.getByText('点击返回星芽乐园').click();
  expect(useStore().packageBackTipShow).toBe(false);

  await card('At the Park').click();
  await expect.element(page.getByText('请先学习前面的内容')).toBeVisible();
  await card('My Family').click();
  await vi.waitFor(() => expect(top()).toBe(`${linkList}?unitId=2&packageId=1&specificationId=203`));
  await pages.settled();
  // The map lies below and belongs to the pack, so this is a plain step back. The second one finds
  // no pack page below and is turned into a redirect to the course, which passes through the
  // transfer page and therefore has to be waited for.
  await pages.back();
  expect(top()).toMatch(unitMap);
  await pages.back();
  await vi.waitFor(() => expect(top()).toBe('/pages/class-detail/class-detail?specificationId=203'));
  expect(device.screen.lock).toHaveBeenLastCalledWith('portrait');
  expect(device.screen.fullScreen).toHaveBeenLastCalledWith(false);
});

test('what is not bought leads a parent to the course', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(`${unitMap}?specificationId=204&packageId=2`);
  await card('My Family').click();
  await expect.element(page.getByText('更多内容可购买后继续学习')).toBeVisible();
  await button('关闭').click();
  await expect.element(page.getByText('更多内容可购买后继续学习')).not.toBeVisible();
  await card('My Family').click();
  // The way to the course depends on the `specificationId` in the address; without it, buying only
  // shows a message.
  await button('前去购买课程').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/class-detail/class-detail?specificationId=204'));
});

test('after a lesson the next one starts, and after the last comes the report', async () => {
  useDemoServer({ loggedIn: true });
  const { packProgress } = world.children[0];
  app = await start(`${linkList}?unitId=2&packageId=1&specificationId=203`);
  await card('Now you Say').click();
  await expect.element(page.getByText('请按顺序完成')).toBeVisible();
  await page.getByText('学习报告').click();
  await expect.element(page.getByText('请先完成所有学习')).toBeVisible();

  /** Comes back from a lesson. */
  async function finish(link: number) {
    // Any page laid on top will do: coming back shows the list again, which reads the pack anew
    // and compares it with the former one. The progress must therefore change before the step
    // back.
    await pages.push('/pages/scan/index');
    packProgress.set(1, link);
    await pages.back();
  }
  await finish(5);
  // The spy comes after `finish`, which needs the real `push` itself, and is taken off again
  // before the next `finish`. With 5 learnt, link 6 of the same unit opens without a tap.
  const push = vi.spyOn(pages, 'push').mockResolvedValue(true);
  await vi.waitFor(() => expect(push).toHaveBeenCalledOnce(), 10_000);
  const [path, query] = push.mock.lastCall!;
  expect(path).toBe('/pages/webview/WebviewApp');
  expect(query).toMatchObject({ keepLandscape: 1 });
  // The lesson's address is itself a value of the query, so its own parameters have to be parsed
  // out of it.
  const lesson = new URLSearchParams(String(query?.url).split('?')[1]);
  expect(Object.fromEntries(lesson)).toMatchObject({ name: 'Now you Say', unitId: '2', unitLinkId: '6' });
  push.mockRestore();

  disturb('files.getAudioReport', { lost: true });
  // Link 6 is the last of unit 2: 7 belongs to the next unit, so the report opens instead of
  // another lesson.
  await finish(6);
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(page.getByText('Day 2')).toBeVisible();
  expect(device.sound.open).toHaveBeenCalled(); // the printer
  await page.getByRole('dialog').getByRole('button').first().click();
  expect(vi.mocked(device.sound.open).mock.lastCall?.[0]).toMatch('/upload/Audio/');

  await button('朋友圈').click();
  await vi.waitFor(() => expect(device.accounts.share).toHaveBeenCalledOnce());
  const [{ href, title }] = vi.mocked(device.accounts.share).mock.lastCall!;
  expect(title).toBe('真有趣！我刚学完 Unit My Family，你也一起来星芽乐园学吧！');
  // Spaces in the title travel as $ signs in the shared link.
  expect(new URL(href ?? '').searchParams.get('unitTitle')).toBe('Unit$My$Family');
  await expect.element(page.getByText('Day 2')).not.toBeVisible();
});

test('the seventh unit looks back at the days before', async () => {
  useDemoServer({ loggedIn: true });
  // 21 is the last link of unit 7, so the report is ready. As 7 is divisible by 7, it is made of
  // texts by day instead of recordings.
  world.children[0].packProgress.set(1, 21);
  app = await start(`${linkList}?unitId=7&packageId=1&specificationId=203`);
  await page.getByText('学习报告').click();
  await expect.element(page.getByRole('heading', { name: 'Day 1' })).toBeVisible();
});

test.each([unitMap, linkList])('after a lost connection a tap shows the pack: %s', async (path) => {
  useDemoServer({ loggedIn: true });
  disturb('coursePackage.getCoursePackage', { lost: true });
  app = await start(`${path}?unitId=1&packageId=1&specificationId=203`);
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(page.getByRole('img', { name: '已完成' }).first()).toBeVisible();
});
