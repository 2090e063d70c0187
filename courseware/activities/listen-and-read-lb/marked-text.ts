import type { DisplayObject, Point } from '#stage';
import { type Step, write } from '#flow';
import type { WordPiece, WordStyle } from '#framework/plugins/MultiTextCreate';

/** Its width, which a line under the word leaves out. */
const BLANK = 7;

export interface MarkedWord {
  piece: WordPiece;
  /** Stood in braces: "{sweet}". */
  isAdjective: boolean;
  /** A mark that stood apart in the lesson, as in "ran ,": it has a time of its own. */
  isApart: boolean;
}

/** Writes a text of a lesson. Marks that stand apart join their word; each piece keeps its number. */
export function writeMarked(step: Step, text: string, place: Point, style: WordStyle): MarkedWord[] {
  const lettersBefore = (index: number) => text.slice(0, index).replace(/[\s{}]/g, '').length;
  const placesOf = (sign: RegExp) =>
    new Set([...text.matchAll(sign)].map(({ index }) => lettersBefore(index)));
  const adjectives = placesOf(/\{/g);
  const apart = placesOf(/ [.,!](?=\s|$)/g);
  const printed = text.replace(/ (?=[.,!](\s|$))|[{}]/g, '');
  let letters = 0;
  return write(step, printed, place, style).words.map((piece) => {
    const at = letters;
    letters += piece.text.replace(/\s/g, '').length;
    return { piece, isAdjective: adjectives.has(at), isApart: apart.has(at) };
  });
}

export function underline(
  step: Step,
  words: readonly MarkedWord[],
  numbers: readonly number[],
  into?: DisplayObject,
): void {
  for (const number of numbers) {
    const piece = words[number]?.piece;
    if (!piece) continue;
    const width = piece.width - (piece.text.endsWith(' ') ? BLANK : 0);
    const line = step.own(step.game.add.graphics(0, 0, into)).beginFill(0);
    line.drawRect(piece.x, piece.y + piece.height / 2 + 10, width, 1);
  }
}
