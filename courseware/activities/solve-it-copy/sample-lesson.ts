/*
 * Gives a lesson of two texts, one to listen to and one to sort into problem and solutions. The
 * reading times and the spoken version are derived from the same string that is shown, so the
 * three stay in step.
 */
import { picture, say } from '#framework/media';

export { easy } from '../solve-it/sample-lesson';

/**
 * A line break inside a sentence does not split it. The second sentence about bananas covers two
 * lines and gets one time, so six lines need five entries in type and chioce.
 */
const passage = (value: string, x: number, y: number) => ({
  value,
  pos: { x, y },
  timer: value.split(/(?<=[.!?])\s/).map((sentence) => 400 + 62 * sentence.length),
  sound: say(value.replaceAll('\n', ' ')),
});

export default {
  introducePassage: {
    title: passage('A light in the dark', 60, 80),
    content: passage(
      `It is dark on the sea at night.
Long ago, many ships hit the rocks near the land.
So people built tall towers and put a bright light on top.
We call them lighthouses.
Now sailors can see where the rocks are.`,
      60,
      130,
    ),
  },
  passageGraphic: {
    image: [300, 280, picture('lighthouse', 200, 200)] as [number, number, string],
    introduceText: [265, 495, 'Its light can be seen from far away.'] as [number, number, string],
  },
  selectPassage: {
    content: {
      ...passage(
        `Bananas grow in warm countries.
The way to our shops is long,
and ripe bananas go bad in a few days.
So farmers pick them when they are still green.
On the ship, the bananas stay in a cool room.
Many children eat a banana at school.`,
        80,
        50,
      ),
      type: [2, 0, 1, 1, 2],
      chioce: [
        'Bananas need warm weather.',
        'Ripe bananas go bad.',
        'Pick green bananas.',
        'Keep them cool.',
        'Children eat bananas.',
      ],
    },
  },
};
