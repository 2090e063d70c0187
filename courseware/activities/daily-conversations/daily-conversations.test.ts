/*
 * Plays two of the sample conversations with a score of 85.9 prepared, and checks what is
 * uploaded, what is shown and that the child reaches the end.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { play } from '#flow/testing';
import { scoreTakes } from '../../homework/testing';
import DailyConversations from './daily-conversations';
import sample from './sample-lesson';

test('a line is said, heard again and scored; without a score the child goes on', async () => {
  const child = await play(DailyConversations, { ...sample, infoArr: sample.infoArr.slice(0, 2) });
  scoreTakes({ score: 85.9 });
  const speak = async (picture: string) => {
    await child.tap(picture);
    await child.tap('SilPlayer', 0);
    await child.pass(10_500);
  };
  await speak('bus card');
  // The score appears after a wait that is not fixed, so time passes in steps of 100 until the
  // text is there. It is 85 and not 86, because the fraction is cut off.
  while (!child.find('85').length) await child.pass(100);
  const [, { fields }] = vi.mocked(device.transfer.upload).mock.calls[0];
  expect(fields).toMatchObject({ Key: 's-a-0', Text: 'Is this the bus to the zoo?' });
  await speak('cake card');
  await child.tap('toolbarIconExit');
  // A scored line gives no points: the sum stays 0.
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
