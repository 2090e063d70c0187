/*
 * Runs the web view component with real frames. Opening mounts it with the mocks as its listeners
 * and gives a function that puts scripts into the shown page; those scripts use the device module
 * as a hosted page would. The tests then look at what reached the mocks, which addresses are
 * loaded, and what remains of session data and history steps.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createApp, h, type App } from 'vue';
import { device, type WebviewMessage } from './index.ts';
import { WebView } from './webview.ts';

const heard = {
  onMessage: vi.fn<(message: WebviewMessage) => void>(),
  onRedirect: vi.fn<(path: string) => void>(),
  onBack: vi.fn<() => void>(),
};
let app: App | undefined;

function close() {
  app?.unmount();
  // Lets a test close the view itself; the clean-up after it then finds nothing to unmount.
  app = undefined;
}

/** Opens a page in a web view and gives a function that runs code there. */
async function open(url: string) {
  app = createApp({ render: () => h(WebView, { url, ...heard }) });
  app.mount(document.body.appendChild(document.createElement('div')));
  const frame = document.querySelector('iframe');
  // A refused address leaves the frame without a source, and waiting for its load could hang the
  // test.
  if (!frame?.src) return undefined;
  await new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  return (code: string) => {
    const script = frame.contentDocument?.createElement('script');
    if (!script) throw new Error('No page');
    script.type = 'module';
    script.textContent = `import { device } from '/device/index.ts'; ${code}`;
    frame.contentDocument?.documentElement.append(script);
  };
}

/**
 * Of the same origin as the tests, since otherwise the frame's document could not be reached to
 * add scripts.
 */
const page = new URL('/package.json', location.href).href;

beforeEach(() => vi.clearAllMocks());
afterEach(close);

test('hears the page that it shows, and nobody else', async () => {
  const run = await open(page);
  run?.(
    `device.webview.post({ action: 'update' }); device.webview.redirect('/pages/book'); device.webview.back()`,
  );
  // Going back is the last of the three calls, so the other two should have arrived by then.
  await vi.waitFor(() => expect(heard.onBack).toHaveBeenCalledOnce());
  expect(heard.onMessage.mock.calls).toEqual([[{ action: 'update' }]]);
  expect(heard.onRedirect.mock.calls).toEqual([['/pages/book']]);

  for (const nonsense of ['null', '5', '{}', `{ webview: 'message' }`, `{ webview: 'redirect', value: {} }`])
    run?.(`parent.postMessage(${nonsense}, '/')`);
  // Sent after the nonsense, so its arrival as the second message shows that nothing before it got
  // through. The fields of a wrong type are dropped and only the action remains.
  run?.(`device.webview.post({ action: 'update', msg: 'none', title: 7, shareParams: [{}] })`);
  await vi.waitFor(() => expect(heard.onMessage).toHaveBeenCalledTimes(2));
  expect(heard.onMessage.mock.lastCall).toEqual([{ action: 'update' }]);
  expect(heard.onRedirect).toHaveBeenCalledOnce();

  // The form is right, but the sender is the test's own window and not the frame.
  window.postMessage({ webview: 'back' }, '/');
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(heard.onBack).toHaveBeenCalledOnce();
});

test.each([
  ['/hybrid/html/book.html?bookId=5', new URL('hybrid/html/book.html?bookId=5', document.baseURI).href],
  ['https://example.com/a', 'https://example.com/a'],
  ['/index.html', undefined],
  ['/hybrid/html/../../index.html', undefined],
  ['javascript:alert(1)', undefined],
])('of %s it loads %s', (url, address) => {
  // Not awaited: mounting happens before the first wait inside, so the frame is already there, and
  // outside pages need not load.
  void open(url);
  const frame = document.querySelector('iframe');
  expect(frame?.getAttribute('src') ?? undefined).toBe(address);
  expect(frame?.allow.includes('microphone')).toBe(url.startsWith('/hybrid/html/book'));
});

test('what a page keeps for its session ends with the web view', async () => {
  sessionStorage.setItem('appId', '5');
  await open(page);
  expect(sessionStorage.getItem('appId')).toBeNull();
});

test('the steps of a closed page do not swallow the back key', async () => {
  const pressed = vi.fn<() => void>();
  const off = device.keys.onBack(pressed);
  const run = await open(page);
  // Steps made in a frame join the history of the whole tab. Left behind, they would use up the
  // next presses of the back key without the handler hearing them.
  run?.(`history.pushState({}, ''); history.pushState({}, ''); device.webview.back()`);
  await vi.waitFor(() => expect(heard.onBack).toHaveBeenCalledOnce());
  close();
  // Time for the history to settle after closing, during which the handler must stay silent.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(pressed).not.toHaveBeenCalled();
  for (const times of [1, 2]) {
    history.back();
    // Going back takes effect later, so each step is awaited before the next.
    await vi.waitFor(() => expect(pressed).toHaveBeenCalledTimes(times));
  }
  off();
});
