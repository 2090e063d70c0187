/*
 * Plays the grammar activity through its main ways: a word chosen from a list, a word typed, and
 * the help that comes after repeated mistakes. The first fact of the sample is answered by
 * choosing and the second by typing, and the tests pick one or both of them. The date shown on the
 * page is checked apart from the game.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { getToday } from './blog-page';
import PracticeGrammarSkills from './practice-grammar-skills';
import sample from './sample-lesson';

const [ants, koalas] = sample.funFactList;

async function makePretty(child: Child, ...icons: string[]) {
  await child.tap('yellow paintbrush');
  for (const icon of icons) await child.tap(icon);
  await child.tap('apply');
}

/**
 * The field is an element of the web page and not a sprite, so it is looked up in the document and
 * filled directly.
 */
const fieldOf = (child: Child) => child.game.mainBox.querySelector<HTMLInputElement>('#wordInput')!;

test('a word is chosen, another one typed, and the page gets its looks', async () => {
  const child = await play(PracticeGrammarSkills, sample);
  await child.tap('Strong ants');
  await child.tap('carries');
  // A choice counts only when it is posted, so going from "carrying" to "carry" is no mistake.
  await child.tap('carrying');
  await child.tap('carry');
  await child.tap('post');
  await makePretty(child, 'whale', 'owl');
  expect(child.find('orange owl')).toHaveLength(1);

  await child.tap('Sleepy koalas');
  await child.tap('eats');
  // The field is made only after the found mistake has been confirmed aloud, so time has to pass
  // first.
  await child.pass(3000);
  fieldOf(child).value = 'eat';
  await child.tap('post');
  await makePretty(child, 'dots wallpaper', 'purple wallpaper');
  expect(child.find('purple dots wallpaper')).toHaveLength(1);
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('Try again.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('three wrong words show the mistake, two wrong answers the right one', async () => {
  const child = await play(PracticeGrammarSkills, { ...sample, funFactList: [ants] });
  await child.tap('Strong ants');
  // The third miss brings the help without a press on it, and the test goes straight on to the
  // answers.
  for (const word of ['An', 'ant', 'can']) await child.tap(word);
  for (const word of ['carrying', 'carried']) {
    await child.tap(word);
    await child.tap('post');
  }
  // After two wrong answers the right one is marked, and a press on it is enough without posting.
  await child.tap('carry');
  await child.tap('yellow paintbrush');
  await child.pass(60_000);
  expect(child.heard).toContain("Let's take these. Now click the check button.");
  await child.tap('apply');
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('typing is exact; after two misses the word is typed for the child', async () => {
  const child = await play(PracticeGrammarSkills, { ...sample, funFactList: [koalas] });
  await child.tap('Sleepy koalas');
  await child.tap('eats');
  await child.pass(3000);
  // One differs by its capital, the other by the space at its end; neither is forgiven.
  for (const typed of ['Eat', 'eat ']) {
    fieldOf(child).value = typed;
    await child.tap('post');
    // Leaves time for the spoken feedback and, after the second miss, for "eat" to be typed out in
    // steps of half a second.
    await child.pass(15_000);
  }
  expect(fieldOf(child).value).toBe('eat');
  await child.tap('post');
  await makePretty(child);
  // The field goes away with the edit page.
  expect(fieldOf(child)).toBeNull();
});

// Days and months below ten, January as month 0, and a year that needs a leading zero.
test.each([
  [new Date(2026, 2, 5), 'Thu 03/05/26'],
  [new Date(2009, 0, 9), 'Fri 01/09/09'],
])('the date of %s', (date, shown) => expect(getToday(date)).toBe(shown));
