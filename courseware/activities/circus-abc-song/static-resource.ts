/*
 * The sentences of the song, whose keys the activity uses as names in its prompts.
 */
import { say } from '#framework/media';

export default {
  say: say('Say it with me:'),
  letter: say('Click a letter to hear its name.'),
  seven: say('Click another letter,'),
  letsGo: say("or click the arrow. Let's go!"),
  last: say("You heard all the letters! Click the arrow. Let's go!"),
};
