/*
 * Lets the child mend a text by dragging words into its blanks, then reads the mended text aloud.
 * fillArticle() sets up an Article and the words; fill() judges what each round of fillBlanks()
 * gives. article.placed is the shared state: dragging changes it, layOut() draws from it and
 * judging takes wrong words out of it, so layOut() has to follow each change. Sentences, if the
 * lesson has them, are read out last, while leave() is already running.
 */
import type { Point, Sprite, Text } from '#stage';
import {
  leave,
  type Light,
  moved,
  otherLook,
  paint,
  pauseOnly,
  type Prompt,
  prompt,
  question,
  readAlong,
  shuffled,
  type Step,
} from '#flow';
import { tell } from '#flow/awaited';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { CommonRegex } from '#framework/util/CommonRegex';
import { BLACK, type Card, type Lesson, textStyle } from './lesson';
import table from './static-resource';

const ORANGE = '#f80';
const GREEN = '#008400';
const TEXT = { x: 380, y: 280, width: 350, line: 30, gap: 8 };
const NEAR = 10;
const COLUMN = { x: 70, y: 210, gap: 70 };

interface Word extends Text {
  card: Card;
  home: Point;
}

/** A text with blanks, filled with words that have the affix. */
export async function fillArticle(step: Step, lesson: Lesson): Promise<void> {
  const { game } = step;
  const { ffix, reading, sentenceOptions } = lesson;
  step.sprite(0, 0, table.choiceBg);
  const submit = step.sprite(300, 525, table.submit2);
  submit.name = 'submit';
  step.sprite(560, 150, reading.image, { anchor: 0.5 });
  const affix = game.add.text(180, 75, ffix.text, textStyle(56));
  affix.anchor.set(0.5);
  pauseOnly(step);

  await step.run(async (filling) => {
    // Runs of white space shrink to one space, as splitting at spaces would otherwise give empty
    // tokens.
    const article = new Article(filling, reading.questionArticle.text.replace(/\s{2,}/g, ' '));
    // Made after the article, so that the words lie above its tokens when dragged.
    const words = shuffled(reading.choice).map((card, k) => createWord(filling, card, k));
    article.words = words;
    await read(filling, article, reading.questionArticle);
    await filling.say(table.AOTheseParagraphDontSense.sound);
    await fill(filling, article, words, submit, reading.questionArticle.helpWords);
    await filling.wait(300);
    await filling.say(table.greatJobYouFixIt.sound);
  });

  const fixed = step.inner();
  await read(fixed, new Article(fixed, reading.article.text), reading.article);
  const blink = new ObjectPropertyFlasher(game, affix, 'fill', [BLACK, ORANGE], { duration: 300 });
  const known = ffix.type === 'Suffix' ? table.nowYouKnowHowToAddSuffix : table.nowYouKnowHowToAddPreffix;
  await step.say(known.sound, { lit: [blink] });
  // Started before the sentences and awaited after them, so that the child need not hear them all
  // before going on.
  const leaving = leave(step, { say: table.clickLetsGo.sound });
  if (sentenceOptions?.length) {
    fixed.end();
    step.sprite(0, 0, table.lastBg);
    for (const { text, sound, position } of sentenceOptions) {
      const sentence = game.add.text(200, position.y, text, textStyle(24));
      await step.say(sound, { lit: [otherLook(sentence, { fill: '#FFA500' })] });
    }
  }
  await leaving;
}

async function read(step: Step, { tokens, blanks }: Article, { sound, time }: Lesson['reading']['article']) {
  await step.wait(500);
  // Repeats the first time once per blank; a text without blanks keeps its times as they are.
  const times = [...time, ...blanks.map(() => time[0])];
  await readAlong(step, { units: tokens.map((token) => [token]), times, sound, colours: [BLACK, '#00f'] });
  await step.wait(300);
}

function createWord(step: Step, card: Card, k: number): Word {
  const text = step.own(step.game.add.text(0, COLUMN.y + COLUMN.gap * k, card.text, textStyle(24, ORANGE)));
  text.anchor.set(0.5);
  text.x = COLUMN.x + text.width / 2;
  // Keeps the starting place as plain numbers, since x and y change when the word is dragged.
  return Object.assign(text, { card, home: { x: text.x, y: text.y } });
}

