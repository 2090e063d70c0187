/*
 * Plays the story map from the first box to the exit, once without a mistake and once with misses,
 * and checks what was heard, what is open and the result. The child finds things by the name of
 * the picture they show at that moment, so a change of look also changes the name to tap.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import StoryMap from './story-map';

const ANSWERS = {
  characters: 'lionMouse',
  setting: 'treeSun',
  problem: 'lionNet',
  solution: 'mouseTornNet',
};

/** Opens all boxes, hears the story and goes on to the empty map. */
async function learn(child: Child) {
  // All four are needed: the activity goes on to its review only when as many boxes were shown as
  // completeStoryMap has entries.
  for (const name of Object.keys(ANSWERS)) await child.tap(`${name}Mapbox`);
  await child.tap('charactersMapbox'); // once more
  await child.tap('toolbarIconNext');
  await child.tap('writtenMyStoryMapGreenCard');
}

async function choose(child: Child, picture: string) {
  await child.tap(picture);
  await child.tap('checkBtnLight');
}

test('each box gets its picture, and the question is answered at once', async () => {
  const child = await play(StoryMap, sample);
  await learn(child);
  for (const [name, picture] of Object.entries(ANSWERS)) {
    await child.tap(`${name}Mapbox`);
    await choose(child, `${picture}Storycard`);
  }
  await choose(child, 'He bites through the net. card');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Great! Your story map is complete.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after two misses only the right picture is left; a closed box starts anew', async () => {
  const child = await play(StoryMap, sample);
  await learn(child);
  await child.tap('problemMapbox');
  await child.tap('closeBtn');
  await child.tap('problemMapbox');
  for (const picture of ['lionMouse', 'treeSun']) await choose(child, `${picture}Storycard`);
  await child.tap('lionNetStorycard');
  // The pattern also covers the close button, so a single match means that it is out of play too.
  expect(child.open.filter((name) => /Storycard|close/.test(name))).toHaveLength(1);
  await child.tap('checkBtnLight');

  await child.tap('settingMapbox');
  expect(child.open).not.toContain('lionNetStorycardGray');
  await choose(child, 'treeSunStorycard');
  for (const name of ['characters', 'solution'] as const) {
    await child.tap(`${name}Mapbox`);
    await choose(child, `${ANSWERS[name]}Storycard`);
  }

  await choose(child, 'He calls all the other lions. card');
  // The name has changed to the lit look, which flashes once the question was missed.
  await child.tap('He bites through the net. lit card');
  await child.tap('checkBtnLight');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
