/*
 * Tries out `device` in a page: recorder, sound, network, screen, storage, video and transfers.
 * Spies stand in where an answer has to be forced, such as a refused microphone or a lost
 * connection. The sound tests play takes that the recorder has just made, so they fail along with
 * it. Trouble is expected as a plain answer (false, undefined, a status of 0 or a failed flag),
 * not as a thrown error.
 */
import { afterEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { device, type Sound } from '../index.ts';

// Spies on shared objects such as `navigator` would otherwise reach into the next test.
afterEach(() => vi.restoreAllMocks());

/**
 * Collects the events in their order, so that a test sees doubled and unwanted ones as well.
 */
const eventsOf = (sound: Sound) => {
  const events: string[] = [];
  sound.on('ended', (failed) => events.push(failed ? 'failed' : 'ended'));
  sound.on('stopped', () => events.push('stopped'));
  return events;
};

/**
 * A take with a limit ends without a call of `stop`, which makes it a handy source of sound files.
 */
async function record(longest: number) {
  const path = await device.recorder.start({ longest }).file;
  if (!path) throw new Error('No take');
  return path;
}

describe('recorder', () => {
  test('records until it is stopped, then frees the microphone', async () => {
    const getUserMedia = vi.spyOn(navigator.mediaDevices, 'getUserMedia');
    const take = device.recorder.start();
    expect(await take.started).toBe(true);
    await new Promise((resolve) => setTimeout(resolve, 200));
    take.stop();
    const path = await take.file;
    expect(await device.files.size(path ?? '')).toBeGreaterThan(100);
    // The spy lets the real call through and keeps its promise. The stream is inactive once its
    // tracks have ended.
    const stream = await getUserMedia.mock.results[0].value;
    expect(stream.active).toBe(false);
  });

  test('ends by itself at the longest time', async () => {
    const begun = performance.now();
    const path = await record(300);
    expect(performance.now() - begun).toBeGreaterThanOrEqual(300);
    expect(await device.files.asDataUrl(path)).toMatch(/^data:audio\/.+;base64,/);
  });

  test('gives nothing when it is stopped before the microphone is open, or refused', async () => {
    const early = device.recorder.start();
    // Stopped in the same turn, before the promise of the microphone can settle.
    early.stop();
    expect([await early.started, await early.file]).toEqual([false, undefined]);

    vi.spyOn(navigator.mediaDevices, 'getUserMedia').mockRejectedValue(
      new DOMException('', 'NotAllowedError'),
    );
    const refused = device.recorder.start();
    expect([await refused.started, await refused.file]).toEqual([false, undefined]);
  });

  test('a new take ends the one before', async () => {
    const first = device.recorder.start();
    await first.started;
    await new Promise((resolve) => setTimeout(resolve, 200));
    const second = device.recorder.start({ longest: 200 });
    // The test does not stop the first take itself; the second start has to bring its file.
    expect(await first.file).toBeDefined();
    expect(await second.file).toBeDefined();
  });
});

describe('sound', () => {
  test('tells its length and reports its end once', async () => {
    const sound = device.sound.open(await record(400));
    const events = eventsOf(sound);
    sound.play();
    await vi.waitFor(() => expect(events).toEqual(['ended']));
    // With no decimals asked for, a difference below 0.5 passes, since a recording does not hit
    // its length exactly.
    expect(sound.duration).toBeCloseTo(0.4, 0);
    // Stopping after the end must not add a 'stopped'.
    sound.stop();
    expect(events).toEqual(['ended']);
  });

  test('a missing file ends as failed, once for each play', async () => {
    const sound = device.sound.open('/no-such-sound.mp3');
    const events = eventsOf(sound);
    // Time enough for the loading to fail. Before `play` that must stay unreported.
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(events).toEqual([]);
    sound.play();
    await vi.waitFor(() => expect(events).toEqual(['failed']));
  });

  test('stopping tells so, closing is silent', async () => {
    const path = await record(1000);
    const [stopped, closed] = [device.sound.open(path), device.sound.open(path)];
    const events = [eventsOf(stopped), eventsOf(closed)];
    for (const sound of [stopped, closed]) sound.play();
    // The sound has to be really running first, or there would be nothing to stop.
    await vi.waitFor(() => expect(stopped.position).toBeGreaterThan(0));
    // The pause leaves no event of its own, and the stop is still told from the paused state.
    stopped.pause();
    stopped.stop();
    closed.close();
    // Gives a late event of the closed sound the chance to show up.
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(events).toEqual([['stopped'], []]);
  });
});

test('only another kind of connection is a change of the network', () => {
  const kinds: number[] = [];
  const off = device.network.onChange((kind) => kinds.push(kind));
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true);
  // The first event finds the phone online as before and is not passed on. Going offline then
  // gives 1, coming back gives 3.
  dispatchEvent(new Event('online'));
  for (const isOnline of [false, true]) {
    online.mockReturnValue(isOnline);
    dispatchEvent(new Event(isOnline ? 'online' : 'offline'));
  }
  off();
  expect(kinds).toEqual([1, 3]);
});

