/*
 * Draws real games with WebGL and with the 2D canvas, and compares the colours of single pixels.
 * `open` has to come first: it sets the clock, the game and `screen`, which the other helpers
 * share. `colours` then moves the clock, so that a frame is drawn and copied, and reads the copy
 * as three digits for each point. Further tests cover a lost context, idle frames and what is left
 * after `destroy`.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { BitmapData, Game, page, type Sprite } from './index';
import { quietPage, type TestClock, turn } from './testing';

let game: Game;
let clock: TestClock;
let screen: CanvasRenderingContext2D;

// Else a browser empties the canvas after each frame, and one with nothing new to draw could not be copied.
const { getContext } = HTMLCanvasElement.prototype;
// This has to happen before a game asks for its context, because the options of a context are
// fixed by the first call.
Object.assign(HTMLCanvasElement.prototype, {
  getContext(this: HTMLCanvasElement, kind: string, how?: object): unknown {
    // The added option stands last, so it wins over the caller's own; `Reflect.apply` keeps the
    // canvas as `this`.
    return Reflect.apply(getContext, this, [kind, { ...how, preserveDrawingBuffer: true }]);
  },
});

/** Starts a game of 200 × 100 on one renderer. Each frame is copied to `screen`. */
async function open(renderer: 'webgl' | 'canvas', resolution = 1): Promise<void> {
  ({ clock } = quietPage());
  page.resolution = resolution;
  // The copy measures 200 × 100 at whatever resolution the canvas has, so the tests can use the
  // same points for both.
  screen = new BitmapData(200, 100).ctx;
  const render = () => {
    const canvas = document.querySelector('canvas');
    if (canvas) screen.drawImage(canvas, 0, 0, 200, 100);
  };
  game = new Game({ width: 200, height: 100, renderer, state: { render } });
  await game.ready;
}

/** The colour of a pixel in the next frame, each part from 0 to 9. */
async function colours(...points: [number, number][]): Promise<string> {
  await clock.advance(20);
  return points
    .map(([x, y]) =>
      [...screen.getImageData(x, y, 1, 1).data.slice(0, 3)].map((c) => Math.round((c * 9) / 255)),
    )
    .map((parts) => parts.join(''))
    .join(' ');
}

/** Left half red, right half blue. */
function twoColours(): BitmapData {
  const picture = game.add.bitmapData(40, 40);
  picture.ctx.fillStyle = '#f00';
  picture.ctx.fillRect(0, 0, 20, 40);
  picture.ctx.fillStyle = '#00f';
  picture.ctx.fillRect(20, 0, 20, 40);
  return picture.changed();
}

const filled = (colour: number, x: number, y: number, width: number, height: number) =>
  game.add.graphics().beginFill(colour).drawRect(x, y, width, height);

afterEach(() => game.destroy());

