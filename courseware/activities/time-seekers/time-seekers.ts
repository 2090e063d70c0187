/*
 * Leads a child through a story in fixed screens: a sign with the term, the pages read aloud, the
 * same sentences with blanks to fill, a coloured review and a goodbye. The screens follow one
 * another, and each draws on a step of its own. What they share is the lesson data and the table
 * of fixed pictures and sounds. Sentences are laid out by line height in both the asking and the
 * review screen, and both take the filled text from the same method, so line breaks agree.
 */
import type { Graphics, Point, Text } from '#stage';
import {
  Activity,
  ask,
  draw,
  dropped,
  film,
  leave,
  type Light,
  type Media,
  offer,
  paint,
  pauseOnly,
  piecesAt,
  question,
  readAlong,
  shuffled,
  type Step,
  wordsOf,
  write,
} from '#flow';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { Sign } from './sign';
import table from './static-resource';

interface Spoken {
  text: string;
  sound: string;
}

/**
 * Several lists are matched by index: question with correctAnswer and wordBright, pages with
 * storyPosition, bigWord with coord. Pages and questions are walked separately and may differ in
 * number.
 */
interface Lesson {
  monsterPurple: { jsonImage: { image: string } };
  /** What the first sign says. */
  singular: string;
  showCardSound: { sound: string };
  pages: {
    image: string;
    text: string;
    fontSize?: string;
    /** Milliseconds of each word. */
    times: number[];
    stroySound: { sounds: string[] };
  }[];
  /**
   * A page without an entry here has its text put at 180, 450.
   */
  storyPosition: Point[];
  /** The sentences of the story with a blank each. `textIndex`: so many letters and one more go to a second line. */
  question: { text: string; sound: string; questionTimeList: number[]; textIndex?: number }[];
  /**
   * The text must also occur among the answers, or canPlay returns false.
   */
  correctAnswer: Spoken[];
  answer: Spoken[];
  /** Milliseconds until a word can be dropped. */
  boxTime: number;
  overSound: { sounds: string[] };
  /**
   * Lets the sentences take turns in the review: key words of the 1st, 3rd and so on are pink from
   * 3 to 5 seconds, those of the others from the start to 3 seconds.
   */
  singleAndDouble?: boolean;
  /**
   * Colours the key words of the sentences together: red at once, pink from 3 to 5 seconds, then
   * red again.
   */
  allWords?: boolean;
  /** Words by number that are coloured at the end. */
  wordBright: number[][];
  bigWord: Spoken[];
  /** Where the big words land. */
  coord: Point[];
  monsterGreen: { jsonImage: { image: string } };
  /** What the last sign says. */
  snos: string;
  isOverVideo?: boolean;
  overVideo?: { video: string };
  click: { sound: string };
}

/**
 * One record per question, kept through the whole asking screen. Writing anew replaces both
 * printed and words, so read the words from the record after a print and don't hold on to an older
 * array.
 */
interface Sentence {
  /** Ends when it is written anew. */
  printed: Step;
  words: WordPiece[];
  y: number;
}

const BLACK = '#000000';
const READ = '#e55236';
const PINK = '#d950bc';
const GRAY = '#666';
const TARGET = 0xc483bb;
/**
 * The first occurrence in a question is replaced by the right word. If a question has none, its
 * text stays as it is and its first word serves as the target.
 */
const BLANK = '____';
/**
 * Serves both as the line height of the text and as the distance by which sentences are placed and
 * shifted; the two have to agree or lines would overlap or gape.
 */
const LINE = 30;
const SENTENCE = { fontSize: '22px', fontWeight: 'bold', align: 'center', lineHeight: LINE } as const;
const SIGN = { at: { x: 230, y: 125 }, angle: -20 };

