/*
 * Gathers the pictures, films, colours and spoken lines that the activity uses in any lesson. The
 * other modules read them by key and pictures often by index, so a key or the order of a list
 * can't change here alone.
 */
import { clip, cutout, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The whole object is passed on to be said, while lists under sounds are taken out first.
 */
const said = (text: string) => ({ sound: say(text) });
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * For square pictures of one size.
 */
const images = (names: string[], size: number) => ({
  images: names.map((name) => picture(name, size, size)),
});
/**
 * Made once, as it stands under two keys below.
 */
const celebration = cutout('party-popper', 800, 600, 30);

/**
 * In checkRadio and checkBox the order is plain, ticked, out. In rightCheck and wrongCheck the
 * first picture marks cards and the second stands in the boxes of the choices; the hint button
 * also turns into the first rightCheck picture. The orange and option colours appear again as
 * numbers where boxes are drawn, so a new shade has to be set in both places.
 */
export default {
  beginVideos: {
    video: [clip('Reading Ace! Are you a reading ace?'), clip('Read the text. Then answer the questions.')],
  },
  panel: { images: [picture('white', 355, 478), picture('white', 372, 478)] },
  scrollPanel: image('gray bar', 26, 450),
  topArrow: image('upBtn', 26, 26),
  botArrow: image('downBtn', 26, 26),
  handle: image('orange bar', 22, 80),
  colors: {
    bg: '#D3E9F0',
    normal: '#000000',
    gray: '#9FAFB5',
    orange: '#FD620A',
    option: '#D3D3D3',
  },
  tipBtn: image('hintBtn', 34, 34),
  checkBtn: { images: [picture('checkBtn', 150, 150), picture('checkBtnLit', 150, 150)] },
  checkRadio: images(['white point', 'blue point', 'gray point'], 28),
  rightRadio: image('greenCheckBtn', 28, 28),
  wrongRadio: image('redCloseBtn', 28, 28),
  checkBox: images(['blue panel', 'blueCheckBtn', 'gray panel'], 28),
  rightCheck: images(['greenCheckBtn', 'greenCheckBtn'], 28),
  wrongCheck: images(['redCloseBtn', 'redCloseBtn'], 28),
  silImage: { image: celebration, json: celebration },
  popTip: {
    words:
      'You must answer all questions on\nthe page before moving on. You\nmay have to scroll down to see all\nquestions.',
  },
  beginQuestion: {
    sounds: [
      say('Read the text on the left.'),
      say('Then answer the question on the right.'),
      say('The orange button gives you a hint.'),
      say('When you are done, click the green tick.'),
    ],
  },
  tipAnswerCheck: said('Answer the question. Then click the green tick.'),
  clickCheck: { sound: effect('click') },
  correct: { sound: effect('right') },
  greatJob: said('Great job!'),
  goodJob: said('Good job!'),
  incorrect: { sound: effect('wrong') },
  notQuiteCorrect: said("That's not quite correct."),
  notQuiteCorrectStill: said("That's still not quite correct."),
  explainMarks: said('A green tick is right. A red X is wrong.'),
  haveNotChooseAll: said('There are more right answers.'),
  explainScroll: said('Click the arrows beside the text to see all of it.'),
  clickMoveOn: said('Click the arrow to try again.'),
  rereadAndTryAgain: said('Read the text again, and find a better answer.'),
  choseThisAnswer: said('This is the answer. Choose it, and click the green tick.'),
  theseAreCorrect: said('These are the right answers. Choose them, and click the green tick.'),
  tryDiffent: said('Not everything is right. Choose again!'),
  putItInOrder: said('The numbers show the right order. Drag the cards to their places.'),
  clickLetsGo: said("You are a reading ace! Click the arrow. Let's go!"),
  praise: { image: praise('Reading Ace!', 330, 180) },
};
