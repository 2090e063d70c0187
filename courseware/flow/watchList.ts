import type { Light } from './lights';
import { ask, type Prompt } from './prompt';
import type { Pressable, Sounds, Step } from './step';

export interface WatchList<S> {
  /** Said before each one flashes. */
  first?: Sounds;
  asked: Prompt;
  light(item: S): Light;
  show(item: S, step: Step, index: number): unknown;
}

/** Things are watched one after another: the one whose turn it is flashes until it is pressed. */
export async function watchList<S extends Pressable>(
  step: Step,
  items: readonly S[],
  { first, asked, light, show }: WatchList<S>,
): Promise<void> {
  for (const [index, item] of items.entries()) {
    await step.say(first);
    await step.run((turn) => {
      turn.light(light(item));
      return ask(turn, asked, (asking) => asking.pressed([item]));
    });
    await step.run((showing) => show(item, showing, index));
  }
}
