import { BitmapData, type Picture, type Point } from '#stage';

/** All that moves in the maze is of this size, and so is the coin in its own. */
export const BODY = { width: 50, height: 64 };
const COIN = { width: 32, height: 56 };

const STRIDE = 2;
/** Between two places that are tried for a coin. */
const RASTER = 4;

const BLACK = 1;
const WHITE = 2;

/** Where one can walk. What the picture of the walls doesn't tell is free. */
export class Floor {
  readonly #width: number;
  readonly #height: number;
  readonly #ground: Uint8Array;

  constructor(walls: Picture | undefined) {
    const { width = 800, height = 600 } = walls ?? {};
    this.#width = width;
    this.#height = height;
    this.#ground = new Uint8Array(width * height).fill(WHITE);
    if (!walls) return;
    const copy = new BitmapData(width, height).draw(walls);
    const colours = new Uint32Array(copy.ctx.getImageData(0, 0, width, height).data.buffer);
    copy.destroy();
    for (const [i, colour] of colours.entries())
      this.#ground[i] = colour === 0xff000000 ? BLACK : colour === 0xffffffff ? WHITE : 0;
  }

  /** One step towards a direction, each part of which may be stopped by a wall. Feet meet walls, heads don't. */
  walk({ x, y }: Point, right: number, down: number): Point {
    const { width, height } = BODY;
    const feet = y + height;
    const isShut = (points: [number, number][]) => points.some(([px, py]) => this.#isWall(px, py));
    let dx = right * STRIDE;
    let dy = down * STRIDE;
    if (dy) {
      const edge = feet + dy - (dy < 0 ? 20 : 5);
      if (isShut([x + 10, x + width / 2, x + width - 10].map((at) => [at, edge]))) dy = 0;
    }
    if (dx) {
      const edge = x + dx + (dx < 0 ? 5 : width - 5);
      const leaves = x + dx < 0 || x + dx + width > this.#width;
      if (leaves || isShut([feet - 15, feet - 10, feet - 5].map((at) => [edge, at]))) dx = 0;
    }
    return { x: x + dx, y: y + dy };
  }

  /** Places for a coin on free floor, away from the runner. */
  coinPlaces(runner: Point): Point[] {
    const free = this.#sums();
    const row = this.#width + 1;
    const [width, height] = [COIN.width + 1, COIN.height + 1];
    const places: Point[] = [];
    for (let y = 0; y + height <= this.#height; y += RASTER) {
      for (let x = 0; x + width <= this.#width; x += RASTER) {
        const [top, bottom] = [y * row + x, (y + height) * row + x];
        const count = free[bottom + width] - free[bottom] - free[top + width] + free[top];
        if (count === width * height && !meet({ x, y }, runner, COIN)) places.push({ x, y });
      }
    }
    return places;
  }

  #isWall(x: number, y: number): boolean {
    const isInside = x >= 0 && y >= 0 && x < this.#width && y < this.#height;
    return isInside && this.#ground[Math.floor(y) * this.#width + Math.floor(x)] === BLACK;
  }

  /** How much white floor lies above and to the left of each point. */
  #sums(): Uint32Array {
    const row = this.#width + 1;
    const sums = new Uint32Array(row * (this.#height + 1));
    for (let y = 0; y < this.#height; y++) {
      let line = 0;
      for (let x = 0; x < this.#width; x++) {
        line += Number(this.#ground[y * this.#width + x] === WHITE);
        sums[(y + 1) * row + x + 1] = sums[y * row + x + 1] + line;
      }
    }
    return sums;
  }
}

/** Whether something touches a body. */
export const meet = (thing: Point, body: Point, { width, height } = BODY): boolean =>
  thing.x < body.x + BODY.width &&
  body.x < thing.x + width &&
  thing.y < body.y + BODY.height &&
  body.y < thing.y + height;

export const meetsCoin = (coin: Point, body: Point): boolean => meet(coin, body, COIN);
