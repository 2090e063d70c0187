/*
 * Runs a reading activity over a text whose pages stand as a strip of small pictures above the
 * questions. Each page keeps its words as separate pieces in reading order, and the numbers in the
 * lesson are positions in that order; lighting, underlining and explaining all rest on them. The
 * strip is built once and shared by all questions, both for free browsing and for reading passages
 * again after misses. Explanations opened by the child and those shown as help use the same panel.
 */
import type { Text } from '#stage';
import {
  Activity,
  draw,
  fit,
  leave,
  type Media,
  opening,
  otherLook,
  PageStrip,
  pauseOnly,
  piecesAt,
  type Step,
  wordCard,
} from '#flow';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { type MarkedWord, underline, writeMarked } from '../listen-and-read-lb/marked-text';
import { drawGround, drawUnderlines } from '../magic-trick/story-pages';
import { QuestionSheet, storyQuestion } from '../magic-trick/story-question';
import table from './static-resource';

interface Line {
  text: string;
  color?: string;
  sound?: string[];
}

/**
 * What a panel shows, whether it comes from a key word on a page or from the help for a question.
 */
interface Explanation {
  lines: Line[];
  picture?: string;
  /** Where the word comes from. */
  lead?: string;
}

interface Passage {
  image: string;
  /** Its text is a list of pictures. */
  title?: boolean;
  text: {
    x: number;
    y: number;
    image?: string;
    words?: string;
    lineHeight?: number;
    height?: number;
    italic?: boolean;
  }[];
  fontSize?: string;
  fill?: string;
  /** Numbers of words. */
  underline?: number[];
  /**
   * Bare numbers and groups of numbers may be mixed; both are flattened before use.
   */
  wordIndex?: (number | number[])[];
  keyWords?: { wordIndex: number[]; wordInfo: Line[]; image?: string; sound?: string }[];
}

interface Question {
  question: string;
  fontSize?: string;
  /** Numbers of words. */
  underlineWordIndex?: number[];
  boldWord?: number[];
  supplementImg?: { image: string };
  options: { words: string; isRight?: boolean }[];
  /** After the first miss: words that shine, a picture and what is said. */
  tipIndex: number[];
  tipImg: { image: string; y: number };
  tipSound: { sound: string };
  /** After the second one: what is read again. */
  secondTipPop?: { popIndex: number; readIndex: number[]; sound: string[] }[];
  firstKeyWords?: { keyWord: Line[]; pic?: string; sound?: string };
}

interface Lesson {
  graphic: Passage[];
  questions: Question[];
}

/**
 * Ties the picture of a page to its pieces and its lesson data, so that a press or a passage can
 * be traced from one to the other.
 */
interface Page {
  sprite: ReturnType<Step['sprite']>;
  /**
   * All pieces in reading order; the index here is the word number used in the lesson. Empty for a
   * title page.
   */
  text: Text[];
  /** Explain themselves. */
  words: Text[];
  passage: Passage;
}

const GROUND = 0x85cfd4;
const LIT = '#FFA500';
const FLASH = ['black', '#FB782B'];
const ROW = { x: 70, y: 15, gap: 135, ms: 0 };

