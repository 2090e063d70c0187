/*
 * Says a sentence and takes the press on one of two buttons as the judgement, without a check
 * button. `play` hands the pages to `homework`, which gets the callbacks of each from
 * `createPage`. They share `pressed`, the button of the latest attempt, and `heard`, which keeps
 * the buttons closed until the first hearing is over.
 */
import type { Group, Sprite } from '#stage';
import { Activity, homework, type Media, speaker, type Step, type Task } from '#flow';
import { type Introduced, introduction, mediaOf, showOpen } from '../looks';
import table from './static-resource';

interface Page {
  sound: string;
  image?: string;
  /** What the child hears is true. */
  answer: boolean;
}

interface Lesson extends Introduced {
  pages: Page[];
}

const MIDDLE = 400;
const BETWEEN = 120;

/** Is it true what the child hears? The press is the answer. */
export default class Hwtpl610 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => mediaOf(lesson, table);

  protected override canPlay() {
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ answer }) => typeof answer === 'boolean');
  }

  protected async play(step: Step) {
    this.createSprite(0, 0, table.background);
    await homework(step, {
      pages: this.data.pages,
      task: (page, group, answering) => this.createPage(page, group, answering),
      firstAudio: introduction(this.data),
      waits: true,
    });
  }

  private createPage(page: Page, group: Group, answering: Step): Task {
    // The images are used by their index: 0 at rest, 1 when right, 2 when wrong.
    const { right, wrong } = table.button;
    const loud = group.add(this.util.createSpeakerAnimationBtn(MIDDLE, 70, 'bigSpeaker'));
    const yes = group.add(this.createSprite(0, 0, right.images[0], { anchor: 0.5 }));
    const no = group.add(this.createSprite(0, 0, wrong.images[0], { anchor: 0.5 }));
    // Centres the pair: buttons 150 wide get their middles at 265 and 535, with 120 free between
    // them.
    yes.x = (2 * MIDDLE - BETWEEN - yes.width) / 2;
    no.x = yes.x + yes.width + BETWEEN;
    loud.x = MIDDLE - loud.width / 2;
    if (page.image) {
      const frame = group.add(this.createSprite(270, 90 + loud.height, table.wrap));
      const thing = frame.addChild(this.createSprite(130, 100, page.image, { anchor: 0.5 }));
      // Only shrinks: a picture of 480 by 180 is halved to fit the 240 allowed.
      thing.scale.set(Math.min(1, 240 / thing.width, 180 / thing.height));
      yes.y = 330 + loud.height + yes.height / 2;
    } else {
      // Without a picture the speaker moves down: 60 high above buttons of 70, it starts at 160
      // and their middle lies at 345.
      loud.y = (450 - loud.height - yes.height) / 2;
      yes.y = loud.y + loud.height + yes.height / 2 + 90;
    }
    no.y = yes.y;

    const buttons = [yes, no];
    let pressed: Sprite | undefined;
    showOpen(buttons, false);
    let heard: Promise<void> | undefined;
    return {
      answer: async (asking, ready) => {
        // Started once, on the step of the whole page, and kept. A later attempt finds the promise
        // already fulfilled and opens the buttons at once.
        await asking.until((heard ??= speaker(answering, loud, page.sound)));
        showOpen(buttons, true);
        pressed = await asking.pressed(buttons);
        ready();
      },
      // Works for both buttons: pressing no on a false sentence compares false with false and is
      // right.
      isRight: () => (pressed === yes) === page.answer,
      right: () => pressed?.loadTexture((pressed === yes ? right : wrong).images[1]),
      wrong: async (judged, said) => {
        const missed = pressed!;
        const { images } = missed === yes ? right : wrong;
        missed.loadTexture(images[2]);
        // The button rests again when the judging ends; otherwise it would still look wrong in the
        // next attempt.
        judged.atEnd(() => missed.loadTexture(images[0]));
        await said;
      },
      after: (turn) => void speaker(turn, loud, page.sound),
    };
  }
}
