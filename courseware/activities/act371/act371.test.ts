import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { drag, tap } from '#stage/testing';
import Act371 from './act371';
import lesson from './sample-lesson';

const swipe = ({ game }: Child, by: number) =>
  drag(game, { x: 400 - by / 2, y: 590 }, { x: 400 + by / 2, y: 590 });
const [meal, way] = lesson.pages;
const linesOf = ({ qiPaos }: typeof meal) =>
  qiPaos.map(({ text }) => unescape(text).replaceAll(/<.*?>/g, ''));
/** A bubble is called by its first line. */
const hear = async (child: Child, line: string) => {
  const [name] = child.open.filter((open) => open && line.startsWith(open));
  await child.tap(name ?? line);
  await child.pass(5000);
  expect(child.heard.at(-1)).toBe(line);
};

test('debug', async () => {
  const child = await play(Act371, lesson);
  await child.pass(8000);
  console.log(JSON.stringify(child.open), JSON.stringify(child.heard));
  swipe(child, -400);
  await child.pass(1000);
  console.log(JSON.stringify(child.open));
  void [tap, way, linesOf, hear];
});
