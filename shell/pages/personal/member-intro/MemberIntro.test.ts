/*
 * Shows that the page on membership opens without a login and needs nothing from the server.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { start } from '#shell/start';
import { useDemoServer } from '../../../use/testing.ts';

test('the page tells a guest too what a member has, without a server', async () => {
  const sent = useDemoServer();
  const app = await start('/pages/personal/member-intro/MemberIntro');
  onTestFinished(() => app.unmount());
  await expect.element(page.getByRole('heading', { name: '星芽学员', exact: true })).toBeVisible();
  await expect.element(page.getByText('会员专享价')).toBeVisible();
  // Calls to the log are left out, since they may happen on any page.
  expect(sent.filter((call) => !call.includes('log/'))).toEqual([]);
});
