/*
 * Walks through the two pages that complete a new account, first the password and then the child's
 * details, and through the ways to leave them. `open` starts the app directly on one of the pages
 * and hands back the child that the server holds, so the tests can compare what was typed with
 * what was saved. The avatar tests put a drawn picture into the mocked album and send it through
 * the cropper and the upload. Completing the account ends at `home`, while giving up ends at the
 * tab page without a login.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { newcomer } from '../../../demo/api/world/child.ts';
import { pages } from '#shell/page';
import { pressBack } from '#shell/page/stack';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { useDemoServer } from '../../use/testing.ts';

const passwordSet = '/pages/account/PasswordSet';
const infoFilling = '/pages/account/InfoFilling';
const tabHost = '/pages/base/base';
/** New users are invited to their first tasks there. */
const home = [tabHost, '/pages/popup-fullscreen/popup-new-clock'];
let app: App | undefined;
afterEach(() => app?.unmount());

const field = (name: string) => page.getByRole('textbox', { name, exact: true });
const button = (name: string) => page.getByRole('button', { name, exact: true });
const paths = () => pages.stack.map(({ path }) => path);

/** Opens the app as somebody whose new account is not complete. */
async function open(path: string) {
  const sent = useDemoServer();
  const child = newcomer('70001', '13900000009');
  world.children.push(child);
  app = await start(path);
  useStore().updateTokenInfo(world.tokensFor(child));
  return { child, sent };
}
/**
 * The second argument is needed only to make the two fields differ. Otherwise the password is
 * repeated.
 */
async function savePassword(password: string, again = password) {
  await field('请输入新密码').fill(password);
  await field('请再次输入新密码').fill(again);
  await button('保存密码').click();
}

/** A picture of this size in the phone's album. */
async function fillAlbum(width: number, height: number) {
  // The picture is really drawn, because the cropper has to decode it. A path without a readable
  // file behind it would not do.
  const canvas = new OffscreenCanvas(width, height);
  canvas.getContext('2d')?.fillRect(0, 0, width, height);
  const path = device.files.keep(await canvas.convertToBlob());
  vi.mocked(device.media.pickPicture).mockResolvedValue({ path, name: 'a.png', type: 'image/png', size: 1 });
}
async function chooseAvatar() {
  // The sides differ on purpose: only a cropped picture can come out square.
  await fillAlbum(640, 900);
  await button('上传头像').click();
  await button('从相册选择').click();
  await vi.waitFor(() => expect(document.querySelector('.vue-rectangle-stencil')).toBeVisible());
  await button('确定').click();
  // Returns as soon as the details page is on top again. The upload may still be running then,
  // which the tests below make use of.
  await expect.poll(() => paths().at(-1)).toBe(infoFilling);
}

test('sets the first password, and another one after coming back', async () => {
  const { child, sent } = await open(passwordSet);
  await expect.element(button('保存密码')).toBeDisabled();
  await savePassword('abc123', 'abc124');
  await expect.element(page.getByText('密码两次输入不一致')).toBeVisible();
  // The mismatch is found on the page, so no call about a password may reach the server.
  expect(sent.filter((call) => call.includes('password'))).toEqual([]);
  // The first pass sets 'abc123' and goes back. The second must then replace it with 'other123',
  // although the account has a password by now.
  for (const password of ['abc123', 'other123']) {
    await savePassword(password);
    await expect.poll(paths).toEqual([passwordSet, infoFilling]);
    expect(child.password).toBe(password);
    // The change of pages has to end before the way back begins.
    await pages.settled();
    await pages.back();
  }
  // The loop ends on the password page, where skipping must lead on as well.
  await button('跳过').click();
  await expect.poll(paths).toEqual([passwordSet, infoFilling]);
});

test('the cross on the second page gives the whole registration up', async () => {
  await open(passwordSet);
  await button('跳过').click();
  await expect.poll(paths).toEqual([passwordSet, infoFilling]);
  await pages.settled();
  await button('关闭').click();
  await expect.poll(paths).toEqual([tabHost]);
  // Giving up ends the login too. If the token stayed, the learner would be logged in with an
  // incomplete account.
  expect(useStore().tokenInfo.accessToken).toBeUndefined();
});

