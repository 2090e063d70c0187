/*
 * Gathers the film, the spoken phrases, the effects and the pictures that stay the same from
 * lesson to lesson. The activity hands these tables to its media list and then asks for most
 * entries by key, as in `say('opening')` or `createSprite(0, 0, 'frame')`. A key renamed here must
 * be renamed in those strings too.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * `syllableNum` counts from zero: a word of two syllables reads entry 1, "Two syllables." The
 * entries `checkOff` and `checkOn`, and `off`, `open` and `on`, are swapped on the same sprite, so
 * each set keeps one size.
 */
export default {
  video: clip('Welcome to the word machine! Words have parts. Each part is a syllable.'),
  syllableNum: ['One syllable.', 'Two syllables.', 'Three syllables.', 'Four syllables.'].map((text) =>
    say(text),
  ),
  sounds: {
    praise: say('Great job!'),
    closing: say("You counted all the words! Click the arrow. Let's go!"),
    doorsOpen: effect('door open'),
    doorsClose: effect('door close'),
    picturePrompt: say('Click the picture to hear it again.'),
    praise2: say('Super!'),
    countPrompt: say('Click a button for each syllable in'),
    lead: say('The word is'),
    exampleLead: say('Listen:'),
    opening: effect('whoosh'),
    wrong: effect('wrong'),
    right: effect('right'),
    tap: effect('click'),
    checkPrompt: say('Then click the check button.'),
    second2: say('Click the buttons that flash.'),
    exampleIntro: say('Watch the word machine!'),
    second1: say("Let's count together."),
    praise3: say('You got it!'),
    firstTap: say('Click the first button for'),
    secondTap: say('Click the second button for'),
  },
  images: {
    checkOn: picture('greenCheckBtn', 60, 60),
    checkOff: picture('checkBtnGray', 60, 60),
    rightDoor: picture('tealCard', 344, 364),
    leftDoor: picture('tealCard', 344, 364),
    backdrop: picture('calmBg', 800, 600),
    backdropLight: picture('yellowBg', 800, 600),
    frame: picture('machineFrame', 800, 600),
    /** A syllable button that is closed, that can be pressed, and that counts. */
    off: picture('grayPoint', 88, 88),
    open: picture('whiteBtn', 88, 88),
    on: picture('litYellowBtn', 88, 88),
    celebration: praise('Great counting!', 490, 330),
  },
};
