/*
 * Keeps a column of numbered buttons in step with the current page. A press first goes through
 * `commonBtnClick`, which sets the state and look of every button, and then reaches the activity's
 * handler. The looks change only in that method, so a page newly marked as finished shows it at
 * the next call.
 */
import type { Sprite, Text } from '#stage';
import { GroupNew } from '../core/bitmapFilter';
import { Constant } from '../core/Constant';
import type { Courseware } from '../core/Courseware';

export interface PageButton extends Sprite {
  /**
   * Counts from 0, while the label shows one more: id 0 reads "01".
   */
  id: number;
  state: symbol;
  /** Set by the activity once the page is done. */
  isFinished: boolean;
  label: Text;
}

/** Numbered buttons at the right edge, one for each page. */
export class ProgressBtns extends GroupNew {
  readonly btnArr: PageButton[];
  currentId = 0;
  readonly #courseware: Courseware;

  constructor(courseware: Courseware, count: number) {
    super(courseware);
    this.#courseware = courseware;
    courseware.world.add(this).position.set(775, 40);
    this.btnArr = Array.from({ length: count }, (_, i) => this.#createButton(i));
    // Needs `btnArr` to be filled, as it goes through all the buttons.
    this.commonBtnClick(0);
  }

  setEnabled(on: boolean): void {
    this.#courseware.util.setObjectArrayClicked(this.btnArr, on);
  }

  /**
   * Adds to the handlers already there; a second call doesn't replace the first.
   */
  setClickEvent(handler: (button: PageButton) => unknown): void {
    for (const button of this.btnArr) {
      button.events.onInputDown.add(() => {
        this.commonBtnClick(button.id);
        handler(button);
      });
    }
  }

  /** Makes this page the current one. */
  commonBtnClick(id: number): void {
    this.currentId = id;
    for (const button of this.btnArr) {
      const isCurrent = button.id === id;
      button.state = isCurrent ? Constant.CURRENT : Constant.NORMAL;
      // Being current outweighs being finished: a finished page turns to `finishedBtn` only when
      // another is chosen.
      const look = isCurrent ? 'currentBtn' : button.isFinished ? 'finishedBtn' : 'normalBtn';
      button.loadTexture(look);
      button.label.fill = look === 'normalBtn' ? '#000000' : '#ffffff';
    }
  }

  #createButton(id: number): PageButton {
    const { add } = this.#courseware;
    const button = add.sprite(0, 36 * id, 'normalBtn', undefined, this);
    button.anchor.set(0.5);
    const label = add.text(0, 0, `${id + 1}`.padStart(2, '0'), { font: Constant.DEFAULT_FONT_12 }, button);
    label.anchor.set(0.5, 0.38);
    return Object.assign(button, { id, label, state: Constant.NORMAL, isFinished: false });
  }
}
