/*
 * Teaches what a fable is, reads one page by page, asks for its lesson and then looks back at the
 * ending. `play` runs these parts strictly in turn, each on a screen of its own, and a part ends
 * when its speech and the child's answer are done. The teaching sentence and the pages share one
 * path: `write` places the words and `read` colours them in time with the sound. The question
 * keeps a set of answers still in play, which its look callback shrinks and its prompts read
 * again.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  chooseRight,
  fit,
  leave,
  type Media,
  offer,
  otherLook,
  pauseOnly,
  readAlong,
  shuffled,
  type Sounds,
  type Step,
  wordsOf,
  write,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Entry {
  /**
   * A page without one shows its words on whatever the screen already has.
   */
  image?: string;
  sentence: string;
  /** Shares of the canvas. */
  x: number;
  y: number;
  sound: string;
  /** Milliseconds of each word. */
  spendTime: number[];
}

interface Lesson {
  /** The teaching sentence, then the pages of the fable. */
  textArray: Entry[];
  question: string;
  /** Four; the first one is right. */
  answerList: { sentence: string; sound: string }[];
}

interface Answer {
  sprite: Sprite;
  text: Text;
  sound: string;
}

const font = 'Century Gothic';
const BLACK = '#000000';
const ORANGE = '#ff8d00';
const GRAY = '#747878';
/** The child turns these pages itself, and the last one. */
const STOPS = new Set([3, 6, 8]);
/**
 * The closing size comes to about 30.8, a little larger than on the pages.
 */
const SIZES = { teaching: 27, page: 29, closing: 600 / 19.5 };
const REMIND = { times: 2, lit: true };
const PRESSED = {
  on: 'release',
  held: (sprite: Sprite, press: Step) => press.light(otherLook(sprite, { alpha: 0 })),
} as const;

