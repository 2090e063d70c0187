/*
 * Tests the mazes and the whole activity. For the mazes it draws the walls, searches every place a
 * runner can get to with the walk of the real Floor, and compares these with the places for coins.
 * For the activity a simulated child answers the questions, picks a runner and lets the clock run
 * out, while the test checks what was heard and which points were reported.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { described } from '#framework/media';
import { type Point, Picture } from '#stage';
import GoForTheGold from './go-for-the-gold';
import { BODY, Floor, meetsCoin } from './parts/Floor';
import sample from './sample-lesson';
import table, { type Maze } from './static-resource';

/** The picture that shows where the walls are. */
function wallsOf({ images: [key] }: Maze): Picture {
  const media = described.get(key);
  // The name lists walls as "x,y,width,height" with spaces between them; its last word is no wall
  // and is cut off. Other media give no walls.
  const walls = media?.kind === 'picture' ? media.name.split(' ').slice(0, -1) : [];
  const canvas = new OffscreenCanvas(800, 600);
  const drawn = canvas.getContext('2d')!;
  // The ground has to be painted white first: Floor puts coins on pure white only, and a canvas
  // starts out transparent.
  drawn.fillStyle = '#fff';
  drawn.fillRect(0, 0, 800, 600);
  drawn.fillStyle = '#000';
  for (const wall of walls) {
    const [x, y, width, height] = wall.split(',').map(Number);
    drawn.fillRect(x, y, width, height);
  }
  return new Picture(key, canvas.transferToImageBitmap());
}

/**
 * Stays unique although y can be a little below 0: x 5 with y -36 gives 4964, which no place on
 * the stage shares.
 */
const keyOf = (x: number, y: number) => 1000 * x + y;

/** All places that a runner can walk to, also through holes. */
function reached({ startX, startY, circleList }: Maze, floor: Floor): Map<number, Point> {
  const found = new Map<number, Point>();
  const next: Point[] = [{ x: startX, y: startY }];
  for (let place = next.pop(); place; place = next.pop()) {
    const { x, y } = place;
    // A step that is stopped gives back the same place, so without this check the search would
    // never end.
    if (found.has(keyOf(x, y))) continue;
    found.set(keyOf(x, y), place);
    for (const way of [1, -1]) next.push(floor.walk(place, way, 0), floor.walk(place, 0, way));
    for (const hole of circleList) {
      // The middle of the body must be less than 20 from the hole on both axes. Coming out puts
      // the middle 10 right of and 15 above the next hole, which is near enough to meet that hole
      // too.
      const isMet = Math.abs(x + BODY.width / 2 - hole.x) < 20 && Math.abs(y + BODY.height / 2 - hole.y) < 20;
      const to = isMet && circleList.find(({ id }) => id === hole.nextid);
      if (to) next.push({ x: to.x - 15, y: to.y - 47 });
    }
  }
  return found;
}

/** Looks from the middle of the coin to its edges. */
function isInReach(coin: Point, places: Map<number, Point>): boolean {
  // Tries only bodies that stand level with the coin or further up and left, which is stricter
  // than meetsCoin.
  for (let y = coin.y; y > coin.y - BODY.height; y--)
    for (let x = coin.x; x > coin.x - BODY.width; x--)
      if (places.has(keyOf(x, y))) return meetsCoin(coin, { x, y });
  return false;
}

test.each(table.map.map((maze, i) => [i + 1, maze] as const))(
  'in maze %i every coin can be reached, and nobody walks off the stage',
  (_, maze) => {
    const floor = new Floor(wallsOf(maze));
    const places = reached(maze, floor);
    const coins = floor.coinPlaces({ x: maze.startX, y: maze.startY });
    expect(coins.length).toBeGreaterThan(500);
    expect(coins.filter((coin) => !isInReach(coin, places))).toEqual([]);
    for (const { x, y } of places.values()) {
      // Heads may go above the upper edge, since walls stop the feet: at y -36 the feet are at 28.
      expect(x >= 0 && x + BODY.width <= 800 && y >= -36 && y + BODY.height <= 512, `${x}, ${y}`).toBe(true);
    }
  },
);

async function choose(child: Child, word: string) {
  await child.tap(word);
  await child.tap('checkBtn');
}

test('words that are found at once earn time, coins earn gold', async () => {
  const child = await play(GoForTheGold, sample);
  for (const maze of table.map) child.game.cache.addPicture(wallsOf(maze));
  for (const { text } of sample.page) await choose(child, text[0]);
  await child.tap('rabbit face');
  await child.pass(1500);
  const { keys } = child.game.input;
  const arrows = ['ArrowRight', 'ArrowDown', 'ArrowLeft', 'ArrowUp'];
  // Three words at once make 30 + 3 * 5 = 45 seconds, and the 0 stays for one more. The 22 turns
  // take 44 seconds, so time is nearly over after them.
  for (let i = 0; i < 22; i++) {
    const key = arrows[i % 4];
    keys.onDown.dispatch({ key, keyCode: 0 });
    await child.pass(2000);
    keys.onUp.dispatch({ key, keyCode: 0 });
  }
  expect(child.heard).not.toContain('Time is up!');
  await child.pass(3000);
  expect(child.heard).toContain('Time is up!');
  expect(child.heard).toContain('coin');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SubCorrectPoints: 0, SumPoints: 3 }]);
});

test('after a miss films tell what the words mean; the time stays as it is', async () => {
  const child = await play(GoForTheGold, { ...sample, page: sample.page.slice(0, 1) });
  await choose(child, 'climb');
  await child.tap('redPlayBtn');
  await choose(child, 'hide');
  await choose(child, 'swim');
  await child.tap('panda');
  // The runner's banner takes the first second to leave. The clock then needs 31 seconds from 30
  // down past 0, so it is still running here.
  await child.pass(31_000);
  expect(child.heard).not.toContain('Time is up!');
  await child.pass(2000);
  expect(child.heard).toContain('Time is up!');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 0, SumPoints: 1 }]);
});
