import { Activity, type Media } from '#flow';
import type { EngineSound } from '#framework/core/Courseware';
import table from './static-resource';

/** Plays one sound and logs when it has ended, for those who work on the engine. */
export default class TestAnimation extends Activity<object> {
  static media = (lesson: object): Media => ({ tables: [lesson, table] });
  #sound?: EngineSound;

  testStopSound(): void {
    if (this.#sound) this.#sound.volume = 0.1;
  }

  protected async play() {
    const sound = this.createMiravoAudio(table.sound);
    this.#sound = sound;
    sound.onStop.addOnce(() => console.log(Date.now()));
    sound.play();
  }
}
