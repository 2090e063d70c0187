/*
 * Draws a conversation as coloured bubbles inside a fixed window and returns them, so that the
 * caller can make them speak. The bubbles hang in one graphics object, the column, so changing its
 * `y` moves them together. A short column is centred; a long one can be moved by dragging, thumb
 * or wheel, and all three go through `put`, which keeps column and thumb in step.
 */
import type { Step } from '#flow';
import '#framework/phaserplugins/EditGraphics';
import '#framework/richtext/PhaserRichText';
import type { PhaserRichText } from '#framework/richtext/PhaserRichText';
import type { DisplayObject, Graphics } from '#stage';

export interface BubbleEntry {
  /** Escaped HTML. */
  text: string;
  /** Of the speaker on the right. */
  isRight?: boolean;
  sound?: string;
}
export interface Bubble {
  sprite: DisplayObject;
  text: PhaserRichText;
  sound?: string;
}

const WINDOW = { x: 377, y: 70, width: 380, height: 460 };
const GAP = 26;
const TAIL = 40;
const LEAST_THUMB = 40;

/** Speech bubbles one below the other. What is higher than its window can be scrolled. It goes with the step. */
export function drawColumn(step: Step, entries: readonly BubbleEntry[]): Bubble[] {
  const { x, y, width, height } = WINDOW;
  const { add } = step.game;
  const column = step.own(add.graphics(x, y));
  // The mask is drawn in stage coordinates and is no child of the column, so it stays in place
  // while the column scrolls.
  column.mask = step.own(add.graphics()).beginFill().drawRect(x, y, width, height).endFill();
  let below = 0;
  const bubbles = entries.map((entry) => {
    const bubble = drawBubble(step, column, entry, below);
    // The gap also follows the last bubble: two of height 50 give 152, and the column then moves
    // down by (460 - 152) / 2 = 154.
    below += bubble.sprite.height + GAP;
    return bubble;
  });
  if (below > height) scroll(step, column, below);
  else column.y += (height - below) / 2;
  return bubbles;
}

/**
 * The tail is added before the bubble, which therefore covers its root. The text keeps 10 free at
 * the sides and 5 above and below. A right bubble of width 200 starts at 380 - 200 = 180, a left
 * one at 0.
 */
function drawBubble(step: Step, column: Graphics, entry: BubbleEntry, y: number): Bubble {
  const { text, isRight, sound } = entry;
  const { add } = step.game;
  const colour = isRight ? '#7ECEF4' : '#FACD89';
  const written = add.richtext(10, 5, text);
  written.maxwidth = 340;
  const width = written.width + 20;
  const height = written.height + 10;
  const x = isRight ? WINDOW.width - width : 0;
  const tip = isRight ? { x: x + width - 30, y: y + height - 10 } : { x: 30, y: y + height + 5 };
  const tail = add.editgraphics(tip.x, tip.y, TAIL, TAIL, colour, 0, 3, column);
  tail.anchor.set(0.5);
  tail.angle = isRight ? 30 : 210;
  const sprite = add.editgraphics(x, y, width, height, colour, 12, 0, column);
  sprite.addChild(written);
  return { sprite, text: written, sound };
}

/** By the column itself, by its thumb and by the wheel. */
function scroll(step: Step, column: Graphics, length: number): void {
  const { x, y: top, width, height } = WINDOW;
  const { game } = step;
  // Must be above zero, as `rate` divides by it; the caller scrolls only what is higher than the
  // window.
  const range = length - height;
  // At length 1000 the range is 540, the thumb stays at 40 and moves 420 for the column's 540. At
  // length 600 it is 320 high and both move by the same 140.
  const thumbHeight = Math.max(LEAST_THUMB, height - range);
  const rate = (height - thumbHeight) / range;
  // An invisible ground over the full length, so that the column can also be grabbed between the
  // bubbles.
  column.beginFill(0, 0).drawRect(0, 0, width, length).endFill();
  const thumb = step.own(game.add.graphics(x + width + 16, top));
  thumb.beginFill(0, 0.1).drawRoundedRect(0, 0, 10, thumbHeight, 5).endFill();

  const put = (y: number) => {
    column.y = Math.min(top, Math.max(top - range, y));
    thumb.y = top + (top - column.y) * rate;
  };
  for (const held of [column, thumb]) {
    held.inputEnabled = true;
    held.drag = { horizontal: false };
  }
  column.events.onDragUpdate.add(() => put(column.y));
  thumb.events.onDragUpdate.add(() => put(top - (thumb.y - top) / rate));
  const turn = (_up: boolean, _pointer: unknown, distance: number) => put(column.y - distance);
  game.input.wheelCallback = turn;
  // The callback belongs to the whole game. If another one has been set since, it must stay.
  step.atEnd(() => {
    if (game.input.wheelCallback === turn) game.input.wheelCallback = null;
  });
}
