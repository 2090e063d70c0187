/*
 * Plays short lessons as a child would and checks which boxes can be pressed, what is said and how
 * it is scored. On the first page the parcel must be tapped before the question begins, hence the
 * tap on `btn1` at the start of both tests.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SyllableDrop from './syllable-drop';

const send = async (child: Child, box: string) => {
  await child.tap(box);
  await child.tap('submit2');
};

test('the parcel is heard, and sent into its box; a wrong box is closed', async () => {
  const child = await play(SyllableDrop, { info: sample.info.slice(0, 2) });
  await child.tap('btn1');
  await send(child, 'box2a');
  // On the second page this box is wrong: "banana" has three syllables.
  await send(child, 'box2a');
  await child.pass(12_000);
  expect(child.open).not.toContain('box2a');
  // Picks a box without sending; the next pick replaces it.
  await child.tap('box1a');
  await send(child, 'box3a');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Three syllables.');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 0, SumPoints: 2 }]);
});

test('after two wrong boxes a tap on the right one is enough', async () => {
  const child = await play(SyllableDrop, { info: sample.info.slice(0, 1) });
  await child.tap('btn1');
  await send(child, 'box1a');
  await send(child, 'box3a');
  // The last box is shown in its lit look, hence "b", and needs no submit.
  await child.tap('box2b');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 0, SumPoints: 1 }]);
});