/** Words are dragged into the blanks and judged together. Wrong ones go back. */
async function fill(step: Step, article: Article, words: Word[], submit: Sprite, help: string[][]) {
  const { game } = step;
  const { useTheWordYouMakeToFixItUp, tryUsingDifferentWord } = table;
  // answer is the index of the right blank. An empty blank gives undefined, which equals no index,
  // so it is not right.
  const isRight = (word: Word | undefined, k: number) => word?.card.answer === k;
  await question<readonly (Word | undefined)[]>(step, {
    ask: (misses): Prompt =>
      misses
        ? { say: tryUsingDifferentWord.sound, told: 'onRequest', remind: { idle: true } }
        : { say: useTheWordYouMakeToFixItUp.sound, told: 'meanwhile', remind: { times: 3, idle: true } },
    answer: (asking) => fillBlanks(asking, article, words, submit),
    isRight: (placed) => placed.every(isRight),
    mark: (_, right) => game.answerQuestion(1, right),
    wrong: [
      async (placed, judged) => {
        const wrong = placed.filter((word, k) => word && !isRight(word, k)) as Word[];
        await judged.run(async (marked) => {
          for (const word of wrong) cover(marked, word);
          await marked.say([table.wrongSound.sound, table.thatDoesntFitContext.sound]);
          // The clue is looked up by the blank where the word belongs, not the one it was dropped
          // into. Without a clue the string is empty, and help() skips it.
          article.help(wrong.map(({ card }) => help[card.answer]?.[0] ?? ''));
          await marked.say(table.theseWordWillHelpYouFigureOutAnswer.sound);
        });
        // Right words keep their blanks. The wrong ones leave placed before layOut(), so that the
        // blanks show again and the words lose the marks they took over before they move home.
        article.placed = placed.map((word) => (word && wrong.includes(word) ? undefined : word));
        article.layOut();
        await Promise.all(wrong.map((word) => judged.move(word, word.home, 300)));
        await judged.say(tryUsingDifferentWord.sound);
      },
    ],
  });
}

/** Gives what stands in the blanks once the child has pressed the button. */
function fillBlanks(asking: Step, article: Article, words: Word[], submit: Sprite) {
  const looks = [table.submit0.image, table.submit1.image];
  const light = new TextureFlasher(asking.game, submit, looks, { duration: 300 });
  return new Promise<readonly (Word | undefined)[]>((resolve) => {
    tell(asking, { confirm: { button: submit, choice: () => article.placed } });
    let ready: Step | undefined;
    const changed = (isFull: boolean) => {
      article.layOut();
      // The old step must end before a new one starts: its end puts the submit2 picture back,
      // which would otherwise cover submit0 on a button that is ready again.
      ready?.end();
      if (!isFull) return;
      ready = asking.inner();
      submit.loadTexture(table.submit0.image);
      ready.atEnd(() => submit.loadTexture(table.submit2.image));
      // Hands out a copy, so that later changes to placed can't alter the answer being judged.
      ready.whenPressed([submit], () => resolve([...article.placed]));
      const { clickHereWhenYouReadyToCheckAnswer, orIfYouThinkMistakeClickHere } = table;
      void tellReady(
        ready,
        clickHereWhenYouReadyToCheckAnswer.sound,
        orIfYouThinkMistakeClickHere.sound,
        light,
      );
    };
    // Gets article.placed itself and not a copy, since changed() and the button read the result
    // from there.
    moved(
      asking,
      {
        pieces: words,
        slots: article.places,
        under: (word) => article.blankUnder(word),
        displaces: true,
        changed,
      },
      article.placed,
    );
  });
}

async function tellReady(step: Step, submit: string, back: string, light: Light) {
  await prompt(step, { say: submit, told: 'meanwhile', lit: [light], remind: { idle: true } });
  await step.say(back);
}

function cover(step: Step, { x, y, width, height }: Word) {
  const mark = step.own(step.game.add.graphics(x - width / 2, y - height / 2));
  mark.beginFill(0xff8000, 0.3).drawRect(0, 0, width, height);
}

