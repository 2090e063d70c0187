/*
 * Moves content behind a mask along two axes. The offset of an axis is not stored but read back
 * from the content's position; #put keeps it between 0 and the range. Finger, thumb and wheel all
 * end in #step, which moves content and thumb and tells onScroll, while the setters and glides
 * tell nobody. A range stays 0 until #buildBar gets both parts of a bar or yGrid sets one, and
 * content with a range of 0 doesn't move.
 */
import {
  BitmapData,
  type DisplayObject,
  type Game,
  type Graphics,
  type Pointer,
  Signal,
  Sprite,
  type Tween,
} from '#stage';
import { FilterFactory, SpriteNew } from '../core/bitmapFilter';
import { WatchedPair } from '../core/WatchedPair';

export interface BoxOptions {
  backgroundColor?: number;
  backgroundAlpha?: number;
  width?: number;
  height?: number;
}

type BarPart = string | BitmapData | DisplayObject;
interface Place {
  x: number;
  y: number;
}
export interface XScroll {
  xTrack?: BarPart;
  xThumb?: BarPart;
  xPadding?: number;
  xPosition?: Place;
  /** Shown while nothing moves (true). */
  xVisible?: boolean;
}
export interface YScroll {
  yTrack?: BarPart;
  yThumb?: BarPart;
  yPadding?: number;
  yPosition?: Place;
  /** Changes nothing: this bar always shows. */
  yVisible?: boolean;
  /** Its thumb is pale while nothing moves (true). */
  yFades?: boolean;
}

const WHEEL = 20;
const RESTING = 0.1;
const MOVING = 0.2;

/** One direction in which the content can be moved. */
class Axis {
  /** How far the content can go; 0: not at all. */
  range = 0;
  track?: DisplayObject;
  thumb?: DisplayObject;
  /** Pixels that the thumb moves along the track for one of the content. */
  rate = 0;
  /**
   * Where the track goes, counted from the corner of the box; kept so that it can be placed again
   * when the anchor changes.
   */
  home: Place = { x: 0, y: 0 };

  constructor(
    readonly at: 'x' | 'y',
    readonly length: 'width' | 'height',
    readonly padding: number,
  ) {}

  /** The length of the track as the thumb inside it counts. */
  get trackLength(): number {
    // The thumb is a child of the track and is scaled with it. A track that shows 200 pixels at a
    // scale of 0.5 is 400 long for its thumb.
    return this.track ? this.track[this.length] / this.track.scale[this.at] : 0;
  }

  /** How far the content goes when the finger drags the thumb by so many pixels. */
  follow(distance: number): number {
    // Negative, as the content goes against the thumb: at a rate of 0.5 and a scale of 1, 10
    // pixels down give -20.
    return this.track ? -distance / (this.rate * this.track.scale[this.at]) : 0;
  }
}

/** Shows a part of something larger, which can be dragged, or moved by its bars and the wheel. */
export class ContentWithScroll extends SpriteNew {
  readonly $content: DisplayObject;
  readonly masker: Graphics;
  /** Sets the anchor of the box together with all that it holds. */
  readonly $anchor = new WatchedPair(this, () => this.resetPosition());
  readonly xScroll: XScroll;
  readonly yScroll: YScroll;
  /**
   * On while a press that began on the box lasts. A press on the thumb turns it off and sets
   * thumbPress instead.
   */
  isPress = false;
  thumbPress = false;
  previousPoint: Place = { x: 0, y: 0 };
  /** The way to the place that `setScrollTop` was told. */
  alignTween?: Tween<DisplayObject>;

  readonly #onScroll = new Signal<[ContentWithScroll, number]>();
  readonly #x: Axis;
  readonly #y: Axis;
  readonly #size: { width: number; height: number };
  readonly #background: BitmapData;
  #stops: number[] = [];
  /**
   * Drops the waiting fade: at the next step, so that the bar doesn't fade in the middle of a
   * movement, and when the box is destroyed.
   */
  #cancelFade?: () => void;

