/*
 * Gathers the fixed pictures and spoken lines of a reading activity, from the call to open the
 * book to the closing praise.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

export default {
  nextBtn: { image: picture('nextBtn', 96, 96) },
  clickHereToOpenTheBook: { sound: say('Click the arrow to open the book.') },
  clickHereToGoToTheNextPage: { sound: say('Click the arrow to turn the page.') },
  letsGo: { sound: say("The end. Click the arrow. Let's go!") },
  praise: { image: praise('The end!', 300, 104) },
};
