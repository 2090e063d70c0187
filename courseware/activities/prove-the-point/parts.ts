import type { Sprite, Text } from '#stage';
import { type Light, otherLook, type Sounds, type Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

type Image = { image: string };

const CLOSED = 0.4;

/** A button that goes down while it is held and can flash between its looks. While it is closed it is pale. */
export class Button {
  readonly sprite: Sprite;
  readonly light: Light;
  readonly #down: Image;

  constructor(step: Step, x: number, up: Image, down: Image) {
    this.#down = down;
    this.sprite = step.sprite(x, 460, up, { anchor: 0.5, alpha: CLOSED });
    this.sprite.scale.set(0.42);
    const looks = [up.image, down.image];
    const flasher = new TextureFlasher(step.game, this.sprite, looks, { duration: 200 });
    this.light = {
      start: () => {
        this.sprite.alpha = 1;
        flasher.start();
      },
      stop: () => {
        this.sprite.alpha = CLOSED;
        flasher.stop();
      },
    };
  }

  pressed(asking: Step): Promise<unknown> {
    asking.light(otherLook(this.sprite, { alpha: 1 }));
    return asking.pressed([this.sprite], { on: 'release', held: (_, press) => this.#hold(press) });
  }

  /** Says something each time it is pressed. */
  says(asking: Step, sounds: Sounds): void {
    asking.light(otherLook(this.sprite, { alpha: 1 }));
    const held = (_: Sprite, press: Step) => {
      this.#hold(press);
      void asking.say(table.soundSource.di);
    };
    asking.whenPressed([this.sprite], (_, press) => press.say(sounds), { on: 'release', held });
  }

  #hold(press: Step): void {
    press.light(otherLook(this.sprite, this.#down));
  }
}

export const whyButton = (step: Step): Button =>
  new Button(step, 360, table.imgSource.whybtn, table.imgSource.nowhybtn);

/** What is to be done, in words; it takes the place of what stood there before. */
export class Hint {
  readonly #text: Text;

  constructor(step: Step) {
    const style = {
      font: 'Century Gothic',
      fontSize: 16,
      fill: '#000',
      fontStyle: 'italic',
      fontWeight: 'bolder',
    };
    this.#text = step.own(step.game.add.text(480, 20, '', style));
  }

  show(text: string): void {
    this.#text.setText(text);
  }
}
