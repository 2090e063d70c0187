/*
 * Tries the ways into an account, by password, SMS code, WeChat and Apple, and also the guide, the
 * back key, addresses typed by hand and logins that have run out. Every test begins with openApp,
 * whose options set the page, screen and login to start from. The helpers only fill in forms;
 * ticking the agreement and submitting stay with the tests, because their order matters. Success
 * mostly shows in the address that the app ends up at.
 */
import { devices, type Page } from 'playwright';
import { test } from 'vitest';
import { account } from '../demo/account.ts';
import { answersTo, at, expect, openApp, pressBack, tablet } from './journey.ts';

const home = at('/pages/base/base');
/**
 * A plain path, unlike home, because it is also handed to openApp and extended with a query. The
 * checks wrap it in at().
 */
const login = '/pages/account/Login';
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/**
 * The exact name matters: 同意 would otherwise also match 我同意.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const agree = (page: Page) => page.getByRole('checkbox').click({ position: { x: 9, y: 9 } }); // beside the links

async function typePassword(page: Page) {
  await page.getByRole('tab', { name: '密码登录' }).click();
  await field(page, '请输入学员账号或手机号').fill(account.userName);
  await field(page, '请输入登录密码').fill(account.password);
}
async function askForCode(page: Page, mobile: string) {
  await field(page, '请输入手机号').fill(mobile);
  await button(page, '获取验证码').click();
  // Not found with the button helper, as its label also holds a changing countdown, which an exact
  // name would not match. Once it is disabled, the request for a code has been taken up.
  await expect(page.getByRole('button', { name: '后重新获取' })).toBeDisabled();
  await field(page, '请输入短信验证码').fill(account.code);
}

test('a new user sees the guide, accepts the agreements and is asked no more', async () => {
  const page = await openApp({ first: true });
  await expect(page).toHaveURL(at('/pages/guide/Guide'));
  const film = page.locator('video');
  // Leaves half a second to play, so that the film still reaches its end by itself.
  await film.evaluate((video: HTMLVideoElement) => (video.currentTime = video.duration - 0.5));
  // Installed before the agreements are opened, since only timers set after this point can be
  // moved on by fastForward.
  await page.clock.install();
  const welcome = page.getByText('欢迎来到星芽乐园！');
  // Each press of 同意 names the next agreement not yet read: the first press 用户协议, the second 隐私政策.
  // The third, after the loop, is accepted.
  for (const name of ['用户协议', '隐私政策']) {
    await button(page, '同意').click();
    await expect(page.getByText(`请先阅读并同意《${name}》`)).toBeVisible();
    await button(page, '去阅读').click();
    await expect(page.getByRole('heading', { name, level: 1 })).toBeVisible();
    await expect(page.getByRole('button', { name: '我同意' })).toBeDisabled();
    // 我同意 opens only after a reading time, which these 15 seconds cover without a real wait.
    await page.clock.fastForward(15_000);
    await button(page, '我同意').click();
  }
  await button(page, '同意').click();
  await expect(welcome).toBeHidden();
  // The consent has to outlast a reload, or the welcome would come up again.
  await page.reload();
  await expect(page.getByText('推荐课程')).toBeVisible();
  await expect(page.getByText('点小星芽，去岛上探险！')).toBeVisible();
  await expect(welcome).toBeHidden();
});

test('a parent logs in with the password, after a slip, and stays logged in', async () => {
  const page = await openApp();
  await button(page, '立即登录').click();
  await typePassword(page);
  // A wrong password on purpose. The first submit complains about the missing tick and not about
  // the password, so the tick is looked at first; the second submit then reaches the password.
  await field(page, '请输入登录密码').fill('xingya124');
  await button(page, '验证登录').click();
  await expect(page.getByText('请阅读并勾选同意')).toBeVisible();
  await agree(page);
  await button(page, '验证登录').click();
  await expect(page.getByText('账号或密码错误')).toBeVisible();
  await field(page, '请输入登录密码').fill(account.password);
  await button(page, '验证登录').click();
  await expect(page).toHaveURL(home);
  await expect(page.getByText('Hannah').filter({ visible: true }).last()).toBeVisible();
  await page.reload();
  await expect(page.getByText('Hannah').filter({ visible: true }).last()).toBeVisible();
});

test('a code by SMS opens the door, to a new number too', async () => {
  const page = await openApp({ at: login });
  await agree(page);
  await askForCode(page, account.userName);
  await button(page, '验证登录').click();
  await expect(page).toHaveURL(home);

  // A second, separate page, still logged out, for a number without an account. The known number
  // above went straight home, while this one has to set a password and name a child.
  const other = await openApp({ at: login, size: tablet });
  await agree(other);
  await askForCode(other, '13900000007');
  await button(other, '验证登录').click();
  await button(other, '没有学员账号？').click();
  await expect(other).toHaveURL(at('/pages/account/PasswordSet'));
  await field(other, '请输入新密码').fill('first123');
  await field(other, '请再次输入新密码').fill('first123');
  await button(other, '保存密码').click();
  await field(other, '请输入宝贝的英文名（必填）').fill('tom');
  await button(other, '完成注册').click();
  await other.getByText('领取任务').click();
  // A text given as a plain string is matched without regard to case, so this finds tom as well as
  // Tom.
  await expect(other.getByText('Tom').last()).toBeVisible();
});

test('a forgotten password is replaced by a new one', async () => {
  const page = await openApp({ at: `${login}?usePassword=1` });
  await page.getByRole('link', { name: '忘记密码?' }).click();
  await askForCode(page, account.userName);
  // The new password equals the old one, so typePassword can log in with it below and the account
  // stays as the other tests expect it.
  await field(page, '请输入新密码').fill(account.password);
  await field(page, '请再次输入新密码').fill(account.password);
  await button(page, '保存密码').click();
  await button(page, '确定').click();
  await expect(page).toHaveURL(/Login\?usePassword=1$/);
  await agree(page);
  await typePassword(page);
  await button(page, '验证登录').click();
  await expect(page).toHaveURL(home);
});

test('WeChat lets a known child in', async () => {
  const page = await openApp();
  await button(page, '立即登录').click();
  await agree(page);
  await button(page, '微信登录').click();
  await button(page, '确定').click();
  await expect(page).toHaveURL(home);
});

test('Apple leads a stranger to the account that it shall open, with no token in the address', async () => {
  // Only the user agent is taken from the device, not its screen size.
  const page = await openApp({ userAgent: devices['iPhone 15'].userAgent });
  await button(page, '立即登录').click();
  await agree(page);
  await button(page, '通过 Apple 登录').click();
  await button(page, '确定').click();
  // The title has to change first: the address expected below is that of Login, which a page that
  // had not moved on would match too.
  await expect(page).not.toHaveTitle('登录注册-星芽乐园');
  await expect(page).toHaveURL(at(login));
});

test('back leads one page back, whichever way it is asked for, and at last out of the app', async () => {
  const page = await openApp({ at: login, size: tablet });
  await page.getByRole('link', { name: '《用户协议》' }).click();
  await expect(page).toHaveURL(at('/pages/user-agreement/UserAgreement'));
  await button(page, '返回').click();
  await expect(page).toHaveURL(at(login));
  await page.getByRole('link', { name: '《隐私政策》' }).click();
  await expect(page).toHaveURL(at('/pages/privacy-policy/PrivacyPolicy'));
  await pressBack(page);
  await expect(page).toHaveURL(at(login));
  // Login was opened directly, with no page before it, and still back leads to home. Only the next
  // press leaves the app.
  await pressBack(page);
  await expect(page).toHaveURL(home);
  await pressBack(page);
  await expect(page.getByRole('link', { name: '星芽乐园' })).toBeVisible(); // the icon on the phone's desk
});

test('an address opens its page, also typed into the open app, unless a stranger could misuse it', async () => {
  const page = await openApp({ at: '/pages/webview/WebviewWeb?url=https%3A%2F%2Fexample.com' });
  await expect(page).toHaveURL(home);
  // Changing the hash loads nothing anew, so the running app itself has to notice the new address.
  await page.evaluate(() => (location.hash = '#/pages/privacy-policy/PrivacyPolicy'));
  await expect(page.getByRole('heading', { name: '隐私政策', level: 1 })).toBeVisible();
  await pressBack(page);
  await expect(page).toHaveURL(home);
});

test('an expired login is renewed unseen, with one request for all', async () => {
  const page = await openApp({ login: 'expired' });
  // A digit from 1 to 9 is required, so a lone 0 shown before the coins have arrived does not
  // pass.
  await expect(page.getByText('拥有星芽币').filter({ visible: true })).toHaveText(/[1-9]/);
  // Counted only after the coins are shown, when the renewal must be over.
  expect(await answersTo(page, 'token/refresh')).toBe(1);
});

test('a login that is over leads to the login page, where a late answer takes nothing away', async () => {
  // The coins are answered a second late, so that the answer falls into the time when the password
  // is being typed.
  const page = await openApp({ login: 'over', trouble: 'user.getCoins:late=1000' });
  await expect(page).toHaveURL(at(login));
  await typePassword(page);
  // The late answer must be in before the field is checked; a look before that would prove
  // nothing.
  await expect.poll(() => answersTo(page, 'CoinsInfo')).toBeGreaterThan(0);
  await expect(field(page, '请输入登录密码')).toHaveValue(account.password);
  await pressBack(page);
  await expect(page).toHaveURL(home);
});
