import { Typeof } from '../core/Typeof';

const KINDS = ['image', 'sound', 'json', 'video', 'xml'] as const;
type Kind = (typeof KINDS)[number];

/** The resource ids that a lesson or a table names. */
export interface Resources extends Record<`${Kind}s`, string[]> {
  /** Cache key → id. */
  imageObj?: Record<string, string>;
  soundObj?: Record<string, string>;
}

export const ReadJsonAsset = {
  /** Finds the ids under the resource keys at any depth, and the two maps at the top level. */
  readJsonResource(record: object): Resources {
    const found: Resources = { images: [], sounds: [], jsons: [], videos: [], xmls: [] };
    for (const [name, value] of Object.entries(record)) {
      const key = name.toLowerCase();
      const kind = KINDS.find((each) => key === each || key === `${each}s`);
      if (kind) this.concatResource(found, value, kind);
      else if (key === 'imageobj') found.imageObj = idsOf(value);
      else if (key === 'soundobj') found.soundObj = idsOf(value);
      else if (isRecord(value) || Array.isArray(value)) this.concatResource(found, value);
    }
    return found;
  },

  /**
   * Adds what stands under the key of a kind: an id, or an entry that names its own, or a list of them.
   * Without a kind: all that the value names.
   */
  concatResource(result: Resources, value: unknown, kind?: Kind) {
    if (kind) {
      for (const item of Array.isArray(value) ? value : [value])
        if (isId(item)) result[`${kind}s`].push(item);
        else if (isRecord(item)) this.concatResource(result, item);
    } else if (isRecord(value) || Array.isArray(value)) {
      const found = this.readJsonResource(value);
      for (const each of KINDS) result[`${each}s`].push(...found[`${each}s`]);
    }
  },

  /** All values of a map; those of its lists one by one. */
  concatObject<T>(map: Record<string, T | T[]>): T[] {
    return Object.values(map).flatMap((value) => value);
  },

  /** All that stands under the given keys at any depth; here the letter case of a key counts. */
  readKeyAssetPushArray(data: object, names: string | string[]): unknown[] {
    const wanted = [names].flat();
    return Object.entries(data).flatMap(([key, value]) => {
      if (!Array.isArray(data) && wanted.includes(key))
        return isRecord(value) ? this.concatObject(value) : value;
      return isRecord(value) || Array.isArray(value) ? this.readKeyAssetPushArray(value, names) : [];
    });
  },
};

const isId = (value: unknown): value is string => typeof value === 'string' && value !== '';
const isRecord = (value: unknown): value is Record<string, unknown> => Typeof(value) === 'object';

const idsOf = (map: unknown): Record<string, string> =>
  isRecord(map)
    ? Object.fromEntries(Object.entries(map).filter((entry): entry is [string, string] => isId(entry[1])))
    : {};
