/*
 * Collects the places, pictures and speech of the survivor game. Several lists are read by
 * position, so their order is part of the contract: a shape's pictures are at rest, lit and frame,
 * and the footprints go from unanswered to right at once.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The place is a corner or a middle, depending on the anchor chosen where the picture is put.
 */
const at = (x: number, y: number, name: string, width: number, height: number) => ({
  x,
  y,
  image: picture(name, width, height),
});
const sound = (text: string) => ({ sound: say(text) });

/** Three of them stand at the left; they look alike. */
const shape = (name: string, colour: string) => ({
  images: [picture(name, 142, 100), picture(`${name}Lit`, 142, 100), picture(`${colour}Frame`, 170, 124)],
  click: sound(`Click each ${name} to hear its word.`),
  drag: sound(`Which ${name} says the word on the board? Drag it into the frame.`),
});
/** For odd pages and for even ones. */
const footprints = (colour: string) =>
  ['left', 'right'].map((foot) => picture(`${colour} ${foot} shoeprint`, 104, 41));

/**
 * A word's position is the number it names, beginning with zero, so the score can use a count as
 * the index. The 24 words also limit a lesson to 23 pages; adding one raises that limit.
 */
const NUMBERS = `zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen
  sixteen seventeen eighteen nineteen twenty twenty-one twenty-two twenty-three`;

/**
 * Entries with a place but no picture are for things that come from the lesson: the flags and the
 * written word. The score is spoken by joining "You got", a number, "out of", a number and "words
 * right at once."
 */
export default {
  bg: at(0, 0, 'westernBg', 800, 600),
  spriteStartFrame: at(32, 30, 'orangePanel', 206, 380),
  spriteEndFrame: at(246, 28, 'bluePanel', 510, 382),
  shoesBg: at(34, 417, 'whitePanel', 722, 122),
  nowWord: { x: 499, y: 170 },
  startFlag: { x: 114, y: 486 },
  endFlag: { x: 679, y: 486 },
  people: at(175, 490, 'walker', 74, 74),
  /** Before the answer, after a wrong one and a right one, after a right one at once. */
  shoes: [footprints('silver'), footprints('yellow'), footprints('green')],
  shapes: [shape('coconut', 'orange'), shape('starfish', 'purple')],
  state2Bg: at(0, 0, 'orangeFrame', 800, 600),
  praise: { image: praise('You survived!', 510, 382) },
  canyousurvive: sound('Can you survive on the word island? Read the words and walk all the way!'),
  walk: { sound: effect('click') },
  dudu: { sound: effect('right') },
  duang: { sound: effect('wrong') },
  choose: sound('Drag this one into the frame.'),
  kuajiang: {
    sounds: ['Nice work!', 'Super!', 'Terrific!', 'You are a reader!', 'Great!'].map((text) => say(text)),
  },
  yougot: sound('You got'),
  outof: sound('out of'),
  wordRight: sound('words right at once.'),
  letContinue: sound("Let's go on."),
  answerRes: { sounds: NUMBERS.split(/\s+/).map((number) => say(number)) },
  letsGo: sound("Click the arrow. Let's go!"),
  explore: sound('You made it! Look around: click the animals. Click the arrow when you want to go.'),
};
