/*
 * Provides two lessons for the problem and solution activity, a full one as default export and a
 * tiny one named easy. type and chioce describe the sentences by position, so both follow the
 * order of the text. easy copies the full lesson and replaces selectPassage as a whole, so nothing
 * of the longer second text is left in it.
 */
import { picture, say } from '#framework/media';

/**
 * The split drops the space or line break after an end mark and keeps the mark. 'It broke. We
 * fixed it.' gives lengths 9 and 12, hence times of 958 and 1144. A title without an end mark
 * stays one piece.
 */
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
        `It is light in a house with big windows.
Every day, many birds fly into the clear glass and hurt themselves.
Some people put stickers on their windows.
Others hang long strings in front of the glass.
You can still look out between them.
In the morning, birds sing in the garden.`,
        80,
        50,
      ),
      type: [2, 0, 1, 1, 2, 2],
      chioce: [
        'Big windows let light in.',
        'Birds fly into windows.',
        'Put stickers on the glass.',
        'Hang strings in front of it.',
        'You can look out.',
        'Birds sing in the garden.',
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
