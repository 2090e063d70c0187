/*
 * Builds the data of a lesson about a book: a table of contents, a section with pictures and two
 * columns of text, three questions and a glossary. The questions point at words by number, and at
 * works those numbers out from pieces, the text of both columns in one list, left before right.
 * left and right are therefore used twice, for the numbers and for ways, so a change to a text
 * renumbers what follows without any number being edited by hand.
 */
import { picture, say } from '#framework/media';

/**
 * Makes two entries at one height with one key, the chapter name and its page number. The row for
 * Growing up adds isRight and pageSound to both.
 */
const line = (text: string, page: string, y: number, key: string) => [
  { text, x: 440, y, size: 14, key },
  { text: page, x: 735, y, size: 14, key },
];

const left = [
  'A newborn baby is about fifty\ncentimetres long. It cannot walk,\nand it sleeps for most of the day.',
  'In its first year a baby grows\nfaster than ever again. At its first\nbirthday it is half as long again.',
];
const right = [
  'Your bones grow at their ends.\nThere the bone is still soft.',
  'You grow most while you sleep.\nThen your body makes a hormone\nthat tells the bones to grow.',
  'When you are about eighteen,\nthe ends of your bones are hard.\nThen you stop growing.',
];

/** Words and marks have numbers of their own. */
const pieces = [...left, ...right].join(' ').match(/\w+|[.,]/g) ?? [];
/**
 * Gives the numbers of a phrase's words at its first occurrence: at('fifty centimetres') is [5,
 * 6], since A, newborn, baby, is and about take 0 to 4. Line breaks are no pieces, but full stops
 * and commas are, so a phrase that runs across a mark has to name it as a word. For a phrase that
 * is not found the numbers start at -1.
 */
const at = (phrase: string) => {
  const words = phrase.split(' ');
  const start = pieces.findIndex((_, i) => words.every((word, k) => pieces[i + k] === word));
  return words.map((_, k) => start + k);
};

/**
 * In each question rightIndexs repeats one of the three phrases of lightIndexs. Heights of the
 * texts grow by a fixed step, so the left ones stand at y 100 and 210. Glossary meanings keep
 * their line breaks in words but are spoken with spaces instead.
 */
export default {
  contents: [
    { text: 'My Body Book', y: 45, size: 22, isTitle: true },
    { text: 'Table of Contents', y: 100, size: 16, isSubTitle: true },
    ...line('Skin and hair', '4', 165, 'skin'),
    ...line('Growing up', '6', 215, 'growing').map((part) => ({
      ...part,
      isRight: true,
      pageSound: { sound: say('Growing up, on page six.') },
    })),
    ...line('Food for your body', '8', 265, 'food'),
    ...line('How your eyes see', '10', 315, 'eyes'),
    ...line('Index', '12', 365, 'index'),
  ],
  section: {
    title: 'Growing up',
    subTitle: 'From baby to adult',
    imgs: [
      { image: picture('baby', 110, 110), x: 60, y: 350, wordX: 60, words: 'A newborn baby', isRight: false },
      {
        image: picture('ruler', 110, 110),
        x: 220,
        y: 350,
        wordX: 215,
        words: 'How tall are you?',
        isRight: false,
      },
      {
        image: picture('bed', 120, 120),
        x: 520,
        y: 380,
        wordX: 512,
        words: 'Is your bed long enough?',
        isRight: false,
      },
    ],
    ways: [
      { texts: left.map((words, i) => ({ words, x: 42, y: 100 + 110 * i, fontSize: '18px' })) },
      { texts: right.map((words, i) => ({ words, x: 422, y: 70 + 95 * i, fontSize: '18px' })) },
    ],
  },
  questions: [
    {
      sounds: [say('Read about growing up.'), say('Which orange word means: just born?')],
      lightIndexs: [at('newborn'), at('birthday'), at('hormone')],
      rightIndexs: at('newborn'),
      tryAgain: { sound: say('Try again!') },
      firstWrong: { sounds: [say("That's another word. Look it up in the glossary!")] },
      twiceWrong: { sound: say("That's not the word.") },
      rightSound: { sound: say('Newborn means just born.') },
    },
    {
      sounds: [say('Here is the next question.'), say('How long is a newborn baby?')],
      lightIndexs: [at('fifty centimetres'), at('first year'), at('eighteen')],
      rightIndexs: at('fifty centimetres'),
      tryAgain: { sound: say('Try again!') },
      firstWrong: { sounds: [say('Look for a length. The first lines tell it.')] },
      twiceWrong: { sound: say("That doesn't tell how long it is.") },
      rightSound: { sound: say('It is about fifty centimetres long.') },
    },
    {
      sounds: [say('Now the last question.'), say('When do you grow most?')],
      lightIndexs: [at('walk'), at('while you sleep'), at('ends')],
      rightIndexs: at('while you sleep'),
      tryAgain: { sound: say('Try again!') },
      firstWrong: { sounds: [say('Read the right page again. What does your body do at night?')] },
      twiceWrong: { sound: say("No, that's not the time.") },
      rightSound: { sound: say('You grow most while you sleep.') },
    },
  ],
  glossaryList: [
    ['birthday', 'the day of the year on\nwhich you were born'],
    ['hormone', 'something that your body\nmakes to tell its parts what to do'],
    ['newborn', 'just born'],
  ].map(([word, meaning], i) => ({
    words: `*${word}* ${meaning}`,
    x: 415,
    y: 95 + 95 * i,
    sounds: [say(word), say(meaning.replaceAll('\n', ' '))],
  })),
};
