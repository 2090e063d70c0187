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

/** After the ABC song the child clicks letters, which move and say themselves. */
export default class WesternAbcSong extends Activity<Lesson> {
  static media = ({ bg, video, letters }: Lesson): Media => ({
    sounds: [table, letters.map(({ sound }) => sound)],
    images: [{ background: bg }],
    videos: [video],
    cutOuts: letters.map(({ json }) => json),
  });

  protected async play(step: Step) {
    const { video, letters } = this.data;
    await film(step, { video, toolbar: false });
    this.createSprite(0, 0, 'background');

    const players = new Map(
      letters.map(({ json, x, y, sound }) => [
        new SilPlayer(this, json, { x, y, isLoop: false, playSpeed: 5 }),
        sound,
      ]),
    );
    await letterSongs(
      step,
      [...players.keys()],
      (letter, playing) => {
        letter.start();
        const sound = players.get(letter)!;
        return playing.say([sound, 'say', sound]);
      },
      {
        start: { say: 'clickAnyLetter', remind: 2 },
        another: { say: 'clickAnyAnotherLetter', remind: 2 },
        exit: { say: ['clickAnyAnotherLetterOrClick', 'letsGo'], remind: 2 },
        last: { say: 'clickLetsGo', remind: 2 },
      },
    );
  }
}
