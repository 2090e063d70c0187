import type { DisplayObject } from '#stage';
import type { Step } from './step';

/** Door halves or sheets that have two places each. */
export interface Sliding {
  part: DisplayObject;
  open: { x?: number; y?: number };
  closed: { x?: number; y?: number };
}

/** Moves all of them to their open or their closed place. */
export const slide = (step: Step, parts: Sliding[], isOpen: boolean, ms = 1000): Promise<unknown> =>
  Promise.all(parts.map(({ part, open, closed }) => step.move(part, isOpen ? open : closed, ms)));
