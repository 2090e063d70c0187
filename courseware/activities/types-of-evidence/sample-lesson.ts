/*
 * Builds the sample questions for TypesOfEvidence, each a pair of statements of which one is
 * evidence of its kind. A statement carries two spoken replies, one to yes and one to no, and
 * correctIndex points at the one that confirms the child. pair() decides which statement stands on
 * the left.
 */
import { say } from '#framework/media';

type Said = [text: string, yes: string, no: string];

/**
 * The line breaks are for the board only; the voice gets spaces instead.
 */
const statement = ([text, yes, no]: Said, correctIndex: number) => ({
  text,
  sound: say(text.replaceAll('\n', ' ')),
  correctIndex,
  soundArray: [{ sound: say(yes) }, { sound: say(no) }],
});
const pair = (right: Said, wrong: Said, isRightFirst = true) =>
  isRightFirst ? [statement(right, 0), statement(wrong, 1)] : [statement(wrong, 1), statement(right, 0)];

/**
 * The place in the list is the kind and has to match banners in static-resource.ts: 0 fact, 1
 * quote, 2 statistic. Facts have two pairs, and the second is announced by nextQuestionSound.
 */
export default {
  evidence: [
    [
      pair(
        ['Horses have hooves.', 'Yes! That is always true.', 'Think again. Every horse has hooves.'],
        [
          'Horses are the most\nbeautiful animals.',
          'No. Some people like other animals more.',
          "Right! That is somebody's opinion.",
        ],
      ),
      pair(
        ['Oranges grow on trees.', 'Yes! Everybody can see that.', 'Think again. It is always true.'],
        ['Oranges taste better\nthan apples.', 'No. Not everybody thinks so.', 'Right! That is an opinion.'],
        false,
      ),
    ],
    [
      pair(
        [
          'Pilot Ann Reed says:\n"I check my plane\nbefore every flight."',
          'Yes! These are the words of a pilot.',
          'Look again. Somebody who knows a lot is speaking.',
        ],
        [
          'Pilots wear a uniform.',
          "No. Nobody's words are repeated here.",
          'Right! That is a fact, but not a quote.',
        ],
      ),
    ],
    [
      pair(
        [
          'Seven out of ten children\nin our class walk\nto school.',
          'Yes! Numbers tell it.',
          'Look again. There are numbers in it.',
        ],
        ['Many children walk\nto school.', 'No. There is no number in it.', 'Right! Many is not a number.'],
        false,
      ),
    ],
  ],
};
