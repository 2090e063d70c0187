/*
 * Plays the activity from the lamb to the exit, once with right answers and once with mistakes.
 * The helpers cover the parts that both tests share, and the checks look at what was heard, which
 * pictures can still be tapped, and the result.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import FigurativelySpeaking from './figuratively-speaking';
import sample from './sample-lesson';

/**
 * The last word decides the path: "like" is the right one, while "pond" brings the explanation for
 * a mistake.
 */
const toTheMirrors = async (child: Child, word: string) => {
  for (const name of ['white', 'simile', word]) await child.tap(name);
};
const fill = async (child: Child) => {
  await child.drag('are flat', '________');
  await child.drag('show your reflection', '________');
  await child.drag('are smooth', '________');
};

test('the child finds, makes and paints similes', async () => {
  const child = await play(FigurativelySpeaking, sample);
  await toTheMirrors(child, 'like');
  await fill(child);
  await child.tap('calmWaterPondscene');
  await child.tap('clearSkyPondscene');
  const read = ['Mirrors', 'are flat', 'show your reflection', 'and', 'are smooth'];
  // Once the gaps are filled the whole sentence is read, in the order of the text.
  expect(child.heard.join()).toContain(read.join());
  await child.tap('checkBtn');
  await child.tap('bird');
  await child.tap('mouse');
  await child.tap('toolbarIconExit');
  // Even a run without mistakes counts no points here.
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
  expect(child.heard).toContain('Yes, you remembered!');
});

test('what is wrong goes out; a side of the picture that is right stays', async () => {
  const child = await play(FigurativelySpeaking, sample);
  await toTheMirrors(child, 'pond');
  // A wrong phrase first; the three right ones must still fit afterwards.
  await child.drag('are soft', '________');
  await fill(child);
  await child.tap('muddyWaterPondscene');
  await child.tap('clearSkyPondscene');
  await child.tap('checkBtn');
  await child.tap('wavyWaterPondscene');
  // The clear sky was right, so its rival is closed; the muddy water was wrong and is out.
  expect(child.open).not.toContain('stormySkyPondscene');
  expect(child.open).not.toContain('muddyWaterPondscene');
  await child.tap('toolbarIconVoice');
  // Asking for help and letting time pass must not bring the ruled-out sky back.
  await child.pass(15_000);
  expect(child.find('stormySkyPondsceneDisable')).toHaveLength(1);
  await child.tap('calmWaterPondscene');
  await child.tap('checkBtn');
  await child.tap('soup');
  await child.tap('runs');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Try another one!');
});
