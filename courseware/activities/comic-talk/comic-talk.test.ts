/*
 * Plays the comic with the sample lesson through the child's taps and checks what was recorded,
 * heard and reported. One helper chooses a look, the other makes a take; they must run in that
 * order, since the record button comes only after the choice.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { type Child, play } from '#flow/testing';
import ComicTalk from './comic-talk';
import sample from './sample-lesson';

const choose = async (child: Child) => {
  await child.tap('comic lit somebody');
  await child.tap('checkBtn');
};
const speak = async (child: Child) => {
  await child.tap('recordBtn');
  await child.pass(1000);
  await child.tap('stopBtn');
  await child.tap('playBtn');
};

// The looks come as blue, green, orange, so two taps on the shown figure lead to the orange boy.
// The second take ends the loop, so no record button is left.
test('the child chooses who it is, speaks its line twice and hears the comic', async () => {
  const child = await play(ComicTalk, sample);
  await child.tap('comic lit somebody');
  await child.tap('comic boy-medium blue');
  await child.tap('comic girl-light green');
  await child.tap('checkBtn');
  await speak(child);
  await speak(child);
  await child.tap('toolbarIconExit');
  expect(child.open).not.toContain('recordBtn');
  expect(device.recorder.start).toHaveBeenCalledTimes(2);
  expect(device.sound.open).toHaveBeenCalledTimes(2);
  expect(child.find('comic boy-light orange').every(({ visible }) => visible)).toBe(true);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

// Here the child says the question, so the answer is the last thing heard before 'Did you say:'.
test('a child that asks speaks first, and may leave after one take', async () => {
  const { respondRoles, ...lesson } = sample;
  const child = await play(ComicTalk, { ...lesson, respondRoles: [], askerRoles: respondRoles });
  await choose(child);
  await speak(child);
  await child.pass(20_000);
  const end = child.heard.indexOf('Did you say:');
  expect(child.heard.slice(end - 1, end + 2)).toEqual([
    sample.answer.text,
    'Did you say:',
    sample.question.text,
  ]);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

// A refused take isn't counted, so the second press is simply another try.
test('without a microphone the child can try again, or leave', async () => {
  const child = await play(ComicTalk, sample);
  vi.mocked(device.permissions.ask).mockResolvedValue('denied');
  await choose(child);
  await child.tap('recordBtn');
  await child.tap('recordBtn');
  await child.tap('toolbarIconExit');
  expect(device.recorder.start).not.toHaveBeenCalled();
  expect(child.results).toHaveLength(1);
});
