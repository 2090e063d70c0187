/*
 * Turns short texts into the pages, titles and dictionary entries of a lesson, with pictures and
 * sounds made from the same words.
 */
import { picture, poster, say } from '#framework/media';

export const scene = (place: string, ...things: string[]) => ({
  image: poster({ title: '', line: '', things, place, width: 800, height: 600 }),
});

/**
 * Speech needs ordinary spelling: "flower .\nIt drinks the {sweet}" becomes "flower. It drinks the
 * sweet".
 */
const spoken = (text: string) => text.replace(/ (?=[.,!])|[{}]/g, '').replaceAll('\n', ' ');

/** Marks stand apart in these texts. `words` open a card; several ones together when blanks are between them. */
export function bookPage(bg: { image: string }, subtitle: string, ...words: string[]) {
  // Marks that stand apart are tokens too, so numbers and times count them: "hive" takes 100 + 45
  // * 4 = 280, "." takes 120. Two blanks in a row would add an empty token and shift all later
  // numbers.
  const tokens = subtitle.split(/\s/);
  return {
    ...bg,
    subtitle,
    x: 48,
    y: 34,
    font: { fontSize: '19pt', fill: '#17304f' },
    wordCanClickIndex: words.map((word) => word.split(' ').map((part) => tokens.indexOf(part))),
    sounds: say(spoken(subtitle)),
    wordTime: tokens.map((token) => (/\w/.test(token) ? 100 + 45 * token.length : 120)),
  };
}

export const entry = (word: string, type: string, explain: string, thing?: string) => ({
  word,
  sound: say(word),
  type,
  typeSound: say(type),
  explain,
  explainSound: say(explain.replaceAll('\n', ' ')),
  image: thing && picture(thing, 210, 210),
});

export const bookTitle = (text: string, width: number, height: number) => ({
  images: [picture(`${text} card`, width, height), picture(`${text} lit card`, width, height)],
  sound: say(text),
});
