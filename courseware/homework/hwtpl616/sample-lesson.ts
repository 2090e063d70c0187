/*
 * A sample story with four questions, and a very short lesson with one. Both are written as plain
 * lines, which the helpers turn into escaped paragraphs, the form that the activity unescapes
 * before it shows them.
 */
import { say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';

/**
 * Joins the paragraphs before escaping, so that tags within a line, like the bold title, are kept
 * as mark-up too.
 */
const paragraphs = (...lines: string[]) => escapeText(lines.map((line) => `<p>${line}</p>`).join(''));

/**
 * The first option has to be the right answer; the activity mixes the boxes when it builds the
 * question.
 */
const page = (question: string, ...options: string[]) => ({
  question: paragraphs(question),
  options: options.map((text) => ({ text: paragraphs(text) })),
});

/**
 * isRandom is not set, so the questions keep this order and 4 in the bar is the one about leaving
 * the hat. That question has four options, the others three.
 */
export default {
  firstAudio: { sound: say('Read the story. Then answer the questions.') },
  passage: paragraphs(
    '<b>The lost hat</b>',
    'Grandpa has an old red hat. He wears it every day. One windy morning the hat flies away!',
    'It flies over the school and over the river. It falls into a tree.',
    'A bird finds it. "What a soft, warm nest!" says the bird, and she lays three eggs in it.',
    'Grandpa and Lily look for the hat all day. In the evening Lily sees it in the tree. "Don\'t take it," says Grandpa. "The bird needs it more than I do."',
    "In summer three little birds sing in front of Grandpa's window. Grandpa wears a new hat now. It is blue.",
  ),
  pages: [
    page('What colour is the old hat?', 'red', 'blue', 'green'),
    page('Why does the hat fly away?', 'It is windy.', 'A bird takes it.', 'Lily throws it.'),
    page('Where does Lily see the hat?', 'in a tree', 'in the river', 'in the school'),
    page(
      'Why does Grandpa leave the hat there?',
      'The bird needs it for her eggs.',
      'The tree is too tall for Grandpa and Lily to climb.',
      'He does not like his old hat any more.',
      'It fell into the water and is wet.',
    ),
  ],
};

/** Can be solved by chance. */
export const easy = {
  passage: paragraphs('Tom has a cat.'),
  pages: [page('What does Tom have?', 'a cat', 'a dog')],
};
