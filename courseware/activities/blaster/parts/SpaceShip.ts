import { type DisplayObject, type Point, Sprite } from '#stage';
import type { Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';

interface Bullet {
  image: string;
  sound: string;
  /** The ship has two guns. */
  isTwo: boolean;
}

/** How far before a stone it stops, and how far below its middle it aims. */
const DISTANCE = 100;
const BELOW = 40;
const SPEED = 2;

/** Without a turn its nose is up. */
export class SpaceShip extends Sprite {
  readonly #game: Courseware;
  readonly #bullet: Bullet;

  constructor(game: Courseware, image: string, bullet: Bullet) {
    super(game, 0, 0, image);
    this.anchor.set(0.5);
    this.#game = game;
    this.#bullet = bullet;
  }

  /** Turns its nose to a stone and stops before it. */
  flyTo(step: Step, { x, y }: Point): Promise<void> {
    const [right, down] = [x - this.x, y + BELOW - this.y];
    const rotation = right || down ? Math.atan2(down, right) + Math.PI / 2 : this.rotation;
    const place = {
      x: x - DISTANCE * Math.sin(rotation),
      y: y + BELOW + DISTANCE * Math.cos(rotation),
    };
    return step.move(this, { ...place, rotation }, 500);
  }

  /** Over when the shot is about to hit. */
  fire(step: Step, { x, y }: Point): Promise<void> {
    const { image, sound, isTwo } = this.#bullet;
    const bullet = step.own(this.#game.add.group(this.parent ?? undefined));
    for (const aside of isTwo ? [20, -20] : [0])
      bullet.add(this.#game.createSprite(aside, 0, image, { anchor: 0.5 }));
    this.bringToTop();
    bullet.position.set(this.x, this.y);
    bullet.rotation = this.rotation;
    const distance = this.#game.util.getDistance(this, { x, y });
    void step.move(bullet, { x, y }, distance / SPEED).then(() => bullet.destroy());
    this.#game.playOneSound(sound);
    return step.wait(200);
  }
}

/** Pieces of a stone fly off in all directions. */
export function explode(step: Step, { x, y }: Point, into: DisplayObject, fragment: () => string): void {
  const { game } = step;
  const random = (from: number, to: number) => from + game.util.rndInt(1000) * ((to - from) / 1000);
  const explosion = step.own(game.add.group(into));
  explosion.position.set(x, y);
  for (let i = 0; i < 8; i++) {
    const piece = explosion.add(game.createSprite(0, 0, fragment(), { anchor: 0.5 }));
    const [direction, distance] = [random(0, 2 * Math.PI), random(1000, 1400)];
    const place = { x: distance * Math.cos(direction), y: distance * Math.sin(direction) };
    void step.move(piece, { ...place, rotation: random(-3 * Math.PI, 3 * Math.PI) }, 3000);
  }
  void step.wait(3100).then(() => explosion.destroy());
}
