/*
 * Plays the lesson in two ways. One child knows both words and gets to the message; the other
 * fails, is taught the word and fails again.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import table from './static-resource';
import VocabIsland from './vocab-island';

const [gigantic, lighthouse] = sample.pages;
const EXPLAINED = ['The word', 'gigantic', 'means', 'very, very big'];

test('who knows the words writes a message and sends it', async () => {
  const child = await play(VocabIsland, { pages: [gigantic, lighthouse] });
  // In each round the child opens the bottle, says yes, picks the right meaning and confirms it.
  for (const { question } of [gigantic, lighthouse]) {
    await child.tap('bottle');
    await child.tap('transparent');
    await child.tap(question[0]);
    await child.tap('checkBtn');
  }
  await child.pass(15_000);
  // After a right answer at the first try the meaning is not explained.
  expect(child.heard).not.toContain('means');

  await child.tap('checkBtn');
  expect(document.querySelector('textarea')).toBeNull();
  // "No" closes the form and brings the textarea back.
  await child.tap('orangeBtn');
  expect(document.querySelector('textarea')).not.toBeNull();
  await child.tap('checkBtn');
  // Leaves one box empty, so the green button repeats the instruction and doesn't send.
  for (const check of table.checks.slice(1)) await child.tap(check);
  await child.tap('greenBtn');
  expect(child.sounding).toEqual(['Click the three boxes. Then click the green button.']);
  await child.tap(table.checks[0]);
  await child.tap('greenBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a wrong meaning leads to the word; then it is explained', async () => {
  const child = await play(VocabIsland, { pages: [gigantic] });
  await child.tap('bottle');
  await child.tap('transparent');
  await child.tap('very small');
  await child.tap('checkBtn');
  // A wrong word of the sentence is corrected; the right one follows.
  await child.tap('animal');
  await child.tap('gigantic');
  expect(child.heard).toContain('No, click the word');
  await child.tap('very fast');
  await child.tap('checkBtn');
  await child.pass(8000);
  // Once before the word was taught and once after.
  expect(child.heard.filter((sound) => sound === 'Not quite.')).toHaveLength(2);
  // Joined, so that the four parts have to be heard in this order, one right after another.
  expect(child.heard.join()).toContain(EXPLAINED.join());
});