/** In a blank a word takes over the marks around it, unless it has marks of its own. */
function punctuate(word: Word, blank = ''): void {
  const { text } = word.card;
  const marks = blank.replace(/_+/, '');
  const mark = CommonRegex.textFilter.exec(marks)?.[0] ?? '';
  const isQuoted = mark === '"';
  // When the filter finds a quote first: the blank "____". leaves the marks "". and careful
  // becomes "careful". with orange from 1 and black again from 1 + 7 = 8.
  const end = isQuoted ? `"${marks.includes('.') ? '.' : ''}` : mark;
  // Colours set for an earlier blank would now start at the wrong letters.
  word.clearColors();
  if (!mark || CommonRegex.textFilter.test(text)) {
    word.setText(text);
    return;
  }
  const start = isQuoted ? 1 : 0;
  word.setText(`${isQuoted ? mark : ''}${text}${end}`);
  if (isQuoted) word.addColor(BLACK, 0);
  word.addColor(ORANGE, start).addColor(BLACK, start + text.length);
}

/** Words in lines. A blank makes room for the word that stands in it. */
class Article {
  readonly tokens: Text[];
  readonly blanks: Text[];
  /** Where a word in each blank stands. */
  readonly places: Point[];
  placed: (Word | undefined)[];
  /** All that can stand in them. */
  words: readonly Word[] = [];
  readonly #text: string;

  constructor(step: Step, text: string) {
    this.#text = text;
    this.tokens = text.split(' ').map((token) => {
      const size = token.includes('_') ? 18 : 21;
      return step.own(step.game.add.text(0, 0, token, textStyle(size)));
    });
    this.blanks = this.tokens.filter((token) => token.text.includes('_'));
    this.places = this.blanks.map(() => ({ x: 0, y: 0 }));
    this.placed = this.blanks.map(() => undefined);
    this.layOut();
  }

  /** The first one that holds the word's middle, or nearly so. */
  blankUnder({ x, y }: Word): number | undefined {
    const found = this.blanks.findIndex((blank) => {
      const { x: left, y: top, width, height } = blank;
      // A blank that holds a word is just made invisible, so its own place and size still count
      // here, with 10 to spare on each side.
      return x >= left - NEAR && x <= left + width + NEAR && y >= top - NEAR && y <= top + height + NEAR;
    });
    return found < 0 ? undefined : found;
  }

  layOut(): void {
    // Comes first, as the marks change the widths from which the lines are built. A word in no
    // blank has index -1, finds no blank text and so loses its marks.
    for (const word of this.words) punctuate(word, this.blanks[this.placed.indexOf(word)]?.text);
    let [x, y] = [0, TEXT.y];
    for (const token of this.tokens) {
      const k = this.blanks.indexOf(token);
      const word = this.placed[k];
      const { width, height } = word ?? token;
      // x is 0 for the first token of a line, so one that is too wide doesn't leave an empty line
      // above it. At x = 280 a width of 62 wraps, as 280 + 62 + 8 reaches 350.
      if (x && x + width + TEXT.gap >= TEXT.width) {
        x = 0;
        y += TEXT.line;
      }
      token.alpha = word ? 0 : 1;
      token.position.set(TEXT.x + x, y + (k < 0 ? 0 : 6));
      if (k >= 0) {
        // Written into the existing objects, because moved() was given these places as its slots.
        Object.assign(this.places[k], { x: TEXT.x + x + width / 2, y: y + height / 2 });
        word?.position.set(this.places[k].x, this.places[k].y);
      }
      x += width + TEXT.gap;
    }
  }

  /** Only these phrases are green. */
  help(phrases: readonly string[]): void {
    for (const token of this.tokens) paint([token.clearColors()], BLACK);
    for (const phrase of phrases.filter(Boolean)) {
      const place = this.#text.indexOf(phrase);
      if (place < 0) continue;
      // The spaces before the phrase give the index of its first token. For "full of" in "She is
      // full of joy" there are two, so tokens 2 and 3 turn green. This works because the tokens
      // were split from the same text.
      const first = this.#text.slice(0, place).split(' ').length - 1;
      for (const token of this.tokens.slice(first, first + phrase.split(' ').length)) {
        token.fill = GREEN;
        const mark = token.text.search(CommonRegex.textFilter);
        // From its first mark on, the token goes back to black.
        if (mark >= 0) token.addColor(BLACK, mark);
      }
    }
  }
}
