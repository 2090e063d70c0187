import type { EngineSound, SoundOptions } from './Courseware';

/** Ends a prompt before its time. What waits for it goes on, or never does. */
type Cut = (goOn: boolean) => void;

/**
 * The sounds that something waits for. A list of them is one prompt: what cuts one of its sounds cuts the
 * whole list.
 */
export class Prompts {
  readonly #create: (key: string) => EngineSound;
  readonly #end: AbortSignal;
  readonly #running = new Set<Cut>();

  /** After `end` nothing is played, and nothing that waits for it goes on. */
  constructor(create: (key: string) => EngineSound, end: AbortSignal) {
    this.#create = create;
    this.#end = end;
  }

  /**
   * Resolves with the last sound when all have been heard, with nothing when there was none or when they
   * were cut.
   */
  play(keys: readonly (string | undefined)[], options: SoundOptions = {}): Promise<EngineSound | undefined> {
    const { stopCurrentAudio = true, invokePendingPromise = true, signal, begins, over } = options;
    return new Promise((resolve) => {
      const left = keys.filter((key) => key !== undefined && key !== '');
      let sound: EngineSound | undefined;

      const end = () => {
        this.#running.delete(cut);
        signal?.removeEventListener('abort', cutForGood);
        over?.();
      };
      const cut = (goOn: boolean) => {
        if (!this.#running.has(cut)) return;
        end();
        sound?.stop();
        if (goOn) resolve(undefined);
      };
      const cutForGood = () => cut(false);
      const next = () => {
        if (!this.#running.has(cut)) return; // the sound has not ended, it was stopped
        const key = left.shift();
        if (key === undefined) {
          end();
          resolve(sound);
          return;
        }
        if (stopCurrentAudio) this.stop(invokePendingPromise, cut);
        sound = this.#create(key);
        sound.onStop.addOnce(next);
        begins?.(key);
        sound.play();
      };

      if (signal?.aborted || this.#end.aborted) {
        over?.();
        return;
      }
      signal?.addEventListener('abort', cutForGood);
      if (stopCurrentAudio) this.stop(invokePendingPromise);
      this.#running.add(cut);
      if (left.length) next();
      else queueMicrotask(next); // silence, too, is over only after the line that asked for it
    });
  }

  /** Cuts every prompt but one. */
  stop(goOn = true, except?: Cut): void {
    for (const cut of [...this.#running]) if (cut !== except) cut(goOn);
  }
}
