import { device } from '#device';

/** What a full or closed storage did not take: it holds at least until the app ends. */
const unwritten = new Map<string, string>();

/** Values kept across restarts. The web learning app reads some of them, and expects them under `data`. */
export function getStored<T>(key: string): T | undefined {
  try {
    const text = unwritten.get(key) ?? device.storage.get(key) ?? 'null';
    const record: { data?: T } | null = JSON.parse(text);
    return record?.data;
  } catch {
    return undefined;
  }
}

export function setStored(key: string, data: unknown): void {
  const text = JSON.stringify({ data });
  device.storage.set(key, text);
  if (device.storage.get(key) === text) unwritten.delete(key);
  else unwritten.set(key, text);
}

/** Removes all values but these, whoever has stored them. */
export function keepStored(...kept: string[]): void {
  const keys = [...device.storage.keys(), ...unwritten.keys()];
  removeStored(...keys.filter((key) => !kept.includes(key)));
}

export function removeStored(...keys: string[]): void {
  for (const key of keys) {
    unwritten.delete(key);
    device.storage.remove(key);
  }
}
