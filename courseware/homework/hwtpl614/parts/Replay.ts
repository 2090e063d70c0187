/*
 * Joins several recordings into one time line that can be played, paused and dragged. `#time.now`
 * is the one position that all share: playing moves it on, `goTo` and the strip set it, and the
 * dot and the sounding take are derived from it. `load` must have finished before the other
 * methods are of use, since it measures the takes and only then opens the controls. Whoever
 * listens is told the index of the take at the current place.
 */
import { device, type Sound } from '#device';
import type { Sprite } from '#stage';
import type { Step } from '#flow';

export interface Spoken {
  file: string;
  /** How long it is, as far as the take told. */
  seconds: number;
}

/**
 * Each part begins where the one before it ends, in the order of the takes.
 */
interface Part {
  sound: Sound;
  /** Milliseconds on the common time line. */
  from: number;
  to: number;
}

/**
 * Milliseconds to wait for a sound to tell its length.
 */
const PATIENCE = 3000;
const BUTTON = { x: 112, y: 524 };
const BAR = { x: 189, y: 550 };
const STRIP = { y: 540, height: 25 };

/** Plays all takes one after another. A dot moves along their time line, and the child can move it. */
export class Replay {
  readonly #step: Step;
  readonly #parts: Part[] = [];
  readonly #button: Sprite;
  readonly #bar: Sprite;
  /** Milliseconds on the time line. */
  readonly #time = { now: 0 };
  #playing?: Step;

  constructor(
    step: Step,
    /** Which take is heard now. */
    private tells: { plays(index: number): void },
  ) {
    const { game } = step;
    this.#step = step;
    this.#button = game.createSprite(BUTTON.x, BUTTON.y, 'playRecordBtn');
    this.#bar = game.createSprite(BAR.x, BAR.y, 'progressBar');
    // Reads the list at the end, so takes loaded after the constructor are closed as well.
    step.atEnd(() => this.#parts.forEach(({ sound }) => sound.close()));
  }

  get isPlaying(): boolean {
    return Boolean(this.#playing && !this.#playing.over);
  }

  async load(takes: readonly Spoken[]): Promise<void> {
    let from = 0;
    for (const { file, seconds } of takes) {
      const sound = device.sound.open(file);
      // Takes of 2 and 3.5 seconds become 0 to 2000 and 2000 to 5500.
      const to = from + 1000 * (await this.#lengthOf(sound, seconds));
      this.#parts.push({ sound, from, to });
      from = to;
    }
    // Comes last, because the bar's scale depends on the end of the last take.
    this.#open();
  }

  /** To the beginning of a take. */
  goTo(index: number): void {
    this.#time.now = this.#parts[index].from;
  }

  pause(): void {
    // The end of the step also pauses the sound and restores the button. `#time` keeps its place
    // for the next `play`.
    this.#playing?.end();
  }

  play(): void {
    this.pause();
    const end = this.#parts.at(-1)?.to ?? 0;
    // After the last take, play begins again from the start.
    if (this.#time.now >= end) this.#time.now = 0;
    const playing = (this.#playing = this.#step.inner());
    this.#button.loadTexture('recordingBtn');
    let heard: Part | undefined;
    const follow = () => {
      const part = this.#part;
      // Runs in every frame but acts only when the time line enters another take.
      if (part === heard) return;
      heard?.sound.pause();
      heard = part;
      this.tells.plays(this.#parts.indexOf(part));
      // `seek` takes seconds within the take: at 2500, in a part that begins at 2000, it is 0.5.
      part.sound.seek((this.#time.now - part.from) / 1000);
      part.sound.play();
    };
    follow();
    playing.eachFrame(follow);
    playing.atEnd(() => {
      heard?.sound.pause();
      this.#button.loadTexture('playRecordBtn');
    });
    // The duration equals the distance left, so the time line keeps pace with the sound.
    void playing.move(this.#time, { now: end }, end - this.#time.now).then(() => playing.end());
  }

  get #part(): Part {
    // A border belongs to the later take: at 2000 the part that ends there is over. At the very
    // end the last one is still given.
    return this.#parts.find(({ to }) => this.#time.now < to) ?? this.#parts[this.#parts.length - 1];
  }

  #open(): void {
    const { game } = this.#step;
    const { width, height } = this.#bar;
    const dot = game.add
      .graphics(0, height / 2, this.#bar)
      .beginFill(0xffffff)
      .drawCircle(0, 0, 18);
    // Invisible and higher than the dot, so it is easy to catch with a finger.
    const strip = game.add.graphics(BAR.x, STRIP.y).beginFill(0, 0).drawRect(0, 0, width, STRIP.height);
    const end = this.#parts.at(-1)?.to ?? 0;
    // With nothing to play `end` is 0, and the dot stays at 0 instead of dividing by it.
    this.#step.eachFrame(() => (dot.x = end && (this.#time.now / end) * width));
    this.#step.whenPressed([this.#button], () => (this.isPlaying ? this.pause() : this.play()));
    this.#step.whenPressed([strip], () => {}, {
      held: (_, press) => {
        // Noted before pausing, so that playing goes on after the release only if it was on
        // before.
        const wasPlaying = this.isPlaying;
        this.pause();
        press.eachFrame(() => {
          const place = (game.input.pointer.x - BAR.x) / width;
          // On a bar 300 wide, a pointer 150 from its left edge gives half of `end`. Beyond the
          // edges it stays at 0 or `end`.
          this.#time.now = Math.min(1, Math.max(0, place)) * end;
          this.tells.plays(this.#parts.indexOf(this.#part));
        });
        press.atEnd(() => wasPlaying && this.play());
      },
    });
  }

  /** As the sound itself tells; when it doesn't, as long as it was recorded. */
  #lengthOf(sound: Sound, recorded: number): Promise<number> {
    const told = new Promise<number>((resolve) => {
      const tell = () => Number.isFinite(sound.duration) && sound.duration > 0 && resolve(sound.duration);
      sound.on('ready', tell);
      // Asked at once too, since the sound may have been ready before anyone listened. An infinite
      // or zero length settles nothing, and the recorded time is used after the wait.
      tell();
    });
    return this.#step.first(
      () => told,
      (waiting) => waiting.wait(PATIENCE).then(() => recorded),
    );
  }
}
