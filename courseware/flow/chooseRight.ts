import { type Choice, chosen } from './choose';
import type { Light } from './lights';
import type { Prompt } from './prompt';
import { question } from './question';
import type { Pressable, Step } from './step';

export interface ChooseRight<S> extends Omit<Choice<S>, 'look'> {
  right: S;
  look(option: S, state: 'plain' | 'chosen' | 'out'): void;
  /** Said before each try; nothing to ask in silence. */
  ask(misses: number): Prompt | undefined;
  /** What follows each miss. From the last of them on only the right one is left. */
  wrong: ((option: S, judged: Step) => unknown)[];
  /** Draws the eye to the right one then. */
  shown?: Light;
  /** The press on it is enough then. */
  atOnce?: boolean;
  /** At each answer; `misses` counts those before it. */
  mark?(misses: number, right: boolean): void;
}

/** One option is picked and confirmed. Wrong ones go out, until only the right one is left. Gives the misses. */
export async function chooseRight<S extends Pressable>(step: Step, c: ChooseRight<S>): Promise<number> {
  const { options, right, look, ask, wrong, shown, atOnce, mark, ...choice } = c;
  const left = new Set(options);
  const takeOut = (option: S) => {
    left.delete(option);
    look(option, 'out');
  };
  const { misses } = await question<S>(step, {
    ask,
    mark,
    async answer(asking, missed) {
      const isShown = missed >= wrong.length;
      if (isShown && shown) asking.light(shown);
      if (!isShown || !atOnce) return chosen(asking, { ...choice, look, options: [...left] });
      await asking.pressed([right]);
      look(right, 'chosen');
      return right;
    },
    isRight: (option) => option === right,
    wrong: wrong.map((after, i) => async (option, judged) => {
      takeOut(option);
      if (i + 1 === wrong.length) for (const other of left) if (other !== right) takeOut(other);
      await after(option, judged);
    }),
  });
  return misses;
}
