import type { DisplayObject, Sprite } from '#stage';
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
  wrongTimes = 0;
  readonly rightArr: S[];
  /** What ends with the checker. */
  protected readonly stops: (() => void)[] = [];
  readonly #options: ChoiceOptions<S>;

  constructor(
    readonly choices: readonly S[],
    readonly rightChecker: (candidate: S) => unknown,
    options: ChoiceOptions<S>,
  ) {
    this.rightArr = choices.filter(rightChecker);
    this.#options = options;
  }

  checkRight(candidate: S): boolean {
    const isRight = Boolean(this.rightChecker(candidate));
    const { onRight = [], onWrong = [], onComplete } = this.#options;
    const reactions = [isRight ? onRight : onWrong].flat();
    const times = isRight ? this.rightTimes++ : this.wrongTimes++;
    (reactions[times] ?? reactions[0])?.(candidate);
    if (isRight) {
      this.wrongTimes = 0;
      if (this.rightTimes >= this.rightArr.length) onComplete?.();
    }
    return isRight;
  }

  destroy(): void {
    for (const stop of this.stops) stop();
  }
}

/** Judges a candidate when it is pressed. */
export class MultipleChoiceClick<S extends DisplayObject> extends MultipleChoice<S> {
  constructor(
    choices: readonly S[],
    rightChecker: (candidate: S) => unknown,
    options: ChoiceOptions<S> = {},
  ) {
    super(choices, rightChecker, options);
    for (const candidate of choices) {
      const { onInputDown } = candidate.events;
      const press = () => void this.checkRight(candidate);
      onInputDown.add(press);
      this.stops.push(() => onInputDown.remove(press));
    }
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

/** Judges a candidate when it is dropped on a target; it stays there, whatever the verdict. */
export class MultipleChoiceDrag<S extends Sprite> extends MultipleChoice<S> {
  /** Of the last judged drop. */
  currentTarget?: Sprite;

  constructor(
    courseware: Courseware,
    choices: readonly S[],
    rightChecker: (candidate: S) => unknown,
    options: DragOptions<S>,
    readonly targetArr: readonly Sprite[],
  ) {
    super(choices, rightChecker, options);
    for (const candidate of choices) this.#addDrag(courseware, candidate, options);
  }

  #addDrag(courseware: Courseware, candidate: S, options: DragOptions<S>): void {
    const { dragTexture, useDefaultTexture, autoComeBack = true, duration } = options;
    const home = { x: candidate.x, y: candidate.y };
    const picture = candidate.key;
    const { onDragStart, onDragStop } = candidate.events;
    candidate.pixelPerfect = true;

    const start = () => {
      candidate.bringToTop();
      if (dragTexture) candidate.loadTexture(dragTexture);
    };
    const stop = () => {
      const target = this.targetArr.find((place) => courseware.util.inPictureArea(candidate.position, place));
      if (target) {
        this.currentTarget = target;
        this.checkRight(candidate);
        return;
      }
      if (!useDefaultTexture) candidate.loadTexture(picture);
      if (autoComeBack)
        courseware.add
          .tween(candidate)
          .to(home, duration || 1000)
          .start();
    };
    onDragStart.add(start);
    onDragStop.add(stop);
    this.stops.push(() => {
      onDragStart.remove(start);
      onDragStop.remove(stop);
    });
  }
}
