import { device } from '#device';

const key = 'deviceId';

/** Tells this device from others of the same account. It stays the same as long as the app is installed. */
export function deviceId(): string {
  const known = device.storage.get(key);
  if (known) return known;
  const digits = crypto.getRandomValues(new Uint8Array(16));
  const id = Array.from(digits, (digit) => digit.toString(16).padStart(2, '0')).join('');
  device.storage.set(key, id);
  return id;
}
