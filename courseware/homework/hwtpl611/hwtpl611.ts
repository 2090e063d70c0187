/*
 * Runs a homework in which the blanks of a text are filled from an on-screen keyboard. One
 * keyboard and one pair of buttons serve the whole lesson, while each page gets its own text,
 * pictures and sounds. Keys go from the keyboard to the text of the present page; the text reports
 * back when typing begins, which raises the layout, and whether its slots are filled, which
 * decides if the child may submit. `homework` then asks the text to check itself.
 */
import type { Group, Sprite } from '#stage';
import { Activity, homework, type Media, shuffled, speaker, type Step, type Task } from '#flow';
import { decodeText } from '#framework/util/escapes';
import { type Introduced, introduction, mediaOf } from '../looks';
import { Keyboard } from './parts/Keyboard';
import { type SlotKind, SlotText } from './parts/SlotText';
import table from './static-resource';

interface Page {
  question: {
    /** Percent-encoded, like the answers; each underscore is a blank. */
    text: string;
    answer?: string | string[];
  }[];
  image?: string;
  imageSound?: { sound?: string };
  /** Has to be heard before the child types. */
  sound?: string;
  type?: number;
}

interface Lesson extends Introduced {
  isRandom?: boolean;
  pages: Page[];
}

/**
 * Any other number gives one slot for the whole answer; a page without a type counts as 2.
 */
const KINDS: Partial<Record<number, SlotKind>> = { 1: 'letter', 2: 'word' };
const MIDDLE = 400;
const PANEL = { x: 160, width: 480, height: 228 };
/**
 * Tops of the text panel and of the buttons. The panel is 228 high, so here it ends at 504, just
 * above the buttons at 518; raised, the buttons start at 258 and have 62 pixels before the
 * keyboard at 320.
 */
const LOW = { panel: 276, buttons: 518 };
/** A page with a sound and no picture. */
const HIGH = { panel: 208, buttons: 446 };
/** While the keyboard is up. */
const RAISED = { panel: 24, buttons: 258 };
/**
 * Shared by the panel's CSS transition and the moves on the stage, so that both take equally long.
 */
const SLIDE = 500;
/**
 * By key code. Other codes type their character; the keys that change the layer or hide the
 * keyboard are dealt with there and don't arrive here.
 */
const KEYS: Partial<Record<number, (text: SlotText) => void>> = {
  402: (text) => text.backSpace(),
  404: (text) => text.moveCursor(-1),
  405: (text) => text.moveCursor(1),
  406: (text) => text.space(),
  407: (text) => text.enter(),
};

