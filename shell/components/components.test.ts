/*
 * Checks components of the shell, and the form rules and region list behind them, in a real
 * browser. The tests open a component as a page, act on it by its text or role, and read spies,
 * styles or the page stack. Phone and server are replaced where a test needs it, and the steps
 * after each test take back stubs, fake clocks and stored data. Test pages stand in the stack
 * under the not-found path, so that path on top means nothing was opened.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type Component, h, nextTick, ref } from 'vue';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import type { Answer } from '#shell/lib/api/calls';
import { pages } from '#shell/page';
import { pressBack } from '#shell/page/stack';
import { useStore } from '#shell/store';
import { usePager, useFetched } from '#shell/use';
import { openAsPage } from '../use/testing.ts';
import {
  Loaded,
  ModalOrderConfirm,
  ModalShare,
  ModalTip,
  ModalUpdate,
  PagedList,
  RegionPicker,
  RichText,
  WorkItem,
  XyNavbar,
  XyTabs,
} from '.';
import { accountFormRules, passwordTip, validate } from './parts/formValidator.ts';
import { type Region, regions } from './parts/regions.ts';

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
});
// A fake clock left running would stall the waits of the next test, and a stored sign-in would
// change what it logs.
afterEach(() => {
  localStorage.clear();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const show = (component: Component, props: object = {}) => openAsPage(() => h(component, props));
/**
 * Passes all rules. The rows below spoil a few fields each, so that the message can be traced to
 * them.
 */
const right = { phone: '13800000001', code: '0123', password: 'aB3~()_', passwordAgain: 'aB3~()_' };

// The order of the rules shows where two fields are wrong: with code and password both empty, the
// password is named first. Five and 21 characters and a blank in the middle break the password
// rule. Blanks in front do not, yet they count when the two entries are compared.
test.each([
  [{ phone: '', code: '', password: '', passwordAgain: '' }, '请输入手机号'],
  [{ ...right, code: '', password: '' }, '请输入密码'],
  [{ ...right, phone: '23800000001' }, '请输入正确的手机号'],
  [{ ...right, phone: '1380000000' }, '请输入正确的手机号'],
  [{ ...right, password: 'aB3~(' }, passwordTip],
  [{ ...right, password: 'a'.repeat(21) }, passwordTip],
  [{ ...right, password: 'abc 123' }, passwordTip],
  [{ ...right, password: '  abc123', passwordAgain: 'abc123' }, '密码两次输入不一致'],
  [{ ...right, code: '12345' }, '请输入正确的4位验证码'],
  [{ ...right, code: '12a4' }, '请输入正确的4位验证码'],
  [right, undefined],
])('account form %o: %s', (fields, message) => {
  expect(validate(fields, accountFormRules)[0]?.message).toBe(message);
});

// The opacity is the scroll distance divided by 200 and stops at 1. For 101 px that is 0.505,
// which the browser keeps as 129 of 255 and reads back as 0.506. The text turns dark only beyond
// 100 px.
test.each([
  [0, 'rgba(255, 255, 255, 0)', 'rgb(255, 255, 255)'],
  [100, 'rgba(255, 255, 255, 0.5)', 'rgb(255, 255, 255)'],
  [101, 'rgba(255, 255, 255, 0.506)', 'rgb(51, 51, 51)'],
  [300, 'rgb(255, 255, 255)', 'rgb(51, 51, 51)'],
])('a transparent bar after %i px', async (scrollTop, backgroundColor, color) => {
  await show(XyNavbar, { title: '详情', transparent: true, scrollTop });
  const bar = page.getByText('详情').element().closest('header')!;
  expect(getComputedStyle(bar)).toMatchObject({ backgroundColor, color });
});

