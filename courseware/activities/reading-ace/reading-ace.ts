/*
 * Plays the opening films, then shows the text on the left and the questions one after another on
 * the right. For each question a task object holds the answer: the loop opens it, waits for the
 * check button, and asks it for a verdict. A right answer ends the loop, a spoken verdict lets the
 * child go on in the same pass, and a miss leads to the marks. The first miss clears what was
 * wrong and starts the second pass; a later one shows the solution, and the loop goes on until the
 * child has given it.
 */
import type { Group, Sprite } from '#stage';
import {
  Activity,
  film,
  leave,
  type Media,
  offer,
  otherLook,
  pauseOnly,
  playOnce,
  prompt,
  type Sounds,
  type Step,
  write,
} from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { CardOrder } from './card-order';
import { Choices } from './choices';
import { ScrollBar } from './scroll-bar';
import table from './static-resource';
import type { Question, Task } from './task';

interface Lesson {
  /** Paragraphs with their own line breaks. */
  article: { words: string }[];
  questions: Question[];
}

/** What the child hears before it answers, and what the voice button repeats. */
interface Told {
  before: Sounds;
  say: Sounds;
  /** The answer counts when it was heard. */
  isFirst?: boolean;
}

const GROUND = 0xd3e9f0;
/** The notice about a missing order closes by itself. */
const NOTICE = 25_000;
const [open, pressed] = table.checkBtn.images;

