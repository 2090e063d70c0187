/*
 * Assembles the services that take the browser's place once the bridge is found. All of them are
 * built around the same bridge object, and some also get the browser's service to fall back on.
 * The order matters: permissions, files and links are made first because the recorder, transfer,
 * updates and accounts are given them.
 */
import { browser } from '../browser/index.ts';
import type { Device } from '../types.ts';
import { filesOn, mediaOn, transferOn } from './files.ts';
import { accountsOn, linksOn, locationOn, scannerOn, updatesOn } from './outside.ts';
import { videoOn, viewsOn } from './overlays.ts';
import { recorderOn } from './recorder.ts';
import { call, findRuntime } from './runtime.ts';
import { soundOn } from './sound.ts';
import { appOn, keysOn, networkOn, permissionsOn, screenOn } from './system.ts';

/** The services of the phone's app runtime. What the page can do as well is left to the page. */
export async function phone(): Promise<Omit<Device, 'ready'>> {
  const plus = await findRuntime();
  const { appid } = plus.runtime;
  // If this call throws, properties is undefined and the app keeps the name that the browser's
  // service reports.
  const properties = await call<{ name: string }>((done) => plus.runtime.getProperty(appid, done));
  const links = linksOn(plus);
  const permissions = permissionsOn(plus);
  const files = filesOn(plus, browser.files);
  const transfer = transferOn(plus, files);
  return {
    ...browser,
    native: true,
    app: appOn(plus, properties?.name ?? browser.app.info.name),
    screen: screenOn(plus, browser.screen),
    keys: keysOn(plus),
    network: networkOn(plus),
    permissions,
    recorder: recorderOn(plus, permissions, browser.recorder),
    sound: soundOn(plus, browser.sound),
    video: videoOn(plus),
    views: viewsOn(plus),
    media: mediaOn(plus, browser.media),
    files,
    transfer,
    accounts: accountsOn(plus, links),
    links,
    location: locationOn(plus),
    updates: updatesOn(plus, transfer),
    scanner: scannerOn(plus),
  };
}
