/*
 * Shows the monster as a chain of players: each change of action builds a new one from the table
 * entry for action and level and destroys the one before. `perform` and `jumpTo` both finish in
 * `idle`, so whoever awaits them finds it standing at the target.
 */
import { Easing, type Group } from '#stage';
import { type Light, otherLook, type Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from '../static-resource';

type Action = keyof typeof table.sil;

const GROUND = 220;

/** The monster in whatever it does now. With each meal it grows by a level. */
export class Monster {
  /**
   * Index into the six entries of each action, so 0 to 5; a change shows only with the next
   * action.
   */
  level = 0;
  readonly #game: Courseware;
  #shown!: SilPlayer;
  #layer?: Group;

  constructor(game: Courseware) {
    this.#game = game;
    this.idle();
  }

  /**
   * Replaced with each action, so fetch it afresh instead of keeping it.
   */
  get sprite(): SilPlayer {
    return this.#shown;
  }

  /** Where it belongs from now on. */
  enter(layer: Group): void {
    this.#layer = layer;
    layer.add(this.#shown);
  }

  idle(x?: number, y?: number): void {
    this.#show('idle', { isLoop: true, x, y });
  }

  /** Makes it shine. */
  light(): Light {
    return otherLook(this.#shown, { miravoFilters: [this.#game.FiltersObject.goldFilter] });
  }

  /** Does something once and stands still again. */
  async perform(step: Step, action: Action, place?: { x: number; y: number }, playSpeed = 5): Promise<void> {
    await step.run(
      () =>
        new Promise<void>((resolve) => {
          this.#show(action, { ...place, playSpeed, onStop: resolve });
        }),
    );
    this.idle(place?.x, place?.y);
  }

  /** Jumps in an arc so that it comes down over a point. */
  async jumpTo(step: Step, x: number, y = GROUND, { top = 60, ms = 1000 } = {}): Promise<void> {
    // Read before `#show` swaps the player, so that the jump starts where the monster stands and
    // not at the table's default place.
    const { x: fromX, y: fromY } = this.#shown;
    this.#show('jump', { x: fromX, y: fromY, playSpeed: 5 });
    const monster = this.#shown;
    const rise = async () => {
      await step.move(monster, { y: top }, ms / 2, Easing.Cubic.Out);
      await step.move(monster, { y }, ms / 2, Easing.Cubic.In);
    };
    // The sprite's x lies 160 left of the point aimed at: a stone at 300 gives 140.
    await Promise.all([step.move(monster, { x: x - 160 }, ms), rise()]);
    this.idle(x - 160, y);
  }

  #show(
    action: Action,
    { isLoop = false, playSpeed = 10, ...options }: ConstructorParameters<typeof SilPlayer>[2] = {},
  ) {
    const { name, x, y } = table.sil[action][this.level];
    const shown = new SilPlayer(this.#game, name, {
      isLoop,
      playSpeed,
      autoPlay: true,
      ...options,
      x: options.x ?? x,
      y: options.y ?? y,
    });
    this.#shown?.destroy();
    this.#shown = shown;
    // A new player belongs to no group yet; before the first `enter` there is none to join.
    this.#layer?.add(shown);
  }
}
