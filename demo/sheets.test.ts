/*
 * Checks the sheets behind animated media by their numbers, without painting them. `read` looks up
 * what an id describes and returns the layout together with the frames.
 */
import { expect, test } from 'vitest';
import { cutout, described, gliding, looks } from '../courseware/framework/media';
import { isSheet } from './lookUp';
import { frameList, layOut } from './sheets';

interface Animation {
  instances: { x: number; y: number; width: number; height: number }[];
  frames: {
    instances: { instanceIndex?: number; translate: number[]; scale: number[]; rotation: number }[];
  }[];
}

const read = (id: string) => {
  const media = described.get(id);
  if (!media || !isSheet(media)) throw new Error('no sheet');
  return { sheet: layOut(media), animation: frameList(id, media) as Animation };
};

test('a hopping thing stays in its field, however it is turned', () => {
  const { animation } = read(cutout('rabbit', 200, 150, 12));
  expect(animation.frames).toHaveLength(12);
  for (const { instances } of animation.frames)
    for (const { instanceIndex, translate, scale, rotation } of instances) {
      if (instanceIndex === undefined) continue;
      // The format turns a piece about its upper left.
      const { width, height } = animation.instances[instanceIndex];
      // Half the scaled size. Turned by the rotation and added to the upper left, it gives the
      // middle, which must stay in the field of 200 × 150 with a little play.
      const [x, y] = [(width * scale[0]) / 2, (height * scale[1]) / 2];
      const middle = [
        translate[0] + x * Math.cos(rotation) - y * Math.sin(rotation),
        translate[1] + x * Math.sin(rotation) + y * Math.cos(rotation),
      ];
      expect(middle[0] - x).toBeGreaterThan(-10);
      expect(middle[0] + x).toBeLessThan(210);
      expect(middle[1] - y).toBeGreaterThan(-1);
      expect(middle[1] + y).toBeLessThan(151);
    }
});

test('a gliding thing is on its way from the first place to the last', () => {
  const way: [number, number][] = [
    [0, 400],
    [0, 0],
    [100, 0],
  ];
  // Each leg gets the same number of steps whatever its length: 400 up in two steps of 200, then
  // 100 across in two of 50.
  const { animation } = read(gliding('crab', 200, 150, way, 5));
  expect(animation.frames.map(({ instances: [crab] }) => crab.translate)).toEqual([
    [0, 400],
    [0, 200],
    [0, 0],
    [50, 0],
    [100, 0],
  ]);
});

test('many looks stay within the size that phones can draw', () => {
  // Twelve of 300 side by side would take 3600, too wide for the limit of 2048.
  const { sheet, animation } = read(looks(Array(12).fill('catBtn'), 300, 200));
  expect(sheet.width).toBeLessThanOrEqual(2048);
  expect(animation.frames).toHaveLength(12);
  // The last piece is the one most likely to stick out of the sheet.
  const last = animation.instances[11];
  expect([last.x + last.width <= sheet.width, last.y + last.height <= sheet.height]).toEqual([true, true]);
});
