import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h, ref } from 'vue';
import { openAsPage, useDemoServer } from '../use/testing.ts';
import { Carousel } from './index.ts';

const items = ['one', 'two', 'three'];
const current = ref(0);
const onClick = vi.fn<(index: number) => void>();

async function open(props: { loop?: boolean; autoplay?: number; count?: number }) {
  useDemoServer();
  current.value = 0;
  onClick.mockClear();
  await openAsPage(() =>
    h(
      'div',
      { style: 'width: 300px' },
      h(
        Carousel<string>,
        {
          items: items.slice(0, props.count),
          ...props,
          current: current.value,
          'onUpdate:current': (index: number) => (current.value = index),
          onClick,
        },
        { default: ({ item }: { item: string }) => h('p', { style: 'height: 50px; margin: 0' }, item) },
      ),
    ),
  );
}
const left = (name: string) => page.getByText(name, { exact: true }).element().getBoundingClientRect().left;

/** Swipes over the card in the middle by so many px. */
async function swipe(by: number) {
  const card = page.getByText(items[current.value], { exact: true }).element();
  const track = card.parentElement?.parentElement;
  if (!track) throw new Error('There is no track.');
  vi.spyOn(track, 'setPointerCapture').mockImplementation(() => {});
  const send = (type: string, clientX: number) =>
    card.dispatchEvent(new PointerEvent(type, { clientX, buttons: 1, bubbles: true, pointerId: 1 }));
  send('pointerdown', 150);
  for (const part of [0.5, 1]) send('pointermove', 150 + by * part);
  send('pointerup', 150 + by);
  card.dispatchEvent(new MouseEvent('click', { bubbles: true }));
}

test.each([
  [{ loop: false }, -100, 1],
  [{ loop: false }, -20, 0],
  [{ loop: false }, 100, 0],
  [{ loop: true }, 100, 2],
  [{ loop: true, count: 2 }, 100, 1],
  [{ loop: true, count: 1 }, 100, 0],
])('with %o a swipe by %i px shows card %i, and is no tap', async (props, by, index) => {
  await open(props);
  await swipe(by);
  await vi.waitFor(() => expect(left(items[index])).toBe(0));
  expect([current.value, onClick.mock.calls]).toEqual([index, []]);
  await page.getByText(items[index], { exact: true }).click();
  expect(onClick).toHaveBeenCalledWith(index);
});

test('two cards go round by themselves, each time the same way', async () => {
  await open({ loop: true, autoplay: 400, count: 2 });
  const seen: number[] = [];
  await vi.waitFor(
    () => {
      if (left('one') < 0 && left('one') > -300) seen.push(0);
      if (left('two') < 0 && left('two') > -300) seen.push(1);
      expect(new Set(seen).size).toBe(2); // both have left to the left
    },
    { interval: 20, timeout: 3000 },
  );
});
