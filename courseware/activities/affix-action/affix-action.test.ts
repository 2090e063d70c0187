/*
 * Plays the word-building activity to its end, once with right words throughout and once with two
 * misses, and checks sounds, open buttons and points.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import AffixAction from './affix-action';
import sample from './sample-lesson';

/**
 * Presses the parts in turn and then has the word checked. A later part can replace an earlier
 * one, as "un" does with "re" in the first test.
 */
async function build(child: Child, ...parts: string[]) {
  for (const part of parts) await child.tap(part);
  await child.tap('check');
}

test('words are built, one is spelled right, and the chosen moves are shown', async () => {
  const child = await play(AffixAction, { ...sample, isNeedHelp: false });
  await build(child, 're', 'un', 'happy');
  await child.tap('tiger');
  await build(child, 'dance', 'er');
  await child.tap('e');
  await child.tap('frog');
  await build(child, 'un', 'friend', 'ly');
  await child.tap('tiger');
  await child.tap('toolbarIconExit');
  // Cuts off what was heard before the announcement, so that earlier sounds of the moves do not
  // count.
  const moves = child.heard.slice(child.heard.indexOf("All right! It's time to do some moves!"));
  expect(moves.filter((sound) => ['whoosh', 'boing', 'gong'].includes(sound))).toEqual([
    'gong',
    'whoosh',
    'boing',
    'whoosh',
    'gong',
  ]);
  expect(child.find('dancer')).toHaveLength(0);
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SumPoints: 3 }]);
});

test('right rows stay; after two misses the right parts are pressed one by one', async () => {
  const child = await play(AffixAction, { ...sample, pages: [sample.pages[2]] });
  await build(child, 'un', 'help', 'er');
  await child.pass(10_000);
  expect(child.heard).toContain('Try a different word in the middle.');
  // After the first miss neither "un", which is right and stays, nor "help", which was wrong, can
  // be pressed again.
  expect(child.open).not.toContain('un');
  expect(child.open).not.toContain('help');
  // This is the second miss. After it "ly" completes the word without a press on "check", and the
  // word earns no point.
  await build(child, 'friend', 'ful');
  await child.tap('ly');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('unfriendly');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 0, SumPoints: 1 }]);
});
