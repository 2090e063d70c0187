/*
 * Asks where a given sound lies in each word and turns the answers into stars and into a yak's
 * climb. After an optional introduction and example, `play` repeats rounds of `practise`, which
 * gives each word to `playWord` and lets the mountain jump only when that returns true. Stars come
 * from two places, right answers and the flight down, and both go through `addStar`. `createScore`
 * has to run before either, as it makes the text that `addStar` writes to.
 */
import type { Group, Sprite, Text } from '#stage';
import {
  Activity,
  draw,
  film,
  type Light,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  pointOut,
  question,
  shuffled,
  type Step,
} from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { Mountain, TOP } from './parts/Mountain';
import table from './static-resource';

/**
 * `pic`, `sound` and `letterSound` are shown or spoken as they are; `answer` ties the letter sound
 * to its box.
 */
interface Word {
  pic: { image: string };
  sound: string;
  /** The word spoken slowly. */
  ssound: string;
  letterSound: string;
  /** Where the sound lies: first, in the middle, last. */
  answer: 0 | 1 | 2;
  word: string;
  /** Shows the answer after two misses. */
  video: string;
}

interface Lesson {
  /** Begins with Tobi and an example. */
  needFirstPage?: boolean;
  info: Word[];
}

/** A word with its three boxes. */
interface Board {
  picture: Sprite;
  glow: Light;
  boxes: Sprite[];
}

/**
 * Indexed by `answer`, in the same order as the boxes.
 */
const POSITIONS = ['isTheFirstSoundIn', 'isTheMiddleSoundIn', 'isTheLastSoundIn'];
/**
 * `y` is the bottom edge of the boxes, which are anchored there.
 */
const BOXES = { x: [130, 400, 670], y: 580 };
const PICTURE = { x: 400, y: 200 };
const SCORE = { x: 25, y: 25 };
/**
 * Offsets within a patch of stars. The first three make a triangle by themselves, as a word with
 * one miss uses only those.
 */
const STARS = [
  [0, 0],
  [100, 0],
  [50, 50],
  [0, 100],
  [100, 100],
];
const WORD = { font: 'Century Gothic', fontSize: '60px', fontWeight: 'bolder', fill: '#F00' };

