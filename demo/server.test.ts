/*
 * Tests the demo server from outside, by handing requests to `answer` and looking at status,
 * headers and bytes; no port is opened. The functions of the media framework supply the ids, which
 * the tests put into paths as a page would. Covered are the type of each kind of file, unknown
 * ids, the length of a film, byte ranges and the way of a recording from upload to result.
 */
import { expect, test, vi } from 'vitest';
import {
  atlas,
  boxPieces,
  clip,
  cutout,
  effect,
  letterSound,
  looks,
  picture,
  poster,
  say,
} from '../courseware/framework/media';
import { answer } from './server';

/**
 * `Request` needs a whole address, but only the path behind the host decides who answers.
 */
const get = (path: string, headers = {}) => answer(new Request(`http://localhost${path}`, { headers }));

test('every kind of medium is there under its addresses', async () => {
  const film = clip('A short film about a cat');
  const figure = cutout('rabbit', 200, 150);
  const button = looks(['recordBtn', 'stopBtn'], 80, 80);
  const box = boxPieces('normal', 'answerPanel');
  const art = { title: 'The Red Car', line: 'Level 1', place: 'meadow', things: ['automobile'] };
  // The type follows what is sent, not the ending: sound under .mp3 is WAV, and a poster with a
  // Chinese title is SVG under .png. The same cutout is asked for as picture, frame list and
  // sound.
  const files: [path: string, type: string][] = [
    [`Image/${picture('cat', 80, 80)}.png`, 'image/png'],
    [`Image/${picture('farm', 80, 80, '0123456789abcdef0123456789abcdef')}.png`, 'image/png'],
    ['Image/toolbarRightHandle.png', 'image/png'],
    [`Image/${figure}.png`, 'image/png'],
    [`Image/${poster({ ...art, width: 360, height: 480 })}.png`, 'image/png'],
    [`Image/${poster({ ...art, title: '红色小汽车', width: 360, height: 480 })}.png`, 'image/svg+xml'],
    [`AnimationJson/${figure}.json`, 'application/json'],
    [`Audio/${figure}.mp3`, 'audio/wav'],
    [`AnimationJson/${button}.json`, 'application/json'],
    [`AnimationJson/${box}.json`, 'application/json'],
    [`AnimationJson/${atlas({ a: 'cat' }, 50, 50)}.xml`, 'text/xml'],
    [`Audio/${say('clickTheLetter')}.mp3`, 'audio/wav'],
    [`Audio/${letterSound('sh')}.mp3`, 'audio/wav'],
    [`Audio/${effect('applause')}.mp3`, 'audio/wav'],
    [`Video/${film}.ts`, 'video/mp2t'],
    [`Video/${film}_m.ts`, 'video/mp2t'],
    [`Video/${film}.mp4`, 'video/mp4'],
    [`Image/${film}_t.jpg`, 'image/jpeg'],
    [`Audio/${film}.mp3`, 'audio/wav'],
  ];
  for (const [path, type] of files) {
    const response = await get(`/upload/${path}`);
    // The path is compared along with the rest so that a failure shows which file it was.
    expect([path, response.status, response.headers.get('content-type')]).toEqual([path, 200, type]);
    // More than a bare header: that of a plain WAV file takes 44 bytes.
    expect((await response.arrayBuffer()).byteLength).toBeGreaterThan(70);
  }
});

test('the shared tables are known, and an id that nobody described is missing', async () => {
  expect((await get('/upload/Image/39fb6465ddeec6224ee52e959999d9ec.png')).status).toBe(200); // exit button
  // Keeps the expected warning off the console and records it. The known id is asked for before,
  // so exactly one call may be counted.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const unknown = `/upload/Image/${'f'.repeat(32)}.png`;
  expect((await get(unknown)).status).toBe(404);
  expect(warn.mock.calls).toEqual([[expect.stringContaining(unknown)]]);
});

test('a film lasts a little longer than its name takes to say', async () => {
  const id = clip('My point is that a cat is a good pet. Which card of these tells my point?');
  const bytes = async (path: string) => Buffer.from(await (await get(`/upload/${path}`)).arrayBuffer());
  const [film, speech] = [await bytes(`Video/${id}_m.ts`), await bytes(`Audio/${id}.mp3`)];
  // Latin-1 turns each byte into one character, so the mark of a picture can be found by
  // splitting; n marks give n + 1 pieces.
  const pictures = film.toString('latin1').split('\0\0\x01\0').length - 1;
  // 25 pictures a second against 16,000 samples of two bytes. Speech of 160,000 bytes takes 5
  // seconds, and with the pause of 0.4 its film has 135 pictures, a difference of 0.4.
  const seconds = pictures / 25 - speech.length / 2 / 16_000;
  expect(seconds).toBeGreaterThan(0);
  expect(seconds).toBeLessThan(1);
});

test('a media player gets the part that it asks for', async () => {
  const path = `/upload/Video/${clip('cat')}.mp4`;
  const whole = new Uint8Array(await (await get(path)).arrayBuffer());
  const part = await get(path, { range: 'bytes=1000-1999' });
  expect([part.status, part.headers.get('content-range')]).toEqual([206, `bytes 1000-1999/${whole.length}`]);
  // The end of a range is included, that of `slice` isn't: 1999 and 2000 mean the same 1000 bytes.
  expect(new Uint8Array(await part.arrayBuffer())).toEqual(whole.slice(1000, 2000));
});

// Both kinds of recording take the same steps and differ in paths, field names and the type that
// is played back.
test.each([
  ['ClockIn/Audio/Eval', 'ClockIn/Eval', 'evalId', 'audioSrc', 'audio/webm'],
  ['Video/Synthetic', 'Video/Synthetic', 'id', 'videoSrc', 'video/mp4'],
])('%s: a recording is judged after a while', async (upload, result, id, source, type) => {
  // No content type is set by hand, because `Request` adds it with the boundary of the form.
  const send = (files: Blob) => {
    const body = new FormData();
    body.append('files', files, 'take.webm');
    body.append('Key', 'student-1-10800-2');
    body.append('VideoName', clip('cat'));
    return answer(new Request(`http://localhost/api/${upload}`, { method: 'POST', body }));
  };
  const take = new Blob([new Uint8Array(20_000)], { type: 'audio/webm' });
  const sent = await (await send(take)).json();
  // The student's id may contain a hyphen itself; only the last two parts of the key are dropped.
  expect(sent.studentId).toBe('student-1');

  const address = `/api/${result}/${sent[id]}`;
  // The first two requests find nothing yet and the third gets the result, so another request to
  // this address in between would upset the count.
  expect([(await get(address)).status, (await get(address)).status]).toEqual([204, 204]);
  const ready = await (await get(address)).json();
  // The result holds a whole address, but `get` puts its own host in front.
  const played = await get(new URL(ready[source]).pathname);
  expect([played.status, played.headers.get('content-type')]).toEqual([200, type]);

  expect((await send(new Blob([]))).status).toBe(400);
  // An unknown id is 404, unlike the 204 of a result that is still to come.
  expect((await get(`/api/${result}/unknown`)).status).toBe(404);
});
