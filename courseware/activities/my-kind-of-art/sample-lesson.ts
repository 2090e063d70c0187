/*
 * Builds a complete lesson: a page of three new words, two pages with an article each, a
 * dictionary and six cards to sort. Small builders turn plain texts into page elements, so that
 * the text shown, its sound and its word times come from the same string. The default export puts
 * them together in the order in which they are played.
 */
import { picture, say } from '#framework/media';
import type { CardEntry } from '../story-circles/circles';
import type { PageElement } from './book-page';

/**
 * A word takes 140 milliseconds and 55 more for each character: "fold" gets 140 + 55 * 4 = 360.
 * Braces and full stops don't count, while hyphens and apostrophes stay inside their word. A text
 * without words gives `undefined`, which the reading takes as an empty list.
 */
const timesOf = (text: string) => text.match(/[\w'-]+/g)?.map((word) => 140 + 55 * word.length);
/**
 * Speech gets the text without the braces of bold words, and with spaces in place of line breaks.
 */
const plain = (text: string) => text.replace(/[{}]/g, '').replaceAll('\n', ' ');

/**
 * `autoPlay` is off unless it is asked for, so the titles of the articles are shown but not read.
 */
const title = (text: string, autoPlay = false): PageElement => ({
  type: 'title',
  text,
  x: 90,
  y: 40,
  lineHeight: 40,
  font: { fontSize: 32, fill: '#2f6fb0' },
  time: timesOf(text),
  autoPlay,
  sound: say(text),
});
/**
 * Words stand 120 apart, each meaning 44 below its word. For `i` = 2 the word is at 360 and its
 * meaning at 404.
 */
const newWord = (i: number, text: string, meaning: string): PageElement => ({
  type: 'newWord',
  text,
  x: 90,
  y: 120 + 120 * i,
  font: { fontSize: 30, fill: '#e2473c', fontWeight: 'bold' },
  sound: say(text),
  explanation: {
    text: meaning,
    x: 90,
    y: 164 + 120 * i,
    lineHeight: 30,
    font: { fontSize: 25, fill: '#000000' },
    time: timesOf(meaning),
    sound: say(meaning),
  },
});
/**
 * The braces stay in `text`, since the layout finds the bold words by them; only the sound is made
 * from the plain text.
 */
const article = (text: string): PageElement => ({
  type: 'article',
  text: [text],
  position: [{ x: 90, y: 110 }],
  lineHeight: 42,
  font: { fontSize: 28, fill: '#000000' },
  time: timesOf(text),
  sound: say(plain(text)),
});
const image = (name: string, x: number, y: number): PageElement => ({
  type: 'image',
  x,
  y,
  image: picture(name, 150, 150),
});
/**
 * Line breaks in a meaning shape the text on the card and become spaces when it is said.
 */
const entry = (text: string, type: string, meaning: string) => ({
  text,
  type,
  sound: say(text),
  explanation: { text: meaning, sound: say(meaning.replaceAll('\n', ' ')) },
});
/**
 * Four cards fill a row. Card 5 gets column 1 and row 1, so x = 104 + 190 = 294 and y = 474 + 62 =
 * 536.
 */
const card = (i: number, target: CardEntry['target'], text: string) => ({
  x: 104 + 190 * (i % 4),
  y: 474 + 62 * Math.floor(i / 4),
  image: picture('whitePanel', 180, 54),
  highlight: { image: picture('yellowLitPanel', 180, 54) },
  sound: say(text),
  wrong: { sound: say(text) },
  target,
  textArr: [{ text, y: 2 }],
});

/**
 * The dictionary keys have to equal the words in double braces, or the bold word won't open a
 * card.
 */
export default {
  book: [
    {
      page: [
        title('New words', true),
        newWord(0, 'fold', 'When you fold paper, you lay one part over the other.'),
        newWord(1, 'clay', 'Clay is soft, heavy earth. You can make pots of it.'),
        newWord(2, 'oven', 'An oven is a box that gets very hot.'),
      ],
    },
    {
      page: [
        title('Paper animals'),
        article(
          'Some artists need only one thing: {{paper}}.\nThey {{fold}} it with their hands, again and again.\nThey do not cut it, and they do not need glue.\nSoon there is a bird, a frog or a fish!',
        ),
        image('bird', 560, 330),
      ],
    },
    {
      page: [
        title('Clay animals'),
        article(
          'Other artists work with {{clay}}. It is soft and wet.\nWith their hands they make a cat or a horse.\nThen the animal goes into a very hot {{oven}}.\nAfter that it is as hard as stone.',
        ),
        image('horse', 560, 330),
      ],
    },
  ],
  dictionary: {
    paper: entry('paper', 'noun', 'Books are made of paper.\nYou write and draw on it.'),
    fold: entry('fold', 'verb', 'When you fold paper,\nyou lay one part over the other.'),
    clay: entry('clay', 'noun', 'Clay is soft, heavy earth.'),
    oven: entry('oven', 'noun', 'An oven is a box\nthat gets very hot.'),
  },
  leftIco: { image: picture('bird', 60, 56) },
  rightIco: { image: picture('horse', 60, 56) },
  choiceArr: [
    card(0, 'left', 'paper'),
    card(1, 'middle', 'animals'),
    card(2, 'right', 'a hot oven'),
    card(3, 'left', 'folding'),
    card(4, 'middle', 'made by hand'),
    card(5, 'right', 'soft clay'),
  ],
};
