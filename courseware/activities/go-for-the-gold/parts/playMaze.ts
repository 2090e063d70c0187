/*
 * Runs one maze from the runner's first step until the last coin is taken. A frame loop asks
 * `steer` for a direction, lets the `Floor` work out the next place, then looks for holes and
 * coins. Beside it, every monster takes its own steps on a timer. The two share `isHeld`: while a
 * fall or a catch is played, the runner stands still and no second one can begin.
 */
import type { Group, Point } from '#stage';
import { draw, playOnce, type Step } from '#flow';
import table, { type Maze } from '../static-resource';
import { BODY, Floor, meet, meetsCoin } from './Floor';
import { steer } from './steer';
import { animation, Walker } from './Walker';

const COINS = 10;
const HOLE = 17.5;

/** Over when all coins of a maze are taken. `earn` hears of each. */
export async function playMaze(
  step: Step,
  { maze, runner, layer, earn }: { maze: Maze; runner: string[]; layer: Group; earn(): void },
): Promise<void> {
  const { game } = step;
  const floor = new Floor(game.cache.picture(maze.images[0]));
  const start = { x: maze.startX, y: maze.startY };
  const places = floor.coinPlaces(start);
  const coins = places.length
    ? Array.from({ length: COINS }, () => {
        const { x, y } = draw(places);
        return layer.add(game.createSprite(x, y, table.imgSource.coin));
      })
    : [];

  // Here up comes before down; in a monster's list below, down comes before up. `static-resource`
  // fills both lists in these orders.
  const [side, up, down, dropping, caught] = runner;
  const monsters = maze.monsters.map(({ monster: [side, down, up], x, y, isDao }) => {
    const views = { side: side.json, down: down.json, up: up.json, looksLeft: isDao };
    return { start: { x, y }, walker: new Walker(step, layer, views, { x, y }) };
  });
  const walker = new Walker(step, layer, { side, up, down }, start);
  walker.handle.name = 'runner';

  /** While something happens to the runner, nobody moves it and nothing else can happen. */
  let isHeld = false;
  const hold = async (happens: () => Promise<unknown>) => {
    isHeld = true;
    walker.stand();
    await happens();
    isHeld = false;
  };
  const show = async (name: string, { x, y }: Point) => {
    const shown = layer.add(animation(game, name, { x, y }, false));
    await playOnce(step, shown);
    shown.destroy();
  };
  const drop = async (place: Point) => {
    walker.group.visible = false;
    await show(dropping, place);
  };

  /** The runner came out of it and has not left it yet. */
  let arrivedAt: number | undefined;
  const meetHole = () => {
    for (const { x, y, id, nextid } of maze.circleList) {
      const { x: left, y: top } = walker.place;
      // Measured to the nearest point of the body, not to its middle. With the hole at x 50 and
      // the body's left edge at 60, `aside` is -10; if the hole is level with the body, 10 < 17.5
      // and it is met.
      const aside = x - Math.min(Math.max(x, left), left + BODY.width);
      const above = y - Math.min(Math.max(y, top), top + BODY.height);
      const isMet = Math.hypot(aside, above) < HOLE;
      if (!isMet && arrivedAt === id) arrivedAt = undefined;
      const next = maze.circleList.find((other) => other.id === nextid);
      // The runner is set down at the next hole, so without `arrivedAt` it could fall straight
      // back in.
      if (!isMet || arrivedAt === id || !next) continue;
      void hold(async () => {
        await drop({ x: x - 30, y: y - 33 });
        // From hole 1 at (50, 47) to hole 4 at (449, 349), the fall is shown at (20, 14) and the
        // runner comes out at (434, 302).
        walker.place = { x: next.x - 15, y: next.y - 47 };
        walker.group.visible = true;
        arrivedAt = next.id;
      });
      return;
    }
  };

  const chase = (monster: (typeof monsters)[number]) => {
    const { place } = monster.walker;
    const right = Math.sign(walker.place.x - place.x);
    const down = Math.sign(walker.place.y - place.y);
    if (right || down) monster.walker.face(right, down);
    // One pixel along each axis, through walls too: from (400, 100) towards a runner at (100, 120)
    // the next place is (399, 101).
    monster.walker.place = { x: place.x + right, y: place.y + down };
    if (isHeld || !meet(monster.walker.place, walker.place)) return;
    game.playOneSound(table.dead.sound);
    void hold(async () => {
      await show(caught, { x: walker.place.x - 80, y: walker.place.y - 80 });
      monster.walker.place = monster.start;
      walker.place = start;
    });
  };

  await step.run((moving) => {
    // A pull may also begin on a monster, but its direction is still measured from the runner.
    const direction = steer(moving, walker, [walker, ...monsters.map((monster) => monster.walker)]);
    for (const monster of monsters) moving.every(30, () => chase(monster));
    return new Promise<void>((resolve) =>
      moving.eachFrame(() => {
        if (isHeld) return;
        const { right, down } = direction();
        if (right || down) {
          walker.face(right, down);
          walker.place = floor.walk(walker.place, right, down);
        } else {
          walker.stand();
        }
        meetHole();
        // `filter` gives a list of its own, so taking coins out of `coins` does not upset this
        // loop.
        for (const coin of coins.filter((one) => meetsCoin(one, walker.place))) {
          coins.splice(coins.indexOf(coin), 1);
          coin.destroy();
          earn();
          if (!coins.length) resolve();
        }
      }),
    );
  });
  for (const { walker } of monsters) walker.stand();
  walker.stand();
  await drop(walker.place);
  await step.wait(100);
}
