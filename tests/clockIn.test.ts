/*
 * Follows one child through the daily reading: three sentences are recorded and scored, the reward
 * is collected, then the calendar and the mail are looked at. Recording is real, but its length is
 * made by moving the page's clock, which `hearMicrophone` prepares before the first sentence.
 */
import type { Page } from 'playwright';
import { test } from 'vitest';
import { at, expect, openApp, pressBack } from './journey.ts';

const busy = { timeout: 300_000 }; // all tests share the processor

const toolsFor = (page: Page) => ({
  // Several elements can bear the same name, and a click on more than one match fails; the last in
  // the document is taken.
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last(),
  shown: (text: string | RegExp) =>
    expect(page.getByText(text).filter({ visible: true }).last()).toBeVisible(),
});

/** Makes the clock one that can be moved on, so that nobody has to speak for so long. */
async function hearMicrophone(page: Page) {
  await page.clock.install();
  await page.evaluate(() => {
    const { start } = MediaRecorder.prototype;
    MediaRecorder.prototype.start = function () {
      start.call(this);
      // Marks the body while a recorder runs, so that the test can see from outside when recording
      // has begun.
      document.body.dataset.recording = '';
      this.addEventListener('stop', () => delete document.body.dataset.recording);
    };
  });
  return async () => {
    // Without this wait the clock could jump before the recorder starts, and the three seconds
    // would not count for the recording.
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
    await expect(page.getByLabel(`第${place}句，共3句`)).toBeVisible();
    await button('录音').click();
    await speak();
    await button('停止').click();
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
