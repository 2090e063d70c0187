import { expect, test, vi } from 'vitest';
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

test.each([
  ['no WebGL', null, 'auto', '0'],
  ['all that is needed', ALL, 'auto', '0'],
  ['one extension less', ALL.slice(0, 2), 'canvas', '1'],
])('the renderer of a device with %s is found once', (_, extensions, renderer, stored) => {
  localStorage.removeItem('renderType2.0');
  const context = { getSupportedExtensions: () => extensions, getExtension: () => null };
  const ask = vi
    .spyOn(HTMLCanvasElement.prototype, 'getContext')
    .mockImplementation(() => extensions && (context as never));
  expect(RenderUtil.getRender()).toBe(renderer);
  expect(localStorage.getItem('renderType2.0')).toBe(stored);
  expect(RenderUtil.getRender()).toBe(renderer);
  expect(ask).toHaveBeenCalledTimes(1);
  expect(RenderUtil.getRender('canvas')).toBe('canvas');
  ask.mockRestore();
  localStorage.removeItem('renderType2.0');
});
