/*
 * Runs one page about a compound word: the sentence appears word by word, then the child finds the
 * compound, cuts it in two and picks its meaning. The play method fixes the order, because later
 * parts use what earlier ones leave behind: the cloud with its words, the board, and the check
 * button that serves the three questions. Things are placed relative to the sprite they hang on,
 * so moving the background or the board carries them along. Results go out through mark, as part
 * 0, 1 or 2.
 */
import { type DisplayObject, Easing, type Text } from '#stage';
import {
  chooseRight,
  fit,
  LetterRow,
  otherLook,
  pauseOnly,
  type Prompt,
  question,
  shuffled,
  type Sounds,
  type Step,
} from '#flow';
import { tell } from '#flow/awaited';
import { Constant } from '#framework/core/Constant';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { CommonRegex } from '#framework/util/CommonRegex';
import table from './static-resource';

interface Spoken {
  word: string;
  sound: string;
}

export interface Page {
  /** Blanks separate the words, and the marks from the words. */
  sentence: string;
  /** Milliseconds until the next word appears. */
  time: number[];
  sound: string;
  /** Its two words. */
  compound: Spoken & { split: Spoken[] };
  whatIsIt: { sound: string };
  itIs: { sound: string };
  /** What the compound may mean; the first one is right. */
  choices: { sentence: string; sound: string }[];
  /** The last picture, and where the sentence stands on it. */
  read: { image: string; x: number; y: number };
}

interface Choice {
  sprite: SpriteNew;
  text: Text;
  sound: string;
}

interface Surroundings {
  /** The three answers of a page have a point each. */
  mark(part: number, misses: number, isRight: boolean): void;
  /**
   * Made outside the page, so it has to be lifted again after the page has added sprites.
   */
  points: DisplayObject;
  /** On the first page the check button is explained. */
  isFirst: boolean;
}

const RED = '#f00';
const BLACK = '#000';
const GREY = '#808080';
const FONT = { font: Constant.DEFAULT_FONT, fontWeight: 'bolder', fill: BLACK };
const LARGE = { ...FONT, fontSize: 58 };
const FLASH = { duration: 300 };
const SCROLL = 1800;
/** How far the knife goes to either side. */
const REACH = 160;
const SOFT = Easing.Sinusoidal.InOut;

/** A sentence on a cloud; below it, later, a board for the long word. */
export class WordPage {
  readonly #step: Step;
  readonly #page: Page;
  readonly #around: Surroundings;
  readonly #background: SpriteNew;
  /**
   * Hangs on the background until showSentence moves it to the world.
   */
  readonly #cloud: SpriteNew;
  /**
   * In the order of the sentence, marks included; the index is the one used for Page.time.
   */
  readonly #words: Text[];
  /**
   * Carries in turn the letters with the knife, the two parts and the whole word; their places
   * count from its centre.
   */
  readonly #lantern: SpriteNew;
  readonly #submitBtn: SpriteNew;

  constructor(step: Step, page: Page, around: Surroundings) {
    this.#step = step;
    this.#page = page;
    this.#around = around;
    // The cloud's y counts from the background: -520 + 720 puts it at 200 on the stage. When play
    // scrolls, it ends at -820 + 0, while the board comes from 700 to 200.
    this.#background = step.sprite(0, -520, table.bg);
    this.#cloud = step.sprite(400, 720, table.cloud, { anchor: 0.5 });
    this.#background.addChild(this.#cloud);
    this.#words = createSplitSentence(this.#cloud, page.sentence);
    this.#lantern = step.sprite(392, 700, table.splitBarBg, { anchor: 0.5 });
    this.#submitBtn = step.sprite(400, 560, table.submit0, { anchor: 0.5 });
    around.points.bringToTop();
  }

  async play() {
    pauseOnly(this.#step);
    await this.#showWordOneByOne();
    await this.#selectCompoundWord();
    await Promise.all([
      this.#move(this.#cloud, { y: 0 }),
      this.#move(this.#background, { y: -820 }),
      this.#move(this.#lantern, { y: 200 }),
    ]);
    // Letters and knife belong to a step of their own, so that they are gone before the two parts
    // are written on the same board.
    await this.#step.run((cutting) => this.#splitWord(cutting));
    await this.#introduceSplitWord();
    await this.#chooseMeaning();
  }

  #move(thing: DisplayObject, to: { x?: number; y?: number }, ms = SCROLL) {
    return this.#step.move(thing, to, ms, SOFT);
  }

