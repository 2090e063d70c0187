import type { Point, Sprite, Text } from '#stage';
import {
  fit,
  type ImageEntry,
  otherLook,
  PageStrip,
  phrasesIn,
  type Prompt,
  type Sounds,
  type Step,
  type StripLook,
  type StripPage,
  wordCard,
  write,
} from '#flow';
import type { WordPiece, WordStyle } from '#framework/plugins/MultiTextCreate';
import { isReadAloud } from '#framework/util/TextUtil';
import { pageImages } from './looks';

/** What a keyword of a story means, on a card. */
export interface Keyword {
  keyWord: string;
  bg: ImageEntry;
  /** Of all lines but the word itself. */
  color?: string;
  extendImg?: { image?: string; position: Point };
  data: Record<string, { text?: string; position: Point; sound?: string | string[] }>;
}

export interface Cover {
  bgImage: ImageEntry;
  list: Record<string, { image: ImageEntry; qPosition: Point }>;
}

export interface PrintedPage {
  bgImage: ImageEntry;
  blocks: readonly { letter: string; position: Point }[];
  boldWord?: readonly Keyword[];
  style: WordStyle;
  underline?: readonly number[];
}

export interface ThumbnailPage extends StripPage {
  /** All that stands on it. */
  text: readonly WordPiece[];
  boldWord: readonly Keyword[];
}

const LIT = '#FC6D19';
const BLACK = ['letterObj', 'others'];
/** The close button of a card stays on the screen, however small its picture is. */
const MOST_LEFT = 200;

export const boldOf = <T extends Text>(words: readonly T[]): T[] =>
  words.filter(({ fontWeight }) => fontWeight === 'bold');

/** Lines under the words with these numbers; the blank behind a word has none. */
export function drawUnderlines(step: Step, words: readonly Text[], numbers: readonly number[] = []): void {
  for (const number of numbers) {
    const word = words[number];
    const next = words[number + 1];
    if (!word) continue;
    const isWhole = numbers.includes(number + 1) || (next && !isReadAloud(next));
    const line = step.game.add.graphics(word.x, word.y + word.height / 2 + 10, word.parent ?? undefined);
    step
      .own(line)
      .beginFill()
      .drawRect(0, 0, word.width - (isWhole ? 0 : 8), 1);
  }
}

/** The ground of a question, with room for the strip above it. */
export function drawGround(step: Step, colour: number): void {
  const { add, width, height } = step.game;
  step.own(add.graphics()).beginFill(colour).drawRect(0, 0, width, height);
  step.sprite(0, 150, pageImages.whiteBluclineBg);
}

/** The cover and the pages of a story, small, above the question. */
export function createStrip(
  step: Step,
  cover: Cover,
  pages: readonly PrintedPage[],
  {
    titleScale = 1,
    ...look
  }: Partial<StripLook> & { titleScale?: number; arrowsAt: readonly [Point, Point] },
): PageStrip<ThumbnailPage> {
  const { game } = step;
  const front = step.sprite(0, 0, cover.bgImage);
  for (const { image, qPosition } of Object.values(cover.list)) {
    const title: Sprite = front.addChild(game.createSprite(qPosition.x, qPosition.y, image));
    title.position.set(
      title.x + (title.width * (1 - titleScale)) / 2,
      title.y + (title.height * (1 - titleScale)) / 2,
    );
    title.scale.set(titleScale);
  }
  const inside = pages.map(({ bgImage, blocks, boldWord = [], style, underline }, i): ThumbnailPage => {
    const sprite = step.sprite(0, 0, bgImage);
    const text = blocks.flatMap(({ letter, position }) => write(step, letter, position, style, sprite).words);
    drawUnderlines(step, text, underline);
    const number = game.add.text(400, 720, `${i + 1}`, { fontSize: 100, fontWeight: 'bold' }, sprite);
    number.anchor.set(0.5);
    return { sprite, text, words: boldOf(text), boldWord };
  });
  const { leftWhiteArrow, leftYellowArrow, rightWhiteArrow, rightYellowArrow } = pageImages;
  const [left, right] = look.arrowsAt;
  return new PageStrip<ThumbnailPage>(step, [{ sprite: front, text: [], boldWord: [] }, ...inside], {
    arrows: [
      step.sprite(left.x, left.y, leftWhiteArrow, { anchor: 0.5 }),
      step.sprite(right.x, right.y, rightWhiteArrow, { anchor: 0.5 }),
    ],
    held: [leftYellowArrow, rightYellowArrow],
    cross: [pageImages.blueEmptyCross, pageImages.orignEmptyCross],
    ...look,
  });
}

export interface FoundKeyword {
  entry: Keyword;
  /** The word is one of several ones. */
  isPart: boolean;
}

/** The entry to which a word on a page belongs. */
export function keywordOf(
  entries: readonly Keyword[],
  word: Text,
  page: readonly Text[],
): FoundKeyword | undefined {
  const text = word.text.trim().toLowerCase();
  const entry =
    entries.find(({ keyWord }) => phrasesIn(page, keyWord).some((phrase) => phrase.includes(word))) ??
    entries.find(({ keyWord }) => keyWord.toLowerCase().includes(text));
  return entry && { entry, isPart: entry.keyWord.toLowerCase() !== text };
}

export interface Card {
  /** How dark the page behind it is. */
  shade?: number;
  fontSize?: number;
  before?: Sounds;
  /** Tells of the close button. */
  say?: Sounds;
  told?: Prompt['told'];
  remind?: Prompt['remind'];
}

/** Explains a keyword until the child closes the card. `step` is that of the press on the word. */
export function openCard(step: Step, { bg, extendImg, color, data }: Keyword, how: Card): Promise<void> {
  const { game } = step;
  const { shade = 0.4, fontSize = 24, before, say, told = 'onRequest', remind } = how;
  const layer = step.own(game.add.group());
  const cover = game.add.graphics(0, 0, layer).beginFill(0, shade).drawRect(0, 0, game.width, game.height);
  cover.inputEnabled = true;
  const card = layer.add(game.createSprite(0, 0, bg));
  card.position.set(Math.min(MOST_LEFT, (game.width - card.width) / 2), (game.height - card.height) / 2);
  card.addChild(game.createSprite(45, 365, pageImages.cardPicture)).scale.set(0.8);
  if (extendImg?.image)
    card.addChild(game.createSprite(extendImg.position.x, extendImg.position.y, extendImg.image));
  const lines = Object.entries(data).flatMap(([name, { text, position, sound }]) => {
    if (!text) return [];
    const fill = BLACK.includes(name) ? 'black' : color;
    const line = game.add.text(position.x, position.y, text, { fontSize, fontWeight: 'bold', fill }, card);
    return { text: fit(line, card.width - position.x - 20), sound };
  });
  const close = card.addChild(game.createSprite(535, 25, pageImages.closeBtn));
  close.scale.set(0.7);
  const lit = [otherLook(close, pageImages.closeBtnCur)];
  return wordCard(step, { lines, lit: LIT, before, close, prompt: { say, told, lit, remind } });
}
