/*
 * Holds the pictures, sounds, positions and crate animations of the word warehouse activity.
 * Several lists are read by index there, so their order carries meaning: the two boxes, the two
 * crate animations and the words of the lesson belong together by position.
 */
import { clip, effect, looks, picture, say } from '#framework/media';
import { praise } from '../praise';

const sound = (text: string) => ({ sound: say(text) });
/**
 * Read by place: 0 is the plain crate, 1 the gray one for a finished word, and 2 the light one
 * that flashes with the plain one.
 */
const crate = (height: number) =>
  ['crate', 'crateGray', 'crateLight', 'crate'].map((name) => picture(name, 300, height));
/** The crate in its place, as its front goes down. */
const opening = (side: string) =>
  looks(
    ['', 'Ajar', 'Half', 'Open'].map((state) => `${side}${state}Crate`),
    800,
    600,
  );
/**
 * Left comes first, as in `box`, because the index of a box also picks its animation.
 */
const json = [opening('left'), opening('right')];

/**
 * The top row has the largest `y`, because the keyboard that uses these places is turned upside
 * down. Keys are 70 apart, so `w` stands at 20 + 70 = 90.
 */
const ROWS = [
  { letters: 'qwertyuiop', x: 20, y: 160 },
  { letters: 'asdfghjkl', x: 50, y: 110 },
  { letters: 'zxcvbnm', x: 110, y: 60 },
];

/**
 * `initX` puts the boxes beyond the sides of the stage, the first on the right and the second on
 * the left, and they slide to `x` and `y` from there. The pictures of `rightMark` are ready, lit
 * and not yet usable, in that order; the question takes them apart by position.
 */
export default {
  beginVideo: { video: clip('New words have come to the warehouse. What is in the boxes? Spell the words!') },
  panel: { image: picture('conveyor', 800, 600) },
  wheel: { image: picture('wheel', 70, 70) },
  wheelRollIn: { sound: effect('roll') },
  wheelRollOut: { sound: effect('roll out') },
  box: [
    { images: crate(480), initX: 990, initY: 240, x: 190, y: 240 },
    { images: crate(340), initX: -878, initY: 310, x: 580, y: 310 },
  ],
  keyboard: { image: picture('boardKeycap', 730, 200) },
  keyBtn: { images: [picture('keycap', 40, 40), picture('keycapLight', 40, 40)] },
  keys: ROWS.flatMap(({ letters, x, y }) => [...letters].map((key, i) => ({ key, x: x + 70 * i, y }))),
  keyBordBg: { image: picture('boardKeycap', 750, 250) },
  boxMove: { sound: effect('whoosh') },
  rightMark: { images: ['checkBtn', 'checkBtnLight', 'checkBtnGray'].map((name) => picture(name, 130, 66)) },
  clickMissWord: sound('Click a box.'),
  blackLine: { image: picture('blackLine', 46, 8) },
  lightLine: { image: picture('orangeLine', 46, 8) },
  spellTheWord: sound('Spell the word'),
  nextLetter: sound('What is the next letter?'),
  rightBell: { sound: effect('right') },
  wrongBell: { sound: effect('wrong') },
  hereisRight: sound('This is the right letter.'),
  rightSpell: { sounds: [say('You spelled it!'), say('Great spelling!')] },
  openBox: { sound: effect('open') },
  json,
  silImage: { image: json },
  playBtn: { images: [picture('playBtn', 90, 90), picture('playBtnLight', 90, 90)] },
  clickPlay: sound('Click the box to see what the word means.'),
  clickWatchAgain: sound('Click it to see the film again,'),
  clickMoveOn: sound('or click the arrow to go on.'),
  optPanel: { image: picture('blueBg', 800, 500) },
  optBg: { images: [picture('whitePanel', 760, 94), picture('yellowPanelLight', 760, 94)] },
  clickRightExplain: sound('What does the word mean? Choose, then click the green button.'),
  greatJob: { sounds: [say('Great job!'), say('Well done!'), say('Excellent!')] },
  notRight: sound("That's not what it means."),
  isRightAnswer: sound('This is the right answer. Click it.'),
  endSound: sound('Now you know two new words!'),
  letsGo: sound("Click the arrow. Let's go!"),
  praise: { image: praise('Two new words!', 560, 240) },
};
