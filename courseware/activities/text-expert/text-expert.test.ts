/*
 * Plays the whole activity twice with the sample lesson, tapping texts and pictures by name and
 * checking what is heard and what can be tapped. The first run answers without a miss and visits
 * the glossary once; the second misses twice on the contents page and in two questions. The taps
 * must follow the order of the activity's pages.
 */
import { expect, test } from 'vitest';
import type { Text } from '#stage';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import TextExpert from './text-expert';

test('the child finds the page, looks a word up, and answers all questions', async () => {
  const child = await play(TextExpert, sample);
  await child.tap('Growing up');
  await child.tap('Glossary booktab');
  await child.tap('hormone');
  expect(child.sounding).toEqual(['hormone']);
  await child.tap('blueBackBtn');
  await child.tap('newborn');
  await child.tap('centimetres');
  await child.tap('sleep');
  await child.tap('toolbarIconExit');
  // The hint is told only before the first look into the glossary, so coming back to the same
  // question must not repeat it.
  expect(
    child.heard.filter((said) => said === 'The glossary tells what words mean. Click here to use it.'),
  ).toHaveLength(1);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after two misses only the right answer is open, and there is no praise', async () => {
  const child = await play(TextExpert, sample);
  await child.tap('Skin and hair');
  await child.pass(1000);
  // The number was not tapped itself: it turns grey because it shares its key with the wrong line.
  expect((child.find('4')[0] as Text).fill).toBe('#7F7F7F');
  await child.tap('Food for your body');
  await child.tap('6');

  // One miss before the glossary and one after it must add up to two, although the page is drawn
  // anew in between.
  await child.tap('hormone');
  await child.tap('Glossary booktab');
  await child.tap('blueBackBtn');
  await child.pass(500);
  expect(child.open).not.toContain('hormone');
  await child.tap('birthday');
  await child.pass(20_000);
  // After the second miss the glossary tab is closed too, so the right word is left alone with the
  // toolbar.
  expect(child.open).toEqual(['newborn', 'toolbarIconPause', 'toolbarIconVoice']);
  await child.tap('newborn');
  expect(child.heard).not.toContain("That's right!");
  expect(child.heard).not.toContain('Great work!');

  // The section's title is an option from the second question on, and a wrong one.
  await child.tap('Growing up');
  await child.tap('eighteen');
  await child.pass(30_000);
  // This question has two right words, and both stay open. The slice leaves out the toolbar icons
  // that follow them.
  expect(child.open.slice(0, 2)).toEqual(['fifty', 'centimetres']);
});
