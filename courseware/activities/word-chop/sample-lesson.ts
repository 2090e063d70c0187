/*
 * Supplies one lesson for the chopping activity: where the cuts lie, the two parts that come off
 * with their meanings, and the closing steps.
 */
import { picture, say } from '#framework/media';

/**
 * x is the middle of the part: un reaches from 210 - 90 to 210 + 90 and so ends at 300, on the
 * first red dot.
 */
const part = (text: string, x: number, width: number, meaning: string) => ({
  image: picture(`${text}Woodenword`, width, 110),
  x,
  y: 305,
  startScale: 1,
  sound: say(meaning),
});
const line = (text: string) => ({ text, sound: say(text) });

export default {
  redDotPositions: [
    { x: 300, y: 305 },
    { x: 520, y: 305 },
  ],
  preffix: part('un', 210, 180, 'Un at the beginning of a word means not.'),
  suffix: part(
    'ful',
    628,
    170,
    'Full at the end of a word means: with a lot of. Helpful is: with a lot of help.',
  ),
  preffixHighLight: { image: picture('unWoodenwordLight', 180, 110) },
  suffixHighLight: { image: picture('fulWoodenwordLight', 170, 110) },
  finalState: [
    line('1. Look for a prefix.'),
    line('2. Look for a suffix.'),
    line('3. Read the word in the middle.'),
    line('4. Put all parts together.'),
  ],
};
