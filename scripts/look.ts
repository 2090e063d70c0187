/*
 * Plays a lesson in Chromium against a Vite server of its own and saves what a child would see as
 * sheets of pictures. The page's `window.look` hands out one moment at a time; a new one is
 * photographed, then acted on, until none is left or the limit is reached. The shots are thinned
 * by comparing pixels, then laid out as HTML in the same browser page and photographed again.
 * Server, browser and the port that marks the cache as taken are held until the last sheet is
 * written.
 */
import { mkdirSync } from 'node:fs';
import { createServer as createGuard, type Server } from 'node:net';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium, type Page } from 'playwright';
import { createServer } from 'vite';
import { findChromium, installChromium } from '../build/chromium';
import type { Moment, Order } from '../demo/play/look';

const sizes = { tablet: { width: 1024, height: 768 }, phone: { width: 844, height: 390 } };
const PICTURES_A_SHEET = 30;
/**
 * Counts shots before similar ones are left out, so a run gives at most 90 of them and three
 * sheets.
 */
const MOST_PICTURES = 3 * PICTURES_A_SHEET;
const ACROSS = 5;
const FIRST_PORT = 5300;

const usage = `npm run look -- <key> [--phone] [--lesson <file>] [--out <sheet.png>] [--seed <number>]

Plays the sample lesson of an activity and writes a sheet of pictures, one for each moment in which the child
can do something. Another lesson is a JSON file, or a module with the lesson as its default export. Another
seed makes the child act in another way where it doesn't know the answer.`;

/**
 * The picture is base64, so that it can be handed to the page as a string and put into a data URL.
 */
type Shot = Moment & { picture: string };

/** Writes pictures of a lesson from its beginning to its end. */
export default async function look(args: string[]) {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: {
      phone: { type: 'boolean' },
      lesson: { type: 'string' },
      out: { type: 'string' },
      seed: { type: 'string', default: '1' },
    },
  });
  const key = positionals[0]?.toLowerCase().replaceAll('-', '');
  if (!key) return console.log(usage);
  const size = values.phone ? 'phone' : 'tablet';
  const lesson = values.lesson && `/@fs${resolve(values.lesson)}`;
  const out = resolve(values.out ?? join(tmpdir(), `look-${key}-${size}-${process.pid}.png`));

  const place = await freePlace();
  // Port 0 lets the system choose, so the address is known only after `listen`. Without watching
  // and hot reload, a file saved meanwhile can't restart the lesson halfway.
  const server = await createServer({
    cacheDir: `node_modules/.cache/look-${place.number}`,
    logLevel: 'error',
    resolve: { alias: { vitest: resolve('demo/play/noTest.ts') } },
    server: { port: 0, hmr: false, watch: null, fs: { strict: false } },
  });
  const browser = await chromium.launch({ executablePath: findChromium() ?? (await installChromium()) });
  try {
    await server.listen();
    if (lesson && !lesson.endsWith('.json')) await server.ssrLoadModule(lesson); // names its pictures
    const page = await browser.newPage({ viewport: sizes[size] });
    const root = server.resolvedUrls?.local[0] ?? '';
    const shots = await different(page, await play(page, root, { key, lesson, seed: Number(values.seed) }));
    // With 65 shots this writes 30, 30 and 5 to `a.png`, `a-2.png` and `a-3.png`. Without shots it
    // writes nothing.
    for (let i = 0; i * PICTURES_A_SHEET < shots.length; i++) {
      const file = i ? out.replace(/(\.png)?$/, `-${i + 1}.png`) : out;
      mkdirSync(dirname(file), { recursive: true });
      await writeSheet(page, shots.slice(i * PICTURES_A_SHEET, (i + 1) * PICTURES_A_SHEET), file);
      console.log(file);
    }
  } catch (error) {
    // Sets the exit code instead of leaving at once, so that the steps in `finally` still run.
    console.error(error instanceof Error ? error.message : error);
    process.exitCode = 1;
  } finally {
    await browser.close();
    await server.close();
    place.guard.close();
  }
}

/** Looks that run side by side need a Vite cache each. A port, held until the end, tells that one is taken. */
async function freePlace(number = 1): Promise<{ number: number; guard: Server }> {
  const guard = createGuard();
  // An error while listening counts as taken, and the next number is tried: 5301 first, then 5302
  // with the cache `look-2`.
  const isFree = await new Promise<boolean>((done) =>
    guard.once('error', () => done(false)).listen(FIRST_PORT + number, '127.0.0.1', () => done(true)),
  );
  return isFree ? { number, guard } : freePlace(number + 1);
}

