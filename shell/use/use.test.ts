/*
 * Checks the composables for repeated taps, paged lists, requests, countdowns, timers, sounds,
 * goods and orders. Apart from `once`, they are set up through `inPage`, since they belong to a
 * page and some have to end with it. Loads are mocks or promises whose resolvers the test keeps,
 * so that it decides which answer comes first. The hooks around the tests put back the clock, the
 * globals and the spies, so nothing carries over to the next test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { nextTick, ref } from 'vue';
import { usePhoneDouble } from '#device/testing';
import type { Answer } from '#shell/lib/api/calls';
import { pages } from '#shell/page';
import {
  once,
  useCountdown,
  useFetched,
  useGoodsDetail,
  useLatest,
  useOrderAtOnce,
  usePager,
  usePlayers,
  useTimers,
} from '.';
import { inPage } from './testing.ts';

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
});
afterEach(() => {
  // The countdown test leaves the fake clock on. Without this, the later tests that wait for real
  // milliseconds would never go on.
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * `total` stays 5 however many ids are given, so the pages of a test decide whether a pager ever
 * reaches it.
 */
const rows = (...ids: number[]): Answer<{ id: number }[]> => ({
  ok: true,
  status: 200,
  message: '',
  result: ids.map((id) => ({ id })),
  total: 5,
});
const lost: Answer<never> = { ok: false, message: '', shown: true };

test('once ignores calls while the first one runs, and is free again after a failure', async () => {
  // Replaced as soon as the action runs, because a promise calls its executor at once. `fail`
  // therefore belongs to the first call when it is used below.
  let fail = () => {};
  const action = vi.fn<() => Promise<void>>(
    () => new Promise<void>((_, reject) => (fail = () => reject(new Error('no')))),
  );
  const save = once(action);
  const first = save();
  // Resolves at once, since `busy` was set before the first call began to wait. If the action ran
  // again, this line would hang on a promise that nobody settles.
  await save();
  expect(action).toHaveBeenCalledTimes(1);
  expect(save.busy).toBe(true);
  fail();
  await expect(first).rejects.toThrow('no');
  expect(save.busy).toBe(false);
});

test('a pager repeats a page that failed, drops repeated rows and goes on from the rows left', async () => {
  const load = vi.fn<(page: number, size: number) => Promise<Answer<{ id: number }[]>>>();
  const pager = await inPage(() => usePager({ key: 'id', size: 2, load }));
  const ids = () => pager.rows.map(({ id }) => id);

  // Page 1, then page 2 lost, then page 2 again with row 2 repeated: 1, 2 and 2, 3 become 1, 2, 3.
  load.mockResolvedValueOnce(rows(1, 2)).mockResolvedValueOnce(lost).mockResolvedValueOnce(rows(2, 3));
  await pager.more();
  await pager.more();
  expect(pager).toMatchObject({ failed: true, ended: false, loading: false });
  await pager.more();
  expect(ids()).toEqual([1, 2, 3]);

  // Leaves rows 2 and 3, which at size 2 fill one page. The next load therefore asks for page 2
  // once more, not page 3, and row 4 is not skipped.
  pager.remove(1);
  load.mockResolvedValueOnce(rows(4));
  await pager.more();
  expect(ids()).toEqual([2, 3, 4]);
  expect(pager.ended).toBe(true);
  await pager.more();
  expect(load.mock.calls).toEqual([
    [1, 2],
    [2, 2],
    [2, 2],
    [2, 2],
  ]);
});

test('a pager reads its last page again for what is new there', async () => {
  const load = vi.fn<(page: number, size: number) => Promise<Answer<{ id: number }[]>>>();
  const pager = await inPage(() => usePager({ key: 'id', size: 2, load }));
  for (const page of [rows(1, 2), rows(3), rows(3, 4), rows()]) {
    load.mockResolvedValueOnce(page);
    // The count is read before the call: 0 and 1 lead to `more`, 2 to `refresh`, 3 to `more`
    // again. That gives the pages 1, 2, 2, 3.
    await (load.mock.calls.length === 2 ? pager.refresh() : pager.more());
  }
  expect(pager.rows.map(({ id }) => id)).toEqual([1, 2, 3, 4]);
  expect(load.mock.calls.map(([page]) => page)).toEqual([1, 2, 2, 3]);
});

