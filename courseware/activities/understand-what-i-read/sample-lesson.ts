/*
 * Builds a lesson about the blue whale: a cover, five text pages and three questions. Unlike
 * nested lesson data, much of it is packed into strings, with a bar between a text and what
 * belongs to it and commas between the items of a list. The helpers do the packing, so texts and
 * tips can be written plainly below.
 */
import { picture, say } from '#framework/media';
import { scene } from '../magic-trick/sample-parts';

/**
 * Joins a text and its sound with a bar, so the text itself should not contain one.
 */
const read = (text: string) => `${text}|${say(text)}`;
/**
 * Appends the position to the text behind a bar and takes only the image out of the scene.
 */
const page = (text: string, ...things: string[]) => ({
  pic: scene('sea', 800, 600, ...things).image,
  str: `${text}|50,36`,
  fontSize: 0.045,
  fontColor: '#0B2F55',
});

/** Tips are read beside the pages with these numbers. */
const question = (q: string, sels: string[], wavYes: string, tips: [page: number, text: string][]) => ({
  q: read(q),
  sels: sels.map(read),
  wavYes: say(wavYes),
  wavRef: tips.map(([, text]) => say(text)).join(','),
  refItemIndex: tips.map(([index]) => index).join(','),
  tipIcon: picture('tipBtn', 60, 60),
});

/**
 * The cover is item 0, so tip number 4 means the page about shrimps. Each question lists its right
 * answer first. Tips become two lists of equal length and order: the second question gives
 * refItemIndex "3,3" and two sounds in wavRef, one for each sentence on page three.
 */
export default {
  isBegins: true,
  topItems: [
    {
      pic: scene('sea', 800, 600, 'whale', 'fish', 'coral').image,
      titlePic: picture('written The Blue Whale card', 460, 110),
      titlePosition: [170, 40],
    },
    page('The blue whale is the largest animal\nin the world.', 'whale'),
    page('It can be as long as three buses.', 'whale', 'bus', 'bus'),
    page(
      'It looks like a fish, but it is no fish.\nA fish can breathe under water. A whale cannot.\nIt has to come up and take a breath of air.\nThen we see a fountain of water drops.',
      'spouting-whale',
      'fish',
    ),
    page(
      'The whale eats shrimps. They are very small,\nso it needs millions of them each day.',
      'shrimp',
      'whale',
    ),
    page(
      'A whale calf drinks milk from its mother.\nIt grows as heavy as an elephant in a few weeks.',
      'whale',
      'glass-of-milk',
    ),
  ],
  pages: [
    question(
      'What does the blue whale eat?',
      ['very small shrimps', 'milk and bread', 'elephants'],
      'The blue whale eats shrimps.',
      [[4, 'The whale eats shrimps.']],
    ),
    question(
      'Why does a whale come up?',
      ['because it needs air', 'because it wants to see the buses', 'because it looks for its mother'],
      'A whale cannot breathe under water. It needs air.',
      [
        [3, 'A fish can breathe under water. A whale cannot.'],
        [3, 'It has to come up and take a breath of air.'],
      ],
    ),
    question(
      'How long can a blue whale be?',
      ['as long as three buses', 'as long as one fish', 'as long as a bed'],
      'It can be as long as three buses.',
      [[2, 'It can be as long as three buses.']],
    ),
  ],
};

/** What a child that presses anything finds sooner than among all pages. */
export const knows = ['greenCheckBtn', 'closeBtn'];
