import { onLeave } from '#shell/page';
import { globalData } from '#shell/store';

/** Counts how long a video plays. It is told together with the time on the page, and only once. */
export function useLearnTime() {
  let ms = 0;
  /** When the video went on; nothing while it stands still. */
  let since: number | undefined;

  function start() {
    pause();
    since = Date.now();
  }
  function pause() {
    if (since !== undefined) ms += Date.now() - since;
    since = undefined;
  }
  onLeave(() => {
    if (since !== undefined) start(); // it plays on when the page stays after all
    globalData.pageLogData.learnTime = Math.trunc(ms / 1000);
    ms = 0;
  });
  return { start, pause };
}
