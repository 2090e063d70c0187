import { browser } from './browser/index.ts';
import type { Device } from './types.ts';

export type * from './types.ts';

/** The phone, as far as the app uses it. No other code touches it. */
export const device: Device = { ...browser, ready: Promise.resolve() };

/** Puts the services of the phone's app runtime in the place of the browser's. */
export async function connectPhone() {
  const { phone } = await import('./phone/index.ts');
  Object.assign(device, await phone());
}

// The runtime names itself in the browser's name long before its bridge is there.
if (globalThis.navigator?.userAgent.includes('Html5Plus')) Object.assign(device, { ready: connectPhone() });
