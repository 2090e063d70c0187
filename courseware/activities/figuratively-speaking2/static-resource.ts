/*
 * Table of what the activity shows and says apart from the lesson: pictures, places on the stage
 * and sounds. The lesson supplies the texts and their colours.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Sounds that belong together are said one after the other, so a phrase such as "Remember:" can
 * open more than one hint.
 */
const sound = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/**
 * optionText has four places, 60 apart, and their number is the limit on options: a fifth text in
 * a lesson would not be shown. The check button is placed by its middle, so at 90 wide it reaches
 * from 635 to 725, to the right of option texts that end at 620.
 */
export default {
  pages: {
    background: image('teal paper background', 800, 600),
    scroll: image('white panel', 800, 530),
    checkButton: image('checkBtnDisable', 90, 90),
    checkButton_hi: image('checkBtn', 90, 90),
    blackPoint_hi: image('gray point', 26, 26),
    bulletPoint_hi: image('blue point', 26, 26),
    praise: { image: praise('Well done!', 800, 600) },
  },
  position: {
    checkButton: { x: 680, y: 438 },
    sentence: { x: 60, y: 77 },
    subTitle: { x: 80, y: 74 },
    title: { x: 100, y: 120 },
    optionText: [
      { x: 110, y: 220 },
      { x: 110, y: 280 },
      { x: 110, y: 340 },
      { x: 110, y: 400 },
    ],
  },
  playSound: {
    openWhite1: sound('Here is a short text.'),
    openWhite2: sound('One of its sentences paints a picture with words.'),
    selectPasage: sound('Click the sentence with a simile. Then click the green button.'),
    clickSFX: { sound: effect('click') },
    gegege: { sound: effect('right') },
    yes: sound('Yes!'),
    thatIsSimilar: sound('That is a simile.'),
    incorrectSFX2: { sound: effect('wrong') },
    remember: sound('Remember:'),
    rememberAfter: sound('a simile says that one thing is like another, with the words like or as.'),
    tryAgain: sound('Try again!'),
    ebs: sound('Not quite.'),
    selectHear: sound('This is the simile. Click it!'),
    right: sound('Right!'),
    sheLook: sound('The simile'),
    mean: sound('means:'),
    complainDog: sound('a simile does not mean just what it says.'),
    thinkaboutLan: sound('Think of the thing in the simile. What is it like?'),
    makeAmitor: sound('Then choose again.'),
    actually: sound('No.'),
    choiceThisOne: sound('Click the blue answer.'),
    letsGo: sound("Click the arrow. Let's go!"),
  },
};
