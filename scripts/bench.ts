/*
 * Builds the app, serves it from two processes and prints what a browser measures beside the
 * limits. Pages are opened by `open`, which records the size of their code and injects `watch`,
 * whose notes in `window.measured` are read back. A short look at the activities picks the
 * heaviest, which are played again on a slowed processor; the first of them goes on to the soak
 * test. That one runs in a second browser, which reports through a route of the preview server.
 * The build has to be done before either server starts.
 */
import { execFileSync, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser } from 'playwright';
import { build, preview, type Plugin } from 'vite';
import { findChromium, installChromium } from '../build/chromium';

/** A phone against a developer's machine. */
const SLOWER = 4;
/**
 * For the short looks only; the slowed plays run one at a time, so they don't disturb each other.
 */
const PAGES_AT_ONCE = 4;
/** One start alone may meet a busy moment of the machine. */
const STARTS = 5;
/** How long each activity is played to find the heaviest, and how long those are. */
const LOOK_SECONDS = 6;
const PLAY_SECONDS = 15;
const LESSONS = 100;
/**
 * Has to be at least 1 and below `LESSONS`: growth is the memory after lesson 100 less that after
 * lesson 20.
 */
const WARM_UP = 20;
const SOAK_LIMIT = 600_000;
const flags = ['--autoplay-policy=no-user-gesture-required', '--mute-audio'];

/**
 * Without a measured value the table says that there is nothing to measure yet; without a limit
 * the cell stays empty.
 */
type Row = [what: string, measured: string | undefined, limit?: string];

/**
 * Measures the built app in a browser and prints a table; nothing fails by it. It looks at all activities and
 * measures the heaviest, or takes those whose keys are given.
 */
export default async function bench(keys: string[]) {
  const executablePath = findChromium() ?? (await installChromium());
  await build({ logLevel: 'warn' });
  // Made before the server, which needs its plugin; `run` comes much later and fills in the key.
  const soak = soakTest(executablePath);
  const server = await preview({ plugins: [soak.plugin], preview: { port: 0 } });
  const root = server.resolvedUrls?.local[0] ?? '';
  // This process has its hands full with the browser: activities get their media from another one.
  const media = await mediaServer();
  const browser = await chromium.launch({ executablePath, args: flags });
  try {
    const rows = await measureApp(browser, root);
    const activities = await measureActivities(browser, media.root, keys);
    await browser.close();
    rows.push(...activities.rows, [
      `Growth of memory over ${LESSONS} lessons, after the first ${WARM_UP}`,
      activities.heaviest && (await soak.run(root, activities.heaviest)),
      '20 MB, no lost drawing context',
    ]);
    print(rows);
  } finally {
    // Reached when a measurement throws, too. After a full run this browser has been closed
    // already, before the soak test.
    await browser.close();
    await server.close();
    media.stop();
  }
}

/** Serves the built app from a process of its own, on a port that nobody else has. */
async function mediaServer() {
  // The path is relative, so the script has to be run from the root of the project. NO_COLOR keeps
  // colour codes out of the address that is read from the output.
  const server = spawn(process.execPath, ['node_modules/vite/bin/vite.js', 'preview', '--port', '0'], {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...process.env, NO_COLOR: '1' },
  });
  const root = await new Promise<string>((resolve, reject) => {
    // Output may come in pieces, so it is gathered until an address is in it.
    let said = '';
    server.stdout.on('data', (text: Buffer) => {
      said += String(text);
      const [address] = /http:\S+/.exec(said) ?? [];
      if (address) resolve(address);
    });
    // Counts only before the address is known. Once the promise is resolved, the exit that `stop`
    // causes changes nothing.
    server.once('exit', () => reject(new Error(`The server of the media has not started. ${said}`)));
  });
  return { root, stop: () => server.kill() };
}

async function measureApp(browser: Browser, root: string): Promise<Row[]> {
  const { page, code } = await open(browser, root, SLOWER);
  const shown = await page.waitForFunction(() => window.measured.firstPage || undefined);
  const firstPage = await shown.jsonValue();
  await page.close();
  return [
    ['Code and styles for the first page of the app, gzipped', kilobytes(await total(code)), '120 kB'],
    ['First page of the app, with its pictures', milliseconds(firstPage)],
  ];
}

