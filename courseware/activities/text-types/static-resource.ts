/*
 * Fixed pictures, clips and speech for the text types activity, the same for each lesson. Single
 * sounds are wrapped in an object by a small helper, while sounds and masks that belong to the
 * boards stand in lists and are chosen by index.
 */
import { clip, picture, poster, say } from '#framework/media';

const said = (text: string) => ({ sound: say(text) });

/**
 * `bookTypes.sound` follows the boards, upper first, but `bookMask.images` starts with the lower
 * one.
 */
export default {
  begins: { video: clip('There are two types of texts. Do you know them?') },
  beginInfo: { video: clip('Now look at the lower shelf!') },
  ends: {
    video: clip('Great! Now you know two types of texts.'),
    image: poster({
      title: 'Well read!',
      line: '',
      things: ['books', 'trophy', 'balloon'],
      place: 'violet',
      width: 800,
      height: 600,
    }),
  },
  bookshelf: { image: picture('textshelf', 800, 600) },
  /** Over the lower board, and over the upper one. */
  bookMask: { images: [picture('lowerTextshelf', 800, 600), picture('upperTextshelf', 800, 600)] },
  firstEndSound: said('Now you know all these books.'),
  bookTypes: {
    sound: [
      say('These books are literature. They tell stories that somebody made up.'),
      say('These are informational texts. They tell facts about the world.'),
    ],
  },
  clickMoveOn: said('Click the arrow to move on.'),
  clickCorrectBookShelf: said('Click the correct shelf.'),
  clickHere: said('Click here.'),
  letsGo: said("Click the arrow. Let's go!"),
};
