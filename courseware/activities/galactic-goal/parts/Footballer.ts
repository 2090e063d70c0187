/*
 * Shows a player as five animations, one for each pose, of which a single one is visible at a
 * time. Changes of pose all go through `#show`, which also stops the other animations. Kicking and
 * hitting play once, pass into the pose after the shot and end in standing, unless another pose
 * was set meanwhile. Running is independent of the pose; callers check `isMoving` first, since
 * `move` itself doesn't refuse a second run.
 */
import type { Group, Point } from '#stage';
import { playOnce, type Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { SilPlayer } from '#framework/plugins/SilPlayer';

/** In the order of their animations. */
const POSES = ['standing', 'ready', 'kicking', 'after', 'hitting'] as const;
type Pose = (typeof POSES)[number];

/**
 * These run until the pose changes; the others are played once, by `#once`.
 */
const LOOPS = new Set<Pose>(['standing', 'ready']);
const LANES = 3;
/**
 * A run across two lanes takes 600 ms.
 */
const MS_A_LANE = 300;

/** Runs between three lanes and kicks the ball. */
export class Footballer {
  readonly group: Group;
  lane: number;
  /** Between two lanes. */
  isMoving = false;
  #pose: Pose = 'standing';
  /**
   * The height of lane 0, from which the other lanes are counted.
   */
  readonly #top: number;
  readonly #spacing: number;
  readonly #animations: Record<Pose, SilPlayer>;

  constructor(
    game: Courseware,
    { x, y }: Point,
    { team, lane, spacing }: { team: readonly { json: string }[]; lane: number; spacing: number },
  ) {
    this.lane = lane;
    this.#top = y;
    this.#spacing = spacing;
    this.group = game.add.group();
    this.group.position.set(x, y + spacing * lane);
    const animations = POSES.map((pose, i) => {
      // The team's entries are matched to the poses by index, so it needs at least five, in the
      // order of POSES.
      const animation = new SilPlayer(game, team[i].json, { playSpeed: 3, isLoop: LOOPS.has(pose) });
      return [pose, this.group.add(animation)] as const;
    });
    this.#animations = Object.fromEntries(animations) as Record<Pose, SilPlayer>;
    this.#show('standing');
  }

  get pose(): Pose {
    return this.#pose;
  }

  stand(): void {
    this.#show('standing');
  }

  /** With the ball. */
  ready(): void {
    this.#show('ready');
  }

  /** Over when the ball flies off. */
  async kick(step: Step): Promise<void> {
    await this.#once(step, 'kicking');
    // Not awaited, so that the caller can let the ball go while the player still swings out.
    void this.#calmDown(step);
  }

  /** Sends a ball back that flies in. */
  async hit(step: Step): Promise<void> {
    await this.#once(step, 'hitting');
    // A caller may have set another pose during the hit, such as `ready`; that one must stay.
    if (this.#pose === 'hitting') await this.#calmDown(step);
  }

  /** Stays on the field. */
  async move(step: Step, lane: number): Promise<void> {
    // Lane 3 becomes 2 and lane -1 becomes 0. The new lane is set before the run begins, so `lane`
    // tells where he is going.
    this.lane = Math.min(LANES - 1, Math.max(0, lane));
    const y = this.#top + this.#spacing * this.lane;
    const way = Math.abs(y - this.group.y);
    if (!way) return;
    this.isMoving = true;
    // The time follows the distance, so the speed is the same for one lane or two.
    await step.move(this.group, { y }, (way / this.#spacing) * MS_A_LANE);
    this.isMoving = false;
  }

  async #calmDown(step: Step): Promise<void> {
    await this.#once(step, 'after');
    // Only an undisturbed swing ends in standing; a new kick or `ready` takes precedence.
    if (this.#pose === 'after') this.stand();
  }

  async #once(step: Step, pose: Pose): Promise<void> {
    this.#show(pose);
    await playOnce(step, this.#animations[pose]);
  }

  #show(pose: Pose): void {
    this.#pose = pose;
    for (const [name, animation] of Object.entries(this.#animations)) {
      animation.visible = name === pose;
      if (name !== pose) animation.stop();
    }
    // Poses that play once are started by `playOnce` instead.
    if (LOOPS.has(pose)) this.#animations[pose].start();
  }
}
