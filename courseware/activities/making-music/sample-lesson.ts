/*
 * Builds a small lesson of two pages, whose four questions use all four instruments of the
 * activity. One page asks for a sound at the beginning of words, the other for a sound at the end.
 */
import { clip, letterSound, picture, say } from '#framework/media';

const sound = (id: string) => ({ sound: id });
/**
 * The letters name the sound that counts on the page, not always the first one: hat is given t, as
 * its page asks how words end. It is spoken when a wrong choice is explained.
 */
const option = (word: string, letters: string) => ({
  image: picture(`${word} card`, 165, 165),
  sound: say(word),
  sound2: sound(say(word)),
  firstSound: sound(letterSound(letters)),
});
/**
 * The word names the picture, and the text is what is heard with it.
 */
const song = (word: string, text: string) => ({ image: picture(word, 220, 220), sound: say(text) });

/**
 * In both lists of a page the right word has to come first, such as mouse and milk for m.
 */
const lesson = {
  pages: [
    {
      word: 'm',
      sound: letterSound('m'),
      sounds: [say('Look at the mouth and say the sound.')],
      video: sound(clip('Close your lips and hum: mmm!')),
      samplePic: { image: picture('moon', 200, 200) },
      sampleWav: sound(say('moon')),
      isNotBegin: false,
      sels: [option('mouse', 'm'), option('dog', 'd'), option('sun', 's')],
      sels2: [option('milk', 'm'), option('fish', 'f'), option('cat', 'c')],
      leftSound: sound(letterSound('m')),
      rightSound: sound(say('as in moon.')),
      songs: [
        song('moon', 'Moon, moon, the moon is in the sky.'),
        song('mouse', 'Mouse, mouse, a mouse is passing by.'),
      ],
    },
    {
      word: 't',
      sound: letterSound('t'),
      sounds: [say('Look at the mouth and say the sound.')],
      video: sound(clip('Put your tongue behind your teeth: t, t, t!')),
      samplePic: { image: picture('carrot', 200, 200) },
      sampleWav: sound(say('carrot')),
      isNotBegin: true,
      sels: [option('hat', 't'), option('pig', 'g'), option('bus', 's')],
      sels2: [option('elephant', 't'), option('sheep', 'p'), option('lemon', 'n')],
      leftSound: sound(letterSound('t')),
      rightSound: sound(say('as at the end of carrot.')),
      songs: [
        song('carrot', 'Carrot, carrot, orange, long and sweet.'),
        song('hat', 'Hat, hat, a hat with tiny feet!'),
      ],
    },
  ],
};

export default lesson;

/** Shorter, as it can be played again and again. */
export const easy = { pages: lesson.pages.slice(0, 1) };
