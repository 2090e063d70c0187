import { picture, say } from '#framework/media';

const animal = (word: string, x: number, y: number) => ({
  img: picture(word, 130, 130),
  audio: say(word),
  word,
  scale: 0.7,
  scale2: 1,
  targetPosition: { x, y },
});

export default {
  bg: picture('underwaterBg', 800, 600),
  topic: say('the sea.'),
  info: [
    animal('fish', 0.35, 0.7),
    animal('turtle', 0.6, 0.76),
    animal('whale', 0.82, 0.62),
    animal('dolphin', 0.55, 0.42),
    animal('shark', 0.8, 0.3),
  ],
};
