/*
 * Runs the page stack in a real document, with a mounted `PageStack` and mocked rules, and checks
 * the order of hooks, the resulting stack and what is visible. `open` starts with one page and
 * waits until it stands. A test then begins a change, and `done` advances the fake timers until it
 * is over, because a page change waits on timers and would otherwise never end. Pages log their
 * hooks into `ran`, which `taken` reads and empties. The last test needs the browser's history and
 * therefore switches to real timers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type App, createApp, defineComponent, h } from 'vue';
import { device } from '#device';
import {
  onBackPress,
  onHide,
  onLeave,
  onLoad,
  onReady,
  onShow,
  onUnload,
  type PageAddress,
  pages,
  type Rules,
  startPages,
  usePage,
} from './index.ts';
import PageStack from './PageStack.vue';

const home = '/pages/base/base';
const orders = '/pages/order/MyOrder';
const order = '/pages/order/OrderDetail';
const popup = '/pages/popup-fullscreen/popup-day-reward';
/** Hooks in the order in which they ran, such as "order show". */
let ran: string[];
let app: App;
const rules = {
  code: vi.fn<Rules['code']>(),
  unlocked: vi.fn<Rules['unlocked']>(),
  guard: vi.fn<Rules['guard']>(),
  lost: vi.fn<Rules['lost']>(),
};
const said = (names: string) => names.split(', ');
const taken = () => ran.splice(0);

const component = defineComponent({
  setup() {
    const { path, query } = usePage();
    const name = path.split('/').at(-1);
    const log = (event: string) => () => void ran.push(`${name} ${event}`);
    onLoad(log('load'));
    onReady(log('ready'));
    onShow((first) => log(first ? 'show first' : 'show')());
    onLeave(log('leave'));
    onHide(log('hide'));
    onUnload(log('unload'));
    // Tall enough to scroll, which the test of the kept scroll position relies on.
    return () => h('p', { style: 'height: 3000px' }, `${name} ${query.text('id')}`);
  },
});

async function open(first: PageAddress = home, code = component) {
  rules.code.mockResolvedValue(code);
  const opened = startPages(rules, first);
  app = createApp(PageStack);
  app.mount(document.body.appendChild(document.createElement('div')));
  await vi.runAllTimersAsync();
  expect(await opened).toBe(true);
  taken();
}

async function done<T>(change: Promise<T>) {
  await vi.runAllTimersAsync();
  return change;
}

beforeEach(() => {
  ran = [];
  // The reset after each test also removes this answer. `unlocked` gets none, and its undefined
  // keeps the lock in force.
  rules.guard.mockReturnValue(true);
  vi.useFakeTimers();
});
afterEach(() => {
  app.unmount();
  vi.useRealTimers();
  vi.resetAllMocks();
});

test('runs the hooks in their order, forwards and back', async () => {
  await open();
  expect(await done(pages.push(orders))).toBe(true);
  expect(taken()).toEqual(said('base leave, base hide, MyOrder load, MyOrder show first, MyOrder ready'));
  expect(await done(pages.push(order, { id: 5 }))).toBe(true);
  taken();
  expect(await done(pages.back(2))).toBe(true);
  // Removed pages unload from the top down before the uncovered one shows. `base` stayed alive all
  // along, so it neither loads again nor counts as shown for the first time.
  expect(taken()).toEqual(
    said('OrderDetail leave, OrderDetail hide, OrderDetail unload, MyOrder unload, base show'),
  );
});

test('refuses a change while another one runs, unless the app unlocks it', async () => {
  await open();
  const first = pages.push(orders);
  expect(await pages.push(order)).toBe(false);
  expect(await done(first)).toBe(true);

  rules.unlocked.mockReturnValue(true);
  // Both pass the guard before the code of either page arrives. The redirect is then `newest`, so
  // the push gives up after its fetch, and the redirect replaces `orders`, which is still the top
  // page.
  const changes = [pages.push(order, { id: 1 }), pages.redirect(order, { id: 2 })];
  expect(await done(Promise.all(changes))).toEqual([false, true]); // the newer one wins
  expect(pages.stack.map(({ fullPath }) => fullPath)).toEqual([home, `${order}?id=2`]);
});

test('a page can send the user on while it opens', async () => {
  await open();
  rules.unlocked.mockReturnValue(true);
  const transfer = defineComponent({
    setup() {
      // The push still holds the lock at this point, which is why `unlocked` must be true. The
      // redirect drops the top page, by then the transfer page itself, and leaves home and
      // `orders`.
      onLoad(() => pages.redirect(orders));
      onShow(() => ran.push('transfer show'));
      return () => h('p');
    },
  });
  rules.code.mockResolvedValueOnce(transfer);
  await done(pages.push('/pages/transfer-page/transfer-page'));
  expect(pages.stack.map(({ path }) => path)).toEqual([home, orders]);
  expect(document.querySelectorAll('section')).toHaveLength(2);
});

