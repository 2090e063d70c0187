import type { DisplayObject } from '#stage';
import { ask, type Asking } from './prompt';
import type { Light, Sounds, Step } from './step';

export interface WatchList<S> {
  /** Said before each one flashes. */
  first?: Sounds;
  asked: Asking;
  light(item: S): Light;
  show(item: S, step: Step, index: number): unknown;
}

/** Things are watched one after another: the one whose turn it is flashes until it is pressed. */
export async function watchList<S extends DisplayObject>(
  step: Step,
  items: S[],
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
