/*
 * Leads the child through passages: first find the sentence that makes the main point, then find
 * the reason that supports it best. For each page loopGame writes the passage, judgment runs the
 * first question and Reasons the second; a failed question is followed by the solution, and either
 * way the best reason is added to the passage. The words are cut into sentences once, and those
 * same arrays serve for pressing, colouring and comparing. One hint line is shared by all pages,
 * and each passage has its own step, ended when the next begins.
 */
import type { Graphics } from '#stage';
import {
  Activity,
  ask,
  film,
  leave,
  type Media,
  paint,
  pauseOnly,
  question,
  type Sounds,
  type Step,
  write,
} from '#flow';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { Button, Hint, whyButton } from './parts';
import table from './static-resource';
import { type Answer, Reasons } from './reasons';

interface Page {
  positionInit: {
    startX: number;
    startY: number;
    width: number;
    height: number;
    /** When the best reason had to be moved in. */
    lastwidth: number;
    /**
     * Measured from the passage's own corner like width and height, and used when the solution had
     * to be shown.
     */
    lastheight: number;
  };
  article: string;
  /** Ranges of the words, both ends included. */
  sentence: { start: number; stop: number; isture?: boolean }[];
  /** The best reason comes first. */
  answerList: Answer[];
  /** The best reason as it ends the passage. */
  allSentence: string;
}

interface Lesson {
  pages: Page[];
}

const { imgSource: images, soundSource: sounds } = table;
const BLACK = '#000000';
const LIT = '#00978C';
const GROUND = 0xc8eae6;
const LARGER_GROUND = 0xcdece9;
const STYLE = { font: 'Century Gothic', fontSize: 19, fill: BLACK };

