/*
 * Describes the runtime's bridge in types and turns its callbacks into promises. findRuntime hands
 * out the bridge as soon as it exists; call and succeeds then wrap single requests to it. Both
 * also catch what the given function throws, so a module has to be reached inside that function,
 * not before it. Callers check for undefined or false and need no catch of their own.
 */
import { home } from '../browser/shared.ts';
import type { Place } from '../types.ts';

type Done<T = void> = (result: T) => void;
/**
 * The error is there for the bridge's sake: call drops it, so callers learn that something failed
 * but not why.
 */
type Failed = (error?: unknown) => void;

export interface NativeRecorder {
  /**
   * Can be a list, one text with commas or missing; listed in recorder.ts copes with all three.
   */
  supportedSamplerates?: string | string[];
  supportedFormats?: string | string[];
  /** Ends with the path of the recording. */
  record(
    options: { filename: string; samplerate?: string; format?: string },
    done: Done<string>,
    failed: Failed,
  ): void;
  /**
   * Hands back nothing itself: the path still arrives through the done given to record.
   */
  stop(): void;
}

export interface NativeSound {
  play(): void;
  pause(): void;
  /**
   * Goes on after a pause, whereas play is used for a sound that isn't running or isn't paused.
   */
  resume(): void;
  stop(): void;
  close(): void;
  seekTo(seconds: number): void;
  getPosition(): number;
  /**
   * Can be below zero, so FilePlayer raises the value to at least 0.
   */
  getDuration(): number;
  isPaused(): boolean;
  setStyles(styles: { volume: number }): void;
  addEventListener(event: 'canplay' | 'ended' | 'error', run: () => void): void;
}

export interface NativeVideo {
  play(): void;
  pause(): void;
  show(): void;
  hide(): void;
  close(): void;
  /**
   * Values are texts with their unit, and sides left out are meant to stay as they are.
   */
  setStyles(styles: Record<string, string>): void;
  addEventListener(event: 'ended' | 'error', run: () => void): void;
}

/**
 * The same sides as Place, but as texts with a unit, such as '12px' or '85%'.
 */
export type NativePlace = Record<keyof Place, string>;

/**
 * An img goes with src and a rect with rectStyles. The type doesn't enforce the pairing; tag in
 * overlays.ts keeps it.
 */
export interface NativeTag {
  id: string;
  tag: 'img' | 'rect';
  src?: string;
  rectStyles?: { color: string; borderWidth?: string; borderColor?: string; radius?: string };
  position: NativePlace;
}

export interface NativeView {
  show(): void;
  hide(): void;
  close(): void;
  /** Places count from the view's top left. */
  addEventListener(event: 'click', run: (touch: { clientX: number; clientY: number }) => void): void;
}

/**
 * Stands for a file or a folder: the app calls remove for a single file and removeRecursively for
 * a folder.
 */
export interface NativeEntry {
  /**
   * The flag comes after the callbacks, unlike the options of most calls here, so callers spread
   * the two callbacks first.
   */
  getMetadata(done: Done<{ size: number }>, failed: Failed, recursive: boolean): void;
  file(done: Done<object>, failed: Failed): void;
  remove(done: Done, failed: Failed): void;
  removeRecursively(done: Done, failed: Failed): void;
}

export interface NativeReader {
  /**
   * A property instead of an argument, so it has to be set before readAsDataURL is called. The
   * result is missing when nothing could be read.
   */
  onloadend?: (event: { target: { result?: string } }) => void;
  readAsDataURL(file: object): void;
}

export interface NativeDownload {
  filename?: string;
  /**
   * Both sizes can be missing, and transferOn then reports 0 for them.
   */
  downloadedSize?: number;
  totalSize?: number;
  /**
   * Creating a task doesn't begin it, which leaves time to add listeners and to look at the abort
   * signal.
   */
  start(): void;
  abort(): void;
  addEventListener(event: 'statechanged', run: (task: NativeDownload) => void): void;
}

export interface LoginService {
  id: string;
  /**
   * Optional, as there is nothing to read before a login; even afterwards accountsOn demands both
   * values.
   */
  authResult?: { access_token?: string; openid?: string };
  login(done: Done, failed: Failed): void;
  getUserInfo(done: Done, failed: Failed): void;
}

export interface ShareService {
  id: string;
  send(message: object, done: Done, failed: Failed): void;
}

export interface NativePosition {
  coords: { longitude: number; latitude: number };
  address?: { city?: string };
}

