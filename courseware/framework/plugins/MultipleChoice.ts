import type { DisplayObject, Picture, Sprite, Tween } from '#stage';
import type { Courseware } from '../core/Courseware';
import type { Point } from '../util/geometry';

type React<S> = (candidate: S) => unknown;

export interface ChoiceOptions<S> {
  /** One for all, or one for each right pick; further ones get the first. */
  onRight?: React<S> | React<S>[];
  /** One for all, or one for each miss since the last right pick; further ones get the first. */
  onWrong?: React<S> | React<S>[];
  /** When all right ones have been picked. */
  onComplete?: () => unknown;
}

/** Judges picks among candidates. The activity opens and closes them for presses. */
abstract class MultipleChoice<S extends DisplayObject> {
  rightTimes = 0;
  /** Misses since the last right pick. */
  wrongTimes = 0;
  readonly rightArr: S[];
  readonly rightFunctionArr: React<S>[];
  readonly wrongFunctionArr: React<S>[];
  readonly onComplete?: () => unknown;
  /** What ends with the checker. */
  protected readonly stops: (() => void)[] = [];

  constructor(
    readonly choices: readonly S[],
    readonly rightChecker: (candidate: S) => unknown,
    { onRight = [], onWrong = [], onComplete }: ChoiceOptions<S>,
  ) {
    this.rightArr = choices.filter((candidate) => rightChecker(candidate));
    this.rightFunctionArr = [onRight].flat();
    this.wrongFunctionArr = [onWrong].flat();
    this.onComplete = onComplete;
  }

  checkRight(candidate: S): boolean {
    if (!this.rightChecker(candidate)) {
      react(this.wrongFunctionArr, this.wrongTimes, candidate);
      this.wrongTimes++;
      return false;
    }
    react(this.rightFunctionArr, this.rightTimes, candidate);
    this.rightTimes++;
    this.wrongTimes = 0;
    if (this.rightTimes >= this.rightArr.length) this.onComplete?.();
    return true;
  }

  destroy(): void {
    for (const stop of this.stops) stop();
  }
}

const react = <S>(reactions: React<S>[], times: number, candidate: S) =>
  (reactions[times] ?? reactions[0])?.(candidate);

/** Judges a candidate when it is pressed. */
export class MultipleChoiceClick<S extends DisplayObject> extends MultipleChoice<S> {
  constructor(
    choices: readonly S[],
    rightChecker: (candidate: S) => unknown,
    options: ChoiceOptions<S> = {},
  ) {
    super(choices, rightChecker, options);
    for (const candidate of choices) this.addDefaultClick(candidate);
  }

  addDefaultClick(candidate: S): void {
    const { onInputDown } = candidate.events;
    const press = () => void this.checkRight(candidate);
    onInputDown.add(press);
    this.stops.push(() => onInputDown.remove(press));
  }
}

export interface DragOptions<S> extends ChoiceOptions<S> {
  /** Shown while a candidate is dragged. */
  dragTexture?: string;
  /** A candidate that goes back keeps the picture it has. */
  useDefaultTexture?: boolean;
  /** A candidate goes back when it is dropped beside the targets (true). */
  autoComeBack?: boolean;
  /** Milliseconds of the way back (1000). */
  duration?: number;
}

/** Remembers where it stood and how it looked when the checker was made. */
export interface Draggable extends Sprite {
  oldPosition?: Point;
  preTexture?: Picture;
}

/** Judges a candidate when it is dropped on a target; it stays there, whatever the verdict. */
export class MultipleChoiceDrag<S extends Draggable> extends MultipleChoice<S> {
  /** Of the last judged drop. */
  currentTarget?: Sprite;
  readonly #frames = new Map<S, number | string>();
  readonly #waysBack = new Map<S, Tween<Sprite>>();

  constructor(
    courseware: Courseware,
    choices: readonly S[],
    rightChecker: (candidate: S) => unknown,
    options: DragOptions<S> = {},
    /** The activity may take targets out. */
    readonly targetArr: Sprite[],
  ) {
    super(choices, rightChecker, options);
    for (const candidate of choices) this.addDefaultDrag(courseware, candidate, options);
  }

  addDefaultDrag(courseware: Courseware, candidate: S, options: DragOptions<S>): void {
    const { x, y, picture, frame } = candidate;
    candidate.oldPosition = { x, y };
    candidate.preTexture = picture;
    this.#frames.set(candidate, frame);
    candidate.pixelPerfect = true;

    const take = () => {
      this.#waysBack.get(candidate)?.stop();
      candidate.bringToTop();
      if (options.dragTexture) candidate.loadTexture(options.dragTexture);
    };
    const drop = () => {
      const { inPictureArea } = courseware.util;
      const target = this.targetArr.find((place) => inPictureArea(candidate.position, place));
      if (!target) {
        this.setAutoBack(courseware, candidate, options);
        return;
      }
      this.currentTarget = target;
      this.checkRight(candidate);
    };
    const { onDragStart, onDragStop } = candidate.events;
    onDragStart.add(take);
    onDragStop.add(drop);
    this.stops.push(() => {
      onDragStart.remove(take);
      onDragStop.remove(drop);
    });
  }

  /** Sends a candidate home, with its own picture. */
  setAutoBack(courseware: Courseware, candidate: S, options: DragOptions<S> = {}): void {
    const { useDefaultTexture, autoComeBack = true, duration } = options;
    const { oldPosition, preTexture } = candidate;
    if (!useDefaultTexture && preTexture) candidate.loadTexture(preTexture, this.#frames.get(candidate));
    if (!autoComeBack || !oldPosition) return;
    const way = courseware.add.tween<Sprite>(candidate).to(oldPosition, duration || 1000);
    this.#waysBack.set(candidate, way.start());
  }
}
