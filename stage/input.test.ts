/*
 * Checks who hears a press, a drag, the wheel or a key, and in what order. Before each test a new
 * game gets listeners that write into `heard`; objects made by `square` write there too, and the
 * log is compared with the one expected. Presses are given in coordinates of the game, but for one
 * test that sends DOM events to a canvas.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import type { DisplayObject, DragRule, Sprite } from './index';
import { Game } from './index';
import { drag, pointOn, quietPage, tap } from './testing';

let game: Game;
/**
 * Listeners look this variable up when they are called, so a test may put a new list in its place
 * halfway.
 */
let heard: string[];

beforeEach(async () => {
  quietPage();
  game = new Game();
  heard = [];
  game.input.onDown.add(() => heard.push('stage down'));
  game.input.onUp.add(() => heard.push('stage up'));
  await game.ready;
});

/** A square of 100 pixels that notes what it hears. */
function square(name: string, x: number, y: number, into?: DisplayObject): Sprite {
  // Nothing is painted on the bitmap: its pixels are transparent, yet it can be pressed as long as
  // `pixelPerfect` is not set.
  const sprite = game.add.sprite(x, y, game.add.bitmapData(100, 100), 0, into);
  sprite.name = name;
  sprite.inputEnabled = true;
  const { events } = sprite;
  events.onInputDown.add(() => heard.push(`${name} down`));
  events.onInputUp.add((_, __, isOver) => heard.push(`${name} up${isOver ? '' : ' outside'}`));
  events.onDragStart.add(() => heard.push(`${name} taken`));
  events.onDragStop.add(() => heard.push(`${name} dropped`));
  return sprite;
}

