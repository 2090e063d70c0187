/*
 * Mounts the book tab by itself, without the rest of the app, and checks which lists it asks the
 * demo server for. Taps and the methods reached through the `tab` ref change the conditions. The
 * outcome is read from the titles of the cards and from the query of the newest list call. `tab`
 * and `popupShow` are shared by the tests, and mounting fills the ref anew.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h, ref } from 'vue';
import { calm, disturb } from '../../../demo/api/index.ts';
import { openAsPage, useDemoServer } from '../../use/testing.ts';
import BookTab from './book.vue';

const tab = ref<InstanceType<typeof BookTab>>();
/**
 * Shared by the tests, so the checks look at its latest call and don't count calls.
 */
const popupShow = vi.fn<(open: boolean) => void>();
/**
 * The fixed box keeps the amount of list that fits on the screen the same from run to run.
 */
const openTab = () =>
  openAsPage(() => h(BookTab, { ref: tab, onPopupShow: popupShow, style: 'width: 390px; height: 700px' }));
const button = (name: string) => page.getByRole('button', { name, exact: true });
const names = () =>
  page
    .getByRole('article')
    .elements()
    .map((card) => card.querySelector('h3')?.textContent);
/** The query of the last list. */
const asked = (sent: string[]) =>
  Object.fromEntries(
    new URLSearchParams(sent.findLast((call) => call.startsWith('GET miravobook?'))?.split('?')[1]),
  );
/**
 * A query holds text, hence '0' and not 0. The age, one choice in the sheet, is sent as the two
 * bounds `MinAge` and `MaxAge`.
 */
const everything = {
  ReadState: '0',
  MinAge: '0',
  MaxAge: '0',
  PriceType: '0',
  BuyState: '0',
  DifficultyLevel: '0',
};

test('loads once, and reads the list to its end', async () => {
  const sent = useDemoServer();
  await openTab();
  await expect.element(page.getByText('今日推荐绘本')).toBeVisible();
  await vi.waitFor(() => expect(names()).toHaveLength(10));
  // Sorting makes the check independent of the order in which the calls leave. Capitals sort
  // before small letters, so "miravoBook" precedes "miravobook".
  expect(sent.map((call) => call.split('?')[0]).toSorted()).toEqual([
    'GET index',
    'GET index/config',
    'GET miravoBook/recommend',
    'GET miravobook',
  ]);
  await expect.element(page.getByRole('tab').first()).toBeVisible();
  // A second load of a tab that is already filled must send nothing, so the count stays at four.
  await tab.value?.fetchPageData();
  expect(sent).toHaveLength(4);
  // Scrolling to the last card fetches the next page: 10 cards become 20, then 28. The last page
  // brings only 8, and the list reports its end.
  for (const length of [20, 28]) {
    page.getByRole('article').last().element().scrollIntoView();
    await vi.waitFor(() => expect(names()).toHaveLength(length));
  }
  await expect.element(page.getByText('没有更多了')).toBeInTheDocument();
});

test('filters apply once they are confirmed, a sort rule at once; another tab clears both', async () => {
  const sent = useDemoServer();
  await openTab();
  await button('筛选').click();
  await button('4-5岁').click();
  await button('限时免费').click();
  expect(popupShow).toHaveBeenLastCalledWith(true);
  // Two options are chosen but not confirmed, so the newest list call still carries no condition.
  expect(asked(sent)).toMatchObject(everything);
  await button('确定').click();
  expect(popupShow).toHaveBeenLastCalledWith(false);
  await expect.element(page.getByText('暂无数据')).toBeVisible();
  // "4-5岁" has place 2 among the ages, which `conditionsOf` turns into the bounds 4 and 5; "限时免费"
  // has place 1 in its list.
  expect(asked(sent)).toMatchObject({ ...everything, MinAge: '4', MaxAge: '5', PriceType: '1' });

  await button('排序').click();
  await button('时间排序').click();
  // "时间排序" has place 1 among the sort rules. The price filter confirmed earlier must survive the
  // new order.
  await vi.waitFor(() => expect(asked(sent)).toMatchObject({ SortType: '1', PriceType: '1' }));
  await expect.element(button('排序')).toHaveClass('marked');

  await page.getByRole('tab', { name: '动画' }).click();
  await vi.waitFor(() => expect(names()).toContain('小熊过生日'));
  // Going to another tab and back must leave neither the filter nor the sort rule behind.
  await page.getByRole('tab', { name: '绘本' }).click();
  await vi.waitFor(() => expect(names()).toHaveLength(10));
  expect(asked(sent)).toMatchObject({ ...everything, SortType: '0', CategoryId: '0' });
  await expect.element(button('排序')).not.toHaveClass('marked');
});

// Closing the sheet doesn't confirm the choice, yet doesn't drop it either: the shown list stays
// and the next request carries it. "5星进阶" has place 3, hence `DifficultyLevel` 3, and the new
// category starts again at page 1.
test('what is chosen in a sheet that was only closed holds from the next list on', async () => {
  const sent = useDemoServer();
  await openTab();
  await button('筛选').click();
  await button('5星进阶').click();
  await button('关闭').click();
  await vi.waitFor(() => expect(names()).toHaveLength(10));
  await button('阅读故事').click();
  await vi.waitFor(() => expect(names()).toContain('The Lost Penguin'));
  expect(asked(sent)).toMatchObject({ CategoryId: '9', DifficultyLevel: '3', PageIndex: '1' });
});

test('other tabs ask for bought books and for songs, also before the tabs are there', async () => {
  useDemoServer({ loggedIn: true });
  // The configuration with the tabs comes late, so the first call to `screeningCondition` is made
  // before there is a tab to select.
  disturb('home.getConfig', { late: 200 });
  await openTab();
  tab.value?.screeningCondition(0, 1, true);
  await vi.waitFor(() => expect(names()).toContain('Old MacDonald'));
  tab.value?.screeningCondition(1);
  await vi.waitFor(() => expect(names()).toEqual(['Where Is My Hat?', 'Good Night, Bear']));
  // A condition set from outside marks the filter button just as one chosen in the sheet does.
  await expect.element(button('筛选')).toHaveClass('marked');
  // Without arguments the tab returns to its unfiltered list.
  tab.value?.screeningCondition();
  await vi.waitFor(() => expect(names()).toHaveLength(10));
});

test('after a lost connection a tap fills the tab', async () => {
  useDemoServer();
  // Every call is lost, so after `calm` a single tap must bring back both the recommendation and
  // the list.
  disturb('*', { lost: true });
  await openTab();
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(page.getByText('今日推荐绘本')).toBeVisible();
  await vi.waitFor(() => expect(names()).toHaveLength(10));
});
