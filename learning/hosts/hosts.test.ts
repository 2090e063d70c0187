import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type Component, h } from 'vue';
import { settings } from '#settings';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { answer, calm, disturb, startAfresh, world } from '../../demo/api/index.ts';
import BackToApp from '../components/BackToApp.vue';
import { setLocalItem } from '../lib/storage.ts';
import Book from './Book.vue';
import Book2 from './Book2.vue';
import ChoosePage from './ChoosePage.vue';
import CoursePack from './CoursePack.vue';
import OfflinePage from './OfflinePage.vue';
import { startHost } from './startHost.ts';
import StudyIsland from './StudyIsland.vue';
import { takePhone } from './takePhone.ts';

/** Stands in for the courseware: notes what is played. */
const played = vi.hoisted((): [key: string, lesson: object][] => []);
vi.mock('#courseware', () => ({
  CoursewareEntry: class {
    static engine = async () => {};
    static load = async (key: string) => key !== '';
    ready = Promise.resolve(true);
    constructor(key: string, lesson: object) {
      played.push([key, lesson]);
    }
    cancel() {}
  },
}));

beforeEach(() => void played.splice(0));

const token = () => world.tokensFor(world.children[0]).accessToken;
const button = (name: string) => page.getByRole('button', { name, exact: true });
const isPlaying = () => vi.waitFor(() => expect(played).toHaveLength(1), 5000);
/** Ends the activity, as the courseware does. */
const finish = (result: object = {}) =>
  window.nowSocket?.send(
    `getnextcourse ${JSON.stringify({ CurrentTimeSpans: 4000, SumPoints: 4, CorrectPoints: 2, SubCorrectPoints: 1, AudioRecords: [null], ...result })}`,
  );

interface Options {
  /** Films that can't be played. */
  broken?: string[];
  /** Runs when the phone is there, before the page. */
  before?: () => unknown;
}

/** Opens a page for web views with the demo server. Gives the calls that it sends. */
function open(component: Component, query = {}, { broken, before }: Options = {}): string[] {
  const address = location.href;
  const texts = Object.entries(query).map(([key, value]) => [key, String(value)]);
  history.replaceState(history.state, '', `?${new URLSearchParams(texts).toString().replaceAll('+', '%20')}`);
  usePhoneDouble({ width: 844, height: 390, length: 300, broken });
  before?.();
  const sent: string[] = [];
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) => {
    const request = new Request(url, init);
    sent.push(`${request.method} ${request.url.replace(/.*\/api\/\w+\//, '')}`);
    return answer(request);
  });
  const place = document.body.appendChild(document.createElement('div'));
  const app = startHost(component, place);
  onTestFinished(() => {
    app.unmount();
    place.remove();
    calm();
    history.replaceState(history.state, '', address);
    localStorage.clear();
    sessionStorage.clear();
    vi.unstubAllGlobals();
  });
  return sent;
}

const film = `${location.origin}/upload/Video/film.mp4`;
const pack = (more = {}) => ({
  applicationId: 1002,
  applicationUrl: `${settings.publicFiles}lessons/1002.json`,
  name: 'Play',
  token: token(),
  unitId: 15,
  packageId: 1,
  unitLinkId: 7,
  ...more,
});

test('a lesson of a course pack is saved once, also when that takes a second try', async () => {
  startAfresh();
  const sent = open(CoursePack, pack({ behindVideo: film }));
  await isPlaying();
  expect(window).toMatchObject({ day: 1, packageId: 1 });
  expect(device.video.open).not.toHaveBeenCalled();

  disturb('hosts.savePackageLink', { lost: true });
  finish();
  finish({ CurrentTimeSpans: 9000 });
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  await expect.element(button('退出')).toBeVisible();
  calm();
  await button('刷新').click();
  await vi.waitFor(() => expect(device.webview.back).toHaveBeenCalledOnce());
  expect(device.video.open).toHaveBeenCalledBefore(vi.mocked(device.webview.back));

  const save = 'POST CoursePackage/save?PackageId=1&UnitId=15&ApplicationId=1002&StudyTime=4000&UnitLinkId=7';
  expect(sent.slice(1)).toEqual(['POST CoursePackage?PackageId=1&UnitId=15&UnitLinkId=7', save, save]);
  expect(world.children[0].packProgress.get(1)).toBe(7);
});

