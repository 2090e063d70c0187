/*
 * Shows a picture, plays the lesson's video over it and then offers to replay or leave. A replay
 * lets `leave` return, and the loop goes round until the step is over.
 */
import { Activity, film, leave, type Media, type Step } from '#flow';
import table from './static-resource';

interface Lesson {
  image: string;
  video: string;
}

/** A video that the child can watch again before it leaves. */
export default class VideoPlayer extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected async play(step: Step) {
    const { width, height } = this;
    this.createSprite(0, 0, this.data.image, { width, height });
    while (!step.over) {
      await film(step, this.data.video);
      await leave(step, { say: table.clickLetsGo.sound, replay: true });
    }
  }
}
