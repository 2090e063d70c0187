import { clip, letterSound } from '#framework/media';

const card = (letter: string) => ({ letter, video: clip(`mouth ${letter}`) });
/** A letter, or several, with its own sound and two others. */
const page = (letter: string, ...others: [string, string]) => ({
  ...card(letter),
  sounds: [letter, ...others].map((sound) => letterSound(sound)),
});

const pages = [page('b', 's', 'm'), page('t', 'f', 'o'), page('sh', 'ch', 'l'), page('oo', 'ee', 'ay')];

export default { needFlash: true, pages, free: ['b', 't', 'sh', 'oo'].map(card) };
/** By chance a button seldom gets into the mouth. */
export const easy = { needFlash: true, pages: pages.slice(2, 3), free: [card('sh')] };
