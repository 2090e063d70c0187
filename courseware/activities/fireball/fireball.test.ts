/*
 * Plays Fireball with the first three questions of the sample lesson and checks what the child
 * hears, can press and ends up with. The helpers tap words in turn and count the bases in either
 * look, since flashing ones switch between dark and bright. The first question is the example, so
 * two are left that can earn a base.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import Fireball from './fireball';
import sample from './sample-lesson';

const lesson = { ...sample, questions: sample.questions.slice(0, 3) };
const [homeRun, goodTry] = ['Home run! That was great!', 'Good try! You are getting better.'];

const pick = async (child: Child, ...words: string[]) => {
  for (const word of words) await child.tap(word);
};
const bases = (child: Child) => child.find('dark base').length + child.find('bright base').length;

test('right words load the bases; replay asks the questions alone', async () => {
  const child = await play(Fireball, lesson);
  await pick(child, 'shark', 'garden', 'card', 'barn', 'park', 'cart');
  while (!child.open.includes('toolbarIconReplay')) await child.pass(100);
  expect(bases(child)).toBe(2);
  await child.tap('toolbarIconReplay');
  // One comes from a practice with three right picks, the other from a game without a second pass.
  expect(child.heard.filter((sound) => sound === homeRun)).toHaveLength(2);
  await pick(child, 'park', 'cart', 'toolbarIconExit');
  expect(child.open).not.toContain('toolbarIconReplay');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a missed word comes back; found at last after another miss, it earns one more base', async () => {
  const child = await play(Fireball, lesson);
  await pick(child, 'shell', 'garden', 'card');
  await pick(child, 'barn', 'pork', 'cart');
  expect(child.heard).toContain(goodTry);
  while (!child.open.includes('blueBtn') && !child.open.includes('redBtn')) await child.pass(100);
  const cards = () => child.open.filter((name) => /Btn/.test(name));
  expect(cards()).toHaveLength(2);
  // pork went out in the first pass, so pack is the one wrong card left.
  await pick(child, 'pack', 'park');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You earn one more base!');
  expect(bases(child)).toBe(2);
});
