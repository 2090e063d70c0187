import { tell } from './awaited';
import { ask, type Prompt } from './prompt';
import type { Pressable, Step } from './step';

export interface Question<A> {
  /** Said before each try; nothing to ask in silence. */
  ask(misses: number): Prompt | undefined;
  /** Pressed, chosen, dropped, filled … */
  answer(asking: Step, misses: number): Promise<A>;
  isRight(answer: A): boolean;
  /** What follows the first miss, the second one, …; the last one repeats. */
  wrong: ((answer: A, judged: Step) => unknown)[];
  /** No limit. */
  tries?: number;
  /** At each answer; `misses` counts those before it. */
  mark?(misses: number, right: boolean): void;
}

/** Asks until the answer is right. Between an answer and the next try nothing that answers takes presses. */
export async function question<A>(
  step: Step,
  { ask: asked, answer, isRight, wrong, tries = Infinity, mark }: Question<A>,
): Promise<{ answer: A; right: boolean; misses: number }> {
  for (let misses = 0; ; misses++) {
    const told = asked(misses);
    const open = (asking: Step) => {
      tell(asking, { isRight });
      return answer(asking, misses);
    };
    const given = await (told ? ask(step, told, open) : step.run(open));
    const right = isRight(given);
    mark?.(misses, right);
    if (right) return { answer: given, right, misses };
    await step.run((judged) => wrong[Math.min(misses, wrong.length - 1)]?.(given, judged));
    if (misses + 1 >= tries) return { answer: given, right, misses: misses + 1 };
  }
}

/** Only the right one can be pressed; what is `lit` shines until it is. */
export const pointOut = <S extends Pressable>(step: Step, right: S, { lit = [], ...p }: Prompt): Promise<S> =>
  ask(step, p, (asking) => {
    asking.lightInTurn(lit);
    return asking.pressed([right]);
  });
