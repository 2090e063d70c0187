/*
 * Goes through the activity with a pretend device: once with every question recorded twice, once
 * with the microphone refused. Counts of started recordings and spoken lines show which pages came
 * up and how often.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import YourTurnToTalk from './your-turn-to-talk';

/**
 * Both buttons answer to the first 'SilPlayer' that can be tapped; the two names only tell what
 * the tap means at that moment.
 */
const [RECORD, STOP] = [0, 0];
const answer = async (child: Child) => {
  await child.tap('SilPlayer', RECORD);
  await child.pass(2000);
  await child.tap('SilPlayer', STOP);
};

test('the child answers each question, hears itself, and may answer once more', async () => {
  const child = await play(YourTurnToTalk, { arr: sample.arr.slice(0, 2) });
  await child.tap('recordBtn');
  await answer(child);
  await child.tap('recordBtn'); // the same again
  await answer(child);
  await child.tap('toolbarIconNext');
  // Two takes are the limit, so on the next page the microphone is no longer on offer.
  expect(child.open).not.toContain('recordBtn');
  await child.tap('SilPlayer', RECORD);
  // No tap on stop here: the recording comes to its end while time passes.
  await child.pass(10_000);
  await child.tap('recordBtn');
  await answer(child);
  await child.tap('toolbarIconExit');
  // Two questions with two takes each.
  expect(device.recorder.start).toHaveBeenCalledTimes(4);
  expect(child.heard.filter((said) => said === 'Listen to what you said.')).toHaveLength(4);
  // The hint belongs to the very first recording page and is not repeated on the other three.
  expect(child.heard.filter((said) => said === 'Click here to stop.')).toHaveLength(1);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('without a microphone the child goes on', async () => {
  const child = await play(YourTurnToTalk, { arr: sample.arr.slice(0, 1) });
  // Refused before the first recording. The page must then let the child go on, and no second take
  // is offered.
  vi.mocked(device.permissions.ask).mockResolvedValue('denied');
  await child.tap('recordBtn');
  await child.tap('SilPlayer', RECORD);
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconExit');
  expect(device.recorder.start).not.toHaveBeenCalled();
  expect(child.results).toHaveLength(1);
});
