import { device } from '#device';

const key = 'taskFlag';
/** Milliseconds. */
const window = 8000;

/**
 * Keeps a page that is made twice in a row, such as by a reload, from starting the same application again. False
 * when it must not start. A browser has no need for it.
 */
export function claimStart(applicationId: number): boolean {
  if (!device.native) return true;
  const [id, time, ...more] = (device.storage.get(key) ?? '').split('-');
  const isFresh = Date.now() - Number.parseInt(time, 10) < window;
  if (isFresh && !more.length && Number(id) === applicationId) return false;
  device.storage.set(key, `${applicationId}-${Date.now()}`);
  return true;
}

export function freeStart(): void {
  if (device.native) device.storage.remove(key);
}
