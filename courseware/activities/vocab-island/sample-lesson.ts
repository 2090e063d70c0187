/*
 * Sample lesson with three words, one introduced by a video and two by a picture with a spoken
 * sentence. The list in front names what has to be pressed on the form to send the message.
 */
import { clip, picture, say } from '#framework/media';
import table from './static-resource';

/** What a message needs to be sent. */
export const knows = ['greenBtn', ...table.checks];

/**
 * Builds a page from its parts. `place` counts from 0: in "A whale is a *gigantic* animal." the
 * word is piece 4. The explanation speaks the first meaning, which has to be the right one;
 * `replace` takes out just its first line break.
 */
const word = (
  word: string,
  type: string,
  sentence: string,
  place: number,
  intro: object,
  question: string[],
) => ({
  word,
  type,
  sound: say(word),
  sentence,
  cententWord: place,
  intro,
  question,
  questionFontSize: 24,
  explain: { sound: say(question[0].replace('\n', ' ')) },
});

export default {
  pages: [
    word(
      'gigantic',
      'adjective',
      'A whale is\na *gigantic* animal.',
      4,
      { video: clip('The whale is gigantic!') },
      ['very, very big', 'very small', 'very fast', 'green and blue'],
    ),
    word(
      'lighthouse',
      'noun',
      'The *lighthouse* helps\nships at night.',
      1,
      {
        pic: { image: picture('lighthouse', 360, 360) },
        sound: say('This is a lighthouse. Ships see its light from far away.'),
      },
      [
        'a tower by the sea with a big light\nthat shows ships the way',
        'a house that weighs very little',
        'a lamp for your desk',
      ],
    ),
    word(
      'float',
      'verb',
      'Boats *float*\non the water.',
      1,
      { pic: { image: picture('sailboat', 360, 360) }, sound: say('The boat floats. It does not go down.') },
      ['to stay on top of the water', 'to fall to the ground', 'to sing a song', 'to cook dinner'],
    ),
  ],
};
