import { device, type Sound } from '#device';
import type { Step } from '#flow';

/** Plays the child's last take: a press starts it, pauses it, and lets it go on. */
export class TakePlayer {
  #sound?: Sound;
  #isPlaying = false;

  constructor(
    step: Step,
    /** Whether it plays now. */
    private tell: (isPlaying: boolean) => void,
  ) {
    step.atEnd(() => this.stop());
  }

  press(file: string): void {
    if (this.#isPlaying) {
      this.#sound?.pause();
      this.#show(false);
      return;
    }
    if (!this.#sound) {
      this.#sound = device.sound.open(file);
      this.#sound.on('ended', () => this.stop());
    }
    this.#sound.play();
    this.#show(true);
  }

  /** The next press starts from the beginning. */
  stop(): void {
    this.#sound?.close();
    this.#sound = undefined;
    this.#show(false);
  }

  #show(isPlaying: boolean): void {
    this.#isPlaying = isPlaying;
    this.tell(isPlaying);
  }
}
