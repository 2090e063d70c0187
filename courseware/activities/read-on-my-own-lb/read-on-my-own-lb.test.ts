/*
 * Follows a child through the example card, a word card and two pages, checking which sentences
 * are spoken and how often.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ReadOnMyOwnLb from './read-on-my-own-lb';
import sample from './sample-lesson';

test('the child learns to open a card, and reads the book alone', async () => {
  const child = await play(ReadOnMyOwnLb, { ...sample, pages: sample.pages.slice(0, 2) });
  expect(child.find('9/2')).toHaveLength(1);
  await child.tap('home');
  await child.tap('closeBtn');
  await child.tap('orangeNextBtn');
  await child.tap('nest');
  await child.tap('closeBtn');
  expect(child.heard.slice(-4)).toEqual(['Now you read on your own.', 'nest', 'noun', expect.any(String)]);

  // Remembers how much was heard, so that a minute without a tap can be shown to bring one prompt
  // on this page and none on the next.
  const { length } = child.heard;
  await child.pass(60_000);
  expect(child.heard.slice(length)).toEqual(['Click the arrow to turn the page.']);
  await child.tap('orangeNextBtn');
  await child.pass(60_000);
  expect(child.heard).toHaveLength(length + 1);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
