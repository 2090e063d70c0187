import type { ToolbarOptions } from '../framework/plugins/Toolbar';
import { type Lit, type Sounds, soundsOf, type Step } from './step';

/** Says again what is to be done when the child has done nothing for a while. */
export interface Reminder {
  /** How often (no limit). */
  times?: number;
  /** Seconds before each (15). */
  after?: number;
  /** What it says, else the prompt. */
  say?: Sounds;
  /** The prompt's lights shine with it. */
  lit?: boolean;
  /** Counts from the start, also before the prompt has been heard. */
  now?: boolean;
  /** Counts from the beginning of the reminder before it, not from its end. */
  begun?: boolean;
  /** What else it does, with its number from 1. */
  each?(time: number): unknown;
}

export interface Prompt {
  /** Also what the voice button repeats. */
  say: Sounds;
  /** Said at once (true). */
  aloud?: boolean;
  /** Shines whenever it is heard. */
  lit?: Lit[];
  /** Called each time it is over. */
  after?(): void;
  /** The whole toolbar from the start, not only the pause button (true when not `aloud`). */
  whole?: boolean;
  /** The toolbar slides in (true). */
  slides?: boolean;
  /** With a voice button (true). */
  voice?: boolean;
  /** What waits for the prompts that the voice button cuts never goes on. */
  drop?: boolean;
  /** A number: so many times, 15 seconds after the prompt and after each reminder. */
  remind?: number | Reminder;
}

export interface Asking extends Prompt {
  /** When the child can answer: once the prompt is over ("heard"), at once, or after something else. */
  open?: 'heard' | 'now' | Promise<unknown>;
  /** The toolbar keeps its buttons when the child has answered. */
  stays?: boolean;
}

/** Tells the child what to do. Over when it was heard, or cut, for the first time. */
export const prompt = (step: Step, p: Prompt): Promise<void> => promptWith(step, p);

/** The toolbar shows its pause button alone. */
export function pauseOnly(step: Step, slides = true): void {
  step.game.toolbarWarning?.stop();
  step.game.createToolbar({ isGroupMoveIn: slides });
}

/**
 * Asks for something and waits for the answer, which ends prompt, lights and reminder. From then on nothing
 * that was opened for it takes presses.
 */
export async function ask<A>(step: Step, p: Asking, answer: (asking: Step) => Promise<A>): Promise<A> {
  const { open = p.aloud === false ? 'now' : 'heard', stays } = p;
  const given = await step.run(async (asking) => {
    const heard = promptWith(asking, p);
    if (open === 'heard') await heard;
    else if (open !== 'now') await asking.until(open);
    return answer(asking);
  });
  if (!stays) step.game.toolbar.showPauseBtnOnly();
  return given;
}

/** Waits for one of the toolbar's buttons. */
export async function offer<B extends 'next' | 'replay'>(step: Step, p: Prompt, buttons: B[]): Promise<B> {
  const pressed = await step.run(
    (offering) =>
      new Promise<B>((resolve) => {
        const press = (button: 'next' | 'replay') => {
          const offered = buttons.find((name) => name === button);
          return offered && (() => resolve(offered));
        };
        void promptWith(offering, p, { nextData: press('next'), replayData: press('replay') });
      }),
  );
  step.game.toolbar.showPauseBtnOnly();
  return pressed;
}

/** A prompt on a toolbar that has further buttons. */
export function promptWith(step: Step, p: Prompt, buttons: ToolbarOptions = {}): Promise<void> {
  const { aloud = true, whole = !aloud, slides = true, voice = true, lit = [], drop } = p;
  const { game } = step;
  let hearing: Step | undefined;
  const shine = () => {
    hearing?.end();
    hearing = step.inner();
    hearing.lightInTurn(lit);
    return hearing;
  };
  const reminder = remindOf(step, p, shine);

  return step.until(
    new Promise<void>((resolve) => {
      const begin = () => {
        reminder?.stop();
        shine();
      };
      const over = () => {
        hearing?.end();
        if (step.over) return;
        p.after?.();
        reminder?.start();
        resolve();
      };
      const sound = soundsOf(p.say).map((entry) => (typeof entry === 'string' ? entry : entry.sound));
      const toolbar = game.createToolbar({
        ...buttons,
        soundData: voice ? { sound, startCallback: begin } : undefined,
        onlyShowPauseBtn: !whole && sound.length > 0,
        isGroupMoveIn: slides,
        invokePendingPromise: !drop,
        signal: step.signal,
        over,
      });
      if (!aloud) {
        if (typeof p.remind === 'object' && p.remind.now) reminder?.start();
        resolve();
      } else if (!sound.length) {
        begin();
        over();
      } else if (toolbar.playSounds) {
        toolbar.playSounds();
      } else {
        begin();
        void game.playMultiPromise(sound, {
          signal: step.signal,
          over: () => {
            if (!step.over) toolbar.moveIn();
            over();
          },
        });
      }
    }),
  );
}

/** The activity has one reminder; it goes with its prompt. */
function remindOf(step: Step, { remind, say }: Prompt, shine: () => Step) {
  const { game } = step;
  game.toolbarWarning?.stop();
  game.toolbarWarning = undefined;
  if (!remind) return undefined;

  const reminder: Reminder = typeof remind === 'number' ? { times: remind } : remind;
  const { times = Infinity, after = 15, begun, each } = reminder;
  let count = 0;
  const warning = game.createWarning(
    after,
    async (done) => {
      if (begun) done();
      each?.(++count);
      const shining = reminder.lit ? shine() : undefined;
      await step.say(reminder.say ?? say);
      shining?.end();
      if (!begun) done();
    },
    undefined,
    times,
  );
  game.toolbarWarning = warning;
  step.atEnd(() => warning.stop());
  return warning;
}
