/*
 * Drives the address list and the address form, both on their own and as a step of an order.
 * Outcomes are read from the screen, the page stack and the addresses of the first child in the
 * demo `world`. The order tests begin on an order page whose query carries the goods, and check
 * that choosing, writing or editing an address leads back there with the right one shown. The
 * others cover the default, removal, checks of the form and lost connections.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
// Waits for running page changes before the app is unmounted.
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string | RegExp) => page.getByRole('button', { name });
const placeholders = {
  收货人: '请填写收货人姓名',
  手机号码: '请填写收货人手机号',
  所在地区: '城市、区域',
  详细地址: '街道、楼牌号等',
};
const field = (name: keyof typeof placeholders) => page.getByPlaceholder(placeholders[name]);
const card = (text: string) => page.getByRole('article').filter({ hasText: text });
const top = () => pages.stack.at(-1)?.path;
const kite = { specificationId: 5070, goodsName: '风筝', price: 49.9, presentPrice: 26.9, goodsNumber: 1 };
/**
 * The goods travel as JSON inside a query, so quotes, commas and the name must be encoded. `as
 * const` keeps the type of the path, which a plain string would lose.
 */
const order = `/pages/order/OrderConfirm?dataList=${encodeURIComponent(JSON.stringify([kite]))}` as const;

/**
 * Expects the form to be open. `place` lists the picks from the outermost level inwards, and their
 * number varies: four for 城口县, three for 徐汇区.
 */
async function fill(name: string, phone: string, place: string[], address: string) {
  await field('收货人').fill(name);
  await field('手机号码').fill(phone);
  await field('所在地区').click();
  // The same name can occur on several levels, as 重庆市 does three times. `checked: false` skips the
  // entries already chosen, so each round hits the next level.
  for (const name of place)
    await page.getByRole('menuitemradio', { name, exact: true, checked: false }).click();
  await field('详细地址').fill(address);
}

test('keeps the addresses: default, removal, and a card that is only looked at', async () => {
  useDemoServer({ loggedIn: true });
  const [child] = world.children;
  app = await start('/pages/address/AddressList');
  await card('林先生').getByRole('button', { name: '设为默认地址' }).click();
  await expect.element(page.getByText('设置默认地址成功!')).toBeVisible();
  // The default moves from the first address to the second, so there is still exactly one.
  expect(child.addresses.map(({ isDefault }) => isDefault)).toEqual([false, true]);
  // No order has asked for an address here, so a tap on the card must not lead away.
  await page.getByText('林先生').click();
  expect(top()).toBe('/pages/address/AddressList');

  // A refused removal has to leave the card in place, as the loop below removes the same one
  // again.
  disturb('order.deleteAddress', { refuse: '地址正在使用' });
  await card('林先生').getByRole('button', { name: '删除' }).click();
  await button('确定').click();
  await expect.element(page.getByText('地址正在使用')).toBeVisible();
  calm();
  for (const name of ['林先生', '林女士']) {
    // The question of the round before must be gone, or its button could be taken for the new one.
    await vi.waitFor(() => expect(page.getByRole('dialog').elements()).toEqual([]));
    await card(name).getByRole('button', { name: '删除' }).click();
    await button('确定').click();
    await expect.element(card(name)).not.toBeInTheDocument();
  }
  await expect.element(page.getByText('暂无地址')).toBeVisible();
});

test('what was typed survives a lost connection, and what is wrong is named', async () => {
  useDemoServer({ loggedIn: true });
  const [child] = world.children;
  app = await start('/pages/address/AddressList');
  await button('+新建地址').click();
  await expect.element(page.getByRole('heading', { name: '新建收货地址' })).toBeVisible();
  const save = button('保存地址');
  // Each pair holds the tip that saving brings up now and the step that cures that one fault, so
  // the next round reaches the next check. '山路' has 2 characters and fails the minimum of 5;
  // '山路5号楼101' has 8.
  for (const [tip, then] of [
    ['请输入收货人姓名', () => field('收货人').fill('王小明')],
    ['手机格式错误', () => field('手机号码').fill('13900000009')],
    [
      '请先选择所在地区',
      () => fill('王小明', '13900000009', ['重庆市', '重庆市', '重庆市', '城口县'], '山路'),
    ],
    ['请输入正确的详细地址(至少5位)', () => field('详细地址').fill('山路5号楼101')],
  ] as const) {
    await save.click();
    await expect.element(page.getByRole('dialog')).toHaveTextContent(tip);
    await button('确定').click();
    // The dialog has to close before the form behind it is used again.
    await vi.waitFor(() => expect(page.getByRole('dialog').elements()).toEqual([]));
    await then();
  }
  disturb('order.saveAddress', { offline: true });
  await save.click();
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  // The form keeps its values after a failed save, so the second save needs no typing.
  await expect.element(field('详细地址')).toHaveValue('山路5号楼101');
  calm();
  await save.click();
  await vi.waitFor(() => expect(top()).toBe('/pages/address/AddressList'));
  await expect.element(card('王小明')).toBeVisible();
  // The new address is the last one. Of the picks 重庆市, 重庆市, 重庆市, 城口县 the final one becomes the
  // region.
  expect(child.addresses.at(-1)).toMatchObject({ city: '重庆市', region: '城口县' });
});

test('an address written for an order is the one that it shows', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(order);
  await page.getByText('林女士').click();
  await button('+新建地址').click();
  await fill('王小明', '13900000009', ['上海市', '上海市', '徐汇区'], '山路5号楼101');
  await button('保存地址').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/order/OrderConfirm'));
  await expect.element(page.getByText('山路5号楼101')).toBeVisible();
  // Neither the list nor the form may stay behind: both were opened in place of another page, and
  // the order is alone on the stack again.
  expect(pages.stack).toHaveLength(1);
});

test('the way back from the addresses leads to the order, with the address that it showed', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(order);
  await page.getByText('林女士').click();
  await page.getByText('林先生').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/order/OrderConfirm'));
  // The order can be on top while the change of pages is still running. The next tap waits until
  // that is over.
  await pages.settled();
  await page.getByText('林先生').click();
  // Opens the other address without choosing it, so the order must go on showing 林先生.
  await card('林女士').getByRole('button', { name: '编辑' }).click();
  await expect.element(field('收货人')).toHaveValue('林女士');
  // Pages opened for an order replace one another and leave nothing below them to return to. Going
  // back must still lead from the form to the list, and from there to the order.
  for (const path of ['/pages/address/AddressList', '/pages/order/OrderConfirm']) {
    await pages.settled();
    await pages.back();
    await vi.waitFor(() => expect(top()).toBe(path));
  }
  await expect.element(page.getByText('林先生')).toBeVisible();
});

test('after a lost connection a tap shows the addresses, and the one that is edited', async () => {
  useDemoServer({ loggedIn: true });
  // Both pages depend on the same call: the form also finds its address, here number 2, in the
  // answer to it.
  for (const path of ['/pages/address/AddressList', '/pages/address/AddressEdit?id=2'] as const) {
    disturb('order.getAddressList', { offline: true });
    // The hook after the test unmounts just the last app, so the one of the first round has to go
    // here.
    app?.unmount();
    app = await start(path);
    await expect.element(button('加载失败，点击重试')).toBeVisible();
    calm();
    await button('加载失败，点击重试').click();
    await expect.element(button(/\+新建地址|保存地址/)).toBeVisible();
  }
  await expect.element(field('收货人')).toHaveValue('林先生');
});