test('a login that runs out while the child plays is renewed, and the shell hears of it', async () => {
  startAfresh();
  const query = pack();
  const sent = open(CoursePack, query, {
    before() {
      const { refreshToken } = world.tokensFor(world.children[0]);
      const data = { accessToken: query.token, refreshToken };
      device.storage.set('tokenInfo', JSON.stringify({ data }));
    },
  });
  await isPlaying();
  world.expireTokens();
  finish();
  await vi.waitFor(() => expect(device.webview.back).toHaveBeenCalledOnce());
  expect(world.children[0].packProgress.get(1)).toBe(7);
  expect(sent.filter((call) => call.includes('save'))).toHaveLength(2);
  const msg = { accessToken: expect.any(String), refreshToken: expect.any(String) };
  expect(device.webview.post).toHaveBeenCalledExactlyOnceWith({ action: 'update', msg });
});

test.each([
  ['a film that plays', {}, [0.95, 0.6]],
  ['a film that is broken', { broken: [film] }, [0.95, 0.6]],
  ['a film from an unknown server', { address: 'https://example.com/film.mp4' }, []],
])(
  'the activity waits for %s',
  async (_, { broken, address = film }: { broken?: string[]; address?: string }, volumes) => {
    const heard: number[] = [];
    const before = () =>
      Object.defineProperty(device.sound, 'volume', {
        set(volume: number) {
          heard.push(volume);
        },
      });
    open(CoursePack, pack({ frontVideo: address }), { broken, before });
    await isPlaying();
    expect(heard).toEqual(volumes);
  },
);

test('a lesson from an unknown server is not fetched, and the child can leave', async () => {
  const sent = open(CoursePack, pack({ applicationUrl: 'https://example.com/1.json' }));
  await expect.element(button('刷新')).toBeVisible();
  await button('退出').click();
  await button('取消').click();
  expect(device.webview.back).not.toHaveBeenCalled();
  await button('退出').click();
  await button('确定').click();
  expect(device.webview.back).toHaveBeenCalledOnce();
  expect(sent).toEqual([]);
});

test.each([
  ['a course pack', CoursePack, pack],
  ['a picture book', Book, () => ({ bookId: 5000, specificationId: 95 })],
])('%s whose lesson does not come can be left, and is not done', async (_, component, query) => {
  vi.spyOn(console, 'error').mockReturnValue();
  open(component, query());
  vi.stubGlobal('fetch', async () => Response.json({ code: 500 }, { status: 500 }));
  await expect.element(button('刷新')).toBeVisible();
  expect(device.webview.back).not.toHaveBeenCalled();
  await button('退出').click();
  await button('确定').click();
  expect(String(vi.mocked(device.webview.redirect).mock.calls[0] ?? '')).not.toContain('endTime');
});

test('a result that never got through is sent when the next lesson opens', async () => {
  startAfresh();
  const login = () => {
    const [child] = world.children;
    const { accessToken, refreshToken } = world.tokensFor(child);
    device.storage.set('tokenInfo', JSON.stringify({ data: { accessToken, refreshToken } }));
    device.storage.set('userInfo', JSON.stringify({ data: { studentId: child.studentId } }));
  };
  open(CoursePack, pack(), { before: login });
  await isPlaying();
  disturb('hosts.savePackageLink', { offline: true });
  finish();
  await expect.element(button('刷新')).toBeVisible();
  const unsent = device.storage.get('unsentActivities') ?? '';
  expect(unsent).toContain('StudyTime=4000');
  expect(unsent).not.toContain('access.');
  await button('退出').click();
  await button('确定').click();
  expect(world.children[0].packProgress.get(1)).toBe(4);

  calm();
  const before = () => {
    login();
    device.storage.set('unsentActivities', unsent);
  };
  open(StudyIsland, activity({ id: '' }), { before });
  await vi.waitFor(() => expect(world.children[0].packProgress.get(1)).toBe(7));
  await vi.waitFor(() => expect(device.storage.get('unsentActivities')).toBeNull());
});

