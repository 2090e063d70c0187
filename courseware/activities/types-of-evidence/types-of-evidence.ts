/*
 * Lets the child open the kinds of evidence in any order and takes the same path through each: the
 * banner moves up, the definition is told, and the questions follow one by one. Definition and
 * questions run in steps of their own, on a ground that covers the list of banners until they are
 * over. Within a question the child picks a statement and judges it with yes or no; if it is no
 * evidence, the other one is still to be picked. No points are counted.
 */
import type { Sprite, Text } from '#stage';
import { Activity, ask, film, fit, leave, type Media, openAll, pauseOnly, question, type Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Statement {
  text: string;
  sound: string;
  /** 0: it is evidence of this kind; 1: it isn't. */
  correctIndex: number;
  /** Follow yes and no. */
  soundArray: { sound: string }[];
}

interface Lesson {
  /** The questions about facts, quotes and statistics: two statements each. */
  evidence: Statement[][][];
}

interface Board {
  sprite: Sprite;
  text: Text;
  statement: Statement;
}

const YELLOW = '#FFFF00';
const DONE = '#7D8279';
/** From one part of a definition to the next, in ms. */
const A_BOX = 5000;
/** The place of a banner while its kind is open. */
const TOP = { x: 200, y: 75 };

/** Three kinds of evidence: the child hears what each one is, and tells it from others. */
export default class TypesOfEvidence extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [table.banners.map(({ nextQuestionSound }) => nextQuestionSound)],
  });

  protected override canPlay() {
    const { evidence } = this.data;
    // A question ends with its evidence, so one without any would have nothing to find. A kind
    // without questions passes, and shows just its definition.
    const hasEnd = (statements: Statement[]) => statements.some(({ correctIndex }) => correctIndex === 0);
    return evidence.length > 0 && evidence.every((kind) => kind.every(hasEnd));
  }

  protected async play(step: Step) {
    await film(step, table.splash.video);
    await film(step, table.intro.video);
    await step.screen((page) => this.chooseKinds(page));
    await film(step, table.outro.video);
    await step.screen((end) => {
      this.drawGround(end, table.background_question);
      end.sprite(400, 280, table.praise, { anchor: 0.5 });
      return leave(end, { say: undefined, flash: 'always' });
    });
  }

  private async chooseKinds(step: Step) {
    const { types_1, types_2, types_3, select_type_first, select_type_next, cardStack1 } = table;
    pauseOnly(step);
    this.drawGround(step, table.background_vertical);
    // Kinds beyond the three banners are left out, as they would have no picture and no
    // definition.
    const banners = this.data.evidence.slice(0, table.banners.length).map((questions, kind) => {
      const sprite = this.createSprite(480, 180 + 90 * kind, table.banners[kind], { anchor: 0.5 });
      return { sprite, kind, questions };
    });
    await step.say([types_1, types_2, types_3]);
    await openAll(step, {
      items: banners,
      ask: (_, shown) => ({
        say: shown ? select_type_next : select_type_first,
        told: shown ? 'meanwhile' : 'first',
        remind: {},
      }),
      show: async ({ sprite, kind, questions }, page) => {
        const { x, y, width } = sprite;
        sprite.bringToTop();
        // This sprite hangs by its centre, the one from drawBanner() by its left edge. 200 plus
        // half of 400 is 400, so both cover x from 200 to 600, and the banner seems to stay where
        // it is when the new ground comes.
        await Promise.all([
          page.say(cardStack1),
          page.move(sprite, { x: TOP.x + width / 2, y: TOP.y }, 1000),
        ]);
        await page.run((definition) => this.define(definition, kind));
        for (const index of questions.keys())
          await page.run((asking) => this.openQuestion(asking, kind, questions[index], index === 0));
        sprite.position.set(x, y);
        sprite.miravoFilters = [this.FiltersObject.grayFilter];
      },
    });
  }

  /** Covers what lies below it. */
  private drawGround(step: Step, look: { image: string }) {
    step.sprite(0, 0, look, { width: this.width, height: this.height }).inputEnabled = true;
  }

  private drawBanner(step: Step, kind: number): Sprite {
    return step.sprite(TOP.x, TOP.y, table.banners[kind], { anchor: [0, 0.5] });
  }

  /** Each part of the definition stands on a box of its own, which comes with its sound. */
  private async define(step: Step, kind: number) {
    const { introduce, sounds } = table.banners[kind];
    pauseOnly(step);
    this.drawGround(step, table.background_horizontal);
    this.drawBanner(step, kind);
    const anchor: [number, number] = introduce.length > 1 ? [0.43, 0.33] : [0.45, 0.4];
    const style = { fontSize: 35, fontWeight: 'bold', align: 'center' } as const;
    for (const [j, text] of introduce.entries()) {
      // Each part lies a little lower and further right, so the edges of the earlier boxes still
      // show: 400, 300, then 424, 318, and 472, 354 for a fourth.
      const [x, y] = [400 + 24 * j, 300 + 18 * j];
      const box = step.sprite(x, y, table.blank_box, { anchor });
      // The text is centred on the anchor, so the narrower left side limits it: 2 * 0.43 * 560 -
      // 30 is about 452, and for a single part 2 * 0.45 * 560 - 30 is 474.
      fit(step.own(this.add.text(x, y, text, style)), 2 * anchor[0] * box.width - 30).anchor.set(0.5);
      const isLast = j === introduce.length - 1;
      // A part stays for at least 5 seconds, and longer if its voice does. The last one ends with
      // its voice, and the questions begin.
      await Promise.all([step.say(sounds[j]), step.wait(isLast ? 0 : A_BOX)]);
    }
  }

  /** Two statements: it ends when the child has found the evidence. */
  private async openQuestion(step: Step, kind: number, statements: Statement[], isFirst: boolean) {
    const { answerQuestionSoundArray: say, nextQuestionSound } = table.banners[kind];
    this.drawGround(step, table.background_question);
    const banner = this.drawBanner(step, kind);
    const boards = statements.slice(0, 2).map((statement, d): Board => {
      const sprite = step.sprite(28 + 392 * d, 234, table.boards[d]);
      const style = { fontSize: 25, fontWeight: 'bold', fill: '#000' };
      const text = step.own(this.add.text(48 + 400 * d, 246, statement.text, style));
      return { sprite, text: fit(text, 325, 185), statement };
    });
    const speakers = boards.map(({ statement }, d) => ({
      sprite: step.sprite(156 + 400 * d, 441, table.speak),
      statement,
    }));
    step.whenPressed(speakers, ({ statement }, press) => press.say(statement.sound));
    if (!isFirst) {
      pauseOnly(step);
      await step.say(nextQuestionSound);
    }
    const left = new Set(boards);
    for (let tried = 0; left.size; tried++) {
      // Only the first pair opens with the question itself. A later pair has just been announced
      // by nextQuestionSound, and a second try follows from the first.
      const told = isFirst && !tried ? 'first' : 'onRequest';
      const board = await ask(step, { say, told, remind: { heard: !tried && !isFirst } }, (asking) =>
        asking.pressed([...left]),
      );
      // A judged statement isn't offered again, so with two boards the loop runs twice at most.
      left.delete(board);
      // judge() puts its own question board in this place. The banner stays hidden for a second
      // try.
      banner.visible = false;
      board.text.fill = YELLOW;
      board.sprite.loadTexture(table.chosenBoard.image);
      // Comes back only after the right answer, so what follows depends on the statement and not
      // on the misses.
      await step.run((judging) => this.judge(judging, kind, board.statement));
      const isEvidence = board.statement.correctIndex === 0;
      if (!isEvidence) {
        board.text.fill = DONE;
        board.sprite.loadTexture(table.boards[0].image);
      }
      pauseOnly(step);
      await step.say(board.statement.soundArray[isEvidence ? 0 : 1]);
      if (isEvidence) return;
    }
  }

  /** Is this statement evidence of the kind? */
  private async judge(step: Step, kind: number, { correctIndex, soundArray }: Statement) {
    const { questionImg, questionSound } = table.banners[kind];
    const { yes, yes_dim, yes_highlight, no, no_dim, no_highlight } = table;
    pauseOnly(step);
    step.sprite(400, 138, questionImg, { anchor: 0.5 });
    const buttons = [
      { sprite: step.sprite(200, 145, yes), plain: yes, dim: yes_dim, lit: yes_highlight },
      { sprite: step.sprite(440, 145, no), plain: no, dim: no_dim, lit: no_highlight },
    ];
    // Index 0 is yes and 1 is no. Any other number counts as no, in line with openQuestion(),
    // where just 0 is evidence.
    const right = buttons[correctIndex] ?? buttons[1];
    await step.say([table.click, questionSound[0]]);
    // There is one miss at most, as only the right button can be pressed after it. Then the reply
    // that belongs to the wrong button is said: for evidence, where yes is right, that is
    // soundArray[1].
    await question(step, {
      ask: (misses) =>
        misses
          ? {
              say: soundArray[right === buttons[0] ? 1 : 0],
              remind: { each: (time) => time === 1 && this.flash(step, right) },
            }
          : { say: questionSound[1], remind: {} },
      answer: (asking, misses) => asking.pressed(misses ? [right] : buttons),
      isRight: (button) => button === right,
      wrong: [
        async (button, judged) => {
          pauseOnly(judged);
          button.sprite.loadTexture(button.dim.image);
          right.sprite.loadTexture(right.lit.image);
          await judged.say(correctIndex === 0 ? table.yesNoSelect : table.incorrect);
        },
      ],
    });
  }

  private flash(
    step: Step,
    { sprite, lit, plain }: { sprite: Sprite; lit: { image: string }; plain: { image: string } },
  ) {
    // Both pictures are 150 by 66, so the button keeps its size while they change.
    step.light(new TextureFlasher(this, sprite, [lit.image, plain.image], { duration: 350 }));
  }
}
