import { picture, say } from '#framework/media';

const page = (text: string, thing = text) => ({
  question: { text: encodeURIComponent(text), image: picture(thing, 160, 160), sound: say(text) },
});

export default {
  firstAudio: { sound: say('Click the letters and spell the word.') },
  pages: [page('duck'), page('horse'), page('big fox', 'fox')],
};

/** Can be solved by chance. */
export const easy = { pages: [page('ox'), page('up', 'up arrow')] };
