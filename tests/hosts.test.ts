/*
 * Checks what surrounds a lesson: how it is opened, what it reports to the server and where the
 * app stands afterwards. The lessons themselves are played by `touch`, which is given the names to
 * touch in order. Requests are collected from before the lesson starts and counted once its result
 * or the page after it shows.
 */
import type { Page } from 'playwright';
import { test } from 'vitest';
import { at, expect, openApp, requestsTo, turnedPhone } from './journey.ts';
import { touch } from './player.ts';

const busy = { timeout: 300_000 }; // all tests share the processor
const size = turnedPhone;

/** Shows a page that plays a lesson, with the address that the page before it gives. */
async function openLesson(page: Page, host: string, lesson: object) {
  // The script below reads the stored login and moves the app by its hash, so the app has to have
  // arrived on its base page first.
  await expect(page).toHaveURL(at('/pages/base/base'));
  await page.evaluate(
    (url) => {
      // Stored values are wrapped as `{ data }`. With nothing stored, parsing the empty text
      // throws and the journey fails here.
      const { accessToken } = JSON.parse(localStorage.getItem('device.tokenInfo') ?? '').data;
      // The lesson's address is encoded as a whole, so its own "&" can't split the outer query:
      // the token goes to the lesson, `keepLandscape` to the page around it.
      const query = new URLSearchParams({ url: `${url}&token=${accessToken}`, keepLandscape: '1' });
      location.hash = `#/pages/webview/WebviewApp?${query}`;
    },
    `${host}?${new URLSearchParams({ ...lesson })}`,
  );
}

test('an island lesson brings stars, and the next one waits in the list', busy, async () => {
  const page = await openApp({ login: 'valid', size });
  // Collects only what is sent from now on, so it has to stand before the lesson.
  const reports = requestsTo(page, 'finish/activity');
  const button = (name: string) => page.getByRole('button', { name });
  await page.getByText('课程', { exact: true }).last().click();
  await page.getByText('星芽岛探险').filter({ visible: true }).last().click();
  for (const name of ['下一步', '下一步', 'OK']) await button(name).click();
  await button('space abc song').click();
  await touch(page, 'A card', 'E card', 'I card', 'toolbarIconExit');

  await expect(page.getByText('本次奖励:')).toContainText('+5');
  await expect(page.locator('.lit')).toHaveCount(3);
  expect(page.url()).not.toContain('token');
  await button('点击继续').click();
  await expect(button('space abc song').locator('.stars img')).toHaveCount(3);
  expect(reports).toHaveLength(1);
});

test('a lesson of a course pack begins with a film and is reported once', busy, async () => {
  const page = await openApp({ login: 'valid', size });
  const reports = requestsTo(page, 'CoursePackage/save');
  // The leading slash drops the path and hash of the current page and keeps its origin, whose port
  // differs from run to run.
  const answer = await page.request.get(new URL('/api/xy/CoursePackage?packageId=1', page.url()).href);
  const [{ unitId, unitLinks }] = (await answer.json()).result.units;
  const [{ unitLinkId, applications }] = unitLinks;
  // The ids come after the spread and win over fields of the same name in the application.
  await openLesson(page, 'coursePack.html', { ...applications[0], packageId: 1, unitId, unitLinkId });
  await touch(page, 'A card', 'E card', 'I card', 'toolbarIconExit');
  // Being back on the base page shows that the lesson has closed; only then is the count of
  // reports meaningful.
  await expect(page).toHaveURL(at('/pages/base/base'));
  expect(reports).toHaveLength(1);
});

test('a parent opens a picture book, the child reads it to its end, and its page is back', busy, async () => {
  const page = await openApp({ login: 'valid', size });
  await page.getByText('拓展', { exact: true }).last().click();
  await page.getByRole('article').filter({ hasText: 'My Little Cat' }).click();
  await page.getByRole('button', { name: '播放', exact: true }).click();
  // Five touches turn the pages, and the sixth leaves the book.
  await touch(page, ...Array(5).fill('litNextBtn'), 'toolbarIconExit');
  await expect(page).toHaveURL(/book-detail\/index\?specificationId=106&endTime=/);
  await expect(page.getByRole('heading', { name: 'My Little Cat' })).toBeVisible();
});