  async #showWordOneByOne() {
    // Awaited only after the loop, so voice and words run together. With times 400 and 300 the
    // words come at 0, 400 and 700 ms; a missing time counts as 0.
    const heard = this.#step.say(this.#page.sound);
    for (const [i, word] of this.#words.entries()) {
      word.visible = true;
      await this.#step.wait(this.#page.time[i] ?? 0);
    }
    await heard;
    await this.#step.wait(300);
  }

  /** How the check button is told of, and looks. */
  get #checking() {
    const check: Prompt = {
      say: table.nowSelectHereToCheckYourAnswer,
      told: this.#around.isFirst ? 'first' : 'onRequest',
      remind: { times: 3 },
    };
    return {
      confirm: this.#submitBtn,
      looks: [table.submit0, table.submit1, table.submit2] as const,
      check,
    };
  }

  async #selectCompoundWord() {
    const step = this.#step;
    const { compound } = this.#page;
    // The compound must stand in the sentence as a word of its own, spelled alike. A mark has to
    // be parted from it by a blank, or nothing is found.
    const right = this.#words.find(({ text }) => text === compound.word)!;
    // The colour is the only record here that a word is out, so grey must keep this one meaning.
    const isOut = (word: Text) => word.fill === GREY;
    await chooseRight(step, {
      ...this.#checking,
      options: this.#words,
      right,
      look: (word, state) => void (word.fill = { plain: BLACK, chosen: RED, out: GREY }[state]),
      // Up to one miss, the words not yet out light up; from the second on, just the right one
      // blinks.
      ask: (misses) => {
        if (misses > 1)
          return {
            say: table.chooseThisOne,
            lit: [new TextColorFlasher(step.game, right, [BLACK, RED], FLASH)],
          };
        const lit = [
          otherLook(
            this.#words.filter((word) => !isOut(word)),
            { fill: RED },
          ),
        ];
        return { say: table.selectTheCompoundWord, lit, remind: { times: 3, lit: true } };
      },
      wrong: [
        (_, judged) => judged.say([table.wrong, table.thatsNotCompoundWord, table.rememberACompound]),
        (_, judged) => judged.say(table.thatsNotCompoundWord),
      ],
      mark: (misses, isRight) => this.#around.mark(0, misses, isRight),
    });
    pauseOnly(step);
    await step.say([table.rightSound, table.greatJob, compound.sound, table.isTheCompoundWord]);
  }

  async #splitWord(step: Step) {
    const { game } = step;
    const { word, split } = this.#page.compound;
    const row = new LetterRow(step, [...word], LARGE, { x: 0, y: -10 }, this.#lantern);
    const knife = step.sprite(-REACH, 0, table.splitBar, { anchor: 0.5 });
    this.#lantern.addChild(knife);
    const flash = new TextureFlasher(game, knife, [table.splitBar.image, table.splitBar2.image], FLASH);
    // The places before any cut. openGap starts from these each time, so its shifts don't add up
    // during a drag.
    const homes = row.letters.map(({ x }) => x);
    /** Letters to the left of the knife. */
    let clipIndex = 0;

    await step.say(table.splitTheCompoundIntoTwoWords);
    // Outlives a single try: on the second one the knife has been moved already, so the check
    // button opens without a new drag.
    let hasDragged = false;
    const { right } = await question<number>(step, {
      ask: (misses) => ({
        say: table.dragTheBarToSplitTheWord,
        lit: [flash],
        told: misses ? 'onRequest' : 'first',
        remind: { times: 3, lit: true, idle: true },
      }),
      answer: async (asking) => {
        // Index of the first letter of the second word: 'rain' in 'rainbow' gives min(4, 6) = 4.
        // The cap keeps it on a letter even if the first part is as long as the word.
        const second = Math.min(split[0].word.length, word.length - 1);
        tell(asking, { items: [knife], targets: [{ x: row.edge(second), y: 0 }] });
        // The callback renews the count during the drag, so the answer is whatever holds when the
        // button is pressed.
        const dragged = this.#openKnife(asking, knife, () => {
          clipIndex = openGap(row, homes, knife.x);
        });
        if (!hasDragged) await dragged;
        asking.light(otherLook(this.#submitBtn, table.submit1));
        if (!hasDragged && this.#around.isFirst) this.#explainCheck(asking);
        hasDragged = true;
        await asking.pressed([this.#submitBtn]);
        return clipIndex;
      },
      // Letters are compared, not positions, so the knife needn't be exactly on the edge.
      isRight: (letters) => letters === split[0].word.length,
      wrong: [
        (_, judged) => judged.say([table.sisisiSound, table.notQuite, table.tryAgain]),
        (_, judged) => judged.say([table.sisisiSound, table.notQuite]),
      ],
      tries: 2,
      mark: (misses, isRight) => this.#around.mark(1, misses, isRight),
    });
    pauseOnly(step);
    // Without a right answer there is no cut and no praise, but play still goes on to show the two
    // words.
    if (!right) return;
    await step.run((cutting) => {
      const place = { x: knife.x - knife.width, y: knife.y - knife.height / 2 };
      const cut = new SilPlayer(game, table.knife, { ...place, playSpeed: 3, autoPlay: true });
      this.#lantern.addChild(cutting.own(cut));
      return cutting.say(table.pixiuoSound);
    });
    await step.say(table.greatJob);
  }

  #explainCheck(asking: Step) {
    const looks = [table.submit1.image, table.submit2.image];
    const flash = new TextureFlasher(asking.game, this.#submitBtn, looks, FLASH);
    void asking.say(table.nowSelectHereToCheckYourAnswer, { lit: [flash] });
  }

  /** Done when it was let go for the first time. */
  #openKnife(asking: Step, knife: SpriteNew, moved: () => void) {
    return new Promise<void>((resolve) => {
      knife.inputEnabled = true;
      knife.drag = { vertical: false };
      // Clamps first, then counts: a knife pulled to 200 is put back to 160 before openGap reads
      // its place.
      const update = () => {
        knife.x = Math.min(Math.max(knife.x, -REACH), REACH);
        moved();
      };
      knife.events.onDragUpdate.add(update);
      knife.events.onDragStop.addOnce(() => resolve());
      // The knife outlives the try, so its listener has to go; otherwise the next try would run
      // two updates for one move.
      asking.atEnd(() => {
        knife.inputEnabled = false;
        knife.drag = null;
        knife.events.onDragUpdate.remove(update);
      });
    });
  }

  /** Writes the two words at both ends of the board. */
  #writeParts(step: Step) {
    return this.#page.compound.split.map(({ word }, i) => {
      // The index also serves as the anchor: the first word starts at -290 and the second ends at
      // 290, whatever their widths. This works for two words only.
      const text = step.own(step.game.add.text(i ? 290 : -290, -10, word, LARGE, this.#lantern));
      text.anchor.set(i, 0.5);
      return text;
    });
  }

  async #introduceSplitWord() {
    await this.#step.run(async (reading) => {
      const parts = this.#writeParts(reading);
      await reading.say(table.theseAreTheTwoWordsThatMakeCompound);
      await this.#readParts(reading, parts, [table.readThisWord, table.nowReadThisWord], 1500);
      // Stays within the step, so the two words remain on the board during the scroll.
      await this.#move(this.#background, { y: -1200 });
    });
  }

  /**
   * Sounds and parts are matched by index, so both lists need the same order and length. The pause
   * follows each part, the last one too.
   */
  async #readParts(step: Step, parts: Text[], sounds: Sounds[], pause: number) {
    for (const [i, part] of parts.entries()) {
      await step.say(sounds[i], { lit: [otherLook(part, { fill: RED })] });
      await step.wait(pause);
    }
  }

  async #chooseMeaning() {
    const step = this.#step;
    const { game } = step;
    const { compound, whatIsIt, itIs } = this.#page;
    const whole = step.own(game.add.text(0, -10, compound.word, LARGE, this.#lantern));
    whole.anchor.set(0.5);
    const panel = step.sprite(400, 1060, table.choiceContainerBg, { anchor: 0.5 });
    const choices = this.#createChoices(panel);
    await this.#move(panel, { y: 460 });
    const grass = step.sprite(0, game.height, table.grass, { anchor: [0, 1] });
    // The panel was made after the check button and would cover it. Raised in this order, the
    // points end up on top.
    for (const thing of [grass, this.#submitBtn, this.#around.points]) thing.bringToTop();

    const question = whatIsIt.sound;
    await step.say(question);
    // Read from top to bottom as they lie on the panel. toSorted makes a copy, so choices keeps
    // the page's order, in which the first one is right.
    for (const { sound, text } of choices.toSorted((a, b) => a.sprite.y - b.sprite.y))
      await step.say(sound, { lit: [otherLook(text, { fill: RED })] });
    const [right] = choices;
    const misses = await chooseRight<Choice>(step, {
      ...this.#checking,
      options: choices,
      right,
      look: ({ sprite, text }, state) => {
        const { choiceBg1, choiceBg2, choiceBg3 } = table;
        sprite.loadTexture({ plain: choiceBg1, chosen: choiceBg3, out: choiceBg2 }[state].image);
        text.fill = state === 'chosen' ? RED : BLACK;
      },
      ask: (missed) =>
        missed > 2
          ? {
              say: table.chooseThisOne,
              lit: [otherLook(right.sprite, table.choiceBg3), otherLook(right.text, { fill: RED })],
              remind: { times: 3, lit: true },
            }
          : { say: question, told: 'onRequest', remind: { times: 3 } },
      wrong: [
        (_, judged) => this.#readEachPart(judged, whole),
        (_, judged) => this.#showSentence(judged),
        (_, judged) => judged.say(table.wrong),
      ],
    });
    pauseOnly(step);
    // Misses are cut to one, so 0 stays 0 and 3 becomes 1, and the part is reported as right.
    this.#around.mark(2, Math.min(misses, 1), true);
    await step.say([table.greatJob, itIs.sound, right.sound]);
    await step.move(panel, { y: panel.y + 760 }, 2200);
  }

  #createChoices(panel: SpriteNew): Choice[] {
    const { game } = this.#step;
    // The places are shuffled, not the choices: places 0, 1 and 2 lie at y -150, -88 and -26 on
    // the panel.
    const places = shuffled(this.#page.choices.map((_, place) => place));
    return this.#page.choices.map(({ sentence, sound }, i) => {
      const sprite = game.createSprite(0, 62 * places[i] - 150, table.choiceBg1, { anchor: 0.5 });
      panel.addChild(sprite);
      const text = fit(game.add.text(0, 0, sentence, { ...FONT, fontSize: 24 }, sprite), sprite.width - 24);
      text.anchor.set(0.5);
      return { sprite, text, sound };
    });
  }

  /** The two words tell what the long one means. */
  async #readEachPart(step: Step, whole: Text) {
    await step.say([table.wrong, table.notQuite]);
    await step.run(async (reading) => {
      // The whole word and its parts share the board, so the whole one is hidden as long as this
      // step runs.
      reading.light(otherLook(whole, { visible: false }));
      const parts = this.#writeParts(reading);
      await reading.say(table.listenToEachPartOfTheWordToGetTheMeaning);
      const sounds = this.#page.compound.split.map(({ sound }) => sound);
      await this.#readParts(reading, parts, sounds, 1000);
      await reading.say(table.tryAgain);
    });
  }

  /** The sentence comes back for a moment. */
  async #showSentence(step: Step) {
    await step.say([table.wrong, table.notQuite]);
    // The first question left red and grey words behind.
    for (const word of this.#words) word.fill = BLACK;
    // The background has scrolled to -1200 by now. On the world the cloud's position counts from
    // the stage itself, and as the last child it lies on top.
    step.game.world.addChild(this.#cloud);
    this.#cloud.position.set(300, -150);
    void step.say(table.tryUsingContext);
    await step.wait(500);
    await step.move(this.#cloud, { x: 400, y: 200 }, 1000, SOFT);
    await step.say(this.#page.sound);
    await step.move(this.#cloud, { y: -200 }, 1000, SOFT);
    await step.say(table.tryAgain);
  }
}

/** Moves the letters on the left of the knife away from the others, and counts them. */
function openGap({ group, letters }: LetterRow, homes: number[], knife: number): number {
  // Measured where the letters stand now, not at home: one with its middle at 50 counts from knife
  // 50 on, moves to 30, and drops out only below 30. This keeps it from jumping to and fro at the
  // edge.
  const left = letters.filter(({ x, width }) => group.x + x + width / 2 <= knife);
  for (const [i, letter] of letters.entries()) letter.x = homes[i] - (left.includes(letter) ? 20 : 0);
  return left.length;
}

/** One text for each word; they can't be seen yet. */
function createSplitSentence(cloud: SpriteNew, sentence: string): Text[] {
  const { add } = cloud.game!;
  return sentence.split('\n').flatMap((line, row) => {
    let x = -290;
    return line.split(' ').map((word) => {
      // A mark goes back over the gap of 12 left after a word. A word 60 wide at -290 leaves x at
      // -218, so the mark stands at -230, right at the word's end; if it is 8 wide, the next word
      // starts at -210, again 12 further on.
      const isMark = CommonRegex.textFilter.test(word);
      const text = add.text(isMark ? x - 12 : x, 40 * row - 50, word, { ...FONT, fontSize: 32 }, cloud);
      text.visible = false;
      x += text.width + (isMark ? 0 : 12);
      return text;
    });
  });
}
