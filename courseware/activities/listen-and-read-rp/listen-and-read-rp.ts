/*
 * Plays a fable in two parts: a cover whose title is read and can then be heard again, and the
 * pages, which `book` runs through the callbacks given here. A page is read with its words lit in
 * time, and the sound of a single word is looked up in the lesson's dictionary. One next button
 * serves all the pages; the last page hides it and offers the way out instead.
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
  type Prompt,
  readAlong,
  type Step,
  wordsOf,
} from '#flow';
import type { SoundEntry } from '#framework/core/Courseware';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Page {
  image: string;
  subtitle: string;
  x: number;
  y: number;
  font: { fontSize: number | string; fill: string };
  /**
   * Without it the page is not read, and `read` ends at once.
   */
  sound?: string;
  /** Milliseconds for each word. */
  wordTime?: number[];
}

interface Lesson {
  /** Where the fable comes from; the cover makes room for it once. */
  country?: { image: string };
  cover: { image: string };
  titlePic1: { image: string };
  /** While the title is read. */
  titlePic2: { image: string };
  titleX: number;
  titleY: number;
  titleSound: SoundEntry;
  aboutFableSound: SoundEntry;
  pages: Page[];
  lightColor: string;
  /**
   * Keys are in lower case, without blanks, commas or long dashes, as `soundsOf` looks them up.
   */
  dictionary: Record<string, SoundEntry>;
}

const BLINK = 500;
const ZOOM = 300;

/** A fable is read aloud, word by word; then each word says itself. */
export default class ListenAndReadRp extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [Object.values(lesson.dictionary).filter((sound) => typeof sound === 'string')],
  });

  /**
   * `play` takes the picture of the first page without a check, so an empty book must not start.
   */
  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { pages, lightColor, dictionary } = this.data;
    await step.run((cover) => this.openTheBook(cover));
    const ground = this.createSprite(0, 0, pages[0].image);
    const corner = this.createCorner();
    await book<Page & BookPage>(step, {
      pages: pages.map((page) => ({
        ...page,
        pic: page.image,
        position: page,
        style: { font: 'Century Gothic', fontWeight: 'bolder', ...page.font },
      })),
      ground,
      corner,
      turn: this.asked(table.clickHereToGoToTheNextPage, corner),
      last: (page, press) => {
        corner.visible = false;
        return page.first<unknown>(press, (leaving) => {
          leaving.sprite(400, 525, table.praise, { anchor: 0.5 });
          return leave(leaving, {
            say: table.letsGo,
            told: 'onRequest',
            flash: 'heard',
            remind: { lit: true },
          });
        });
      },
      soundsOf: (word) => {
        const key = word.replace(/[\s,—]/g, '').toLowerCase();
        // Looks at own keys only, so a word such as "constructor" does not find something that
        // every object inherits.
        return Object.hasOwn(dictionary, key) ? dictionary[key] : undefined;
      },
      lit: lightColor,
      read: async (reading, { sound, wordTime = [], font }, pieces) => {
        pauseOnly(reading);
        if (!sound) return;
        const colours = [font.fill, lightColor] as const;
        await readAlong(reading, { units: wordsOf(pieces), times: wordTime, sound, colours });
      },
    });
  }

  /** The title is read, and the cover lets its country be seen. */
  private async openTheBook(step: Step) {
    const { country, cover, titlePic1, titlePic2, titleX, titleY, titleSound, aboutFableSound } = this.data;
    pauseOnly(step);
    if (country) step.sprite(0, 0, country);
    const front = step.sprite(0, 0, cover);
    // A child of the cover, so it shrinks and grows along with it.
    const title = front.addChild(this.createSprite(titleX, titleY, titlePic1));
    const lit = [otherLook(title, titlePic2)];
    await step.say(titleSound, { lit });
    // Not awaited yet: the cover moves while this is being said.
    const told = step.say(aboutFableSound);
    if (country) {
      // The sprite's own scale is kept, since it need not be 1; the cover shrinks to 0.45 of it
      // and later returns to exactly this size.
      const { x, y } = front.scale;
      await step.move(front, { x: 20, y: 20, scale: { x: 0.45 * x, y: 0.45 * y } }, ZOOM);
      // The shrinking took 300 of the 1500 milliseconds, so 1200 are left before the cover grows
      // back.
      await step.wait(1500 - ZOOM);
      await step.move(front, { x: 0, y: 0, scale: { x, y } }, ZOOM);
    }
    // The button appears only when both the telling and the movement are over.
    await told;
    const corner = step.own(this.createCorner());
    const asked = { ...this.asked(table.clickHereToOpenTheBook, corner), told: 'meanwhile' } as const;
    await ask(step, asked, (asking) => {
      // Pressing the title repeats it without ending the question; only the button does that.
      asking.whenPressed([title], (_, press) => press.say(titleSound, { lit }));
      return asking.pressed([corner]);
    });
  }

  private asked(say: SoundEntry, corner: Sprite): Prompt {
    // Tied to the one button passed in, so the cover and the pages each need a flasher of their
    // own.
    const flash = new ObjectPropertyFlasher(this, corner, 'alpha', [1, 0], { duration: BLINK });
    return { say, told: 'onRequest', lit: [flash], remind: { lit: true } };
  }

  private createCorner() {
    return this.createSprite(800, 0, table.nextBtn, { anchor: [1, 0] });
  }
}
