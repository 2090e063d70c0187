import type { Sprite, Text } from '#stage';
import type { SilPlayer } from '../framework/plugins/SilPlayer';
import { type Sounds, soundsOf, type Step } from './step';

export interface RowLooks {
  off: string;
  marked: string;
  pressed: string;
  /** What a press sounds like. */
  click: Sounds;
}

/** Five buttons, one for each sound of a word from the left, with a wave that moves while one is heard. */
export class SoundRow {
  constructor(
    readonly buttons: Sprite[],
    readonly looks: RowLooks,
    readonly waves: { idle: SilPlayer; active: SilPlayer },
    /** Milliseconds between two sounds. */
    readonly pause = 100,
  ) {
    this.#wave(false);
  }

  reset(): void {
    for (const button of this.buttons) button.loadTexture(this.looks.off);
  }

  /**
   * The child marks as many buttons as it hears sounds, from the left; the last one can be taken back. Over when
   * `check` is pressed, which is open and lit (`armed`) while one is marked.
   */
  marked(asking: Step, check: Sprite, armed: (on: boolean) => void): Promise<number> {
    const { buttons, looks } = this;
    return asking.run(
      (marking) =>
        new Promise<number>((resolve) => {
          let count = 0;
          const open = () => {
            armed(count > 0);
            const turn = marking.inner();
            const next = buttons[count];
            const ends = [buttons[count - 1], next].filter(Boolean);
            const held = (button: Sprite) => {
              button.loadTexture(looks.pressed);
              void marking.say(looks.click);
            };
            void turn.pressed(ends, { on: 'release', held }).then((button) => {
              const isNew = button === next;
              count += isNew ? 1 : -1;
              button.loadTexture(isNew ? looks.marked : looks.off);
              turn.end();
              open();
            });
            if (count > 0) void turn.pressed([check]).then(() => resolve(count));
          };
          this.reset();
          open();
        }),
    );
  }

  /** Says the sounds one after another; `lit` lights the buttons, `letters` are written on them. */
  async walk(
    step: Step,
    sounds: string[],
    { lit = true, letters }: { lit?: boolean; letters?: string[] } = {},
  ) {
    for (const [i, sound] of sounds.entries()) {
      if (lit) this.buttons[i]?.loadTexture(this.looks.marked);
      if (letters) this.write(step, i, letters[i]);
      await this.say(step, sound);
      await step.wait(this.pause);
    }
  }

  /** Says one sound while the wave moves. */
  async say(step: Step, sound: Sounds): Promise<void> {
    if (!soundsOf(sound).length) return;
    await step.say(sound, { lit: [{ start: () => this.#wave(true), stop: () => this.#wave(false) }] });
  }

  /** Writes the letters of a sound on its button, until the step ends. */
  write(step: Step, index: number, letters = ''): Text | undefined {
    const button = this.buttons[index];
    if (!button) return undefined;
    const { x, y, width, height } = button.getBounds();
    const style = { fontSize: 60, fontWeight: 'bold', fill: '#000', align: 'center' } as const;
    const text = step.own(step.game.add.text(x + width / 2, y + height / 2, letters, style));
    text.anchor.set(0.5);
    return text;
  }

  #wave(isActive: boolean): void {
    const { idle, active } = this.waves;
    idle.visible = !isActive;
    active.visible = isActive;
    if (isActive) active.restart();
    else active.stop();
  }
}
