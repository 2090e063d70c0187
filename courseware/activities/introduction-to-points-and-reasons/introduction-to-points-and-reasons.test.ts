/*
 * Plays the activity through one miss and then the right card, and checks that this earns the
 * lesser credit.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import IntroductionToPointsAndReasons from './introduction-to-points-and-reasons';
import sample from './sample-lesson';

test('the wrong card is tried first', async () => {
  const child = await play(IntroductionToPointsAndReasons, sample);
  // With the 110 by 120 box centred here, a 300 by 90 card at 300, 200 overlaps it by 23 by 25; at
  // 300, 300 it lies wholly below.
  const box = { x: 482, y: 120 };
  await child.drag('cat face card', { x: 300, y: 300 }); // beside the box
  await child.drag('dog face card', box);
  await child.drag('cat face card', { x: 300, y: 200 }); // a corner is enough
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 1, SumPoints: 1 }]);
});
