/*
 * Sends pointer events to a carousel in a browser page and reads where its cards come to lie.
 * `open` mounts it with up to three cards, a shared index and two spies, and clears what an
 * earlier test left in them. `swipe` drags the card that the index names, so `open` has to come
 * first. A card counts as shown once its edge is at 0.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h, ref } from 'vue';
import { openAsPage, useDemoServer } from '../use/testing.ts';
import { Carousel } from './index.ts';

const items = ['one', 'two', 'three'];
/**
 * Read while rendering and written by the update event, so the carousel's own changes come back to
 * it as a prop, as with `v-model`.
 */
const current = ref(0);
const onClick = vi.fn<(index: number) => void>();
const onBeyond = vi.fn<(side: number) => void>();

async function open(props: {
  loop?: boolean;
  autoplay?: number;
  count?: number;
  vertical?: boolean;
  first?: number;
}) {
  useDemoServer();
  current.value = props.first ?? 0;
  onClick.mockClear();
  onBeyond.mockClear();
  await openAsPage(() =>
    h(
      'div',
      { style: 'width: 300px; height: 500px' },
      h(
        Carousel<string>,
        {
          items: items.slice(0, props.count),
          ...props,
          current: current.value,
          'onUpdate:current': (index: number) => (current.value = index),
          onClick,
          onBeyond,
        },
        { default: ({ item }: { item: string }) => h('p', { style: 'height: 50px; margin: 0' }, item) },
      ),
    ),
  );
}
const left = (name: string) => page.getByText(name, { exact: true }).element().getBoundingClientRect().left;

/** Swipes over the card in the middle by so many px to the right, or down. */
async function swipe(by: number, ms = 0, axis: 'clientX' | 'clientY' = 'clientX') {
  const card = page.getByText(items[current.value], { exact: true }).element();
  const track = card.parentElement?.parentElement;
  if (!track) throw new Error('There is no track.');
  // The browser knows no active pointer with the made-up id 1, and the real method would throw.
  vi.spyOn(track, 'setPointerCapture').mockImplementation(() => {});
  const send = (type: string, at: number) =>
    card.dispatchEvent(new PointerEvent(type, { [axis]: at, buttons: 1, bubbles: true, pointerId: 1 }));
  send('pointerdown', 150);
  // The pause sets the speed of the swipe: 0 ms makes a flick, 350 ms a slow drag.
  await new Promise((resolve) => setTimeout(resolve, ms));
  for (const part of [0.5, 1]) send('pointermove', 150 + by * part);
  send('pointerup', 150 + by);
  // A browser sends a click after the pointer goes up; made-up events don't bring one, so it is
  // sent by hand to see that it isn't taken for a tap.
  card.dispatchEvent(new MouseEvent('click', { bubbles: true }));
}

// From the first card, 100 px to the right leads to the last one in a loop: index 2 of three, 1 of
// two, 0 of one. Without a loop it stays, as it does after a mere 20 px.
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
  // A real click after the swipe has to count again.
  await page.getByText(items[index], { exact: true }).click();
  expect(onClick).toHaveBeenCalledWith(index);
});

test('two cards go round by themselves, each time the same way', async () => {
  await open({ loop: true, autoplay: 400, count: 2 });
  const seen: number[] = [];
  await vi.waitFor(
    () => {
      // The box is 300 px wide, so a left edge between -300 and 0 belongs to a card that is
      // sliding out to the left.
      if (left('one') < 0 && left('one') > -300) seen.push(0);
      if (left('two') < 0 && left('two') > -300) seen.push(1);
      expect(new Set(seen).size).toBe(2); // both have left to the left
    },
    { interval: 20, timeout: 3000 },
  );
});

// The box is 500 px high: a slow drag of 150 px falls back, one of 250 px, half the height, moves
// on. For a flick 40 px are enough.
test.each([
  { first: 1, by: -40, ms: 0, to: 2, what: 'a flick' },
  { first: 1, by: -150, ms: 350, to: 1, what: 'a slow short drag' },
  { first: 1, by: 250, ms: 350, to: 0, what: 'a slow long drag' },
  { first: 0, by: 250, ms: 0, to: 0, beyond: -1, what: 'a pull before the first card' },
  { first: 2, by: -250, ms: 0, to: 2, beyond: 1, what: 'a push after the last card' },
])(
  'up and down, $what of $by px from card $first ends at card $to',
  async ({ first, by, ms, to, beyond }) => {
    await open({ vertical: true, first });
    await swipe(by, ms, 'clientY');
    const top = () => page.getByText(items[to], { exact: true }).element().getBoundingClientRect().top;
    await vi.waitFor(() => expect(top()).toBe(0));
    expect(current.value).toBe(to);
    expect(onBeyond.mock.calls).toEqual(beyond ? [[beyond]] : []);
    expect(onClick).not.toHaveBeenCalled();
  },
);
