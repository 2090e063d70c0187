import type { Callback } from './event-callback-module';
import { EventListener } from './event-listener';
import { EventMap } from './event-map';

class Registry {
  readonly listener = new EventMap<unknown, EventListener>();

  addListener(source: unknown, type: unknown, callback: Callback, context?: unknown, ...params: unknown[]) {
    const events = this.listener.get(source) ?? new EventListener(source);
    this.listener.set(source, events);
    events.addEvent(type, callback, context, ...params);
  }

  /** Removes one callback on one context; each argument left out widens it: every context, type's callback, type. */
  removeListener(source: unknown, type?: unknown, callback?: Callback, context?: unknown) {
    if (type) this.listener.get(source)?.removeEvent(type, callback, context);
    else this.listener.delete(source);
  }

  dispatchEvent(source: unknown, type: unknown) {
    this.listener.get(source)?.doEvent(type);
  }

  removeAllListener() {
    this.listener.clear();
  }
}

const ofPage = new Registry();

/**
 * Lets the pieces of an activity hear of each other: an event is told by its source and its type. The
 * class itself serves the whole page; an object of it keeps listeners of its own, and making one empties
 * those of the page.
 */
export class EventDispatcher extends Registry {
  static readonly listener = ofPage.listener;
  static readonly addListener = ofPage.addListener.bind(ofPage);
  static readonly removeListener = ofPage.removeListener.bind(ofPage);
  static readonly dispatchEvent = ofPage.dispatchEvent.bind(ofPage);
  static readonly removeAllListener = ofPage.removeAllListener.bind(ofPage);

  constructor() {
    super();
    ofPage.removeAllListener();
  }
}
