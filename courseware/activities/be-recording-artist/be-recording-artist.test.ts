/*
 * Plays the activity with a simulated child that taps, lets time pass and hears sounds, and checks
 * the mocked device beneath. It covers a full run of three takes, a refused microphone and a child
 * that goes in the middle of a take.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { type Child, play } from '#flow/testing';
import BeRecordingArtist from './be-recording-artist';
import sample from './sample-lesson';

const sing = async (child: Child) => {
  await child.tap('record');
  await child.tap('play');
};

test('the child sings three times and hears each take; from the second on it may leave', async () => {
  const child = await play(BeRecordingArtist, sample);
  await child.tap('wallscreen');
  await child.tap('record');
  await child.pass(20_000);
  // The way out appears only once a try is over, and the first take has not been played back yet.
  expect(child.open).not.toContain('toolbarIconExit');
  await child.tap('play');
  await sing(child);
  await child.tap('record');
  while (!child.open.includes('play')) await child.pass(200);
  expect(child.open).toContain('toolbarIconExit');
  await child.tap('play');
  await child.tap('toolbarIconExit');
  expect(device.recorder.start).toHaveBeenCalledTimes(3);
  expect(device.sound.open).toHaveBeenCalledTimes(3);
  expect(child.heard.filter((said) => said === 'You are on your way to the top!')).toHaveLength(3);
  expect(child.heard.at(-1)).toBe("Click the arrow. Let's go!");
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('without a microphone the child can try again, or leave', async () => {
  const child = await play(BeRecordingArtist, sample);
  vi.mocked(device.permissions.ask).mockResolvedValue('denied');
  await child.tap('wallscreen');
  await child.tap('record');
  // The first tap failed without counting as a take, so the record button opens again for this
  // second one.
  await child.tap('record');
  await child.tap('toolbarIconExit');
  expect(device.recorder.start).not.toHaveBeenCalled();
  expect(child.results).toHaveLength(1);
});

test('a child that leaves during a take frees the microphone', async () => {
  const child = await play(BeRecordingArtist, sample);
  await child.tap('wallscreen');
  await child.tap('record');
  await child.pass(1000);
  // What `start` returned is the running recording; the spy must be on it before the game is
  // destroyed.
  const take = vi.mocked(device.recorder.start).mock.results[0].value;
  const stop = vi.spyOn(take, 'stop');
  child.game.destroy();
  expect(stop).toHaveBeenCalled();
});
