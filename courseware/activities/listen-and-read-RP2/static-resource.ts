/*
 * Holds the fixed pictures and spoken prompts around a book: opening it, turning its pages, and
 * the praise and farewell at its end.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

export default {
  firstPage: { nextPageBtn: { image: picture('nextBtn', 96, 96) } },
  openTheBook: { sound: say('Click the arrow to open the book.') },
  toTheNextPage: { sound: say('Click the arrow to turn the page.') },
  letsGo: { sound: say("The end. Click the arrow. Let's go!") },
  sounds: [say('A story for you!'), effect('whoosh')],
  praise: { image: praise('Hooray!', 300, 104) },
};
