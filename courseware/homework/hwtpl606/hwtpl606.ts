/*
 * Shows a sentence, with a picture if there is one, over a yes and a no button.
 * `createImageAndItems` stacks these from the top down, then moves the group so that the stack is
 * centred. In the task it returns, `answer` waits for a single press, which is judged without a
 * button to confirm it. A miss takes that button out of `open`, which the next `answer` reads.
 */
import type { Group, Sprite } from '#stage';
import { Activity, homework, type Media, type Step, type Task } from '#flow';
import '#framework/phaserplugins/EditSprite';
import '#framework/richtext/PhaserRichText';
import { showOpen } from '../looks';
import table from './static-resource';

interface Page {
  /** Escaped mark-up. */
  sentence: string;
  image?: string;
  isRight?: boolean;
}

interface Lesson {
  firstAudio?: { sound: string };
  pages: Page[];
}

const SENTENCE = { font: 'Century Gothic', fontSize: '26px', fill: '#000000' };
const WIDTH = 680;
const MIDDLE = { x: 400, y: 240 };
const TO_BUTTON = 60;

/** Is a sentence true? The press is the answer. */
export default class Hwtpl606 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], homework: true });

  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { pages, firstAudio } = this.data;
    this.createSprite(0, 0, table.bg);
    await homework(step, {
      pages,
      task: (page, group) => this.createImageAndItems(page, group),
      firstAudio: firstAudio?.sound,
      waits: true,
      atOnce: true,
    });
  }

  private createImageAndItems(page: Page, group: Group): Task {
    // A page that does not say whether it is right counts as false, so "no" is its answer.
    const { sentence, image, isRight = false } = page;
    const isLast = page === this.data.pages.at(-1);
    // The grey button lies below the real one, which comes with the right answer.
    const soon = isLast ? table.btn_finish_disable : table.btn_next_disable;
    const statement = this.add.richtext(0, 0, sentence, SENTENCE, group);
    Object.assign(statement, { maxwidth: WIDTH, myalign: 'center' }).anchor.set(0.5, 0);
    // `bottom` is where the next thing starts, measured from the top of the group; each part below
    // moves it on.
    let bottom = statement.height;
    if (image) {
      const frame = group.add(this.createSprite(0, bottom + 30, table.bg_pic, { anchor: [0.5, 0] }));
      const picture = group.add(this.add.editsprite(0, frame.y + 10, image));
      Object.assign(picture, { trueWidth: 240, trueHeight: 180 }).anchor.set(0.5, 0);
      bottom = frame.y + frame.height + 40;
    } else {
      bottom += 90;
    }
    const put = (look: { image: string }, side: -1 | 1) => {
      const button = group.add(this.createSprite(0, bottom, look, { anchor: [0.5, 0] }));
      // Leaves `TO_BUTTON` between the middle line and the button's near edge. A button 100 wide
      // has its middle at 110 to either side and starts at 60.
      button.x = side * (TO_BUTTON + button.width / 2);
      return button;
    };
    const [yes, no] = [put(table.btn_left_normal, -1), put(table.btn_right_normal, 1)];
    // The buttons are the last of the stack, so its height is `bottom` plus theirs. With 300 and
    // 60 the group goes to y = 60, which puts its middle at 240.
    group.position.set(MIDDLE.x, MIDDLE.y - (bottom + yes.height) / 2);
    // Taking off `group.y` undoes the group's own shift, so the lower edge lies at 540 on every
    // page. With the group at 60 this is 480 inside it. It has to come after the group is placed.
    const next = group.add(this.createSprite(0, 540 - group.y, soon, { anchor: [0.5, 1] }));

    // The buttons that can still be pressed, kept from one try to the next.
    const open = new Set([yes, no]);
    const right = isRight ? yes : no;
    let pressed: Sprite | undefined;
    showOpen([yes, no], false);
    return {
      answer: async (asking, ready) => {
        showOpen([yes, no], true);
        // The list is made anew from `open` each time, so a button that was a miss is not offered
        // again.
        pressed = await asking.pressed([...open], { on: 'release' });
        ready();
      },
      // Compares sprites: on a true sentence `right` is the left button, on a false one the right
      // button.
      isRight: () => pressed === right,
      right: () => {
        next.destroy();
        right.loadTexture((right === yes ? table.btn_left_highlight : table.btn_right_highlight).image);
      },
      wrong: () => {
        const missed = pressed === yes ? yes : no;
        // The button keeps its wrong look, and only the right one is left for the next try.
        open.delete(missed);
        missed.loadTexture((missed === yes ? table.btn_left_wrong : table.btn_right_wrong).image);
      },
    };
  }
}
