/*
 * Plays the lesson's pages in order, choosing a question class for each, then shows praise and
 * lets the child leave. A question object is kept as long as its class fits, so its scene and page
 * count carry over.
 */
import { Activity, leave, type Media, opening, Points, type Step } from '#flow';
import { MonsterExaminationQuestion, type Page } from './monster-examination-question';
import { SentenceExaminationQuestion } from './sentence-examination-question';
import table from './static-resource';

interface Lesson {
  pages: Page[];
}

/** Words are fed to a monster and then put into sentences. */
export default class WordMaze extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: lesson.pages.flatMap(({ answerSound }) => (typeof answerSound === 'string' ? [answerSound] : [])),
  });

  protected override canPlay() {
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ words }) => words.length > 0);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await opening(step, { still: table.firstImage.image, say: table.wordMaze });
    this.createSprite(0, 0, table.background);
    const points = new Points(this, pages.length, 'count', { distance: 30, width: 400, height: 570 });

    let asking: Step | undefined;
    let asked: MonsterExaminationQuestion | undefined;
    for (const [i, page] of pages.entries()) {
      // The first page goes to the monster even if it has a sentence.
      const Question = i && page.sentence ? SentenceExaminationQuestion : MonsterExaminationQuestion;
      // Ending the old step clears its scene before the other kind builds its own; the new object
      // counts from 1 and introduces itself again.
      if (asked?.constructor !== Question) {
        asking?.end();
        asking = step.inner();
        asked = new Question(asking);
      }
      await asked.initQuestion(page, (misses, right) => points.mark(i, misses, right));
    }
    this.createSprite(400, 175, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.letsGo, remind: {} });
  }
}
