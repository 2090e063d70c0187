import { onHide, onUnload } from '#shell/page';

/** Timers that end with the page, or as soon as it is covered. Each returns what stops it. */
export function useTimers(until: { onHide?: boolean } = {}) {
  const running = new Set<() => void>();
  let gone = false;

  function keep(end: () => void) {
    const stop = () => {
      end();
      running.delete(stop);
    };
    if (gone) end();
    else running.add(stop);
    return stop;
  }
  function after(ms: number, run: () => unknown) {
    const timer = setTimeout(() => {
      stop();
      run();
    }, ms);
    const stop = keep(() => clearTimeout(timer));
    return stop;
  }
  function every(ms: number, run: () => unknown) {
    const timer = setInterval(run, ms);
    return keep(() => clearInterval(timer));
  }

  const stopAll = () => running.forEach((stop) => stop());
  if (until.onHide) onHide(stopAll);
  onUnload(() => {
    gone = true;
    stopAll();
  });
  return { after, every };
}
