/*
 * Spoken prompts of the song activity, which asks for them by key, so a key renamed here must
 * change there too.
 */
import { say } from '#framework/media';

export default {
  say: say('Say it with me:'),
  clickAnyLetter: say('Click any letter.'),
  clickAnyAnotherLetter: say('Click any other letter.'),
  clickAnyAnotherLetterOrClick: say('Click any other letter,'),
  letsGo: say("or click the arrow. Let's go!"),
  clickLetsGo: say("Click the arrow. Let's go!", 'c55f8a31c5ad467ea6a60526714df878'),
};