async function measureActivities(browser: Browser, root: string, keys: string[]) {
  const gallery = await open(browser, `${root}play.html`);
  if (!keys.length)
    keys = await gallery.page
      .locator('nav a')
      .evaluateAll((links) =>
        links.map(
          (link) => new URL(String(link.getAttribute('href')), location.href).searchParams.get('key') ?? '',
        ),
      );
  await gallery.page.close();

  const play = async (key: string, seconds: number, slower?: number) => {
    const { page, code } = await open(browser, `${root}play.html?key=${key}`, slower);
    await page.waitForTimeout(seconds * 1000);
    const { firstTouch, firstPicture, frames } = await page.evaluate(() => window.measured);
    // The gallery loads what play.html needs by itself. Without those addresses, what is left is
    // the code that the activity adds.
    for (const address of gallery.code.keys()) code.delete(address); // the page's own
    const size = await total(code);
    await page.close();
    return {
      key,
      firstTouch,
      firstPicture,
      work: share(frames, 0.5),
      peaks: share(frames, 0.95),
      code: size,
    };
  };

  console.log(`Looking at ${keys.length} activities …`);
  const seen: Awaited<ReturnType<typeof play>>[] = [];
  const waiting = [...keys];
  const look = async () => {
    // Four of these loops share one list. `shift` takes a key off at once, so no two pages play
    // the same entry, and a loop that is done with a quick one goes on to the next.
    for (let key = waiting.shift(); key; key = waiting.shift()) seen.push(await play(key, LOOK_SECONDS));
  };
  await Promise.all(Array.from({ length: PAGES_AT_ONCE }, look));

  // An activity without frames has no `peaks`; it is dropped here, since undefined would upset the
  // sorting.
  const heaviest = seen
    .filter(({ peaks }) => peaks)
    .toSorted((a, b) => b.peaks - a.peaks)
    .slice(0, 3);
  const slow: typeof seen = [];
  for (const { key } of heaviest) {
    const long = await play(key, PLAY_SECONDS, SLOWER);
    const starts = [long];
    // The long play is the first of the five starts, so four short ones of 4 seconds follow. Only
    // the times of the start are taken from all five; the work per frame comes from the long one.
    while (starts.length < STARTS) starts.push(await play(key, 4, SLOWER));
    slow.push({
      ...long,
      firstTouch: median(starts.map(({ firstTouch }) => firstTouch)),
      firstPicture: median(starts.map(({ firstPicture }) => firstPicture)),
    });
  }
  const largest = seen.toSorted((a, b) => b.code - a.code).at(0);
  const latest = slow.toSorted((a, b) => b.firstPicture - a.firstPicture).at(0);
  const rows: Row[] = [
    [
      'Code for an activity with engine and stage, gzipped' + named(largest),
      kilobytes(largest?.code),
      '180 kB',
    ],
    ['From its address to the first touch' + named(latest), milliseconds(latest?.firstTouch), '1000 ms'],
    ['From its address to its first picture' + named(latest), milliseconds(latest?.firstPicture)],
    ...(slow.length ? slow : [undefined]).map((one): Row => [
      'Work per frame, median and 95 of 100' + named(one),
      one && `${milliseconds(one.work)}, ${milliseconds(one.peaks)}`,
      '4 ms, 8 ms',
    ]),
  ];
  return { rows, heaviest: heaviest.at(0)?.key };
}

const named = (activity?: { key: string }) => (activity ? ` (${activity.key})` : '');

declare global {
  interface Window {
    /** In ms since the page's address was asked for. */
    measured: { firstPage: number; firstTouch: number; firstPicture: number; frames: number[] };
  }
}

/** Opens a page, with the size of each file of code that it loads. */
async function open(browser: Browser, address: string, slower = 1) {
  const page = await browser.newPage({ viewport: { width: 1000, height: 700 } });
  const session = await page.context().newCDPSession(page);
  // A rate of 1 leaves the processor as it is.
  await session.send('Emulation.setCPUThrottlingRate', { rate: slower });
  // By address, so a file that is loaded twice counts once. The sizes are promises, because the
  // bodies are still on their way when the responses come in.
  const code = new Map<string, Promise<number>>();
  page.on('response', (response) => {
    const type = response.headers()['content-type'] ?? '';
    if (!/javascript|css/.test(type)) return;
    const size = response.body().then((body) => gzipSync(body).length);
    code.set(response.url(), size);
  });
  // Before `goto`, so that `watch` has replaced `requestAnimationFrame` when the page's own
  // scripts ask for it. Its source is sent to the page: it can't use anything from this module.
  await page.addInitScript(watch);
  // A new user would see the film before the first page.
  await page.addInitScript(() => localStorage.setItem('device.launchGuide', '{"data":true}'));
  await page.goto(address, { waitUntil: 'networkidle' });
  // Reads the bodies to the end while the page is still open; callers close it later.
  await total(code);
  return { page, code };
}

/**
 * Runs in the page: notes when there is something to see, starts the lesson as soon as that can be done, plays it
 * by chance and notes the work of each frame.
 */
