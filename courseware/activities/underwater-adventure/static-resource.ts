/*
 * Holds the pictures, sounds and cut-outs of the bubble game, with the numbers that place its
 * bubble makers. The game uses the keys of `soundObj` and `imgObj` as names when it speaks or
 * creates sprites, so renaming a key means changing those calls too.
 */
import { clip, cutout, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * `silArr`, `bubbleMaker` and `bubblePosition` belong together by index: entry 0 is the crab,
 * where it sits and after what delay it starts, and where its bubble appears. The three lists need
 * the same length, which is also the number of bubbles in a letter cycle.
 */
export default {
  video: clip('The treasure chest is full! You did it!'),
  imgObj: {
    bg: picture('underwaterBg', 800, 600),
    box: picture('treasure chest', 130, 80),
    gold: picture('goldBar', 80, 600),
    bubble: picture('bubblePoint', 90, 90),
    praise: praise('Great job!', 420, 200),
  },
  soundObj: {
    gatherLetterToGetTreasure: say('Catch letters and get the treasure.'),
    fillTheTreasureChest: say('Fill the treasure chest!'),
    hurryYouDontHaveMuchTime: say("Hurry! You don't have much time."),
    clickTheBubbleThatShow: say('Click the bubbles that show'),
    click: say('Click'),
    no: effect('wrong'),
    makeBubble: effect('bubble'),
    bubbleExplore: effect('pop'),
    howMuchYouGet: say('Look how much gold you got!'),
    tryNextTime: say('Next time you will get even more.'),
    letsGoOrPlayAgain: say('Click the round arrow to play again,'),
    letsGo: say("or click the other arrow. Let's go!"),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  silArr: ['crab', 'lobster', 'octopus', 'fish', 'whale'].map((name) =>
    cutout(name, name === 'lobster' ? 80 : 110, name === 'lobster' ? 80 : 110),
  ),
  bub: cutout('bubbles', 160, 160, 8),
  /** Fractions of the canvas, and milliseconds. */
  bubbleMaker: [
    { x: 0.423, y: 0.458, delay: 50 },
    { x: 0.01, y: 0.44, delay: 1000 },
    { x: 0.551, y: 0.46, delay: 750 },
    { x: 0.247, y: 0.707, delay: 250 },
    { x: 0, y: 0.55, delay: 500 },
  ],
  bubblePosition: [
    { x: 0.5, y: 0.478 },
    { x: 0.1, y: 0.46 },
    { x: 0.651, y: 0.48 },
    { x: 0.39, y: 0.727 },
    { x: 0.23, y: 0.61 },
  ],
};
