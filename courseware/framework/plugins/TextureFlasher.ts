import type { Sprite } from '#stage';
import { Constant } from '../core/Constant';
import type { Courseware } from '../core/Courseware';
import type { LoopManager } from '../core/LoopManager';
import { Timer } from '../core/Timer';

export interface FlashOptions {
  /** Milliseconds from one look to the next (1000). */
  duration?: number;
  /** Shows the second look as soon as it starts (true). */
  runAtFirst?: boolean;
  /** Changes until it ends by itself (no limit). */
  times?: number;
  autoStart?: boolean;
}

/** The timer of a flasher. */
export const flashTimer = (
  game: Courseware,
  { duration, runAtFirst = true, times }: FlashOptions,
  tick: () => void,
  loop?: LoopManager,
  stop?: () => void,
) => new Timer(game, { duration: duration || 1000, runAtFirst, times: times || Infinity, stop }, tick, loop);

/** Shows the pictures of a list in turn; the first one is the look at rest. */
export class TextureFlasher {
  readonly textureNames: readonly string[];
  readonly endIdx: number | undefined;
  readonly obj: Sprite;
  readonly interval: Timer;
  tickIndex = 0;
  state: symbol = Constant.STOP;

  constructor(
    game: Courseware,
    sprite: Sprite,
    textureNames: readonly string[],
    options: FlashOptions = {},
    loop?: LoopManager,
    endIdx?: number,
  ) {
    this.obj = sprite;
    this.textureNames = textureNames;
    this.endIdx = endIdx;
    this.interval = flashTimer(
      game,
      options,
      () => this.#show(++this.tickIndex % textureNames.length),
      loop,
      () => this.stop(),
    );
    if (options.autoStart) this.start();
  }

  start(): void {
    this.state = Constant.START;
    this.interval.start();
  }

  stop(index = 0): void {
    this.state = Constant.STOP;
    this.interval.stop();
    this.#show(this.endIdx || index);
  }

  destroy(): void {
    this.stop();
  }

  #show(index: number): void {
    const image = this.textureNames[index];
    if (this.obj.game && image !== undefined) this.obj.loadTexture(image);
  }
}
