/*
 * Plays the whole text explorer with a simulated child, once with the full sample and once with a
 * page cut down to its title and one text. The steps must keep the order of the activity: the
 * cover, the first row of the contents, then the page itself. What was heard and the results at
 * the end show whether each part did its work.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import TextExplorer from './text-explorer';

const { title, headings, picContents, bodyContents } = sample.mainPage;
const [firstRow] = sample.firstPage.sections;

test('every part of the page is explored once; then the book goes back to the shelf', async () => {
  const child = await play(TextExplorer, sample);
  await child.tap(sample.book.image);
  await child.tap(firstRow[0]);

  await child.tap(title.text);
  await child.drag(title.text, { x: 200, y: 500 }); // the place of the headings
  // Gives a wrong drop time to be answered before the check that nothing about it was said.
  await child.pass(1000);
  expect(child.heard).not.toContain('machine');
  await child.drag(title.text, { x: 200, y: 384 });
  await child.tap(headings[0].text);
  await child.drag(headings[1].text, { x: 580, y: 487 });
  await child.tap('krill');
  await child.tap(picContents[0].image);
  await child.tap('blue panel');
  expect(child.sounding).toEqual(['And here is some text out in the margin.']);

  await child.tap('Glossary lit booktab');
  for (const { text } of sample.glossaryContents) await child.tap(text[0]);
  // Leaves time for the prompt that comes once the last entry was heard.
  await child.pass(5000);
  expect(child.heard).toContain("Now that you've explored the glossary, click here.");
  await child.tap('blueBackBtn');
  await child.pass(3000);
  expect(child.heard.at(-1)).toBe('Click here.');
  await child.tap('Index lit booktab');
  await child.tap('blueBackBtn');
  await child.tap('toolbarIconNext');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a short page has only the parts that it needs', async () => {
  const mainPage = { title, headings: [], picContents: [], bodyContents: bodyContents.slice(0, 1) };
  // The two lists are undefined here, not empty, so this also covers lessons that leave them out.
  const lesson = { ...sample, mainPage, glossaryContents: undefined, indexContents: undefined };
  const child = await play<typeof lesson>(TextExplorer, lesson);
  await child.tap(sample.book.image);
  await child.tap(firstRow[0]);
  await child.tap('flippers');
  expect(child.heard).not.toContain('There is also an index.');
  // The title still has to be dragged to its place, even when it is the only part to place.
  await child.tap(title.text);
  await child.drag(title.text, { x: 200, y: 384 });
  await child.tap('toolbarIconNext');
  expect(child.results).toHaveLength(1);
});
