/*
 * Plays local files through the runtime and leaves other sources to the page. FilePlayer passes
 * native events on as the signals of its base class and shares the running flag with it. play sets
 * that flag, and the timer for the time signal ends itself once the flag is cleared.
 */
import { SoundSignals } from '../browser/player.ts';
import type { Sound, SoundService } from '../types.ts';
import type { NativeSound, Runtime } from './runtime.ts';

/** Plays a file of the phone's own, which the page's audio element can't open. */
class FilePlayer extends SoundSignals implements Sound {
  readonly #sound: NativeSound;
  #volume: number;
  #watch?: ReturnType<typeof setInterval>;

  constructor(sound: NativeSound, volume: number) {
    super();
    this.#sound = sound;
    this.#volume = volume;
    sound.addEventListener('canplay', () => this.emit('ready'));
    sound.addEventListener('ended', () => this.end('ended', false));
    sound.addEventListener('error', () => this.end('ended', true));
  }

  play() {
    // Read before running is set below; otherwise a paused sound that isn't running would be
    // resumed instead of played from the start.
    const resumes = this.running && this.paused;
    this.running = true;
    if (resumes) this.#sound.resume();
    else this.#sound.play();
    // Drops the timer of an earlier play, so that calling play twice doesn't double the time
    // signals.
    clearInterval(this.#watch);
    this.#watch = setInterval(() => {
      // After a stop, end or close the timer goes at its next turn, within about 250 ms.
      if (!this.running) clearInterval(this.#watch);
      else if (!this.paused) this.emit('time');
    }, 250);
  }

  pause() {
    this.#sound.pause();
  }

  stop() {
    this.#sound.stop();
    this.end('stopped');
  }

  seek(position: number) {
    this.#sound.seekTo(position);
  }

  close() {
    this.running = false;
    this.#sound.close();
  }

  get position() {
    return this.#sound.getPosition();
  }

  get duration() {
    // A negative length from the native player is given out as 0.
    return Math.max(this.#sound.getDuration(), 0);
  }

  get paused() {
    return this.#sound.isPaused();
  }

  get volume() {
    return this.#volume;
  }

  set volume(volume) {
    // Kept between 0 and 1: 1.4 becomes 1 and -0.2 becomes 0.
    this.#volume = Math.min(Math.max(volume, 0), 1);
    this.#sound.setStyles({ volume: this.#volume });
  }
}

/** Paths of the phone's own begin with the name of their root: "_doc/", "_downloads/". */
export const isLocal = (path: string) => path.startsWith('_');

export const soundOn = (plus: Runtime, page: SoundService): SoundService => ({
  open(source, options = {}) {
    if (!isLocal(source)) return page.open(source, options);
    const { volume = 1, loop = false } = options;
    return new FilePlayer(plus.audio.createPlayer({ src: source, volume, loop }), volume);
  },
  // This is the volume of the phone itself, not of a single sound.
  get volume() {
    return plus.device.getVolume();
  },
  set volume(volume) {
    plus.device.setVolume(volume);
  },
});
