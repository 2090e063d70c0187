/*
 * Builds a letter tile: a panel with its letter in the middle and a hidden ring around it. The
 * game moves the tile and shows the ring from outside.
 */
import type { Sprite } from '#stage';
import { SpriteNew } from '#framework/core/bitmapFilter';
import type { Courseware } from '#framework/core/Courseware';
import table from '../static-resource';

const { wordBg, whiteBg, wordCurrentBg } = table.pageImages;

/** A letter with a frame that points it out. */
export class Tile extends SpriteNew {
  /**
   * Keeps the starting place, so that a tile moved to a line can be sent back.
   */
  readonly home: { x: number; y: number };
  readonly ring: Sprite;

  constructor(
    game: Courseware,
    readonly letter: string,
    x: number,
    y: number,
    isGiven = false,
  ) {
    super(game, x, y, (isGiven ? whiteBg : wordBg).image);
    game.world.add(this);
    this.home = { x, y };
    // The ring is 106 by 112 and the panel 86 by 92, so -10 leaves 10 on each side.
    this.ring = this.addChild(game.createSprite(-10, -10, wordCurrentBg));
    this.ring.visible = false;
    const style = { font: 'Century Gothic', fontWeight: 'bold', fontSize: 56, fill: 'black' };
    game.add.text(this.width / 2, this.height / 2, letter, style, this).anchor.set(0.5);
  }
}
