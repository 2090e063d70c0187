/** A file of a lesson that stands still for so long counts as missing. */
const PATIENCE = 15_000;

const waiting = new Set<AbortController>();
let silence: ReturnType<typeof setTimeout> | undefined;

/**
 * Fetches a whole file; rejects what is missing or never comes. Browsers fetch only a few files at once: so as long
 * as others come, one that has to wait for its turn isn't given up.
 */
export async function fetchFile(address: string, patience = PATIENCE): Promise<Blob> {
  const stop = new AbortController();
  const somethingCame = () => {
    clearTimeout(silence);
    silence = waiting.size ? setTimeout(giveUp, patience) : undefined;
  };
  waiting.add(stop);
  somethingCame();
  try {
    const response = await fetch(address, { signal: stop.signal });
    if (!response.ok) throw new Error(`${response.status} for ${address}`);
    const parts: Uint8Array<ArrayBuffer>[] = [];
    const reader = response.body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      parts.push(part.value);
      somethingCame();
    }
    return new Blob(parts, { type: response.headers.get('content-type') ?? '' });
  } finally {
    waiting.delete(stop);
    somethingCame();
  }
}

function giveUp() {
  for (const stop of waiting) stop.abort(new Error('Nothing has come for a long time.'));
}
