/*
 * Runs a fixed course in which films alternate with screens where the child listens and clicks. It
 * goes from a yes-or-no question through the two key words, the signal words and a text read along
 * to the search for a problem and its solution, and ends with one problem that has several
 * solutions. Each part is awaited before the next begins, and each screen works on a step of its
 * own. The lesson brings texts, sounds and places, while the static table brings the fixed
 * pictures and prompts.
 */
import type { Text } from '#stage';
import {
  Activity,
  ask,
  film,
  fit,
  leave,
  type Media,
  openAll,
  otherLook,
  pauseOnly,
  readAlong,
  type Step,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { findAnswers, type Task } from './parts/findAnswers';
import table from './static-resource';

interface Signal {
  text: string;
  sound: string;
}

/** Places are parts of the stage, font sizes parts of its height. */
interface Placed {
  x: number;
  y: number;
  fontSize: number;
}

interface Lesson {
  problems: Signal[];
  solutions: Signal[];
  readArticle: {
    rightPic: { x: number; y: number; image: string };
    /**
     * Without a font size the word gets a fiftieth of the stage height, 12 at a height of 600.
     */
    rightWord: Omit<Placed, 'fontSize'> & { text: string; fontSize?: number };
    article: Placed & { text: string; splitTime: number[]; sound: string };
    /**
     * Despite its name this is no width but the text with its sentences and answers, handed whole
     * to findAnswers.
     */
    articleWidth: Task;
  };
  /**
   * Not a height either: the problem of the last screen with its solutions. If these are left out,
   * that screen ends once the problem has been spoken.
   */
  articleHeight: Placed & Signal & { solutions?: (Placed & Signal)[] };
}

const FONT = Constant.DEFAULT_FONT;
const BLACK = '#000';
const ORANGE = '#ff9900';
const INK = '#17304f';
const MIDDLE = { anchor: 0.5 };

/** What a problem and a solution are, how they are announced, and where they stand in a text. */
export default class WhatsTheProblem extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * The operator "in" asks whether the array has that index. With six sentences 3 and 4 pass,
   * while 6 or -1 fails, and so does one index used for both, since a sentence cannot be the
   * problem and its own solution here.
   */
  protected override canPlay() {
    const { sentenceArr, problemAnswer, solutionAnswer } = this.data.readArticle.articleWidth;
    return problemAnswer !== solutionAnswer && problemAnswer in sentenceArr && solutionAnswer in sentenceArr;
  }

  protected async play(step: Step) {
    const { articleWidth } = this.data.readArticle;
    // The background is drawn before the screen's own content, so that whatever show adds lies
    // over it.
    const screen = (show: (step: Step) => Promise<unknown>) =>
      step.screen((shown) => {
        this.createSprite(0, 0, table.background);
        return show(shown);
      });
    await film(step, table.introAnim.video);
    await screen((asked) => this.showYesNo(asked));
    await film(step, table.problemsIntroAnim.video);
    await screen((words) => this.showProblemAndSolution(words));
    await film(step, table.paragraphAnim.video);
    await screen((signals) => this.showSignalWords(signals));
    await film(step, table.frownAndSmileAnim.video);
    await screen((text) => this.readArticle(text));
    await screen((text) => findAnswers(text, articleWidth));
    await screen((boxes) => this.showSolutions(boxes));
    await film(step, table.outro.video);
    this.createSprite(0, 0, table.praise);
    await leave(step, { say: table.letsGo, flash: 'heard', remind: {} });
  }

  /** Whatever the child answers is right. */
  private async showYesNo(step: Step) {
    const buttons = [
      this.createSprite(80, 492, table.yesButton),
      this.createSprite(280, 492, table.noButton),
    ];
    this.createSprite(400, 250, table.largeFrown, MIDDLE);
    await ask(step, { say: table.selectYesOrNo, remind: {} }, (asking) => asking.pressed(buttons));
    this.playOneSound(table.actually.sound); // goes on into the film
  }

  /** Each word drops its face when it is clicked. */
  private async showProblemAndSolution(step: Step) {
    const { AProblemIsSomethingBad, clickProblem, ASolutionIsHowWeSolve, ClickSolution } = table;
    pauseOnly(step);
    this.createSprite(400, 300, table.smallBackground, MIDDLE);
    const problem = this.print('Problem', 212, 174, this.height / 18, 'bolder');
    await step.say([AProblemIsSomethingBad, clickProblem]);
    // The spoken lines before each question already end with the request to click, so the prompt
    // of the question itself is left to be told on request.
    const ready = { told: 'onRequest', remind: {} } as const;
    await ask(step, { say: table.clickOnTheWordProblem, ...ready }, (asking) => asking.pressed([problem]));
    await this.dropFace(step, 212, table.largeFrown, table.bounce1);

    const arrow = this.createSprite(400, 312, table.largeArrow, { anchor: 0.5, alpha: 0 });
    // The fades are not awaited: the word starts to appear 200 ms after the arrow, while the arrow
    // is still fading in, and the speech begins over both.
    void step.move(arrow, { alpha: 1 }, 1000);
    await step.wait(200);
    const solution = this.print('Solution', 588, 174, this.height / 18, 'bolder');
    solution.alpha = 0;
    void step.move(solution, { alpha: 1 }, 1000);
    await step.say([ASolutionIsHowWeSolve, ClickSolution]);
    await ask(step, { say: table.clickOnTheWordSolution, ...ready }, (asking) => asking.pressed([solution]));
    await this.dropFace(step, 588, table.largeSmile, table.bounce2);
  }

  /** It bounces twice. */
  private async dropFace(step: Step, x: number, look: { image: string }, sound: { sound: string }) {
    // The anchor is the middle of the lower edge, so at y 0 the face is just above the stage. On a
    // stage 600 high, a face of height 100 lands with its lower edge at 362, rises to 312, lands,
    // rises to 337 and lands again. Its middle then rests at 312, and the five moves take 2000 ms.
    const face = this.createSprite(x, 0, look, { anchor: [0.5, 1] });
    const height = 0.52 * this.height;
    const floor = height + face.height / 2;
    const ways = [
      [floor, 1000],
      [height, 300],
      [floor, 300],
      [height + face.height / 4, 200],
      [floor, 200],
    ];
    const dropping = async () => {
      for (const [y, ms] of ways) await step.move(face, { y }, ms);
    };
    // Sound and fall start together, and the longer of the two decides when the closing half
    // second begins.
    await Promise.all([step.say(sound), dropping()]);
    await step.wait(500);
  }

  private async showSignalWords(step: Step) {
    const { problems, solutions } = this.data;
    pauseOnly(step);
    this.createSprite(400, 136.2, table.smallProblemBox, MIDDLE);
    const size = this.height / 24;
    this.print('Problem and Solution', 400, 102, size);
    this.print('signal words and phrases', 400, 130, size);
    // The side gives the start of a column: -1 puts it up and to the left by 400 and 300, 1 down
    // and to the right by as much. The sprites inside already have their final places, so moving
    // the group to 0, 0 brings them home together.
    const columns = [
      { side: -1, x: 0, head: table.largeFrown, look: table.redBox, signals: problems },
      { side: 1, x: 400, head: table.largeSmile, look: table.greenBox, signals: solutions },
    ].map(({ side, x, head, look, signals }) => {
      const column = step.own(this.add.group());
      column.position.set(400 * side, 300 * side);
      column.add(this.createSprite(104 + x, 408, head, MIDDLE));
      const boxes = signals.map((signal, i) => {
        // The boxes stand at y 330, 408 and 486. The second is set 20 further right, level with
        // the face beside it.
        const sprite = this.createSprite(x + (i === 1 ? 296 : 276), 330 + 78 * i, look, MIDDLE);
        return { ...signal, sprite: column.add(sprite) };
      });
      return { column, boxes };
    });
    await step.say(table.SometimesAuthorUsesSignal);
    // Not awaited, so that the columns slide in while the hints are spoken.
    for (const { column } of columns) void step.move(column, { x: 0, y: 0 }, 1500);
    await step.say([table.SignalWordsCanBeHints, table.ClickOnTheIcons]);
    await openAll(step, {
      items: columns.flatMap(({ boxes }) => boxes),
      ask: () => ({ say: table.ClickOnTheIcons2, told: 'onRequest' }),
      show: ({ sprite, text, sound }, showing) => {
        const style = { font: FONT, fontSize: this.height / 28, fill: INK, fontWeight: 'bold' };
        // The text is a child of the box, whose anchor is its middle, so 0, 0 with a centred
        // anchor puts the word in the centre.
        fit(this.add.text(0, 0, text, style, sprite), 170, 50).anchor.set(0.5);
        return showing.say(sound);
      },
    });
    await step.say(table.AnAuthorMayNot);
  }

  private async readArticle(step: Step) {
    const { rightPic, rightWord, article } = this.data.readArticle;
    pauseOnly(step);
    this.createSprite(400, 300, table.largeTextBackground, MIDDLE);
    this.createSprite(rightPic.x * this.width, rightPic.y * this.height, rightPic.image);
    const label = { font: FONT, fontSize: (rightWord.fontSize ?? 1 / 50) * this.height, fill: BLACK };
    this.add.text(rightWord.x * this.width, rightWord.y * this.height, rightWord.text, label);
    const { sentences } = write(step, article.text, this.placeOf(article), this.styleOf(article));
    await step.say(table.LetsTryItReadAlong);
    // The times belong to the sentences by position, so splitTime must keep the order of the text
    // and have one entry for each sentence.
    const { splitTime: times, sound } = article;
    await readAlong(step, { units: sentences, times, sound, colours: [BLACK, ORANGE] });
  }

  /** One problem with several solutions. */
  private async showSolutions(step: Step) {
    const { solutions = [], sound, text, ...placed } = this.data.articleHeight;
    pauseOnly(step);
    this.createSprite(400, 300, table.arrow, MIDDLE);
    const problem = this.createSprite(200, 300, table.largeProblemBox, MIDDLE);
    this.createSprite(600, 300, table.largeSolutionBox, MIDDLE);
    this.print('Problem', 200, 110, this.height / 22, 'bold', INK);
    this.print('Solution', 600, 110, this.height / 22, 'bold', INK);
    const bold = { fontWeight: 'bold' };
    write(step, text, this.placeOf(placed), { ...this.styleOf(placed), ...bold });
    // The faces stand at y 204, 294 and 384. At a stage height of 600 the sample's texts begin at
    // 219, 309 and 399, so the places in a lesson have to follow this spacing of 90.
    const faces = solutions.map((solution, i) => ({
      ...solution,
      sprite: this.createSprite(456, 204 + 90 * i, table.tinySmile),
    }));
    await step.say([table.SometimesAnAuthor, table.ClickTheIconsToSee]);
    await step.say(sound, { lit: [otherLook(problem, table.largeProblemBoxHi)] });
    const down = (face: (typeof faces)[number], press: Step) =>
      press.light(otherLook(face.sprite, table.tinySmileDown));
    // Holds the faces not yet clicked. A clicked one is taken out before its text is shown, so
    // each solution opens once, in whatever order the child likes.
    const left = new Set(faces);
    while (left.size) {
      const asked = { say: table['78_ClickOnTheSolution'], told: 'onRequest' } as const;
      const face = await ask(step, asked, (asking) =>
        asking.pressed([...left], { on: 'release', held: down }),
      );
      left.delete(face);
      const { x, y } = this.placeOf(face);
      // The text may reach as far as x 765: one that starts at 528 has 237 left.
      fit(this.add.text(x, y, face.text, { ...this.styleOf(face), ...bold }), 765 - x);
      await step.say(face.sound);
    }
  }

  /**
   * On a stage of 800 by 600, 0.08 and 0.38 become 64 and 228.
   */
  private placeOf({ x, y }: { x: number; y: number }) {
    return { x: x * this.width, y: y * this.height };
  }

  private styleOf({ fontSize }: { fontSize: number }) {
    return { font: FONT, fontSize: fontSize * this.height, fill: BLACK };
  }

  /** Its top and its middle from left to right. */
  private print(
    text: string,
    x: number,
    y: number,
    fontSize: number,
    fontWeight = 'normal',
    fill = BLACK,
  ): Text {
    const written = this.add.text(x, y, text, { font: FONT, fontSize, fontWeight, fill });
    written.anchor.set(0.5, 0);
    return written;
  }
}
