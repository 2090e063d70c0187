/*
 * Runs whole uploads of `youku` against a stubbed `fetch` and checks what the handle's callbacks
 * are told. `useCloud` sets the answers and the account, and returns the list in which the sent
 * byte ranges gather.
 */
import { expect, test, vi } from 'vitest';
import { youku } from './youku.ts';

/** The cloud as it answers, by the end of the path; the last answer stays. */
function useCloud(answers: Record<string, object[]>) {
  const portions: string[] = [];
  vi.stubGlobal('fetch', async (url: string, { headers }: { headers?: Record<string, string> } = {}) => {
    // Of the requests in an upload, only those that carry a portion have headers.
    if (headers) portions.push(headers['Content-Range']);
    // Takes "show" from "videos/show.json" and "upload" from "api/upload/?upload_token=t".
    const [, name = ''] = /(\w+)(?:\.json)?\/?(?:\?.*)?$/.exec(url) ?? [];
    // This is the caller's own array, and `shift` below uses it up. An endpoint without answers
    // gives an empty object.
    const left = answers[name] ?? [{}];
    return Response.json(left.length > 1 ? left.shift() : left[0]);
  });
  // `upload` reads the account as soon as it is called, so it must be set before.
  youku.config = { client_id: 'c', access_token: 'a' };
  return portions;
}
/**
 * Lists of one answer are never shortened, so the tests can share them.
 */
const created = { create: [{ upload_token: 't', video_id: 'v' }], get_server_address: [{}] };
const film = (portions: number) => new File([new Uint8Array(youku.PORTION * portions)], 'film.mp4');

test('a film goes out in portions, each from where the cloud has got to', async () => {
  const portions = useCloud({
    ...created,
    upload: [
      { file_transfered: youku.PORTION },
      { file_transfered: 2 * youku.PORTION },
      { upload_server_name: 's' },
    ],
    commit: [{ video_id: 'v' }],
    show: [{ id: 'v', state: 'limited', bigThumbnail: 'p', duration: '9' }],
  });
  const told: unknown[] = [];
  await new Promise((resolve) => {
    youku
      .upload(film(2.5))
      .create(({ youku_id }) => told.push(youku_id))
      .progress(({ progress }) => told.push(progress))
      .uploadFinish(({ poster }) => told.push(poster))
      .success(({ state }) => resolve(told.push(state)));
  });
  // One portion of 2.5 is 40%, two are 80%, and the server name stands for the whole film. Poster,
  // duration and state are there at the first look, so no poll has to wait.
  expect(told).toEqual(['v', 40, 80, 100, 'p', 'limited']);
  const [one, two, all] = [1, 2, 2.5].map((count) => count * youku.PORTION);
  expect(portions).toEqual([
    ...[`bytes 1-${one}/${all}`, `bytes ${one + 1}-${two}/${all}`, `bytes ${two + 1}-${all}/${all}`],
  ]);
});

// The first two fail in `create`, the next two while portions are sent. The last gets an empty
// answer to `commit`, which has no `video_id`.
test.each([
  ['an account that has run out', { create: [{ error: { code: 1009 } }] }, '1009:Access token过期,需刷新'],
  ['an unknown code', { create: [{ error: { code: 1234 } }] }, '1234:'],
  ['a refused portion', { ...created, upload: [{ code: 5, description: 'no' }] }, 'no'],
  ['a count that does not grow', { ...created, upload: [{ file_transfered: 0 }] }, '上传失败, 网络错误!'],
  ['a film that is not confirmed', { ...created, upload: [{ upload_server_name: 's' }] }, '上传失败!'],
])('%s ends the upload with a word', async (_, answers: Record<string, object[]>, message) => {
  useCloud(answers);
  expect(await new Promise((resolve) => youku.upload(film(0.1)).error(resolve))).toBe(message);
});
