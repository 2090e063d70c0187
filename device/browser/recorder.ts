/*
 * Records the microphone into a blob and stores it through `files.keep`. A take offers two
 * promises made from one opening: `started` tells whether the microphone opened, and `file` brings
 * the path once recording ends, or undefined. Starting a take stops the one before it. Lengths go
 * into `takeLengths` under the same path.
 */
import type { RecorderService, Take, TakeOptions } from '../types.ts';
import { files } from './files.ts';

/** Opens the microphone, records until `stop` or the longest time, and frees the microphone. */
class BrowserTake implements Take {
  readonly started: Promise<boolean>;
  readonly file: Promise<string | undefined>;
  #stopped = false;
  #recorder?: MediaRecorder;

  constructor({ longest }: TakeOptions) {
    const opened = this.#open();
    this.started = opened.then(Boolean);
    this.file = opened.then(async (stream) => {
      try {
        // The `await` lets the catch below also see a rejected promise, as when `start` throws
        // inside it.
        return stream && (await this.#record(stream, longest));
      } catch {
        free(stream); // The browser can't record what the microphone gives.
        return undefined;
      }
    });
  }

  stop() {
    // The flag serves a stop that comes while the microphone is still opening: `#open` then frees
    // the stream and no recording begins.
    this.#stopped = true;
    if (this.#recorder?.state === 'recording') this.#recorder.stop();
  }

  async #open() {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
      if (!this.#stopped) return stream;
      free(stream);
    } catch {
      // Without a microphone, or refused.
    }
    return undefined;
  }

  #record(stream: MediaStream, longest?: number) {
    const recorder = new MediaRecorder(stream);
    this.#recorder = recorder;
    // Milliseconds; without a value, or with 0, no timer is set.
    const timer = longest && setTimeout(() => this.stop(), longest);
    const parts: Blob[] = [];
    recorder.addEventListener('dataavailable', ({ data }) => parts.push(data));
    return new Promise<string | undefined>((resolve) => {
      // "stop" comes after the last "dataavailable", so `parts` is complete here.
      recorder.addEventListener('stop', () => {
        clearTimeout(timer);
        free(stream);
        const data = new Blob(parts, { type: recorder.mimeType });
        if (!data.size) return resolve(undefined);
        const path = files.keep(data, 'take');
        // Measured by the clock in milliseconds and kept in seconds: 2500 becomes 2.5.
        takeLengths.set(path, (performance.now() - begun) / 1000);
        resolve(path);
      });
      recorder.start();
      const begun = performance.now();
    });
  }
}

/** Lengths of the takes in seconds, by path: what a browser records does not tell it. */
export const takeLengths = new Map<string, number>();

function free(stream?: MediaStream) {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

let running: Take | undefined;

export const recorder: RecorderService = {
  capabilities: { rates: [], formats: [] },
  start(options = {}) {
    // `running` may hold a take that has long finished; stopping it again does nothing to its
    // recording.
    running?.stop();
    return (running = new BrowserTake(options));
  },
};
