/*
 * Runs `fetchFile` against a replaced `fetch` whose answers come at set times. It shows that the
 * patience is shared: a part of one file also gives the others more time.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fetchFile } from './fetchFile';

afterEach(() => vi.unstubAllGlobals());

/** Answers with parts that come after the given pauses; Infinity: nothing more comes. */
function serve(files: Record<string, number[]>) {
  const wait = (ms: number, signal: AbortSignal) =>
    new Promise<void>((resolve, reject) => {
      // A timer can't stand for Infinity, as browsers and Node would fire it almost at once.
      // Without one, just the abort ends the wait.
      if (ms < Infinity) setTimeout(resolve, ms);
      signal.addEventListener('abort', () => reject(signal.reason));
    });
  vi.stubGlobal('fetch', async (address: string, { signal }: { signal: AbortSignal }) => {
    const [first, ...pauses] = files[address];
    await wait(first, signal);
    const parts = async function* () {
      for (const pause of pauses) {
        await wait(pause, signal);
        yield new TextEncoder().encode('part ');
      }
    };
    const body = new ReadableStream({
      async start(stream) {
        try {
          for await (const part of parts()) stream.enqueue(part);
          stream.close();
        } catch (error) {
          // Passes an abort on to whoever reads the body, as a real `fetch` does.
          stream.error(error);
        }
      },
    });
    return new Response(body);
  });
}

test('a file that stands still is given up, a slow one and one that waits for its turn are not', async () => {
  // With a patience of 150, `late` lives through its 250 because `slow` sends a part every 60 up
  // to 300. After that nothing comes, and the other two are given up together. `slow` ends with 5
  // parts of 5 letters, so 25; `late` has no parts, so 0.
  serve({ slow: [0, 60, 60, 60, 60, 60], late: [250], silent: [Infinity], half: [0, 10, Infinity] });
  const fetched = ['slow', 'late', 'silent', 'half'].map(async (name) => {
    const file = await fetchFile(name, 150);
    return (await file.text()).length;
  });
  const ends = await Promise.allSettled(fetched);
  expect(ends.map((end) => (end.status === 'fulfilled' ? end.value : 'missing'))).toEqual([
    25,
    0,
    'missing',
    'missing',
  ]);
});
