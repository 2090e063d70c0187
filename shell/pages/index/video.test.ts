/*
 * Opens the video page above the scan page and checks its three cases: an address that plays, a
 * film that fails, and an address that must not be used. `play` is stubbed, so nothing is loaded
 * for real, and the failure is raised by hand.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useDemoServer } from '../../use/testing.ts';

test('plays a video until the user goes back; one that can not be played is told', async () => {
  useDemoServer();
  const play = vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  const app = await start('/pages/scan/index');
  const videoUrl = 'https://films.example/school.mp4?key=a&size=2';
  await pages.push('/pages/index/video', { videoUrl });
  // The address has `?` and `&` of its own, so this also shows that it survives the way through
  // the page's query.
  expect(document.querySelector('video')?.src).toBe(videoUrl);
  await vi.waitFor(() => expect(play).toHaveBeenCalledOnce());
  document.querySelector('video')?.dispatchEvent(new Event('error'));
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await vi.waitFor(() => expect(pages.stack).toHaveLength(1));

  await pages.settled();
  // A `javascript:` address must never reach the element, so `src` stays unset.
  await pages.push('/pages/index/video', { videoUrl: 'javascript:alert(1)' });
  expect(document.querySelector('video')?.hasAttribute('src')).toBe(false);
  app.unmount();
});
