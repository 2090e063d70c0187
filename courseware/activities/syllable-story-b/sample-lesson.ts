/**
 * Gives the activity a story in two parts; the second text repeats the first part, so its new
 * pieces begin after the thirteen words and marks of firstPart.
 */
const wordStyle = { fontSize: 28, font: 'Century Gothic', fontWeight: 'bold', fill: '#000', lineHeight: 38 };
const firstPart = 'Max is a funny robot.\nBut today his arm is broken!';

export default {
  sentenceArray: [`A bad day\n${firstPart}`],
  nextSentenceArray: [`${firstPart}\nDo not panic!\nLily and Tom\nhave a plan.\nThey fix his arm\nat once.`],
  wordStyle1: wordStyle,
  wordStyle2: wordStyle,
  bigWordStyle: { fontSize: 90, font: 'Century Gothic', fontWeight: 'bold', fill: '#000' },
  timeList: Array.from({ length: 25 }, () => 360),
};