test.each([
  ['the guard refuses it', () => rules.guard.mockReturnValueOnce(false), 0],
  ['its code can not be fetched', () => rules.code.mockRejectedValueOnce(new Error('offline')), 1],
  [
    'the guard fails',
    () =>
      rules.guard.mockImplementationOnce(() => {
        throw new Error('broken');
      }),
    0,
  ],
])('stays and frees the way when %s', async (_, fail, lost) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await open();
  // Only after `open`, or the opening itself would use up the `Once` answer.
  fail();
  expect(await done(pages.push(orders))).toBe(false);
  expect(rules.lost).toHaveBeenCalledTimes(lost);
  expect(pages.stack).toHaveLength(1);
  expect(await done(pages.push(orders))).toBe(true);
});

test('the guard sees where a change comes from and can lead it elsewhere', async () => {
  await open(`${orders}?type=1`);
  // The guard is asked again about the path it returned. The second answer is the standing true,
  // so its last call has `order` as the target and the same origin as the first.
  rules.guard.mockReturnValueOnce(`${order}?id=7`);
  expect(await done(pages.redirect(home, { target: 2 }))).toBe(true);
  expect(rules.guard).toHaveBeenLastCalledWith(
    { path: order, fullPath: `${order}?id=7`, query: { id: '7' } },
    { path: orders, fullPath: `${orders}?type=1`, query: { type: '1' } },
  );
  expect(pages.stack.map(({ fullPath }) => fullPath)).toEqual([`${order}?id=7`]);
});

test('opens no page that the table lacks, and goes back no further than there are pages', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await open();
  const unknown = '/pages/order';
  expect(await done(pages.push(unknown as PageAddress))).toBe(false);
  expect(await done(pages.back())).toBe(false);
  expect(rules.guard).toHaveBeenCalledTimes(1);
});

test('the tab host lies below all other pages', async () => {
  await open();
  await done(pages.push(orders));
  await done(pages.push(order));
  // An ordinary redirect would keep home and `orders` below. For the entry page everything goes,
  // the older home included.
  await done(pages.redirect(home, { target: 4 }));
  expect(pages.stack.map(({ fullPath }) => fullPath)).toEqual([`${home}?target=4`]);
});

test('a page can deal with the way back itself', async () => {
  const asks = defineComponent({
    setup() {
      // `push` returns the new length: 1 at the first press, so the page handles it, and 2 at the
      // second, so the stack goes back. This needs `ran` to be empty beforehand.
      onBackPress(() => ran.push('asked') === 1);
      return () => h('p');
    },
  });
  await open();
  rules.code.mockResolvedValueOnce(asks);
  await done(pages.push(orders));
  taken();
  expect(await done(pages.back())).toBe(true);
  expect(pages.stack).toHaveLength(2);
  await done(pages.back());
  expect(pages.stack).toHaveLength(1);
});

test('a covered page keeps its place; through a transparent one it stays in view', async () => {
  await open();
  const [section] = document.querySelectorAll('section');
  pages.stack[0].scrollTo(700);
  await done(pages.push(orders));
  expect(section.checkVisibility()).toBe(false);
  await done(pages.push(popup));
  const visible = [...document.querySelectorAll('section')].map((element) => element.checkVisibility());
  // The popup is transparent, so the view reaches down to the topmost opaque page, `orders`, and
  // home stays hidden.
  expect(visible).toEqual([false, true, true]);
  await done(pages.back(2));
  expect(section.checkVisibility()).toBe(true);
  expect(pages.stack[0].scroller?.scrollTop).toBe(700);
});

test('a transition lasts as long as it was told, and takes no taps', async () => {
  await open();
  const change = pages.push(orders, {}, { type: 'fade-in', ms: 1000 });
  // The wait is one frame plus the rest of the 1000 ms, so at 990 it still runs and at 1010 it is
  // over.
  await vi.advanceTimersByTimeAsync(990);
  const stack = document.querySelector('main');
  expect(stack?.style.pointerEvents).toBe('none');
  expect(document.querySelector('section')?.checkVisibility()).toBe(true);
  await vi.advanceTimersByTimeAsync(20);
  expect(stack?.style.pointerEvents).toBe('');
  expect(document.querySelector('section')?.checkVisibility()).toBe(false);
  await change;
});

test("the browser's back button is the back key", async () => {
  vi.useRealTimers();
  const quit = vi.spyOn(device.app, 'quit').mockImplementation(() => {});
  rules.code.mockResolvedValue(component);
  app = createApp(PageStack);
  const opened = startPages(rules, home);
  app.mount(document.body.appendChild(document.createElement('div')));
  await opened;
  await pages.push(orders);
  history.back();
  // The stack shrinks when the transition begins, not when it ends, so the next press falls into
  // the movement and is ignored.
  await vi.waitFor(() => expect(pages.stack).toHaveLength(1));
  history.back(); // too early: the page is still moving
  await pages.settled();
  expect(quit).not.toHaveBeenCalled();
  history.back();
  await vi.waitFor(() => expect(quit).toHaveBeenCalled());
});
