/*
 * Mounts a strip of five frames in a page, switches it to playing and records the picture's
 * transform at each change of its attributes.
 */
import { expect, test, vi } from 'vitest';
import { defineComponent, h, ref } from 'vue';
import { openAsPage } from '../../../use/testing.ts';
import FrameStrip from './FrameStrip.vue';

test('a cartoon starts when told to, and goes on from a frame of its own after the last one', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  const playing = ref(false);
  const props = { src: 'data:,', frames: 5, height: 10, loopFrom: 3 };
  await openAsPage(defineComponent(() => () => h(FrameStrip, { ...props, playing: playing.value })));
  const [picture] = document.querySelectorAll<HTMLElement>('.frame-strip img');
  const shown = [picture.style.transform];
  new MutationObserver(() => shown.push(picture.style.transform)).observe(picture, { attributes: true });
  playing.value = true;
  await vi.waitFor(() => expect(shown.length).toBeGreaterThan(7));
  // loopFrom 3 sends the strip from frame 4 back to 3, never to 0. At height 10, frame 4 stands at
  // translateY(-40px).
  const frames = [0, 1, 2, 3, 4, 3, 4, 3];
  expect(shown.slice(0, 8)).toEqual(frames.map((frame) => `translateY(${-10 * frame}px)`));
});
