import type { Group, Sprite } from '#stage';
import { Constant } from '../core/Constant';
import type { Courseware } from '../core/Courseware';
import { unescapeText } from '../util/escapes';
import { toast } from '../util/toast';
import { H5PlusRecorder } from './H5PlusRecorder';

export interface RecordOption {
  /** Top left of the button. */
  x?: number;
  y?: number;
  /** Changes nothing: the button always turns and grows about its middle. */
  anchor?: number;
  /** Length of a take in ms. */
  times?: number;
}

export interface RecordButton extends Sprite {
  /** Its looks: to invite a press, normal, pressed, inactive. */
  imgKeys: string[];
}

/**
 * A record button. One press records for a fixed time, has the take scored, plays it back and shows the
 * score. The activity opens the button for each take.
 */
export class ScoreRecorder {
  readonly game: Courseware;
  readonly recordOption: Required<Omit<RecordOption, 'anchor'>>;
  readonly recorder = new H5PlusRecorder();
  readonly startBnt: RecordButton;
  readonly progressBar;
  readonly waveGroup: Group;
  /** The digits of the score while they are seen. */
  scoreGroup?: Group;

  /** What the child is to read, and on which page. */
  recordText = '';
  pageIndex = 0;
  /** Takes sent so far. */
  batchIndex = 0;
  /** The last take. */
  audioPath = '';
  score = 0;

  readonly #startCallback?: () => void;
  readonly #stopCallback?: () => void;
  readonly #outerWave: Sprite;
  readonly #innerWave: Sprite;
  #isOver = false;

  /**
   * `anchorX` is the point of the progress bar that stays in place while it shrinks. `stopCallback` comes
   * at the end of each take, whatever became of it.
   */
  constructor(
    courseware: Courseware,
    { x = 314, y = 525, times = 4000 }: RecordOption = {},
    { anchorX = 0.5 } = {},
    startCallback?: () => void,
    stopCallback?: () => void,
  ) {
    this.game = courseware;
    this.recordOption = { x, y, times };
    this.#startCallback = startCallback;
    this.#stopCallback = stopCallback;

    this.waveGroup = courseware.add.group();
    this.#outerWave = this.#createWave(x - 54, y - 2, 'outerWave');
    this.#innerWave = this.#createWave(x - 30, y + 7, 'innerWave');

    const { width, height } = courseware;
    this.progressBar = courseware.add.graphics(width * anchorX, height - 3.5);
    this.progressBar.beginFill(0x4468c7).drawRect(-width * anchorX, -3.5, width, 7);
    this.progressBar.visible = false;

    this.startBnt = Object.assign(this.#createCentred(x, y, 'recordDefault'), {
      imgKeys: ['recordLight', 'recordNormal', 'recordPress', 'recordDefault'],
    });
    this.startBnt.events.onInputDown.add(() => void this.#take());
    courseware.controls.push(this);
  }

  /** Shows the score. */
  async play(done?: () => void) {
    const { startBnt } = this;
    startBnt.inputEnabled = false; // not later: the activity may open it as soon as a short take is heard
    startBnt.loadTexture('recordPlay');
    await this.#pulse();
    await this.#showScoreWaves();
    await this.#showDigits();
    startBnt.loadTexture('recordNormal');
    done?.();
  }

