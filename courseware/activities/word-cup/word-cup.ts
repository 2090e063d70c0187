/*
 * Runs a game in which the child drags a ball with a word into the gap of a sentence. A solved
 * example comes first, then the questions in two passes: a miss in the first pass brings the word
 * back in its other sentence, where it stays open until it is right. Just the first pass counts
 * for the trophy. The balls, the line of text and the lights on the scoreboard are separate
 * objects that kick and showRight move between parents and layers, so the order of their calls
 * matters. After the first game the child may replay once, without the example.
 */
import type { Group, Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  dropped,
  film,
  fit,
  leave,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  prompt,
  question,
  shuffled,
  type Step,
  twoPasses,
} from '#flow';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Sound {
  sound: string;
}

interface Option extends Sound {
  word: string;
  isRight: boolean;
}

interface Sentence extends Sound {
  sentence: string;
  x: number;
  y: number;
  /** The middle of the gap. */
  missingSpace: { x: number; y: number; width: number };
}

interface Question {
  options: Option[];
  /** One for each pass. */
  sentences: Sentence[];
  /** What the right word means. */
  means: Sound;
}

interface Lesson {
  /** It is solved together with the child. */
  example: { sentence: string; options: Option[]; means: Sound } & Sound;
  questions: Question[];
}

/**
 * At first the label is a child of the bar and the bar a child of the sprite, so dragging the ball
 * takes its word along. A kick takes them apart.
 */
interface Ball {
  sprite: Sprite;
  bar: Sprite;
  label: Text;
  home: { x: number; y: number };
  option: Option;
}

/** A sentence on its strip. */
interface Line {
  strip: Sprite;
  text: Text;
  /**
   * Invisible; it serves as the drop target and as the place where the word lands.
   */
  gap: Sprite;
}

const { colors } = table;
const GAP_HEIGHT = 35;
/**
 * Fits an example with one line before the line of the gap.
 */
const EXAMPLE = { x: 50, y: 265, missingSpace: { x: 170, y: 346, width: 240 } };
const style = (size: string) => ({ font: 'Century Gothic', fontWeight: '550', fontSize: size });

