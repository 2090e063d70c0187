/*
 * Checks the list of schools around the phone and the form shown where there are none. The place
 * the phone reports is mocked before the app starts, because the page asks for it right away.
 * Changing the mock later and tapping the city stands for a phone that has moved. Failed requests
 * are made with `disturb` and must leave the user a way to try again.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App | undefined;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
  app = undefined;
});

const beijing = { longitude: 116.31, latitude: 39.9591, city: '北京市' };
const nowhere = { longitude: 91.1, latitude: 29.6, city: '拉萨市' };
type Place = typeof beijing;

async function open(place: Place | undefined) {
  const sent = useDemoServer({ loggedIn: true });
  vi.mocked(device.location.find).mockResolvedValue(place);
  app = await start('/pages/organization/index');
  // `splice(0)` empties the record, so each call returns just the requests about schools since the
  // one before.
  return () => sent.splice(0).filter((call) => call.includes('institution/'));
}
const button = (name: string | RegExp) => page.getByRole('button', { name });

test('schools near the phone are listed, and another city after it has moved', async () => {
  const asked = await open(undefined);
  await expect.element(page.getByText('星芽英语徐汇校区')).toBeVisible();
  // A phone that can't be located is treated as being in Shanghai, with 0 for both coordinates.
  expect(asked()[0]).toBe(
    'GET institution/list?Longitude=0&Latitude=0&City=上海&Sort=1&Limit=10&PageIndex=1',
  );
  await expect.element(page.getByText('没有更多了')).toBeVisible();

  // A tap on the city locates the phone again. The old city's schools must be gone once the new
  // ones are shown.
  vi.mocked(device.location.find).mockResolvedValue(beijing);
  await button('上海').click();
  await expect.element(button('定位中')).toBeVisible();
  await expect.element(page.getByText('<100m | 海淀区新学街21号1楼')).toBeVisible();
  expect(page.getByText('星芽英语徐汇校区').elements()).toEqual([]);

  // When locating fails later, the page says so and falls back to Shanghai, whose school can be
  // opened again.
  vi.mocked(device.location.find).mockResolvedValue(undefined);
  await button('北京').click();
  await expect.element(page.getByText('定位失败,请确认是否开启定位功能')).toBeVisible();
  await button(/星芽英语徐汇校区/).click();
  await vi.waitFor(() =>
    expect(pages.stack.at(-1)?.fullPath).toBe('/pages/organization-detail/index?institutionId=1001'),
  );
});

test('where there is no school, one can be asked for', async () => {
  await open(nowhere);
  await expect.element(page.getByText('该区域暂无星芽学校')).toBeVisible();
  await button('希望星芽来开办学校').click();
  await page.getByText('北京市', { exact: true }).click();
  // Province and city have the same name here, so after the first choice the last match is the one
  // in the list of cities. Together they give '北京市北京市'.
  await page.getByText('北京市', { exact: true }).last().click();

  disturb('institution.postLocation', { refuse: '稍后再试' });
  await button('确认提交').click();
  await expect.element(page.getByText('稍后再试')).toBeVisible();
  calm();
  // The spy starts after the refused attempt, so its first call is the second submission. That one
  // needs no new input, as a refusal keeps the form as it was.
  const sending = vi.spyOn(globalThis, 'fetch');
  await button('确认提交').click();
  await expect.element(page.getByText('需求提交成功')).toBeVisible();
  expect(JSON.parse(String(sending.mock.calls[0][1]?.body))).toEqual({
    address: '北京市北京市',
    location: '91.1,29.6',
  });
  await button('确定').click();
  // The form closes once the success has been confirmed.
  await expect.element(button('确认提交')).not.toBeInTheDocument();
});

test('after a lost connection a tap fetches the schools', async () => {
  // Set before the page opens, so that its first request for schools is the one whose answer is
  // lost.
  disturb('institution.getInstitutionList', { lost: true });
  await open(beijing);
  const retry = page.getByText('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(page.getByText('星芽英语海淀校区')).toBeVisible();
});
