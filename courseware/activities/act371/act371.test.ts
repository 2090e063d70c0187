/*
 * Plays the activity as a child would, with bubble presses and drags on the stage, and checks what
 * was heard, when the exit appears and which page is shown. Pages come from the sample lesson; the
 * first test gives them short conversations of its own.
 */
import { expect, test } from 'vitest';
import { say } from '#framework/media';
import { type Child, play } from '#flow/testing';
import { drag, tap } from '#stage/testing';
import Act371 from './act371';
import sample from './sample-lesson';

/**
 * `by` below zero swipes to the left: -400 runs from x 600 to x 200, at y 590, which is below the
 * large picture.
 */
const swipe = ({ game }: Child, by: number) =>
  drag(game, { x: 400 - by / 2, y: 590 }, { x: 400 + by / 2, y: 590 });
const [meal, way] = sample.pages;
const bubbles = (...texts: string[]) =>
  texts.map((text, i) => ({ text, isRight: i % 2 === 1, sound: say(text) }));

test('the exit comes once all bubbles of the last page were heard in one visit', async () => {
  const pages = [
    { ...meal, qiPaos: bubbles('Hello!') },
    { ...way, qiPaos: bubbles('Goodbye!', 'Bye!') },
  ];
  const child = await play(Act371, { pages });
  const hear = async (text: string) => {
    await child.tap(text);
    await child.pass(2000);
    expect(child.heard.at(-1)).toBe(text);
  };
  await hear('Hello!');
  swipe(child, -400);
  await child.pass(1000);
  await hear('Goodbye!');
  // Leaving the page and coming back starts its count anew, so "Goodbye!" must be heard again
  // before the exit comes.
  swipe(child, 400);
  await child.pass(1000);
  swipe(child, -400);
  await child.pass(1000);
  await hear('Bye!');
  expect(child.find('toolbarIconExit')).toEqual([]);
  await child.tap('Goodbye!');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a swipe over the large picture closes it and turns no page', async () => {
  const child = await play(Act371, { pages: [meal, way] });
  const press = async (x: number, y: number) => {
    await child.pass(1000);
    tap(child.game, x, y);
  };
  // The point lies within the small picture (x 43 to 357) and within the large one (x 154 to 646),
  // so it suits both states.
  await press(180, 300);
  await child.pass(1000);
  swipe(child, -400);
  await press(180, 300);
  expect(child.heard).toEqual(['In the restaurant', 'In the restaurant']);
  await press(20, 20);
  await child.pass(1000);
  swipe(child, -400);
  await press(180, 300);
  expect(child.heard.at(-1)).toBe('On the way to the museum');
});
