/*
 * Holds the pictures, sounds, question and films that stay the same whichever word is chopped. The
 * activity reads them by key and also hands the groups over for loading through Object.values.
 * imgObj and soundObj therefore have to stay flat, while an entry of films may be one clip or a
 * list of clips, since that group is flattened by one level.
 */
import { clip, cutout, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Replaces just the first full stop that has a space after it, so 'a. Skip it.' is spoken as 'a:
 * Skip it.' and the closing stop stays.
 */
const choice = (text: string) => ({ text, sound: say(text.replace('. ', ': ')) });

/**
 * Some keys and positions carry meaning for the activity. The keys happy and unhappy are also the
 * words it writes above the face, and the fourth choice is the right one because the activity
 * picks it by its index, so reordering the choices means changing that index too.
 */
export default {
  imgObj: {
    choiceBg: picture('teal paper background', 800, 600),
    btn1: picture('white panel', 360, 48),
    btn2: picture('yellow panel', 360, 48),
    btn3: picture('gray panel', 360, 48),
    checkBtn1: picture('checkBtn', 90, 90),
    checkBtn2: picture('checkBtnLight', 90, 90),
    checkBtn3: picture('checkBtnDisable', 90, 90),
    chop0: picture('unHelpFulWoodenword', 800, 600),
    chop1: picture('goneHelpFulWoodenword', 800, 600),
    chop2: picture('goneHelpGoneWoodenword', 800, 600),
    redDot: picture('red point', 26, 26),
    doorLeft: picture('shutterWoodenword', 400, 600),
    doorRight: picture('shutterWoodenword', 400, 600),
    happy: picture('grinning face', 200, 200),
    unhappy: picture('crying face', 200, 200),
    praise: praise('Well done!', 520, 130),
  },
  soundObj: {
    questionSound: say('What helps you to read a long word?'),
    chooseYourStrategy: say('Click what helps you. Then click the green button.'),
    /** Asks for one of the red dots. */
    clickTheDot: say('Where does the first word part end? Click the red dot there.'),
    youAreBrilliant: say('Yes, you are brilliant!'),
    thatsWhatIUsedToDo: say("That's what I used to do. But it did not help."),
    tryThisOne: say('Try this one!'),
    closeDoor: effect('slide'),
    openDoor: effect('slide'),
    okIKnowThatPrefix: say('I know this part: un. It is a prefix.'),
    ful: say('And I know this part: full, with one L. It is a suffix.'),
    clickHereToLearnMoreAboutIt: say('Click here to learn more about it.'),
    whenUnComes: say('When un comes before happy, it means not happy.'),
    duwa: effect('hit'),
    soNextTime: say('So next time, do this with a long word.'),
    looksLikeYouGotIt: say('You got it!'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  question: {
    text: 'What helps you to\nread a long word?',
    choices: [
      choice('a. Skip it.'),
      choice('b. Close the book.'),
      choice('c. Guess it.'),
      choice('d. Look for word parts.'),
    ],
  },
  films: {
    opening: clip('Word chop! Long words are no problem for us.'),
    introduction: [
      clip('Here is a long word.'),
      clip('I will chop it into parts. Where does the first part end? Click the dot!'),
    ],
    praise: clip('Hooray! Look for word parts. That always helps.'),
    choppedPreffix: clip('Chop! Un is off.'),
    wrongPoint: clip('Not there yet. First, chop off the beginning of the word.'),
    suffix: [
      clip('Now we have the word helpful.'),
      clip('It still has two parts. Click the dot to chop again!'),
    ],
    choppedSuffix: clip('Chop! Full is off.'),
    closing: clip('Un, help, full: unhelpful! It means: not giving any help.'),
  },
  axe: cutout('axe', 220, 220),
};
