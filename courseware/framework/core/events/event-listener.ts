import { type Callback, EventCallbackModule } from './event-callback-module';
import { EventMap } from './event-map';

/** All that is registered for one source: type → callbacks. */
export class EventListener extends EventMap<unknown, EventCallbackModule> {
  constructor(readonly name: unknown) {
    super();
  }

  addEvent(type: unknown, callback: Callback, context?: unknown, ...params: unknown[]) {
    const callbacks = this.get(type) ?? new EventCallbackModule(type);
    this.set(type, callbacks);
    callbacks.addCallback(this.name, callback, context, ...params);
  }

  /** Without a callback: all of the type. */
  removeEvent(type: unknown, callback?: Callback, context?: unknown) {
    if (callback) this.get(type)?.removeCallback(callback, context);
    else this.delete(type);
  }

  doEvent(type: unknown) {
    this.get(type)?.doCallback();
  }
}
