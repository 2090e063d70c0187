/*
 * Plays lessons cut down from the sample and checks phrases, the page label, the tip box and the
 * points. Speech takes time in these tests, so one helper moves the clock until a given line has
 * been heard.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import FindTheWord2 from './find-the-word2';
import sample from './sample-lesson';

/**
 * Advances in steps of 100 ms for at most 40 seconds, then fails if the sound never came.
 */
const waitFor = async (child: Child, sound: string) => {
  for (let i = 0; i < 400 && !child.heard.includes(sound); i++) await child.pass(100);
  expect(child.heard).toContain(sound);
};

test('any piece of a phrase is right; the label counts as the lesson says', async () => {
  const [leaped, iceCream] = sample.pages;
  const child = await play(FindTheWord2, { ...sample, 'total-pages': 8, pages: [leaped, iceCream] });
  await child.tap('leaped');
  // One piece of "ice cream" is enough to answer.
  await child.tap('cream');
  // The label shows the page's own number and the lesson's total, not the count of pages played.
  expect(child.find('2/8')).toHaveLength(1);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SumPoints: 2 }]);
});

test('a miss opens a tip that can be heard and closed; later ones light the word', async () => {
  const child = await play(FindTheWord2, { ...sample, pages: sample.pages.slice(0, 1) });
  await child.tap('green');
  await waitFor(child, 'This comes from');
  // The dictionary has "leap" while the text has "leaped", so the tip starts by saying where the
  // word comes from.
  expect(child.heard.slice(-3)).toEqual(['The answer is', 'leaped', 'This comes from']);
  await waitFor(child, 'Frogs can leap far.');
  await waitFor(child, 'Click the X to close the box.');
  await child.tap('to jump high or far');
  expect(child.sounding).toContain('to jump high or far');
  await child.tap('close');
  await waitFor(child, 'Find');
  expect(child.find('close')).toEqual([]);

  // The second and third misses open no tip; each is followed by "Click it here."
  for (const word of ['green', 'faster']) await child.tap(word);
  await child.pass(3000);
  expect(child.heard.filter((sound) => sound === 'Click it here.')).toHaveLength(2);
  await child.tap('leaped');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 0, SumPoints: 1 }]);
});

test('a tip of one text can be closed', async () => {
  const [page] = sample.pages;
  const tip = { ...page.sample, str: page.sample.str.slice(0, 1) };
  // Also passes the pages as a bare list, without the lesson around them.
  const child = await play(FindTheWord2, [{ ...page, sample: tip }]);
  await child.tap('green');
  await child.tap('close');
  await child.tap('leaped');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SubCorrectPoints: 1 }]);
});
