/*
 * Holds the spoken prompts, pictures and opening films of the singing room.
 * clickHereToListenToTheSoundAgain ends in a comma since letsGo, which begins with 'or', is said
 * after it; clickLetsGo stands alone when no replay is offered.
 */
import { clip, picture, say } from '#framework/media';
import { praise } from '../praise';

export default {
  sounds: {
    clickTheScreenToListenToTheSound: say('Click the screen to listen to the song.'),
    clickHereToListenToTheSoundAgain: say('Click here to listen to the song again,'),
    letsGo: say("or click the arrow. Let's go!"),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  imgs: {
    bg: picture('karaokeRoom', 800, 600),
    screen: picture('karaokeTv', 236, 244),
    praise: praise('Great singing!', 420, 230),
  },
  intros: [
    clip("Hello! Welcome to the singing room! Today we have a new song. Let's sing!"),
    clip("Do you like music? I like music, too! Let's sing a song!"),
  ],
};
