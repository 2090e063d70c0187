/*
 * Names the pictures, spoken lines and film that the activity and its small book use whatever the
 * lesson. Looks that replace one another on a sprite are listed at one size, so a texture change
 * keeps the sprite's extent.
 */
import { clip, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Serves as both the video and its sound track.
 */
const film = clip('You can find answers in a book. Look at the pictures, and read the words!');
const said = (text: string) => ({ sound: say(text) });
const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });

/**
 * `abc` holds one letter per answer row, which ties it to the three choices a question must have;
 * further choices would need further letters.
 */
export default {
  answer: { video: film, sound: film },
  buleBg: shown('calmBg', 800, 600),
  whiteBg: shown('whitePanel', 800, 450),
  whiteBook: shown('pagesFrame', 800, 600),
  blueBook: shown('blueCard', 800, 600),
  arrow: shown('greenNextBtn', 60, 60),
  arrowYellow: shown('yellowNextBtn', 60, 60),
  close: shown('closeBtn', 86, 86),
  closeHi: shown('yellowCloseBtn', 86, 86),
  folding: shown('greenNextBtn', 64, 64),
  foldingPurple: shown('purpleNextBtn', 64, 64),
  blueBox: shown('bluePanel', 620, 64),
  yellowBox: shown('yellowPanel', 620, 64),
  answerBoxSelected: shown('orangeLitPanel', 620, 64),
  grayBox: shown('silverPanel', 620, 64),
  submitButtonDim: shown('checkBtnGray', 76, 76),
  submitButtonDown: shown('blueCheckBtn', 76, 76),
  submitButtonHi: shown('yellowCheckBtn', 76, 76),
  praise: { image: praise('You found it all!', 500, 330) },
  abc: ['a)', 'b)', 'c)'],
  stroyQuestion: said('Now you answer questions about the book.'),
  firstQuestion: said('Here is the first question.'),
  youCanLook: said('You can look in the book. Click it, and it gets large.'),
  clickArrow: said('Look at the arrows.'),
  clickArrowPages: said('Click an arrow to turn the page.'),
  clickHereTurnToPage: said('Click here to turn the page.'),
};
