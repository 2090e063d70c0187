/*
 * Replaces the services of the shared device object with ones made for tests, and puts the former
 * ones back when the running test finishes. Sounds, videos and the longest time of a take run on
 * one clock, so a test that moves the clock moves them all. Handlers that the tested code adds are
 * held by signals, which the returned functions raise. All operations are wrapped in mocks before
 * the swap, so the tested code meets only the wrapped ones.
 */
import { onTestFinished, vi } from 'vitest';
import { browser } from './browser/index.ts';
import { SoundSignals } from './browser/player.ts';
import { device } from './index.ts';
import type { Consent, Device, Off, Sound, Take, TakeOptions } from './types.ts';

/** What the double needs of a clock; the stage's clocks fit. */
export interface Clock {
  timeout(run: () => void, ms: number): unknown;
  clearTimeout(id: unknown): void;
}

const realClock: Clock = {
  // The timer functions are looked up on window at each call, so fake timers installed later are
  // used too.
  timeout: (run, ms) => window.setTimeout(run, ms),
  // Before the first play there is no timer yet; its undefined id becomes NaN, which clears
  // nothing.
  clearTimeout: (id) => window.clearTimeout(Number(id)),
};

export interface DoubleOptions {
  platform?: 'ios' | 'android';
  /** Inside the app runtime. */
  native?: boolean;
  width?: number;
  height?: number;
  /** Texts in `device.storage`. */
  storage?: Record<string, string>;
  /**
   * Without one the browser's timers are used, which fake timers of Vitest can drive.
   */
  clock?: Clock;
  /** Length of every sound and video in ms. */
  length?: number;
  /** Sources that can't be played. */
  broken?: string[];
}

/** Plays nothing; its time runs on the clock. */
class SilentSound extends SoundSignals implements Sound {
  volume = 1;
  paused = true;
  position = 0;
  /**
   * In seconds; 0 marks a source that can't be played.
   */
  readonly duration: number;
  readonly #clock: Clock;
  #timer: unknown;

  constructor(clock: Clock, duration: number) {
    super();
    this.#clock = clock;
    this.duration = duration;
    // Waits for the clock even at 0 ms, so that the caller can add its handlers after opening the
    // sound.
    clock.timeout(() => this.emit('ready'), 0);
  }

  play() {
    // A second call while it plays would start another chain of steps beside the first, and the
    // time would run twice as fast.
    if (!this.paused) return;
    this.running = true;
    this.paused = false;
    this.#go();
  }

  /**
   * The position moves only at the end of a step, so a pause at 350 ms goes on later from 250.
   */
  pause() {
    this.paused = true;
    this.#clock.clearTimeout(this.#timer);
  }

  stop() {
    this.#rewind();
    this.end('stopped');
  }

  seek(position: number) {
    this.position = position;
  }

  close() {
    this.#rewind();
    this.running = false;
  }

  /** In ms. */
  get #left() {
    // Rounding removes the small errors of adding fractions, so the last step leaves exactly 0 and
    // the sound can end.
    return Math.round((this.duration - this.position) * 1000);
  }

  /**
   * Runs in steps of at most 250 ms. A sound of 600 ms takes steps of 250, 250 and 100: it reports
   * its time at 250 and 500 and ends at 600.
   */
  #go() {
    const step = Math.min(this.#left, 250);
    this.#timer = this.#clock.timeout(() => {
      this.position += step / 1000;
      if (this.#left) {
        this.emit('time');
        this.#go();
      } else {
        // Rewound before the event, so a handler finds the sound paused at 0 and can play it again
        // at once.
        this.#rewind();
        // Without a duration the first step takes 0 ms and leads straight here, with failed set to
        // true.
        this.end('ended', !this.duration);
      }
    }, step);
  }

  #rewind() {
    this.pause();
    this.position = 0;
  }
}

function signal<V extends unknown[]>() {
  // A set holds the same function once, however often it is added, and a single removal takes it
  // off.
  const handlers = new Set<(...values: V) => void>();
  return {
    on(run: (...values: V) => void): Off {
      handlers.add(run);
      return () => handlers.delete(run);
    },
    raise(...values: V) {
      // Goes through a copy, so handlers that are added or removed meanwhile don't change this
      // round.
      for (const run of [...handlers]) run(...values);
    },
  };
}

/**
 * Each call has its own map, so storage and secrets don't mix and the texts stay out of the
 * browser's storage. A missing key gives null, as localStorage does.
 */
function store(entries: Record<string, string> = {}) {
  const texts = new Map(Object.entries(entries));
  return {
    get: (key: string) => texts.get(key) ?? null,
    set: (key: string, text: string) => void texts.set(key, text),
    remove: (key: string) => void texts.delete(key),
    keys: () => [...texts.keys()],
  };
}

/** Makes a mock of every operation, which still does the same. */
function watch(services: object) {
  for (const [name, part] of Object.entries(services)) {
    // Replaces the function in the object itself, so the object must belong to the double. What an
    // operation returns, such as an opened sound, is not wrapped.
    if (typeof part === 'function') Object.assign(services, { [name]: vi.fn<typeof part>(part) });
    else if (typeof part === 'object') watch(part);
  }
}

