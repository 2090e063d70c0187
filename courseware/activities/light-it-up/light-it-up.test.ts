/*
 * Drags phrases together as a child would and checks the points at the end, once without mistakes
 * and once with two.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import LightItUp from './light-it-up';
import sample from './sample-lesson';

const [page] = sample.pages;
/**
 * Relies on the sample listing the right phrase first.
 */
const [right, wrong, other] = page.words.map(({ word }) => word);

test('the right phrase lights up from either side', async () => {
  const child = await play(LightItUp, sample);
  // Too far left to shine enough at any height, so the box goes home, and this costs no point.
  await child.drag(right, { x: 200, y: 560 });
  await child.pass(500);
  await child.drag(right, { x: 330, y: 300 });
  const [, { words, so }] = sample.pages;
  // The next page is ready once a box can be dragged and its phrase is written.
  while (!child.open.includes('white panel') || !child.find(so.word).length) await child.pass(200);
  const option = child.find(words[0].word)[0].parent;
  // 470 stays clear of the right box's limit of 462. The option's own height brings the two in
  // line.
  await child.drag(so.word, { x: 470, y: option?.y ?? 0 });
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SumPoints: 2 }]);
});

test('wrong phrases vanish, and the point tells of them', async () => {
  const child = await play(LightItUp, { ...sample, pages: [page] });
  await child.drag(wrong, { x: 330, y: 300 });
  await child.pass(3000);
  // The phrase is a child of its box, so the parent's visibility is what counts.
  expect(child.find(wrong)[0].parent?.visible).toBe(false);
  await child.drag(other, { x: 330, y: 300 });
  await child.drag(right, { x: 330, y: 300 });
  await child.tap('toolbarIconExit');
  // The page still counts towards the sum, but finding the right phrase after mistakes earns
  // nothing.
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 1 }]);
});
