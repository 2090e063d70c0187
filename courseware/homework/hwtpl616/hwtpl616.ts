/*
 * Shows a passage with one question beside it and a bar of numbered buttons to move between
 * questions. The status of each question drives its look in the bar, whether its answers can be
 * tapped, and whether the button below leads on or checks. play builds everything and speaks the
 * introduction before answerAll takes input. answerAll then runs round by round, one tap each,
 * until each status is right. Passage and questions are page elements, while the bar and the
 * buttons are sprites, so both have to be updated when the question changes.
 */
import type { Sprite, Text } from '#stage';
import { Activity, type Media, pageButtons, pagePanel, shuffled, type Step, writeMarkup } from '#flow';
import { exitDialog } from '#framework/plugins/exitDialog';
import { exitUtil } from '#framework/plugins/exitUtil';
import { unescapeText } from '#framework/util/escapes';
import { type Introduced, introduction, mediaOf } from '../looks';
import table from './static-resource';

interface Page {
  /** Escaped mark-up, like the answers and the passage. */
  question: string;
  /** The first one is right. */
  options: { text: string }[];
}

interface Lesson extends Introduced {
  passage: string;
  pages: Page[];
  isRandom?: boolean;
}

interface Question {
  panel: HTMLElement;
  boxes: HTMLButtonElement[];
  right: HTMLButtonElement;
  /**
   * Emptied again when a check finds it wrong.
   */
  chosen?: HTMLButtonElement;
  /**
   * A check turns answered into right or wrong; a new choice turns wrong back into answered, and
   * right is final.
   */
  status: 'open' | 'answered' | 'right' | 'wrong';
  /** Its button in the bar. */
  sprite: Sprite;
  number: Text;
}

const { btns, color } = table;
const LOOKS = { open: btns.default, answered: btns.finished, right: btns.right, wrong: btns.wrong };
const BORDERS = { plain: '#FFFFFF', chosen: '#F9CD16', right: '#6EC92B' };
const TEXT = { y: 67, height: 452 };
const PASSAGE = { x: 52, width: 338, ...TEXT };
const QUESTION = { x: 437, width: 281, ...TEXT };
const BAR = { x: 736, y: 56, step: 47 };
const BUTTON = { x: 325, y: 520 };

