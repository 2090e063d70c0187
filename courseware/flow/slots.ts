import type { DisplayObject, Point, Sprite } from '#stage';
import { tell } from './awaited';
import { dropped } from './drag';
import type { Step } from './step';

/** Where each piece lay before it came into a slot. */
const homes = new WeakMap<DisplayObject, Point>();

/** Notes where the pieces lie that are in no slot yet. */
function noteHomes<P extends DisplayObject>(pieces: readonly P[], placed: readonly (P | undefined)[]): void {
  for (const piece of pieces)
    if (!placed.includes(piece) || !homes.has(piece)) homes.set(piece, { x: piece.x, y: piece.y });
}

const homeOf = (piece: DisplayObject): Point => homes.get(piece) ?? piece.position;

const isFull = (placed: readonly unknown[]): boolean => [...placed].every(Boolean);

export interface Slots<P> {
  pieces: readonly P[];
  /** Where a piece comes to stand. */
  slots: readonly Point[];
  /** The piece has a slot of its own and can't be taken back. */
  own?(piece: P): number | undefined;
  /** After each tap; `isFull` once no slot is free. */
  changed?(isFull: boolean): unknown;
}

/**
 * Pieces go into slots by taps, each into the first free one; another tap takes a piece back to where it lay first.
 * Gives what lies in the slots, which changes until the step ends.
 */
export function tapped<P extends DisplayObject>(asking: Step, s: Slots<P>, placed: (P | undefined)[] = []) {
  const { pieces, slots, own, changed } = s;
  noteHomes(pieces, placed);
  placed.length = slots.length;
  tell(asking, { items: pieces, placed });
  asking.whenPressed(pieces, (piece) => {
    const taken = placed.indexOf(piece);
    const mine = own?.(piece);
    const free = mine ?? slots.findIndex((_, i) => !placed[i]);
    if (taken >= 0) {
      if (mine !== undefined) return;
      placed[taken] = undefined;
      const home = homeOf(piece);
      piece.position.set(home.x, home.y);
    } else {
      if (!slots[free]) return;
      placed[free] = piece;
      piece.position.set(slots[free].x, slots[free].y);
    }
    changed?.(isFull(placed));
  });
  return placed;
}

export interface Movable<P> {
  pieces: readonly P[];
  /** Read at each drop: they may move. */
  slots: readonly Point[];
  /** The slot on which a piece was let go. */
  under(piece: P): number | undefined;
  /** A tap also brings a piece into the first free slot. */
  taps?: boolean;
  /** A piece drives out the one that lies in its slot; else it goes home itself. */
  displaces?: boolean;
  /** Milliseconds of the way home (300). */
  home?: number;
  /** Its sound and look once it is taken. */
  taken?(piece: P): unknown;
  /** After each change; `isFull` once no slot is free. */
  changed?(isFull: boolean): unknown;
}

/** Below this many pixels a press is a tap, not a move. */
const STILL = 10;

/**
 * Pieces are dragged into slots, out of them and home; a tap sends one home. Gives what lies in the slots, which
 * changes until the step ends.
 */
export function moved<P extends DisplayObject>(
  asking: Step,
  m: Movable<P>,
  placed: (P | undefined)[] = [],
): (P | undefined)[] {
  const { pieces, slots, under, taps, displaces, home = 300, taken, changed } = m;
  noteHomes(pieces, placed);
  placed.length = slots.length;
  tell(asking, { items: pieces, targets: slots, placed });
  const ways = new Map<P, Step>();
  const goHome = (piece: P) => {
    const way = asking.inner();
    ways.set(piece, way);
    const { x, y } = homeOf(piece);
    void way.move(piece, { x, y }, home).then(() => way.end());
  };

  for (const piece of pieces) {
    let before = -1;
    let from: Point = piece.position;
    const start = () => {
      ways.get(piece)?.end();
      before = placed.indexOf(piece);
      from = { x: piece.x, y: piece.y };
      taken?.(piece);
    };
    const stop = () => {
      const isTap = Math.hypot(piece.x - from.x, piece.y - from.y) < STILL;
      const isFree = (slot: number) => slot === before || !placed[slot];
      let slot = isTap ? -1 : (under(piece) ?? -1);
      if (isTap && before < 0 && taps) slot = slots.findIndex((_, i) => !placed[i]);
      if (slot >= 0 && !isFree(slot) && !displaces) slot = -1;
      if (before >= 0) placed[before] = undefined;
      const driven = slot >= 0 ? placed[slot] : undefined;
      if (driven && driven !== piece) goHome(driven);
      if (slot < 0) {
        goHome(piece);
      } else {
        placed[slot] = piece;
        piece.position.set(slots[slot].x, slots[slot].y);
      }
      if (slot !== before) changed?.(isFull(placed));
    };
    piece.inputEnabled = true;
    piece.drag = { toTop: true };
    piece.events.onDragStart.add(start);
    piece.events.onDragStop.add(stop);
    asking.atEnd(() => {
      piece.inputEnabled = false;
      piece.drag = null;
      piece.events.onDragStart.remove(start);
      piece.events.onDragStop.remove(stop);
    });
  }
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
    const { item, target, back } = await dropped(step, { items: [...left], targets: [...free], home });
    if (fits(item, target)) {
      left.delete(item);
      free.delete(target);
      item.position.set(target.x, target.y);
    } else {
      await back(step);
    }
  }
}
