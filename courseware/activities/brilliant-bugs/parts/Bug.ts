import type { Point, Text } from '#stage';
import { fit, type Light, otherLook, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import table from '../static-resource';

const FLIGHT = 2000;
/** The angles through which it rocks as it flies. */
const ROCKING = [5, 10, 5, 0, -5, -10, -5, 0, 5, 10, 5, 0, -5, -10, -5, 0];
const SIZE = 0.5;
/** The middle of the word on its sign, from the bug's own middle. */
const SIGN = { x: -165, width: 460, height: 100, edge: 24 };

export const YELLOW = '#ffff00';

/** A bug that carries a word on its back. */
export class Bug {
  readonly sprite: SpriteNew;
  readonly letters: Text[] = [];
  readonly #sign;

  constructor(
    readonly step: Step,
    index: number,
    word: string,
    place: Point,
  ) {
    const { game } = step;
    const { images } = table.bugs;
    this.sprite = step.sprite(place.x, place.y, images[index % images.length], { anchor: 0.5 });
    this.sprite.scale.set(SIZE);
    this.#sign = game.add.group(this.sprite);
    const style = { font: Constant.DEFAULT_FONT, fontWeight: '600', fontSize: 80, fill: '#000000' };
    let x = 0;
    for (const letter of word) {
      const text = game.add.text(x, 0, letter, style, this.#sign);
      text.anchor.set(0, 0.5);
      x += text.width;
      this.letters.push(text);
    }
    const board = game.add.graphics(0, 0, this.#sign).beginFill(0x58b957);
    board.drawRoundedRect(-SIGN.edge, -SIGN.height / 2, x + 2 * SIGN.edge, SIGN.height, 30);
    this.#sign.addChild(board, 0);
    fit(this.#sign, SIGN.width);
    this.#sign.x = SIGN.x - (x * this.#sign.scale.x) / 2;
  }

  /** How far its word reaches behind it. */
  static readonly LENGTH = SIZE * (SIGN.width / 2 - SIGN.x);

  /** The word while it is heard. */
  get light(): Light {
    return otherLook(this.letters, { fill: YELLOW });
  }

  carries(isThere: boolean): void {
    this.#sign.visible = isThere;
  }

  /** Where it flies so that its word lies with its middle at this place. */
  static placeFor({ x, y }: Point): Point {
    return { x: x - SIGN.x * SIZE, y };
  }

  fly(to: Partial<Point>): Promise<void> {
    return this.step.run(async (flying) => {
      const buzz = flying.game.playSoundLoop(table.bugsSound.sound, 0.4);
      flying.atEnd(() => buzz.stop());
      buzz.play();
      void flying.move(this.sprite, { angle: ROCKING }, FLIGHT);
      await flying.move(this.sprite, to, FLIGHT);
      this.sprite.angle = 0;
    });
  }

  /** To the right, until nothing of it is seen. */
  leave(): Promise<void> {
    return this.fly({ x: this.step.game.width + Bug.LENGTH, y: 400 });
  }
}
