/*
 * Keeps the styles, positions and card texts for the pages of the book, with the helpers that put
 * them on the stage. `showNote` draws a card and passes each of its entries through `print`, which
 * places the text on the card and ties it to the step. Positions in `notes` and `targets`
 * therefore count from the corner of a card, those in `places` from the corner of the stage.
 */
import type { Point, Sprite, TextStyle } from '#stage';
import { fit, type ImageEntry, type Step } from '#flow';
import table from './static-resource';

export interface TextEntry extends Point {
  text: string;
  style?: TextStyle;
  /** Which part of it stands at `x`: 0 is its left end. */
  anchor?: number;
  /** A box in which the style aligns it. */
  boundX?: number;
  boundY?: number;
  /**
   * The box is used only when there is a width and a `boundX`; otherwise the text stands at `x`
   * and `y`.
   */
  width?: number;
  height?: number;
}

/**
 * Centres the lines against each other and the whole text within its box. The last two have no
 * effect until `print` sets bounds.
 */
const CENTRED = { align: 'center', boundsAlignH: 'center', boundsAlignV: 'middle' } as const;

/** A heading and what there is to know, on a card. */
const note = (heading: [text: string, x: number, y: number], ...lines: [text: string, y: number][]) => [
  { text: heading[0], x: heading[1], y: heading[2], style: { font: 'bold 25px Century Gothic' } },
  ...lines.map(([text, y]) => ({ text, x: heading[1], y, style: { font: 'bold 20px Century Gothic' } })),
];

/**
 * Styles that wrap without a `wordWrapWidth` here, `sideBar` and `dropped`, get it from the page,
 * which knows the width of the box.
 */
export const styles = {
  title: { font: 'bold 23px Century Gothic' },
  heading: { font: 'bold 20px Century Gothic' },
  body: { font: '18px Century Gothic', lineHeight: 24 },
  caption: { font: 'normal 12px Century Gothic', ...CENTRED },
  sideBar: { font: '16px Century Gothic', ...CENTRED, wordWrap: true },
  dropped: { font: 'normal 17px Century Gothic', ...CENTRED, wordWrap: true, fontWeight: 'bold' },
  section: { font: 'bold 18px Century Gothic' },
  index: { font: '20px Century Gothic' },
  glossary: { font: '20px Century Gothic', fill: '#FF9100' },
  pageTitle: { font: 'bold 25px Century Gothic' },
  bookTitle: { font: 'italic bold 30px Century Gothic', ...CENTRED, wordWrap: true, wordWrapWidth: 327 },
  subTitle: { font: 'bold 22px Century Gothic' },
};

/**
 * What a pair means depends on its use: `showTab` takes it as the centre of the tab, `showNote` as
 * the upper left corner of the card.
 */
export const places = {
  book: { x: 324, y: 340 },
  bookFrame: { x: 317, y: 341 },
  contentsRight: { x: 777, y: 16 },
  contentsLeft: { x: -2, y: 12 },
  glossaryRight: { x: 786, y: 364 },
  glossaryLeft: { x: -5, y: 309 },
  indexRight: { x: 786, y: 476 },
  leftNote: { x: 30, y: 210 },
  rightNote: { x: 400, y: 200 },
  titleNote: { x: 20, y: 111 },
  headingsNote: { x: 393, y: 111 },
  arrow: { x: 95, y: 62 },
};

/** Where title and headings are dropped, on their card. */
export const targets = {
  title: { x: 45, y: 249, width: 288, height: 48 },
  headings: { x: 89, y: 352, width: 198, height: 48 },
};

/**
 * The lines of a note share the x of their heading, but each y is set by hand. A text with line
 * breaks needs more room before the next: the two lines at 67 are followed by one at 149. Labels
 * belong to `targets` as well: `Title` at 215 stands above the target at 249, `Heading` at 322
 * above the one at 352, so they have to be moved together.
 */
export const notes = {
  contents: note(
    ['Table of Contents', 31, 24],
    ['Found at the beginning of the\nbook.', 67],
    ['Lists topics and page numbers.', 149],
    ['Helps you know where to look \nin the book to find answers to \nyour questions.', 196],
  ),
  title: note(
    ['Title', 32, 35],
    ['Tells you what you will read \nabout.', 71],
    ['Helps you think about what you\nalready know and what you will\nlearn.', 140],
  ),
  headings: note(
    ['Headings', 32, 35],
    ['Tells you the topic of each \nsection.', 71],
    ['Use them to know what part of \ntext has an answer of your \nquestion.', 140],
  ),
  boldWords: note(
    ['Bold Words', 31, 34],
    ['Important  words to learn and \nunderstand.', 78],
    ['They are also in the glossary.', 156],
  ),
  pictures: note(
    ['Photos and Charts', 31, 34],
    ['Give important information.', 78],
    ['Captions:text that explains \nwhat you see', 135],
  ),
  sideBar: note(
    ['Sidebar', 31, 34],
    ['Text in the side margin of a \npage.', 78],
    ['Gives you more information \nabout the main topic.', 135],
  ),
  glossary: note(
    ['Glossary', 31, 34],
    ['Usually found in the back of a \nbook.', 71],
    ['All bold words and their \ndefinitions.', 148],
    ['Words are listed in alphabetical \norder.', 230],
  ),
  index: note(
    ['Index', 31, 34],
    ['Found at the back of the book.', 71],
    ['Lists names, important words,\nand subjects in the book in\nalphabetical order.', 138],
    ['Gives you the page number to \nturn to.', 234],
  ),
  /** What the two targets are for. */
  labels: [
    { text: 'Title', x: 174, y: 215, style: { font: 'bold 18px Century Gothic' } },
    { text: 'Heading', x: 157, y: 322, style: { font: 'bold 18px Century Gothic' } },
  ],
};

/** Writes a text on the stage, or on a card. It goes with the step. */
export function print(step: Step, entry: TextEntry, card?: Sprite) {
  const { text, x, y, style, anchor, boundX, boundY = 0, width, height = 0 } = entry;
  // Owned by the step even when it is put on a card, so callers don't have to remove it.
  const printed = step.own(step.game.add.text(x, y, text, style));
  // From here on `x` and `y` count from the card, and the text moves with it.
  card?.addChild(printed);
  // Compared with undefined because 0 is a real value. Only the horizontal anchor changes, so `y`
  // stays the upper edge.
  if (anchor !== undefined) printed.anchor.x = anchor;
  // A `boundX` of 0 is allowed, but a width of 0 means no box. Without a given height the box is 0
  // high.
  if (width && boundX !== undefined) printed.setTextBounds(boundX, boundY, width, height);
  return printed;
}

/** A tab at the right edge of the book. */
export const showTab = (step: Step, { x, y }: Point, look: ImageEntry): Sprite =>
  step.sprite(x, y, look, { anchor: 0.5 });

/** A card that explains a part of the book. */
export function showNote(step: Step, place: Point, entries: readonly TextEntry[], look = table.note): Sprite {
  const card = step.sprite(place.x, place.y, look);
  // Each text may reach from its own x to 12 before the right edge: on a card 360 wide, an entry
  // at 31 has 317. The card must exist first, since its width sets the limit.
  for (const entry of entries) fit(print(step, entry, card), card.width - entry.x - 12);
  // Returned so that callers can add to the card, as the targets for title and headings are.
  return card;
}
