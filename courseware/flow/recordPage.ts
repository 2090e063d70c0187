import { Recorder } from '../framework/plugins/Recorder';
import type { SilPlayer } from '../framework/plugins/SilPlayer';
import { toast } from '../framework/util/toast';
import { ask, offer, type Prompt } from './prompt';
import type { Light, Sounds, Step } from './step';

/** The child's voice. Rejects when it can't be recorded; ends with its step and frees the microphone. */
export interface Take {
  begin(): Promise<void>;
  end(): Promise<void>;
  replay(): Promise<void>;
  readonly score?: Promise<number | undefined>;
}

/** A take that stays on the device. */
export function browserTake(step: Step): Take {
  const recorder = step.own(new Recorder());
  return {
    async begin() {
      await recorder.init();
      if (!step.over) recorder.record();
    },
    async end() {
      recorder.stop();
    },
    replay: () => new Promise((resolve) => void recorder.play(resolve)),
  };
}

export interface RecordPage {
  take(step: Step): Take;
  buttons: [record: SilPlayer, stop: SilPlayer];
  glows: [record: Light, stop: Light];
  /** Moves once when a take has ended. */
  ended: SilPlayer;
  /** Says what the buttons are for. */
  tutorial?: [record: Sounds, stop: Sounds];
  prompt: Prompt;
  /** Said before the child hears itself. */
  playback: Sounds;
}

const LONGEST = 10_000;
const PLAIN = 0;
const USED = 1;
const ACTIVE = 2;

/**
 * The child records itself for ten seconds at most and hears the take. Without a microphone it can try again or
 * go on; then there is no take.
 */
export async function recordPage(step: Step, page: RecordPage): Promise<Take | undefined> {
  const [record, stop] = page.buttons;
  const [recordGlow, stopGlow] = page.glows;
  if (page.tutorial) {
    await step.say(page.tutorial[0], { lit: [recordGlow] });
    await step.say(page.tutorial[1], { lit: [stopGlow] });
  }

  const asked: Prompt = { ...page.prompt, lit: [recordGlow] };
  const press = (asking: Step) => asking.pressed([record]);
  let take: Take | undefined;
  for (let hasFailed = false; !take; hasFailed = true) {
    const pressed = hasFailed
      ? await step.first<unknown>(press, (offering) => offer(offering, asked, ['next']))
      : await ask(step, asked, press);
    if (pressed === 'next') return undefined;
    const next = page.take(step);
    try {
      await step.until(next.begin());
      take = next;
    } catch (error) {
      toast(error instanceof Error ? error.message : String(error));
    }
  }

  record.drawFrameById(ACTIVE);
  await step.first<unknown>(
    (taking) => taking.pressed([stop]),
    (taking) => taking.wait(LONGEST),
  );
  record.drawFrameById(USED);
  stop.drawFrameById(ACTIVE);
  await step.until(take.end());
  await playOnce(step, page.ended);
  for (const button of page.buttons) button.drawFrameById(PLAIN);
  await step.say(page.playback);
  await step.until(take.replay());
  return take;
}

/** Plays a cut-out animation from its first frame to its last. */
export function playOnce(step: Step, animation: SilPlayer): Promise<void> {
  return step.until(
    new Promise<void>((resolve) => {
      animation.silOptions.onStop = resolve;
      animation.restart();
    }),
  );
}
