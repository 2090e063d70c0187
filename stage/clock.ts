/** Where all waiting of a game comes from. A test replaces it by one that it moves by hand. */
export interface Clock {
  /** Milliseconds since some moment. */
  now(): number;
  /** Calls `run` before the next picture is shown. */
  frame(run: () => void): number;
  cancelFrame(id: number): void;
  timeout(run: () => void, ms: number): number;
  clearTimeout(id: number): void;
}

export const pageClock: Clock = {
  now: () => performance.now(),
  frame: (run) => requestAnimationFrame(run),
  cancelFrame: (id) => cancelAnimationFrame(id),
  timeout: (run, ms) => window.setTimeout(run, ms),
  clearTimeout: (id) => window.clearTimeout(id),
};