describe('a press', () => {
  const pressed = 'stage down, back down, stage up, back up';
  const nothing = 'stage down, stage up';

  test.each<[string, string, (back: Sprite) => void]>([
    ['reaches an object', pressed, () => {}],
    ['reaches one that is fully transparent', pressed, (back) => (back.alpha = 0)],
    ['misses one that is hidden', nothing, (back) => (back.visible = false)],
    [
      'misses one in a hidden parent',
      nothing,
      (back) => (game.add.group().add(back).parent!.visible = false),
    ],
    ['misses one without input', nothing, (back) => (back.inputEnabled = false)],
    ['goes through objects without input', pressed, () => (square('front', 50, 50).inputEnabled = false)],
    [
      'reaches only the one in front',
      'stage down, front down, stage up, front up',
      () => square('front', 50, 50),
    ],
    [
      'reaches a child before its parent',
      'stage down, child down, stage up, child up',
      (back) => square('child', 0, 0, back),
    ],
    [
      'reaches the parent when it ignores its children',
      pressed,
      (back) => {
        square('child', 0, 0, back);
        back.ignoreChildInput = true;
      },
    ],
    [
      'misses what a child without input adds to it',
      nothing,
      (back) => {
        square('child', 50, 50, back).inputEnabled = false;
        // The parent's own picture now spans -40 to 60 and the child 10 to 110, so the press at 80
        // meets only the child, which takes no input.
        back.x = -40;
      },
    ],
    [
      'misses what a mask cuts away',
      nothing,
      (back) => (back.mask = game.add.graphics().beginFill().drawRect(0, 0, 50, 50)),
    ],
    ['misses transparent pixels where they count', nothing, (back) => (back.pixelPerfect = true)],
    [
      'reaches opaque pixels of a mirrored picture',
      pressed,
      (back) => {
        const half = game.add.bitmapData(100, 100);
        half.ctx.fillRect(0, 0, 50, 100);
        back.loadTexture(half.changed());
        back.pixelPerfect = true;
        // Together with the final x of 120, this brings column 120 - 80 = 40 of the picture under
        // the press, which lies in the painted half.
        back.scale.x = -1;
        back.x = 100;
        back.x += 20;
      },
    ],
    ['follows a hit area', nothing, (back) => (back.hitArea = { contains: (x) => x < 50 })],
    [
      'reaches a polygon without colour',
      'stage down, shape down, stage up',
      () => {
        // A fill of alpha 0 still counts as a fill. The triangle holds (80, 60), as x is greater
        // than y there, and lies in front of the square, which hears nothing.
        const shape = game.add.graphics().beginFill(0, 0).drawPolygon([0, 0, 200, 0, 200, 200]);
        shape.inputEnabled = true;
        shape.events.onInputDown.add(() => heard.push('shape down'));
      },
    ],
    [
      'is answered by one that hides in it',
      pressed,
      (back) => back.events.onInputDown.add(() => back.kill()),
    ],
    [
      'is answered by one that switches itself off',
      pressed,
      (back) => back.events.onInputDown.add(() => (back.inputEnabled = false)),
    ],
    [
      'is not answered by one that is destroyed in it',
      'stage down, back down, stage up',
      (back) => back.events.onInputDown.add(() => back.destroy()),
    ],
  ])('%s', (_, expected, prepare) => {
    prepare(square('back', 0, 0));
    // This point lies in the square at (0, 0) and in one at (50, 50), but outside the mask and the
    // hit area, which end at 50.
    tap(game, 80, 60);
    expect(heard.join(', ')).toBe(expected);
  });

  test('is told to the group, and ends outside when the pointer has left', () => {
    const group = game.add.group();
    const child = square('child', 0, 0, group);
    group.onChildInputDown.add((object) => heard.push(`group: ${object.name}`));
    game.input.press(50, 50);
    game.input.move(300, 300);
    game.input.release(300, 300);
    expect(heard.join(', ')).toBe('stage down, child down, group: child, stage up, child up outside');
    expect(game.input.pointer).toMatchObject({
      x: 300,
      isDown: false,
      positionDown: { x: 50, y: 50 },
      target: null,
    });
    child.events.onInputOver.add(() => heard.push('over'));
    child.events.onInputOut.add(() => heard.push('out'));
    tap(game, 50, 50);
    expect(heard.slice(-6)).toEqual(
      ['stage down', 'over', 'child down', 'group: child', 'stage up', 'child up', 'out'].slice(1),
    );
  });
});

describe('a drag', () => {
  // The pointer goes by (200, 60). With the middle at the pointer, the place is 230 - 50 and 90 -
  // 50; in the bounds, a card of 100 gets no further than 250 - 100 and 150 - 100.
  test.each<[string, DragRule, { x: number; y: number }]>([
    ['keeps the distance with which it was taken', {}, { x: 200, y: 60 }],
    ['brings the middle to the pointer', { byCentre: true }, { x: 180, y: 40 }],
    ['goes along one axis', { vertical: false }, { x: 200, y: 0 }],
    ['stays in its bounds', { bounds: { x: 0, y: 0, width: 250, height: 150 } }, { x: 150, y: 50 }],
  ])('%s', (_, rule, place) => {
    const sprite = square('card', 0, 0);
    sprite.drag = rule;
    drag(game, { x: 30, y: 30 }, { x: 230, y: 90 });
    expect({ x: sprite.x, y: sprite.y }).toEqual(place);
    expect(heard.join(', ')).toBe('stage down, card down, card taken, stage up, card dropped, card up');
  });

  test('comes to the front, follows in a scaled and turned parent, and in another one', () => {
    const board = game.add.group();
    board.position.set(400, 300);
    board.scale.set(2);
    board.angle = 90;
    const card = square('card', 0, 0, board);
    square('other', 10, 10, board);
    card.drag = { toTop: true };
    // The board takes (x, y) to (400 - 2y, 300 + 2x), so this is the card's point (1, 1), which
    // the other square, beginning at 10, does not cover.
    game.input.press(398, 302);
    expect(board.children.at(-1)).toBe(card);
    // Now the pointer is at (21, 51) of the board; less the (1, 1) at which the card was taken,
    // that is (20, 50).
    game.input.move(298, 342);
    expect(card.x).toBeCloseTo(20);
    expect(card.y).toBeCloseTo(50);
    game.world.add(card);
    game.input.move(100, 100);
    // In the world the distance counts in pixels of the game: the card was taken 2 left of and 2
    // below its origin, so it stands at 100 + 2 and 100 - 2.
    expect(card.position).toMatchObject({ x: 102, y: 98 });
  });

  test('ends when the input is switched off, and silently with the object', () => {
    const card = square('card', 0, 0);
    card.drag = {};
    game.input.press(50, 50);
    card.inputEnabled = false;
    game.input.move(100, 100);
    expect(card.x).toBe(0);
    expect(heard).toContain('card dropped');
    game.input.release(100, 100);

    heard = [];
    const other = square('other', 300, 300);
    other.drag = {};
    other.events.onDragStop.add(() => other.destroy());
    drag(game, { x: 350, y: 350 }, { x: 500, y: 500 });
    expect(heard.join(', ')).toBe('stage down, other down, other taken, stage up, other dropped');
  });
});

