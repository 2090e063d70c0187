/*
 * Reads the name of a picture as a short description: which part of the screen it is, its state,
 * its colour and the words left over. Two tables map words to roles and states. readLook takes
 * words away in a fixed order, first states, then the role, then the colour, and each step relies
 * on what the earlier ones left. Names that are whole sentences take a stricter path, so that
 * their text stays intact.
 */
import { colourOf, type Colour } from './colours';
import { wordsOf } from './words';

/** What the name of a picture says about it. */
export interface Look {
  /** The part of the screen that it is; without one it shows a thing. */
  role?:
    | 'scene'
    | 'button'
    | 'point'
    | 'line'
    | 'panel'
    | 'frame'
    | 'card'
    | 'cover'
    | 'sticker'
    | 'bookTab'
    | 'barChart'
    | 'cardMonster'
    | 'questionBoard'
    | 'bookShelf'
    | 'kitchen'
    | 'toyRoom'
    | 'carrier'
    | 'key'
    | 'car'
    | 'crate'
    | 'hall'
    | 'wallpaper'
    | 'circlePart'
    | 'wide'
    | 'showman'
    | 'soundMachine'
    | 'newsroom'
    | 'newsSite'
    | 'timeMachine'
    | 'venn'
    | 'tableTop'
    | 'tableLeg'
    | 'lettering'
    | 'mapBox'
    | 'storyCard'
    | 'inkStamp'
    | 'choice'
    | 'island'
    | 'karaoke'
    | 'comic'
    | 'stall'
    | 'court'
    | 'treasure'
    | 'airDrop'
    | 'clayMachine'
    | 'strokes'
    | 'wordScene'
    | 'player'
    | 'goal'
    | 'lanes'
    | 'saucer'
    | 'pond'
    | 'wordMachine'
    | 'jigsaw'
    | 'planks'
    | 'hatch'
    | 'walls'
    | 'maze'
    | 'glyph'
    | 'paint'
    | 'nothing';
  state?: 'lit' | 'gray' | 'pressed';
  colour?: Colour;
  /** The words that are left: a thing, a sign or a text. */
  words: string[];
  /** The same with the colour: some things have a picture in it. */
  coloured: string[];
}

/**
 * Turns rows of a value and its words into a map from word to value. A word listed twice would get
 * the value of the later row.
 */
const table = <T>(rows: [T, string][]) =>
  new Map(rows.flatMap(([value, words]) => words.split(' ').map((word) => [word, value])));

/**
 * Words are matched exactly, and several may lead to one role. The word needn't equal the role:
 * 'pitch' gives 'lanes'.
 */
const roles = table<Look['role']>([
  ['scene', 'bg background backdrop'],
  ['button', 'btn bnt button arrow mark icon'],
  ['point', 'point dot'],
  ['line', 'line bar'],
  ['panel', 'panel board box bubble slot dialog window label'],
  ['frame', 'frame border'],
  ['card', 'card tile'],
  ['cover', 'cover poster banner'],
  ['sticker', 'sticker'],
  ['bookTab', 'booktab'],
  ['barChart', 'barchart'],
  ['cardMonster', 'cardmonster'],
  ['questionBoard', 'questionboard'],
  ['bookShelf', 'textshelf'],
  ['kitchen', 'kitchenstory'],
  ['toyRoom', 'toyroom'],
  ['carrier', 'carrier'],
  ['key', 'keycap'],
  ['car', 'coolcar'],
  ['crate', 'crate'],
  ['hall', 'conveyor'],
  ['wallpaper', 'wallpaper'],
  ['circlePart', 'circlepart'],
  ['wide', 'squeezed'],
  ['showman', 'showman'],
  ['soundMachine', 'soundmachine'],
  ['newsroom', 'newsroom'],
  ['newsSite', 'newssite'],
  ['timeMachine', 'timemachine'],
  ['venn', 'venn'],
  ['tableTop', 'tabletop'],
  ['tableLeg', 'tableleg'],
  ['lettering', 'lettering'],
  ['mapBox', 'mapbox'],
  ['storyCard', 'storycard'],
  ['inkStamp', 'inkstamp'],
  ['choice', 'choice'],
  ['island', 'bottleisland'],
  ['karaoke', 'karaoke'],
  ['comic', 'comic'],
  ['stall', 'fairstall'],
  ['court', 'basketballcourt'],
  ['treasure', 'treasuregate'],
  ['airDrop', 'airdrop'],
  ['clayMachine', 'claymachine'],
  ['strokes', 'traceletter'],
  ['wordScene', 'wordscene'],
  ['player', 'footballer'],
  ['goal', 'soccergoal'],
  ['lanes', 'pitch'],
  ['saucer', 'saucer'],
  ['pond', 'pondscene'],
  ['wordMachine', 'wordmachine'],
  ['jigsaw', 'jigsaw'],
  ['planks', 'woodenword'],
  ['hatch', 'hatch'],
  ['walls', 'mazewalls'],
  ['maze', 'mazegarden'],
  ['glyph', 'glyph'],
  ['nothing', 'transparent blank empty'],
]);
/**
 * The words of the last row say nothing about the state but are still known, so they are dropped
 * from the name.
 */
