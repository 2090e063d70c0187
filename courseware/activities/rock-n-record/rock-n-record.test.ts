/*
 * Plays the recording activity with a simulated device: one test goes through watching, recording,
 * listening and rating over two phrases, the other is refused the microphone.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { type Child, play } from '#flow/testing';
import RockNRecord from './rock-n-record';
import sample from './sample-lesson';

/**
 * Records for `ms` and plays it back. From 10 seconds on the recording ends by itself, so there is
 * no stop button to tap.
 */
const record = async (child: Child, ms: number) => {
  await child.tap('recordBtn');
  await child.pass(ms);
  if (ms < 10_000) await child.tap('stopBtn');
  await child.tap('listenBtn');
};

test('a phrase is watched, said, heard and rated; the child can say it again or go on', async () => {
  const child = await play(RockNRecord, { pages: sample.pages.slice(0, 2) });
  await child.tap('playBtn');
  await child.tap('playBtn');
  await child.pass(20_000);
  expect(child.open).not.toContain('playBtn'); // twice is all
  await record(child, 3000);
  await child.pass(20_000); // the stars have stopped flashing
  await child.tap('gray star', 1);
  await child.pass(500);
  // The second star was tapped, so the first two are filled.
  expect(child.find('star')).toHaveLength(2);
  await record(child, 15_000); // its time runs out
  expect(child.heard).toContain("Time's up!");
  await child.tap('gray star', 2);
  await child.tap('toolbarIconNext');

  await child.tap('playBtn');
  await record(child, 1000);
  await child.tap('gray star');
  await child.tap('toolbarIconExit');
  // Twice for the first phrase and once for the second.
  expect(device.recorder.start).toHaveBeenCalledTimes(3);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('without a microphone the child can try again, or leave', async () => {
  const child = await play(RockNRecord, { pages: sample.pages.slice(0, 1) });
  vi.mocked(device.permissions.ask).mockResolvedValue('denied');
  await child.tap('playBtn');
  await child.tap('recordBtn');
  // A refusal leads back to the choice, where the record button opens again.
  await child.tap('recordBtn');
  await child.tap('toolbarIconExit');
  expect(device.recorder.start).not.toHaveBeenCalled();
  expect(child.results).toHaveLength(1);
});
