/*
 * Extends the table of the plain activity with the phrases for reading aloud and the picture and
 * stickers of the last scene.
 */
import { picture, poster, say } from '#framework/media';
import table from '../note-this/static-resource';

const said = (text: string) => ({ sound: say(text) });
/**
 * x and y count from the panel's own position, because end first adds the stickers to it as
 * children.
 */
const sticker = (thing: string, x: number, y: number) => ({ image: picture(thing, 88, 88), x, y });

/**
 * The base table is spread first, so a key written here wins over the same key there. The keys in
 * innerContent are never read: end takes just the values, so a new sticker needs only a new entry.
 */
export default {
  ...table,
  greatJob: said('Great job!'),
  excellent: said('Excellent!'),
  nowItsYourTurnToRead: said("Now it's your turn. Press the microphone and read the word!"),
  youSaid: said('You said'),
  dragTheWord: said('Listen to the whole sentence:'),
  andPutItInTheSentence: said('Now drag the word into the sentence.'),
  dontFrogetThisIsTheWord: said("Don't forget, this is the word"),
  rememberTheseWordNextTime: said(
    'Remember these words next time! Now pick a sticker and put it into the picture.',
  ),
  pressTheRedButtonWhenYouFinsih: said('Press the arrow when you are finished.'),
  cityBg: {
    image: poster({
      title: '',
      line: '',
      things: ['cityscape', 'house', 'deciduous-tree'],
      place: 'meadow',
      width: 600,
      height: 420,
    }),
  },
  lastWhiteBg: {
    image: picture('whitePanel', 546, 430),
    innerContent: {
      girlCard: sticker('girl', 408.837, 30.57),
      qiangCard: sticker('kite', 295.24, 67.76865),
      carCard: sticker('automobile', 251.463, 179.908),
      motorcycleCard: sticker('motorcycle', 229.475, 303.567),
      boyCard: sticker('boy', 123.123, 121.5),
      parachuteCard: sticker('parachute', 35, 156),
    },
  },
};
