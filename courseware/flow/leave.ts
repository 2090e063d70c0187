import type { Light, Lit } from './lights';
import { type Prompt, promptWith } from './prompt';
import type { Step } from './step';

export interface Leaving extends Prompt {
  /**
   * The exit button flashes while the prompt is heard ("heard"), the same but not the first time ("again"), or
   * until the end ("always"). "steady": it is bright while the prompt is heard.
   */
  flash?: 'heard' | 'again' | 'always' | 'steady';
  /** With a replay button. */
  replay?: boolean;
}

/** Ends an activity: its exit button sends the result. Goes on only when the child wants to play again. */
export async function leave(step: Step, { flash, replay, lit = [], ...p }: Leaving): Promise<'replay'> {
  const pressed = await step.run(
    (leaving) =>
      new Promise<'replay'>((resolve) => {
        void promptWith(
          leaving,
          { ...p, lit: [...lit, ...exitLit(leaving, flash)] },
          {
            exitData: () => {},
            replayData: replay ? () => resolve('replay') : undefined,
            flashes: flash === 'always' ? 'exit' : undefined,
          },
        );
      }),
  );
  step.game.toolbar.showPauseBtnOnly();
  return pressed;
}

/** What the exit button does whenever the prompt is heard. */
function exitLit(step: Step, flash: Leaving['flash']): Lit[] {
  const { toolbar } = step.game;
  if (flash === 'heard') return ['exit'];
  if (flash === 'steady') {
    return [
      {
        start: () => toolbar.exitBtn?.loadTexture('toolbarIconExitFlasher'),
        stop: () => toolbar.exitBtn?.loadTexture('toolbarIconExit'),
      },
    ];
  }
  if (flash !== 'again') return [];
  let isFirst = true;
  let flashing: Step | undefined;
  const again: Light = {
    start() {
      if (!isFirst) {
        flashing = step.inner();
        flashing.light('exit');
      }
      isFirst = false;
    },
    stop: () => flashing?.end(),
  };
  return [again];
}
