import type { DisplayObject, Picture, Sprite, Tween } from '#stage';
import type { Courseware } from '../core/Courseware';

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

interface Home {
  oldPosition: { x: number; y: number };
  preTexture: Picture;
  frame: number | string;
  wayBack?: Tween<Sprite>;
}

/** Judges a candidate when it is dropped on a target; it stays there, whatever the verdict. */
export class MultipleChoiceDrag<S extends Sprite> extends MultipleChoice<S> {
  /** Of the last judged drop. */
  currentTarget?: Sprite;
  readonly #homes = new Map<S, Home>();

  constructor(
    readonly courseware: Courseware,
    choices: readonly S[],
    rightChecker: (candidate: S) => unknown,
    readonly options: DragOptions<S>,
    /** The activity may take targets out. */
    readonly targetArr: Sprite[],
  ) {
    super(choices, rightChecker, options);
    for (const candidate of choices) this.addDefaultDrag(candidate);
  }

  addDefaultDrag(candidate: S): void {
    const { x, y, picture, frame } = candidate;
    const home: Home = { oldPosition: { x, y }, preTexture: picture, frame };
    this.#homes.set(candidate, home);
    candidate.pixelPerfect = true;

    const take = () => {
      home.wayBack?.stop();
      candidate.bringToTop();
      if (this.options.dragTexture) candidate.loadTexture(this.options.dragTexture);
    };
    const drop = () => {
      const { inPictureArea } = this.courseware.util;
      const target = this.targetArr.find((place) => inPictureArea(candidate.position, place));
      if (!target) {
        this.setAutoBack(candidate);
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
  setAutoBack(candidate: S): void {
    const home = this.#homes.get(candidate);
    if (!home) return;
    const { useDefaultTexture, autoComeBack = true, duration } = this.options;
    if (!useDefaultTexture) candidate.loadTexture(home.preTexture, home.frame);
    if (!autoComeBack) return;
    const way = this.courseware.add.tween<Sprite>(candidate);
    home.wayBack = way.to(home.oldPosition, duration || 1000).start();
  }
}
