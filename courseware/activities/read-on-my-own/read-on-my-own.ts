/*
 * Opens the book at its cover, lets the child turn the pages and press words to hear them, and
 * then offers the way out. The corner and ground that openBook creates are handed on to the page
 * loop, so the cover has to come first.
 */
import { book, leave, type Media, type Step } from '#flow';
import { type BookLesson, PictureBook } from './picture-book';
import table from './static-resource';

interface Lesson extends BookLesson {
  preSound?: string;
}

/**
 * How long (ms) the last page stays before the book goes on; a book of a single page has no such
 * wait.
 */
const LAST_PAGE = 5000;

/** The child reads a book alone and can hear its words. */
export default class ReadOnMyOwn extends PictureBook<Lesson> {
  static media = ({
    bgPic,
    titlePic1,
    titlePic2,
    titleSound,
    preSound,
    dictionary,
    pages,
  }: Lesson): Media => ({
    tables: [table],
    images: [bgPic, titlePic1, titlePic2, ...pages.map(({ pic }) => pic)],
    sounds: [...titleSound, ...(preSound ? [preSound] : []), ...Object.values(dictionary).flat()],
  });

  protected readonly table = table;
  protected readonly blink = 200;
  protected readonly reminder = { times: 5, lit: true };

  protected async play(step: Step) {
    const { preSound, titleSound, pages } = this.data;
    await this.openBook(step, async (_, open) => {
      await step.say(preSound || undefined);
      for (const [i, sound] of titleSound.entries()) {
        // From its last sound on the title can be pressed. A title with one sound is left to
        // openBook, which opens it after the reading.
        if (i && i === titleSound.length - 1) open();
        await step.say(sound);
      }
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
      last:
        pages.length > 1
          ? (page, press) => page.first<unknown>(press, (waiting) => waiting.wait(LAST_PAGE))
          : undefined,
      soundsOf: (word) => this.soundsOf(word),
      lit: '#FC6D19',
      read: async (reading, page) => {
        // The two prompts are said on the first page and not repeated.
        if (page !== pages[0]) return;
        await reading.say(table.readthebook);
        await reading.say(table.clickit);
      },
    });
    await leave(step, { say: table.letsgo, flash: 'heard' });
  }
}