// The app was opened on this page, so there is none below it to return to.
test.each([passwordSet, infoFilling])('the back key on %s gives the registration up', async (path) => {
  await open(path);
  pressBack();
  await expect.poll(paths).toEqual([tabHost]);
  expect(useStore().tokenInfo.accessToken).toBeUndefined();
});

test('the back key leads from the name to the password', async () => {
  await open(passwordSet);
  await button('跳过').click();
  await expect.poll(paths).toEqual([passwordSet, infoFilling]);
  await pages.settled();
  // Here the password page lies below, so the same key only takes one step back and the login
  // stays.
  pressBack();
  await expect.poll(paths).toEqual([passwordSet]);
  expect(useStore().tokenInfo.accessToken).toBeDefined();
});

test('completes an account with nothing but a name', async () => {
  const { child } = await open(infoFilling);
  // The spy lets the call through, so the account is really saved while the test sees exactly
  // which fields were sent.
  const save = vi.spyOn(child, 'save');
  await expect.element(button('完成注册')).toBeDisabled();
  // Blanks enable the button but don't count as a name. ' Tom ' further down is saved as 'Tom'.
  await field('请输入宝贝的英文名（必填）').fill('  ');
  await button('完成注册').click();
  await expect.element(page.getByText('请输入宝贝英文名', { exact: true })).toBeVisible();
  await field('请输入宝贝的英文名（必填）').fill(' Tom ');
  await button('完成注册').click();
  await expect.poll(paths).toEqual(home);
  // These are the values for someone who chose nothing. The next test picks other answers and
  // expects 1, 3 and 2 instead of 0, 1 and 1.
  expect(save.mock.calls).toEqual([[{ englishName: 'Tom', gender: 0, ageRange: 1, englishLevel: 1 }]]);
});

test('completes an account with an avatar that is still on its way', async () => {
  const { child } = await open(infoFilling);
  // The upload takes longer than filling in the form, so the button is clicked before the avatar
  // has an address. Saving has to wait for it, since the address is part of the same call.
  disturb('user.uploadAvatar', { late: 1500 });
  await chooseAvatar();
  for (const name of ['我是男宝', '7岁以上', '可以读26个字母'])
    await page.getByRole('radio', { name }).click();
  await field('请输入宝贝的英文名（必填）').fill('Tom');
  const save = vi.spyOn(child, 'save');
  await button('完成注册').click();
  await expect.poll(paths).toEqual(home);
  // The address differs from run to run, so it is split off and checked by its pattern, while the
  // rest is compared exactly.
  const [[{ avatar = '', ...rest }]] = save.mock.calls;
  expect(rest).toEqual({ englishName: 'Tom', gender: 1, ageRange: 3, englishLevel: 2 });
  expect(avatar).toMatch(/\/sent\/\d+\?\w+$/);
  expect(useStore().userInfo.picture).toContain(avatar);
  const [picture] = world.files.values();
  const { width, height } = await createImageBitmap(picture);
  // The picture went in as a PNG of 640 by 900 and must arrive cropped, scaled down and as a JPEG.
  expect([width, height, picture.type]).toEqual([300, 300, 'image/jpeg']);
});

test('keeps what was typed when the server refuses', async () => {
  const { child } = await open(infoFilling);
  disturb('user.uploadAvatar', { refuse: '图片太大' });
  await chooseAvatar();
  await expect.element(page.getByText('图片太大')).toBeVisible();
  await field('请输入宝贝的英文名（必填）').fill('Tom');
  disturb('user.saveUserInfo', { refuse: '名字已被使用' });
  await button('完成注册').click();
  await expect.element(page.getByRole('dialog').getByText('名字已被使用')).toBeVisible();
  // The refusal stands in a dialog that covers the form, so it has to be closed before going on.
  await button('确定').click();
  await expect.element(field('请输入宝贝的英文名（必填）')).toHaveValue('Tom');
  calm();
  await button('完成注册').click();
  await expect.poll(paths).toEqual(home);
  expect(child.info).toMatchObject({ englishName: 'Tom' });
  // A refused avatar doesn't hold up the registration: the account is completed without a picture.
  expect(child.info.picture).toBeUndefined();
});