/**
 * Puts a phone made for tests in the place of the real one until the test ends. Every operation is a mock of
 * Vitest, so it records its calls, and `vi.mocked(device.links.openApp).mockResolvedValue(false)` sets an
 * answer. What comes back raises the phone's events.
 */
export function usePhoneDouble(options: DoubleOptions = {}) {
  const { platform = 'android', native = false, clock = realClock, length = 1000, broken = [] } = options;
  const size = { width: options.width ?? 375, height: options.height ?? 667 };
  const [front, back, backKey] = [signal(), signal(), signal()];
  const keyboard = signal<[height: number]>();
  const network = signal<[kind: number]>();
  let networkKind = 3;
  let microphone: Consent = 'granted';

  // The length is given in ms but sounds count in seconds, so 600 becomes 0.6.
  const open = (source: string) => new SilentSound(clock, broken.includes(source) ? 0 : length / 1000);

  function startTake({ longest }: TakeOptions = {}): Take {
    let stop = () => {};
    // The resolve function serves as stop, so a call by hand and the longest time end the take in
    // the same way, and whichever comes second has no effect.
    const stopped = new Promise<void>((resolve) => (stop = resolve));
    const started = microphone === 'granted';
    if (longest) clock.timeout(stop, longest);
    // A refused take ends at once; otherwise its file would stay pending until someone stopped it.
    if (!started) stop();
    return {
      started: Promise.resolve(started),
      file: stopped.then(() => (started ? browser.files.keep(new Blob(['take']), 'take') : undefined)),
      stop,
    };
  }

  const login = async () => ({ accessToken: 'token', openId: 'openId' });
  const double: Device = {
    ready: Promise.resolve(),
    native,
    app: {
      info: { platform, system: '17.0', model: 'double', name: '星芽乐园', version: '1.0.0', id: 'double' },
      launchArguments: '',
      onFront: front.on,
      onBack: back.on,
      quit() {},
      restart() {},
    },
    screen: {
      size,
      safeArea: { top: 0, right: 0, bottom: 0, left: 0 },
      statusBar: 0,
      lock(orientation) {
        const { width, height } = size;
        // Swaps the sides only when the present orientation differs: 375 by 667 locked to
        // landscape becomes 667 by 375, and locking it again changes nothing. The size object
        // stays the same one, so whoever holds it sees the change.
        if (width > height !== (orientation === 'landscape'))
          Object.assign(size, { width: height, height: width });
      },
      fullScreen() {},
      barText() {},
      keepAwake() {},
      onKeyboard: keyboard.on,
      hideKeyboard() {},
    },
    keys: { onBack: backKey.on },
    storage: { ...store(options.storage), clearPage: browser.storage.clearPage },
    secrets: store(),
    network: {
      // A getter, so that the tested code reads the present kind after changeNetwork.
      get kind() {
        return networkKind;
      },
      onChange: network.on,
    },
    permissions: {
      ask: async (permission) => (permission === 'microphone' ? microphone : 'granted'),
      openSettings() {},
    },
    recorder: { capabilities: { rates: [16_000, 48_000], formats: ['mp3', 'aac'] }, start: startTake },
    sound: { open, volume: 1 },
    video: {
      open(source, ended) {
        // A video is a silent sound underneath, with the same length, clock and broken sources.
        const player = open(source);
        player.on('ended', ended);
        return {
          play: () => player.play(),
          pause: () => player.pause(),
          close: () => player.close(),
          move() {},
          show() {},
        };
      },
    },
    views: { open: () => ({ show() {}, close() {} }) },
    media: {
      pickPicture: async () => undefined,
      pickVideo: async () => undefined,
      saveToAlbum: async () => true,
    },
    files: { ...browser.files, folderSize: async () => 0, async clearFolder() {} },
    transfer: { ...browser.transfer },
    accounts: { wechat: { installed: true, login }, apple: { login }, share: async () => true },
    links: { hasApp: () => true, openApp: async () => true, openBrowser() {}, dial: async () => true },
    location: { find: async () => ({ longitude: 121.47, latitude: 31.23, city: '上海市' }) },
    updates: { download: async () => 'package.wgt', install: async () => true },
    scanner: { scan: async () => undefined },
    webview: { post() {}, load() {}, reload() {}, goBack: () => false, redirect() {}, back() {} },
  };

  // The browser's files and transfer services were copied into new objects above. Wrapping the
  // originals would leave mocks in them that restoring the device does not take out.
  watch(double);
  // A shallow copy is enough, since the services are exchanged whole. It must be taken before the
  // next line overwrites them.
  const before = { ...device };
  Object.assign(device, double);
  onTestFinished(() => void Object.assign(device, before));
  return {
    toFront: front.raise,
    toBack: back.raise,
    pressBack: backKey.raise,
    openKeyboard: keyboard.raise,
    changeNetwork(kind: number) {
      // Set before the handlers run, so that one which reads the kind from the device gets the new
      // value.
      networkKind = kind;
      network.raise(kind);
    },
    /** What the user says, or has said, when the microphone is asked for. */
    answerMicrophone(consent: Consent) {
      microphone = consent;
    },
  };
}
