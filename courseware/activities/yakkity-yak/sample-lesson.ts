/*
 * Six three-letter words to try the activity with, each asking for one of its sounds.
 */
import { clip, letterSound, picture, say } from '#framework/media';

/**
 * `answer` indexes `letters`, so it picks the letter sound as well as the right box: 2 in 'dog'
 * asks for 'g'.
 */
const word = (name: string, letters: string[], answer: 0 | 1 | 2) => ({
  pic: { image: picture(name, 200, 200) },
  sound: say(name),
  ssound: say(letters.join('... ')),
  letterSound: letterSound(letters[answer]),
  answer,
  word: name,
  video: clip(name),
});

export default {
  needFirstPage: true,
  info: [
    word('cat', ['c', 'a', 't'], 0),
    word('dog', ['d', 'o', 'g'], 2),
    word('pig', ['p', 'i', 'g'], 1),
    word('bus', ['b', 'u', 's'], 2),
    word('hat', ['h', 'a', 't'], 0),
    word('bed', ['b', 'e', 'd'], 1),
  ],
};
