/*
 * Holds the spoken prompts and the pictures that the activity refers to by key.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * `praise` is 589 by 378, the size that `createVideoImg` gives a picture on the board.
 */
export default {
  sounds: {
    listenInEnglish: say("Let's rock and talk! First, listen."),
    clickHere: say('Click the picture.'),
    letsPractice: say("Let's practice!"),
    lookforthe: say('Look! Here comes a surprise!'),
    waoh: say('Wow!'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  imgs: {
    mainBackground: picture('karaokeWall', 800, 600),
    board: picture('yellowBoard', 620, 420),
    playSign: picture('playBtn', 90, 90),
    praise: praise('Great talking!', 589, 378),
  },
};
