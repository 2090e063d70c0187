import { PlusVideoPlayer } from '../framework/plugins/PlusVideoPlayer';
import { pauseOnly } from './prompt';
import type { Sounds, Step } from './step';

export interface Film {
  video: string;
  /** Its sound where the canvas draws the film, when it is not the film's own; false for none. */
  track?: string | false;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  /** Shows the pause button alone (true), no toolbar (false), or the one that is there, beside an open question. */
  toolbar?: boolean | 'stays';
  /** The last picture stays until the step around it ends. */
  stays?: boolean;
}

/** Plays a film over the canvas and goes on at its end, or at once when it can't be played. */
export function film(step: Step, what: string | Film): Promise<void> {
  const { video, track, x = 0, y = 0, toolbar = true, stays, ...size } = filmOf(what);
  const { width = step.game.width, height = step.game.height } = size;
  return step.run(async (showing) => {
    if (toolbar === true) pauseOnly(showing);
    if (!toolbar) showing.game.toolbar.moveOutInstant();
    const size = { width, height };
    const player = new PlusVideoPlayer(
      showing.game,
      x,
      y,
      video,
      false,
      false,
      !track && track !== false,
      size,
    );
    (stays ? step : showing).own(player);
    await new Promise<void>((resolve) => {
      player.events.onStop.addOnce(() => resolve());
      player.play();
      if (track) player.playSound(track);
    });
  });
}

const filmOf = (what: string | Film): Film => (typeof what === 'string' ? { video: what } : what);

export interface Opening {
  /** A picture over the whole canvas, or what builds the title. */
  still?: string | ((title: Step) => unknown);
  say?: Sounds;
  films?: (string | Film)[];
}

/** A title with its sound, then films; each part is optional. */
export async function opening(step: Step, { still, say, films = [] }: Opening): Promise<void> {
  if (still || say) {
    await step.run(async (title) => {
      const { width, height } = title.game;
      if (typeof still === 'string') title.own(title.game.createSprite(0, 0, still, { width, height }));
      else await still?.(title);
      pauseOnly(title);
      await title.say(say);
    });
  }
  for (const what of films) await film(step, what);
}
