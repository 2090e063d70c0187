/*
 * Follows one new family through a single long test, from registering to logging out. Its steps
 * build on each other: the registered child buys a course and learns from it, then spends coins on
 * a puzzle, and the records at the end must show both. register, buyCourse and orderPuzzle each
 * take over one stretch and leave the page where the next step goes on. Their order therefore
 * cannot be changed freely.
 */
import type { Page } from 'playwright';
import { test } from 'vitest';
import { account } from '../demo/account.ts';
import { at, expect, openApp, phone, pressBack, requestsTo, turnedPhone } from './journey.ts';
import { touch } from './player.ts';

const mobile = '13900000021';
const orders = at('/pages/order/MyOrder');

const toolsFor = (page: Page) => ({
  field: (name: string) => page.getByRole('textbox', { name }),
  // exact counts only for strings; a RegExp such as /^姓名/ serves where the label goes on with a
  // changing value. last() settles it when several buttons share a name, which Playwright would
  // otherwise refuse to click.
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last(),
  // Hidden matches are dropped before last() picks, or a hidden one could be picked and never
  // become visible.
  shown: (text: string) => expect(page.getByText(text).filter({ visible: true }).last()).toBeVisible(),
  tab: (name: string) => page.getByText(name, { exact: true }).last().click(),
});

async function register(page: Page) {
  const { field, button } = toolsFor(page);
  await button('立即登录').click();
  await page.getByRole('checkbox').click({ position: { x: 9, y: 9 } }); // beside the links
  await field('请输入手机号').fill(mobile);
  await button('获取验证码').click();
  await expect(button(/后重新获取/)).toBeDisabled();
  await field('请输入短信验证码').fill(account.code);
  await button('验证登录').click();
  await button('没有学员账号？').click();
  await field('请输入新密码').fill('first123');
  await field('请再次输入新密码').fill('first123');
  await button('保存密码').click();
  await field('请输入宝贝的英文名（必填）').fill('tom');
  await button('完成注册').click();
}

/** Buys a course on the page of a payment service, which opens beside the app. */
async function buyCourse(page: Page) {
  const { button, shown } = toolsFor(page);
  await button('购买课程').click();
  // The wait for the new page starts before the click, as a page that opened sooner would be
  // missed.
  const [shop] = await Promise.all([page.context().waitForEvent('page'), button(/微信支付/).click()]);
  await shop.getByRole('button', { name: '确认支付' }).click();
  await expect(shop.getByText('请回到星芽乐园查看订单。')).toBeVisible();
  await shop.close();
  // Nothing is pressed in the app after the shop closes; it has to find its own way to the orders.
  await expect(page).toHaveURL(orders);
  await shown('已完成');
}

/** Orders a thing that costs coins, and comes by post. */
async function orderPuzzle(page: Page) {
  const { field, button, shown } = toolsFor(page);
  await button(/^星芽商城/).click();
  await page.getByRole('button', { name: '字母拼图' }).first().click();
  await button('立即兑换').click();
  await button('立即兑换/购买').click();
  await page.getByText('请填写收货地址').click();
  await field('收货人').fill('王女士');
  await field('手机号码').fill(mobile);
  await field('所在地区').click();
  // One level after another: the cities can be chosen only once the province is, and the districts
  // only after the city.
  for (const name of ['浙江省', '杭州市', '西湖区']) await page.getByRole('menuitemradio', { name }).click();
  await field('详细地址').fill('青竹路20号2单元302室');
  await button('保存地址').click();
  await shown('青竹路20号2单元302室');
  await shown('180币');
  await button('去支付').click();
}

/** Page by page. */
async function backToTabs(page: Page) {
  // The address is read anew after each step back, and the loop ends at the tabs. If the page is
  // there already, nothing is pressed.
  for (let url = page.url(); !at('/pages/base/base').test(url); url = page.url()) {
    await pressBack(page);
    // Without this wait the loop could read the old address again and press back once too often.
    await expect(page).not.toHaveURL(url);
  }
}

test('a new family registers, buys, learns, looks back and leaves', { timeout: 300_000 }, async () => {
  const page = await openApp();
  const { field, button, shown, tab } = toolsFor(page);
  await register(page);
  await page.getByText('领取任务').click();
  await button('基本信息').click();
  await button(/^姓名/).click();
  await field('更改姓名').fill('王小明');
  await button('确认').click();
  await expect(button(/^姓名/)).toContainText('王小明');
  await pressBack(page);

  await tab('课程');
  await tab('口语表达');
  await tab('晴帆谷口语课 A');
  await buyCourse(page);
  await pressBack(page);
  await page.setViewportSize(turnedPhone);
  // Listening begins before the lesson is opened, so no report can slip by.
  const reports = requestsTo(page, 'CoursePackage/save');
  await button('开始学习').click();
  await button(/Hello!/).click();
  await button(/Watch/).click();
  const lesson = page.locator('iframe[name="webview"]');
  await touch(page, 'A card', 'E card', 'I card', 'toolbarIconExit');
  // The lesson must be seen to go first, since toBeVisible alone would be content with the one
  // just finished.
  await expect(lesson).toBeHidden();
  await expect(lesson).toBeVisible(); // the next one follows by itself
  expect(reports).toHaveLength(1);
  // Each press climbs one level: from the lesson to the list with Watch, then to the one with
  // Hello!, then to the course.
  await pressBack(page);
  await expect(button(/^Watch/)).toBeVisible();
  await pressBack(page);
  await expect(button(/^Hello!/)).toBeVisible();
  await pressBack(page);
  await expect(page).toHaveURL(at('/pages/class-detail/class-detail'));
  await page.setViewportSize(phone);
  await pressBack(page);

  await tab('我的');
  await orderPuzzle(page);
  await shown('已提交成功');
  // Leaves the payment without paying. The order has to survive as 待付款 and be payable from its
  // details.
  await pressBack(page);
  await button('确定').click();
  await shown('待付款');
  await button('订单详情').click();
  await button('去支付').click();
  await button('支付星芽币').click();
  await button('确定').click();
  await shown('待发货');
  await page.getByText('待收货').last().click();
  await shown('配送中');
  await button('订单详情').click();
  await button('查看物流').click();
  await shown('快件正在派送中');

  await backToTabs(page);
  await button('星芽币记录').click();
  await tab('支出');
  // The same 180 coins that the order showed as its price.
  await shown('- 180');
  await pressBack(page);
  await button('查看更多记录').click();
  await expect(page).toHaveURL(at('/pages/personal/viewed-record/viewed-record'));
  await shown('晴帆谷口语课 A');
  await pressBack(page);
  await button('系统设置').click();
  await button(/^通知管理/).click();
  // The browser's own question cannot be answered through the page, so the permission is granted
  // before the switch is touched.
  await page.context().grantPermissions(['notifications']);
  await page.getByRole('switch', { name: '订单提醒' }).click();
  await shown('订单提醒已打开');
  await pressBack(page);
  await button('退出登录').click();
  await expect(button('立即登录')).toBeVisible();
});
