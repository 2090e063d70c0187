import type { SilPlayer } from '../framework/plugins/SilPlayer';
import { toast } from '../framework/util/toast';
import type { Light } from './lights';
import { ask, offer, type Prompt } from './prompt';
import type { Sounds, Step } from './step';
import type { Take } from './take';

export interface RecordPage {
  take: Take;
  buttons: [record: SilPlayer, stop: SilPlayer];
  glows: [record: Light, stop: Light];
  /** Moves once when a take has ended. */
  ended: SilPlayer;
  /** Says what the buttons are for. */
  tutorial?: [record: Sounds, stop: Sounds];
  prompt: Prompt;
  /** Shines while the child speaks and hears itself. */
  wave?: Light;
  /** What follows the take; `hear` plays it. */
  playback(step: Step, hear: () => Promise<void>): unknown;
}

const LONGEST = 10_000;
const PLAIN = 0;
const USED = 1;
const ACTIVE = 2;

/**
 * The child records itself for ten seconds at most and hears the take. Without a microphone it can try again or
 * go on: then there is no take, and false comes back.
 */
export async function recordPage(step: Step, page: RecordPage): Promise<boolean> {
  const { take, wave } = page;
  const [record, stop] = page.buttons;
  const [recordGlow, stopGlow] = page.glows;
  if (page.tutorial) {
    await step.say(page.tutorial[0], { lit: [recordGlow] });
    await step.say(page.tutorial[1], { lit: [stopGlow] });
  }

  const asked: Prompt = { ...page.prompt, lit: [recordGlow] };
  const press = (asking: Step) => asking.pressed([record]);
  for (let hasFailed = false; ; hasFailed = true) {
    const pressed = hasFailed
      ? await step.first<unknown>(press, (offering) => offer(offering, asked, ['next']))
      : await ask(step, asked, press);
    if (pressed === 'next') return false;
    if (await begins(step, take)) break;
  }

  record.drawFrameById(ACTIVE);
  await step.run((taking) => {
    if (wave) taking.light(wave);
    return taking.first<unknown>(
      (pressing) => pressing.pressed([stop]),
      (limit) => limit.wait(LONGEST),
    );
  });
  record.drawFrameById(USED);
  stop.drawFrameById(ACTIVE);
  await step.until(take.end());
  await playOnce(step, page.ended);
  for (const button of page.buttons) button.drawFrameById(PLAIN);
  await step.run((playing) =>
    page.playback(playing, () =>
      playing.run((hearing) => {
        if (wave) hearing.light(wave);
        return take.replay();
      }),
    ),
  );
  return true;
}

/** False, with a notice, when nothing can be recorded. */
export async function begins(step: Step, take: Take): Promise<boolean> {
  try {
    await step.until(take.begin());
    return true;
  } catch (error) {
    toast(error instanceof Error ? error.message : String(error));
    return false;
  }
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
