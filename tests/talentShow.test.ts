/*
 * Follows one child from signing up, through publishing a film with a cropped cover, to voting in
 * the selection. The order matters: the publishing page is reached through the group signed up
 * for, and the vote is checked against the count read before it.
 */
import type { Locator, Page } from 'playwright';
import { test } from 'vitest';
import { at, expect, openApp, pressBack } from './journey.ts';

const activity = '/pages/activity';
/**
 * Without `exact`, a name matches any part of a label: 点赞 would also find 点赞数, and a click on two
 * matches fails.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function pick(page: Page, control: Locator, file: string) {
  // The wait is set up before the click, so the chooser can't open unnoticed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), control.click()]);
  await chooser.setFiles(`demo/clips/${file}`);
}

test('a child signs up for the talent show, publishes a film and votes for another child', async () => {
  const home = `${activity}/activity-homepage-star/activity-homepage-star`;
  const page = await openApp({ login: 'valid', at: home });
  await button(page, '我要报名').click();
  await page.getByRole('radio', { name: '少儿组 7-12岁' }).click();
  await button(page, '提交报名').click();
  await expect(page.getByText('报名成功')).toBeVisible();
  await button(page, '确定').click();

  await page.getByText('参赛组别：少儿组（7-12岁）').click();
  await button(page, '去发布').click();
  await pick(page, page.getByRole('button', { name: '上传视频' }), 'cat.mp4');
  await pick(page, page.getByRole('button', { name: '上传封面' }), 'cat_t.jpg');
  await expect(page.locator('.vue-advanced-cropper__image')).toBeVisible();
  await button(page, '确定').click();
  await page.getByRole('textbox', { name: '作品介绍' }).fill('第一次登台，请多多支持！');
  await button(page, '发布').click();
  await expect(page.getByText('视频发布成功')).toBeVisible();
  await button(page, '确定').click();
  await expect(page).toHaveURL(at(`${activity}/my-release/my-release`));
  await expect(page.getByText('审核中...')).toBeVisible();

  await pressBack(page);
  await button(page, '作品选拔').click();
  // The bar after the number keeps NO.10 from matching.
  await page.getByRole('button', { name: 'NO.1｜' }).click();
  const votes = button(page, '点赞数');
  // Must be read before voting: a count of 7 has to become "7 + 1", so "8".
  const before = Number(await votes.textContent());
  await button(page, '点赞').click();
  await expect(page.getByText('点赞成功')).toBeVisible();
  await expect(votes).toHaveText(String(before + 1));
});
