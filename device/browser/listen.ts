import type { Off } from '../types.ts';

export function listen(target: EventTarget | undefined, event: string, run: () => void): Off {
  target?.addEventListener(event, run);
  return () => target?.removeEventListener(event, run);
}

/** Adds a handler to those of which only the last one is called. */
export function stack(handlers: Set<() => void>, run: () => void): Off {
  const handler = () => run();
  handlers.add(handler);
  return () => handlers.delete(handler);
}
