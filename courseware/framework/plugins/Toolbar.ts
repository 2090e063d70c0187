import { device } from '#device';
import { Easing, type Group, type Sprite, type Tween } from '#stage';
import type { Courseware, SoundOptions } from '../core/Courseware';
import { ContinueBar } from './ContinueBar';
import { exitUtil } from './exitUtil';
import { PlusExitDialog } from './PlusExitDialog';

type Action = () => unknown;

/** What the voice button says, and what goes with it. */
export interface SoundData {
  sound?: string | string[];
  /** Says it at once. */
  autoPlay?: boolean;
  startCallback?: Action;
  /** Only the first time. */
  startCallbackOnce?: Action;
  /** Each time it has been heard. */
  callback?: Action;
  /** Only the first time it has been heard. */
  once?: Action;
}

export interface ToolbarOptions {
  soundData?: SoundData;
  /** Each of these gives the toolbar the button of its name. */
  replayData?: Action;
  nextData?: Action;
  exitData?: Action;
  /** The next button's own picture; its pressed and flashing look has the same key with "Flasher" behind it. */
  nextImage?: string;
  /** Ends with only the pause button on the canvas (true). */
  onlyShowPauseBtn?: boolean;
  /** Slides in when all of it is to be seen (true). */
  autoMoveIn?: boolean;
  /** Slides to its place (true): from outside the canvas, or from where the strip before it stands. */
  isGroupMoveIn?: boolean;
  /** How the voice button treats the prompts that are heard (both true). */
  stopCurrentAudio?: boolean;
  invokePendingPromise?: boolean;
  /** Aborted, the prompt stops for good and the voice button does nothing any more. */
  signal?: AbortSignal;
  /** Called with the key of each sound of the prompt as it begins. */
  begins?: (key: string) => void;
  /** Called whenever the prompt is over: heard, cut, or cut for good. */
  over?: () => void;
}

const SCALE = 0.6;
const FIRST_BUTTON = 18;
const BUTTON = 87;
/** Width of the handle and the pause button on the canvas. */
const PAUSE_ONLY = 64;

/** The strip of buttons at the bottom right: pause, hear it again, replay, next, exit. */
export class Toolbar {
  readonly courseware: Courseware;
  /** Lies on the stage, above everything that the activity draws. There since the first `createToolbar`. */
  group!: Group;
  /** The handle at the left end. */
  bgBar!: Sprite;
  pauseBtn!: Sprite;
  /** The other buttons exist when their option was given. */
  soundBtn: Sprite | undefined;
  replayBtn: Sprite | undefined;
  nextBtn: Sprite | undefined;
  exitBtn: Sprite | undefined;
  /** What the voice button plays. May be replaced at any time. */
  sounds: string[] = [];
  /** Says the prompt as the voice button does; exists when that button does. */
  playSounds: (() => void) | undefined;

  /** Where the next button goes; in the end the width of the strip, both before scaling. */
  wholeWidth = FIRST_BUTTON;

  #panel: ContinueBar | PlusExitDialog | undefined;
  readonly #slides = new Set<Tween<Group>>();
  /** Where the strip is, or is sliding to. */
  #goal = Infinity;

  constructor(courseware: Courseware) {
    this.courseware = courseware;
  }

