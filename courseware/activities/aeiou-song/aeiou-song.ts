/*
 * Plays a song as a film over a background picture, then calls on the child to leave. The film is
 * awaited, so the call does not sound into the song.
 */
import { Activity, film, leave, type Media, type Step } from '#flow';
import table from './static-resource';

interface Lesson {
  image: string;
  song: string;
}

/** The song of the vowels. */
export default class AeiouSong extends Activity<Lesson> {
  static media = ({ image, song }: Lesson): Media => ({
    sounds: [table],
    images: [{ background: image }],
    videos: [song],
  });

  protected async play(step: Step) {
    this.createSprite(0, 0, 'background');
    await film(step, { video: this.data.song, toolbar: false });
    await leave(step, { say: 'clickLetsGo' });
  }
}
