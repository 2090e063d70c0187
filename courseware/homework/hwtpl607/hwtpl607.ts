/*
 * Shows a question, written, spoken or both, above a set of text options and judges the one
 * chosen. `play` hands the pages to `homework`, which gets a task for each from
 * `createImageAndItems`; `createQuestion` builds the upper part and tells where the options begin.
 * The callbacks of a task share `chosen` and `isHeard`. With a speaker, the options open only when
 * the question was heard to its end, and each new hearing during the answer closes them meanwhile.
 */
import type { Group } from '#stage';
import { Activity, fit, homework, type Media, type Step, type Task } from '#flow';
import { canChoose, createTextOptions, showLook, type TextOption } from '#flow/textOptions';
import { unescapeText } from '#framework/util/escapes';
import '#framework/richtext/PhaserRichTextNew';
import { showOpen } from '../looks';
import table from './static-resource';

interface Page {
  /** Has to be heard before the options open. */
  sound?: string;
  /** Escaped mark-up; underscores are a blank. */
  sentence?: string;
  /** The first one is right. */
  items: string[];
  /** The options stand in a row, not in a column. */
  isHorizontal?: boolean;
}

interface Lesson {
  firstAudio?: { sound: string };
  isRandom?: boolean;
  pages: Page[];
}

const SENTENCE = { font: 'Century Gothic', fontSize: '26px', fill: '#000000', maxwidth: 600 };
const OPTION = { font: 'Century Gothic', fontSize: '28px', fill: '#000000' };
/**
 * No-break spaces give the underline a width and keep the blank from being broken over two lines.
 */
const BLANK = `<span style="text-decoration: underline">${'\u00a0'.repeat(11)}</span>`;
const MIDDLE = { x: 400, y: 240 };
const ROOM = { width: 760, height: 390 };
const GAP = { toOptions: 30, column: 14, row: 30, toSentence: 20 };

/** One of several texts fills the blank of a sentence, or answers what is heard. */
export default class Hwtpl607 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], speakers: true, homework: true });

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
      waits: Boolean(pages[0]?.sound),
      submit: this.createSprite(380, 444, table.yellowSubmit),
      flash: table.greenSubmit.image,
      atOnce: true,
    });
  }

  /**
   * Lays everything out around x = 0 and from y = 0 downwards, then scales and moves the group as
   * a whole, so the single places need not know the stage.
   */
  private createImageAndItems(page: Page, group: Group): Task {
    const { isHorizontal } = page;
    const { button, bottom } = this.createQuestion(page, group);
    const style = { looks: table, style: OPTION, lineHeight: 30, paddingLeft: 10, paddingRight: 10 };
    const options = createTextOptions(this, page.items, { ...style, isRandom: this.data.isRandom });
    const look = (option: TextOption, name: 'normal' | 'select' | 'right' | 'wrong') =>
      showLook(option, table, name, isHorizontal);

    const [first] = options;
    // The last gap is taken off again: three options 100 wide give 3 * 130 - 30 = 360, so they
    // start at -180, -50 and 80. The first option's size stands for all.
    const rowWidth = options.length * (first.width + GAP.row) - GAP.row;
    options.forEach((option, i) => {
      const x = isHorizontal ? i * (first.width + GAP.row) - rowWidth / 2 : -first.width / 2;
      const y = bottom + (isHorizontal ? 0 : i * (first.height + GAP.column));
      group.add(option).position.set(x, y);
      look(option, 'normal');
    });
    const height = bottom + (isHorizontal ? 1 : options.length) * first.height;
    const { scale } = fit(group, ROOM.width, ROOM.height);
    // The height has to be scaled, too: 300 at a scale of 0.5 lifts the group by 75, to y = 165.
    group.position.set(MIDDLE.x, MIDDLE.y - (height * scale.y) / 2);

    let chosen: TextOption | undefined;
    // Without a speaker there is nothing to wait for, so the options are open from the start.
    let isHeard = !button;
    showOpen(options, isHeard);
    /** Says the question; true when it was heard to its end. */
    const ask = (press: Step) => {
      button?.flash?.stop();
      return press.say(page.sound, { lit: button && [button.talk] });
    };
    return {
      // `isHeard` lives outside this callback, so a further attempt opens the options at once and
      // does not ask for another hearing.
      answer: (asking, ready) => {
        let choosing: Step | undefined;
        const open = () => {
          // The options get an inner step of their own, which can be ended while the speaker goes
          // on taking presses.
          choosing = asking.inner();
          showOpen(options, true);
          choosing.whenPressed(
            options,
            (option) => {
              // All options are drawn anew, as the one chosen before has to lose its mark.
              for (const one of options) look(one, one === option ? 'select' : 'normal');
              chosen = option;
              ready();
            },
            { on: 'release' },
          );
        };
        if (isHeard) open();
        if (!button) return;
        asking.whenPressed([button], async (_, press) => {
          // The options close before the sound starts. If it is broken off they stay closed, even
          // when an earlier hearing had opened them; a choice already made is kept.
          choosing?.end();
          showOpen(options, false);
          if (!(await ask(press))) return;
          isHeard = true;
          open();
        });
      },
      isRight: () => Boolean(chosen?.isTrue),
      right: () => chosen && look(chosen, 'right'),
      // Shows wrong, normal, wrong for 200 ms each and leaves the option normal for the next
      // attempt. It counts on a choice being there, which holds as `ready` is called only after
      // `chosen` is set.
      wrong: async (judged) => {
        for (const name of ['wrong', 'normal', 'wrong'] as const) {
          look(chosen!, name);
          await judged.wait(200);
        }
        look(chosen!, 'normal');
      },
      after: (turn) => button && turn.whenPressed([button], (_, press) => ask(press)),
    };
  }

  /** Speaker and sentence in one line, and where the options begin. */
  private createQuestion({ sound, sentence }: Page, group: Group) {
    const button = sound ? this.util.createSpeakerAnimationBtn(0, 0, 'bigSpeaker') : undefined;
    if (button) group.add(button);
    // Unescaping comes first, so that the span is put into finished mark-up. A run of underscores
    // is one blank: '___' gives one, not three.
    const markup = unescapeText(sentence ?? '').replace(/_+/g, BLANK);
    const text = markup ? this.add.richtextNew(0, 0, markup, SENTENCE, group) : undefined;
    const toText = button ? button.width + GAP.toSentence : 0;
    // Speaker and text are centred together: a speaker 60 wide and a text of 300 give 80 + 300 =
    // 380, so the speaker starts at -190 and the text at -110.
    const width = text ? toText + text.width : (button?.width ?? 0);
    if (button) button.position.set(-width / 2, text ? (text.height - button.height) / 2 - 3 : 0);
    if (text) text.x = toText - width / 2;
    // The text decides the height when there is one, and the speaker is set to its middle. With
    // neither, the options begin at 0.
    const height = text?.height ?? button?.height;
    return {
      button,
      bottom: height === undefined ? 0 : height + GAP.toOptions,
    };
  }
}
