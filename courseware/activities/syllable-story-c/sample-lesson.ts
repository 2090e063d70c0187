import { say } from '#framework/media';

/**
 * Gives the activity a story that grows in three stages, with a style, a picture and two sounds
 * for each stage.
 */
const wordStyle = { fontSize: 25, font: 'Century Gothic', fontWeight: 'bold', fill: '#000', lineHeight: 38 };
const first =
  'Sam the cook\nSam is a cook.\nHe works by the sea.\nHe opens the door.\nA lobster is here today!';
/**
 * Earlier lines stay unchanged in front, so the piece numbers in READ fit all three texts.
 */
const second = `${first}\nIt walks into the kitchen\nand asks for food.`;
const third = `${second}\nHello Peanut!\nHere is a sandwich.`;

/**
 * sentenceArray, wordStyle, imgList and imgPositionArr need three entries each, or canPlay returns
 * false.
 */
export default {
  sentenceArray: [first, second, third],
  wordStyle: [wordStyle, wordStyle, wordStyle],
  bigWordStyle: { fontSize: 80, font: 'Century Gothic', fontWeight: 'bold', fill: '#000' },
  imgList: ['people', 'kitchen', 'lobster'],
  imgPositionArr: [
    { x: 0.78, y: 0.45 },
    { x: 0.78, y: 0.45 },
    { x: 0.78, y: 0.45 },
  ],
  storySound: [
    say('Sam is a cook. He works by the sea. He opens the door.'),
    say('It walks into the kitchen and asks for food.'),
    say('And who is that?'),
  ],
  storyAgainSound: [
    say('A lobster is here today!'),
    say('It walks into the kitchen and asks for food.'),
    say('Hello Peanut! Here is a sandwich.'),
  ],
  timeList: Array.from({ length: 40 }, () => 340),
};
