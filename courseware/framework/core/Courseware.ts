import { device } from '#device';
import { page, type DisplayObject, type Sound, type Sprite } from '#stage';
import { RenderUtil } from '../device/RenderUtil';
import { HwToolBar } from '../plugins/HwToolBar';
import { IdleWarning, type Remind } from '../plugins/IdleWarning';
import { MiravoAudio } from '../plugins/MiravoAudio';
import { MPEGVedioPlayer } from '../plugins/MPEGVedioPlayer';
import { PlusViewUtil } from '../plugins/PlusViewUtil';
import { type SoundData, Toolbar, type ToolbarOptions } from '../plugins/Toolbar';
import { filtersObject } from '../util/filtersObject';
import { Util } from '../util/Util';
import { type PageVideoOptions, PageVideoPlayer } from '../video/PageVideoPlayer';
import { FilterFactory, type SpriteNew } from './bitmapFilter';
import { LoadSources } from './LoadSources';
import { LoopManager } from './LoopManager';
import { Options } from './Options';
import { Pattern } from './Pattern';
import { endProgress, showProgress } from './progressText';
import { Prompts } from './Prompts';
import { ResourceGame } from './ResourceGame';
import { standInFor } from './standIn';
import { TurnHint } from './TurnHint';

/** On iOS inside the app a sound plays its downloaded copy. */
export type EngineSound = Sound | MiravoAudio;
/** A sound's key, or the entry of a table that holds it. */
export type SoundEntry = string | { sound: string };

export interface SoundOptions {
  /** Stops the prompts that are heard (true). */
  stopCurrentAudio?: boolean;
  /** What waits for a prompt that is stopped goes on (true), or never does. */
  invokePendingPromise?: boolean;
  /** Aborted, the sound stops, nothing that waits for it goes on, and it can't be started again. */
  signal?: AbortSignal;
  /** Called with the key of each sound as it begins. */
  begins?: (key: string) => void;
  /** Called when the sound is over for whatever reason, also when nothing that waits for it goes on. */
  over?: () => void;
}

/** How a sprite stands and looks from the start. */
export interface SpriteLook {
  anchor?: number | readonly [x: number, y: number];
  width?: number;
  height?: number;
  alpha?: number;
}

export interface QuestionRecord {
  /** Wrong answers. */
  errCount: number;
  /** The child's recording and its score. */
  recordInfo?: { num?: number; score?: number; audioSrc?: string };
}

/** What the page that started the activity is told at its end. */
export interface BuriedPointData {
  gameStartTime: Date;
  gameEndTime: Date;
  qusitionList: QuestionRecord[];
}

type Hook = () => void;

const rendererFor = (requested?: 'canvas' | 'auto') =>
  page.renderer === 'webgl' && RenderUtil.getRender(requested) === 'canvas' ? 'canvas' : page.renderer;

/**
 * The base of every activity: one game with its toolbar, reminders, sounds, videos and result. It begins to
 * load after the constructors have run, so an activity can set its own fields in peace.
 */
export class Courseware extends ResourceGame {
  readonly util = new Util(this);
  /** Empty until `createToolbar`. */
  readonly toolbar = new Toolbar(this);
  /** Work of each frame, done after the activity's own. Timers run here. */
  readonly logicLoop = new LoopManager();
  readonly renderLoop = new LoopManager();
  /** What else is destroyed with the activity. */
  readonly controls: ({ destroy?(): void } | null | undefined)[] = [];
  /** Keys of those that could not be had. Something plain takes their place. */
  readonly missingPictures = new Set<string>();
  /** The phone's players and views over the canvas, by id; closed with the activity. */
  readonly natives = new Map<string, { close(): void }>();
  readonly Pattern = Pattern;
  /** What it makes can be recoloured. */
  declare readonly add: FilterFactory;
  readonly FiltersObject = filtersObject;

  /** How much larger the canvas is shown than it is drawn. */
  currentScale = 1;
  /** Lies over the canvas, has its size and lets touches through. */
  readonly mainBox = createOverlay(this.width, this.height);
  /** There once all is loaded. */
  buriedPointData!: BuriedPointData;
  /** The result has been sent. */
  isletsGo = false;
  /** The reminder that goes with the toolbar's voice button. */
  toolbarWarning?: IdleWarning;

  /** The newest row of answer points. */
  indicatorBnt?: object;

  /** On iOS outside the app no sound plays before a touch: a cover waits for it, then calls `initFunc`. */
  needMasker?: 1;
  masker?: Sprite;
  initFunc?: () => void;