function watch() {
  const measured: Window['measured'] = { firstPage: 0, firstTouch: 0, firstPicture: 0, frames: [] };
  window.measured = measured;

  // The splash is gone, and at least one picture is in view with all of those in view loaded.
  const isShown = () => {
    const pictures = [...document.images].filter((picture) => {
      const { top, bottom, width } = picture.getBoundingClientRect();
      return width && bottom > 0 && top < innerHeight;
    });
    return (
      !document.querySelector('#splash') && pictures.length && pictures.every(({ complete }) => complete)
    );
  };
  const start = () => {
    const button = document.querySelector<HTMLButtonElement>('main.stage button:enabled');
    // `||=` keeps the first time, although this runs with each frame and clicks again whenever a
    // button is enabled.
    if (button) measured.firstTouch ||= performance.now();
    button?.click();
  };
  // Always begins at 1, so each play makes the same series of numbers. The first is 16807: among 4
  // open things that is 16807 % 4, index 3. The lower bound of 1 avoids a remainder by zero.
  let chance = 1;
  const random = (below: number) =>
    (chance = (chance * 16_807) % 2_147_483_647) % Math.max(1, Math.floor(below));
  const touch = () => {
    const game = window.nowCourseware;
    if (!game?.buriedPointData) return;
    const open: (typeof game.stage)[] = [];
    // Collects what can be touched. Something invisible hides its parts too, so its whole branch
    // is skipped.
    const look = (thing: typeof game.stage) => {
      if (!thing.visible) return;
      if (thing.inputEnabled) open.push(thing);
      for (const part of thing.children) look(part as typeof thing);
    };
    look(game.stage);
    if (!open.length) return;
    const { x, y, width, height } = open[random(open.length)].getBounds();
    game.input.press(x + width / 2, y + height / 2);
    // Either a tap, released where it was pressed, or a drag to any point of the game.
    const [left, top] = random(2)
      ? [x + width / 2, y + height / 2]
      : [random(game.width), random(game.height)];
    game.input.move(left, top);
    game.input.release(left, top, true);
  };
  setInterval(touch, 500);

  // The browser's own function, taken before it is replaced below. `follow` uses it, so the work
  // of measuring doesn't count as work of a frame.
  const request = window.requestAnimationFrame.bind(window);
  const follow = () => {
    if (isShown()) measured.firstPage ||= performance.now();
    start();
    request(follow);
  };
  request(follow);

  let last = 0;
  window.requestAnimationFrame = (run) =>
    request((time) => {
      const begin = performance.now();
      run(time);
      const end = performance.now();
      if (!window.nowCourseware?.buriedPointData) return;
      measured.firstPicture ||= end;
      // Callbacks of one frame get the same time, so their work is added up: 2 ms and 3 ms become
      // one entry of 5 ms, not two entries.
      if (time === last) measured.frames[measured.frames.length - 1] += end - begin;
      else measured.frames.push(end - begin);
      last = time;
    });
}

/**
 * Opens and leaves lessons in a browser of its own. A browser that is steered keeps notes of what it
 * loads, so this one is not: a page with the lessons in a frame steers itself and reports.
 */
function soakTest(executablePath: string) {
  // Does nothing until `run` puts its own function here; the route is there from the start of the
  // server.
  let reported: (lesson: number, lost: number) => void = () => {};
  let key = '';
  const plugin: Plugin = {
    name: 'soak-test',
    configurePreviewServer({ middlewares }) {
      middlewares.use('/soak', (request, response) => {
        const { searchParams } = new URL(request.url ?? '', 'http://localhost');
        if (request.method === 'POST')
          reported(Number(searchParams.get('lesson')), Number(searchParams.get('lost')));
        response.setHeader('content-type', 'text/html');
        // The function goes into the page as source text, so it has only its two arguments and
        // what the page offers. The key is read at each request, after `run` has set it.
        response.end(`<iframe src="/play.html?key=${key}" width="800" height="600"></iframe>
<script type="module">(${openAndLeave})(${WARM_UP}, ${LESSONS})</script>`);
      });
    },
  };
  const run = async (root: string, activity: string): Promise<string | undefined> => {
    key = activity;
    const profile = mkdtempSync(join(tmpdir(), 'soak-'));
    // `--expose-gc` provides the `gc` that `openAndLeave` calls before memory is read.
    const options = ['--headless', '--no-sandbox', '--js-flags=--expose-gc', `--user-data-dir=${profile}`];
    const browser = spawn(executablePath, [...options, ...flags, `${root}soak`], { stdio: 'ignore' });
    console.log(`Opening and leaving ${LESSONS} lessons …`);
    let begin: number | undefined;
    const measured = await new Promise<string | undefined>((resolve) => {
      // Gives up after ten minutes with undefined, and the row stays without a value.
      const limit = setTimeout(resolve, SOAK_LIMIT, undefined);
      reported = (lesson, lost) => {
        // Read before the request is answered. The page waits for that answer, so no new lesson
        // opens meanwhile.
        const now = pageMemory(browser.pid);
        if (lesson === WARM_UP) begin = now;
        if (lesson < LESSONS) return;
        clearTimeout(limit);
        // From 180 to 195 this gives "15 MB". No growth still gives the text "0 MB", which counts
        // as measured; where memory can't be read, the result is undefined.
        const growth = begin && now && `${Math.round(now - begin)} MB`;
        resolve(growth ? `${growth}, ${lost} contexts lost` : undefined);
      };
    });
    browser.kill();
    // The browser may still write to its profile until it has exited, so the folder is removed
    // only after that.
    await new Promise((resolve) => (browser.exitCode === null ? browser.once('exit', resolve) : resolve(0)));
    rmSync(profile, { recursive: true, force: true, maxRetries: 20 });
    return measured;
  };
  return { plugin, run };
}

