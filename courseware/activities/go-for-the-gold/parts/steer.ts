import type { Pointer } from '#stage';
import type { Step } from '#flow';
import { BODY } from './Floor';
import type { Walker } from './Walker';

export interface Direction {
  /** 1, 0, or -1 for the other way. */
  right: number;
  down: number;
}

const ARROWS: Record<string, Direction> = {
  ArrowRight: { right: 1, down: 0 },
  ArrowLeft: { right: -1, down: 0 },
  ArrowDown: { right: 0, down: 1 },
  ArrowUp: { right: 0, down: -1 },
};
/** A finger that pulls straight is never quite straight. */
const SLACK = 14;

/** By the arrow keys, or by a finger that is put on one of the walkers and pulls. */
export function steer(step: Step, walker: Walker, walkers: readonly Walker[]): () => Direction {
  const { input } = step.game;
  const held = new Set<string>();
  let pulled: Direction | undefined;

  const listen = <T>(signal: { add(act: T): unknown; remove(act: T): unknown }, act: T) => {
    signal.add(act);
    step.atEnd(() => signal.remove(act));
  };
  listen(input.keys.onDown, ({ key }: { key: string }) => {
    if (!(key in ARROWS)) return;
    held.delete(key); // the last one counts
    held.add(key);
  });
  listen(input.keys.onUp, ({ key }: { key: string }) => void held.delete(key));
  step.whenPressed(
    walkers.map(({ handle }) => handle),
    () => (pulled = { right: 0, down: 0 }),
  );
  listen(input.onMove, ({ x, y }: Pointer) => {
    if (!pulled) return;
    const { place } = walker;
    const towards = (way: number) => (Math.abs(way) < SLACK ? 0 : Math.sign(way));
    pulled = {
      right: towards(x - place.x - BODY.width / 2),
      down: towards(y - place.y - BODY.height / 2),
    };
  });
  listen(input.onUp, () => (pulled = undefined));

  return () => {
    if (pulled) return pulled;
    const ways = [...held].map((key) => ARROWS[key]);
    return {
      right: ways.findLast(({ right }) => right)?.right ?? 0,
      down: ways.findLast(({ down }) => down)?.down ?? 0,
    };
  };
}
