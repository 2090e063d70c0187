import { picture, say } from '#framework/media';

export default {
  /** After the second replay, after the films, and with the way out. */
  sounds: [
    say("Great watching! Click the arrow. Let's go!"),
    say('Click the round arrow to watch it again.'),
    say("Or click the other arrow. Let's go!"),
  ],
  imgs: { tbg: picture('theaterBg', 800, 600) },
};
