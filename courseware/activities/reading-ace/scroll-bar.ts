/*
 * Cuts a group down to a window and moves it up and down behind it. Arrows, handle, wheel and
 * finger all end in one method, which limits the offset and then sets the group and the handle
 * from it, so the two can't drift apart. Content that needs no scrolling gets the mask but no
 * controls.
 */
import type { Graphics, Group, Pointer, Rect, Sprite } from '#stage';
import { otherLook, type Step } from '#flow';
import { inRectArea } from '#framework/util/geometry';
import table from './static-resource';

const TOP = 50;
const HEIGHT = 450;
const ARROW = 100;
const WHEEL = 40;

/** A column that is longer than its window. The child moves it by arrows, handle and wheel, and with its finger. */
export class ScrollBar {
  readonly panel: Group;
  readonly #range: number;
  readonly #window: Rect;
  #offset = 0;
  #handle?: { sprite: Sprite; top: number; way: number };

  /** `bottom` is that of the content. With `isHeld` its own things take the finger. */
  constructor(
    step: Step,
    panel: Group,
    {
      x,
      width,
      bottom,
      barX,
      isHeld,
    }: { x: number; width: number; bottom: number; barX: number; isHeld?: boolean },
  ) {
    const { game } = step;
    this.panel = panel;
    // With a bottom of 600 the range is 150. Scrolled to the end, the content stops at 450, which
    // leaves 50 free above the lower edge of the window.
    this.#range = Math.max(0, bottom - HEIGHT);
    this.#window = { x, y: TOP, width, height: HEIGHT };
    const cut = step.own(game.add.graphics()).beginFill(0xffffff);
    panel.mask = cut.drawRect(x, TOP, width, HEIGHT);
    if (!this.#range) return;
    // A grip would lie over the content and take the drags that are meant for the cards.
    if (!isHeld) this.#createGrip(step);
    this.#createBar(step, barX);
    const { input } = game;
    const { wheelCallback: other } = input;
    const wheel = (isUp: boolean, pointer: Pointer, distance: number) => {
      const isOver = inRectArea(pointer, this.#window, width, HEIGHT);
      if (isOver) this.scroll(isUp ? -WHEEL : WHEEL);
      else other?.(isUp, pointer, distance);
    };
    input.wheelCallback = wheel;
    step.atEnd(() => {
      // If another handler was set later, it stays.
      if (input.wheelCallback === wheel) input.wheelCallback = other;
    });
  }

  /** By so many pixels, as far as it goes. */
  scroll(by: number): void {
    this.#show(this.#offset + by);
  }

  toTop(): void {
    this.#show(0);
  }

  #show(offset: number): void {
    this.#offset = Math.max(0, Math.min(this.#range, offset));
    this.panel.y = -this.#offset;
    if (!this.#handle) return;
    const { sprite, top, way } = this.#handle;
    // The handle exists only with a range above 0, so this never divides by 0.
    sprite.y = top + (way * this.#offset) / this.#range;
  }

  /** Lies over the content and follows the finger, and the content with it. */
  #createGrip(step: Step): void {
    const { x, y, width, height } = this.#window;
    const grip: Graphics = step
      .own(step.game.add.graphics())
      .beginFill(0, 0.001)
      .drawRect(x, y, width, height);
    grip.inputEnabled = true;
    grip.drag = { horizontal: false };
    let last = 0;
    grip.events.onDragUpdate.add(() => {
      // The grip itself is dragged. Pulled up to -30 it scrolls by 30, and on to -50 by another
      // 20.
      this.scroll(last - grip.y);
      last = grip.y;
    });
    // Back over the window, ready for the next drag.
    grip.events.onDragStop.add(() => (grip.y = last = 0));
  }

  #createBar(step: Step, x: number): void {
    step.sprite(x, TOP, table.scrollPanel);
    const up = step.sprite(x, TOP, table.topArrow);
    const down = step.sprite(x, TOP + HEIGHT, table.botArrow, { anchor: [0, 1] });
    const sprite = step.sprite(x + up.width / 2, TOP + up.height, table.handle, { anchor: [0.5, 0] });
    const top = sprite.y;
    // With arrows 26 high and a handle of 80, 318 of the 450 are left to move in.
    const way = HEIGHT - up.height - down.height - sprite.height;
    this.#handle = { sprite, top, way };
    sprite.inputEnabled = true;
    sprite.drag = { horizontal: false };
    // The reverse of the sum in #show: at 318 of way and a range of 150, a handle pulled 159 down
    // gives an offset of 75. Pulled too far, it is set back to the end of its way.
    sprite.events.onDragUpdate.add(() => this.#show(((sprite.y - top) * this.#range) / way));
    step.whenPressed([up, down], (arrow) => this.scroll(arrow === up ? -ARROW : ARROW), {
      held: (arrow, press) => press.light(otherLook(arrow, { alpha: 0.6 })),
    });
  }
}