test('the phone on a desktop turns, but keeps its size while a film fills the screen', () => {
  // The frame goes into the topmost document, as the tests may themselves run inside a frame.
  const frame = top!.document.createElement('iframe');
  onTestFinished(() => frame.remove());
  frame.dataset.phone = '';
  frame.style.cssText = 'width: 300px; height: 600px; border: 0';
  top!.document.body.append(frame);
  // As long as `matches` says yes, the film counts as filling the screen and the lock leaves the
  // width at 300. After that the same call swaps 300 × 600 for 600 × 300.
  const filled = vi.spyOn(frame, 'matches').mockReturnValue(true);
  device.screen.lock('landscape');
  expect(frame.offsetWidth).toBe(300);
  filled.mockReturnValue(false);
  device.screen.lock('landscape');
  expect([frame.offsetWidth, frame.offsetHeight]).toEqual([600, 300]);
});

test('a phone that lacks a service answers, and throws nothing', async () => {
  // This navigator has nothing but `mediaDevices`, so the other services are lacking.
  vi.stubGlobal('navigator', { mediaDevices: navigator.mediaDevices });
  vi.stubGlobal('MediaRecorder', undefined);
  // Restoring the mocks does not bring back stubbed globals, so this test does it itself.
  onTestFinished(() => void vi.unstubAllGlobals());
  const answers = [
    device.location.find(),
    device.updates.download('http://[', {}),
    device.recorder.start().file,
  ];
  expect(await Promise.all(answers)).toEqual([undefined, undefined, undefined]);
});

test('clearing the storage of a page leaves the shared texts', () => {
  device.storage.set('tokenInfo', '{"data":{}}');
  // Written past `device`, as a page would do it; this is the entry that has to go.
  localStorage.setItem('token', '"a"');
  device.storage.clearPage();
  expect([localStorage.getItem('token'), device.storage.get('tokenInfo')]).toEqual([null, '{"data":{}}']);
  // The shared text outlives `clearPage`, so it is taken away by hand for the tests that follow.
  device.storage.remove('tokenInfo');
});

test('a video that can not be played ends once and leaves the page when closed', async () => {
  const ended = vi.fn<(failed: boolean) => void>();
  const video = device.video.open('/no-such-video.mp4', ended, {
    left: 10,
    top: 20,
    width: 300,
    height: 200,
  });
  const box = document.querySelector('video')?.getBoundingClientRect();
  expect(box).toMatchObject({ left: 10, top: 20, width: 300, height: 200 });
  video.play();
  // One call with `true`: it has ended, and as failed.
  await vi.waitFor(() => expect(ended.mock.calls).toEqual([[true]]));
  video.close();
  expect(document.querySelector('video')).toBeNull();
});

describe('transfer', () => {
  const body = (parts: string[]) =>
    new ReadableStream({
      // Each part is a chunk of its own, so progress can be seen in steps.
      start(to) {
        for (const part of parts) to.enqueue(new TextEncoder().encode(part));
        to.close();
      },
    });

  test('downloads with progress and uploads the file in a form', async () => {
    const fetched = vi.spyOn(window, 'fetch');
    // The header gives the total. The chunks of 2 and 3 bytes then report 2 of 5 and 5 of 5.
    fetched.mockResolvedValueOnce(new Response(body(['ab', 'cde']), { headers: { 'content-length': '5' } }));
    const progress: number[][] = [];
    const path = await device.transfer.download('https://files.test/a%20b.txt?size=5', {
      onProgress: (...sizes) => progress.push(sizes),
    });
    expect(progress).toEqual([
      [2, 5],
      [5, 5],
    ]);

    // A refused upload still hands over the status and text of the server.
    fetched.mockResolvedValueOnce(new Response('no', { status: 413 }));
    const answer = await device.transfer.upload('/upload', {
      file: { key: 'files', path: path ?? '' },
      fields: { Text: 'cat' },
    });
    expect(answer).toEqual({ status: 413, text: 'no' });
    const form = fetched.mock.calls[1][1]?.body;
    if (!(form instanceof FormData)) throw new TypeError('No form');
    expect(form.get('Text')).toBe('cat');
    // The name comes from the address of the download, decoded and without its query.
    expect(form.get('files')).toMatchObject({ name: 'a b.txt', size: 5 });
  });

  test('gives nothing after a refusal, a lost connection or a cancel', async () => {
    const fetched = vi.spyOn(window, 'fetch');
    fetched.mockResolvedValueOnce(new Response('', { status: 404 }));
    expect(await device.transfer.download('/gone')).toBeUndefined();
    fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'));
    expect(await device.transfer.download('/lost')).toBeUndefined();
    // From here on the real `fetch` answers, so that the aborted signal and the unknown blob fail
    // by themselves.
    fetched.mockRestore();
    expect(await device.transfer.download('/', { signal: AbortSignal.abort() })).toBeUndefined();
    expect(await device.transfer.upload('/', { file: { key: 'file', path: 'blob:unknown' } })).toEqual({
      status: 0,
      text: '',
    });
  });
});
