/*
 * Tells a story in which a child learns to split a long word. `play` sets the order: read a page,
 * choose what helps, split the word with a bar, read the page again, and sum up. Each screen gets
 * its own step, and what it draws is made anew, so the word is built twice. Within the word
 * screens, the `LetterRow` carries the state: its colours and shifts are changed by one method and
 * built upon by the next.
 */
import type { Text } from '#stage';
import {
  Activity,
  ask,
  chooseRight,
  dropped,
  film,
  LetterRow,
  leave,
  type Media,
  opening,
  otherLook,
  pauseOnly,
  prompt,
  question,
  readAlong,
  shuffled,
  type Step,
  wordsOf,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { createStoryPage } from '../syllable-story-b/parts';
import table from './static-resource';

interface Lesson {
  /** The page of the story. */
  sentenceArray: string;
  people: { image: string };
  /** Six letters. */
  word: string[];
  /** Places of its vowels, and of the consonants between them. */
  colorWord: number[];
  /**
   * Used only for colours and flashes; the split itself comes before the fourth letter whatever
   * stands here.
   */
  bettewWord: number[];
}

interface Option {
  sprite: SpriteNew;
  texts: Text[];
  sound: string;
}

const GRAY = '#BBBBBB';
const BLUE = '#1462CC';
const RED = '#DC311D';
const BLACK = '#000000';
const ORANGE = '#EF7F29';
const FONT = { font: 'Century Gothic', fill: BLACK };
const LETTERS = 6;
const TRIES = 3;
/** The bar splits the word as soon as it gets here. */
const MIDDLE = 380;
/** Milliseconds for each word of the page, at first and later. */
const TIMES = [0, 0, 0, 400, 400, 400, 400];
/**
 * Ten times, as many as the sample page has words.
 */
const TIMES_AGAIN = [...TIMES, 400, 400, 400];

/** A word with two consonants between its vowels is split between them: bas-ket. */
export default class SyllableStoryA extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson],
    sounds: [table.soundSource],
    images: [table.imgSource],
    videos: Object.values(table.videos),
  });

  /**
   * Six letters, because the parts are fixed as places 0 to 2 and 3 to 5. Without a vowel
   * `findVowels` would have nothing to ask.
   */
  protected override canPlay() {
    const { word, colorWord } = this.data;
    return word.length === LETTERS && colorWord.length > 0;
  }

  protected async play(step: Step) {
    await opening(step, { still: 'bg1', say: 'opening' });
    await step.screen((page) => this.readPage(page, TIMES));
    await step.screen((page) => this.pageAnswer(page));
    await film(step, table.videos.first);
    await step.screen((page) => this.splitWord(page));
    await film(step, table.videos.second);
    // Reading and question share a screen, so the page is still there when the child is asked
    // about it.
    await step.screen(async (page) => {
      await this.readPage(page, TIMES_AGAIN);
      await this.yesOrNo(page);
    });
    await step.screen((page) => this.wordSplitFunc(page));
  }

  private async readPage(page: Step, times: number[]) {
    const { people, sentenceArray } = this.data;
    const pieces = createStoryPage(
      page,
      {
        image: people.image,
        at: { x: 600, y: 280 },
        texts: [sentenceArray],
        style: { ...FONT, fontSize: 40 },
      },
      { x: 105, y: 190 },
    );
    pauseOnly(page);
    // The text comes in pieces; the times need one unit for each word.
    const units = wordsOf(pieces);
    await readAlong(page, { units, times, sound: ['story1', 'story2'], colours: [BLACK, ORANGE] });
  }

  /** What helps with a long word? */
  private async pageAnswer(page: Step) {
    page.sprite(0, 0, 'bg3');
    const style = { ...FONT, fontSize: 24 };
    this.add.text(105, 100, 'What helps you to\nread a long word?', style);
    const options = this.createOptions(style);
    const tick = page.sprite(680, 330, 'tick', { anchor: 0.5 });

    // A step of its own, so that the reading can be stopped while the page goes on. It isn't
    // awaited: an option can be chosen before all are read.
    const reading = page.inner();
    void this.oneByOne(reading, options);
    // The shuffle changes where the options stand, not their order in the list.
    const [right] = options;
    await chooseRight<Option>(page, {
      options,
      right,
      look: ({ sprite, texts }, state) => {
        // Otherwise the next option to be read would be lit beside the chosen one.
        reading.end(); // it lights the options, too
        sprite.loadTexture(
          { plain: 'answerPlace', chosen: 'lightAnswerPlace', out: 'greyAnswerPlace' }[state],
        );
        // The texts are separate objects on the sprite, so the grey picture alone would leave them
        // visible.
        if (state === 'out') for (const text of texts) text.visible = false;
      },
      heard: ({ sound }, pick) => pick.say(sound),
      confirm: tick,
      looks: ['grayTick', 'tick', 'lightTick'],
      check: { say: 'clickTheTick' },
      ask: (misses) => (misses ? { say: 'thisOneHelps' } : undefined),
      wrong: [(_, judged) => judged.say('wrongAnswer')],
      atOnce: true,
    });
    pauseOnly(page);
    await page.say('rightAnswer');
  }

  /** The first one is right. */
  private createOptions(style: { fontSize: number }): Option[] {
    // Place i belongs to option i. If `places[0]` is 2, the right option stands at 180 + 160 = 340
    // and gets the letter c.
    const places = shuffled(table.options.map((_, place) => place));
    return table.options.map(({ text, sound }, i) => {
      const sprite = this.createSprite(140, 180 + 80 * places[i], 'answerPlace');
      const texts = [
        this.add.text(20, 14, `${'abcd'[places[i]]}. `, style, sprite),
        this.add.text(50, 14, text, style, sprite),
      ];
      return { sprite, texts, sound };
    });
  }

  private async oneByOne(reading: Step, options: Option[]) {
    // From top to bottom; in list order the right one would be read first. The copy matters: this
    // runs before `pageAnswer` takes the first option as the right one, so sorting the list itself
    // would change the answer.
    for (const { sprite, sound } of options.toSorted((a, b) => a.sprite.y - b.sprite.y))
      await reading.say(sound, { lit: [otherLook(sprite, 'lightAnswerPlace')] });
    await prompt(reading, { say: 'whatHelps' });
  }

  private async splitWord(page: Step) {
    const { colorWord, bettewWord } = this.data;
    page.sprite(0, 0, 'bank');
    const row = this.createWord(page);
    await this.findVowels(page, row);
    // Paints all vowels, as some may not have been found.
    row.paint(BLUE, ...colorWord);
    await page.say('theseAreVowels');
    row.paint(RED, ...bettewWord);
    await page.say('betweenThem');
    const bar = await this.dragBar(page, row);
    this.open(row);

    // The places in these flashes are fixed and don't come from the lesson: in basket, 2 is s, 1
    // is a and 4 is e. They suit words with vowels in the same places.
    await page.say('splitBetween', { lit: [row.flash(GRAY, 2)] });
    await page.say('firstPartEnds', { lit: [row.flash(GRAY, 1)] });
    await page.say('behindTheVowel');
    await page.say('vowelIsShort1', { lit: [row.flash(GRAY, 1)] });
    await page.say('vowelIsShort2', { lit: [row.flash(GRAY, 4)] });
    await page.say('letsRead');
    await this.readPart(page, row, [0, 1, 2], 'part1');
    await page.wait(1000);
    await this.readPart(page, row, [3, 4, 5], 'part2');
    await page.wait(2000);
    await page.say('bothParts');
    // The bar stands in the gap and must go before the parts close up.
    bar.destroy();
    this.open(row, -1);
    await page.say('wholeWord');
  }

  private createWord(page: Step) {
    return new LetterRow(page, this.data.word, { ...FONT, fontSize: 50, fontWeight: 'bold' });
  }

  /** A vowel that was found already is a wrong one. */
  private async findVowels(page: Step, row: LetterRow) {
    // A copy that shrinks with each vowel found; the lesson's list is needed again for the
    // colours.
    const hidden = new Set(this.data.colorWord);
    await page.run(async (asking) => {
      void prompt(asking, { say: 'findVowels' });
      // Each press is a question with a single try, so misses are counted here across all of them.
      // It ends when nothing is hidden or after the third miss.
      for (let misses = 0; hidden.size && misses < TRIES;) {
        const { answer, right } = await question<Text>(asking, {
          ask: () => undefined,
          answer: (trying) => trying.pressed(row.letters),
          // A vowel that was pressed before is no longer in the set, so it fails here.
          isRight: (letter) => hidden.has(row.letters.indexOf(letter)),
          wrong: [(_, judged) => judged.say(['noVowel1', 'noVowel2', 'noVowel1'][misses])],
          tries: 1,
        });
        const place = row.letters.indexOf(answer);
        if (right) row.paint(BLUE, place);
        else misses++;
        // Does nothing after a miss, as that place isn't in the set.
        hidden.delete(place);
      }
    });
  }

  private async dragBar(page: Step, row: LetterRow) {
    // Belongs to the page, not to the question below: it stays in the gap until `splitWord`
    // removes it.
    const bar = page.sprite(160, 240, 'yellowBar');
    bar.visible = false;
    await page.run(async (asking) => {
      const lit = [row.flash(GRAY, ...this.data.bettewWord), 1500];
      void prompt(asking, { say: ['bar1', 'bar2', 'bar3'], lit });
      await asking.wait(3000);
      bar.visible = true;
      // Drawn with no opacity: it gives the drag a target but can't be seen. Whether the bar has
      // arrived is decided by `hits`.
      const gap = asking.own(
        this.add
          .graphics(MIDDLE + 20, 240)
          .beginFill(0, 0)
          .drawRect(0, 0, 2, 120),
      );
      await dropped(asking, {
        items: [bar],
        targets: [gap],
        hits: () => bar.x >= MIDDLE,
        when: 'move',
        hold: 'grasped',
        sideways: true,
      });
    });
    // The middle of the bar goes to 400, wherever the drag ended.
    bar.x = 400 - bar.width / 2;
    pauseOnly(page);
    return bar;
  }

  /** Moves the parts of the word away from each other, or back. */
  private open(row: LetterRow, way = 1) {
    // The first three letters go 50 to the left and the rest 50 to the right, a gap of 100. With
    // -1 both signs turn, which closes it again; so the calls must come in pairs.
    row.shift(-50 * way, 0, 3);
    row.shift(50 * way, 3);
  }

  private async readPart(page: Step, row: LetterRow, places: number[], sound: string) {
    // Noted before the grey covers them, as the letters differ: in bas, b is black, a blue and s
    // red.
    const colours = places.map((place) => row.letters[place].fill);
    row.paint(GRAY, ...places);
    await page.say(sound);
    for (const [i, place] of places.entries()) row.paint(colours[i], place);
  }

  /** Both answers are fine. */
  private async yesOrNo(page: Step) {
    const buttons = ['yesImg', 'noImg'].map((look, i) => page.sprite(80 + 150 * i, 430, look));
    for (const { scale } of buttons) scale.set(0.8);
    const pressed = await ask(page, { say: 'canYouRead', told: 'meanwhile' }, (asking) =>
      asking.pressed(buttons),
    );
    // After no, the second part of the page is read once more.
    await page.say(pressed === buttons[0] ? 'yesAnswer' : 'story2');
  }

  private async wordSplitFunc(page: Step) {
    const { colorWord, bettewWord } = this.data;
    page.sprite(0, 0, 'bank');
    const row = this.createWord(page);
    row.paint(BLUE, ...colorWord);
    row.paint(RED, ...bettewWord);
    await page.say('closing1', { lit: [row.flash(GRAY, ...colorWord)] });
    await page.say('closing2', { lit: [row.flash(GRAY, ...bettewWord)] });
    // Only after the flashes, so that the word is seen whole first and then in its parts.
    this.open(row);
    await page.say('bar2');
    page.sprite(400, 430, 'party', { anchor: 0.5 });
    await leave(page, { say: 'clickLetsGo' });
  }
}
