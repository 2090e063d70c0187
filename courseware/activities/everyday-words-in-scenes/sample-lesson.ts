import { picture, say } from '#framework/media';

const thing = (word: string, x: number, y: number) => ({
  img: picture(word, 130, 130),
  audio: say(word),
  word,
  scale: 0.7,
  scale2: 1,
  targetPosition: { x, y },
});

export default {
  bg: picture('underwaterBg', 800, 600),
  leftBg: picture('whitePanel', 150, 600),
  topic: say('the sea.'),
  alpha: 0.6,
  // Pictures with little red in them: the others have pale shadows.
  info: [
    thing('fish', 0.35, 0.7),
    thing('turtle', 0.8, 0.3),
    thing('whale', 0.82, 0.62),
    thing('dolphin', 0.55, 0.42),
    thing('anchor', 0.6, 0.76),
  ],
};