/** Runs in the page around the lessons. */
async function openAndLeave(warmUp: number, lessons: number) {
  const page = document.querySelector('iframe')?.contentWindow;
  if (!page) return;
  const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  const button = () => page.document.querySelector<HTMLButtonElement>('button:enabled');
  let lost = 0;
  // Listens on the way down to the canvas, so one listener on the window serves whichever canvas
  // loses its context.
  page.addEventListener('webglcontextlost', () => lost++, true);
  for (let lesson = 1; lesson <= lessons; lesson++) {
    while (!button()) await wait(20);
    button()?.click();
    while (!page.nowCourseware?.buriedPointData) await wait(20);
    await wait(300);
    page.exitCourse?.exit();
    // Only lessons 20 and 100 are reported; the others go straight on to the next.
    if (lesson !== warmUp && lesson !== lessons) continue;
    await wait(1000);
    Reflect.get(page, 'gc')?.();
    await wait(1000);
    await fetch(`/soak?lesson=${lesson}&lost=${lost}`, { method: 'POST' });
  }
}

/** Megabytes of the processes that draw pages for a browser; nothing where the system doesn't tell. */
function pageMemory(browser?: number): number | undefined {
  if (process.platform === 'win32' || !browser) return undefined;
  const processes = execFileSync('ps', ['-eo', 'pid=,ppid=,rss=,args='], { encoding: 'utf8' })
    .split('\n')
    .map((line) => /^\s*(\d+)\s+(\d+)\s+(\d+)\s+(.*)/.exec(line)?.slice(1) ?? []);
  const family = new Set([String(browser)]);
  // Adds children, then their children, in a single pass. That relies on `ps` listing a parent
  // before its children.
  for (const [pid, parent] of processes) if (family.has(parent)) family.add(pid);
  const pages = processes.filter(([pid, , , args]) => family.has(pid) && args.includes('--type=renderer'));
  // `ps` gives kilobytes: 204800 become 200. Lines that didn't match are empty and have dropped
  // out with the filter, as they have no process number.
  return pages.reduce((sum, [, , size]) => sum + Number(size) / 1024, 0);
}

const total = async (code: Map<string, Promise<number>>) =>
  (await Promise.all(code.values())).reduce((sum, size) => sum + size, 0);
/** What this share of the values doesn't exceed. */
const share = (values: number[], part: number) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length * part)];
/**
 * The middle of five is index 2. Of an even number it takes the upper of the two in the middle,
 * and of none it gives undefined.
 */
const median = (values: number[]) => share(values, 0.5);
const kilobytes = (bytes?: number) => (bytes ? `${(bytes / 1000).toFixed(0)} kB` : undefined);
/**
 * One decimal below 20, where it matters against limits such as 4 ms: 3.46 becomes "3.5 ms",
 * 1234.4 becomes "1234 ms".
 */
const milliseconds = (ms?: number) => (ms === undefined ? undefined : `${ms.toFixed(ms < 20 ? 1 : 0)} ms`);

function print(rows: Row[]) {
  const lines = rows.map(([what, measured = 'nothing to measure yet', limit = '']) => [
    what,
    measured,
    limit,
  ]);
  const table = [['', 'measured', 'at most'], ...lines];
  // Each column is as wide as its longest cell, the heading included; three spaces are added when
  // it is printed.
  const widths = [0, 1, 2].map((column) => Math.max(...table.map((line) => line[column].length)));
  console.log(`\nProcessor slowed ${SLOWER} times\n`);
  for (const line of table) console.log(line.map((cell, i) => cell.padEnd(widths[i] + 3)).join(''));
}
