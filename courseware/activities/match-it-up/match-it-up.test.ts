import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import MatchItUp from './match-it-up';
import sample from './sample-lesson';

const lesson = { ...sample, matches: sample.matches.slice(0, 3) };
const COLOURS = ['redToyBalloon', 'greenToyBalloon', 'blueToyBalloon'];

/** Waits for the next phrase and tells which word it means. */
async function nextPhrase(child: Child, count: number) {
  const said = () => child.heard.flatMap((sound) => lesson.matches.filter(({ word }) => word === sound));
  while (said().length < count) await child.pass(100);
  return said()[count - 1];
}

const listen = async (child: Child) => {
  for (const colour of COLOURS) await child.tap(colour);
};

test('who pops each balloon is done after one pass', async () => {
  const child = await play(MatchItUp, lesson);
  await listen(child);
  for (const count of [1, 2, 3]) await child.tap(COLOURS[(await nextPhrase(child, count)).answer]);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You did it!');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SubCorrectPoints: 0, SumPoints: 3 }]);
});

test('a wrong balloon and one that flew away come back; what is missed again is shown with its word', async () => {
  const child = await play(MatchItUp, lesson);
  await listen(child);
  const wrong = await nextPhrase(child, 1);
  await child.tap(COLOURS[(wrong.answer + 1) % 3]);
  const away = await nextPhrase(child, 2);
  await child.pass(8000);
  await child.tap(COLOURS[(await nextPhrase(child, 3)).answer]);

  expect(await nextPhrase(child, 4)).toBe(wrong);
  await child.tap(COLOURS[wrong.answer]);
  expect(await nextPhrase(child, 5)).toBe(away);
  await child.tap(COLOURS[(away.answer + 1) % 3]);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('this one. Here is its word.');
  expect(child.heard.slice(-3, -1)).toEqual([away.word, sample.words[away.answer].word]);
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 3 }]);
});
