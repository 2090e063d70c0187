/*
 * Checks that a score is shown during playback and gone on the next page, and that each take is
 * uploaded with its own text.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { type Child, play } from '#flow/testing';
import { scoreTakes } from '../../homework/testing';
import sample from './sample-lesson';
import YourTurnToTalkRecorder from './your-turn-to-talk-recorder';

/**
 * Record and stop are reached by the same index, with two seconds of talking between.
 */
const speak = async (child: Child) => {
  await child.tap('SilPlayer', 0);
  await child.pass(2000);
  await child.tap('SilPlayer', 0);
};

test('each take has its score while it is heard; without one the child hears itself all the same', async () => {
  const child = await play(YourTurnToTalkRecorder, { arr: sample.arr.slice(0, 2) });
  scoreTakes({ score: 72.1 });
  await child.tap('recordBtn');
  await speak(child);
  // The score comes some time after the recording ends, so the test waits for it. 72.1 is shown
  // rounded up.
  while (!child.find('73').length) await child.pass(100);
  await child.tap('toolbarIconNext');
  expect(child.find('73')).toEqual([]);

  await speak(child);
  await child.tap('toolbarIconExit');
  expect(device.sound.open).toHaveBeenCalledTimes(2);
  const sent = vi.mocked(device.transfer.upload).mock.calls.map(([, { fields }]) => fields);
  // The number at the end of `Key` is the topic's index, so the second take must not carry the
  // first one's text.
  expect(sent).toMatchObject([
    { Key: 's-a-0', Text: sample.arr[0].text, BatchNumber: '1' },
    { Key: 's-a-1', Text: sample.arr[1].text, BatchNumber: '1' },
  ]);
  expect(child.results).toMatchObject([{ SumPoints: 0, AudioRecords: [] }]);
});
