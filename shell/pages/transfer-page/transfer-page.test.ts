/*
 * Starts the app, sends it through the transfer page with one query per row, and waits until the
 * top of the stack is the address that the row expects. Then it checks the orientation that was
 * locked and that the transfer page has left the stack. The address put into the store beforehand
 * is what the row with the empty query falls back to.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { useDemoServer } from '../../use/testing.ts';

const transfer = '/pages/transfer-page/transfer-page';
const detail = '/pages/book-detail/index';
const dub = '/pages/dub/dub';
const cached = '/pages/student-show/choose-dub/choose-dub?videoType=2';
let app: App;
afterEach(async () => {
  // A page change still under way ends first, so that it does not run on in an unmounted app.
  await pages.settled();
  app.unmount();
});

test.each([
  // Callers write the address by hand, with and without encoding, or leave it to the router.
  [
    `direction=landscape&targetUrl=${encodeURIComponent(`${dub}?id=3&TagId=5`)}`,
    `${dub}?id=3&TagId=5`,
    'landscape',
  ],
  [`direction=landscape&targetUrl=${dub}?id=3&TagId=5`, `${dub}?id=3&TagId=5`, 'landscape'],
  [
    `targetUrl=${detail}&specificationId=7&endTime=a b`,
    `${detail}?specificationId=7&endTime=a%20b`,
    'portrait',
  ],
  ['direction=portrait&targetUrl=/pages/nowhere&id=1', '/pages/base/base', 'portrait'],
  ['', cached, 'portrait'],
])('"%s" leads to %s', async (query, target, orientation) => {
  useDemoServer();
  app = await start('/pages/scan/index');
  useStore().updateBookNavigateCache({ url: cached });
  await pages.push('/pages/management-notice/management-notice');
  await pages.redirect(`${transfer}?${query}`);
  await vi.waitFor(() => expect(pages.stack.at(-1)?.fullPath).toBe(target), 3000);
  expect(device.screen.lock).toHaveBeenCalledWith(orientation);
  expect(pages.stack.map(({ path }) => path)).not.toContain(transfer);
});