  /** Ends it with all that it shows and plays, and frees the microphone. */
  destroy() {
    if (this.#isOver) return;
    this.#isOver = true;
    this.recorder.destroy();
    for (const part of [this.startBnt, this.progressBar, this.waveGroup, this.scoreGroup]) part?.destroy();
  }

  async #take() {
    this.startBnt.inputEnabled = false;
    this.game.soundStopAll();
    const countDown = this.#countDown();
    void this.#pulse().then(() => this.#showRecordWaves());
    this.#startCallback?.();

    const file = await this.recorder.record().catch(({ message }: Error) => this.#tell(message));
    countDown.stop(true);
    if (this.#isOver) return;
    if (file) {
      this.audioPath = file;
      await this.#evaluate(file);
      if (this.#isOver) return;
      await H5PlusRecorder.play(file).catch(() => {}); // there is nothing to be heard then
    }
    if (!this.#isOver) this.#stopCallback?.();
  }

  #tell(failure: string) {
    if (!this.#isOver) toast(failure);
  }

  /** Shows the score when there is one. */
  async #evaluate(file: string) {
    try {
      const { evalId } = await this.recorder.upload(
        file,
        unescapeText(this.recordText),
        this.pageIndex,
        this.batchIndex,
      );
      this.batchIndex++;
      this.score = (await H5PlusRecorder.getEvalData(evalId)).score;
    } catch (error) {
      console.log('上传录音失败', error);
      this.#tell('获取评分失败');
      return;
    }
    if (!this.#isOver) void this.play();
  }

  /** The bar shrinks as long as the take lasts, and ends it. */
  #countDown() {
    const { progressBar } = this;
    progressBar.visible = true;
    const shrinking = this.game.add.tween(progressBar.scale).to({ x: 0 }, this.recordOption.times);
    shrinking.onComplete.addOnce(() => {
      progressBar.visible = false;
      progressBar.scale.x = 1;
      this.recorder.stop();
    });
    return shrinking.start();
  }

  #pulse() {
    const sizes = [0.7, 1, 0.8, 1];
    return this.#move(this.startBnt.scale, { x: sizes, y: sizes }, 1000);
  }

  async #showRecordWaves() {
    const [outer, inner] = [this.#outerWave, this.#innerWave];
    show(outer, 0.5, 1);
    await this.#grow(outer, 1, 300);
    await this.#grow(outer, 0.9, 100);
    show(inner, 0.5, 1);
    await Promise.all([this.#grow(outer, 1, 200), this.#grow(inner, 1, 200)]);
    await Promise.all([this.#grow(outer, 0.3, 1000), this.#grow(inner, 0.3, 1000)]);
    outer.visible = inner.visible = false;
  }

  async #showScoreWaves() {
    const [outer, inner] = [this.#outerWave, this.#innerWave];
    show(outer, 0.1, 0);
    await this.#grow(outer, 0.3, 500, 0.3);
    show(inner, 0.3, 0);
    const grown = this.#grow(inner, 1, 1300, 0.9);
    await this.#grow(outer, 1, 800, 0.9);
    outer.visible = false;
    await grown;
    inner.visible = false;
  }

  async #showDigits() {
    const { game, startBnt } = this;
    const { x, y } = this.recordOption;
    const row = game.add.group();
    row.position.set(x + startBnt.width + 10, y);
    const style = { font: `bold 24pt ${Constant.DEFAULT_FONT}`, fill: '#4C65A9' };
    const digits = Array.from(`${Math.floor(this.score)}`, (digit) => game.add.text(0, 0, digit, style, row));
    digits.forEach((digit, i) => i && (digit.x = digits[i - 1].x + digits[i - 1].width + 10));
    row.y += (startBnt.height - row.height) / 2;
    this.scoreGroup = row;

    for (const [i, digit] of digits.entries()) {
      void this.#move(digit, { y: [-15, -10, 0, -5, 0] }, 1500);
      await this.#wait(i < digits.length - 1 ? 200 : 700);
    }
    row.destroy();
    this.scoreGroup = undefined;
  }

  #grow(wave: Sprite, size: number, ms: number, alpha = wave.alpha) {
    return this.#move(wave, { alpha, scale: { x: size, y: size } }, ms);
  }

  #move(target: object, to: object, ms: number) {
    const tween = this.game.add.tween(target).to(to, ms).start();
    return this.#unlessOver((done) => tween.onComplete.addOnce(done));
  }

  #wait(ms: number) {
    return this.#unlessOver((done) => this.game.time.after(ms, done));
  }

  /** What waits for it never goes on once the recorder is destroyed. */
  #unlessOver(wait: (done: () => void) => unknown) {
    return new Promise<void>((resolve) => void wait(() => this.#isOver || resolve()));
  }

  /** Turns and grows about its middle; `x` and `y` are its top left at full size. */
  #createCentred(x: number, y: number, key: string) {
    const sprite = this.game.createSprite(x, y, key, { anchor: 0.5 });
    sprite.x += sprite.width / 2;
    sprite.y += sprite.height / 2;
    return sprite;
  }

  #createWave(x: number, y: number, key: string) {
    const wave = this.waveGroup.add(this.#createCentred(x, y, key));
    wave.visible = false;
    return wave;
  }
}

function show(wave: Sprite, size: number, alpha: number) {
  wave.scale.set(size);
  wave.alpha = alpha;
  wave.visible = true;
}
