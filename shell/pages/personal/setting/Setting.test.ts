/*
 * Checks the settings with the pages behind them, and `sizeText`, which writes the size of the
 * cache. `open` starts the app on a given page against the demo server; device mocks play the
 * phone, and the store is changed directly where a state is hard to reach by tapping. Tests wait
 * for `pages.settled` before they go back, so that one page change doesn't run into the next.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { disturb, type Trouble } from '../../../../demo/api/index.ts';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { useDemoServer } from '../../../use/testing.ts';
import { sizeText } from './parts/sizeText.ts';

const setting = '/pages/personal/setting/Setting';
let app: App | undefined;
afterEach(() => app?.unmount());

/**
 * Matches a part of the name, so that a row is also found when a value follows its title.
 */
const row = (name: string) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1)?.path;
const says = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible();

async function open(path = setting) {
  const sent = useDemoServer({ loggedIn: true });
  app = await start(path);
  return sent;
}

// The unit changes at 102.4. So 102 stays in bytes, while 103 / 1024 gives 0.10KB. 104857 bytes
// are 102.399KB, just below the limit, and are rounded to 102.40KB. Whole numbers lose their
// ".00".
test.each([
  [0, '0B'],
  [102, '102B'],
  [103, '0.10KB'],
  [1536, '1.50KB'],
  [104_857, '102.40KB'],
  [1_048_576, '1MB'],
  [107_374_182_400, '100GB'],
])('writes %i bytes as %s', (bytes, text) => {
  expect(sizeText(bytes)).toBe(text);
});

test('clears what lessons have left, and says when the phone keeps it', async () => {
  useDemoServer({ loggedIn: true });
  // The size stays at 1536 after the first clearing, and the page takes that for a failure even
  // though the call itself went through.
  const size = vi.mocked(device.files.folderSize).mockResolvedValue(1536);
  app = await start(setting);
  await row('清除缓存 1.50KB').click();
  await says('缓存清除失败');
  // From here on clearing works: it makes the next reading of the size 0.
  vi.mocked(device.files.clearFolder).mockImplementation(async () => void size.mockResolvedValue(0));
  await row('清除缓存 1.50KB').click();
  await says('缓存清除成功！');
  await row('清除缓存 0B').click();
  await says('无需清理缓存');
  // The third tap found 0B and did not clear again.
  expect(device.files.clearFolder).toHaveBeenCalledTimes(2);
});

const news = { version: '0.9.0', infos: ['更快的绘本'], path: '/app.apk' };
test.each<[string, object, Trouble, string]>([
  ['another version', news, {}, '更快的绘本'],
  ['the same version', { ...news, version: '1.0.0' }, {}, '已是最新版本'],
  ['a version without news', { ...news, infos: [] }, {}, '已是最新版本'],
  ['nobody', news, { offline: true }, '请求错误'],
])('looks for a new version and finds %s', async (_, version, trouble, text) => {
  await open();
  // Kept from before the stub. Calling the global `fetch` inside the stub would call the stub
  // itself without end.
  const { fetch } = globalThis;
  disturb('services.getVersion', trouble);
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await fetch(url, init);
    // Replaces only a successful answer about the version. A failed one passes unchanged, so the
    // trouble set above still reaches the page.
    return url.includes('versionCode') && answer.ok ? Response.json(version) : answer;
  });
  await row('版本更新').click();
  await expect.element(page.getByText(text, { exact: true })).toBeVisible();
});

test('leads to each page once, however often a row is tapped, and back out of the account', async () => {
  await open();
  await expect.element(row('账户安全')).toBeVisible();
  // The demo child has a phone number, so the mark is missing until the number is emptied below.
  expect(page.getByRole('img', { name: '待完善' }).elements()).toEqual([]);
  useStore().userInfo.mobile = '';
  await expect.element(page.getByRole('img', { name: '待完善' })).toBeVisible();
  for (const [title, path] of [
    ['账号注销', '/pages/account/account-delete'],
    ['隐私政策', '/pages/privacy-policy/PrivacyPolicy'],
    ['通知管理', '/pages/management-notice/management-notice'],
  ]) {
    await row(title).dblClick();
    await expect.poll(top).toBe(path);
    await pages.settled();
    // Counted once navigation has ended, when a page from the second tap would be on the stack
    // too.
    expect(pages.stack).toHaveLength(2);
    await pages.back();
  }
  await row('退出登录').click();
  await expect.poll(top).toBe('/pages/base/base');
  expect(useStore()).toMatchObject({ userInfo: {}, tokenInfo: {} });
});

test('the security page hides the middle of the number, and offers what is missing', async () => {
  await open('/pages/account/account-security');
  await row('绑定手机号 138****0001').click();
  await expect.poll(top).toBe('/pages/personal/phone-binding/PhoneBinding');
  await pages.settled();
  await pages.back();
  await row('修改密码').click();
  await expect.poll(top).toBe('/pages/personal/change-password/ChangePassword');
  await pages.settled();
  await pages.back();
  // Changes the store under the open page: both rows must take their new names without a reload.
  Object.assign(useStore().userInfo, { unsetPassword: true, mobile: undefined });
  await expect.element(row('绑定手机号 开始绑定')).toBeVisible();
  await row('创建密码').click();
  await expect.poll(top).toBe('/pages/personal/create-password/CreatePassword');
});

test('a reminder needs a phone that lets the app notify', async () => {
  await open('/pages/management-notice/management-notice');
  const permission = vi.mocked(device.permissions.ask);
  const reminder = page.getByRole('switch', { name: '打卡提醒' });
  await reminder.click();
  await says('打卡提醒已打开');
  await reminder.click();
  await says('打卡提醒已关闭');

  // The switch is off at this point, and the phone now refuses notifications.
  permission.mockResolvedValue('denied');
  await reminder.click();
  await says('请先在手机设置中允许星芽乐园发送通知，否则在APP内无法打开提醒');
  await row('去设置').click();
  expect(device.permissions.openSettings).toHaveBeenCalledOnce();
  await expect.element(reminder).toBeChecked();
});