test.each([
  ['a picture book', Book, { bookId: 5000, specificationId: 95 }, /&specificationId=95&endTime=\w{3}%20/],
  ['one from a template', Book2, { bookId: 5027, specificationId: 131 }, /&specificationId=131$/],
  ['one without its number', Book2, { bookId: 5027 }, /&specificationId=null$/],
])('%s leads back to its page', async (_, component, query, end) => {
  open(component, query);
  await isPlaying();
  finish();
  window.exitCourse?.exit();
  const [[target], ...more] = vi.mocked(device.webview.redirect).mock.calls;
  expect(target).toMatch('/pages/transfer-page/transfer-page?targetUrl=%2Fpages%2Fbook-detail%2Findex&');
  expect(target).toMatch(end);
  expect(more).toEqual([]);
});

const activity = (more = {}) => ({
  id: '81122',
  token: token(),
  teachingMaterialId: 11016,
  bookId: 81,
  unitAId: '81100',
  unitBId: '81120',
  uId: 5,
  ...more,
});
const place = 'teachingMaterialId=11016&bookId=81&unitAId=81100&unitBId=81120&uId=5';

test('an activity of the island is reported and leads to its result', async () => {
  startAfresh();
  open(StudyIsland, activity());
  await isPlaying();
  await expect.element(button('退出')).not.toBeInTheDocument();
  await page.viewport(844, 390);
  onTestFinished(() => page.viewport(1024, 768));
  await expect.element(button('退出')).toBeVisible();
  finish();
  await vi.waitFor(() => expect(device.webview.redirect).toHaveBeenCalled());
  expect(vi.mocked(device.webview.redirect).mock.calls).toEqual([
    [
      `/pages/study-island/study-island-finish/study-island-finish-act?star=2&score=5&unitAIsFinished=false&unitBIsFinished=false&bookIsFinished=false&${place}`,
    ],
  ]);
});

test('from the island without an activity only the way back is open', async () => {
  const sent = open(StudyIsland, activity({ id: '' }));
  await button('退出').click();
  await button('确定').click();
  expect(vi.mocked(device.webview.redirect).mock.calls).toEqual([
    [`/pages/study-island/activity-list/activity-list?${place}`],
  ]);
  expect(sent).toEqual([]);
});

test('a template lesson runs in a build of its own, when there is one', async () => {
  startAfresh();
  settings.coursewareBuilds.template = ['/vendor.js', '/main.js'];
  const loaded: string[] = [];
  const append = vi.spyOn(document.head, 'append').mockImplementation((script) => {
    if (!(script instanceof HTMLScriptElement)) return;
    loaded.push(new URL(script.src).pathname);
    script.dispatchEvent(new Event('load'));
  });
  onTestFinished(() => {
    settings.coursewareBuilds.template = [];
    append.mockRestore();
  });
  const made = vi.fn<(lesson: object, resources: object) => void>();
  const sendMessageToCW = vi.fn<(message: string) => void>();
  class JsTemplateCourseware {
    constructor(lesson: object, resources: object) {
      made(lesson, resources);
    }
  }
  Object.assign(window, { JsTemplateCourseware, sendMessageToCW });
  const sent = open(StudyIsland, activity());
  await vi.waitFor(() => expect(made).toHaveBeenCalledOnce());
  expect(loaded).toEqual(['/vendor.js', '/main.js']);
  expect(made.mock.calls[0][1]).toHaveProperty('js_name');
  expect(sendMessageToCW).not.toHaveBeenCalled();
  dispatchEvent(new Event('vuplexready'));
  expect(sendMessageToCW.mock.calls).toEqual([['finish']]);

  const result = {
    totalNumbers: 3,
    correctNumbers: 3,
    wrongOnceNumbers: 0,
    learningDuration: 900,
    audioRecords: [],
  };
  for (const _ of [1, 2]) if (typeof window.xyUtils === 'object') window.xyUtils.send(result);
  await vi.waitFor(() => expect(device.webview.redirect).toHaveBeenCalledOnce());
  expect(vi.mocked(device.webview.redirect).mock.calls[0][0]).toContain('star=3');
  expect(sent.filter((call) => call.includes('finish'))).toHaveLength(1);
  expect(played).toEqual([]);
});

