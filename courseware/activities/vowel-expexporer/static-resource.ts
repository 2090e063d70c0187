/*
 * Holds the pictures, places and spoken lines of the vowel explorer that don't depend on the
 * lesson. The activity takes its pictures and places from here, and the manners take the lines for
 * questions, help and praise. Both rely on the shape of the table: pictures of one thing are found
 * by their position in a list, and the lines of a vowel by keys that are put together from parts.
 */
import { effect, letterSound, picture, say } from '#framework/media';
import { praise } from '../praise';

const said = (text: string) => ({ sound: say(text) });
const looks = (names: string[], width: number, height: number) => ({
  images: names.map((name) => picture(name, width, height)),
});

/** All that is said about a vowel. */
const vowel = (letter: string, short: string, long: string) => {
  // The capital is used in the spoken lines, so `vowel('a', …)` says "It has the long A sound."
  const name = letter.toUpperCase();
  return {
    longsound: { sound: long },
    shortsound: { sound: short },
    longmakesthe: said(`Letter ${name} makes its long sound: it says its name.`),
    shortmakesthe: said(`Letter ${name} makes its short sound.`),
    hasthelong: said(`It has the long ${name} sound.`),
    hastheshort: said(`It has the short ${name} sound.`),
    sound: say(`${name}!`),
  };
};

/**
 * The order within `images` matters. For a tile it is plain, chosen and out; for the button it is
 * open, held and closed. The frame uses the first picture normally and the third while it is held.
 * The places of `picFrame` and `choosePic` are middles, not corners, so the picture sits inside
 * the frame.
 */
export default {
  firstBg: { image: picture('Which vowel is it? Bg', 800, 600) },
  vowelExplorer: said('Vowel explorer!'),
  letsExplore: said("Let's explore the vowels: A, E, I, O, U."),
  youllIdentify: said('You will hear a word and find its vowel.'),
  letsExpor: said("Let's explore the sounds of the vowels."),
  yourLooking: said('You are looking for words with the same sound.'),
  listenWord: said('Listen to the word:'),
  sayWord: said('Say the word:'),
  whichShort: said('Which vowel do you hear in'),
  whitchWordHas: said('Which word has this sound:'),
  say: said('No. Say the word:'),
  thatwordis: said('No. That word is'),
  youarethehasa: said('You are looking for a word that has this sound:'),
  remember: said('Remember:'),
  chooseThis: said('Choose this one!'),
  nowClick: said('Now click the check button.'),
  du: { sound: effect('wrong') },
  ding: { sound: effect('ding') },
  kuaJiang: {
    sounds: ['Great!', 'Well done!', 'Yes!', 'You are a real explorer!', 'Super!'].map((text) => say(text)),
  },
  letsGo: said("You know your vowels! Click the arrow. Let's go!"),
  fySounds: {
    a: vowel('a', letterSound('a'), letterSound('ay')),
    e: vowel('e', letterSound('e'), letterSound('ee')),
    i: vowel('i', letterSound('i'), letterSound('igh')),
    o: vowel('o', letterSound('o'), letterSound('oa')),
    u: vowel('u', letterSound('u'), say('you')),
  },
  picFrame: { x: 393, y: 233, ...looks(['orangePanel', 'orangePanel', 'orangeLitPanel'], 290, 250) },
  choosePic: { x: 391, y: 233 },
  chooseItem: looks(['bluePanel', 'yellowLitPanel', 'silverPanel'], 190, 140),
  confirmBtn: { x: 373, y: 542, ...looks(['yellowCheckBtn', 'greenCheckBtn', 'checkBtnGray'], 54, 54) },
  praise: { image: praise('Great exploring!', 500, 330) },
};
