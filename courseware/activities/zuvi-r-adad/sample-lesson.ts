/*
 * Builds a lesson of two words, one matched with pictures and one with written cards. Small
 * helpers turn a word into a card with its sound, and a sentence with a gap into its written and
 * spoken forms. Order carries meaning, as Round goes by position: the first two choices are the
 * right ones, and so is the first sentence.
 */
import { picture, say } from '#framework/media';

const card = (word: string) => ({ word, sound: say(word) });
/**
 * The spoken word defaults to the thing in the picture, so shown('bear') both shows and says bear.
 */
const shown = (thing: string, word = thing) => ({ image: picture(thing, 110, 110), sound: say(word) });
/**
 * The text must hold ____ just once, since replace with a string changes the first one only. For
 * speech, line breaks become spaces and the gap becomes … in sounds, or the word itself in
 * trueSound.
 */
const sentence = (text: string, word: string) => ({
  word: text,
  wordcontent: text.replace('____', word),
  sounds: [say(text.replace('____', '…').replaceAll('\n', ' '))],
  trueSound: { sounds: [say(text.replace('____', word).replaceAll('\n', ' '))] },
});

const lesson = {
  videoIdx: 1,
  pages: [
    {
      text: 'hibernate',
      sound: say('hibernate'),
      define: {
        sound: say('To hibernate is to sleep all through the winter.'),
        text: 'To *hibernate* is to sleep\nall through the winter.',
        image: picture('bear', 220, 220),
        picPosition: { x: 510, y: 285 },
        textPosition: { x: 60, y: 350 },
        fontSize: 30,
      },
      match: { choices: [shown('hedgehog'), shown('bear'), shown('rooster'), shown('dolphin')] },
      explainSound: { sound: say('Which animals hibernate?') },
      sentence: [
        {
          ...sentence('In autumn, hedgehogs eat a lot.\nThen they ____ until spring.', 'hibernate'),
          color: [7, 8, 9, 10],
        },
        sentence('In summer, children ____\nin the swimming pool.', 'hibernate'),
      ],
    },
    {
      text: 'look forward to',
      sound: say('look forward to'),
      define: {
        sound: say('To look forward to something is to be happy that it will come.'),
        text: 'To *look* *forward* *to* something\nis to be happy that it will come.',
        textPosition: { x: 60, y: 350 },
        fontSize: 30,
      },
      match: {
        choices: [card('my birthday'), card('the holidays'), card('a headache'), card('a flat tyre')],
      },
      explainSound: { sound: say('What do people look forward to?') },
      sentence: [
        {
          ...sentence('I ____ the party,\nbecause all my friends will come.', 'look forward to'),
          color: [6, 7],
        },
        sentence('Please ____ your shoes\nbefore you come in.', 'look forward to'),
      ],
    },
  ],
};

export default lesson;

/** One word is enough for a child that presses anything. */
export const easy = { ...lesson, pages: lesson.pages.slice(0, 1) };
