/*
 * Tests when the opening film gives way to the base page. `open` clears the stored mark, sets the
 * platform and starts the app, then returns helpers that move the film's time and raise its events
 * by hand. The tests watch the stored `launchGuide` mark and the page stack for the result.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { getStored, removeStored } from '#shell/store';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app.unmount();
});

async function open(platform: 'ios' | 'android') {
  useDemoServer();
  removeStored('launchGuide');
  device.app.info.platform = platform;
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  app = await start();
  const video = document.querySelector('video');
  if (!video) throw new Error('No film');
  // With a fixed length of 9.6 seconds, the times given to `playTo` tell exactly how much is left.
  Object.defineProperty(video, 'duration', { value: 9.6 });
  // Spied on only after the start, so that just the redirects caused by the film count.
  vi.spyOn(pages, 'redirect');
  return {
    raise: (event: string) => video.dispatchEvent(new Event(event)),
    playTo(time: number) {
      // `configurable` lets the next `playTo` define the time again; otherwise the second call
      // would throw.
      Object.defineProperty(video, 'currentTime', { value: time, configurable: true });
      this.raise('timeupdate');
    },
  };
}

test('on an iPhone the film ends a moment early, and only once', async () => {
  const film = await open('ios');
  film.playTo(9.1);
  expect(getStored('launchGuide')).toBeUndefined();
  // At 9.1 half a second is left and nothing happens; at 9.3 it is 0.3 and the film counts as
  // over. The later time and the `ended` event must not redirect again.
  film.playTo(9.3);
  film.playTo(9.5);
  film.raise('ended');
  await vi.waitFor(() => expect(pages.stack.at(-1)?.path).toBe('/pages/base/base'));
  expect(pages.redirect).toHaveBeenCalledOnce();
});

test('a film that can not be played keeps nobody out, nor does a full storage', async () => {
  const film = await open('android');
  film.playTo(9.5);
  expect(getStored('launchGuide')).toBeUndefined();
  // Nothing written from here on is kept, so the way to the base page can't depend on reading the
  // mark back.
  vi.mocked(device.storage.set).mockImplementation(() => {});
  film.raise('error');
  await vi.waitFor(() => expect(pages.stack.at(-1)?.path).toBe('/pages/base/base'));
});
