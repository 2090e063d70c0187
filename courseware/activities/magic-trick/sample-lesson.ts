/*
 * Supplies a complete lesson for the activity: a cover with two titles, five story pages and three
 * questions. The helper `page` turns one marked-up string into both the printed text and the
 * speech, and the builders from the parts module make pictures, keywords, options and passages.
 * The phrases in `keyWords`, in the passages and in the keywords are looked up in the printed
 * text, so a change of wording has to be made in both places.
 */
import { say } from '#framework/media';
import { keyword, option, passage, scene, title } from './sample-parts';

/**
 * Asterisks in `letter` enclose the bold words, which are the ones that can be pressed; each needs
 * a keyword among the further arguments to have a card.
 */
const page = (bgImage: { image: string }, letter: string, ...boldWord: ReturnType<typeof keyword>[]) => {
  // The speech gets neither the asterisks nor the line breaks: 'to Mia.\n"There' becomes 'to Mia.
  // "There', so the words on both sides of a break stay apart.
  const text = letter.replaceAll('*', '').replaceAll('\n', ' ');
  // The whole page is a single block, so 380 milliseconds hold for each of its words.
  const list = [{ letter, position: { x: 50, y: 30 }, sounds: [say(text)], time: 380 }];
  return { bgImage, list, boldWord, style: { font: '24px Century Gothic' } };
};

/**
 * Without `goToStory` the guess comes first. Break 1 stops after the second page and break 4 after
 * the fifth, each followed by a question. Passages count from the cover, so `passage(2, ...)` is
 * `storyPages[1]`, the page with the scarf. The guess has an empty `secoudWrong` because it allows
 * one try and is never explained.
 */
export default {
  firstPage: {
    bgImage: scene('violet', 800, 600, 'top-hat', 'magic-wand', 'sparkles'),
    list: {
      title: title('The Magic Hat', 90, 460, 110),
      line: title('A story about Ben and Mia', 200, 340, 60),
    },
  },
  pages: {
    storyBreakPoint: [1, 4],
    storyPages: [
      page(
        scene('room', 800, 600, 'top-hat', 'boy'),
        'Ben has a tall black hat. "Look!" he says to Mia.\n"There is nothing in my hat. It is *empty*."',
        keyword('empty', 'There is nothing\nin it.', 'basket'),
      ),
      page(
        scene('room', 800, 600, 'top-hat', 'scarf'),
        'Ben puts a red scarf over the hat.\nThen he says a *magic word*: "*Abracadabra!*"',
        keyword('magic word', 'You say it before\nsomething magic\nhappens.', 'magic-wand'),
        keyword('Abracadabra', 'A word that magicians\nsay. It is a very\nold word.', 'sparkles'),
      ),
      page(
        scene('room', 800, 600, 'rabbit', 'top-hat'),
        'The scarf moves! Ben takes it away.\nTwo long ears come out of the hat. It is a white rabbit!',
      ),
      page(
        scene('room', 800, 600, 'rabbit', 'girl', 'carrot'),
        'Mia *claps* her hands. "How did you do that, Ben?"\nShe looks under the table and behind the door.\nShe looks into the hat and finds a carrot,\nbut she does not find out how Ben did it.',
        keyword(
          'claps',
          'She hits one hand\nwith the other, because\nshe likes it.',
          'clapping-hands',
          'clap',
        ),
      ),
      page(
        scene('room', 800, 600, 'boy', 'rabbit', 'top-hat'),
        'Ben smiles. "I can\'t tell you," he says.\n"A *magician* never tells a secret!"',
        keyword('magician', 'Somebody who does\nmagic tricks.', 'top-hat'),
      ),
    ],
    questionArr: [
      {
        text: 'Look at the cover. What will come out of the hat?',
        sound: say('Look at the cover. What will come out of the hat?'),
        option: [
          option('A rabbit will come out.', true),
          option('A bird will come out.'),
          option('Some flowers will come out.'),
        ],
        keyWords: 'hat',
        firstWrong: { sound: say('Look at the cover.') },
        secoudWrong: [],
        autoScrollLen: 0,
      },
      {
        text: 'What does Ben put over the hat?',
        sound: say('What does Ben put over the hat?'),
        option: [option('a red scarf', true), option('a white rabbit'), option('his hands')],
        keyWords: 'over the hat',
        firstWrong: { sound: say('What lies over the hat? Look at the second page.') },
        secoudWrong: [passage(2, 'Ben puts a red scarf over the hat.')],
        autoScrollLen: 1,
      },
      {
        text: "Why doesn't Ben tell Mia how he did it?",
        sound: say("Why doesn't Ben tell Mia how he did it?"),
        option: [
          option('Because magicians keep their secrets.', true),
          option('Because he does not like Mia.'),
          option('Because he does not know it.'),
        ],
        keyWords: 'Why',
        firstWrong: { sound: say('Why does he not tell her? Look at the last page.') },
        secoudWrong: [
          passage(4, 'How did you do that, Ben?'),
          passage(5, 'A magician never tells a secret!'),
        ],
        autoScrollLen: 1,
      },
    ],
  },
};

/** What a child that presses anything finds sooner than among all pages and words. */
export const knows = ['greenCheckBtn', 'closeBtn'];
