/*
 * Plays the pages of a book: one that teaches new words, and one that reads an article whose bold
 * words can be looked up. Both draw into a group owned by their step and send their texts through
 * the same layout and reading helpers. The first ends when its words have been opened, the second
 * when the corner is pressed after the reading. A pressed bold word opens a card on a step of its
 * own, and the page waits for that card before it offers the way on.
 */
import type { DisplayObject, Sprite, Text, TextStyle } from '#stage';
import { ask, openAll, otherLook, pauseOnly, readAlong, type Step, wordCard } from '#flow';
import { Constant } from '#framework/core/Constant';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { isReadAloud } from '#framework/util/TextUtil';
import { reading as table } from './static-resource';

interface Written {
  font?: TextStyle;
  /**
   * Without it the lines are `LINE`, 24, apart.
   */
  lineHeight?: number;
  /** Milliseconds of each word. */
  time?: number[];
  sound?: string;
}

/**
 * `type` tells the kinds apart. `drawPage` handles titles and images only; new words and articles
 * are picked out by the page functions, so a new kind stays undrawn until one of them handles it.
 */
export type PageElement =
  | (Written & { type: 'title'; text: string; x: number; y: number; autoPlay?: boolean })
  | (Written & { type: 'article'; text: string[]; position: { x: number; y: number }[] })
  | { type: 'image'; x: number; y: number; image: string }
  | (Written & {
      type: 'newWord';
      text: string;
      x: number;
      y: number;
      explanation: Written & { text: string; x: number; y: number };
    });

export interface BookPage {
  sound?: string;
  page: PageElement[];
}

/**
 * `type` is shown on the card as it is written, but it is also the key to its sound: only noun,
 * verb and adjective in small letters have one.
 */
export interface WordEntry {
  text: string;
  type: string;
  sound: string;
  explanation: { text: string; sound: string };
}

type Article = Extract<PageElement, { type: 'article' }>;
type NewWord = Extract<PageElement, { type: 'newWord' }>;

const LINE = 24;
const BLACK = '#000000';
const COLOURS = [BLACK, '#ff8800'] as const;
/**
 * The default font comes after the spread, so it replaces a `font` set by the lesson, while size,
 * colour and weight are kept.
 */
const styleOf = ({ font }: Written): TextStyle => ({ ...font, font: Constant.DEFAULT_FONT });

function layOut(step: Step, text: string, at: { x: number; y: number }, how: Written, into: DisplayObject) {
  return step.game.util.makeSplitSetence(text, at, how.lineHeight ?? LINE, styleOf(how), into);
}

/**
 * Each word that passes `isReadAloud` becomes a unit of its own; the others are left out. The
 * times are handed on as they stand, so they have to be counted over the words that are read and
 * not over all pieces of the text.
 */
function read(step: Step, words: readonly Text[], { time = [], sound }: Written) {
  const units = words.filter(isReadAloud).map((word) => [word]);
  return readAlong(step, { units, times: time, missing: 400, sound, colours: COLOURS });
}

/** Titles and pictures of a page. Gives the words of its titles. */
function drawPage(step: Step, { page }: BookPage, into: DisplayObject) {
  // Pictures go into the group before the titles, so a title lies above a picture where they
  // overlap.
  for (const element of page)
    if (element.type === 'image') into.addChild(step.game.createSprite(element.x, element.y, element));
  return page.flatMap((element) => {
    if (element.type !== 'title') return [];
    // The element is passed twice because it holds both the place and the style of its text.
    const words = layOut(step, element.text, element, element, into);
    for (const word of words) word.fontWeight = 'bold';
    return [{ element, words }];
  });
}

/** The first page teaches new words. Each is pressed once. */
export async function newWordsPage(step: Step, page: BookPage): Promise<void> {
  const { game } = step;
  const group = step.own(game.add.group());
  const titles = drawPage(step, page, group);
  const words = page.page
    .filter((element): element is NewWord => element.type === 'newWord')
    .map((element) => {
      const sprite = game.add.text(element.x, element.y, element.text, styleOf(element), group);
      const explained = layOut(
        step,
        element.explanation.text,
        element.explanation,
        element.explanation,
        group,
      );
      // The explanations are laid out at once but stay hidden until their word is pressed.
      for (const word of explained) word.visible = false;
      // The colour is taken here, before `show` turns the word black, so the light changes between
      // the word's own colour and black.
      const colours = [sprite.fill, BLACK].map(String);
      return {
        element,
        sprite,
        explained,
        light: new TextColorFlasher(game, sprite, colours, { duration: 300 }),
      };
    });

  pauseOnly(step);
  await step.say(table.youAreGoingToReadTwoArticleBefore);
  for (const title of titles) if (title.element.autoPlay) await read(step, title.words, title.element);
  await step.say(table.hereIsSomeWordYouMightKnow);
  await openAll(step, {
    items: words,
    // The prompt is told by itself until a word has been shown, later only on request. Just the
    // words that are left are lit.
    ask: (left, shown) => ({
      say: table.clickAWordToHearItsDefination,
      told: shown ? 'onRequest' : 'meanwhile',
      lit: left.map(({ light }) => light),
      remind: { times: 15, lit: true },
    }),
    // Black marks the word as done. The word is said first, then its explanation is read, both on
    // `telling` and not on the step of the page.
    show: async ({ element, sprite, explained }, telling) => {
      sprite.fill = BLACK;
      for (const word of explained) word.visible = true;
      await telling.say(element.sound);
      await read(telling, explained, element.explanation);
    },
  });
  await step.say(table.asYouReadClickBothWordToFindOutWhatYouNeed);
}

