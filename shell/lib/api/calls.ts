/** Tools for a contract: a table that tells every call of a server once, for its clients and for the demo server. */

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
export type Id = string | number;

/** How a call ended. `shown`: the user has seen the message, or stands on the login page. */
export type Answer<R> =
  | { ok: true; status: number; message: string; result: R; total?: number }
  | {
      ok: false;
      message: string;
      shown: boolean;
      /** No answer that can be used: neither yes nor no. */
      lost?: true;
    };

/** What counts as success, and what it brings. */
export interface Reply<R> {
  needs: 'result' | 'true' | 'nothing' | 'body';
  /** An answer without these is none. */
  fields?: readonly string[];
  /** The server may have nothing to give. */
  optional?: true;
  /** An answer that is a text begins so. */
  begins?: string;
  /** Never set: holds the type. */
  brings?: R;
}
export const gives = <R>(...fields: (keyof R & string)[]): Reply<R> => ({ needs: 'result', fields });
export const mayGive = <R>(): Reply<R | undefined> => ({ needs: 'result', optional: true });
/** The server answers true; false is a refusal. */
export const isTrue: Reply<true> = { needs: 'true' };
export const nothing: Reply<void> = { needs: 'nothing' };
/** For outside services, which have no common form: the whole body. */
export const body = <R>(...fields: (keyof R & string)[]): Reply<R> => ({ needs: 'body', fields });
/** A body that is nothing but a web address. */
export const webAddress: Reply<string> = { needs: 'body', begins: 'http' };

/** Whether the data are what the call promises. A public network may send a page of its own in their place. */
export function isPromised(data: unknown, reply: Reply<unknown>): boolean {
  const { needs, fields = [], optional, begins } = reply;
  if (isEmpty(data)) return needs === 'nothing' || optional === true;
  if (begins !== undefined) return typeof data === 'string' && data.startsWith(begins);
  if (typeof data !== 'object' || data === null) return needs !== 'body' && !fields.length;
  return fields.every((field) => !isEmpty(Reflect.get(data, field)));
}
const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

interface Options {
  /** Another server than the main one, by the name of its address in the settings. */
  base?: Base;
  /** The server's refusal is shown in a dialog that has to be confirmed. */
  errorModal?: true;
  /** Nobody waits for the answer: a failure for which there is no text stays silent. */
  background?: true;
  /** Milliseconds, for outside services. */
  timeout?: number;
  /** An outside service that asks for the access token. */
  signed?: true;
  /** The fields travel as a form, which can hold files. */
  form?: true;
  /** What a child has achieved: the device keeps it until the server has it. */
  kept?: true;
}
export type Base =
  'XY' | 'XY2' | 'XY_HOST' | 'publicFiles' | 'posters' | 'parcels' | 'versions' | 'speech' | 'lessons';

export interface Call<Arguments extends unknown[], Fields, Result> extends Options {
  method: Method;
  /** `:name` takes the field of that name; an empty one leaves its part of the path out. */
  path: string;
  args: (...args: Arguments) => object;
  reply: Reply<Result>;
  /** Never set: holds the type of what reaches the server. */
  fields?: Fields;
}

export type AnyCall = Call<never, unknown, unknown>;
export type Calls = Record<string, AnyCall>;

/** What travels in an address arrives as text. */
type Texts<Fields> = { [K in keyof Fields]: undefined extends Fields[K] ? string | undefined : string };

/** The same for the fields that a path names. */
type Sent<Path, Fields> = {
  [K in keyof Fields]: Path extends `${string}:${K & string}${string}` ? string : Fields[K];
};

const inAddress =
  (method: Method) =>
  <Arguments extends unknown[], Fields extends object, Result>(
    path: string,
    args: (...args: Arguments) => Fields,
    reply: Reply<Result>,
    options?: Options,
  ): Call<Arguments, Texts<Fields>, Result> => ({ method, path, args, reply, ...options });

const inBody =
  (method: Method) =>
  <Path extends string, Arguments extends unknown[], Fields extends object, Result>(
    path: Path,
    args: (...args: Arguments) => Fields,
    reply: Reply<Result>,
    options?: Options,
  ): Call<Arguments, Sent<Path, Fields>, Result> => ({ method, path, args, reply, ...options });

export const get = inAddress('GET');
export const del = inAddress('DELETE');
export const post = inBody('POST');
export const put = inBody('PUT');
export const postForm: typeof post = (path, args, reply, options) =>
  post(path, args, reply, { ...options, form: true });

/** For calls that send nothing, and for those that send the caller's record as it is. */
export const none = () => ({});
export const record = <Fields extends object>(fields: Fields) => fields;

/** Puts the fields that the path names into it, and hands back the others. */
export function fillPath(path: string, fields: object): { url: string; params: Record<string, unknown> } {
  const params: Record<string, unknown> = { ...fields };
  const url = path.replace(/(\/?):([a-z]\w*)/gi, (_, slash: string, name: string) => {
    const text = encodeURIComponent(String(params[name] ?? ''));
    delete params[name];
    return text && slash + text;
  });
  return { url, params };
}

export type Functions<C> = {
  [K in keyof C]: C[K] extends Call<infer Arguments, unknown, infer Result>
    ? (...args: Arguments) => Promise<Answer<Result>>
    : never;
};

/** Makes `functionsOf` for a client: one function for each call of a table. */
export const functionsThrough =
  (send: (call: AnyCall, fields: object) => Promise<Answer<unknown>>) =>
  <C extends Calls>(calls: C): Functions<C> => {
    const functions = Object.entries(calls).map(([name, call]) => [
      name,
      (...args: never) => send(call, call.args(...args)),
    ]);
    return Object.fromEntries(functions);
  };
