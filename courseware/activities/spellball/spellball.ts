/*
 * Runs a spelling game: the child hears a word, moves lettered balls onto lines, and sees balls
 * thrown into or beside the basket. play draws the court, introduces the game, teaches a sample
 * word if the lesson asks for it and points are kept, then takes the words one by one. For each
 * word, spell gives question the filled lines from fillLines to judge and miss to run after a
 * wrong try. The rules hold what a subclass changes. Score, digits and basket are shared by the
 * words, so play sets them up before the first one.
 */
import type { Group, Sprite, Text } from '#stage';
import {
  Activity,
  draw,
  leave,
  type Media,
  moved,
  pauseOnly,
  playOnce,
  prompt,
  question,
  shuffled,
  type Sounds,
  type Step,
} from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { court } from './court';
import table from './static-resource';

export interface Word {
  word: string;
  /** One for each ball: those of the word and others. */
  letters: string[];
  sound: string;
}

export interface Lesson {
  /** The first word is spelt together with the child. */
  needFirstPage?: boolean;
  words: Word[];
}

/**
 * letter is the child text that is compared with the word; look is the plain picture to return to
 * after the hint.
 */
interface Ball extends Sprite {
  letter: Text;
  look: string;
}

/** What the two games on the court differ in. */
interface Rules {
  task: string;
  /**
   * Said once, before the first word, while the balls are still blank.
   */
  ready?: string;
  /** After the first miss, in place of the word. */
  missed?: string;
  /**
   * Also the points for each letter of a word that is right at once.
   */
  tries: number;
  /** Balls with letters of the word shine before the last try. */
  hasHint: boolean;
  solution: Sounds;
  end: Sounds;
  go: Sounds;
  /** Steps of the game for each picture of the balls. */
  speeds: { in: number; out: number };
  /** From column to column of the spelt words. */
  column: number;
  /**
   * Without it there is no teaching round either.
   */
  hasScore: boolean;
}

const { sils, sample } = court;
const { sounds } = table;
const MOST = 6; // lines on the court
const BALLS = 8;
const LOOKS = ['ball0', 'ball1', 'ball2', 'ball3'];
/**
 * Less than half of LINE.step, so a ball is near to one line at most.
 */
const NEAR = 40;
const LINE = { x: 70, y: 350, step: 118, above: 60 };
const HOME = { x: 110, y: 425, step: 110, row: 115 };
const BOARD = { x: 110, y: 70, row: 23 };
const SCORE = { x: 220, y: 88, step: 40 };
const TEACHING_SPEED = { in: 2, out: 4 };
const FLASH = 300;

