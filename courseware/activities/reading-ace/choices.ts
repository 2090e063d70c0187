/*
 * Shows a shuffled list of answers with a box before each, and keeps the chosen ones in a set. A
 * press changes the set and the state of the choice; judging reads the set, and marking turns it
 * into right and wrong states. Those states then decide what can be pressed when the task is
 * opened again, so the list of open choices is drawn up at each opening. After a miss, right
 * answers of a question with several stay in the set, and the child only has to find the others.
 */
import type { Graphics, Sprite, Text } from '#stage';
import { shuffled, type Sounds, type Step } from '#flow';
import { tell } from '#flow/awaited';
import table from './static-resource';
import type { Question, Task, Verdict } from './task';

type State = 'plain' | 'ticked' | 'right' | 'wrong' | 'out';

interface Choice {
  isRight: boolean;
  state: State;
  /** Its box and its text: both take presses. */
  parts: [box: Sprite, text: Text];
  /** Lies over the box of a right answer that is shown. */
  shown?: Graphics;
}

const { checkBox, checkRadio, rightCheck, wrongCheck, rightRadio, wrongRadio, colors } = table;
const LOOKS: Record<'one' | 'several', Record<State, string>> = {
  one: {
    plain: checkRadio.images[0],
    ticked: checkRadio.images[1],
    out: checkRadio.images[2],
    right: rightRadio.image,
    wrong: wrongRadio.image,
  },
  several: {
    plain: checkBox.images[0],
    ticked: checkBox.images[1],
    out: checkBox.images[2],
    right: rightCheck.images[1],
    wrong: wrongCheck.images[1],
  },
};
const ORANGE = 0xfd620a;

/** One or several answers of a list. */
export class Choices implements Task {
  readonly #step: Step;
  readonly #question: Question;
  readonly #choices: Choice[];
  readonly #answer = new Set<Choice>();
  /** The right answers are shown, and only they can be chosen. */
  #isRevealed = false;
  /**
   * One spoken tip per question, given instead of a miss.
   */
  #hasTip: boolean;
  /**
   * How many right answers the last check found, for the advice and the words of the reveal. It
   * stays 0 for a question with one answer.
   */
  #rightCount = 0;

