/*
 * Plays a child that performs: it reads aloud, publishes and dubs films, and enters a talent show.
 * Every test starts logged in, on the page where its story begins. Recording goes through
 * hearMicrophone, which is called once after opening the page and returns a function that stands
 * for speaking. Films and pictures go in through choose, which answers the file dialog.
 */
import type { Page } from 'playwright';
import { test } from 'vitest';
import { at, expect, openApp, phone, pressBack, turnedPhone } from './journey.ts';

const busy = { timeout: 300_000 }; // all tests share the processor
/**
 * Relative paths, resolved against the directory in which the tests are started.
 */
const film = 'demo/clips/cat.mp4';
const photo = 'shell/static/shareImage.png';

const toolsFor = (page: Page) => ({
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last(),
  shown: (text: string | RegExp) =>
    expect(page.getByText(text).filter({ visible: true }).last()).toBeVisible(),
  async choose(name: string | RegExp, file: string) {
    // The wait is started but not awaited before the click: awaiting it here would block forever,
    // and starting it later could miss the dialog.
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name }).last().click();
    await (await chooser).setFiles(file);
  },
});

/** Makes the clock one that can be moved on, so that nobody has to speak for so long. */
async function hearMicrophone(page: Page) {
  await page.clock.install();
  // The change lives in the loaded document. Moving between pages inside the app keeps it, while a
  // reload would lose it.
  await page.evaluate(() => {
    const { start } = MediaRecorder.prototype;
    MediaRecorder.prototype.start = function () {
      start.call(this);
      // Set after the real start, so a start that throws leaves no mark. The stop event removes
      // it, which makes the mark fit for the next recording.
      document.body.dataset.recording = '';
      this.addEventListener('stop', () => delete document.body.dataset.recording);
    };
  });
  return async () => {
    // If the clock jumped before the recorder ran, the three seconds would pass without being
    // recorded.
    await expect(page.locator('body[data-recording]')).toBeAttached();
    await page.clock.fastForward(3000);
  };
}

test('a child reads the sentences of the day, and looks at its calendar and mail', busy, async () => {
  const page = await openApp({ login: 'valid', at: '/pages/base/base?target=4' });
  const { button, shown } = toolsFor(page);
  const speak = await hearMicrophone(page);
  await button(/^今天/).click();
  await button('确定').click();
  for (const place of [1, 2, 3]) {
    // Nothing is pressed to go on: confirming the score brings the next sentence, and this label,
    // such as 第2句，共3句, shows that it has come.
    await expect(page.getByLabel(`第${place}句，共3句`)).toBeVisible();
    await button('录音').click();
    await speak();
    await button('停止').click();
    // Looked up inside the dialog, so that no other 确定 on the page can be hit.
    await page.getByRole('dialog', { name: '得分' }).getByRole('button', { name: '确定' }).click();
  }
  await button('完成打卡').click();
  await button('领取5个星芽币').click();
  await shown('星芽币领取成功');
  await button('关闭').click();
  await button('打卡记录').click();
  await button(/^今日已打卡/).click();
  await shown(/学习打卡的第8天/);
  await pressBack(page);
  await expect(page).toHaveURL(at('/pages/personal/clock-record/clock-record'));
  await pressBack(page);
  await button('站内信').click();
  await page.getByRole('tab', { name: '动态' }).click();
  await button(/你读得真好听！/).click();
  await expect(page.getByRole('dialog', { name: '评论' })).toBeVisible();
});