test('the back button of a lone page leads to the tab host, a page may take it over', async () => {
  await show(XyNavbar, { title: '详情' });
  await page.getByRole('button', { name: '返回' }).click();
  // There is no page below to go back to, so the tab host takes the place of this one.
  await vi.waitFor(() => expect(pages.stack[0].path).toBe('/pages/base/base'));

  const onBack = vi.fn<() => void>();
  await show(XyNavbar, { title: '设置', onBack });
  await page.getByRole('button', { name: '返回' }).last().click();
  expect(onBack).toHaveBeenCalledOnce();
  // With a handler the bar doesn't navigate by itself: the test page is still there.
  expect(pages.stack[0].path).toBe('/pages/not-found/not-found');
});

test('the line of the tabs stands below the middle of the current one', async () => {
  const changed = vi.fn<(index: number) => void>();
  await show(XyTabs, { tabList: ['课程', '绘本', '学校', '全部'], lineScale: 0.2, onTabChange: changed });
  const tab = page.getByRole('tab', { name: '学校' });
  await tab.click();
  expect(changed).toHaveBeenCalledWith(2);
  const row = page.getByRole('tablist').element().getBoundingClientRect();
  const { left, width } = tab.element().getBoundingClientRect();
  expect(width).toBeCloseTo(row.width / 4);
  await vi.waitFor(() => {
    const line = page.getByRole('tablist').element().querySelector('i')?.getBoundingClientRect();
    expect(line?.width).toBeCloseTo(row.width / 20, 0);
    expect(line && line.left + line.width / 2).toBeCloseTo(left + width / 2, 0);
  });
});

// The depth differs from place to place: two names for 香港, three for 河北省, four for 重庆市. A picker
// can't count on a fixed number of columns.
test.each([
  [false, ['河北省', '石家庄市', '长安区']],
  [false, ['重庆市', '重庆市', '重庆市', '渝中区']],
  [false, ['香港', '深水埗区']],
  [false, ['海南省', '琼海市']],
  [true, ['北京市', '北京市']],
])('a choice of a region, to the city only: %s, ends with %j', (citiesOnly, names) => {
  let places: Region[] | undefined = regions(citiesOnly);
  // Goes one level down for each name; the last place has no `area`, which marks the end of the
  // choice.
  for (const name of names) places = places?.find((place) => place.name === name)?.area;
  expect(places).toBeUndefined();
});

test('tells the names of the chosen region', async () => {
  const chosen = vi.fn<(names: string[]) => void>();
  await openAsPage(() =>
    h('div', { style: 'height: 500px' }, h(RegionPicker, { cityReturn: true, onSelectAddress: chosen })),
  );
  for (const name of ['澳门', '大堂区'])
    await page.getByRole('menuitemradio', { name, exact: true, checked: false }).click();
  // One call with both names: choosing the first level alone reports nothing.
  expect(chosen.mock.calls).toEqual([[['澳门', '大堂区']]]);
});

test('a list tells that a page is missing, and fetches it after a tap', async () => {
  const rows = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => ({ id: from + i }));
  const full = { ok: true, status: 200, message: '' } as const;
  // Gives three answers in turn: a page of 20 rows, a failure, then a page with a single row. The
  // short page is what ends the list.
  const load = vi.fn<() => Promise<Answer<{ id: number }[]>>>();
  load.mockResolvedValueOnce({ ...full, result: rows(0, 20) });
  load.mockResolvedValueOnce({ ok: false, message: '', shown: true });
  load.mockResolvedValueOnce({ ...full, result: rows(20, 21) });
  await openAsPage({
    setup() {
      const pager = usePager({ key: 'id', load });
      const row = ({ row }: { row: { id: number } }) => h('p', `row ${row.id}`);
      return () => h(PagedList<{ id: number }>, { pager, rowKey: 'id' }, { default: row });
    },
  });
  // Bringing the last row into view makes the list ask for the second page, the one that fails.
  await page.getByText('row 19').element().scrollIntoView();
  await page.getByText('加载失败，点击重试').click();
  await expect.element(page.getByText('row 20')).toBeInTheDocument();
  await expect.element(page.getByText('没有更多了')).toBeInTheDocument();
});

