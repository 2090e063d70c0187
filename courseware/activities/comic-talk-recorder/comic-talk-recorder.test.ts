/*
 * Records as a simulated child and checks what is uploaded, how the score is shown and how the
 * activity ends. Scores come from a replaced upload, so the tests decide whether a take is rated
 * or fails.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { type Child, play } from '#flow/testing';
import { scoreTakes } from '../../homework/testing';
import ComicTalkRecorder from './comic-talk-recorder';
import sample from './sample-lesson';

/**
 * Room kept free between the last digit and the balloon's right edge.
 */
const BORDER = 5;
/**
 * Chooses a character and confirms, which each test needs before it can record.
 */
const start = async () => {
  const child = await play(ComicTalkRecorder, sample);
  await child.tap('comic lit somebody');
  await child.tap('checkBtn');
  return child;
};
const speak = (child: Child) => child.tap('recordNormal');

test('both takes are scored; then only the way out is left', async () => {
  const child = await start();
  scoreTakes({ score: 87.6 }, { score: 100 });
  await speak(child);
  // The digit 8 can only come from the first score, 87.6, so it shows that the first take is done.
  while (!child.find('8').length) await child.pass(100);
  await speak(child);
  while (!child.find('0').length) await child.pass(100);
  // The second 0 is the last digit of 100, the widest score and so the one most likely to touch
  // the edge.
  const [balloon, digit] = [child.find('comicBalloon')[1], child.find('0')[1]].map((one) => one.getBounds());
  expect(digit.x + digit.width).toBeLessThan(balloon.x + balloon.width - BORDER);
  await child.tap('toolbarIconExit');
  const sent = vi.mocked(device.transfer.upload).mock.calls.map(([, { fields }]) => fields);
  const text = sample.question.text;
  // Both takes carry the same key and text; only the batch number tells them apart.
  expect(sent).toMatchObject([
    { Key: 's-a-0', Text: text, BatchNumber: '0' },
    { Key: 's-a-0', Text: text, BatchNumber: '1' },
  ]);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('without a score the child hears itself and goes on', async () => {
  const child = await start();
  // Every upload fails, so no score can arrive and the way out must open without one.
  vi.mocked(device.transfer.upload).mockRejectedValue(new Error('no way'));
  await speak(child);
  await child.tap('toolbarIconExit');
  expect(device.sound.open).toHaveBeenCalledOnce();
  expect(child.results).toHaveLength(1);
});
