import { keyboradInputhelp } from '../framework/plugins/keyboradInputhelp';
import type { Light } from './lights';
import { tell } from './awaited';
import type { Step } from './step';

export interface Typing {
  word: string;
  /** The keyboard on the stage; a real one types too. */
  keyboard: { x: number; y: number; background?: string; space?: boolean; rowGap?: number };
  /** Shows which letter is asked for. */
  light(index: number): Light;
  /** The letter appears in its place. */
  write(index: number): void;
  /** What follows a key; after a wrong one the right letter is written. */
  right(index: number, judged: Step): unknown;
  wrong(index: number, typed: string, judged: Step): unknown;
}

/** The child types a word, letter by letter. What no key types is written for it. Gives the wrong keys. */
export function typeWord(step: Step, { word, keyboard, light, write, ...after }: Typing): Promise<number> {
  return step.run(async (typing) => {
    const { game } = typing;
    let typed = (_key: string) => {};
    const { x, y, background, space = true, rowGap } = keyboard;
    const isKey = (key: string) => (space ? /^[a-z ]$/i : /^[a-z]$/i).test(key);
    const keys = typing.own(new keyboradInputhelp(game, ({ key }) => typed(key), true));
    keys.createKeyBords(x, y, background, false, space, rowGap);

    const { onDown } = game.input.keys;
    const press = ({ key }: { key: string }) => game.paused || typed(key);
    onDown.add(press);
    typing.atEnd(() => onDown.remove(press));

    const open = (on: boolean) => {
      if (keys.keyBorad) keys.keyBorad.ignoreChildInput = !on;
    };
    const nextKey = (index: number) =>
      typing.run((asking) => {
        asking.light(light(index));
        tell(asking, { isRight: (key: string) => key.toLowerCase() === word[index].toLowerCase() });
        open(true);
        return new Promise<string>((resolve) => {
          typed = (key) => {
            if (!isKey(key)) return;
            typed = () => {};
            open(false);
            resolve(key.toLowerCase());
          };
        });
      });

    let misses = 0;
    for (const [index, letter] of [...word].entries()) {
      if (isKey(letter)) {
        const key = await nextKey(index);
        if (key === letter.toLowerCase()) {
          write(index);
          await typing.run((judged) => after.right(index, judged));
          continue;
        }
        misses++;
        await typing.run((judged) => after.wrong(index, key, judged));
      }
      write(index);
    }
    return misses;
  });
}
