/*
 * Plays the sample lesson as a child would and checks the points that come out of it: a question
 * scores only if its first answer is right.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import TuneIn from './tune-in';

const answer = async (child: Child, text: string) => {
  await child.tap(text);
  await child.tap('check');
};
const [topic, most, help] = sample.pages.map(({ chooseItem }) => chooseItem.map(({ text }) => text));

test('the text is heard, then its main idea is found', async () => {
  const child = await play(TuneIn, sample);
  await child.tap('pauseBtn');
  // While the text is still to be heard, paused or not, no option can be tapped.
  expect(child.open).not.toContain(topic[0]);
  await child.tap('playBtn');
  await answer(child, topic[0]);
  await child.tap('most');
  // The hidden heading on the panel has a 'most' as well; the last one found is the word in the
  // question.
  expect(child.find('most').at(-1)).toMatchObject({ fill: '#008000' });
  await answer(child, most[0]);
  await answer(child, help[0]);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SumPoints: 3 }]);
});

test('after two misses the right answer only has to be confirmed', async () => {
  const child = await play(TuneIn, sample);
  await answer(child, topic[1]);
  await answer(child, topic[0]);
  await answer(child, most[1]);
  await answer(child, most[2]);
  await child.tap('check');
  await answer(child, help[0]);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('This is the right answer. Click the check button.');
  // The first page had one miss and the second had two, so only the third scores.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 3 }]);
});
