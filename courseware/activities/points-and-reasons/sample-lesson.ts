/*
 * Builds two questions for trying out the table game, each with a point, six cards and a closing
 * paragraph. A helper derives the sounds from the texts, so a lesson is written as plain
 * sentences, and it marks the right cards by their position.
 */
import { say } from '#framework/media';

/**
 * Cards carry line breaks to fit their panels, but are spoken as one line: 'Trees make\nthe air
 * clean.' is said as "Trees make the air clean."
 */
const plain = (text: string) => text.replaceAll('\n', ' ');

/** The first four cards are right. */
const question = (point: string, cards: string[], setences: string) => {
  // The card keeps its breaks while the sound is made without them. The same sound values go into
  // rightAnswer, which is how the game knows a right card.
  const options = cards.map((word) => ({ word, sound: say(plain(word)) }));
  return {
    question: point,
    sound: say(plain(point)),
    tipSound: { sound: say('Here are six cards.') },
    options,
    rightAnswer: options.slice(0, 4).map(({ sound }) => sound),
    setences,
    fontSize: '15pt',
  };
};

/**
 * Four right cards out of six match the four legs and six places of the table, and the right first
 * card can serve as the example.
 */
export default {
  questions: [
    question(
      'We should plant more trees.',
      [
        'Trees give us\nshade when it\nis hot.',
        'Birds build\ntheir nests\nin trees.',
        'Trees make\nthe air clean.',
        'Many trees\ngive us fruit.',
        'I have a\ngreen pencil.',
        'My brother\nlikes football.',
      ],
      'We should plant more trees.\n\nThey give us shade when it is\nhot. Birds build their nests in\nthem. Trees make the air clean,\nand many of them give us fruit.',
    ),
    question(
      'It is good to go to school by bike.',
      [
        'You move, and\nthat makes\nyou strong.',
        'A bike needs\nno petrol.',
        'It is faster\nthan walking.',
        'A bike does not\nmake the air\ndirty.',
        'My bike has\na little bell.',
        'Our school has\ntwenty-four\nclassrooms.',
      ],
      'It is good to go to school by bike.\n\nYou move, and that makes you\nstrong. A bike needs no petrol, and\nit does not make the air dirty.\nAnd it is faster than walking!',
    ),
  ],
};
