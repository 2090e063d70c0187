/*
 * Plays a film, then asks the lesson's questions one after another beside a small book, and ends
 * with praise. The book is made once on the outer step and shared by the questions, while each
 * question's answers, words and button live on a step of their own. `ask` runs the opening, then
 * hands `question` the callbacks that get an answer, judge it, mark it and react to a miss. Wrong
 * rows leave the set `left`, so after two misses the row still in it is the right one, which
 * `pointOut` lets blink.
 */
import type { Point, Sprite, Text } from '#stage';
import {
  Activity,
  chosen,
  film,
  leave,
  type Media,
  otherLook,
  paint,
  pauseOnly,
  type Prompt,
  prompt,
  question,
  shuffled,
  type Step,
  write,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { type Cover, SmallBook, type Spread, type Tip } from './small-book';
import table from './static-resource';

interface Sound {
  sound?: string;
}
interface Choice {
  text: string;
  /** The right one has that of the first choice. */
  answerCheckedNum: number | string;
  /** Where it would begin in the first row. */
  position?: Point;
  /** Also for the rows below. */
  fontSize?: string;
  lineHeight?: number;
}
interface Question {
  str: string;
  textPosition: Point;
  fontSize?: string;
  /**
   * Drawn only when `imageSet` is given too.
   */
  image?: string;
  imageSet?: { position: Point; scale?: number };
  choices: Choice[];
  boxWidth?: number;
  subBtnPositionX?: number;
  /** Moves the answers. */
  group: { position: Point };
  /** Not 0: a wrong answer opens the book. */
  picId?: number;
}
type Told =
  'clickAnswer' | 'clickeHere' | 'correct' | 'no' | 'noLong' | 'nextquestion' | 'letsTryAnother' | 'letsGo';

export interface Lesson extends Record<Told, Sound> {
  bookPages: Spread[];
  blueBookCon: Cover;
  question: Question[];
  questionSound: Sound[];
  /**
   * Matched to the questions by index; the first flag also sets the page the book shows when the
   * question starts.
   */
  answerTips: Tip[];
}

interface Row {
  sprite: Sprite;
  words: Text[];
  isRight: boolean;
}

const STYLE = { font: 'Century Gothic', fontWeight: 'bolder' };
const ORANGE = '#ec6800';
const ROW = 80;
const REMIND = { times: 2 };

/** Questions about a short book, in which the child may look for the answers. */
export default class AnswerOnYourOwn extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: [
      lesson.bookPages.flatMap(({ lightImages = [] }) => lightImages),
      lesson.blueBookCon.symbol ?? [],
    ],
  });

  /**
   * Checks what the drawing and asking code takes for granted. Each text and picture needs a
   * position, three choices match the three letters and leave one after two misses, and each tip
   * needs a first flag to turn to. Page -1, the cover, passes the upper bound.
   */
  protected override canPlay() {
    const { bookPages, blueBookCon, question, answerTips } = this.data;
    return (
      [blueBookCon, ...bookPages].every(({ text, position }) => position.length >= text.length) &&
      bookPages.every(({ images = [], imagePosition = [] }) => imagePosition.length >= images.length) &&
      question.every(
        ({ choices }, i) =>
          choices.length === 3 &&
          answerTips[i]?.flags.length > 0 &&
          answerTips[i].flags.every(({ pageNum }) => pageNum < bookPages.length),
      )
    );
  }

  protected async play(step: Step) {
    const { answer, buleBg, whiteBg } = table;
    await film(step, { video: answer.video, track: answer.sound, toolbar: false });
    const { data } = this;
    this.initQuestionList(data.question.length);
    this.createSprite(0, 0, buleBg);
    this.createSprite(0, 150, whiteBg);
    const close: Prompt = {
      say: data.clickeHere.sound,
      told: 'onRequest',
      remind: { ...REMIND, heard: true },
    };
    // Made on the outer step after the backgrounds, so it lies above them and stays when a
    // question's step ends.
    const book = new SmallBook(step, data.blueBookCon, data.bookPages, close);
    for (const index of data.question.keys()) await step.run((page) => this.ask(page, index, book));
    this.createSprite(400, 355, table.praise, { anchor: 0.5 });
    await leave(step, { say: data.letsGo.sound, flash: 'heard', remind: REMIND });
  }

  private async ask(step: Step, index: number, book: SmallBook) {
    const { data } = this;
    const { picId, subBtnPositionX = 700, group } = data.question[index];
    const tip = data.answerTips[index];
    const { x, y } = group.position;
    pauseOnly(step);
    book.turnTo(tip.flags[0].pageNum);
    const submit = step.sprite(subBtnPositionX + x, 360 + y, table.submitButtonDim);
    submit.name = 'submit';
    const words = this.writeQuestion(step, index);
    const rows = this.writeChoices(step, index);
    await step.run((opening) => this.open(opening, index, words, book));

    const left = new Set(rows);
    const takeOut = (row: Row) => {
      left.delete(row);
      row.sprite.loadTexture(table.grayBox.image);
      paint(row.words, '#666');
    };
    const told = (misses: number): Prompt => ({
      say: (misses < 2 ? data.clickAnswer : data.clickeHere).sound,
      told: 'meanwhile',
      remind: REMIND,
    });
    const { answer } = await question<Row>(step, {
      ask: told,
      answer: (asking, misses) => {
        // Only on the first try at the first question does the prompt after closing the book use
        // 'onRequest'.
        const isAgain = index > 0 || misses > 0;
        book.browse(
          asking,
          () => void prompt(asking, { ...told(misses), told: isAgain ? 'meanwhile' : 'onRequest' }),
        );
        return misses < 2 ? this.choose(asking, [...left], submit) : this.pointOut(asking, [...left][0]);
      },
      isRight: ({ isRight }) => isRight,
      mark: (misses, right) => {
        // The press on the pointed-out answer comes at two misses and is not recorded.
        if (misses < 2) this.answerQuestion(index, right);
      },
      wrong: [
        async (row, judged) => {
          takeOut(row);
          await judged.say(data.no.sound);
          // Waits until the child has closed the book, so the next try starts with the answers in
          // reach again.
          if (picId) await book.show(judged, tip);
        },
        (row, judged) => {
          takeOut(row);
          return judged.say(data.noLong.sound);
        },
      ],
    });
    // Puts the plain box back, whatever look choosing or blinking has left on the right answer.
    answer.sprite.loadTexture(table.blueBox.image);
    await step.say(data.correct.sound);
  }

  /** The question is announced and read; before the first one the child hears about the book. */
  private async open(step: Step, index: number, words: Text[], book: SmallBook) {
    const { questionSound, nextquestion, letsTryAnother } = this.data;
    const sound = questionSound[index]?.sound;
    const lit = [otherLook(words, { fill: ORANGE })];
    if (index) {
      await step.say([(index === 1 ? nextquestion : letsTryAnother).sound, sound], { lit });
      return step.wait(2000);
    }
    // Pages can be turned during the whole introduction, but the large view comes with `browse`,
    // once the answer is asked for.
    book.leaf(step);
    await step.say([table.stroyQuestion.sound, table.firstQuestion.sound]);
    await step.say(sound, { lit });
    await step.wait(1000);
    await step.say([table.youCanLook.sound, table.clickArrow.sound]);
    book.flashArrows(step);
    await step.say(table.clickArrowPages.sound);
  }

  private writeQuestion(step: Step, index: number): Text[] {
    const { str, textPosition, fontSize = '20px', image, imageSet } = this.data.question[index];
    if (image && imageSet)
      step.sprite(imageSet.position.x, imageSet.position.y, image).scale.set(imageSet.scale ?? 1);
    return write(step, str, textPosition, { ...STYLE, fontSize }).words;
  }

  private writeChoices(step: Step, index: number): Row[] {
    const { choices, boxWidth, group } = this.data.question[index];
    const { x, y } = group.position;
    // Carried down the shown order, after the shuffle: a choice without its own size takes the one
    // of the row above, and the first row falls back to 18px.
    let style: { fontSize: string; lineHeight?: number } = { fontSize: '18px' };
    // `choices` itself has to keep its order, because its first entry still tells the right answer
    // apart below.
    return shuffled(choices).map((choice, row) => {
      const { text, position = { x: 85, y: 300 }, fontSize, lineHeight } = choice;
      style = { fontSize: fontSize ?? style.fontSize, lineHeight: lineHeight ?? style.lineHeight };
      // With y = 0 the third row gets 160: its box stands at 440 and its letter at 460.
      const down = y + ROW * row;
      const sprite = step.sprite(50 + x, 280 + down, table.blueBox);
      if (boxWidth) sprite.width = boxWidth;
      sprite.name = text;
      const put = (written: string, at: Point) =>
        write(step, written, { x: at.x + x, y: at.y + down }, { ...STYLE, ...style }).words;
      return {
        sprite,
        words: [...put(table.abc[row], { x: 56, y: 300 }), ...put(text, position)],
        isRight: choice.answerCheckedNum === choices[0].answerCheckedNum,
      };
    });
  }

  private choose(asking: Step, rows: Row[], submit: Sprite): Promise<Row> {
    return chosen(asking, {
      options: rows,
      look({ sprite }, state) {
        sprite.loadTexture((state === 'plain' ? table.blueBox : table.yellowBox).image);
        // A chosen box is yellow at first and turns orange when the press is let go; the handler
        // serves that one release and is then gone.
        if (state === 'chosen')
          sprite.events.onInputUp.addOnce(() => sprite.loadTexture(table.answerBoxSelected.image));
      },
      confirm: submit,
      looks: [table.submitButtonDim, table.submitButtonDown, table.submitButtonHi],
    });
  }

  /** The right one is left and blinks; the press on it is enough. */
  private pointOut(asking: Step, row: Row): Promise<Row> {
    const looks = [table.blueBox.image, table.answerBoxSelected.image];
    asking.light(new TextureFlasher(this, row.sprite, looks, { duration: 300 }));
    // `isRight` then accepts this row like a chosen one, which ends the question.
    return asking.pressed([row], { on: 'release' });
  }
}
