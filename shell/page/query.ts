import type { Route } from './types.ts';

/** Values for the query of a page. Absent ones are left out. */
export type QueryValues = Record<string, string | number | boolean | null | undefined>;

/** Adds a query to an address. Each value is encoded. */
export function address(to: string, values: QueryValues = {}): string {
  const texts = Object.entries(values).flatMap(([key, value]) =>
    value === null || value === undefined ? [] : [`${key}=${encodeURIComponent(value)}`],
  );
  return texts.length ? `${to}${to.includes('?') ? '&' : '?'}${texts.join('&')}` : to;
}

/** The texts of a query as they were written: nothing is decoded. */
export function parseQuery(text: string): Record<string, string> {
  const pairs = text.split('&').filter(Boolean);
  return Object.fromEntries(
    pairs.map((pair) => {
      const cut = pair.indexOf('=');
      return cut < 0 ? [pair, ''] : [pair.slice(0, cut), pair.slice(cut + 1)];
    }),
  );
}

/** Takes an address apart at its first "?". */
export function routeOf(fullPath: string): Route {
  const cut = fullPath.indexOf('?');
  return cut < 0
    ? { path: fullPath, fullPath, query: {} }
    : { path: fullPath.slice(0, cut), fullPath, query: parseQuery(fullPath.slice(cut + 1)) };
}

/** A text that can't be decoded is taken as it is. */
export function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Reads the query of a page. Values are decoded once; one that can't be decoded is taken as it came. */
export class PageQuery {
  private readonly texts: Map<string, string>;

  constructor(texts: Readonly<Record<string, string>>) {
    this.texts = new Map(Object.entries(texts));
  }

  text(key: string, missing = ''): string {
    const text = this.texts.get(key);
    return text === undefined ? missing : decode(text);
  }

  /** What can't be read as a number counts as missing. */
  number(key: string): number | undefined;
  number(key: string, missing: number): number;
  number(key: string, missing?: number): number | undefined {
    const text = this.text(key).trim();
    const number = Number(text);
    return text && Number.isFinite(number) ? number : missing;
  }

  /** The JSON value, when it can be read and passes the check. */
  json<T>(key: string, check: (value: unknown) => value is T): T | undefined {
    try {
      const value: unknown = JSON.parse(this.text(key));
      return check(value) ? value : undefined;
    } catch {
      return undefined;
    }
  }

  /** Whether there is a value; "undefined" and "null" are none. */
  has(key: string): boolean {
    return !['', 'undefined', 'null'].includes(this.text(key));
  }
}
