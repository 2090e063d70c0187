/*
 * Provides a small lesson about chocolate with one question of each type: one answer, several
 * answers and an order. The tests play it and find the answers by their words, so a changed
 * wording has to be changed there too.
 */
import { say } from '#framework/media';

/**
 * Wraps spoken texts in the shape that the questions expect for hints and first tips.
 */
const tip = (...texts: string[]) => ({ sounds: texts.map((text) => say(text)) });

/**
 * The cards stand here in their right order, and the sort helper of the tests relies on that. The
 * optionY has to leave room for the question: from 52 with 25 a line, three lines end at about
 * 127, well above the cards at 182.
 */
export default {
  article: [
    { words: 'From Tree to Chocolate' },
    {
      words:
        'Chocolate comes from a tree!\nCocoa trees grow where it is\nhot and wet all year. Their\nfruits are called pods. They\ndo not hang from thin twigs,\nbut grow on the trunk.',
    },
    {
      words:
        'Farmers cut the pods from the\ntree and open them. In each\none there are about forty\nbeans. They taste bitter!\nThe beans lie under leaves\nfor some days. Then they dry\nin the sun.',
    },
    {
      words:
        'Ships carry the beans to\nchocolate factories all over\nthe world. There they are\nroasted and ground.',
    },
    {
      words:
        'Now the chocolate makers\nadd sugar, and for milk\nchocolate milk as well.\nAt last the warm chocolate\nis poured into forms. When\nit is cold, it is a bar.\nEnjoy it!',
    },
  ],
  questions: [
    {
      type: 1,
      words: 'Where do the *pods* grow?',
      optionY: 130,
      tipBtn: tip('Read the first part again. Look for the word pods.'),
      options: [
        { words: 'on the trunk of the tree', isRight: true },
        { words: 'under the ground' },
        { words: 'on thin twigs' },
      ],
    },
    {
      type: 2,
      words: 'What do people add to\nmake *milk chocolate*?',
      optionY: 150,
      tipBtn: tip('Read the last part again. It tells what the chocolate makers do.'),
      fisrtWrongTips: tip('Count again! There are two right answers.'),
      options: [
        { words: 'milk', isRight: true },
        { words: 'sugar', isRight: true },
        { words: 'salt' },
        { words: 'leaves' },
      ],
    },
    {
      type: 3,
      words: 'How is chocolate made?\nDrag the cards into the\nright order.',
      optionY: 185,
      tipBtn: tip('The text tells it from the beginning to the end.'),
      options: [
        { words: 'Farmers cut the pods\nfrom the tree.', sequence: 0 },
        { words: 'The beans dry in the sun.', sequence: 1 },
        { words: 'Ships carry the beans\nto the factories.', sequence: 2 },
        { words: 'The chocolate is poured\ninto forms.', sequence: 3 },
      ],
    },
  ],
};
