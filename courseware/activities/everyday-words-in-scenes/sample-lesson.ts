/*
 * An underwater scene with five things, which is as many as positionArr has places.
 */
import { picture, say } from '#framework/media';

/**
 * At 0.7 a picture of 130 is 91 high in the column, where the rows are 108 apart. Without scale3
 * it stands in the scene at full size.
 */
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
  info: [
    thing('fish', 0.33, 0.42),
    thing('turtle', 0.84, 0.28),
    thing('crab', 0.4, 0.78),
    thing('dolphin', 0.6, 0.46),
    thing('treasure chest', 0.72, 0.78),
  ],
};
