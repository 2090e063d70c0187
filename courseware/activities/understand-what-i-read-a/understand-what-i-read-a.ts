/*
 * Runs a reading activity in which a strip of story pages stays within reach while questions are
 * asked one after another. The strip is made once and handed to each question, so the child can
 * browse it while choosing an answer. A first miss brings a hint, later help reads the passages
 * that hold the answer, and each result is reported under the number of its question. After the
 * last one a praise picture and the way out follow.
 */
import type { Point } from '#stage';
import { Activity, draw, leave, type Media, otherLook, pauseOnly, phrasesIn, type Step } from '#flow';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import {
  type Cover,
  createStrip,
  drawGround,
  type Keyword,
  keywordOf,
  openCard,
} from '../magic-trick/story-pages';
import {
  type QuestionEntry,
  QuestionSheet,
  readPassages,
  storyQuestion,
} from '../magic-trick/story-question';
import table from './static-resource';

interface Question extends QuestionEntry {
  /** Shine after the first miss. */
  keyWords: string[];
  /** Is seen and heard meanwhile. */
  firstWrong: { image: string; sound: string };
}

interface Lesson {
  firstPage: Cover;
  pages: {
    storyPages: {
      bgImage: { image: string };
      list: { letter: string; position: Point }[];
      boldWord: Keyword[];
      /** When it is not the usual one. */
      style?: WordStyle;
    }[];
    questionArr: Question[];
  };
}

const ORANGE = '#FB782B';
const RED = '#F44520';
const GROUND = 0x85d0d4;
const ARROWS = [
  { x: 37, y: 65 },
  { x: 763, y: 65 },
] as const;

/** Questions about pages that the child reads alone and can look at again at any time. */
export default class UnderstandWhatIReadA extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Refuses a lesson without questions, and one where some question has no right option, since
   * such a question could not be solved.
   */
  protected override canPlay() {
    const { questionArr } = this.data.pages;
    return questionArr.length > 0 && questionArr.every(({ option }) => option.some(({ isTrue }) => isTrue));
  }

  protected async play(step: Step) {
    const { firstPage, pages } = this.data;
    const { questionArr, storyPages } = pages;
    const { lethehowwhere, thattryanotherquestion, clickThatsGo } = table.pageSounds;
    // Sets up the score for all questions first, since answerQuestion later reports by index into
    // this list.
    this.initQuestionList(questionArr.length);
    pauseOnly(step);
    drawGround(step, GROUND);
    const usual = { font: '16px Century Gothic' };
    // Renames list to blocks, the name the strip is given, and fills in the usual style where a
    // page has none; the other fields pass through unchanged.
    const printed = storyPages.map(({ list, style = usual, ...page }) => ({ ...page, blocks: list, style }));
    const strip = createStrip(step, firstPage, printed, { arrowsAt: ARROWS });
    await step.say(lethehowwhere);
    for (const [index, question] of questionArr.entries()) {
      // Index 0 is falsy, so the call for another question is left out before the first.
      if (index) await step.say(thattryanotherquestion);
      await step.run((asking) => this.askQuestion(asking, question, index, strip));
    }
    step.sprite(400, 350, table.praise, { anchor: 0.5 });
    await leave(step, { say: clickThatsGo, flash: 'again', remind: { times: 2, lit: true } });
  }

  private async askQuestion(
    step: Step,
    question: Question,
    index: number,
    strip: ReturnType<typeof createStrip>,
  ) {
    const { pageSounds: sounds, closeTheCard } = table;
    pauseOnly(step);
    const sheet = new QuestionSheet(step, question, { fontSize: 18 });
    // Only the first question is introduced, with its words flashing while the sentence is spoken.
    if (!index) {
      const flash = sheet.words.map(
        (word) => new TextColorFlasher(this, word, ['black', ORANGE], { duration: 300 }),
      );
      await step.say(sounds.hereisyourquestion, { lit: flash });
    }
    const { answer, misses } = await storyQuestion(step, sheet, {
      ask: () => ({ say: sounds.clickRightAnswer, remind: { times: 2 } }),
      check: { say: sounds.clickRightAnswer, told: 'onRequest', remind: { say: sounds.clickHereToMoveOn } },
      beside: (asking) =>
        strip.browse(asking, { say: sounds.clickHereToClosePage }, (word, { text, boldWord }, press) => {
          // A word that belongs to no card gives no entry, so the press opens nothing.
          const found = keywordOf(boldWord, word, text);
          return found && openCard(press, found.entry, { say: closeTheCard });
        }),
      judged: [sounds.voice1, sounds.voice],
      hint: (_, after) => {
        // Takes the first place where each phrase occurs in the question; a phrase that does not
        // occur adds nothing instead of failing.
        const lit = question.keyWords.flatMap((phrase) => phrasesIn(sheet.words, phrase)[0] ?? []);
        // Anchored at the middle of its lower edge, so a picture 112 high reaches from y 478 to
        // 590.
        after.sprite(400, 590, question.firstWrong, { anchor: [0.5, 1] });
        return after.say(question.firstWrong, { lit: [otherLook(lit, { fill: RED })] });
      },
      explain: async (after) => {
        // Has to end before the passages are read, or the two voices would overlap.
        await after.say(sounds.noThatsNotRight);
        await readPassages(after, strip, question.secoudWrong, ORANGE);
      },
      pointOut: { say: sounds.clickHere, remind: { times: 2, lit: true } },
      mark: (_, right) => this.answerQuestion(index, right),
    });
    pauseOnly(step);
    sheet.keep(answer);
    sheet.look(answer, 'plain');
    // With no miss or one the child hears a spoken "right"; from two on, when help was given, just
    // an effect.
    await step.say(misses < 2 ? sounds.right : draw([sounds.voice2, sounds.voice]));
  }
}
