/*
 * Exercises the phone's services through device, the way the app uses them, on a runtime started
 * as iOS. The bridge is kept in plus so that single modules can be replaced or removed in the last
 * test. Native results are checked from outside: by events, file sizes, the form sent and the taps
 * heard.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { RATE, wav } from '../../demo/wav.ts';
import { device } from '../index.ts';
import { startRuntime } from '../standin.ts';
import { findRuntime, type LoginService, type Runtime } from './runtime.ts';

let plus: Runtime;
// The runtime has to be started first, since findRuntime waits until a bridge is there.
beforeAll(async () => {
  await startRuntime('iOS');
  plus = await findRuntime();
});

async function play(source: string) {
  const sound = device.sound.open(source);
  // The listener is added before play, so an early failure isn't missed. The event's value is true
  // when the sound failed.
  const ended = new Promise<boolean>((resolve) => sound.on('ended', resolve));
  sound.play();
  return (await ended) ? 'failed' : 'ended';
}

test('a downloaded sound plays from its copy until the folder is cleared', async () => {
  const sound = wav(new Float32Array(RATE / 5)); // made here: a busy computer records nothing in this time
  const onServer = device.files.keep(new Blob([Uint8Array.from(sound)], { type: 'audio/wav' }));
  const copy = '_downloads/xy/audios/cat.mp3';
  expect(await device.transfer.download(onServer, { to: copy })).toBe(copy);
  // The copy lies one folder deeper, in audios, so equal sizes show that the folder is counted
  // recursively.
  expect(await device.files.folderSize('_downloads/xy/')).toBe(await device.files.size(copy));
  expect(await play(copy)).toBe('ended');

  await device.files.clearFolder('_downloads/xy/');
  expect(await device.files.folderSize('_downloads/xy/')).toBe(0);
  expect(await play(copy)).toBe('failed');
  // The server's answer isn't 200 here, so the download gives undefined even though a target path
  // was named.
  expect(await device.transfer.download('/no-such-sound.mp3', { to: copy })).toBeUndefined();
});

async function record() {
  // Nothing calls stop: the limit of 1000 ms ends the take, and only then does file resolve.
  const take = device.recorder.start({ longest: 1000, format: 'mp3' });
  expect(await take.started).toBe(true);
  return (await take.file) ?? '';
}

test('a take lies in the documents of the app and can be uploaded', async () => {
  const path = await record();
  expect(path).toMatch(/^_doc\/audio\//);
  const fetched = vi.spyOn(window, 'fetch');
  await device.transfer.upload('/upload', { file: { key: 'files', path } });
  // Reading the take fetches a data URL before the upload is sent, so the form is in the last
  // call, not the first.
  const form = fetched.mock.calls.at(-1)?.[1]?.body;
  fetched.mockRestore();
  expect(form instanceof FormData && form.get('files')).toHaveProperty('size', await device.files.size(path));

  await device.files.remove(path);
  expect(await device.files.size(path)).toBe(0);
});

test('a view lies over the video and hears taps on its parts', async () => {
  const place = { left: 100, top: 50, width: 300, height: 200 };
  const video = device.video.open('/no-such-video.mp4', () => {}, place);
  const [yes, no] = [vi.fn<() => void>(), vi.fn<() => void>()];
  const view = device.views.open(place, [
    { fill: 'rgba(0,0,0,0.5)', left: 0, top: 0, width: 300, height: 200 },
    { image: '/yes.png', left: 10, top: 10, width: 50, height: 50, tap: yes },
    { image: '/no.png', left: 10, top: 100, width: 50, height: 50, tap: no },
  ]);
  // The position counts from the body, and force makes the click go ahead although other elements
  // cover it.
  const tap = (x: number, y: number) => userEvent.click(document.body, { position: { x, y }, force: true });
  await tap(120, 70);
  expect(yes).not.toHaveBeenCalled(); // It starts hidden.
  view.show(true);
  // Less the view's corner at 100, 50 this is the point 20, 20, inside the first image, which
  // spans 10 to 60 both ways.
  await tap(120, 70);
  // This is 250, 20 within the view, where only the background lies. It has no tap, so neither
  // count rises.
  await tap(350, 70);
  expect([yes.mock.calls.length, no.mock.calls.length]).toEqual([1, 0]);
  view.close();
  video.close();
});

test('logging in and sharing go through the services for WeChat and Apple', async () => {
  const login = vi.fn<LoginService['login']>((done) => done());
  // One mock serves as login and as getUserInfo, so its calls run in the order in which the
  // service makes them.
  const service = { authResult: { access_token: 'a', openid: 'o' }, login, getUserInfo: login };
  plus.oauth.getServices = (done) =>
    done([
      { id: 'apple', ...service },
      { id: 'weixin', ...service },
    ]);
  expect(await device.accounts.wechat.login()).toEqual({ accessToken: 'a', openId: 'o' });
  // For Apple the first call, login, succeeds and the second, getUserInfo, fails. The result is
  // undefined although authResult holds both values.
  login.mockImplementationOnce((done) => done()).mockImplementationOnce((_done, failed) => failed());
  expect(await device.accounts.apple.login()).toBeUndefined();

  const send = vi.fn<(message: object, done: () => void) => void>((_message, done) => done());
  plus.share.getServices = (done) => done([{ id: 'weixin', send }]);
  // The scene is passed in a different spelling from the one expected in the message below, which
  // shows that it is translated.
  expect(await device.accounts.share({ scene: 'WXSenceTimeline', type: 2, imageUrl: '/a.png' })).toBe(true);
  expect(send.mock.calls[0][0]).toMatchObject({
    type: 'image',
    pictures: [new URL('/a.png', location.href).href],
    extra: { scene: 'WXSceneTimeline' },
  });

  Reflect.deleteProperty(plus, 'share'); // The package was built without it.
  // Reading getServices of the removed module throws inside call, which turns that into undefined,
  // and succeeds is never reached.
  expect(await device.accounts.share({ scene: 'WXSceneSession' })).toBe(false);
});
