import type { RouteLocationRaw } from 'vue-router';
import { router } from '../router.ts';

/** Leaves the screen for the one before it. The phone's back key must not lead into this screen again. */
export const leaveTo = (to: RouteLocationRaw): unknown =>
  history.state?.back === router.resolve(to).fullPath ? router.back() : router.replace(to);
