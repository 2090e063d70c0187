import { brightColour, colourOf, css } from './colours';
import { lettering, type Area } from './lettering';
import { scene } from './scenes';
import { drawing, namedThing } from './things';
import { pick, wordsOf } from './words';

/** A film is a row of shots; in each, some parts stand or move before a ground. */
export interface FilmOrder {
  width: number;
  height: number;
  shots: Shot[];
}

export interface Shot {
  ground: string;
  parts: Part[];
  /** How many pictures it lasts, 25 a second. */
  pictures: number;
}

interface Part {
  drawing: string;
  x: number;
  y: number;
  /** How far it goes to the right during the shot (to the left: below 0), and how high it hops. */
  dx?: number;
  hop?: number;
}

interface Phrase {
  text: string;
  /** One of `SPEAKERS`. */
  speaker: number;
}

interface Film {
  width: number;
  height: number;
  /** Where it plays, on a field of 800 × 600. */
  place: string;
}

const RATE = 25;
const LONGEST = 34; // letters in a balloon
const INK = '#26395a';
const SPEAKERS = [
  { name: 'girl-medium-light', x: 40, tail: 'M190 330L150 410L270 330z' },
  { name: 'boy-medium', x: 590, tail: 'M610 330L650 410L530 330z' },
];

/** Two children say what the film tells, in time with its sound track. A name alone shows the thing that it names. */
export function filmOf(name: string, seconds: number, width: number, height: number): FilmOrder {
  if (/^mouth \w/.test(name)) return mouthOf(name.split(' ').slice(-1)[0], seconds, width, height);
  const phrases = phrasesOf(name);
  const length = phrases.reduce((sum, phrase) => sum + weight(phrase), 0);
  const isSpoken = phrases.length > 1 || name.includes(' ');
  const film = { width, height, place: ground(name) };
  const shots = phrases.map((phrase): Shot => {
    const pictures = Math.max(5, Math.round((RATE * seconds * weight(phrase)) / length));
    return isSpoken ? talk(film, phrase, pictures) : crossing(film, phrase, Math.max(pictures, 3 * RATE));
  });
  return { width, height, shots };
}

/** A mouth that fills the picture and makes a sound; what it sounds like stands in it. */
function mouthOf(sounds: string, seconds: number, width: number, height: number): FilmOrder {
  const skin = '<rect width="800" height="600" fill="#fff3e6"/>';
  const open = `<ellipse cx="400" cy="300" rx="290" ry="200" fill="#8a2b3c" stroke="#e2473c" stroke-width="34"/>`;
  const [found] = picturesOf(sounds);
  const shown = found
    ? figure(found, { x: 290, y: 190, width: 220, height: 220 })
    : lettering(sounds, { x: 250, y: 180, width: 300, height: 230 }, '#fff');
  const half = `<ellipse cx="400" cy="300" rx="270" ry="110" fill="#8a2b3c" stroke="#e2473c" stroke-width="34"/>`;
  const turns = Math.ceil((Math.max(seconds, 1.6) * RATE) / 12);
  const shots = Array.from({ length: turns }, () => [
    { ground: sized(width, height, `${skin}${open}${shown}`), parts: [], pictures: 8 },
    { ground: sized(width, height, `${skin}${half}`), parts: [], pictures: 4 },
  ]).flat();
  return { width, height, shots };
}

/** A pause counts like eight letters. */
const weight = ({ text }: Phrase) => text.length + 8;

/** Sentences go from one child to the other; long ones are shown in pieces, letters one by one. */
function phrasesOf(name: string): Phrase[] {
  const sentences = wordsOf(name)
    .join(' ')
    .split(/(?<=[.!?:])\s+/);
  const phrases = sentences.flatMap((sentence, i) => {
    const isShort = sentence.length <= LONGEST && !/\b\w, \w\b/.test(sentence);
    const pieces = isShort ? [sentence] : sentence.split(/(?<=,)\s+/).flatMap(halved);
    return pieces.map((text) => ({ text: text.replace(/,$/, ''), speaker: i % SPEAKERS.length }));
  });
  return phrases.filter(({ text }) => text);
}

