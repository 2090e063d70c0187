/*
 * Records takes with the runtime's one recorder. A take first asks for the microphone, then
 * records, and tells both outcomes through promises: started for the consent, file for the path.
 * As the recorder is shared, a new take first stops the one before it.
 */
import type { PermissionsService, RecorderService, Take, TakeOptions } from '../types.ts';
import { call, type NativeRecorder, type Runtime } from './runtime.ts';

/**
 * Takes a list or a text: 'mp3,aac' gives two entries, and a missing value gives none because the
 * empty text is filtered out.
 */
const listed = (values: string | string[] = []) => String(values).split(',').filter(Boolean);

class NativeTake implements Take {
  readonly started: Promise<boolean>;
  readonly file: Promise<string | undefined>;
  readonly #recorder: NativeRecorder;
  #stopped = false;
  #recording = false;

  constructor(recorder: NativeRecorder, permissions: PermissionsService, options: TakeOptions) {
    this.#recorder = recorder;
    // An undecided answer goes on, since iOS asks only when the microphone opens. A stop during
    // the question keeps the take from starting.
    this.started = permissions.ask('microphone').then((consent) => consent !== 'denied' && !this.#stopped);
    this.file = this.started.then((started) => (started ? this.#record(options) : undefined));
  }

  stop() {
    this.#stopped = true;
    // The check keeps a take that has already ended from stopping the recorder under a newer one.
    if (this.#recording) this.#recorder.stop();
    this.#recording = false;
  }

  async #record({ rate, format, longest }: TakeOptions) {
    const timer = longest && setTimeout(() => this.stop(), longest);
    this.#recording = true;
    const path = await call<string>((done, failed) =>
      this.#recorder.record({ filename: '_doc/audio/', samplerate: rate?.toString(), format }, done, failed),
    );
    this.#recording = false;
    clearTimeout(timer);
    return path;
  }
}

export function recorderOn(
  plus: Runtime,
  permissions: PermissionsService,
  page: RecorderService,
): RecorderService {
  const recorder = plus.audio.getRecorder();
  if (!recorder) return page;
  let running: Take | undefined;
  return {
    capabilities: {
      rates: listed(recorder.supportedSamplerates).map(Number),
      formats: listed(recorder.supportedFormats),
    },
    start(options = {}) {
      running?.stop();
      return (running = new NativeTake(recorder, permissions, options));
    },
  };
}
