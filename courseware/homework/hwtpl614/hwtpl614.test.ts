/*
 * Plays two sentences through reading, submitting and hearing all takes. The second sentence is
 * read twice, which shows that takes are counted for each sentence and that the later score
 * replaces the earlier.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { play } from '#flow/testing';
import { drag } from '#stage/testing';
import { scoreTakes } from '../testing';
import Hwtpl614 from './hwtpl614';
import sample from './sample-lesson';

test('each sentence opens the next one; at the end all takes are heard in a row', async () => {
  const questions = sample.questions.slice(0, 2);
  const child = await play(Hwtpl614, { questions });
  scoreTakes({ score: 89.5, audioSrc: 'a' }, { score: 40, audioSrc: 'b' }, { score: 70, audioSrc: 'c' });
  const read = async () => {
    await child.tap('recordBtn');
    await child.pass(11_000);
  };
  await read();
  // The list shows 89.5 rounded, while the result below keeps 89.5.
  expect(child.find('90')).toHaveLength(1);
  // Pulling the list up by 50 brings the second sentence to the line; the pause after it outlasts
  // the 400 ms in which the list settles.
  drag(child.game, { x: 300, y: 300 }, { x: 300, y: 250 }, 5);
  await child.pass(1000);
  await read();
  await child.tap(questions[0].text);
  await child.tap(questions[1].text);
  await read();
  const batches = vi.mocked(device.transfer.upload).mock.calls.map(([, how]) => how.fields);
  expect(batches).toMatchObject([
    { Key: 's-a-0', BatchNumber: '1' },
    { Key: 's-a-1', BatchNumber: '1' },
    { Key: 's-a-1', BatchNumber: '2' },
  ]);
  await child.tap('submitBtn');
  await child.tap('playRecordBtn');
  await child.pass(30_000);
  await child.tap('finishBtn');
  expect(child.results).toMatchObject([
    { SumPoints: 2, AudioRecords: [{ score: 89.5 }, { score: 70, audioSrc: 'c' }] },
  ]);
});
