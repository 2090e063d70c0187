/*
 * Teaches words for one thing and for more: a sign with the title, two examples, a table read
 * aloud, a question with the table at hand, and a review. `play` runs these as screens in that
 * order, and each screen builds what it needs afresh, so the table is made once for reading and
 * again for the question. On the question page the table, the hint and the question itself can be
 * pressed beside the answers until the first miss. Nothing is marked as a point; a wrong answer
 * only narrows the choice to the right one.
 */
import type { Group, Point, Sprite, Text } from '#stage';
import {
  Activity,
  aside,
  ask,
  chosen,
  draw,
  film,
  fit,
  leave,
  type Media,
  offer,
  otherLook,
  paint,
  pauseOnly,
  question,
  shuffled,
  type Sounds,
  type Step,
  write,
} from '#flow';
import type { Filters } from '#framework/core/bitmapFilter';
import type { Colour } from '#framework/util/filtersObject';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { Sign } from '../time-seekers/sign';
import table from './static-resource';

/** Letters from the first place up to the second one are coloured; without that, up to the end of the first word. */
type Marked = { word: string; highIndex: [from: number, to?: number]; sound: string };

interface Example {
  text: string;
  img: { image: string };
  sound: string;
}

interface Lesson {
  genericPurpleSign: { jsonImage: { image: string } };
  singular: string;
  titleSound: { sound: string };
  /** One thing, then more of them. */
  exampleWordList?: Example[];
  singularOne?: { sound: string };
  followMe?: { sound: string };
  /** Row by row, a word for the left and one for the right column. */
  wordsList: Marked[];
  wordsImage: { image: string; y: number }[];
  wordsImageLeft: { image: string }[];
  introduceSound: { sounds: string[] };
  /** The table is read row by row, else column by column. */
  cross?: boolean;
  question: string;
  questionSound: { sound: string };
  questionWord?: string;
  questionWord1?: string;
  questionWord2?: string;
  questionWord3?: string;
  questionWord4?: string;
  /** The first one is right. */
  answerList: { text: string; sound: string }[];
  plural1?: string;
  plural2?: string;
  plural3?: string;
  /** The hint. */
  singularAndPlural: string;
  topic: { sound: string };
  hooray: string[];
  wordsList1Introduce: string[];
  /** Letters fly to their places before the last words. */
  blueBox?: boolean;
  letter?: string[];
  wordS?: { sounds: string[] };
  coord?: Point[];
  finallySound?: { sound: string };
  wordsList1: (Marked & { image: string })[];
}

interface AnswerBox {
  sprite: Sprite;
  words: Text[];
  sound: string;
}

const BLUE = '#1D87ED';
const PURPLE = '#9B4DD0';
const ORANGE = '#ec6800';
const BLACK = '#000000';
const INK = '#2e2a22';
/**
 * Where the table stands beside the question, and where it stands when opened. Its ground is 800
 * by 600, so it measures 304 by 228 at 0.38 and 560 by 420 at 0.7. Both frames are placed 10
 * further up and to the left, to leave an even rim.
 */
const SMALL = { x: 262, y: 32, scale: 0.38 };
const LARGE = { x: 105, y: 38, scale: 0.7 };

/**
 * The two colours in the sign's picture that get replaced, with each channel from 0 to 1: 134 /
 * 255 is about 0.525. They have to fit the picture, or the filters find nothing to change.
 */
const SIGN_FILL = { x: 134 / 255, y: 98 / 255, z: 208 / 255 };
const SIGN_EDGE = { x: 107 / 255, y: 74 / 255, z: 178 / 255 };
const SIGNS = {
  red: { fill: { x: 0.8196, y: 0.33725, z: 0.298 }, edge: { x: 0.705, y: 0.36, z: 0.337 }, reach: 0.12 },
  yellow: { fill: { x: 0.8196, y: 0.6549, z: 0.1294 }, edge: { x: 0.705, y: 0.576, z: 0.2 }, reach: 0.15 },
} satisfies Record<string, { fill: Colour; edge: Colour; reach: number }>;

