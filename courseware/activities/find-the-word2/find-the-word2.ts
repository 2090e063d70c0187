import type { Text, TextStyle } from '#stage';
import {
  Activity,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  phrasesIn,
  prompt,
  question,
  type Sounds,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { MultiTextCreate, type WordPiece } from '#framework/plugins/MultiTextCreate';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table, { str as tipPlaces } from './static-resource';

interface Entry {
  word: string;
  sound: string | string[];
}

interface Page {
  bg: string;
  /** Words between asterisks can be chosen. */
  str: string[];
  position: { x: number; y: number }[];
  style?: TextStyle;
  needSingle?: boolean;
  /** One or more words, as they stand in a text. */
  'correct-word': string;
  /** All that can be chosen: of several words that belong together all are lit. */
  boldword: string[];
  clickthewordthatmeans: string;
  'correct-word-audio': string;
  'page-num': number;
  /** The tip: the word as a dictionary has it, and what is told of it. */
  sample: { str: Entry[]; color?: string; pic?: string; 'word-wavs'?: string[] };
}

interface Lesson {
  pages: Page[];
  'total-pages'?: number;
  highLightFill?: string;
}

interface Texts {
  /** The words that can be chosen, text by text. */
  blocks: WordPiece[][];
  right: WordPiece[];
  destroy(): void;
}

/** A text of the tip. */
interface Told {
  sprite: Text;
  sound: Sounds;
}

const PLAIN: TextStyle = { fontSize: '20pt', fill: '#000' };
const HIGHLIGHT = '#FC6D19';
const LIT_MS = 800;
/** Of the texts in the box. */
const RIGHT_EDGE = 700;
/** So long the child may look at a tip before it is told how to go on. */
const CLOSE_AFTER = 10_000;

/** The child finds words in a text by what they mean. A tip shows what a dictionary says. */
export default class FindTheWord2 extends Activity<Lesson> {
  static media = (lesson: Lesson | Page[]): Media => {
    const { pages } = asLesson(lesson);
    return {
      tables: [pages.map(({ sample }) => sample.str)],
      sounds: [
        table.sounds,
        pages.flatMap((page) => [
          page.clickthewordthatmeans,
          page['correct-word-audio'],
          ...(page.sample['word-wavs'] ?? []),
        ]),
      ],
      images: [table.images, pages.flatMap(({ bg, sample }) => [bg, ...[sample.pic ?? []].flat()])],
    };
  };

  constructor(lesson: Lesson | Page[]) {
    super(asLesson(lesson));
  }

  protected override canPlay() {
    const canPass = ({ str, position, 'correct-word': word }: Page) =>
      str.length <= position.length && str.some((text) => boldLetters(text).includes(lettersOf(word)));
    return this.data.pages.length > 0 && this.data.pages.every(canPass);
  }

  protected async play(step: Step) {
    const { pages, 'total-pages': total = pages.length } = this.data;
    this.initQuestionList(pages.length);
    const background = this.createSprite(0, 0, pages[0].bg);
    const style = { fontSize: '12pt', fontWeight: 'bold', fill: '#000', font: Constant.DEFAULT_FONT };
    const label = this.add.text(400, 590, '', style);
    label.anchor.set(0.5, 1);
    let heard: Promise<unknown> | undefined;
    for (const [index, page] of pages.entries()) {
      background.loadTexture(page.bg);
      label.setText(`${page['page-num']}/${total}`);
      const texts = this.createTexts(page);
      await step.run((turn) => this.renderPage(turn, page, texts, index));
      heard = step.say(page['correct-word-audio'], { lit: this.lightBoldWord(texts.right) });
      await step.wait(1000);
      if (index + 1 < pages.length) texts.destroy();
    }
    pauseOnly(step);
    await heard;
    this.createSprite(440, 435, 'praise', { anchor: 0.5 });
    await leave(step, { say: 'clickletsgo' });
  }

  /** Asks until the right word is found. */
  private async renderPage(step: Step, page: Page, { blocks, right }: Texts, index: number) {
    const words = blocks.flat();
    pauseOnly(step);
    if (index) await step.wait(1000);
    else await step.say('letsseeifyoucanfound');
    const asked = [page.clickthewordthatmeans, index ? undefined : 'chooseoneoftheboldwords'];
    await question<WordPiece>(step, {
      ask: (misses) => {
        if (misses === 1) return undefined; // the tip is beside the question
        if (!misses) return { say: asked };
        return { say: 'clickhere', lit: this.lightBoldWord(right), remind: { times: 1, lit: true } };
      },
      answer: (asking, misses) => {
        if (misses === 1)
          void asking
            .run((tip) => this.showTip(tip, page))
            .then(() => prompt(asking, { say: ['find', page['correct-word-audio']] }));
        return asking.pressed(words, { on: 'release' });
      },
      isRight: (word) => right.includes(word),
      wrong: [
        async ({ text }, judged) => {
          const meant = page.boldword.filter((bold) => bold.includes(text.trim()));
          const lit = this.lightBoldWord(meant.flatMap((bold) => findWord(blocks, bold)));
          judged.lightInTurn(lit);
          await judged.wait(200);
          await judged.say(['theansweris', ...answerOf(page)]);
          await judged.wait(300);
        },
        () => {},
      ],
      mark: (_misses, isRight) => this.answerQuestion(index, isRight),
    });
    pauseOnly(step);
  }

  private createTexts({ str, position, needSingle, ...page }: Page): Texts {
    const style = { ...PLAIN, ...page.style, font: Constant.DEFAULT_FONT };
    const texts = str.map(
      (text, i) => new MultiTextCreate(this, undefined, text, position[i], style, needSingle),
    );
    const blocks = texts.map(({ wordTextArr }) =>
      wordTextArr.filter(({ fontWeight }) => fontWeight === 'bold'),
    );
    return {
      blocks,
      right: findWord(blocks, page['correct-word']),
      destroy: () => texts.forEach((text) => text.destroy()),
    };
  }

  private lightBoldWord(words: WordPiece[]) {
    return [otherLook(words, { fill: this.data.highLightFill ?? HIGHLIGHT }), LIT_MS];
  }

  /** A box over the page says what a dictionary knows of the word. Done when the child has closed it. */
  private async showTip(step: Step, { sample, ...page }: Page) {
    const { str, color, pic } = sample;
    if (!str.length) return;
    const veil = this.add.graphics().beginFill(0, 0.7).drawRect(0, 0, this.width, this.height);
    step.own(veil);
    const box = step.sprite(400, 300, pic ? 'tipPicBorder' : 'tipPic', { anchor: 0.5 });
    box.inputEnabled = true; // no press goes through it to a word
    step.sprite(100, 430, 'leftBottom');
    const picture = pic && step.sprite(550, 350, pic, { anchor: 0.5 });
    const close = step.sprite(630, 120, 'close', { anchor: 0.5 });
    const entries = str.slice(0, tipPlaces.length).map(({ word, sound }, i) => {
      const { x, y, fontSize, fill } = tipPlaces[i];
      const style = { fontSize, fontWeight: 'bold', fill: (i && color) || fill, font: Constant.DEFAULT_FONT };
      return { sprite: fit(step.own(this.add.text(x, y, word, style)), RIGHT_EDGE - x), sound };
    });
    const hear = ({ sprite, sound }: Told, press: Step, fill = HIGHLIGHT) =>
      press.say(sound, { lit: [otherLook(sprite, { fill })] });

    const pressed = await step.first<Told | undefined>(
      async (telling) => {
        if (str[0].word !== page['correct-word']) await telling.say('thiscomesfrom');
        if (entries.length > 1) {
          for (const { sound } of entries) await telling.say(sound);
          return undefined;
        }
        await telling.say('find');
        await hear(
          { ...entries[0], sound: sample['word-wavs']?.[0] ?? entries[0].sound },
          telling,
          '#FF0000',
        );
        const shine = { miravoFilters: [this.FiltersObject.shinyFilter] };
        if (picture) await telling.say('word1', { lit: [otherLook(picture, shine)] });
        return undefined;
      },
      (listening) => listening.pressed(entries),
    );
    if (pressed) void step.run((press) => hear(pressed, press));
    step.whenPressed(entries, (entry, press) => hear(entry, press));
    await step.first<unknown>(
      (closing) =>
        closing.pressed([close], {
          on: 'release',
          held: (_, press) => press.light(otherLook(close, 'redClose')),
        }),
      async (waiting) => {
        if (!pressed) {
          await waiting.wait(CLOSE_AFTER);
          const lit = [new TextureFlasher(this, close, ['close', 'redClose'], { duration: 500 })];
          await prompt(waiting, { say: 'clickthextoclosethebox', lit });
        }
        return new Promise(() => {});
      },
    );
  }
}

/** All pieces that show a word, wherever it stands. Marks may have split it. */
function findWord(blocks: WordPiece[][], word: string): WordPiece[] {
  const find = (phrase: string) => blocks.flatMap((words) => phrasesIn(words, phrase).flat());
  const found = find(word);
  return found.length ? found : find(lettersOf(word));
}

const lettersOf = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '');
const boldLetters = (text: string) => lettersOf((text.match(/\S*\*\S*/g) ?? []).join(''));

/** What is said of the right word after a miss. */
function answerOf({ sample: { str }, ...page }: Page): string[] {
  const [first] = str;
  return first?.word === page['correct-word'] ? [first.sound].flat() : [page['correct-word-audio']];
}

/** A lesson may be its list of pages alone. */
const asLesson = (lesson: Lesson | Page[]): Lesson => (Array.isArray(lesson) ? { pages: lesson } : lesson);
