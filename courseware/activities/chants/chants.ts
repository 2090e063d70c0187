/*
 * Shows an introduction, waits for the play button and then plays the chant up to three times on
 * the screen of a machine. A still picture stands in the same place as the film and is hidden
 * while the film runs. Between two showings the child may press play again or leave by the arrow;
 * after the third only the arrow remains. The placing function fits both still and film into the
 * box.
 */
import { Activity, ask, film, leave, type Media, type Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Lesson {
  /** An introduction, then the chant. */
  videos: string[];
  /** Stands where the chant is played. */
  videoImg: string;
}

const OPENING = { x: 160.8, y: 96, width: 496, height: 326.4 };
/**
 * The opening in the machine where the still, the chant and the final praise appear.
 */
const BOX = { x: 146, y: 96, width: 521, height: 327 };
const WATCHINGS = 3;

/** A chant that the child can play up to three times; the other controls of the machine are off. */
export default class Chants extends Activity<Lesson> {
  static media = ({ videos, videoImg }: Lesson): Media => ({
    sounds: [table.sounds],
    images: [table.imgs, { videoImg }],
    videos: videos.map(idOf),
  });

  protected override canPlay() {
    // Two are needed, introduction and chant; further ones are not used.
    return this.data.videos.length > 1;
  }

  protected async play(step: Step) {
    const [opening, chant] = this.data.videos.map(idOf);
    this.createSprite(0, 0, 'mainBackground');
    const play = this.createSprite(304, 456, 'playBtnImg');
    this.#turnOff(
      this.createSprite(296, 487.8, 'soundBtnImg'),
      this.createSprite(296, 531, 'recordBtnImg'),
      this.createSprite(220, 474, 'dragBtnImg'),
    );
    await film(step, { video: opening, ...OPENING });

    const picture = this.createSprite(0, 0, 'videoImg');
    // Has to be worked out before the assignment, which overwrites the picture's own width and
    // height.
    const place = scaleScacling(picture);
    Object.assign(picture, place);
    // Created after the picture, so it lies on top and hides what sticks out of the opening.
    this.createSprite(0, 0, 'topBackground');
    const flash = new TextureFlasher(this, play, ['playBtnImg', 'lightPlayBtnImg'], { duration: 350 });
    await ask(step, { say: 'clickToPlay', lit: [flash] }, (asking) => asking.pressed([play]));

    for (let watched = 1; ; watched++) {
      play.loadTexture('pressPlayBtnImg');
      picture.visible = false;
      await film(step, { video: chant, ...place });
      picture.visible = true;
      play.loadTexture('playBtnImg');
      // Tested after the still and the button are back, so the third showing leaves the same scene
      // as the others.
      if (watched === WATCHINGS) break;
      await step.run((again) => this.#playAgain(again, play, flash));
    }

    this.#turnOff(play);
    this.createSprite(BOX.x, BOX.y, 'praise');
    await leave(step, { say: 'clickLetsGo', flash: 'heard', told: 'meanwhile' });
  }

  /** The button opens when the child has heard what it does. */
  async #playAgain(again: Step, play: SpriteNew, flash: TextureFlasher) {
    // Waits for the second sentence: `told` stands after the `with` entry in `lit`, so its `start`
    // opens the button only then.
    await new Promise<void>((open) => {
      const told = { start: open, stop() {} };
      const lit = [flash, { with: 'orClickLetsGo' }, 'exit', told] as const;
      // Not awaited, as the arrow has to stay open while the play button is waited for.
      void leave(again, { say: ['clickToPlayAgain', 'orClickLetsGo'], lit, told: 'meanwhile' });
    });
    await again.pressed([play]);
  }

  #turnOff(...controls: SpriteNew[]) {
    for (const control of controls) control.miravoFilters = [this.FiltersObject.grayFilter];
  }
}

/** Where a picture fills the box in one direction. One that is smaller than the box goes the other way. */
export function scaleScacling({ width, height }: { width: number; height: number }): typeof BOX {
  // With -1 the offset is turned round: a picture of 400 by 200 becomes 521 by 260.5 and moves up
  // by 33.25, to y 62.75.
  const sign = width < BOX.width && height < BOX.height ? -1 : 1;
  const ratio = width / height;
  // A picture of 800 by 600 has ratio 1.33 against 1.59 for the box, so it takes the full height
  // of 327 and a width of 436.
  const isNarrow = ratio <= BOX.width / BOX.height;
  const size = isNarrow
    ? { width: ratio * BOX.height, height: BOX.height }
    : { width: BOX.width, height: BOX.width / ratio };
  return {
    x: BOX.x + (sign * (BOX.width - size.width)) / 2,
    y: BOX.y + (sign * (BOX.height - size.height)) / 2,
    ...size,
  };
}

/**
 * Cuts the ending only at the very end of the name; a name without it stays as it is.
 */
const idOf = (video: string) => video.replace(/\.mp4$/, '');