/** The child kicks the word that fits into a sentence. What it missed comes back in another sentence. */
export default class WordCup extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  #scoreboard!: Group;
  /**
   * One light for each question, in the same order; createPage replaces the list at the start of a
   * game.
   */
  #lights: Sprite[] = [];

  /**
   * Three options are needed for the three places, with distinct words and one right answer. The
   * words a, a, b make a set of size 2 and are refused. Two sentences are needed because a missed
   * question comes again with the second.
   */
  protected override canPlay() {
    const { example, questions } = this.data;
    const isClear = ({ options }: { options: Option[] }) =>
      options.length === 3 &&
      new Set(options.map(({ word }) => word)).size === 3 &&
      options.filter(({ isRight }) => isRight).length === 1;
    return (
      questions.length > 0 &&
      [example, ...questions].every(isClear) &&
      questions.every(({ sentences }) => sentences.length >= 2)
    );
  }

  /**
   * The second leave offers no replay, so two games are the limit.
   */
  protected async play(step: Step) {
    await film(step, table.intro.video);
    this.playSoundLoop(table.bgSound.sound, 0.5).play();
    await step.screen((game) => this.playGame(game, true));
    await leave(step, {
      say: [table.selectReplay, table.selectLetsGo],
      lit: ['replay', { with: table.selectLetsGo }, 'exit'],
      replay: true,
      remind: { lit: true },
    });
    await step.screen((game) => this.playGame(game, false));
    await leave(step, { say: table.letsGo, flash: 'heard', remind: { lit: true } });
  }

  /** Ends with the trophy on the stage. */
  private async playGame(step: Step, isFirst: boolean) {
    const { example, questions } = this.data;
    pauseOnly(step);
    this.createPage(step);
    if (isFirst) await step.run((turn) => this.showExample(turn, example));

    let rightCount = 0;
    await twoPasses(
      questions,
      async (asked, isSecond, index) => {
        // Spoken before the first question of the first pass alone. In a replay it shrinks to the
        // one line that it's the child's turn.
        const before =
          index || isSecond
            ? []
            : [table.isYourTurn, ...(isFirst ? [table.pestBestWord, table.remember] : [])];
        // The missing light also tells askQuestion that this is the second pass.
        const light = isSecond ? undefined : this.#lights[index];
        const isRight = await step.run((turn) =>
          this.askQuestion(turn, asked, { before, light, isFirst: !index }),
        );
        // A word that is right in the second pass doesn't raise the count.
        if (isRight && !isSecond) rightCount++;
        return isRight;
      },
      () => {
        pauseOnly(step);
        return step.say(table.tryMiss);
      },
    );
    const [trophy, ...more] = this.trophyFor(rightCount);
    pauseOnly(step);
    this.createSprite(0, 0, trophy);
    await step.say([trophy, ...more]);
  }

  /**
   * With four questions, 4 right give first place, 3 second, 1 or 2 third, and 0 no trophy. Short
   * of first place, an invitation to play again follows.
   */
  private trophyFor(rightCount: number) {
    const { length } = this.data.questions;
    if (rightCount === length) return [table.trophies1stplace] as const;
    if (rightCount === length - 1) return [table.trophies2ndplace, table.playAgain] as const;
    return [rightCount ? table.trophies3rdplace : table.trophiesNone, table.playAgain] as const;
  }

  private createPage(step: Step) {
    this.createSprite(0, 0, table.background);
    this.#scoreboard = this.add.group();
    const board = this.#scoreboard.add(this.createSprite(0, 0, table.scoreboard));
    this.#lights = this.data.questions.map((_, i) =>
      this.#scoreboard.add(this.createSprite(120 + 35 * i, 66, table.light.white, { anchor: 0.5 })),
    );
    // Starts just outside the left edge. The slide isn't awaited, so the game goes on meanwhile.
    this.#scoreboard.x = -board.width;
    void step.move(this.#scoreboard, { x: 0 }, 500);
  }

  private async showExample(step: Step, { sentence, sound, options, means }: Lesson['example']) {
    // The balls start at 680, below the 600 high stage, and roll up to their places.
    const balls = this.createBalls(step, options, 680);
    await Promise.all(balls.map(({ sprite, home }) => step.move(sprite, home, 500)));
    const line = this.createLine(step, { sentence, sound, ...EXAMPLE });
    // The text is no child of the strip and wouldn't slide along, so it stays hidden until the
    // strip has arrived.
    line.text.visible = false;
    line.strip.x = -this.width;
    await step.move(line.strip, { x: 0 }, 500);
    line.text.visible = true;
    await step.wait(500);

    const right = balls.find(({ option }) => option.isRight)!;
    const others = balls.filter((ball) => ball !== right);
    const pointed = [otherLook(right.bar, table.bar.images[1]), otherLook(right.label, { fill: colors.red })];
    await step.say([table.sentenceMissingWord, table.tofindWords]);
    await step.say([table.listen, sound], { lit: [otherLook(line.text, { fill: colors.yellow })] });
    await step.say([table.inThisSentence]);
    await step.say([right.option.sound, table.makesMost], { lit: pointed });
    // Only the right ball is offered, so the example can't go wrong.
    await ask(
      step,
      { say: [table.put, right.option, table.inTheSentence], lit: pointed, remind: {} },
      (asking) => this.dropBall(asking, [right], line),
    );
    await this.kick(step, right, line);
    await step.say(means);
    await step.say(table.dontMakes, { lit: others.flatMap((ball) => this.lightsOf(ball)) });
  }

  /** True when the first ball was right. */
  private async askQuestion(
    step: Step,
    { options, sentences, means }: Question,
    { before, light, isFirst }: { before: Sound[]; light?: Sprite; isFirst: boolean },
  ): Promise<boolean> {
    // With a light this is the first pass, which takes the first sentence and allows one try.
    // Without one it is the second pass, where tries has no number.
    const sentence = sentences[light ? 0 : 1];
    const balls = this.createBalls(step, options);
    const line = this.createLine(step, sentence);
    const right = balls.find(({ option }) => option.isRight)!;
    const told = light ? table.pestBestWord : sentence;
    await step.say(light ? before : [table.pestBestWord, table.listen, sentence]);
    if (!light && isFirst) {
      void prompt(step, { say: told, told: 'onRequest' });
      await step.say(table.hearAgain, { lit: ['voice'] });
    }

    // Keeps the right ball flashing after a miss in the second pass, until the taken callback ends
    // it. It is undefined before that, hence the optional call.
    let flashing: Step | undefined;
    const { misses } = await question<Ball>(step, {
      ask: (misses) => ({
        say: misses ? table.putThisWord : told,
        told: misses ? 'first' : 'onRequest',
        remind: {},
      }),
      // After a miss just the right ball can be dropped.
      answer: (asking, misses) =>
        this.dropBall(asking, misses ? [right] : balls, line, () => flashing?.end()),
      isRight: (ball) => ball === right,
      wrong: [
        async (ball, judged) => {
          // The order tells the story: the keeper holds the ball, the light turns red, the word
          // goes home, and then the right word is named. In the first pass its meaning follows and
          // the question ends.
          await this.kick(judged, ball, line);
          light?.loadTexture(table.light.red.image);
          await this.showRight(judged, ball, balls);
          await judged.say([right.option, table.isCorrectWord]);
          if (light) {
            await judged.say([means, table.tryLater]);
            return;
          }
          flashing = step.inner();
          for (const one of this.lightsOf(right)) flashing.light(one);
        },
      ],
      tries: light ? 1 : undefined,
    });
    // No goal is shown for a miss in the first pass. In the second the child did find the word in
    // the end, so the goal follows, though the result is still false.
    if (light && misses) return false;
    await this.kick(step, right, line);
    light?.loadTexture(table.light.green.image);
    return !misses;
  }

  private createBalls(step: Step, options: Option[], y?: number): Ball[] {
    // The place comes from the index after shuffling, so it tells nothing about the right word.
    return shuffled(options).map((option, i) => {
      const home = table.optionPos[i];
      const sprite = step.sprite(home.x, y ?? home.y, table.ball.images[0], { anchor: 0.5 });
      const bar = step.own(sprite.add(this.createSprite(0, 0, table.bar.images[0], { anchor: 0.5 })));
      const label = step.own(this.add.text(0, 3, option.word, { ...style('24pt'), fill: colors.black }, bar));
      label.anchor.set(0.5);
      // Leaves 10 on both sides of a bar 216 wide.
      fit(label, 196);
      return { sprite, bar, label, home, option };
    });
  }

  private createLine(step: Step, { sentence, x, y, missingSpace }: Sentence): Line {
    const strip = step.sprite(0, y, table.bg);
    const text = step.own(
      this.add.text(x, y + 10, sentence, { ...style('30pt'), lineSpacing: -8, fill: colors.black }),
    );
    // The text begins 10 below the top of the strip, so 5 remain under it, however many lines it
    // has.
    strip.height = text.height + 15;
    const gap = step.sprite(missingSpace.x, missingSpace.y, table.bg, {
      anchor: 0.5,
      width: missingSpace.width,
      height: GAP_HEIGHT,
      alpha: 0,
    });
    return { strip, text, gap };
  }

  /** A ball counts as soon as it touches the gap. */
  private async dropBall(asking: Step, balls: Ball[], { gap }: Line, taken?: () => void): Promise<Ball> {
    const { item } = await dropped(asking, {
      items: balls,
      targets: [gap],
      hits: 'bounds',
      when: 'move',
      home: 200,
      taken,
    });
    return item;
  }

  /** The word goes into the gap and the ball to the goal, or into the keeper's hands. */
  private async kick(step: Step, { sprite, bar, label, option }: Ball, { text, gap }: Line) {
    // The bar moves from the ball to the world, so that the word stays on the gap while the ball
    // flies on alone.
    this.world.add(bar).position.set(gap.x, gap.y);
    await step.move(sprite, { x: 400, y: 300 }, 500);
    sprite.visible = false;
    bar.visible = false;
    // Taken out of the bar, or it would vanish together with it during the film.
    this.world.add(label).position.set(gap.x, gap.y - 8); // on the line
    // Awaited only after the next line; otherwise the film would cover the scoreboard and the
    // sentence while it runs.
    const shown = film(step, option.isRight ? table.goal.video : table.blocked.video);
    for (const above of [this.#scoreboard, label, text]) above.bringToTop();
    await shown;
    bar.visible = true;
    bar.alpha = 0.7;
    // Brought up in this order, the bar ends below the label and the label below the sentence.
    for (const above of [bar, label, text]) above.bringToTop();
  }

  /** The dropped word goes home, and all words show what they are. */
  private async showRight(step: Step, dropped: Ball, balls: Ball[]) {
    await step.say(table.thatsNotRight);
    // Undoes the split made by kick, with the same offset as in createBalls. The bar itself stays
    // in the world, so it can move to the home of its ball by stage coordinates.
    dropped.bar.add(dropped.label).position.set(0, 3);
    dropped.bar.alpha = 1;
    await step.move(dropped.bar, dropped.home, 500);
    for (const { sprite, bar, label, option } of balls) {
      sprite.loadTexture(option.isRight ? table.ball.images[1] : table.ball.image);
      bar.loadTexture(table.bar.images[1]);
      label.fill = option.isRight ? colors.red : colors.gray;
    }
  }

  /**
   * One shared duration for ball, bar and word, so that they change together.
   */
  private lightsOf({ sprite, bar, label }: Ball): Light[] {
    const duration = 300;
    return [
      new TextureFlasher(this, sprite, table.ball.images, { duration }),
      new TextureFlasher(this, bar, table.bar.images, { duration }),
      new TextColorFlasher(this, label, [colors.black, colors.red], { duration }),
    ];
  }
}
