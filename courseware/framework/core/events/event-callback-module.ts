import { EventMap } from './event-map';

export type Callback = (...args: never[]) => unknown;

/** What a callback gets as its last argument. */
export interface EventCallbackRecord {
  /** The source that it was registered for. */
  listener: unknown;
  /** What was given at the registration; the callback gets these first. */
  param: unknown[];
  type: unknown;
}

/** All callbacks of one type of event: callback → context → record. */
export class EventCallbackModule extends EventMap<Callback, Map<unknown, EventCallbackRecord>> {
  constructor(readonly name: unknown) {
    super();
  }

  addCallback(listener: unknown, callback: Callback, context?: unknown, ...param: unknown[]) {
    const contexts = this.get(callback) ?? new Map<unknown, EventCallbackRecord>();
    contexts.set(context || undefined, { listener, param, type: this.name });
    this.set(callback, contexts);
  }

  /** Without a context: for every context. */
  removeCallback(callback: Callback, context?: unknown) {
    if (context) this.get(callback)?.delete(context);
    else this.get(callback)?.clear(); // a dispatch that is walking over it stops as well
  }

  doCallback() {
    for (const [callback, contexts] of this)
      for (const [context, record] of contexts)
        if (typeof callback === 'function') Reflect.apply(callback, context, [...record.param, record]);
  }
}
