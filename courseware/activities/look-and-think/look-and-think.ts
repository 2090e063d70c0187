/*
 * Shows two films, lets the child press a start card, asks three questions in turn and ends with a
 * film and praise. The card and each question run in a step of their own, so their sprites go
 * before the next part comes; background and praise are created on the activity itself and stay.
 * The questions share nothing but the lesson data.
 */
import { Activity, ask, film, leave, type Media, type Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { firstQuestion } from './first-question';
import type { Lesson } from './lesson';
import { REMIND } from './prompts';
import { secondQuestion } from './second-question';
import table from './static-resource';
import { thirdQuestion } from './third-question';

/** Three questions whose answers stand in no book: the child puts clues together. */
export default class LookAndThink extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * The right word must be spelled exactly like one of the three answers, as the questions look it
   * up by its text.
   */
  protected override canPlay() {
    const { stateOne, stateTwo, stateStree } = this.data;
    return [stateOne, stateTwo, stateStree].every(
      ({ page }) => page.optionTextArr.length === 3 && page.optionTextArr.includes(page.rightWord),
    );
  }

  protected async play(step: Step) {
    const { firstVideo, middleVideo, lastVideo } = this.data;
    await film(step, firstVideo.video);
    await film(step, middleVideo.video);
    this.createSprite(0, 0, table.page.background);
    await step.run((start) => this.createInferential(start));
    // Inside this loop `ask` is one of the questions, not the imported function.
    for (const ask of [firstQuestion, secondQuestion, thirdQuestion])
      await step.run((question) => ask(question, this.data));
    await film(step, lastVideo.video);
    this.createSprite(400, 230, table.page.praise, { anchor: 0.5 });
    // `times` stands after the spread and so replaces the 2 of REMIND.
    await leave(step, { say: table.playSound.letsGo, flash: 'heard', remind: { ...REMIND, times: 10 } });
  }

  private createInferential(step: Step) {
    const { inferential, inferential_hi: lit } = table.page;
    const card = step.sprite(310, 280, lit, { anchor: 0.5 });
    const light = new TextureFlasher(this, card, [lit.image, inferential.image], { duration: 300 });
    const say = table.playSound.clickHearInferential;
    return ask(step, { say, told: 'meanwhile', lit: [light], remind: REMIND }, (asking) =>
      asking.pressed([card], { on: 'release' }),
    );
  }
}
