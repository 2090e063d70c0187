/*
 * Keeps a number of seconds and shows it as minutes and seconds on a panel. Setting `seconds`
 * rewrites the text at once, so the bonus here and the countdown of the match both just change the
 * number. The highlighted look changes only picture and colour, never the time.
 */
import type { Sprite, Text } from '#stage';
import type { Light, Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import type { Courseware } from '#framework/core/Courseware';
import table from '../static-resource';

/**
 * 5 becomes "05"; longer numbers stay whole.
 */
const twoDigits = (number: number) => String(number).padStart(2, '0');

/** The clock of the match. Right answers set it forward. */
export class TimeBoard {
  #seconds: number;
  readonly #panel: Sprite;
  readonly #text: Text;
  readonly #game: Courseware;

  constructor(game: Courseware, seconds: number) {
    this.#game = game;
    this.#seconds = seconds;
    const { x, y } = table.timeBg;
    this.#panel = game.createSprite(x, y, table.timeBg, { anchor: 0.5 });
    const style = { font: Constant.DEFAULT_FONT, fontSize: 24, fontWeight: 'bold' };
    this.#text = game.add.text(0, 2, '', style, this.#panel);
    this.#text.anchor.set(0.5);
    // Also writes the time for the first time, as the text was created empty.
    this.#show(false);
  }

  get seconds(): number {
    return this.#seconds;
  }
  set seconds(seconds: number) {
    this.#seconds = seconds;
    this.#write();
  }

  /** Its highlighted look. */
  readonly light: Light = {
    start: () => this.#show(true),
    // Does nothing once the panel has left the stage.
    stop: () => this.#panel.game && this.#show(false),
  };

  /** Second by second. */
  async add(step: Step, seconds: number): Promise<void> {
    // The highlight belongs to this inner step, not to the caller's.
    await step.run(async (adding) => {
      adding.light(this.light);
      for (let i = 0; i < seconds; i++) {
        // Goes through the setter, so each second is seen as it is added.
        this.seconds++;
        this.#game.playOneSound(table.di.sound);
        await adding.wait(100);
      }
      // Leaves the last number lit a little longer: five seconds take 600 ms in all.
      await adding.wait(100);
    });
  }

  #show(isLit: boolean) {
    this.#panel.loadTexture((isLit ? table.timeBgHover : table.timeBg).image);
    this.#text.fill = isLit ? '#ffffff' : '#02E342';
    this.#write();
  }

  #write() {
    // 75 seconds give 1 and 15, shown as "01:15".
    const [minutes, seconds] = [Math.floor(this.#seconds / 60), this.#seconds % 60];
    this.#text.setText(`${twoDigits(minutes)}:${twoDigits(seconds)}`);
  }
}