describe.each(['webgl', 'canvas'] as const)('on %s', (renderer) => {
  test.each([1, 2])('everything looks right at a resolution of %i', async (resolution) => {
    await open(renderer, resolution);
    const picture = twoColours();
    game.add.sprite(40, 0, picture).scale.x = -1; // mirrored: blue, red
    // The crop begins at 30, within the blue half, and is 10 wide: blue at 55, nothing at 65.
    game.add.sprite(50, 0, picture).crop({ x: 30, y: 0, width: 10, height: 10 });
    game.add.tileSprite(70, 0, 40, 20, picture).tilePosition.x = 20; // blue, red
    const parent = game.add.sprite(120, 0, picture);
    // The child fades with its parent, so both show 4 instead of 9. The child's tint has full red
    // and blue, which leaves this picture's two colours as they are.
    parent.alpha = 0.5;
    const child = game.add.sprite(40, 0, picture, 0, parent);
    child.tint = 0xff00ff;
    // The middle is at 20, 70 and the radius is 15. The line of 4 reaches from 13 to 17 around it,
    // so 55 lies on the line and 52 outside.
    game.add.graphics(0, 50).lineStyle(4, 0xffffff).beginFill(0x00ff00).drawCircle(20, 20, 30);
    game.add
      .graphics(120, 75)
      .lineStyle(6, 0xff00ff)
      .arc(0, 0, 15, -Math.PI / 2, Math.PI / 2);
    const letters = game.add.text(50, 50, '██', { fontSize: 30, fill: '#0ff' }).addColor('#ff0', 1);
    // Red and blue change places in a copy, while the sprites above must keep the colours of the
    // original.
    game.add.sprite(
      150,
      50,
      picture.copy().forEachPixel(({ r, b }) => ({ r: b, g: 0, b: r })),
    );

    expect(await colours([10, 10], [30, 10], [55, 5], [65, 5], [75, 10], [100, 10])).toBe(
      '009 900 009 000 009 900',
    );
    expect(await colours([125, 10], [165, 10], [195, 10])).toBe('400 400 004');
    expect(await colours([20, 70], [20, 55], [20, 52])).toBe('090 999 000');
    expect(await colours([135, 75], [105, 75])).toBe('909 000');
    // A quarter of the width is the middle of the first of two equal letters; half a width further
    // is the middle of the second.
    const middle = 50 + letters.width / 4;
    expect(await colours([middle, 65], [middle + letters.width / 2, 65], [160, 60], [180, 60])).toBe(
      '099 990 009 900',
    );
  });

  test('a mask cuts, whatever happens to it', async () => {
    await open(renderer);
    // Green lies behind everything, so `090` means that the sprite is cut away at that point.
    filled(0x00ff00, 0, 0, 200, 100);
    const group = game.add.group();
    group.x = 100;
    const sprite = game.add.sprite(0, 0, twoColours(), 0, group);
    const look = () => colours([110, 10], [110, 30], [130, 10]);
    // Its fill is fully transparent, yet it has to cut: the shape counts, not its colour.
    const top = game.add.graphics(0, 0, group).beginFill(0, 0).drawRect(0, 0, 40, 20);
    sprite.mask = top;
    expect(await look()).toBe('900 090 009');
    // A hidden mask goes on cutting and still follows its position: it now begins at 120, so the
    // point at 110 is cut away.
    top.visible = false;
    top.x = 20;
    expect(await look()).toBe('090 090 009');
    // An empty shape is still a mask, and lets nothing through.
    top.clear();
    expect(await look()).toBe('090 090 090');
    sprite.mask = game.add.graphics(100, 20).beginFill().drawCircle(10, 10, 20);
    expect(await look()).toBe('090 900 090');
    sprite.mask.destroy();
    expect(await look()).toBe('900 900 009');
    top.beginFill(0xffffff).drawRect(0, 0, 20, 20);
    top.visible = true;
    expect(await look()).toBe('900 900 999'); // no mask any more, so it is seen itself
  });

  test('pictures that are replaced, changed or destroyed while they are shown', async () => {
    await open(renderer);
    const picture = twoColours();
    // Both share one picture, so a change to it has to show in both. Later the first gets another
    // one, and the second must keep its look even after the shared picture is destroyed.
    const sprites: Sprite[] = [game.add.sprite(0, 0, picture), game.add.sprite(50, 0, picture)];
    const text = game.add.text(100, 0, '█', { fontSize: 30, fill: '#f00' });
    const look = () => colours([10, 10], [60, 10], [105, 15]);
    expect(await look()).toBe('900 900 900');
    picture.ctx.fillStyle = '#0f0';
    picture.ctx.fillRect(0, 0, 40, 40);
    picture.changed();
    text.fill = '#00f';
    expect(await look()).toBe('090 090 009');
    sprites[0].loadTexture(twoColours());
    text.text = '██';
    picture.destroy();
    expect(await look()).toBe('900 090 009');
    sprites[0].destroy();
    // A picture given to a text takes the place of its letters until `null` brings them back, in
    // the blue set before.
    text.loadTexture(text.picture.copy().forEachPixel(() => ({ r: 255, g: 255, b: 255 })));
    expect(await look()).toBe('000 090 999');
    text.loadTexture(null);
    expect(await look()).toBe('000 090 009');
  });
});

