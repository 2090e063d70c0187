/*
 * Shows pictures one at a time, with arrows at both sides and a speaker that repeats the page's
 * sentence. The outer loop draws the page at index and says its sound; the inner loop then waits
 * for presses until the index has really changed. No press is awaited while a sound plays.
 */
import { Activity, type Media, type Step } from '#flow';
import table from './static-resource';

interface Page {
  image: string;
  sound?: string;
}

/** Of the speaker while it talks. */
const FRAMES_A_SECOND = 10;

/** Pictures to leaf through, each with its sound. The host page ends it. */
export default class SwitchPage extends Activity<Page[]> {
  static media = (pages: Page[]): Media => ({ tables: [{ pages }, table], speakers: true });

  protected override canPlay() {
    return this.data.length > 0;
  }

  protected async play(step: Step) {
    const { width, height, data: pages } = this;
    const picture = this.createSprite(0, 0, pages[0].image);
    const previous = this.createSprite(35, 299, table.preBtn.images[0], { anchor: 0.5 });
    const next = this.createSprite(width - 35, 299, table.nextBtn.images[0], { anchor: 0.5 });
    const speaker = this.util.createSpeakerAnimationBtn(400, 563, 'otherSpeaker');
    speaker.anchor.set(0.5);
    const say = async (sound?: string) => {
      if (sound) await step.until(speaker.playSound(sound, FRAMES_A_SECOND));
    };

    let index = 0;
    while (!step.over) {
      const { image, sound } = pages[index];
      Object.assign(picture.loadTexture(image), { width, height });
      previous.loadTexture(table.preBtn.images[index > 0 ? 1 : 0]);
      next.loadTexture(table.nextBtn.images[index < pages.length - 1 ? 1 : 0]);
      speaker.visible = Boolean(sound);
      await say(sound);

      let turned = index;
      // The target is held between 0 and the last index: with three pages, next at index 2 gives
      // min(3, 2) = 2, so turned equals index and the page is neither drawn nor said again.
      while (turned === index) {
        const pressed = await step.pressed(sound ? [previous, next, speaker] : [previous, next]);
        if (pressed === speaker) await say(sound);
        else turned = Math.min(Math.max(0, index + (pressed === next ? 1 : -1)), pages.length - 1);
      }
      index = turned;
    }
  }
}
