/*
 * Plays whole rounds of the activity with simulated taps, once without a mistake and once with a
 * wrong letter, a repeated film and a wrong meaning. The checks read the sounds heard, what can
 * still be tapped and the final result.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import WordWarehouse from './word-warehouse';

const [volcano, thermometer] = sample.words;

/**
 * The time after each tap lets the answer to one letter pass before the next is typed.
 */
async function spell(child: Child, letters: string) {
  for (const letter of letters) {
    await child.tap(letter);
    await child.pass(800);
  }
}

test('both words are spelled, seen and explained', async () => {
  const child = await play(WordWarehouse, sample);
  // The second word goes first, which shows that the boxes can be taken in either order.
  for (const { word, options } of [thermometer, volcano]) {
    await child.tap(word);
    await spell(child, word);
    await child.tap('playBtn');
    await child.tap('toolbarIconNext');
    await child.tap(options[0].word);
    await child.tap('checkBtn');
  }
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('wrong');
  expect(child.heard).toContain('Now you know two new words!');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a wrong letter is written right, a film is seen twice at most, a wrong meaning is put right', async () => {
  const words = [{ ...volcano, word: 'Mt fog' }, thermometer];
  const child = await play(WordWarehouse, { words });
  await child.tap('Mt fog');
  // `m` matches the capital M, while `x` is wrong, so the `t` is written for the child.
  await spell(child, 'mx');
  await child.pass(4000);
  await spell(child, 'fog');
  // The four are m, f, o and g; the `t` given away rings no right bell, and the space is not
  // typed.
  expect(child.heard.filter((sound) => sound === 'right')).toHaveLength(4);
  await child.tap('playBtn');
  await child.tap('playBtn');
  await child.tap('toolbarIconNext');
  // After the second showing the button is gone and only the way on remains.
  expect(child.open).not.toContain('playBtn');
  await child.tap(volcano.options[1].word);
  await child.tap('checkBtn');
  await child.tap(volcano.options[0].word);
  await child.pass(8000);
  expect(child.heard).toContain("That's not what it means.");
  // The other box can be tapped only once the first round has come to its end.
  await child.tap('thermometer');
});
