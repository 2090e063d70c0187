export const Pattern = {
  Decorator: {
    /** One function that calls all functions of the map in turn, each on its key. */
    invokeAll: (functions: ReadonlyMap<object, (() => unknown) | undefined>) => () => {
      for (const [owner, run] of functions) run?.call(owner);
    },
  },
};
