import type { DisplayObject } from '#stage';
import { leave } from './leave';
import { pauseOnly, type Prompt, prompt } from './prompt';
import type { Step } from './step';

export interface LetterPrompts {
  start: Prompt;
  /** After the first letter. */
  another: Prompt;
  /** After the seventh letter, or the last one when there are fewer: from now on the child may leave. */
  exit: Prompt;
  /** When all have been played. */
  last: Prompt;
}

const ENOUGH = 7;
const ALL = 26;

/** Each letter can be played once, in any order; after seven of them the child may leave. */
export async function letterSongs<L extends DisplayObject>(
  step: Step,
  letters: L[],
  play: (letter: L, playing: Step) => Promise<unknown>,
  { start, another, exit, last }: LetterPrompts,
): Promise<void> {
  const left = new Set(letters);
  const enough = Math.min(ENOUGH, letters.length);
  for (let played = 0; ; played++) {
    await step.run(async (turn) => {
      if (played === 0) void prompt(turn, start);
      else if (played < enough) void prompt(turn, { ...another, aloud: played === 1 });
      else if (!left.size || played === ALL) void leave(turn, last);
      else void leave(turn, { ...exit, aloud: played === enough });

      const letter = await turn.pressed([...left]);
      left.delete(letter);
      turn.game.toolbarWarning?.stop();
      pauseOnly(turn, false);
      await play(letter, turn);
    });
  }
}
