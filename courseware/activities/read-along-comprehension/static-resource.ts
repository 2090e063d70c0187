/*
 * Names the pictures that the activity creates by key, and lists its spoken lines and effects.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The activity picks sounds by their position in `wordSoundArray`, so a new one belongs at the
 * end; inserted earlier, it would shift all that follow.
 */
export default {
  wordImg: {
    treeback: picture('treeBg', 800, 600),
    bnt: picture('purpleCard', 228, 100),
    book: picture('blueCard', 700, 160),
    bookback: picture('purpleCard', 732, 165),
    flasharea: picture('purpleCard', 345, 330),
    pixborder: picture('whitePanel', 360, 280),
    praise: praise('Well read!', 740, 150),
  },
  wordSoundArray: [
    say('Try again!'),
    say('Drag another word to the blank.'),
    say('Read and listen.'),
    say('Drag the right word to the blank.'),
    say('Then find the missing word.'),
    say('Good.'),
    say('Listen.'),
    say("That's right!"),
    say("Click the arrow. Let's go!"),
    say('You found all the missing words!'),
    effect('right'),
    effect('wrong'),
    effect('chime'),
  ],
};
