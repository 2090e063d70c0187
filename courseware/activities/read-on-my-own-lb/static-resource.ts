/*
 * Adds this activity's arrow and opening sentence to the shared book table.
 */
import { picture, say } from '#framework/media';
import { bookTable } from '../listen-and-read-lb/static-resource';

export default {
  ...bookTable,
  nextBtn: { image: picture('orangeNextBtn', 96, 96) },
  nowYouAreReadOwn: { sound: say('Now you read on your own.') },
};
