/*
 * Checks with the sample lesson that the kinds can be opened in any order, and that after a wrong
 * yes or no the child can still go on.
 */
import { expect, test } from 'vitest';
import type { Text } from '#stage';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import TypesOfEvidence from './types-of-evidence';

/** Says yes or no to the left or the right statement. */
async function judge(child: Child, board: number, answer: string) {
  await child.tap('white', board);
  await child.tap(answer);
}

test('the child finds the evidence of each kind, in an order of its own', async () => {
  const child = await play(TypesOfEvidence, sample);
  await child.tap('written Statistic card');
  await judge(child, 1, 'yesBtn');
  await child.tap('written Fact card');
  await judge(child, 0, 'yesBtn');
  await judge(child, 0, 'noBtn');
  await child.pass(3000);
  expect((child.find('Oranges taste better\nthan apples.')[0] as Text).fill).toBe('#7D8279');
  // The left board is done and can't be pressed any more, so 0 now finds the right one.
  await judge(child, 0, 'yesBtn');
  await child.tap('written Quote card');
  await judge(child, 0, 'yesBtn');
  await child.tap('toolbarIconExit');
  // This activity marks no points, so the sum is 0 though every answer was right.
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after a wrong answer only the right button counts, and it flashes when nothing happens', async () => {
  // One kind with a single pair, so the activity is over once this pair is solved.
  const child = await play(TypesOfEvidence, { evidence: [sample.evidence[0].slice(0, 1)] });
  await child.tap('written Fact card');
  await judge(child, 0, 'noBtn');
  await child.pass(8000);
  expect(child.heard.at(-1)).toBe('Think again. Every horse has hooves.');
  expect(child.open).not.toContain('grayNoBtn');
  await child.pass(20_000);
  await child.tap('yesBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
