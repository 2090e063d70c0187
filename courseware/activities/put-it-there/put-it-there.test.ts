/*
 * Plays the activity with the sample lesson through a simulated child and checks what is heard and
 * which results are reported. The three tests cover a run without misses, the path from the first
 * miss to the last place, and a miss that leaves one place at once.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import PutItThere from './put-it-there';
import sample from './sample-lesson';

/**
 * The names are matched to the pages by index, so they must follow the order of the sample pages.
 */
const things = sample.pages.map(({ slots }, i) => ({
  name: ['llama', 'corn', 'eagle'][i],
  right: slots.find(({ isCorrect }) => isCorrect)!.pos,
  wrong: slots.filter(({ isCorrect }) => !isCorrect).map(({ pos }) => pos),
}));
const [first, ...others] = things;

async function place(child: Child, { name, right }: (typeof things)[number]) {
  await child.drag(name, right);
}

test('each thing finds its place', async () => {
  const child = await play(PutItThere, sample);
  for (const thing of things) await place(child, thing);
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain("No, that's not its place. Watch this!");
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

// The drop at 30, 30 hits no place and must not count as a miss. The two wrong places then leave
// only the right one, which brings the remark about the last place.
test('the first miss is explained; then a press tells of the last place', async () => {
  const child = await play(PutItThere, sample);
  await child.drag(first.name, { x: 30, y: 30 }); // nowhere
  for (const place of first.wrong) await child.drag(first.name, place);
  await place(child, first);
  expect(child.heard.filter((text) => text.includes('Watch this!'))).toHaveLength(1);
  expect(child.heard).toContain('Only one place is left.');
  for (const thing of others) await place(child, thing);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('after the explanation the order is read once more, also when one place is left', async () => {
  const [page, ...pages] = sample.pages;
  // Comparing pos by identity works because both sides come from the same sample object. Two slots
  // remain, so a single miss leaves one.
  const slots = page.slots.filter(({ isCorrect, pos }) => isCorrect || pos === first.wrong[0]);
  const child = await play(PutItThere, { ...sample, pages: [{ ...page, slots }, ...pages] });
  await child.drag(first.name, first.wrong[0]);
  // Long enough for the explanation to end and the order to be read again.
  await child.pass(40_000);
  const { heard } = child;
  expect(heard.slice(heard.indexOf('Now try again.'))).toContain('Put the llama next to the hut.');
});
