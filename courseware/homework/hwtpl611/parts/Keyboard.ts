/*
 * Shows an on-screen keyboard made of three layers of keys, one of them visible at a time. The
 * layers are built once in the constructor; showing and hiding slide the group that holds them. A
 * released key goes through `#press`, which changes the layer, hides the keyboard or passes the
 * key on to the owner's callback.
 */
import type { Group, Sprite } from '#stage';
import type { Step } from '#flow';
import table, { type Key } from '../keyboard';

type Layer = 'lowercase' | 'uppercase' | 'spotcase';

interface PlacedKey {
  sprite: Sprite;
  info: Key;
  held: Sprite;
}

/**
 * Together with the height this gives 600, where the group starts and returns to when hidden.
 */
const TOP = 320;
const HEIGHT = 280;
const SLIDE = 500;
const ROWS = [
  { name: 'oneline', x: 19, y: 8 },
  { name: 'twoline', x: 58, y: 76 },
  { name: 'threeline', x: 20, y: 144 },
  { name: 'foreline', x: 20, y: 210 },
] as const;
/**
 * Distance from one 70-wide key to the next. After a key whose width is told by `length`, that
 * width plus `BETWEEN` is used instead.
 */
const STEP = 78;
const BETWEEN = 18;
/**
 * By the name of the key; a name that is missing here changes no layer.
 */
const LAYERS: Partial<Record<string, Layer>> = {
  shiftUpper: 'uppercase',
  shiftLower: 'lowercase',
  number: 'spotcase',
};

/** Slides up from below the stage. It changes its letters and hides by itself; all other keys are told. */
export class Keyboard {
  /**
   * Changes as the slide begins, not when it is over.
   */
  isShown = false;
  readonly #step: Step;
  readonly #all: Group;
  readonly #layers: Record<Layer, Group>;
  /** One capital letter, then small ones again. */
  #isCapital = false;
  #sliding?: Step;

  constructor(step: Step, typed: (key: string, keyCode: number) => void, hidden: () => void) {
    this.#step = step;
    this.#all = step.own(step.game.add.group());
    this.#all.position.set(0, TOP + HEIGHT);
    const layer = (name: Layer) => {
      const group = this.#all.add(step.game.add.group());
      // Added before the keys, so that it lies beneath them.
      const board = group.add(step.game.createSprite(0, 0, table.keyboardBg));
      board.inputEnabled = true; // takes the presses between the keys
      step.whenPressed(this.#createKeys(name, group), ({ info }) => this.#press(info, typed, hidden), {
        on: 'release',
        held: ({ held }, press) => {
          held.visible = true;
          press.atEnd(() => (held.visible = false));
        },
      });
      return group;
    };
    this.#layers = {
      lowercase: layer('lowercase'),
      uppercase: layer('uppercase'),
      spotcase: layer('spotcase'),
    };
    this.#toggleCase('lowercase');
  }

  show(): void {
    // Pictures added to the stage since then would otherwise cover it.
    this.#all.bringToTop();
    this.#toggleCase('lowercase');
    this.#slide(true);
  }

  hide(): void {
    this.#slide(false);
  }

  #slide(isShown: boolean): void {
    this.isShown = isShown;
    // Ends a slide under way, so that two moves don't pull at the same group.
    this.#sliding?.end();
    this.#sliding = this.#step.inner();
    void this.#sliding.move(this.#all, { y: isShown ? TOP : TOP + HEIGHT }, SLIDE);
  }

  /**
   * After shift, the next key ends the capital, be it a letter, space or delete; 'number' and
   * 'disapplear' leave the flag as it is. So shift, L, e types 'Le', with small letters back
   * before the e.
   */
  #press({ key, keyCode }: Key, typed: (key: string, keyCode: number) => void, hidden: () => void): void {
    const isLast = this.#isCapital && key !== 'number' && key !== 'disapplear';
    this.#isCapital = key === 'shiftUpper' || (this.#isCapital && !isLast);
    const layer = LAYERS[key];
    if (key === 'disapplear') {
      this.hide();
      hidden();
    } else if (layer) {
      this.#toggleCase(layer);
    } else {
      typed(key, Number(keyCode));
    }
    if (isLast) this.#toggleCase('lowercase');
  }

  #toggleCase(shown: Layer): void {
    for (const [name, group] of Object.entries(this.#layers)) group.visible = name === shown;
  }

  #createKeys(layer: Layer, group: Group): PlacedKey[] {
    const { game } = this.#step;
    return ROWS.flatMap(({ name, x: left, y }) => {
      let x = left;
      const row: readonly Key[] = table[layer][name];
      return row.map((info, i) => {
        // In the bottom row the keys start at 20, 136 (98 + 18 on), 214, 292, 526 (216 + 18 on)
        // and 682.
        if (i) x += info.length ? info.length + BETWEEN : STEP;
        const sprite = group.add(game.createSprite(x, y, info));
        // Characters have codes from 101 on, below 400. Their bubble is 130 by 80, so -30 centres
        // it over the 70-wide key and -80 puts it right above; the look of a function key covers
        // the key itself.
        const isFunction = Number(info.keyCode) > 400;
        const held = sprite.addChild(
          game.createSprite(isFunction ? 0 : -30, isFunction ? 0 : -80, info.children),
        );
        held.visible = false;
        return { sprite, info, held };
      });
    });
  }
}
