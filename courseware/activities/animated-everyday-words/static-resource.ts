/*
 * Collects the lesson's spoken lines in a named export, and its panels, praise picture and word
 * places in the default one, so that sounds and layout can be imported apart.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

/** What is said, by its part in the lesson. */
export const sounds = {
  rest: say('Now click another picture.'),
  intro: say("Let's learn some everyday words!"),
  wordBook: say('You learned some new words!'),
  describing: say('Click a picture to hear a word that tells what something is like.'),
  follow: say('Say it with me.'),
  closing2: say('Great!'),
  orLeave: say("Or click the other arrow. Let's go!"),
  middle: say('Now listen.'),
  replay: say('Click the round arrow to play again.'),
  followBool: say('Can you do it, too?'),
  action: say('Click a picture to hear a word for something that we do.'),
  bye: say("That was fun! Click the arrow. Let's go!"),
  closing1: say('You said it!'),
};

/**
 * The places go left to right and then down, two columns 160 apart and two rows 220 apart, so the
 * third entry starts the lower row.
 */
export default {
  imgs: {
    page: picture('whitePanel', 330, 600),
    leftWhite: picture('transparent', 800, 600),
    praise: praise('Super!', 290, 200),
  },
  wordBookPositionArray: [
    { x: 550, y: 175 },
    { x: 710, y: 175 },
    { x: 550, y: 395 },
    { x: 710, y: 395 },
  ],
};
