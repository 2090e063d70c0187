// Runs in threads of its own: a film takes some tenths of a second. Imports nothing but Node's own modules.
import { createRequire } from 'node:module';
import { parentPort, workerData } from 'node:worker_threads';
import type { FilmOrder, Shot } from './films';

const { program, path }: { program: WebAssembly.Module; path: string } = workerData;
const { initWasm, Resvg }: typeof import('@resvg/resvg-wasm') = createRequire(path)('@resvg/resvg-wasm');
await initWasm(program);

parentPort?.on('message', ({ job, order }: { job: number; order: FilmOrder }) => {
  try {
    parentPort?.postMessage({ job, file: transportStream(encode(order)) });
  } catch (error) {
    parentPort?.postMessage({ job, error: String(error) });
  }
});

const RATE = 25;
const BLOCK = 16;

interface Pixels {
  width: number;
  height: number;
  /** Red, green, blue and opacity; the colours are multiplied by the opacity. */
  data: Uint8Array;
}

function paint(svg: string): Pixels {
  const drawing = new Resvg(svg);
  const picture = drawing.render();
  const { width, height } = picture;
  const data = new Uint8Array(picture.pixels);
  picture.free();
  drawing.free();
  return { width, height, data };
}

/** Lays a part over a picture, `up` pixels above its place. */
function lay(ground: Pixels, part: Pixels, x: number, y: number): void {
  for (let row = Math.max(0, -y); row < part.height && y + row < ground.height; row++) {
    for (let column = Math.max(0, -x); column < part.width && x + column < ground.width; column++) {
      const from = 4 * (row * part.width + column);
      const alpha = part.data[from + 3];
      if (!alpha) continue;
      const to = 4 * ((y + row) * ground.width + x + column);
      for (let i = 0; i < 3; i++)
        ground.data[to + i] = part.data[from + i] + (ground.data[to + i] * (255 - alpha)) / 255;
    }
  }
}

/** The pictures of a shot. Things move every other picture: that is smooth enough and half the work. */
function* picturesOf({ ground, parts, pictures }: Shot): Generator<Uint8Array> {
  const still = paint(ground);
  const painted = parts.map((part) => ({ ...part, pixels: paint(part.drawing) }));
  let shown = still.data;
  for (let i = 0; i < pictures; i++) {
    if (i % 2 === 0) {
      const picture = { ...still, data: still.data.slice() };
      for (const { pixels, x, y, dx = 0, hop = 0 } of painted) {
        const up = hop * Math.abs(Math.sin((Math.PI * i) / 10));
        lay(picture, pixels, Math.round(x + (dx * i) / pictures), Math.round(y - up));
      }
      shown = picture.data;
    }
    yield shown;
  }
}

/** Writes bits, the highest first. */
class Bits {
  readonly bytes: number[] = [];
  #open = 0;
  #count = 0;

