import type { Courseware } from '../framework/core/Courseware';
import type { IdleWarning } from '../framework/plugins/IdleWarning';
import type { ToolbarOptions } from '../framework/plugins/Toolbar';
import type { Lit } from './lights';
import { type Sounds, soundsOf, type Step } from './step';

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
  /** Counts from the beginning of the reminder before it, not from its end. */
  begun?: boolean;
  /** Waits while something is pressed or dragged, and counts anew from there. */
  idle?: boolean;
  /** Counts only once the prompt was heard, also when that is told on request. */
  heard?: boolean;
  /** What else it does, with its number from 1. */
  each?(time: number): unknown;
}

/**
 * How the child is told.
 *
 * |             | said                         | the child can answer | the toolbar has all its buttons |
 * | ----------- | ---------------------------- | -------------------- | ------------------------------- |
 * | `first`     | at once                      | when it was heard    | when it was heard               |
 * | `meanwhile` | at once                      | at once              | at once                         |
 * | `onRequest` | only by the voice button     | at once              | at once                         |
 */
export type Told = 'first' | 'meanwhile' | 'onRequest';

export interface Prompt {
  /** Also what the voice button repeats. */
  say: Sounds;
  /** Usually `first`. */
  told?: Told;
  /** Shines whenever it is heard. */
  lit?: readonly Lit[];
  /** Called each time it is over. */
  after?(): void;
  /** Counts once the prompt is over; at once when it is told on request. */
  remind?: Reminder;
}

/** What a toolbar has beside the prompt. */
interface Extras extends ToolbarOptions {
  /** Flashes as long as the toolbar stands. */
  flashes?: 'exit';
}

/** The prompt that stands on the toolbar of an activity. */
interface Standing {
  step: Step;
  /** What belongs to this toolbar alone. */
  shown?: Step;
  /** Brings it back, without a word. */
  again(): void;
}
const standing = new WeakMap<Courseware, Standing>();

function stand(game: Courseware, prompt: Standing): void {
  standing.get(game)?.shown?.end();
  standing.set(game, prompt);
}

/** Tells the child what to do. Over when it was heard, or cut, for the first time. */
export const prompt = (step: Step, p: Prompt): Promise<void> => promptWith(step, p);

/** The toolbar shows its pause button alone. */
export function pauseOnly(step: Step): void {
  const { game } = step;
  setReminder(game);
  game.createToolbar();
  stand(game, { step, again: () => pauseOnly(step) });
}

/**
 * For something beside an open question, such as a word card: when the step ends, the prompt that stood before it
 * is back, with lights, buttons and reminder. Nothing comes back once what it asked for is over.
 */
export function aside(step: Step): void {
  const before = standing.get(step.game);
  step.atEnd(() => {
    if (before && !before.step.over) before.again();
  });
}

/**
 * Asks for something and waits for the answer, which ends prompt, lights and reminder. From then on nothing
 * that was opened for it takes presses.
 */
export async function ask<A>(step: Step, p: Prompt, answer: (asking: Step) => Promise<A>): Promise<A> {
  const given = await step.run(async (asking) => {
    const heard = promptWith(asking, p);
    if ((p.told ?? 'first') === 'first') await heard;
    return answer(asking);
  });
  step.game.toolbar.showPauseBtnOnly();
  return given;
}

/** Waits for one of the toolbar's buttons. The next one may have a picture of its own (`ToolbarOptions`). */
export async function offer<B extends 'next' | 'replay'>(
  step: Step,
  p: Prompt,
  buttons: B[],
  nextImage?: string,
): Promise<B> {
  const pressed = await step.run(
    (offering) =>
      new Promise<B>((resolve) => {
        const press = (button: 'next' | 'replay') => {
          const offered = buttons.find((name) => name === button);
          return offered && (() => resolve(offered));
        };
        void promptWith(offering, p, { nextData: press('next'), replayData: press('replay'), nextImage });
      }),
  );
  step.game.toolbar.showPauseBtnOnly();
  return pressed;
}

/** A prompt on a toolbar that has further buttons. */
export function promptWith(step: Step, p: Prompt, extras: Extras = {}): Promise<void> {
  const { told = 'first', lit = [] } = p;
  const { flashes, ...buttons } = extras;
  const { game } = step;
  if (step.over) return new Promise(() => {});
  const shown = step.inner();
  let hearing: Step | undefined;
  let change: ((sound: string) => void) | undefined;
  const countDown = remindOf(shown, p);

  return step.until(
    new Promise<void>((resolve) => {
      const sound = soundsOf(p.say).map((entry) => (typeof entry === 'string' ? entry : entry.sound));
      const begins = (key: string) => {
        if (!hearing || hearing.over) {
          countDown?.(false);
          hearing = shown.inner();
          change = hearing.lightInTurn(lit);
        }
        change?.(key);
      };
      const over = () => {
        hearing?.end();
        if (step.over) return;
        p.after?.();
        countDown?.(true);
        resolve();
      };
      const toolbar = game.createToolbar({
        ...buttons,
        soundData: sound.length ? { sound } : undefined,
        onlyShowPauseBtn: told === 'first' && sound.length > 0,
        signal: step.signal,
        begins,
        over,
      });
      stand(game, { step, shown, again: () => void promptWith(step, { ...p, told: 'onRequest' }, extras) });
      if (flashes) shown.light(flashes);

      if (told === 'onRequest') {
        countDown?.(!p.remind?.heard);
        resolve();
      } else if (toolbar.playSounds) {
        toolbar.playSounds();
      } else {
        over();
      }
    }),
  );
}

/** The activity has one reminder. */
function setReminder(game: Courseware, reminder?: IdleWarning): void {
  game.toolbarWarning?.stop();
  game.toolbarWarning = reminder;
}

/**
 * Gives what lets the reminder count, or stops it. `shown` lasts as long as the prompt stands on the toolbar.
 */
function remindOf(shown: Step, { remind, say, lit }: Prompt) {
  const { game } = shown;
  setReminder(game);
  if (!remind) return undefined;

  const { times = Infinity, after = 15, begun, idle, each } = remind;
  let given = 0;
  const warning = game.createWarning(
    after,
    async (done) => {
      if (begun) done();
      each?.(++given);
      await shown.say(remind.say ?? say, { lit: remind.lit ? lit : [] });
      if (!begun) done();
    },
    undefined,
    times,
  );
  setReminder(game, warning);
  shown.atEnd(() => warning.stop());

  let isCounting = false;
  const count = (on: boolean) => {
    isCounting = on && !shown.over;
    if (isCounting) warning.start();
    else warning.stop();
  };
  if (idle) {
    const { onDown, onUp } = game.input;
    const rest = () => warning.stop();
    const goOn = () => isCounting && warning.start();
    onDown.add(rest);
    onUp.add(goOn);
    shown.atEnd(() => {
      onDown.remove(rest);
      onUp.remove(goOn);
    });
  }
  return count;
}
