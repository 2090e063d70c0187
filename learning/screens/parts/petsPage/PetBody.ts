import { type Game, Group, type Sprite } from '#stage';
import { cellsOf, type Figure, pose } from '#learning/lib/petFigure';

/** One of the pet's figures on the stage. It stands on its feet, and moves while it is seen. */
export class PetBody extends Group {
  /** The parts that can be tapped. */
  readonly parts: Sprite[];
  /** How wide and high the panda is, without what it wears on its head. */
  readonly fullWidth: number;
  readonly fullHeight: number;
  #figure: Figure;

  constructor(game: Game, figure: Figure, picture: string, size: number) {
    super(game);
    this.#figure = figure;
    this.scale.set(size);
    this.fullWidth = figure.width * size;
    this.fullHeight = figure.height * size;
    this.parts = figure.bones.map(() => game.add.sprite(0, 0, picture, 0, this));
  }

  /** Its parts as they look in an outfit. */
  dress(cloth: number): void {
    const cells = cellsOf(this.#figure, cloth);
    this.#figure.bones.forEach(({ part }, i) => {
      const [x, y, width, height, jointX, jointY] = cells[part ?? ''] ?? [0, 0, 0, 0, 0, 0];
      this.parts[i].crop({ x, y, width, height });
      this.parts[i].anchor.set(jointX / (width || 1), jointY / (height || 1));
    });
  }

  /** Stands as it does after so many seconds of a movement. */
  move(does: string, seconds: number): void {
    const { density } = this.#figure;
    pose(this.#figure, does, seconds).forEach((placed, i) => {
      const part = this.parts[i];
      part.visible = placed.part !== undefined && placed.alpha > 0;
      if (!part.visible) return;
      part.position.set(placed.x, placed.y);
      part.scale.set(placed.scaleX / density, placed.scaleY / density);
      part.rotation = placed.turn;
      part.alpha = placed.alpha;
    });
  }
}
