/*
 * Three pages, each asking for a compound word by one of its parts.
 */
import { picture, say } from '#framework/media';

/**
 * The answer must stand between asterisks in the text, or it could not be pressed. The answer and
 * its part become the two texts of the tip, each with its own sound in the same order.
 */
const page = (scene: string, str: string, answer: string, part: string, question: string) => ({
  bg: picture(`${scene}Bg`, 800, 600),
  str,
  position: { x: 60, y: 130 },
  style: { fontSize: '32pt', fill: '#000' },
  'correct-word': answer,
  wavgirl: say(question),
  wavboy: say(`The word is ${answer}.`),
  sample: { str: [answer, part], 'word-wavs': [say(answer), say(part)], pic: picture(answer, 180, 180) },
});

/**
 * Each part is contained in its answer, so the flag makes the tip say "It has the word part".
 */
export default {
  isBelongTo: true,
  pages: [
    page(
      'snail',
      'The *sunflower* is tall.\nA *snail* sits on a leaf.\nThe *rainbow* is far away.',
      'sunflower',
      'sun',
      'Which word has sun in it?',
    ),
    page(
      'farm',
      'We eat *popcorn* at the farm.\nThe *rooster* is loud.\nThe *tractor* is green.',
      'popcorn',
      'corn',
      'Which word has corn in it?',
    ),
    page(
      'snow',
      'We made a *snowman* today.\nHe has a *carrot* for a nose.\nMy *mittens* are wet.',
      'snowman',
      'snow',
      'Which word has snow in it?',
    ),
  ],
};
