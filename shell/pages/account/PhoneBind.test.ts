/*
 * Runs the phone-binding page in a browser against the demo server, for a new child who has no
 * number yet. The first confirmation is sent while the connection is down and must leave the page
 * open. The second is sent after `calm()` and must lead to the tab page with the number in the
 * store.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { account } from '../../../demo/account.ts';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { newcomer } from '../../../demo/api/world/child.ts';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { setStored, useStore } from '#shell/store';
import { useDemoServer } from '../../use/testing.ts';

const tabHost = '/pages/base/base';
const newNumber = '13900000009';
let app: App;
afterEach(() => app.unmount());

const field = (name: string) => page.getByRole('textbox', { name });
const button = (name: string) => page.getByRole('button', { name, exact: true });
const paths = () => pages.stack.map(({ path }) => path);

test('a number that could not be bound can be sent again', async () => {
  useDemoServer();
  const child = newcomer('70001');
  world.children.push(child);
  // Otherwise the question for the agreements would open over the next page.
  setStored('tipAgreement', true);
  app = await start('/pages/account/PhoneBind');
  useStore().updateTokenInfo(world.tokensFor(child));
  await field('请输入手机号').fill(newNumber);
  await button('获取验证码').click();
  await expect.element(page.getByRole('button', { name: '后重新获取' })).toBeDisabled();
  await field('请输入短信验证码').fill(account.code);
  disturb('account.bindMobile', { offline: true });
  await button('确认绑定').click();
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  expect(paths()).toEqual(['/pages/account/PhoneBind']);
  // Nothing is typed again from here on, so the second click depends on the number and code still
  // being in their fields.
  calm();
  await button('确认绑定').click();
  await expect.poll(() => paths()[0]).toBe(tabHost);
  expect(useStore().userInfo.mobile).toBe(newNumber);
});
