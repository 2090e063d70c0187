/*
 * Plays a two-page book through taps on named buttons and then checks what was heard, opened,
 * uploaded and reported. The first test follows a child who records, and the second replaces the
 * recorder with one that never starts. Both depend on the order of the taps, because each tap acts
 * on whatever the activity is showing at that moment.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { play } from '#flow/testing';
import { scoreTakes } from '../../homework/testing';
import ReadAndRecord from './read-and-record';
import sample from './sample-lesson';
import table from './static-resource';

const short = { ...sample, pages: sample.pages.slice(0, 2) };

test('both readings are compared once; in the end the child hears the whole book in its own voice', async () => {
  const child = await play(ReadAndRecord, short);
  scoreTakes({ score: 81 }, { score: 64 });
  await child.tap('recordNormal');
  await child.pass(3000);
  expect(child.open).not.toContain('teacherBtn');
  await child.tap('nextBtn');
  expect(child.heard.filter((said) => said === "Here's how you read.")).toHaveLength(1);

  await child.tap('shines');
  expect(child.sounding).toEqual(['shines']);
  await child.tap('recordNormal');
  await child.tap('childBtn');
  await child.tap('teacherBtn');
  expect(child.open).not.toContain('recordNormal');
  // Forgets the sounds opened so far, so that the count of two below covers only what follows the
  // last page, one for each recorded page.
  vi.mocked(device.sound.open).mockClear();
  await child.tap('nextBtn');
  await child.tap('toolbarIconExit');
  expect(device.sound.open).toHaveBeenCalledTimes(2);
  const sent = vi.mocked(device.transfer.upload).mock.calls.map(([, { fields }]) => fields);
  // Each page's text must go up with its own key, so page 0 is matched with s-a-0 and page 1 with
  // s-a-1.
  expect(sent).toMatchObject(short.pages.map(({ subtitle: Text }, i) => ({ Key: `s-a-${i}`, Text })));
  expect(child.results).toMatchObject([{ SumPoints: 0, AudioRecords: [] }]);
});

test('without a microphone the child can go on all the same', async () => {
  const child = await play(ReadAndRecord, short);
  // The recorder reports that it did not start and yields no file, so no page has a take to
  // compare or to replay.
  vi.spyOn(device.recorder, 'start').mockReturnValue({
    started: Promise.resolve(false),
    file: Promise.resolve(undefined),
    stop: () => {},
  } as never);
  for (const _ of short.pages) {
    await child.tap('recordNormal');
    await child.tap('nextBtn');
  }
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain(table.hereHowYouRead);
  expect(child.results).toHaveLength(1);
});
