import type { DisplayObject } from '#stage';
import { film } from './film';
import type { Light } from './lights';
import { aside } from './prompt';
import { type Question, question } from './question';
import type { Sounds, Step } from './step';

export interface FilmQuestion<W> extends Omit<Question<W>, 'tries'> {
  frame: { x: number; y: number; width: number; height: number };
  films: { asks: string; answers: string };
  /** Read out before the film, each with its light. */
  words: readonly W[];
  light(word: W): Light;
  soundOf(word: W): Sounds;
  /** Milliseconds before each of them. */
  pause?: number;
  /** Its press shows the film once more. It is seen beside the question only. */
  again: DisplayObject;
  /** The asking film leaves its last picture (true). */
  stays?: boolean;
  /** Follows the film that asks, when it is seen for the first time. */
  seen?(step: Step): unknown;
  /** Comes between the right answer and its film. */
  right?(word: W, step: Step): unknown;
}

/**
 * Words are read out, a film asks, the child answers, and another film tells the answer. Its last picture goes with
 * the step. Gives the misses.
 */
export async function filmQuestion<W>(step: Step, q: FilmQuestion<W>): Promise<number> {
  const { frame, films, words, again, pause = 0, stays = true } = q;
  again.visible = false;
  for (const word of words) {
    await step.wait(pause);
    await step.say(q.soundOf(word), { lit: [q.light(word)] });
  }
  await film(step, { ...frame, video: films.asks, stays });
  await step.run((after) => q.seen?.(after));

  /** Until something else than the film was asked for. */
  const answer = async (asking: Step, misses: number): Promise<W> => {
    for (;;) {
      again.bringToTop().visible = true;
      const given = await asking.first<{ word?: W }>(
        async (answering) => ({ word: await q.answer(answering, misses) }),
        (seeing) => seeing.pressed([again]).then(() => ({})),
      );
      again.visible = false;
      if (given.word !== undefined) return given.word;
      await asking.run((seeing) => {
        aside(seeing);
        return film(seeing, { ...frame, video: films.asks });
      });
    }
  };
  const { answer: word, misses } = await question(step, { ...q, answer });
  await step.run((judged) => q.right?.(word, judged));
  await film(step, { ...frame, video: films.answers, stays: true });
  return misses;
}
