/*
 * Plays the sample comic through a simulated child: with the right reply, after mistakes, and with
 * a prop from the tray. Sprites are found by their picture or text, so a new texture changes what
 * a later tap can find. `dress` takes each test through the first part.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import CreateAComic from './create-a-comic';
import sample from './sample-lesson';

const [right, wrong, other] = sample.rightTextList;
const balloon = { x: 600, y: 78 };

/**
 * The first press replaces one shadow with a look, so the same name then finds the other
 * character.
 */
const dress = async (child: Child) => {
  await child.tap('personShadow');
  await child.tap('personShadow');
  await child.tap('chooseCheckButton');
};

test('both are dressed, the reply is dragged, and the comic is read out', async () => {
  const child = await play(CreateAComic, sample);
  await dress(child);
  // This is 222 below the balloon's centre and the circle that counts has a radius of 64, so it is
  // no wrong answer and the point can still be earned.
  await child.drag(wrong, { x: 600, y: 300 });
  await child.drag(right, balloon);
  await child.tap('toolbarIconExit');
  expect(child.heard.slice(-5)).toEqual([
    "Let's read your comic.",
    sample.leftText,
    right,
    'Your comic is great!',
    "Click the arrow. Let's go!",
  ]);
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 1 }]);
});

test('after a wrong reply the right one is pressed; the prompt lets the child drag again', async () => {
  const child = await play(CreateAComic, sample);
  await dress(child);
  await child.drag(wrong, balloon);
  // After a miss, dragging opens again only through the repeated prompt.
  await child.tap('toolbarIconVoice');
  await child.pass(10_000);
  await child.drag(other, balloon);
  while (!child.heard.includes('Click here.')) await child.pass(100);
  await child.tap(right);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 1 }]);
});

test('a prop is taken out of the tray, and stays where it is put', async () => {
  const child = await play(CreateAComic, sample);
  await child.tap('downBtn');
  await child.drag('cat', { x: 400, y: 300 });
  await child.pass(100);
  // Taking the cat closed the tray, and the football went out of sight with it.
  expect(child.find('football')[0].visible).toBe(false);
  await dress(child);
  expect(child.find('cat')[0]).toMatchObject({ x: 400, y: 300, visible: true });
  await child.pass(60_000);
  expect(child.open).not.toContain('cat');
});