test('the first finger on the page counts, on a stretched canvas too; wheel and keys are heard', async () => {
  game = new Game({ width: 1180, height: 708, renderer: 'canvas' });
  await game.ready;
  game.fit();
  const canvas = document.querySelector('canvas')!;
  // Places are shares of the window. At this width `fit` stretches each direction by itself, so
  // the canvas fills the window, and (0.5, 0.25) means 0.5 · 1180 = 590 and 0.25 · 708 = 177.
  const point = (type: string, pointerId: number, across: number, down: number) =>
    canvas.dispatchEvent(
      new PointerEvent(type, {
        pointerId,
        clientX: window.innerWidth * across,
        clientY: window.innerHeight * down,
        bubbles: true,
      }),
    );
  game.input.onDown.add(({ x, y }) => heard.push(`down ${Math.round(x)} ${Math.round(y)}`));
  game.input.onMove.add(({ x, y }) => heard.push(`move ${Math.round(x)} ${Math.round(y)}`));
  game.input.onUp.add(({ x, y }) => heard.push(`up ${Math.round(x)} ${Math.round(y)}`));
  game.input.wheelCallback = (up, _, distance) => heard.push(`wheel ${up ? 'up' : 'down'} ${distance}`);
  game.input.keys.onDown.add(({ key }) => heard.push(`key ${key}`));

  point('pointerdown', 1, 0.5, 0.25);
  // The second finger presses, moves and lifts while the first is down, and leaves no trace in the
  // log.
  point('pointerdown', 2, 0.1, 0.1);
  point('pointermove', 2, 0.2, 0.2);
  point('pointermove', 1, 0.25, 0.5);
  point('pointerup', 2, 0.2, 0.2);
  point('pointerup', 1, 0, 0);
  canvas.dispatchEvent(new WheelEvent('wheel', { deltaY: -40 }));
  window.dispatchEvent(new KeyboardEvent('keydown', { key: 'a' }));
  // Ending the game aborts the signal that its input was given to listen with, so the key `b` is
  // not heard.
  game.destroy();
  window.dispatchEvent(new KeyboardEvent('keydown', { key: 'b' }));
  expect(heard).toEqual(['down 590 177', 'move 295 354', 'up 0 0', 'wheel up -40', 'key a']);
});

test('a test finds where an object can be pressed', () => {
  const back = square('back', 0, 0);
  square('front', 30, 0);
  // The front square covers 30 to 130 and leaves 0 to 30 of the back one to press. At x = -200 the
  // back one is wholly off the stage, so no point is left.
  expect(pointOn(back)).toEqual({ x: 20, y: 50 });
  back.x = -200;
  expect(pointOn(back)).toBeNull();
});
