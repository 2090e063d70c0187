/*
 * Checks which colours objects show when `miravoFilters` is set, handed down or taken away, by
 * reading pixels of drawn frames. `open` starts a game with `FilterFactory` and copies its canvas
 * to `screen` at each render; `colours` waits for a frame and samples that copy.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { BitmapData, Game } from '#stage';
import { quietPage, type TestClock } from '#stage/testing';
import { filtersObject } from '../util/filtersObject';
import { FilterFactory } from './bitmapFilter';

const RED = '900';
/**
 * Each digit is a channel scaled from 255 to 9: a third of red's 255 is 85, which gives 3.
 */
const GREY = '333';
const BLUE = '009'; // red and blue swapped
const { grayFilter, shinyFilter } = filtersObject;

let game: Game;
let add: FilterFactory;
let clock: TestClock;
let screen: CanvasRenderingContext2D;

async function open(renderer: 'webgl' | 'canvas') {
  ({ clock } = quietPage());
  screen = new BitmapData(200, 100).ctx;
  // Copied during the render callback, as a WebGL canvas may lose its content once the frame has
  // been shown.
  const render = () => screen.drawImage(document.querySelector('canvas')!, 0, 0);
  game = new Game({ width: 200, height: 100, renderer, factory: FilterFactory, state: { render } });
  await game.ready;
  add = game.add as FilterFactory;
}
afterEach(() => game.destroy());

/** The colours of the next frame at some distances from the left, each channel from 0 to 9. */
async function colours(...xs: number[]) {
  await clock.advance(20);
  const at = (x: number) => [...screen.getImageData(x, 5, 1, 1).data.slice(0, 3)];
  return xs.map((x) => at(x).map((channel) => Math.round((channel * 9) / 255)).join('')); // prettier-ignore
}

function square(colour: string) {
  const picture = add.bitmapData(10, 10);
  picture.ctx.fillStyle = colour;
  picture.ctx.fillRect(0, 0, 10, 10);
  return picture.changed();
}

describe.each(['webgl', 'canvas'] as const)('on %s', (renderer) => {
  test('a group hands its filters down, to what comes later as well', async () => {
    await open(renderer);
    const group = add.group();
    const first = add.sprite(0, 0, square('red'), 0, group);
    add.text(20, -10, '█', { fontSize: 30, fill: 'red' }, group);
    add.tileSprite(60, 0, 10, 10, square('red'), group);
    expect(await colours(5, 25, 65)).toEqual([RED, RED, RED]);

    group.miravoFilters = [grayFilter];
    const late = add.sprite(80, 0, square('red'), 0, group);
    expect(await colours(5, 25, 65, 85)).toEqual([GREY, GREY, GREY, GREY]);
    // `late` only looked up its parent's filters when it was added and has no list of its own, so
    // it turns red again outside the group.
    game.world.add(group.removeChild(late));
    game.world.add(group.removeChild(first)); // had the list written to it
    expect(await colours(5, 85)).toEqual([GREY, RED]);

    group.miravoFilters = undefined;
    expect(await colours(25, 65)).toEqual([RED, RED]);
  });

  test('a sprite is coloured from the picture that it was made with', async () => {
    await open(renderer);
    const sprite = add.sprite(0, 0, square('red'));
    sprite.loadTexture(square('lime'));
    // Entries without `forEachPixel` are skipped.
    sprite.miravoFilters = [grayFilter, undefined, {}];
    expect(await colours(5)).toEqual([GREY]);
    sprite.miravoFilters = [shinyFilter];
    // Swapping red and blue would leave lime at 090, so blue proves that the red picture was the
    // source.
    expect(await colours(5)).toEqual([BLUE]);
    // An empty list still goes through a copy of the first picture, hence red and not lime.
    sprite.miravoFilters = [];
    expect(await colours(5)).toEqual([RED]);
    sprite.destroy();
    sprite.miravoFilters = [shinyFilter];
    expect(await colours(5)).toEqual(['000']);
  });
});

test('a look that was changed without filters stays when the sprite moves to another group', async () => {
  await open('canvas');
  const sprite = add.sprite(0, 0, square('red'));
  // Without filters now or before, `resetFilters` returns early; recolouring would bring back the
  // red picture.
  sprite.loadTexture(square('lime'));
  add.group().add(sprite);
  expect(await colours(5)).toEqual(['090']);
});
