/*
 * Goes through the whole story twice, with good answers and with poor ones, and checks what is
 * heard, what can be seen and where the bar stands.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SyllableStoryA from './syllable-story-a';

test('the question, the vowels, the bar, and yes', async () => {
  const child = await play(SyllableStoryA, sample);
  // This press also stops the reading, which would light further options; so one stays lit.
  await child.tap('lightAnswerPlace'); // the option that is being read
  expect(child.find('lightAnswerPlace')).toHaveLength(1);
  await child.tap('Split it into parts.');
  await child.tap('lightTick');
  for (const letter of ['a', 's', 'e']) await child.tap(letter);
  // Let go before the middle, the bar returns to its start.
  await child.drag('yellowBar', { x: 340, y: 300 });
  await child.pass(500);
  expect(child.find('yellowBar')[0]).toMatchObject({ x: 160, y: 240 });
  // The height makes no difference: only the bar's x counts.
  await child.drag('yellowBar', { x: 400, y: 100 });
  await child.tap('yesImg');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Right! We can split a long word into parts.');
  expect(child.heard).not.toContain('This helps you. Click it!');
  // This activity gives no points, even for right answers.
  expect(child.results).toMatchObject([{ SumPoints: 0, CorrectPoints: 0, AudioRecords: [] }]);
});

test('after a wrong answer only the right one is left; a found vowel is a wrong one', async () => {
  const child = await play(SyllableStoryA, sample);
  await child.tap('Wait for help.');
  await child.tap('lightTick');
  while (!child.heard.includes('This helps you. Click it!')) await child.pass(100);
  await child.pass(3000);
  expect(child.find('Skip it.')[0].visible).toBe(false);
  await child.tap('Split it into parts.');
  // The first a is found; the other three are misses and end the hunt, though e was never pressed.
  for (const letter of ['a', 'a', 'a', 'a']) await child.tap(letter);
  await child.drag('yellowBar', { x: 500, y: 300 });
  await child.tap('noImg');
  expect(child.heard).not.toContain('Great! You can read long words!');
});
