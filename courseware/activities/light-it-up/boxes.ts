/*
 * Builds the boxes of a matching game and runs the dragging between them. While a box is dragged,
 * its position becomes a level from 0 to 1 that drives both the glowing sticks and the loudness of
 * the buzz. Letting go either settles `joined` or sends the box home. A joined box stays where it
 * was dropped until `goHome` is called, so pages should be written and opened with that in mind.
 */
import type { Point, Sprite, Text } from '#stage';
import { draw, fit, otherLook, type Step } from '#flow';
import { tell } from '#flow/awaited';
import table from './static-resource';

export interface Box {
  sprite: Sprite;
  /**
   * Centre of the box at rest, where it returns after a failed drag.
   */
  home: Point;
  /** Shines on the edge that faces the other column. */
  stick: Sprite;
  /**
   * Absent until `write` has been called for the box.
   */
  text?: Text;
}

const { position, leftBox, leftBoxShadow, fontStyle, playSound } = table;
/** An option can't be dragged farther to the right, the box on the right not farther to the left. */
const LIMIT = { option: 330, right: 462 };
/**
 * How far the middle of the stick lies inside the box's edge.
 */
const EDGE = 13;
/** A box that shines less when it is let go goes home. */
const ENOUGH = 0.7;
const HOME = 200;

/** Three boxes on the left and one on the right, which the child brings together. */
export class Boxes {
  readonly options: Box[];
  readonly right: Box;

  constructor(step: Step) {
    // The sign picks the edge for the stick: 1 is the right one, -1 the left one.
    this.options = position.options.map((home) => create(step, home, 1));
    this.right = create(step, position.so, -1);
  }

  get all(): Box[] {
    return [...this.options, this.right];
  }

  /** Writes a phrase into a box in place of the one before. */
  write(step: Step, box: Box, phrase: string): void {
    box.text?.destroy();
    const { width, height } = box.sprite;
    // Offsets count from the middle of the box, as the text is its child. A phrase of four lines
    // starts 15 pixels higher.
    const y = 30 - height / 2 - (phrase.split('\n').length === 4 ? 15 : 0);
    box.text = step.game.add.text(30 - width / 2, y, phrase, fontStyle.optionFont, box.sprite);
    // Leaves 30 pixels free on either side.
    fit(box.text, width - 60, height - 30);
  }

  /** New sticks for a page. */
  dressUp(): void {
    // Drawn once, so that the four sticks of a page match.
    const look = draw(table.glowStick);
    for (const { stick } of this.all) stick.loadTexture(look.image);
  }

  /** Until two boxes are let go that shine enough. Gives the option. `taken` follows each press. */
  joined(asking: Step, open: readonly Box[], taken: (box: Box) => unknown): Promise<Box> {
    const { game } = asking;
    const buzz = game.createMiravoAudio(playSound.glowzizizi.sound, 0.1, true);
    asking.atEnd(() => buzz.stop());
    tell(asking, { items: open, targets: [{ x: LIMIT.option, y: this.right.home.y }] });
    // Lights the right stick and that of one option, and puts out the others. The buzz is at its
    // loudest from a level of 0.2 on.
    const shine = (level: number, option?: Box) => {
      this.right.stick.alpha = level;
      for (const box of this.options) box.stick.alpha = box === option ? level : 0;
      buzz.volume = Math.min(1, 5 * level);
    };
    shine(0);
    return asking.run(
      (dragging) =>
        new Promise<Box>((resolve) => {
          // Only the open options and the right box get handlers, so an option left out can't be
          // dragged.
          for (const box of [...open, this.right]) {
            const { sprite, home } = box;
            let held: Step | undefined;
            let candidate: Box | undefined;
            let level = 0;
            const start = () => {
              // Holds the looks of this one drag, so that ending it takes them back together.
              held = dragging.inner();
              held.light(otherLook(sprite, leftBoxShadow));
              const others = this.options.filter((option) => option !== box);
              // A dragged option dims the other options; the right box doesn't, since it can still
              // go to any open one.
              if (box !== this.right)
                held.light(
                  otherLook(
                    others.map((other) => other.sprite),
                    { alpha: 0.6 },
                  ),
                );
              buzz.play();
              taken(box);
            };
            const update = () => {
              const isRight = box === this.right;
              // Clamped before the level is worked out, as `levelOfOption` compares x with this
              // very limit.
              sprite.x = isRight ? Math.max(LIMIT.right, sprite.x) : Math.min(LIMIT.option, sprite.x);
              // The right box has to find its partner by height, whereas an option is its own
              // candidate.
              const met = isRight ? open.findLast((option) => isInLine(option.sprite, sprite)) : box;
              if (met) {
                candidate = met;
                level = isRight ? levelOfRight(sprite) : levelOfOption(sprite, this.right.sprite);
              }
              shine(level, candidate);
            };
            const stop = async () => {
              held?.end();
              buzz.pause();
              // Must be read before the level is reset. Exactly 0.7 isn't enough.
              const isJoined = level > ENOUGH && candidate;
              level = 0;
              shine(0);
              if (isJoined) resolve(isJoined);
              else await dragging.move(sprite, { x: home.x, y: home.y }, 10);
            };
            sprite.inputEnabled = true;
            sprite.drag = { toTop: true };
            sprite.events.onDragStart.add(start);
            sprite.events.onDragUpdate.add(update);
            sprite.events.onDragStop.add(stop);
            // Takes the same functions off again, or the next call of `joined` would add a second
            // set to these sprites.
            dragging.atEnd(() => {
              held?.end();
              sprite.inputEnabled = false;
              sprite.drag = null;
              sprite.events.onDragStart.remove(start);
              sprite.events.onDragUpdate.remove(update);
              sprite.events.onDragStop.remove(stop);
            });
          }
        }),
    );
  }

  goHome(step: Step): Promise<unknown> {
    // The four boxes move together, and the promise waits for the last of them.
    return Promise.all(this.all.map(({ sprite, home }) => step.move(sprite, { x: home.x, y: home.y }, HOME)));
  }
}

function create(step: Step, home: Point, side: number): Box {
  const sprite = step.sprite(home.x, home.y, leftBox, { anchor: 0.5 });
  const stick = sprite.addChild(
    step.game.createSprite(side * (sprite.width / 2 - EDGE), 0, table.glowStick[0]),
  );
  stick.anchor.set(0.5);
  stick.alpha = 0;
  return { sprite, home, stick };
}

/**
 * A hidden option can't be matched.
 */
const isInLine = (option: Sprite, right: Sprite): boolean =>
  option.visible && Math.abs(option.y - right.y) < option.width / 2;

const clamp = (level: number): number => Math.max(0, Math.min(1, level));

/** At its limit only the height counts. */
function levelOfOption(option: Sprite, right: Sprite): number {
  const distance = Math.abs(option.y - right.y);
  // A box 100 high gets 1 up to 50 pixels off, 0.4 at 80 and 0 from 100.
  if (option.x === LIMIT.option) return clamp((option.height - distance) / (option.height / 2));
  // Short of the limit the glow grows with x: 168 gives 0, 252 gives 0.5, and from about 286 it
  // passes `ENOUGH`.
  return isInLine(option, right) ? clamp((option.x - 168) / 168) : 0;
}

/**
 * Grows as the box moves left from its home; more than 119 of the 170 pixels are needed to join.
 */
const levelOfRight = ({ x }: Sprite): number => clamp((position.so.x - x) / 170);
