/*
 * Runs a lesson in which a child takes a book from a shelf, opens its contents, explores one page
 * and sees the book put back. `play` goes through these stages in a fixed order, each on a screen
 * of its own. The exploring is left to ContentPage, which gets the same lesson data. The shelf is
 * drawn by one helper for both the opening and the end. There are no right or wrong answers here:
 * each stage waits for the one press that leads on.
 */
import { Activity, ask, film, type Media, offer, pauseOnly, type Sounds, type Step } from '#flow';
import { exitUtil } from '#framework/plugins/exitUtil';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { type Content, ContentPage } from './content-page';
import { notes, places, print, showNote, showTab, styles } from './layout';
import table from './static-resource';

interface Lesson extends Content {
  book: { image: string; sound: Sounds };
  firstPage: { title: string; sections: [name: string, page: string][]; sound: Sounds };
}

const FLASH = { duration: 300 };

/** The child opens a text book and finds out what its parts are good for. */
export default class TextExplorer extends Activity<Lesson> {
  /**
   * Frames are optional, so pictures without one add an empty list, which flatMap drops.
   */
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: [lesson.mainPage.picContents.flatMap(({ imageFrame }) => imageFrame ?? [])],
  });

  /**
   * The contents page lights the first section and waits for a press on it; without a section
   * there would be nothing to press.
   */
  protected override canPlay() {
    return this.data.firstPage.sections.length > 0;
  }

  protected async play(step: Step) {
    await film(step, table.firstVideo.video);
    await step.screen((shelf) => this.openBook(shelf));
    await step.screen((page) => this.readContents(page));
    await step.screen((page) => new ContentPage(page, this.data).explore());
    await step.screen((shelf) => this.putBack(shelf));
  }

  private drawShelf(step: Step) {
    pauseOnly(step);
    step.sprite(0, 0, table.bookShelf);
    return step.sprite(places.book.x, places.book.y, this.data.book.image);
  }

  private async openBook(step: Step) {
    const book = this.drawShelf(step);
    // The opening words are finished before the frame appears and the book can be pressed.
    await step.say(table.audio0);
    const frame = step.sprite(places.bookFrame.x, places.bookFrame.y, table.mainBook);
    // The frame blinks by being shown and hidden, while the press counts on the book.
    const flash = new ObjectPropertyFlasher(this, frame, 'visible', [true, false], FLASH);
    const say = [table.audio2, this.data.book.sound].flat();
    await ask(step, { say, remind: { times: 3 } }, (asking) => {
      asking.light(flash);
      return asking.pressed([book]);
    });
  }

  private async readContents(step: Step) {
    const { title, sections, sound } = this.data.firstPage;
    pauseOnly(step);
    step.sprite(0, 0, table.bookPic);
    step.sprite(places.contentsRight.x, places.contentsRight.y, table.tableContentRightIconYellow);
    // A missing list and an empty one are treated alike: no tab is drawn.
    if (this.data.glossaryContents?.length) showTab(step, places.glossaryRight, table.glossaryRight);
    if (this.data.indexContents?.length) showTab(step, places.indexRight, table.indexRightIcon);
    showNote(step, places.leftNote, notes.contents);
    // The title gets its place from this box, which is why its own x and y are 0.
    const box = { boundX: 430, boundY: 43, width: 327, height: 93 };
    print(step, { text: title, x: 0, y: 0, style: styles.bookTitle, ...box });
    print(step, { text: 'Table Of Contents', x: 581, y: 140, style: styles.subTitle, anchor: 0.5 });
    let y = 209;
    // All rows are drawn, but only the texts of the first are kept, to be lit and pressed
    // together: its name and its page number.
    const [first] = sections.map(([name, page]) => {
      const texts = [
        print(step, { text: name, x: 415, y, style: styles.section }),
        print(step, { text: page, x: 756, y, style: styles.section, anchor: 1 }),
      ];
      // Rows follow the height of the name: if it is 28 high at 209, the next row starts at 242.
      y += texts[0].height + 5;
      return texts;
    });
    await step.say([table.audio5, table.audio4, table.audio6]);
    step.light(new ObjectPropertyFlasher(this, first, 'fill', ['#000000', '#FF9100'], FLASH, true));
    const say = [table.audio3, sound].flat();
    await ask(step, { say, remind: { times: 3 } }, (asking) => asking.pressed([first]));
  }

  /** All was explored: the next button ends the activity. */
  private async putBack(step: Step) {
    this.drawShelf(step);
    step.sprite(400, 170, table.praise, { anchor: 0.5 });
    await step.say(table.audio13);
    // The offer is made again after the game was ended, so a further press on the next button is
    // still answered.
    for (;;) {
      const lit = ['next'] as const;
      await offer(step, { say: table.audio14, told: 'meanwhile', lit, remind: { lit: true } }, ['next']);
      exitUtil.gameOver(this);
    }
  }
}
