import { Activity, film, letterSongs, type Media, type Step } from '#flow';
import table from './static-resource';

interface Letter {
  img: string;
  greyImg: string;
  sound: string;
  /** Fractions of the stage. */
  x: number;
  y: number;
}

interface Lesson {
  background: string;
  video: string;
  word: Letter[];
}

/** After the ABC song the child taps letters to hear them. */
export default class CircusAbcSong extends Activity<Lesson> {
  static media = ({ background, video, word }: Lesson): Media => ({
    sounds: [table, word.map(({ sound }) => sound)],
    images: [{ background }, word.flatMap(({ img, greyImg }) => [img, greyImg])],
    videos: [video],
  });

  protected async play(step: Step) {
    const { video, word } = this.data;
    this.createSprite(0, 0, 'background');
    await film(step, video);

    const letters = new Map(
      word.map((letter) => [
        this.createSprite(letter.x * this.width, letter.y * this.height, letter.img, { anchor: 0.5 }),
        letter,
      ]),
    );
    await letterSongs(
      step,
      [...letters.keys()],
      (picture, playing) => {
        const { greyImg, sound } = letters.get(picture)!;
        picture.loadTexture(greyImg);
        return playing.say([sound, 'say', sound]);
      },
      {
        start: { say: 'letter', remind: 2 },
        another: { say: 'letter', remind: 2 },
        exit: { say: ['seven', 'letsGo'], remind: 2 },
        last: { say: 'last', remind: 2 },
      },
    );
  }
}
