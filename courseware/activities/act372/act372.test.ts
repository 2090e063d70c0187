/*
 * Plays the reading activity in simulated time and checks what sounds, which words are coloured
 * and which buttons can be pressed. Words are found by their text, so the first two tests rest on
 * the sentences of the sample lesson; the last one brings a passage of its own.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { escapeText } from '#framework/util/escapes';
import { Text } from '#stage';
import Act372 from './act372';
import lesson from './sample-lesson';

const [bee, dance] = lesson.pages;
const soundsOf = (page: typeof bee | typeof dance) =>
  page.passages[0].sentences.map(({ text }) => unescape(text));
const fills = (child: Child, word: string) =>
  child.find(word).map((text) => (text instanceof Text ? text.fill : ''));

test('the first page is read aloud, the second one when it is asked for, then the child leaves', async () => {
  const child = await play(Act372, lesson);
  await child.pass(1500);
  expect(child.open).toEqual(['toolbarIconPause']);
  await child.pass(5000 + 60_000);
  // The first sound heard is the instruction, so it is skipped.
  expect(child.heard.slice(1)).toEqual(soundsOf(bee));
  await child.tap('02');
  await child.pass(3000);
  // Opening the second page starts no reading; that takes the play button.
  expect(child.sounding).toEqual([]);
  await child.tap('playBtn');
  await child.pass(60_000);
  expect(child.heard.slice(1)).toEqual([...soundsOf(bee), ...soundsOf(dance)]);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('a reading stops for a word and goes on in its sentence; marks and other pages end it', async () => {
  const child = await play(Act372, lesson);
  // The skipped first sentence is the heading. `hive` contains "together", and `many` contains
  // "thousand", which stands on the next line of the text.
  const [, hive, many] = soundsOf(bee);
  while (child.sounding[0] !== hive) await child.pass(100);
  expect(fills(child, 'together')).toEqual(['#4697db']);
  await child.tap('thousand');
  expect([child.sounding, fills(child, 'together'), fills(child, 'thousand')]).toEqual([
    [many],
    ['#000000'],
    ['#4697db'],
  ]);
  // Play returns to the paused sentence, not to the one just pressed.
  await child.tap('playBtn');
  expect([child.sounding, fills(child, 'together'), fills(child, 'thousand')]).toEqual([
    [hive],
    ['#4697db'],
    ['#000000'],
  ]);
  await child.tap('pauseBtn');
  await child.pass(20_000);
  // A pause by the button leaves the sentence coloured, unlike the press of a word.
  expect([child.sounding, fills(child, 'together')]).toEqual([[], ['#4697db']]);

  await child.tap('questionBtn');
  expect([child.sounding, fills(child, 'together')]).toEqual([
    ['Nectar is a sweet juice. Bees find it in flowers.'],
    ['#000000'],
  ]);
  expect(child.open).not.toContain('playBtn');
  await child.tap('closeBtn');
  expect(child.sounding).toEqual([]);
  await child.tap('playBtn');
  // The question mark ended the reading, so it begins with the heading again.
  expect(child.sounding).toEqual(soundsOf(bee).slice(0, 1));
  await child.tap('02');
  expect(child.sounding).toEqual([]);
});

// The sentences are given out of order. "Row, row." is found twice, "row." lies inside both and is
// dropped, and "Nowhere" is not found, so three readings remain.
test('sentences are read in the order of the text, also those that stand in it twice', async () => {
  const sentence = (text: string) => ({ text: escapeText(text), sound: lesson.beginSound.sound });
  const passage = {
    x: 0,
    y: 0,
    passage: escapeText('<p>Row, row. <b>Merrily!</b> Row, row. The end</p>'),
    sentences: [sentence('Merrily!'), sentence('Row, row.'), sentence('row.'), sentence('Nowhere')],
  };
  const child = await play(Act372, { pages: [{ passages: [passage] }] });
  const lit: string[] = [];
  while (!child.find('toolbarIconExit').length) {
    const words = child.find('Row,').concat(child.find('Merrily!'));
    const now = words.map((word) => (word as Text).fill !== '#000000').join();
    if (now !== lit.at(-1)) lit.push(now);
    await child.pass(50);
  }
  expect(lit).toEqual(['true,false,false', 'false,false,true', 'false,true,false']);
  expect(child.heard).toHaveLength(3);
  // "end" belongs to no sentence and so can't be pressed.
  expect(child.open).not.toContain('end');
});
