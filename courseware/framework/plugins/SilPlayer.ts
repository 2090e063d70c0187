import { type DisplayObject, type Picture, type Rect, Sprite } from '#stage';
import { Colours, type Filters, GroupNew } from '../core/bitmapFilter';
import { Constant } from '../core/Constant';
import type { Courseware } from '../core/Courseware';
import type { LoopManager } from '../core/LoopManager';

const { PAUSE, START, STOP } = Constant;

/** Which pieces of a sheet stand where, frame by frame. */
export interface SilData {
  instances: Rect[];
  frames: { instances: Placement[] }[];
}

interface Placement {
  /** Without a piece the place is empty. */
  instanceIndex?: number;
  /** Where the piece's top left stands. */
  translate: [x: number, y: number];
  /** Less than 0 mirrors the piece. */
  scale: [x: number, y: number];
  /** In radians, about the top left; backwards for a piece that stands on its head. */
  rotation: number;
}

export interface SilOptions {
  x?: number;
  y?: number;
  autoPlay?: boolean;
  /** Begins again after the last frame (true). */
  isLoop?: boolean;
  /** How often it plays when it does not begin again. */
  playCount?: number;
  /** Steps of the loop for each frame. */
  playSpeed?: number;
  /** Plays the animation's own sound with its first frame. */
  needSound?: boolean;
  /** Runs from the last frame to the first. */
  isbackRun?: boolean;
  /** Only pixels that can be seen take presses. */
  isPixelPerfectClick?: boolean;
  filters?: Filters;
  /** Pieces are always reused, so it changes nothing. */
  isBigAnimation?: boolean;
  onStop?(): void;
  /** Called when it begins again. */
  onRepeat?(): void;
}

/**
 * Plays a cut-out animation: a sheet of pieces that each frame puts together anew. Its pieces take presses.
 * They serve every frame, so nothing should hold on to one of them.
 */
export class SilPlayer extends GroupNew {
  state: symbol = STOP;
  /** The next frame to be drawn. */
  frameIndex = 0;
  /** Rounds still to come. */
  playCount: number;

  readonly silName: string;
  readonly silOptions: SilOptions;
  readonly jsonData: SilData;
  readonly #game: Courseware;
  readonly #loop: LoopManager;
  readonly #updateId = Symbol('silPlayer');
  readonly #colours: Colours;
  /** The sheet in its present colours. */
  #sheet: Picture | null;
  #pieces: Sprite[] = [];
  #steps = 0;

  constructor(courseware: Courseware, name: string, options: SilOptions = {}, loop = courseware.logicLoop) {
    super(courseware, options.x, options.y);
    this.name = 'SilPlayer';
    this.silName = name;
    this.silOptions = options;
    this.#game = courseware;
    this.#loop = loop;
    const { instances = [], frames = [] } = courseware.cache.json<Partial<SilData>>(name) ?? {};
    this.jsonData = { instances, frames };
    this.#colours = new Colours(courseware.cache.picture(name));
    this.#sheet = this.#colours.through(undefined);
    this.playCount = options.playCount ?? 1;
    courseware.world.add(this);
    this.drawFrameById(0);
    this.miravoFilters = options.filters;
    if (options.autoPlay) this.start();
  }

  start() {
    if (this.state !== STOP) return;
    this.state = START;
    this.#loop.add(this.#step, this.#updateId);
  }

  /** Ends the animation; the frame that is seen stays. The next start begins with the first one. */
  stop() {
    this.frameIndex = 0;
    this.stopNoGoFirst();
  }

  /** The same, but the next start goes on where it was. */
  stopNoGoFirst() {
    this.playCount = this.silOptions.playCount ?? 1;
    this.state = STOP;
    this.#loop.remove(this.#updateId);
    if (this.#game.alive) this.silOptions.onStop?.(); // else the whole activity is going
  }

  pause() {
    if (this.state === START) this.state = PAUSE;
  }

  resume() {
    if (this.state === PAUSE) this.state = START;
  }

  /** Plays a stopped animation from its first frame. */
  restart() {
    if (this.state !== STOP) return;
    this.frameIndex = 0;
    this.start();
  }

  /** Shows one frame. */
  drawFrameById(index: number) {
    this.frameIndex = index;
    const { frames } = this.jsonData;
    const frame = frames[this.silOptions.isbackRun ? frames.length - 1 - index : index];
    const placements = frame?.instances.filter(({ instanceIndex }) => instanceIndex !== undefined) ?? [];
    placements.forEach((placement, i) =>
      this.#put((this.#pieces[i] ??= this.add(this.#createPiece())), placement),
    );
    this.#pieces.forEach((piece, i) => (piece.visible = i < placements.length));
  }

  /** When the animation takes input itself, its pieces take the presses for it. */
  override pressedAt(x: number, y: number): DisplayObject | null {
    const pressed = super.pressedAt(x, y);
    return pressed && this.inputEnabled ? this : pressed;
  }

  /** One piece by itself, in the world. */
  drawInstance(index: number): Sprite {
    return this.#game.world.add(this.#createPiece()).crop(this.jsonData.instances[index]);
  }

  clear() {
    this.#pieces = [];
    this.clean();
  }

  override destroy() {
    if (!this.game) return;
    if (this.state !== STOP) this.stop();
    super.destroy();
    this.#colours.destroy();
  }

  protected override recolour(filters: Filters) {
    this.#sheet = this.#colours.through(filters);
    for (const piece of this.#pieces) piece.loadTexture(this.#sheet);
  }

  readonly #step = () => {
    const { isLoop = true, playSpeed = 1, needSound, onRepeat } = this.silOptions;
    if (this.state !== START || ++this.#steps % playSpeed !== 0) return;

    const index = this.frameIndex;
    this.drawFrameById(index);
    if (index === 0 && needSound) void this.#game.playSoundPromise(this.silName);
    this.frameIndex++;
    if (this.frameIndex < this.jsonData.frames.length) return;

    if (!isLoop && this.playCount <= 1) {
      this.stop();
      return;
    }
    if (!isLoop) this.playCount--;
    this.frameIndex = 0;
    onRepeat?.();
  };

  #createPiece() {
    const piece = new Sprite(this.#game, 0, 0, this.#sheet);
    piece.inputEnabled = true;
    piece.pixelPerfect = this.silOptions.isPixelPerfectClick ?? false;
    return piece;
  }

  #put(piece: Sprite, { instanceIndex = 0, translate, scale, rotation }: Placement) {
    piece.crop(this.jsonData.instances[instanceIndex]);
    piece.position.set(...translate);
    piece.scale.set(...scale);
    piece.rotation = scale[1] < 0 ? -rotation : rotation;
  }
}