  constructor(
    game: Game,
    x: number,
    y: number,
    content: string | DisplayObject,
    options: BoxOptions = {},
    xScroll: XScroll = {},
    yScroll: YScroll = {},
  ) {
    super(game, x, y);
    const {
      width = game.width,
      height = game.height,
      backgroundColor = 0xffffff,
      backgroundAlpha = 0,
    } = options;
    this.#size = { width, height };
    this.xScroll = xScroll;
    this.yScroll = yScroll;
    this.#x = new Axis('x', 'width', xScroll.xPadding ?? 0);
    this.#y = new Axis('y', 'height', yScroll.yPadding ?? 0);

    this.#background = new BitmapData(width, height);
    const { ctx } = this.#background;
    ctx.globalAlpha = backgroundAlpha;
    // Without the padding, small numbers would lose their leading zeros: 0x00ff00 gives "ff00".
    ctx.fillStyle = `#${backgroundColor.toString(16).padStart(6, '0')}`;
    ctx.fillRect(0, 0, width, height);
    this.loadTexture(this.#background);

    this.$content = typeof content === 'string' ? new SpriteNew(game, 0, 0, content) : content;
    this.addChild(this.$content).position.set(0, 0);
    this.masker = game.add.graphics(0, 0, this).beginFill().drawRect(0, 0, width, height);
    this.$content.mask = this.masker;
    // Comes after #size and the content, which it measures against each other. Added last, the
    // bars lie above the content, and the mask, which is set on the content alone, doesn't cut
    // them.
    this.createScrollBar();
    // Stays until destroy, whatever enableScroll says, so the thumb can be dragged even while
    // presses on the content are off.
    game.input.onMove.add(this.#follow);
  }

  /** `onScroll` tells how far the content is moved, at each step that the child makes. */
  override get events() {
    return Object.assign(super.events, { onScroll: this.#onScroll });
  }

  /** There while the content is longer than the box. `…Rate`: pixels of the thumb for one of the content. */
  get xScrollBarTrack(): DisplayObject | undefined {
    return this.#x.track;
  }
  get xScrollBarThumb(): DisplayObject | undefined {
    return this.#x.thumb;
  }
  get xScrollBarRate(): number {
    return this.#x.rate;
  }
  get yScrollBarTrack(): DisplayObject | undefined {
    return this.#y.track;
  }
  get yScrollBarThumb(): DisplayObject | undefined {
    return this.#y.thumb;
  }
  get yScrollBarRate(): number {
    return this.#y.rate;
  }

  get offsetx(): number {
    return this.$anchor.x * this.#size.width;
  }
  get offsety(): number {
    return this.$anchor.y * this.#size.height;
  }
  get maxScrollLeft(): number {
    return this.#x.range;
  }
  get maxScrollTop(): number {
    return this.#y.range;
  }

  /** Places where the content may stop; the farthest limits how far it goes. */
  get yGrid(): number[] {
    return this.#stops;
  }
  set yGrid(stops: number[]) {
    if (!Array.isArray(stops)) return;
    this.#stops = stops;
    // [0, 150, 80] gives 150, and an empty list gives 0, which holds the content still. Where
    // there is a bar, resetScrollBar works the range out from the sizes again and replaces this
    // one.
    this.#y.range = Math.max(0, ...stops);
  }

  get scrollTop(): number {
    return this.getScrollTop();
  }
  /** Moves the content at once and tells nobody. */
  set scrollTop(offset: number) {
    this.#put(this.#y, offset);
  }
  get scrollLeft(): number {
    return this.getScrollLeft();
  }
  set scrollLeft(offset: number) {
    this.#put(this.#x, offset);
  }
  getScrollTop(): number {
    return this.#offsetOf(this.#y);
  }
  getScrollLeft(): number {
    return this.#offsetOf(this.#x);
  }

  /** Moves there slowly; over at the end, or when the child takes over. */
  async setScrollTop(offset: number, ms = 300): Promise<void> {
    // Ending the earlier glide as complete resolves the promise of whoever waits for it.
    this.alignTween?.stop(true);
    const way = (this.alignTween = this.#glide(this.#y, offset, ms));
    // A destroyed box gives no tween, and the promise resolves at once.
    if (way) await new Promise<void>((resolve) => way.onComplete.addOnce(() => resolve()));
  }

  setScrollLeft(offset: number, ms = 300): void {
    this.#glide(this.#x, offset, ms);
  }

  createScrollBar(): void {
    const { xTrack, xThumb, xPosition, xVisible = true } = this.xScroll;
    const { yTrack, yThumb, yPosition } = this.yScroll;
    this.#buildBar(this.#x, xTrack, xThumb, xPosition);
    this.#buildBar(this.#y, yTrack, yThumb, yPosition);
    if (this.#x.track) this.#x.track.visible = xVisible;
    if (this.#fadingThumb) this.#fadingThumb.alpha = RESTING;
  }

  /** After the content has changed its size. */
  resetScrollBar(): void {
    for (const axis of [this.#x, this.#y]) {
      // Without a bar the axis keeps the range it has.
      if (!axis.track) continue;
      axis.range = Math.max(0, this.$content[axis.length] - this.#size[axis.length]);
      // Brings the offset into the new range: if content of 800 shrinks to 600 in a box of 400, an
      // offset of 350 becomes 200.
      this.#put(axis, this.#offsetOf(axis));
      if (axis.range) this.#fitThumb(axis);
    }
  }

  moveContentByYStep(step: number): void {
    // The glide has to end before the offset is read, or it would go on pulling the content to its
    // own goal.
    this.alignTween?.stop(true);
    const thumb = this.#fadingThumb;
    if (thumb) thumb.alpha = MOVING;
    this.#step(this.#y, step);
    // Comes after #step, which clears the fade of the step before; each step starts the 300 ms
    // anew.
    if (thumb) this.#fadeAfter(300, () => (thumb.alpha = RESTING));
  }

  moveContentByXStep(step: number): void {
    const { track } = this.#x;
    if (track) track.visible = true;
    this.#step(this.#x, step);
    if (track && this.xScroll.xVisible === false) this.#fadeAfter(500, () => (track.visible = false));
  }

  /** Lets the child move the content. While on, the box owns the presses and the wheel of the whole stage. */
  enableScroll(on = true): void {
    const { game } = this;
    if (!game) return;
    // Forgets a press under way, so the content doesn't follow a finger that was down before the
    // switch.
    this.isPress = false;
    if (!on) {
      this.#release();
      return;
    }
    // Takes away the box's own handlers too, so switching on twice doesn't make them run twice.
    game.input.onDown.removeAll();
    game.input.onUp.removeAll();
    game.input.onDown.add(this.#press);
    game.input.onUp.add(this.#lift);
    game.input.wheelCallback = this.#wheel;
  }

  setXScrollBarPosition(x: number, y: number): void {
    this.#placeBar(this.#x, { x, y }, '未配置x方向滚动条');
  }
  setYScrollBarPosition(x: number, y: number): void {
    this.#placeBar(this.#y, { x, y }, '未配置y方向滚动条');
  }

  /** Brings content, mask and bars back over the box after its anchor has changed. */
  resetPosition(): void {
    const corner = { x: -this.offsetx, y: -this.offsety };
    this.anchor.set(this.$anchor.x, this.$anchor.y);
    this.masker.position.set(corner.x, corner.y);
    for (const axis of [this.#x, this.#y]) {
      // Takes the content back to its beginning. The old offset can't be read here any more, as
      // #offsetOf already counts with the new anchor.
      this.#put(axis, 0);
      this.#placeThumb(axis, 0);
      this.#placeTrack(axis, axis.home);
    }
  }

  override destroy(): void {
    const { game } = this;
    if (!game) return;
    this.#cancelFade?.();
    // Has to come before super.destroy, since #release needs the game.
    this.#release();
    game.input.onMove.remove(this.#follow);
    super.destroy();
    this.#background.destroy();
  }

  #release(): void {
    const { input } = this.game!;
    input.onDown.remove(this.#press);
    input.onUp.remove(this.#lift);
    // A wheel handler that someone else has set since then stays.
    if (input.wheelCallback === this.#wheel) input.wheelCallback = null;
  }

  /**
   * The handlers are arrow functions in fields: they keep their "this", and the same function can
   * be added and later removed.
   */
  readonly #press = ({ x, y }: Pointer) => {
    this.previousPoint = { x, y };
    this.isPress = this.covers(x, y);
  };

  readonly #lift = () => void (this.isPress = false);

  readonly #wheel = (up: boolean, { x, y }: Pointer) => {
    // Turning up is a positive step, which lowers the offset by 20 and leads back towards the top.
    if (this.maxScrollTop > 0 && this.covers(x, y)) this.moveContentByYStep(up ? WHEEL : -WHEEL);
  };

  readonly #follow = ({ x, y }: Pointer) => {
    const moved = { x: x - this.previousPoint.x, y: y - this.previousPoint.y };
    // Kept up to date even while nothing is pressed, so each move is measured from the one before.
    this.previousPoint = { x, y };
    if (!this.isPress && !this.thumbPress) return;
    const step = (axis: Axis) => (this.thumbPress ? axis.follow(moved[axis.at]) : moved[axis.at]);
    if (this.maxScrollTop > 0) this.moveContentByYStep(step(this.#y));
    if (this.maxScrollLeft > 0) this.moveContentByXStep(step(this.#x));
  };

  get #fadingThumb(): DisplayObject | undefined {
    return this.yScroll.yFades === false ? undefined : this.#y.thumb;
  }

  #anchored({ at }: Axis): number {
    return at === 'x' ? this.offsetx : this.offsety;
  }

  #offsetOf(axis: Axis): number {
    // At the very start the sum is -0; "|| 0" makes it a plain 0 for whoever compares it.
    return -this.$content[axis.at] - this.#anchored(axis) || 0;
  }

  /**
   * Returns the offset that was really reached, so that thumb and listeners get the clamped value
   * and not the wish.
   */
  #put(axis: Axis, offset: number): number {
    const clamped = Math.min(Math.max(0, offset), axis.range);
    this.$content[axis.at] = -clamped - this.#anchored(axis);
    return clamped;
  }

  #step(axis: Axis, step: number): void {
    this.#cancelFade?.();
    // A finger going down gives a positive step and lowers the offset: 200 and a step of 50 make
    // 150.
    const offset = this.#put(axis, this.#offsetOf(axis) - step);
    this.#placeThumb(axis, offset);
    // Told at the limits as well, even if the offset is the same as before.
    this.#onScroll.dispatch(this, offset);
  }

  #glide(axis: Axis, offset: number, ms: number): Tween<DisplayObject> | undefined {
    if (!this.game) return undefined;
    const clamped = Math.min(Math.max(0, offset), axis.range);
    // The thumb jumps to the goal at once; only the content takes its time.
    this.#placeThumb(axis, clamped);
    const place = -clamped - this.#anchored(axis);
    return this.game.add
      .tween(this.$content)
      .to({ [axis.at]: place }, ms)
      .start();
  }

  #placeThumb({ thumb, at, rate, padding }: Axis, offset: number): void {
    if (thumb) thumb[at] = offset * rate + padding;
  }

  #fadeAfter(ms: number, fade: () => void): void {
    if (!this.game) return; // whoever heard of the step has closed the box
    const { clock } = this.game;
    const wait = clock.timeout(fade, ms);
    this.#cancelFade = () => clock.clearTimeout(wait);
  }

  #buildBar(axis: Axis, trackLook?: BarPart, thumbLook?: BarPart, home: Place = { x: 0, y: 0 }): void {
    axis.track?.destroy();
    axis.track = axis.thumb = undefined;
    // Leaves before the range is set, so without both parts of a bar this axis gets none from
    // here.
    if (!trackLook || !thumbLook) return;
    axis.range = Math.max(0, this.$content[axis.length] - this.#size[axis.length]);
    if (!axis.range) return;

    const track = this.#partOf(trackLook);
    const thumb = this.#partOf(thumbLook);
    Object.assign(axis, { track, thumb });
    this.addChild(track);
    this.#placeTrack(axis, home);
    // The direction across the bar, in which the thumb is centred: x for the vertical one.
    const across = axis.at === 'y' ? 'x' : 'y';
    const breadth = axis.at === 'y' ? 'width' : 'height';
    track.addChild(thumb);
    if (thumb instanceof Sprite) thumb.anchor[across] = 0.5;
    // Half the breadth in the track's own units; a track 20 wide puts the thumb at 10.
    thumb[across] = track[breadth] / track.scale[across] / 2;
    thumb[axis.at] = axis.padding;
    this.#fitThumb(axis);

    thumb.inputEnabled = true;
    thumb.events.onInputDown.add((_, { x, y }) => {
      this.previousPoint = { x, y };
      this.thumbPress = true;
      this.isPress = false; // the content moves with the thumb, not with the finger
    });
    thumb.events.onInputUp.add(() => (this.thumbPress = false));
  }

  #fitThumb(axis: Axis): void {
    const { thumb, length, padding, trackLength } = axis;
    if (!thumb) return;
    const room = trackLength - 2 * padding;
    const size = (room * this.#size[length]) / this.$content[length];
    // With a track of 400, a padding of 4, a box of 400 and content of 800, the thumb is 392 × 400
    // / 800 = 196 long and the rate 0.49. At the last offset it ends at 400 × 0.49 + 4 + 196 =
    // 396, just the padding short of the track's end.
    axis.rate = room / this.$content[length];
    const resized = length === 'height' ? '$height' : '$width';
    // A thumb that has $width or $height is sized through it; others get the plain property.
    if (resized in thumb) Object.assign(thumb, { [resized]: size });
    else thumb[length] = size;
    this.#placeThumb(axis, this.#offsetOf(axis));
  }

  #partOf(look: BarPart): DisplayObject {
    if (typeof look === 'string' || look instanceof BitmapData) return new SpriteNew(this.game!, 0, 0, look);
    return look;
  }

  #placeBar(axis: Axis, home: Place, missing: string): void {
    // There is no track if a part is missing or if the content fitted when the bar was built.
    if (!axis.track) throw new Error(missing);
    this.#placeTrack(axis, home);
  }

  #placeTrack(axis: Axis, home: Place): void {
    axis.home = home;
    axis.track?.position.set(home.x - this.offsetx, home.y - this.offsety);
  }
}

declare module '../core/bitmapFilter' {
  interface FilterFactory {
    contentWithScroll(
      x: number,
      y: number,
      content: string | DisplayObject,
      options?: BoxOptions,
      xScroll?: XScroll,
      yScroll?: YScroll,
      into?: DisplayObject,
    ): ContentWithScroll;
  }
}
// A plain function, since "this" has to be the factory on which it is called.
FilterFactory.prototype.contentWithScroll = function (x, y, content, options, xScroll, yScroll, into) {
  return this.place((game) => new ContentWithScroll(game, x, y, content, options, xScroll, yScroll), into);
};
