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
  /** Pixels of the thumb for one of the content. */
  rate = 0;
  home: Place = { x: 0, y: 0 };

  constructor(
    readonly at: 'x' | 'y',
    readonly length: 'width' | 'height',
    readonly padding: number,
  ) {}
}

/** Shows a part of something larger, which can be dragged, or moved by its bars and the wheel. */
export class ContentWithScroll extends SpriteNew {
  readonly $content: DisplayObject;
  readonly masker: Graphics;
  /** How far the content is moved now. */
  readonly onScroll = new Signal<[ContentWithScroll, number]>();
  /** Sets the anchor of the box together with all that it holds. */
  readonly $anchor = new WatchedPair(this, () => this.resetPosition());
  isPress = false;
  thumbPress = false;
  previousPoint: Place = { x: 0, y: 0 };
  alignTween?: Tween<DisplayObject>;

  readonly #x: Axis;
  readonly #y: Axis;
  readonly #xScroll: XScroll;
  readonly #yScroll: YScroll;
  readonly #size: { width: number; height: number };
  #stops: number[] = [];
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
    this.#xScroll = xScroll;
    this.#yScroll = yScroll;
    this.#x = new Axis('x', 'width', xScroll.xPadding ?? 0);
    this.#y = new Axis('y', 'height', yScroll.yPadding ?? 0);

    const picture = new BitmapData(width, height);
    picture.ctx.globalAlpha = backgroundAlpha;
    picture.ctx.fillStyle = `#${backgroundColor.toString(16).padStart(6, '0')}`;
    picture.ctx.fillRect(0, 0, width, height);
    this.loadTexture(picture.changed());

