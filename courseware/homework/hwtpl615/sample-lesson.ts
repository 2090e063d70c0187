/*
 * Two pages of sample text with blanks, and an easy page with a single blank. The helper wraps
 * plain lines in a styled paragraph and escapes the result, which is the form the activity
 * unescapes.
 */
import { say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';

/**
 * Options are given with the answers first, in the order of the blanks; words beyond these are
 * spare.
 */
const page = (text: string, ...options: string[]) => ({
  text: escapeText(`<p style="font-size: 22px">${text.replaceAll('\n', '<br>')}</p>`),
  options: options.map((text) => ({ text })),
});

/**
 * The second page has six blanks and nine words, so sister, crocodile and sleeps are spare.
 */
export default {
  firstAudio: { sound: say('Read the text. Drag the right words into it.') },
  pages: [
    page(
      'It is raining.\nTake your ____ and put on your boots.\nYour ____ will stay dry.',
      'umbrella',
      'feet',
      'sun',
    ),
    page(
      [
        'Anna goes to the zoo with her ____ Ben.',
        'First they see the ____. He is big and grey and sleeps in the water.',
        'Then they feed the ____ with long, red carrots.',
        'A little monkey takes ____ and puts it on its head!',
        "At five o'clock the zoo ____, and they go home by ____.",
      ].join('\n'),
      'brother',
      'hippopotamus',
      'rabbits',
      "Ben's new hat",
      'closes',
      'bus',
      'sister',
      'crocodile',
      'sleeps',
    ),
  ],
};

/** Can be solved by chance. */
export const easy = { pages: [page('The sun is ____.', 'yellow')] };
