import { computed, type MaybeRefOrGetter, reactive, ref, toValue, watch } from 'vue';
import { useTimers } from './useTimers.ts';

interface Countdown {
  /** The moment that it counts to, in ms of the clock. Without one it stands still. */
  end: MaybeRefOrGetter<number | undefined>;
  /** A moment before `end` that is counted to first. */
  start?: MaybeRefOrGetter<number | undefined>;
  now?: () => number;
  onStart?: () => unknown;
  onEnd?: () => unknown;
}

/**
 * Counts down in whole seconds to a moment of the clock, so it is right again after the phone has slept.
 * A new `end` starts it again; one in the past ends at once.
 */
export function useCountdown({ end, start, now = () => Date.now(), onStart, onEnd }: Countdown) {
  const { after } = useTimers();
  const total = ref(0);
  const running = ref(false);
  let stop = () => {};

  function count(to: number, done: () => unknown) {
    const left = to - now();
    total.value = Math.max(0, Math.ceil(left / 1000));
    running.value = left > 0;
    if (left > 0) stop = after(left % 1000 || 1000, () => count(to, done));
    else done();
  }
  function countToEnd(to: number) {
    onStart?.();
    count(to, () => onEnd?.());
  }

  watch(
    () => [toValue(start), toValue(end)] as const,
    ([first, last]) => {
      stop();
      if (last === undefined) {
        total.value = 0;
        running.value = false;
      } else if (first !== undefined && first > now()) count(first, () => countToEnd(last));
      else countToEnd(last);
    },
    { immediate: true },
  );

  return reactive({
    /** All seconds that are left. */
    total,
    running,
    days: computed(() => Math.floor(total.value / 86400)),
    hours: computed(() => Math.floor(total.value / 3600) % 24),
    minutes: computed(() => Math.floor(total.value / 60) % 60),
    seconds: computed(() => total.value % 60),
  });
}