test('a pager forgets the answer that a restart has overtaken', async () => {
  const answers: ((answer: Answer<{ id: number }[]>) => void)[] = [];
  const load = () => new Promise<Answer<{ id: number }[]>>((resolve) => answers.push(resolve));
  const pager = await inPage(() => usePager({ key: 'id', load }));
  void pager.more();
  const restarted = pager.restart();
  // The newer load is answered first; the older answer follows with a row that must not appear.
  answers[1](rows());
  await restarted;
  answers[0](rows(1));
  // Gives the late answer its turn. Without this wait the rows would be empty whether or not the
  // pager ignored it.
  await Promise.resolve();
  expect(pager).toMatchObject({ rows: [], empty: true });
});

// `pagesOf` is what the loads answer in turn, `asked` the page and size expected of each. By
// "total" the pager stops at 2 + 2 + 1 = 5 rows; by "empty" a page with one row of two does not
// end it. In "short" the 4 rows of the first load count as two pages of 2, so page 3 follows.
test.each([
  {
    end: 'total',
    size: 2,
    pagesOf: [rows(1, 2), rows(3, 4), rows(5)],
    asked: [
      [1, 2],
      [2, 2],
      [3, 2],
    ],
  },
  {
    end: 'empty',
    size: 2,
    pagesOf: [rows(1, 2), rows(3), rows()],
    asked: [
      [1, 2],
      [2, 2],
      [3, 2],
    ],
  },
  {
    end: 'short',
    size: 4,
    nextSize: 2,
    pagesOf: [rows(1, 2, 3, 4), rows(5)],
    asked: [
      [1, 4],
      [3, 2],
    ],
  },
] as const)('a pager ends by "$end"', async ({ pagesOf, asked, ...options }) => {
  const load = vi.fn<(page: number, size: number) => Promise<Answer<{ id: number }[]>>>();
  for (const answer of pagesOf) load.mockResolvedValueOnce(answer);
  const pager = await inPage(() => usePager({ key: 'id', load, ...options }));
  // More calls than any case needs: those after the end must not load.
  for (let page = 0; page < 5; page++) await pager.more();
  expect(load.mock.calls).toEqual(asked);
  expect(pager.ended).toBe(true);
});

test('what is shown outlasts a failed reload, and a newer question overtakes an older one', async () => {
  const answers: ((answer: Answer<{ id: number }[]>) => void)[] = [];
  const load = () => new Promise<Answer<{ id: number }[]>>((resolve) => answers.push(resolve));
  const fetched = await inPage(() => useFetched(load));
  const [old, newer] = [fetched.fetch(), fetched.fetch()];
  answers[1](rows(2));
  answers[0](rows(1));
  expect(await Promise.all([old, newer])).toEqual([undefined, [{ id: 2 }]]);
  const again = fetched.fetch();
  // A failure returns before `value` is assigned, so the rows of the last good answer stay beside
  // `failed`.
  answers[2](lost);
  await again;
  expect(fetched).toMatchObject({ value: [{ id: 2 }], failed: true });
});