test('mark-up from the server can neither act nor cover the page', async () => {
  const html =
    '<p style="color: red; position: fixed">Hello <a href="https://a.b">you</a><script>x()</' +
    'script><img src="data:," onerror="x()"></p><iframe src="https://a.b"></iframe>';
  await show(RichText, { html });
  const text = page.getByText('Hello you').element();
  // The colour and the picture stay. The position, the error handler and the script with its
  // content go, and the link leaves only its text.
  expect(text.outerHTML).toBe('<p style="color: red;">Hello you<img src="data:,"></p>');
  // A single child shows that the frame after the paragraph left nothing behind.
  expect(text.parentElement?.children).toHaveLength(1);
});

test('a work shows its topics, and its heat unless it is a dubbing', async () => {
  const workDetail = { tagIds: '3,7', title: '小红帽', pageviews: 12345, heats: 77, fullName: '王小明' };
  await show(WorkItem, { workDetail, tagIdMaps: { 3: '春天' }, VideoType: 2, hasAvatar: false });
  const card = page.getByRole('article');
  // 12345 views are shortened to 1.2w. Topic 3 becomes `#春天#`; topic 7 has no name in the map and
  // leaves the bare `##` before the title.
  await expect.element(card).toHaveTextContent('1.2w#春天###小红帽');
  expect(card.element().textContent).not.toMatch(/77|王小明/);
});

describe('the pay sheet', () => {
  const orders = '/pages/order/MyOrder';
  const order = { orderNum: '7', goodName: '小熊', originalPrice: '9.00' };
  /** What the server says, by the end of the path. */
  const server = vi.fn<(path: string) => object>();
  const asked = (path: string) => server.mock.calls.filter(([one]) => one === path).length;
  const top = () => pages.stack.at(-1)?.path;

  beforeEach(() => {
    usePhoneDouble();
    // The double outlives the single test, so its calls and the answers set by the test before are
    // cleared here. By default no order is paid.
    server.mockReset().mockReturnValue({ code: 200, result: false });
    // Cuts the address down to what follows `xy/` or `xy2/`, without the query:
    // `/api/xy/payment/query?a=1` becomes `payment/query`. One double thus answers for both APIs.
    vi.stubGlobal('fetch', async (url: string) => Response.json(server(url.replace(/.*xy2?\/|\?.*/g, ''))));
  });

  test('asks four times whether the order is paid, then gives up', async () => {
    const hide = vi.fn<() => void>();
    await show(ModalOrderConfirm, { ...order, discountPrice: '9.00', onSonCloseModal: hide });
    vi.useFakeTimers();
    // `dispatchEvent` runs the handlers before it returns, so the address of the pay page can be
    // read in the next line, while the fake clock stands still.
    page.getByRole('button', { name: '支付宝支付' }).element().dispatchEvent(new MouseEvent('click'));
    const [payPage] = vi.mocked(device.links.openBrowser).mock.lastCall ?? [''];
    expect(payPage).toContain('/xy/index.html?orderId=7&use=ali&math=');
    await vi.advanceTimersByTimeAsync(20_000);
    // In order: the queries, the requests to close the sheet, and the page on top. The orders must
    // not open, as no answer said that the order was paid.
    expect([asked('payment/query'), hide.mock.calls.length, top()]).toEqual([
      4,
      5,
      '/pages/not-found/not-found',
    ]);
  });

  test('opens the orders once the order is paid, also when the sheet has gone', async () => {
    const shown = ref(true);
    await openAsPage(() =>
      shown.value
        ? h(ModalOrderConfirm, {
            ...order,
            discountPrice: '9.00',
            // Takes the sheet out of the page, so the asking has to go on without its component.
            onSonCloseModal: () => (shown.value = false),
          })
        : null,
    );
    vi.useFakeTimers();
    page.getByRole('button', { name: '微信支付' }).element().dispatchEvent(new MouseEvent('click'));
    // Within these three seconds the sheet goes and the first query is answered with no.
    await vi.advanceTimersByTimeAsync(3000);
    expect(shown.value).toBe(false);
    server.mockReturnValue({ code: 200, result: true });
    await vi.advanceTimersByTimeAsync(9000);
    expect(pages.stack.map(({ path }) => path)).toEqual(['/pages/not-found/not-found', orders]);
    // The second query hears that the order is paid and ends the asking, though the nine seconds
    // leave room for more.
    expect(asked('payment/query')).toBe(2);
  });

  // A refusal tells the balance, the 5 from the server's other answer, and stays on the page. A
  // success leads to the orders once the message is confirmed.
  test.each([
    [{ code: 300, message: '不够' }, '您的星芽币余额不足(余额：5)', '/pages/not-found/not-found'],
    [{ code: 200 }, '订单支付成功', orders],
  ])('pays with coins: %o', async (reply, text, then) => {
    // Every other path gets the balance, in the form of the second API with its capital `Code` and
    // `Result`.
    server.mockImplementation((path) =>
      path === 'payment/coins' ? reply : { Code: 200, Result: { Coins: 5 } },
    );
    await show(ModalOrderConfirm, { ...order, discountPrice: '0.00', coinNum: '100' });
    await expect.element(page.getByText('100币+¥0.00')).toBeVisible();
    // With coins that leave ¥0.00 to pay there is nothing for WeChat to collect, so its button is
    // missing.
    expect(page.getByRole('button', { name: '微信支付' }).elements()).toEqual([]);
    await page.getByRole('button', { name: '支付星芽币' }).click();
    await expect.element(page.getByText(text)).toBeVisible();
    await page.getByRole('button', { name: '确定' }).click();
    await pages.settled();
    expect(top()).toBe(then);
  });
});

