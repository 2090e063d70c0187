/** Takes a handler off again. */
export type Off = () => void;

/**
 * What the phone does for the app. A file is named by its path: a `blob:` address that pictures, sounds
 * and videos can show as it is, or a path of the phone's own, which `files`, `sound`, `media` and
 * `transfer` understand. No service throws or rejects: what is missing, refused or failed gives `false`
 * or nothing.
 */
export interface Device {
  /** Resolves when the phone's services are there; in a browser at once. */
  readonly ready: Promise<void>;
  /** True inside the phone's app runtime, which has native players and views and a file system. */
  readonly native: boolean;
  readonly app: AppService;
  readonly screen: ScreenService;
  readonly keys: KeysService;
  /** Texts that the shell and the pages in its web views share. */
  readonly storage: SharedStorage;
  /** Kept only while the app runs. */
  readonly secrets: StorageService;
  readonly network: NetworkService;
  readonly permissions: PermissionsService;
  readonly recorder: RecorderService;
  readonly sound: SoundService;
  readonly video: VideoService;
  readonly views: ViewsService;
  readonly media: MediaService;
  readonly files: FilesService;
  readonly transfer: TransferService;
  readonly accounts: AccountsService;
  readonly links: LinksService;
  readonly location: LocationService;
  readonly updates: UpdatesService;
  readonly scanner: ScannerService;
  readonly webview: WebviewService;
}

export interface AppInfo {
  /** A desktop browser counts as an Android phone. */
  platform: 'ios' | 'android';
  /** Version of the operating system. */
  system: string;
  model: string;
  /** The app's own name, version and id. */
  name: string;
  version: string;
  id: string;
}

export interface AppService {
  readonly info: AppInfo;
  /** The link that started the app or brought it to the front. Set it to "" once it is handled. */
  launchArguments: string;
  onFront(run: () => void): Off;
  onBack(run: () => void): Off;
  quit(): void;
  restart(): void;
}

export type Orientation = 'portrait' | 'landscape';

export interface ScreenService {
  readonly size: { width: number; height: number };
  readonly safeArea: { top: number; right: number; bottom: number; left: number };
  /** Height of the phone's status bar, which lies over the page. */
  readonly statusBar: number;
  lock(orientation: Orientation): void;
  fullScreen(on: boolean): void;
  /** Colour of the texts in the status bar. */
  barText(colour: 'black' | 'white'): void;
  keepAwake(on: boolean): void;
  /** Reports the height of the on-screen keyboard, 0 when it closes. */
  onKeyboard(run: (height: number) => void): Off;
  hideKeyboard(): void;
}

export interface KeysService {
  /** The phone's back key, in a browser its back button. Only the handler added last hears it. */
  onBack(run: () => void): Off;
}

export interface StorageService {
  get(key: string): string | null;
  set(key: string, text: string): void;
  remove(key: string): void;
}

export interface SharedStorage extends StorageService {
  /** Keys of all texts that are there. */
  keys(): string[];
  /** Empties the page's own local storage in place of `localStorage.clear()`, which would take these texts too. */
  clearPage(): void;
}

export interface NetworkService {
  /** 0 unknown, 1 none, 2 cable, 3 Wi-Fi, 4 to 6 mobile (2G, 3G, 4G). */
  readonly kind: number;
  onChange(run: (kind: number) => void): Off;
}

export type Permission = 'microphone' | 'camera' | 'notifications';
export type Consent = 'granted' | 'denied' | 'undecided';

export interface PermissionsService {
  /** Asks the user when he has not decided yet. */
  ask(permission: Permission): Promise<Consent>;
  /** Opens the app's page in the phone's settings. */
  openSettings(): void;
}

export interface TakeOptions {
  /** One of `capabilities.rates`. */
  rate?: number;
  /** One of `capabilities.formats`, such as "mp3". */
  format?: string;
  /** The take ends by itself after so many ms. */
  longest?: number;
}

export interface Take {
  /** Whether the microphone opened. False: missing, refused, or stopped before it was open. */
  readonly started: Promise<boolean>;
  /** The recording, once it has ended for any reason. Nothing when it never started or failed. */
  readonly file: Promise<string | undefined>;
  stop(): void;
}

export interface RecorderService {
  /** What the recorder offers; empty lists leave the choice to it. */
  readonly capabilities: { rates: readonly number[]; formats: readonly string[] };
  /** Opens the microphone and records at once. A take that is still running ends. */
  start(options?: TakeOptions): Take;
}

export interface SoundEvents {
  /** Can play; `duration` is known. */
  ready: [];
  /** The position has moved. */
  time: [];
  /** Played to its end, or can't be played (`failed`). */
  ended: [failed: boolean];
  /** Stopped by `stop` while it played or was paused. */
  stopped: [];
}

/** One sound. Times are in seconds. */
export interface Sound {
  /** Starts from the beginning, or goes on after `pause`. */
  play(): void;
  pause(): void;
  stop(): void;
  seek(position: number): void;
  /** Stops the sound without an event and frees it. */
  close(): void;
  readonly position: number;
  readonly duration: number;
  readonly paused: boolean;
  volume: number;
  on<E extends keyof SoundEvents>(event: E, run: (...values: SoundEvents[E]) => void): Off;
}

