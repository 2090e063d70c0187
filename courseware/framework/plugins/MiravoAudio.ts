import { device } from '#device';
import { Signal } from '#stage';
import type { Courseware } from '../core/Courseware';

/** A sound that plays its downloaded copy (iOS inside the app). Without one it ends as soon as it is played. */
export class MiravoAudio {
  readonly game: Courseware;
  readonly key: string;
  /** Ended by itself or for want of a file (true), or stopped. */
  readonly onStop = new Signal<[MiravoAudio, ended: boolean]>();
  /** The phone's player. */
  readonly audio;

  constructor(courseware: Courseware, key: string, volume = 1, loop = false) {
    this.game = courseware;
    this.key = key;
    const copy = courseware.plusAudios.find((entry) => entry.key === key);
    this.audio = device.sound.open(copy?.name ?? '', { volume, loop });
    this.audio.on('ended', () => this.onStop.dispatch(this, true));
    this.audio.on('stopped', () => this.onStop.dispatch(this, false));
  }

  get volume() {
    return this.audio.volume;
  }
  set volume(volume: number) {
    this.audio.volume = volume;
  }

  play() {
    this.audio.play();
    return this;
  }
  pause() {
    this.audio.pause();
  }
  resume() {
    this.audio.play();
  }
  stop() {
    this.audio.stop();
  }
  isPaused() {
    return this.audio.paused;
  }

  /** A sound that can't be played has ended, too. */
  addEventListener(_event: 'ended', run: () => void) {
    this.audio.on('ended', run);
  }

  /** Ends the sound for good. */
  close() {
    this.audio.close();
  }
  destroy() {
    this.close();
  }
}
