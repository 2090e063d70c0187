import type { InjectionKey } from 'vue';

/** The frame's function that builds the screen anew. */
export const reloadKey: InjectionKey<() => unknown> = Symbol('reload');
