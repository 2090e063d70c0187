/*
 * Runs a homework in which one of several texts is chosen as the answer to a question.
 * `createQuestion` lays a page out and hands `homework` the callbacks that open the options, judge
 * the choice and mark it. The choice is kept there for each page, and submitting becomes possible
 * once an option has been pressed. After a miss the looks are reset and the options can be opened
 * again.
 */
import type { Group, Sprite } from '#stage';
import { Activity, homework, type Media, shuffled, speaker, type Step, type Task } from '#flow';
import '#framework/richtext/PhaserRichTextNew';
import { unescapeText } from '#framework/util/escapes';
import type { SpeakerButton } from '#framework/util/Util';
import { type Introduced, introduction, mediaOf, showOpen } from '../looks';
import { scrollText } from '../scrollText';
import table from './static-resource';

interface Option {
  /** Escaped mark-up, like the question. */
  text: string;
  isAnswer?: boolean;
  sound?: string;
}

interface Page {
  text: string;
  sound?: string;
  options: Option[];
}

interface Lesson extends Introduced {
  pages: Page[];
}

interface Shown {
  sprite: Sprite;
  option: Option;
  speaker?: SpeakerButton;
}

const STYLE = { font: 'Century Gothic', fontSize: '20px', fill: table.color.normal, align: 'left' } as const;
const MIDDLE = 400;
const TEXT = { width: 540, height: 170 };
/** The bar stands at the right edge of the window. */
const BAR = { x: 560, y: -16, height: 202 };
/**
 * The order of the pictures in the table matters here.
 */
const [NORMAL, SELECTED, RIGHT, WRONG] = table.img_option.images;

/** One of several texts answers a question, which may be a whole story that scrolls. */
export default class Hwtpl612 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => mediaOf(lesson, table);

  protected override canPlay() {
    const { pages } = this.data;
    // A page without a right option could not be solved.
    return pages.length > 0 && pages.every(({ options }) => options.some(({ isAnswer }) => isAnswer));
  }

  protected async play(step: Step) {
    const [submit, lit] = table.submit.images;
    this.createSprite(0, 0, table.background);
    await homework(step, {
      pages: this.data.pages,
      task: (page, group, answering) => this.createQuestion(page, group, answering),
      firstAudio: introduction(this.data),
      waits: true,
      submit: this.createSprite(MIDDLE, 590, submit, { anchor: [0.5, 1] }),
      flash: lit,
      checking: submit,
      touch: ['submit', 'next'],
      next: this.createSprite(MIDDLE, 580, table.button.next, { anchor: [0.5, 1] }),
      atOnce: true,
    });
  }

  private createQuestion({ text, sound, options }: Page, group: Group, answering: Step): Task {
    // Options are 60 apart, and each one lifts the page by half of that, which keeps it centred:
    // with two the frame starts at 116 and the options at 328, with four at 56 and 268.
    const top = 176 - 30 * options.length;
    const frame = group.add(this.createSprite(MIDDLE, top, table.question_bg, { anchor: [0.5, 0] }));
    const question = this.add.richtextNew(0, 0, unescapeText(text), {
      ...STYLE,
      maxwidth: TEXT.width,
      lineSpacing: -2,
    });
    // The window for the text begins 30 pixels inside the frame's left edge.
    const corner = { x: MIDDLE - frame.width / 2 + 30, y: top + 20 };
    scrollText(this, question, { ...corner, ...TEXT, bar: BAR }, group);
    const asks = sound ? group.add(this.util.createSpeakerAnimationBtn(720, 0, 'bigSpeaker')) : undefined;
    if (asks) asks.y = top + 210 - asks.height;

    // Shuffled anew whenever a page is made; the right one is known by its `isAnswer`, not by its
    // place.
    const shown = shuffled(options).map((option, k) => this.createOption(option, top + 212 + 60 * k, group));
    const sprites = shown.map(({ sprite }) => sprite);
    // Called without an option, it puts them all back to the normal look.
    const select = (chosen?: Shown) =>
      shown.forEach((one) => one.sprite.loadTexture(one === chosen ? SELECTED : NORMAL));
    let chosen: Shown | undefined;
    let areSpeakersOpen = false;
    // Closed until `answer` is called.
    showOpen(sprites, false);
    return {
      answer: (asking, ready) => {
        // `answer` may come again after a miss. The speakers belong to the longer `answering`
        // step, so they are set up just once, while the presses below are set up for each asking.
        if (!areSpeakersOpen) {
          areSpeakersOpen = true;
          if (asks) void speaker(answering, asks, sound);
          for (const { speaker: button, option } of shown)
            if (button) void speaker(answering, button, option.sound);
        }
        showOpen(sprites, true);
        asking.whenPressed(shown, (one) => {
          // Pressing another option before submitting replaces the choice.
          chosen = one;
          select(one);
          ready();
        });
      },
      isRight: () => Boolean(chosen?.option.isAnswer),
      right: () => chosen?.sprite.loadTexture(RIGHT),
      // The mark stays for 2 seconds before the options look normal again; `homework` gets the
      // promise to wait for.
      wrong: async (judged) => {
        chosen?.sprite.loadTexture(WRONG);
        await judged.wait(2000);
        select();
      },
    };
  }

  private createOption(option: Option, y: number, group: Group): Shown {
    const sprite = group.add(this.createSprite(90, y, NORMAL));
    // Leaves a tenth of the option's width free; a longer text is cut with an ellipsis.
    const style = { ...STYLE, maxwidth: 0.9 * sprite.width, lineSpacing: -10, ellipses: true };
    const text = this.add.richtextNew(30, 0, unescapeText(option.text), style, sprite);
    // Centred afterwards, as the height is known only once the text has been laid out.
    text.y = (sprite.height - text.height) / 2;
    if (!option.sound) return { sprite, option };
    // The option starts at 90, so this is 5 pixels to the right of it.
    const button = this.util.createSpeakerAnimationBtn(95 + sprite.width, 0, 'optionSpeaker');
    group.add(button).y = y + 35 - button.height / 2;
    return { sprite, option, speaker: button };
  }
}
