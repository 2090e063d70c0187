/*
 * Lets a child hear a passage, read it aloud and see the score on a ball that stands for the page.
 * `play` makes what lasts for the whole run and then shows page after page through `showPage`,
 * which returns the reading to go to next. Buttons, article and player belong to the step of one
 * turn, while a `Reading` keeps the take and the completion of its page, so the child can leave
 * and come back. `readPage` records a take and writes the outcome into that `Reading`.
 */
import { Easing, type Sprite, type Text } from '#stage';
import { Activity, fit, type Media, shuffled, speaker, type Step } from '#flow';
import { exitDialog } from '#framework/plugins/exitDialog';
import { exitUtil } from '#framework/plugins/exitUtil';
import { readHtml } from '#framework/richtext/markup';
import '#framework/richtext/PhaserRichTextNew';
import { unescapeText } from '#framework/util/escapes';
import { type Introduced, introduction, mediaOf, praises } from '../looks';
import { bandOf, countDown, readAloud, TimeRing } from '../readAloud';
import { scrollText } from '../scrollText';
import { TakePlayer } from '../TakePlayer';
import table from './static-resource';

interface Page {
  /** Escaped mark-up. */
  longText: string;
  /** How it is read; the child hears it first. */
  sound?: string;
  /**
   * With a picture the text moves to the narrow place beside it.
   */
  image?: string;
  /** Seconds for the child to read it. */
  time: number;
}

interface Lesson extends Introduced {
  isRandom?: boolean;
  pages: Page[];
}

interface Reading {
  page: Page;
  /**
   * Place in the shown order, counted from 0 after any shuffling; scores are filed under it.
   */
  index: number;
  /** Leads to the page and carries its score. */
  sprite: Sprite;
  points: Text;
  /**
   * The latest take, for the replay button; unset until the first one.
   */
  file?: string;
  /** It was read, with a score or without. */
  isComplete: boolean;
}

const { localImage: looks } = table;
/**
 * The last ball ends at `last` and each earlier one `step` further left: three balls stand at 614,
 * 672 and 730.
 */
const BALLS = { y: 70, last: 730, step: 58, from: 120 };
const WIDE = { x: 80, y: 130, text: 640 };
/**
 * The picture covers 80 to 320, so the text starts at 336. Both layouts end at the same right
 * edge: 336 + 384 = 80 + 640 = 720.
 */
const NARROW = { x: 336, y: 131, text: 384 };
/** Above the speaker. */
const HEIGHT = 290;
const RECORD = { x: 166, y: 552 };
const MIDDLE = { x: 400, y: 300 };

