/*
 * Gathers the pictures, the sounds and the written instructions of the activity in one table.
 * Pictures and sounds are wrapped in small objects with an image or sound field, the shape in
 * which the activity code receives them. The instructions are plain strings with their line breaks
 * already set. Activity code looks entries up by key, so a key must be renamed in both places at
 * once, whatever its spelling.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Pairs that replace each other on one sprite, such as dropBack, dropBackFlasher and answerBack at
 * 300 by 70, share one size, so a swap of texture does not make the area jump.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * The text passed in is the spoken line itself, so a change of wording here changes what is heard.
 */
const said = (text: string) => ({ sound: say(text) });

/**
 * Shared beginning of question3 and question4. It stops in the middle of a sentence, so whoever
 * spreads it has to add the last word: question3 ends there with five lines in all, while
 * question4 goes on to the Ready button and has seven.
 */
const THE_POINT = [
  'This is the main point. Read it, ',
  'then look at the rest of the',
  'passage and see how this is',
  'what the author is trying to',
];
/**
 * Works like the lines above for question6 and question7, which become four and six lines long.
 * The sentence is again left open for the caller to finish.
 */
const THE_REASON = [
  'This is the best reason to add to',
  'the passage. Read it again. Do',
  'you see it supports the main',
];
/**
 * One argument is one line on the screen. The breaks are fixed here by hand, so a longer wording
 * has to be divided again to keep its width.
 */
const lines = (...texts: string[]) => texts.join('\n');

/**
 * The written questions repeat in substance what some of the sounds say: question5 joins
 * whichOfTheFollowingReason, dragthebestreason and whenyouarehappywithyourchoices. A change to one
 * of them calls for a look at the other.
 */
export default {
  imgSource: {
    bg: image('calmBg', 800, 600),
    flasherbtn: image('readyGreenBtn', 150, 150),
    nobtn: image('litReadyGreenBtn', 150, 150),
    whybtn: image('helpOrangeBtn', 100, 150),
    nowhybtn: image('litHelpOrangeBtn', 100, 150),
    dropBack: image('whitePanel', 300, 70),
    dropBackFlasher: image('litYellowPanel', 300, 70),
    answerBack: image('greenPanel', 300, 70),
    praise: { image: praise('Great job!', 310, 190) },
  },
  soundSource: {
    videoSound: {
      sound: clip(
        'An author has a point, and reasons that prove it. Find the point, then find the best reason!',
      ),
    },
    readthetextontheleft: said('Read the text on the left.'),
    clicktheradiobutton: said('When you are done, click the Ready button.'),
    di: { sound: effect('click') },
    whatisthemainpointofthetest: said('What is the main point of this text?'),
    clickonthemainpointtohighlightit: said(
      'Click on the main point to highlight it. Then click the Ready button.',
    ),
    djfkl: { sound: effect('right') },
    awssome: said('Awesome! That is the main point.'),
    letsmoveon: said("Let's move on."),
    falsesound: { sound: effect('wrong') },
    thatisnotthemainPoint: said('No, that is not the main point.'),
    clickhereforthe: said('Click here for a hint.'),
    clickagainfortheanother: said('Click again for another hint.'),
    themainpointislikethemainidea: said(
      'The main point is like the main idea. It tells what the text is about.',
    ),
    remberthatmainpoint: said('Remember: all the other sentences tell more about the main point.'),
    thisisthemainpoint: said('This is the main point.'),
    whenyouraredownclicktheradiobutton: said('When you are done, click the Ready button.'),
    whichOfTheFollowingReason: said('Which of the following reasons would best support the main point?'),
    dragthebestreason: said('Drag the best reason to the highlighted area.'),
    whenyouarehappywithyourchoices: said('When you are happy with your choice, click the Ready button.'),
    dosethisreasonreallydothebestjob: said('Does this reason really do the best job?'),
    yesyouchoose: said('The reason that you choose has to tell why the main point is true.'),
    thisisthebext: said('This is the best reason to add to the passage.'),
    thatisthegoodreason: said('That is a good reason!'),
    itsnoteasy: said(
      "It's not easy finding the point and the reasons in an author's text. You did a great job!",
    ),
    clickLetsGo: said("Click the arrow. Let's go!"),
    remeberthefindingthepoint: said('Remember: finding the point comes first.'),
  },
  question1: lines('Read the text on the left. When', 'you are done, click the "Ready" ', 'button.'),
  question2: lines(
    'What is the main point of this',
    'text? Click on the main point to',
    'highlight it. Then click the',
    '"Ready" button.',
  ),
  question3: lines(...THE_POINT, 'prove.'),
  question4: lines(...THE_POINT, 'prove. ', 'when you are done, click the', '"Ready" button'),
  question5: lines(
    'Which of the following reasons',
    'would best support the main',
    'point? Drag the best reason to',
    'the highlighted area at the',
    'bottom of the passage. When',
    'you are happy with your choice, ',
    'click the "Ready" button.',
  ),
  question6: lines(...THE_REASON, 'point best?'),
  question7: lines(...THE_REASON, 'point best? ', 'when you are done, click the', '"Ready" button'),
  question8: lines(
    "It's not easy finding the point",
    "and the reasons in an author's",
    'text. You did a great job!',
  ),
};
