/*
 * Follows the cropper from a picture that cannot be opened to the finished cut, once as a square
 * and once in the shape of a video cover. A striped picture is chosen as the replacement, and the
 * blob that the page hands to `device.files.keep` is then checked for its size and colours.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useDemoServer } from '../../use/testing.ts';

/** A picture of four stripes, each as wide as a quarter of it. */
async function stripes(width: number, height: number) {
  const canvas = new OffscreenCanvas(width, height);
  const pen = canvas.getContext('2d');
  ['red', 'lime', 'blue', 'white'].forEach((colour, i) => {
    if (!pen) return;
    pen.fillStyle = colour;
    // At a width of 1200, red covers 0 to 300, lime 300 to 600, blue 600 to 900 and white the
    // rest.
    pen.fillRect((i * width) / 4, 0, width / 4, height);
  });
  return device.files.keep(await canvas.convertToBlob());
}

test.each([
  ['', 300, 300],
  ['&videoCover=1', 300, 166],
])('cuts out the middle of a picture%s, after another one could not be opened', async (shape, ...size) => {
  useDemoServer();
  // Starts on another page, so that the stack falls back to 1 when the cropper closes.
  const app = await start('/pages/scan/index');
  onTestFinished(() => app.unmount());
  const keep = vi.spyOn(device.files, 'keep');
  const opened = 'rectWidth=300&destWidth=300&fileType=jpg&temPath=https://elsewhere.example/a.png';
  await pages.push(`/pages/avatar-cropper/AvatarCropper?${opened}${shape}`);
  await expect.element(page.getByText('图片无法打开，请重新选择')).toBeVisible();
  await page.getByRole('dialog').getByRole('button').click();

  const path = await stripes(1200, 300);
  vi.mocked(device.media.pickPicture).mockResolvedValue({ path, name: 'a', type: 'image/png', size: 1 });
  await page.getByRole('button', { name: '重新选择' }).click();
  await vi.waitFor(() => expect(document.querySelector('.vue-rectangle-stencil')).toBeVisible());
  // Forgets the call made by `stripes`, so that the first recorded one is the cut. The spy itself
  // stays in place.
  keep.mockClear();
  await page.getByRole('button', { name: '确定' }).click();
  await expect.poll(() => pages.stack.length).toBe(1);

  const picture = await createImageBitmap(keep.mock.calls[0][0]);
  expect([picture.width, picture.height]).toEqual(size);
  const pen = new OffscreenCanvas(300, 300).getContext('2d');
  pen?.drawImage(picture, 0, 0);
  // A centred cut puts the border between lime and blue, at 600 of 1200, at 150 of 300. So x = 100
  // must be lime and x = 200 blue; with the outer stripes or a shifted cut this fails.
  const [left, right] = [100, 200].map((x) => [...(pen?.getImageData(x, 50, 1, 1).data ?? [])]);
  // Index 1 is green and 2 is blue. Limits stand in for exact values, because JPEG changes colours
  // slightly.
  expect([left[1] > 200, left[2] < 50, right[1] < 50, right[2] > 200]).toEqual([true, true, true, true]);
});
