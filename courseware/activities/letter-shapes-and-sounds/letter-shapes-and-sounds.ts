/*
 * Teaches one letter in five screens that `play` runs in order: the letter is introduced, a film
 * follows, the child traces the letter, finds it in a word and picks it from cards. A screen has
 * to finish its work before the next one begins. The screens take the lesson from `this.data` and
 * the fixed pictures and phrases from the shared table. `canPlay` checks the conditions that the
 * tracing and the cards rely on.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  film,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  question,
  type Reminder,
  shuffled,
  type Step,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { Point } from '#framework/util/geometry';
import { drawState } from './parts/drawState';
import table from './static-resource';

interface Lesson {
  /** The letter; a small one is first shown as a capital. */
  rightAnswer: string;
  lowercase?: { uppercasePic: string };
  bg: string;
  bg2: string;
  bigPic: string;
  bigPic2: string;
  /** The word plain, as a whole and with its first letter in another look. */
  wordPic: string;
  wordPic2: string;
  wordPic3: string;
  /**
   * The letter's spoken name, without "capital"; `pronounce` is the sound it makes.
   */
  letterSound: string;
  /**
   * The plural for the card task, as in "Click all the b's".
   */
  lettersSound: string;
  pronounce: string;
  word: string;
  video: string;
  /** The first one is the letter. */
  letterArr: { pic: string; sound: string }[];
  /** Strokes on the letter's picture, as x and y in turn. */
  letterTrace: number[][];
  /**
   * Size of the letter's picture on the word screen, 0.78 when left out.
   */
  bigPictureScale?: number;
  /** Where the letter stands in the word. */
  leftTop: Point;
  rightBottom: Point;
}

/**
 * Centres of the six cards, in a ring around the middle of the stage: 800 / 3.5 is about 229 and
 * 2000 / 3.5 about 571, both about 171 away from 400.
 */
const CARDS = [
  [400, 100],
  [400, 500],
  [800 / 3.5, 200],
  [2000 / 3.5, 200],
  [800 / 3.5, 400],
  [2000 / 3.5, 400],
] as const;

