import { expect, test } from 'vitest';
import { page, type Point, Sprite } from '#stage';
import { drag, objectsOf, tap } from '#stage/testing';
import { activityFiles } from '../../activityFiles';
import { hwPublicJson } from '../../framework/public/hwPublicJson';
import { type Child, nameOf, openButtons, openObjects, play } from '../testing';

export const lessons = import.meta.glob<{ default: object; easy?: object; knows?: string[] }>(
  '../../{activities,homework}/*/sample-lesson.ts',
);
/** They lead out without a result; other tests take them. */
const WAYS_OUT = new Set(['toolbarIconPause', '退出', ...hwPublicJson.images]);
/** Children for each activity. With a new one, let more of them play: `VITE_SEEDS=100 npx vitest run -t <directory>`. */
const SEEDS = Number(import.meta.env.VITE_SEEDS ?? 6);
/** Frames a second, as on a slow phone: most of the time goes into them. */
export const HZ = 20;
/** Longest a lesson may take a child that presses something every other second. */
const LONGEST = 60 * 60_000;

/** For those who write lessons and work on the engine: they have no end. */
const TOOLS = /\/(act369-tool|font-test|switch-page|test-[a-z]+)\//;
export const isActivity = (file: string) => /\/([^/]+)\/\1\.ts$/.test(file) && !TOOLS.test(file);

/** The activities are spread over so many test files, which run side by side. */
const SHARES = 6;

/**
 * A child that presses and drags whatever takes input, at any moment, has to come to the end of every
 * activity: one result, no error, nothing missing, nothing left running.
 */
export const playShare = (share: number): void => {
  const files = Object.keys(activityFiles).filter(isActivity);
  test.each(files.filter((_, i) => i % SHARES === share - 1))(
    '%s',
    { timeout: Math.max(120_000, 10_000 * SEEDS) },
    async (file) => {
      const { default: Activity } = await activityFiles[file]();
      // Some lessons are too hard to be solved by chance.
      const {
        default: sample,
        easy: lesson = sample,
        knows,
      } = await lessons[`../.${file.replace(/[^/]+$/, 'sample-lesson.ts')}`]();
      for (let seed = 1; seed <= SEEDS; seed++) {
        const child = await play(Activity as never, lesson, seed, HZ);
        await playAnyhow(child, knows);
        expect(child.results, `seed ${seed}; open: ${child.open.join(', ')}`).toHaveLength(1);
        expect([...child.missing], 'never loaded').toEqual([]);
        child.game.destroy();
        child.game.mainBox.remove();
        const { heard } = child;
        await child.pass(60_000);
        expect(child.heard, 'sounds after the end').toEqual(heard);
      }
    },
  );
};

/** Until a result comes, or the child leaves. What it `knows` it presses more often: one key of a whole keyboard. */
export async function playAnyhow(child: Child, knows: readonly string[] = []): Promise<void> {
  const { game, clock } = child;
  const random = (n: number) => Math.floor(page.random() * n);
  /** Onto something that is not as large as the stage, or anywhere. */
  const somewhere = (): Point => {
    const things = [...objectsOf(game)]
      .map((thing) => thing.getBounds())
      .filter(({ width }) => width && width < 400);
    const { x, y, width, height } = things[random(things.length)] ?? game.stage.getBounds();
    return random(4)
      ? { x: x + width / 2, y: y + height / 2 }
      : { x: random(game.width), y: random(game.height) };
  };
  /** Along the bottom edge, beside the way out; mostly to the next page. */
  const swipe = () => {
    const [left, right] = [0.1, 0.8].map((part) => ({ x: part * game.width, y: game.height - 2 }));
    if (random(4)) drag(game, right, left);
    else drag(game, left, right);
  };
  const press = ({ object, point }: ReturnType<typeof openObjects>[number]) => {
    if (object.drag && random(5)) drag(game, point, somewhere());
    else tap(game, point.x, point.y);
  };

  while (!child.results.length && !child.left && clock.now() < LONGEST) {
    const acts = [
      ...openObjects(game)
        .filter(({ object }) => !(object instanceof Sprite && WAYS_OUT.has(object.key)))
        .map((open) => () => press(open)),
      ...openButtons(game)
        .filter((button) => !WAYS_OUT.has(nameOf(button)))
        .map((button) => () => button.click()),
    ];
    const known = random(3) ? knows.filter((name) => child.open.includes(name)) : [];
    if (known.length) await child.tap(known[random(known.length)]);
    else if (random(10)) acts[random(acts.length)]?.();
    else swipe();
    await child.pass(random(4) ? 200 + random(1800) : 15_000);
  }
}
