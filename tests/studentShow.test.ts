/*
 * Plays two journeys through the app in a browser, both starting logged in. Each publishes a work,
 * lands on the list at `ownWorks` and goes on to what others see of the show. The steps build on
 * one another, so a failed one ends its journey.
 */
import type { Page } from 'playwright';
import { test } from 'vitest';
import { at, expect, openApp, pressBack, turnedPhone } from './journey.ts';

const busy = { timeout: 300_000 }; // all tests share the processor
const ownWorks = at('/pages/student-show/my-release/my-release');
/**
 * Playwright refuses to click when several elements match; `last()` takes the latest in document
 * order, so an earlier button whose name also contains the text doesn't stop the test.
 */
const buttonOf = (page: Page) => (name: string | RegExp) => page.getByRole('button', { name }).last();

test('a child publishes a film, watches those of others, and says something', busy, async () => {
  const page = await openApp({ login: 'valid', at: '/pages/student-show/homepage/homepage' });
  const button = buttonOf(page);
  await button('发布').click();
  // Not awaited yet: the listener must stand before the click, or the event could pass unheard.
  const chooser = page.waitForEvent('filechooser');
  await button('上传视频').click();
  await (await chooser).setFiles('demo/clips/hello.mp4');
  await page.getByPlaceholder('请填写你的作品标题').fill('大家好');
  await page.getByPlaceholder('请介绍一下你的作品吧').fill('我是小禾');
  await button(/^发布/).click();
  await button('我知道了').click();
  await expect(page).toHaveURL(ownWorks);
  await expect(page.getByText('大家好')).toBeVisible();
  await pressBack(page);

  await page.getByText('我的一天 My Day').click();
  // Looked up anew at every use, so after the swipe it means the film that is no longer `inert`.
  const work = page.locator('.track > :not([inert])');
  await expect(work.getByText('@陈一诺')).toBeVisible();
  await work.getByRole('button', { name: '点赞' }).click();
  await page.mouse.move(180, 600);
  await page.mouse.down();
  // 400 pixels upwards in five moves of 80: a drag, not one jump.
  await page.mouse.move(180, 200, { steps: 5 });
  await page.mouse.up();
  await expect(work.getByText('@赵雨桐')).toBeVisible();
  await expect
    .poll(() => work.locator('video').evaluate((film: HTMLVideoElement) => film.currentTime))
    .toBeGreaterThan(0);

  await work.getByRole('button', { name: '评论' }).click();
  await button('我想说').click();
  await page.getByRole('textbox').last().fill('这只小狗真可爱');
  await button('发送').click();
  await expect(page.getByText('这只小狗真可爱')).toBeVisible();
  await button('关闭').click();
  await work.getByRole('button', { name: '分享' }).click();
  await button('生成分享图').click();
  await expect(page.getByAltText('分享图')).toBeVisible();
});

test('a child dubs a picture book, and stands in its ranking', busy, async () => {
  const page = await openApp({
    ...{ login: 'valid', size: turnedPhone, at: '/pages/student-show/choose-dub/choose-dub' },
  });
  const button = buttonOf(page);
  await button('下雨天').click();
  await button('跳过').click();
  // Three takes; the button after the last one differs, and leads on to the score.
  for (const next of ['下一句', '下一句', '完成']) {
    await button('开始录音').click();
    // The wait below counts from here, when recording is shown to run, not from the click.
    await expect(page.getByText('正在录音')).toBeVisible();
    await page.waitForTimeout(1500); // shorter takes don't count
    await button('结束录音').click();
    await button('确定').click();
    await button(next).click();
  }
  await button('确定').click(); // the score of the whole
  await button('选择话题').click();
  await button('#趣味配音#').click();
  await button('确定').click();
  await button('发布').click();
  await expect(page).toHaveURL(ownWorks);
  await page.getByRole('tab', { name: 'duv' }).click();
  await page.getByText('下雨天').click();
  await page.getByRole('button', { name: /人已发布同款/ }).click();
  await expect(page.getByText('121人参与')).toBeVisible();
  await expect(buttonOf(page)('林小禾')).toBeVisible();
});
