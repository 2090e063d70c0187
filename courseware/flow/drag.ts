import type { DisplayObject, Sprite } from '#stage';
import type { Step } from './step';

export interface Drag<S, T> {
  items: S[];
  targets: T[];
  /** When an item lies on a target: its middle inside it (usual), any overlap, or a rule of one's own. */
  hits?: 'centre' | 'bounds' | ((item: S, target: T) => boolean);
  /** Judged when it is let go (usual), or as soon as it gets there. */
  when?: 'release' | 'move';
  /** Held by its middle (usual), or where it was taken. */
  hold?: 'centre' | 'grasped';
  /** Milliseconds of the way back (300); 0: at once. */
  home?: number;
  /** Its sound and look while it is held. */
  taken?(item: S, drag: Step): unknown;
  /** Lights the target under the item; called without one at the end. */
  over?(target?: T): void;
}

export interface Drop<S, T> {
  item: S;
  target: T;
  /** Where the item lay before: a wrong one goes back there. */
  from: { x: number; y: number };
}

/** Things are dragged until one lands on a target; the others glide home. */
export function dropped<S extends DisplayObject, T extends Sprite>(
  asking: Step,
  d: Drag<S, T>,
): Promise<Drop<S, T>> {
  const { items, targets, hits = 'centre', when = 'release', hold = 'centre', home = 300, taken, over } = d;
  const { game } = asking;
  const isOn = (item: S, target: T) => {
    if (typeof hits === 'function') return hits(item, target);
    if (hits === 'bounds') return game.checkOverlap(item, target);
    const { x, y, width, height } = item.getBounds();
    return game.util.inPictureArea({ x: x + width / 2, y: y + height / 2 }, target);
  };

  return asking.run(
    (dragging) =>
      new Promise<Drop<S, T>>((resolve) => {
        const open = (isOpen: boolean, except?: S) => {
          for (const item of items) if (item !== except) item.inputEnabled = isOpen;
        };
        for (const item of items) {
          const from = { x: item.x, y: item.y };
          let held: Step | undefined;
          const targetUnder = () => targets.find((target) => isOn(item, target));

          const start = () => {
            open(false, item); // only the held one moves
            held = dragging.inner();
            taken?.(item, held);
          };
          const update = () => {
            const target = targetUnder();
            over?.(target);
            if (target && when === 'move') land(target);
          };
          const land = (target: T) => {
            over?.();
            held?.end();
            resolve({ item, target, from });
          };
          const stop = async () => {
            if (!held || held.over) return;
            const target = targetUnder();
            if (target) {
              land(target);
              return;
            }
            over?.();
            held.end();
            item.inputEnabled = false;
            if (home) await dragging.move(item, from, home);
            else item.position.set(from.x, from.y);
            open(true);
          };

          item.inputEnabled = true;
          item.drag = { byCentre: hold === 'centre', toTop: true };
          item.events.onDragStart.add(start);
          item.events.onDragUpdate.add(update);
          item.events.onDragStop.add(stop);
          dragging.atEnd(() => {
            item.inputEnabled = false;
            item.drag = null;
            item.events.onDragStart.remove(start);
            item.events.onDragUpdate.remove(update);
            item.events.onDragStop.remove(stop);
          });
        }
      }),
  );
}
