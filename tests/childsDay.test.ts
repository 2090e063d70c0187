/*
 * Plays a child's day in the learning app as three journeys: homework and reading aloud, care of
 * the pet, then news, gift and account. Each begins with `openLearning`, which logs in, opens the
 * app in its web view and returns finders bound to that frame. The demo server remembers what the
 * journeys do, so their order counts.
 */
import type { Page } from 'playwright';
import { test } from 'vitest';
import { account } from '../demo/account.ts';
import { expect, openApp, tablet, turnedPhone, webview } from './journey.ts';

const busy = { timeout: 300_000 }; // all tests share the processor
/**
 * A relative path, so the tests have to be started from the project's root.
 */
const photo = 'shell/static/shareImage.png';

/** Opens the web learning app, where news greets the child at the first time. */
async function openLearning(size: { width: number; height: number }) {
  const page = await openApp({ login: 'valid', size, at: '/pages/webview/WebviewApp?url=index.html' });
  const app = webview(page);
  // Playwright runs such a handler whenever the dialog is in the way of an action or a waiting
  // check, so the journeys needn't know when the greeting appears.
  await page.addLocatorHandler(app.getByRole('dialog').getByText('You have successfully'), () =>
    app.getByRole('button', { name: '关闭' }).click(),
  );
  // A new level can be announced after any reward. `first()` is needed because a click on a
  // locator that matches several buttons fails.
  await page.addLocatorHandler(app.getByText('恭喜你升级到'), () =>
    app.getByRole('button', { name: '关闭' }).first().click(),
  );
  // Strings must match the whole name, which keeps "确定" apart from longer names; for a regular
  // expression `exact` has no effect. Links below match on a part of their name.
  const button = (name: string | RegExp) => app.getByRole('button', { name, exact: true });
  const link = (name: string) => app.getByRole('link', { name });
  return { page, app, button, link };
}

/** Opens a screen to which no other one leads. */
const turnTo = (page: Page, path: string) =>
  page
    .locator('iframe[name="webview"]')
    .evaluate((frame: HTMLIFrameElement, hash) => void (frame.contentWindow!.location.hash = hash), path);

test('a child does its homework and reads aloud', busy, async () => {
  const { app, button, link } = await openLearning(turnedPhone);
  await link('任务').click();
  await app.getByRole('heading', { name: 'My Favourite Animal' }).click();
  await button('去完成').first().click();
  await button('开始答题').click();
  await app.getByPlaceholder('写答案...').fill('I like pandas.');
  // Fills the file input directly, so no file chooser of the system opens.
  await app.getByLabel('照片', { exact: true }).setInputFiles([photo]);
  // The browser is launched with a fake microphone that needs no permission, so the two taps yield
  // a real recording.
  await button('点击话筒，添加录音').click();
  await button('点击话筒，结束录音').click();
  // Waits until the photo has arrived in the form; submitting earlier could send the homework
  // without it.
  await expect(button('照片1')).toBeVisible();
  await button('提交').click();
  await button('确定').click();
  await expect(app.getByText('I like pandas.')).toBeVisible();
  await expect(app.getByText('I like rabbits.')).toBeVisible(); // a classmate's

  await link('地图').click();
  await button('每日朗读打卡').click();
  await button('点击话筒，开始录音').click();
  await button('点击话筒，结束录音').click();
  // The score appears only after the recording has been dealt with, and the reading is finished
  // after that.
  await expect(app.getByText('完整度')).toBeVisible();
  await button('完成打卡').click();
  await button('确定').click();
  await expect(app.getByText('+5')).toBeVisible();
  await app.getByRole('dialog').getByRole('button', { name: '关闭' }).click();
  await button('打卡日历').click();
  await expect(app.getByText('已连续打卡：6 天')).toBeVisible();
});

test('a child looks after its panda', busy, async () => {
  const { app, button } = await openLearning(tablet);
  await button('我的宠物').click();
  await button('改名').click();
  await app.getByPlaceholder('小伙伴的名字').fill('Daisy');
  await button('确定').click();
  await expect(button('Daisy')).toBeVisible();

  await button('装扮商店').click();
  await button('装扮2').click();
  await button('60 购买').click();
  // The button with the price opens a dialog, and only the one inside it buys, hence the search
  // within the dialog.
  await app.getByRole('dialog').getByRole('button', { name: '购买' }).click();
  await expect(app.getByText('购买成功~')).toBeVisible();

  await button('喂食').click();
  const satiety = app.getByRole('meter', { name: '饱食度' });
  // Checking the value before the meal gives the later check its meaning: one piece of food takes
  // it from 60 to 70. The locator looks the meter up anew each time.
  await expect(satiety).toHaveAttribute('aria-valuenow', '60');
  // `force` skips Playwright's checks that the element is steady and not covered by another.
  await app.getByAltText('食物1').dragTo(app.locator('.stand .box'), { force: true });
  await expect(satiety).toHaveAttribute('aria-valuenow', '70');
});

// The last one: nobody can log in as before after it.
test(
  'a child reads its news, pays for a gift, and changes its picture, phone and password',
  busy,
  async () => {
    const { page, app, button, link } = await openLearning(turnedPhone);
    await link('消息').click();
    await button('全部已读').click();
    await expect(button('全部已读')).toBeHidden();
    await button(/^点击查看/)
      .first()
      .click();
    await expect(app.getByRole('heading', { name: 'Good Morning Song' })).toBeVisible();

    await link('个人中心').click();
    await link('结课证书').click();
    await expect(app.getByText('1 / 2')).toBeVisible();
    await button('返回').click();
    await link('设置').click();
    await button('更换头像').click();
    await app.getByLabel('点击此处上传头像').setInputFiles(photo);
    await expect(app.locator('.cropper img').first()).toBeVisible();
    await button('确定').click();
    await expect(app.getByText('余额：')).toBeVisible();

    const number = '13900000008';
    await link('设置').click();
    await link('手机号码').click();
    // The form asks for the current password, so this part has to run before the password is
    // changed.
    await app.getByPlaceholder(/用于验证/).fill(account.password);
    await app.getByPlaceholder('请输入新的手机号码').fill(number);
    await button('获取验证码').click();
    await app.getByPlaceholder('请输入验证码').fill(account.code);
    await button('确定').click();
    await expect(app.getByText(number)).toBeVisible();

    await link('修改密码').click();
    await app.getByPlaceholder('请输入原密码').fill(account.password);
    await app.getByPlaceholder('请输入新密码').fill('panda88');
    await app.getByPlaceholder('再次输入新密码').fill('panda88');
    await button('确定').click();
    await expect(app.getByText('密码更改成功')).toBeVisible();

    await link('个人中心').click();
    // The pattern asks for a digit, so a label whose number is still missing doesn't match, and
    // `textContent` waits for the number.
    const balance = app.getByText(/余额：\d/);
    // Takes the first run of digits: "余额：250" gives 250. The balance is read rather than written
    // down here, because it depends on what was earned and spent before.
    const coins = Number(/\d+/.exec((await balance.textContent()) ?? ''));
    // Changes only the hash inside the frame, so the learning app moves to the screen without
    // loading again.
    await turnTo(page, '/exchangeGift');
    await app.getByPlaceholder('0').fill('100');
    await button('确定').click();
    await expect(app.getByText('-100')).toBeVisible();
    await button('返回').click();
    // The locator from above is resolved again on the page now shown; 250 coins before would have
    // to read 150 here.
    await expect(balance).toContainText(`余额：${coins - 100}`);
  },
);