/** A passage is read aloud, page by page. */
export default class Hwtpl613 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    ...mediaOf(lesson, table),
    atlases: [{ image: table.ballAtlas, frames: table.ballAtlas }],
  });

  /** Takes of the whole run. */
  #takes = 0;
  #ring!: TimeRing;
  #waiting!: Sprite;

  /**
   * `play` starts with the first reading, which an empty lesson doesn't have.
   */
  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { pages, isRandom } = this.data;
    this.initQuestionList(pages.length);
    this.createSprite(0, 0, looks.bg);
    const readings = (isRandom ? shuffled(pages) : pages).map((page, i) => this.createBall(page, i));
    step.own(new exitDialog(this, { zIndex: 900 }));
    this.#ring = new TimeRing(
      this,
      { x: RECORD.x, y: 550 },
      {
        ground: looks.graphicsBg.image,
        face: looks.graphicsInnerNumber.image,
        stop: looks.graphicsInner.image,
      },
    );
    this.#waiting = this.createSprite(200, 503, looks.recordedMessage, { anchor: 0.5 });
    this.add.text(0, 0, '正在评分', { fontSize: '16px', fill: '#333' }, this.#waiting).anchor.set(0.5);
    this.#waiting.visible = false;

    // Not awaited here: the first page is drawn while the introduction is heard and the balls
    // roll, and `showPage` waits for both before it takes any press. On later pages the promise is
    // long settled and costs no time.
    const opened = Promise.all([step.say(introduction(this.data)), this.rollIn(step, readings)]);
    let [current] = readings;
    let isKnown = false;
    for (;;) {
      const next = await step.run((turn) => this.showPage(turn, readings, current, isKnown, opened));
      // A page that was heard but not read has to be heard again when the child returns to it.
      isKnown = next.isComplete; // it was heard, too
      current = next;
    }
  }

  /** Gives the page that the child goes to. */
  private async showPage(
    turn: Step,
    readings: Reading[],
    reading: Reading,
    isKnown: boolean,
    opened: Promise<unknown>,
  ): Promise<Reading> {
    const { page } = reading;
    this.createArticle(turn, page);
    const button = (x: number, y: number, look: { image: string }) =>
      turn.sprite(x, y, look, { anchor: 0.5 });
    const record = button(RECORD.x, RECORD.y, looks.recordPress);
    const replay = button(270, 552, looks.playAudio);
    const next = button(610, 552, looks.next);
    const finish = button(680, 533, looks.finish);
    const loud = page.sound
      ? turn.own(this.util.createSpeakerAnimationBtn(68, 425, 'bigSpeaker'))
      : undefined;
    const player = new TakePlayer(turn, (isPlaying) =>
      replay.loadTexture((isPlaying ? looks.playAudioStop : looks.playAudio).image),
    );
    // Kept outside the loop, so a second take on the same page needs no second hearing. A page
    // without a sound counts as heard.
    let isHeard = isKnown || !loud;
    for (;;) {
      // Recomputed after every take. Once all pages are complete, finish takes over from next,
      // even on a page in the middle.
      const isAllDone = readings.every(({ isComplete }) => isComplete);
      replay.visible = Boolean(reading.file);
      next.visible = reading.isComplete && !isAllDone;
      finish.visible = isAllDone;
      for (const one of readings)
        one.sprite.loadTexture(
          (one === reading ? looks.pressBall : one.isComplete ? looks.finishBall : looks.normalBall).image,
        );
      await turn.until(opened);

      // Four things can end the wait, and the first to return decides: `undefined` means record
      // this page, a reading means go there.
      const going = await turn.first<Reading | undefined>(
        async (open) => {
          const heard = loud && speaker(open, loud, page.sound);
          // The child's own take stops when the model is played, so the two don't sound together.
          if (loud) open.whenPressed([loud], () => player.stop());
          if (!isHeard) await heard;
          isHeard = true;
          // Until now the button wore its pressed look, which shows that recording is still
          // locked.
          record.loadTexture(looks.record.image);
          await open.pressed([record], { on: 'release' });
          return undefined;
        },
        async (open) => {
          open.whenPressed(
            [replay],
            () => {
              this.soundStopAll();
              if (reading.file) player.press(reading.file);
            },
            { on: 'release' },
          );
          // Any other ball can be chosen, whether its page was read or not.
          return open.pressed(readings.filter((one) => one !== reading));
        },
        async (open) => {
          // With three pages and the second left out, next on the third finds no neighbour and
          // leads to the second. A neighbour that is already complete is not skipped.
          await open.pressed([next], { on: 'release', held: pressedLook(looks.next, looks.nextPress) });
          // After the last page come those that were left out.
          return readings[reading.index + 1] ?? readings.find(({ isComplete }) => !isComplete) ?? readings[0];
        },
        async (open) => {
          // This branch never returns, so finish can be pressed again.
          for (;;) {
            await open.pressed([finish], {
              on: 'release',
              held: pressedLook(looks.finish, looks.finishPress),
            });
            player.stop();
            exitUtil.gameOver(this); // the result may not have arrived
          }
        },
      );
      if (going) return going;
      // A take that went on playing would be heard by the microphone.
      player.stop();
      // The loop sets the other three again from the state of the reading; only `record` has to be
      // brought back by hand.
      record.visible = replay.visible = next.visible = finish.visible = false;
      await this.readPage(turn, reading);
      record.visible = true;
    }
  }

  private async readPage(turn: Step, reading: Reading) {
    const { page, index } = reading;
    await this.recordPrelude(turn);
    // The score is for plain words, so the text is unescaped first and then freed of its mark-up.
    const text = readHtml(unescapeText(page.longText)).textContent;
    // Counted over all pages: two takes of one page and one of the next get 1, 2 and 3. The
    // counter moves only when a take came about.
    const batch = this.#takes + 1;
    const how = { text, page: index + 1, batch, seconds: page.time, lookups: 71 };
    const take = await readAloud(turn, this.#ring, this.#waiting, how);
    // Nothing was recorded, so an earlier take and its score stay as they are.
    if (!take) return;
    this.#takes = batch;
    reading.file = take.file;
    // Set before the answer is looked at, so a missing score doesn't hold the child back.
    reading.isComplete = true;
    const { answer } = take;
    if (!answer) return;
    // Fluency 80, integrity 100 and pronunciation 90 give 8 + 45 + 40.5 = 93.5, cut to 93.
    const score = Math.trunc(0.1 * answer.fluency + 0.45 * answer.integrity + 0.45 * answer.pronunciation);
    this.addScore(index, score, answer.audioSrc);
    // Not awaited, so the praise sounds while the star shines.
    void turn.say(praises[bandOf(score)]);
    await this.createBallAnimation(turn, reading, score);
  }

  /** A dark ground grows over the page, and three numbers count down on it. */
  private recordPrelude(turn: Step): Promise<void> {
    return turn.run(async (counting) => {
      const ground = counting
        .own(this.add.graphics(MIDDLE.x, MIDDLE.y))
        .beginFill(0, 0.5)
        .drawCircle(0, 0, 80);
      ground.alpha = 0.3;
      // 80 times 12.5 is 1000, the diagonal of an 800 by 600 area around `MIDDLE`, so the ground
      // reaches the corners.
      await counting.move(ground, { alpha: 1, scale: { x: 12.5, y: 12.5 } }, 500);
      const numbers = counting.sprite(MIDDLE.x, MIDDLE.y, '');
      await countDown(counting, 3, numbers, { fontSize: 42 });
    });
  }

  private async createBallAnimation(turn: Step, { sprite, points }: Reading, score: number) {
    // Hiding the ball hides its labels too, as they are its children; the new points appear only
    // after the star.
    sprite.visible = false;
    await turn.run(async (shining) => {
      const star = shining.sprite(sprite.x, sprite.y, table.ballAtlas, { anchor: 0.5 });
      // Frames of 120 shrink to 60, close to the ball's 54.
      star.scale.set(0.5);
      star.addAnimation('shine').play(10, true);
      await shining.wait(800);
    });
    sprite.visible = true;
    points.text = `${score}`;
    fit(points, 40);
  }

  private createArticle(turn: Step, { longText, image }: Page) {
    const place = image ? NARROW : WIDE;
    if (image)
      turn.own(
        this.util.createThumbNailWithBorder(80, 203, image, {
          width: 240,
          height: 180,
          margin: 1,
          radius: 8,
        }),
      );
    const style = { fontSize: '20px', maxwidth: place.text, align: 'left' } as const;
    const article = this.add.richtextNew(0, 0, unescapeText(longText), style);
    // Short text is centred and long text starts at the top: a height of 90 gives (290 - 90) / 2 =
    // 100, a height of 400 gives 0.
    const top = Math.max(0, (HEIGHT - article.height) / 2);
    // The bar lies in the 16 pixels that the scroll area is wider than the text.
    const bar = { x: place.text + 10, y: 0, height: HEIGHT };
    turn.own(
      scrollText(this, article, {
        x: place.x,
        y: place.y + top,
        width: place.text + 16,
        height: HEIGHT,
        bar,
      }),
    );
  }

  private createBall(page: Page, index: number): Reading {
    const sprite = this.createSprite(BALLS.from, BALLS.y, looks.normalBall, { anchor: 0.5 });
    const put = (x: number, y: number, text: string, size: number) => {
      const label = this.add.text(x, y, text, { fontSize: `${size}px`, fill: '#26395a' }, sprite);
      label.anchor.set(0.5);
      return label;
    };
    // The faint number names the page; the larger label below stays empty until a score comes.
    // Both roll along with the ball.
    put(10, -15, `${index + 1}`, 15).alpha = 0.5;
    return { page, index, sprite, points: put(0, 3, '', 26), isComplete: false };
  }

  /** The balls roll to their places, the last one first. */
  private rollIn(step: Step, readings: Reading[]) {
    // `toReversed` copies, so the order of `readings` is kept. All balls start together, and the
    // last arrives first because its way takes 1500 ms and each earlier one's 50 ms more.
    return Promise.all(
      readings.toReversed().map(({ sprite }, k) => {
        const x = BALLS.last - BALLS.step * k;
        return step.move(sprite, { x }, 1500 + 50 * k, Easing.Bounce.Out);
      }),
    );
  }
}

const pressedLook =
  (plain: { image: string }, pressed: { image: string }) => (button: Sprite, press: Step) => {
    button.loadTexture(pressed.image);
    // Tied to the end of the press, so the plain look returns wherever the finger is lifted.
    press.atEnd(() => button.loadTexture(plain.image));
  };
