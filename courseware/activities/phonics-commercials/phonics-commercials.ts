import { Activity, film, leave, type Media, offer, type Step } from '#flow';
import table from './static-resource';

interface Lesson {
  videos: string[];
}

/** Short films on letter sounds; one of them can be watched twice more. */
export default class PhonicsCommercials extends Activity<Lesson> {
  static media = ({ videos }: Lesson): Media => ({ sounds: [table.sounds], images: [table.imgs], videos });

  protected async play(step: Step) {
    const { videos } = this.data;
    const [first, ...others] = videos.length > 1 ? videos.slice(1) : videos; // a first of several is not shown
    const watch = (video: string) => film(step, { video, toolbar: false });
    const [last, again, orGo] = table.sounds;
    this.createSprite(0, 0, 'tbg');
    if (first) {
      for (const video of [first, ...others]) await watch(video);
      await offer(step, { say: again }, ['replay']);
      await watch(first);
      await leave(step, { say: [again, orGo], replay: true });
      await watch(first);
    }
    await leave(step, { say: last });
  }
}
