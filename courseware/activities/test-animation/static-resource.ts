/*
 * Holds the one spoken line, under the key that play reads.
 */
import { say } from '#framework/media';

export default { sound: say('One, two, three. Can you hear me?', 'f9cb2f701c8fa90db9e0920bbafbd2cb') };
