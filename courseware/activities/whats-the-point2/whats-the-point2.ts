/*
 * Explains what a main idea is and then shows four ways to ask for it. play runs theform, a map
 * that is explained and refilled, then a film, then chooseWord once for each entry of TURNS, each
 * on a screen of its own. The number of the turn ties together the places in TURNS, the questions
 * of the lesson and the lists of the resource table. The child only clicks what is offered, so
 * there is no wrong answer and nothing is scored.
 */
import type { Sprite, Text } from '#stage';
import { Activity, ask, film, leave, type Lit, type Media, otherLook, pauseOnly, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';

interface Turn {
  question: string;
  /** Two answers that stand below it. */
  options: { text: string }[];
  /** Fills the question. */
  keyword: string;
  sound: string;
}

interface Lesson {
  whatGoes: string;
  /** The main idea and a detail. */
  seahorses: string;
  thereAre: string;
  /** Four. */
  arr: Turn[];
}

const FONT = { font: Constant.DEFAULT_FONT, fontWeight: 'bold' };
const ORANGE = '#f59d0b';
/**
 * The picture of the words falls from wordXy to wordTween, while the same words are written at
 * wordDown. The two ends differ by three pixels at most, so one seems to turn into the other. The
 * second answer stands at question, and the first has the same x with questionA as its y. These
 * places suit one question each, so the order of the lesson matters.
 */
const TURNS = [
  { wordXy: [397, 99], wordDown: [525, 270], wordTween: [526, 270], question: [180, 420], questionA: 350 },
  { wordXy: [397, 93], wordDown: [347, 270], wordTween: [347, 267], question: [250, 420], questionA: 350 },
  { wordXy: [397, 103], wordDown: [409, 270], wordTween: [410, 273], question: [150, 420], questionA: 350 },
  { wordXy: [397, 95], wordDown: [389, 249], wordTween: [388, 249], question: [150, 460], questionA: 370 },
];

/** What a main idea is, and the words that ask for it. The child looks on and helps. */
export default class WhatsThePoint2 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [...table.andQuestion, ...table.myWords].map(({ sound }) => sound),
    images: [...table.mostlyabout, ...table.mostlyabout_hi].map(({ image }) => image),
    cutOuts: table.loopBox.map(({ json }) => json),
  });

  /**
   * chooseWord reads one question for each entry of TURNS and two answers from each question.
   * Further questions or answers do no harm, as they are not shown.
   */
  protected override canPlay() {
    const { arr } = this.data;
    return arr.length >= TURNS.length && arr.every(({ options }) => options.length > 1);
  }

  protected async play(step: Step) {
    await step.screen((map) => this.theform(map));
    await film(step, table.clip_anim7.video);
    // Counts through TURNS and not through the lesson, so a fifth question is not played.
    for (const index of TURNS.keys()) await step.screen((turn) => this.chooseWord(turn, index));
    await film(step, table.overVideo.video);
    this.createSprite(0, 0, table.main_background);
    this.createSprite(400, 260, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clip_89, flash: 'again', remind: { times: 2 } });
  }

  /** A map with a main idea and its details, first full, then filled once more. */
  private async theform(step: Step) {
    this.createSprite(0, 0, table.main_background);
    this.createSprite(20, 20, table.sorry_textbox);
    pauseOnly(step);
    // Lies exactly under the plain box made below and is hidden by it. It shows through when that
    // box blinks to alpha 0 or is made invisible, which is how the first detail gets lit later.
    this.createSprite(50, 225, table.seahorsemap_detail1_hi);
    const main = this.createSprite(200, 80, table.seahorsemap_mainempty);
    const mainText = this.createSprite(310, 110, table.seahorsemap_maintext);
    const detail = this.createSprite(50, 225, table.seahorsemap_detail1empty);
    const detailText = this.createSprite(90, 250, table.seahorsemap_detail1text);
    const detail2 = this.createSprite(285, 225, table.seahorsemap_detail2full);
    const detail3 = this.createSprite(540, 225, table.seahorsemap_detail3full);
    this.createSprite(620, 360, table.seahorse_icon);

    const lit = (sprite: Sprite, look: { image: string }) => ({ lit: [otherLook(sprite, look)] });
    await step.say(table.WhatShowYou);
    await step.say(table.idea, lit(main, table.seahorsemap_main_hi));
    await step.say(table.theDetail);
    await step.say(table.medicine, lit(detail, table.seahorsemap_detail1_hi));
    await step.say(table.pollution, lit(detail2, table.seahorsemap_detail2full_hi));
    await step.say(table.decorations, lit(detail3, table.seahorsemap_detail3full_hi));
    await step.say(table.theMap);

    const { whatGoes, seahorses, thereAre } = this.data;
    const question = this.add.text(110, 360, whatGoes, { ...FONT, fontSize: '25px' });
    const rows = [seahorses, thereAre].map((text, i) => {
      const row = this.createSprite(100, 400 + 40 * i, table.answerBoxLong);
      this.add.text(110, 402 + 40 * i, text, { ...FONT, fontSize: '20px' });
      return row;
    });
    // Kept in a variable because both rounds of the empty box light the same question.
    const asked: Lit = otherLook(question, { fill: ORANGE });
    // Empties the main box, so that the question about it makes sense.
    mainText.visible = false;
    await step.say(table.theQuestionSomething);
    main.loadTexture(table.seahorsemap_main_hi.image);
    await step.say(table.emptyBox, { lit: [asked] });
    await step.run(async (filling) => {
      filling.light(otherLook<Sprite>(rows[0], table.answerBoxLongHi));
      const flying = this.createSprite(110, 410, table.seahorsemap_maintext);
      // Not awaited, so the words fly while the sentence is spoken.
      void filling.move(flying, { x: 310, y: 110 }, 800);
      await filling.say(table.fillingMIBox);
      // The speech may be over before the 800 ms are, so the end is set by hand. It is the place
      // of mainText, which stays hidden while this sprite takes over.
      flying.position.set(310, 110);
      await filling.wait(1000);
    });
    main.loadTexture(table.seahorsemap_mainempty.image);
    await step.say(table.sometingTheQuestion);

    // Turning the plain box to alpha 0 uncovers the lit one beneath, so the box seems to flash.
    const blink = new ObjectPropertyFlasher(this, detail, 'alpha', [1, 0], { duration: 400 });
    await ask(step, { say: table.detailBox, lit: [blink], remind: { times: 2, lit: true } }, (asking) =>
      asking.pressed([detail]),
    );
    detailText.visible = false;
    await step.say(table.again);
    // From here on the lit box beneath is the one to be seen, now without its text.
    detail.visible = false;
    await step.say(table.emptyBox, { lit: [asked] });
    await step.run(async (filling) => {
      filling.light(otherLook<Sprite>(rows[1], table.answerBoxLongHi));
      const flying = this.createSprite(100, 450, table.seahorsemap_detail1text);
      void filling.say(table.poof);
      // The last pair, (90, 250), is where detailText stood before it was hidden.
      await filling.move(flying, { x: [30, 90], y: [350, 250] }, 800);
      await filling.wait(1000);
    });
  }

  /** The child lets words drop into a question. */
  private async chooseWord(step: Step, index: number) {
    const {
      wordXy,
      wordDown,
      wordTween,
      question: [x, y],
      questionA,
    } = TURNS[index];
    const { question, options, keyword, sound } = this.data.arr[index];
    this.createSprite(0, 0, table.main_background);
    const box = this.createSprite(50, 140, table.mostlyabout_textbox);
    // The vertical anchor is 0.5, so top is the middle of the first line only when there is one
    // line; a text with a line break is centred on it as a whole. An anchor of 0 makes left the
    // left edge, 0.5 the middle.
    const write = (
      text: string,
      left: number,
      top: number,
      fontSize: string,
      fill: string,
      anchor: number,
    ) => {
      const written = this.add.text(left, top, text, { ...FONT, fontSize, fill, align: 'center' });
      written.anchor.set(anchor, 0.5);
      return written;
    };
    const [first, second] = options;
    const words: Text[] = [
      write(question, 400, 270, '30px', ORANGE, 0.5),
      write(first.text, x, questionA, '25px', '#000000', 0),
      write(second.text, x, y, '25px', '#000000', 0),
    ];
    const key = write(keyword, wordDown[0], wordDown[1], '30px', '#f93efa', 0.5);
    // Apart from visible, so that show(true) brings up the question with its gap still empty and
    // the keyword can fade in later.
    key.alpha = 0;
    const show = (isShown: boolean) => {
      for (const part of [box, ...words, key]) part.visible = isShown;
    };
    // The box and its texts are made before the button and the falling words, which therefore lie
    // above them, and stay hidden until the click.
    show(false);
    const button = this.createSprite(400, 100, table.blankWhiteButton, { anchor: 0.5 });
    const falling = this.createSprite(wordXy[0], wordXy[1], table.mostlyabout[index], { anchor: 0.5 });

    const light = otherLook<Sprite>(button, table.mostlyabout_hi[index]);
    // The first turn explains the button at length, and later turns only ask for the click.
    await ask(
      step,
      {
        say: index ? table.clickHere : table.andQuestion[0],
        lit: [light],
        remind: { times: 2, say: table.clickHere, lit: true },
      },
      (asking) => asking.pressed([button], { on: 'release', held: (_, press) => press.light(light) }),
    );
    show(true);
    // The three moves run side by side: the words shrink and fall within 800 ms but take 2000 to
    // fade. The keyword comes in from 500 to 1300, so the picture is still fading when the text is
    // complete.
    void step.move(falling.scale, { x: 0.55, y: 0.55 }, 800);
    void step.move(falling, { x: wordTween[0], y: wordTween[1] }, 800);
    void step.move(falling, { alpha: 0 }, 2000);
    await step.wait(500);
    void step.move(key, { alpha: 1 }, 800);
    await step.say(sound);
    button.visible = false;
    await step.wait(500);
    show(false);

    const isLast = index === TURNS.length - 1;
    // On the last turn the animal starts with the sentence and at half the speed; on the others it
    // starts after it.
    if (isLast) this.silPlay(step, index, 5);
    // Entry 0 opened the first turn, so turn 0 goes on with entry 1 and turn 3 ends with entry 4.
    await step.say(table.andQuestion[index + 1]);
    if (!isLast) this.silPlay(step, index, 10);
    await step.say([isLast ? undefined : table.poof, table.myWords[index + 1]]);
  }

  private silPlay(step: Step, index: number, playSpeed: number) {
    const { json } = table.loopBox[index];
    // chooseWord does not wait for the animal. As the step owns it, it can't outlast the turn.
    step.own(new SilPlayer(this, json, { playSpeed, isLoop: false, autoPlay: true }));
  }
}