/** The child spells words with letters on balls. A right word flies into the basket. */
export default class Spellball extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson],
    sounds: [Object.values(table.sounds), table.silArr],
    images: [table.images, table.number],
    cutOuts: table.silArr,
  });

  /**
   * A subclass replaces this object whole; nothing is merged, so it must give each required rule.
   */
  protected rules: Rules = {
    task: sounds.spell,
    ready: sounds.spellAsManyAsYouCanYouEarnMore,
    tries: 3,
    hasHint: true,
    solution: sounds.hereIsTheCorrectSpelling,
    end: [sounds.gameOverSound, sounds.gameOverLookYourScore],
    go: sounds.clickLetsGo,
    speeds: { in: 5, out: 4 },
    column: 50,
    hasScore: true,
  };

  #basket!: Group;
  /**
   * Stays empty without hasScore; showScore then keeps the count but draws nothing.
   */
  #digits: Sprite[] = [];
  #score = 0;

  /**
   * Holds if there are words and each one fits the lines, the balls and its own letters.
   */
  protected override canPlay() {
    const { words } = this.data;
    const canSpell = ({ word, letters }: Word) => {
      const left = [...letters];
      // Uses up the letter it finds, so dad needs two balls with d; includes alone would accept
      // one.
      const takes = (letter: string) => left.includes(letter) && left.splice(left.indexOf(letter), 1);
      return word.length > 0 && word.length <= MOST && letters.length <= BALLS && [...word].every(takes);
    };
    return words.length > 0 && words.every(canSpell);
  }

  protected async play(step: Step) {
    const { words, needFirstPage } = this.data;
    const { rules } = this;
    this.initQuestionList(words.length);
    this.createSprite(0, 0, 'bg');
    if (rules.hasScore) {
      this.createSprite(130, 35, 'boardTitle');
      this.#digits = [0, 1, 2].map((i) =>
        this.createSprite(SCORE.x + SCORE.step * i, SCORE.y, table.number[0]),
      );
      this.showScore(0);
    }
    this.#basket = this.add.group();
    this.#basket.position.set(5, 20);
    for (const [x, y, look] of [
      [0, 0, 'basketBorder'],
      [0, 0, 'bigBorder'],
      [560, 120, 'basket'],
    ] as const)
      this.#basket.add(this.createSprite(x, y, look));
    pauseOnly(step);
    await this.introduce(step);
    if (rules.hasScore && needFirstPage) await step.run((turn) => this.teach(turn));

    for (const [i, word] of words.entries()) await step.run((turn) => this.spell(turn, word, i));

    await step.say(rules.end);
    this.createSprite(400, 570, 'praise', { anchor: [0.5, 1] });
    await leave(step, { say: rules.go });
  }

  protected async introduce(step: Step): Promise<void> {
    await step.say(sounds.spellBallGetReadyToSpell);
  }

  /** Spells a word together with the child, and shows what happens to a wrong one. */
  private async teach(step: Step) {
    const { word, letters } = sample;
    const lines = this.createLines(step, word.length);
    const balls = this.createBalls(step);
    this.writeLetters(balls, letters);
    await step.say(sounds.earnPointsBySpellingWordYouHear);
    await step.say([sounds.spellDad, sounds.toSpellTheWordClickBall]);
    const placed: Ball[] = [];
    for (const [i, letter] of [...word].entries()) {
      // The second d of dad must be another ball than the first.
      const ball = balls.find((one) => one.letter.text === letter && !placed.includes(one))!;
      await step.run((asking) => this.takeLitBall(asking, ball, placeAbove(lines[i])));
      placed.push(ball);
    }
    pauseOnly(step);
    await step.say(sounds.ifYouSpellRightBallGotPoint);
    balls.forEach((ball) => ball.destroy());
    await this.throwBalls(step, sils.ballIn3, TEACHING_SPEED.in, true);
    // Three letters at three points, as for a word that is right at once.
    this.showScore(9);
    await step.wait(1000);

    // Takes the sample points back, so the first real word starts from 0.
    this.showScore(0);
    const wrong = this.createSolution(step, lines, 'dat');
    await step.say(sounds.ifYouClickIncorrectBallFail);
    wrong.forEach((ball) => ball.destroy());
    await this.throwBalls(step, sils.ballOut, TEACHING_SPEED.out, true);
    lines.forEach((line) => line.destroy());
    await step.say(sounds.youEarnMorePointFirstTimeWhenYouFinish);
    await step.say(sounds.nowGetReadyForSpellBall);
  }

  private async takeLitBall(step: Step, ball: Ball, place: { x: number; y: number }) {
    const flasher = new TextureFlasher(this, ball, ['lightBall', ball.look], { duration: FLASH });
    // Not awaited: the child may act while the prompt goes on.
    void prompt(step, { say: sounds.clickThisLetter, lit: [FLASH, flasher] });
    await step.wait(FLASH);
    await step.run(
      (open) =>
        new Promise<void>((resolve) => {
          // The only slot has index 0, which is a valid answer; undefined means no slot.
          const under = () => (isNear(ball, place) ? 0 : undefined);
          moved(open, { pieces: [ball], slots: [place], under, taps: true, changed: () => resolve() });
        }),
    );
  }

  /**
   * Asks for one word until it is right or the tries are used up, then shows the outcome and
   * writes the word on the board.
   */
  private async spell(step: Step, { word, letters, sound }: Word, index: number) {
    const { rules } = this;
    const balls = this.createBalls(step);
    if (!index) await step.say(rules.ready);
    this.writeLetters(balls, letters);
    const lines = this.createLines(step, word.length);
    const places = lines.map(placeAbove);
    // Copied now, as the balls leave these places during a try.
    const homes = balls.map(({ x, y }) => ({ x, y }));

    const miss = async (times: number, judged: Step) => {
      // The SilPlayer shows the thrown balls, so the real ones are hidden meanwhile; after the
      // last miss they stay hidden until they are destroyed.
      for (const ball of balls) ball.visible = false;
      await this.throwBalls(judged, sils.ballOut, rules.speeds.out);
      if (times === rules.tries) return;
      await judged.say(rules.missed);
      for (const [i, ball] of balls.entries()) {
        ball.position.set(homes[i].x, homes[i].y);
        ball.visible = true;
        // Only reached with three tries or more; fillLines takes the light off again when a ball
        // is taken.
        if (rules.hasHint && times === 2 && word.includes(ball.letter.text)) ball.loadTexture('lightBall');
      }
    };
    // Each try asks with the task and the word. Where rules.missed is set, miss has already said
    // that line, so a later try gives the word onRequest.
    const { right, misses } = await question(step, {
      ask: (times) => ({
        say: [rules.task, sound],
        told: !times ? 'first' : rules.missed ? 'onRequest' : 'meanwhile',
      }),
      answer: (asking) => this.fillLines(asking, balls, places),
      // Compares letters, not balls, so two balls with the same letter may change places.
      isRight: (placed) => placed.map((ball) => ball?.letter.text).join('') === word,
      wrong: [1, 2, 3].map((times) => (_: unknown, judged: Step) => miss(times, judged)),
      tries: rules.tries,
      mark: (_, isRight) => this.answerQuestion(index, isRight),
    });

    balls.forEach((ball) => ball.destroy());
    if (right) {
      // There are throws for two to five balls: a word of six letters uses ballIn5, one of a
      // single letter ballIn2.
      const count = Math.min(5, Math.max(2, word.length));
      await this.throwBalls(step, sils[`ballIn${count}` as keyof typeof sils], rules.speeds.in);
      // cat after one miss brings 3 * (3 - 1) = 6.
      this.showScore(this.#score + word.length * (rules.tries - misses));
    } else {
      this.createSolution(step, lines, word);
      await step.say(rules.solution);
    }
    this.addTextOnBoard(word, index, right);
    if (!right) await step.wait(500);
    this.#basket.bringToTop();
  }

  /** Gives the balls on the lines, from left to right, once no line is free. */
  private fillLines(asking: Step, balls: Ball[], places: { x: number; y: number }[]) {
    return new Promise<(Ball | undefined)[]>((resolve) => {
      // The callbacks read placed, which has no value until moved returns, so they may need it
      // only after that.
      const placed: (Ball | undefined)[] = moved(asking, {
        pieces: balls,
        slots: places,
        under: (ball) => {
          const line = places.findIndex((place) => isNear(ball, place));
          // An occupied line counts as none, so a second ball cannot push out the first.
          return line < 0 || placed[line] ? undefined : line;
        },
        taps: true,
        taken: (ball) => ball.loadTexture(ball.look),
        changed: (isFull) => isFull && resolve(placed),
      });
    });
  }

  private createLines(step: Step, count: number) {
    return Array.from({ length: count }, (_, i) =>
      step.sprite(LINE.x + LINE.step * i, LINE.y, 'line', { anchor: 0.5 }),
    );
  }

  private createBalls(step: Step): Ball[] {
    return Array.from({ length: BALLS }, (_, i) =>
      this.createBall(step, HOME.x + HOME.step * (i % 4), HOME.y + HOME.row * Math.floor(i / 4), draw(LOOKS)),
    );
  }

  private createBall(step: Step, x: number, y: number, look: string, letter = ''): Ball {
    const ball = step.sprite(x, y, look, { anchor: 0.5 });
    const style = { font: '58px Century Gothic', fontWeight: 'bolder', fill: '#ffffff' };
    const text = this.add.text(0, 0, letter, style);
    text.anchor.set(0.5);
    ball.addChild(text);
    return Object.assign(ball, { letter: text, look });
  }

  /**
   * With fewer than eight letters the remaining balls stay blank; canPlay rules out more.
   */
  private writeLetters(balls: Ball[], letters: string[]) {
    for (const [i, letter] of shuffled(letters).entries()) balls[i].letter.text = letter;
  }

  private createSolution(step: Step, lines: Sprite[], word: string) {
    return lines.map((line, i) => {
      const { x, y } = placeAbove(line);
      return this.createBall(step, x, y, 'ball0', word[i]);
    });
  }

  /** In front of the balls the basket hides only while they are explained. */
  private async throwBalls(step: Step, name: string, playSpeed: number, hidesBasket = false) {
    this.#basket.visible = !hidesBasket;
    await step.run((throwing) =>
      playOnce(
        throwing,
        throwing.own(new SilPlayer(this, name, { playSpeed, isLoop: false, needSound: true })),
      ),
    );
    this.#basket.visible = true;
    this.#basket.bringToTop();
  }

  /** With two digits at least. */
  private showScore(score: number) {
    this.#score = score;
    // Pads to three places: 6 becomes ' 06', while 105 stays. A blank place hides its sprite;
    // Number(' ') is 0, so the lookup below still finds a picture.
    const digits = `${score}`.padStart(2, '0').padStart(3);
    for (const [i, sprite] of this.#digits.entries()) {
      sprite.visible = digits[i] !== ' ';
      sprite.loadTexture(table.number[Number(digits[i])]);
    }
  }

  private addTextOnBoard(word: string, index: number, isSpelt: boolean) {
    // Four words to a column: with a column of 50, index 5 stands at x 110 + 50 = 160 and y 70 +
    // 23 = 93.
    const x = BOARD.x + this.rules.column * Math.floor(index / 4);
    const fill = isSpelt ? '#ffffff' : '#ff0000';
    this.add.text(x, BOARD.y + BOARD.row * (index % 4), word, {
      font: '16px Century Gothic',
      fontWeight: 'bold',
      fill,
    });
  }
}

/**
 * A ball sits 60 above its line: 350 gives 290.
 */
const placeAbove = ({ x, y }: Sprite) => ({ x, y: y - LINE.above });
const isNear = (ball: Sprite, { x, y }: { x: number; y: number }) =>
  Math.hypot(ball.x - x, ball.y - y) < NEAR;
