import type { DisplayObject, Group, Text, TextStyle } from '#stage';
import type { Courseware } from '../core/Courseware';
import { CommonRegex } from './CommonRegex';

type Colours = string | readonly [rest: string, lit: string];
type Done = () => unknown;

export interface CharStep {
  /** Milliseconds before the run is coloured. */
  time: number;
  /** Letters of the run. */
  step?: number;
  /** Colour of the run, and of what follows it. */
  color?: string;
  scolor?: string;
  sound?: string;
  before?(text: Text, index: number): unknown;
  after?(text: Text, index: number): unknown;
}

/** One text for each word and mark; `boldTextArr` holds the words that stood between "{{" and "}}". */
export type SplitSentence = Text[] & { boldTextArr: Text[] };

/** Lights texts while they are read aloud, and lays sentences out word by word. */
export abstract class TextUtil {
  abstract readonly game: Courseware;

  abstract waitByPromise(milliseconds?: number): Promise<void>;

  /** Lights the texts one after another, each for its time. Punctuation is skipped and takes no time. */
  async highlightWordForEach(
    texts: readonly Text[],
    times: readonly number[],
    colours: Colours,
    done?: Done,
    skipPunctuation = true,
  ): Promise<void> {
    const lit = skipPunctuation ? texts.filter(isReadAloud) : texts;
    const groups = lit.map((text) => [text]);
    await this.highlightSentenceForEach(groups, times, colours, done);
  }

  /** Lights groups of texts, one group after another. */
  async highlightSentenceForEach(
    groups: readonly (readonly Text[])[],
    times: readonly number[],
    colours: Colours,
    done?: Done,
  ): Promise<void> {
    for (const [i, group] of groups.entries()) {
      const [rest, lit] = typeof colours === 'string' ? [group[0]?.fill, colours] : colours;
      group.forEach((text) => (text.fill = lit));
      await this.waitByPromise(times[i]);
      group.forEach((text) => (text.fill = rest));
    }
    await done?.();
  }

  /** Colours one text run by run. The colours of the last run stay. */
  async highlightCharForEach(
    courseware: Courseware,
    text: Text,
    steps: readonly CharStep[],
    colour: string,
    step = 1,
    done?: Done,
  ): Promise<void> {
    let from = 0;
    for (const [index, run] of steps.entries()) {
      const after = run.scolor ?? text.fill;
      await run.before?.(text, index);
      await this.waitByPromise(run.time);
      text.clearColors();
      if (from > text.text.length) break;

      text.addColor(run.color ?? colour, from);
      from += run.step ?? step;
      text.addColor(after, from);
      if (run.sound) void courseware.playSoundPromise(run.sound);
      void run.after?.(text, index);
    }
    await done?.();
  }

  /** The words of each line. */
  splitSentenceToWordArr(text: string): string[][] {
    return text.split('\n').map((line) => line.split(' '));
  }

  /** Lays a text out, one object for each word and mark. "//word" and "{{word}}" are bold. */
  makeSplitSetence(
    text: string,
    position: { x: number; y: number },
    lineHeight: number,
    style: TextStyle,
    parent: DisplayObject = this.game.world,
  ): SplitSentence {
    const measure = this.game.add.text(0, 0, ' ', style);
    const blank = measure.width;
    measure.destroy();

    const texts: SplitSentence = Object.assign([], { boldTextArr: [] });
    for (const [row, words] of this.splitSentenceToWordArr(text).entries()) {
      let { x } = position;
      for (const piece of words.flatMap(cutAtPunctuation)) {
        const isMark = piece === '' || CommonRegex.textFilter.test(piece);
        const isBetweenBraces = piece.includes('{{');
        const fontWeight = isBetweenBraces || piece.includes('//') ? 'bold' : 'normal';
        const word = piece.replace(/\/\/|\{\{|\}\}/g, '');
        const y = position.y + row * lineHeight;
        const object = this.game.add.text(isMark ? x - blank : x, y, word, { ...style, fontWeight }, parent);
        x += object.width + (isMark ? 0 : blank);
        texts.push(object);
        if (isBetweenBraces) texts.boldTextArr.push(object);
      }
    }
    return texts;
  }

  /** Adds "1 /" and the number of pages; returns the text of the current page. */
  CreatePageSizeOnBottom(
    group: Group,
    total: number,
    position?: { x: number; y: number },
    { fontSize = '15pt', fill = '#000', font = 'Century Gothic', fontWeight = 'bold' }: TextStyle = {},
  ): Text {
    const style = { fontSize, fill, font, fontWeight };
    const current = this.game.add.text(0, 0, '1', style, group);
    const pages = this.game.add.text(0, 0, ` /${total}`, style, group);
    if (position) {
      current.position.set(position.x, position.y);
      pages.position.set(position.x + current.width, position.y);
      return current;
    }
    const y = this.game.height - current.height + 10;
    const x = (this.game.width - (current.width + pages.width)) / 2 + current.width / 2;
    for (const text of [current, pages]) text.anchor.set(0.5);
    current.position.set(x, y);
    pages.position.set(x + current.width / 2 + pages.width / 2 - 4, y);
    return current;
  }
}

/** Not punctuation alone. */
export const isReadAloud = ({ text }: Text): boolean =>
  !CommonRegex.textFilter.test(text.trim()) || CommonRegex.textFilterTime.test(text);

/** "cat." gives "cat" and "." An empty piece (two blanks in a row) stays one. */
function cutAtPunctuation(piece: string): string[] {
  const pieces = piece.split(CommonRegex.textFilter).filter(Boolean);
  return pieces.length > 0 ? pieces : [''];
}