/** Questions about a text whose pages stand above them. Its key words explain themselves. */
export default class UnderstandWhatIReadLb extends Activity<Lesson> {
  /**
   * Names the pictures of firstKeyWords in a list of their own beside the two tables; questions
   * without one add nothing.
   */
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: [lesson.questions.flatMap(({ firstKeyWords }) => firstKeyWords?.pic ?? [])],
  });

  /**
   * An empty lesson, or a question without a right option, is turned down before anything is
   * built.
   */
  protected override canPlay() {
    const { questions } = this.data;
    return questions.length > 0 && questions.every(({ options }) => options.some(({ isRight }) => isRight));
  }

  protected async play(step: Step) {
    const { questions } = this.data;
    this.initQuestionList(questions.length);
    const still = (title: Step) => {
      title.sprite(0, 0, table.mainAtlas);
      title.sprite(80, 43, table.titleImg);
    };
    await opening(step, { still, say: table.understandwhatiread });
    drawGround(step, GROUND);
    // Made on the step of the whole activity, so it outlasts the single questions, which each run
    // in a step of their own.
    const strip = this.createThumbnail(step);
    await step.say(table.tipQuestion);
    for (const [index, question] of questions.entries()) {
      if (index) await step.say(table.tryAnother);
      await step.run((asking) => this.createQuestion(asking, question, index, strip));
    }
    step.sprite(400, 350, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, flash: 'steady', remind: { times: 2, lit: true } });
  }

  /** The pages of the text, small. */
  private createThumbnail(step: Step): PageStrip<Page> {
    // Takes the arrows out by name; what remains in looks supplies the two crosses.
    const { leftWhiteArrow, leftYellowArrow, rightWhiteArrow, rightYellowArrow, ...looks } = table.pageImages;
    const pages = this.data.graphic.map((passage, i): Page => {
      const sprite = step.sprite(0, 0, passage.image);
      // A title page is made of pictures alone. It returns without pieces and without a number, so
      // nothing on it can be lit or explained.
      if (passage.title) {
        for (const { x, y, image = '' } of passage.text) sprite.addChild(this.createSprite(x, y, image));
        return { sprite, text: [], words: [], passage };
      }
      const marked = this.createMultiText(step, passage);
      // The pieces become children of the page picture, so they move and grow with it when the
      // page is enlarged.
      const text = marked.map(({ piece }) => sprite.addChild(piece));
      // Comes after createMultiText has shifted words for bold type, or the lines would be drawn
      // at the old places.
      underline(step, marked, passage.underline ?? [], sprite);
      // Flattens groups into one list: [[6], [8, 9]] becomes 6, 8, 9.
      const words = piecesAt(text, [passage.wordIndex ?? []].flat(2));
      // The title page has index 0 and gets no number, so the printed number equals the popIndex
      // that passages use.
      if (i) {
        const number = this.add.text(400, 720, `${i}`, { fontSize: 100 }, sprite);
        number.anchor.set(0.5);
      }
      return { sprite, text, words, passage };
    });
    return new PageStrip(step, pages, {
      ...ROW,
      arrows: [
        step.sprite(35, 60, leftWhiteArrow, { anchor: 0.5 }),
        step.sprite(765, 60, rightWhiteArrow, { anchor: 0.5 }),
      ],
      held: [leftYellowArrow, rightYellowArrow],
      cross: [looks.blueEmptyCross, looks.orignEmptyCross],
    });
  }

  /** The words of all lines; key words are bold. */
  private createMultiText(
    step: Step,
    { text, fontSize = '14pt', fill, wordIndex = [] }: Passage,
  ): MarkedWord[] {
    // Joins the words of all lines into one list, so numbering runs on: after a first line of
    // eight pieces, the second begins at 8.
    const words = text.flatMap(({ words = '', x, y, lineHeight, height, italic }) => {
      const fontStyle = italic ? 'italic' : 'normal';
      return writeMarked(
        step,
        words,
        { x, y },
        { fontSize, fill, fontStyle, lineHeight: lineHeight ?? height },
      );
    });
    // A number beyond the last word yields nothing and is passed over.
    for (const { piece } of [wordIndex].flat(2).flatMap((number) => words[number] ?? [])) {
      // The width has to be read before the type turns bold, as the difference is what the rest of
      // the line must give way by.
      const { width } = piece;
      piece.fontWeight = 'bold';
      const wider = piece.width - width;
      // Moves just the pieces on the same line and further right. If a word grows from 80 to 86,
      // each of them moves by 6 and the gaps stay as they were.
      for (const other of words)
        if (other.piece.y === piece.y && other.piece.x > piece.x) other.piece.x += wider;
    }
    return words;
  }

  private async createQuestion(step: Step, question: Question, index: number, strip: PageStrip<Page>) {
    const { options, supplementImg, fontSize = '17pt', tipIndex, tipImg, tipSound } = question;
    pauseOnly(step);
    const supplement = supplementImg && step.sprite(0, 0, supplementImg);
    supplement?.scale.set(0.6);
    // Leaves 28 for each line of the question, so a question of one line puts y0 at 213 and one of
    // two lines at 241.
    const y0 = 185 + 28 * question.question.split('\n').length;
    supplement?.position.set(70, y0);
    // Renames the fields to those that QuestionSheet is given in the sister activity too.
    const option = options.map(({ words, isRight }) => ({ letter: words, isTrue: isRight }));
    // Reads the height after scaling: a picture 200 high counts as 120, which moves the first
    // answer from 218 to 338 under a question of one line.
    const first = y0 + 5 + (supplement?.height ?? 0);
    // With a picture the answers stand closer, 62 apart instead of 75, to make up for the room it
    // takes. Without one, four answers begin at 218, 293, 368 and 443.
    const layout = { first, gap: supplement ? 62 : 75, fontSize: 21 };
    const asked = { text: question.question, option };
    const sheet = new QuestionSheet(step, asked, { fontSize, fontWeight: 'normal' }, layout);
    drawUnderlines(step, sheet.words, question.underlineWordIndex);
    for (const word of piecesAt(sheet.words, question.boldWord ?? [])) word.fontWeight = '900';
    // The introduction with flashing words is given once, before the first question.
    if (!index) {
      const lit = sheet.words.map((word) => new TextColorFlasher(this, word, FLASH, { duration: 200 }));
      await step.say(table.hereIsQuestion, { lit });
    }

    const { answer, misses } = await storyQuestion(step, sheet, {
      ask: () => ({ say: table.clickRightAnswer }),
      check: { say: table.clickHereToCheckYourAnswer, told: 'meanwhile' },
      // Passing reopen on to the strip is what lets a look at a page make refused answers
      // available again.
      beside: (asking, _, reopen) =>
        strip.browse(
          asking,
          { say: table.clickToClose },
          (word, page, press) => this.explain(press, word, page),
          reopen,
        ),
      judged: [table.checkWrong, draw(table.checkRight.sounds)],
      hint: (_, after) => {
        // Anchored at its top edge, so y in the lesson is where the picture begins.
        after.sprite(400, tipImg.y, tipImg, { anchor: [0.5, 0] });
        return after.say(tipSound, {
          lit: [otherLook(piecesAt(sheet.words, tipIndex), { fill: '#FF4500' })],
        });
      },
      explain: (after) => this.showPopTips(after, question, strip),
      pointOut: { say: table.clickHere, remind: { times: 2, lit: true } },
      mark: (_, right) => this.answerQuestion(index, right),
    });
    pauseOnly(step);
    sheet.keep(answer);
    sheet.look(answer, 'plain');
    // Up to one miss draws a spoken sentence of praise; from two on the child hears one of the
    // effects.
    await step.say(draw(misses < 2 ? table.thatsRight.sounds : table.checkRight.sounds));
  }

  /** Reads the passages that hold the answer. */
  private async showPopTips(step: Step, question: Question, strip: PageStrip<Page>) {
    const { secondTipPop = [], firstKeyWords } = question;
    await step.say(table.letsReadTogether);
    for (const { popIndex, readIndex, sound } of secondTipPop) {
      const page = strip.pages[popIndex];
      // A popIndex without a page is skipped, sound included, and the reading goes on with the
      // next passage.
      if (!page) continue;
      // Waits until the strip has brought the page into view before it is enlarged.
      await step.until(strip.show(popIndex));
      await step.run((reading) => {
        strip.enlarge(reading, page);
        // The numbers index all pieces of the page, not just its key words, so 17 to 26 light a
        // whole sentence.
        return reading.say(sound, { lit: [otherLook(piecesAt(page.text, readIndex), { fill: '#FC6D19' })] });
      });
    }
    // The phrase is explained only as a follow-up to passages; without any, the panel stays away
    // even if the lesson has one.
    if (!secondTipPop.length || !firstKeyWords) return;
    const { keyWord, pic, sound } = firstKeyWords;
    await step.run(async (reading) => {
      const { lines } = this.createPanel(reading, { lines: keyWord, picture: pic, lead: sound });
      if (sound) await reading.say([sound, table.thiscomesfrom]);
      // Waits for each line before the next, so that just the line being spoken is lit.
      for (const line of lines) await reading.say(line.sound, { lit: [otherLook(line.text, { fill: LIT })] });
    });
  }

  /** A key word was pressed on a large page. */
  private explain(press: Step, word: Text, { text, passage }: Page) {
    // The position among all pieces is the word number, so a press on "Antarctic" on page one
    // gives 6.
    const number = text.indexOf(word);
    // If several entries claim the same word, the last one wins. Wrapping and flattening accepts a
    // bare number as well as a list.
    const entry = passage.keyWords?.findLast(({ wordIndex }) => [wordIndex].flat().includes(number));
    // Without a matching entry the defaults give a panel with no lines and no picture, rather than
    // an error.
    const { wordInfo = [], image, sound } = entry ?? {};
    const { lines, close } = this.createPanel(press, { lines: wordInfo, picture: image, lead: sound });
    const lit = [otherLook(close, table.pageImages.closeBtnCur)];
    return wordCard(press, {
      lines,
      lit: LIT,
      before: sound ? [sound, table.thiscomesfrom] : undefined,
      close,
      prompt: { say: table.clickToClose, told: 'onRequest', lit },
      on: 'release',
    });
  }

  private createPanel(step: Step, { lines, picture }: Explanation) {
    // Owned by the step, which ties the panel and all that is added to this layer to the step's
    // lifetime.
    const layer = step.own(this.add.group());
    const cover = this.add.graphics(0, 0, layer).beginFill(0, 0.4).drawRect(0, 0, this.width, this.height);
    // A shape that takes input catches presses, so the page and the answers behind the panel do
    // not react meanwhile.
    cover.inputEnabled = true;
    const panel = layer.add(this.createSprite(0, 0, picture ? table.wordPanel2 : table.wordPanel1));
    // Centres the panel by its own size: 620 by 440 on a stage of 800 by 600 puts it at 90, 80.
    panel.position.set((this.width - panel.width) / 2, (this.height - panel.height) / 2);
    panel.addChild(this.createSprite(40, 350, table.childPic)).scale.set(0.8);
    if (picture) panel.addChild(this.createSprite(488, 282, picture, { anchor: 0.5 }));
    // Cuts the list to the number of places, since a line without one would fail when its position
    // is read.
    const texts = lines.slice(0, table.keyWordsPos.length).map(({ text, color, sound }, i) => {
      const { x, y, color: usual } = table.keyWordsPos[i];
      const style = { fontSize: '17pt', fontWeight: 'bold', fill: color ?? usual, lineSpacing: -5 };
      // Limits each line to the room right of its start, less a margin of 20: on a panel 620 wide
      // that is 530 from x 70, but 180 from x 420.
      return { text: fit(this.add.text(x, y, text, style, panel), panel.width - x - 20), sound };
    });
    const close = panel.addChild(this.createSprite(535, 21, table.pageImages.closeBtn));
    close.scale.set(0.8);
    return { lines: texts, close };
  }
}
