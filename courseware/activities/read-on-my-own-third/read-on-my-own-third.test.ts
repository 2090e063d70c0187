/*
 * Plays the activity through the testing child, who taps pictures or words by name and lets time
 * pass, and checks what was heard, found on screen and reported. The sample has five blocks, so it
 * makes a cover and two spreads; the last test cuts it down to reach the shorter paths.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ReadOnMyOwnThird from './read-on-my-own-third';
import sample from './sample-lesson';

/**
 * Has to match the wording of nowreadalongaslisten in the resource table.
 */
const opening = 'Now read along as you listen.';

test('the book is read aloud; the child turns back, and leaves at its end', async () => {
  const child = await play(ReadOnMyOwnThird, sample);
  await child.tap('greenNextBtn');
  await child.tap('greenNextBtn');
  expect(child.heard).toContain(opening);
  await child.tap('blueBackBtn');
  await child.pass(1000);
  // The second visit to the first spread reads its pages without the introduction, so the prompt
  // stays at one.
  expect(child.heard.filter((said) => said === opening)).toHaveLength(1);
  expect(child.find('2 • Hot Rock')).toHaveLength(1);
  await child.tap('greenNextBtn');
  expect(child.find('Living Near a Volcano: • 5')).toHaveLength(1);
  await child.tap('greenNextBtn');
  await child.pass(10_000);
  // Back at the end brings the last spread up again, so next has to be pressed once more before
  // leaving.
  await child.tap('blueBackBtn');
  await child.tap('greenNextBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a word that is pressed while a page is read opens its card, and what it cut is read again', async () => {
  const child = await play(ReadOnMyOwnThird, sample);
  await child.tap('greenNextBtn');
  await child.tap('magma');
  expect(child.sounding).toEqual(['magma']);
  await child.tap('blueCloseBtn');
  expect(child.sounding).toEqual([opening]);
});

test('a page without a voice can be turned after five seconds, and a lone cover ends the book', async () => {
  const [cover, , page] = sample.pages.content;
  // Two blocks make one spread with a left page only, and without sounds its reading is empty.
  const pages = { ...sample.pages, content: [cover, { ...page, sounds: undefined }] };
  const child = await play(ReadOnMyOwnThird, { pages });
  await child.tap('greenNextBtn');
  await child.pass(30_000);
  await child.tap('greenNextBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);

  // With the cover alone lastSpread is 0, and next leads straight to the end.
  const short = await play(ReadOnMyOwnThird, { pages: { ...pages, content: [cover] } });
  await short.tap('greenNextBtn');
  await short.tap('toolbarIconExit');
  expect(short.results).toHaveLength(1);
});
