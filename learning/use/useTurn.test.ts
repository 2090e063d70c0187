/*
 * Checks how things that want to show take turns: boxes queue up through `useTurn`, while a new
 * question made with `ask` replaces the one before it.
 */
import { createPinia, setActivePinia } from 'pinia';
import { expect, test } from 'vitest';
import { effectScope, nextTick, ref } from 'vue';
import { ask } from '../lib/ask.ts';
import { useStore } from '../store/index.ts';
import { useTurn } from './useTurn.ts';

test('boxes that open by themselves come one after the other', () => {
  const wanted = [ref(false), ref(true), ref(false)];
  const scopes = wanted.map(() => effectScope());
  // A scope for each box, so that one can be left while the others stay.
  const turns = scopes.map((scope, i) => scope.run(() => useTurn(() => wanted[i].value)));
  const open = () => turns.findIndex((turn) => turn?.value);
  expect(open()).toBe(1);
  wanted[2].value = true;
  wanted[0].value = true;
  expect(open()).toBe(1);
  wanted[1].value = false;
  // Box 2 asked before box 0, so it is next despite its higher index.
  expect(open()).toBe(2);
  scopes[2].stop(); // its screen is left
  expect(open()).toBe(0);
  scopes[0].stop();
  expect(open()).toBe(-1);
});

test('each question gets one answer', async () => {
  setActivePinia(createPinia());
  const store = useStore();
  const first = ask('Delete it?');
  const second = ask('Send it?');
  // The second question has taken the box, which answers the first with no.
  await expect(first).resolves.toBe(false);
  expect(store.confrimBox).toMatchObject({ isShow: true, haveCancel: true, content: 'Send it?' });
  store.TOGGLE_CONFIRM_BOX({ isShow: false });
  await expect(second).resolves.toBe(false);

  const notice = ask('Done', { cancel: false });
  await nextTick();
  const { fallback, haveCancel } = store.confrimBox;
  store.TOGGLE_CONFIRM_BOX({ isShow: false }); // as the box does
  fallback?.();
  // A notice without a cancel button counts as confirmed.
  await expect(notice).resolves.toBe(true);
  expect(haveCancel).toBe(false);
});