  /** `memory` lasts from question to question: once everything was ticked, the child hears that this is no answer. */
  constructor(
    step: Step,
    question: Question,
    readonly memory: { isAllTicked: boolean },
  ) {
    this.#step = step;
    this.#question = question;
    this.#hasTip = this.#takesSeveral;
    let y = question.optionY;
    this.#choices = shuffled(question.options).map(({ words, isRight = false }) => {
      const text = step.own(step.game.add.text(460, y, words, { fontSize: '15pt', fill: colors.normal }));
      const box = step.sprite(425, y - 3, this.#looks.plain);
      // Texts may have several lines, so the next one starts 5 below the end of this one.
      y = text.y + text.height + 5;
      return { isRight, state: 'plain', parts: [box, text] };
    });
  }

  get #takesSeveral(): boolean {
    return this.#question.type === 2;
  }

  get #looks() {
    return LOOKS[this.#takesSeveral ? 'several' : 'one'];
  }

  get isEmpty(): boolean {
    return !this.#answer.size;
  }

  open(answering: Step): void {
    const right = this.#choices.filter(({ isRight }) => isRight);
    // With the parts of a choice this asks whether pressing it is a right step, without them
    // whether the answer is complete and exact.
    const isRight = (parts?: unknown) =>
      parts
        ? right.some((choice) => choice.parts === parts && !this.#answer.has(choice))
        : right.length === this.#answer.size && right.every((choice) => this.#answer.has(choice));
    tell(answering, { isRight });
    // Choices marked right, wrong or out take no presses. After the reveal a choice also needs the
    // orange box.
    const open = this.#choices.filter(
      ({ state, shown }) => (state === 'plain' || state === 'ticked') && (shown || !this.#isRevealed),
    );
    answering.whenPressed(
      open.map(({ parts }) => parts),
      (pressed) => {
        const choice = open.find(({ parts }) => parts === pressed);
        if (choice) this.#toggle(choice);
      },
    );
  }

  #toggle(choice: Choice): void {
    const isOn = choice.state === 'plain';
    if (isOn && !this.#takesSeveral) {
      // A wrong answer from the first pass is still in the set but has the state out, so it stays
      // grey and just leaves the set.
      for (const other of this.#answer) if (other.state === 'ticked') this.#show(other, 'plain');
      this.#answer.clear();
    }
    if (isOn) this.#answer.add(choice);
    else this.#answer.delete(choice);
    this.#show(choice, isOn ? 'ticked' : 'plain');
  }

  judge(isSecondPass: boolean): Verdict {
    const ticked = [...this.#answer];
    const right = ticked.filter(({ isRight }) => isRight).length;
    const wanted = this.#choices.filter(({ isRight }) => isRight).length;
    if (!this.#takesSeveral) return right ? 'right' : 'miss';
    if (right === wanted && ticked.length === wanted) return 'right';

    const isAll = ticked.length === this.#choices.length;
    // Ticking everything finds nothing, so it earns no advice about missing answers.
    this.#rightCount = isAll ? 0 : right;
    // The second time, everything is cleared and no miss is counted, so the child keeps its first
    // pass.
    if (isAll && this.memory.isAllTicked) {
      this.#answer.clear();
      for (const choice of this.#choices) this.#show(choice, 'plain');
      return { say: table.tryDiffent };
    }
    if (isAll) this.memory.isAllTicked = true;
    // With two right answers, milk and salt are a miss at once, because the number is right. Milk
    // alone goes on to the tip if this is the first pass.
    if (isSecondPass || (ticked.length === wanted && !isAll)) return 'miss';
    if (this.#hasTip) {
      this.#hasTip = false;
      return { say: this.#question.fisrtWrongTips?.sounds };
    }
    this.memory.isAllTicked = true;
    return 'miss';
  }

  mark(): void {
    for (const choice of this.#answer) this.#show(choice, choice.isRight ? 'right' : 'wrong');
  }

  get advice(): Sounds {
    const wanted = this.#choices.filter(({ isRight }) => isRight).length;
    return this.#rightCount && this.#rightCount < wanted ? table.haveNotChooseAll : undefined;
  }

  /** A single wrong answer still counts until another one is chosen. */
  clear(): void {
    // A copy is walked through, because the loop deletes from the set.
    for (const choice of [...this.#answer]) {
      if (choice.state !== 'wrong') continue;
      this.#show(choice, 'out');
      if (this.#takesSeveral) this.#answer.delete(choice);
    }
  }

  reveal(): Sounds {
    this.#isRevealed = true;
    for (const choice of this.#choices) {
      const { state, isRight, parts } = choice;
      // Found answers stay ticked and in the set, so the child adds just the missing ones.
      if (state === 'right') continue;
      this.#answer.delete(choice);
      if (isRight && !choice.shown) {
        const [{ x, y, width, height }] = parts;
        const shown = this.#step.own(this.#step.game.add.graphics()).beginFill(ORANGE, 0.6);
        choice.shown = shown.drawRect(x, y, width, height);
      }
      // Comes after the orange box is made, because the text colour depends on it.
      this.#show(choice, 'plain');
    }
    return this.#takesSeveral && !this.#rightCount ? table.theseAreCorrect : table.choseThisAnswer;
  }

  #show(choice: Choice, state: State): void {
    const [box, text] = choice.parts;
    choice.state = state;
    box.loadTexture(this.#looks[state]);
    // Once chosen and marked right, the answer loses its orange box, and with it the orange text
    // below.
    if (choice.shown && state === 'right') {
      choice.shown.destroy();
      choice.shown = undefined;
    }
    text.fill = state === 'out' ? colors.gray : choice.shown ? colors.orange : colors.normal;
  }
}
