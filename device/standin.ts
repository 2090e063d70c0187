/*
 * Builds the phone runtime out of browser features: files are blobs in one in-memory map, sounds
 * and videos are media elements, and views are positioned boxes on the page. Downloads and
 * recordings write into that map, while the file lookup and the players' source addresses read
 * from it, so a path given out by one works with the others. The runtime function gathers these
 * parts into one object. At the start the user agent is set first, then the runtime object is put
 * in place, and only then is the phone code connected.
 */
import { browser } from './browser/index.ts';
import { home } from './browser/shared.ts';
import { connectPhone } from './index.ts';
import type {
  NativeDownload,
  NativeEntry,
  NativePlace,
  NativeReader,
  NativeRecorder,
  NativeSound,
  NativeTag,
  NativeVideo,
  NativeView,
  Runtime,
} from './phone/runtime.ts';
import type { Take } from './types.ts';

/** The phone's file system: content by path, such as "_downloads/xy/audios/cat.mp3". */
const disk = new Map<string, Blob>();

/**
 * A path without a blob of its own counts as a folder, and a folder exists only while some stored
 * path lies below it. The list of names is taken here, so files added later are neither counted
 * nor removed by this entry.
 */
function find(path: string): NativeEntry | undefined {
  const isDirectory = !disk.has(path);
  // Exactly one slash ends the prefix: "_downloads/a" and "_downloads/a/" both match
  // "_downloads/a/x.mp3", but not "_downloads/ab.mp3".
  const folder = path.replace(/\/*$/, '/');
  const paths = isDirectory ? [...disk.keys()].filter((name) => name.startsWith(folder)) : [path];
  if (!paths.length) return undefined;
  const remove = (done: () => void) => {
    for (const name of paths) disk.delete(name);
    done();
  };
  return {
    // Sizes are read when asked for: files of 300 and 200 bytes give 500, and one removed since
    // the lookup adds 0.
    getMetadata: (done) => done({ size: paths.reduce((sum, name) => sum + (disk.get(name)?.size ?? 0), 0) }),
    // A folder has no content, so it fails. A file removed since the lookup comes back as an empty
    // blob.
    file: (done, failed) => (isDirectory ? failed() : done(disk.get(path) ?? new Blob())),
    remove,
    removeRecursively: remove,
  };
}

class Reader implements NativeReader {
  onloadend?: (event: { target: { result?: string } }) => void;

  readAsDataURL(file: object) {
    const reader = new FileReader();
    // The handler is looked up when the event comes, so a caller may set it after the call to
    // readAsDataURL.
    reader.addEventListener('loadend', () => this.onloadend?.({ target: { result: String(reader.result) } }));
    if (file instanceof Blob) reader.readAsDataURL(file);
  }
}

/**
 * Nothing is fetched until start is called on the returned task. The callback gets the HTTP
 * status, or 0 when no complete answer came.
 */
function download(
  url: string,
  filename: string,
  done: (task: NativeDownload, status: number) => void,
): NativeDownload {
  const stop = new AbortController();
  const watchers: ((task: NativeDownload) => void)[] = [];
  const task: NativeDownload = {
    filename,
    async start() {
      try {
        const answer = await fetch(url, { signal: stop.signal });
        const data = await answer.blob();
        // Both sizes are set once the whole body is in, so watchers get a single report with
        // everything loaded, not gradual progress.
        task.downloadedSize = task.totalSize = data.size;
        // An answer such as 404 still reaches the callback with its status, but leaves no file
        // behind.
        if (answer.ok) disk.set(filename, data);
        for (const report of watchers) report(task);
        done(task, answer.status);
      } catch {
        // An abort makes the fetch reject as well; whoever cancelled is not told of a failure.
        if (!stop.signal.aborted) done(task, 0);
      }
    },
    abort: () => stop.abort(),
    addEventListener: (_event, run) => watchers.push(run),
  };
  return task;
}

/** Address under which the page can play a source of the native players. */
function address(source: string) {
  // Only paths with a leading underscore are looked up in the map; other sources go to the element
  // as they are.
  if (!source.startsWith('_')) return source;
  const data = disk.get(source);
  return data ? URL.createObjectURL(data) : '';
}

/**
 * A refused play, for example by the browser's autoplay rules, only rejects the promise. Turning
 * that into an error event lets listeners of the player hear of it.
 */
const start = (element: HTMLMediaElement) =>
  void element.play().catch(() => element.dispatchEvent(new Event('error')));

function sound({ src, volume, loop }: { src: string; volume: number; loop: boolean }): NativeSound {
  const element = Object.assign(new Audio(address(src)), { volume, loop });
  return {
    play: () => start(element),
    resume: () => start(element),
    pause: () => element.pause(),
    stop() {
      element.pause();
      // Media elements have no stop of their own, so it is a pause and a rewind; a later play
      // starts from the beginning.
      element.currentTime = 0;
    },
    close: () => element.removeAttribute('src'),
    seekTo: (seconds) => void (element.currentTime = seconds),
    getPosition: () => element.currentTime,
    // The duration is NaN until the metadata is loaded, which becomes 0 here.
    getDuration: () => element.duration || 0,
    isPaused: () => element.paused,
    setStyles: (styles) => void Object.assign(element, styles),
    addEventListener: (event, run) => element.addEventListener(event, run),
  };
}

/** What the native players and views lay over the page. */
class Overlay {
  protected readonly element: HTMLElement;

  constructor(element: HTMLElement, place: object) {
    this.element = element;
    // The place comes last and so wins over the defaults. Its values go into the inline style
    // unchanged, so lengths need a unit, such as "10px".
    Object.assign(element.style, { position: 'fixed', zIndex: '9990' }, place);
    document.body.append(element);
  }

  show() {
    this.element.style.visibility = 'visible';
  }

  hide() {
    this.element.style.visibility = 'hidden';
  }

  close() {
    this.element.remove();
  }
}

class Video extends Overlay implements NativeVideo {
  /**
   * The same element as in the base class, kept under its narrower type for the media methods.
   */
  readonly #video: HTMLVideoElement;

  constructor({ src, left, top, width, height }: Record<string, string | boolean>) {
    // Made in a local variable first, because this can't be used before super has run.
    const video = document.createElement('video');
    super(video, { left, top, width, height, background: '#000' });
    this.#video = Object.assign(video, { playsInline: true, src: address(String(src)) });
  }

  play() {
    start(this.#video);
  }

  pause() {
    this.#video.pause();
  }

  override close() {
    this.#video.pause();
    super.close();
  }

  setStyles(styles: Record<string, string>) {
    // These are CSS values such as a new left or width, while setStyles of a sound writes
    // properties of the element.
    Object.assign(this.#video.style, styles);
  }

  addEventListener(event: 'ended' | 'error', run: () => void) {
    this.#video.addEventListener(event, run);
  }
}

class View extends Overlay implements NativeView {
  constructor(_id: string, place: NativePlace, tags: NativeTag[]) {
    super(document.createElement('div'), place);
    // The base class has already put the box on the page, so it is hidden before its parts are
    // added.
    this.hide();
    for (const { src, rectStyles, position } of tags) {
      const part = src ? Object.assign(new Image(), { src }) : document.createElement('div');
      const { color: background, borderWidth, borderColor, radius: borderRadius } = rectStyles ?? {};
      // A width of "2px" and a colour of "#fff" give "2px solid #fff"; without a width there is no
      // border.
      const border = borderWidth && `${borderWidth} solid ${borderColor}`;
      // The browser ignores style values that are undefined, so parts without a fill, border or
      // radius need no special case.
      const look = { position: 'absolute', boxSizing: 'border-box', background, border, borderRadius };
      Object.assign(part.style, position, look);
      this.element.append(part);
    }
  }

  addEventListener(_event: 'click', run: (touch: { clientX: number; clientY: number }) => void) {
    this.element.addEventListener('click', ({ clientX, clientY }) => {
      // Listeners expect places counted from the view's corner: with the view at left 100, a click
      // at 130 is reported as 30.
      const { left, top } = this.element.getBoundingClientRect();
      run({ clientX: clientX - left, clientY: clientY - top });
    });
  }
}

/**
 * Shared by all recorders, so two of them with the same filename prefix still write to different
 * paths.
 */
let takes = 0;

function recorder(): NativeRecorder {
  let take: Take | undefined;
  return {
    async record({ filename }, done, failed) {
      // Kept before the first wait, so that stop can reach the take while it is still recording.
      take = browser.recorder.start();
      const recording = await take.file;
      // Waiting for the file lasts until the take has ended. Its content is then copied into the
      // map, so that the phone path given out can be read and played like a download.
      const data = recording && (await browser.files.read(recording));
      if (!data) return failed();
      const path = `${filename}take${++takes}.webm`;
      disk.set(path, data);
      done(path);
    },
    stop: () => take?.stop(),
  };
}

/** What the stand-in leaves out fails: the last function of such a call hears of it. */
const refuse = (...values: unknown[]) => {
  // With arguments such as a path, a success and a failure function, the failure function runs,
  // without any values. A call without functions does nothing.
  values.findLast((value): value is () => void => typeof value === 'function')?.();
};

function runtime(name: 'iOS' | 'Android'): Runtime {
  const { app, screen, links } = browser;
  let volume = 1;
  return {
    os: { name, version: '17.0' },
    runtime: {
      appid: app.info.id,
      version: app.info.version,
      arguments: '',
      getProperty: (_id, done) => done(app.info),
      install: refuse,
      quit: app.quit,
      restart: app.restart,
      openURL: links.openBrowser,
      launchApplication: refuse,
      isApplicationExist: () => false,
    },
    device: {
      model: 'stand-in',
      dial() {},
      setWakelock: screen.keepAwake,
      // The volume is just remembered; it does not change the players that createPlayer has made.
      getVolume: () => volume,
      setVolume: (value) => void (volume = value),
    },
    screen: { lockOrientation: (to) => screen.lock(to.startsWith('portrait') ? 'portrait' : 'landscape') },
    navigator: {
      setFullscreen: screen.fullScreen,
      setStatusBarStyle() {},
      getStatusbarHeight: () => 0,
      checkPermission: () => 'authorized',
    },
    key: { addEventListener: (_event, run) => void browser.keys.onBack(run) },
    networkinfo: { getCurrentType: () => browser.network.kind },
    audio: { getRecorder: recorder, createPlayer: sound },
    video: { createVideoPlayer: (_id, styles) => new Video(styles) },
    nativeObj: { View },
    webview: { currentWebview: () => ({ append() {} }) },
    io: {
      resolveLocalFileSystemURL(path, done, failed) {
        const entry = find(path);
        if (entry) done(entry);
        else failed();
      },
      FileReader: Reader,
    },
    downloader: {
      // Without a filename the part after the last slash of the address names the file, so one
      // that ends in "/a/cat.mp3" is stored as "_downloads/cat.mp3".
      createDownload: (url, { filename = `_downloads/${url.replace(/.*\//, '')}` }, done) =>
        download(url, filename, done),
    },
    gallery: { save: refuse },
    oauth: { getServices: refuse },
    share: { getServices: refuse },
    geolocation: { getCurrentPosition: refuse },
    barcode: { QR: 0, create: () => ({ start() {}, close() {} }) },
    android: {
      requestPermissions: refuse,
      runtimeMainActivity: () => ({}),
      newObject: () => ({}),
      invoke: () => ({}),
    },
  };
}

const agents = {
  iOS: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Html5Plus/1.0',
  Android: 'Mozilla/5.0 (Linux; Android 17) Html5Plus/1.0',
};

/**
 * Makes a browser behave like the phone's app runtime, for trying the app without a phone: files, native
 * players, recorder and views. Call it before anything that asks for the phone.
 */
export async function startRuntime(system: keyof typeof agents) {
  // The user agent can't be assigned, so a property on the object itself covers the built-in one.
  // Being configurable, it can be defined again by a second call.
  Object.defineProperty(navigator, 'userAgent', { value: agents[system], configurable: true });
  home().plus = runtime(system);
  await connectPhone();
}
