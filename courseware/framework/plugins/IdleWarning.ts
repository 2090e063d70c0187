import type { Courseware } from '../core/Courseware';
import type { LoopManager } from '../core/LoopManager';
import { Timer } from '../core/Timer';

/** What a reminder does. It calls `done` when it is over; then the seconds count again. */
export type Remind = (done: () => void) => void;

/** Counts seconds in which the child does nothing, and then reminds it of what is to be done. */
export class IdleWarning {
  readonly game: Courseware;
  /** Whole seconds until a reminder. */
  time = Infinity;
  /** Seconds still to count; endless while stopped. */
  life = Infinity;
  callback: Remind | undefined;
  /** Reminders still to give, without the one that is running; negative: no limit. */
  warningCount = -1;
  repeater: Timer | undefined;

  #fullCount = -1;

  constructor(game: Courseware) {
    this.game = game;
  }

  initRepeater(seconds: number, remind: Remind, count = -1, loop?: LoopManager): void {
    this.stop();
    this.resetAllData(seconds, remind, count);
    this.repeater = new Timer(this.game, { duration: 1000 }, () => this.#countSecond(), loop);
  }

  start(): void {
    this.reset();
    this.repeater?.start();
  }

  /** Begins the countdown anew: the child has done something. Doesn't start a stopped one. */
  reset(keepCount = false): void {
    this.life = this.time;
    if (!keepCount) this.warningCount = this.#fullCount;
  }

  resetAllData(seconds: number, remind: Remind, count = -1): void {
    this.time = Math.ceil(seconds) || Infinity;
    this.callback = remind;
    this.#fullCount = count;
    this.reset();
  }

  stop(): void {
    this.life = Infinity;
    this.repeater?.stop();
  }

  destroy(): void {
    this.stop();
  }

  #countSecond(): void {
    this.life -= 1;
    if (this.life !== 0) return;
    if (this.warningCount !== 0) this.warningCount -= 1;
    this.callback?.(() => this.#goOn());
  }

  #goOn(): void {
    if (this.warningCount !== 0) {
      this.reset(true);
    } else {
      this.warningCount = -1;
      this.stop();
    }
  }
}
