/*
 * Builds the showdown's table of pictures and sounds: it takes over the court, then adds a title,
 * praise and its own speech. Because images is written after the spread, it must spread
 * court.images again, or the balls and the hall would be lost.
 */
import { effect, poster, say } from '#framework/media';
import { praise } from '../praise';
import { court } from '../spellball/court';

export default {
  ...court,
  images: {
    ...court.images,
    praise: praise('Great spelling!', 420, 200),
    title: poster({
      title: 'Spellball Showdown',
      line: '',
      things: ['basketball', 'trophy'],
      place: 'blue',
      width: 800,
      height: 600,
    }),
  } as Record<string, string>,
  sounds: {
    title: say('Spellball Showdown!'),
    reviewWords: say('You know these words.'),
    thisIsATestDoYouBest: say('This is a test. Do your best!'),
    spell: say('Spell the word'),
    noTryAgain: say('No, try again.'),
    hereIsCorrectSpelling: say('Look! This is how we spell it.'),
    gameOverSound: effect('fanfare'),
    gameOverLook: say('The game is over. Look at your words!'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
};
