/*
 * Shows a title page and a spread of rules in turn, reading them aloud on the first round and
 * staying silent afterwards. `play` loops without an end of its own: a screen lasts until a page
 * button is pressed, and both screens wait in `turn`, which also opens word cards. `printRules`
 * returns the word pieces it wrote, and `glossaryWords` picks from them those that can be pressed.
 * The first press on next in the rules sets `isFinished`, and from then on `turn` offers the way
 * out as well.
 */
import type { Point, TextStyle } from '#stage';
import { ask, leave, type Media, paint, pauseOnly, type Prompt, type Sounds, type Step, write } from '#flow';
import type { WordPiece, WordStyle } from '#framework/plugins/MultiTextCreate';
import {
  type GlossaryEntry,
  type GlossaryWord,
  images,
  ORANGE,
  type PageButton,
  PassageBook,
  sounds,
} from '../read-on-my-own-third/passage-book';
import table from '../read-on-my-own-third/static-resource';

interface Lesson {
  pages: {
    style: WordStyle & { lineHeight: number };
    firstpage: { title?: string; text: string; italic: string[]; sound: Sounds };
    /** A numbered paragraph, or a list with a star before each line. */
    read: { text: string | string[]; position: Point; sound?: Sounds }[];
    boldWord: GlossaryEntry[];
  };
}

const FOOT = 520;
const NUMBER = { fontSize: '10px' };
const STAR = { fontSize: '20pt', fontWeight: 'bold' };

/** A passage of two pages tells rules, one after another. */
export default class BikeSafety extends PassageBook<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override readonly explanationSize = 24;
  protected override readonly crossAt = [84, 58] as const;
  protected override readonly closesOn = 'press';

  /** From then on the child can leave on every page. */
  private isFinished = false;

  protected async play(step: Step) {
    for (let isFirst = true; ; isFirst = false) {
      await step.screen((page) => this.showFirstPage(page, isFirst));
      await step.screen((pages) => this.showRules(pages, isFirst));
    }
  }

  private async showFirstPage(step: Step, isFirst: boolean) {
    const { style, firstpage } = this.data.pages;
    const { title, text, italic, sound } = firstpage;
    pauseOnly(step);
    step.sprite(0, 0, images.mainBg, { width: this.width, height: this.height });
    step.own(this.add.text(731, FOOT, '1', style));
    step.sprite(554, 225, images.texture);
    const bold = { fontSize: '25pt', fontWeight: 'bold', font: 'Century Gothic', fill: '#000' };
    if (title) step.own(this.add.text(595, 116, title, bold)).anchor.set(0.5);
    const { words } = write(step, text, { x: 445, y: 286 }, images.style);
    // Pieces may carry spaces around them, so they are trimmed before the comparison.
    for (const word of words)
      if (italic.includes(word.text.trim()))
        word.setStyle({ ...images.style, font: 'italic Century Gothic' });
    const next = this.createNext(step);
    // The words are orange just while the text is being read, and this happens on the first round
    // alone.
    if (isFirst) {
      await step.say([sounds.itstimetoread, sounds.thinkaboutthisquestion]);
      paint(words, ORANGE);
      await step.say(sound);
      paint(words, 'black');
    }
    const told = isFirst ? 'meanwhile' : 'onRequest';
    await this.turn(step, { say: sounds.clickheretoturnthepage, told, lit: [next.flash] }, [next]);
  }

  /** Until the child turns back. */
  private async showRules(step: Step, isFirst: boolean) {
    const { style, read } = this.data.pages;
    step.sprite(0, 0, images.nextPageBg, { width: this.width, height: this.height });
    step.own(this.add.text(50, FOOT, '2', { ...style, ...NUMBER }));
    step.own(this.add.text(731, FOOT, '3', { ...style, ...NUMBER }));
    step.sprite(440, 60, images.people);
    const words = this.glossaryWords(this.printRules(step));
    const [back, next] = [this.createBack(step), this.createNext(step)];
    if (isFirst) {
      pauseOnly(step);
      await this.read(step, [...this.introduce(words), ...read.map(({ sound }) => ({ say: sound }))]);
    }
    const told = isFirst ? 'meanwhile' : 'onRequest';
    const pressed = await this.turn(step, { ...this.howToTurn(next, back), told }, [back, next], words);
    // Back ends this screen, and the loop in `play` shows the first page again.
    if (pressed === back) return;
    next.sprite.visible = false;
    // Read before the flag is set: this is true just for the first time the end is reached, and
    // false on later rounds.
    const isEnd = !this.isFinished;
    this.isFinished = true;
    await this.end(step, back, words, isEnd);
  }

  /** Waits for a press on one of the buttons; who has finished the book can leave instead. */
  private turn(
    step: Step,
    told: Prompt,
    buttons: readonly PageButton[],
    words: readonly GlossaryWord[] = [],
  ): Promise<PageButton> {
    const turned = (turning: Step) => {
      turning.whenPressed(words, (word, press) => this.openCard(press, word));
      return this.turned(turning, buttons);
    };
    if (!this.isFinished) return ask(step, told, turned);
    // Leaving yields no button, so the first one fills the result; in `showRules` that is back,
    // which ends the screen.
    return step.first(turned, (leaving) => leave(leaving, told).then(() => buttons[0]));
  }

  private printRules(step: Step): WordPiece[] {
    const { style, read } = this.data.pages;
    const print = (text: string, x: number, y: number, look: TextStyle) =>
      step.own(this.add.text(x, y, text, look));
    // Only paragraphs are numbered; in the sample the list between the second and the third leaves
    // the count alone.
    let number = 0;
    return read.flatMap(({ text, position: { x, y } }) => {
      if (typeof text === 'string') {
        // The number is printed but not returned, and so are the stars below, so neither can
        // become a glossary word.
        print(`(${++number})`, x - 20, y, { ...style, ...NUMBER });
        return write(step, text, { x, y }, style).words;
      }
      let lines = 0;
      return text.flatMap((line) => {
        // Tops count printed lines, not items: with y = 200, line height 24 and items of 1, 2, 1
        // and 2 lines they are 200, 224, 272 and 296.
        const top = y + lines * style.lineHeight;
        lines += line.split('\n').length;
        print('*', x - 15, top, STAR);
        return write(step, line, { x, y: top }, style).words;
      });
    });
  }

  private glossaryWords(pieces: readonly WordPiece[]): GlossaryWord[] {
    return pieces.flatMap((sprite) => {
      // A piece needs both an entry and bold type, so the same word in plain type opens no card.
      // Of two entries with the same `letter` the later one counts.
      const entry = this.data.pages.boldWord.findLast(({ letter }) => letter === sprite.text.trim());
      return entry && sprite.fontWeight === 'bold' ? [{ sprite, entry }] : [];
    });
  }
}
