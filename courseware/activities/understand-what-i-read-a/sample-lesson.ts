/*
 * Builds a lesson about sunflowers: a cover, four story pages and three questions, which the tests
 * of the activity play through. The helpers give pages and hints the shape that the activity
 * reads, so the data below holds little more than texts and picture names. Pages, starred words
 * and passages are tied together by wording and page number, so a change to a page text has to be
 * carried over to its cards, hints and passages.
 */
import { say } from '#framework/media';
import { keyword, option, passage, scene, title } from '../magic-trick/sample-parts';

/**
 * Puts the whole text in one block at x 50, y 30 and collects the remaining arguments as word
 * cards; with none, as on the second page, boldWord is an empty list. The 26px style given here
 * replaces the 16px that the activity uses for pages without a style.
 */
const page = (bgImage: { image: string }, letter: string, ...boldWord: ReturnType<typeof keyword>[]) => ({
  bgImage,
  list: [{ letter, position: { x: 50, y: 30 } }],
  boldWord,
  style: { font: '26px Century Gothic' },
});
/**
 * Adds the spoken text to a small scene, because the activity draws and says the same firstWrong
 * object.
 */
const hint = (text: string, ...things: string[]) => ({
  ...scene('meadow', 220, 112, ...things),
  sound: say(text),
});

/**
 * Passages count story pages from 1 and repeat part of a single printed line: passage(3, 'in the
 * evening they look west.') is the last line of the third page.
 */
export default {
  firstPage: {
    bgImage: scene('garden', 800, 600, 'sunflower', 'seedling', 'honeybee'),
    list: { title: title('The Sunflower', 90, 460, 110) },
  },
  pages: {
    storyPages: [
      page(
        scene('meadow', 800, 600, 'seedling', 'droplet'),
        'A sunflower begins as a small *seed*.\nThe seed lies in the earth. It needs water and sun.',
        keyword('seed', 'A plant grows\nout of it.', 'seedling'),
      ),
      page(
        scene('garden', 800, 600, 'sunflower', 'person-standing'),
        'The plant grows fast. After three months\nit can be taller than a man!',
      ),
      page(
        scene('meadow', 800, 600, 'sunflower', 'sunflower', 'sunflower'),
        'Young sunflowers turn to the sun.\nIn the morning they look east,\nin the evening they look west.',
      ),
      page(
        scene('meadow', 800, 600, 'honeybee', 'sunflower', 'bird'),
        'Bees come to the flower. They look for *nectar*.\nIn autumn the flower has more than a thousand seeds.\nBirds eat them. We make *sunflower oil* from them, too.\nSome seeds fall down.\nNext spring there will be new sunflowers.',
        keyword('nectar', 'A sweet juice\nin flowers.', 'honeybee'),
        keyword('sunflower oil', 'Oil from the seeds\nof sunflowers.\nWe cook with it.', 'cooking'),
      ),
    ],
    questionArr: [
      {
        text: 'What does a seed need?',
        option: [option('water and sun', true), option('honey and bread'), option('a bird')],
        keyWords: ['need'],
        firstWrong: hint('Look at the first page. What does the seed need?', 'seedling'),
        secoudWrong: [passage(1, 'It needs water and sun.')],
      },
      {
        text: 'Where do young sunflowers look in the evening?',
        option: [option('They look west.', true), option('They look east.'), option('They look down.')],
        keyWords: ['Where', 'evening'],
        firstWrong: hint('Where is the sun in the evening? Look at page three.', 'sun'),
        secoudWrong: [passage(3, 'in the evening they look west.')],
      },
      {
        text: 'Why will there be new sunflowers next spring?',
        option: [
          option('Because some seeds fall down.', true),
          option('Because bees look for nectar and carry it home.'),
          option('Because people make oil from the seeds.'),
        ],
        keyWords: ['new sunflowers'],
        firstWrong: hint(
          'Where do new sunflowers come from? Look at the last page.',
          'sunflower',
          'seedling',
        ),
        secoudWrong: [
          passage(4, 'In autumn the flower has more than a thousand seeds.'),
          passage(4, 'Some seeds fall down.'),
        ],
      },
    ],
  },
};

/** What a child that presses anything finds sooner than among all pages and words. */
export const knows = ['greenCheckBtn', 'closeBtn'];
