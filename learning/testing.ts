import { onTestFinished, vi } from 'vitest';
import { device } from '#device';
import { type DoubleOptions, usePhoneDouble } from '#device/testing';
import { answer, calm, startAfresh, world } from '../demo/api/index.ts';
import { fetchLearningBooks } from './lib/api.ts';
import { buildBookTree } from './lib/bookTree.ts';
import { setLocalItem, setSessionItem } from './lib/storage.ts';
import { router } from './router.ts';
import { start } from './start.ts';
import './screens/course.vue'; // no test waits for the first screen

/** The pair with which the shell is logged in, as its web views find it. */
export const shellLogin = (): string => JSON.stringify({ data: world.tokensFor(world.children[0]) });

interface Options extends DoubleOptions {
  /** Who has a login; the web app takes over that of the shell. */
  login?: 'both' | 'shell' | 'nobody';
}

/**
 * Starts the web learning app at a screen, with the demo server and its child. All of it ends with the test.
 */
export async function openWebApp(path: string, { login = 'both', ...options }: Options = {}) {
  startAfresh();
  const tokenInfo = shellLogin();
  if (login === 'both') {
    const { accessToken, refreshToken } = JSON.parse(tokenInfo).data;
    setLocalItem('token', accessToken);
    setLocalItem('refresh_token', refreshToken);
    setLocalItem('sId', world.children[0].studentId);
  }
  const fetch = vi.fn<typeof globalThis.fetch>((input, init) => answer(new Request(input, init)));
  vi.stubGlobal('fetch', fetch);
  const phone = usePhoneDouble({
    ...{ width: 844, height: 390 },
    ...options,
    storage: login === 'nobody' ? {} : { tokenInfo, ...options.storage },
  });
  // The shell keeps what its web view sends.
  vi.mocked(device.webview.post).mockImplementation(({ action, msg }) => {
    if (action === 'update') device.storage.set('tokenInfo', JSON.stringify({ data: msg }));
  });

  const place = document.body.appendChild(document.createElement('div'));
  const app = start(place);
  onTestFinished(async () => {
    app.unmount();
    place.remove();
    // What a screen still asks for would reach the next test.
    for (let answered = -1; answered < fetch.mock.results.length;) {
      answered = fetch.mock.results.length;
      await Promise.allSettled(fetch.mock.results.map(({ value }) => value));
      await new Promise((resolve) => setTimeout(resolve));
    }
    calm();
    localStorage.clear();
    sessionStorage.clear();
    vi.unstubAllGlobals();
  });
  await router.replace(path);
  /** Paths of the requests that were sent, below the server's folder. */
  const asked = () => fetch.mock.calls.map(([url]) => String(url).replace(/^.*\/api\/learn\/|\?.*$/g, ''));
  return { phone, asked };
}

/** Starts it at the lessons of a chapter, to which the tasks have led. */
export async function openLessonList(title: string, options?: Options) {
  vi.stubGlobal(
    'WebSocket',
    class {
      close() {}
    },
  ); // news would cover the screen
  const app = await openWebApp('/taskCenter', options);
  const answer = await fetchLearningBooks();
  const trees = answer.ok ? buildBookTree(answer.result.flatMap(({ books }) => books)) : [];
  setSessionItem('books', Object.fromEntries(trees.map((tree) => [tree.booksAndUnits[0].bookId, tree])));
  setSessionItem('jsonId', 'island');
  const [chapter] = trees
    .flatMap(({ booksAndUnits: [{ units = [] }] }) => units)
    .flatMap(({ children }) => children)
    .filter((one) => one.title === title);
  const { _id, oid, pTitle, bookId } = chapter;
  await router.push({ path: '/applist', query: { title, pTitle, _id, oid, bookId } });
  return app;
}
