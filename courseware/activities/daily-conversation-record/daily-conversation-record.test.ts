/*
 * Takes a simulated child through one recording page, once with a microphone and once with the
 * permission denied.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { play } from '#flow/testing';
import DailyConversationRecord from './daily-conversation-record';
import sample from './sample-lesson';

/**
 * A single conversation, so that the exit comes after one round.
 */
const lesson = { ...sample, infoArr: sample.infoArr.slice(0, 1) };

test('the child records itself, stops and hears the take', async () => {
  const child = await play(DailyConversationRecord, lesson);
  await child.tap('sun card');
  await child.tap('SilPlayer', 0);
  expect(device.recorder.start).toHaveBeenCalledOnce();
  await child.pass(2000);
  await child.tap('SilPlayer', 0);
  await child.tap('toolbarIconExit');
  expect(device.sound.open).toHaveBeenCalledOnce();
  // Recording earns no points, but a result is still reported.
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('without a microphone the child can go on', async () => {
  const child = await play(DailyConversationRecord, lesson);
  // The denial has to be in place before the child presses to record.
  vi.mocked(device.permissions.ask).mockResolvedValue('denied');
  await child.tap('sun card');
  await child.tap('SilPlayer', 0);
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconExit');
  expect(device.recorder.start).not.toHaveBeenCalled();
  expect(child.results).toHaveLength(1);
});
