/*
 * Plays a lesson of two questions from the example to the exit, once without a mistake and a
 * replay, once with misses. Counting the goal film shows which kicks went in.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import WordCup from './word-cup';

const lesson = { ...sample, questions: sample.questions.slice(0, 2) };
/**
 * Index 0 of such a list is the sentence of the first pass, index 1 that of the second.
 */
const [first, second] = lesson.questions.map(({ sentences }) => sentences);
const GOAL = 'Goal! What a shot!';

const kick = (child: Child, word: string, { missingSpace }: (typeof first)[number]) =>
  child.drag(word, missingSpace);

test('all words right at once win the first place; replay asks again without the example', async () => {
  const child = await play(WordCup, lesson);
  const playOn = async () => {
    await kick(child, 'whisper', first[0]);
    await kick(child, 'thermometer', second[0]);
  };
  // The lesson holds no position for the example, so the gap is given as numbers.
  await child.drag('umbrella', { x: 170, y: 346 });
  await playOn();
  await child.tap('toolbarIconReplay');
  expect(child.heard).not.toContain('Play again and win a better trophy!');
  await playOn();
  await child.tap('toolbarIconExit');
  expect(child.open).not.toContain('toolbarIconReplay');
  expect(child.heard.filter((sound) => sound === 'Hooray! You won first place!')).toHaveLength(2);
  // One goal in the example and two in each of the two games.
  expect(child.heard.filter((sound) => sound === GOAL)).toHaveLength(5);
  expect(child.results).toHaveLength(1);
});

test('a missed word comes back in another sentence and stays open until it is right', async () => {
  const child = await play(WordCup, lesson);
  await child.drag('umbrella', { x: 170, y: 346 });
  // This lands well below the gap, so it must not count as an answer.
  await child.drag('shout', { x: 400, y: 560 });
  await kick(child, 'shout', first[0]);
  await kick(child, 'thermometer', second[0]);
  await kick(child, 'sing', first[1]);
  await child.pass(30_000);
  expect(child.open.filter((name) => name === 'soccerBall')).toHaveLength(1);
  await kick(child, 'whisper', first[1]);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You won second place!');
  // The example, thermometer and the late whisper. The miss in the first pass still leaves one of
  // two right, which gives second place.
  expect(child.heard.filter((sound) => sound === GOAL)).toHaveLength(3);
});
