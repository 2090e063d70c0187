import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  type BookPage,
  type Light,
  otherLook,
  pauseOnly,
  type Reminder,
  type Sounds,
  type Step,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';

export interface BookLesson<P extends BookPage = BookPage> {
  bgPic: string;
  /** The title while it is read, and at rest. */
  titlePic1: string;
  titlePic2: string;
  titleX: number;
  titleY: number;
  titleSound: string[];
  /** What the words of the book say. */
  dictionary: Record<string, string[]>;
  pages: P[];
}

export interface Prompts {
  clickHereToOpenTheBook: Sounds;
  clickhereToGoToNextPage: Sounds;
  letsgo: Sounds;
  openBookPic: { image: string };
}

/** A book with a cover, and a corner that turns its pages. */
export abstract class PictureBook<L extends BookLesson> extends Activity<L> {
  protected abstract readonly table: Prompts;
  /** The corner changes so often (ms) while a prompt speaks of it. */
  protected abstract readonly blink: number;
  protected abstract readonly reminder: Reminder;

  protected ground!: Sprite;
  protected corner!: Sprite;
  /** The corner is seen as long as a press on it leads on. */
  protected readonly open: Light = {
    start: () => (this.corner.alpha = 1),
    stop: () => (this.corner.alpha = 0),
  };

  /** Shows the cover until the child opens the book. From `open` on the title can be heard again. */
  protected async openBook(
    step: Step,
    readTitle: (title: Sprite, open: () => void) => Promise<unknown>,
  ): Promise<void> {
    const { bgPic, titlePic1, titlePic2, titleX, titleY, titleSound } = this.data;
    const { openBookPic, clickHereToOpenTheBook: say } = this.table;
    this.ground = this.createSprite(0, 0, bgPic);
    this.corner = this.createSprite(0, 0, openBookPic, { alpha: 0 });
    this.corner.x = this.width - this.corner.width;
    pauseOnly(step);

    await step.run(async (cover) => {
      const title = cover.sprite(titleX, titleY, titlePic2);
      let isOpen = false;
      const open = () => {
        if (isOpen) return;
        isOpen = true;
        title.loadTexture(titlePic2);
        const lit = [otherLook(title, titlePic1)];
        cover.whenPressed([title], (_, press) => press.say(titleSound[0], { lit }), { on: 'release' });
      };
      await readTitle(title, open);
      open();
      await ask(cover, { say, lit: [this.cornerLight()], remind: this.reminder }, (asking) => {
        asking.light(this.open);
        return asking.pressed([this.corner], { on: 'release' });
      });
    });
  }

  protected soundsOf(word: string): string[] {
    return Object.hasOwn(this.data.dictionary, word) ? this.data.dictionary[word] : [];
  }

  protected cornerLight(): Light {
    const options = { duration: this.blink, times: 8, autoStart: true };
    const rest = () => (this.corner.inputEnabled ? 1 : 0);
    let flasher: ObjectPropertyFlasher<Sprite, 'alpha'> | undefined;
    return {
      // a new one each time: its changes are used up
      start: () => {
        const looks = [rest(), 1 - rest()];
        flasher = new ObjectPropertyFlasher(this, this.corner, 'alpha', looks, options);
      },
      stop: () => {
        flasher?.stop();
        this.corner.alpha = rest();
      },
    };
  }
}
