/*
 * Draws the show's host from layered parts and animates his face. The parts share one group, which
 * starts at x -250, so enter must bring him in before he takes part. A spoken line gets a light
 * from speaks: starting it sets the expression and moves the mouth, stopping it puts both back to
 * rest.
 */
import type { Group, Sprite } from '#stage';
import type { Light, Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from '../static-resource';

type Brow = 'left' | 'neutral' | 'right';
type Eyes = 'blink' | 'neutral';

/** The host of the show. His mouth moves while he speaks. */
export class Host {
  readonly group: Group;
  readonly #body: SilPlayer;
  readonly #mouth: SilPlayer;
  readonly #brow: Sprite;
  readonly #eyes: Sprite;

  constructor(game: Courseware) {
    this.group = game.add.group();
    this.group.x = -250;
    const slow = { isLoop: false, playSpeed: 8 };
    this.#body = this.group.add(new SilPlayer(game, table.duanbei.json, { ...slow, y: 240 }));
    this.#mouth = this.group.add(new SilPlayer(game, table.sil.mouth, { x: 32, y: 266, playSpeed: 8 }));
    this.#brow = this.group.add(game.createSprite(50, 286, table.guy_brow_neutral));
    this.#eyes = this.group.add(game.createSprite(50, 312, table.guy_eyes_neutral));
    this.changeExpression('neutral', 'neutral');
  }

  async enter(step: Step): Promise<void> {
    await step.move(this.group, { x: 0 }, 1000);
  }

  wave(): void {
    this.#body.restart();
  }

  /** Shines while he says something. */
  speaks(brow: Brow, eyes: Eyes = 'neutral'): Light {
    return {
      start: () => {
        this.changeExpression(brow, eyes);
        this.#mouth.start();
      },
      stop: () => {
        // A line may be stopped after the group is destroyed and its game is gone; sprites that no
        // longer exist must not be given new textures.
        if (!this.group.game) return;
        this.#mouth.stop();
        // Otherwise the mouth would stay as it was when it stopped, perhaps half open.
        this.#mouth.drawFrameById(0);
        this.changeExpression('neutral', 'neutral');
      },
    };
  }

  changeExpression(brow: Brow, eyes: Eyes): void {
    this.#brow.loadTexture(table[`guy_brow_${brow}`].image);
    // Neutral brows sit at 297 and the other two at 289, whatever y they had before.
    this.#brow.y = 286 + (brow === 'neutral' ? 11 : 3);
    this.#eyes.loadTexture(table[`guy_eyes_${eyes}`].image);
  }
}