export interface SoundService {
  open(source: string, options?: { volume?: number; loop?: boolean }): Sound;
  /** The phone's media volume, 0 to 1. */
  volume: number;
}

/** Place on the page in CSS pixels. */
export interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** A video that lies over the page, without controls. */
export interface Video {
  play(): void;
  pause(): void;
  move(place: Partial<Place>): void;
  show(visible: boolean): void;
  close(): void;
}

export interface VideoService {
  /** Without a place it fills the page. `ended` is called once, with true when the video can't be played. */
  open(source: string, ended: (failed: boolean) => void, place?: Place): Video;
}

export type ViewPart = Place & { tap?: () => void } & (
    { image: string } | { fill: string; border?: { width: number; colour: string; radius: number } }
  );

/** A native view that lies over the page and over native videos. */
export interface View {
  show(visible: boolean): void;
  close(): void;
}

export interface ViewsService {
  /** Starts hidden. The places of the parts count from the view's top left. */
  open(place: Place, parts: ViewPart[]): View;
}

export interface PickedFile {
  path: string;
  name: string;
  type: string;
  /** In bytes. */
  size: number;
}

export type PickFrom = 'album' | 'camera' | 'both';

export interface MediaService {
  /** Nothing when the user cancels. */
  pickPicture(from?: PickFrom): Promise<PickedFile | undefined>;
  pickVideo(from?: PickFrom): Promise<PickedFile | undefined>;
  saveToAlbum(path: string): Promise<boolean>;
}

export interface FilesService {
  /** Gives a path to data that the page has made, such as a cropped picture. */
  keep(data: Blob, name?: string): string;
  read(path: string): Promise<Blob | undefined>;
  asDataUrl(path: string): Promise<string | undefined>;
  /** In bytes; 0 when there is no such file. */
  size(path: string): Promise<number>;
  remove(path: string): Promise<void>;
  folderSize(folder: string): Promise<number>;
  clearFolder(folder: string): Promise<void>;
}

export interface DownloadOptions {
  /** Where the phone keeps the file; else a place of its own choice. */
  to?: string;
  /** Both in bytes. `total` is 0 while the server has not told it. */
  onProgress?: (loaded: number, total: number) => void;
  signal?: AbortSignal;
}

export interface UploadOptions {
  /** Form key and path of the file. */
  file: { key: string; path: string };
  fields?: Record<string, string>;
  headers?: Record<string, string>;
  signal?: AbortSignal;
}

export interface TransferService {
  /** The path of the file. Nothing after a failure, a status other than 200, or a cancel. */
  download(url: string, options?: DownloadOptions): Promise<string | undefined>;
  /** POST of a form with one file. Status 0 when no answer came. */
  upload(url: string, options: UploadOptions): Promise<{ status: number; text: string }>;
}

export interface Identity {
  accessToken: string;
  openId: string;
}

export interface Share {
  /** "WXSceneSession" is a chat, "WXSceneTimeline" the moments. */
  scene: string;
  /** 0 a web page, 2 a picture, 5 a mini program. */
  type?: number;
  href?: string;
  title?: string;
  summary?: string;
  imageUrl?: string;
  miniProgram?: { id: string; path: string; type: number; webUrl: string };
}

export interface AccountsService {
  readonly wechat: { readonly installed: boolean; login(): Promise<Identity | undefined> };
  readonly apple: { login(): Promise<Identity | undefined> };
  /** True once it is shared. */
  share(share: Share): Promise<boolean>;
}

/** An app by its Android package name and its iOS scheme, such as "weixin://". */
export interface OtherApp {
  pname: string;
  scheme: string;
}

export interface LinksService {
  hasApp(app: OtherApp): boolean;
  /** Starts another app, or opens an address that belongs to one. False when it is missing. */
  openApp(app: OtherApp | string): Promise<boolean>;
  openBrowser(url: string): void;
  dial(number: string): Promise<boolean>;
}

export interface LocationService {
  /** Position in degrees (WGS-84) and the name of its city. */
  find(): Promise<{ longitude: number; latitude: number; city: string } | undefined>;
}

export interface UpdatesService {
  /** Fetches a package, only over https and from a configured host, and installs it with `install`. */
  download(url: string, options?: DownloadOptions): Promise<string | undefined>;
  install(path: string): Promise<boolean>;
}

export interface ScannerService {
  /** The text of the code; nothing when the user cancels. */
  scan(): Promise<string | undefined>;
}

/** What a hosted page tells the shell's page. */
export interface WebviewMessage {
  action?: string;
  type?: string;
  msg?: { accessToken: string; refreshToken: string };
  title?: string;
  shareParams?: Partial<Share>;
}

/** For a page that a `WebView` shows. */
export interface WebviewService {
  post(message: WebviewMessage): void;
  /** Replaces the page by another host page, such as "offline.html". */
  load(page: string): void;
  reload(): void;
  /** One step back within the page; false when there is none. */
  goBack(): boolean;
  /** The shell opens this page of its own in place of the web view. */
  redirect(path: string): void;
  /** The shell goes one page back. */
  back(): void;
}