/** The child finds the point of a passage and the reason that proves it best. */
export default class ProveThePoint extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], videos: [sounds.videoSound.sound] });

  /**
   * A lesson needs at least one page, and each page at least one sentence and one reason.
   */
  protected override canPlay() {
    const { pages } = this.data;
    return (
      pages.length > 0 && pages.every(({ sentence, answerList }) => sentence.length && answerList.length)
    );
  }

  protected async play(step: Step) {
    this.createSprite(0, 0, images.bg);
    await film(step, { video: sounds.videoSound.sound, toolbar: false });
    const hint = new Hint(step);
    let shown: Step | undefined;
    for (const page of this.data.pages) {
      // Ended here and not after loopGame, so a finished passage stays until the next one starts,
      // and the last stays behind the praise.
      shown?.end();
      shown = step.inner(); // the last passage stays to the end, with its reason
      await this.loopGame(shown, page, hint);
    }
    hint.show(table.question8);
    this.createSprite(480, 200, images.praise);
    await step.say(sounds.itsnoteasy);
    await leave(step, { say: sounds.clickLetsGo, flash: 'heard', remind: { times: 2, lit: true } });
  }

  private async loopGame(step: Step, page: Page, hint: Hint) {
    const { startX, startY, width, height } = page.positionInit;
    const ground = step.own(this.add.graphics(startX, startY));
    ground.beginFill(GROUND).drawRect(0, 0, width, height);
    const place = { x: startX + 2, y: startY + 2 };
    const pieces = write(step, page.article, place, { ...STYLE, lineHeight: 20 }).words;
    // Both ends are included in the data while slice leaves out its end, hence the 1: start 0 and
    // stop 4 give five words.
    const sentences = page.sentence.map(({ start, stop }) => pieces.slice(start, stop + 1));
    // This must be one of the arrays in sentences, since judgment compares by identity. If no
    // sentence is marked as true, the empty list equals no choice and the question cannot be
    // answered rightly.
    const point = sentences.find((_, i) => page.sentence[i].isture) ?? [];

    hint.show(table.question1);
    await step.say(sounds.readthetextontheleft);
    pauseOnly(step);
    const ready = new Button(step, 410, images.flasherbtn, images.nobtn);
    await step.say(sounds.clicktheradiobutton, { lit: [ready.light] });
    const say = [sounds.readthetextontheleft, sounds.clicktheradiobutton];
    await ask(step, { say, told: 'onRequest' }, (asking) => ready.pressed(asking));
    hint.show(table.question2);
    await step.say([sounds.di, sounds.whatisthemainpointofthetest]);
    if (await this.judgment(step, sentences, point, ready)) {
      await step.say([sounds.djfkl, sounds.awssome, sounds.letsmoveon]);
    } else {
      await this.showTureSentence(step, pieces, point, ready, hint);
    }
    // Black first, to clear whatever sentence the child left lit, then the point in its colour for
    // the second question.
    paint(pieces, BLACK);
    paint(point, LIT);

    hint.show(table.question5);
    const reasons = new Reasons(step, page.answerList);
    const isFound = await reasons.found(ready);
    ready.sprite.visible = false;
    if (isFound) {
      reasons.destroy();
      this.addSentence(step, page, pieces, ground, BLACK);
      await step.say([sounds.thatisthegoodreason, sounds.letsmoveon]);
      return;
    }
    hint.show(table.question6);
    await step.say(sounds.thisisthebext);
    reasons.destroy();
    const { lastwidth, lastheight } = page.positionInit;
    // Drawn from the same corner over the first ground, before the sentence is added, so the lit
    // reason has its ground ready.
    ground.beginFill(LARGER_GROUND).drawRect(0, 0, lastwidth, lastheight);
    this.addSentence(step, page, pieces, ground, LIT);
    await step.wait(8000);
    hint.show(table.question7);
    // The button was hidden after the reasons; it comes back for this one press, with which the
    // child moves on.
    ready.sprite.visible = true;
    await ask(step, { say: sounds.whenyouraredownclicktheradiobutton, told: 'meanwhile' }, (asking) =>
      ready.pressed(asking),
    );
    ready.sprite.visible = false;
  }

  /** Finds the main point; false after three wrong sentences. */
  private async judgment(step: Step, sentences: WordPiece[][], point: WordPiece[], ready: Button) {
    // Holds the words that belong to a sentence; words outside the given ranges are not repainted
    // here.
    const pieces = sentences.flat();
    const why = whyButton(step);
    why.sprite.visible = false;
    const explanations = [sounds.themainpointislikethemainidea, sounds.remberthatmainpoint];
    // Unset until the first wrong answer, so the why button stays hidden and silent during the
    // first try.
    let explanation: Sounds;
    // Makes the reaction to one wrong answer. misses picks the explanation that the why button
    // gives during the next try: 0 after the first mistake, 1 after the second.
    const hint = (say: Sounds, misses: number) => async (_: unknown, judged: Step) => {
      await judged.say([sounds.falsesound, sounds.thatisnotthemainPoint]);
      paint(pieces, BLACK);
      explanation = explanations[misses];
      why.sprite.visible = true;
      await judged.say(say, { lit: [why.light] });
    };
    const { right } = await question(step, {
      ask: (misses) => ({
        say: sounds.clickonthemainpointtohighlightit,
        told: misses ? 'onRequest' : 'first',
      }),
      answer: async (asking) => {
        // Starts empty on each try, so a sentence from the last try cannot be confirmed again
        // without a new press.
        let chosen: WordPiece[] | undefined;
        asking.whenPressed(sentences, (sentence) => {
          // Pressing the chosen sentence again takes the choice back, and pressing another one
          // replaces it.
          chosen = chosen === sentence ? undefined : sentence;
          paint(pieces, BLACK);
          paint(chosen ?? [], LIT);
        });
        if (explanation) why.says(asking, explanation);
        // A press on ready without a chosen sentence is not an answer: the loop waits for the next
        // press and no try is used up.
        for (;;) {
          await ready.pressed(asking);
          if (chosen) return chosen;
        }
      },
      isRight: (chosen) => chosen === point,
      tries: 3,
      wrong: [hint(sounds.clickhereforthe, 0), hint(sounds.clickagainfortheanother, 1), () => {}],
    });
    why.sprite.destroy();
    return right;
  }

  private async showTureSentence(
    step: Step,
    pieces: WordPiece[],
    point: WordPiece[],
    ready: Button,
    hint: Hint,
  ) {
    // Hidden while the solution is spoken and left to be read, so the child cannot press on before
    // the wait is over.
    ready.sprite.visible = false;
    paint(pieces, BLACK);
    paint(point, LIT);
    hint.show(table.question3);
    await step.say([sounds.falsesound, sounds.thisisthemainpoint]);
    await step.wait(6000);
    hint.show(table.question4);
    ready.sprite.visible = true;
    await ask(step, { say: sounds.whenyouraredownclicktheradiobutton, told: 'meanwhile' }, (asking) =>
      ready.pressed(asking),
    );
  }

  /** The best reason ends the passage. */
  private addSentence(step: Step, page: Page, pieces: WordPiece[], ground: Graphics, fill: string) {
    const { allSentence, positionInit } = page;
    const bottom = Math.max(...pieces.map((piece) => piece.y + piece.height));
    const top = Math.min(...pieces.map((piece) => piece.y));
    // The reason goes 20 below the passage's height: with words from y = 22 down to 222 it starts
    // at 222 - 22 + 20 = 220.
    const place = { x: 20, y: bottom - top + 20 };
    const added = write(step, allSentence, place, { ...STYLE, fill }).words;
    const lines = allSentence.split('\n').length;
    // A reason of one line gets no further ground, and for the lit one loopGame has already drawn
    // the larger ground.
    if (lines < 2 || fill === LIT) return;
    const { width, height, startY } = positionInit;
    // Coordinates count from the ground's own corner, so height - startY lies at y = height on the
    // stage. The strip is one line taller than the text: three lines of 20 give 80.
    ground.beginFill(GROUND).drawRect(0, height - startY, width, added[0].height * (lines + 1));
  }
}
