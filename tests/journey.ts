/**
 * Tools for journeys: tests that walk through the built app in a real browser as a child or a parent would.
 * A file of journeys imports them and has a browser and a demo server of its own, which remembers what its
 * tests do.
 *
 *     import { test } from 'vitest';
 *     import { expect, openApp, turnedPhone, webview } from './journey.ts';
 *
 *     test('a child opens the learning app', async () => {
 *       const at = '/pages/webview/WebviewApp?url=index.html';
 *       const page = await openApp({ login: 'valid', size: turnedPhone, at });
 *       await expect(webview(page).getByText('Unit 1')).toBeVisible();
 *     });
 *
 * `expect` waits until what it is told about an element or a page holds, so no journey sleeps. Long waits of
 * the app itself, such as a countdown, pass at once with `page.clock.fastForward`.
 *
 * After each journey the console is looked through: an error or a secret in it fails the journey.
 *
 * `npm test` builds the app first. For journeys alone: `npm run build && npx vitest run --project node tests`
 */
import { existsSync } from 'node:fs';
import {
  type Browser,
  type BrowserContext,
  chromium,
  type FrameLocator,
  type Page,
  type Request,
} from 'playwright';
import { expect as playwrightExpect } from 'playwright/test';
import { type PreviewServer, preview } from 'vite';
import { afterAll, afterEach, beforeAll } from 'vitest';
import { findChromium } from '../build/chromium.ts';
import { account } from '../demo/account.ts';

export const expect = playwrightExpect.configure({ timeout: 15_000 }); // all tests share the processor

export const phone = { width: 390, height: 844 };
export const tablet = { width: 1024, height: 768 };
/** For what stands in landscape, such as the learning app: no page can turn this browser. */
export const turnedPhone = { width: 844, height: 390 };

interface Start {
  /** The page on which the app opens, such as "/pages/account/Login". */
  at?: string;
  /** The first start after the installation: with the guide and the question for the agreements. */
  first?: boolean;
  /**
   * As the child whom the demo server knows. "expired": the login has to be renewed first. "over": it can't be
   * renewed any more.
   */
  login?: 'valid' | 'expired' | 'over';
  size?: { width: number; height: number };
  /** Another phone than one with Android. */
  userAgent?: string;
  /** What goes wrong with the server, as in `demo/api/trouble.ts`. */
  trouble?: string;
}

let server: PreviewServer;
let browser: Browser;
const apps: BrowserContext[] = [];
const log: string[] = [];

/** An answer that the app deals with stands in the console too. */
const isAnswer = (text: string) => text.startsWith('Failed to load resource');
const secrets = [account.userName, account.password, 'access.', 'refresh.', 'wechat.'];

beforeAll(async () => {
  if (!existsSync('dist/index.html')) throw new Error('There is no built app: `npm run build` makes it.');
  [server, browser] = await Promise.all([
    preview({ logLevel: 'error', preview: { port: 0 } }),
    chromium.launch({
      executablePath: findChromium(),
      args: [
        '--autoplay-policy=no-user-gesture-required',
        '--use-fake-ui-for-media-stream',
        '--use-fake-device-for-media-stream',
      ],
    }),
  ]);
}, 60_000); // a browser starts slowly while all other tests run
afterAll(async () => {
  await browser?.close();
  await server?.close();
});
afterEach(async () => {
  await Promise.all(apps.splice(0).map((app) => app.close()));
  const said = log.splice(0);
  expect(said.filter((line) => line.startsWith('error'))).toEqual([]);
  expect(said.filter((line) => secrets.some((secret) => line.includes(secret)))).toEqual([]);
});

const address = () => server.resolvedUrls?.local[0] ?? '';

async function ask(path: string, request: RequestInit) {
  const answer = await fetch(`${address()}api/xy/${path}`, request);
  return (await answer.json()).result;
}

/** What the app remembers of a login. */
async function logIn(state: Start['login']) {
  const headers = { 'content-type': 'application/json' };
  const request = { method: 'POST', headers, body: JSON.stringify(account) };
  const { accessToken, refreshToken } = await ask('account/login', request);
  const userInfo = await ask('user/info', { headers: { authorization: `Bearer ${accessToken}` } });
  const tokenInfo = {
    accessToken: state === 'valid' ? accessToken : `access.${userInfo.studentId}.1`,
    refreshToken: state === 'over' ? 'over' : refreshToken,
  };
  return { tokenInfo, userInfo };
}

/** Starts the app with a memory of its own. */
export async function openApp(start: Start = {}): Promise<Page> {
  const { at, first, login, size = phone, userAgent, trouble } = start;
  const app = await browser.newContext({ viewport: size, userAgent, hasTouch: true, locale: 'zh-CN' });
  apps.push(app);
  const page = await app.newPage();
  page.on('pageerror', (error) => log.push(`error ${error.stack}`));
  page.on('console', (line) => {
    if (!isAnswer(line.text())) log.push(`${line.type()} ${line.text()}`);
  });

  const stored = first ? {} : { launchGuide: true, tipAgreement: true, studyIslandTip: true };
  await app.addInitScript(
    (values) => {
      if (localStorage.length) return; // a reload
      for (const [key, data] of Object.entries(values))
        localStorage.setItem(`device.${key}`, JSON.stringify({ data }));
    },
    { ...stored, ...(login && (await logIn(login))) },
  );
  // Lessons wait for what they say, but nobody listens.
  await app.addInitScript(() => {
    const { start } = AudioBufferSourceNode.prototype;
    AudioBufferSourceNode.prototype.start = function (...when) {
      this.playbackRate.value = 8;
      start.apply(this, when);
    };
  });
  const query = trouble ? `?trouble=${encodeURIComponent(trouble)}` : '';
  await page.goto(`${address()}${query}${at ? `#${at}` : ''}`);
  return page;
}

/** The page that the app shows in its web view: the learning app or one of the lesson pages. */
export const webview = (page: Page): FrameLocator => page.frameLocator('iframe[name="webview"]');

/** What the address bar names: the page on top. */
export const at = (path: string): RegExp => new RegExp(`#${path}(\\?|$)`);

/** The phone's back key, which is the browser's back button here. While pages move it does nothing. */
export async function pressBack(page: Page): Promise<void> {
  await expect(page.locator('main').first()).not.toHaveCSS('pointer-events', 'none');
  await page.goBack();
}

/** What the app sends from now on to addresses with this text. */
export function requestsTo(page: Page, text: string): Request[] {
  const requests: Request[] = [];
  page.on('request', (request) => {
    if (request.url().includes(text)) requests.push(request);
  });
  return requests;
}

/** How many answers have come from addresses with this text. */
export const answersTo = (page: Page, text: string): Promise<number> =>
  page.evaluate(
    (part) => performance.getEntriesByType('resource').filter(({ name }) => name.includes(part)).length,
    text,
  );
