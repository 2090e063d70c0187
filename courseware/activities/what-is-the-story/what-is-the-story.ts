/*
 * Leads the child from an empty chart through a book and back: film, chart, cover, pages, then one
 * question for each box and the praise. craeteFlowChart makes the boxes with their answers hidden;
 * play keeps that array and hands it to fillView, which uncovers the answers in turn. A box, its
 * question, its hint and its answer share one index throughout. Cover, book and questions draw
 * into steps of their own, while the chart belongs to the activity and outlasts them. With
 * contrastWord the same course runs beside the chart of another story.
 */
import type { DisplayObject, Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  draw,
  dropped,
  film,
  leave,
  type Media,
  offer,
  paint,
  pauseOnly,
  question,
  readAlong,
  shuffled,
  type Sounds,
  type Step,
  wordCard,
  wordsOf,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { boxPositions, rightBoxPositions, rightTextPosition } from './position-sprite';
import table from './static-resource';

interface Place {
  x: number;
  y: number;
}

interface TitleWord extends Place {
  word: string;
  sentence: string;
  fontSize: string;
  /** The word and its sentence. */
  sounds: string[];
  /**
   * One entry for each word of the sentence, by index.
   */
  time: number[];
}

/** A word of a page that opens a card. */
interface CounterWord {
  /**
   * Which word of the sentence opens the card, counted from 0.
   */
  index: number;
  vocabulary: string;
  introduce: { text: string; sounds: string[] }[];
  /** On a page without sentences: where it stands, and whether it is seen. */
  position?: Place;
  /**
   * Taken as the alpha: 0 leaves an unseen word over the picture, and without a value the word
   * shows.
   */
  show?: number;
}

interface Page {
  image: string;
  imageposition: Place;
  fontSize: string;
  sentence: string[];
  sentenceposition: Place[];
  sounds: string[];
  time: number[][];
  /**
   * One list for each sentence: the records in conterWord[i] find their words in sentence[i].
   */
  conterWord: CounterWord[][];
}

interface Lesson {
  /** The chart of another story, to compare with. */
  contrastWord?: { title: string; words: string[] };
  /** What stands in each box in the end. */
  trueWord: string[];
  titleContent: { title: Place & { word: string }; titleWords: TitleWord[] };
  viewtitle: { word: string; position: Place; sound: Sounds };
  pages: Page[];
  /** A question for each box; its first option is right. */
  viewWord: { questionsound: Sounds; options: { selectWord: string; sound: Sounds }[] }[];
  /** Hints after the first miss. */
  falseSound: { sounds: string[] };
}

/**
 * answer is a child of sprite, so its place counts from the middle of the box. plain and lit are
 * the two pictures between which the box flashes.
 */
interface Box {
  sprite: Sprite;
  answer: Text;
  plain: string;
  lit: string;
}

const { imgSource: images, soundSource: sounds } = table;
const FONT = { font: Constant.DEFAULT_FONT, fill: '#000' };
const ORANGE = '#FF8C00';
const BLACK = '#000';
const GRAY = '#999';
const OTHER = '#308597';
const MIDDLE = { anchor: 0.5 };

/** The child reads a story and fills a chart of four boxes with it. */
export default class WhatIsTheStory extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [table, lesson], sounds: sounds.correctSound });

  /**
   * The four boxes read trueWord and viewWord by index, so both need at least four entries. A
   * question without options would have no right button, and the book needs a last page to end on.
   */
  protected override canPlay() {
    const { viewWord, trueWord, pages } = this.data;
    const count = boxPositions.length;
    return (
      pages.length > 0 &&
      trueWord.length >= count &&
      viewWord.length >= count &&
      viewWord.every(({ options }) => options.length > 0)
    );
  }

  protected async play(step: Step) {
    await film(step, sounds.videoSound.video);
    const boxes = this.craeteFlowChart();
    pauseOnly(step);
    if (this.data.contrastWord) await step.say(sounds.youdidagreatjob);
    else await this.oneByOneFlasher(step, boxes);
    // Cover and book get steps of their own, so that the chart beneath is free again when fillView
    // needs it.
    await step.run((cover) => this.tableOfContents(cover));
    await step.run((book) => this.bookContent(book));
    await this.fillView(step, boxes);
    pauseOnly(step);
    await step.say(sounds.overfantastic);
    // Beside another chart the praise goes between that chart's words (x up to 300) and the boxes
    // (x from 500); otherwise it goes to the right of the lowest box.
    const [x, y] = this.data.contrastWord ? [404, 402] : [650, 465];
    this.createSprite(x, y, images.praise, MIDDLE);
    await leave(step, { say: sounds.clickletsgo, flash: 'always' });
  }

  private craeteFlowChart(): Box[] {
    const { contrastWord, trueWord } = this.data;
    this.createSprite(0, 0, images.tbg1);
    if (contrastWord) {
      this.createSprite(0, 0, images.completeTbg);
      this.centred(contrastWord.title, [218, 44], { fontSize: '15px' });
      // There are four places, so further words are dropped; with fewer words the remaining places
      // stay empty.
      for (const [i, word] of contrastWord.words.slice(0, rightTextPosition.length).entries())
        this.centred(word, rightTextPosition[i], { fontSize: '20px' });
    } else {
      this.createSprite(0, 0, images.tbg2);
      this.createSprite(0, 0, images.flowbg);
    }
    const places = contrastWord ? rightBoxPositions : boxPositions;
    const looks = contrastWord ? images.completeFlowChart : images.flowChart;
    const lit = contrastWord ? images.completeFlowChartFlasher : images.flowChartFlasher;
    return places.map(([x, y], i) => {
      const sprite = this.createSprite(x, y, looks.images[i], MIDDLE);
      // Leaves 12 free on either side: a box 270 wide wraps its answer at 246.
      const style = { fontSize: '18px', wordWrap: true, wordWrapWidth: sprite.width - 24 };
      const answer = this.centred(trueWord[i], [0, 0], style, sprite);
      // Replaces the anchor set by centred: a fifth of the text now lies above the middle of the
      // box and the rest below it.
      answer.anchor.set(0.5, 0.2);
      // The answer is in its box from the start, unseen until fillView sets the alpha to 1.
      answer.alpha = 0;
      return { sprite, answer, plain: looks.images[i], lit: lit.images[i] };
    });
  }

  /**
   * style is spread last, so a caller can override the shared font settings. With into, the place
   * counts from the parent's anchor: [0, 0] is the middle of a box or button.
   */
  private centred(text: string, [x, y]: [number, number], style: object, into?: DisplayObject): Text {
    const written = this.add.text(
      x,
      y,
      text,
      { ...FONT, fontWeight: 'bold', align: 'center', ...style },
      into,
    );
    written.anchor.set(0.5);
    return written;
  }

  private flasher({ sprite, plain, lit }: Box) {
    return new TextureFlasher(this, sprite, [plain, lit], { duration: 200 });
  }

  /** What each box asks for. */
  private async oneByOneFlasher(step: Step, boxes: Box[]) {
    await step.say(sounds.gamebegin);
    for (const [i, box] of boxes.entries()) await step.say(sounds.sounds[i], { lit: [this.flasher(box)] });
    await step.say(sounds.wheregoingto);
  }

  /** The cover of the book, with words that have to be heard first. */
  private async tableOfContents(step: Step) {
    const { titleContent, viewtitle } = this.data;
    const { title, titleWords } = titleContent;
    step.sprite(0, 0, images.bookCover);
    write(step, title.word, title, { ...FONT, fontSize: '25px', fontWeight: 'bold' });
    step.sprite(532, 113, images.logo);
    const words = titleWords.map((record) => {
      const style = { ...FONT, fontSize: '22px', fontWeight: 'bold' };
      const sprite = step.own(this.add.text(record.x, record.y, record.word, style));
      const place = { x: record.x, y: record.y + 30 };
      const sentence = write(step, record.sentence, place, { ...FONT, fontSize: record.fontSize }).words;
      // A sentence keeps its place on the cover but stays hidden until its word is pressed.
      for (const piece of sentence) piece.alpha = 0;
      return { ...record, sprite, sentence };
    });
    pauseOnly(step);
    await step.say(viewtitle.sound);
    await step.say(sounds.before);

    // The loop ends when each word has been heard once. Heard words can be pressed again, which
    // replays them and removes nothing: after “hare” twice, two of three words are still unread.
    const unread = new Set(words);
    let isTold = false;
    while (unread.size) {
      const open = [...unread].map(({ sprite }) => sprite);
      const lit = open.map((word) => new TextColorFlasher(this, word, [ORANGE, BLACK], { duration: 300 }));
      // The prompt is told in the first round; later rounds give it on request.
      const told = isTold ? 'onRequest' : 'first';
      isTold = true;
      const word = await ask(step, { say: sounds.clickaword, lit, told }, (asking) => {
        paint(open, ORANGE);
        return asking.pressed(words);
      });
      unread.delete(word);
      // Orange marks the word being read, so the unread words must lose it before the reading
      // starts.
      for (const { sprite } of words) sprite.fill = BLACK;
      for (const piece of word.sentence) piece.alpha = 1;
      await step.say(word.sounds[0]);
      await this.read(step, [{ words: word.sentence, time: word.time }], [word.sounds[1]]);
    }
    await step.say(sounds.asyouread);
  }

  /**
   * Joins the sentences into one run of words and one list of times of equal length. Sentences of
   * 3 and 2 words give five units, and the times of the second start again at its own index 0. A
   * word without a time gets undefined.
   */
  private read(step: Step, sentences: { words: Text[]; time?: number[] }[], sound: Sounds) {
    const units = sentences.map(({ words, time }) => ({ words: wordsOf(words), time }));
    return readAlong(step, {
      units: units.flatMap(({ words }) => words),
      times: units.flatMap(({ words, time }) => words.map((_, i) => time?.[i])),
      sound,
      colours: [BLACK, ORANGE],
    });
  }

  private async bookContent(step: Step) {
    const { pages } = this.data;
    step.sprite(0, 0, images.bookContent);
    const corner = step.sprite(711, 3, images.footerImg);
    const looks = [images.footerImg.image, images.footerImg1.image];
    const flasher = new TextureFlasher(this, corner, looks, { duration: 200 });
    const say = sounds.clickheremoveon;
    // Every page but the last runs in its own step and ends with a press on the corner. A book of
    // one page skips this loop.
    for (const page of pages.slice(0, -1)) {
      await step.run(async (turn) => {
        await this.createPageContent(turn, page);
        await ask(turn, { say, lit: [flasher], remind: { times: 2 } }, (asking) => asking.pressed([corner]));
      });
    }
    // The last page is left with the toolbar's next button, so the corner arrow has to go.
    corner.visible = false;
    await this.createPageContent(step, pages[pages.length - 1]);
    await offer(step, { say, told: 'meanwhile', lit: ['next'], remind: {} }, ['next']);
  }

  /** Reads a page; from then on its new words open their cards. */
  private async createPageContent(step: Step, page: Page) {
    const { image, imageposition, fontSize, sentence, sentenceposition, conterWord, time } = page;
    pauseOnly(step);
    step.sprite(imageposition.x, imageposition.y, image);
    // A sentence without a place of its own falls back to the place of the picture.
    const sentences = sentence.map((text, i) => ({
      ...write(step, text, sentenceposition[i] ?? imageposition, { ...FONT, fontSize }),
      time: time[i],
    }));
    const cards: { record: CounterWord; sprite: Text }[] = conterWord.flatMap((records, i) =>
      records.flatMap((record) => {
        // A record whose index points past the words of its sentence, or whose sentence is
        // missing, gets no card.
        const sprite = sentences[i]?.words[record.index];
        if (sprite) sprite.fontWeight = 'bold';
        return sprite ? { record, sprite } : [];
      }),
    );
    await this.read(step, sentences, page.sounds);
    // Without sentences there are no words to attach the cards to, so the records bring their own
    // text and place.
    if (!sentences.length) cards.push(...conterWord.flat().map((record) => this.addWord(step, record)));
    // Set up after the reading, so a press cannot open a card while the page is being read. It is
    // not awaited: the words stay open while the caller waits for the arrow.
    step.whenPressed(cards, ({ record }, press) => this.bindingText(press, record));
  }

  /** A word, or only its place, in a picture. */
  private addWord(step: Step, record: CounterWord) {
    const { x, y } = record.position ?? { x: 0, y: 0 };
    const style = { ...FONT, fontSize: '20px', fontWeight: '600' };
    const sprite = step.own(this.add.text(x, y, record.introduce[0]?.text ?? record.vocabulary, style));
    sprite.alpha = record.show ?? 1;
    return { record, sprite };
  }

  private async bindingText(step: Step, { vocabulary, introduce }: CounterWord) {
    const cover = step.own(this.add.graphics()).beginFill(0, 0.7).drawRect(0, 0, this.width, this.height);
    // Takes the presses that would otherwise reach the page under the card.
    cover.inputEnabled = true;
    const card = step.sprite(400, 300, images.card, MIDDLE);
    const style = { ...FONT, fontSize: '30px', fontWeight: '600' };
    // Places count from the middle of the card at (400, 300): the first line starts at (110, 130)
    // on the screen, the second 70 lower.
    const lines = introduce.map(({ text, sounds }, i) => ({
      text: this.add.text(-290, -170 + 70 * i, text, style, card),
      sound: sounds,
    }));
    const close = this.add.sprite(240, -180, images.openBtn1.image, undefined, card);
    close.anchor.set(0.5);
    // Same height as the first line, so the new word stands to the right of its introduction.
    this.add.text(0, -170, vocabulary, { ...style, fill: OTHER, fontWeight: 'normal' }, card);
    const reader = this.add.sprite(-300, 100, images.baby1.image, undefined, card);
    reader.miravoFilters = [this.FiltersObject.grayFilter];
    const looks = [images.openBtn1.image, images.closeBtn.image];
    const flasher = new TextureFlasher(this, close, looks, { duration: 200 });
    await wordCard(step, {
      lines,
      lit: ORANGE,
      close,
      prompt: { say: sounds.clicktheai, lit: [flasher], remind: { times: 2 } },
      on: 'release',
    });
  }

  /** The boxes are filled one after another. */
  private async fillView(step: Step, boxes: Box[]) {
    const { word, position } = this.data.viewtitle;
    write(step, word, position, { ...FONT, fontSize: '20px' });
    pauseOnly(step);
    await step.say(sounds.nowclick);
    for (const [i, box] of boxes.entries()) {
      const stay = () => box.sprite.loadTexture(box.lit);
      await ask(step, { say: sounds.clickhere, lit: [this.flasher(box)], after: stay }, (asking) =>
        asking.pressed([box]),
      );
      // The flashing may have left either picture, so the plain one is set before the question
      // covers the box.
      box.sprite.loadTexture(box.plain);
      await step.run((cue) => this.createWordSelected(cue, i));
      // Shown once the question's step is over, when the chart is in sight again.
      box.answer.alpha = 1;
    }
  }

  /** One of three answers is dragged into the box. */
  private async createWordSelected(step: Step, index: number) {
    const { viewWord, falseSound } = this.data;
    const { questionsound, options } = viewWord[index];
    step.own(this.add.graphics()).beginFill(0, 0.6).drawRect(0, 0, this.width, this.height);
    // Covers the whole chart and takes its presses, so that the boxes cannot be clicked during a
    // question.
    step.sprite(0, 0, images.tbg2).inputEnabled = true;
    const big = step.sprite(400, 218, images.dropBox.images[index], MIDDLE);
    // Lies over the big box with the same middle: 84 + 632 / 2 = 400 and 58 + 320 / 2 = 218.
    const mask = step.own(this.add.graphics()).beginFill(0xcccccc).drawRoundedRect(84, 58, 632, 320, 50);
    mask.alpha = 0.3;
    // The right option comes first in the lesson, so the places are mixed. Three places also mean
    // that a fourth option is left out.
    const slots = shuffled([165, 400, 635]);
    const buttons = options.slice(0, slots.length).map(({ selectWord, sound }, i) => {
      const home = { x: slots[i], y: 490 };
      const sprite = step.sprite(home.x, home.y, images.btnSprite, MIDDLE);
      sprite.name = selectWord;
      const style = { fontSize: '22px', wordWrap: true, wordWrapWidth: 180, lineSpacing: -4 };
      return { home, sprite, sound, text: this.centred(selectWord, [0, 0], style, sprite) };
    });
    // The first option, whichever place it was given.
    const [right] = buttons;
    type Button = typeof right;
    // Buttons that can still be dragged. A miss takes its button out, and the next attempt reads
    // the set anew.
    const open = new Set(buttons);
    const close = async ({ sprite, home, text }: Button) => {
      sprite.alpha = 0.6;
      text.fill = GRAY;
      await step.move(sprite, home, 300);
    };
    // A drag ends with a release as well. A button that is away from home then stays silent, and
    // only a plain tap says its option.
    const isAtHome = ({ sprite, home }: Button) => sprite.x === home.x && sprite.y === home.y;

    pauseOnly(step);
    await step.say(questionsound);
    const lit = [new ObjectPropertyFlasher(this, mask, 'alpha', [0.3, 0], { duration: 200 })];
    await question<Button>(step, {
      ask: () => ({ say: sounds.dragcreate, lit }),
      async answer(asking) {
        const tapped = (button: Button, press: Step) =>
          isAtHome(button) ? press.say(button.sound) : undefined;
        asking.whenPressed([...open], tapped, { on: 'release' });
        const { item } = await dropped(asking, {
          items: [...open],
          targets: [big],
          hits: 'bounds',
          hold: 'grasped',
          // The tint over the box vanishes while a button is held above it, as a sign that it can
          // be dropped.
          over: (target) => (mask.alpha = target ? 0 : 0.3),
        });
        return item;
      },
      isRight: (button) => button === right,
      wrong: [
        async (button, judged) => {
          // First miss: the button fades and slides home while the hint for this box is spoken.
          // close is not awaited, so both happen at once.
          open.delete(button);
          void close(button);
          await judged.say([sounds.falseSound, falseSound.sounds[index]]);
        },
        async (button, judged) => {
          // Second miss: of three options the right one is left, so its text flashes, but the
          // child still has to drag it.
          open.delete(button);
          void close(button);
          await judged.say(sounds.falseSound);
          const flasher = new TextColorFlasher(this, right.text, [BLACK, ORANGE], { duration: 200 });
          await judged.say([sounds.sorry, sounds.trythisone], { lit: [flasher] });
        },
      ],
    });
    mask.visible = false;
    // The answer appears large in the box instead, so the button slides home without its text.
    right.text.visible = false;
    void close(right);
    this.centred(
      options[0].selectWord,
      [0, 20],
      { fontSize: '48px', wordWrap: true, wordWrapWidth: 600 },
      big,
    );
    await step.say([sounds.tureSound, draw(sounds.correctSound)]);
  }
}
