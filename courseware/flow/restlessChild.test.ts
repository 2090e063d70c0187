import { expect, test } from 'vitest';
import { page, type Point, Sprite } from '#stage';
import { drag, objectsOf, tap } from '#stage/testing';
import { activityFiles } from '../activityFiles';
import { hwPublicJson } from '../framework/public/hwPublicJson';
import { openObjects, play } from './testing';

const lessons = import.meta.glob<{ default: object; easy?: object }>(
  '../{activities,homework}/*/sample-lesson.ts',
);
/** They lead out without a result; other tests take them. */
const WAYS_OUT = new Set(['toolbarIconPause', ...hwPublicJson.images]);
/** Children for each activity. With a new one, let more of them play: `VITE_SEEDS=100 npx vitest run -t <directory>`. */
const SEEDS = Number(import.meta.env.VITE_SEEDS ?? 6);
/** Longest a lesson may take a child that presses something every other second. */
const LONGEST = 60 * 60_000;

/** For those who write lessons and work on the engine: they have no end. */
const TOOLS = /\/(act369-tool|font-test|switch-page|test-[a-z]+)\//;
const isActivity = (file: string) => /\/([^/]+)\/\1\.ts$/.test(file) && !TOOLS.test(file);

/**
 * A child that presses and drags whatever takes input, at any moment, has to come to the end of every
 * activity: one result, no error, nothing left running.
 */
test.each(Object.keys(activityFiles).filter(isActivity))('%s', { timeout: 120_000 }, async (file) => {
  const { default: Activity } = await activityFiles[file]();
  // Some lessons are too hard to be solved by chance.
  const { default: sample, easy: lesson = sample } =
    await lessons[`.${file.replace(/[^/]+$/, 'sample-lesson.ts')}`]();

  for (let seed = 1; seed <= SEEDS; seed++) {
    const child = await play(Activity as never, lesson, seed);
    const { game, clock } = child;
    const random = (n: number) => Math.floor(page.random() * n);
    /** Onto something that is not as large as the stage, or anywhere. */
    const somewhere = (): Point => {
      const things = [...objectsOf(game)]
        .map((thing) => thing.getBounds())
        .filter(({ width }) => width && width < 400);
      const { x, y, width, height } = things[random(things.length)];
      return random(4)
        ? { x: x + width / 2, y: y + height / 2 }
        : { x: random(game.width), y: random(game.height) };
    };

    while (!child.results.length && clock.now() < LONGEST) {
      const open = openObjects(game).filter(
        ({ object }) => !(object instanceof Sprite && WAYS_OUT.has(object.key)),
      );
      const { object, point } = open[random(open.length)] ?? {};
      if (object && point) {
        if (object.drag) drag(game, point, somewhere());
        else tap(game, point.x, point.y);
      }
      await child.pass(random(4) ? 200 + random(1800) : 15_000);
    }
    expect(child.results, `seed ${seed}; open: ${child.open.join(', ')}`).toHaveLength(1);
    game.destroy();
    game.mainBox.remove();
    const { heard } = child;
    await child.pass(60_000);
    expect(child.heard, 'sounds after the end').toEqual(heard);
  }
});
