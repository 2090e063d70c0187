/*
 * Describes four word cards in two rows of two, each with its picture, its cutout and its spoken
 * lines.
 */
import { cutout, picture, say } from '#framework/media';

/**
 * The cutout is 45 larger than the picture, so the offsets roughly centre it and keep the bottoms
 * level: 130 + 180 = 85 + 225 = 310.
 */
const entry = (
  word: string,
  thing: string,
  x: number,
  y: number,
  first: string,
  second: string,
  bool: boolean,
) => ({
  img: picture(thing, 180, 180),
  x,
  y,
  json: cutout(thing, 225, 225),
  silX: x - 22,
  silY: y - 45,
  spriteIndex: 1,
  flashSound: [say(word), say(first), say(second)],
  bool,
  sound: [say(word)],
  scale: 0.6,
  text: word,
});

export default {
  bg: picture('fieldBg', 800, 600),
  spriteList: [
    entry('big', 'elephant', 60, 130, 'An elephant is big.', 'What else is big?', false),
    entry('slow', 'turtle', 290, 130, 'A turtle is slow.', 'What else is slow?', false),
    entry('hop', 'frog', 60, 370, 'A frog can hop.', 'Hop like a frog!', true),
    entry('swim', 'duck', 290, 370, 'A duck can swim.', 'Swim like a duck!', true),
  ],
};
