/*
 * Plays the three questions to the end, once with right answers and once with wrong ones, and
 * checks the sounds, the results and what can be pressed. The taps name texts and pictures of the
 * sample lesson, so both must change together.
 */
import { expect, test } from 'vitest';
import { say } from '#framework/media';
import { type Child, play } from '#flow/testing';
import LookAndThink from './look-and-think';
import sample from './sample-lesson';

/**
 * A choice counts only after the press on the check button. When the tries are used up, the tests
 * tap the right answer alone, without this helper.
 */
const answer = async (child: Child, text: string) => {
  await child.tap(text);
  await child.tap('check');
};

test('the right answers lead to the end, with the help of the brain', async () => {
  const child = await play(LookAndThink, sample);
  await child.tap('Look and think about it! lit card');
  await child.tap('yellow brain');
  await answer(child, 'It is hot.');
  await child.tap('to school');
  await child.tap('yellow brain');
  // While the brain helps in the second question, the answers cannot be pressed.
  expect(child.open).not.toContain('to school');
  await answer(child, 'to the beach');
  await answer(child, 'She is tired.');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('And there is a lot of sand!');
  expect(child.heard).not.toContain('No, that is not it.');
  // This activity counts no points, so the sum is 0 even when all is right.
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('the first two questions give one try, the third gives two', async () => {
  const stateOne = {
    ...sample.stateOne,
    stateType: 2, // the first two pictures have the clues
    playSound: {
      ...sample.stateOne.playSound,
      firefightersThinkAbout: { sound: say('Think about these two.') },
    },
  };
  const child = await play(LookAndThink, { ...sample, stateOne });
  await child.tap('Look and think about it! lit card');
  // The first question waits for this press; in the second one the child may answer without the
  // brain, as here.
  await child.tap('yellow brain');
  await answer(child, 'It is cold.');
  await child.tap('It is hot.');
  await answer(child, 'to school');
  await child.tap('to the beach');
  await answer(child, 'She is angry.');
  await answer(child, 'She is hungry.');
  await child.tap('She is tired.');
  await child.tap('toolbarIconExit');
  expect(child.heard).toEqual(expect.arrayContaining(['Think about these two.', 'No, that is not right.']));
  expect(child.results).toHaveLength(1);
});
