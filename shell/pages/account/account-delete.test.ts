/*
 * Checks the deletion of an account from both sides: what the learner has to do first, and what is
 * left on the phone afterwards. The first test goes from the unread agreement through a failed
 * load and the waiting time to a ticked box, then cancels. The second plants data in every kind of
 * storage, lets the deletion fail, then lets it succeed and searches the same places again. The
 * demo server's `world` is shared state that both the app and the assertions read.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { setStored, useStore } from '#shell/store';
import { useDemoServer } from '../../use/testing.ts';

const deletion = '/pages/account/account-delete';
const tabHost = '/pages/base/base';
let app: App;
afterEach(() => {
  app.unmount();
  localStorage.clear();
  sessionStorage.clear();
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const tick = page.getByRole('checkbox');
const clickTick = () => tick.click({ position: { x: 9, y: 9 } }); // beside the link
const top = () => pages.stack.at(-1)?.fullPath;

test('the account can only be deleted once the agreement was read for 15 seconds', async () => {
  const sent = useDemoServer({ loggedIn: true });
  app = await start(deletion);
  await button('确认注销').click();
  await expect
    .element(page.getByRole('alert'))
    .toHaveTextContent('请阅读并勾选同意用户注销协议,即可确认注销');
  // Ticking too early is answered with a hint, and the agreement has to be opened before the box
  // can be used.
  await clickTick();
  await expect.element(page.getByText('请先阅读并同意《用户注销协议》')).toBeVisible();

  disturb('user.getAgreement', { lost: true });
  await button('去阅读').click();
  await expect.element(button('加载失败，点击重试')).toBeVisible();
  expect(page.getByText('我同意').elements()).toEqual([]);
  calm();
  await button('加载失败，点击重试').click();
  await expect.element(page.getByRole('button', { name: '我同意(' })).toBeDisabled();
  const now = Date.now();
  // Only the clock is moved, real timers go on running. The page sees 15 seconds gone at its next
  // look at the clock, so the test needn't wait for them.
  vi.spyOn(Date, 'now').mockImplementation(() => now + 15_000);
  // The exact name matches once the count in brackets has gone from the button, so this click
  // waits for the end of the countdown.
  await button('我同意').click();
  await expect.poll(top).toBe(`${deletion}?readOver=yes`);
  // Coming back with `readOver=yes` permits the tick but doesn't set it.
  await expect.element(tick).not.toBeChecked();
  await clickTick();
  await expect.element(tick).toBeChecked();

  await button('确认注销').click();
  await button('取消').click();
  expect(sent).not.toContain('POST account/close');
});

/** What the phone remembers beside the login: of the child, of the phone, and of a brother. */
function useTheApp() {
  const [{ studentId }] = world.children;
  const result = (child: string) => ({ studentId: child, url: `result of ${child}`, params: {} });
  // Each list holds one result of the child and one of the brother, so that a deletion which
  // empties the whole list is noticed as well.
  for (const list of ['unsentResults', 'unsentActivities'])
    device.storage.set(list, JSON.stringify([result(studentId), result('brother')]));
  setStored('location', { longitude: 121, latitude: 31 });
  setStored('searchHistory', ['hannah']);
  localStorage.setItem('sId', `"${studentId}"`);
  sessionStorage.setItem('token', '"access"');
  device.secrets.set('pwd', 'xingya123');
  return [result('brother')];
}

test.each([
  ['refused', { refuse: '还有未完成的订单' }, '还有未完成的订单'],
  ['without a connection', { offline: true }, '网络无响应，请稍后重试'],
])(
  'nothing of a deleted account stays on the phone, but everything while it is %s',
  async (_, trouble, text) => {
    useDemoServer({ loggedIn: true });
    const ofBrother = useTheApp();
    app = await start(`${deletion}?readOver=yes`);
    const { studentId, info } = world.children[0];
    const traces = [studentId, info.mobile!, 'hannah', 'access', 'xingya123', '121'];
    // Reads every storage anew at each call. The filter keeps the order of `traces`, so a full
    // result can be compared with the array itself.
    const left = () => {
      const texts = device.storage.keys().map((key) => device.storage.get(key));
      const all = [
        texts,
        { ...localStorage },
        { ...sessionStorage },
        device.secrets.get('pwd'),
        useStore().$state,
      ];
      return traces.filter((trace) => JSON.stringify(all).includes(trace));
    };
    const confirm = async () => {
      await button('确认注销').click();
      await expect.element(page.getByText('账号注销后无法找回')).toBeVisible();
      await button('确定').click();
    };

    await clickTick();
    disturb('account.closeAccount', trouble);
    await confirm();
    await expect.element(page.getByText(text)).toBeVisible();
    // This also proves that each trace can be found at all. Without it, the empty result after the
    // deletion would mean little.
    expect([left(), top()]).toEqual([traces, `${deletion}?readOver=yes`]);

    calm();
    await confirm();
    await expect.element(page.getByText('账号已注销')).toBeVisible();
    expect(top()).toBe(tabHost);
    expect(world.children).toEqual([]);
    for (const list of ['unsentResults', 'unsentActivities'])
      expect(JSON.parse(device.storage.get(list) ?? '')).toEqual(ofBrother);
    expect(left()).toEqual([]);
    // The deletion doesn't wipe the whole storage: this entry has to be there afterwards.
    expect(device.storage.get('launchGuide')).toBe('{"data":true}');
  },
);
