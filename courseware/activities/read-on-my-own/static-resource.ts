/*
 * Holds the prompts that every book of this kind shares and the picture of its corner, which tests
 * tap as litNextBtn.
 */
import { picture, say } from '#framework/media';

const said = (text: string) => ({ sound: say(text) });

export default {
  clickHereToOpenTheBook: said('Click the big arrow to open the book.'),
  clickhereToGoToNextPage: said('Click the big arrow to turn the page.'),
  readthebook: said('Now read the book.'),
  clickit: said("If you don't know a word, click it."),
  letsgo: said("Click the arrow. Let's go!"),
  openBookPic: { image: picture('litNextBtn', 150, 150) },
};
