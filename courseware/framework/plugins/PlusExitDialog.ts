/*
 * Lays two native views over the page, the open panel and a thin frame with a tab, and shows one
 * of them at a time. The constructor opens both and puts them into the activity's `natives` under
 * this dialog's own ids, by which `destroy` finds them again. The tabs swap the views through
 * `fold`. The two buttons destroy the dialog first and then hand control on.
 */
import { device } from '#device';
import type { Courseware } from '../core/Courseware';
import { publicResources } from '../json/publicResources';
import { exitUtil } from './exitUtil';
import { PlusViewUtil } from './PlusViewUtil';

const { images } = publicResources;

/** The pause panel inside the app. It looks like `ContinueBar`, and its native views also cover native videos. */
export class PlusExitDialog {
  readonly #game: Courseware;
  /**
   * Each read of the getter makes a new id, so the two differ: the first is the panel's, the
   * second the frame's.
   */
  readonly #ids = [PlusViewUtil.getViewId, PlusViewUtil.getViewId];

  constructor(game: Courseware, onContinue: () => void) {
    this.#game = game;
    const { currentScale: t } = game;
    const width = game.width * t;
    const height = window.innerHeight;
    const middle = (game.height * t) / 2;
    // As wide as the scaled stage, centred, and as high as the page: a stage 800 wide at scale 1.5
    // takes 1200, which leaves 100 at each side of a page of 1400.
    const place = { left: (window.innerWidth - width) / 2, top: 0, width, height };
    /** The phone can't draw a sign in place of a picture: the colour has to tell. */
    const look = (key: string, colour: string) =>
      game.missingPictures.has(key) ? { fill: colour } : { image: game.util.fullUrl(images[key], 'image') };
    const close = (then: () => void) => () => {
      this.destroy();
      then();
    };

    const masker = device.views.open(place, [
      { fill: 'rgba(12,46,63,0.8)', left: 0, top: 0, width: width / 2, height },
      { fill: '#0c2E3F', left: width / 2 - 8, top: 0, width: 8, height },
      {
        ...look('pauseRight', '#3c7fd6'),
        left: width / 2 - 22 * t,
        top: height - 26 * t,
        width: 22 * t,
        height: 26 * t,
        // `fold` is declared further down; it is read only at a tap, when it has its value.
        tap: () => fold(true),
      },
      {
        ...look('continueBtn', '#2fbf5b'),
        left: width / 9,
        top: middle - 106 * t,
        width: 206 * t,
        height: 48 * t,
        tap: close(onContinue),
      },
      {
        ...look('exitBtn', '#f47b20'),
        left: width / 9,
        top: middle + 50 * t,
        width: 112 * t,
        height: 48 * t,
        tap: close(exitUtil.exitGame),
      },
    ]);
    const border = device.views.open(place, [
      {
        fill: 'transparent',
        border: { width: 8, colour: '#CA2025', radius: 2 },
        left: 0,
        top: 0,
        width,
        height,
      },
      {
        ...look('pauseLeft', '#3c7fd6'),
        left: 0,
        top: height - 20 * t,
        width: 18 * t,
        height: 20 * t,
        tap: () => fold(false),
      },
    ]);
    const fold = (folded: boolean) => {
      masker.show(!folded);
      border.show(folded);
    };
    [masker, border].forEach((view, i) => game.natives.set(this.#ids[i], view));
    fold(false);
  }

  /**
   * A second call does nothing, since the first has taken both ids out of `natives`.
   */
  destroy(): void {
    for (const id of this.#ids) {
      this.#game.natives.get(id)?.close();
      this.#game.natives.delete(id);
    }
  }
}
