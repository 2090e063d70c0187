/*
 * Leads the child through a book in three stages: the title is introduced, each page is practised,
 * and the recorded pages are played back in order. The stages run as steps one after another and
 * share a single Desk, which supplies the pictures, the page count, the recording and the
 * playback. Each practised page hands back its take, and the list of takes is all that the final
 * hearing needs. The lesson's dictionary decides which words light up during reading and which can
 * be pressed.
 */
import type { Point } from '#stage';
import { Activity, type Media, otherLook, pauseOnly, readAlong, type Step, write } from '#flow';
import { Constant } from '#framework/core/Constant';
import type { WordPiece, WordStyle } from '#framework/plugins/MultiTextCreate';
import { Desk } from './desk';
import table from './static-resource';

interface Page {
  pic: string;
  subtitle: string;
  position: Point;
  style?: WordStyle;
  sound: string;
  /** Milliseconds for each piece of the text, marks included. */
  wordTime: number[];
}

interface Lesson {
  bgPic: string;
  /** At rest, and while the title is read. */
  titlePic1: string;
  titlePic2: string;
  titleX: number;
  titleY: number;
  titleSound: string[];
  pages: Page[];
  /** Words that light up and can be heard. */
  dictionary: Record<string, string[]>;
}

/**
 * Used for a page without a style. Its black fill equals the fallback colour in readPage, and the
 * two must stay equal for words to return to the colour in which they were printed.
 */
const STYLE: WordStyle = { font: Constant.DEFAULT_FONT, fontSize: '20pt', fill: '#000' };
const LIT = '#FC6D19';

/** The child hears a book page by page, reads each page aloud and hears the whole book in its own voice. */
export default class ReadAndRecord extends Activity<Lesson> {
  /**
   * Dictionary entries are lists of sounds, so they are flattened into the same list as the title
   * and page sounds.
   */
  static media = (lesson: Lesson): Media => {
    const { bgPic, titlePic1, titlePic2, titleSound, pages, dictionary } = lesson;
    return {
      tables: [lesson, table],
      images: [[bgPic, titlePic1, titlePic2, ...pages.map(({ pic }) => pic)]],
      sounds: [[...titleSound, ...pages.map(({ sound }) => sound), ...Object.values(dictionary).flat()]],
    };
  };

  /**
   * Belongs to the whole book and not to a page, so the comparison is made after the first take of
   * the book, whichever page that is on.
   */
  private hasCompared = false;

  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    const desk = new Desk(this, table);
    await step.run((title) => this.openTheBook(title, desk));
    // Filled in page order with one entry for each page, even when there is no recording, so that
    // an index here is also the index of the page.
    const takes: string[] = [];
    for (const index of pages.keys())
      takes.push(await step.run((showing) => this.practise(showing, desk, index)));

    pauseOnly(step);
    // Cleared once the last page is done, so that no score from the practice is left on the
    // recorder while the book is played back.
    desk.recorder.score = 0;
    for (const [index, take] of takes.entries()) {
      // A page without a recording is passed over and not even shown. With takes of 'a', '' and
      // 'c', the child sees and hears pages 0 and 2.
      if (!take) continue;
      await step.run(async (hearing) => {
        this.print(hearing, desk, index);
        await desk.hear(hearing, take);
      });
    }
    desk.show(step, table.praise.image);
    await desk.leave(step, table.letsgo);
  }

  private async openTheBook(step: Step, desk: Desk) {
    const { bgPic, titlePic1, titlePic2, titleX, titleY, titleSound } = this.data;
    const { timeToPractice, recordAgain, howIRead, howURead } = table;
    pauseOnly(step);
    desk.show(step, bgPic);
    const title = step.sprite(titleX, titleY, titlePic1);
    await step.say([timeToPractice, recordAgain]);
    // In the table, replay holds the teacher's pictures and play the child's, so these lights fit
    // the sentences spoken with them.
    await step.say(howIRead, { lit: [desk.toolLight('replay')] });
    await step.say(howURead, { lit: [desk.toolLight('play')] });
    await step.say(titleSound, { lit: [otherLook(title, titlePic2)] });
  }

  /** The page is read to the child, then the child reads it. */
  private async practise(step: Step, desk: Desk, index: number): Promise<string> {
    const page = this.data.pages[index];
    pauseOnly(step);
    const words = this.print(step, desk, index);
    // Kept as a function because the same reading, with the words lit, is needed again in compare.
    // It uses the words printed for this page, so it is valid only while they are on the stage.
    const model = (reading: Step) => this.readPage(reading, page, words);
    await model(step);
    // The instructions are given on the first page alone; later pages go straight from the reading
    // to the recording.
    if (index === 0) {
      await step.say([table.nowYouTurnToRead, table.hearWord]);
      await step.say(table.readyClickRecord, { lit: [desk.recordLight] });
    }
    return desk.read(step, {
      index,
      text: page.subtitle,
      // Here the page is only spoken, without the words lighting up as they do in readPage.
      model: (reading) => reading.say(page.sound),
      after: async (judged, take) => {
        if (!this.hasCompared) await this.compare(judged, desk, take, model);
        // Set after compare has finished, and also on later takes, where it changes nothing.
        this.hasCompared = true;
      },
      words: (asking) => {
        // Words without a sound, and marks, are left out and so do not answer to a press.
        const open = words.filter((word) => this.soundsOf(word).length);
        const lit = (word: WordPiece) => [otherLook(word, { fill: LIT })];
        asking.whenPressed(open, (word, press) => press.say(this.soundsOf(word), { lit: lit(word) }));
      },
    });
  }

  /** After its first take the child hears both readings. */
  private async compare(step: Step, desk: Desk, take: string, model: (step: Step) => Promise<unknown>) {
    await step.say(table.hereHowYouRead);
    await desk.hear(step, take);
    await step.say(table.hereHowIRead);
    await model(step);
    await step.say(table.readBetter, { lit: [desk.recordLight] });
    await step.say(table.orGoToNextPage, { lit: [desk.cornerLight] });
  }

  private print(step: Step, desk: Desk, index: number): WordPiece[] {
    const { pages } = this.data;
    const { pic, subtitle, position, style = STYLE } = pages[index];
    desk.show(step, pic);
    // Pages are counted from 0 in the code and from 1 on the stage, so index 0 of 4 pages is given
    // as 1 of 4.
    desk.count(step, index + 1, pages.length, '18pt');
    return write(step, subtitle, position, style).words;
  }

  private readPage(step: Step, { sound, wordTime, style }: Page, words: WordPiece[]) {
    // Keeps the places of the words that have a sound, because the same place is used in words and
    // in wordTime. For "Look, it snows!" with times 360, 0, 270, 405, 0, the places are 0, 2, 3
    // and the times passed on are 360, 270, 405. Filtering the words first would shift every time
    // after a mark.
    const places = [...words.keys()].filter((i) => this.soundsOf(words[i]).length);
    return readAlong(step, {
      units: places.map((i) => [words[i]]),
      times: places.map((i) => wordTime[i]),
      sound,
      colours: [style?.fill ?? '#000', LIT],
      goOn: 'both',
    });
  }

  /**
   * Gives an empty list for a mark or an unknown word, which both callers take as "not a word to
   * light or press".
   */
  private soundsOf({ text }: WordPiece): string[] {
    const { dictionary } = this.data;
    const word = text.trim();
    // Looks only at the dictionary's own keys, so that a word such as "constructor" does not find
    // something every object inherits.
    return Object.hasOwn(dictionary, word) ? dictionary[word] : [];
  }
}
