import { picture, say } from '#framework/media';

const passage = (value: string, x: number, y: number) => ({
  value,
  pos: { x, y },
  timer: value.split(/(?<=[.!?])\s/).map((sentence) => 400 + 62 * sentence.length),
  sound: say(value.replaceAll('\n', ' ')),
});

const lesson = {
  introducePassage: {
    title: passage('Letters you can feel', 60, 80),
    content: passage(
      `Louis Braille was a boy in France.
When he was five years old, he could not see any more.
But all the books in his school were made for eyes!
How could he read them?
So Louis made an alphabet of little dots.
Now blind people all over the world can read with their fingers.`,
      60,
      130,
    ),
  },
  passageGraphic: {
    image: [300, 300, picture('open-book', 190, 190)] as [number, number, string],
    introduceText: [215, 500, 'Louis Braille was fifteen when his alphabet was ready.'] as [
      number,
      number,
      string,
    ],
    introduceTextFontSize: '15px',
  },
  selectPassage: {
    content: {
      ...passage(
        `It is hard to see a window, because glass is clear.
Every day, many birds fly into windows and hurt themselves.
Some people put stickers on their windows.
Others hang long strings in front of the glass.
Then the birds see that there is something in the way.
So they fly around the house.`,
        80,
        50,
      ),
      type: [2, 0, 1, 1, 2, 2],
      chioce: [
        'Glass is clear.',
        'Birds fly into windows.',
        'Put stickers on the glass.',
        'Hang strings in front of it.',
        'Birds see something.',
        'Birds fly around houses.',
      ],
    },
  },
};

export default lesson;

/** With few words, among which chance finds the boxes. */
export const easy = {
  ...lesson,
  selectPassage: {
    content: {
      ...passage('It broke. We fixed it.', 80, 50),
      type: [0, 1],
      chioce: ['It broke.', 'We fixed it.'],
    },
  },
};
