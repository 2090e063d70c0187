/*
 * Offers lessons for the reading exercise, from short pages with a picture to a long one without,
 * which gets the wide layout. Text is escaped for display, while its sound is made from the plain
 * lines. `easy` carries its escaped text ready-made and has no sound, so it can be recorded
 * without listening first.
 */
import { picture, say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';

/**
 * `thing` may be left out; `image` is then undefined and not a picture without a name. `time` is
 * in seconds and grows with the text.
 */
const page = (lines: string[], time: number, thing?: string) => ({
  longText: escapeText(lines.map((line) => `<p>${line}</p>`).join('')),
  sound: say(lines.join(' ')),
  image: thing && picture(thing, 200, 150),
  time,
});

export default {
  firstAudio: { sound: say('Listen first. Then read it aloud.') },
  pages: [
    page(['The sun is hot.', 'The duck is in the water.'], 8, 'duck'),
    page(['A little grasshopper jumps over the butterfly.', 'It lands on a red umbrella.'], 12, 'umbrella'),
    page(
      [
        'In the morning Sam takes his dog to the park.',
        'They run to the big tree. They run around the lake.',
        'The dog sees a squirrel and barks.',
        'The squirrel climbs up the tree and looks down.',
        '"Come down and play!" says Sam. The squirrel does not come.',
        'So Sam puts a nut under the tree.',
        'Then he goes home. The dog is tired, and Sam is tired, too.',
        'In the evening the squirrel comes down. It finds the nut and eats it.',
      ],
      40,
    ),
  ],
};

/** Can be solved by chance. */
export const easy = { pages: [{ longText: 'The%20sun%20is%20hot.', time: 5 }] };
