import { BitmapData, DisplayObject, Group, type Signal, type Sprite, type Text } from '#stage';
import type { Courseware } from '../core/Courseware';

export interface Place {
  x: number;
  y: number;
  /** Counted from the right or the bottom edge. */
  right?: boolean;
  bottom?: boolean;
}

type Size = { width: number; height: number };

/** What lies within a group, also in groups inside it. */
export const membersOf = (object: DisplayObject): DisplayObject[] =>
  object instanceof Group ? object.children.flatMap(membersOf) : [object];

const centreOf = (object: DisplayObject) => {
  const { x, y, width, height } = object.getBounds();
  return { x: x + width / 2, y: y + height / 2 };
};

/** Helpers that place, fit and cut what stands on the stage of one activity. */
export class Layout {
  constructor(readonly game: Courseware) {}

  /** The picture fitted into a box of this size; the sprite itself goes out of sight. */
  setImageScale(sprite: Sprite, width: number, height: number, fillColour?: string): Sprite {
    const ratio = Math.abs(sprite.height / sprite.width);
    const size =
      width * ratio > height ? { width: height / ratio, height } : { width, height: width * ratio };
    const box = new BitmapData(width, height);
    if (fillColour) {
      box.ctx.fillStyle = fillColour;
      box.ctx.fillRect(0, 0, width, height);
    }
    paint(box, sprite, { x: (width - size.width) / 2, y: (height - size.height) / 2, ...size });
    return this.#replace(sprite, box);
  }

  /** The picture with round corners. */
  setImageRadious(sprite: Sprite, radius: number): Sprite {
    const size = { width: Math.abs(sprite.width), height: Math.abs(sprite.height) };
    const box = new BitmapData(size.width, size.height);
    this.drawRoundedRect(box.ctx, 0, 0, size.width, size.height, radius);
    box.ctx.clip();
    paint(box, sprite, { x: 0, y: 0, ...size });
    return this.#replace(sprite, box);
  }

  /** The path of a rectangle with round corners; nothing is filled yet. */
  drawRoundedRect(
    ctx: CanvasRenderingContext2D,
    x: number,
    y: number,
    width: number,
    height: number,
    radius: number,
  ): void {
    ctx.beginPath();
    ctx.roundRect(x, y, width, height, Math.min(radius, width / 2, height / 2));
  }

  getPosition({ width, height }: Size, { x, y, right, bottom }: Place) {
    return {
      x: right ? this.game.width - x - width : x,
      y: bottom ? this.game.height - y - height : y,
    };
  }

  setPosition(object: DisplayObject, place: Place): void {
    const { x, y } = this.getPosition(object, place);
    object.revive().position.set(x, y);
  }

  wrapWord(text: Text, width: number): void {
    while (text.width > width && text.text) text.setText(text.text.slice(0, -1));
  }

  /** Shortens a text that is too wide and ends it with "..."; its middle stays where it is. */
  ellipsisText(text: Text, width: number): void {
    if (text.width <= width) return;
    const middle = text.x + text.width / 2;
    while (text.width > width && text.text) text.setText(text.text.slice(0, -2));
    text.setText(`${text.text}...`);
    text.x = middle - text.width / 2;
  }

  offsetGroup(group: DisplayObject, x: number, y: number): void {
    for (const member of membersOf(group)) member.position.set(member.x + x, member.y + y);
  }

  offsetTarget(object: DisplayObject, x: number, y: number): void {
    this.offsetGroup(object, x, y);
  }

  scaleTarget(object: DisplayObject, factor: number, byWidth = true, byHeight = true): void {
    if (byWidth) object.scale.x *= factor;
    if (byHeight) object.scale.y *= factor;
  }

  setSameCenter(
    object: DisplayObject,
    target: DisplayObject,
    factor = 1,
    byWidth?: boolean,
    byHeight?: boolean,
  ): void {
    this.scaleTarget(object, factor, byWidth, byHeight);
    const [from, to] = [centreOf(object), centreOf(target)];
    this.offsetTarget(object, to.x - from.x, to.y - from.y);
  }