async function play(page: Page, root: string, order: Order): Promise<Shot[]> {
  page.on('console', (line) => {
    if (line.type() === 'error') console.error(line.text());
  });
  // Rejects with the first uncaught error of the page, which ends the wait for `look` early. The
  // empty `catch` keeps an error after that wait from becoming an unhandled rejection in Node.
  const broken = new Promise<never>((_, reject) => page.once('pageerror', reject));
  broken.catch(() => {});
  page.on('pageerror', (error) => console.error(error.stack || error.message));
  await page.goto(`${root}demo/play/look.html`);
  await Promise.race([page.waitForFunction(() => 'look' in window, undefined, { timeout: 120_000 }), broken]);

  await page.evaluate((given) => window.look.start(given), order);
  const shots: Shot[] = [];
  while (shots.length < MOST_PICTURES) {
    const moment = await page.evaluate(() => window.look.next());
    if (!moment) break;
    // The picture is taken before the act, so it shows what the child has to decide on. A moment
    // that isn't new gets no picture but is still acted on, or the lesson would not move on.
    if (moment.isNew) shots.push({ ...moment, picture: (await page.screenshot()).toString('base64') });
    await page.evaluate((act) => window.look.act(act), moment.act);
  }
  if (!(await page.evaluate(() => window.look.isOver())))
    console.error('The lesson did not come to its end.');
  return shots;
}

/** Leaves out pictures that look like one before. */
async function different(page: Page, shots: Shot[]): Promise<Shot[]> {
  await page.goto('about:blank');
  const isNew = await page.evaluate(
    async (pictures) => {
      // Small copies are enough to compare: 256 × 192 pixels with four channels give 196608 values
      // for each picture.
      const [width, height] = [256, 192];
      const canvas = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
      const before: Uint8ClampedArray[] = [];
      const found: boolean[] = [];
      for (const picture of pictures) {
        const image = new Image();
        image.src = `data:image/png;base64,${picture}`;
        await image.decode();
        canvas?.drawImage(image, 0, 0, width, height);
        const data = canvas?.getImageData(0, 0, width, height).data ?? new Uint8ClampedArray();
        // Two pictures are alike when fewer than 30 values differ by more than 24. Ten pixels that
        // turn from black to white change 30 values, which already makes a new picture.
        const isLike = (other: Uint8ClampedArray) =>
          data.filter((level, i) => Math.abs(level - other[i]) > 24).length < 30;
        // Compares with every picture kept so far, not just the last, so a scene that comes back
        // later is left out too.
        found.push(!before.some(isLike));
        if (found.at(-1)) before.push(data);
      }
      return found;
    },
    shots.map(({ picture }) => picture),
  );
  return shots.filter((_, i) => isNew[i]);
}

const escape = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Lays the pictures side by side, each with what was heard before it and what is touched next. */
async function writeSheet(page: Page, shots: Shot[], file: string) {
  // Marks are fractions of the picture: an `x` of 0.25 becomes 25%, which fits at whatever width
  // the column gets.
  const figures = shots.map(({ picture, heard, act, marks }, i) => {
    const rings = marks.map(({ x, y }) => `<i style="left:${100 * x}%;top:${100 * y}%"></i>`).join('');
    const said = heard.map((one) => `“${one}”`).join(' ');
    return `<figure><div><img src="data:image/png;base64,${picture}">${rings}</div>
<figcaption>${i + 1}. ${escape(said)} <b>→ ${act.to ? 'drags' : 'taps'} ${escape(act.name)}</b></figcaption></figure>`;
  });
  // Seven shots give three columns, as the root of 7 is rounded up; 30 would give six and are held
  // to five.
  const across = Math.min(ACROSS, Math.ceil(Math.sqrt(shots.length)));
  // The low viewport leaves no blank strip below a few pictures; `fullPage` takes in all that
  // reaches further down.
  await page.setViewportSize({ width: 2000, height: 100 });
  await page.setContent(`<style>
body { display: grid; grid-template-columns: repeat(${across}, 1fr); gap: 12px; margin: 12px; font: 17px/1.25 sans-serif }
figure { margin: 0 }
div { position: relative }
img { display: block; width: 100% }
i { position: absolute; width: 26px; height: 26px; margin: -16px; border: 4px solid #f0f; border-radius: 50%; outline: 2px solid #fff }
i + i { border-style: dotted }
</style>${figures.join('')}`);
  await page.screenshot({ path: file, fullPage: true });
}
