/*
 * Shows a score on a badge whose digits roll in like those of a counter. columnsOf turns the
 * points into one list of digits per column, and rollPoints stacks each list as texts under a
 * round mask. The stacks start above the line and move down together, so the first digit of each
 * list is the one that stays in view.
 */
import { page, type Sprite } from '#stage';
import type { Step } from '#flow';

const HOLE = { y: -7, radius: 22 };
const LINE = -18;
const GAP = 2;

/** Digits that roll past before the first of each column stays. */
function columnsOf(points: number): number[][] {
  // 100 is the one score with three columns, so its lists are fixed.
  if (points === 100)
    return [
      [1, 0],
      [0, 4, 6, 9, 0],
      [0, 2, 5, 7, 9, 0],
    ];
  // For 85 the lists are 8, 1, 3, 5, 7 and 5, a random digit from 0 to 4, 9, 8, 4, 0. A single
  // digit such as 7 gives one column: 7, 1, 3, 5.
  const [first, second] = [...`${points}`].map(Number);
  const odd = [1, 3, 5, 7, 9].filter((digit) => digit < first);
  if (second === undefined) return [[first, ...odd]];
  return [
    [first, ...odd],
    [second, Math.floor(page.random() * second), 9, 8, 4, 0],
  ];
}

/** The badge grows, and its points roll in like those of a counter. */
export async function rollPoints(step: Step, badge: Sprite, points: number): Promise<void> {
  const { game } = step;
  const row = game.add.group();
  badge.addChild(row);
  // drawCircle takes a diameter, hence twice the radius.
  const hole = game.add
    .graphics(0, HOLE.y, badge)
    .beginFill()
    .drawCircle(0, 0, 2 * HOLE.radius);
  row.mask = hole;
  const columns = columnsOf(points).map((digits) => {
    const column = row.add(game.add.group());
    for (const digit of digits) {
      // An empty column has height 0, so the first digit gets no gap above it.
      const text = game.add.text(0, column.height && column.height + GAP, `${digit}`, {}, column);
      Object.assign(text, { fontSize: '20px', fill: '#fff', fontWeight: 'bold' });
    }
    return column;
  });
  let x = -columns.reduce((sum, { width }) => sum + width, 0) / 2;
  for (const column of columns) {
    // The stack ends at the line here; moving its top to the line brings the first digit into
    // view.
    column.position.set(x, LINE - column.height);
    x += column.width;
  }
  badge.scale.set(0);
  await step.move(badge, { scale: { x: 1, y: 1 } }, 500);
  await Promise.all(
    columns.map(async (column, k) => {
      // Each wait is taken off the long move, so the columns stop together: 500 + 500, 250 + 750
      // and 0 + 1000.
      const wait = [500, 250, 0][k];
      await step.wait(wait);
      await step.move(column, { y: LINE + 10 }, 1000 - wait);
      await step.move(column, { y: LINE }, 200);
    }),
  );
}
