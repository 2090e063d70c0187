/*
 * Builds the sample data of a five-page picture book that carries a sound for each of its words.
 * The text of a page is given once: it is kept as it stands and is also cut into the words that
 * get a sound. The first page is put together from layers of one size, 800 by 600, and two spoken
 * lines.
 */
import { picture, poster, say } from '#framework/media';

/**
 * The set drops repeats: the first page has 13 words but yields 11, since "a" comes three times. A
 * text without letters gives an empty list, because a Set made from null is empty.
 */
const wordsIn = (text: string) => [...new Set(text.toLowerCase().match(/[a-z']+/g))];

/** A picture of the story, with the text in its sky. */
const scene = (...things: string[]) =>
  poster({ title: '', line: '', things, place: 'garden', width: 800, height: 600 });

const page = (things: string[], wordAll: string) => ({
  image: scene(...things),
  wordAll,
  position: { x: 50, y: 50 },
  fontStyle: { fontSize: '24pt', fill: '#000', font: 'Century Gothic', lineHeight: 52 },
  wordSoundDictionary: wordsIn(wordAll).map((text) => ({ text, sound: say(text) })),
});

const layer = (image: string) => ({ image });

export default {
  firstPage: {
    bgImage: layer(picture('calmBg', 800, 600)),
    staticImage: layer(scene('lion', 'mouse')),
    greyStaticImage: layer(picture('transparent', 800, 600)),
    orignStaticImage: layer(picture('The lion and the mouse. bg', 800, 600)),
    weBook: { sound: say('This is a very old story.') },
    ifYouWantTo: { sound: say('Click a word to hear it.') },
  },
  book: [
    page(['lion', 'tree'], 'A lion sleeps under a tree.\nA little mouse runs over his nose.'),
    page(
      ['mouse', 'lion'],
      '"Please let me go!" says the mouse.\n"One day I will help you."\nThe lion laughs and lets her go.',
    ),
    page(['lion', 'spider web'], 'The next day the lion is caught in a net.\nHe roars and roars.'),
    page(['spider web', 'mouse'], 'The mouse comes with her sharp teeth.\nShe bites through the net.'),
    page(
      ['lion', 'mouse', 'heart'],
      '"Thank you, my friend," says the lion.\nEverybody can help, big or small.',
    ),
  ],
};
