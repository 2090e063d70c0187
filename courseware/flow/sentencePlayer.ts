import type { EngineSound } from '../framework/core/Courseware';
import type { Step } from './step';

export interface Sentence {
  sound?: string;
  /** Before and after it is heard. */
  begin?(): void;
  end?(): void;
}

/** Reads sentences one after another. Unlike a prompt they can be paused; prompts don't cut them. */
export class SentencePlayer {
  readonly #step: Step;
  readonly #sentences: readonly Sentence[];
  readonly #gap?: string;
  #reading?: Step;
  #sound?: EngineSound;
  #isPaused = false;

  /** `gap` is heard between two sentences. */
  constructor(step: Step, sentences: readonly Sentence[], gap?: string) {
    this.#step = step;
    this.#sentences = sentences;
    this.#gap = gap;
  }

  /** Also while it is paused. */
  get isReading(): boolean {
    return this.#reading !== undefined;
  }

  get isPaused(): boolean {
    return this.#isPaused;
  }

  /** Reads all from the beginning. What waits for a reading that was stopped never goes on. */
  read(): Promise<void> {
    this.stop();
    return this.#step.run(async (reading) => {
      this.#reading = reading;
      reading.atEnd(() => {
        this.#reading = undefined;
        this.#isPaused = false;
      });
      for (const [i, { sound, begin, end }] of this.#sentences.entries()) {
        if (i && this.#gap) await this.#hear(reading, this.#gap);
        begin?.();
        if (sound) await this.#hear(reading, sound);
        end?.();
      }
    });
  }

  pause(): void {
    if (!this.#reading) return;
    this.#isPaused = true;
    this.#sound?.pause();
  }

  /** Within the sentence in which it was paused. */
  goOn(): void {
    if (!this.#isPaused) return;
    this.#isPaused = false;
    this.#sound?.resume();
  }

  stop(): void {
    this.#reading?.end();
  }

  #hear(reading: Step, key: string): Promise<void> {
    return reading.run(
      (hearing) =>
        new Promise<void>((resolve) => {
          const sound = hearing.own(this.#step.game.createMiravoAudio(key));
          this.#sound = sound;
          sound.onStop.addOnce(() => resolve());
          sound.play();
        }),
    );
  }
}