/** Answers are typed into the blanks of a text. */
export default class Hwtpl611 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => mediaOf(lesson, table);

  #keyboard!: Keyboard;
  #submit!: Sprite;
  #next!: Sprite;
  #text?: SlotText;
  /** Brings the page back down when the keyboard goes. */
  #lower = () => {};

  protected override canPlay() {
    const { pages } = this.data;
    // The underscore is looked for in the encoded text, as percent-encoding leaves it as it is.
    const hasBlank = ({ question }: Page) =>
      question.some(({ text }) => text.includes('_')) && answersOf(question).length > 0;
    return pages.length > 0 && pages.every(hasBlank);
  }

  protected async play(step: Step) {
    const { pages, isRandom } = this.data;
    const button = (look: string) => this.createSprite(MIDDLE, LOW.buttons, look, { anchor: [0.5, 0] });
    this.createSprite(0, 0, 'bg');
    // The panel is an HTML element and no sprite, so it is hidden separately while the exit is
    // shown.
    const showText = (isShown: boolean) => () => void (this.#text && (this.#text.panel.hidden = !isShown));
    this.createHwToolbar().addEvents({ showExit: showText(false), hideExit: showText(true) });
    this.#submit = button('icon_submit_02');
    this.#next = button('btn_next');
    this.#keyboard = new Keyboard(
      step,
      (key, code) => this.#text && (KEYS[code] ?? ((text) => text.type(key)))(this.#text),
      () => this.recoverLayout(),
    );
    // Lives as long as its page: it is ended when the next page is made. The panel and the slides
    // hang on it, the sounds on `answering`.
    let page: Step | undefined;
    await homework(step, {
      pages: isRandom ? shuffled(pages) : pages,
      task: (content, group, answering) => {
        page?.end();
        page = step.inner();
        return this.createStem(content, group, answering, page);
      },
      firstAudio: introduction(this.data),
      submit: this.#submit,
      next: this.#next,
      finish: 'btn_finish',
    });
  }

  private createStem(content: Page, group: Group, answering: Step, page: Step): Task {
    const rest = content.sound && !content.image ? HIGH : LOW;
    // The buttons are shared by the pages, so their place is set anew for each one.
    this.#submit.y = this.#next.y = rest.buttons;
    group.y = 70;
    // The group travels as far as the buttons: from 518 up to 258 it goes from 70 to -190, and
    // back at rest it is at 70 again.
    const slide = ({ panel, buttons }: typeof rest) => {
      text.panel.style.top = `${panel}px`;
      void page.move(this.#submit, { y: buttons }, SLIDE);
      void page.move(group, { y: 70 + buttons - rest.buttons }, SLIDE);
    };
    // Does nothing until `homework` hands over its own callback through `answer`.
    let ready: (isReady: boolean) => void = () => {};
    const text: SlotText = new SlotText(
      page,
      { ...PANEL, y: rest.panel },
      content.question.map(({ text: line }) => decodeText(line)).join('\n'),
      answersOf(content.question),
      KINDS[content.type ?? 2] ?? 'answer',
      {
        // Comes with the first tap that sets a cursor, and again after the cursor has been
        // removed.
        focused: () => {
          this.#keyboard.show();
          slide(RAISED);
          this.#lower = () => slide(rest);
        },
        changed: (areFilled) => ready(areFilled),
      },
    );
    const { panel } = text;
    panel.style.background = `url(${this.util.loadedUrl('bg_text_normal')}) 0 0 / 100% 100%`;
    panel.style.transition = `top ${SLIDE}ms linear`;
    this.#text = text;
    // The slots stay disabled until the sounds that must be heard are over.
    void this.createSounds(content, group, answering).then(() => text.open());
    return {
      answer: (_, isReady) => void (ready = isReady),
      isRight: () => text.check(),
      wrong: () => {}, // the child may type while the sound is heard
      right: () => {
        panel.style.boxShadow = '0 0 15px 3px #68b1e0';
        // `hide` doesn't call the keyboard's `hidden` callback, so the layout is brought back
        // explicitly below.
        if (this.#keyboard.isShown) this.#keyboard.hide();
        this.recoverLayout();
      },
    };
  }

  /**
   * Without a cursor the next tap on a slot counts as the first again and raises everything.
   * `#lower` is emptied so that a second call doesn't slide once more.
   */
  private recoverLayout() {
    this.#text?.removeCursor();
    this.#lower();
    this.#lower = () => {};
  }

  /** The picture and the speakers. Over when the child has heard what it has to hear. */
  private async createSounds({ image, imageSound, sound }: Page, group: Group, step: Step) {
    const frame = image && group.add(this.util.createImageWithBg(this, 'bg_pic', image, 232 / 246));
    let heard: Promise<void> | undefined;
    if (frame) frame.x = MIDDLE - frame.width / 2;
    if (frame && imageSound?.sound) {
      const button = this.util.createSpeakerAnimationBtn(0, 0, 'smallSpeaker', false);
      frame.addChild(button).position.set(frame.width - button.width - 10, frame.height - button.height - 10);
      const said = speaker(step, button, imageSound.sound);
      // The whole picture can be pressed too, and counts as heard when `say` reports success.
      // Whichever ends first, this or the small speaker, opens the text.
      const tapped = new Promise<void>((resolve) => {
        step.whenPressed([frame], async (_, press) => {
          if (await press.say(imageSound.sound, { lit: [button.talk] })) resolve();
        });
      });
      heard = Promise.race([said, tapped]);
    }
    // The page's own sound replaces the picture's as the one to wait for.
    if (sound) {
      const button = group.add(this.util.createSpeakerAnimationBtn(0, 0, 'bigSpeaker'));
      button.anchor.set(0.5);
      // The centre is the anchor, so half the width is taken off to leave 40 pixels between
      // speaker and picture.
      if (frame) button.position.set(frame.x - 40 - button.width / 2, (frame.height - button.height) / 2);
      else button.position.set(MIDDLE, 72 + button.height / 2);
      heard = speaker(step, button, sound);
    }
    // Undefined on a page without sounds, which is over at once.
    await heard;
  }
}

/**
 * In the order of the lines, single answers and lists alike: 'raining' and ['river', 'grass']
 * become three entries. Lines without an answer add nothing.
 */
const answersOf = (question: Page['question']): string[] =>
  question.flatMap(({ answer }) => answer ?? []).map((answer) => decodeText(answer));
