/*
 * Builds a complete lesson about one fable with small helpers, so that a text, its sound and its
 * word times come from the same string. The chart is held together by index: entry i of trueWord,
 * viewWord and falseSound.sounds belongs to box i. There is no contrastWord, so this lesson plays
 * without a second chart.
 */
import { poster, say } from '#framework/media';

/**
 * Line breaks serve the layout on the screen; in the spoken text they become spaces.
 */
const plain = (text: string) => text.replaceAll('\n', ' ');
/** About as many milliseconds for each word as it takes to say it. */
const timed = (text: string) => (text.match(/[\w’]+/g) ?? []).map((word) => 130 + 50 * word.length);

/**
 * The activity picks the sounds by position, the word first and its sentence second. time has one
 * number for each word of the sentence: “hare” gets 130 + 50 * 4 = 330.
 */
const titleWord = (y: number, word: string, sentence: string) => ({
  word,
  sentence,
  fontSize: '18px',
  x: 60,
  y,
  sounds: [say(word), say(sentence)],
  time: timed(sentence),
});

/**
 * Sentences stand 85 apart, so the third is at y = 115 + 85 * 2 = 285. words may be shorter than
 * sentences: the gaps become empty lists, which keeps one list for each sentence.
 */
const page = (
  things: string[],
  place: string,
  sentences: string[],
  words: ReturnType<typeof card>[][] = [],
) => ({
  image: poster({ title: '', line: '', things, place, width: 310, height: 330 }),
  imageposition: { x: 55, y: 110 },
  fontSize: '20px',
  sentence: sentences,
  sentenceposition: sentences.map((_, i) => ({ x: 425, y: 115 + 85 * i })),
  sounds: sentences.map((sentence) => say(plain(sentence))),
  time: sentences.map(timed),
  conterWord: sentences.map((_, i) => words[i] ?? []),
});

/**
 * index counts the words of the sentence from 0: in “They start on the long road.” the word “long”
 * is 4. Rewording a sentence can therefore move its card to another word.
 */
const card = (index: number, vocabulary: string, text: string) => ({
  index,
  vocabulary,
  introduce: [
    { text: 'A new word:', sounds: [say(`A new word: ${vocabulary}.`)] },
    { text, sounds: [say(plain(text))] },
  ],
});

/**
 * The right answer has to come first; the activity mixes the places on the screen itself.
 */
const cue = (question: string, ...options: [string, string, string]) => ({
  questionsound: say(question),
  options: options.map((selectWord) => ({ selectWord, sound: say(selectWord) })),
});

export default {
  trueWord: ['a hare and\na tortoise', 'on a road\nto the river', 'They run a race.', 'The tortoise wins.'],
  titleContent: {
    title: { word: 'The Hare and the Tortoise', x: 60, y: 60 },
    titleWords: [
      titleWord(140, 'hare', 'A hare has long ears and can run very fast.'),
      titleWord(230, 'tortoise', 'A tortoise is slow and carries its house.'),
      titleWord(320, 'race', 'In a race, everybody wants to be the first.'),
    ],
  },
  viewtitle: {
    word: 'The Hare and the Tortoise',
    position: { x: 275, y: 30 },
    sound: say('The Hare and the Tortoise'),
  },
  pages: [
    page(
      ['rabbit', 'turtle'],
      'meadow',
      [
        'A hare laughs at a tortoise:\n“You are so slow!”',
        '“Let’s run a race to the river,”\nsays the tortoise.',
        'They start on the long road.\nThe hare runs away.',
      ],
      [[], [], [card(4, 'long', 'A long road takes\na lot of time.')]],
    ),
    page(
      ['rabbit', 'zzz'],
      'garden',
      [
        'Soon the hare is tired. He lies\ndown under a tree and sleeps.',
        'The tortoise walks and walks.\nShe does not stop.',
      ],
      [[card(4, 'tired', 'When you are tired,\nyou want to sleep.')]],
    ),
    page(['turtle', 'trophy'], 'sunset', [
      'The hare wakes up. He runs as\nfast as he can.',
      'But the tortoise is at the river.\nShe has won the race!',
    ]),
  ],
  viewWord: [
    cue('Who is in the story?', 'a hare and a tortoise', 'a dog and a cat', 'two old trees'),
    cue('Where does it happen?', 'on a road to the river', 'in a big city', 'on the moon'),
    cue('What happens?', 'They run a race.', 'They build a house.', 'They catch a fish.'),
    cue('How does it end?', 'The tortoise wins.', 'The hare wins.', 'They both get lost.'),
  ],
  falseSound: {
    sounds: [
      'Think of the animals in the pictures.',
      'Where do the hare and the tortoise run to?',
      'What do the hare and the tortoise do?',
      'Who comes to the river first?',
    ].map((text) => say(text)),
  },
};
