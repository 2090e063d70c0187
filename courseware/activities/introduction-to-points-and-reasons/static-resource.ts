/*
 * Holds the fixed material of one activity: places for pictures, the pictures of its page and its
 * spoken lines. The helpers wrap a picture as an image entry and a line as a sound entry.
 */
import { picture, say } from '#framework/media';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });

export default {
  position: {
    cats: { x: 200, y: 520 },
    dogs: { x: 608, y: 520 },
    checkBox: { x: 482, y: 120 },
    kitten: { x: 482, y: 111 },
  },
  page: {
    checkBox: image('bluePanel', 110, 120),
    lignCheckBox: image('litYellowPanel', 110, 120),
    background: image('schoolBg', 800, 600),
  },
  playSound: {
    thisRight: said('That is right! A kitten is a young cat.'),
    tryAlign: said("No, that's the dog. Mia likes cats. Try again!"),
    letsGo: said("Click the arrow. Let's go!"),
  },
};
