/*
 * Turns the spelling game into a test by replacing its rules and its introduction, while asking,
 * judging and throwing stay in the base class. Without hasScore there are no digits and no
 * teaching round.
 */
import { type Media, opening, type Step } from '#flow';
import Spellball, { type Lesson } from '../spellball/spellball';
import table from './static-resource';

const { sounds } = table;

/** The same game as a test: two tries for each word, and no points. */
export default class SpellballShowdown extends Spellball {
  static override media = (lesson: Lesson): Media => ({
    tables: [lesson],
    sounds: [Object.values(table.sounds), table.silArr],
    images: [table.images],
    cutOuts: table.silArr,
  });

  /**
   * This object replaces the base rules whole, so what it leaves out, such as ready, is undefined.
   */
  protected override rules = {
    task: sounds.spell,
    missed: sounds.noTryAgain,
    solution: sounds.hereIsCorrectSpelling,
    end: [sounds.gameOverSound, sounds.gameOverLook],
    go: sounds.clickLetsGo,
    tries: 2,
    hasHint: false,
    hasScore: false,
    speeds: { in: 2, out: 3 },
    column: 60,
  };

  protected override async introduce(step: Step) {
    await step.run((title) =>
      opening(title, { still: () => title.sprite(0, 0, 'title'), say: sounds.title }),
    );
    await step.say([sounds.reviewWords, sounds.thisIsATestDoYouBest]);
  }
}
