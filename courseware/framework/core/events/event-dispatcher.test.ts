/*
 * Checks who is called on a dispatch, in what order and on which `this`. `bus` supplies a
 * dispatcher and a callback that writes its context, its word and its source to `told`. The last
 * test uses the static side of the class instead.
 */
import { expect, test } from 'vitest';
import type { EventCallbackRecord } from './event-callback-module';
import { EventDispatcher } from './event-dispatcher';
import { ModuleEnum } from './module-enum';
import { StatusEnum } from './status-enum';

const { PAGE, TOOLBAR } = ModuleEnum;
const { BTN_CLICK, GAME_OVER } = StatusEnum;

/** A dispatcher and what its callbacks have told. */
function bus() {
  const events = new EventDispatcher();
  const told: string[] = [];
  // The word comes from the registration; the record is appended after it.
  function tell(this: { name: string } | undefined, word: string, { listener }: EventCallbackRecord) {
    told.push(`${this?.name ?? '-'} ${word} ${String(listener)}`);
  }
  return { events, told, tell };
}

test('each callback runs once on each context, in the order of its first registration', () => {
  const { events, told, tell } = bus();
  const cat = { name: 'cat' };
  events.addListener(PAGE, BTN_CLICK, tell, cat, 'first');
  events.addListener(PAGE, BTN_CLICK, tell, undefined, 'plain');
  // Replaces the record of `cat` but keeps its place in the map, so 'again' comes before 'plain'
  // and 'first' is never told.
  events.addListener(PAGE, BTN_CLICK, tell, cat, 'again');
  events.addListener(TOOLBAR, BTN_CLICK, tell, cat, 'other');
  events.dispatchEvent(PAGE, BTN_CLICK);
  events.dispatchEvent(PAGE, GAME_OVER);
  expect(told).toEqual(['cat again Symbol(page)', '- plain Symbol(page)']);
});

test('what a callback removes before its turn is not called any more', () => {
  const { events, told, tell } = bus();
  const [cat, dog, cow] = [{ name: 'cat' }, { name: 'dog' }, { name: 'cow' }];
  const remove = () => {
    told.push('removes');
    // Without a context this clears every context of `remove`, so its turn on `dog` does not come
    // and 'removes' is told once.
    events.removeListener(PAGE, BTN_CLICK, remove);
    events.removeListener(PAGE, BTN_CLICK, tell, dog);
    // A Map visits entries that are added before its walk ends, so `cow` is called in this same
    // dispatch.
    events.addListener(PAGE, BTN_CLICK, tell, cow, 'late');
  };
  events.addListener(PAGE, BTN_CLICK, remove, cat);
  events.addListener(PAGE, BTN_CLICK, remove, dog);
  events.addListener(PAGE, BTN_CLICK, tell, cat, 'stays');
  events.addListener(PAGE, BTN_CLICK, tell, dog, 'goes');
  events.dispatchEvent(PAGE, BTN_CLICK);
  expect(told).toEqual(['removes', 'cat stays Symbol(page)', 'cow late Symbol(page)']);
});

test('the listeners of the page go when a dispatcher is made', () => {
  let heard = 0;
  EventDispatcher.addListener(PAGE, BTN_CLICK, () => heard++);
  EventDispatcher.dispatchEvent(PAGE, BTN_CLICK);
  expect(heard).toBe(1);
  // Making the instance is what empties the static listeners; the dispatch after it leaves `heard`
  // at 1.
  expect(new EventDispatcher().listener.size).toBe(0);
  EventDispatcher.dispatchEvent(PAGE, BTN_CLICK);
  expect(heard).toBe(1);
});
