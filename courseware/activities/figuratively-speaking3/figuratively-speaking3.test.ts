/*
 * Plays the sample lesson through a simulated child and checks both drag questions, with right
 * drops alone and with misses before them.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import FigurativelySpeaking3 from './figuratively-speaking3';
import sample from './sample-lesson';

const answer = (child: Child, words: string) => child.drag(words, '________');

test('the same sentence becomes a simile, then a metaphor', async () => {
  const child = await play(FigurativelySpeaking3, sample);
  await answer(child, 'is like a busy bee');
  await answer(child, 'is a busy bee');
  await child.tap('toolbarIconExit');
  // The activity gives its questions no mark callback, so a finished round reports zero points.
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after two wrong drops only the right words are left, in each question anew', async () => {
  const child = await play(FigurativelySpeaking3, sample);
  for (const right of ['is like a busy bee', 'is a busy bee']) {
    await answer(child, 'has two brothers');
    await answer(child, 'has two brothers');
    // Leaves time for the spoken correction, after which the wrong words can no longer be dragged.
    await child.pass(15_000);
    expect(child.open).toContain(right);
    expect(child.open).not.toContain('has two brothers');
    await answer(child, right);
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