/** Where does a sound lie in a word? Each word that is right at once brings Tobi the yak up his mountain. */
export default class YakkityYak extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson],
    sounds: [
      table.soundObj,
      table.sunSound,
      lesson.info.flatMap(({ sound, ssound, letterSound }) => [sound, ssound, letterSound]),
    ],
    images: [table.imageObj],
    cutOuts: Object.values(table.sil),
  });

  #stars = 0;
  #score!: Text;

  /**
   * Refuses an empty lesson and any `answer` without a box. `in` tests the indexes of the array
   * here, so 0 to 2 pass and 3 does not.
   */
  protected override canPlay() {
    const { info } = this.data;
    return info.length > 0 && info.every(({ answer }) => answer in BOXES.x);
  }

  protected async play(step: Step) {
    // Shuffled once, outside the loop, so a replay brings the words in the same order.
    const words = shuffled(this.data.info);
    if (this.data.needFirstPage) {
      await step.screen((meeting) => this.meetTobi(meeting));
      await step.screen((teaching) => this.teach(teaching));
    }
    // Has no end of its own: a round is over when the child chooses to play again, and the next
    // one starts with a fresh board, mountain and score.
    for (;;) await step.screen((practice) => this.practise(practice, words));
  }

  private async meetTobi(step: Step) {
    pauseOnly(step);
    this.createSprite(0, 600, 'longBg', { anchor: [0, 1] });
    // He starts outside the left edge and slides in while the greeting is already being spoken.
    const tobi = step.own(
      new SilPlayer(this, table.sil.yak, { x: -160, y: 330, playSpeed: 3, autoPlay: true }),
    );
    void step.say('hey');
    await step.move(tobi, { x: 320 }, 1200);
    await step.say([
      'hiItsTimeToMeetYak',
      'qHa',
      'heIsGoingToHelpYouAndYouHelpHim',
      'everyTimeYouFindTheRightSound',
    ]);
  }

  /**
   * Plays one fixed example, 'sun' with its first sound, using the same board, stars and score as
   * the real rounds. The five stars won here do not carry over, since `practise` sets the score
   * back to 0.
   */
  private async teach(step: Step) {
    pauseOnly(step);
    this.createSprite(0, 0, 'bg');
    await step.say('iWillShowYouHowItWorks');
    this.createScore();
    const { picture, glow, boxes } = this.createBoard(this.add.group(), 'sun');
    await step.say('dingSound');
    await step.say('sun', { lit: [glow] });
    // Sound `i` goes with box `i`, so there may be no more than three. Each box gets a short step
    // of its own, because `frame` ties the border to the step it is given.
    const point = async (sounds: string[]) => {
      for (const [i, sound] of sounds.entries()) {
        await step.run(async (showing) => {
          this.frame(showing, boxes[i]);
          await showing.say(sound);
          await showing.wait(100);
        });
      }
    };
    await step.say('thereAreThreeSoundsInSun');
    await point(table.sunSound);
    await step.say('whereDoYouHereSInSun');
    await point(['isItFirst', 'middle', 'forLast']);
    await step.say('clickThePictureIfYouWantToHereAgain', { lit: [glow] });
    await step.run(async (asking) => {
      this.frame(asking, boxes[0]);
      asking.whenPressed([picture], (_, press) => press.say('sun', { lit: [glow] }));
      await pointOut(asking, boxes[0], { say: 'clickHere' });
    });
    boxes[0].loadTexture('box2');
    const stars = this.createStars(boxes[0], 5);
    const letter = this.addWord('s', boxes[0]);
    await step.say(['rightSound2', draw(['fantastic', 'thatsRight', 'greatJob']), 'sIsTheFirstSoundInSun']);
    // This letter is in no group, so it has to be taken away by hand.
    letter.destroy();
    await this.moveStarArrToScore(step, stars);
    boxes[0].loadTexture('box1');
    await step.say(['takOnlyMoveToTheMountain', 'nowYouAreReadyToOwn']);
  }

  /** Words until they end or Tobi is on top; then his way down. Over when the child plays again. */
  private async practise(step: Step, words: Word[]) {
    pauseOnly(step);
    this.createSprite(0, 0, 'bg');
    // Made once for the round, hidden at first; its `stage` counts the words that were right at
    // once.
    const mountain = new Mountain(step);
    await step.say('itTimeToGetYakToTheMountain');
    this.createScore();
    for (const word of words) {
      const isAtOnce = await step.run((turn) => this.playWord(turn, word));
      if (!isAtOnce) continue;
      await mountain.jump(step);
      // On the fifth ledge `stage` is 4, and the words that are left are not asked.
      if (mountain.stage + 1 === TOP) break;
    }
    // Still -1 when no word was right at once. Then there is no ledge to fly from, and the score
    // holds just the stars won with the words.
    if (mountain.stage >= 0) {
      await mountain.flyDown(step, () => this.addStar());
    }
    // Built after the flight, so that the stars caught on the way down are in the number.
    const panel = this.createSprite(400, 190, 'yourScore', { anchor: 0.5 });
    const points = this.add.text(
      -70,
      30,
      `${this.#stars}`,
      { fontSize: '70px', fontWeight: 'bold', fill: '#fff' },
      panel,
    );
    points.anchor.set(0.5);
    await step.say('fantasticHereIsYourFinalScore');
    await leave(step, {
      say: ['playAgain', 'letsGo'],
      told: 'meanwhile',
      replay: true,
      lit: ['replay', { with: 'letsGo' }, 'exit'],
    });
  }

  /** True when the word was right at once. */
  private async playWord(step: Step, word: Word): Promise<boolean> {
    const { answer, sound, letterSound } = word;
    // Holds the board and later the written word, so both go together with the turn.
    const group = step.own(this.add.group());
    const { picture, glow, boxes } = this.createBoard(group, word.pic.image);
    await step.say(['dingSound', 'listenCarefully']);
    // Boxes that may still be chosen. A wrong one leaves the set, so it cannot be pressed at the
    // second try.
    const open = new Set(boxes);
    const hear = { lit: [{ with: sound }, glow] };
    const { right, misses } = await question(step, {
      // After a miss the question is the same, but with the word spoken slowly.
      ask: (miss) => ({
        say: ['whereDoYouHere', letterSound, 'inn', miss ? word.ssound : sound],
        lit: miss ? [{ with: word.ssound }, glow] : hear.lit,
        remind: { times: 3 },
      }),
      answer: (asking) => {
        asking.whenPressed([picture], (_, press) => press.say(sound, { lit: [glow] }));
        return asking.pressed([...open]);
      },
      // The first entry answers the first miss, the second the last one: it plays the film, names
      // the place and has the child press the right box.
      isRight: (box) => box === boxes[answer],
      wrong: [
        (box, judged) => {
          // `loadTexture` gives back the box itself, so marking it and removing it fit in one
          // call.
          open.delete(box.loadTexture('box3'));
          return judged.say(['errSound', 'tryAgain']);
        },
        async (box, judged) => {
          box.loadTexture('box3');
          await judged.say('errSound');
          await judged.wait(500);
          await this.showAnswer(judged, word);
          await judged.say([letterSound, POSITIONS[answer], sound], hear);
          this.frame(judged, boxes[answer]);
          await pointOut(judged, boxes[answer], {
            say: 'clickHere',
            told: 'meanwhile',
            remind: { times: 3 },
          });
        },
      ],
      tries: 2,
    });
    // Two misses: the answer has been shown, and the word brings neither stars nor a jump.
    if (!right) return false;

    pauseOnly(step);
    const box = boxes[answer].loadTexture('box2');
    // 5 stars without a miss, 3 after one. Only the first case returns true below and moves Tobi
    // up.
    const stars = this.createStars(box, misses ? 3 : 5);
    group.add(this.addWord(word.word, box));
    const cheer = [misses ? 'rightSound2' : 'rightSound1', draw(['fantastic', 'thatsRight', 'greatJob'])];
    await step.say([...cheer, letterSound, POSITIONS[answer], sound], hear);
    await step.wait(300);
    await this.moveStarArrToScore(step, stars);
    return misses === 0;
  }

  /** A film over the right box. */
  private async showAnswer(step: Step, { answer, video }: Word) {
    // The anchor moves along with the position, so the frame stays inside a stage 800 wide: left
    // edge at 0 for answer 0, middle at 400 for 1, right edge at 800 for 2.
    const frame = step.sprite(400 * answer, 600, 'videoBorder', { anchor: [0.5 * answer, 1] });
    const { x, y, width, height } = frame.getBounds();
    const size = { width: 215, height: 190 };
    // Centres the film in the frame by halving what is left over: in a frame 255 wide it starts 20
    // from the left.
    await film(step, { video, x: x + (width - size.width) / 2, y: y + (height - size.height) / 2, ...size });
  }

  private createBoard(group: Group, image: string): Board {
    const put = (x: number, y: number, look: string, anchor: number | [number, number]) =>
      group.add(this.createSprite(x, y, look, { anchor }));
    // Put in before the picture so that it shines from behind it. It stays hidden until `glow` is
    // lit.
    const shine = put(PICTURE.x, PICTURE.y, 'sunShine2', 0.5);
    shine.visible = false;
    const picture = put(PICTURE.x, PICTURE.y, image, 0.5);
    const boxes = BOXES.x.map((x, i) => {
      const box = put(x, BOXES.y, 'box1', [0.5, 1]);
      // Three places in a row; the box is one of them.
      for (const place of [0, 1, 2]) {
        // Dots at -46, 0 and 46 from the middle. They are children of the box, so they move with
        // it and stay in front when its texture changes.
        const dot = this.add.graphics(46 * (place - 1), -box.height / 2, box);
        dot.beginFill(place === i ? 0xf0912a : 0xc9d3e0).drawCircle(0, 0, place === i ? 40 : 24);
      }
      return box;
    });
    return { picture, glow: otherLook(shine, { visible: true }), boxes };
  }

  /**
   * Anchored like the boxes, with its lower edge 8 below theirs. The border belongs to the step,
   * so callers choose how long it stays by the step they pass.
   */
  private frame(step: Step, { x, y }: Sprite) {
    step.sprite(x, y + 8, 'boxBorder', { anchor: [0.5, 1] });
  }

  /**
   * Takes just the column from the box; the height is fixed. The caller has to destroy the text or
   * put it into a group.
   */
  private addWord(word: string, { x }: Sprite): Text {
    const text = this.add.text(x, 370, word, WORD);
    text.anchor.set(0.5);
    return text;
  }

  /**
   * Starts a new count along with its text. Stars fly to the icon made here, as both use SCORE.
   */
  private createScore() {
    this.#stars = 0;
    this.createSprite(SCORE.x, SCORE.y, 'star');
    this.#score = this.add.text(92, 28, '0', { fontSize: '44px', fontWeight: 'bold', fill: '#f0912a' });
  }

  private addStar() {
    this.#stars += 1;
    this.#score.text = `${this.#stars}`;
  }

  /**
   * A patch around the middle of the box: for the box at 130 the first star is at (52, 400). More
   * than five cannot come out, as STARS has no more places.
   */
  private createStars({ x }: Sprite, count: number): Sprite[] {
    return STARS.slice(0, count).map(([left, top]) => this.createSprite(x - 78 + left, 400 + top, 'star'));
  }

  /** They fly to the score one after another, and each one counts. */
  private async moveStarArrToScore(step: Step, stars: Sprite[]) {
    for (const star of stars) {
      // Not awaited, so the sound runs along with the flight.
      void step.say('starFly');
      await step.move(star.bringToTop(), SCORE, 500);
      this.addStar();
      star.destroy();
    }
  }
}
