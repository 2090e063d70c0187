/*
 * Takes a child through two visits to the web learning app, one with a wrong pick along the way
 * and one in which requests fail. Both go through openCourse, which leaves the phone turned and
 * returns the web view. From there the HTML parts are found by role and text, while what an
 * activity draws itself is reached with touch. Requests to the result address are gathered from
 * the start, so that their number and bodies can be checked at the end.
 */
import type { Page } from 'playwright';
import { test } from 'vitest';
import { account } from '../demo/account.ts';
import { expect, openApp, phone, requestsTo, turnedPhone, webview } from './journey.ts';
import { offered, shownPage, touch } from './player.ts';

const busy = { timeout: 300_000 }; // all tests share the processor
const result = '/learn/lesson/result';

/** From the class tab into the web learning app, which greets the child with a certificate at the first time. */
async function openCourse(page: Page) {
  await page.getByText('课程', { exact: true }).last().click();
  await page.getByText('自然拼读启蒙').filter({ visible: true }).click();
  await page.setViewportSize(turnedPhone);
  const app = webview(page);
  // Playwright runs this handler whenever the text shows up during an action or a waiting check.
  // No step has to know when the certificate comes, and nothing fails if it stays away.
  await page.addLocatorHandler(app.getByText('You have successfully completed'), () =>
    app.getByRole('button', { name: '关闭' }).click(),
  );
  return app;
}

test('a child learns a lesson with a slip, sees what it has won, goes on and comes back', busy, async () => {
  const page = await openApp();
  const reports = requestsTo(page, result);
  await page.getByText('立即登录').click();
  await page.getByRole('tab', { name: '密码登录' }).click();
  await page.getByRole('textbox', { name: '请输入学员账号或手机号' }).fill(account.userName);
  await page.getByRole('textbox', { name: '请输入登录密码' }).fill(account.password);
  await page.getByRole('checkbox').click({ position: { x: 9, y: 9 } }); // beside the links
  await page.getByRole('button', { name: '验证登录' }).click();

  const app = await openCourse(page);
  const button = (name: string) => app.getByRole('button', { name });
  await button('选择课本').click();
  await button('课本2').click();
  await expect(app.getByRole('heading', { name: 'Unit 1 Under the Sea' })).toBeInViewport();
  await button('课本1').click();
  await button('My Name').click();
  await button('Homework').click();
  await button('Find the picture').click();

  // The slip: fish is checked first, then bird, and only after that is nextBtn touched.
  await touch(page, 'fish', 'yellowCheckBtn', 'bird', 'yellowCheckBtn', 'nextBtn');
  await touch(page, 'speaker', 'banana', 'yellowCheckBtn', 'nextBtn');
  await touch(page, 'speaker', 'shoe', 'yellowCheckBtn', 'finishBtn');
  await expect(app.getByText('+8')).toBeVisible();
  await expect(app.getByRole('row', { name: '我的 2' })).toBeVisible();
  await expect(app.getByText('恭喜你升级到8 级')).toBeVisible();
  await button('关闭').first().click();

  await button('下一题').click();
  await touch(page, 'exitBtn');
  // Waiting for greenPlayBtn makes sure that the question is up. Otherwise the next touch could
  // land on the same exitBtn as the one before.
  await offered(page, 'greenPlayBtn'); // asked whether it wants to leave, it could stay
  await touch(page, 'exitBtn');
  await expect(button('Choose the words')).toBeVisible();
  // The finished activity has reported once, and the one left midway adds nothing.
  expect(reports).toHaveLength(1);

  await button('返回').click();
  await button('返回星芽乐园').click();
  await button('确认').click();
  await page.setViewportSize(phone);
  await expect(page.getByText('自然拼读启蒙').filter({ visible: true })).toBeInViewport();
});

test('a child does not notice that its login runs out, and a lost answer costs nothing', busy, async () => {
  const page = await openApp({ login: 'valid' });
  const reports = requestsTo(page, result);
  const app = await openCourse(page);
  const button = (name: string) => app.getByRole('button', { name });
  await page.addLocatorHandler(app.getByText('恭喜你升级到'), () => button('关闭').first().click());
  const coins = app.locator('header').getByText(/^\d+$/);
  const before = Number(await coins.textContent());
  await button('My Name').click();
  await button('Practice').click();
  await button('Space abc song').click();
  await touch(page, 'A card');
  // Only the digits change: access.abc.1234 becomes access.abc.1. It happens in the middle of the
  // activity, so its result is the first to meet the outdated login.
  await shownPage(page).evaluate(() => {
    for (const [key, value] of Object.entries(localStorage))
      localStorage.setItem(key, value.replace(/access\.(\w+)\.\d+/, 'access.$1.1'));
  });
  await touch(page, 'B card', 'C card');
  let answers = 0;
  await page.route(`**${result}`, async (route) => {
    const response = await route.fetch();
    // The server has already handled the request here; abort only keeps the answer from the app. A
    // refusal is not ok, so it passes without being counted: refused leaves answers at 0, the next
    // makes it 1 and is lost, the third makes it 2 and arrives.
    if (response.ok() && ++answers === 1) await route.abort();
    else await route.fulfill({ response });
  });
  await touch(page, 'toolbarIconExit');
  await expect(app.getByText('糟糕~网络好像出错了')).toBeVisible();
  await button('刷新').click();
  await expect(button('Space abc song 已完成')).toBeVisible();
  const [refused, lost, counted] = reports.map((report) => report.postData());
  // Each repeat must carry the same body as the first try.
  expect([refused, lost]).toEqual([counted, counted]);
  expect(reports).toHaveLength(3);
  await button('返回').click();
  // Two requests were accepted, yet the coins rise once: 50 would become 60, not 70.
  await expect(coins).toHaveText(String(before + 10));
});
