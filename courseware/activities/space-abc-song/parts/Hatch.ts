import type { Sprite } from '#stage';
import type { Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';

export interface HatchRecord {
  bgPosition: { x: number; y: number };
  /** Of the hatch, from there. */
  coverPosition: { x: number; y: number };
  /** Layers behind the hatch, before it, and before the alien. */
  bg1: string;
  bg2: string;
  bg3: string;
  /** A sheet, and its frames "frame0" (open) to "frame3" (shut). */
  cover: string;
  closeJSON: string;
  alien: string;
  pic: string;
  sound: string;
}

const FRAMES = ['frame0', 'frame1', 'frame2', 'frame3'];

/** A hatch of the space ship with its letter. Behind it lives an alien. */
export class Hatch {
  /** Its letter, which can be pressed. */
  readonly sprite: Sprite;
  readonly #record: HatchRecord;
  readonly #cover: Sprite;
  readonly #alien: Sprite;

  constructor(game: Courseware, record: HatchRecord) {
    const { bgPosition, coverPosition, closeJSON } = record;
    const { x, y } = bgPosition;
    const point = [x + coverPosition.x, y + coverPosition.y] as const;
    this.#record = record;
    game.createSprite(x, y, record.bg1);
    this.#cover = game.createSprite(...point, closeJSON, { anchor: 0.5 });
    this.#cover.frame = 'frame3';
    game.createSprite(x, y, record.bg2);
    this.#alien = game.createSprite(...point, record.alien, { anchor: [0.5, 1] });
    this.#alien.scale.set(0.8);
    this.#alien.visible = false;
    this.sprite = game.createSprite(...point, record.pic, { anchor: 0.5 });
    game.createSprite(x, y, record.bg3);
  }

  /** Says the letter, lets the alien out and in again, and says the letter once more. */
  async open(step: Step, says: string): Promise<void> {
    const { sound } = this.#record;
    this.sprite.alpha = 0.4;
    await step.say(sound);
    this.sprite.visible = false;
    await this.#turn(step, FRAMES.toReversed());

    const alien = this.#alien;
    const { y } = alien;
    alien.visible = true;
    await step.move(alien, { y: y + 0.7 * alien.height }, 300);
    await step.wait(700);
    await step.move(alien, { y }, 300);
    alien.visible = false;

    await this.#turn(step, FRAMES);
    this.sprite.visible = true;
    await step.say([says, sound]);
  }

  async #turn(step: Step, frames: string[]): Promise<void> {
    for (const frame of frames) {
      this.#cover.frame = frame;
      await step.wait(1000 / 15);
    }
  }
}
