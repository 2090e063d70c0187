/*
 * Checks the mailbox against the demo server: where a tap on a message leads, how unread marks go
 * away, and what happens after a refusal or a failed fetch. `open` prepares the child's messages,
 * starts the app on the mail page and unmounts it when the test ends. The calls it returns let a
 * test look at what was sent.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import type { Message } from '#shell/lib/api/message';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { useDemoServer } from '../../../use/testing.ts';

const button = (name: string | RegExp) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1)?.fullPath;
const mail = '/pages/personal/mail/mail';
const dots = () => page.getByRole('img', { name: /未读/ }).elements().length;

/**
 * Given messages replace those of the demo child. Each is a copy of the first demo message with
 * ids from 1, already read unless it says otherwise; without an argument the demo's own messages
 * stay.
 */
async function open(messages?: Partial<Message>[]) {
  const sent = useDemoServer({ loggedIn: true });
  const [child] = world.children;
  if (messages)
    child.messages = messages.map((one, i) => ({ ...child.messages[0], id: i + 1, read: true, ...one }));
  const app = await start(mail);
  onTestFinished(() => app.unmount());
  return sent;
}

// The last two rows stay on the mail page: an unknown type does nothing, while a path without a
// page also shows a notice. The web address has to arrive escaped, or its own characters would mix
// with the query.
test.each([
  [{ type: 3, key: '201' }, '/pages/class-detail/class-detail?specificationId=201'],
  [{ type: 2, key: '7' }, '/pages/order/MyOrder'],
  [{ type: 5, key: '/pages/address/AddressList' }, '/pages/address/AddressList'],
  [{ type: 8, key: 'https://a.cn/b' }, '/pages/webview/WebviewWeb?url=https%3A%2F%2Fa.cn%2Fb'],
  [{ type: 99, key: undefined }, mail],
  [{ type: 7, key: '/pages/gone/gone' }, mail],
])('a message of %o opens %s', async (message, opens) => {
  await open([{ ...message, title: '快看看' }]);
  await button(/快看看/).click();
  await vi.waitFor(() => expect(top()).toBe(opens));
  expect(page.getByText('不存在的路由').elements()).toHaveLength(message.type === 7 ? 1 : 0);
});

test('what is opened counts as read; a refusal leaves it closed', async () => {
  await open([{ title: '缴费通知', type: 2, read: false }, { title: '放假通知' }]);
  await vi.waitFor(() => expect(dots()).toBe(3)); // both tabs and the message
  disturb('message.readMessage', { refuse: '服务器繁忙' });
  await button(/缴费通知/).click();
  await expect.element(page.getByText('服务器繁忙')).toBeVisible();
  // The refusal came before the page changed, so the message is neither opened nor counted as
  // read.
  expect(top()).toBe(mail);
  calm();
  await button(/缴费通知/).click();
  await vi.waitFor(() => expect(top()).toBe('/pages/order/MyOrder'));
  await pages.settled();
  await pages.back();
  // Of the 3 dots, those of the message and of its tab are gone, as the other message was read
  // from the start. The other tab keeps its dot.
  await vi.waitFor(() => expect(dots()).toBe(1));
});

test('news open the work, with its comments where somebody wrote', async () => {
  await open();
  await page.getByRole('tab', { name: '动态' }).click();
  await button(/王梓轩/).click();
  await vi.waitFor(() => expect(top()).toMatch('work-detail?videoId=1009&commentListShow=true'));
});

test('a row is swiped away, and all is marked as read', async () => {
  const sent = await open();
  await expect.element(button(/上课提醒/)).toBeVisible();
  // Clicks the element itself, which works whether or not the row has been swiped open. It takes
  // the first such button in the document, that of message 1.
  document.querySelector<HTMLElement>('[aria-label="删除"]')!.click();
  await expect.element(button(/上课提醒/)).not.toBeInTheDocument();
  await button('全部已读').click();
  await vi.waitFor(() => expect(dots()).toBe(0));
  expect(sent).toContain('DELETE message/1');
});

test('a list that could not be fetched can be tried again', async () => {
  // Set before `open`, so that the first fetch of the page already fails.
  disturb('message.getMessage', { offline: true });
  await open();
  calm();
  await page.getByText('加载失败，点击重试').click();
  await expect.element(button(/上课提醒/)).toBeVisible();
});
