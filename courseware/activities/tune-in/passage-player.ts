import { device, type Sound } from '#device';
import type { Sprite } from '#stage';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import type { Step } from '#flow';
import table from './static-resource';

const BUTTON = { x: -156, y: 20 };
const BAR = { x: -80, y: 49 };
/** The knob's way along the bar stands for the whole text. */
const KNOB = { x: -80, y: 33, way: 245 };
/** After that a text of which nothing has come counts as missing. */
const LONGEST_SILENCE = 15_000;

/** Plays a spoken text, which can be paused and wound with the knob. */
export class PassagePlayer {
  /** Hangs from its top edge. */
  readonly panel: Sprite;
  readonly #step: Step;
  readonly #sound: Sound;
  /** What else is heard has to be silent. */
  readonly #hush: () => void;
  readonly #button: Sprite;
  readonly #knob: Sprite;
  readonly #bar: SpriteNew;
  #isPlaying = false;
  #isHeld = false;
  #ended?: () => void;

  constructor(step: Step, address: string, hush: () => void) {
    const { game } = step;
    const { x, y } = table.audioPlayerBackground;
    this.#step = step;
    this.#hush = hush;
    this.#sound = device.sound.open(address);
    this.#sound.on('ended', () => this.#end());
    step.atEnd(() => this.#sound.close());
    this.panel = step.sprite(x, y, table.audioPlayerBackground, { anchor: [0.5, 0] });
    this.#bar = this.panel.addChild(game.createSprite(BAR.x, BAR.y, table.audioSliderBar));
    this.#knob = this.panel.addChild(game.createSprite(KNOB.x, KNOB.y, table.slider));
    this.#button = this.panel.addChild(game.createSprite(BUTTON.x, BUTTON.y, table.playButton));
    this.disable();
    step.eachFrame(() => this.#follow());
  }

  /** From the beginning, until it has ended for the first time. The child can pause and wind it meanwhile. */
  listen(step: Step): Promise<void> {
    return step.run((listening) => {
      const ended = new Promise<void>((resolve) => (this.#ended = resolve));
      listening.atEnd(() => (this.#ended = undefined));
      this.enable(listening);
      this.#play();
      void listening.wait(LONGEST_SILENCE).then(() => this.#sound.duration || this.#end());
      return ended;
    });
  }

  /** Can be used until the step ends. */
  enable(step: Step): void {
    const [button, knob] = [this.#button, this.#knob];
    this.#sound.seek(0);
    this.#show(true);
    step.whenPressed([button], () => (this.#isPlaying ? this.pause() : this.#play()));
    step.whenPressed([knob], () => {}, {
      held: (_, press) => {
        this.#isHeld = true;
        this.#sound.pause();
        const from = this.panel.x + knob.width / 2;
        press.eachFrame(() => {
          const x = step.game.input.pointer.x - from;
          knob.x = Math.min(KNOB.x + KNOB.way, Math.max(KNOB.x, x));
        });
        press.atEnd(() => {
          this.#isHeld = false;
          this.#hush();
          this.#sound.seek(((knob.x - KNOB.x) / KNOB.way) * this.#sound.duration);
          if (this.#isPlaying) this.#sound.play();
        });
      },
    });
    step.atEnd(() => this.disable());
  }

  pause(): void {
    this.#isPlaying = false;
    this.#sound.pause();
    this.#button.loadTexture(table.playButton.image);
  }

  disable(): void {
    this.pause();
    this.#show(false);
  }

  #play(): void {
    this.#hush();
    this.#isPlaying = true;
    this.#button.loadTexture(table.pauseButton.image);
    this.#sound.play();
  }

  #end(): void {
    this.pause();
    this.#knob.x = KNOB.x;
    this.#ended?.();
  }

  #follow(): void {
    if (!this.#isPlaying || this.#isHeld) return;
    if (!this.#step.game.toolbar.pauseBtn.inputEnabled) {
      this.pause(); // the pause panel is open
      return;
    }
    const { position, duration } = this.#sound;
    this.#knob.x = KNOB.x + KNOB.way * Math.min(1, duration ? position / duration : 0);
  }

  #show(isOpen: boolean): void {
    this.#button.loadTexture(isOpen ? table.playButton.image : table.playButtonGray.image);
    this.#knob.loadTexture(isOpen ? table.slider.image : table.sliderGray.image);
    this.#bar.miravoFilters = isOpen ? [] : [this.#step.game.FiltersObject.grayFilter];
  }
}
