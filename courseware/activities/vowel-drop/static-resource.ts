/*
 * Holds the pictures, sounds and spoken lines that the falling-box activity uses whatever the
 * lesson is. They are built once, when the module loads, and the activity picks them by key.
 */
import { clip, effect, looks, picture, say } from '#framework/media';
import { praise } from '../praise';

const film = clip('A plane brings boxes. Catch the boxes with the right vowels!');
/**
 * Puts the common ending behind a name: `part('heap', 800, 600)` asks for "heap airdrop".
 */
const part = (name: string, width: number, height: number) => ({
  image: picture(`${name} airdrop`, width, height),
});
const said = (text: string) => ({ sound: say(text) });

/**
 * `green` is the empty bar and `red` its filling. They have the same size because the filling lies
 * on the bar at the same place and takes its full height from it.
 */
export default {
  firstvideo: { video: film, sound: film },
  blackImg: { image: picture('black', 20, 20) },
  plane: part('plane', 1270, 952),
  bottom: part('heap', 800, 600),
  bg: part('air', 800, 600),
  pbg: { image: picture('whitePanel', 50, 420) },
  green: { image: picture('silver', 28, 400) },
  red: { image: picture('green', 28, 400) },
  /** A falling box, and how it looks when it was caught. */
  box: looks(['drop airdrop', 'caught airdrop'], 313, 486),
  thisIsA: said('This is a'),
  say: said('as in'),
  shortVowels: said('Here comes a plane with short vowels. Listen!'),
  longVowels: said('Here comes a plane with long vowels. Listen!'),
  afterWords: said('Now catch the boxes that fall from the sky.'),
  startWords: said('Click the words with the right vowel.'),
  startPictures: said('Click the pictures with the right vowel.'),
  right: { sound: effect('ding') },
  wrong: { sound: effect('wrong') },
  allCaught: said('You caught them all! Look at all the boxes!'),
  praise: { image: praise('Good catch!', 320, 210) },
  letsGo: said("Click the arrow. Let's go!"),
};
