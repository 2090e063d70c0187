/*
 * Leads a film and its cover through choosing, cutting and uploading, with mocked pickers and
 * transfers. The first test covers the size limit of each platform, the second an upload that
 * fails twice and then succeeds with the same choices.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import type { UploadTicket } from '#shell/lib/api/video';
import { pages, sendAppEvent } from '#shell/page';
import { inPage, useDemoServer } from './testing.ts';
import { useWorkUpload } from './useWorkUpload.ts';

const megabyte = 1024 * 1024;
const film = (size: number) => ({ path: `film-${size}`, name: 'film.mp4', type: 'video/mp4', size });

test.each([
  { platform: 'ios', limit: 200 },
  { platform: 'android', limit: 180 },
] as const)('on $platform a film may have $limit MB', async ({ platform, limit }) => {
  useDemoServer();
  // Has to be set before `useWorkUpload` is called, which reads the platform once for its default
  // limit.
  device.app.info.platform = platform;
  const work = await inPage(() => useWorkUpload());
  // The limit itself is still allowed, one byte more is not.
  vi.mocked(device.media.pickVideo)
    .mockResolvedValueOnce(film(limit * megabyte))
    .mockResolvedValue(film(limit * megabyte + 1));
  await work.chooseVideo();
  // Not awaited, because it ends only when the dialog has been confirmed below.
  void work.chooseVideo();
  await expect.element(page.getByText(/视频过大/)).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  expect(work.video).toBe(`film-${limit * megabyte}`);
});

test('a stopped upload keeps film and cover, and can be tried again', async () => {
  useDemoServer({ loggedIn: true });
  const work = await inPage(() => useWorkUpload());
  vi.mocked(device.media.pickVideo).mockResolvedValue(film(9));
  vi.mocked(device.media.pickPicture).mockResolvedValue({ ...film(9), path: 'picture' });
  await work.chooseVideo();
  await work.chooseCover();
  expect(pages.stack.at(-1)?.path).toBe('/pages/avatar-cropper/AvatarCropper');
  // Takes the cropper page's part: `chooseCover` merely opens that page, and the cover arrives
  // with this event. Its file is then read asynchronously, hence the wait for `imageInfo`.
  sendAppEvent('uAvatarCropper', device.files.keep(new Blob(['cut'], { type: 'image/jpeg' }), 'cover'));
  await vi.waitFor(() => expect(work.imageInfo).toMatch(/^data:image/));

  // An upload is accepted only if its text parses and has `code` 1. The status is not looked at,
  // so 200 with `code` 0 fails as well.
  vi.mocked(device.transfer.upload)
    .mockResolvedValueOnce({ status: 0, text: '' })
    .mockResolvedValueOnce({ status: 200, text: '{"code":0}' })
    .mockResolvedValue({ status: 200, text: '{"code":1}' });
  const send = () => work.upload({ url: '/to', tagIds: '1' } as UploadTicket, { description: '第一次' });
  expect(await send()).toBe(false);
  await expect.element(page.getByText('视频发布失败')).toBeVisible();
  // The elements are evaluated in order, so the second upload starts after the first has failed.
  expect([await send(), await send()]).toEqual([false, true]);
  expect(device.transfer.upload).toHaveBeenLastCalledWith(
    '/to',
    expect.objectContaining({
      file: { key: 'file', path: 'film-9' },
      fields: expect.objectContaining({ tagIds: '1', description: '第一次', imageInfo: work.imageInfo }),
    }),
  );
});
