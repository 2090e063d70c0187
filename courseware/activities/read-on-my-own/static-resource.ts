import { picture, say } from '#framework/media';

const said = (text: string) => ({ sound: say(text) });

export default {
  clickHereToOpenTheBook: said('Click here to open the book.'),
  clickhereToGoToNextPage: said('Click here to go to the next page.'),
  readthebook: said('Now read the book.'),
  clickit: said("If you don't know a word, click it."),
  letsgo: said("Click the arrow. Let's go!"),
  openBookPic: { image: picture('nextBtn', 110, 110) },
};