/** An article is read; its bold words open a card that explains them. */
export async function articlePage(
  step: Step,
  page: BookPage,
  dictionary: Record<string, WordEntry>,
): Promise<void> {
  const { game } = step;
  const group = step.own(game.add.group());
  const titles = drawPage(step, page, group);
  const articles = page.page
    .filter((element): element is Article => element.type === 'article')
    .map((element) => {
      // A text without a position of its own is put at the top left corner.
      const texts = element.text.map((text, i) =>
        layOut(step, text, element.position[i] ?? { x: 0, y: 0 }, element, group),
      );
      // `boldTextArr` belongs to the array that `layOut` gives for a text. It has to be collected
      // from `texts`, since `flat` makes a new array without it.
      return { element, words: texts.flat(), bold: texts.flatMap(({ boldTextArr }) => boldTextArr) };
    });
  // The corner is faint while the page is read and gets its full alpha when it can be pressed.
  const corner = group.addChild(
    game.createSprite(775, 7, table.pageRightTop1, { anchor: [1, 0], alpha: 0.4 }),
  );

  pauseOnly(step);
  // It starts as resolved, so the wait after the reading passes at once if no card was opened.
  let card = Promise.resolve();
  // The key must match the bold word exactly, capitals included. `hasOwn` keeps a word like
  // "constructor" from finding something that every object inherits.
  const entryOf = (word: Text) => (Object.hasOwn(dictionary, word.text) ? dictionary[word.text] : undefined);
  // Bold words without an entry can't be pressed. This filter is also what makes the `!` in the
  // next line hold.
  const explained = articles.flatMap(({ bold }) => bold).filter(entryOf);
  // The assignment stores the promise of the card for the wait below and returns it to
  // `whenPressed` as well.
  step.whenPressed(explained, (word, press) => (card = openDictionary(press, entryOf(word)!)));

  await step.say(page.sound);
  for (const { element, words } of titles) if (element.autoPlay) await read(step, words, element);
  for (const { element, words } of articles) await read(step, words, element);
  await step.until(card); // a card has cut the reading
  corner.alpha = 1;
  const flash = new TextureFlasher(game, corner, [table.pageRightTop1.image, table.pageRightTop2.image], {
    duration: 300,
  });
  await ask(
    step,
    { say: table.clickHereToMoveOn, told: 'onRequest', lit: [flash], remind: { times: 3, lit: true } },
    (asking) =>
      asking.pressed<Sprite>([corner], {
        on: 'release',
        held: (_, press) => press.light(otherLook(corner, table.pageRightTop2)),
      }),
  );
}

/** It covers the page until it is closed. */
function openDictionary(step: Step, { text, type, sound, explanation }: WordEntry): Promise<void> {
  const { game } = step;
  // The veil is made first so that the card lies above it. It takes input itself, so that presses
  // beside the card don't reach the page.
  step.sprite(0, 0, table.veil, { width: 800, height: 600, alpha: 0.4 }).inputEnabled = true;
  step.sprite(400, 300, table.dictionaryBg, { anchor: 0.5 });
  step.sprite(97, 430, table.bottomDot, { alpha: 0.5 }).scale.set(0.8);
  const put = (x: number, y: number, line: string, fill: string) =>
    step.own(
      game.add.text(x, y, line, { font: Constant.DEFAULT_FONT, fontSize: 26, fontWeight: 'bolder', fill }),
    );
  // A type that is not in this map gives `undefined`, so its line is shown without a sound.
  const kinds = new Map(Object.entries({ noun: table.noun, verb: table.verb, adjective: table.adjective }));
  const close = step.sprite(590, 80, table.closeBtn1);
  close.scale.set(0.8);
  return wordCard(step, {
    lines: [
      { text: put(120, 130, text, '#ff8800'), sound },
      { text: put(420, 130, `( ${type} )`, '#2f9d77'), sound: kinds.get(type) },
      { text: put(120, 210, explanation.text, '#2f9d77'), sound: explanation.sound },
    ],
    lit: '#ff9900',
    close,
    prompt: {
      say: table.clickHereWhenYouDone,
      told: 'onRequest',
      lit: [otherLook(close, table.closeBtn2)],
      remind: { times: 3, lit: true },
    },
    on: 'release',
  });
}
