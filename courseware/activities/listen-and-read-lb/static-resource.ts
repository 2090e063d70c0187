/*
 * Keeps the pictures and spoken lines that belong to the books themselves and not to a lesson.
 * `bookTable` holds what the shared book class reads, and its type is what that class asks of
 * every table. The default export adds the buttons and the greeting of the book that is read
 * aloud.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps the sound in an object, the form that the other entries here have as well.
 */
const said = (text: string) => ({ sound: say(text) });

/** What all books with a dictionary show and say. */
export const bookTable = {
  dictionary: { image: picture('white panel', 610, 420) },
  dictionary2: { image: picture('white panel', 610, 420) },
  exitBtn1: { image: picture('closeBtn', 56, 56) },
  exitBtn2: { image: picture('closeBtnLit', 56, 56) },
  dot: { image: picture('books', 52, 52) },
  clickHereToOpenTheBook: said('Click the arrow to open the book.'),
  clickHereToGoToTheNextPage: said('Click the arrow to turn the page.'),
  thisComesFrom: said('This word comes from:'),
  clickTheX: said('Click the X to close the card.'),
  letsGo: said("Great reading! Click the arrow. Let's go!"),
  itsTimeToPutAllThe: said("It's time to put all the words you know together, and read a book."),
  anyTimesYouSee: said('Any time you see a bold word, you can click it.'),
  whenYouClick: said('Then a card tells you what the word means.'),
  clickHere: said('Try it! Click the bold word.'),
  nowYouAreReadToLearn: said('Now you are ready to read and learn!'),
  praise: { image: praise('You did it!', 320, 110) },
};

/**
 * The shared entries are spread in first, so an entry of the same name added below would replace
 * the shared one.
 */
export default {
  ...bookTable,
  nextBtn: { image: picture('nextBtn', 96, 96) },
  nextBtnBook: { image: picture('orangeNextBtn', 96, 96) },
  readAlong: said("Let's read a book. Read along!"),
};
