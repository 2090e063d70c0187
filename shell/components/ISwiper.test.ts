/*
 * Mounts the picture swiper with three pictures and with one, and checks its counter, its click
 * event and that it moves on by itself. A single picture has no counter at all.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h } from 'vue';
import { openAsPage, useDemoServer } from '../use/testing.ts';
import { ISwiper } from './index.ts';

/**
 * A `data:` address needs no server, and differs for each picture.
 */
const items = ['one', 'two', 'three'].map((title) => ({ title, image: `data:,${title}` }));

test.each([
  [3, '1/3', '2/3'],
  [1, undefined, undefined],
])('%i pictures: tells which one shows, and which was tapped', async (count, first, second) => {
  useDemoServer();
  const onClick = vi.fn<(index: number) => void>();
  const parent = vi.fn<() => void>();
  const list = items.slice(0, count);
  const props = {
    list,
    name: 'image' as const,
    title: true,
    mode: 'number' as const,
    interval: 1000,
    duration: 50,
    onClick,
  };
  await openAsPage(() => h('div', { onClick: parent }, h(ISwiper<(typeof items)[0]>, props)));
  const counter = () => page.getByText(/^\d\/\d$/).elements()[0]?.textContent;
  expect(counter()).toBe(first);
  await page.getByText('one').click();
  // The tap reports index 0 and must not reach the element around the swiper.
  expect([onClick.mock.calls, parent.mock.calls]).toEqual([[[0]], []]);
  await expect.poll(counter).toBe(second);
});
