/*
 * Runs the stages one after another: a film, a burst of stars, chopping the affix off, and filling
 * the text. Each stage is awaited, so the next begins when the one before is over, and they share
 * the lesson as their data.
 */
import { Activity, film, type Media, playOnce, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { chopWord } from './chop';
import { fillArticle } from './cloze';
import type { Lesson } from './lesson';
import table from './static-resource';

/** A prefix or a suffix: chopped off a word, added to others and used in a text. */
export default class FixUp extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], cutOuts: [table.silStar] });

  protected override canPlay() {
    const { ffix, reading } = this.data;
    const { text } = reading.questionArticle;
    // A blank is a run of text between spaces with an underscore in it, so `______.` counts once.
    // Blank k needs a card with answer k; further cards, like the sample's answer 9, do no harm,
    // and a text without blanks passes.
    const blanks = text.split(/\s+/).filter((word) => word.includes('_'));
    return (
      ffix.wholeWord.length > 1 && blanks.every((_, k) => reading.choice.some(({ answer }) => answer === k))
    );
  }

  protected async play(step: Step) {
    // Must come first: the word practice reports its mistakes to question 0 of this list.
    this.initQuestionList(2);
    await film(step, table.video);
    await step.screen((screen) => {
      screen.sprite(0, 0, table.black);
      const stars = new SilPlayer(this, table.silStar, { isLoop: false, playSpeed: 3 });
      return playOnce(screen, screen.own(stars));
    });
    await step.screen((screen) => chopWord(screen, this.data));
    await step.screen((screen) => fillArticle(screen, this.data));
  }
}
