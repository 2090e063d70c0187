/*
 * Opens the invitation above the scan page, which lies above the tab host, and closes it in three
 * ways. The cross and a tap beside it take away the invitation alone. Its button also removes the
 * scan page and leaves the tab host with target=4.
 */
import { expect, onTestFinished, test } from 'vitest';
import { page } from 'vitest/browser';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useDemoServer } from '../../use/testing.ts';

const tabHost = '/pages/base/base';

test.each([
  ['its cross', () => page.getByRole('button', { name: '关闭' }).click(), [tabHost, '/pages/scan/index']],
  [
    'its button',
    () => page.getByText('领取任务').click({ position: { x: 0, y: 0 } }),
    [`${tabHost}?target=4`],
  ],
  [
    'a tap beside it',
    () => page.elementLocator(document.body).click({ position: { x: 5, y: 300 } }),
    [tabHost, '/pages/scan/index'],
  ],
])('the invitation to the tasks closes with %s', async (_, tap, left) => {
  useDemoServer({ loggedIn: true });
  const app = await start(tabHost);
  onTestFinished(() => app.unmount());
  await pages.push('/pages/scan/index');
  await pages.push('/pages/popup-fullscreen/popup-new-clock');
  await tap();
  await expect.poll(() => pages.stack.map(({ fullPath }) => fullPath)).toEqual(left);
});