export interface NativeScanner {
  /**
   * Set before start, so that the first code found has a receiver.
   */
  onmarked?: (kind: number, text: string) => void;
  start(): void;
  close(): void;
}

/** The bridge of the phone's app runtime, as far as the app calls it. */
export interface Runtime {
  /**
   * The app compares the name with 'iOS' and handles any other value as Android.
   */
  os: { name: string; version: string };
  runtime: {
    appid: string;
    version: string;
    arguments: string;
    getProperty(appid: string, done: Done<{ name: string }>): void;
    install(path: string, options: { force: boolean }, done: Done, failed: Failed): void;
    quit(): void;
    restart(): void;
    openURL(url: string, failed?: Failed): void;
    /**
     * Takes one name, chosen by platform, whereas isApplicationExist below is given both at once.
     */
    launchApplication(app: { pname: string } | { action: string }, failed: Failed): void;
    isApplicationExist(app: { pname: string; action: string }): boolean;
  };
  device: {
    model: string;
    dial(number: string, confirm: boolean): void;
    setWakelock(on: boolean): void;
    getVolume(): number;
    setVolume(volume: number): void;
  };
  screen: { lockOrientation(orientation: string): void };
  navigator: {
    setFullscreen(on: boolean): void;
    setStatusBarStyle(style: 'dark' | 'light'): void;
    getStatusbarHeight(): number;
    checkPermission(name: string): string;
  };
  key: { addEventListener(event: 'backbutton', run: () => void): void };
  networkinfo: { getCurrentType(): number };
  audio: {
    /**
     * Without a recorder here, recorderOn leaves recording to the page.
     */
    getRecorder(): NativeRecorder | undefined;
    createPlayer(styles: { src: string; volume: number; loop: boolean }): NativeSound;
  };
  video: { createVideoPlayer(id: string, styles: Record<string, string | boolean>): NativeVideo };
  nativeObj: { View: new (id: string, place: NativePlace, tags: NativeTag[]) => NativeView };
  webview: { currentWebview(): { append(view: object): void } };
  io: {
    resolveLocalFileSystemURL(path: string, done: Done<NativeEntry>, failed: Failed): void;
    FileReader: new () => NativeReader;
  };
  /**
   * done runs for unsuccessful answers too, so the status has to be checked along with the file
   * name.
   */
  downloader: {
    createDownload(
      url: string,
      options: { filename?: string; retry: number },
      done: (task: NativeDownload, status: number) => void,
    ): NativeDownload;
  };
  gallery: { save(path: string, done: Done, failed: Failed): void };
  oauth: { getServices(done: Done<LoginService[]>, failed: Failed): void };
  share: { getServices(done: Done<ShareService[]>, failed: Failed): void };
  geolocation: {
    getCurrentPosition(
      done: Done<NativePosition>,
      failed: Failed,
      options: { coordsType: string; geocode: boolean },
    ): void;
  };
  barcode: { QR: number; create(id: string, kinds: number[], styles: NativePlace): NativeScanner };
  /**
   * Reached only where the platform isn't iOS. Objects are handles that are passed back into
   * invoke and newObject, as openSettings does with the activity.
   */
  android: {
    requestPermissions(names: string[], done: Done<{ granted: string[] }>, failed: Failed): void;
    runtimeMainActivity(): object;
    newObject(className: string, ...values: unknown[]): object;
    /** Static methods are called on the name of their class. */
    invoke(target: object | string, method: string, ...values: unknown[]): object;
  };
}

declare global {
  interface Window {
    /**
     * Optional because the window exists before the bridge does.
     */
    plus?: Runtime;
  }
}

/** Waits for the bridge. The runtime gives it to the shell's window; pages in web views use it from there. */
export async function findRuntime(): Promise<Runtime> {
  const shell = home();
  return (
    shell.plus ??
    new Promise((resolve) => {
      // The bridge is looked for before this listener is added, since the event may have passed
      // already. If it never comes, the promise stays open.
      shell.document.addEventListener('plusready', () => shell.plus && resolve(shell.plus), { once: true });
    })
  );
}

/** A call that reports back. A failure gives nothing, and so does a module that the package leaves out. */
export const call = <T>(run: (done: Done<T>, failed: Failed) => void): Promise<T | undefined> =>
  new Promise<T | undefined>((resolve) => run(resolve, () => resolve(undefined))).catch(() => undefined);

/** The same where only success and failure count. */
export const succeeds = async (run: (done: Done, failed: Failed) => void): Promise<boolean> =>
  (await call<true>((done, failed) => run(() => done(true), failed))) ?? false;