test('a share that fails leaves the sheet open; only who is signed in is logged', async () => {
  usePhoneDouble();
  const server = vi.fn<() => Promise<Response>>(async () => Response.json({ code: 200 }));
  vi.stubGlobal('fetch', server);
  const sheet = ref<{ open(): void }>();
  const shareConfig = {
    friendsShareType: 2 as const,
    imageUrl: 'small.png',
    posterImageUrl: 'poster.png',
    title: '小熊',
  };
  await openAsPage(() => h(ModalShare, { ref: sheet, shareConfig }));
  sheet.value?.open();

  // Only the next share fails; later ones answer as the phone double does by default.
  vi.mocked(device.accounts.share).mockResolvedValueOnce(false);
  await page.getByRole('button', { name: '微信' }).click();
  // Sharing to friends follows `friendsShareType`: type 2 sends the poster, while the timeline
  // further down sends type 0 with the small picture.
  expect(device.accounts.share).toHaveBeenLastCalledWith(
    expect.objectContaining({ scene: 'WXSceneSession', type: 2, imageUrl: 'poster.png', title: '小熊' }),
  );
  expect(server).not.toHaveBeenCalled();

  // Signing in between the two shares is what lets the second one be logged.
  useStore().updateTokenInfo({ accessToken: 'a', refreshToken: 'r' });
  // The button can only be found because the failed share left the sheet open.
  await page.getByRole('button', { name: '朋友圈' }).click();
  expect(device.accounts.share).toHaveBeenLastCalledWith(
    expect.objectContaining({ type: 0, imageUrl: 'small.png' }),
  );
  expect(server).toHaveBeenCalledOnce();
  await expect.element(page.getByText('分享到')).not.toBeVisible();
});

test('a share that fails does not bring back a sheet that was closed meanwhile', async () => {
  usePhoneDouble();
  const sheet = ref<{ open(): void }>();
  await openAsPage(() => h(ModalShare, { ref: sheet }));
  sheet.value?.open();
  let fail = () => {};
  // The function given to a promise runs at once, so `fail` is already set when the sheet is
  // tapped, and the share stays pending until it is called.
  vi.mocked(device.accounts.share).mockReturnValue(new Promise((done) => (fail = () => done(false))));
  await page.getByRole('button', { name: '微信' }).click();
  await page.getByRole('button', { name: '取消分享' }).click();
  fail();
  // Gives a sheet that wrongly comes back the time to appear; checked at once, the test could pass
  // too early.
  await new Promise((resolve) => setTimeout(resolve, 400));
  await expect.element(page.getByText('分享到')).not.toBeVisible();
});