/** One letter: how it looks, sounds and is written, and a word that begins with it. */
export default class LetterShapesAndSounds extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => {
    // `lowercase` may be absent; the empty object then adds no pictures to the list.
    const { bg, bg2, bigPic, bigPic2, wordPic, wordPic2, wordPic3, lowercase = {}, letterArr } = lesson;
    const { letterSound, lettersSound, pronounce, word, video } = lesson;
    return {
      tables: [table],
      images: [
        [bg, bg2, bigPic, bigPic2, wordPic, wordPic2, wordPic3],
        Object.values(lowercase),
        letterArr.map(({ pic }) => pic),
      ],
      sounds: [[letterSound, lettersSound, pronounce, word], letterArr.map(({ sound }) => sound)],
      videos: [video],
    };
  };

  protected override canPlay() {
    const { letterTrace, letterArr } = this.data;
    // Four numbers are two points, the least that gives a stroke a start and an end. The three
    // letters checked below, each taken twice, fill the six places in `CARDS`.
    const hasStrokes = letterTrace.length > 0 && letterTrace.every(({ length }) => length >= 4);
    return hasStrokes && letterArr.length === 3;
  }

  get #isSmall() {
    const { rightAnswer } = this.data;
    return rightAnswer === rightAnswer.toLowerCase();
  }

  /** What the letter is called. */
  get #name() {
    const { letterSound } = this.data;
    // A list in both cases, because callers spread it between other sounds.
    return this.#isSmall ? [letterSound] : [table.capital, letterSound];
  }

  protected async play(step: Step) {
    const { bg, bg2, bigPic, letterTrace, rightAnswer, pronounce, word, video } = this.data;
    const screen = (work: (inner: Step) => Promise<unknown>, ground = bg) =>
      step.screen((inner) => {
        // The background is created before the work, so that what the screen adds later lies above
        // it.
        this.createSprite(0, 0, ground);
        return work(inner);
      });
    await screen((inner) => (this.#isSmall ? this.lowercase(inner) : this.uppercase(inner)));
    await screen(async (inner) => {
      await film(inner, video);
      await inner.say([...this.#name, pronounce, word]);
    });
    // Small i and j have their dot as the second stroke. Case matters here: 'I' gets no dot.
    const isPointArr = [false, 'ij'.includes(rightAnswer)];
    const tracing = { picture: bigPic, strokes: letterTrace, isPointArr, name: this.#name, pronounce };
    await screen((inner) => drawState(inner, tracing));
    await screen((inner) => this.pictureState(inner));
    await screen((inner) => this.choiceState(inner), bg2);
  }

  private async uppercase(step: Step) {
    const letter = this.createSprite(400, 300, this.data.bigPic, { anchor: 0.5 });
    pauseOnly(step);
    await step.say(this.#name);
    await step.wait(500);
    await step.say([table.say, ...this.#name]);
    // Time for the child to say the letter before it is asked to click.
    await step.wait(3000);
    await this.clickTheLetter(step, letter, { times: 2, begun: true });
  }

  private async lowercase(step: Step) {
    const { bigPic, lowercase, letterSound, pronounce } = this.data;
    // Without `lowercase` the small letter stands here from the start.
    const letter = this.createSprite(400, 300, lowercase?.uppercasePic ?? bigPic, { anchor: 0.5 });
    pauseOnly(step);
    await step.say([table.remember, table.capital, letterSound, table.eachLetterIsWrittenIntoTwoWays]);
    await step.wait(500);
    // The same sprite changes from the capital to the small letter just before "This is small" is
    // said.
    letter.loadTexture(bigPic);
    await step.say([table.thisIsSmall, letterSound, table.say, letterSound]);
    await step.wait(500);
    await step.say([table.itHasSameSoundAs, table.capital, letterSound, pronounce]);
    await step.wait(500);
    await this.clickTheLetter(step, letter, { begun: true });
  }

  /**
   * Both introductions end here. The letter flashes between its two looks, and a press on it
   * settles the question and so finishes the screen.
   */
  private async clickTheLetter(step: Step, letter: Sprite, remind: Reminder) {
    const { bigPic, bigPic2 } = this.data;
    step.light(new TextureFlasher(this, letter, [bigPic, bigPic2], { duration: 300 }));
    await ask(step, { say: table.clickHere, remind }, (asking) => asking.pressed([letter]));
  }

  /** The letter at the beginning of a word. */
  private async pictureState(step: Step) {
    const { bigPic, wordPic, wordPic2, wordPic3, word, leftTop, rightBottom } = this.data;
    const { bigPictureScale = 0.78 } = this.data;
    this.createSprite(400, 222, bigPic, { anchor: 0.5 }).scale.set(bigPictureScale);
    const picture = this.createSprite(0, 0, wordPic);
    pauseOnly(step);
    await step.wait(1000);
    // `lit` ties a look to a sentence: the whole word stands out as it is named, and in the next
    // sentence its first letter does.
    await step.say([table.thisIsTheWord, word], { lit: [otherLook(picture, wordPic2)] });
    await step.say([word, table.beginsWith, ...this.#name], { lit: [otherLook(picture, wordPic3)] });
    await step.wait(500);
    const { x, y } = leftTop;
    // The fill has no opacity, so this is an unseen touch area over the letter in the picture.
    // Corners (295, 420) and (395, 560) make it 100 × 140.
    const letter = this.add.graphics(x, y).beginFill(0, 0);
    letter.drawRect(0, 0, rightBottom.x - x, rightBottom.y - y);
    // The tests find the area by this name.
    letter.name = 'letter';
    step.light(new TextureFlasher(this, picture, [wordPic, wordPic3], { duration: 300 }));
    await ask(step, { say: table.clickHere, told: 'meanwhile', remind: { times: 2 } }, (asking) =>
      asking.pressed([letter]),
    );
  }

  /** Two of six cards show the letter. */
  private async choiceState(step: Step) {
    const { letterArr, letterSound, lettersSound, pronounce } = this.data;
    const capital = this.#isSmall ? [] : [table.capital];
    const say = [table.clickAllThe, ...capital, lettersSound];
    // Each letter is taken twice and the cards are shuffled, so their places change from one play
    // to another.
    const cards = shuffled([...letterArr, ...letterArr]).map((letter, i) => {
      const [x, y] = CARDS[i];
      const btn = step.sprite(x, y, table.btn1, { anchor: 0.5 });
      return { ...letter, btn, sprite: step.sprite(x, y, letter.pic, { anchor: 0.5 }) };
    });
    type Card = (typeof cards)[number];
    // The cards that can still be pressed. The list outlives a round, so a wrong card from the
    // first stays out of the second.
    let left = cards;
    const take = (card: Card, look: { image: string }) => {
      // Compared as objects, because the twin card has the same picture and must stay in play.
      left = left.filter((other) => other !== card);
      card.btn.loadTexture(look.image);
    };

    // One round for each of the two cards that show the letter.
    for (const isFirst of [true, false]) {
      const { answer } = await question<Card>(step, {
        ask: (misses) => ({
          say,
          told: isFirst && !misses ? 'first' : 'onRequest',
          remind: { heard: !isFirst && !misses },
        }),
        answer: (asking) => asking.pressed(left),
        // Going by the picture makes either twin a right answer.
        isRight: ({ pic }) => pic === letterArr[0].pic,
        wrong: [
          async (card, judged) => {
            take(card, table.btn4);
            await judged.say(table.wrongSound);
            // Only the panel goes; the letter itself stays in sight while it is named.
            card.btn.visible = false;
            await judged.say([table.thisIs, ...capital, card.sound, table.click, ...capital, letterSound]);
          },
        ],
      });
      take(answer, table.btn3);
      const heard = step.say(table.rightSound);
      // After the first find the next round starts without waiting for the sound, and the panel
      // vanishes 100 ms later. After the second the sound is awaited, so that the closing words
      // come after it.
      if (isFirst) void step.wait(100).then(() => (answer.btn.visible = false));
      else await heard;
    }
    await step.say([...this.#name, pronounce, table.amazing]);
    // Letters go as well as panels, to make room for the praise.
    for (const { btn, sprite } of cards) btn.visible = sprite.visible = false;
    this.createSprite(400, 290, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, remind: {} });
  }
}
