/*
 * Provides a lesson of four reading pages and a beach picture with animals to press, plus a
 * shorter one of two pages.
 */
import { cutout, picture, say } from '#framework/media';

/**
 * Only the first word is written on the board; the three together become the sounds of the shapes.
 */
const page = (...words: [string, string, string]) => ({
  words: words.slice(0, 1),
  sounds: words.map((word) => say(word)),
});
/**
 * The outline is a square, clockwise from the top left: the parrot gives
 * 60,262,190,262,190,392,60,392.
 */
const animal = (name: string, x: number, y: number, size: number) => {
  const [right, bottom] = [x + size, y + size];
  const corners = [x, y, right, y, right, bottom, x, bottom];
  return { json: cutout(name, size, size), x, y, paths: [corners.join(',')], sound: say(`A ${name}!`) };
};

const lesson = {
  startFlag: { image: picture('flag', 70, 70) },
  endFlag: { image: picture('tent', 90, 90) },
  clickSpeak: true,
  pages: [
    page('hat', 'hot', 'ham'),
    page('sand', 'hand', 'send'),
    page('tree', 'three', 'tea'),
    page('watermelon', 'waterfall', 'melon'),
  ],
  lastPage: {
    bgImage: { image: picture('beachBg', 800, 600) },
    sprites: [
      animal('parrot', 60, 262, 130),
      animal('turtle', 130, 380, 170),
      animal('monkey', 350, 330, 170),
      animal('crab', 560, 360, 140),
    ],
  },
};

export default lesson;
/** By chance a shape seldom gets into the frame. */
export const easy = { ...lesson, pages: lesson.pages.slice(0, 2) };
