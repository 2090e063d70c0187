import type { DisplayObject, Point } from '#stage';
import { tell } from './awaited';
import { inRectArea } from '../framework/util/geometry';
import { partsOf, type Pressable, type Step } from './step';

export interface Drag<S, T> {
  /** Of several objects that count as one, the others follow the one that is held. */
  items: readonly S[];
  targets: readonly T[];
  /** When an item lies on a target: its middle inside it (usual), any overlap, or a rule of one's own. */
  hits?: 'centre' | 'bounds' | ((item: S, target: T) => boolean);
  /** Judged when it is let go (usual), or as soon as it gets there. */
  when?: 'release' | 'move';
  /** Held by its middle (usual), or where it was taken. */
  hold?: 'centre' | 'grasped';
  /** It moves to the left and right alone. */
  sideways?: boolean;
  /** It moves up and down alone. */
  upright?: boolean;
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
  /** Where the item lay before; of several objects the first one. */
  from: Point;
  /** Brings the item back there. */
  back(step: Step, ms?: number, ease?: (k: number) => number): Promise<unknown>;
}

/** Things are dragged until one lands on a target; the others glide home. */
export function dropped<S extends Pressable, T extends Pressable>(
  asking: Step,
  d: Drag<S, T>,
): Promise<Drop<S, T>> {
  const {
    items,
    targets,
    hits = 'centre',
    when = 'release',
    hold = 'centre',
    sideways,
    upright,
    home = 300,
  } = d;
  const { game } = asking;
  const isOn = (item: S, target: T) => {
    if (typeof hits === 'function') return hits(item, target);
    const [parts, places] = [partsOf(item), partsOf(target)];
    if (hits === 'bounds')
      return parts.some((part) => places.some((place) => game.checkOverlap(part, place)));
    const middle = middleOf(parts);
    return places.some((place) => isInside(middle, place));
  };

  return asking.run(
    (dragging) =>
      new Promise<Drop<S, T>>((resolve) => {
        tell(dragging, { items, targets });
        const all = items.flatMap((item) => partsOf(item));
        const open = (isOpen: boolean, except?: DisplayObject) => {
          for (const part of all) if (part !== except) part.inputEnabled = isOpen;
        };
        for (const item of items) {
          const parts = partsOf(item);
          const places = parts.map(({ x, y }) => ({ x, y }));
          const back: Drop<S, T>['back'] = (step, ms = home, ease) =>
            Promise.all(
              parts.map((part, i) =>
                ms ? step.move(part, places[i], ms, ease) : part.position.set(places[i].x, places[i].y),
              ),
            );
          let held: Step | undefined;
          const targetUnder = () => targets.find((target) => isOn(item, target));
          const follow = (leader: DisplayObject) => {
            const { x, y } = places[parts.indexOf(leader)];
            for (const [i, part] of parts.entries())
              part.position.set(places[i].x + leader.x - x, places[i].y + leader.y - y);
          };

          const start = (part: DisplayObject) => {
            open(false, part); // only the held one moves
            follow(part);
            held = dragging.inner();
            d.taken?.(item, held);
          };
          const update = (part: DisplayObject) => {
            follow(part);
            const target = targetUnder();
            d.over?.(target);
            if (target && when === 'move') land(target);
          };
          const land = (target: T) => {
            d.over?.();
            held?.end();
            resolve({ item, target, from: places[0], back });
          };
          const stop = async () => {
            if (!held || held.over) return;
            const target = targetUnder();
            if (target) {
              land(target);
              return;
            }
            d.over?.();
            held.end();
            open(false);
            await back(dragging);
            open(true);
          };

          for (const part of parts) {
            part.inputEnabled = true;
            part.drag = {
              byCentre: hold === 'centre',
              toTop: true,
              vertical: !sideways,
              horizontal: !upright,
            };
            part.events.onDragStart.add(start);
            part.events.onDragUpdate.add(update);
            part.events.onDragStop.add(stop);
            dragging.atEnd(() => {
              part.inputEnabled = false;
              part.drag = null;
              part.events.onDragStart.remove(start);
              part.events.onDragUpdate.remove(update);
              part.events.onDragStop.remove(stop);
            });
          }
        }
      }),
  );
}

/** The middle of all of them, on the stage. */
function middleOf(parts: readonly DisplayObject[]): Point {
  const areas = parts.map((part) => part.getBounds());
  const left = Math.min(...areas.map(({ x }) => x));
  const top = Math.min(...areas.map(({ y }) => y));
  const right = Math.max(...areas.map(({ x, width }) => x + width));
  const bottom = Math.max(...areas.map(({ y, height }) => y + height));
  return { x: (left + right) / 2, y: (top + bottom) / 2 };
}

function isInside(point: Point, thing: DisplayObject): boolean {
  const area = thing.getBounds();
  return inRectArea(point, area, area.width, area.height);
}
