/*
 * Builds the entries of sample lessons from a few words each, with pictures and speech made from
 * the same text that is shown. `keyword` takes a separate `base` for the card, so 'claps' is found
 * on the page while the card is headed 'clap'.
 */
import { picture, poster, say } from '#framework/media';

/** A keyword of a sample lesson: the word, what it means, and a picture of it. */
export const keyword = (keyWord: string, meaning: string, thing: string, base = keyWord) => ({
  keyWord,
  bg: { image: picture('white panel', 620, 440) },
  color: '#2F6FB5',
  extendImg: { image: picture(thing, 190, 190), position: { x: 385, y: 190 } },
  data: {
    letterObj: { text: base, position: { x: 50, y: 60 }, sound: say(base) },
    meaning: {
      text: meaning,
      position: { x: 50, y: 125 },
      sound: say(meaning.replaceAll('\n', ' ')),
    },
  },
});

/** Pages, options and titles of sample stories. */
export const scene = (place: string, width: number, height: number, ...things: string[]) => ({
  image: poster({ title: '', line: '', things, place, width, height }),
});

export const option = (letter: string, isTrue = false) => ({ letter, isTrue, sound: say(letter) });
export const passage = (index: number, words: string) => ({ index, words, sound: say(words) });
/**
 * `position` is the centre, for the cover; `qPosition` is the top left corner, for the strip. A
 * 460 by 110 title at y 90 gets (400, 90) and (170, 35).
 */
export const title = (text: string, y: number, width: number, height: number) => ({
  image: picture(`written ${text} card`, width, height),
  current: { image: picture(`written ${text} lit card`, width, height) },
  position: { x: 400, y },
  qPosition: { x: 400 - width / 2, y: y - height / 2 },
  sound: say(text),
});
