import type { Sprite, Text } from '#stage';
import {
  chosen,
  fit,
  type Light,
  otherLook,
  type PageStrip,
  phrasesIn,
  pointOut,
  type Prompt,
  question,
  shuffled,
  type Sounds,
  type Step,
  write,
} from '#flow';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { pageImages } from './looks';
import type { ThumbnailPage } from './story-pages';

export interface OptionEntry {
  letter: string;
  isTrue?: boolean;
  sound?: string;
}

export interface QuestionEntry<E extends OptionEntry = OptionEntry> {
  text: string;
  sound?: string;
  option: E[];
  /** What the story tells about it. */
  secoudWrong: Passage[];
}

interface Passage {
  /** The page in the strip; the cover is 0. */
  index: number;
  words: string;
  sound: Sounds;
}

export interface Option<E> {
  sprite: Sprite;
  entry: E;
}

export interface SheetLayout {
  /** With speakers beside question and options. */
  speaks?: boolean;
  /** Of the question and of the first option. */
  top?: number;
  first?: number;
  gap?: number;
  /** Of the options' text. */
  fontSize?: number;
}

const LETTERS = ['A', 'B', 'C', 'D'];
const MIDDLE = 29;
const RED = '#FF4500';

/** A question with its lettered options and the button that checks them. */
export class QuestionSheet<E extends OptionEntry> {
  readonly words: readonly Text[];
  readonly options: readonly Option<E>[];
  readonly commit: Sprite;
  readonly #speakers: { sprite: Sprite; sound?: string }[] = [];
  readonly #sound?: string;
  readonly #step: Step;

  constructor(
    step: Step,
    { text, sound, option }: Omit<QuestionEntry<E>, 'secoudWrong'>,
    style: WordStyle,
    { speaks = false, top = 180, first = 270, gap = 70, fontSize = 18 }: SheetLayout = {},
  ) {
    const { game } = step;
    this.#sound = sound;
    this.#step = step;
    const y = top - 8 * (text.split('\n').length - 1);
    this.words = write(step, text, { x: 70, y }, { fill: 'black', fontWeight: 'bold', ...style }).words;
    this.commit = step.sprite(760, 370, pageImages.whiteCommitBtn, { anchor: 0.5 });
    this.options = shuffled(option).map((entry, i) => {
      const sprite = step.sprite(65, first + gap * i, pageImages.lightLongBlock);
      const label = `${LETTERS[i]}. ${entry.letter}`;
      const font = { fontSize, fontWeight: 'bold', fill: 'black', lineSpacing: -7 };
      const words = game.add.text(20, MIDDLE, label, font, sprite);
      words.anchor.set(0, 0.5);
      fit(words, sprite.width - 40, sprite.height);
      return { sprite, entry };
    });
    if (!speaks) return;
    const speaker = (y: number, sound?: string) =>
      this.#speakers.push({ sprite: step.sprite(20, y, pageImages.bigGreyVoiceIcon), sound });
    speaker(top - 5, sound);
    for (const [i, { entry }] of this.options.entries()) speaker(first + 10 + gap * i, entry.sound);
  }

