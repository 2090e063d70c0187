import type { DisplayObject, Sprite } from '#stage';
import { dropped } from './drag';
import type { Step } from './step';

export interface Slots<P> {
  pieces: P[];
  /** Where a piece comes to stand. */
  slots: readonly { x: number; y: number }[];
  /** The piece has a slot of its own and can't be taken back. */
  own?(piece: P): number | undefined;
  /** After each tap; `isFull` once no slot is free. */
  changed?(isFull: boolean): unknown;
}

/**
 * Pieces go into slots by taps, each into the first free one; another tap takes a piece back. Gives what lies in
 * the slots, which changes until the step ends.
 */
export function tapped<P extends DisplayObject>(asking: Step, s: Slots<P>, placed: (P | undefined)[] = []) {
  const { pieces, slots, own, changed } = s;
  const homes = new Map(pieces.map((piece) => [piece, { x: piece.x, y: piece.y }]));
  placed.length = slots.length;
  asking.whenPressed(pieces, (piece) => {
    const taken = placed.indexOf(piece);
    const mine = own?.(piece);
    const free = mine ?? slots.findIndex((_, i) => !placed[i]);
    if (taken >= 0) {
      if (mine !== undefined) return;
      placed[taken] = undefined;
      const home = homes.get(piece)!;
      piece.position.set(home.x, home.y);
    } else {
      if (!slots[free]) return;
      placed[free] = piece;
      piece.position.set(slots[free].x, slots[free].y);
    }
    changed?.(slots.every((_, i) => placed[i]));
  });
  return placed;
}

/** Pieces are dragged into slots, each judged at its drop (`fits`): wrong ones go home. Over when all are full. */
export async function dragged<P extends Sprite, T extends Sprite>(
  step: Step,
  pieces: readonly P[],
  slots: readonly T[],
  fits: (piece: P, slot: T) => boolean,
  home = 300,
): Promise<void> {
  const left = new Set(pieces);
  const free = new Set(slots);
  while (free.size) {
    const { item, target, from } = await dropped(step, { items: [...left], targets: [...free], home });
    if (fits(item, target)) {
      left.delete(item);
      free.delete(target);
      item.position.set(target.x, target.y);
    } else {
      await step.move(item, from, home);
    }
  }
}
