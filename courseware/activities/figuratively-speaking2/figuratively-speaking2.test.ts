/*
 * Plays the whole activity with the sample lesson as a child would, once without a mistake and
 * once with two wrong answers to each question. Things are tapped by their text or by the name of
 * their picture.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import FigurativelySpeaking2 from './figuratively-speaking2';
import sample from './sample-lesson';

const choose = async (child: Child, option: string) => {
  await child.tap(option);
  await child.tap('checkBtn');
};

test('the child finds the simile and its meaning', async () => {
  const child = await play(FigurativelySpeaking2, sample);
  await choose(child, 'breakfast');
  await choose(child, 'He jumps and climbs all the time.');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after two wrong answers the right one is shown, and a tap on it leads on', async () => {
  const child = await play(FigurativelySpeaking2, sample);
  await choose(child, 'brother');
  await choose(child, 'school');
  // No check button here: after two misses a tap on the shown answer counts at once.
  await child.tap('breakfast');
  await choose(child, 'He eats bananas.');
  await choose(child, 'He has a long tail.');
  await child.tap('He jumps and climbs all the time.');
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('That is a simile.');
});
