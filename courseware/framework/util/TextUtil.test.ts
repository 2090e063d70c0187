/*
 * Drives the lighting and layout helpers on a real activity whose clock moves only when a test
 * advances it. `write` puts one black text per word on the stage, and `watch` samples their
 * colours while it moves that clock. A lighting call is therefore started first and awaited, if at
 * all, only once the clock has run; awaited at once it would never end.
 */
import { expect, test } from 'vitest';
import type { Text } from '#stage';
import { startQuietly } from '../testing';

const style = { font: '20px Century Gothic', fill: 'black' };

async function write(...words: string[]) {
  const { game, clock, heard } = await startQuietly(['a', 'b']);
  const texts = words.map((word) => game.add.text(0, 0, word, style));
  /** The colours after each tenth of a second. */
  const watch = async (tenths: number, look = () => texts.map(({ fill }) => fill[0]).join('')) => {
    const seen: string[] = [];
    for (let i = 0; i < tenths; i++) {
      // Looks before the clock moves, so the first sample shows the state at 0 ms and the last
      // step is not sampled.
      seen.push(look());
      await clock.advance(100);
    }
    return seen.join(' ');
  };
  return { game, clock, heard, texts, watch };
}

// Skipped marks use up no time: 100 and 200 go to "Hello" and "10:30". In the third row the second
// word finds no time, waits 0 ms and is black again before the next look.
test.each([
  { colours: ['black', 'red'] as const, times: [100, 200], skip: true, seen: 'rbbb bbrb bbrb bbbb' },
  { colours: 'red', times: [100, 200], skip: true, seen: 'rbbb bbrb bbrb bbbb' },
  { colours: 'red', times: [200], skip: true, seen: 'rbbb rbbb bbbb bbbb' },
  { colours: 'red', times: [100, 100, 100, 100], skip: false, seen: 'rbbb brbb bbrb bbbr' },
])('words are lit for $times ms, punctuation skipped: $skip', async ({ colours, times, skip, seen }) => {
  const { game, texts, watch } = await write('Hello', ',', '10:30', '.');
  let done = false;
  const lighting = game.util.highlightWordForEach(texts, times, colours, () => (done = true), skip);
  expect(await watch(4)).toBe(seen);
  await lighting;
  expect(done).toBe(true);
});

test('groups are lit as a whole', async () => {
  const { game, texts, watch } = await write('a', 'b', 'c');
  void game.util.highlightSentenceForEach([texts.slice(0, 2), texts.slice(2)], [100, 100], 'red');
  expect(await watch(3)).toBe('rrb bbr bbb');
});

test('letters are coloured run by run, each with its sound, until the text ends', async () => {
  const { game, texts, clock, heard } = await write('cat');
  const [text] = texts;
  const runs: string[] = [];
  text.addColor = (colour, from) => {
    runs.push(`${colour} from ${from}`);
    return text;
  };
  // The second run starts at 1 and takes 3 letters, so the third would start at 4, past the end of
  // "cat". The loop breaks there after 300 ms: "b" is not begun, but `done` is still called.
  const steps = [
    { time: 100, sound: 'a' },
    { time: 100, step: 3, color: 'blue' },
    { time: 100 },
    { time: 100, sound: 'b' },
  ];
  let done = false;
  void game.util.highlightCharForEach(game, text, steps, 'red', 1, () => (done = true));
  await clock.advance(310);
  expect(runs).toEqual(['red from 0', 'black from 1', 'blue from 1', 'black from 4']);
  expect([done, heard()]).toEqual([true, 'a']);
});

test('a sentence is laid out word by word', async () => {
  const { game } = await write();
  const at = (texts: Text[]) => texts.map(({ x, y, text, width }) => ({ x, y, text, end: x + width }));
  const blank = game.add.text(0, 0, ' ', style).width;
  const texts = game.util.makeSplitSetence(
    'Hi, {{big}} //cat\nat 10:30 (or "so").',
    { x: 50, y: 10 },
    30,
    style,
  );
  const [hi, comma, big, cat, at2, time, or, so, ...marks] = at(texts);

  expect(texts.map(({ text }) => text)).toEqual([
    'Hi',
    ',',
    'big',
    'cat',
    'at',
    '10:30',
    '(or',
    '"so',
    '"',
    ')',
    '.',
  ]);
  expect(texts.boldTextArr.map(({ text }) => text)).toEqual(['big']);
  // "cat" is bold through its slashes, yet missing from `boldTextArr`, which takes words in braces
  // only.
  expect(texts.map(({ fontWeight }) => fontWeight[0]).join('')).toBe('nnbbnnnnnnn');
  expect([hi.x, comma.x, big.x]).toEqual([50, hi.end, comma.end + blank]);
  expect([cat.y, at2.x, at2.y]).toEqual([10, 50, 40]);
  expect([time.x, or.x]).toEqual([at2.end + blank, time.end + blank]);
  // A mark takes back the blank left after the word, so marks in a row touch each other too.
  expect(marks.map(({ x }) => x)).toEqual([so.end, marks[0].end, marks[1].end]);
});

test('the page counter stands in the middle of the bottom line, or where it is told', async () => {
  const { game } = await write();
  const group = game.add.group();
  const current = game.util.CreatePageSizeOnBottom(group, 9);
  const { x, width } = group.getBounds();
  // The two texts overlap by 4, which puts their middle 2 left of the stage's: 800 / 2 - 2 = 398.
  expect(x + width / 2).toBeCloseTo(398, 0);
  expect([current.text, current.y]).toEqual(['1', 610 - current.height]);

  const other = game.add.group();
  game.util.CreatePageSizeOnBottom(other, 9, { x: 100, y: 20 }, { fontSize: 20 });
  expect(other.getBounds()).toMatchObject({ x: 100, y: 20 });
});