  readonly #isTransparent: boolean;
  readonly #end = new AbortController();
  readonly #prompts = new Prompts((key) => this.createMiravoAudio(key), this.#end.signal);
  readonly #sounds: EngineSound[] = [];
  #hwToolbar?: HwToolBar;
  #idleWarning?: IdleWarning;
  #videoPlayer?: PageVideoPlayer;

  /** Without a `parent` the canvas fills the screen. */
  constructor(
    { width = Options.renderOptions.width, height = Options.renderOptions.height } = {},
    preload?: Hook,
    create?: Hook,
    update?: Hook,
    render?: Hook,
    parent?: HTMLElement | null,
    transparent = false,
    renderer?: 'canvas' | 'auto',
  ) {
    super({
      width,
      height,
      parent,
      transparent,
      factory: FilterFactory,
      renderer: rendererFor(renderer),
      serves: RenderUtil.serves,
      state: {
        preload: () => this.#preload(parent, preload),
        create: () => this.#create(parent, create),
        update: () => {
          update?.();
          this.logicLoop.update();
        },
        render: () => {
          render?.();
          this.renderLoop.update();
        },
      },
    });
    this.#isTransparent = transparent;
    PlusViewUtil.initIds();
    window.nowCourseware = this;
  }

  /** False once destroyed. */
  get alive(): boolean {
    return !this.#end.signal.aborted;
  }

  // Toolbar and reminders

  /** Every activity has one toolbar; each call builds its buttons anew. */
  createToolbar(options?: ToolbarOptions): Toolbar {
    this.toolbar.createToolbar(options);
    return this.toolbar;
  }

  createHwToolbar(): HwToolBar {
    this.#hwToolbar ??= new HwToolBar(this);
    this.#hwToolbar.showExit();
    return this.#hwToolbar;
  }

