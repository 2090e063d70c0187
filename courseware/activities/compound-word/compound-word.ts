/*
 * Takes the child through the lesson page by page: WordPage asks about the word, then the sentence
 * is shown with its picture until the child clicks on. One row of points serves all pages, and
 * each page gets a function that finds its own places in it. A film and a praise picture close the
 * lesson.
 */
import { Activity, film, leave, type Media, offer, pauseOnly, Points, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import table from './static-resource';
import { type Page, WordPage } from './WordPage';

interface Lesson {
  info: Page[];
}

/** The child finds a compound word in a sentence, cuts it in two and says what it means. */
export default class CompoundWord extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], cutOuts: [table.knife] });

  protected override canPlay() {
    const { info } = this.data;
    // The word must stand between white space: 'garden .' yields garden, but 'garden.' would not
    // match it. Sentences therefore keep a space before punctuation.
    const canRead = ({ sentence, compound, choices }: Page) => {
      const isInSentence = sentence.split(/\s/).includes(compound.word);
      return isInSentence && compound.split.length === 2 && choices.length > 0;
    };
    return info.length > 0 && info.every(canRead);
  }

  protected async play(step: Step) {
    const { info } = this.data;
    this.createSprite(0, 0, table.bg0);
    pauseOnly(step);
    await step.say(table.startSound);
    const points = new Points(this, 3 * info.length);
    const { bntGroup } = points.row;
    // Brings the left edge of the first point to x 40; if it stood at 300, the row would move by
    // -260.
    bntGroup.x += 40 - bntGroup.children[0].getBounds().x;
    for (const [index, page] of info.entries()) {
      // Pages and parts count from 0, so part 2 of the second page is place 3 * 1 + 2 = 5.
      const mark = (part: number, misses: number, isRight: boolean) =>
        points.mark(3 * index + part, misses, isRight);
      await step.run((turn) => new WordPage(turn, page, { mark, points: bntGroup, isFirst: !index }).play());
      await step.run((turn) => this.showPicture(turn, page));
    }
    await this.showFinalVideo(step);
  }

  /** The child reads the sentence by itself. */
  private async showPicture(step: Step, { read, sentence }: Page) {
    step.sprite(0, 0, read.image);
    // Takes out the space that the word check needs, so 'garden .' is shown as 'garden.'; line
    // breaks stay.
    const text = sentence.replace(/ (?=[.,!?;:])/g, '');
    const style = { font: Constant.DEFAULT_FONT, fontSize: 32, fontWeight: 'bolder', fill: '#000' };
    step.own(this.add.text(read.x, read.y, text, style));
    await offer(step, { say: table.readTheSetenceThanMoveOn }, ['next']);
  }

  private async showFinalVideo(step: Step) {
    await step.run((showing) => {
      void showing.wait(8000).then(() => this.playOneSound(table.greatJob.sound));
      return film(showing, table.last.video);
    });
    this.createSprite(400, 270, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, flash: 'heard' });
  }
}
