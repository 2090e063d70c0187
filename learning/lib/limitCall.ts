/** Runs the function at the first of several quick calls, and not again before the window has passed. */
export function limitCall<Arguments extends unknown[]>(
  run: (...args: Arguments) => unknown,
  window = 1000,
): (...args: Arguments) => void {
  let free = 0;
  return (...args) => {
    if (Date.now() < free) return;
    free = Date.now() + window;
    run(...args);
  };
}
