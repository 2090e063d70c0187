import { decode } from '#shell/page/query';

const alphabet = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';
const draw = (below: number) => Math.floor(Math.random() * below);

/**
 * A random id that begins with "u", unless told otherwise. `radix` limits the characters; length 0 gives the
 * form of a UUID.
 */
export function guid(length = 32, leadingU = true, radix = alphabet.length): string {
  const id = length
    ? Array.from({ length }, () => alphabet[draw(radix)]).join('')
    : 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) =>
        (place === 'x' ? draw(16) : 8 + draw(4)).toString(16).toUpperCase(),
      );
  return leadingU ? `u${id.slice(1)}` : id;
}

/** A value from the address of the current web page. */
export function getQueryString(key: string): string | null {
  const found = new RegExp(`[?&|]${key}=([^&;]+?)(&|#|;|$)`).exec(location.href);
  return found && decode(found[1].replaceAll('+', ' '));
}

/** The pending call of each function, shared by all that `debounce` has made of it. */
const pending = new WeakMap<object, ReturnType<typeof setTimeout>>();

/** Calls the function once its calls have paused, with the arguments of the last one. */
export function debounce<Arguments extends unknown[]>(
  run: (...args: Arguments) => unknown,
  wait = 200,
): (...args: Arguments) => void {
  return (...args) => {
    clearTimeout(pending.get(run));
    pending.set(
      run,
      setTimeout(() => run(...args), wait),
    );
  };
}

/** Writes a query without encoding: callers encode what needs it. */
export const makeQuery = (query: Record<string, unknown> = {}): `?${string}` =>
  `?${Object.entries(query)
    .map(([key, value]) => `${key}=${value ?? ''}`)
    .join('&')}`;

export function dataURLtoBlob(url: string): Blob {
  const [head, data] = url.split(',');
  const bytes = Uint8Array.from(atob(data), (character) => character.charCodeAt(0));
  return new Blob([bytes], { type: /:(.*?);/.exec(head)?.[1] });
}

export const delay = (ms = 0): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms));

/** A copy of plain records and lists, at any depth. */
export function getDeepCopy<Value>(value: Value): Value {
  return copyOf(value) as Value;
}

function copyOf(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(partOf);
  return Object.fromEntries(
    typeof value === 'object' && value ? Object.entries(value).map(([key, part]) => [key, partOf(part)]) : [],
  );
}
const partOf = (value: unknown) => (typeof value === 'object' && value ? copyOf(value) : value);

export const log = (...values: unknown[]): void => console.log(...values);
