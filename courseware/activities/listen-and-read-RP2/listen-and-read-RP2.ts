/*
 * Opens a book from its cover, lets the child read page by page and then leads out. The cover runs
 * in its own step, while the page picture and the corner are made once and handed to `book` for
 * all pages. Words are silent until pressed. On the last page a timed wait takes the place of the
 * corner.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  book,
  type BookPage,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  type Step,
} from '#flow';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Picture {
  image: string;
}

interface Page {
  image: string;
  wordAll: string;
  position: { x: number; y: number };
  fontStyle?: WordStyle;
  /** The last entry of a word counts. */
  wordSoundDictionary: { text: string; sound: string }[];
}

interface Lesson {
  firstPage: {
    bgImage: Picture;
    staticImage: Picture;
    greyStaticImage: Picture;
    /** Shows while the title is said. */
    orignStaticImage: Picture;
    weBook: { sound: string };
    ifYouWantTo: { sound: string };
  };
  book: Page[];
}

const LIT = '#FC6D19';
const CORNER = { x: 700, y: 0 };
const LAST_PAGE = 10_000;

/** A fable to read: each word says itself when it is pressed. */
export default class ListenAndReadRP2 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay() {
    // The picture of the first page is read before the book starts, so there must be one.
    return this.data.book.length > 0;
  }

  protected async play(step: Step) {
    const { firstPage, book: pages } = this.data;
    await step.run((cover) => this.openTheBook(cover));
    const ground = this.createSprite(0, 0, pages[0].image);
    const corner = this.createCorner();
    const introduction = [firstPage.weBook, firstPage.ifYouWantTo];
    // Shared by all calls of `last`, so that the wait runs once.
    let end: Promise<void> | undefined;
    await book<Page & BookPage>(step, {
      pages: pages.map((page) => ({
        ...page,
        pic: page.image,
        subtitle: page.wordAll,
        style: page.fontStyle,
      })),
      ground,
      corner,
      turn: {
        say: table.toTheNextPage,
        told: 'onRequest',
        lit: [this.flash(corner)],
        remind: { lit: true, begun: true },
      },
      // Ignores case and takes the last of several equal entries, so a later entry overrides an
      // earlier one.
      soundsOf: (word, { wordSoundDictionary }) =>
        wordSoundDictionary.findLast(({ text }) => text.toLowerCase() === word.toLowerCase())?.sound,
      lit: LIT,
      rest: 'black',
      read: async (reading) => {
        pauseOnly(reading);
        // `splice(0)` returns both introductions and empties the list, so they are said on the
        // first page read and not on later ones.
        await reading.say(introduction.splice(0));
      },
      last: (page, press) => {
        // No page follows, so there is nothing left to turn.
        corner.visible = false;
        // Begins the wait on the first call and keeps it; pressing a word does not start the time
        // anew.
        end ??= page.wait(LAST_PAGE);
        return page.first<unknown>(press, (waiting) => waiting.until(end!));
      },
    });
    this.createSprite(400, 525, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.letsGo, flash: 'again', remind: {} });
  }

  /** The cover says its title, and comes and goes once. */
  private async openTheBook(step: Step) {
    const { bgImage, staticImage, greyStaticImage, orignStaticImage } = this.data.firstPage;
    const [title, flight] = table.sounds;
    pauseOnly(step);
    step.sprite(0, 0, bgImage);
    const cover = step.own(this.add.group());
    // The looks lie on top of each other in this order, so the third covers the others until its
    // alpha is set to 0.
    const [, , lit] = [staticImage, greyStaticImage, orignStaticImage].map((look) =>
      cover.add(this.createSprite(0, 0, look)),
    );
    await step.say(title);
    lit.alpha = 0;
    // Not awaited, so that the sound accompanies the movement.
    void step.say(flight);
    // Shrinks a cover of 800 by 600 to 370 by 300.
    await step.move(cover, { x: 20, y: 20, scale: { x: 370 / 800, y: 0.5 } }, 100);
    await step.wait(1500);
    await step.move(cover, { x: 0, y: 0, scale: { x: 1, y: 1 } }, 500);

    // Owned by this step and gone with the cover; `play` makes a second corner for the pages.
    const corner = step.own(this.createCorner());
    const remind = { lit: true, begun: true };
    await ask(
      step,
      { say: table.openTheBook, told: 'onRequest', lit: [this.flash(corner)], remind },
      (asking) => {
        // The lit cover is transparent by now but still takes presses, and shows again while the
        // title is said.
        asking.whenPressed([lit], (_, press) => press.say(title, { lit: [otherLook(lit, { alpha: 1 })] }), {
          on: 'release',
        });
        return asking.pressed([corner]);
      },
    );
  }

  private createCorner() {
    return this.createSprite(CORNER.x, CORNER.y, table.firstPage.nextPageBtn);
  }

  private flash(corner: Sprite) {
    return new ObjectPropertyFlasher(this, corner, 'alpha', [1, 0], { duration: 350 });
  }
}
