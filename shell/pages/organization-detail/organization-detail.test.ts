/*
 * Checks the page of one school: keeping and sharing it, calling it, finding it on a map and
 * asking for a visit. The page is pushed on top of the scan page, so going back from a later page
 * returns to the school. Calls to the phone itself go through `device`, whose mocked functions
 * show what would have been dialled, shared or opened. The school is an object of the demo data
 * that the tests of this module share, so changes to it are undone when a test ends.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import type { School } from '#shell/lib/api/institution';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { schools } from '../../../demo/api/world/schools.ts';
import { useDemoServer } from '../../use/testing.ts';
import { getDistance } from './parts/distance.ts';

const path = '/pages/organization-detail/index';
const [school] = schools;
let app: App | undefined;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
  app = undefined;
});

/** Changes the school of the demo server until the test ends. */
function change(changes: Partial<School>) {
  // A copy of the old values is needed because `school` itself is overwritten; without restoring
  // them, the next test would start with the changed school.
  const before = { ...school };
  Object.assign(school, changes);
  onTestFinished(() => void Object.assign(school, before));
}
async function open({ loggedIn = true } = {}) {
  const sent = useDemoServer({ loggedIn });
  app = await start('/pages/scan/index');
  await pages.push(path, { institutionId: school.institutionId });
  return sent;
}
/**
 * Names must match exactly, as '收藏' is also contained in '取消收藏' and would find the button in
 * either state.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.fullPath;

// A thousandth of a degree of latitude is about 111.197 m, which rounds to 111.2, and a hundredth
// is 1111.97 m, which rounds to 1112.
test.each([
  [{ longitude: 121, latitude: 31.001 }, 111.2],
  [{ longitude: 121, latitude: 31.01 }, 1112],
  [{ longitude: 121, latitude: 31 }, 0],
])('how far it is to %o', (place, metres) => {
  expect(getDistance({ longitude: 121, latitude: 31 }, place)).toBe(metres);
});

test('a school is kept, shared, and asked for a visit', async () => {
  await open();
  await expect.element(page.getByText(/^5\.\dkm \| 徐汇区/)).toBeVisible();
  await button('收藏').click();
  await expect.element(button('取消收藏')).toBeVisible();
  expect(world.children[0].favourites[0]).toMatchObject({
    favoritesType: 3,
    favoritesProductId: school.institutionId,
    favoritesName: school.institutionName,
  });
  await button('分享').click();
  await page.getByText('朋友圈').click();
  const [{ href, title }] = vi.mocked(device.accounts.share).mock.lastCall!;
  expect(title).toBe(school.institutionName);
  // `toMatch` with a string looks for a part of the text, so the name that follows in the link is
  // left open.
  expect(href).toMatch(`${path}?institutionId=${school.institutionId}&name=`);

  await button('预约咨询').click();
  await vi.waitFor(() => expect(top()).toMatch('reservation-consultation?institutionId=1001'));
});

test('works of its students', async () => {
  await open();
  await page.getByRole('tab', { name: '学员秀' }).click();
  const work = page.getByRole('link').first();
  await expect.element(work).toBeVisible();
  // The push is replaced, so the page of the work doesn't open and just the arguments are checked.
  const push = vi.spyOn(pages, 'push').mockResolvedValue(true);
  await work.click();
  expect(push).toHaveBeenLastCalledWith('/pages/student-show/work-detail/work-detail', {
    videoId: expect.any(String),
    InstitutionId: school.institutionId,
  });
});

test('the phone dials, a tablet shows the number', async () => {
  await open();
  await button('打电话').click();
  await vi.waitFor(() => expect(device.links.dial).toHaveBeenCalledOnce());
  // From here the screen counts as a tablet. The second tap shows the number, and the count of one
  // dial at the end proves that it didn't dial again.
  vi.spyOn(device.screen, 'size', 'get').mockReturnValue({ width: 768, height: 1024 });
  await button('打电话').click();
  await expect.element(page.getByText(`请致电${school.mobile}`)).toBeVisible();
  await button('我知道了').click();
  expect(device.links.dial).toHaveBeenCalledOnce();
});

test('a school without a number can not be called', async () => {
  change({ mobile: '' });
  await open();
  await button('打电话').click();
  await expect.element(page.getByText('暂无联系方式')).toBeVisible();
});

// With two apps the user has to choose, with one it opens at once. The address 'A&B' must arrive
// as 'A%26B', or the '&' would start a new parameter.
test.each([
  {
    apps: ['com.baidu.BaiduMap', 'com.autonavi.minimap'],
    choose: '高德地图',
    opens: 'androidamap://viewMap?sourceApplication=xingya&poiname=A%26B&lat=31.1886&lon=121.4365&dev=0',
  },
  {
    apps: ['com.baidu.BaiduMap'],
    opens: 'baidumap://map/marker?location=31.1886%2C121.4365&title=A%26B&src=xingya',
  },
])('a map app shows the school: $opens', async ({ apps, choose, opens }) => {
  change({ address: 'A&B' });
  await open();
  // This can follow the opening of the page because the installed apps are looked up when the map
  // is asked for.
  vi.mocked(device.links.hasApp).mockImplementation(({ pname }) => apps.includes(pname));
  await button('看地图').click();
  if (choose) await page.getByText(choose).click();
  await vi.waitFor(() => expect(device.links.openApp).toHaveBeenLastCalledWith(opens));
});

test('without a map app the user is told to get one', async () => {
  await open();
  vi.mocked(device.links.hasApp).mockReturnValue(false);
  await button('看地图').click();
  await expect.element(page.getByText('请先安装百度地图或者高德地图')).toBeVisible();
});

test('a guest may call, and logs in for the rest', async () => {
  const sent = await open({ loggedIn: false });
  // Keeping a school asks a guest first and can be declined, while the other three buttons lead
  // straight to the login.
  await button('收藏').click();
  await expect.element(page.getByText('请先登录')).toBeVisible();
  await button('暂不登录').click();
  for (const name of ['分享', '看地图', '预约咨询']) {
    await button(name).click();
    await vi.waitFor(() => expect(top()).toMatch('/pages/account/Login'));
    // The way to the login must be finished before going back; then the school is on top again for
    // the next button.
    await pages.settled();
    await pages.back();
  }
  // A guest's taps must not reach the server as a favourite or a counted click.
  expect(sent.filter((call) => /favorite|click/.test(call))).toEqual([]);
});

test('after a refusal and a lost connection a tap shows the school', async () => {
  disturb('institution.getInstitutionDetail', { refuse: '学校资料整理中' });
  await open();
  const retry = button('加载失败，点击重试');
  await expect.element(page.getByText('学校资料整理中')).toBeVisible();
  // The refusal shows the server's own words and the lost answer a general text; both leave the
  // retry button in place.
  disturb('institution.getInstitutionDetail', { lost: true });
  await retry.click();
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  calm();
  await retry.click();
  await expect.element(page.getByRole('heading', { name: school.institutionName })).toBeVisible();
});
