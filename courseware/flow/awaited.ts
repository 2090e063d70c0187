import type { Point } from '#stage';
import type { Courseware } from '../framework/core/Courseware';
import type { Pressable, Step } from './step';

/** What an activity waits for, as far as its flows tell it. */
export interface Awaited {
  /** Judges an answer to the open question. */
  isRight?: (answer: never) => boolean;
  /** What can be dragged, and where to. */
  items?: readonly Pressable[];
  targets?: readonly (Pressable | Point)[];
  /** Which items lie in their slots. */
  placed?: (Pressable | undefined)[];
  /** The button that makes a choice count, and the choice. */
  confirm?: { button: Pressable; choice: () => unknown };
  /** Whether a swipe to the left leads on now. */
  swipe?: () => boolean;
}

const games = new WeakMap<Courseware, Awaited[]>();

/** Told until the step ends, for those who play a lesson to look at it: `npm run look`. */
export function tell(asking: Step, awaited: Awaited): void {
  const all = games.get(asking.game) ?? [];
  games.set(asking.game, all);
  all.push(awaited);
  asking.atEnd(() => all.splice(all.indexOf(awaited), 1));
}

export const awaitedBy = (game: Courseware): readonly Awaited[] => games.get(game) ?? [];
