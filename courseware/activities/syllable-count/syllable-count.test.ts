/*
 * Plays the activity through a simulated child that taps sprites by texture name, then checks what
 * is heard, lit and scored. Words are cut from the sample lesson, so the expected counts follow
 * from its order: dog, tiger, banana.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SyllableCount from './syllable-count';

/**
 * Each tap lights a further button, so the number of taps is the count that gets confirmed.
 */
async function count(child: Child, clicks: number) {
  for (let i = 0; i < clicks; i++) await child.tap('open');
  await child.tap('checkOn');
}

test('a second miss is counted together; pages without a miss count as right', async () => {
  const child = await play(SyllableCount, { info: sample.info.slice(0, 3) });
  // "dog" is right at once, "tiger" takes 1 and then 2, and "banana" is missed with 4 and 2.
  await count(child, 1);
  await count(child, 1);
  await count(child, 2);
  await count(child, 4);
  await count(child, 2);
  for (const syllable of ['ba', 'na', 'na']) {
    await child.tap('open');
    await child.pass(400);
    expect(child.heard.at(-1)).toBe(syllable);
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 0, SumPoints: 3 }]);
});

test('hearing the task again keeps what was clicked', async () => {
  const child = await play(SyllableCount, { info: sample.info.slice(1, 2) });
  // One click before the repeat and one after it must add up to the two syllables of "tiger".
  await child.tap('open');
  await child.tap('toolbarIconVoice');
  expect(child.open).not.toContain('open');
  await child.tap('open');
  await child.tap('checkOn');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 1 }]);
});

test('a right count stays lit while it is praised, a wrong one goes out', async () => {
  const child = await play(SyllableCount, { info: sample.info.slice(1, 2) });
  await count(child, 1);
  expect(child.find('on')).toEqual([]);
  await count(child, 2);
  await child.pass(1000);
  expect(child.find('on')).toHaveLength(2);
});
