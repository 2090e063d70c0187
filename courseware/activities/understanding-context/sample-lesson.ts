/*
 * Makes up a small lesson with one example and two questions. The spoken lines and the positions
 * of the clues are computed from the sentences, so a changed text keeps them in step.
 */
import { say } from '#framework/media';

const piecesOf = (text: string) => text.match(/[\w'’]+|[.,!?]/g) ?? [];
/**
 * Gives the piece numbers of a phrase: "four legs" in the second dog sentence is 7 and 8. The
 * phrase must occur word for word, since without a match the numbers would start at -1.
 */
const at = (text: string, phrase: string) => {
  const [pieces, words] = [piecesOf(text), phrase.split(' ')];
  const start = pieces.findIndex((_, i) => words.every((word, k) => pieces[i + k] === word));
  return words.map((_, k) => start + k);
};

/** `clues` rule out the third and the second word. */
const question = (sentences: string[], word: string[], clues: [string, string]) => ({
  sentences: sentences.map((sentence) => ({
    sentence,
    time: piecesOf(sentence).flatMap((piece) => (/\w/.test(piece) ? 350 : [])),
    sounds: [say(sentence.replaceAll('\n', ' ').replace('______', 'something'))],
  })),
  word,
  headword: clues.map((clue, i) => ({ indexs: at(sentences[i + 1], clue), sounds: [say(clue)] })),
  contentWord: {
    indexs: at(sentences[2], clues[1]),
    trueSound: { sounds: [say(`Yes! "${clues[1]}" shows that "${word[0]}" is right.`)] },
    noSound: { sounds: [say(`Look: "${clues[1]}" shows it.`)] },
  },
});

/**
 * Words go from the one that fits to the end to the one that falls first: "cold" rules out the
 * sunglasses, "hands are warm" the scarf.
 */
export default {
  isMoreAct: true,
  isNeedExam: true,
  exmaple: {
    ...question(
      [
        'I see a ______.',
        'I see a ______.\nIt has four legs.',
        'I see a ______.\nIt has four legs,\nand it barks at the postman.',
      ],
      ['dog', 'cat', 'bird'],
      ['four legs', 'barks'],
    ),
    sounds: ['dog', 'cat', 'bird'].map((word) => say(word)),
  },
  pages: [
    question(
      [
        'Mia puts on her ______.',
        'Mia puts on her ______,\nbecause it is cold.',
        'Mia puts on her ______,\nbecause it is cold.\nNow her hands are warm,\nand she builds a snowman.',
      ],
      ['gloves', 'scarf', 'sunglasses'],
      ['cold', 'hands are warm'],
    ),
    question(
      [
        'Ben goes to the ______.',
        'Ben goes to the ______\nwith his towel.',
        'Ben goes to the ______\nwith his towel and a bucket.\nHe wants to build\na big sandcastle.',
      ],
      ['beach', 'swimming pool', 'library'],
      ['towel', 'sandcastle'],
    ),
  ],
};
