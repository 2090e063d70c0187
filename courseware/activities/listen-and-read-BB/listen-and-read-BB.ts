/*
 * Reads a picture book aloud while its words light up in turn. The title is shown and said in two
 * stages, then `book` takes the pages one after another, and `leave` leads out. The opening, the
 * ground picture and the page corner come from `PictureBook`, which works with the table, blink
 * time and reminder set here.
 */
import { book, type BookPage, leave, type Media, pauseOnly, readAlong, type Step, wordsOf } from '#flow';
import { type BookLesson, PictureBook } from '../read-on-my-own/picture-book';
import table from './static-resource';

interface Page extends BookPage {
  sound: string;
  /** Milliseconds for each word. */
  wordTime?: number[];
}

interface Lesson extends BookLesson<Page> {
  /**
   * Without this, words rest in black and light up in orange.
   */
  fills?: [rest: string, lit: string];
}

/** A book is read aloud, word by word. */
export default class ListenAndReadBB extends PictureBook<Lesson> {
  static media = ({ bgPic, titlePic1, titlePic2, titleSound, dictionary, pages }: Lesson): Media => ({
    tables: [table],
    images: [bgPic, titlePic1, titlePic2, ...pages.map(({ pic }) => pic)],
    sounds: [...titleSound, ...Object.values(dictionary).flat(), ...pages.map(({ sound }) => sound)],
  });

  protected readonly table = table;
  protected readonly blink = 300;
  protected readonly reminder = { lit: true };

  protected async play(step: Step) {
    const { titlePic1, titlePic2, titleSound, fills = ['#000', '#FC6D19'], pages } = this.data;
    // Each title picture is loaded just before its sound, so the two halves of the title appear as
    // they are said.
    await this.openBook(step, async (title) => {
      title.loadTexture(titlePic1);
      await step.say(titleSound[0]);
      title.loadTexture(titlePic2);
      await step.say(titleSound[1]);
    });
    await book(step, {
      pages,
      ground: this.ground,
      corner: this.corner,
      open: this.open,
      turn: {
        say: table.clickhereToGoToNextPage,
        told: 'onRequest',
        lit: [this.cornerLight()],
        remind: this.reminder,
      },
      last: (page, press) =>
        page.first<unknown>(press, (leaving) =>
          leave(leaving, { say: table.letsgo, told: 'onRequest', remind: {} }),
        ),
      soundsOf: (word) => this.soundsOf(word),
      rest: fills[0],
      lit: fills[1],
      read: async (reading, { sound, wordTime = [] }, pieces, showing) => {
        pauseOnly(reading);
        const heard = showing.say(sound); // may outlast the light, and the page can be turned by then
        // No sound is passed, because the voice has already been started on `showing`; here the
        // words are lit by their times alone.
        await readAlong(reading, {
          units: wordsOf(pieces),
          times: wordTime,
          sound: undefined,
          colours: fills,
          goOn: 'light',
        });
        // The array keeps the promise from being awaited: an async function that returned `heard`
        // itself would not settle until the voice had ended.
        return [heard];
      },
    });
    await leave(step, { say: table.letsgo });
  }
}
