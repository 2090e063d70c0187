/*
 * Supplies three pages of four words; the first two match the title, and the activity tells right
 * from wrong by that order.
 */
import { picture, say } from '#framework/media';

const word = (name: string) => ({ img: picture(name, 110, 110), sound: say(name) });

const page = (title: string, ...words: [string, string, string, string]) => ({
  title,
  sound: say(title),
  words: words.map(word),
});

export default {
  pages: [
    page('farm', 'cow', 'pig', 'fish', 'whale'),
    page('sea', 'fish', 'octopus', 'lion', 'camel'),
    page('sky', 'bird', 'bat', 'pig', 'snake'),
  ],
};
