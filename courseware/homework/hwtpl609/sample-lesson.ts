/*
 * Holds three pages, the last with two words, and a short lesson. Each page says its text and
 * shows a picture of it.
 */
import { picture, say } from '#framework/media';

const page = (text: string, thing = text) => ({
  sound: say(text),
  question: { text: encodeURIComponent(text), image: picture(thing, 170, 170) },
});

export default {
  firstAudio: { sound: say('Click the letters and spell: duck.') },
  pages: [page('duck'), page('horse'), page('my dinosaur', 'dinosaur')],
};

/** Can be solved by chance. */
export const easy = { pages: [page('ox'), page('up', 'up arrow')] };
