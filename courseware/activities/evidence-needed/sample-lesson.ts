/**
 * Supplies a lesson with one piece of evidence of each kind. Numbers run on across line breaks: in
 * the opening, 3 is "We must take care of the bees", and in the rest, 4 is what Farmer Li says, a
 * quote because its kind is 1.
 */
export default {
  title: 'Thank You, Bees!',
  subtitle: 'by Mia and Leo',
  fontSize: '18px',
  startArtical:
    'Do you like honey? So do we. But bees make more than honey.\nWe must take care of the bees, because they give us food.',
  artical:
    'Bees carry pollen from flower to flower, so strawberries\nand watermelons can grow. Can you hear them?\nOur garden is very nice in spring.\n\nFarmer Li has many apple trees. She says, "No bees, no apples!"\nLast week we ate her apples at school.\n\nThree out of four kinds of fruit and seeds need bees and other animals.\nThe weather was sunny on Monday.',
  articalPosition: [
    { x: 18, y: 76 },
    { x: 18, y: 156 },
  ],
  articalPosition1: [
    { x: 30, y: 178 },
    { x: 30, y: 232 },
  ],
  pointIndex: 3,
  evidenceIndex: [0, 4, 6],
  evidenceKindIndex: [0, 1, 2],
  evidenceSentenceIndex: [
    [0, 2],
    [4, 5],
    [6, 7],
  ],
  isNeedVideo: true,
};
