import { page } from '#stage';
import { xyEnv } from './xyEnv';

const LONGEST = 15_000;

/** Root of the server API that the starting page has named. */
export const apiRoot = () => `${window.applicationInfo?.baseUrl ?? xyEnv.__PRO__.host}/api`;

/** The engine's way to the server API. */
export const request = {
  /** Gives the answer's body, nothing when it is empty. Rejects when no good answer comes in time. */
  async get<T>(path: string): Promise<T | undefined> {
    const headers = new Headers({ baseURL: apiRoot() });
    if (window.xyToken) headers.set('Authorization', `Bearer ${window.xyToken}`);

    const timeOut = new AbortController();
    const timer = page.clock.timeout(() => timeOut.abort(new Error('Time-out')), LONGEST);
    try {
      const answer = await fetch(apiRoot() + path, { headers, signal: timeOut.signal });
      if (!answer.ok) throw new Error(`Status ${answer.status}`);
      const body = await answer.text();
      return body ? JSON.parse(body) : undefined;
    } finally {
      page.clock.clearTimeout(timer);
    }
  },
};