  /** Builds the strip anew. One that already shows the same buttons stands still. */
  createToolbar(options: ToolbarOptions = {}): void {
    const { soundData, replayData, nextData, exitData, nextImage = 'toolbarIconNext' } = options;
    const { onlyShowPauseBtn = true, autoMoveIn = true, isGroupMoveIn = true } = options;
    const { add, stage, width, height } = this.courseware;
    const before = { x: this.group?.game ? this.group.x : width, shown: this.#shown };
    this.group?.destroy();
    this.#slides.clear();
    this.group = add.group(stage);
    this.group.name = 'toolbar';
    this.group.scale.set(SCALE);
    this.bgBar = add.sprite(0, 0, 'toolbarLeftHandle', undefined, this.group);
    this.wholeWidth = FIRST_BUTTON;

    this.soundBtn = this.replayBtn = this.nextBtn = this.exitBtn = undefined;
    this.playSounds = undefined;
    this.initPause();
    if (soundData?.sound) this.initSound(soundData, options);
    if (replayData) this.initNormal(replayData, 'toolbarIconReplay', 'replayBtn');
    if (nextData) this.initNormal(() => this.#next(nextData), nextImage, 'nextBtn');
    if (exitData) this.initNormal(() => this.#exit(exitData), 'toolbarIconExit', 'exitBtn');

    // Its right end never shows.
    const from = isGroupMoveIn ? Math.max(before.x, this.#inside) : this.#inside;
    this.group.position.set(from, height - this.group.height);
    if (isGroupMoveIn && before.shown && before.shown === this.#buttons) this.moveIn();
    else if (onlyShowPauseBtn && isGroupMoveIn) this.showPauseBtnOnly();
    else if (onlyShowPauseBtn) this.showPauseBtnOnlyInstant();
    else if (autoMoveIn) this.moveIn();
    else this.moveInInstant();
  }

  resetToolbar(options?: ToolbarOptions): void {
    this.createToolbar(options);
  }

  initPause(): void {
    this.pauseBtn = this.#createButton('toolbarIconPause', () => this.#pause());
  }

  initSound(
    soundData: SoundData,
    { stopCurrentAudio, invokePendingPromise, signal, begins, over }: SoundOptions = {},
  ): void {
    this.sounds = [soundData.sound ?? []].flat();
    this.playSounds = () => void this.#say(soundData, { signal, begins, over });
    this.soundBtn = this.#createButton(
      'toolbarIconVoice',
      () => void this.#say(soundData, { stopCurrentAudio, invokePendingPromise, signal, begins, over }),
    );
    if (soundData.autoPlay) this.playSounds();
  }

  /** Adds a button whose press is up to the activity. */
  initNormal(press: Action, image: string, name: 'replayBtn' | 'nextBtn' | 'exitBtn'): void {
    this[name] = this.#createButton(image, press);
  }

  /** Slides the whole strip onto the canvas. */
  moveIn(done?: () => void): void {
    this.move(this.#inside, done);
  }

  moveOut(done?: () => void): void {
    this.move(this.courseware.width, done);
  }

  showPauseBtnOnly(done?: () => void): void {
    this.move(this.courseware.width - PAUSE_ONLY, done);
  }

  moveInInstant(): void {
    this.#place(this.#inside);
  }

  moveOutInstant(): void {
    this.#place(this.courseware.width);
  }

  showPauseBtnOnlyInstant(): void {
    this.#place(this.courseware.width - PAUSE_ONLY);
  }

  move(x: number, done?: () => void): void {
    if (!this.#isBuilt) return;
    this.#goal = x;
    const { add, width } = this.courseware;
    const slide = add.tween(this.group).to({ x }, width, Easing.Bounce.Out);
    this.#slides.add(slide);
    slide.onComplete.addOnce(() => {
      this.#slides.delete(slide);
      done?.();
    });
    slide.start();
  }

  destroy(): void {
    this.#panel?.destroy();
    this.#panel = undefined;
    this.group?.destroy();
  }

  /** Which buttons the strip has beside the pause button. */
  get #buttons(): string {
    const names = ['soundBtn', 'replayBtn', 'nextBtn', 'exitBtn'] as const;
    return names.filter((name) => this[name]).join();
  }

  /** Those that can be seen, or soon will. */
  get #shown(): string | undefined {
    return this.group?.game && this.#goal <= this.#inside ? this.#buttons : undefined;
  }

  get #isBuilt(): boolean {
    return this.group !== undefined;
  }

  get #inside(): number {
    return this.courseware.width - SCALE * this.wholeWidth;
  }

  /** Ends the slides that are running, so that none of them moves the strip away again. */
  #place(x: number): void {
    for (const slide of this.#slides) slide.stop(true);
    this.#goal = x;
    if (this.#isBuilt) this.group.x = x;
  }

  #createButton(image: string, press: Action): Sprite {
    const button = this.courseware.add.sprite(this.wholeWidth, 7, image, undefined, this.group);
    this.wholeWidth += BUTTON;
    button.inputEnabled = true;
    button.events.onInputDown.add(() => {
      button.loadTexture(`${image}Flasher`);
      press();
    });
    button.events.onInputUp.add(() => button.loadTexture(image));
    return button;
  }

  async #say(soundData: SoundData, how: SoundOptions): Promise<void> {
    if (how.signal?.aborted) return;
    const { group } = this;
    soundData.startCallback?.();
    callOnce(soundData, 'startCallbackOnce');
    const over = () => {
      // A prompt that is cut for good must not keep the buttons away; another strip may have taken its place.
      if (this.group === group && !how.signal?.aborted) this.moveIn();
      how.over?.();
    };
    await this.courseware.playMultiPromise(this.sounds, { ...how, over });
    callOnce(soundData, 'once');
    soundData.callback?.();
  }

  /** `go` may make a new toolbar; so the button closes first. */
  #next(go: Action): void {
    if (this.nextBtn) this.nextBtn.inputEnabled = false;
    go();
  }

  #exit(before: Action): void {
    before();
    exitUtil.gameOver(this.courseware);
  }

  /** The panel stops nothing; it only stands between the child and the activity. */
  #pause(): void {
    if (this.#panel) return;
    this.pauseBtn.inputEnabled = false;
    const Panel = device.native ? PlusExitDialog : ContinueBar;
    this.#panel = new Panel(this.courseware, () => {
      this.#panel = undefined;
      this.pauseBtn.inputEnabled = true;
    });
  }
}

/** Takes the callback off its record before it runs. */
function callOnce(soundData: SoundData, name: 'startCallbackOnce' | 'once'): void {
  const run = soundData[name];
  delete soundData[name];
  run?.();
}
