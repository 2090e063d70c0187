/*
 * Plays the sample lesson as a child would, once without a miss and once with misses on two of
 * three questions. Taps go by sprite or picture names, and the checks read what is open to the
 * child, what was heard and the points reported.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import AnswerOnYourOwn from './answer-on-your-own';
import sample from './sample-lesson';

const answer = async (child: Child, text: string) => {
  await child.tap(text);
  await child.tap('submit');
};

test('the child looks into the book and answers', async () => {
  const child = await play(AnswerOnYourOwn, sample);
  await child.tap('pagesFrame');
  await child.tap('greenNextBtn', 1);
  // The enlarged page lays a cover over the stage, so the answers behind it are out of reach.
  expect(child.open).not.toContain('in a pond');
  await child.tap('yellowCloseBtn');
  await answer(child, 'in a beehive');
  await answer(child, 'from nectar');
  await answer(child, 'They eat their honey and sit close together.');
  await answer(child, 'bees');
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('No, that is not it.');
  expect(child.results).toMatchObject([{ CorrectPoints: 4, SumPoints: 4 }]);
});

test('after a miss the book opens where the answer stands; after two the right answer is pointed out', async () => {
  const child = await play(AnswerOnYourOwn, { ...sample, question: sample.question.slice(0, 3) });
  await answer(child, 'in a pond');
  await child.tap('yellowCloseBtn');
  await answer(child, 'in a nest on the ground');
  await child.tap('in a beehive');
  await answer(child, 'from nectar');

  await answer(child, 'They fly from flower to flower.');
  await child.pass(10_000);
  expect(child.open).not.toContain('closeBtn'); // first the other page
  await child.tap('purpleNextBtn');
  await child.tap('yellowCloseBtn');
  await answer(child, 'They eat their honey and sit close together.');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('These pages tell us about flowers and about winter.');
  // Two misses on the first question earn nothing, the second is right at once, and the third is
  // right after one miss, which makes the sub point.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 3 }]);
});
