/*
 * Plays the building game by taps and drags, once without a mistake and twice over, once with
 * wrong letters and a piece dropped too far away.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import BuildAMonster from './build-a-monster';
import sample from './sample-lesson';

const legs = { x: 560, y: 438 };

/**
 * Parts come in the order legs, body, arms, head. Each piece is let go 60 off both ways, about 85
 * from its place and so within the 100 allowed.
 */
async function buildRobot(child: Child) {
  await child.tap('robotBtn1');
  for (const [part, y] of Object.entries({ legs: 420, body: 282, arms: 270, head: 126 })) {
    await child.tap(sample.letter);
    await child.drag(`pink robot ${part}`, { x: 536 + 60, y: y - 60 });
  }
}

test('a robot, and another one', async () => {
  const child = await play(BuildAMonster, sample);
  await buildRobot(child);
  await child.tap('toolbarIconReplay');
  await buildRobot(child);
  await child.pass(5000);
  // The second round offers no replay. Its results start afresh, so the sum is 4 and not 8.
  expect(child.open).not.toContain('toolbarIconReplay');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 4, SubCorrectPoints: 0, SumPoints: 4 }]);
});

test('after two wrong letters only the right one is left', async () => {
  const child = await play(BuildAMonster, sample);
  const lettersOpen = () => child.open.filter((name) => /^[a-z]$/.test(name));
  await child.tap('monster1');
  await child.pass(5000);
  // Five letters at first, four after one miss, then the right one alone; with no wrong letter to
  // find, the last pass taps the right one.
  for (const open of [5, 4, 1]) {
    expect(lettersOpen()).toHaveLength(open);
    await child.tap(lettersOpen().find((letter) => letter !== sample.letter) ?? sample.letter);
    await child.pass(5000);
  }
  await child.drag('green monster legs', { x: legs.x, y: legs.y - 110 }); // too far: it goes back
  // Long enough for the piece to get home, which takes 500.
  await child.pass(1000);
  await child.drag('green monster legs', legs);
  for (const part of ['body', 'arms', 'head']) {
    await child.tap(sample.letter);
    await child.drag(`blue monster ${part}`, { x: 560, y: { body: 282, arms: 270, head: 114 }[part] ?? 0 });
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SubCorrectPoints: 1, SumPoints: 4 }]);
});
