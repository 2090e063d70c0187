import type { Sprite } from '#stage';
import { TextureFlasher } from '../framework/plugins/TextureFlasher';
import { tell } from './awaited';
import { type ImageEntry, imageOf, otherLook } from './lights';
import { type Prompt, prompt } from './prompt';
import type { Press, Pressable, Step } from './step';

export interface Choice<S> {
  options: readonly S[];
  look(option: S, state: 'plain' | 'chosen'): void;
  /** What a pick says. */
  heard?(option: S, pick: Step): unknown;
  /** Its press makes the choice count. */
  confirm: Sprite;
  /** How that button looks while it is closed and open; with a third look it flashes once something is picked. */
  looks?: readonly [closed: ImageEntry, open: ImageEntry, lit?: ImageEntry];
  /** How it looks while it is held; then its release counts. */
  held?: ImageEntry;
  /** When the button opens: with a pick, when the pick has been heard, or when this says so. */
  armed?: 'picked' | 'heard' | ((chosen?: S) => boolean);
  /** What counts when it is pressed before any pick; without it such a press does nothing. */
  without?: S;
  /** Tells of the button: said after the first pick, by the voice button from then on. */
  check?: Prompt;
}

/** One of several options is picked, may be changed, and counts when the button is pressed. */
export function chosen<S extends Pressable>(asking: Step, c: Choice<S>): Promise<S> {
  const { options, look, heard, confirm, looks, held, armed = 'picked', without, check } = c;
  return asking.run(
    (choosing) =>
      new Promise<S>((resolve) => {
        let choice: S | undefined;
        let waiting: Step | undefined;
        let isTold = false;

        const arm = (on: boolean) => {
          if (on === Boolean(waiting && !waiting.over)) return;
          waiting?.end();
          if (!on) return;
          waiting = choosing.inner();
          tell(waiting, { confirm: { button: confirm, choice: () => choice } });
          if (looks) showOpen(waiting, confirm, choice ? looks : [looks[0], looks[1]]);
          const count = () => {
            const counts = choice ?? without;
            if (counts) resolve(counts);
          };
          waiting.whenPressed([confirm], count, held ? whileHeld(confirm, held) : undefined);
        };
        const byRule = () => typeof armed === 'function' && arm(armed(choice));

        if (looks) confirm.loadTexture(imageOf(looks[0]));
        choosing.whenPressed(options, async (option, pick) => {
          if (!choice) arm(false); // it may have stood open without a pick
          if (choice && choice !== option) look(choice, 'plain');
          choice = option;
          look(option, 'chosen');
          if (armed === 'picked') arm(true);
          byRule();
          await heard?.(option, pick);
          if (armed === 'heard') arm(true);
          if (!check) return;
          const told = isTold ? 'onRequest' : check.told;
          isTold = true;
          await pick.until(prompt(choosing, { ...check, told }));
        });
        byRule();
      }),
  );
}

/** A button that looks pressed while it is held, and counts when it is let go. */
export const whileHeld = (button: Sprite, look: ImageEntry): Press<unknown> => ({
  on: 'release',
  held: (_, press) => press.light(otherLook(button, look)),
});

/** Until the step ends the button has its open look. */
function showOpen(
  step: Step,
  button: Sprite,
  [closed, ...open]: NonNullable<Choice<unknown>['looks']>,
): void {
  const [plain, lit] = open.flatMap((look) => (look === undefined ? [] : imageOf(look)));
  button.loadTexture(plain);
  step.atEnd(() => button.game && button.loadTexture(imageOf(closed)));
  if (lit) step.light(new TextureFlasher(step.game, button, [plain, lit], { duration: 200 }));
}
