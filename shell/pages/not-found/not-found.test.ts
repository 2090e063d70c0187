/*
 * Checks where the button of the not-found page leads, depending on whether a page lies below it.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useDemoServer } from '../../use/testing.ts';

test('leads back, and to the courses when no page lies below', async () => {
  useDemoServer();
  const notFound = '/pages/not-found/not-found';
  const app = await start('/pages/scan/index');
  // The locator is looked up anew at each tap, so it serves both openings of the page.
  const back = page.getByRole('button', { name: '返回' }).last();
  await pages.push(notFound);
  await back.click();
  await vi.waitFor(() => expect(pages.stack.at(-1)?.path).toBe('/pages/scan/index'));

  await pages.settled();
  // `relaunch` leaves this page alone on the stack, so going back has no target and the tap must
  // open the base page with `target=1`.
  await pages.relaunch(notFound);
  await back.click();
  await vi.waitFor(() => expect(pages.stack.at(-1)?.fullPath).toBe('/pages/base/base?target=1'));
  await pages.settled();
  app.unmount();
});
