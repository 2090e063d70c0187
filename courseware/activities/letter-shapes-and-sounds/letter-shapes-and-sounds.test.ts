/*
 * Plays the whole activity with a simulated child who taps, traces and lets time pass. `trace`
 * handles one stroke, and `finish` goes through the word and card screens that follow the tracing,
 * so the tests differ mainly in what happens on the board.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import LetterShapesAndSounds from './letter-shapes-and-sounds';
import sample from './sample-lesson';

/**
 * The 300 × 400 picture centred on a stage of 800 × 600 has its corner here. Strokes count from
 * it.
 */
const CORNER = { x: 250, y: 100 };

/** Traces a stroke with a finger, up to a share of it. */
async function trace(child: Child, stroke: number[], share = 1) {
  // Waits until the start marker can be pressed, for at most a minute of the child's time, since
  // speech and the arrow come first.
  for (let waited = 0; !child.open.includes('greenPoint') && waited < 60_000; waited += 50)
    await child.pass(50);
  const { input } = child.game;
  // Index of the last point to reach. A stroke of 81 points has 162 numbers: the full share gives
  // 80, half of it gives 39.
  const last = Math.floor((share * stroke.length) / 2) - 1;
  const at = (i: number) => [CORNER.x + stroke[2 * i], CORNER.y + stroke[2 * i + 1]] as const;
  input.press(...at(0));
  for (let i = 0; i <= last; i++) input.move(...at(i));
  input.release(...at(last), true);
  await child.pass(50);
}

async function finish(child: Child, letter: string, others: string[] = []) {
  await child.tap('letter');
  // The letter is tapped twice because two cards show it; `others` are wrong cards taken before.
  for (const name of [...others, letter, letter]) await child.tap(name);
  await child.tap('toolbarIconExit');
  // The activity gives no points, even after wrong cards.
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
}

test('the letter is traced twice, once more on request, and found among others', async () => {
  const child = await play(LetterShapesAndSounds, sample);
  await child.tap(sample.bigPic);
  for (const stroke of [...sample.letterTrace, ...sample.letterTrace]) await trace(child, stroke);
  await child.tap('toolbarIconReplay');
  for (const stroke of sample.letterTrace) await trace(child, stroke);
  await child.tap('toolbarIconNext');
  await finish(child, 'b', ['d', 'p']);
  // Both come from the cards 'd' and 'p', so none of the traced strokes was refused.
  expect(child.heard.filter((sound) => sound === 'wrong')).toHaveLength(2);
});

test('half a stroke is wiped at the next touch, and after 45 seconds the word comes anyhow', async () => {
  // A capital without `lowercase` also takes the test through the other introduction.
  const child = await play(LetterShapesAndSounds, { ...sample, rightAnswer: 'B', lowercase: undefined });
  await child.tap(sample.bigPic);
  const [stroke] = sample.letterTrace;
  await trace(child, stroke, 0.5);
  expect(child.heard).not.toContain('wrong');
  // A mere movement far from the stroke's end is enough to have the ink wiped.
  child.game.input.move(400, 300);
  await child.pass(50);
  expect(child.heard).toContain('wrong');
  expect(child.heard).not.toContain('right');
  await child.pass(45_000);
  expect(child.heard).toContain('This is the word');
  await finish(child, 'b');
});

test('the dot of an i is there with a touch', async () => {
  const [stem] = sample.letterTrace;
  // Two points are the fewest that a stroke may have.
  const dot = [90, 20, 91, 20];
  const child = await play(LetterShapesAndSounds, { ...sample, rightAnswer: 'i', letterTrace: [stem, dot] });
  await child.tap(sample.bigPic);
  // Once for each of the two tracings that aren't optional.
  for (let i = 0; i < 2; i++) {
    await trace(child, stem);
    await child.tap('greenPoint');
    await child.pass(50);
    expect(child.heard.at(-1)).toBe('right');
  }
  await child.tap('toolbarIconNext');
  await finish(child, 'b');
});
