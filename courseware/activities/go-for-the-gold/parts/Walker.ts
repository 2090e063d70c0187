import type { Graphics, Group, Point } from '#stage';
import type { Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { BODY } from './Floor';

/** A view is larger than the body: there is room to hop. */
const ROOM = { x: 6, y: 16 };

interface Views {
  side: string;
  up: string;
  down: string;
  /** The side view looks to the left. */
  looksLeft?: boolean;
}

/** Somebody who walks through the maze, seen from the side, from behind or from the front. */
export class Walker {
  readonly group: Group;
  /** Takes the presses: a finger is wider than a body. */
  readonly handle: Graphics;
  readonly #views: Record<'side' | 'up' | 'down', SilPlayer>;
  readonly #looksLeft: boolean;
  #seen: SilPlayer;

  constructor(step: Step, layer: Group, { side, up, down, looksLeft = false }: Views, place: Point) {
    const { game } = step;
    this.group = game.add.group(layer);
    const view = (name: string) => this.group.add(animation(game, name, { x: -ROOM.x, y: -ROOM.y }));
    this.#views = { side: view(side), up: view(up), down: view(down) };
    this.#looksLeft = looksLeft;
    this.#seen = this.#views.side;
    this.#views.up.visible = this.#views.down.visible = false;
    this.handle = game.add.graphics(0, 0, this.group).beginFill(0, 0);
    this.handle.drawRect(-30, -30, BODY.width + 60, BODY.height + 60);
    this.place = place;
    step.atEnd(() => this.stand());
  }

  get place(): Point {
    const { x, y } = this.group;
    return { x, y };
  }
  set place({ x, y }: Point) {
    this.group.position.set(x, y);
  }

  /** Turns towards a direction and moves its legs. */
  face(right: number, down: number): void {
    const { side } = this.#views;
    const view = right ? side : down < 0 ? this.#views.up : this.#views.down;
    if (view !== this.#seen) {
      this.stand();
      this.#seen.visible = false;
      view.visible = true;
      this.#seen = view;
    }
    if (right) {
      const isMirrored = right < 0 !== this.#looksLeft;
      side.scale.x = isMirrored ? -1 : 1;
      side.x = isMirrored ? BODY.width + ROOM.x : -ROOM.x;
    }
    view.start();
  }

  stand(): void {
    if (this.group.game) this.#seen.stopNoGoFirst();
  }
}

export const animation = (game: Courseware, name: string, place?: Point, isLoop = true): SilPlayer =>
  new SilPlayer(game, name, { ...place, isLoop, playSpeed: 3 });
