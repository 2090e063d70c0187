/*
 * Changes two hooks of the base activity and leaves its course as it is: the microphone flashes by
 * switching pictures, and each take is sent for scoring with its topic's text. The base awaits
 * `judge` before playback, so a score is on screen by the time the child hears itself.
 */
import { type Light, scoredTake, type Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../your-turn-to-talk/static-resource';
import YourTurnToTalk, { type Voice } from '../your-turn-to-talk/your-turn-to-talk';

const SCORE = { font: Constant.DEFAULT_FONT_32, fontWeight: 'bold', fill: '#34b795' };

/** The same with a server that scores what the child says; the score is seen while the child hears itself. */
export default class YourTurnToTalkRecorder extends YourTurnToTalk {
  protected override flasherOf(microphone: SpriteNew): Light {
    const looks = [table.recorder.image, table.clickRecord.image];
    return new TextureFlasher(this, microphone, looks, { duration: 300 });
  }

  /**
   * A topic without `text` is sent with an empty one. The index tells the takes of different pages
   * apart.
   */
  protected override voiceOf(page: Step, index: number): Voice {
    const { text = '' } = this.data.arr[index];
    const take = scoredTake(page, () => ({ text, page: index }));
    return {
      take,
      judge: async (playing) => {
        // `answer` may be absent; then this resolves to undefined at once, no number is drawn and
        // playback goes on.
        const score = await playing.until(take.answer ?? Promise.resolve(undefined));
        // Rounded up, so 72.1 reads 73. The text belongs to the playback step and goes with it.
        if (score !== undefined) playing.own(this.add.text(594, 504, `${Math.ceil(score)}`, SCORE));
      },
    };
  }
}
