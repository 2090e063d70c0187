/*
 * Plays the context lesson by taps and drags, once the long way with picture and example, once the
 * short way with a single page. The results show that only the last sentence of a page counts for
 * points.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import UnderstandingContext from './understanding-context';

const [page] = sample.pages;
/**
 * Starts with the review card and goes straight on to the page.
 */
const short = { ...sample, isMoreAct: false, isNeedExam: false, pages: [page] };
/**
 * Lies inside the white sentence area, which reaches from 22 to 338 in height.
 */
const AREA = { x: 400, y: 200 };

/** Asks for the next sentence. */
const cue = (child: Child) => child.tap('nextBtn');

test('the child sees more and more of a picture, and then of a sentence', async () => {
  const child = await play(UnderstandingContext, { ...sample, pages: [page] });
  await child.tap('toolbarIconNext');
  await cue(child);
  await cue(child);
  await child.tap('toolbarIconNext');
  // Any of the three words fits the first sentence, even the bird.
  await child.drag('bird', AREA);
  await cue(child);
  await child.drag('dog', AREA);
  await cue(child);
  await child.drag('dog', AREA);
  await child.tap('barks');
  await child.tap('toolbarIconNext');
  expect(child.heard).toContain('Yes! "barks" shows that "dog" is right.');
  await child.drag('gloves', AREA);
  await cue(child);
  await child.tap('scarf');
  await cue(child);
  await child.drag('gloves', AREA);
  // One word of the clue "hands are warm" is enough.
  await child.tap('hands');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 1 }]);
});

test('a word that does not fit goes out; one that missed the last sentence is not asked for its clue', async () => {
  const child = await play(UnderstandingContext, short);
  await child.tap('toolbarIconNext');
  // Neither the sentence area nor a panel is here, so nothing is chosen yet.
  await child.drag('sunglasses', { x: 700, y: 560 });
  await child.pass(1000);
  await child.drag('sunglasses', AREA);
  await cue(child);
  await child.drag('sunglasses', AREA);
  await child.pass(8000);
  expect(child.heard).toContain("That doesn't fit. Here is the context clue.");
  expect(child.open).not.toContain('sunglasses');
  await child.drag('scarf', AREA);
  await cue(child);
  // Gray in the sentence before, this word can be dragged again, because each new sentence resets
  // them all.
  await child.drag('sunglasses', AREA);
  await child.drag('gloves', AREA);
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('Which words told you? Click them in the sentence.');
  // One miss in the last sentence leaves the lesser point.
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 1 }]);
});
