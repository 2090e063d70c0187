/*
 * Leads a child through one letter: an opening film, its two forms, a first word in which to find
 * it, more such words, the writing pages and a closing page. `play` sets the order. `startIntro`,
 * `logoStep` and `goToManyWords` share one screen and `#plane`, and must run in that order: the
 * first builds the plane, the second puts the picture and its border on it, and the third swaps
 * the picture's texture for each word. Word parts and the arrow belong to the step of their turn,
 * while the dots stay and count the words.
 */
import type { Group, Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  film,
  leave,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  prompt,
  question,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { Lesson, Word } from './lesson';
import { drawWord } from './parts/drawWord';
import table from './static-resource';

/**
 * Fill colours of the word parts: at rest, lit, and judged wrong.
 */
const PLAIN = '#a3f1ff';
const LIT = '#ff9552';
const REFUSED = '#4295b3';
const BOLD = { font: Constant.DEFAULT_FONT, fontWeight: 'bold', fontSize: 75, fill: PLAIN };
/**
 * Small letters that rise above the others, so their picture has to start higher up.
 */
const TALL_LETTERS = 'bdfhiklt';

/** One letter: the child meets it, finds it in words and writes it. */
export default class AlphabetAction extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], videos: [table.video] });

  /** What the letter and its words stand on; it slides up. */
  #plane!: Group;
  #logo!: Sprite;
  #logoBorder!: Sprite;

  protected override canPlay() {
    const { logo, words, writing } = this.data;
    // On an array `in` tests the index, so -1 from a failed search, or an index past the end,
    // keeps the lesson from starting.
    const hasLetter = ({ words, clickIndex }: Word) => clickIndex in words;
    return words.length > 0 && writing.length > 0 && [logo, ...words].every(hasLetter);
  }

  protected async play(step: Step) {
    const { alphabet, words, writing } = this.data;
    await step.run(async (intro) => {
      await film(intro, { video: table.video, toolbar: false, stays: true });
      await intro.say([table.letsMeet, table.lookAndListen]);
    });
    await step.screen(async (screen) => {
      await this.startIntro(screen);
      const dots = await screen.run((turn) => this.logoStep(turn));
      for (const [index, word] of words.entries()) {
        // `logoStep` made one dot for each entry of `words`, in the same order, so the index fits
        // both.
        dots[index].loadTexture(table.whiteDot.image);
        await screen.run((turn) => this.goToManyWords(turn, word, index === 0));
      }
    });
    for (const entry of writing) await step.screen((screen) => drawWord(screen, entry, alphabet));
    this.createSprite(0, 0, table.bg1);
    this.createSprite(0, 0, table.border);
    this.createSprite(400, 290, table.wordBg, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, remind: { times: 2 } });
  }

  /** Shows the capital and the small letter. */
  private async startIntro(step: Step) {
    const { letter, uppercase1, uppercase2, lowercase1, lowercase2, sound1, sound2, pronunce } =
      this.data.alphabet;
    pauseOnly(step);
    this.#plane = this.add.group();
    this.#put(this.createSprite(0, 0, table.bg));
    const capital = this.#put(this.createSprite(280, 187, uppercase1, { anchor: [0.5, 0] }));
    // A tall letter starts 77 px higher: "b" at 169, "m" at 246.
    const top = TALL_LETTERS.includes(letter) ? 169 : 246;
    const small = this.#put(this.createSprite(520, top, lowercase1, { anchor: [0.5, 0] }));
    // Added to the stage after the plane and not to the plane itself, so the frame stays in front
    // and keeps still when the plane slides.
    this.createSprite(0, 0, table.border);
    await step.say([table.thisIsTheLetter, sound1]);
    await step.say([table.capital, sound1], { lit: [otherLook(capital, uppercase2)] });
    await step.say([table.small, sound1], { lit: [otherLook(small, lowercase2)] });
    await step.say([sound2, table.itsSoundIs, pronunce]);
    // With a height of 600 this is a slide of 150: the picture at 510 comes to 360, the word at
    // 621 to 471 and the dots at 720 to 570. Whatever goes on the plane is therefore placed 150
    // lower than it will be seen.
    await step.move(this.#plane, { y: -this.height / 4 }, 1000);
  }

  /** A first word, in which the letter flashes. Gives the points of the words that follow. */
  private async logoStep(step: Step): Promise<Sprite[]> {
    const { alphabet, logo, words } = this.data;
    this.#logo = this.#put(this.createSprite(400, 510, logo, { anchor: 0.5 }));
    this.#logoBorder = this.#put(this.createSprite(400, 510, table.btnBorder, { anchor: 0.5 }));
    // Hidden at rest; the flasher and a press on the picture make it visible for a while.
    this.#logoBorder.visible = false;
    const parts = this.#write(step, logo);
    const letter = parts[logo.clickIndex];
    const flash = this.#flash(letter, 350);
    await step.say(alphabet.pronunce);
    const border = new ObjectPropertyFlasher(this, this.#logoBorder, 'visible', [false, true], {
      duration: 350,
    });
    await step.say([table.findItHere, logo], { lit: [border] });
    await step.say([table.listenAgain, alphabet.pronunce, logo]);
    await ask(step, { say: this.#clickThe(logo), lit: [flash], remind: { lit: true } }, (asking) => {
      this.#openLogo(asking, logo);
      return asking.pressed([letter]);
    });
    const said = [table.right, table.greatJob, alphabet.pronunce, logo];
    await step.say(said, { lit: [otherLook(letter, { fill: LIT })] });

    const dots = words.map((_, i) => {
      // Centres the row on 400 with 16 px between dots: four words give 376, 392, 408 and 424.
      const x = 400 + 16 * (i - words.length / 2 + 0.5);
      return this.#put(this.createSprite(x, 720, table.greyDot, { anchor: 0.5 }));
    });
    await this.createNextBtn(step, table.nowMoreWords);
    return dots;
  }

  /** The child finds the part of a word that is the letter. */
  private async goToManyWords(step: Step, word: Word, isFirst: boolean) {
    pauseOnly(step);
    // The same sprite serves every word, so the press handler and the border need no new picture.
    this.#logo.loadTexture(word.image);
    const parts = this.#write(step, word);
    const letter = parts[word.clickIndex];
    const allLit = otherLook(parts, { fill: LIT });
    const say = this.#clickThe(word);
    // The parts that may still be tapped; a wrong one is taken out, so it cannot be chosen twice.
    let left = parts;

    const begin = async (asking: Step) => {
      if (isFirst) await asking.say(table.lookAtTheWord);
      await asking.say(word, { lit: [allLit] });
      await prompt(asking, { say, lit: [allLit], remind: { lit: true } });
      this.#openLogo(asking, word);
    };
    const { misses } = await question<Text>(step, {
      // Speaks for one or two misses. With none, `begin` gives the prompt, and after the third the
      // last `wrong` handler has already said where to click.
      ask: (misses) => (misses === 1 || misses === 2 ? { say, remind: {} } : undefined),
      answer: (asking, misses) => {
        // Not awaited, so the parts can be tapped while the word is still being introduced.
        if (misses === 0) void begin(asking);
        else if (misses < 3) this.#openLogo(asking, word);
        // From the third miss on the letter is the sole choice, so the question is sure to end.
        return asking.pressed(misses < 3 ? left : [letter], {
          on: 'release',
          held: (part, press) => press.light(otherLook(part, { fill: LIT })),
        });
      },
      isRight: (part) => part === letter,
      mark: () => pauseOnly(step),
      wrong: [1, 2, 3].map((miss) => async (part: Text, judged: Step) => {
        part.fill = REFUSED;
        left = left.filter((other) => other !== part);
        await judged.say([table.wrong, table.notThisOne]);
        if (miss === 3) await judged.say(table.clickHere, { lit: [this.#flash(letter, 200)] });
      }),
    });
    // Praise is for a word without a miss; otherwise this place in the list stays undefined.
    const praise = misses ? undefined : table.greatJob;
    const said = [table.right, praise, this.data.alphabet.pronunce, word];
    // Takes the refused colour off the wrong parts before the letter is lit.
    for (const part of parts) part.fill = PLAIN;
    await step.say(said, { lit: [otherLook(letter, { fill: LIT })] });
    await this.createNextBtn(step);
  }

  /** The arrow to the next word. */
  private async createNextBtn(step: Step, say?: { sound: string }) {
    const arrow = this.#put(this.createSprite(680, 450, table.arrow1));
    // Ties the arrow to the step, so each turn brings its own.
    step.own(arrow);
    const looks = [table.arrow1.image, table.arrow2.image];
    const flash = new TextureFlasher(this, arrow, looks, { duration: 250 });
    const told = { say: table.clickHere, told: 'onRequest', lit: [flash], remind: { lit: true } } as const;
    await ask(step, told, (asking) => {
      // Only the first word passes `say`; it is not awaited, so the arrow can be pressed during
      // the sentence.
      if (say) void asking.say(say, { lit: [flash] });
      return asking.pressed([arrow], {
        on: 'release',
        held: (_, press) => press.light(otherLook(arrow, table.arrow2)),
      });
    });
  }

  /** The picture says its word. */
  #openLogo(asking: Step, { sound }: Word) {
    asking.whenPressed([this.#logo], (_, press) => press.say(sound), {
      held: (_, press) => press.light(otherLook(this.#logoBorder, { visible: true })),
    });
  }

  /**
   * Builds a sentence from pieces: "Click the", "small" or "capital", and the name of the letter.
   */
  #clickThe({ isLowerCase }: Word) {
    return [table.clickThe, isLowerCase ? table.small : table.capital, this.data.alphabet.sound1];
  }

  #flash(part: Text, duration: number): Light {
    return new ObjectPropertyFlasher(this, part, 'fill', [PLAIN, LIT], { duration });
  }

  /** Writes the parts of a word side by side. */
  #write(step: Step, { words }: Word): Text[] {
    const parts = words.map((part) => this.#put(step.own(this.add.text(0, 621, part, BOLD))));
    // Centres the whole word: parts 70, 110 and 60 wide on a stage of 800 leave 560, so they start
    // at 280, 350 and 460.
    let x = (this.width - parts.reduce((sum, { width }) => sum + width, 0)) / 2;
    for (const part of parts) {
      part.x = x;
      x += part.width;
    }
    return parts;
  }

  /**
   * Hands the part back, so it can be created, put on the plane and kept in one expression.
   */
  #put<T extends Sprite>(part: T): T {
    this.#plane.addChild(part);
    return part;
  }
}
