/*
 * Places up to three clue pictures in a row, each with a hidden frame and a caption. Both are
 * children of their picture, so they move and grow with it, and their sizes count in the picture's
 * own pixels. tell() enlarges one picture for the time of its sound; frame() and show() choose by
 * index which ones are framed and which are visible.
 */
import type { Sprite, Text } from '#stage';
import { fit, type Sounds, type Step } from '#flow';
import type { Block, Lesson } from './lesson';
import table from './static-resource';

const SMALL = { width: 200, height: 150 };
const LARGE = { width: 300, height: 225 };
const HOMES = [170, 400, 628].map((x) => ({ x, y: 96 }));

interface Looks {
  /** Size of the frame and of the letters in the picture's own pixels. */
  frame: { width: number; height: number };
  fontSize: number;
  fontWeight: string;
}

/** Three pictures of a book, which grow while they are spoken of. */
export class CluePictures {
  readonly sprites: Sprite[];
  readonly #frames: Sprite[];
  readonly #captions: Text[];
  readonly #colours: Lesson['fontFamily'];

  constructor(
    step: Step,
    { page, position }: Block<never>,
    { frame, ...style }: Looks,
    colours: Lesson['fontFamily'],
  ) {
    const { game } = step;
    this.#colours = colours;
    this.sprites = page.optionImageArr.slice(0, HOMES.length).map((image, i) => {
      const { x, y } = HOMES[i];
      return step.sprite(x, y, image, { anchor: 0.5, ...SMALL });
    });
    this.#frames = this.sprites.map((sprite) => {
      const sign = game.createSprite(0, 0, table.page.signBox, { anchor: 0.5, ...frame, alpha: 0 });
      sprite.addChild(sign);
      return sign;
    });
    this.#captions = this.sprites.map((sprite, i) => {
      const [x, y] = position.optionImageTextArr[i] ?? [0, 0];
      const look = { ...style, font: 'Century Gothic', fill: colours.blackFont };
      const caption = game.add.text(x, y, page.optionImageTextArr[i] ?? '', look, sprite);
      caption.anchor.set(0.5);
      // A picture 600 pixels wide has scale 1/3 at width 200, so its caption may be 570 of its own
      // pixels wide, which is 190 on the page.
      return fit(caption, (SMALL.width - 10) / sprite.scale.x);
    });
  }

  /** Only these have their frame. */
  frame(...shown: number[]): void {
    // Called without an index, it takes all frames away.
    for (const [i, frame] of this.#frames.entries()) frame.alpha = shown.includes(i) ? 1 : 0;
  }

  /** Only these are on the page. */
  show(...shown: number[]): void {
    for (const [i, sprite] of this.sprites.entries()) sprite.visible = shown.includes(i);
  }

  /** One of them is large while it is told about. */
  async tell(step: Step, i: number, [x, y]: readonly [number, number], sound: Sounds, after = 500) {
    // A lesson may bring fewer than three pictures.
    if (!this.sprites[i]) return;
    // The frame stays after the telling, until the next call of frame().
    this.frame(i);
    await step.wait(after);
    await step.run((telling) => {
      const [sprite, caption] = [this.sprites[i], this.#captions[i]];
      Object.assign(sprite.bringToTop(), LARGE).position.set(x, y);
      caption.fill = this.#colours.redFont;
      // Size, place and colour go back when the inner step ends. Whoever wants to move a picture
      // must do so after tell(), or the move is undone here.
      telling.atEnd(() => {
        Object.assign(sprite, SMALL).position.set(HOMES[i].x, HOMES[i].y);
        caption.fill = this.#colours.blackFont;
      });
      return telling.say(sound);
    });
  }
}
