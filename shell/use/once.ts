import { ref } from 'vue';

export interface Once<Arguments extends unknown[], Result> {
  (...args: Arguments): Promise<Result | undefined>;
  /** True while it runs; for the `loading` of a button. */
  readonly busy: boolean;
}

/** Ignores calls while the first one runs, so that two quick taps send one request. */
export function once<Arguments extends unknown[], Result>(
  action: (...args: Arguments) => Result | Promise<Result>,
): Once<Arguments, Result> {
  const busy = ref(false);
  const run = async (...args: Arguments) => {
    if (busy.value) return;
    busy.value = true;
    try {
      return await action(...args);
    } finally {
      busy.value = false;
    }
  };
  return Object.defineProperty(run, 'busy', { get: () => busy.value }) as Once<Arguments, Result>;
}
