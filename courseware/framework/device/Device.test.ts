/*
 * Checks how a platform is told from the browser's names, and how the choice of renderer is made
 * once and then read from `localStorage`. The stored key outlives a test, so the renderer tests
 * remove it before and after.
 */
import { expect, test } from 'vitest';
import { Device } from './Device';
import { RenderUtil } from './RenderUtil';

test.each([
  ['Mozilla/5.0 (iPad; CPU OS 17_0)', 'iPad', 'ios'],
  ['some ios app', 'MacIntel', 'ios'],
  ['Mozilla/5.0 (Linux; Android 14)', 'Linux armv8l', 'android'],
  ['Mozilla/5.0 (Macintosh)', 'MacIntel', 'mac'],
  ['Mozilla/5.0 (Windows NT 10.0)', 'Win32', 'win'],
  ['Mozilla/5.0 (X11; Linux x86_64)', 'Linux x86_64', 'unknow'],
])('%s is told by its names', (userAgent, platform, type) => {
  expect(Device.checkPlatform({ userAgent, platform }).description).toBe(type);
});

const ALL = ['OES_texture_half_float', 'OES_texture_half_float_linear', 'EXT_texture_filter_anisotropic'];

// Without WebGL there are no extensions to miss, so '0' is stored, as for a full list.
test.each([
  ['no WebGL', null, 'auto', '0'],
  ['all that is needed', ALL, 'auto', '0'],
  ['one extension less', ALL.slice(0, 2), 'canvas', '1'],
])('the renderer of a device with %s is found once', (_, extensions, renderer, stored) => {
  localStorage.removeItem('renderType2.0');
  const context = (list: string[] | null) => list && { getSupportedExtensions: () => list };
  expect(RenderUtil.getRender()).toBe('auto');
  expect(RenderUtil.serves(context(extensions))).toBe(renderer === 'auto');
  expect(localStorage.getItem('renderType2.0')).toBe(stored);
  // An empty list would count as weak, but the stored answer is not replaced.
  RenderUtil.serves(context([]));
  expect(RenderUtil.getRender()).toBe(renderer);
  expect(RenderUtil.getRender('canvas')).toBe('canvas');
  localStorage.removeItem('renderType2.0');
});

// This context needs just the anisotropic extension; the two half-float ones are not asked for.
test('a real drawing context of the second version serves', () => {
  localStorage.removeItem('renderType2.0');
  const context = document.createElement('canvas').getContext('webgl2');
  expect(RenderUtil.serves(context)).toBe(true);
  localStorage.removeItem('renderType2.0');
});