  /** Reads the question and its options aloud; `letters` are their names. */
  async read(step: Step, letters: readonly Sounds[], colour = RED): Promise<void> {
    await step.say(this.#sound, { lit: [otherLook(this.words, { fill: colour })] });
    for (const [i, { sprite, entry }] of this.options.entries())
      await step.say([letters[i], entry.sound].flat(), {
        lit: [otherLook(sprite, pageImages.orignLongBlock)],
      });
  }

  /** The speakers can be pressed while the step lasts. Else they are grey. */
  speak(asking: Step): void {
    for (const { sprite } of this.#speakers) asking.light(otherLook(sprite, pageImages.bigWhiteVoiceIcon));
    asking.whenPressed(this.#speakers, ({ sound }, press) => press.say(sound), { on: 'release' });
  }

  /** They flash while something is said about them; those that were closed meanwhile stay grey. */
  get speakerLights(): Light[] {
    const looks = [pageImages.bigWhiteVoiceIcon.image, pageImages.bigGreyVoiceIcon.image];
    return this.#speakers.map(({ sprite }) => {
      const flasher = new TextureFlasher(this.#step.game, sprite, looks, { duration: 300 });
      return { start: () => flasher.start(), stop: () => flasher.stop(sprite.inputEnabled ? 0 : 1) };
    });
  }

  look({ sprite }: Option<E>, state: 'plain' | 'chosen' | 'out'): void {
    const { lightLongBlock, orignLongBlock, whiteBlock } = pageImages;
    sprite.loadTexture({ plain: lightLongBlock, chosen: orignLongBlock, out: whiteBlock }[state].image);
  }

  /** Once the answer is found, nothing else is left. */
  keep(answer: Option<E>): void {
    for (const { sprite } of [...this.options, ...this.#speakers])
      if (sprite !== answer.sprite) sprite.visible = false;
    this.commit.visible = false;
  }
}

export interface Manner<E extends OptionEntry> {
  /** Said before each try. */
  ask(misses: number): Prompt;
  /** Once something is chosen. */
  check: Prompt;
  /** What else the child can do meanwhile. `reopen` lets it choose refused options again. */
  beside(asking: Step, misses: number, reopen: () => void): void;
  /** The sounds of a wrong and of a right answer. */
  judged: readonly [wrong: Sounds, right: Sounds];
  /** After the first miss. */
  hint(entry: E, step: Step): unknown;
  /** After the second one; then the right option flashes while the child is told to press it. */
  explain(step: Step): unknown;
  pointOut: Prompt;
  mark?(misses: number, right: boolean): void;
  /** Every answer is good. */
  isGuess?: boolean;
  /** A refused option counts again when the child checks without another choice. */
  staysChosen?: boolean;
}

/** Gives the answer and how often the child missed it. After two misses the right option is pointed out. */
export async function storyQuestion<E extends OptionEntry>(
  step: Step,
  sheet: QuestionSheet<E>,
  manner: Manner<E>,
): Promise<{ answer: Option<E>; misses: number }> {
  const { ask, check, beside, judged, hint, explain, mark, isGuess, staysChosen } = manner;
  const { whiteCommitBtn, blackCommitBtn, litCommitBtn, orignLongBlock, lightLongBlock } = pageImages;
  const left = new Set(sheet.options);
  let refused: Option<E> | undefined;
  const miss = (next: (entry: E, step: Step) => unknown) => async (option: Option<E>, after: Step) => {
    left.delete(option);
    if (staysChosen) refused = option;
    await after.say(judged[0]);
    sheet.look(option, 'out');
    await next(option.entry, after);
  };
  const given = await question<Option<E>>(step, {
    ask,
    answer: (asking, misses) => {
      const refusedOnes = sheet.options.filter((option) => !left.has(option));
      const open = (isOpen: boolean) => {
        for (const { sprite } of refusedOnes) sprite.inputEnabled = isOpen;
      };
      beside(asking, misses, () => open(true));
      const choice = chosen(asking, {
        options: sheet.options,
        look: (option, state) => sheet.look(option, state),
        confirm: sheet.commit,
        looks: [whiteCommitBtn, blackCommitBtn, litCommitBtn],
        armed: (choice) => Boolean(choice ?? refused),
        without: refused,
        check,
      });
      open(false);
      return choice;
    },
    isRight: (option) => left.has(option) && Boolean(option.entry.isTrue),
    wrong: isGuess ? [] : [miss(hint), miss((_, after) => explain(after))],
    tries: isGuess ? 1 : 2,
    mark,
  });
  if (given.right || isGuess) {
    await step.say(judged[1]);
    return given;
  }
  const right = sheet.options.find(({ entry }) => entry.isTrue) ?? given.answer;
  const looks = [orignLongBlock.image, lightLongBlock.image];
  const flash = new TextureFlasher(step.game, right.sprite, looks, { duration: 300 });
  sheet.commit.visible = false;
  const answer = await pointOut(step, right, { ...manner.pointOut, lit: [flash] });
  return { answer, misses: given.misses };
}

/** Shows the passages of a story large, one after another, and reads them. */
export async function readPassages(
  step: Step,
  strip: PageStrip<ThumbnailPage>,
  passages: readonly Passage[],
  fill: string,
): Promise<void> {
  for (const { index, words, sound } of passages) {
    const page = strip.pages[index];
    if (!page) continue;
    await step.until(strip.show(index));
    await step.run((reading) => {
      strip.enlarge(reading, page);
      const [passage = []] = phrasesIn(page.text, words);
      return reading.say(sound, { lit: [otherLook(passage, { fill })] });
    });
  }
}
