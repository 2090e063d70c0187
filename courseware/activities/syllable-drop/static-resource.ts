/*
 * Gathers the film, the moving gear, the pictures and the phrases that pages of any lesson share.
 * Pictures and sounds are asked for by key elsewhere, so the odd spellings are part of the
 * contract and must match there.
 */
import { clip, cutout, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Makes ten entries, `box1a` to `box5b`. The digit is the number of syllables a box stands for,
 * "a" is its plain look and "b" its lit one; the activity builds these names from a page's
 * options.
 */
const boxes = ['one', 'two', 'three', 'four', 'five'].flatMap((name, i) => [
  [`box${i + 1}a`, picture(`${name}Crate`, 240, 150)],
  [`box${i + 1}b`, picture(`${name}LitCrate`, 240, 150)],
]);

/**
 * `Sylibell` counts from zero, so three syllables read entry 2.
 */
export default {
  beginvideo: clip('This robot brings parcels. Each parcel has a word. Help the robot!'),
  robotSil: cutout('gear', 50, 44),
  Sylibell: ['One syllable.', 'Two syllables.', 'Three syllables.', 'Four syllables.'].map((text) =>
    say(text),
  ),
  imgSource: {
    ...Object.fromEntries(boxes),
    bg: picture('calmBg', 800, 600),
    robot: picture('open blue robot', 120, 120),
    robot1: picture('calm blue robot', 120, 120),
    btn1: picture('brownPanel', 220, 210),
    btn2: picture('litPanel', 220, 210),
    submit1: picture('checkBtnGray', 220, 66),
    submit2: picture('checkBtn', 220, 66),
    praise: praise('All delivered!', 480, 320),
  },
  soundSource: {
    letsCountSylibells: say("Let's count syllables!"),
    helpTheRobot: say('Help the robot to bring this parcel.'),
    say: say('Say'),
    selectThePackageToHearTheWordAgain: say('Click the parcel to hear the word again.'),
    selectTheNumbersOfSylibellsIn: say('How many syllables are there? Click the right box for'),
    selectHereToSendThePackage: say('Click here to send the parcel.'),
    shortMove: effect('whoosh'),
    longMove: effect('move'),
    wrong: effect('wrong'),
    chooseThisOne: say('Choose this one.'),
    right: effect('right'),
    yes: say('Yes!'),
    drop: effect('drop'),
    clickLetsGo: say("All parcels are in their boxes! Click the arrow. Let's go!"),
  },
};