const states = table<Look['state']>([
  ['lit', 'hi high light highlight lit flasher flash hover active selected'],
  ['gray', 'dim disable disabled gray grey'],
  ['pressed', 'down press pressed depressed'],
  [undefined, 'normal default img image pic'],
]);

/** Reads a name. Of a sentence only the last word can be a role: "The box is red. card" shows the sentence. */
export function readLook(name: string): Look {
  let words = wordsOf(name);
  const look: Look = { words, coloured: words };
  // Both tests are needed: a name with a space but at most three words, such as "farm bg", is
  // still read word by word.
  const isSentence = name.includes(' ') && words.length > 3;
  if (!isSentence)
    words = words.filter((word, i) => {
      // The first word normally stays, as it is the thing itself. Lit and the gray words are the
      // exception in a longer name: 'graySubmitBtn' becomes a gray button with "submit".
      const isStateOnly = words.length > 1 && (word === 'lit' || states.get(word) === 'gray');
      const isThing = i === 0 && !isStateOnly;
      // Beside an arrow, "down" is a direction and not a pressed state.
      const isSign = word === 'down' && words.includes('arrow');
      if (isThing || isSign) return true;
      // The first state found stays. A neutral word such as "normal" gives undefined and so
      // doesn't block a later one.
      look.state ??= states.get(word);
      // Bare numbers go too, unless they come first: 'wordBox2' keeps "word".
      return !states.has(word) && !/^\d+$/.test(word);
    });

  if (words.length === 1 && ['box', 'window'].includes(words[0])) return { ...look, words }; // things as well

  // In a sentence the state can stand just before the last word: "The box is red. lit card".
  const stated = isSentence && words.at(-2);
  if (stated === 'lit' || stated === 'gray') {
    look.state = stated;
    words = words.filter((_, i) => i !== words.length - 2);
  }
  // Outside a sentence the last role word counts, so an earlier one stays as a word: a card button
  // is a button with "card".
  const role = isSentence ? words.at(-1) : words.findLast((word) => roles.has(word));
  if (role && roles.has(role)) {
    look.role = roles.get(role);
    // In a sentence the same word may occur in the text, so there just the last one is removed.
    words = words.filter((word, i) => word !== role || (isSentence && i < words.length - 1));
  }

  // A tick on a mark, an arrow on a button.
  if (role === 'mark') words = words.map((word) => (word === 'right' ? 'correct' : word));

  const colour = isSentence ? undefined : words.find((word) => colourOf(word));
  // A lone "orange" without a role is the fruit; a lone "red" goes on and becomes paint.
  if (colour && (look.role || words.length > 1 || colour !== 'orange')) {
    look.colour = colourOf(colour);
    // Kept before the colour is taken out, but already without role and state.
    look.coloured = words;
    words = words.filter((word) => word !== colour);
    if (!words.length) look.role ??= 'paint';
  }
  return { ...look, words };
}
