/*
 * Shows the ABC film, then lays out the letters as cards that can be tapped. The order of taps,
 * the prompts and the way out are left to `letterSongs`; this class supplies the cards, what
 * happens when one is played and which sentence belongs to which stage.
 */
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

/**
 * Shared by all four prompts, so a change here alters every reminder.
 */
const TWICE = { times: 2 };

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

    // Places are fractions: x 0.5 on a stage 800 wide puts the card's middle at 400.
    const letters = word.map(({ x, y, img, ...letter }) => ({
      ...letter,
      sprite: this.createSprite(x * this.width, y * this.height, img, { anchor: 0.5 }),
    }));
    await letterSongs(
      step,
      letters,
      ({ sprite, greyImg, sound }, playing) => {
        // The card turns gray before the voice starts; the letter is then heard, the invitation,
        // and the letter again.
        sprite.loadTexture(greyImg);
        return playing.say([sound, 'say', sound]);
      },
      {
        start: { say: 'letter', remind: TWICE },
        another: { say: 'letter', remind: TWICE },
        exit: { say: ['seven', 'letsGo'], remind: TWICE },
        last: { say: 'last', remind: TWICE },
      },
    );
  }
}
