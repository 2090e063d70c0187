/*
 * Runs the lesson page by page: after a film, each word is split in one scene and looked for in a
 * second one, and praise closes the activity. Each scene has a step of its own and is awaited, so
 * the second starts when the first is over. Both report to the same row of points.
 */
import { Activity, film, leave, type Media, pauseOnly, Points, type Step } from '#flow';
import { SelectWordScene, type Sentence } from './SelectWordScene';
import { SplitWordScene, type SyllableInfo } from './SplitWordScene';
import table from './static-resource';

interface Page {
  syllableInfo: SyllableInfo;
  sentence: Sentence;
}

interface Lesson {
  pages: Page[];
}

/** The child splits a word with a ball of lightning, then finds the word that makes sense in a sentence. */
export default class SyllableSplit extends Activity<Lesson> {
  static media = ({ pages }: Lesson): Media => ({
    tables: [pages, table],
    cutOuts: [table.sil.json],
    sounds: pages.flatMap(({ sentence }) => [sentence.sounds, ...sentence.options.map(({ sound }) => sound)]),
  });

  protected override canPlay() {
    const { pages } = this.data;
    const canBeSplit = ({ syllableInfo: { word, correctIndex }, sentence: { options } }: Page) => {
      // There must be a letter on both sides of the gap: for rabbit, 0 to 4 will do, but 5 would
      // leave the second part empty.
      const isInside = correctIndex >= 0 && correctIndex < word.length - 1;
      return isInside && options.filter((option) => option.word === word).length === 1;
    };
    return pages.length > 0 && pages.every(canBeSplit);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await film(step, table.syllableSplit.video);
    this.createSprite(0, 0, table.bg);
    const points = new Points(this, 2 * pages.length, 'firstRed');
    // Shifts the row so that its first child begins at x = 20: from 50 it moves by -30.
    points.row.bntGroup.x += 20 - points.row.bntGroup.children[0].getBounds().x;
    for (const [index, { syllableInfo, sentence }] of pages.entries()) {
      await step.run((page) =>
        new SplitWordScene(page, syllableInfo, !index).play((misses, isRight) =>
          points.mark(2 * index, misses, isRight),
        ),
      );
      await step.run((page) =>
        new SelectWordScene(page, sentence, syllableInfo.word).play((misses, isRight) =>
          points.mark(2 * index + 1, misses, isRight, 'paint'),
        ),
      );
    }
    pauseOnly(step);
    this.createSprite(400, 270, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetGo });
  }
}
