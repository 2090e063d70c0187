/*
 * Works the layout tool by hand, tapping, dragging and moving its sliders, then reads the outcome
 * from `getData`. `open` starts the tool inside a fresh `host` element and returns the actions
 * bound to that game; `slide` looks for the sliders in the same `host`.
 */
import { beforeEach, expect, test } from 'vitest';
import { play } from '#flow/testing';
import type { Point } from '#stage';
import { drag, tap } from '#stage/testing';
import Act369Tool, { type Page } from './act369-tool';
import lesson from './sample-lesson';

const RECTANGLE = { x: 189, y: 32 };
const TRIANGLE = { x: 290, y: 28 };
const LIME = { x: 122, y: 30 };
const BIN = { x: 740, y: 30 };
/**
 * Added to heights that are measured from below the bar, as in `BAR + 50`, which is 110 on the
 * stage.
 */
const BAR = 60;

let host: HTMLElement;
beforeEach(() => {
  host = document.createElement('main');
  document.body.append(host);
  // Vitest runs the returned function after each test, so a tool's sliders don't stay in the page
  // for the next one.
  return () => host.remove();
});

async function open(page: Page = lesson) {
  // `play` makes the activity from its lesson, so this subclass supplies the second argument.
  class Tool extends Act369Tool {
    constructor(data: Page) {
      super(data, host);
    }
  }
  const { game } = await play(Tool, page);
  if (!(game instanceof Tool)) throw new Error('Another activity has started');
  return {
    game,
    tap: ({ x, y }: Point) => tap(game, x, y),
    drag: (from: Point, to: Point) => drag(game, from, to),
    shapes: (sentence: number) => game.getData().sentences[sentence].shapeConfig ?? [],
  };
}

/** Moves a slider that is seen. */
function slide(name: string, value: number) {
  // Takes the first label with this beginning whose parent is not hidden.
  const [row] = [...host.querySelectorAll<HTMLElement>('div:not([hidden]) > label')].filter(
    ({ textContent }) => textContent.startsWith(name),
  );
  const slider = row.querySelector('input');
  if (!slider) throw new Error(`No slider ${name}`);
  slider.valueAsNumber = value;
  // Setting a value from code fires no event, so the tool has to be told.
  slider.dispatchEvent(new Event('input'));
  return row.textContent;
}

test('what was laid out comes back as it was', async () => {
  const first = (await open()).game.getData();
  expect(first.sentences[0]).toMatchObject({ x: 120, y: 150, text: lesson.sentences[0].text });
  expect(first.sentences[0].shapeConfig).toMatchObject(lesson.sentences[0].shapeConfig ?? []);
  expect(first.sentences[1]).toMatchObject({ x: 0, shapeConfig: [] });
  const again = (await open(first)).game.getData();
  // The first result is fed back in, so whatever `getData` fills in, such as an empty
  // `shapeConfig`, must survive a second round unchanged.
  expect(again).toEqual(first);
});

test('a new shape is moved behind a sentence, sized, turned and thrown away', async () => {
  const { tap, drag, shapes } = await open();
  const start = { x: 100, y: 60 + 88 };
  tap(LIME);
  tap(RECTANGLE);
  // The slider shows 500, but the shape keeps its width of 300, as the check below proves.
  expect(slide('W', 500)).toContain('500'); // no shape is chosen
  drag(start, { x: 60, y: BAR + 50 });
  expect(slide('S', 1.5)).toContain('150.00%');
  expect(shapes(1)).toMatchObject([
    { type: 0, width: 300, height: 84, scale: 1.5, color: '#F8D006', alpha: 1 },
  ]);

  tap(TRIANGLE);
  drag({ x: 16, y: BAR + 74 }, { x: 200, y: BAR + 70 });
  slide('R', 270);
  // The slider's 270 is kept as `rotateValue`, while `rotation` holds the same turn as 270 - 360 =
  // -90.
  expect(shapes(1)[1]).toMatchObject({ type: 3, rotation: -90, rotateValue: 270 });

  // One drag to the bin leaves the sentence without either of its two shapes.
  drag({ x: 60, y: BAR + 80 }, BIN);
  expect(shapes(1)).toEqual([]);
});
