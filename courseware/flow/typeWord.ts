import type { DisplayObject } from '#stage';
import { keyboradInputhelp } from '../framework/plugins/keyboradInputhelp';
import { tell } from './awaited';
import type { Light } from './lights';
import type { Step } from './step';

export interface Typing {
  word: string;
  /** The keyboard on the stage; a real one types too. */
  keyboard: {
    x: number;
    y: number;
    background?: string;
    space?: boolean;
    rowGap?: number;
    /** What it lies on. */
    on?: DisplayObject;
    /** False where the real one is enough. */
    isShown?: boolean;
  };
  /** Wrong keys after which a letter is written all the same (1). */
  tries?: number;
  /** Shows which letter is asked for. */
  light(index: number): Light;
  /** The letter appears in its place. */
  write(index: number): void;
  /** What follows a key. */
  right(index: number, judged: Step): unknown;
  wrong(index: number, typed: string, judged: Step): unknown;
}

/** The child types a word, letter by letter. What no key types is written for it. Gives the wrong keys. */
export function typeWord(
  step: Step,
  { word, keyboard, tries = 1, light, write, ...after }: Typing,
): Promise<number> {
  return step.run(async (typing) => {
    const { game } = typing;
    let typed = (_key: string) => {};
    const { x, y, background, space = true, rowGap, on, isShown = true } = keyboard;
    const isKey = (key: string) => (space ? /^[a-z ]$/i : /^[a-z]$/i).test(key);
    const keys = typing.own(new keyboradInputhelp(game, ({ key }) => typed(key), true));
    keys.createKeyBords(x, y, background, false, space, rowGap);
    if (keys.keyBorad) {
      on?.addChild(keys.keyBorad);
      keys.keyBorad.visible = isShown;
    }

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
    const isTyped = async (index: number) => {
      for (let tried = 0; tried < tries; tried++) {
        const key = await nextKey(index);
        if (key === word[index].toLowerCase()) return true;
        misses++;
        await typing.run((judged) => after.wrong(index, key, judged));
      }
      return false;
    };
    for (const [index, letter] of [...word].entries()) {
      const isRight = isKey(letter) && (await isTyped(index));
      write(index);
      if (isRight) await typing.run((judged) => after.right(index, judged));
    }
    return misses;
  });
}
