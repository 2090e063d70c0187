/*
 * Asks a question with several texts to choose from, beside a picture if there is one.
 * `createImageAndItems` places things in the order in which their sizes become known: question,
 * frame, options, and at last the whole group, which is scaled to the room and centred. The task
 * it returns shares `chosen` among its callbacks, and `homework` decides when each of them runs.
 */
import type { Group } from '#stage';
import { Activity, fit, homework, type Media, type Step, type Task } from '#flow';
import { canChoose, createTextOptions, showLook, type TextOption } from '#flow/textOptions';
import '#framework/phaserplugins/EditSprite';
import { unescapeText } from '#framework/util/escapes';
import '#framework/richtext/PhaserRichTextNew';
import { showOpen } from '../looks';
import table from './static-resource';

interface Page {
  /** Escaped mark-up, like the options. */
  sentence: string;
  pic?: { image: string };
  /** The first one is right. */
  items: string[];
}

interface Lesson {
  firstAudio?: { sound: string };
  isRandom?: boolean;
  pages: Page[];
}

const SENTENCE = { font: 'Century Gothic', fontSize: '26px', fill: '#000000', maxwidth: 680 };
const OPTION = { font: 'Century Gothic', fontSize: '26px', fill: '#000000' };
const MIDDLE = { x: 400, y: 246 };
const ROOM = { width: 760, height: 440 };
const GAP = 48;

/** One of several texts beside a picture answers a question. */
export default class Hwtpl605 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], homework: true });

  protected override canPlay() {
    return canChoose(this.data.pages);
  }

  protected async play(step: Step) {
    const { pages, firstAudio } = this.data;
    this.createSprite(0, 0, table.bg);
    await homework(step, {
      pages,
      task: (page, group) => this.createImageAndItems(page, group),
      firstAudio: firstAudio?.sound,
      waits: true,
      submit: this.createSprite(400, 540, table.submit.images[0], { anchor: [0.5, 1] }),
      touch: ['submit'],
      atOnce: true,
    });
  }

  private createImageAndItems({ sentence, pic, items }: Page, group: Group): Task {
    const question = this.add.richtextNew(0, 0, unescapeText(sentence), SENTENCE, group);
    // The frame hangs 30 below the question, so a question of several lines pushes everything else
    // down.
    const frame = group.add(this.createSprite(0, question.height + 30, table.bg_pic));
    // Without a picture the frame is hidden but not left out, as its size still places the options
    // and the question.
    frame.visible = Boolean(pic?.image);
    if (pic?.image) {
      const picture = this.add.editsprite(frame.x + 10, frame.y + 10, pic.image);
      Object.assign(group.add(picture), { trueWidth: 320, trueHeight: 240 });
    }

    const style = { looks: table, style: OPTION, lineHeight: 30, isRandom: this.data.isRandom };
    const options = createTextOptions(this, items, style);
    // Each option counts as a quarter of the frame's height. In a frame 260 high, three options
    // take 195 and start 32.5 below its top; four start level with it.
    let y = frame.y + (frame.height - (frame.height * options.length) / 4) / 2;
    for (const option of options) {
      // The middle of an option lies 25 below `y`. One that is 30 high starts at `y` + 10, and the
      // next `y` is 44 further down.
      group.add(option).position.set(frame.width + GAP, y + 25 - option.height / 2);
      y += option.height + 14;
    }
    // The first option's width stands for the whole column; with no options it is 0.
    const width = frame.width + GAP + (options[0]?.width ?? 0);
    // Centres the question over frame and options together. If they are 668 wide and the question
    // 600, it starts at 34.
    question.x = (width - question.width) / 2;
    // Has to follow the last `add`, so that the scale is worked out from the full contents.
    const { scale } = fit(group, ROOM.width, ROOM.height);
    // The group grows from its upper left corner, so half of the scaled size is taken from the
    // middle. At scale 1, contents 700 wide and 300 high go to 50, 96.
    group.position.set(MIDDLE.x - (width * scale.x) / 2, MIDDLE.y - ((frame.y + frame.height) * scale.y) / 2);

    let chosen: TextOption | undefined;
    showOpen(options, false);
    return {
      answer: (asking, ready) => {
        showOpen(options, true);
        asking.whenPressed(
          options,
          (option) => {
            // Goes through all options, so that the one chosen before loses its mark.
            for (const one of options) showLook(one, table, one === option ? 'select' : 'normal');
            chosen = option;
            ready();
          },
          { on: 'release' },
        );
      },
      // The mark travels with the option, so a mixed order does not change which one is right.
      isRight: () => Boolean(chosen?.isTrue),
      right: () => chosen && showLook(chosen, table, 'right'),
      wrong: async (judged) => {
        const option = chosen!;
        showLook(option, table, 'wrong');
        await judged.wait(500);
        // The first step repeats the look already shown, so the option looks wrong for 800 ms
        // before it first changes. The whole takes 2300 ms and ends with the normal look.
        for (const look of ['wrong', 'normal', 'wrong', 'normal', 'wrong', 'normal'] as const) {
          showLook(option, table, look);
          await judged.wait(300);
        }
      },
    };
  }
}
