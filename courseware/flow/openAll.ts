import { ask, type Prompt } from './prompt';
import type { Pressable, Step } from './step';

export interface OpenAll<S> {
  items: readonly S[];
  /** What an item does when it is pressed; the others are closed meanwhile. */
  show(item: S, step: Step): unknown;
  /** Said before each press; nothing to wait in silence. */
  ask?(left: readonly S[], shown: number): Prompt | undefined;
  /** An item can be opened more than once. */
  again?: boolean;
  /** Ends it, also before every item was opened. */
  until?(shown: number): boolean;
}

/** Every item is opened once, in any order. */
export async function openAll<S extends Pressable>(
  step: Step,
  { items, show, ask: asked, again, until = () => false }: OpenAll<S>,
): Promise<void> {
  const left = new Set(items);
  for (let shown = 0; left.size && !until(shown); shown++) {
    const open = again ? items : [...left];
    const told = asked?.(open, shown);
    const press = (turn: Step) => turn.pressed(open);
    const item = await (told ? ask(step, told, press) : step.run(press));
    left.delete(item);
    await step.run((turn) => show(item, turn));
  }
}
