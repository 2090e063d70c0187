import { cutout, picture, say } from '#framework/media';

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
  json: cutout(thing, 200, 200),
  silX: x - 10,
  silY: y - 10,
  spriteIndex: 1,
  flashSound: [say(word), say(first), say(second)],
  bool,
  sound: [say(word)],
  text: word,
});

export default {
  bg: picture('gardenBg', 800, 600),
  spriteList: [
    entry('big', 'elephant', 60, 40, 'An elephant is big.', 'What else is big?', false),
    entry('slow', 'turtle', 300, 40, 'A turtle is slow.', 'What else is slow?', false),
    entry('hop', 'frog', 60, 320, 'A frog can hop.', 'Hop like a frog!', true),
    entry('swim', 'duck', 300, 320, 'A duck can swim.', 'Swim like a duck!', true),
  ],
};
