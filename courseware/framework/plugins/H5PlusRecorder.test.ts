/*
 * Runs the recorder against a double of the phone and a clock that moves only when a test advances
 * it, so takes, playback and polling need no real time. Uploads are answered by a mocked
 * `device.transfer.upload`, lookups of a score by a mocked `fetch`. The child and the token are
 * read from `window` when a request is made; they are set before each test and removed after it,
 * and a test may replace them in between.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { settings } from '#settings';
import { quietPage, type TestClock } from '#stage/testing';
import { H5PlusRecorder } from './H5PlusRecorder';

const info = { applicationId: 'a', studentId: 's', token: '', baseUrl: 'https://server' };
let clock: TestClock;
let phone: ReturnType<typeof usePhoneDouble>;

beforeEach(() => {
  ({ clock } = quietPage());
  // A file plays for 2000 ms on the test clock; the one named "broken" can't be played.
  phone = usePhoneDouble({ clock, length: 2000, broken: ['broken'] });
  window.applicationInfo = info;
  window.xyToken = 'token';
});
afterEach(() => {
  window.applicationInfo = window.xyToken = undefined;
  vi.restoreAllMocks();
});

test('a take ends when it is stopped; a microphone that is refused says so', async () => {
  const recorder = new H5PlusRecorder();
  const take = recorder.record();
  await clock.advance(1000);
  recorder.stop();
  expect(await take).toMatch(/^blob:/);
  expect(recorder.audioSrc).toBe(await take);

  // A refused microphone makes `started` false, and `record` then throws instead of waiting for a
  // file.
  phone.answerMicrophone('denied');
  await expect(recorder.record()).rejects.toThrow('设备还未准备完成，耐心等待哦！');
});

test('a take is sent under the name of the child', async () => {
  const upload = vi
    .mocked(device.transfer.upload)
    .mockResolvedValue({ status: 200, text: '{"evalId":"e","id":"i"}' });
  const recorder = new H5PlusRecorder();
  expect(await recorder.upload('take', 'I can run', 2, 0)).toMatchObject({ evalId: 'e' });
  expect(await recorder.uploadWithVideo('take', 'song', 0, 3)).toMatchObject({ id: 'i' });

  const common = { file: { key: 'files', path: 'take' }, headers: { Authorization: 'Bearer token' } };
  // The key joins student, application and place: page 2 gives "s-a-2", part 0 with take 3 gives
  // "s-a-0-3".
  expect(upload.mock.calls).toEqual([
    [
      'https://server/api/ClockIn/Audio/Eval',
      { ...common, fields: { Key: 's-a-2', Text: 'I can run', EvalType: '2', BatchNumber: '0' } },
    ],
    ['https://server/api/Video/Synthetic', { ...common, fields: { Key: 's-a-0-3', VideoName: 'song' } }],
  ]);
});

// The key falls back to a setting when the child or its id is missing, the token when it is empty.
// Each row lacks just one of the two, and that alone must stop the upload.
test.each([
  ['no child', undefined, 'token', { recordingKey: 'key' }],
  ['a child without an id', { ...info, studentId: '' }, 'token', { recordingKey: 'key' }],
  ['no token', info, '', { recordingToken: 'secret' }],
])('with %s nothing leaves the device unless a setting stands in', async (_, child, token, setting) => {
  window.applicationInfo = child;
  window.xyToken = token;
  const upload = vi.mocked(device.transfer.upload).mockResolvedValue({ status: 200, text: '{}' });
  const send = () => new H5PlusRecorder().upload('take', '', 0, 0);
  await expect(send()).rejects.toThrow('No child or no token');
  expect(upload).not.toHaveBeenCalled();

  // `settings` is one object shared by its importers, so its values are copied and put back.
  const before = { ...settings };
  Object.assign(settings, setting);
  await send();
  Object.assign(settings, before);
  expect(upload).toHaveBeenCalledTimes(1);
});

// Only status 200 gets as far as parsing; there a page of HTML fails in `JSON.parse`, whose
// message names JSON.
test.each([
  [404, '', 'not found'],
  [500, '{}', 'Status 500'],
  [200, '<html>', 'JSON'],
])('an answer of status %i with "%s" is a failure', async (status, text, message) => {
  vi.mocked(device.transfer.upload).mockResolvedValue({ status, text });
  await expect(new H5PlusRecorder().uploadWithVideo('take', 'song', 0, 0)).rejects.toThrow(message);
});

// Without a second argument `getEvalData` asks 31 times at most, so an answer that would come at
// request 40 is never reached.
test.each([
  { answers: 5, asked: 5 },
  { answers: 40, asked: 31 },
])(
  'a score is asked for every 100 ms: there at request $answers, $asked requests',
  async ({ answers, asked }) => {
    const ask = vi.spyOn(window, 'fetch').mockImplementation(async () => {
      // The call being answered is already in `mock.calls`, so this is the second request. Its
      // failure must not end the polling.
      if (ask.mock.calls.length === 2) throw new Error('no net'); // counts as an empty answer
      return ask.mock.calls.length < answers
        ? new Response(null, { status: 204 })
        : Response.json({ score: 90 });
    });
    // The catch is attached at once, so giving up while the clock advances leaves no unhandled
    // rejection, and `result` becomes the message.
    const result = H5PlusRecorder.getEvalData('a/b').catch(({ message }: Error) => message);
    // The first request goes out at 0 ms, so number n follows at (n - 1) × 100. For 5 requests,
    // four have been made at 399 ms and the fifth comes at 400.
    await clock.advance((asked - 1) * 100 - 1);
    expect(ask).toHaveBeenCalledTimes(asked - 1);
    await clock.advance(1);
    expect(ask).toHaveBeenCalledTimes(asked);
    expect(await result).toEqual(asked === answers ? { score: 90 } : '获取评分失败');

    const [url, request] = ask.mock.calls[0];
    expect(url).toBe('https://server/api/ClockIn/Eval/a%2Fb');
    expect(new Headers(request?.headers).get('Authorization')).toBe('Bearer token');
  },
);

test('a take is over when it has been heard, cut, or could not be played', async () => {
  const heard = H5PlusRecorder.play('take');
  await clock.advance(2000);
  await heard;

  const cut = H5PlusRecorder.play('take');
  const then = vi.fn<() => void>();
  H5PlusRecorder.stopPlay(then);
  await cut;
  expect(then).toHaveBeenCalledOnce();

  await expect(H5PlusRecorder.play()).rejects.toThrow('未存在录音文件');
  // Playback and clock have to run together: the failure only arrives as time passes, and
  // `allSettled` takes the rejection in the same step.
  const [broken] = await Promise.allSettled([H5PlusRecorder.play('broken'), clock.advance(1)]);
  expect(broken.status).toBe('rejected');
});
