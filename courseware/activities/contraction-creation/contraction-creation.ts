/*
 * Lets the child build short words from letters, one page after another, and gives a point for a
 * word that is right within two tries. `makeWord` introduces a page, has `build` collect the
 * letters until the button is pressed, and then has the same `ShortWord` judge, clear or solve the
 * row. The two buttons and the points outlive a page: `play` makes the buttons before the first
 * page, `introduce` makes the points during it, and `play` destroys them after the last.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  draw,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  prompt,
  question,
  type Step,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { type Page, ShortWord, SIGN } from './parts/ShortWord';
import table from './static-resource';

interface Lesson {
  pages: Page[];
}

const { pageImages: images, pageSounds: sounds } = table;
const BROWN = '#FD9B24';
const BLINK = 350;
const PRAISES = [sounds.wellDown, sounds.youGotIt, sounds.wellDown, sounds.Oson];

/** The child makes a short word of the letters of two words. */
export default class ContractionCreation extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Made by `introduce` on the first page, so it can't be used before that.
   */
  #points!: Points;
  #button!: Sprite;
  /** The button while it can be pressed. */
  #active!: Sprite;

  /**
   * Refuses a lesson with a word that can't be made. Apart from the apostrophe, each letter must
   * come from the two words, and a given apostrophe must really occur in the short word.
   */
  protected override canPlay() {
    const canMake = ({ words, wordDrag, isSign }: Page) => {
      const left = [...words.join('')];
      // Takes the letter out, so that a double letter needs two of its kind: "we're" uses both e's
      // of "we" and "are" and leaves the a. The array from `splice` counts as true.
      const takes = (letter: string) => left.includes(letter) && left.splice(left.indexOf(letter), 1);
      const letters = [...wordDrag].filter((letter) => letter !== SIGN);
      return (
        words.length === 2 &&
        letters.length > 0 &&
        letters.every(takes) &&
        (!isSign || letters.length < wordDrag.length)
      );
    };
    const { pages } = this.data;
    return pages.length > 0 && pages.every(canMake);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await step.run(async (title) => {
      title.sprite(0, 0, images.wordBg);
      await title.say(sounds.contractionCreation);
      await title.wait(1000);
    });
    this.createSprite(0, 0, images.blackBg);
    // Both looks share one place, and the active one is made last, so it covers the other when it
    // is shown.
    [this.#button, this.#active] = [images.commitBtn, images.commitBtnCurrent].map((look) =>
      this.createSprite(400, 515, look, { anchor: [0.5, 0] }),
    );
    this.#button.visible = this.#active.visible = false;
    for (const [index, page] of pages.entries()) await step.run((turn) => this.makeWord(turn, page, index));

    this.#points.row.bntGroup.destroy();
    this.#active.destroy();
    this.#button.destroy();
    this.createSprite(400, 280, images.praise, { anchor: 0.5 });
    await leave(step, { say: sounds.letsGo, flash: 'heard', remind: { times: 2, lit: true } });
  }

  private async makeWord(step: Step, page: Page, index: number) {
    const { long, short } = page;
    const word = new ShortWord(step, page);
    await this.introduce(step, word, page, index === 0);

    // `judge` reads what lies in the slots, so it has to come before `clearWrong`, which empties
    // them.
    const showMiss = async (judged: Step, misses: number) => {
      await word.judge(judged);
      await judged.say(sounds.yinxiaoWarn);
      await judged.wait(500);
      word.clearWrong();
      this.#points.mark(index, misses, false);
    };
    // `ask` does nothing because `build` speaks the prompt itself. Its last argument lets slots
    // blink as a hint on the first two pages.
    const { right, misses } = await question<void>(step, {
      ask: () => undefined,
      answer: (asking) => this.build(asking, word, page, index < 2),
      isRight: () => word.isRight,
      wrong: [
        async (_, judged) => {
          await showMiss(judged, 0);
          await judged.say([sounds.say, long, sounds.makeTheContraction, long]);
        },
        (_, judged) => showMiss(judged, 1),
      ],
      tries: 2,
    });
    // A miss was already judged in `showMiss`; a right word still has to turn green and sound
    // here.
    if (right) {
      await word.judge(step);
      await step.wait(1000);
      this.#points.mark(index, misses, true);
      await step.say([draw(PRAISES), sounds.youCreateTheAction, short]);
      await step.wait(1000);
    } else {
      // The second miss has sent the wrong pieces home, so `solve` finds them free and puts them
      // into the empty slots.
      word.solve();
      await step.say([sounds.thisIsContraction, short]);
      word.shine();
      await step.wait(2000);
    }
  }

  private async introduce(step: Step, word: ShortWord, page: Page, isFirst: boolean) {
    if (isFirst) {
      pauseOnly(step);
      await step.say(sounds.youAreCreate);
    }
    // The letters of the two words, kept apart so that each word can be coloured while it is
    // spoken.
    const [first, second] = word.renderPieces();
    if (isFirst) await step.say([sounds.dragTheLetter, sounds.creclyCreateDo]);
    await step.say(sounds.lookTheWords);
    await step.say(page.wordVoice, { lit: [otherLook(first, { fill: BROWN })] });
    await step.wait(1000);
    await step.say(page.not, { lit: [otherLook(second, { fill: BROWN })] });
    if (isFirst)
      this.#points = new Points(this, this.data.pages.length, 'paint', { distance: 28, height: 590 });
    await step.say([sounds.makeTheContraction, page.short]);
    // Stays visible for the later pages; the active look is laid over it when the child may press.
    this.#button.visible = true;
  }

  /** Over when the child presses the button: with all slots full, or after it has done nothing for a long while. */
  private async build(step: Step, word: ShortWord, { long }: Page, hasHints: boolean) {
    const say = [sounds.makeTheContraction, long];
    // The running offer of the button, kept so that it can be taken back when a piece leaves a
    // full row.
    let offer: Step | undefined;
    // Reminders since the child last did something.
    let idle = 0;
    const isBusy = () => (idle = 0);

    await new Promise<void>((pressed) => {
      const offerButton = async () => {
        // Ends the offer before it, so that two never blink at once.
        offer?.end();
        const offering = (offer = step.inner());
        offering.light(otherLook(this.#active, { visible: true }));
        const blink = new ObjectPropertyFlasher(this, this.#active, 'visible', [true, false], {
          duration: BLINK,
        });
        await offering.say(sounds.nowSletHere, { lit: [blink] });
        await offering.pressed([this.#active]);
        pressed();
      };
      const remind = () => {
        // A full row is offered again without counting. Otherwise `idle` becomes 1, then 2, and
        // the child is asked for letters; at 3 the button comes even with empty slots, and the
        // word is judged as it stands.
        if (word.isFull || ++idle > 2) return offerButton();
        if (hasHints) word.hint(step);
        return step.say([sounds.fillingAllTheBox, ...say]);
      };
      // Not awaited: the press on the button ends the waiting, not the prompt.
      void prompt(step, {
        say,
        told: 'onRequest',
        after: isBusy,
        remind: { say: [], begun: true, idle: true, each: remind },
      });
      // Runs after a drop: a full row offers the button, and a row with a gap takes the offer
      // back.
      word.open(step, (isFull) => (isFull ? offerButton() : offer?.end()), isBusy);
    });
    this.toolbar.showPauseBtnOnly();
  }
}
