/*
 * Holds the film, pictures and sentences of the carnival games, apart from those that belong to a
 * single stall. Two lists are read by number: `bgArr` by the place of the drawn stall in `shows`,
 * and `resultSoundArr` by the number of words found at once, less one. Reordering either would
 * show the wrong background or promise the wrong number of throws.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';
import { shows } from './parts/shows';

/**
 * Wraps the voice in an object, the same form that the effects have here, so both can stand in one
 * list to be said.
 */
const sound = (text: string) => ({ sound: say(text) });

export default {
  shows,
  video: clip('Welcome to the carnival games! Find the right pictures and win a prize.'),
  /** Behind the pages: one for each prize show. */
  bgArr: [{ image: picture('plainFairstall', 800, 600) }, { image: picture('balloonFairstall', 800, 600) }],
  normalPic: { image: picture('bluePanel', 250, 264) },
  correctPic: { image: picture('greenPanelLight', 250, 264) },
  praise: { image: praise('What a show!', 460, 230) },
  youAreComesYourFirstWord: sound('Here comes your first word!'),
  clickThePictureTheMatchIs: sound('Click the picture that matches the word'),
  ding: { sound: effect('wrong') },
  thisPictureMatchIs: sound('This picture matches the word'),
  clickhere: sound('Click here!'),
  rightDing: { sound: effect('right') },
  correct: sound("That's correct!"),
  clickTheScreenToSeeWhatHappen: sound('Click the screen and see what happens!'),
  clickLetsGoToMoveOn: sound("You have no throws left. Click the arrow. Let's go!"),
  /** For so many words that were found at once. */
  resultSoundArr: [
    sound('You found one word at once. You have one throw!'),
    sound('You found two words at once. You have two throws!'),
    sound('You found three words at once. You have three throws!'),
    sound('You found four words at once. You have four throws!'),
    sound('You found every word at once. You have five throws!'),
  ],
};
