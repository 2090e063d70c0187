/*
 * Mounts the personal tab in a browser against the demo server and checks what it shows, which
 * requests it sends and where its buttons lead. Tests first call `useDemoServer`, then edit
 * `world` or wrap answers with `change`, and then open the tab, so that its first requests already
 * meet the prepared data. Results are read from the page, from `changePage` for moves between
 * tabs, and from `pages.stack` for opened pages. The list that `useDemoServer` returns grows with
 * the requests, so a test can cut it at a remembered length to see the later ones.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h, ref } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { getStored, globalData, useStore } from '#shell/store';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { openAsPage, useDemoServer } from '../../use/testing.ts';
import Personal from './Personal.vue';

const tab = ref<InstanceType<typeof Personal>>();
const changePage = vi.fn<(to: object) => void>();

/** Opens the tab as the tab host does when the user has chosen it. */
async function openTab() {
  // The mock is shared by the whole file, so calls from an earlier test would otherwise be counted
  // here.
  changePage.mockClear();
  globalData.currentTab = 4;
  await openAsPage(() =>
    h(Personal, { ref: tab, onChangePage: changePage, style: 'width: 390px; height: 700px' }),
  );
}
/** Puts this into the answers of a call, found by its address. */
function change(address: string, edit: (result: never) => unknown) {
  // Taken before the stub goes in; if the stub read the global `fetch` itself, it would call
  // itself without end. Wrappers made one after the other therefore stack up.
  const server = fetch;
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await server(url, init);
    // Other answers are handed on unread, because a body can be read just once and the caller
    // still needs it.
    if (!url.includes(address)) return answer;
    const body = await answer.json();
    // The fields around `result`, such as the code, stay as the server sent them.
    return Response.json({ ...body, result: edit(body.result as never) });
  });
}
const panel = (title: string) =>
  page.getByRole('heading', { name: title, exact: true }).element().closest('section');
/**
 * A heading outside any section gives an empty list, while a missing heading makes `element()`
 * throw, which `waitFor` takes as a reason to try again.
 */
const names = (title: string) =>
  [...(panel(title)?.querySelectorAll('h3') ?? [])].map((name) => name.textContent);
const button = (name: string | RegExp) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1)?.path;

test('shows what the child owns, and leads to the rest', async () => {
  useDemoServer({ loggedIn: true });
  // Of these seven courses 1 to 5 are expected: course 0 has no `sortDate`, and course 6 comes
  // after the five that are shown. Course 6 alone carries the product id 102.
  change('miravoBook/my?type=2', () =>
    Array.from({ length: 7 }, (_, i) => ({
      id: i,
      courseType: 2,
      erpProductId: i > 5 ? 102 : undefined,
      bookName: `课程${i}`,
      coverUrl: '',
      sortDate: i ? '2026-01-01' : null,
      expirationDate: '2027-01-31T00:00:00',
    })),
  );
  // Five labels become three: the second 免费 is a duplicate, and 假期 would be the fourth different
  // one.
  change('institution/', (school: object) => ({
    ...school,
    labels: ['免费', '早鸟', '免费', '周末', '假期'].map((tag) => ({ tag })),
  }));
  await openTab();
  await vi.waitFor(() => expect(names('我的课程')).toEqual([1, 2, 3, 4, 5].map((i) => `课程${i}`)));
  expect(panel('我的课程')).toHaveTextContent('2027-01-31到期');
  expect(names('我的绘本')).toHaveLength(2);
  expect(panel('我的学校')).toHaveTextContent('活动免费早鸟周末');
  expect(getStored('myInstitutionName')).toBe('星芽英语徐汇校区');
  await button('查看更多课程').click();
  await button('查看更多绘本').click();
  expect(changePage.mock.calls).toEqual([[{ pageNum: 1, tabIndex: 0 }], [{ pageNum: 3, tabIndex: 1 }]]);

  await button('查看学习报告').click(); // the sixth course counts too
  // 102 can come just from course 6, so the report gets the ids of courses that the tab itself
  // does not list.
  await vi.waitFor(() => expect(pages.stack.at(-1)?.fullPath).toMatch('ownCourseIds=102'));
});

// Ten letters stay whole and the eleventh turns into dots. The first letter is shown as a capital,
// and an empty name gives way to the hint.
test.each([
  { englishName: 'abcdefghij', shown: 'Abcdefghij' },
  { englishName: 'abcdefghijk', shown: 'Abcdefghij...' },
  { englishName: '', shown: '请输入英文名' },
])('the name "$englishName" reads "$shown"', async ({ englishName, shown }) => {
  useDemoServer({ loggedIn: true });
  world.children[0].info.englishName = englishName;
  await openTab();
  await expect.element(page.getByRole('heading', { level: 1 })).toHaveTextContent(shown);
});

