interface Shared {
  secrets: Map<string, string>;
  /** Handlers of the phone's back key, the shell's first. */
  back: Set<() => void>;
}

declare global {
  interface Window {
    deviceShared?: Shared;
  }
}

/** The outermost window of this app: the shell's, also for a page in a web view. */
export function home(): Window {
  let found: Window = window;
  try {
    while (found.parent !== found && found.parent.document) found = found.parent;
  } catch {
    // The next window belongs to somebody else.
  }
  return found;
}

/** What lives as long as the app, whatever page its web views load. */
export const shared = (): Shared => (home().deviceShared ??= { secrets: new Map(), back: new Set() });
