/*
 * Plays the lesson's film, then puts up a still picture and waits for the child to leave. The
 * picture is made after the awaited film, and nothing is asked.
 */
import { Activity, film, leave, type Media, type Step } from '#flow';
import table from './static-resource';

export interface Lesson {
  learn: { video: string; image: string };
}

/** A film about contractions. */
export default class ContractionAction extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected async play(step: Step) {
    const { video, image } = this.data.learn;
    await film(step, video);
    this.createSprite(0, 0, image);
    // With the first telling, two reminders make three in all.
    const remind = { times: 2, begun: true, lit: true };
    await leave(step, { say: table.letsGo.sound, told: 'meanwhile', flash: 'heard', remind });
  }
}
