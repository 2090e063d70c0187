/*
 * Builds a lesson with two worked examples and two question pages. Sentences are written once as
 * plain text; the numbers of new words and clues, the word times and the spoken text are all
 * worked out from them. The helpers therefore have to split a text in the same way, or the numbers
 * would point at other words.
 */
import { clip, picture, poster, say } from '#framework/media';

const scene = (place: string, ...things: string[]) => ({
  image: poster({ title: ' ', line: '', things, place, width: 800, height: 600 }),
});
const spoken = (text: string) => say(text.replaceAll('\n', ' '));

/**
 * Words and the marks . , ! ? are pieces of their own; other characters only separate, so a
 * hyphenated word gives two pieces. A text with neither gives an empty list.
 */
const piecesOf = (text: string) => text.match(/[\w'’]+|[.,!?]/g) ?? [];
/**
 * Finds the first place where all words of the phrase follow each other. In the marathon text
 * 'long run' gives 5, 6 and 'fell asleep' gives 10, 11, as the comma between them takes number 7.
 * The phrase must occur with the same capitals; otherwise the numbers start at -1.
 */
const at = (text: string, phrase: string) => {
  const [pieces, words] = [piecesOf(text), phrase.split(' ')];
  const start = pieces.findIndex((_, i) => words.every((word, k) => pieces[i + k] === word));
  return words.map((_, k) => start + k);
};
/**
 * Each word lasts 360 ms and punctuation gets no entry: the elephant text has 12 pieces but 11
 * times.
 */
const timesOf = (text: string) => piecesOf(text).flatMap((piece) => (/\w/.test(piece) ? 360 : []));

/**
 * The first of the words is the right answer. Clue numbers are joined into one flat list:
 * 'careful' and 'breaks' in the first page give 1 and 12, which the activity counts as two clues,
 * while 'laughed and hugged' gives 17, 18, 19 and counts as one.
 */
const page = (
  bgImage: { image: string },
  sentence: string,
  newWord: string,
  clues: string[],
  words: string[],
) => ({
  bgImage,
  sentence,
  sounds: [spoken(sentence)],
  time: timesOf(sentence),
  words: words.map((word) => ({ word, sound: say(word) })),
  centenceWordIndex: at(sentence, newWord),
  centenceSound: { sound: say(newWord) },
  clueWord: clues.flatMap((clue) => at(sentence, clue)),
  showsentenceSound: { sounds: clues.map((clue) => say(clue)) },
});

/**
 * Kept as constants because text, times, numbers and sound of an example must all come from the
 * same string. The line breaks shape the written text and become spaces when it is spoken.
 */
const elephant = 'The enormous elephant was too big\nto get through the door.';
const marathon = 'Mia was exhausted after the long run,\nso she fell asleep at once.';

export default {
  videoIdx: 1,
  explanation: [
    {
      bgImage: {
        image: poster({ title: '', line: '', things: [], place: 'meadow', width: 800, height: 600 }),
      },
      image: picture('elephant', 260, 260),
      positionImg: { x: 400, y: 150, scale: 1 },
      sentence: elephant,
      positionSentence: { x: 140, y: 310 },
      time: timesOf(elephant),
      indexWord: at(elephant, 'enormous')[0],
      contentSound: { sound: say('enormous') },
      sentenceSound: { sounds: [spoken(elephant)] },
      flsherSentence: [
        { sounds: [say('Drag the magnifying glass to the words that tell how the elephant was.')] },
      ],
      indexSentence: [at(elephant, 'too big')],
      foundedSound: [{ sounds: [say('Yes! It was too big for the door. So enormous means very big.')] }],
      positions: { x: 640, y: 460 },
    },
    {
      bgImage: { image: poster({ title: '', line: '', things: [], place: 'room', width: 800, height: 600 }) },
      image: picture('bed', 200, 200),
      positionImg: { x: 400, y: 110, scale: 1 },
      sentence: marathon,
      positionSentence: { x: 130, y: 240 },
      time: timesOf(marathon),
      indexWord: at(marathon, 'exhausted')[0],
      contentSound: { sound: say('exhausted') },
      sentenceSound: { sounds: [spoken(marathon)] },
      flsherSentence: [
        { sounds: [say('Find out what Mia did before.')] },
        { sounds: [say('Now find out what happened next.')] },
      ],
      indexSentence: [at(marathon, 'long run'), at(marathon, 'fell asleep')],
      foundedSound: [
        { sounds: [say('Yes! She ran a long way.')] },
        { sounds: [say('Yes! She fell asleep.')] },
      ],
      positions: { x: 660, y: 400 },
      questionInformation: {
        question: { sentence: 'What does exhausted mean?', positions: { x: 40, y: 25 } },
        questionSound: { sounds: [say('What does exhausted mean?')] },
        answer: ['very tired', 'very happy', 'very hungry'],
        position: [60, 300, 540].map((x) => ({ x, y: 105 })),
        answerSound: { beforeShining: { sounds: [say('Exhausted means very tired.')] } },
      },
    },
  ],
  pages: [
    page(
      scene('garden', 'teacup-without-handle'),
      'Be careful with this cup!\nIt is so fragile that it breaks\nwhen you only touch it.',
      'fragile',
      ['careful', 'breaks'],
      ['easy to break', 'very old', 'full of tea', 'cheap'],
    ),
    page(
      scene('meadow', 'dog'),
      'Ben searched for his dog all day.\nHe was delighted when it came back.\nHe laughed and hugged it.',
      'delighted',
      ['laughed and hugged'],
      ['very happy', 'angry', 'afraid', 'a little sad'],
    ),
  ],
  endVideo: { sound: clip('Great work! The words around a new word help you.') },
};
