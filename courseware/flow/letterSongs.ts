import { leave } from './leave';
import { pauseOnly, type Prompt, prompt } from './prompt';
import type { Pressable, Step } from './step';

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

/** Not said again, but the child is reminded of it. */
const silent = (p: Prompt): Prompt => ({ ...p, told: 'onRequest', remind: { times: 2 } });

/** Each letter can be played once, in any order; after seven of them the child may leave. */
export async function letterSongs<L extends Pressable>(
  step: Step,
  letters: readonly L[],
  play: (letter: L, playing: Step) => Promise<unknown>,
  { start, another, exit, last }: LetterPrompts,
): Promise<void> {
  const left = new Set(letters);
  const enough = Math.min(ENOUGH, letters.length);
  for (let played = 0; ; played++) {
    await step.run(async (turn) => {
      if (!left.size || played === ALL) void leave(turn, last);
      else if (played === 0) void prompt(turn, start);
      else if (played === enough) await new Promise<void>((after) => void leave(turn, { ...exit, after }));
      else if (played > enough) void leave(turn, silent(exit));
      else if (played === 1) await prompt(turn, another);
      else void prompt(turn, silent(another));

      const letter = await turn.pressed([...left]);
      left.delete(letter);
      pauseOnly(turn);
      await play(letter, turn);
    });
  }
}