// The mark shows the sum of both counts: 60 + 39 = 99 is written out, 60 + 40 = 100 becomes "99+",
// and zero leaves the mark empty.
test.each([
  [0, 0, ''],
  [60, 39, '99'],
  [60, 40, '99+'],
])('%d letters and %d news make the mark "%s"', async (msgCount, newsCount, mark) => {
  const sent = useDemoServer({ loggedIn: true });
  change('message/count', () => ({ msgCount, newsCount }));
  await openTab();
  await vi.waitFor(() => expect(names('我的绘本')).toHaveLength(2));
  await expect.element(button(/^今天/)).toBeVisible();
  expect(button('站内信').element().textContent).toBe(mark);
  // The waits above let the first load finish, so what is cut off from here on belongs to
  // `onShow`, which may ask for the count and nothing else.
  const asked = sent.length;
  await tab.value?.onShow();
  expect(sent.slice(asked)).toEqual(['GET message/count?type=0']);
});

test('without payment nothing leads to a shop', async () => {
  useDemoServer({ loggedIn: true });
  await openTab();
  useStore().categoryId = { hideH5PaymentEntrance: true };
  // The checks below do not wait. Without the books as a sign that data has arrived, they would
  // also pass on a page that is still empty.
  await vi.waitFor(() => expect(names('我的绘本')).toHaveLength(2));
  expect(page.getByText('最近浏览').elements()).toEqual([]);
  expect(page.getByText('星芽商城').elements()).toEqual([]);
  const entries = [...document.querySelectorAll('nav button')].map((entry) => entry.textContent?.trim());
  expect(entries).toEqual(['打卡记录', '系统设置']);
});

test('a child without a school sees its books', async () => {
  const sent = useDemoServer({ loggedIn: true });
  world.children[0].info.institutionId = undefined;
  await openTab();
  await vi.waitFor(() => expect(names('我的绘本')).toHaveLength(2));
  const asked = sent.length;
  await tab.value?.fetchPageData(); // now the app knows that it has left the school
  expect(panel('我的学校')).toHaveTextContent('暂无数据');
  expect(names('我的绘本')).toHaveLength(2);
  // The second fetch must leave out the school request, since there is no id to put into its
  // address.
  expect(sent.slice(asked).filter((call) => call.includes('institution/'))).toEqual([]);
});

test('after a lost connection a tap fetches everything; what is there survives the next one', async () => {
  useDemoServer({ loggedIn: true });
  disturb('*', { lost: true });
  await openTab();
  const retry = page.getByText('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await vi.waitFor(() => expect(names('我的绘本')).toHaveLength(2));
  await expect.element(button(/^今天/)).toBeVisible();

  // One call is lost while the others succeed. The 7 coins prove that new data arrived, so the
  // books still listed have outlived the failed call, and the retry text must stay away.
  disturb('miravoBook.getViewLog', { lost: true });
  world.children[0].bought.clear();
  world.children[0].coins = 7;
  await tab.value?.fetchPageData();
  await expect.element(page.getByText('拥有星芽币7')).toBeVisible();
  expect(names('我的绘本')).toHaveLength(2);
  expect(retry.elements()).toEqual([]);
});

test('a course without a place to learn shows its details in place of all pages', async () => {
  useDemoServer({ loggedIn: true });
  world.children[0].bought = new Set([209]);
  await openTab();
  await page.getByText('校区外教小班课').click();
  // Comparing the whole stack, not just its top, shows that the tab's page is gone and cannot be
  // returned to.
  await vi.waitFor(() =>
    expect(pages.stack.map(({ path }) => path)).toEqual(['/pages/class-detail/class-detail']),
  );
});

const link = (record: string) => `https://x.test/pages/h5/exchange-empty/exchange-empty?data=${record}`;
async function scan(text: string) {
  // The scanner has to be mocked before the button is tapped; its promise then yields the text at
  // once, without a camera.
  const sent = useDemoServer({ loggedIn: true });
  vi.spyOn(device.scanner, 'scan').mockResolvedValue(text);
  await openTab();
  await button('扫一扫').click();
  return sent;
}
// In turn: no `data` at all, JSON that breaks off, JSON that is null, an object without the id,
// and an id with characters that would alter a request path. All must be turned down before a
// request for the goods is sent.
test.each([
  'https://x.test/',
  link('{"activationCodeId":'),
  link('null'),
  link('{}'),
  link('{"activationCodeId":"../info"}'),
])('%s is no code for an exchange', async (text) => {
  const sent = await scan(text);
  await expect.element(page.getByText('兑换码无效')).toBeVisible();
  expect(sent.filter((call) => call.includes('GoodsExchangeCode'))).toEqual([]);
});

test('a scanned code shows its goods, with the schools that hand them out', async () => {
  await scan(link('{"activationCodeId":"XYH12"}'));
  await vi.waitFor(() => expect(top()).toBe('/pages/exchange-detail/exchange-detail'));
  // Index 0 is the page with the tab, index 1 the one opened above it. Its query carries text,
  // hence 'true' as a string and the schools as JSON.
  const { query } = pages.stack[1];
  expect([query.text('codeId'), query.text('isHeadquarters')]).toEqual(['XYH12', 'true']);
  expect(JSON.parse(query.text('institutions'))).toHaveLength(3);
});
