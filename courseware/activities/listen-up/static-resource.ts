/*
 * Holds the pictures and sounds of the quiz that do not depend on the lesson: the parts of the
 * gate, the passing animals, the example and the spoken lines. The quiz and the gate read them by
 * key, but some lists by position, so the order inside those matters. The sample lesson makes its
 * pictures with looksOf() too, in the same sizes as the example.
 */
import { effect, gliding, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
/**
 * Parts of the full stage size can all be placed at 0, 0 and still fit together.
 */
const part = (name: string, width = 800, height = 600) => picture(`${name} treasuregate`, width, height);
const shown = (name: string) => ({ image: part(name) });
/** A thing on the board, plain and lit. */
export const looksOf = (thing: string) => [picture(thing, 270, 180), picture(`${thing} lit`, 270, 180)];

/**
 * Flies from right to left: the path starts at x 810 and ends at -120, both outside the 800 wide
 * stage, so the bird does not appear or vanish in plain sight.
 */
const bird = gliding(
  'parrot',
  110,
  110,
  [
    [810, 90],
    [520, 200],
    [260, 60],
    [-120, 150],
  ],
  50,
);
/**
 * Goes the other way, from -140 to 820.
 */
const monkey = gliding(
  'monkey',
  130,
  130,
  [
    [-140, 40],
    [60, 190],
    [260, 60],
    [450, 190],
    [640, 60],
    [820, 190],
  ],
  50,
);

/**
 * The gate takes `door` as left, then right, and `diamonds` as yellow, then blue. The example
 * needs a picture with isAnswer, and `explainSound` names the duck and the rabbit, so its words
 * and pictures change together.
 */
export default {
  underBg: shown('inside'),
  diamondBoard: shown('treasure'),
  door: { images: [part('left'), part('right')] },
  diamonds: { images: [part('yellow'), part('blue')] },
  titleBrand: shown('title'),
  plantsGround: shown('plants'),
  animalUp: { image: part('dragon', 300, 400) },
  answerBoard: shown('board'),
  findTreasure: {
    image: poster({
      title: 'You found the treasure!',
      line: '',
      things: ['treasure-chest', 'crown', 'party-popper'],
      place: 'violet',
      width: 800,
      height: 600,
    }),
    ...said('You found the treasure!'),
  },
  moveInfo: [
    { image: bird, sound: effect('whoosh') },
    { image: monkey, sound: effect('boing') },
  ],
  json: [bird, monkey],
  exampleQuestion: {
    question: [
      { images: looksOf('cow'), isAnswer: true },
      { images: looksOf('duck') },
      { images: looksOf('rabbit') },
    ],
    explainSound: {
      sound: [
        'Listen: It lives on a farm, and it gives us milk. What is it?',
        'Does a duck give us milk? No, it gives us eggs.',
        'Does a rabbit give us milk? No, it eats our carrots!',
        'But a cow eats grass, and it gives us milk.',
        'So the cow is the right picture.',
      ].map((text) => say(text)),
    },
    tipSound: { sound: [say('Listen to the whole question.'), say('Then click the right picture.')] },
  },
  letsPlay: said("Let's play! Listen up!"),
  beginSounds: {
    sound: [
      say('There is a treasure behind this gate.'),
      say('Each right answer opens the gate a little.'),
      say("Let's do the first question together."),
    ],
  },
  clickHere: said('Click here!'),
  aoshen: said("That's right! Look, the gate moves!"),
  nextQuestion: said('Here is the next question.'),
  answerRight: { sound: [say("That's right!"), say('Great! You listen well.'), say('Yes! Good ears!')] },
  answerWrong: said('No, that is not it. We will come back to this question.'),
  listenAgain: said("That's not it. Listen again!"),
  openDoor: { sound: effect('open') },
  greatFind: said('What a great find!'),
  diamondFlash: said('And the stone turns blue: the treasure is yours!'),
  notFindTreasure: said('The gate is not open yet. Next time you will find the treasure!'),
  praise: { image: praise('Good ears!', 360, 240) },
  letsGo: said("You listened well. Click the arrow. Let's go!"),
};
