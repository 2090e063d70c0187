import { say } from '#framework/media';
import { praise } from '../praise';

export default {
  /** After the second replay, after the films, and with the way out. */
  sounds: [
    say("Great watching! Click the arrow. Let's go!"),
    say('Click the round arrow to watch it again.'),
    say("Or click the other arrow. Let's go!"),
  ],
  imgs: { tbg: praise('Great watching!', 800, 600) },
};
