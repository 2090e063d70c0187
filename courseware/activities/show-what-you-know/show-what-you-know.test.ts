/*
 * Plays the word activity with a simulated child, once without a mistake and once with a miss on
 * each page, and checks speech, open controls and score.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import ShowWhatYouKnow from './show-what-you-know';

test('every word is found at once, one film is seen twice', async () => {
  const child = await play(ShowWhatYouKnow, sample);
  await child.tap('octopus');
  await child.tap('again');
  // The first word of each page is the right one, so destructuring the first entry picks the
  // answer.
  for (const [{ text }] of sample.theText.slice(1)) await child.tap(text);
  await child.tap('toolbarIconExit');
  expect(child.heard.slice(-3)).toEqual(['You got four', 'out of four!', "Click the arrow. Let's go!"]);
  expect(child.results).toMatchObject([{ CorrectPoints: 4, SubCorrectPoints: 0, SumPoints: 4 }]);
});

test('after a wrong word only the right one is left, and the point stays red', async () => {
  const child = await play(ShowWhatYouKnow, { ...sample, theText: sample.theText.slice(0, 2) });
  await child.tap('crab');
  await child.pass(10_000);
  // Two words are closed after the miss, but all three speakers still take presses, so the child
  // can go on listening.
  expect(child.open.toSorted()).toEqual([
    'again', 'octopus', 'speakerBtn', 'speakerBtn', 'speakerBtn', 'toolbarIconPause', 'toolbarIconVoice',
  ]); // prettier-ignore
  expect(child.heard.slice(-2)).toEqual(['Click the word', 'octopus']);
  await child.tap('octopus');
  await child.tap('boots');
  await child.tap('umbrella');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('out of two!');
  // Words found after a miss do not count, so the score shown at the end is 0 although both were
  // found.
  expect(child.find('0')).toHaveLength(1);
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 2, SumPoints: 2 }]);
});
