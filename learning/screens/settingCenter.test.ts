/*
 * Browser tests of the settings screen: what it shows of the child, and how a chosen photo becomes
 * the avatar. Helpers make picture files in the page and hand them to the file input, and the
 * tests then compare the demo server's child and local storage with what was there before.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { getLocalItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const button = (name: string) => page.getByRole('button', { name, exact: true });

/**
 * Encodes an untouched canvas as PNG, so the file is a real picture of exactly this size, with
 * nothing drawn on it.
 */
async function photo(width: number, height: number): Promise<File> {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const data = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve));
  return new File([data ?? ''], 'photo.png', { type: 'image/png' });
}
/**
 * A script can't work the system's file dialog, so a DataTransfer builds the FileList that the
 * input accepts. Setting `files` fires no event, hence the `change` sent by hand.
 */
async function choose(file: File) {
  const input = page.getByLabelText('点击此处上传头像').element();
  if (!(input instanceof HTMLInputElement)) throw new TypeError('No input');
  const transfer = new DataTransfer();
  transfer.items.add(file);
  input.files = transfer.files;
  input.dispatchEvent(new Event('change'));
}
/**
 * The natural size is known only after decoding; `decode` rejects if the address holds no picture.
 */
async function sizeOf(address: string) {
  const picture = new Image();
  picture.src = address;
  await picture.decode();
  return [picture.naturalWidth, picture.naturalHeight];
}

test('shows what is known of the child', async () => {
  await openWebApp('/taskCenter');
  // Written after the app has started with its fresh demo data, and before the route opens the
  // screen that shows it. The empty mobile number makes the phone entry lead to the form that asks
  // for one.
  Object.assign(world.children[0].info, { birthday: '2012-05-09T00:00:00', gender: 1, mobile: '' });
  await router.push('/settingCenter');
  await expect.element(page.getByText('2012年5月9日')).toBeVisible();
  await expect.element(page.getByText('男孩')).toBeVisible();
  await page.getByText('绑定手机号码').click();
  await expect.element(page.getByPlaceholder('请输入手机号码')).toBeVisible();
  await button('返回').click();
  await expect.element(page.getByText('修改密码')).toBeVisible();
});

test('a square of a photo becomes the picture, though the first try finds no connection', async () => {
  await openWebApp('/settingCenter');
  const before = world.children[0].info.picture;
  await button('更换头像').click();
  // Plain text under a PNG name and type: the content can't be decoded, so the confirm button must
  // stay disabled.
  await choose(new File(['no picture'], 'a.png', { type: 'image/png' }));
  await expect.element(page.getByText('亲, 这张图片打不开，请换一张~')).toBeVisible();
  await expect.element(button('确定')).toBeDisabled();
  await choose(await photo(300, 400));
  await expect.element(page.getByRole('dialog').getByRole('img').first()).toBeVisible();

  disturb('account.uploadAvatar', { offline: true });
  await button('确定').click();
  await expect.element(page.getByText(/无法上网|不稳定/)).toBeVisible();
  calm();
  await button('确定').click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('userCenter'), 10_000);
  expect(world.children[0].info.picture).not.toBe(before);
  // The 300 by 400 photo must come out as a square of 800 by 800, so it is both cropped and
  // enlarged.
  expect(await sizeOf(getLocalItem('userPicture') ?? '')).toEqual([800, 800]);
});
