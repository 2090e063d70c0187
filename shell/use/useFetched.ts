import { reactive } from 'vue';
import type { Answer } from '#shell/lib/api/calls';
import { useLatest } from './useLatest.ts';

/** One object: taken apart, it no longer changes. */
export interface Fetched<Value> {
  /** Nothing until it has come. It stays until another answer is there. */
  value?: Value;
  /** The last answer was a failure. */
  failed: boolean;
  /** Gives what has come, or nothing when it failed, was overtaken by a newer call, or the page has gone. */
  fetch(): Promise<Value | undefined>;
}

/** What a page asks the server for. `Loaded` shows it, or why it isn't there. */
export function useFetched<Value extends object>(load: () => Promise<Answer<Value>>): Fetched<Value> {
  const latest = useLatest();
  const fetched: Fetched<Value> = reactive({
    value: undefined,
    failed: false,
    async fetch() {
      const current = latest();
      fetched.failed = false;
      const answer = await load();
      if (!current()) return undefined;
      fetched.failed = !answer.ok;
      if (!answer.ok) return undefined;
      fetched.value = answer.result;
      return answer.result;
    },
  }) as Fetched<Value>;
  return fetched;
}
