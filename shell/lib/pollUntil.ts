import { delay } from './helpers.ts';

interface Poll {
  /** Milliseconds before the first look. */
  first?: number;
  /** Milliseconds from an answer to the next look. */
  every: number;
  /** Looks at most. */
  times: number;
  signal?: AbortSignal;
}

/** Looks again and again until `read` brings something; `undefined` means "not yet". An error ends it. */
export async function pollUntil<Result>(
  read: () => Promise<Result | undefined>,
  { first = 0, every, times, signal }: Poll,
): Promise<Result | undefined> {
  for (let looks = 0; looks < times; looks++) {
    await delay(looks ? every : first);
    if (signal?.aborted) break;
    const result = await read();
    if (result !== undefined) return result;
  }
  return undefined;
}
