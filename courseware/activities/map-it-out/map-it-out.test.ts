/*
 * Plays the story map from the first box to the exit, once without a mistake and once with misses
 * in both kinds of question. The helpers walk through the parts that the two tests share: learning
 * the boxes, and filling one box with its sentence.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import MapItOut from './map-it-out';
import sample from './sample-lesson';

const ELEMENTS = ['characters', 'setting', 'problem', 'plot', 'solution'] as const;
/** A word that only this sentence has. */
const WORDS = {
  characters: 'an',
  setting: 'by',
  problem: 'water',
  plot: 'thirsty',
  solution: 'carries',
  other: 'fly',
};

/**
 * Opens all five boxes, looks at one again while moving on is offered, then goes on to the story
 * and presses its tab to reach the empty map.
 */
async function learn(child: Child) {
  for (const name of ELEMENTS) await child.tap(`${name}Mapbox`);
  await child.tap('settingMapbox'); // once more
  await child.tap('toolbarIconNext');
  await child.tap('writtenMyStoryMapGreenCard');
}

/** The button flashes once a sentence is chosen. */
const confirm = (child: Child) => child.tap(child.open.includes('checkBtn') ? 'checkBtn' : 'checkBtnLight');

async function fill(child: Child, name: (typeof ELEMENTS)[number]) {
  await child.tap(`${name}Mapbox`);
  await child.tap(WORDS[name]);
  await confirm(child);
}

test('each box gets its sentence, and the best of three is found', async () => {
  const child = await play(MapItOut, sample);
  await learn(child);
  for (const name of ELEMENTS) await fill(child, name);
  await child.tap('The ant falls into the water. card');
  await confirm(child);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('the same wrong sentence twice leaves the right one; a closed box starts anew', async () => {
  const child = await play(MapItOut, sample);
  await learn(child);
  await child.tap('plotMapbox');
  await child.tap(WORDS.other);
  await confirm(child);
  await child.pass(5000);
  // No new choice is made here, so the sentence chosen before is judged again and counts as the
  // second miss.
  await confirm(child);
  await child.pass(20_000);
  expect(child.open).toContain(WORDS.plot);
  expect(child.open).not.toContain(WORDS.setting);
  // Closing leaves the box unfilled, so the plot is still among the five that are filled next.
  await child.tap('closeBtn');
  for (const name of ELEMENTS) await fill(child, name);
  await child.pass(20_000);

  // An empty choice counts as a miss, too, and leads to the passage being read again.
  await confirm(child); // nothing is chosen
  await child.pass(15_000);
  expect(child.heard.slice(-3)).toEqual([
    'But she falls into the water!',
    'A dove sees her from a tree.',
    'She drops a leaf into the river.',
  ]);
  // After the miss only the right picture can still be pressed.
  expect(child.open.filter((name) => name.endsWith('card'))).toHaveLength(1);
  await child.tap('The ant falls into the water. lit card');
  await confirm(child);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
