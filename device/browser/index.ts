/*
 * Gathers the browser's services into one object in the shape of `Device`, without `ready`. Most
 * of them are passed on as they are; `sound` is put together here around an audio element, and
 * `views` hands out objects whose methods do nothing.
 */
import type { Device } from '../types.ts';
import { files, media, transfer } from './files.ts';
import { keys } from './keys.ts';
import { accounts, links, scanner, updates, whereabouts } from './outside.ts';
import { ElementPlayer } from './player.ts';
import { recorder, takeLengths } from './recorder.ts';
import { screenService } from './screen.ts';
import { app, network, permissions, secrets, storage } from './system.ts';
import { video } from './video.ts';
import { webview } from './webview.ts';

export const browser: Omit<Device, 'ready'> = {
  native: false,
  app,
  screen: screenService,
  keys,
  storage,
  secrets,
  network,
  permissions,
  recorder,
  sound: {
    // A recorded take brings its measured length along. Other sources find no entry, and the
    // player then falls back to 0.
    open(source, { volume = 1, loop = false } = {}) {
      const element = new Audio(source);
      element.loop = loop;
      const player = new ElementPlayer(element, takeLengths.get(source));
      player.volume = volume;
      return player;
    },
    volume: 1,
  },
  video,
  views: { open: () => ({ show() {}, close() {} }) },
  media,
  files,
  transfer,
  accounts,
  links,
  location: whereabouts,
  updates,
  scanner,
  webview,
};