function halved(text: string): string[] {
  if (text.length <= LONGEST) return [text];
  const middle = text.indexOf(' ', text.length / 2 - 4);
  return middle < 0 ? [text] : [text.slice(0, middle), text.slice(middle + 1)];
}

const sized = (width: number, height: number, drawn: string, field = '0 0 800 600') =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${field}">${drawn}</svg>`;
const figure = (drawn: string, { x, y, width, height }: Area) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="0 0 32 32">${drawn}</svg>`;
const head = ({ name, x }: (typeof SPEAKERS)[number]) =>
  figure(drawing(name), { x, y: 410, width: 170, height: 170 });
const ground = (name: string) =>
  scene(
    wordsOf(name)
      .flatMap((word) => word.split(/\W+/))
      .map((word) => word.toLowerCase()),
  );

function talk({ width, height, place }: Film, phrase: Phrase, pictures: number): Shot {
  const scale = width / 800;
  const listener = SPEAKERS[1 - phrase.speaker];
  const { name, x } = SPEAKERS[phrase.speaker];
  return {
    ground: sized(width, height, `${place}${balloon(phrase)}${head(listener)}`),
    parts: [
      {
        drawing: sized(170 * scale, 170 * scale, drawing(name), '0 0 32 32'),
        x: x * scale,
        y: 410 * scale,
        hop: 22 * scale,
      },
    ],
    pictures,
  };
}

/** The thing hops through the picture, above its name if that is one word. */
function crossing({ width, height, place }: Film, { text }: Phrase, pictures: number): Shot {
  const scale = width / 800;
  const [found] = picturesOf(text);
  const word = text.includes(' ') ? '' : lettering(text, { x: 200, y: 500, width: 400, height: 80 }, '#fff');
  const size = 220 * scale;
  const part = found && {
    drawing: sized(size, size, found, '0 0 32 32'),
    x: width, // most things look to the left
    y: 240 * scale,
    dx: -width - size,
    hop: 60 * scale,
  };
  return { ground: sized(width, height, `${place}${word}`), parts: part ? [part] : [], pictures };
}

/** What a phrase says, with pictures of what it speaks of. */
function balloon({ text, speaker }: Phrase): string {
  if (!/\w/.test(text)) return ''; // there are no outlines for Chinese
  const found = picturesOf(text);
  const letter = /^(\w)\W*$/.exec(text)?.[1];
  const colour = letter ? css(brightColour(pick(letter.toLowerCase(), 26) * 3), -12) : INK;
  const field = found.length
    ? { x: 125, y: 195, width: 550, height: 125 }
    : { x: 130, y: 50, width: 540, height: 265 };
  const drawn = found.map((picture, i) =>
    figure(picture, { x: 325 + 180 * (i - (found.length - 1) / 2), y: 42, width: 150, height: 150 }),
  );
  return `<g fill="#fff"><rect x="90" y="30" width="620" height="305" rx="44"/><path d="${SPEAKERS[speaker].tail}"/></g>
${drawn.join('')}${lettering(text, field, colour)}`;
}

/** Words that name no thing, though a picture is called so. */
const PLAIN = new Set(
  `the you your her his she they this that these those are was does did can will not with for from out all one two new
  next right left like time way what when who where how why which yes its let lets get got come here there more some any
  big point say says said word words part parts end`.split(/\s+/),
);

/** At most two things that a phrase names, in their order. */
const picturesOf = (text: string): string[] => {
  const words = text.toLowerCase().replace(/'\w+/g, '').split(/\W+/);
  const named = words.filter(
    (word) => word.length > 2 && !PLAIN.has(word) && (word === 'orange' || !colourOf(word)),
  );
  return [...new Set(named.flatMap((word) => namedThing(word) ?? []))].slice(0, 2);
};