test('a countdown counts to its start, then to its end, and starts again with a new end', async () => {
  // Without an end no timer is set, so the fake clock below is in place before the first one.
  const end = ref<number>();
  const events: string[] = [];
  const countdown = await inPage(() =>
    useCountdown({
      end,
      start: () => end.value && end.value - 60_000,
      onStart: () => events.push('start'),
      onEnd: () => events.push('end'),
    }),
  );
  vi.useFakeTimers();
  // The start lies 60 s before the end, so 26 hours are counted first: 93600 s, shown as 1 day and
  // 2 hours.
  end.value = Date.now() + 26 * 3_600_000 + 60_000;
  await vi.advanceTimersByTimeAsync(0);
  expect(countdown).toMatchObject({ days: 1, hours: 2, minutes: 0, seconds: 0, running: true });

  end.value = Date.now() + 62_000;
  await nextTick();
  // The start is now 2 s away. After 1999 ms one second is still shown, and the last millisecond
  // brings `onStart` and the 60 s to the end.
  await vi.advanceTimersByTimeAsync(1999);
  expect([countdown.total, events]).toEqual([1, []]);
  await vi.advanceTimersByTimeAsync(1);
  expect([countdown.total, events]).toEqual([60, ['start']]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(countdown).toMatchObject({ total: 0, running: false });

  // Start and end have both passed, so the two events come at once, one after the other.
  end.value = Date.now() - 1;
  await vi.advanceTimersByTimeAsync(0);
  expect(events).toEqual(['start', 'end', 'start', 'end']);
});

test('timers and answers end with their page', async () => {
  const tick = vi.fn<() => void>();
  // The relaunch below opens the same component again. Only its first setup may start the ticking,
  // or the second page would tick too.
  let opened = 0;
  const { current, every } = await inPage(() => {
    const timers = useTimers();
    if (!opened++) timers.every(10, tick);
    return { current: useLatest()(), every: timers.every };
  });
  await vi.waitFor(() => expect(tick).toHaveBeenCalled());
  expect(current()).toBe(true);

  await pages.relaunch('/pages/not-found/not-found', {}, { type: 'none' });
  every(10, tick); // an answer that comes late
  // Drops the ticks from before the page went; the 50 ms that follow would have room for several
  // new ones.
  tick.mockClear();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(tick).not.toHaveBeenCalled();
  expect(current()).toBe(false);
});

test('players play one sound at a time, and tell its end from a stop', async () => {
  usePhoneDouble({ length: 50 });
  const heard: string[] = [];
  const events = {
    onEnd: (name: string) => heard.push(`${name} ended`),
    onStop: (name: string) => heard.push(`${name} stopped`),
  };
  const [model, own] = await inPage(() => [usePlayers(events), usePlayers(events)]);
  model.play('model', 'a.mp3');
  own.play('own', 'b.mp3');
  // Both sets are on one page, yet starting a sound in the second has already stopped the first.
  expect([model.playing.value, own.playing.value]).toEqual([undefined, 'own']);
  await vi.waitFor(() => expect(heard).toEqual(['model stopped', 'own ended']));

  model.play('model', 'a.mp3');
  await pages.relaunch('/pages/not-found/not-found', {}, { type: 'none' });
  expect(heard.slice(2)).toEqual(['model stopped']);
});

test('goods that come late do not take the place of those that were chosen after them', async () => {
  // Resolvers by id; a later load of the same id takes the place of the earlier one.
  const come: Record<string, (goods?: { sharingImgUrl: string }) => void> = {};
  const detail = await inPage(() =>
    useGoodsDetail({
      id: 1,
      load: (id) => new Promise<{ sharingImgUrl: string } | undefined>((resolve) => (come[id] = resolve)),
      shareCard: () => ({ title: '小熊', summary: '' }),
    }),
  );
  const [first, second] = [detail.reload(), detail.show(2)];
  come[2]({ sharingImgUrl: 'http://a.cn/2.png' });
  come[1]({ sharingImgUrl: 'http://a.cn/1.png' });
  expect(await Promise.all([first, second])).toEqual([false, true]);
  expect(detail.share.value).toMatchObject({ imageUrl: 'http://a.cn/2.png', specificationId: 2 });

  // Goods 2 are already shown, so a reload that brings nothing gives false but neither sets
  // `failed` nor clears them.
  const again = detail.reload();
  come[2](undefined);
  expect([await again, detail.failed.value, detail.goods.value]).toEqual([false, false, expect.anything()]);
});

test.each([
  [2, '商品数量不足'],
  [3, '下单失败'],
])('an order at once that ends with %i: %s', async (status, text) => {
  usePhoneDouble();
  // The list of orders is empty; any other request gets the status under test.
  vi.stubGlobal('fetch', async (url: string) =>
    Response.json({ code: 200, result: url.includes('userOrders') ? [] : { status } }),
  );
  const { order, showConfirmModal } = await inPage(() => useOrderAtOnce({ tellAfter: 300 }));
  expect(await order(5)).toBe(false);
  // The order has already given false, but its message comes only after the delay, so it is looked
  // for twice.
  expect(page.getByText(text).elements()).toEqual([]);
  await expect.element(page.getByText(text)).toBeVisible();
  expect(showConfirmModal.value).toBe(false);
});
