import type { Media } from '../courseware/framework/media';
import { readLook } from './look';
import type { Sheet } from './lookUp';

interface Cell {
  x: number;
  y: number;
  width: number;
  height: number;
  /** What the picture shows. */
  name: string;
}

interface Placement {
  instanceIndex?: number;
  translate?: [number, number];
  scale?: [number, number];
  rotation?: number;
}

const WIDEST = 2048; // phones can't draw from wider pictures
const GAP = 2;

/** The pictures of a sheet, laid side by side in rows. */
export function layOut(sheet: Sheet): { width: number; height: number; cells: Cell[] } {
  const { width, height } = sheet.kind === 'cutout' ? bodySize(sheet) : sheet;
  const names =
    sheet.kind === 'cutout'
      ? [sheet.name, ...(sheet.way ? [] : ['star'])]
      : sheet.kind === 'looks'
        ? sheet.names
        : Object.values(sheet.frames);
  const columns = Math.min(names.length, Math.max(1, Math.floor(WIDEST / (width + GAP))));
  const cells = names.map((name, i) => ({
    x: (i % columns) * (width + GAP),
    y: Math.floor(i / columns) * (height + GAP),
    width,
    height,
    name,
  }));
  const rows = Math.ceil(names.length / columns);
  return { width: columns * (width + GAP), height: rows * (height + GAP), cells };
}

/** The frame list that belongs to a sheet, as the engine reads it. */
export function frameList(id: string, sheet: Sheet): object {
  const { width, height, cells } = layOut(sheet);
  if (sheet.kind !== 'atlas') {
    const instances = cells.map(({ x, y, width, height }) => ({ x, y, width, height }));
    const frames =
      sheet.kind === 'looks'
        ? cells.map((_, i) => [still(i)])
        : sheet.way
          ? glide(sheet, sheet.way)
          : hop(sheet);
    return { instances, frames: frames.map((placements) => ({ instances: placements })) };
  }
  const frames = Object.keys(sheet.frames).map((name, i) => {
    const { x, y, width: w, height: h } = cells[i];
    const whole = { x: 0, y: 0, w, h };
    const frame = { x, y, w, h };
    return [name, { frame, rotated: false, trimmed: false, spriteSourceSize: whole, sourceSize: { w, h } }];
  });
  return {
    frames: Object.fromEntries(frames),
    meta: { image: `${id}.png`, size: { w: width, h: height }, scale: '1' },
  };
}

/** The same list of an atlas as XML. */
export function frameListXml(id: string, sheet: Extract<Media, { kind: 'atlas' }>): string {
  const { cells } = layOut(sheet);
  const frames = Object.keys(sheet.frames).map((name, i) => {
    const { x, y, width, height } = cells[i];
    return `<SubTexture name="${name}" x="${x}" y="${y}" width="${width}" height="${height}"/>`;
  });
  return `<TextureAtlas imagePath="${id}.png">${frames.join('')}</TextureAtlas>`;
}

type Cutout = Extract<Media, { kind: 'cutout' }>;

const still = (instanceIndex: number): Placement => ({
  instanceIndex,
  translate: [0, 0],
  scale: [1, 1],
  rotation: 0,
});

/** Grounds fill their field; a thing leaves room to hop. */
const isGround = ({ name, way }: Cutout) =>
  way !== undefined || ['scene', 'panel', 'frame', 'card'].includes(readLook(name).role ?? '');
const bodySize = (sheet: Cutout) =>
  isGround(sheet) ? sheet : { width: Math.round(sheet.width * 0.8), height: Math.round(sheet.height * 0.8) };

/** It goes evenly from its first place to its last; with several ways there are several of it. */
function glide({ frames }: Cutout, way: NonNullable<Cutout['way']>): Placement[][] {
  const ways = way.flatMap((part) => (isPlace(part) ? [] : [part]));
  return Array.from({ length: frames }, (_, frame) =>
    (ways.length ? ways : [way.filter(isPlace)]).map((places) => {
      const at = (frame / (frames - 1)) * (places.length - 1);
      const part = Math.min(Math.floor(at), places.length - 2);
      const [[x, y], [nextX, nextY]] = places.slice(part);
      const share = at - part;
      return { ...still(0), translate: [x + (nextX - x) * share, y + (nextY - y) * share] };
    }),
  );
}
const isPlace = (part: [number, number] | [number, number][]): part is [number, number] =>
  typeof part[0] === 'number';

/** The thing jumps up, with a star above it, lands and squats; the last frame leads back to the first. */
function hop(sheet: Cutout): Placement[][] {
  const body = bodySize(sheet);
  const room = sheet.height - body.height;
  return Array.from({ length: sheet.frames }, (_, frame) => {
    const swing = Math.sin((2 * Math.PI * frame) / sheet.frames);
    const up = Math.max(0, swing);
    const squat = Math.max(0, -swing) * 0.12;
    const tall = isGround(sheet) ? 1 : 1 - squat;
    const thing = aroundMiddle(
      0,
      body,
      [sheet.width / 2, sheet.height - (body.height * tall) / 2 - up * room],
      [isGround(sheet) ? 1 : 1 + squat, tall],
      isGround(sheet) ? 0 : 0.08 * swing,
    );
    const size = 0.25 * up;
    const star = aroundMiddle(1, body, [sheet.width * 0.88, sheet.height * 0.14], [size, size], swing);
    return [thing, up > 0.05 ? star : {}];
  });
}

/** A piece is turned about its upper left; this places it by its middle. */
function aroundMiddle(
  instanceIndex: number,
  { width, height }: { width: number; height: number },
  [x, y]: [number, number],
  scale: [number, number],
  rotation: number,
): Placement {
  const [halfWidth, halfHeight] = [(width / 2) * scale[0], (height / 2) * scale[1]];
  const [sin, cos] = [Math.sin(rotation), Math.cos(rotation)];
  const corner = [x - halfWidth * cos + halfHeight * sin, y - halfWidth * sin - halfHeight * cos];
  const [left, top, wide, tall, turn] = [...corner, ...scale, rotation].map((value) => +value.toFixed(3));
  return { instanceIndex, translate: [left, top], scale: [wide, tall], rotation: turn };
}