test.each(['comes back', 'is gone'])('a drawing context %s, and all pictures with it', async (fate) => {
  await open('webgl');
  const canvas = document.querySelector('canvas');
  const place = canvas?.style.cssText;
  // Each sprite has a picture of its own, so many have to be restored, not just one. Squeezed from
  // 40 to 10, each is red for 5 pixels and then blue: 192 is red, 198 blue.
  for (let i = 0; i < 20; i++) game.add.sprite(i * 10, 0, twoColours()).width = 10;
  const look = () => colours([2, 10], [152, 10], [192, 10], [198, 10]);
  expect(await look()).toBe('900 900 900 009');
  const context = canvas?.getContext('webgl2')?.getExtension('WEBGL_lose_context');
  // The browser reports the loss by a later event, so the listener must be there before the
  // context is lost. It can be restored only after that event.
  const isLost = new Promise((resolve) => canvas?.addEventListener('webglcontextlost', resolve));
  context?.loseContext();
  await isLost;
  await turn();
  if (fate === 'comes back') context?.restoreContext();
  // Without this the copy from before the loss would pass the check below.
  screen.clearRect(0, 0, 200, 100);
  // Recovery takes an unknown time; each try moves the clock on and looks at a new frame.
  await vi.waitFor(async () => expect(await look()).toBe('900 900 900 009'));
  expect(document.querySelectorAll('canvas')).toHaveLength(1);
  // A context that returns keeps its canvas; otherwise a new canvas stands in its place, with the
  // same style.
  expect(document.querySelector('canvas') === canvas).toBe(fate === 'comes back');
  expect(document.querySelector('canvas')?.style.cssText).toBe(place);

  let presses = 0;
  game.stage.inputEnabled = true;
  game.input.onDown.add(() => presses++);
  document.querySelector('canvas')?.dispatchEvent(new PointerEvent('pointerdown', { button: 0 }));
  // Exactly one: the canvas now in use must be listened to, and not twice.
  expect(presses).toBe(1);
});

test('a frame in which nothing changes costs nothing', async () => {
  await open('webgl');
  const sprite = game.add.sprite(0, 0, twoColours());
  const draw = vi.spyOn(WebGL2RenderingContext.prototype, 'drawElements');
  // Lets the first drawing settle, so that the count begins with a picture that is already
  // complete.
  await clock.advance(100);
  draw.mockClear();
  await clock.advance(1000);
  expect(draw).not.toHaveBeenCalled();
  sprite.x = 50;
  expect(await colours([60, 10])).toBe('900');
  expect(draw).toHaveBeenCalled();
  draw.mockRestore();
});

test('thirty games one after another leave nothing behind', async () => {
  // Browsers allow a limited number of live WebGL contexts and drop the oldest when there are too
  // many. This one is older than all the games, so it would be lost if they kept theirs.
  const other = document.createElement('canvas').getContext('webgl2');
  const touch = () => window.dispatchEvent(new PointerEvent('pointerdown'));
  let touches = 0;
  for (let i = 0; i < 30; i++) {
    await open('webgl');
    page.audio.unlock = () => touches++;
    game.add.sprite(0, 0, twoColours());
    expect(await colours([10, 10])).toBe('900');
    touch();
    game.destroy();
    // A second call must do no harm. The touch after it must not reach `unlock`, so thirty rounds
    // give 30 touches, not 60.
    game.destroy();
    touch();
  }
  new Game({ renderer: 'webgl' }).destroy(); // before it has begun
  expect(touches).toBe(30);
  expect(other?.isContextLost()).toBe(false);
  expect(document.querySelectorAll('canvas')).toHaveLength(0);
});
