/*
 * Plays whole lessons on a simulated clock and checks what is heard, shown and scored. One test
 * answers without a mistake and goes on to the match, one makes a mistake in both questions of a
 * single page, and one goes through the lesson about the keys. Key presses are sent straight to
 * the game's key signal, while `pass` moves the time on.
 */
import { expect, test, vi } from 'vitest';
import { type Child, play } from '#flow/testing';
import GalacticGoal from './galactic-goal';
import sample from './sample-lesson';

const press = (child: Child, key: string) => child.game.input.keys.onDown.dispatch({ key, keyCode: 0 });

/**
 * The first letter is tapped and the others are typed, a second apart, so both ways of entering
 * are covered.
 */
async function spell(child: Child, letters: string) {
  await child.tap(letters[0]);
  for (const letter of letters.slice(1)) {
    await child.pass(1000);
    press(child, letter);
  }
}

test('clean shots and spellings bring five seconds each, then the match is played', async () => {
  const child = await play(GalacticGoal, sample);
  for (const { answers } of sample.pages) {
    await child.tap(answers[0]);
    await spell(child, answers[0].toLowerCase());
  }
  // Moves on in small steps until the whistle, so that the test need not know how long speech and
  // bonus take.
  while (!child.heard.includes('whistle bell')) await child.pass(100);
  await child.pass(800);
  // 20 seconds to start with and 5 for each of the six questions.
  expect(child.find('00:50')).toHaveLength(1);
  press(child, ' ');
  // 50 rounds of 950 ms are 47.5 seconds of play, with one run down for every two up.
  for (let i = 0; i < 50; i++) {
    press(child, i % 3 ? 'ArrowUp' : 'ArrowDown');
    await child.pass(950);
    press(child, ' ');
  }
  await child.tap('toolbarIconExit');
  expect(child.heard.filter((sound) => sound === 'star').length).toBeGreaterThan(3);
  expect(child.results).toMatchObject([{ CorrectPoints: 6, SubCorrectPoints: 0, SumPoints: 6 }]);
});

test('a wrong goal is closed, a wrong letter is put right; both cost the extra time', async () => {
  // A single page has two questions, hence the sum of 2 below.
  const child = await play(GalacticGoal, { ...sample, pages: sample.pages.slice(0, 1) });
  await child.tap('moon');
  await child.pass(15_000);
  expect(child.heard).toContain('The sun is a star. It shines in the day.');
  await child.tap('moon');
  await child.tap('sun');
  await spell(child, 'xun');
  while (!child.heard.includes('whistle bell')) await child.pass(100);
  expect(child.heard).toContain("Let's try another word.");
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('tick');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 2, SumPoints: 2 }]);
});

test('on a computer with Windows the keys are explained first', async () => {
  // The keys are explained only where the device counts as Windows.
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Windows');
  vi.spyOn(navigator, 'platform', 'get').mockReturnValue('Win32');
  const child = await play(GalacticGoal, sample);
  const learn = async (told: string, key: string) => {
    while (!child.heard.includes(told)) await child.pass(100);
    // A key counts only after the instruction has been spoken to its end; pressed earlier, it
    // would be lost.
    await child.pass(5000);
    press(child, key);
  };
  await learn('Press the up arrow.', 'ArrowUp');
  await learn('Press the down arrow.', 'ArrowDown');
  await learn('Click a goal, or press the space bar, to shoot.', ' ');
  await child.tap('sun');
  expect(child.heard).toContain('Great job!');
  // Otherwise later tests would run as on Windows too.
  vi.restoreAllMocks();
});
