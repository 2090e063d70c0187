/*
 * Plays through the shopping cart in a browser: choosing, summing up, changing numbers, ordering
 * and clearing what is sold out. The helper puts lines into the cart of the demo child before the
 * page starts, and gives back a counter of the updates sent. The tests then compare three things
 * that can drift apart: what the page shows, what was sent, and what the demo world holds.
 * Disturbances of single calls stand until they are replaced or calmed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import type { CartLine } from '#shell/lib/api/order';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

/**
 * A line that can be ordered, as shoppingCartType 1 says; other types are listed as sold out. The
 * tests override only what matters to them.
 */
const line = (id: number, goodsName: string, more: Partial<CartLine> = {}): CartLine => ({
  id,
  shoppingCartType: 1,
  specificationId: 5010,
  goodsName,
  specificationName: '24色',
  description: '',
  coverImgUrl: '',
  stock: 20,
  price: 8.9,
  originalPrice: 29.9,
  presentPrice: 8.9,
  expressPrice: 10,
  coins: 0,
  goodsNumber: 1,
  ...more,
});
const button = (name: string) => page.getByRole('button', { name });
const choice = (name: string) => page.getByRole('checkbox', { name });
const goods = (text: string) => page.getByRole('article').filter({ hasText: text });
const total = () => page.getByText('已选商品总计:');
const top = () => pages.stack.at(-1);

/**
 * Waits for the first article, so at least one line is needed. The result is a function, since
 * updates are to be counted at the time of asking.
 */
async function open(...lines: CartLine[]) {
  const sent = useDemoServer({ loggedIn: true });
  world.children[0].cart = lines;
  app = await start('/pages/shopping-cart/ShoppingCart');
  await expect.element(page.getByRole('article').first()).toBeVisible();
  return () => sent.filter((call) => call.includes('ShoppingCard/update')).length;
}

test('what is chosen is summed up exactly and ordered', async () => {
  await open(
    line(1, '水彩笔', { price: 0.1, goodsNumber: 3 }),
    line(2, '风筝', { price: 0.2, coins: 5, stock: 10 }),
    line(3, '水杯', { shoppingCartType: 2 }),
  );
  await expect.element(total()).toHaveTextContent('¥0.00');
  await expect.element(goods('风筝')).toHaveTextContent('仅剩10件');
  await choice('水彩笔').click();
  // Plain floating point would make 3 × 0.1 into 0.30000000000000004; the end of the pattern
  // demands an exact 0.3.
  await expect.element(total()).toHaveTextContent(/¥0\.3$/);
  await choice('风筝').click();
  await expect.element(total()).toHaveTextContent('5币+¥0.5');
  // Both lines on sale are chosen by now. The cup is of type 2 and does not count towards "all".
  await expect.element(choice('全选')).toBeChecked();
  await button('去下单').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/OrderConfirm'));
  const lines: CartLine[] = JSON.parse(top()?.query.text('dataList') ?? '');
  // The order gets 29.9 as the price, the originalPrice of these lines, and not the 0.1 and 0.2
  // that the cart summed up.
  expect(lines.map(({ id, price, goodsNumber }) => [id, price, goodsNumber])).toEqual([
    [1, 29.9, 3],
    [2, 29.9, 1],
  ]);
  expect(top()?.query.text('isCart')).toBe('1');

  // Emptied while the order page is on top: coming back has to read the cart again to notice.
  world.children[0].cart = [];
  await pages.settled();
  await pages.back();
  await expect.element(page.getByText('购物车里空空如也')).toBeVisible();
});