/** Nouns for one thing and for more: a table of them, and a question. */
export default class TimeSeekersPhase2 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [lesson.wordsList1Introduce],
    cutOuts: [lesson.genericPurpleSign.jsonImage.image],
  });

  /**
   * The first answer is the right one, so without answers the question could not be judged.
   */
  protected override canPlay() {
    return this.data.answerList.length > 0;
  }

  protected async play(step: Step) {
    const { exampleWordList = [] } = this.data;
    await film(step, table.introAnimation.video);
    await step.screen((page) => this.showTitle(page));
    // A lesson without examples still gets this page, as a bare ground with the next button.
    await step.screen(async (page) => {
      if (exampleWordList.length) await this.showExamples(page, exampleWordList);
      else this.drawGround(page, table.background);
      await this.moveOn(page, table.instruct3);
    });
    await step.screen((page) => this.readTable(page));
    await step.screen((page) => this.ask(page));
    await step.screen((page) => this.review(page));
  }

  private drawGround(step: Step, look: { image: string }) {
    // Drawing a new ground also puts the page into its pause-only state, so screens that begin
    // with it need no call of their own.
    pauseOnly(step);
    step.sprite(0, 0, look, { width: this.width, height: this.height });
  }

  private moveOn(step: Step, say: Sounds) {
    const remind = { times: 2, lit: true };
    return offer(step, { say, told: 'meanwhile', lit: ['next'], remind }, ['next']);
  }

  private createSign(
    step: Step,
    colour: keyof typeof SIGNS | undefined,
    text: string,
    fontSize: number,
  ): Sign {
    const { toNewColorFilter } = this.FiltersObject;
    // Without a colour there are no paints, no filters and no fill, and the sign keeps the look of
    // its picture.
    const paints = colour && SIGNS[colour];
    const filters: Filters = paints && [
      toNewColorFilter(0.01, SIGN_FILL, paints.fill),
      toNewColorFilter(paints.reach, SIGN_EDGE, paints.edge),
    ];
    const style = { fontSize, fontWeight: 'bolder', wordWrap: true, wordWrapWidth: 130, fill: colour && INK };
    const { image } = this.data.genericPurpleSign.jsonImage;
    return new Sign(step, { image, speed: 10, filters, text, at: { x: 275, y: 175 }, angle: -22, style });
  }

  private async showTitle(step: Step) {
    const { singular, titleSound } = this.data;
    const { backgroundWatch, instruct1, signSfx, listenUp } = table;
    this.drawGround(step, backgroundWatch);
    const sign = this.createSign(step, 'red', singular, 30);
    await step.say(instruct1);
    // The sign rises while the sounds play; it fades only when both are done.
    await Promise.all([sign.raise(), step.say([signSfx, titleSound, listenUp])]);
    await sign.fade(1000);
  }

  private async showExamples(step: Step, examples: readonly Example[]) {
    this.drawGround(step, table.background);
    await step.say(table.hereDifferent);
    // What is said after each example, by index: one thing first, then more. Either may be
    // missing.
    const after = [this.data.singularOne, this.data.followMe];
    // There is room for two rows, so further examples are left out.
    for (const [i, { text, img, sound }] of examples.slice(0, 2).entries()) {
      const y = 170 + 130 * i;
      step.sprite(600, y, table.bgIconBorder);
      const [first] = write(step, text, { x: 220, y: i ? 320 : 180 }, { fontSize: 50 }).words;
      // Only the first piece of the text turns blue, and a text without pieces is passed over.
      if (first) first.fill = BLUE;
      step.sprite(630, y + 15, img).scale.set(0.75);
      await step.say([sound, after[i]]);
    }
  }

  /** The whole table in a group. Each word tells its column's colour. */
  private createTable(step: Step): { group: Group; words: { text: Text; entry: Marked; colour: string }[] } {
    const { wordsList, wordsImage, wordsImageLeft } = this.data;
    // The step owns the group, and with it all that is added below. One scale and one position
    // then move the whole table.
    const group = step.own(this.add.group());
    // Within this method the name hides the imported `draw`, which picks an entry from a list.
    const draw = (x: number, y: number, look: string | { image: string }) =>
      group.add(this.createSprite(x, y, look));
    draw(0, 0, table.watchTable);
    const words = wordsList.map((entry, i) => {
      // Two words make a row: index 5 gives row 2 and, being odd, the right column.
      const row = Math.floor(i / 2);
      const isLeft = i % 2 === 0;
      // Each further line lifts the word by 22, so that it stays level with its picture. A word on
      // two lines in row 1 starts at 120 + 110 - 22 = 208.
      const y = 120 + 110 * row - 22 * (entry.word.split('\n').length - 1);
      if (!isLeft) draw(640, 85 + 110 * row, table.tableIconBorder);
      const text = this.add.text(isLeft ? 160 : 450, y, entry.word, { fontSize: 24 }, group);
      // A word that is too wide is fitted to its column, so its scale may differ from 1
      // afterwards.
      return { text: fit(text, isLeft ? 270 : 180), entry, colour: isLeft ? PURPLE : ORANGE };
    });
    for (const { image, y } of wordsImage) draw(670, y, image).scale.set(0.75);
    for (const [k, { image }] of wordsImageLeft.entries()) {
      draw(30, 85 + 110 * k, table.tableIconBorder);
      // The left picture takes the height of the right one in the same row; when there is none, it
      // falls back to even rows from 100.
      draw(60, wordsImage[k]?.y ?? 100 + 110 * k, image).scale.set(0.75);
    }
    return { group, words };
  }

  private async readTable(step: Step) {
    const { cross, introduceSound } = this.data;
    pauseOnly(step);
    const { words } = this.createTable(step);
    await step.say(introduceSound.sounds);
    // Even places are the left column and odd ones the right, so eight words are read as 0, 2, 4,
    // 6, 1, 3, 5, 7.
    const columns = [0, 1].flatMap((column) => words.filter((_, i) => i % 2 === column));
    for (const { text, entry, colour } of cross ? words : columns) {
      // The word may already be scaled to fit its column, so it grows from its present size and
      // returns to just that. The colour stays on after reading.
      const { x, y } = text.scale;
      text.scale.set(1.2 * x, 1.2 * y);
      mark(text, entry, colour);
      await step.say(entry.sound);
      text.scale.set(x, y);
    }
    await this.moveOn(step, table.instruct4);
  }

  /**
   * Builds the question page, reads the question, and only then opens the answers. The small table
   * is already fully coloured, since it was read on the page before. What can be done beside
   * answering is put into one function and handed to chooseAnswer, which decides how long it stays
   * open.
   */
  private async ask(step: Step) {
    const { question: asked, questionSound, hooray } = this.data;
    this.drawGround(step, table.watchQuestion);
    const frame = step.sprite(SMALL.x - 10, SMALL.y - 10, table.questionIconBorder);
    const { group, words } = this.createTable(step);
    for (const { text, entry, colour } of words) mark(text, entry, colour);
    place(group, SMALL);
    const hint = step.sprite(600, 100, table.hintHighlight);
    const check = step.sprite(620, 400, table.checkDim);
    const style = { fontSize: '22px', fill: PURPLE };
    const pieces = fit(write(step, asked, { x: 130, y: 300 }, style).words, 640);
    const boxes = this.createBoxes(step);

    await step.say(questionSound);
    // The key words stand out only after the question was heard in full.
    this.showKeyWords(pieces);
    const beside = (asking: Step) => {
      asking.whenPressed([frame], (_, press) => this.enlarge(press, group));
      // The hint can be used once: a single press is awaited, and the button then turns grey. It
      // is not awaited here, so that the answers stay open meanwhile.
      void asking.pressed([hint]).then(() => {
        hint.miravoFilters = [this.FiltersObject.grayFilter];
        return asking.run((hinting) => this.giveHint(hinting));
      });
      asking.whenPressed([pieces], async (_, press) => {
        paint(pieces, PURPLE);
        // Set before the speech starts, so the key words return to their colours even if the
        // reading is cut short.
        press.atEnd(() => this.showKeyWords(pieces));
        await press.say(questionSound);
      });
    };
    // The frame first, then the table; the other way round the frame would cover it.
    frame.bringToTop();
    group.bringToTop();
    // The table's own parts take no presses, which leaves them to the frame that is listened to.
    group.ignoreChildInput = true;
    await this.chooseAnswer(step, boxes, check, beside);
    pauseOnly(step);
    await step.say(table.correctSfx);
    // An empty list gives a sign without text, and nothing is drawn from it.
    const sign = this.createSign(step, undefined, hooray.length ? draw(hooray) : '', 26);
    await Promise.all([sign.raise(), step.say([table.signSfx, table.instruct10])]);
  }

  /** After a wrong answer only the right one is left. `beside` opens what else can be pressed before that. */
  private async chooseAnswer(
    step: Step,
    boxes: readonly AnswerBox[],
    check: Sprite,
    beside: (asking: Step) => void,
  ) {
    const { answerBox, answerBoxHighlight, answerBoxDim } = table;
    // The boxes were shuffled, so their order no longer tells which is right. It is found by its
    // sound, and for that each answer needs a sound of its own.
    const right = boxes.find(({ sound }) => sound === this.data.answerList[0].sound) ?? boxes[0];
    const texts = boxes.flatMap((box) => box.words);
    const flash = new ObjectPropertyFlasher<Text, 'fill'>(
      this,
      texts,
      'fill',
      [BLACK, PURPLE],
      { duration: 300 },
      true,
    );
    await question(step, {
      ask: (misses) =>
        misses
          ? { say: table.instruct1_7, told: 'meanwhile', lit: [this.flashing(right.sprite)], remind: {} }
          : { say: table.clickright, told: 'meanwhile', lit: [flash], remind: { times: 2, lit: true } },
      answer: async (asking, misses) => {
        // The second try offers one box and skips both the extras and the check button.
        if (misses) return asking.pressed([right]);
        beside(asking);
        return chosen(asking, {
          options: boxes,
          look: ({ sprite }, state) =>
            sprite.loadTexture((state === 'chosen' ? answerBoxHighlight : answerBox).image),
          heard: ({ sound }, pick) => pick.say(sound),
          confirm: check,
          looks: [table.checkDim, table.check, table.checkHighlight],
        });
      },
      isRight: (box) => box === right,
      wrong: [
        async (_, judged) => {
          // All boxes are dimmed first and the right one is then given back its plain look; the
          // order matters, as the loop includes it.
          for (const { sprite } of boxes) sprite.loadTexture(answerBoxDim.image);
          right.sprite.loadTexture(answerBox.image);
          await judged.say([table.incorrectSfx, table.instruct9]);
        },
      ],
    });
    // Reached by either way, so the right answer is lit at the end even when it was the only one
    // left.
    right.sprite.loadTexture(answerBoxHighlight.image);
  }

  private createBoxes(step: Step): AnswerBox[] {
    const { answerList, plural1, plural2, plural3 } = this.data;
    // Unused places stay undefined, which equals no word in an answer.
    const plurals = [plural1, plural2, plural3].map((word) => word?.trim());
    return shuffled(answerList).map(({ text, sound }, i) => {
      const sprite = step.sprite(150, 360 + 65 * i, table.answerBox);
      // The place is measured from the box, and an answer with a line break starts higher to leave
      // room for both lines.
      const at = { x: 50, y: text.includes('\n') ? 5 : 18 };
      // Apostrophes and hyphens count as part of a word, so only whole words are marked: with
      // 'foxes' given, 'The foxes sleep' becomes 'The *foxes* sleep', while 'foxs' is left alone.
      const marked = text.replace(/[\w'’-]+/g, (word) => (plurals.includes(word) ? `*${word}*` : word));
      const { words } = write(step, marked, at, { fontSize: '18px' }, sprite);
      // The bold type from the asterisks serves to find the marked words again, and they then get
      // their final slanted style.
      for (const word of words)
        if (word.fontWeight === 'bold')
          word.setStyle({ fontSize: '18px', fontStyle: 'oblique', fontWeight: '900' });
      return { sprite, words, sound };
    });
  }

  private flashing(box: Sprite) {
    const looks = [table.answerBox.image, table.answerBoxHighlight.image];
    return new TextureFlasher(this, box, looks, { duration: 300 });
  }

  private showKeyWords(pieces: readonly Text[]) {
    const { questionWord, questionWord1, questionWord2, questionWord3, questionWord4 } = this.data;
    const keys = [questionWord, questionWord1, questionWord2, questionWord3, questionWord4].map((word) =>
      word?.trim(),
    );
    // A piece must equal a key word apart from spaces around it; a part of a word or a different
    // capital does not match. The rest turns black, which also undoes the purple from a reading.
    for (const piece of pieces) piece.fill = keys.includes(piece.text.trim()) ? PURPLE : BLACK;
  }

  /** A veil that takes all presses as long as something lies beside the question. */
  private cover(step: Step) {
    aside(step);
    pauseOnly(step);
    const veil = step.own(this.add.graphics()).beginFill(0, 0.4).drawRect(0, 0, this.width, this.height);
    veil.inputEnabled = true;
  }

  /** Shows the table large until the child closes it. */
  private async enlarge(step: Step, group: Group) {
    this.cover(step);
    step.sprite(LARGE.x - 10, LARGE.y - 10, table.questionIconBig);
    // The veil and the large frame were drawn after the table, so it has to be raised above them.
    group.bringToTop();
    place(group, LARGE);
    // The table belongs to the question page and outlives this step, so it must be put back by
    // hand. Doing that at the end of the step covers any way of closing.
    step.atEnd(() => place(group, SMALL));
    const close = step.sprite(660, 45, table.close, { anchor: 0.5 });
    const lit = [otherLook(close, table.closeHighlight)];
    await ask(step, { say: table.clickHere, told: 'meanwhile', lit }, (asking) =>
      asking.pressed([close], { on: 'release' }),
    );
  }

  /**
   * The sign with the rule rises over the veil and fades again; only then is the small table
   * pointed out, as the child may want to open it next.
   */
  private async giveHint(step: Step) {
    const { singularAndPlural, topic } = this.data;
    this.cover(step);
    const sign = this.createSign(step, 'yellow', singularAndPlural, 22);
    await Promise.all([sign.raise(), step.say([table.signSfx, topic])]);
    await sign.fade(1000);
    // This frame is 6 wider on each side than the normal border, so it shows as a rim around it.
    const frame = step.sprite(SMALL.x - 16, SMALL.y - 16, table.questionIconHighlight);
    const flash = new ObjectPropertyFlasher(this, frame, 'alpha', [0, 1], { duration: 400 });
    await step.say([table.bgAudio2, table.bgAudio3], { lit: [flash] });
  }

  private async review(step: Step) {
    const { wordsList1Introduce, blueBox, wordsList1 } = this.data;
    this.drawGround(step, table.watchReview);
    const title = step.sprite(25, 150, table.reviewGraphic);
    await step.say(wordsList1Introduce);
    // The title is gone before the letters or the first row appear in its place.
    await step.move(title, { alpha: 0 }, 600);
    if (blueBox) await step.run((flying) => this.flyLetters(flying));
    // Rows are added one by one, each staying in view while the next is spoken. They have a step
    // of their own, which ends before the page is darkened.
    await step.run(async (rows) => {
      for (const [i, entry] of wordsList1.entries()) {
        rows.sprite(120, 70 + 120 * i, table.reviewIconBorder);
        rows.sprite(150, 85 + 120 * i, entry.image).scale.set(0.75);
        const text = rows.own(this.add.text(270, 100 + 120 * i, entry.word, { fontSize: 30 }));
        mark(text, entry, ORANGE);
        await rows.say(entry.sound);
      }
      await rows.say(table.instruct11);
    });
    // The fill is half clear by itself, so moving alpha from 0 to 1 darkens the page by half, not
    // fully. The praise is drawn later and so lies above the shade.
    const shade = step.own(this.add.graphics()).beginFill(0, 0.5).drawRect(0, 0, this.width, this.height);
    shade.alpha = 0;
    await Promise.all([step.move(shade, { alpha: 1 }, 2000), step.say(table.screenDimSfx)]);
    step.sprite(400, 270, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.letsGo, told: 'meanwhile', flash: 'heard', remind: { times: 2 } });
  }

  private async flyLetters(step: Step) {
    const { letter = [], wordS, coord = [], finallySound } = this.data;
    step.sprite(0, 0, table.animBox);
    // Each piece starts in the middle at size 20, grows to 40, shrinks to 24 and then flies to its
    // own place. The next one starts only after that, so two pieces do not meet in the middle.
    // With the sample, 'fox' ends at x 380 and 'es' at 412.
    for (const [k, letters] of letter.entries()) {
      const text = step.own(this.add.text(400, 300, letters, { fontSize: 20 }));
      text.anchor.set(0.5);
      // Not awaited, so that the sound runs along with the movement.
      void step.say(wordS?.sounds[k]);
      await step.move(text, { y: 320, fontSize: 40 }, 600);
      await step.move(text, { y: 300, fontSize: 24 }, 600);
      // A piece without a place of its own stays in the middle.
      if (coord[k]) await step.move(text, { x: coord[k].x, y: coord[k].y }, 1000);
    }
    await step.say(finallySound);
  }
}

/** Colours the letters that a lesson names. */
function mark(text: Text, { word, highIndex: [from, to] }: Marked, colour: string): void {
  // A missing or zero end stands for the end of the first word: in 'foxes run' with only 3 given,
  // letters 3 and 4 are coloured.
  const end = to || word.split(' ')[0].length;
  text.addColor(colour, from);
  // A colour holds from its place onwards, so black has to be set again where the marked letters
  // end. For 'fox' with [3, 3] the colour starts behind the last letter, so none is seen and no
  // black is needed.
  if (end > from) text.addColor(BLACK, end);
}

/**
 * Sets place and size together, so that the table can't keep the scale of one view at the position
 * of the other.
 */
function place(group: Group, { x, y, scale }: { x: number; y: number; scale: number }): void {
  group.position.set(x, y);
  group.scale.set(scale);
}