test('the agreement prompt goes once both documents were accepted', async () => {
  const agreed = vi.fn<() => void>();
  const prompt = ref<{ open(): void }>();
  await openAsPage(() => h(ModalTip, { ref: prompt, onTipAgree: agreed }));
  prompt.value?.open();
  // Without `exact`, longer names that contain 同意 would match too.
  const accept = () => page.getByRole('button', { name: '同意', exact: true }).click();

  // The agreement is asked for first, even though the policy is missing as well; only once it is
  // accepted does the prompt name the policy.
  for (const [read, name] of [
    [{ agreement: 0, policy: 0 }, '《用户协议》'],
    [{ agreement: 1, policy: 0 }, '《隐私政策》'],
  ] as const) {
    useStore().updateReadData(read);
    await accept();
    await expect.element(page.getByText(`请先阅读并同意${name}`)).toBeVisible();
    await page.getByRole('button', { name: '取消' }).click();
  }
  expect(agreed).not.toHaveBeenCalled();
  useStore().updateReadData({ agreement: 1, policy: 1 });
  await accept();
  expect(agreed).toHaveBeenCalledOnce();
});

test('the back key refuses the agreements, and an update until it is on its way', async () => {
  usePhoneDouble();
  const [prompt, update] = [ref<{ open(): void }>(), ref<{ open(): void }>()];
  const cancelled = vi.fn<() => void>();
  await openAsPage(() => [
    h(ModalTip, { ref: prompt }),
    h(ModalUpdate, { ref: update, updateVersion: '2', updatePath: 'app.apk', onCancel: cancelled }),
  ]);
  const press = async (dialog: typeof prompt) => {
    dialog.value?.open();
    // The dialog has to be rendered before the back key is pressed, or the key would not find it
    // open.
    await nextTick();
    pressBack();
  };
  await press(prompt);
  // Refusing the agreements quits the app, whereas refusing the update only reports a cancel.
  expect(device.app.quit).toHaveBeenCalledOnce();
  await press(update);
  expect(cancelled).toHaveBeenCalledOnce();

  update.value?.open();
  // A promise that never settles keeps the download on its way for the rest of the test.
  vi.mocked(device.updates.download).mockReturnValue(new Promise(() => {}));
  await page.getByRole('button', { name: '立即更新' }).click();
  pressBack();
  await expect.element(page.getByRole('progressbar')).toBeVisible();
  // Still the one call from before: the key pressed during the download added none.
  expect(cancelled).toHaveBeenCalledOnce();
});

test('a page says that it waits, what went wrong, and that there is nothing', async () => {
  const lost: Answer<object[]> = { ok: false, message: '', shown: true };
  const load = vi.fn<() => Promise<Answer<object[]>>>().mockResolvedValueOnce(lost);
  await openAsPage({
    setup() {
      const from = useFetched(load);
      // Nothing is fetched until the button is tapped, so the waiting state can be seen first.
      return () => [
        h('button', { onClick: () => from.fetch() }, 'ask'),
        h(Loaded, { from, emptyText: '暂无课程' }, { default: () => 'rows' }),
      ];
    },
  });
  await expect.element(page.getByRole('status')).toHaveTextContent('加载中');
  await page.getByText('ask').click();
  // Has to be queued before the tap that tries again. The answer is good but has no rows, so the
  // empty text shows instead of the content.
  load.mockResolvedValueOnce({ ok: true, status: 200, message: '', result: [] });
  await page.getByText('加载失败，点击重试').click();
  await expect.element(page.getByText('暂无课程')).toBeVisible();
});
