import { PageBnt } from '../framework/plugins/PageBnt';
import { tell } from './awaited';
import type { Step } from './step';

export interface SwipedPages {
  count: number;
  /** Shows a page until the child swipes on; `from` is the one before it. Over when all of it was heard. */
  show(page: Step, index: number, from?: number): unknown;
  /** A page can be left only when all of it was heard. */
  whole?: boolean;
  /** Swipes don't count at this moment. */
  isHeld?(): boolean;
  /** A swipe where no further page is. */
  beyond?(): void;
}

/** Pages that the child turns by swipes. Over with the last page; they can be turned until the step ends. */
export const swipePages = (step: Step, { count, show, whole, isHeld, beyond }: SwipedPages): Promise<void> =>
  step.until(
    new Promise<void>((resolve, reject) => {
      const points = count > 1 ? step.own(new PageBnt(step.game, count, { height: 570 })) : undefined;
      const isLast = (index: number) => index === count - 1;
      let shown = 0;
      let page = step.inner();
      let canLeave = !whole;

      const open = (index: number, from?: number) => {
        page.end();
        page = step.inner();
        canLeave = !whole;
        shown = index;
        points?.setPointState(index, 1);
        tell(page, { swipe: () => canLeave && !isHeld?.() && !isLast(index) });
        const heard = (async (showing) => show(showing, index, from))(page);
        points?.bntGroup.bringToTop();
        page.until(heard).then(() => {
          canLeave = true;
          if (isLast(index)) resolve();
        }, reject);
      };
      const turn = (by: number) => {
        if (!canLeave || isHeld?.()) return;
        const next = shown + by;
        if (next < 0 || next >= count) {
          beyond?.();
          return;
        }
        points?.setPointState(shown, 2);
        open(next, shown);
      };
      points?.onMoveLeft.add(() => turn(1));
      points?.onMoveRight.add(() => turn(-1));
      open(0);
    }),
  );