  /** The toolbar's prompt is said again when the child has done nothing for that long after it was heard. */
  createToolbarWithWarning(
    options: ToolbarOptions & { soundData: SoundData },
    seconds = 15,
    count = -1,
    withCallbacks = false,
  ): Toolbar {
    const { soundData, signal } = options;
    this.#bindWarning(soundData, seconds, count, async (done) => {
      if (withCallbacks) soundData.startCallback?.();
      await this.playMultiPromise([soundData.sound ?? []].flat(), { signal });
      if (withCallbacks) soundData.callback?.();
      done();
    });
    return this.createToolbar(options);
  }

  /** The same with a reminder of one's own; without `autoPlay` it counts at once. */
  createToolbarWithWarningCallback(
    options: ToolbarOptions & { soundData: SoundData },
    seconds = 15,
    count = -1,
    remind: Remind = (done) => done(),
  ): Toolbar {
    const { soundData } = options;
    this.#bindWarning(soundData, seconds, count, remind);
    const toolbar = this.createToolbar(options);
    if (!soundData.autoPlay) soundData.callback?.();
    return toolbar;
  }

  /** Sets the activity's one reminder anew. */
  createIdleWarning(seconds: number, remind: Remind, loop?: LoopManager, count = -1): IdleWarning {
    this.#idleWarning ??= new IdleWarning(this);
    this.#idleWarning.initRepeater(seconds, remind, count, loop);
    return this.#idleWarning;
  }

  /** A reminder of its own. */
  createWarning(seconds: number, remind: Remind, loop?: LoopManager, count = -1): IdleWarning {
    const warning = new IdleWarning(this);
    warning.initRepeater(seconds, remind, count, loop);
    return warning;
  }

  // Videos

  /** Plays a video over the middle of the page, in place of the one before. */
  createVideoPlay(
    name: string,
    options?: PageVideoOptions,
    onEnd?: () => void,
    { stopCurrentAudio = false, invokePendingPromise = false }: SoundOptions = {},
  ): PageVideoPlayer {
    if (stopCurrentAudio) this.soundStopAll(invokePendingPromise);
    this.#videoPlayer ??= new PageVideoPlayer(this);
    this.#videoPlayer.createVideoPlay(name, options, onEnd);
    return this.#videoPlayer;
  }

  /** The same; the video goes at its end. */
  createRecyclingVideoPlay(name: string, options?: PageVideoOptions, onEnd?: () => void): PageVideoPlayer {
    const player = this.createVideoPlay(name, options, () => {
      player.destroy();
      onEnd?.();
    });
    return player;
  }

  /** A loaded video on the canvas; it goes at its end. For lesson packages from outside. */
  createVideoPlayer(
    key: string,
    { x = 0, y = 0, width = this.width, height = this.height } = {},
    autoplay = true,
  ): MPEGVedioPlayer {
    const video = new MPEGVedioPlayer(this, x, y, key, false);
    Object.assign(video, { width, height });
    video.events.onStop.addOnce(() => video.destroy());
    if (autoplay) video.play();
    return video;
  }

  /** Pauses game and video, or lets them go on. For lesson packages from outside. */
  gamePause(): void {
    this.paused = !this.paused;
    this.#videoPlayer?.pause(!this.paused);
  }

  // Sprites

  createSprite(x: number, y: number, look: string | { image: string }, how: SpriteLook = {}): SpriteNew {
    const sprite = this.add.sprite(x, y, typeof look === 'string' ? look : look.image);
    const { anchor = 0, ...size } = how;
    if (typeof anchor === 'number') sprite.anchor.set(anchor);
    else sprite.anchor.set(...anchor);
    return Object.assign(sprite, size);
  }

  /** The entry's picture, or the one of its pictures with this index, at the entry's place. */
  createSpriteForObj(
    entry: { x: number; y: number; image?: string; images?: string[] },
    index = -1,
  ): SpriteNew {
    return this.createSprite(entry.x, entry.y, (index === -1 ? entry.image : entry.images?.[index]) ?? '');
  }

  checkOverlap(a: DisplayObject, b: DisplayObject): boolean {
    const [p, q] = [a.getBounds(), b.getBounds()];
    return p.x <= q.x + q.width && q.x <= p.x + p.width && p.y <= q.y + q.height && q.y <= p.y + p.height;
  }

  // Sounds

  /** A sound that is not started yet. */
  createMiravoAudio(key: string, volume = 1, loop = false): EngineSound {
    const loudness = Math.min(1, volume);
    const hasCopy = this.plusEnv && key && this.alive; // a sound that comes after the end would never be stopped
    const sound = hasCopy ? new MiravoAudio(this, key, loudness, loop) : this.sound.add(key, loudness, loop);
    this.#sounds.push(sound);
    return sound;
  }

  playSound(keys: string | string[], done?: () => void): void {
    if (typeof keys === 'string') this.playOneSound(keys, done);
    else this.playSounds(keys, done);
  }

  /** Plays beside all others; no prompt cuts it. */
  playOneSound(key: string, done?: () => void): void {
    const sound = this.createMiravoAudio(key);
    if (done) sound.onStop.addOnce(() => done());
    sound.play();
  }

  playSounds([key, ...others]: string[], done?: () => void): void {
    if (key === undefined) done?.();
    else this.playOneSound(key, () => this.playSounds(others, done));
  }

  /** Resolves with the sound when it has been heard, with nothing when it was cut. */
  playSoundPromise(key: string | undefined, options?: SoundOptions): Promise<EngineSound | undefined> {
    return this.#prompts.play([key], options);
  }

  playSoundPromiseByObject(entry: SoundEntry, options?: SoundOptions): Promise<EngineSound | undefined> {
    return this.playSoundPromise(soundOf(entry), options);
  }

  /** One prompt of several sounds: resolves with the last one, with nothing when any of them was cut. */
  playMultiPromise(keys: readonly string[], options?: SoundOptions): Promise<EngineSound | undefined> {
    return this.#prompts.play(keys, options);
  }

  playMultiPromiseObject(
    list: readonly SoundEntry[],
    options?: SoundOptions,
  ): Promise<EngineSound | undefined> {
    return this.playMultiPromise(list.map(soundOf), options);
  }

  /** Not started yet. */
  playSoundLoop(key: string, volume = 1, loop = true): EngineSound {
    return this.createMiravoAudio(key, volume, loop);
  }

  /** Cuts the prompts. What waits for them goes on, or never does. */
  soundStopAll(invokePendingPromise = true): void {
    this.#prompts.stop(invokePendingPromise);
  }

  /** Stops every sound for good. */
  silence(): void {
    this.soundStopAll(false);
    for (const sound of this.#sounds) {
      sound.onStop.removeAll();
      sound.stop();
    }
  }

  getSoundKey(name: string): string {
    return this.plusEnv && !/\.mp3$/i.test(name) ? `${name}.mp3` : name;
  }

  /** The phone's player for a downloaded sound's address on the server. For lesson packages from outside. */
  getPlusPlayer(key: string) {
    const entry = this.plusAudios.find((audio) => audio.key === key);
    return device.sound.open(this.getSoundKey(entry?.url ?? ''));
  }

  /** Frees the phone's players. */
  destroyPlusSound(): void {
    if (this.plusEnv) for (const sound of this.#sounds) sound.destroy();
  }

  // Result

  initQuestionList(count: number): void {
    this.buriedPointData.qusitionList = Array.from({ length: Math.max(0, count) }, () => ({
      errCount: 0,
      recordInfo: {},
    }));
  }

  answerQuestion(index: number, correct?: unknown): void {
    const question = this.buriedPointData.qusitionList[index];
    if (question && !correct) question.errCount += 1;
  }

  addScore(index: number, score: number, audioSrc?: string): void {
    const question = this.buriedPointData.qusitionList[index];
    if (question) question.recordInfo = { num: index, score, audioSrc };
  }

  /** The host page removes the overlay. */
  override destroy(): void {
    if (!this.alive) return;
    this.#end.abort();
    this.renderLoop.pause = true;
    this.silence();
    this.destroyPlusSound();
    this.toolbarWarning?.stop();
    for (const control of [this.toolbar, this.#videoPlayer, this.#idleWarning, ...this.controls]) {
      try {
        control?.destroy?.();
      } catch (error) {
        console.error(error); // the others have to go all the same
      }
    }
    for (const native of this.natives.values()) native.close();
    super.destroy();
  }

  #preload(parent: HTMLElement | null | undefined, hook?: Hook): void {
    if (!parent) this.#fillScreen();
    this.#listenProgress();
    this.load.standIn = (key, address) => {
      this.missingPictures.add(key);
      return standInFor(key, address);
    };
    this.plusAudios = LoadSources.audios;
    this.plusVideos = LoadSources.videos;
    this.util.loadPublicResources();
    hook?.();
  }

  #create(parent: HTMLElement | null | undefined, hook?: Hook): void {
    const now = new Date();
    this.buriedPointData = { gameStartTime: now, gameEndTime: now, qusitionList: [] };
    const waitsForTouch = !parent && this.isIos && !device.native;
    if (waitsForTouch) this.needMasker = 1;
    if (this.missingPictures.size && !this.#isTransparent) this.#lightGround();
    hook?.();
    if (waitsForTouch) this.#coverUntilTouched();
  }

  #fillScreen(): void {
    document.body.append(this.mainBox);
    const hint = new TurnHint();
    this.#end.signal.addEventListener('abort', () => hint.destroy());
    const fit = () => {
      this.currentScale = this.fit(this.mainBox);
      hint.update();
    };
    window.addEventListener('resize', fit, { signal: this.#end.signal });
    fit();
  }

  /** Shows the loading in percent, going on from the download before the start. */
  #listenProgress(): void {
    showProgress(this.plusEnv ? `${LoadSources.progressNumber}%` : '%');
    const show = (percent: number) => {
      if (!this.alive) return; // the page shows something else by now
      if (percent > LoadSources.progressNumber) showProgress(`${percent}%`);
      if (percent < 100) return;
      endProgress();
      this.load.onFileComplete.remove(show); // what is loaded later doesn't hide the game
    };
    this.load.onFileComplete.add(show);
  }

  /** On black, texts and cards without their background could not be seen. */
  #lightGround(): void {
    const { add, stage, width, height } = this;
    add.graphics(0, 0, stage).beginFill(GROUND).drawRect(0, 0, width, height).sendToBack();
  }

  #coverUntilTouched(): void {
    const { width, height } = this;
    const masker = this.createSprite(0, 0, 'iosMasker', { width, height });
    masker.inputEnabled = true;
    masker.bringToTop();
    masker.events.onInputDown.addOnce(() => {
      masker.destroy();
      this.initFunc?.();
    });
    this.masker = masker;
  }

  /** The voice button stops the reminder; when the prompt has been heard, it counts anew. */
  #bindWarning(soundData: SoundData, seconds: number, count: number, remind: Remind): void {
    this.toolbarWarning?.stop();
    const warning = this.createWarning(seconds, remind, undefined, count);
    this.toolbarWarning = warning;
    const start = () => {
      if (this.toolbarWarning === warning) warning.start(); // else a new toolbar has cut this one's prompt
    };
    const both = (first: () => void, own?: () => unknown) => {
      const calls = new Map<object, (() => unknown) | undefined>([
        [warning, first],
        [this, own],
      ]);
      return Pattern.Decorator.invokeAll(calls);
    };
    soundData.startCallback = both(() => warning.stop(), soundData.startCallback);
    soundData.callback = both(start, soundData.callback);
  }
}

const GROUND = 0xa9d3ee;

const soundOf = (entry: SoundEntry) => (typeof entry === 'string' ? entry : entry.sound);

function createOverlay(width: number, height: number): HTMLElement {
  const overlay = document.createElement('div');
  overlay.id = 'CoursewareDiv';
  Object.assign(overlay.style, {
    width: `${width}px`,
    height: `${height}px`,
    pointerEvents: 'none',
  });
  return overlay;
}