/** What a fable is, one to read, and the lesson that it teaches. */
export default class IntroToFablesAndFolktales extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Needs the teaching sentence and at least one page. The answers must be exactly four, as the
   * question screen has room for four rows and the second miss leaves one standing.
   */
  protected override canPlay() {
    return this.data.textArray.length > 1 && this.data.answerList.length === 4;
  }

  protected async play(step: Step) {
    const { textArray } = this.data;
    await step.screen((page) => this.initUi(page));
    await step.screen((page) => this.nextContent(page));
    // Entry 0 is skipped because `nextContent` has already taught with it.
    for (const index of textArray.keys())
      if (index > 0) await step.screen((page) => this.initPages(page, index));
    await step.screen((page) => this.showQuestion(page));
    await this.afterCompletedQuestion(step);
  }

  private async initUi(step: Step) {
    this.createSprite(0, 0, table.bg2);
    this.createSprite(this.width / 2, this.height / 2.3, table.bg1, { anchor: 0.5 }).scale.set(0.65);
    // Drawn last so that it hides the cover beneath until it fades.
    const title = this.createSprite(0, 0, table.bg0);
    pauseOnly(step);
    await step.say(table.introToFablesAndFolktales);
    // Not awaited, so the title fades during the next sentence instead of delaying it.
    void step.move(title, { alpha: 0 }, 1000);
    await step.say(table.haveYouHeard);
    // The cards appear only after the question has been spoken, so the child can't answer too
    // early.
    const yes = this.createSprite(304, 525, table.yesImg, { anchor: 0.5 });
    const no = this.createSprite(496, 525, table.noImg, { anchor: 0.5 });
    const pressed = await ask(step, { say: table.selectYesOrNo, remind: REMIND }, (asking) =>
      asking.pressed([yes, no], PRESSED),
    );
    // Either card leads on to the same story; only the reply differs.
    await step.say(pressed === yes ? table.thatsGreat : table.never);
  }

  private async nextContent(step: Step) {
    // Made before `first` so that it lies underneath; destroying `first` then uncovers it without
    // a gap.
    const second = this.createSprite(0, 0, table.bg4);
    const first = this.createSprite(0, 0, table.bg3);
    await step.say(table.FablesAndFolktales);
    first.destroy();
    await step.say(table.thisStoryWillTold);
    second.destroy();
    this.createNarrator();
    const [teaching] = this.data.textArray;
    const words = this.write(step, teaching, SIZES.teaching);
    await step.say(table.FablesAndFolktalesTeacherALesson);
    await this.read(step, words, teaching, [table.whatLessonDidTheCharacterLearn, table.thisWillHelpYou]);
    await this.goOn(step, table.selectHereToReadAFables);
  }

  private async initPages(step: Step, index: number) {
    const { textArray } = this.data;
    const entry = textArray[index];
    if (entry.image) this.createSprite(0, 0, entry.image);
    const words = this.write(step, entry, SIZES.page);
    if (index === 1) await step.say(table.manyFablesHaveTalking);
    await this.read(step, words, entry, entry.sound);
    if (index === 1) await step.say(table.asYouRead);
    // Other pages turn by themselves after their sound. Nine entries wait at 3, 6 and 8; three
    // entries wait only at 2, the last, so the question never comes before the child has chosen to
    // go on.
    if (STOPS.has(index) || index === textArray.length - 1) await this.goOn(step, table.selectHereToMoveOn);
  }

  private async showQuestion(step: Step) {
    this.add.graphics(0, 0).beginFill(0x87cdeb).drawRect(0, 0, this.width, this.height);
    this.createSprite(0, this.height / 2, table.bg6, { anchor: [0, 0.5] });
    const style = { font, fontSize: 28, fontWeight: 'bold', fill: BLACK };
    fit(this.add.text(400, 108, this.data.question, style), 760).anchor.set(0.5);
    const animal = this.createSprite(400, 477, table.smallAnimal, { anchor: 0.5 });
    const tick = this.createSprite(400, 558, table.tick, { anchor: 0.5 });
    // The tests find the button by this name.
    tick.name = 'check';
    await step.say(table.rememberToAnswer);
    await step.say(table.whenYouSee1, { lit: [otherLook(animal, table.smallLightAnimal)] });

    const answers = this.data.answerList.map((answer) => this.initAnswer(answer));
    const shown = shuffled(answers);
    // Rows stand at 168, 240, 312 and 384. The boxes are 62 high, which leaves gaps of 10 and ends
    // the last at 415, above the animal, whose top is at 435.
    for (const [i, { sprite }] of shown.entries()) sprite.y = 168 + 72 * i;
    await step.say([table.whatLessonDid, table.chooseTheBestAnswer]);
    for (const { sprite, sound } of shown)
      await step.say(sound, { lit: [otherLook(sprite, table.lightTextBox)] });

    // Taken from the lesson's order, not from `shown`, since only there is the right answer first.
    const [right] = answers;
    // Answers that haven't been ruled out. It must be updated before the next prompt, or ruled-out
    // boxes would light up again.
    const left = new Set(answers);
    const flashing = (sprite: Sprite, ...looks: { image: string }[]) =>
      new TextureFlasher(
        this,
        sprite,
        looks.map(({ image }) => image),
        { duration: 350 },
      );
    // The first miss invites another try. The second tells the child to choose the flashing box,
    // which is why `shown` is built on the right answer's sprite.
    await chooseRight(step, {
      options: shown,
      right,
      // Text and box change together for each state. Setting the fill every time also brings the
      // text back to black when an answer is plain or chosen.
      look: (answer, state) => {
        if (state === 'out') left.delete(answer);
        answer.text.fill = state === 'out' ? GRAY : BLACK;
        const look = { plain: table.commonTextBox, chosen: table.lightTextBox, out: table.greyTextBox }[
          state
        ];
        answer.sprite.loadTexture(look.image);
      },
      heard: ({ sound }, pick) => pick.say(sound),
      confirm: tick,
      // A function, so that each prompt lights the answers left at that moment and not the four
      // from the start.
      ask: () => ({
        say: table.chooseTheBestAnswer,
        told: 'onRequest',
        lit: [...left].map(({ sprite }) => otherLook(sprite, table.lightTextBox)),
        remind: { times: 1, lit: true },
      }),
      check: {
        say: table.selectHereToSumbitYourAnswer,
        told: 'meanwhile',
        lit: [flashing(tick, table.tick, table.yellowTick)],
        remind: { times: 1, lit: true },
      },
      wrong: [
        (_, judged) => judged.say([table.wrongSound, table.thinkAboutTheStoryAndTryAgain]),
        (_, judged) => judged.say([table.wrongSound, table.chooseThisOne]),
      ],
      shown: flashing(right.sprite, table.commonTextBox, table.lightTextBox),
    });
    await step.say([table.rightSound, table.yes]);
  }

  /**
   * The text is a child of the box, so its 0, 0 is the box's centre and it follows when the
   * shuffle sets a new y. A limit of 640 in a box 680 wide leaves 20 on either side.
   */
  private initAnswer({ sentence, sound }: Lesson['answerList'][number]): Answer {
    const sprite = this.createSprite(400, 168, table.commonTextBox, { anchor: 0.5 });
    const text = this.add.text(
      0,
      0,
      sentence,
      { font, fontSize: 29, fontWeight: 'bold', fill: BLACK },
      sprite,
    );
    text.anchor.set(0.5);
    return { sprite, text: fit(text, 640), sound };
  }

  /** A look back at the end of the story, and at what a fable does. */
  private async afterCompletedQuestion(step: Step) {
    const { textArray } = this.data;
    // Any length works, as `canPlay` has made sure that this is a page and not the teaching
    // sentence.
    const last = textArray[textArray.length - 1];
    await step.screen(async (page) => {
      pauseOnly(page);
      if (last.image) this.createSprite(0, 0, last.image);
      const words = this.write(page, last, SIZES.closing);
      await page.say(table.letsLookBack);
      await this.read(page, words, last, [last.sound, table.theyShowThat]);
    });
    await step.screen(async (page) => {
      // Redraws the background as well, so it has to come before the words or it would cover them.
      const animal = this.createNarrator();
      this.write(page, textArray[0], SIZES.closing);
      await page.say(table.rememberToAnswer);
      await page.say(table.whenYouSee, { lit: [otherLook(animal, table.bigLightAnimal)] });
      this.createSprite(132, 300, table.praise, { anchor: 0.5 });
      await leave(page, { say: table.LetsGo, flash: 'always', remind: { times: 2 } });
    });
  }

  private createNarrator() {
    this.createSprite(0, 0, table.bg2);
    return this.createSprite(400, 390, table.bigAnimal, { anchor: 0.5 });
  }

  /**
   * The call inside goes to the imported function of the same name, not back to this method.
   * Positions are shares: x 0.06 on a canvas 800 wide gives 48.
   */
  private write(step: Step, { sentence, x, y }: Entry, fontSize: number) {
    const place = { x: x * this.width, y: y * this.height };
    return write(step, sentence, place, { font, fontWeight: 'bold', fontSize, fill: BLACK }).words;
  }

  /** Each word is orange in its time. */
  private read(step: Step, words: Text[], { spendTime }: Entry, sound: Sounds) {
    // The sound is passed apart from the entry because callers add to it or use another, as the
    // teaching screen does. `spendTime` should hold one time per word in reading order, or the
    // colour drifts from the voice.
    return readAlong(step, { units: wordsOf(words), times: spendTime, sound, colours: [BLACK, ORANGE] });
  }

  private async goOn(step: Step, say: Sounds) {
    // Resolves when the child presses the arrow, which holds the screen until then.
    await offer(step, { say, lit: ['next'], remind: REMIND }, ['next']);
  }
}
