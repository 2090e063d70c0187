/*
 * Has the child find the sentence that states a problem and then the one that states its solution,
 * and drag the card of each into its box. findAnswers sets up the stage and runs Search.find twice
 * with one Search, so the second round knows what the first has found. In find, each try goes
 * through #choose, which waits for a pressed sentence, and #openCard, which waits until its card
 * is dropped or closed. Colours carry the state of the text: black is open, orange is meant now,
 * grey is found.
 */
import type { Sprite } from '#stage';
import {
  ask,
  dropped,
  film,
  fit,
  type Lit,
  otherLook,
  paint,
  pauseOnly,
  type Prompt,
  prompt,
  question,
  readAlong,
  type Sounds,
  type Step,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../static-resource';

/** A text that tells of a problem and its solution. Place and font size are parts of the stage. */
export interface Task {
  text: string;
  x: number;
  y: number;
  fontSize: number;
  /** Milliseconds for each sentence. */
  splitTime: number[];
  sound: string;
  /** What the card of each sentence says. */
  sentenceArr: string[];
  /** Numbers of sentences. */
  problemAnswer: number;
  /**
   * Counts from 0 like problemAnswer, since both are indexes into the sentences and into
   * sentenceArr. The two must differ, because a found sentence is not offered in the second round.
   */
  solutionAnswer: number;
}

const BLACK = '#000';
const ORANGE = '#ff8800';
const GREY = '#999';
/** Of a text in a box, below the box's middle. */
const LOWER = 16.8;
const FONT = Constant.DEFAULT_FONT;
const MIDDLE = { anchor: 0.5 };

const problem = {
  look: table.problemBox,
  litLook: table.problemBoxHi,
  x: 200,
  name: 'Problem',
  ask: table.SelectSentenceStatesProblem,
  tryAgain: table.TryAgainLookForSentenceProblem,
  actually: table.ActuallyThisIsProblem,
  take: table.SelectThisAnswerAndDrag,
  film: table.frown3,
};
/**
 * Taken from problem, so solution has to supply the same fields and find can treat both alike.
 */
type Sought = typeof problem;
const solution: Sought = {
  look: table.solutionBox,
  litLook: table.solutionBoxHi,
  x: 600,
  name: 'Solution',
  ask: table.SelectSentenceClearlyStatesSolution,
  tryAgain: table.TryAgainLookForSolution,
  actually: table.ActuallyThisIsSolution,
  take: table['51_SelectThisAnswerAndDrag'],
  film: table.smile2,
};

/** The card of a sentence, dropped on the box. */
interface Drop {
  sentence: number;
  card: Sprite;
}

/** The card of the sentence with the problem is dragged into its box, then that of the solution. */
export async function findAnswers(step: Step, task: Task): Promise<void> {
  const { game } = step;
  pauseOnly(step);
  game.createSprite(400, 180, table.smallTextBackground, MIDDLE);
  game.createSprite(400, 450, table.arrow, MIDDLE);
  const [problemBox, solutionBox] = [problem, solution].map(({ x, look, name }) => {
    const box = game.createSprite(x, 450, look, MIDDLE);
    const style = { font: FONT, fontSize: 26, fontWeight: 'bold', fill: '#17304f' };
    // The box is the parent, so this is 70 above the middle of the box and not a place on the
    // stage.
    game.add.text(0, -70, name, style, box).anchor.set(0.5);
    return box;
  });
  // Made after the background, so that the text lies above it.
  const search = new Search(step, task);

  await step.say(table.DidYouFindTheProblem);
  await prompt(step, { say: [problem.ask, table.IfReadClickHere], lit: search.listenLit });
  await step.run((turn) => search.find(turn, problem, task.problemAnswer, problemBox));
  await step.say([table.GreatNowLetsLookSolution, solution.ask]);
  await step.run((turn) => search.find(turn, solution, task.solutionAnswer, solutionBox));
  // Neither wait is awaited, so both count from the start of the closing speech: the problem
  // lights up after 500 ms, the solution one second later.
  void step.wait(500).then(() => problemBox.loadTexture(problem.litLook.image));
  void step.wait(1500).then(() => solutionBox.loadTexture(solution.litLook.image));
  await step.say(table.YouFound);
}

/** The text, of which each sentence opens its card. */
class Search {
  /** Shows which speaker is meant. */
  readonly listenLit: readonly Lit[];
  readonly #game;
  readonly #task: Task;
  /**
   * The word pieces of each sentence, in the order of the text. #choose recognises a sentence by
   * its very array, so these must not be copied.
   */
  readonly #sentences;
  readonly #listen: Sprite;
  /**
   * Sentences already in a box. They are left out of the choice and stay grey.
   */
  readonly #found: number[] = [];
  /**
   * Shared by both rounds, so the longer explanation of a card is given only once.
   */
  #hasSeenCard = false;

  constructor(step: Step, task: Task) {
    const { game } = step;
    this.#game = game;
    this.#task = task;
    this.#listen = game.createSprite(712, 294, table.listenButton, MIDDLE);
    const looks = [table.listenButton.image, table.listenButtonHi.image];
    const flash = new TextureFlasher(game, this.#listen, looks, { duration: 350 });
    this.listenLit = [{ with: table.IfReadClickHere }, flash];
    // Turns parts into pixels: an x of 0.25 on a stage 800 wide gives 200.
    const place = { x: task.x * game.width, y: task.y * game.height };
    const style = { font: FONT, fontSize: task.fontSize * game.height, fill: BLACK };
    this.#sentences = write(step, task.text, place, style).sentences;
  }

  async find(turn: Step, sought: Sought, right: number, box: Sprite): Promise<void> {
    const sentences = this.#sentences;
    const { answer } = await question<Drop>(turn, {
      ask: () => undefined,
      // The first two tries are free. After two misses only the right sentence can be pressed and
      // its card can't be closed, so the third try has to be right.
      answer: (_, misses) => this.#choose(turn, sought, box, misses > 1 ? sentences[right] : undefined),
      isRight: ({ sentence }) => sentence === right,
      wrong: [
        async ({ sentence, card }, judged) => {
          await judged.say([table.incorrectSfx, sought.tryAgain]);
          card.destroy();
          paint(sentences[sentence], BLACK);
        },
        async ({ sentence, card }, judged) => {
          paint(sentences[sentence], BLACK);
          await judged.say(table.incorrectSfx);
          card.destroy();
          // Lit before the speech, which speaks of this very sentence.
          paint(sentences[right], ORANGE);
          await judged.say([sought.actually, sought.take]);
        },
      ],
    });

    answer.card.destroy();
    this.#game.playOneSound(table.correctSfx.sound);
    // Must happen before the next round starts, as #choose reads the list to leave this sentence
    // out.
    this.#found.push(right);
    paint(sentences[right], GREY);
    // The box is anchored in its middle, and the film is placed by the corner that getBounds
    // gives.
    const { x, y, width, height } = box.getBounds();
    await film(turn, { video: sought.film.video, x, y, width, height });
    this.#writeShort(right, box, LOWER);
  }

  /** Cards are opened until one lies on the box. Once the right sentence is `shown`, only that can be pressed. */
  async #choose(turn: Step, sought: Sought, box: Sprite, shown?: WordPiece[]): Promise<Drop> {
    const others = this.#sentences.filter((_, sentence) => !this.#found.includes(sentence));
    // The speaker joins as a group with one member, so that a press gives back a group whether it
    // was a sentence or the speaker.
    const open = shown ? [shown] : [...others, [this.#listen]];
    const told: Prompt = shown
      ? { say: sought.take, told: 'onRequest', remind: {} }
      : { say: [sought.ask, table.IfReadClickHere], told: 'onRequest', lit: this.listenLit };
    // Listening and closing a card both lead back to the choice. Neither counts as a miss, because
    // no answer is returned.
    for (;;) {
      const pressed = await ask(turn, told, (choosing) => choosing.pressed(open));
      const sentence = this.#sentences.findIndex((words) => words === pressed);
      // The speaker's group is not among the sentences, so findIndex gives -1 for it.
      if (sentence < 0) {
        await turn.run((hearing) => this.#hear(hearing));
        continue;
      }
      paint(this.#sentences[sentence], ORANGE);
      const card = await this.#openCard(turn, sentence, box, shown && sought.take);
      if (card) return { sentence, card };
      paint(this.#sentences[sentence], BLACK);
    }
  }

  /** Gives the card once it lies on the box, nothing when it was closed. With `take` it can't be closed. */
  async #openCard(turn: Step, sentence: number, box: Sprite, take?: Sounds): Promise<Sprite | undefined> {
    // Belongs to the turn and not to the prompt below, because a dropped card must still lie there
    // while find judges it.
    const card = turn.sprite(400, 180, table.popup, MIDDLE);
    this.#writeShort(sentence, card, 0);
    const { width, height } = card;
    // A child of the card, so it moves along when the card is dragged. Measured from the middle,
    // this is the upper right corner.
    const close = card.addChild(this.#game.createSprite(width / 2, -height / 2, table.exitButton, MIDDLE));
    close.visible = !take;
    this.#game.playOneSound(table.popupIn.sound);
    const told: Prompt = { say: take ?? table.IfAnswerDragToBox, told: 'onRequest' };
    const isTaken = await ask(turn, told, (asking) => {
      // Not awaited, so the card can be dragged or closed while the explanation is still heard.
      if (!this.#hasSeenCard) void asking.say(table.IsAnswerIfSoIfNot);
      this.#hasSeenCard = true;
      return asking.first(
        async (dragging) => {
          await dropped(dragging, { items: [card], targets: [box], hold: 'grasped' });
          return true;
        },
        async (closing) => {
          // With an empty list there is nothing to press, which leaves the drop as the only way
          // out.
          await closing.pressed(take ? [] : [close]);
          return false;
        },
      );
    });
    if (!isTaken) {
      this.#game.playOneSound(table.popupOut.sound);
      card.destroy();
      return undefined;
    }
    close.visible = false;
    // Wherever it was let go, the card settles at the height at which the short text is written
    // later.
    card.position.set(box.x, box.y + LOWER);
    pauseOnly(turn);
    await turn.wait(500);
    return card;
  }

  async #hear(reading: Step): Promise<void> {
    pauseOnly(reading);
    reading.light(otherLook(this.#listen, table.listenButtonDown));
    const { splitTime: times, sound } = this.#task;
    await readAlong(reading, { units: this.#sentences, times, sound, colours: [BLACK, ORANGE] });
    // The reading paints all sentences black and orange, so the found ones need their grey back.
    for (const sentence of this.#found) paint(this.#sentences[sentence], GREY);
  }

  /** What a sentence tells, on its card or in a box. */
  #writeShort(sentence: number, parent: Sprite, y: number): void {
    const style = { font: FONT, fontSize: this.#game.height / 28, fill: BLACK, align: 'center' } as const;
    // A sentence without an entry in sentenceArr gets an empty card, not the word undefined.
    const text = this.#game.add.text(0, y, this.#task.sentenceArr[sentence] ?? '', style, parent);
    // Fits the text into its parent less 40 in width and 50 in height, which on a card leaves at
    // least 20 at each side and 25 above and below.
    fit(text, parent.width - 40, parent.height - 50).anchor.set(0.5);
  }
}
