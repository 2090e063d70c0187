import type { Sprite } from '#stage';
import { TextureFlasher } from '../framework/plugins/TextureFlasher';
import { type Prompt, prompt } from './prompt';
import type { Step } from './step';

export interface Choice<S> {
  options: S[];
  look(option: S, state: 'plain' | 'chosen'): void;
  /** What a pick says. */
  heard?(option: S, pick: Step): unknown;
  /** Its press makes the choice count. */
  confirm: Sprite;
  /** Its looks while it waits for the press. */
  flash?: [plain: string, lit: string];
  /** When the button opens: with a pick, when the pick has been heard, or when this says so. */
  armed?: 'picked' | 'heard' | ((chosen?: S) => boolean);
  /** Said at the first pick. */
  first?: Prompt;
}

/** One of several options is picked, may be changed, and counts when the button is pressed. */
export function chosen<S extends Sprite>(asking: Step, c: Choice<S>): Promise<S> {
  const { options, look, heard, confirm, flash, armed = 'picked', first } = c;
  return asking.run(
    (choosing) =>
      new Promise<S>((resolve) => {
        let choice: S | undefined;
        let waiting: Step | undefined;

        const arm = (on: boolean) => {
          if (on === Boolean(waiting && !waiting.over)) return;
          waiting?.end();
          if (!on) return;
          waiting = choosing.inner();
          if (flash) waiting.light(new TextureFlasher(choosing.game, confirm, flash, { duration: 200 }));
          void waiting.pressed([confirm]).then(() => choice && resolve(choice));
        };
        const byRule = () => typeof armed === 'function' && arm(armed(choice));

        choosing.whenPressed(options, async (option, pick) => {
          const isFirst = !choice;
          if (choice && choice !== option) look(choice, 'plain');
          choice = option;
          look(option, 'chosen');
          if (armed === 'picked') arm(true);
          byRule();
          await heard?.(option, pick);
          if (armed === 'heard') arm(true);
          if (isFirst && first) await prompt(pick, first);
        });
        byRule();
      }),
  );
}
