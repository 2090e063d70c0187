import { computed, type ComputedRef, onScopeDispose, shallowReactive, watch } from 'vue';

/** Boxes that want to show, in the order in which they came. */
const queue = shallowReactive<symbol[]>([]);

/**
 * For boxes that open by themselves: they come one after the other. True while the box is wanted and nothing
 * else that asked before it is open.
 *
 *     const isWelcomeOpen = useTurn(() => isPetNew.value);
 */
export function useTurn(wanted: () => boolean): ComputedRef<boolean> {
  const box = Symbol('box');
  const leave = () => {
    const place = queue.indexOf(box);
    if (place >= 0) queue.splice(place, 1);
  };
  watch(
    wanted,
    (isWanted) => {
      leave();
      if (isWanted) queue.push(box);
    },
    { immediate: true, flush: 'sync' },
  );
  onScopeDispose(leave);
  return computed(() => queue[0] === box);
}
