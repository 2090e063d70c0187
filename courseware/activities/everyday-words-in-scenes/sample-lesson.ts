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
  bg: picture('fieldBg', 800, 600),
  topic: say('the farm.'),
  info: [
    animal('horse', 0.35, 0.72),
    animal('cow', 0.6, 0.78),
    animal('pig', 0.82, 0.66),
    animal('rooster', 0.55, 0.45),
    animal('tractor', 0.8, 0.4),
  ],
};
