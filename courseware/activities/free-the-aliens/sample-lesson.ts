/*
 * Sample lesson in which three of the eight letters are the target.
 */
import { say } from '#framework/media';

export default {
  letter: { letter: 'b', sound: say('b') },
  letters: ['b', 'b', 'b', 'd', 'p', 'q', 'h', 'g'],
  frequency: 900,
  max: 4,
  life: 4500,
  gameTime: 60_000,
};
