/*
 * Plays the activity by dragging words and checks what is heard, shown and scored.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ReadAlongComprehension from './read-along-comprehension';
import sample from './sample-lesson';

const ENTRY = { x: 400, y: 280 };
/** The word below the question; it stands in the entry, too. */
const WORD = 1;
const PICTURE = { x: 200, y: 200 };

test('a word counts when its middle is on the question', async () => {
  const child = await play(ReadAlongComprehension, sample);
  // The drop area starts at 107, one inside the zone's 106, so this drop is no answer. If it were
  // one, the first page would count as correct and the result below would be 3.
  await child.drag('hibernate', { x: 106, y: 280 }, WORD); // on the edge
  await child.drag('celebrate', ENTRY);
  await child.drag('hibernate', ENTRY, WORD);
  await child.drag('tadpole', PICTURE);
  await child.drag('caterpillar', ENTRY, WORD);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('In winter many bears hibernate in a cave.');
  // Only "celebrate" was a miss, so one page of three loses its point.
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SubCorrectPoints: 0, SumPoints: 3 }]);
});

test('the blank shows the word that was tried; entry and sentence are read again', async () => {
  const child = await play(ReadAlongComprehension, { pages: sample.pages.slice(0, 1) });
  const asked = child.game.mainBox.querySelector('p')!;
  await child.drag('swim', ENTRY);
  expect(asked.textContent).toBe('In winter many bears swim in a cave.');
  await child.tap('winter');
  await child.pass(8000);
  // The blank is back after the wrong word, with nine underscores for the nine letters of
  // "hibernate".
  expect(asked.textContent).toContain(' _________ ');
  asked.click();
  expect(asked.style.color).toBe('rgb(255, 255, 255)');
  await child.drag('hibernate', ENTRY, WORD);
  await child.tap('toolbarIconExit');
  // The right word after a miss ends the page but earns no point.
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 1 }]);
});
