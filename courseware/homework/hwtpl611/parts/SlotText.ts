/*
 * Turns a text with underscores into lines with slots and edits what is typed into them. The
 * constructor deals the answers out to the blanks and makes their slots, which stay disabled until
 * `open`. A tap sets the cursor `#at`; typing, deleting and moving change the letters or the
 * cursor, and `#draw` then rebuilds the buttons from that state. `check` compares, colours and
 * counts the misses, and closes the text once everything is right.
 */
import { pagePanel, type Step, writeMarkup } from '#flow';

/** One slot for each letter, for each word, or for a whole answer. */
export type SlotKind = 'letter' | 'word' | 'answer';

interface Slot {
  answer: string;
  /** Which blank of the text it belongs to. */
  blank: number;
  /**
   * One entry per typed character, so an index here is also a position of the cursor.
   */
  letters: string[];
  /** Something else than blanks has been typed since it was empty. */
  isFilled: boolean;
  /** Was right at the last check. */
  isDone: boolean;
  colour: string;
  button: HTMLButtonElement;
  tip: HTMLElement;
}

/**
 * Used for the slots and for measuring, so that the widths fit what is drawn.
 */
const FONT = '28px "Century Gothic", sans-serif';
const COLOURS = { typed: '#000', wrong: 'rgba(0, 0, 0, 0.3)', right: 'rgb(104 177 224)', tip: '#ffa800' };
/**
 * Counts as white space when answers are compared, so it matches an ordinary space.
 */
const BLANK = '\u00a0';

/** A text whose blanks are typed into, at a cursor of its own. */
export class SlotText {
  readonly panel: HTMLElement;
  readonly #step: Step;
  /**
   * In the order of the text; the cursor and the labels go by this order.
   */
  readonly #slots: Slot[] = [];
  readonly #cursor = document.createElement('span');
  /** Before which letter of which slot the next one goes. */
  #at?: { slot: number; letter: number };
  #misses = 0;
  #isOpen = false;

