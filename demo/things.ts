import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { ownDrawings } from './ownDrawings';
import { otherWords, things as thingNames, writtenWords } from './thingNames';

const { resolve } = createRequire(import.meta.url);
const read = (file: string) => JSON.parse(readFileSync(resolve(file), 'utf8'));

/** The rest are symbols and flags. */
const THINGS = ['Animals & Nature', 'Food & Drink', 'Objects', 'Travel & Places', 'Activities'];
const PEOPLE = ['People & Body', 'Smileys & Emotion'];

/** Pictures of words that are no things. */
const lone = new Map(
  Object.entries(otherWords).flatMap(([picture, words]) => words.split(' ').map((word) => [word, picture])),
);

let drawings: Record<string, { body: string }>;
let names: Map<string, string> | undefined;
/** Those that are more than keywords. */
let ownNames: Set<string>;

/** A picture by its own name, such as 'girl-medium-light', on a field of 32 × 32. */
export function drawing(picture: string): string {
  names ??= index();
  return drawings[picture]?.body ?? thing([picture]) ?? '';
}

/** Drawing of a thing on a field of 32 × 32, found by its name or by what people call it. */
export function thing(words: string[]): string | undefined {
  names ??= index();
  const name = words
    .join(' ')
    .toLowerCase()
    .replace(/[^a-z\d]+/g, ' ')
    .trim();
  const found = names.get(name) ?? names.get(singular(name));
  return found && drawings[found].body;
}

/** The same for a word of a sentence: it has to be the thing's own name, not one that it makes people think of. */
export function namedThing(word: string): string | undefined {
  names ??= index();
  return [word, singular(word)].some((name) => ownNames.has(name)) ? thing([word]) : undefined;
}

/** Drawing of a word that stands alone and is no thing: 'sunny', 'old', 'hug'. */
export function loneWord(word: string): string | undefined {
  names ??= index();
  const found = lone.get(word.toLowerCase());
  return found && drawings[found].body;
}

function index() {
  const source = '@iconify-json/fluent-emoji-flat';
  drawings = read(`${source}/icons.json`).icons;
  for (const [name, body] of Object.entries(ownDrawings)) drawings[name] = { body };
  const characters: Record<string, string> = read(`${source}/chars.json`);
  const { categories }: { categories: Record<string, string[]> } = read(`${source}/metadata.json`);
  const keywords: Record<string, string[]> = read('emojilib');

  const found = new Map(Object.keys(ownDrawings).map((name) => [name.replaceAll('-', ' '), name]));
  const add = (name: string, picture: string) => {
    if (!found.has(name) && drawings[picture]) found.set(name, picture);
  };
  for (const [picture, names] of Object.entries(thingNames))
    for (const name of names.split(' ')) add(name, picture);
  const things = THINGS.flatMap((category) => categories[category]);
  for (const picture of [...things, ...PEOPLE.flatMap((category) => categories[category])])
    add(picture.replaceAll('-', ' '), picture);
  for (const picture of things) if (picture.split('-').length === 2) add(picture.split('-')[1], picture);

  ownNames = new Set(found.keys());
  // The first keywords of a picture say what it is, the later ones what it makes people think of.
  const isThing = new Set(things);
  for (const [character, [, ...words]] of Object.entries(keywords)) {
    const code = [...character].map((sign) => sign.codePointAt(0)?.toString(16)).filter((c) => c !== 'fe0f');
    const picture = characters[code.join('-')];
    if (isThing.has(picture)) for (const word of words.slice(0, 2)) add(word.replaceAll('_', ' '), picture);
  }
  for (const word of [...lone.keys(), ...writtenWords]) found.delete(word);
  return found;
}

const singular = (name: string) =>
  name
    .replace(/ies$/, 'y')
    .replace(/(s|x|sh|ch)es$/, '$1')
    .replace(/([^s])s$/, '$1');