test('each tap on "+" counts; the last piece goes after a question', async () => {
  const updates = await open(line(1, '水彩笔'), line(2, '风筝', { stock: 1 }));
  await choice('水彩笔').click();
  // Clicks on the element itself run one right after the other, so the second comes before the
  // server has answered the first. A click through the locator would wait in between.
  const more = goods('水彩笔').getByRole('button', { name: '增加' }).element() as HTMLElement;
  more.click();
  more.click();
  // Three pieces at 8.9 each.
  await expect.element(total()).toHaveTextContent('¥26.7');
  await goods('风筝').getByRole('button', { name: '增加' }).click(); // there is but one

  const less = goods('水彩笔').getByRole('button', { name: '减少' }).element() as HTMLElement;
  less.click();
  less.click();
  await expect.element(total()).toHaveTextContent('¥8.9');
  // One piece is left, so this tap would bring the number to 0 and asks first.
  less.click();
  await button('取消').click();
  // Two up and two down. Neither the tap on the line with a stock of 1 nor the cancelled removal
  // sends anything.
  expect(updates()).toBe(4);
  // The old dialog has to be gone, or the next "确定" could meet the wrong one.
  await vi.waitFor(() => expect(page.getByRole('dialog').elements()).toEqual([]));
  less.click();
  await button('确定').click();
  await expect.element(goods('水彩笔')).not.toBeInTheDocument();
  await expect.element(total()).toHaveTextContent('¥0.00');
  expect(world.children[0].cart).toHaveLength(1);
});

test('after a lost answer the cart shows how many pieces the server counts', async () => {
  await open(line(1, '水彩笔'));
  await choice('水彩笔').click();
  // The change is made but its answer is lost, so the page reads the cart again and finds two
  // pieces: 2 × 8.9 = 17.8.
  disturb('order.updateShoppingCart', { lost: true });
  await goods('水彩笔').getByRole('button', { name: '增加' }).click();
  await expect.element(total()).toHaveTextContent('¥17.8');

  // As long as that is not known, nothing is ordered.
  disturb('order.getShoppingCardList', { offline: true });
  // Now the update is lost and the cart can't be read either: the server counts three pieces while
  // the page still shows two.
  await goods('水彩笔').getByRole('button', { name: '增加' }).click();
  await expect.element(button('加载失败，点击重试')).toBeVisible();
  await button('去下单').click();
  calm();
  await expect.element(total()).toHaveTextContent('¥17.8');
  await vi.waitFor(() => expect(button('去下单').element()).not.toHaveClass('van-button--loading'));
  expect(top()?.path).toBe('/pages/shopping-cart/ShoppingCart');
  // Once the cart can be read again, the order takes all three pieces along, also the one whose
  // answer was lost.
  await button('去下单').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/OrderConfirm'));
  expect(JSON.parse(top()?.query.text('dataList') ?? '')).toMatchObject([{ goodsNumber: 3 }]);
});

// Each row is one too many: 21 pieces with 20 in stock, or 369 coins with a balance of 368. With
// too few pieces the line stays chosen; with too few coins it is no longer chosen after the
// dialog.
test.each([
  { more: { goodsNumber: 21 }, says: '部分已选商品库存不足，请重新确认您本次的购物清单', keeps: true },
  { more: { coins: 369 }, says: '您的星芽币余额不足(余额368)，请重新确认您本次的购物清单', keeps: false },
])('what can not be ordered is told: $says', async ({ more, says, keeps }) => {
  await open(line(1, '水彩笔', more));
  await choice('全选').click();
  await button('去下单').click();
  await expect.element(page.getByText(says)).toBeVisible();
  if (!keeps) await button('确定').click();
  await vi.waitFor(() => expect(choice('水彩笔').element().ariaChecked).toBe(String(keeps)));
  expect(top()?.path).toBe('/pages/shopping-cart/ShoppingCart');
});

test('what is sold out says so, and goes together', async () => {
  // Types 2 and 0 both count as sold out, and one tap clears them together.
  await open(line(1, '水杯', { shoppingCartType: 2 }), line(2, '闪卡', { shoppingCartType: 0 }));
  await page.getByText('水杯').click();
  await expect.element(page.getByText('商品已售罄', { exact: true })).toBeVisible();
  await pages.settled();
  await pages.back();
  disturb('order.clearShoppingCart', { refuse: '请稍后再试' });
  await button('清空所有失效商品').click();
  await expect.element(page.getByText('请稍后再试')).toBeVisible();
  calm();
  await button('清空所有失效商品').click();
  await expect.element(page.getByText('已清空所有失效商品')).toBeVisible();
  expect(page.getByRole('article').elements()).toEqual([]);
});