/** The child reads a text and answers questions on it, with a second try for each. */
export default class ReadingAce extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [table.beginVideos.video],
    cutOuts: [table.silImage.json],
  });

  /** Both last through the lesson. */
  private readonly memory = { isAllTicked: false };
  /**
   * Set by the first miss in a question with several answers; until then each first miss explains
   * the marks.
   */
  private areMarksExplained = false;

  protected override canPlay() {
    const { questions } = this.data;
    // An order needs at least two cards, the other types at least one right answer. Otherwise a
    // question could not be answered, and its loop would never end.
    const hasAnswer = ({ type, options }: Question) =>
      type === 3 ? options.length > 1 : options.some(({ isRight }) => isRight);
    return questions.length > 0 && questions.every(hasAnswer);
  }

  protected async play(step: Step) {
    for (const video of table.beginVideos.video) await film(step, video);
    await step.screen((page) => this.showPage(page));
  }

  private async showPage(step: Step) {
    const { article, questions } = this.data;
    pauseOnly(step);
    step.own(this.add.graphics()).beginFill(GROUND).drawRect(0, 0, this.width, this.height);
    const [left, right] = table.panel.images;
    step.sprite(27, 36, left);
    step.sprite(405, 36, right);
    const text = step.own(this.add.group());
    let bottom = 22;
    for (const { words } of article) {
      const style = { fontSize: '15pt', lineSpacing: -3 };
      // Each paragraph starts 30 below the one before, the first at 52. The last bottom tells the
      // scroll bar how far the text goes.
      const paragraph = this.add.text(40, bottom + 30, words, style, text);
      bottom = paragraph.y + paragraph.height;
    }
    const passage = new ScrollBar(step, text, { x: 35, width: 315, bottom, barX: 352 });
    for (const [i, question] of questions.entries()) {
      // The text keeps its place while a question is open and goes back to the top for the next
      // one.
      passage.toTop();
      await step.run((asking) => this.ask(asking, question, i === 0));
    }
    step.sprite(591, 275, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, told: 'meanwhile', flash: 'heard', remind: {} });
  }

  private async ask(step: Step, question: Question, isOpening: boolean) {
    const { tipAnswerCheck: say, beginQuestion, clickMoveOn, rereadAndTryAgain } = table;
    const panel = step.own(this.add.group());
    write(step, question.words, { x: 425, y: 52 }, { fontSize: '15pt', lineHeight: 25 }, panel);
    const hint = panel.add(this.createSprite(710, 50, table.tipBtn));
    // The card order scrolls this panel, so the question and the hint button move with the cards.
    const task = this.createTask(step, question, panel);
    const check = step.sprite(400, 525, open, { anchor: [0.5, 0] });
    check.scale.set(0.4);

    let told: Told = { before: isOpening ? beginQuestion.sounds : say, say };
    let isSecond = false;
    for (;;) {
      await step.run((answering) => this.answered(answering, { question, task, check, hint }, told));
      const verdict = task.judge(isSecond);
      if (verdict === 'right') break;
      if (verdict !== 'miss') {
        // Neither isSecond nor the marks change here: the child just hears the words and answers
        // again.
        told = { before: verdict.say, say };
        continue;
      }
      pauseOnly(step);
      // Hidden while the marks are explained; it comes back when answering opens again.
      check.visible = false;
      task.mark();
      if (isSecond) {
        await step.say(table.notQuiteCorrectStill);
        // This can happen more than once, as isSecond stays true and every further miss comes here
        // again.
        told = { before: undefined, say: task.reveal(), isFirst: true };
      } else {
        await step.say([...(question.type === 3 ? [table.incorrect] : []), table.notQuiteCorrect]);
        // Read before the flag is set, or the miss that sets it would go without its explanation.
        const marks = this.areMarksExplained ? undefined : table.explainMarks;
        this.areMarksExplained ||= question.type === 2;
        // Advice may be one sound, a list or nothing; flat makes one list of it.
        await step.say([marks, ...[task.advice].flat()]);
        await offer(step, { say: clickMoveOn, told: 'meanwhile', remind: {} }, ['next']);
        // After the arrow was pressed, so that the child can look at the marks for as long as it
        // likes.
        task.clear();
        isSecond = true;
        told = { before: rereadAndTryAgain, say };
      }
    }
    pauseOnly(step);
    task.mark();
    hint.loadTexture(table.rightCheck.images[0]);
    await step.say(table.correct);
    await (isSecond ? step.say(table.goodJob) : this.celebrate(step));
  }

  private createTask(step: Step, question: Question, panel: Group): Task {
    // The shared memory goes to every question of this kind, so ticking everything is remembered
    // in the next one.
    if (question.type !== 3) return new Choices(step, question, this.memory);
    return new CardOrder(step, question, panel);
  }

  /** Until there is something to judge. */
  private async answered(
    step: Step,
    { question, task, check, hint }: { question: Question; task: Task; check: Sprite; hint: Sprite },
    { before, say, isFirst }: Told,
  ) {
    const hear = async (sounds: Sounds) => {
      // The voice button works while the sounds still run; the reminder is added after them.
      void prompt(step, { say, told: 'onRequest' });
      await step.say(sounds);
      void prompt(step, { say, told: 'onRequest', remind: {} });
    };
    task.open(step);
    // After the reveal the check button waits until the words were heard. Otherwise they run
    // alongside, and the child may answer at once.
    if (isFirst) await prompt(step, { say, remind: {} });
    else void hear(before);
    check.visible = true;
    step.whenPressed([hint], () => hear(question.tipBtn.sounds));
    const held = (button: Sprite, press: Step) => press.light(otherLook(button, pressed));
    for (;;) {
      await step.pressed([check], { on: 'release', held });
      await step.say(table.clickCheck);
      // An empty answer never reaches the judge, so it costs no pass.
      if (!task.isEmpty) return;
      const wasClosed = await step.run((notice) => this.remindOfAll(notice, question.type === 3));
      // When nobody closed the notice, the task is said again.
      if (!wasClosed) void step.say(say);
    }
  }

  /** Nothing was answered yet. False when the notice closed by itself. */
  private async remindOfAll(step: Step, closes: boolean): Promise<boolean> {
    const layer = step.own(this.add.group());
    const veil = this.add.graphics(0, 0, layer).beginFill(0xffffff, 0.4);
    // The veil takes the presses, so nothing beneath it can be chosen.
    veil.drawRect(0, 0, this.width, this.height).inputEnabled = true;
    this.add.graphics(0, 0, layer).beginFill(0xffffff).drawRect(100, 100, 600, 400);
    const style = { fontSize: '18pt', fontWeight: '550', align: 'center', lineSpacing: -5 } as const;
    this.add.text(400, 180, table.popTip.words, style, layer).anchor.set(0.5, 0);
    const button = layer.add(this.createSprite(400, 345, open, { anchor: [0.5, 0] }));
    const held = (_: Sprite, press: Step) => press.light(otherLook(button, pressed));
    // Whichever ends first gives the result: true for the button, false for the time. Without a
    // time limit the notice stays until it is pressed.
    const wasClosed = await step.first(
      (closing) => closing.pressed([button], { on: 'release', held }).then(() => true),
      ...(closes ? [(waiting: Step) => waiting.wait(NOTICE).then(() => false)] : []),
    );
    await step.say(table.clickCheck);
    return wasClosed;
  }

  private async celebrate(step: Step) {
    const popper = step.own(new SilPlayer(this, table.silImage.json, { isLoop: false, playSpeed: 4 }));
    // Waits for both the popper and the voice, whichever takes longer.
    await Promise.all([playOnce(step, popper), step.say(table.greatJob)]);
    await step.wait(1000);
  }
}