/** Stands in for the socket of the other app. */
class Socket {
  static last?: Socket;
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose: (() => void) | null = null;
  send = vi.fn<(text: string) => void>();
  close = vi.fn<() => void>();
  constructor(readonly url: string) {
    Socket.last = this;
  }
}

test('the other app names the lessons and ends the visit', async () => {
  setLocalItem('userName', 'Tom "&" Ann');
  vi.stubGlobal('WebSocket', Socket);
  open(ChoosePage, {}, { before: () => device.secrets.set('pwd', 'a+b') });
  const socket = Socket.last;
  expect(socket?.url).toMatch(/username=Tom%20%22%26%22%20Ann&password=a%2Bb$/);
  await expect.element(page.getByText('Attempting to log in, please wait...')).toBeVisible();
  socket?.onopen?.();
  socket?.onmessage?.({ data: 'no record' });
  socket?.onmessage?.({ data: "{'StudentStatus':1,'CourseId':0}" });
  await isPlaying();
  finish();
  await vi.waitFor(() => expect(socket?.send).toHaveBeenCalledOnce());
  expect(socket?.send.mock.calls[0][0]).toMatch(/^getnextcourse \{"CurrentTimeSpans":4000,/);
  socket?.onmessage?.({ data: '{"StudentStatus":2}' });
  expect(vi.mocked(device.webview.load).mock.calls).toEqual([['index.html']]);
  expect(socket?.close).toHaveBeenCalled();
  expect([localStorage.getItem('userName'), device.secrets.get('pwd')]).toEqual([null, null]);
});

test('the stand-in of the web app looks for the network, and again after a tap', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  let kind = 1;
  open(OfflinePage, {}, { before: () => Object.defineProperty(device.network, 'kind', { get: () => kind }) });
  await vi.advanceTimersByTimeAsync(120_000);
  kind = 3;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(device.webview.load).not.toHaveBeenCalled();
  await page.getByRole('main').click();
  await vi.advanceTimersByTimeAsync(200);
  expect(vi.mocked(device.webview.load).mock.calls).toEqual([['index.html']]);
});

test('the way back to the app asks first, and its tip can be silenced for good', async () => {
  const withTip = () => h(BackToApp, { tip: true });
  const tip = page.getByText('点击这里,返回星芽乐园!');
  open(withTip);
  await expect.element(tip).toBeVisible();
  await button('不再提醒我').click();
  expect(tip.elements()).toEqual([]);
  await button('返回星芽乐园').click();
  await button('取消').click();
  expect(device.webview.post).not.toHaveBeenCalled();
  await button('返回星芽乐园').click();
  await button('确认').click();
  expect(vi.mocked(device.webview.post).mock.calls).toEqual([[{ action: 'ai' }]]);

  open(withTip);
  expect(tip.elements()).toEqual([]);
});

test.each([
  ['android', 'denied', '请在设置里面打开星芽乐园的录音权限'],
  ['android', 'undecided', '录音权限获取失败'],
  ['android', 'granted', undefined],
  ['ios', 'denied', undefined],
] as const)('on %s, with the microphone %s, the web app says: %s', async (platform, consent, text) => {
  const { answerMicrophone, pressBack } = usePhoneDouble({ native: true, platform });
  answerMicrophone(consent);
  void takePhone();
  await vi.waitFor(() => expect(device.screen.fullScreen).toHaveBeenCalledWith(true));
  await new Promise((resolve) => setTimeout(resolve, 50));
  const dialogs = page
    .getByRole('dialog')
    .elements()
    .map((dialog) => dialog.textContent);
  expect(dialogs.map((words) => words.replace(/确[定认]$/, ''))).toEqual(text ? [text] : []);
  if (text) await page.getByRole('button', { name: '确定' }).click();
  await vi.waitFor(() => expect(page.getByRole('dialog').elements()).toEqual([]));

  vi.mocked(device.webview.goBack).mockReturnValueOnce(true);
  pressBack();
  expect(device.app.quit).not.toHaveBeenCalled();
  pressBack();
  expect(device.app.quit).toHaveBeenCalledOnce();
});
