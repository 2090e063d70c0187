/*
 * Plays three pages with no, one and two wrong choices and checks how many robots remain after
 * each kind of miss. As slots are shuffled, `choose` finds a robot by what it reads.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { drag } from '#stage/testing';
import MultiDecoder from './multi-decoder';
import sample from './sample-lesson';

const lesson = { pages: sample.pages.slice(0, 3) };

/** Listens to the robots in their places until one reads the word, and puts that one into the ring. */
async function choose(child: Child, reading: string) {
  while (!child.open.includes('shadow')) await child.pass(200);
  // Robots stand at 140 + 136 per slot; 40 higher lies well inside their touch area.
  for (const y of [100, 236, 372, 508]) {
    const robot = { x: 86, y };
    // A drag that ends where it began just makes the robot read.
    drag(child.game, robot, robot);
    const heard = child.heard.at(-1);
    await child.pass(300);
    if (heard === reading) return drag(child.game, robot, child.placeOf('circle'));
  }
  throw new Error(`No robot reads ${reading}`);
}

test('a wrong robot leaves, a second one leaves only the right one', async () => {
  const child = await play(MultiDecoder, lesson);
  await choose(child, 'cat');

  await choose(child, 'shop');
  await child.pass(15_000);
  // One of four has gone.
  expect(child.find('shadow')).toHaveLength(3);
  await choose(child, 'ship');

  await choose(child, 'fog');
  await choose(child, 'flag');
  await child.pass(5000);
  expect(child.find('shadow')).toHaveLength(1);
  await choose(child, 'frog');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 0, SumPoints: 3 }]);
});
