/*
 * Holds the film, pictures and sounds that the activity, its bugs and its leaf share. Several
 * spoken lines are left open at the end, because the sound of the page's word is played right
 * after them.
 */
import { clip, effect, picture, say } from '#framework/media';

const sound = (text: string) => ({ sound: say(text) });
/**
 * The order gives each page its bug: page 0 has the lady beetle, page 1 the honeybee. Bug starts
 * again from the front when the list runs out.
 */
const BUGS = ['lady beetle', 'honeybee', 'butterfly', 'ant', 'dragonfly', 'grasshopper'];

export default {
  videoSound: { video: clip('Buzz, buzz! Brilliant bugs bring you words. Can you spell them?') },
  bg: { image: picture('meadowBg', 800, 600) },
  bugs: { images: BUGS.map((bug) => picture(bug, 300, 300)) },
  leaf: { image: picture('wide leaf', 800, 560), x: 404, y: 600 },
  keyBordBg: { image: picture('boardKeycap', 750, 260) },
  bugsSound: { sound: effect('humming') },
  thisTheWord: sound('This is the word:'),
  say: sound('Say it!'),
  useTheKeybordToSpellTheWord: sound('Use the keyboard to spell the word:'),
  errorSound: { sound: effect('wrong') },
  greatYourSpell: sound('Great! You spelled it:'),
  nowFindTheWord: sound('Now find the word'),
  inTheSentence: sound('in the sentence. Click it!'),
  no: sound('No, that is another word.'),
  findTheWord: sound('Find the word:'),
  du: { sound: effect('right') },
  yes: sound('Yes!'),
  brilliant: sound('Brilliant! Look, here are all your words again.'),
  clickLetsGo: sound("Click the arrow. Let's go!"),
  cup: { image: picture('trophy', 70, 70) },
  party: { image: picture('party-popper', 70, 70) },
};
