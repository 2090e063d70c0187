/*
 * Checks the time limit, the choice of server and the headers of request, with fetch replaced so
 * that nothing goes over the network.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { settings } from '#settings';
import { quietPage } from '#stage/testing';
import { request } from './request';

afterEach(() => {
  window.applicationInfo = undefined;
  vi.restoreAllMocks();
});

test('a server that is silent for 15 s counts as failed', async () => {
  const { clock } = quietPage();
  // This fetch doesn't answer; like the real one, it rejects with the signal's reason once it is
  // aborted.
  vi.spyOn(window, 'fetch').mockImplementation(
    (_, options) =>
      new Promise((_, reject) =>
        options?.signal?.addEventListener('abort', () => reject(options.signal?.reason)),
      ),
  );
  let failure: Error | undefined;
  request.get('/slow').catch((error: Error) => (failure = error));
  // One millisecond short of the limit the request still has to be pending.
  await clock.advance(14_999);
  expect(failure).toBeUndefined();
  await clock.advance(1);
  expect(failure).toBeInstanceOf(Error);
});

test('the page that starts an activity names the server; without a token none is sent', async () => {
  quietPage();
  const ask = vi.spyOn(window, 'fetch').mockImplementation(async () => Response.json({ score: 1 }));
  await request.get('/a');
  // This record supplies the address alone: request takes its token from window.xyToken, which the
  // test doesn't set, so no Authorization header is expected.
  window.applicationInfo = { applicationId: '', studentId: '', token: '', baseUrl: 'https://server' };
  await request.get('/a');
  expect(ask.mock.calls.map(([url]) => url)).toEqual([
    `${settings.coursewareHost}/api/a`,
    'https://server/api/a',
  ]);
  const headers = new Headers(ask.mock.lastCall?.[1]?.headers);
  expect([headers.get('baseURL'), headers.get('Authorization')]).toEqual(['https://server/api', null]);
});
