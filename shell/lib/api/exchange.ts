import { address } from '#shell/page/query';
import { hearServerTime } from '../serverTime.ts';
import type { Method } from './calls.ts';

export interface HttpRequest {
  method: Method;
  /** An address below `baseURL`, or a full one. */
  url: string;
  baseURL?: string;
  /** Travels in the address (GET, DELETE) or in the body: as JSON, unless it is a form. */
  params?: object;
  headers?: Record<string, string>;
  /** Milliseconds. */
  timeout: number;
}

export interface HttpAnswer<Data = unknown> {
  /** 200 to 299, or 304. */
  status: number;
  /** The body, read as JSON where it can be. */
  data: Data;
}

/** What the main servers answer. */
export interface Body<Result = unknown> {
  code?: number;
  message?: string;
  result?: Result;
  total?: number;
  /** The second API writes its own so. */
  Code?: number;
  Result?: Result;
}

/** Anything but a record counts as an empty body. */
export const bodyOf = <Result>(data: unknown): Body<Result> =>
  typeof data === 'object' && data !== null ? data : {};

/** No answer, or one whose status tells of a failure. */
export class HttpFailure extends Error {
  constructor(
    /** 0: no connection, 1: no answer in time. */
    readonly status: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message);
  }
}

/** Puts an address below its base, with one slash between them. */
export const fullAddress = (url: string, base = ''): string =>
  url.startsWith('http') || !base ? url : `${base.replace(/\/$/, '')}/${url.replace(/^\//, '')}`;

async function answerTo<Data>(request: HttpRequest, signal: AbortSignal): Promise<HttpAnswer<Data>> {
  const { method, baseURL, params, headers } = request;
  const url = fullAddress(request.url, baseURL);
  const response =
    method === 'GET' || method === 'DELETE'
      ? await fetch(address(url, { ...params }), { method, headers, signal })
      : params instanceof FormData
        ? await fetch(url, { method, headers, signal, body: params })
        : await fetch(url, {
            method,
            headers: { ...headers, 'Content-Type': 'application/json' },
            signal,
            body: JSON.stringify(params),
          });
  hearServerTime(response.headers.get('date'));
  return { status: response.status, data: readable(await response.text()) };
}

function readable(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Sends a request and resolves with whatever comes of it. */
export async function exchange<Data = unknown>(
  request: HttpRequest,
): Promise<HttpAnswer<Data> | HttpFailure> {
  const stop = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<HttpFailure>((resolve) => {
    timer = setTimeout(() => {
      resolve(new HttpFailure(1, 'No answer in time'));
      stop.abort();
    }, request.timeout);
  });
  try {
    const answer = await Promise.race([answerTo<Data>(request, stop.signal), late]);
    if (answer instanceof HttpFailure) return answer;
    const { status, data } = answer;
    return (status >= 200 && status < 300) || status === 304
      ? answer
      : new HttpFailure(status, `Status ${status}`, data);
  } catch {
    return new HttpFailure(0, 'No connection');
  } finally {
    clearTimeout(timer);
  }
}
