/*
 * Runs a quiz in which each page hides a word behind up to three clues. The play method opens the
 * show, plays the pages one after another and ends with the score. On a page the count of misses
 * drives everything: it picks the next clue, the sign, the points and the closing line. The board
 * carries the buttons and slides away for a film, while the clue balls stand apart from it and
 * replay what was given. The host lends his face to many of the lines, and the total is kept in
 * one field until the end.
 */
import type { Group, Sprite, Text } from '#stage';
import {
  Activity,
  aside,
  chosen,
  draw,
  film,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  type Prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { Host } from './parts/Host';
import table from './static-resource';

type Sound = string | { sound: string };

interface Clue {
  image?: string;
  sounds?: Sound[];
  /** Only the second clue is a film. */
  video?: string;
}

interface Page {
  clues: Clue[];
  /** The first one is the mystery word. */
  choices: { text: string; sound: string }[];
  soundSentence: Sound;
}

interface Lesson {
  pages: Page[];
}

interface Option {
  /** The button. */
  sprite: Sprite;
  text: Text;
  frame: SilPlayer;
  sound: string;
  isRight: boolean;
  /**
   * Set once the option was chosen wrongly; from then on it isn't offered again.
   */
  isAnswer: boolean;
}

const { soundSource: says, imgSource: looks } = table;
/**
 * Indexed by the number of misses: 0 gives 100, 1 gives 50, 2 gives 10 and 3 gives nothing.
 */
const POINTS = [100, 50, 10, 0];
/**
 * The third miss asks for index 3 as well, so the sign for 10 is there twice and simply stays.
 */
const SIGNS = [looks.score100, looks.score50, looks.score10, looks.score10];
/**
 * There is no entry for three misses, because loopGame returns before it would need one.
 */
const CLOSINGS = [says.youGet100, says.youGet50, says.youGet10];
/**
 * The resting look comes first, the lit one second.
 */
const BALLS = [
  [looks.clue0a, looks.clue0],
  [looks.clue1a, looks.clue1],
  [looks.clue2a, looks.clue2],
];
/** Where a level stands, and the most points that lead to it. */
const LEVELS = [
  { x: 655, y: 428, most: 100 },
  { x: 655, y: 348, most: 200 },
  { x: 655, y: 261, most: 399 },
  { x: 656, y: 174, most: 499 },
  { x: 657, y: 94, most: Infinity },
];

/** A quiz show: the fewer clues the child needs for a mystery word, the more points it gets. */
export default class NameThatWord extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [lesson.pages.map(({ soundSentence: said }) => (typeof said === 'string' ? said : said.sound))],
    images: [table.images],
    cutOuts: [
      ...Object.values(table.sil),
      table.duanbei.json,
      table.console_orange,
      table.console_green,
      table.correct_word_blink,
    ],
  });

  #host!: Host;
  /**
   * Waits above the stage at y -500 until the opening brings it down; buttons, sign and frames are
   * its children and move with it.
   */
  #board!: Sprite;
  #screen!: Sprite;
  #digits!: Group;
  #score = 0;

  /**
   * The pages must suit loopGame: a third clue to read, a first choice to be the right one, and no
   * more choices than the four rows can take.
   */
  protected override canPlay() {
    const isWhole = ({ clues, choices }: Page) =>
      clues.length > 2 && choices.length > 0 && choices.length <= 4;
    return this.data.pages.length > 0 && this.data.pages.every(isWhole);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    this.initQuestionList(pages.length);
    await step.run((opening) => this.open(opening));
    for (const index of pages.keys()) await step.run((turn) => this.loopGame(turn, index));
    await this.clearSil(step);
  }

  private async open(step: Step) {
    this.createSprite(0, 0, looks.tbg);
    this.#host = new Host(this);
    const stage = this.createSprite(400, 600, looks.stage, { anchor: [0.5, 1] });
    const lights = step.own(new SilPlayer(this, table.sil.lights, { y: 470, playSpeed: 8, autoPlay: true }));
    this.#digits = this.add.group();
    this.#digits.position.set(528, 535);
    this.scoreBoard();
    pauseOnly(step);
    await step.say(says.itTimeToPlay);
    await step.run(async (title) => {
      const places = [
        [100, 30],
        [300, 140],
        [120, 220],
      ];
      for (const [i, word] of table.title.entries()) {
        title.sprite(places[i][0], places[i][1], word);
        await title.say(word);
      }
    });
    lights.visible = false;
    await Promise.all([step.say(says.andHereIsYourHost), this.#host.enter(step)]);
    await step.say(says.welcomeToNameThatWord, { lit: [this.#host.speaks('left')] });
    await step.say(says.theFewerClueYouUseTheMorePointersYouGet, { lit: [this.#host.speaks('neutral')] });

    this.#board = this.createSprite(180, -500, looks.board1);
    this.#screen = this.createSprite(-800, 65, looks.videoBg);
    // Board and screen were made later and would cover these three, so they are raised, the digits
    // last and thus on top.
    for (const front of [this.#host.group, stage, this.#digits]) front.bringToTop();
    await step.move(this.#board, { y: 0 }, 1000);
    const flashing = new TextureFlasher(this, this.#board, [looks.board1.image, looks.board2.image], {
      duration: 200,
    });
    await step.say(says.yeah, { lit: [flashing] });
  }

  private async loopGame(step: Step, index: number) {
    const page = this.data.pages[index];
    const isFirst = index === 0;
    const host = this.#host;
    const [clue, , lastClue] = page.clues;
    const options = this.createOptions(step, page);
    // The options keep the order of the choices and only their rows are shuffled, so the first one
    // is right.
    const [right] = options;
    const put = <T extends Sprite>(sprite: T) => step.own(this.#board.add(sprite));
    const sign = put(this.createSprite(495, 275, SIGNS[0], { anchor: 0.5 }));
    const submit = put(this.createSprite(501, 405, looks.submit0, { anchor: 0.5 }));
    // These aren't on the board, so they stay in place when it moves up for the film. Each is
    // hidden until its clue has been given.
    const balls = BALLS.map(([look], i) => {
      const sprite = step.sprite(361 + 56 * i, 558, look, { anchor: 0.5 });
      sprite.visible = false;
      return { sprite, i };
    });

    pauseOnly(step);
    await step.say(says.whickOfTheseWordsInMisteryWord, { lit: [host.speaks('left', 'blink')] });
    if (isFirst) await step.say(says.tryTo, { lit: [host.speaks('right')] });
    else host.wave();
    await step.say(says.for100pointsHereIsYourFirstClue, { lit: [host.speaks('left')] });
    // Not awaited, so the picture slides in while the clue is heard.
    void this.showImg(step, clue);
    await step.say(clue.sounds);
    balls[0].sprite.visible = true;
    if (isFirst) {
      const flashing = new TextureFlasher(this, balls[0].sprite, BALLS[0].map(imageOf), { duration: 200 });
      await step.say(says.wantTheClueAgainClickHere, { lit: [flashing, host.speaks('neutral')] });
    }

    // Gives clue i again and ends with a question from the host. The second clue goes to its own
    // method, which asks that question itself.
    const replay = async (replaying: Step, i: number) => {
      if (i === 1) return this.ballTwoEvent(replaying, page.clues[1], true);
      void this.showImg(replaying, page.clues[i]);
      await replaying.say(page.clues[i].sounds);
      const asked = i ? says.somissword : says.doyoukown;
      return replaying.say(asked, { lit: [host.speaks('right', 'blink')] });
    };
    const choose: Prompt = {
      say: says.chooseTheMisteryWord,
      lit: [host.speaks('right', 'blink')],
      remind: { times: 2, begun: true, lit: true, idle: true },
    };
    const giveAway: Prompt = { say: says.clickHere, lit: [host.speaks('neutral')], told: 'meanwhile' };

    const { misses } = await question<Option>(step, {
      ask: (misses) => (misses < 3 ? choose : giveAway),
      answer: (asking, misses) => {
        // A ball becomes visible with its clue. After the third miss none is offered, as the word
        // has been told.
        const revealed = balls.filter(({ sprite }) => sprite.visible && misses < 3);
        asking.whenPressed(
          revealed,
          (ball, press) => {
            // All balls rest during a replay, so that two clues don't overlap. They wake again
            // only if the question is still open.
            for (const { sprite } of revealed) {
              sprite.inputEnabled = false;
              press.atEnd(() => (sprite.inputEnabled = !asking.over));
            }
            aside(press);
            pauseOnly(press);
            return replay(press, ball.i);
          },
          { on: 'release', held: ({ sprite, i }, press) => press.light(otherLook(sprite, BALLS[i][1])) },
        );
        // Options already missed are left out. With four choices, three misses leave only the
        // right one.
        return chosen(asking, {
          options: options.filter(({ isAnswer }) => !isAnswer),
          look: ({ sprite }, state) =>
            sprite.loadTexture(imageOf(state === 'chosen' ? looks.btnBg3 : looks.btnBg)),
          heard: async ({ sound }, pick) => {
            await pick.say(sound);
            if (!isFirst) return;
            const light = host.speaks(draw(['left', 'neutral', 'right']), draw(['blink', 'neutral']));
            void pick.say(says.nowCheckYourAnswer, { lit: [light] });
          },
          confirm: submit,
          looks: [looks.submit0, looks.submit1, looks.submit2],
          armed: 'heard',
        });
      },
      isRight: ({ isRight }) => isRight,
      wrong: [
        async (option, judged) => {
          await this.answerWrong(judged, option, sign, 1);
          await judged.say(says.for50pointsHereIsYourSecondClue, { lit: [host.speaks('right')] });
          await this.ballTwoEvent(judged, page.clues[1]);
          balls[1].sprite.visible = true;
        },
        async (option, judged) => {
          await this.answerWrong(judged, option, sign, 2);
          const told = [says.for10scoresHereIsYourFinalClue, ...(lastClue.sounds ?? [])];
          await judged.say(told, { lit: [host.speaks('right')] });
          balls[2].sprite.visible = true;
        },
        async (option, judged) => {
          await this.answerWrong(judged, option, sign, 3);
          for (const { sprite } of balls) sprite.miravoFilters = [this.FiltersObject.grayFilter];
          // Only the right button is left to press, so the next answer ends the question.
          for (const other of options) if (!other.isRight) other.sprite.visible = false;
          right.frame.visible = true;
          right.frame.start();
          await judged.say([says.sorryTheMisteryWordWas, right.sound], { lit: [host.speaks('neutral')] });
        },
      ],
    });

    // For example, no miss on the first page and one on the second bring 100 + 50, and the digits
    // show 150.
    this.#score += POINTS[misses];
    this.scoreBoard();
    // A word found with any of the three clues counts as right; three misses make it wrong, even
    // though the child presses the right button in the end.
    this.answerQuestion(index, misses < 3);
    for (const { sprite, isRight } of options) sprite.visible = isRight;
    right.sprite.loadTexture(looks.btnBg.image);
    // The word was told by then, so no praise and no closing line follow, just the sentence.
    if (misses > 2) {
      right.frame.visible = false;
      await step.say(page.soundSentence);
      return;
    }
    right.frame.visible = true;
    right.frame.start();
    await step.say(says.yeah);
    right.frame.visible = false;
    await step.say([says.theMisteryWordWas, right.sound, page.soundSentence]);
    const row = draw([table.console_orange, table.console_green]);
    step.own(new SilPlayer(this, row, { x: 520, y: 516, playSpeed: 8, autoPlay: true }));
    await step.say(CLOSINGS[misses], { lit: [host.speaks('right')] });
  }

  private createOptions(step: Step, { choices }: Page): Option[] {
    // Four places for up to four choices: y is 82, 166, 250 or 334. With fewer choices some places
    // stay empty.
    const rows = shuffled([0, 84, 168, 252]);
    // One long text makes all labels smaller, so that they match.
    const fontSize = choices.some(({ text }) => text.length > 13) ? 22 : 26;
    return choices.map(({ text, sound }, i) => {
      const [x, y] = [50, 82 + rows[i]];
      const frame = step.own(
        new SilPlayer(this, table.correct_word_blink, { x: x - 10, y: y - 10, playSpeed: 8 }),
      );
      // Added before the button and so drawn behind it.
      this.#board.add(frame).visible = false;
      const sprite = step.own(this.#board.add(this.createSprite(x, y, looks.btnBg)));
      const style = { font: Constant.DEFAULT_FONT, fontWeight: 'bold', fontSize, fill: '#000000' };
      const label = this.add.text(sprite.width / 2, sprite.height / 2, text, style, sprite);
      label.anchor.set(0.5);
      fit(label, sprite.width - 30);
      return { sprite, text: label, frame, sound, isRight: i === 0, isAnswer: false };
    });
  }

  /**
   * The row is the index into SIGNS and equals the misses so far: 1 turns the sign from 100 to 50.
   * It changes only after the host's exclamation, when the next clue is due.
   */
  private async answerWrong(step: Step, option: Option, sign: Sprite, row: number) {
    option.isAnswer = true;
    option.sprite.loadTexture(looks.btnBg.image);
    option.text.fill = '#7F7F7F';
    await step.say(says.ono);
    sign.loadTexture(SIGNS[row].image);
  }

  /** The second clue: a film, or what the page has in its place. */
  private async ballTwoEvent(step: Step, clue: Clue, isReplay = false) {
    if (clue.video) {
      // A const keeps its type as a string inside the callback, where TypeScript no longer relies
      // on the check of clue.video.
      const { video } = clue;
      await step.run(async (showing) => {
        // If the film is cut short, the board and the screen still get back to their places;
        // otherwise the buttons could stay out of sight.
        showing.atEnd(() => {
          this.#board.y = 0;
          this.#screen.x = -800;
        });
        await showing.move(this.#board, { y: -600 }, 1000);
        await showing.move(this.#screen, { x: 120 }, 500);
        await film(showing, { video, x: 250, y: 145, width: 400, height: 260 });
        await showing.move(this.#screen, { x: -800 }, 500);
        await showing.move(this.#board, { y: 0 }, 1000);
      });
    } else {
      void this.showImg(step, clue);
      await step.say(clue.sounds);
    }
    // At the first showing the page goes on to its own prompt, so the host asks this only after a
    // replay.
    if (isReplay) await step.say(says.haveyoufig, { lit: [this.#host.speaks('left')] });
  }

  /** A box with a picture comes in, stays for a while and leaves. */
  private async showImg(step: Step, { image }: Clue) {
    if (!image) return;
    // The picture is a child of the box and travels with it: one second in, two at rest, one out.
    const box = step.sprite(-400, 110, looks.imageBox);
    const picture = box.add(this.createSprite(65, 35, image));
    fit(picture, 200, 190);
    await step.move(box, { x: 305 }, 1000);
    await step.wait(2000);
    await step.move(box, { x: -400 }, 1000);
    box.destroy();
  }

  private scoreBoard() {
    this.#digits.clean();
    // A score of 50 becomes '050', with digits at x 0, 28 and 56; the digit itself is the index of
    // its picture.
    for (const [i, digit] of [...String(this.#score).padStart(3, '0')].entries())
      this.#digits.add(this.createSprite(28 * i, 0, table.images[Number(digit)]));
  }

  /** The level that the points lead to. */
  private async clearSil(step: Step) {
    this.#board.destroy();
    this.createSprite(655, 261, looks.rungs, { anchor: 0.5 });
    // Finds the first level whose limit isn't passed: 300 is above 100 and 200 but not above 399,
    // which gives index 2. Infinity makes sure that one is found.
    const level = LEVELS.findIndex(({ most }) => this.#score <= most);
    const show = (on: Step, i: number) =>
      on.sprite(LEVELS[i].x, LEVELS[i].y, table.scoreImages.images[i], { anchor: 0.5 });
    const ending = new SilPlayer(this, table.sil.closing, { x: 250, y: 90, playSpeed: 3, autoPlay: true });
    const lights = new SilPlayer(this, table.sil.lights, { y: 470, playSpeed: 8, autoPlay: true });
    pauseOnly(step);
    await step.run(async (guessing) => {
      let shown: Sprite | undefined;
      guessing.every(500, () => {
        // The guess changes twice a second, and the old one goes first so that two levels don't
        // show at once.
        shown?.destroy();
        shown = show(guessing, draw([...LEVELS.keys()]));
      });
      await guessing.say([says.hereIsYourScore, table.youra], { lit: [this.#host.speaks('neutral')] });
    });
    show(step, level);
    await step.say(table.scoreSound.sounds[level]);
    ending.stop();
    lights.destroy();
    await leave(step, { say: says.clickLetsGo, flash: 'heard', remind: {} });
  }
}

/**
 * This const may stand below the class, since only methods use it, and they run after the module
 * has loaded.
 */
const imageOf = ({ image }: { image: string }) => image;
