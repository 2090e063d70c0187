/*
 * Holds the films, sounds and pictures of the quiz, which it uses by key.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The card backs differ in colour alone and share the size of the letter cards.
 */
const back = (colour: string) => picture(`${colour}Card`, 96, 47);

/**
 * The quiz builds some keys itself: `backImg` plus 0, 1 or 2 makes the coloured pattern, and
 * `backImg3` marks a row answered wrongly. Rename them in both places. The side panels are 105
 * wide, so the right one, placed at 695, ends at 800.
 */
export default {
  openingVideo: clip("It's time for a letter quiz!"),
  closingVideo: clip('Hooray! You found all the letters!'),
  sound: {
    alphabetquiz: effect('song'),
    itstimeforquiz: say("It's time for a quiz!"),
    reviewtheseletters: say("Let's review these letters."),
    clickhear: say('Listen, and click the letter that you hear.'),
    click: say('Click'),
    uppercase: say('the big letter'),
    lowercase: say('the small letter'),
    truesound: effect('right'),
    falsesound: effect('wrong'),
    scrollsound: effect('whoosh'),
    'lets-take-a-look': say("Let's take a look."),
    blockout: effect('slide'),
    over: say('Great job! You know your letters.'),
    clickLetgo: say("Click the arrow. Let's go!"),
  },
  image: {
    ground: picture('meadowBg', 800, 600),
    praise: praise('Great job!', 560, 280),
    leftback: picture('bluePanel', 105, 600),
    rightback: picture('bluePanel', 105, 600),
    backImg0: back('blue'),
    backImg1: back('yellow'),
    backImg2: back('green'),
    backImg3: back('gray'),
    blackImg: picture('blackPanel', 96, 47),
    selectImg: picture('yellowFrame', 96, 47),
  },
};
