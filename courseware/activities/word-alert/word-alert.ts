/*
 * Teaches one or two words in depth, in the order the child chooses. For each word the child picks
 * its plate, sees a presenter explain it, and then goes through its examples, clicking a picture
 * and watching its clip. A set of finished words drives the loop: it greys out their plates,
 * decides the prompt and ends the round when it is full. Pages are built anew each time on a step
 * of their own, and nothing but the chosen word passes from one to the next.
 */
import { page, type Point, type Text, type TextStyle } from '#stage';
import {
  Activity,
  film,
  fit,
  leave,
  type Media,
  pauseOnly,
  type Pressable,
  prompt,
  type Sounds,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Word {
  word: string;
  /** Middle of its plate. */
  bgPosition: Point;
  wordType: string;
  wordMeans: string;
  /** Stands below its examples. */
  wordDes: string;
  /** The word, what leads to its meaning, and the meaning. */
  sound: string[];
  audioImage: { image: string; video: string }[];
}

interface Lesson {
  words: Word[];
}

interface Plate {
  word: Word;
  sprite: SpriteNew;
  text: Text;
}

type Place = [x: number, y: number, width: number, height: number];

/**
 * The middles of these boxes are 364, 166 and 364, 366, where the sample puts its plates. A lesson
 * with other plate places would need other boxes.
 */
const WORDS: Place[] = [
  [144, 116, 440, 100],
  [144, 316, 440, 100],
];
const COLOURS = ['#000000', '#f06715'];
const FLASH = { duration: 300 };
const SMALL = { fontSize: '14pt', fontWeight: '100' };
const LINES: TextStyle = {
  fontSize: '17pt',
  fontWeight: '100',
  fill: '#fff',
  align: 'left',
  lineSpacing: -5,
  wordWrap: true,
};
const PRESENTER = { x: 33, y: 62 };
/** The examples come up from one row, in a group of this scale. */
const ROW = { scale: 0.38, y: 500, xs: [110, 810, 1510] };
/** Where they go for each one that the child shall press: that one grows, the others shrink. */
const PRESSED = { scale: 1.5, y: 295 };
/**
 * Numbers count before the scale of the row. A card 375 high has its middle at 295 + 281 = 576
 * when pressed and at 467 + 109 = 576 when small, so the y values keep the row on one line and
 * depend on both scales.
 */
const OTHERS = { scale: 0.58, y: 467 };
/**
 * One row per example to press, one x per picture. In the second, a small card 660 wide runs from
 * 110 to 493, the large one from 550 to 1540, and the last starts at 1600.
 */
const PLACES = [
  [110, 1160, 1600],
  [110, 550, 1600],
  [110, 548, 985],
];

/** Two words in depth: what each of them means, and three examples of it. */
export default class WordAlert extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [table.endSounds],
    cutOuts: Object.values(table.presenter),
  });

  /**
   * There is a text box for each of two words, so a third would have no place.
   */
  protected override canPlay() {
    const { length } = this.data.words;
    return length > 0 && length <= WORDS.length;
  }

  protected async play(step: Step) {
    const { words } = this.data;
    await film(step, table.beginVideo.video);
    const done = new Set<Word>();
    while (done.size < words.length) {
      const word = await step.screen((page) => this.createFirstPage(page, done));
      await step.screen((page) => this.createSecondPage(page, word));
      const examples = word.audioImage.slice(0, PLACES.length);
      for (const [i, { video }] of examples.entries()) {
        await step.screen((page) => this.createThirdPage(page, word, i));
        await step.screen((page) => this.createLastPage(page, word, video));
      }
      // Comes after the examples, so a word turns grey only when it has been worked through.
      done.add(word);
    }
    await step.screen((page) => this.createEnds(page, done));
  }

  /** The child chooses a word. */
  private async createFirstPage(step: Step, done: Set<Word>): Promise<Word> {
    const left = this.createPlates(done);
    const looks = [table.wordShowDarkBg.image, table.wordShowLightBg.image];
    for (const { sprite, text } of left) {
      step.light(new TextureFlasher(this, sprite, looks, FLASH));
      step.light(new TextColorFlasher(this, text, COLOURS, FLASH));
    }
    // A lesson with a single word also has one plate left at the start, but nothing is done yet,
    // so it keeps the first prompt and does not speak of another word.
    const isLast = done.size > 0 && left.length === 1;
    const { word } = await pressed(step, isLast ? table.nowClickHere : table.clickTheWord, left);
    return word;
  }

  /** Done words are grey. Gives the others. */
  private createPlates(done: Set<Word>): Plate[] {
    this.createSprite(0, 0, table.wordShowBg);
    const plates = this.data.words.map((word, i) => {
      const { x, y } = word.bgPosition;
      const sprite = this.createSprite(x, y, table.wordShowDarkBg, { anchor: 0.5 });
      if (done.has(word)) sprite.miravoFilters = [this.FiltersObject.grayFilter];
      const text = this.createBoundText(WORDS[i], word.word, { fontSize: '36pt', fontWeight: '500' });
      return { word, sprite, text };
    });
    return plates.filter(({ word }) => !done.has(word));
  }

  /** A presenter says the word and what it means, and lets the child say it. */
  private async createSecondPage(step: Step, { word, wordType, wordMeans, sound }: Word) {
    pauseOnly(step);
    this.createSprite(0, 0, table.secondBg);
    this.createSprite(120, 180, table.manFace);
    this.createBoundText([495, 70, 260, 70], word, { fontSize: '20pt', fontWeight: '900' });
    this.createBoundText([600, 170, 150, 30], wordType, { ...SMALL, fill: '#F9A31C' });
    const { says, asks } = table.presenter;
    // Both players are made after the face and before the hair and the desk, which therefore lie
    // over them. Changing this order changes what covers what.
    const saying = new SilPlayer(this, says, { ...PRESENTER, isLoop: false, playSpeed: 4 });
    const asking = new SilPlayer(this, asks, { ...PRESENTER, isLoop: false, playSpeed: 8 });
    asking.visible = false;
    this.createSprite(98, 100, table.manHair);
    this.createSprite(0, 0, table.maskBg);

    const [name, leading, meaning] = sound;
    saying.start();
    await step.say(name);
    await step.say(leading);
    // Written only after the leading question, so that the meaning appears as it is spoken.
    this.add.text(520, 330, wordMeans, {
      ...LINES,
      ...SMALL,
      wordWrapWidth: 230,
      font: Constant.DEFAULT_FONT,
    });
    await step.say(meaning);
    // Shows one player and hides the other, so the two never lie over each other, and starts its
    // faces from the beginning.
    const show = (shown: SilPlayer) => {
      saying.visible = shown === saying;
      asking.visible = shown === asking;
      shown.restart();
    };
    show(asking);
    await step.say(table.saysSound);
    show(saying);
    await step.wait(100);
    await step.say(name);
    await step.wait(3000);
  }

  /** The picture of an example grows and takes a press. */
  private async createThirdPage(step: Step, { word, wordType, wordDes, audioImage }: Word, index: number) {
    pauseOnly(step);
    this.createSprite(0, 0, table.thirdBg);
    this.createBoundText([60, 366, 380, 38], word, { fontSize: '24pt', fontWeight: '900' });
    this.createBoundText([530, 408, 150, 30], wordType, { ...SMALL, fill: '#C6D892' });
    this.createBoundText([65, 465, 680, 80], wordDes, LINES);
    const row = this.add.group();
    row.scale.set(ROW.scale);
    const pictures = audioImage.slice(0, ROW.xs.length).map(({ image }, i) => {
      const picture = row.add(this.createSprite(ROW.xs[i], ROW.y, image));
      const { scale, y } = i === index ? PRESSED : OTHERS;
      // Place and size change together and are not awaited. They take 300 ms, and a press counts
      // only after two seconds, so the card is at rest by then.
      void step.move(picture, { x: PLACES[index][i], y }, 300);
      void step.move(picture.scale, { x: scale, y: scale }, 300);
      return picture;
    });
    const gold = [[], [this.FiltersObject.goldFilter]];
    step.light(new ObjectPropertyFlasher(this, pictures[index], 'miravoFilters', gold, FLASH));
    // The other two cards are just to look at; the child can press the one whose turn it is.
    await pressed(step, table.clickHere, [pictures[index]]);
  }

  private async createLastPage(step: Step, { word, wordType, wordDes }: Word, video: string) {
    this.createSprite(0, 0, table.lastBg);
    this.createBoundText([150, 25, 200, 50], word, { fontSize: '24pt', fontWeight: '900', fill: '#fff' });
    this.createBoundText([600, 22, 140, 30], wordType, { ...SMALL, fill: '#FD8CCD' });
    this.createBoundText([60, 495, 680, 80], wordDes, LINES);
    await film(step, { video, x: 70, y: 75, width: 660, height: 375 });
  }

  private async createEnds(step: Step, done: Set<Word>) {
    // The plates are drawn for the look alone: with the words done they are grey, and the list of
    // open ones is not needed.
    this.createPlates(done);
    this.createSprite(364, 515, table.praise, { anchor: 0.5 });
    pauseOnly(step);
    // The one in the middle comes twice as often as each of the others.
    await step.say(table.endSounds[Math.round(page.random() * (table.endSounds.length - 1))]);
    await leave(step, { say: table.letsGo, told: 'meanwhile', flash: 'steady', remind: {} });
  }

  /** In the middle of a box, unless it is aligned to the left. */
  private createBoundText([x, y, width, height]: Place, text: string, style: TextStyle): Text {
    const isLeft = style.align === 'left';
    // A style may replace the black fill and the wrap width, but not the font, which is set last.
    const look = { fill: '#000', wordWrapWidth: width, ...style, font: Constant.DEFAULT_FONT };
    // A box of 495, 70, 260, 70 gives centred text at 625, 105; one of 65, 465, 680, 80 aligned
    // left gives 65, 505. Height is centred in both cases.
    const written = this.add.text(isLeft ? x : x + width / 2, y + height / 2, text, look);
    written.anchor.set(isLeft ? 0 : 0.5, 0.5);
    return fit(written, width, height);
  }
}

/** The prompt comes after a second; after another one a press counts, also while the prompt is heard. */
async function pressed<S extends Pressable>(step: Step, say: Sounds, things: readonly S[]): Promise<S> {
  await step.wait(1000);
  // Not awaited, since waiting for the prompt and its reminders would keep the child from pressing
  // in the meantime.
  void prompt(step, { say, remind: { times: 2 } });
  await step.wait(1000);
  return step.pressed(things);
}
