/*
 * Checks the message page against the demo server's own list of messages. openMessages fills that
 * list and goes to the page; the tests then act as the child would and compare the rows on the
 * screen with what the server holds afterwards.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import type { Message } from '../lib/api.ts';
import { getSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { useStore } from '../store/index.ts';
import { openWebApp } from '../testing.ts';

const button = (name: string) => page.getByRole('button', { name });
const rows = () => page.getByText(/^第\d+条$/);

/** Opens the messages of a child who has as many unread ones. */
async function openMessages(count: number, type: Message['type'] = 1) {
  // The app opens on another page first, so that the messages are replaced before the message page
  // asks for them.
  const app = await openWebApp('/taskCenter');
  const learning = learningOf(world.children[0]);
  // Each message is a minute older than the one before, so m1 is the newest and the list is
  // already in order of time.
  learning.messages = Array.from({ length: count }, (_, i) => ({
    ...{ _id: `m${i + 1}`, type, content: `第${i + 1}条`, key: '2', read: false },
    createTime: new Date(Date.now() - i * 60_000).toISOString(),
  }));
  await router.push('/messageCenter');
  return { ...app, learning };
}

test('the server hears once of each message that the child has seen', async () => {
  const { learning, asked } = await openMessages(25);
  const read = () => learning.messages.filter((message) => message.read).map(({ _id }) => _id);
  // Nothing has been scrolled yet, so only the first three count as seen.
  await vi.waitFor(() => expect(read()).toEqual(['m1', 'm2', 'm3']), 10_000);
  const sheet = page.getByRole('main').element().querySelector('.paper');
  // Going back and forth passes the same messages again, which must not be reported twice.
  for (const place of [200, 0, 200]) {
    sheet?.scrollTo(0, place);
    // Waits for a frame and then a task, so that the page can react to one scroll before the next.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  }
  await vi.waitFor(() => expect(read().length).toBeGreaterThan(4), 5000);
  // More than four messages are read by now with at most three requests, so they have to be
  // reported in groups.
  expect(asked().filter((path) => path === 'messages/read').length).toBeLessThan(4);

  // Further messages load at the bottom, so this scrolls until the closing line appears; 25 rows
  // then mean that none was lost or doubled.
  while (!page.getByText('到底咯~').query()) {
    sheet?.scrollTo(0, sheet.scrollHeight);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  expect(rows().elements()).toHaveLength(25);
});

test('only what is ticked and confirmed goes, and nothing is skipped after it', async () => {
  const { learning } = await openMessages(25);
  // The first click only starts the choosing. With nothing ticked the button is then disabled, and
  // later clicks on it ask for confirmation.
  await button('删除').click();
  await expect.element(button('删除')).toBeDisabled();
  const boxes = page.getByRole('checkbox');
  for (const i of [0, 2]) await boxes.nth(i).click();
  disturb('messages.deleteMessages', { offline: true });
  await button('删除').click();
  await expect.element(page.getByText('确认后将无法恢复')).toBeVisible();
  await button('确定').click();
  await expect.element(page.getByText(/无法上网|不稳定/)).toBeVisible();
  // The ticks must survive a failed request, so that the child can repeat it without choosing
  // again.
  await expect.element(boxes.nth(2)).toBeChecked();
  calm();
  await button('删除').click();
  await button('确定').click();
  await expect.element(boxes.first()).not.toBeInTheDocument();
  expect(learning.messages).toHaveLength(23);
  const shown = rows()
    .elements()
    .map((row) => row.textContent);
  // With m1 and m3 gone, the rows have to start with 第2条, 第4条, 第5条. A message skipped while
  // loading more would break the match.
  expect(shown).toEqual(learning.messages.slice(0, shown.length).map(({ content }) => content));
});

test('all can be marked as read; a refusal leaves the dots', async () => {
  await openMessages(2);
  // Sets the store's count to match the two messages, so that the 0 at the end shows a change.
  useStore().NOT_READ_MESSAGE(2);
  const dots = page.getByLabelText('未读');
  disturb('messages.markAllMessagesRead', { refuse: '请稍后再试' });
  await button('全部已读').click();
  await expect.element(page.getByText('请稍后再试')).toBeVisible();
  expect(dots.elements()).toHaveLength(2);
  calm();
  await button('全部已读').click();
  await expect.element(dots).not.toBeInTheDocument();
  expect(useStore().notReadMessage).toBe(0);
});

test('a review leads to its homework and back', async () => {
  await openMessages(1, 5);
  await button('点击查看').click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('specialHomeworkQuestion'), 10_000);
  // This is the key that openMessages gives its messages.
  expect(getSessionItem('CardId')).toBe('2');
  await button('返回').click();
  await expect.element(page.getByText('老师点评了你的作业')).toBeVisible();
});

test('without a message it says so', async () => {
  await openMessages(0);
  await expect.element(page.getByText('暂无消息~')).toBeVisible();
  await expect.element(button('删除')).not.toBeInTheDocument();
});
