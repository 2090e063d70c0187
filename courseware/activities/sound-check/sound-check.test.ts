/*
 * Plays the first two sample words with a scripted child, first to check the order of buttons and
 * sounds, then to check when reminders are spoken.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SoundCheck from './sound-check';

test('each word is taken apart from the left, and only the next sound can be pressed', async () => {
  const child = await play(SoundCheck, { info: sample.info.slice(0, 2) });
  const open = () => child.open.filter((name) => !name.startsWith('toolbar'));
  for (const { ssound } of sample.info.slice(0, 2)) {
    for (const _ of ssound) {
      await child.tap('btn1');
      // While the sound of the pressed button is being said, nothing but the toolbar can be
      // pressed.
      expect(open()).toEqual([]);
    }
  }
  await child.tap('toolbarIconExit');
  // The cut takes off the two opening lines with the first two door sounds, and at the end the
  // last door sound, the praise and the request to leave.
  expect(child.heard.slice(4, -3)).toEqual([
    ...['sun', 'Click the button that flashes. Say its sound!', 's', 'u', 'n', 'sun', 's', 'u', 'n', 'sun'],
    ...['slide', 'whoosh', 'bee', 'b', 'ee', 'bee', 'b', 'ee', 'bee'],
  ]);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after the first page the child is reminded only once it has asked for help', async () => {
  const child = await play(SoundCheck, { info: sample.info.slice(0, 2) });
  const reminders = () => child.heard.filter((sound) => sound.startsWith('Click the button')).length;
  for (const _ of sample.info[0].ssound) await child.tap('btn1');
  const before = reminders();
  await child.pass(60_000);
  expect(reminders()).toBe(before);
  await child.tap('toolbarIconVoice');
  await child.pass(5000);
  // The request for help came at the first sound of the second word; the reminders have to go on
  // at the next sound without another request.
  await child.tap('btn1');
  await child.pass(40_000);
  expect(reminders()).toBeGreaterThan(before + 2);
});
