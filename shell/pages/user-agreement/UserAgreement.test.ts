/*
 * Opens the agreement page on top of the first page, with storage that says whether it was
 * accepted before, and checks when its button can be used. Requests go to the demo server through
 * a stubbed `fetch`; `disturb` makes one of them fail until `calm`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { usePhoneDouble } from '#device/testing';
import { pages } from '#shell/page';
import { useStore } from '#shell/store';
import { start } from '#shell/start';
import { answer, calm, disturb } from '../../../demo/api/index.ts';

const agreement = '/pages/user-agreement/UserAgreement';
const button = page.getByRole('button', { name: '我同意' });
let app: App;

async function open(accepted: boolean) {
  // Both values stand under `data`, where `getStored` looks for them. Without `launchGuide` the
  // guard would lead to the guide instead of the entry page.
  usePhoneDouble({ storage: { launchGuide: '{"data":true}', tipAgreement: `{"data":${accepted}}` } });
  app = await start();
  await pages.push(agreement, {}, { type: 'none' });
}

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) => answer(new Request(url, init)));
});
afterEach(() => {
  app.unmount();
  calm();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('can be accepted once there were 15 s to read it', async () => {
  await open(false);
  await expect.element(button).toHaveTextContent('我同意(15s)');
  await expect.element(button).toBeDisabled();
  // Just `Date` jumps ahead. Timers stay real, so the page and the retries of `expect.element` go
  // on running.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 15_000 });
  await expect.element(button).toHaveTextContent(/^我同意$/);
  await button.click();
  // Accepting closes the page, which leaves the one below it.
  await vi.waitFor(() => expect(pages.stack).toHaveLength(1));
  expect(useStore().readData).toEqual({ agreement: 1, policy: 0 });
});

test('is only shown once it was accepted on this phone', async () => {
  await open(true);
  await expect.element(page.getByText('星芽乐园').first()).toBeVisible();
  expect(button.elements()).toEqual([]);
});

test('a text that could not be fetched can be asked for again, and nobody agrees without it', async () => {
  disturb('user.getAgreement', { lost: true });
  await open(false);
  const retry = page.getByRole('button', { name: '加载失败，点击重试' });
  await expect.element(retry).toBeVisible();
  expect(button.elements()).toEqual([]);
  calm();
  await retry.click();
  await expect.element(button).toHaveTextContent('我同意(15s)');
});
