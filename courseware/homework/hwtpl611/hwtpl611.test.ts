/*
 * Plays the homework by tapping slots and keys by name, as a child would. The first test covers
 * one slot per letter, the second word slots, cursor keys and the moments at which answers appear.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import Hwtpl611 from './hwtpl611';
import sample from './sample-lesson';

const [SHIFT, DELETE, LEFT, ENTER] = ['up', 'cross', 'left', 'skip'].map((sign) => `${sign} keycap`);
const SUBMIT = 'icon_submit_02';

async function type(child: Child, text: string) {
  for (const character of text) {
    if (/[A-Z]/.test(character)) await child.tap(SHIFT);
    await child.tap(`${character} keycap`);
  }
}

test('a letter goes into each slot; a wrong one is replaced', async () => {
  const child = await play(Hwtpl611, { pages: [sample.pages[0]] });
  await child.pass(2000);
  expect(child.open).not.toContain('1');
  await child.tap('speaker');
  // Nothing is typed yet, so the cursor goes to slot 1 although slot 3 is tapped, and c, a, r fill
  // the three in turn.
  await child.tap('3');
  await type(child, 'car');
  await child.tap(SUBMIT);
  expect(child.sounding).toEqual(['wrong']);
  await child.tap(DELETE);
  expect(child.open).not.toContain(SUBMIT);
  await type(child, 't');
  await child.tap(SUBMIT);
  await child.tap('btn_finish');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 1 }]);
});

test('words are typed with capitals and signs; from the second miss on the answers are shown', async () => {
  const child = await play(Hwtpl611, {
    pages: [{ type: 2, question: [{ text: '_ go home.', answer: 'Let%E2%80%99s now' }] }],
  });
  const areTipsShown = () =>
    [...child.game.mainBox.querySelectorAll('span')].some(
      ({ hidden, textContent }) => !hidden && textContent === 'now',
    );
  await child.tap('1');
  await type(child, 'Lets');
  await child.tap(ENTER);
  await type(child, 'now');
  const seen = [];
  for (let miss = 0; miss < 3; miss++) {
    await child.tap(SUBMIT);
    seen.push(areTipsShown());
    await child.pass(2500);
    seen.push(areTipsShown());
    await child.tap(DELETE);
    await type(child, 'w');
  }
  // Two entries per miss, at once and 2.5 seconds later: no tip, then one that goes after 2
  // seconds, then one that stays.
  expect(seen).toEqual([false, false, true, false, true, true]);

  // Three steps reach the start of 'now', the fourth the end of 'Lets', the fifth the place for
  // the apostrophe.
  for (let i = 0; i < 5; i++) await child.tap(LEFT); // before the s
  await child.tap('123 keycap');
  await type(child, "'");
  await child.tap(SUBMIT);
  await child.tap('btn_finish');
});
