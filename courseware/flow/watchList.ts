import type { DisplayObject } from '#stage';
import { ask, type Asking } from './prompt';
import type { Light, Step } from './step';

/** Things are watched one after another: the one whose turn it is flashes until it is pressed. */
export async function watchList<S extends DisplayObject>(
  step: Step,
  items: S[],
  {
    asked,
    light,
    show,
  }: { asked: Asking; light(item: S): Light; show(item: S, step: Step, index: number): unknown },
): Promise<void> {
  for (const [index, item] of items.entries()) {
    await ask(step, asked, (asking) => {
      asking.light(light(item));
      return asking.pressed([item]);
    });
    await step.run((showing) => show(item, showing, index));
  }
}