  /** Puts every child on the middle of the first. */
  setGroupCenterAlign({ children: [first, ...others] }: DisplayObject): void {
    for (const child of others) this.setSameCenter(child, first);
  }

  /** Top of the highest child and bottom of the lowest, the origin included. */
  getGroupRangeY(group: DisplayObject): [top: number, bottom: number] {
    const edges = group.children.flatMap((child) => {
      const { x, y, height } = child.getBounds();
      return [group.toLocal(x, y).y, group.toLocal(x, y + height).y];
    });
    return [Math.min(0, ...edges), Math.max(0, ...edges)];
  }

  getChildByName(group: DisplayObject, name: string): DisplayObject | undefined {
    return group.children.find((child) => child.name === name);
  }

  getChildrenByName(group: DisplayObject, name: string): DisplayObject[] {
    return group.children.filter((child) => child.name === name);
  }

  /** On a group: on all that it holds. */
  addEvent(
    object: DisplayObject,
    event: keyof DisplayObject['events'],
    handler: (object: DisplayObject) => unknown,
  ): void {
    for (const member of membersOf(object)) {
      member.inputEnabled = true;
      const signal: Signal<[DisplayObject, ...unknown[]]> = member.events[event];
      signal.add(handler);
    }
  }

  getCopySprite(sprite: Sprite): Sprite {
    const { x, y, width, height } = sprite;
    return Object.assign(this.game.add.sprite(x, y, sprite.picture, sprite.frame), { width, height });
  }

  drawRect(x: number, y: number, width: number, height: number) {
    return this.game.add.graphics(x, y).drawRect(0, 0, width, height);
  }

  /** Keeps a part of the picture where it is. */
  cropImage(sprite: Sprite, x: number, y: number, width: number, height: number): void {
    sprite.crop({ x, y, width, height });
    sprite.position.set(sprite.x + x, sprite.y + y);
  }

  /** The picture stretched to a new width between x1 and x2 alone. */
  getResizeImageXGroup(sprite: Sprite, x1: number, x2: number, width: number): Group {
    const cuts = [0, x1, x2, sprite.width];
    return this.#stretch(sprite, cuts, 'x', 'width', width);
  }

  getResizeImageYGroup(sprite: Sprite, y1: number, y2: number, height: number): Group {
    const cuts = [0, y1, y2, sprite.height];
    return this.#stretch(sprite, cuts, 'y', 'height', height);
  }

  /** One after another; a step that fails doesn't stop those behind it. */
  async runPromiseByArrayOrder<T>(
    items: readonly T[],
    step: (item: T, index: number) => unknown,
  ): Promise<void> {
    for (const [index, item] of items.entries()) {
      try {
        await step(item, index);
      } catch {
        // the next one has its own chance
      }
    }
  }

  #stretch(sprite: Sprite, cuts: number[], at: 'x' | 'y', length: 'width' | 'height', size: number): Group {
    const whole = { width: sprite.width, height: sprite.height };
    const parts = [0, 1, 2].map((i) => {
      const part = this.getCopySprite(sprite);
      const [from, to] = [cuts[i], cuts[i + 1]];
      const area = { x: 0, y: 0, ...whole, [at]: from, [length]: to - from };
      this.cropImage(part, area.x, area.y, area.width, area.height);
      return part;
    });
    const [first, middle, last] = parts;
    middle[length] = size - first[length] - last[length];
    last[at] = middle[at] + middle[length];
    const group = this.game.add.group();
    for (const part of parts) group.add(part);
    return group;
  }

  #replace(sprite: Sprite, picture: BitmapData): Sprite {
    sprite.kill();
    return this.game.add.sprite(sprite.x, sprite.y, picture);
  }
}

function paint(box: BitmapData, { picture }: Sprite, at: Size & { x: number; y: number }): void {
  if (picture.image) box.ctx.drawImage(picture.image, at.x, at.y, at.width, at.height);
  box.changed();
}