  write(value: number, length: number): void {
    for (let i = length - 1; i >= 0; i--) {
      this.#open = (this.#open << 1) | ((value >>> i) & 1);
      if (++this.#count < 8) continue;
      this.bytes.push(this.#open);
      this.#open = this.#count = 0;
    }
  }

  code(text: string): void {
    this.write(Number.parseInt(text, 2), text.length);
  }

  /** Codes that begin a part of the film stand on whole bytes. */
  start(code: number): void {
    this.fill();
    this.bytes.push(0, 0, 1, code);
  }

  fill(): void {
    if (this.#count) this.write(0, 8 - this.#count);
  }
}

/** Prefix codes of MPEG-1 video; what is not in a list is written in the long way. */
const list = (text: string) => text.trim().split(/\s+/);
const STEPS =
  list(`1 011 010 0011 0010 00011 00010 0000111 0000110 00001011 00001010 00001001 00001000 00000111
  00000110 0000010111 0000010110 0000010101 0000010100 0000010011 0000010010 00000100011 00000100010 00000100001
  00000100000 00000011111 00000011110 00000011101 00000011100 00000011011 00000011010 00000011001 00000011000`);
const STEP_33 = '00000001000';
const LIGHT_SIZES = list('100 00 01 101 110 1110 11110 111110 1111110');
const COLOUR_SIZES = list('00 01 10 110 1110 11110 111110 1111110 11111110');
/** By the number of zeros before a level, then by the level from 1. */
const LEVELS = [
  '11 0100 00101 0000110 00100110 00100001 0000001010',
  '011 000110 00100101 0000001100',
  '0101 0000100 0000001011',
  '00111 00100100',
  '00110 0000001111',
  '000111 0000001001',
  '000101',
  '000100',
  '0000111',
  '0000101',
  '00100111',
  '00100011',
  '00100010',
  '00100000',
  '0000001110',
  '0000001101',
  '0000001000',
].map(list);
const LONG_LEVEL = '000001';
const END_OF_BLOCK = '10';

const ZIGZAG = [
  0, 1, 8, 16, 9, 2, 3, 10, 17, 24, 32, 25, 18, 11, 4, 5, 12, 19, 26, 33, 40, 48, 41, 34, 27, 20, 13, 6, 7,
  14, 21, 28, 35, 42, 49, 56, 57, 50, 43, 36, 29, 22, 15, 23, 30, 37, 44, 51, 58, 59, 52, 45, 38, 31, 39, 46,
  53, 60, 61, 54, 47, 55, 62, 63,
];
/** How coarsely each wave is kept: the usual table, times `COARSE` / 8. */
const WEIGHTS = [
  8, 16, 19, 22, 26, 27, 29, 34, 16, 16, 22, 24, 27, 29, 34, 37, 19, 22, 26, 27, 29, 34, 34, 38, 22, 22, 26,
  27, 29, 34, 37, 40, 22, 26, 27, 29, 32, 35, 40, 48, 26, 27, 29, 32, 35, 40, 48, 58, 26, 27, 29, 34, 38, 46,
  56, 69, 27, 29, 35, 38, 46, 56, 69, 83,
];
const COARSE = 4;

/** Row u, column x: the share of point x in wave u. */
const WAVES = Float64Array.from({ length: 64 }, (_, i) => {
  const [u, x] = [i >> 3, i & 7];
  return (u ? 0.5 : Math.SQRT1_2 / 2) * Math.cos(((2 * x + 1) * u * Math.PI) / 16);
});
const half = new Float64Array(64);
const waves = new Float64Array(64);

/** Turns 8 × 8 points into waves. */
function transform(points: Float64Array): void {
  for (let y = 0; y < 8; y++)
    for (let u = 0; u < 8; u++) {
      let sum = 0;
      for (let x = 0; x < 8; x++) sum += WAVES[8 * u + x] * points[8 * y + x];
      half[8 * u + y] = sum;
    }
  for (let u = 0; u < 8; u++)
    for (let v = 0; v < 8; v++) {
      let sum = 0;
      for (let y = 0; y < 8; y++) sum += WAVES[8 * v + y] * half[8 * u + y];
      waves[8 * v + u] = sum;
    }
}

const points = Array.from({ length: 6 }, () => new Float64Array(64));

/** Reads a square of 16 × 16 pixels: four blocks of brightness, then one of blue and one of red. */
function readSquare(data: Uint8Array, width: number, left: number, top: number): void {
  const [, , , , blue, red] = points;
  blue.fill(128);
  red.fill(128);
  for (let y = 0; y < BLOCK; y++)
    for (let x = 0; x < BLOCK; x++) {
      const at = 4 * ((top + y) * width + left + x);
      const r = data[at];
      const g = data[at + 1];
      const b = data[at + 2];
      points[(y >> 3) * 2 + (x >> 3)][8 * (y & 7) + (x & 7)] = 16 + 0.257 * r + 0.504 * g + 0.098 * b;
      const colour = 8 * (y >> 1) + (x >> 1);
      blue[colour] += (-0.148 * r - 0.291 * g + 0.439 * b) / 4;
      red[colour] += (0.439 * r - 0.368 * g - 0.071 * b) / 4;
    }
}

/** The film as MPEG-1 video: one whole picture, then only the squares that change. */
function encode({ width, height, shots }: FilmOrder): Uint8Array[] {
  const columns = width / BLOCK;
  const squares = columns * (height / BLOCK);
  const files: Uint8Array[] = [];
  let number = 0;
  let before: Uint8Array | undefined;
  for (const shot of shots) {
    for (const data of picturesOf(shot)) {
      const bits = new Bits();
      if (!number) writeHeader(bits, width, height);
      bits.start(0x00);
      bits.write(number++ & 1023, 10);
      bits.write(before ? 2 : 1, 3);
      bits.write(0xffff, 16);
      if (before) bits.write(1, 4); // by whole steps of half a pixel, as nothing is moved
      bits.write(0, 1);
      bits.start(0x01);
      bits.write(COARSE, 5);
      bits.write(0, 1);

      let last = -1;
      let levels = [128, 128, 128];
      for (let i = 0; i < squares; i++) {
        const [left, top] = [(i % columns) * BLOCK, Math.floor(i / columns) * BLOCK];
        const isNew = !before || (before !== data && differs(before, data, width, left, top));
        if (!isNew && i > 0 && i < squares - 1) continue;
        if (i - last > 1) levels = [128, 128, 128];
        let step = i - last;
        for (; step > STEPS.length; step -= STEPS.length) bits.code(STEP_33);
        bits.code(STEPS[step - 1]);
        last = i;
        if (!isNew) {
          bits.code('00111'); // the same as before, not moved
          levels = [128, 128, 128];
          continue;
        }
        bits.code(before ? '00011' : '1');
        readSquare(data, width, left, top);
        points.forEach((block, k) => {
          const colour = Math.max(0, k - 3);
          transform(block);
          levels[colour] = writeBlock(bits, levels[colour], colour > 0);
        });
      }
      bits.fill();
      files.push(Uint8Array.from(bits.bytes));
      before = data;
    }
  }
  files.push(Uint8Array.of(0, 0, 1, 0xb7)); // the end
  return files;
}

function writeHeader(bits: Bits, width: number, height: number): void {
  bits.start(0xb3);
  bits.write(width, 12);
  bits.write(height, 12);
  bits.write(1, 4); // square pixels
  bits.write(3, 4); // 25 pictures a second
  bits.write(0x3ffff, 18);
  bits.write(1, 1);
  bits.write(20, 10);
  bits.write(0, 3);
}

function differs(a: Uint8Array, b: Uint8Array, width: number, left: number, top: number): boolean {
  for (let y = top; y < top + BLOCK; y++) {
    const from = 4 * (y * width + left);
    if (Buffer.compare(a.subarray(from, from + 4 * BLOCK), b.subarray(from, from + 4 * BLOCK))) return true;
  }
  return false;
}

/** Writes the waves of a block; the first one as the difference from `before`, which it then replaces. */
function writeBlock(bits: Bits, before: number, isColour: boolean): number {
  const level = Math.max(0, Math.min(255, Math.round(waves[0] / 8)));
  const change = level - before;
  const size = change ? 32 - Math.clz32(Math.abs(change)) : 0;
  bits.code((isColour ? COLOUR_SIZES : LIGHT_SIZES)[size]);
  if (size) bits.write(change > 0 ? change : change + 2 ** size - 1, size);

  let zeros = 0;
  for (let i = 1; i < 64; i++) {
    const at = ZIGZAG[i];
    const value = Math.max(-127, Math.min(127, Math.round((8 * waves[at]) / (COARSE * WEIGHTS[at]))));
    if (!value) {
      zeros += 1;
      continue;
    }
    const code = LEVELS[zeros]?.[Math.abs(value) - 1];
    if (code) {
      bits.code(code);
      bits.write(value < 0 ? 1 : 0, 1);
    } else {
      bits.code(LONG_LEVEL);
      bits.write(zeros, 6);
      bits.write(value & 255, 8);
    }
    zeros = 0;
  }
  bits.code(END_OF_BLOCK);
  return level;
}

const PACKET = 188;
const STREAM = 0x100;

/** Packs the pictures into a transport stream, each with its time. */
function transportStream(pictures: Uint8Array[]): Uint8Array {
  const packets: Uint8Array[] = [];
  const send = (bytes: Uint8Array) => {
    for (let at = 0; at < bytes.length;) {
      const room = PACKET - 4;
      const length = Math.min(room, bytes.length - at);
      const packet = new Uint8Array(PACKET).fill(0xff);
      packet.set([0x47, (at ? 0 : 0x40) | (STREAM >> 8), STREAM & 255, 0x10 | (packets.length & 15)]);
      if (length < room) {
        packet[3] |= 0x20; // filled up
        packet[4] = room - length - 1;
        if (packet[4]) packet[5] = 0;
      }
      packet.set(bytes.subarray(at, at + length), PACKET - length);
      packets.push(packet);
      at += length;
    }
  };
  const MOST = 60_000;
  pictures.forEach((picture, i) => {
    const time = Math.round((i * 90_000) / RATE);
    for (let at = 0; at < picture.length; at += MOST) {
      const part = picture.subarray(at, at + MOST);
      const length = part.length + 8;
      const stamp = [
        0x21,
        (time >> 22) & 255,
        ((time >> 14) & 254) | 1,
        (time >> 7) & 255,
        ((time << 1) & 254) | 1,
      ];
      const header = [0, 0, 1, 0xe0, length >> 8, length & 255, 0x80, 0x80, 5, ...stamp];
      send(Uint8Array.from([...header, ...part]));
    }
  });
  const file = new Uint8Array(packets.length * PACKET);
  packets.forEach((packet, i) => file.set(packet, i * PACKET));
  return file;
}