test('a child publishes a show, comments on another, and dubs a picture book', busy, async () => {
  const page = await openApp({ login: 'valid', at: '/pages/student-show/homepage/homepage' });
  // Prepared long before the dubbing, which is fine because the pages in between are changed
  // without a reload.
  const speak = await hearMicrophone(page);
  const { button, shown, choose } = toolsFor(page);
  await page.getByText('我的一天 My Day').click();
  const first = (name: string) => page.getByRole('button', { name }).first(); // the next work lies below
  await first('评论').click();
  await button(/我想说/).click();
  await page.locator('.comment-bar input').fill('说得真好！');
  await button('发送').click();
  await shown('说得真好！');
  await page.getByRole('dialog', { name: '评论' }).getByRole('button', { name: '关闭' }).click();
  await first('分享').click();
  await page.getByText('生成分享图').click();
  await expect(page.getByAltText('分享图')).toBeVisible();
  await page.getByText('微信朋友圈').click();
  await shown(/^分享到朋友圈/);
  await button('确定').click();
  await pressBack(page);
  // The first press only closes the picture. Its end is awaited so that the second press leaves
  // the work itself.
  await expect(page.getByAltText('分享图')).toBeHidden();
  await pressBack(page);

  await button(/发布$/).click();
  await choose(/上传视频/, film);
  await page.getByPlaceholder(/作品标题/).fill('我会数数');
  await page.getByPlaceholder(/请介绍一下/).fill('从一数到十');
  // The same pattern as the button that led here, but now on the form, where it sends the work
  // off.
  await button(/发布$/).click();
  await button('我知道了').click();
  await shown('我会数数');

  await page.getByRole('tab', { name: 'duv' }).click();
  await page.getByText('小猫钓鱼').click();
  await first('配音').click();
  await expect(page).toHaveURL(at('/pages/dub/dub'));
  // Dubbing is done with the phone turned; it is turned back once the work is published.
  await page.setViewportSize(turnedPhone);
  await button('跳过').click();
  for (const place of [1, 2, 3]) {
    await shown(`${place}/3`);
    await button('开始录音').click();
    await speak();
    await button('结束录音').click();
    await page.getByRole('dialog', { name: '得分' }).getByRole('button', { name: '确定' }).click();
    // Unlike the daily sentences, dubbing has to be moved on by hand: 下一句 after the first and
    // second, 完成 after the third.
    await button(place < 3 ? '下一句' : '完成').click();
  }
  // One more score comes up after 完成, following the three for the single sentences.
  await page.getByRole('dialog', { name: '得分' }).getByRole('button', { name: '确定' }).click();
  await button('选择话题').click();
  await button('#趣味配音#').click();
  await button('确定').click();
  await button(/发布$/).click();
  await page.setViewportSize(phone);
  await expect(page).toHaveURL(at('/pages/student-show/my-release/my-release'));
  await page.getByRole('tab', { name: 'duv' }).click();
  // Counts matches in the document whether visible or not, and waits until there are exactly two.
  await expect(page.getByText('小猫钓鱼')).toHaveCount(2);
  await page.getByText('小猫钓鱼').first().click();
  await button(/人已发布同款/).click();
  await expect(page.getByText('林小禾')).toHaveCount(2);
});

test('a child signs up for the talent show, shows a film, and votes for another', busy, async () => {
  const page = await openApp({
    login: 'valid',
    at: '/pages/activity/activity-homepage-star/activity-homepage-star',
  });
  const { button, shown, choose } = toolsFor(page);
  await button('我要报名').click();
  await page.getByText('少儿组 7-12岁').click();
  await button('提交报名').click();
  await button('确定').click();
  await button(/参赛组别/).click();
  await button('去发布').click();
  await choose(/上传视频/, film);
  await choose(/上传封面/, photo);
  await button('确定').click();
  await page.getByLabel('作品介绍').fill('第一次登台，请多多支持！');
  // The film and the cover are both chosen by now. The exact name keeps 去发布 from matching.
  await button('发布').click();
  await button('确定').click();
  await shown('第一次登台，请多多支持！');

  await pressBack(page);
  await button('作品选拔').click();
  // The bar right after the 1 keeps places such as NO.10 from matching.
  await button(/^NO.1｜/).click();
  await button(/点赞$/).click();
  await expect(page.getByText('点赞成功')).toBeVisible();
});
