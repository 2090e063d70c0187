/*
 * Creates what a game shows, along with pictures and tweens, and hands each new object the game or
 * the tweens it belongs to. Whatever stands on the stage passes through `#place`, which adds it to
 * a parent and returns it with its own type, so a caller can go on with it at once. Pictures and
 * tweens have no place in the tree and are returned as they are.
 */
import type { DisplayObject } from './display';
import type { Game } from './game';
import { Graphics } from './graphics';
import { Group } from './group';
import { BitmapData } from './picture';
import { type Look, Sprite } from './sprite';
import { Text, type TextStyle } from './text';
import { TileSprite } from './tileSprite';
import { Tween, type Tweens } from './tween';

/** Makes objects and puts them where the last argument says, else into the world. */
export class Factory {
  #game: Game;
  #tweens: Tweens;

  constructor(game: Game, tweens: Tweens) {
    this.#game = game;
    this.#tweens = tweens;
  }

  sprite(x = 0, y = 0, look: Look | null = null, frame: number | string = 0, into?: DisplayObject): Sprite {
    return this.#place(new Sprite(this.#game, x, y, look, frame), into);
  }

  text(x: number, y: number, text: string, style?: TextStyle, into?: DisplayObject): Text {
    return this.#place(new Text(this.#game, x, y, text, style), into);
  }

  tileSprite(
    x: number,
    y: number,
    width: number,
    height: number,
    look: Look,
    into?: DisplayObject,
  ): TileSprite {
    return this.#place(new TileSprite(this.#game, x, y, width, height, look), into);
  }

  graphics(x = 0, y = 0, into?: DisplayObject): Graphics {
    return this.#place(new Graphics(this.#game, x, y), into);
  }

  group(into?: DisplayObject): Group {
    return this.#place(new Group(this.#game), into);
  }

  bitmapData(width: number, height: number): BitmapData {
    // Needs nothing from the game, so the picture isn't tied to it here.
    return new BitmapData(width, height);
  }

  tween<T extends object>(target: T): Tween<T> {
    return new Tween(this.#tweens, target);
  }

  /**
   * The world is looked up at the call, not when the factory is made, so it may be set later.
   * `DisplayObject.add` returns the object even if a destroyed parent refuses it; it then has no
   * parent.
   */
  #place<T extends DisplayObject>(object: T, into: DisplayObject = this.#game.world): T {
    return into.add(object);
  }
}
