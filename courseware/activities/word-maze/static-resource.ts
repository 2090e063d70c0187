/*
 * Collects the pictures, spoken prompts and effects that the word maze looks up by key. Small
 * helpers wrap them as image or sound entries, and a monster is a list of pictures whose order
 * matters, because the question picks its face by index.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });
/** At rest, with a face for what it doesn't like, with its mouth open. */
const monster = (colour: string) => ({
  images: ['calm', 'sad', 'open'].map((mouth) => picture(`${mouth} ${colour} monster`, 350, 320)),
});

/**
 * Some prompts are fragments that the questions join around a word's own sound: "Now find the
 * word", the word, "and drag it to the monster's mouth." Both plates have one size, 200 by 80, so
 * swapping them doesn't move the edges, and the drag area of a word matches it.
 */
export default {
  firstImage: image('Welcome to Word Maze! bg', 800, 600),
  background: image('darkSkyBg', 800, 600),
  /** Dark enough for white words and for light blue ones. */
  option: image('purpleBtn', 200, 80),
  optionHighLight: image('litPurpleBtn', 200, 80),
  /** The monster floats on it. */
  shadow: image('cloud', 300, 165),
  monsters: ['green', 'blue', 'purple', 'orange', 'pink'].map(monster),
  imgFrame: image('whitePanel', 300, 250),
  textBg: image('blackPanel', 720, 90),
  textBg2: image('blackPanel', 720, 130),
  praise: { image: praise('Great reading!', 450, 270) },
  wordMaze: said('Word maze!'),
  readTheseWord: said('Read these words.'),
  nowFindTheWord: said('Now find the word'),
  dragToMonsterMouth: said("and drag it to the monster's mouth."),
  nowDragTheWrod: said('Now drag the word'),
  findTheWord: said("No, that's another word. The monster wants"),
  chooseThisOne: said('Look, this is the one:'),
  hmmm: said('Hmmm! Yummy!'),
  monsterErrorSound: { sound: effect('wrong') },
  usingTheWordInTheSentence: said("Let's use the words in sentences."),
  dragTheWord: said('Drag the word'),
  intoTheSentence: said('into the sentence.'),
  errorSound: { sound: effect('wrong') },
  rightSound: { sound: effect('right') },
  dudu: { sound: effect('ding') },
  letsGo: said("You know your words! Click the arrow. Let's go!"),
  selectTheWord: said('Select the word'),
  lookAtTheWordPartOnYourMonster: said('Look at the word part on your monster.'),
};
