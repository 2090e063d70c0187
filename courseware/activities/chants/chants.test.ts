/*
 * Checks how often the chant can be played, when its button opens and where its picture is placed.
 * The first two matters are tested by a simulated child that taps and lets time pass, the last by
 * calling the placing function directly.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import Chants, { scaleScacling } from './chants';
import sample from './sample-lesson';

test('the chant is played three times at most; then only the arrow is left', async () => {
  const child = await play(Chants, sample);
  // The first tap starts the chant and the other two repeat it.
  for (const _ of [1, 2, 3]) await child.tap('playBtnImg');
  await child.pass(30_000);
  expect(child.open).toEqual(['toolbarIconPause', 'toolbarIconVoice', 'toolbarIconExit']);
  expect(child.heard.filter((said) => said.startsWith('One potato'))).toHaveLength(3);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('the child hears what the button does before it takes a press, and may leave at once', async () => {
  const child = await play(Chants, sample);
  await child.tap('playBtnImg');
  // Stops in the first sentence, when the arrow is already open but the play button is not.
  while (!child.open.includes('toolbarIconExit')) await child.pass(200);
  expect(child.sounding).toEqual(['Click the play button to chant again,']);
  expect(child.open).not.toContain('playBtnImg');
  while (!child.sounding.includes("or click the arrow. Let's go!")) await child.pass(200);
  expect(child.find('playBtnImg')[0].inputEnabled).toBe(true);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

// In turn: the same proportions as the box, narrower than the box, and smaller than it in both
// directions.
test.each([
  { picture: [1042, 654], place: [146, 96, 521, 327] },
  { picture: [800, 600], place: [188.5, 96, 436, 327] },
  { picture: [400, 200], place: [146, 62.75, 521, 260.5] },
])('a picture of $picture fills the box', ({ picture: [width, height], place }) => {
  // Compares by order, so the function must return x, y, width and height in this sequence.
  expect(Object.values(scaleScacling({ width, height }))).toEqual(place);
});
