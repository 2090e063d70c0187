import type { Text } from '#stage';
import { Constant } from '../core/Constant';
import type { Courseware } from '../core/Courseware';
import type { LoopManager } from '../core/LoopManager';
import type { Timer } from '../core/Timer';
import { flashTimer, type FlashOptions } from './TextureFlasher';

/** Shows a text in the colours of a list in turn; the first one is the colour at rest. */
export class TextColorFlasher {
  readonly colorArr: readonly string[];
  readonly text: Text;
  readonly interval: Timer;
  tickIndex = 0;
  state: symbol = Constant.STOP;

  constructor(
    game: Courseware,
    text: Text,
    colours: readonly string[],
    options: FlashOptions = {},
    loop?: LoopManager,
  ) {
    this.text = text;
    this.colorArr = colours;
    const tick = () => (text.fill = colours[++this.tickIndex % colours.length]);
    this.interval = flashTimer(game, options, tick, loop);
    if (options.autoStart) this.start();
  }

  start(): void {
    this.state = Constant.START;
    this.interval.start();
  }

  stop(): void {
    this.state = Constant.STOP;
    this.interval.stop();
    this.text.fill = this.colorArr[0];
  }

  destroy(): void {
    this.stop();
  }
}