/** A passage and its questions, one beside it at a time. All answers are checked together. */
export default class Hwtpl616 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => mediaOf(lesson, table);

  protected override canPlay() {
    const { pages } = this.data;
    // The first option is the right one, so a question without options would have no answer.
    return pages.length > 0 && pages.every(({ options }) => options.length > 0);
  }

  protected async play(step: Step) {
    const { pages, passage, isRandom } = this.data;
    this.initQuestionList(pages.length);
    const [behindText, behindQuestion] = table.container.images;
    this.createSprite(0, 0, table.background);
    const ground = this.createSprite(28, 42, behindText);
    // The passage's panel is 372 wide and ends at 400, so this one starts at 409.
    this.createSprite(37 + ground.width, 35, behindQuestion);
    const text = pagePanel(step, PASSAGE);
    Object.assign(text.style, { paddingRight: '21px', lineHeight: '34px' });
    writeMarkup(text, unescapeText(passage));
    const questions = (isRandom ? shuffled(pages) : pages).map((page, i) =>
      this.createQuestion(step, page, i),
    );
    step.own(new exitDialog(this, { zIndex: 99 }));

    showQuestion(questions, questions[0]);
    await step.say(introduction(this.data));
    await this.answerAll(step, questions);
    await step.say(table.rightSound);
    const finish = this.createSprite(BUTTON.x, BUTTON.y, btns.finish);
    for (;;) {
      await step.pressed([finish]); // the result may not have arrived
      exitUtil.gameOver(this);
    }
  }

  /** Until every answer is right. */
  private async answerAll(step: Step, questions: Question[]) {
    let [current] = questions;
    /** Where the search for an open question goes on. */
    let before = current;
    // Moves both marks; a failed check moves current alone, so the search goes on from the
    // question last gone to.
    const goTo = (question: Question) => {
      current = before = question;
      showQuestion(questions, question);
    };
    // Wrong counts as open, so after a miss the check comes back only when each wrong question has
    // a new answer.
    const isOpen = ({ status }: Question) => status === 'open' || status === 'wrong';
    let button: Sprite | undefined;
    // Replaces the button, or just removes it when called without a look.
    const offer = (look?: { image: string }) => {
      button?.destroy();
      button = look && this.createSprite(BUTTON.x, BUTTON.y, look);
    };

    while (questions.some(({ status }) => status !== 'right')) {
      // Three kinds of tap compete, and each gives back a function instead of acting. Just the
      // winner's function runs, after the race, so the state doesn't change while the others still
      // wait on it.
      const act = await step.first<() => unknown>(
        async (turn) => {
          // A question that is right offers no boxes; the bar and the button still work.
          const box = await pageButtons(turn, current.status === 'right' ? [] : current.boxes);
          return () => {
            choose(current, box);
            offer(questions.some(isOpen) ? btns.next : btns.submit);
          };
        },
        async (turn) => {
          const question = await turn.pressed(questions);
          return () => {
            // While questions are open the button goes away until an answer is chosen here. Once
            // all are answered it is the check button, and it stays while the child looks through
            // them.
            if (questions.some(isOpen)) offer();
            goTo(question);
          };
        },
        async (turn) => {
          await turn.pressed(button ? [button] : []);
          return () => {
            // The same test that chose the button's look, so the look and the effect agree.
            const isCheck = !questions.some(isOpen);
            offer();
            if (isCheck) {
              current = this.checkAnswer(step, questions) ?? current;
              return;
            }
            const place = questions.indexOf(before) + 1;
            // Searches after the last question gone to, then from the start: from the fourth of
            // four, place is 4, the first part is empty and the search begins at question 1. One
            // is found, as this branch runs only while some question is open.
            goTo([...questions.slice(place), ...questions.slice(0, place)].find(isOpen)!);
          };
        },
      );
      act();
    }
  }

  /** Judges what isn't right yet. Gives the first wrong one, which shows then. */
  private checkAnswer(step: Step, questions: Question[]): Question | undefined {
    for (const [i, question] of questions.entries()) {
      if (question.status === 'right') continue;
      question.status = question.chosen === question.right ? 'right' : 'wrong';
      if (question.status === 'wrong') {
        this.answerQuestion(i, false);
        // With nothing chosen, showBorders makes the boxes plain, and the miss shows in the bar
        // alone.
        question.chosen = undefined;
      }
      showBorders(question);
    }
    const wrong = questions.find(({ status }) => status === 'wrong');
    if (!wrong) {
      showBar(questions);
      return undefined;
    }
    showQuestion(questions, wrong);
    // Without a current question the wrong one shows red as well; showQuestion has just painted it
    // as the current one, so this call must come second.
    showBar(questions);
    // Not awaited, so the child can answer while it sounds.
    void step.say(table.wrongSound);
    return wrong;
  }

  private createQuestion(step: Step, { question, options }: Page, index: number): Question {
    const panel = pagePanel(step, QUESTION);
    panel.style.paddingRight = '27px';
    const stem = document.createElement('div');
    stem.style.marginBottom = '14px';
    writeMarkup(stem, unescapeText(question));
    const all = options.map(({ text }) => {
      const box = document.createElement('button');
      // The width is that of the content: 218 + 28 of padding + 8 of border is 254, the panel's
      // 281 less its 27 on the right.
      Object.assign(box.style, {
        display: 'block',
        boxSizing: 'content-box',
        margin: '15px 0',
        padding: '14px',
        width: '218px',
        font: '18px/28px "Century Gothic", sans-serif',
        textAlign: 'left',
        color: color.black,
        background: color.white,
        border: `4px solid ${BORDERS.plain}`,
        borderRadius: '8px',
      });
      // Closed from the start, so no answer can be chosen while the introduction is spoken.
      box.disabled = true;
      writeMarkup(box, unescapeText(text));
      return box;
    });
    // The right box is taken below as the first of all, so that list has to keep its order while
    // the boxes are mixed.
    const boxes = shuffled(all);
    panel.append(stem, ...boxes);

    const sprite = this.createSprite(BAR.x, BAR.y + BAR.step * index, btns.default);
    const style = { font: 'Century Gothic', fontWeight: 'bold', fontSize: '22px' };
    const number = this.add.text(sprite.width / 2, sprite.height / 2 + 3, `${index + 1}`, style, sprite);
    number.anchor.set(0.5);
    return { panel, boxes, right: all[0], status: 'open', sprite, number };
  }
}

/**
 * Also replaces an earlier choice, which is allowed until the question is judged right.
 */
function choose(question: Question, box: HTMLButtonElement) {
  question.chosen = box;
  question.status = 'answered';
  showBorders(question);
}

function showBorders({ boxes, chosen, status }: Question) {
  for (const box of boxes) {
    const look = box !== chosen ? 'plain' : status === 'right' ? 'right' : 'chosen';
    box.style.borderColor = BORDERS[look];
  }
}

function showQuestion(questions: Question[], current: Question) {
  // Hides the other panels instead of removing them, so each keeps its boxes and borders.
  for (const { panel } of questions) panel.style.display = panel === current.panel ? 'block' : 'none';
  showBar(questions, current);
}

function showBar(questions: Question[], current?: Question) {
  for (const question of questions) {
    const { sprite, number, status } = question;
    sprite.loadTexture((question === current ? btns.current : LOOKS[status]).image);
    // Numbers are black on the open and the current look, white on the coloured ones.
    number.fill = question === current || status === 'open' ? color.black : color.white;
  }
}
