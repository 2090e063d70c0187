/*
 * Names the sentences and pictures of the chanting machine. The activity refers to them by these
 * keys as plain strings, so a renamed key has to be changed there too. The three play button
 * pictures share one size, so swapping them moves nothing.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

export default {
  sounds: {
    clickToPlay: say('Click the play button.'),
    clickToPlayAgain: say('Click the play button to chant again,'),
    orClickLetsGo: say("or click the arrow. Let's go!"),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  imgs: {
    mainBackground: picture('karaokeStudio', 800, 600),
    topBackground: picture('karaokeEdge', 800, 600),
    playBtnImg: picture('karaokeGo', 186, 124),
    lightPlayBtnImg: picture('karaokeGoLit', 186, 124),
    pressPlayBtnImg: picture('karaokeGoPressed', 186, 124),
    soundBtnImg: picture('karaokeListen', 300, 38),
    recordBtnImg: picture('karaokeRecord', 300, 46),
    dragBtnImg: picture('blueLine', 36, 28),
    praise: praise('Great chanting!', 521, 327),
  },
};