  constructor(
    step: Step,
    place: { x: number; y: number; width: number; height: number },
    text: string,
    answers: readonly string[],
    private kind: SlotKind,
    /** `focused`: typing begins. `changed`: whether all slots are filled now. */
    private tells: { focused(): void; changed(areFilled: boolean): void },
  ) {
    this.#step = step;
    this.panel = pagePanel(step, place);
    Object.assign(this.panel.style, { padding: '2px 40px', font: FONT, lineHeight: '42px', color: '#000' });
    Object.assign(this.#cursor.style, {
      display: 'inline-block',
      width: '2px',
      height: '1em',
      margin: '0 -1px',
      background: '#2f6fe0',
      verticalAlign: 'middle',
    });
    this.#cursor.animate([{ opacity: 1 }, { opacity: 0 }], {
      duration: 1000,
      iterations: Infinity,
      easing: 'steps(2, jump-none)',
    });
    // Answers of nothing but spaces are dropped; the others are used up from the front, across the
    // lines.
    const left = answers.map((answer) => answer.trim()).filter(Boolean);
    let blank = 0;
    for (const content of text.split(/[\r\n]+/).filter(Boolean)) {
      const line = document.createElement('div');
      line.style.marginTop = '30px';
      writeMarkup(line, content);
      for (const piece of line.children) {
        const [first, ...rest] = (piece.textContent ?? '').split('_');
        // 'The _ is as _ as a car.' splits into 'The ', ' is as ' and ' as a car.'; each part
        // after the first is preceded by the next answer's slots. When no answers are left, the
        // underscore stays as text.
        const parts = rest.flatMap((after) => {
          const answer = left.shift();
          return answer ? [...this.#createBlank(answer, blank++), after] : [`_${after}`];
        });
        piece.replaceChildren(first, ...parts);
      }
      this.panel.append(line);
    }
  }

  /** The child may type. */
  open(): void {
    this.#isOpen = true;
    for (const { button } of this.#slots) button.disabled = false;
  }

  type(character: string): void {
    const slot = this.#current;
    if (!slot || !this.#at) return;
    slot.colour = COLOURS.typed;
    // A letter slot holds one character: if it is taken, the key changes nothing but the colour,
    // and the old letter has to be deleted first.
    if (this.kind !== 'letter' || slot.letters.length === 0) {
      slot.letters.splice(this.#at.letter++, 0, character);
      slot.isFilled ||= character !== BLANK;
      // The cursor stands behind the letter now, so one step on leads into the next slot, or
      // nowhere in the last one.
      if (this.kind === 'letter') this.#move(1);
      this.#tell();
    }
    this.#draw();
  }

  space(): void {
    this.type(BLANK);
  }

  backSpace(): void {
    const slot = this.#current;
    if (!slot || !this.#at) return;
    // Behind a letter, that letter goes. At the start of a slot nothing is deleted: the cursor
    // steps to the end of the slot before, provided it belongs to the same blank.
    if (this.#at.letter > 0) {
      slot.letters.splice(--this.#at.letter, 1);
      slot.colour = COLOURS.typed;
      slot.isFilled &&= slot.letters.length > 0;
    } else {
      if (this.#slots[this.#at.slot - 1]?.blank !== slot.blank) return;
      this.#goTo(this.#at.slot - 1);
    }
    this.#tell();
    this.#draw();
  }

  moveCursor(by: 1 | -1): void {
    this.#move(by);
    this.#draw();
  }

  /** On to the next slot. */
  enter(): void {
    // In the last slot the cursor just goes to the end.
    if (this.#at) this.#goTo(Math.min(this.#at.slot + 1, this.#slots.length - 1));
    this.#draw();
  }

  removeCursor(): void {
    this.#at = undefined;
    this.#draw();
  }

  /** Marks each slot. From the second miss on the answers are shown: one after another, then all of them. */
  check(): boolean {
    for (const slot of this.#slots) {
      // Both sides are evened out first, so typed Let's matches an answer with a curly apostrophe,
      // and extra spaces don't count.
      slot.isDone = plain(slot.letters.join('')) === plain(slot.answer);
      slot.colour = slot.isDone ? COLOURS.right : COLOURS.wrong;
    }
    const wrong = this.#slots.filter(({ isDone }) => !isDone);
    if (wrong.length) {
      // Tips are given for whole blanks: one wrong word shows the other words of its answer as
      // well. The set keeps a blank with several wrong slots from being shown repeatedly.
      const blanks = [...new Set(wrong.map(({ blank }) => blank))];
      // Not waited for, so the verdict is returned at once while the tips follow each other.
      if (this.#misses === 1) void this.#showTips(blanks);
      if (this.#misses > 1) for (const blank of blanks) this.#tipsOf(blank, true);
      this.#misses += 1;
    } else {
      // Solved: taps are ignored from here on, and tips that were left open disappear.
      this.#isOpen = false;
      for (const slot of this.#slots) {
        slot.colour = COLOURS.typed;
        slot.tip.hidden = true;
        slot.button.disabled = true;
      }
    }
    this.#draw();
    return !wrong.length;
  }

  get #current(): Slot | undefined {
    return this.#at && this.#slots[this.#at.slot];
  }

  #tell(): void {
    // Looks at the whole text, so one empty slot in any blank is enough to report false.
    this.tells.changed(this.#slots.every(({ isFilled }) => isFilled));
  }

  /**
   * Puts the cursor behind the last letter of the slot.
   */
  #goTo(slot: number): void {
    this.#at = { slot, letter: this.#slots[slot].letters.length };
  }

  /**
   * Within a slot the cursor may stand from 0 up to the number of letters. Beyond that it enters
   * the end of the slot before or the start of the one after, also across blanks; at either end of
   * the text it stays.
   */
  #move(by: 1 | -1): void {
    const slot = this.#current;
    if (!slot || !this.#at) return;
    const letter = this.#at.letter + by;
    if (letter >= 0 && letter <= slot.letters.length) this.#at.letter = letter;
    else if (by < 0 && this.#at.slot > 0) this.#goTo(this.#at.slot - 1);
    else if (by > 0 && this.#at.slot < this.#slots.length - 1)
      this.#at = { slot: this.#at.slot + 1, letter: 0 };
  }

  async #showTips(blanks: number[]): Promise<void> {
    for (const blank of blanks) {
      await this.#step.run(async (showing) => {
        this.#tipsOf(blank, true);
        // Tied to the end of the step, so the tip goes before the next blank is shown.
        showing.atEnd(() => this.#tipsOf(blank, false));
        const { tip } = this.#slots.find((slot) => slot.blank === blank)!;
        tip.scrollIntoView({ behavior: 'smooth', block: 'center' });
        await showing.wait(2000);
      });
    }
  }

  #tipsOf(blank: number, areShown: boolean): void {
    for (const slot of this.#slots) if (slot.blank === blank) slot.tip.hidden = !areShown;
  }

  /**
   * In a blank that is still empty, typing starts at its first slot wherever it is tapped. Slots
   * found right at the last check can't be entered.
   */
  #tap(slot: Slot, letter?: number): void {
    if (!this.#isOpen) return;
    const blank = this.#slots.filter(({ blank }) => blank === slot.blank);
    const chosen = blank.some(({ letters }) => letters.length) ? slot : blank[0];
    if (chosen.isDone) return;
    const isFirst = !this.#at;
    this.#goTo(this.#slots.indexOf(chosen));
    // Behind the tapped letter; a tap beside the letters leaves the cursor at the end.
    if (letter !== undefined && chosen === slot) this.#at!.letter = letter + 1;
    this.#draw();
    // Told only when there was no cursor before, so going from slot to slot doesn't raise the
    // layout again.
    if (isFirst) this.tells.focused();
  }

  #createBlank(answer: string, blank: number): HTMLElement[] {
    if (this.kind === 'answer') return [this.#createSlot(answer, blank)];
    if (this.kind === 'word') return answer.split(/\s+/).map((word) => this.#createSlot(word, blank));
    // A space in the answer becomes a gap and no slot: 'ice cream' gives eight slots.
    return [...answer].map((letter) => {
      if (letter.trim()) return this.#createSlot(letter, blank);
      const gap = document.createElement('span');
      gap.style.marginLeft = '16px';
      return gap;
    });
  }

  #createSlot(answer: string, blank: number): HTMLElement {
    const button = document.createElement('button');
    // Letter slots are equally wide; the others grow with their answer and leave half as much
    // again for typing.
    const width = this.kind === 'letter' ? widthOf('W') : 1.5 * widthOf(answer);
    Object.assign(button.style, {
      minWidth: `${Math.max(10, width)}px`,
      height: '34px',
      margin: '0 2px 0 4px',
      padding: '0',
      border: 'none',
      borderBottom: '2px solid #000',
      background: 'none',
      font: FONT,
      lineHeight: '30px',
      textAlign: this.kind === 'letter' ? 'center' : 'left',
      whiteSpace: 'pre',
      verticalAlign: 'middle',
      cursor: 'text',
    });
    button.disabled = true;
    const tip = document.createElement('span');
    Object.assign(tip.style, { color: COLOURS.tip, marginLeft: '4px' });
    tip.textContent = answer;
    tip.hidden = true;
    const slot: Slot = {
      answer,
      blank,
      letters: [],
      isFilled: false,
      isDone: false,
      colour: COLOURS.typed,
      button,
      tip,
    };
    this.#slots.push(slot);
    // Numbered from 1 through the whole text, as the slot has just been added.
    button.ariaLabel = `${this.#slots.length}`;
    button.addEventListener('click', ({ target }) => {
      // A drawn letter is an `i` element of its own, so the target tells which one was tapped; the
      // button itself gives -1.
      const letter = [...button.querySelectorAll('i')].indexOf(target as HTMLElement);
      this.#tap(slot, letter < 0 ? undefined : letter);
    });
    // Keeps a slot and its tip together on one line.
    const both = document.createElement('span');
    both.style.whiteSpace = 'nowrap';
    both.append(button, tip);
    return both;
  }

  #draw(): void {
    for (const { button, letters, colour } of this.#slots) {
      button.style.color = colour;
      const shown = letters.map((letter) => {
        const element = document.createElement('i');
        element.style.fontStyle = 'normal';
        element.textContent = letter;
        return element;
      });
      // Throws the cursor out too, so the children are just the letters when it is put back by
      // index below. Past the last letter, null appends it.
      button.replaceChildren(...shown);
    }
    const { button } = this.#current ?? {};
    if (button && this.#at) {
      button.insertBefore(this.#cursor, button.children[this.#at.letter] ?? null);
      button.scrollIntoView({ block: 'nearest' });
    }
  }
}

/** As answers are compared: a curly apostrophe can't be typed. */
const plain = (text: string): string => text.replace(/\s+/g, ' ').replace(/[’‘]/g, "'").trim();

const ruler = document.createElement('canvas').getContext('2d');
function widthOf(text: string): number {
  // An estimate where no canvas can be drawn on: 'cat' counts as 54 pixels.
  if (!ruler) return 18 * text.length;
  ruler.font = FONT;
  return ruler.measureText(text).width;
}