    this.$content = typeof content === 'string' ? new SpriteNew(game, 0, 0, content) : content;
    this.addChild(this.$content).position.set(0, 0);
    this.masker = game.add.graphics(0, 0, this).beginFill().drawRect(0, 0, width, height);
    this.$content.mask = this.masker;
    this.createScrollBar();
    game.input.onMove.add(this.#follow);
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
  setScrollTop(offset: number, ms = 300): Promise<void> {
    return new Promise((resolve) => {
      this.alignTween = this.#glide(this.#y, offset, ms);
      if (!this.alignTween) return;
      this.alignTween.onComplete.addOnce(() => resolve());
    });
  }

  setScrollLeft(offset: number, ms = 300): void {
    this.#glide(this.#x, offset, ms);
  }

  createScrollBar(): void {
    const { xTrack, xThumb, xPosition, xVisible = true } = this.#xScroll;
    const { yTrack, yThumb, yPosition } = this.#yScroll;
    this.#buildBar(this.#x, xTrack, xThumb, xPosition);
    this.#buildBar(this.#y, yTrack, yThumb, yPosition);
    if (this.#x.track) this.#x.track.visible = xVisible;
    if (this.#y.thumb) this.#y.thumb.alpha = RESTING;
  }

  /** After the content has changed its size. */
  resetScrollBar(): void {
    for (const axis of [this.#x, this.#y]) {
      if (!axis.track) continue;
      axis.range = Math.max(0, this.$content[axis.length] - this.#size[axis.length]);
      if (axis.range) this.#fitThumb(axis);
    }
  }

  moveContentByYStep(step: number): void {
    this.alignTween?.stop(true);
    this.alignTween = undefined;
    const { thumb } = this.#y;
    if (thumb) thumb.alpha = MOVING;
    this.#step(this.#y, step);
    if (thumb) this.#fadeAfter(300, () => (thumb.alpha = RESTING));
  }

  moveContentByXStep(step: number): void {
    const { track } = this.#x;
    if (track) track.visible = true;
    this.#step(this.#x, step);
    if (track && this.#xScroll.xVisible === false) this.#fadeAfter(500, () => (track.visible = false));
  }

  /** Lets the child move the content. While on, the box owns the presses and the wheel of the whole stage. */
  enableScroll(on = true): void {
    const { game } = this;
    if (!game) return;
    this.isPress = false;
    if (!on) {
      this.#release();
      return;
    }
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
    const { x, y } = this.$anchor;
    const moved = { x: this.anchor.x * this.#size.width, y: this.anchor.y * this.#size.height };
    this.$content.position.set(
      this.$content.x + moved.x - this.offsetx,
      this.$content.y + moved.y - this.offsety,
    );
    this.anchor.set(x, y);
    this.masker.position.set(-this.offsetx, -this.offsety);
    for (const { track, home } of [this.#x, this.#y])
      track?.position.set(home.x - this.offsetx, home.y - this.offsety);
  }

  override destroy(): void {
    const { game } = this;
    if (!game) return;
    this.#cancelFade?.();
    this.#release();
    game.input.onMove.remove(this.#follow);
    super.destroy();
  }

  #release(): void {
    const { input } = this.game!;
    input.onDown.remove(this.#press);
    input.onUp.remove(this.#lift);
    if (input.wheelCallback === this.#wheel) input.wheelCallback = null;
  }

  readonly #press = ({ x, y }: Pointer) => {
    this.previousPoint = { x, y };
    const isOnThumb = [this.#x, this.#y].some(({ thumb }) => thumb && this.#isOver(thumb, { x, y }));
    if (!isOnThumb && this.#isOver(this, { x, y })) this.isPress = true;
  };

  readonly #lift = () => void (this.isPress = false);

  readonly #wheel = (up: boolean, pointer: Pointer) => {
    if (this.maxScrollTop > 0 && this.#isOver(this, pointer)) this.moveContentByYStep(up ? WHEEL : -WHEEL);
  };

  readonly #follow = ({ x, y }: Pointer) => {
    const moved = { x: x - this.previousPoint.x, y: y - this.previousPoint.y };
    this.previousPoint = { x, y };
    if (!this.isPress && !this.thumbPress) return;
    const distance = (axis: Axis) =>
      this.thumbPress ? -moved[axis.at] / (axis.rate || Infinity) : moved[axis.at];
    if (this.maxScrollTop > 0) this.moveContentByYStep(distance(this.#y));
    if (this.maxScrollLeft > 0) this.moveContentByXStep(distance(this.#x));
  };

  #isOver(object: DisplayObject, { x, y }: Place): boolean {
    const bounds = object === this ? this.#boxBounds() : object.getBounds();
    return x >= bounds.x && y >= bounds.y && x <= bounds.x + bounds.width && y <= bounds.y + bounds.height;
  }

  #boxBounds() {
    const corner = this.toStage(-this.offsetx, -this.offsety);
    const end = this.toStage(this.#size.width - this.offsetx, this.#size.height - this.offsety);
    return { ...corner, width: end.x - corner.x, height: end.y - corner.y };
  }

  #anchored({ at }: Axis): number {
    return at === 'x' ? this.offsetx : this.offsety;
  }

  #offsetOf(axis: Axis): number {
    return -this.$content[axis.at] - this.#anchored(axis) || 0;
  }

  #put(axis: Axis, offset: number): number {
    const clamped = Math.min(Math.max(0, offset), axis.range);
    this.$content[axis.at] = -clamped - this.#anchored(axis);
    return clamped;
  }

  #step(axis: Axis, step: number): void {
    this.#cancelFade?.();
    const offset = this.#put(axis, this.#offsetOf(axis) - step);
    this.#placeThumb(axis, offset);
    this.onScroll.dispatch(this, offset);
  }

  #glide(axis: Axis, offset: number, ms: number): Tween<DisplayObject> | undefined {
    if (!this.game) return undefined;
    const clamped = Math.min(Math.max(0, offset), axis.range);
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
    const { clock } = this.game!;
    const wait = clock.timeout(fade, ms);
    this.#cancelFade = () => clock.clearTimeout(wait);
  }

  #buildBar(axis: Axis, trackLook?: BarPart, thumbLook?: BarPart, home: Place = { x: 0, y: 0 }): void {
    axis.track?.destroy();
    axis.track = axis.thumb = undefined;
    if (!trackLook || !thumbLook) return;
    axis.range = Math.max(0, this.$content[axis.length] - this.#size[axis.length]);
    if (!axis.range) return;

    const track = this.#partOf(trackLook);
    const thumb = this.#partOf(thumbLook);
    Object.assign(axis, { track, thumb, home });
    this.addChild(track).position.set(home.x - this.offsetx, home.y - this.offsety);
    const across = axis.at === 'y' ? 'x' : 'y';
    const breadth = axis.at === 'y' ? 'width' : 'height';
    track.addChild(thumb);
    if (thumb instanceof Sprite) thumb.anchor[across] = 0.5;
    thumb[across] = track[breadth] / Math.abs(track.scale[across]) / 2;
    thumb[axis.at] = axis.padding;
    this.#fitThumb(axis);

    thumb.inputEnabled = true;
    thumb.events.onInputDown.add((_, { x, y }) => {
      this.previousPoint = { x, y };
      this.thumbPress = true;
    });
    thumb.events.onInputUp.add(() => (this.thumbPress = false));
  }

  #fitThumb(axis: Axis): void {
    const { track, thumb, length, padding } = axis;
    if (!track || !thumb) return;
    const room = track[length] - 2 * padding;
    const size = (room * this.#size[length]) / this.$content[length];
    axis.rate = room / this.$content[length];
    const resized = length === 'height' ? '$height' : '$width';
    if (resized in thumb) Object.assign(thumb, { [resized]: size });
    else thumb[length] = size;
    this.#placeThumb(axis, this.#offsetOf(axis));
  }

  #partOf(look: BarPart): DisplayObject {
    if (typeof look === 'string' || look instanceof BitmapData) return new SpriteNew(this.game!, 0, 0, look);
    return look;
  }

  #placeBar(axis: Axis, home: Place, missing: string): void {
    if (!axis.track) throw new Error(missing);
    axis.home = home;
    axis.track.position.set(home.x - this.offsetx, home.y - this.offsety);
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
FilterFactory.prototype.contentWithScroll = function (x, y, content, options, xScroll, yScroll, into) {
  return this.place((game) => new ContentWithScroll(game, x, y, content, options, xScroll, yScroll), into);
};
