/*
 * Runs the class tab in a real page against the demo server and checks which goods it shows and
 * which calls it sends. Each test first sets up the server, which hands back the list of sent
 * calls that is read again at the end, and then opens the tab. Cards are compared by their
 * headings, and the component's own methods are reached through the shared `tab` ref.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h, ref } from 'vue';
import { pages } from '#shell/page';
import { globalData, useStore } from '#shell/store';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { openAsPage, useDemoServer } from '../../use/testing.ts';
import ClassTab from './class.vue';

const tab = ref<InstanceType<typeof ClassTab>>();
const openTab = () => openAsPage(() => h(ClassTab, { ref: tab, style: 'height: 600px' }));
const choose = (name: string) => page.getByRole('tab', { name }).click();
const names = () =>
  page
    .getByRole('article')
    .elements()
    .map((card) => card.querySelector('h3')?.textContent);
/**
 * Gives page and category as flat pairs: ['1', '11', '2', '11'] is page 1 and then page 2 of
 * category 11. Calls for anything else add nothing.
 */
const goodsCalls = (sent: string[]) =>
  sent.flatMap((call) => /VirtualGoodsList.*pageCount=(\d+)&goodCategoryId=(\d+)/.exec(call)?.slice(1) ?? []);

test('a guest can look through the categories', async () => {
  const sent = useDemoServer();
  await openTab();
  await page.getByText('登录', { exact: true }).click();
  await vi.waitFor(() => expect(pages.stack).toHaveLength(2));
  expect(sent.some((call) => call.includes('miravoBook/my'))).toBe(false);
});

test('a category is read page by page to its end, and its last page again on return', async () => {
  const sent = useDemoServer();
  await openTab();
  await choose('自然拼读');
  await vi.waitFor(() => expect(names()).toHaveLength(10));
  page.getByRole('article').last().element().scrollIntoView();
  await vi.waitFor(() => expect(names()).toHaveLength(12));
  // At the end of the list this asks for page 2 once more. The Set counts distinct titles, so all
  // twelve must still be there afterwards.
  await tab.value?.fetchPageData();
  expect(new Set(names()).size).toBe(12);
  expect(goodsCalls(sent)).toEqual(['1', '11', '2', '11', '2', '11']);
});

test('another tab can ask for a category before the categories are there', async () => {
  const sent = useDemoServer();
  globalData.currentTab = 1;
  // The categories come 200 ms late, so the wish for category 3 arrives before them and has to be
  // kept. The single goods call shows that no other category is read first.
  disturb('goods.getCategory', { late: 200 });
  await openTab();
  tab.value?.screeningCondition(3);
  await vi.waitFor(() => expect(names()).toContain('小小读书会'));
  expect(goodsCalls(sent)).toEqual(['1', '7']);
  tab.value?.screeningCondition(8);
  await expect.element(page.getByText('暂无信息')).toBeVisible();
});

test('after a lost connection a tap fetches what is missing', async () => {
  useDemoServer({ loggedIn: true });
  disturb('*', { lost: true });
  await openTab();
  const retry = page.getByText('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await vi.waitFor(() => expect(names()).toContain('自然拼读启蒙'));

  // This time the categories are there and only the goods fail. The cards of the former category
  // must go, or they would stand under the wrong name.
  disturb('goods.getGoodsList', { lost: true });
  await choose('口语表达');
  await expect.element(retry).toBeVisible();
  expect(names()).toEqual([]);
  calm();
  await retry.click();
  await vi.waitFor(() => expect(names()).toContain('一起唱英文儿歌'));
});

test('an own course starts where it is learnt, one without a place shows its details', async () => {
  const sent = useDemoServer({ loggedIn: true });
  world.children[0].bought = new Set([203, 209]);
  await openTab();
  await page.getByText('校区外教小班课').click();
  await vi.waitFor(() => expect(pages.stack.at(-1)?.path).toBe('/pages/class-detail/class-detail'));
  await pages.settled();
  await pages.back();
  await page.getByText('晴帆谷口语课 A').click();
  // The bottom of the stack is looked at, since the course takes the place of the tab pages
  // instead of lying on top of them.
  await vi.waitFor(() => expect(pages.stack[0].path).toMatch('CourseUnitList'));
  expect(sent).toContain('POST user/openBook/203');
  expect(useStore().bookNavigateCache.url).toBe('/pages/base/base?target=1');
});
