import { device, type Sound, type Take } from '#device';

/** Records the child's voice and plays it back. The take stays on the device. */
export class Recorder {
  #take?: Take;
  #audio?: Sound;

  /** Asks for the microphone; rejects when it is refused or missing. */
  async init() {
    if ((await device.permissions.ask('microphone')) !== 'granted') throw new Error('请允许使用麦克风');
  }

  /** Begins a new take in place of the last one. */
  record() {
    this.destroy();
    this.#take = device.recorder.start();
  }

  stop() {
    this.#take?.stop();
  }

  /** Plays the last take; without one it is over at once. */
  async play(done?: () => void) {
    const take = this.#take;
    const file = await take?.file;
    if (take !== this.#take) return; // the next one has begun
    if (!file) return done?.();
    this.#audio?.close();
    this.#audio = device.sound.open(file);
    this.#audio.on('ended', () => done?.());
    this.#audio.play();
  }

  /** Frees the microphone and the last take. */
  destroy() {
    const take = this.#take;
    this.#take = undefined;
    take?.stop();
    void take?.file.then((file) => (file ? device.files.remove(file) : undefined));
    this.#audio?.close();
    this.#audio = undefined;
  }
}