/** A story is read; then its sentences come back with blanks, and the child fills them. */
export default class TimeSeekers extends Activity<Lesson> {
  /**
   * The cut-outs listed are the two animations that the signs play; a further sign with another
   * picture would need its entry here.
   */
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    cutOuts: [lesson.monsterPurple, lesson.monsterGreen].map(({ jsonImage }) => jsonImage.image),
  });

  /**
   * False as soon as one question lacks a right answer or its word is not among the choices. A
   * lesson without questions passes.
   */
  protected override canPlay() {
    const { question: asked, correctAnswer, answer } = this.data;
    const texts = answer.map(({ text }) => text);
    return asked.every((_, i) => correctAnswer[i] && texts.includes(correctAnswer[i].text));
  }

  protected async play(step: Step) {
    await film(step, table.timeSeekers.video);
    await step.screen((card) => this.showTerm(card));
    await step.screen((story) => this.tellStory(story));
    await step.screen((asking) => this.askSentences(asking));
    await step.screen(async (review) => {
      await this.review(review);
      // The words fly one after another, on the review's own step, so the coloured sentences are
      // still there. A word without a coordinate is left out.
      for (const [i, word] of this.data.bigWord.entries())
        if (this.data.coord[i]) await this.flyWord(review, word, this.data.coord[i]);
      await review.wait(300);
    });
    await step.screen((end) => this.sayGoodbye(end));
  }

  /**
   * Called before the other pictures of a screen are added, so that they lie on top of it.
   */
  private drawGround(step: Step, look: { image: string }) {
    pauseOnly(step);
    step.sprite(0, 0, look, { width: this.width, height: this.height });
  }

  private async showTerm(step: Step) {
    const { monsterPurple, singular, showCardSound } = this.data;
    this.drawGround(step, table.purpleBg);
    const style = { fontSize: 30, wordWrap: true, wordWrapWidth: 130 };
    const sign = new Sign(step, {
      ...SIGN,
      image: monsterPurple.jsonImage.image,
      speed: 10,
      text: singular,
      style,
    });
    await step.say(table.funEnglish);
    // The shout runs along with the animation, and the explanation waits for whichever takes
    // longer.
    await Promise.all([sign.raise(), step.say(table.ya)]);
    await step.say(showCardSound);
    await sign.fade(1000);
    await step.wait(500);
  }

  private async tellStory(step: Step) {
    const { pages, storyPosition } = this.data;
    const { purpleBg, shadow, nextShadow, next, grayNext, first, clickHere: say } = table;
    this.drawGround(step, purpleBg);
    step.sprite(160, 60, shadow);
    step.sprite(625, 238, nextShadow);
    const arrow = step.sprite(650, 250, next);
    // Arrow and flasher belong to the whole screen and serve page after page, while picture and
    // words belong to the step of a single page.
    const flash = new TextureFlasher(this, arrow, [next.image, grayNext.image], { duration: 400 });
    for (const [i, { image, text, fontSize = '26px', times, stroySound }] of pages.entries()) {
      await step.run(async (page) => {
        pauseOnly(page);
        // Gray as long as the page is read; the filter is taken off just before the child is asked
        // to press.
        arrow.miravoFilters = [this.FiltersObject.grayFilter];
        page.sprite(180, 60, image);
        const place = storyPosition[i] ?? { x: 180, y: 450 };
        const { words } = write(page, text, place, { fontSize, fontWeight: 'bold' });
        if (!i) await page.say(first);
        const reading = {
          units: wordsOf(words),
          times,
          sound: stroySound.sounds,
          colours: [BLACK, READ] as const,
        };
        await readAlong(page, reading);
        arrow.miravoFilters = [];
        const told = i ? 'onRequest' : 'first';
        await ask(page, { say, told, lit: [flash], remind: { times: 5, lit: true } }, (asking) =>
          asking.pressed([arrow]),
        );
        // Done inside the last page's step, so picture and words are still there while the white
        // covers them.
        if (i === pages.length - 1) await this.fadeOut(page);
      });
    }
  }

  /**
   * The veil starts invisible and is opaque after 2 seconds. The asking screen opens under the
   * same white veil, which makes the change of screens one smooth passage.
   */
  private fadeOut(step: Step): Promise<void> {
    const veil = this.createVeil(step);
    veil.alpha = 0;
    return step.move(veil, { alpha: 1 }, 2000);
  }

  private createVeil(step: Step): Graphics {
    return step.own(this.add.graphics()).beginFill(0xffffff).drawRect(0, 0, this.width, this.height);
  }

  /**
   * Prints the sentences with their blanks and lays out the word boxes once, then has the blanks
   * filled in order. The boxes serve for every blank, so fillBlank must leave them as it found
   * them.
   */
  private async askSentences(step: Step) {
    const { question: asked, answer, correctAnswer } = this.data;
    const { greenBg, paper, darkGreenBlock, stroyAgain, correct, niceJob, lookThis } = table;
    this.drawGround(step, greenBg);
    step.sprite(60, 40, paper);
    const sentences = this.printSentences(step);
    const boxes = shuffled(answer.slice(0, 8)).map(({ text, sound }, k) => {
      // Four boxes to a row, eight at most: k = 5 gives x = 70 + 170 * 1 = 240 and y = 450.
      const box = step.sprite(70 + 170 * (k % 4), k < 4 ? 340 : 450, darkGreenBlock);
      const style = { fontSize: text.length > 10 ? 22 : 28, fontWeight: 'bold' };
      // The word is a text of its own over the box, so it can be dragged while the box stays. 80
      // is half the box's width of 160.
      const sprite = step.own(this.add.text(box.x + 80, box.y + 55, text, style));
      sprite.anchor.set(0.5);
      return { box, sprite, text, sound };
    });
    // Made last so that it covers the screen, and not awaited, so the voice begins while the white
    // thins out.
    void step.move(this.createVeil(step), { alpha: 0 }, 1000);
    await step.say(stroyAgain);
    for (const [i, { sound, questionTimeList: times, textIndex }] of asked.entries()) {
      const blank = { sound, times, right: correctAnswer[i], isFirst: i === 0 };
      await step.run((asking) => this.fillBlank(asking, sentences[i], boxes, blank));
      // Written on the screen's step, because the step of the blank is over by now and the filled
      // sentence has to stay.
      this.print(step, sentences[i], this.completed(i));
      // The filled sentence has grown by one line, so the later ones move down by 30 and are
      // printed again, still with their blanks. Zero counts as no second line, here as in
      // completed.
      if (textIndex) {
        for (const [k, later] of sentences.entries()) {
          if (k <= i) continue;
          later.y += LINE;
          this.print(step, later, asked[k].text);
        }
      }
      // After the last blank the praise below takes the place of this sound.
      if (i < asked.length - 1) await step.say(correct);
    }
    await step.wait(1000);
    await step.say([draw(niceJob), lookThis]);
  }

  /** A sentence with its word in the blank; its last letters may go to a line of their own. */
  private completed(i: number): string {
    const { text, textIndex: letters } = this.data.question[i];
    // The replacement is a function so that a dollar sign in a word is not read as a replacement
    // pattern.
    const full = text.replace(BLANK, () => this.data.correctAnswer[i].text);
    // With 16, the last 17 characters move down: 'They have three children with very sharp teeth.'
    // breaks before 'very', and the space at the break is trimmed from both sides.
    return letters
      ? `${full.slice(0, -letters - 1).trimEnd()}\n${full.slice(-letters - 1).trimStart()}`
      : full;
  }

  private printSentences(step: Step): Sentence[] {
    let y = 60;
    return this.data.question.map(({ text }) => {
      // The empty step is there because print ends the old one before it writes; print also fills
      // in the words.
      const sentence = { printed: step.inner(), words: [], y };
      y += LINE * text.split('\n').length;
      this.print(step, sentence, text);
      return sentence;
    });
  }

  /**
   * Ends the step of the old writing before opening a new one, so that the old words do not stay
   * beneath the new.
   */
  private print(step: Step, sentence: Sentence, text: string, fill = BLACK): void {
    sentence.printed.end();
    sentence.printed = step.inner();
    sentence.words = write(sentence.printed, text, { x: 100, y: sentence.y }, { ...SENTENCE, fill }).words;
  }

  private async fillBlank(
    step: Step,
    { words }: Sentence,
    boxes: readonly { box: ReturnType<Step['sprite']>; sprite: Text; text: string; sound: string }[],
    { sound, times, right, isFirst }: { sound: string; times: number[]; right: Spoken; isFirst: boolean },
  ) {
    const { drag, thisOne, dong, darkGreenBlock, greenBlock, grayBlock } = table;
    // The blank is searched within the words because punctuation may cling to it, as in '____!'.
    const blank = words.find(({ text }) => text.includes(BLANK)) ?? words[0];
    const target = step.own(this.add.graphics()).beginFill(TARGET, 0.7);
    const drawTarget = (graphics: Graphics) => graphics.drawRect(blank.x, blank.y, 45, 25);
    // Hits are judged by bounds, and the target is empty until boxTime has passed. It exists from
    // the start because the question below needs it as a drop target.
    void step.wait(this.data.boxTime).then(() => drawTarget(target));
    const flashOf = ({ box }: (typeof boxes)[number], duration: number) =>
      new TextureFlasher(this, box, [darkGreenBlock.image, greenBlock.image], { duration });
    const reading = this.readingLight(step, words, times);
    // An equal sound decides first; an equal text is the fallback.
    const rightBox =
      boxes.find((box) => box.sound === right.sound) ?? boxes.find(({ text }) => text === right.text);

    // Later sentences are read out once before the question; the first one is heard as part of the
    // question itself.
    if (!isFirst) {
      pauseOnly(step);
      await step.say(sound, { lit: [reading] });
    }
    // Both callbacks look at misses. Without a miss the boxes are all open and flash; after one,
    // the right word alone can be dragged and its box flashes faster, at 300 instead of 400.
    const { answer } = await question(step, {
      ask: (misses) =>
        misses
          ? { say: thisOne, told: 'meanwhile', remind: {} }
          : {
              say: [sound, drag],
              told: isFirst ? 'first' : 'onRequest',
              lit: [reading, { with: drag }, ...boxes.map((box) => flashOf(box, 400))],
              remind: { lit: true },
            },
      answer: (asking, misses) => {
        if (misses && rightBox) asking.light(flashOf(rightBox, 300));
        const open = misses ? boxes.filter((box) => box === rightBox) : boxes;
        // Pressing goes by the box and dragging by the text on it, so the records are copied with
        // the box as their sprite.
        const speakers = open.map((box) => ({ ...box, sprite: box.box }));
        asking.whenPressed(speakers, (box, press) => press.say(box.sound));
        asking.whenPressed([words], (_, press) => press.say(sound, { lit: [reading] }));
        return dropped(asking, {
          items: open,
          targets: [target],
          hits: 'bounds',
          hold: 'grasped',
          home: 500,
          // Not awaited: the word is heard while the drag goes on.
          taken: (box) => void asking.say(box.sound),
        });
      },
      // Compared by text, so two boxes with the same word would both be right.
      isRight: ({ item }) => item.text === right.text,
      wrong: [
        async ({ back }, judged) => {
          pauseOnly(judged);
          // The gray stays through the next try and is taken back at the end of the method.
          for (const { box } of boxes) if (box !== rightBox?.box) box.loadTexture(grayBlock.image);
          await Promise.all([back(judged), judged.say(dong)]);
        },
      ],
    });
    // The word returns at once, since the caller prints the filled sentence next and the box is
    // needed again for later blanks.
    await answer.back(step, 0);
    for (const { box } of boxes) box.loadTexture(darkGreenBlock.image);
  }

  /** The words of a sentence shine one after another as long as it is heard. */
  private readingLight(step: Step, words: readonly Text[], times: number[]): Light {
    let reading: Step | undefined;
    return {
      start: () => {
        reading = step.inner();
        const colours = [BLACK, READ] as const;
        // Colours the words without a sound, because the voice comes from the say call that
        // carries this light.
        void readAlong(reading, { units: wordsOf(words), times, sound: undefined, colours, goOn: 'light' });
      },
      stop: () => reading?.end(),
    };
  }

  /** The whole text once more; its key words change their colours. */
  private async review(step: Step) {
    const { question: asked, wordBright, singleAndDouble, allWords, overSound } = this.data;
    this.drawGround(step, table.greenBg);
    step.sprite(60, 40, table.paper);
    let y = 60;
    // Sets a timer and returns, so the sentences are written at once and change colour while the
    // closing sound plays.
    const change = (pieces: readonly Text[], colour: string, ms: number) =>
      void step.wait(ms).then(() => paint(pieces, colour));
    for (const i of asked.keys()) {
      const full = this.completed(i);
      const { words } = write(step, full, { x: 100, y }, { ...SENTENCE, fill: GRAY });
      // Counts the lines of the filled text: after one line and then two, the third sentence
      // stands at 60 + 30 + 60 = 150, as it did in the asking screen.
      y += LINE * full.split('\n').length;
      const bright = piecesAt(words, wordBright[i] ?? []);
      if (singleAndDouble) {
        change(bright, PINK, i % 2 ? 0 : 3000);
        change(bright, READ, i % 2 ? 3000 : 5000);
      }
      if (allWords) {
        paint(bright, READ);
        change(bright, PINK, 3000);
        change(bright, READ, 5000);
      }
    }
    await step.say(overSound.sounds);
  }

  /** A word grows while it flies to its place, and stays there. */
  private async flyWord(step: Step, { text, sound }: Spoken, place: Point) {
    const word = step.own(this.add.text(300, 350, text, { fontSize: 20 }));
    // Speech starts with the flight and is awaited after it, so the next word waits for both.
    const heard = step.say(sound);
    await step.move(word, { x: 320, y: 380, fontSize: 50 }, 1000);
    await step.move(word, { x: place.x, y: place.y, fontSize: 80 }, 1000);
    await heard;
  }

  private async sayGoodbye(step: Step) {
    const { monsterGreen, snos: text, isOverVideo, overVideo, click: say } = this.data;
    this.drawGround(step, table.greenBg);
    const style = { fontSize: 30, fontWeight: 'bold', wordWrap: true, wordWrapWidth: 130 };
    const sign = new Sign(step, { ...SIGN, image: monsterGreen.jsonImage.image, speed: 8, text, style });
    // Here the shout comes before the animation, and the sign is not faded: it stays up while the
    // child is asked to leave.
    await step.say(table.ya);
    await sign.raise();
    // The video needs both the flag and its record; otherwise the screen goes straight to leaving.
    if (isOverVideo && overVideo) {
      const remind = { times: 2, lit: true };
      await offer(step, { say, told: 'meanwhile', lit: ['next'], remind }, ['next']);
      await film(step, overVideo.video);
    }
    await leave(step, { say, flash: 'always', remind: { times: 2 } });
  }
}
