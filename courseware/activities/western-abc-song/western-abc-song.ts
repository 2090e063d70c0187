/*
 * Plays the opening film, then sets out the letters as animations and hands them to letterSongs,
 * which runs the clicking. The strings given as prompts, such as 'clickAnyLetter', are keys of the
 * sound table in static-resource, while the letters' own sounds come from the lesson.
 */
import { Activity, film, letterSongs, type Media, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';

interface Letter {
  /** A cut-out animation. */
  json: string;
  sound: string;
  x: number;
  y: number;
}

interface Lesson {
  bg: string;
  video: string;
  letters: Letter[];
}

const TWICE = { times: 2 };

/** After the ABC song the child clicks letters, which move and say themselves. */
export default class WesternAbcSong extends Activity<Lesson> {
  static media = ({ bg, video, letters }: Lesson): Media => ({
    sounds: [table, letters.map(({ sound }) => sound)],
    images: [{ background: bg }],
    videos: [video],
    cutOuts: letters.map(({ json }) => json),
  });

  /**
   * Without a letter there would be nothing to click after the film.
   */
  protected override canPlay() {
    return this.data.letters.length > 0;
  }

  protected async play(step: Step) {
    const { video, letters } = this.data;
    await film(step, { video, toolbar: false });
    this.createSprite(0, 0, 'background');

    const players = letters.map(({ json, x, y, sound }) => ({
      sound,
      sprite: new SilPlayer(this, json, { x, y, isLoop: false, playSpeed: 5 }),
    }));
    await letterSongs(
      step,
      players,
      ({ sprite, sound }, playing) => {
        sprite.start();
        // 'say' is a key of the table too: for A the child hears “A”, “Say it with me:”, “A”.
        return playing.say([sound, 'say', sound]);
      },
      {
        start: { say: 'clickAnyLetter', remind: TWICE },
        another: { say: 'clickAnyAnotherLetter', remind: TWICE },
        exit: { say: ['clickAnyAnotherLetterOrClick', 'letsGo'], remind: TWICE },
        last: { say: 'clickLetsGo', remind: TWICE },
      },
    );
  }
}
