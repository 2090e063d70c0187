/*
 * Shows a picture beside a column of speech bubbles, page by page, and then lets the child leave.
 * `play` hands `swipePages` a function that draws a page and waits until its bubbles were heard.
 * Two flags link the parts: `isEnlarged` holds the pages while the large picture is open, and
 * `clickBtnFlag` keeps a sound cut by a swipe from completing a page. No page can be turned before
 * the first instruction has ended.
 */
import { Activity, leave, type Media, otherLook, pauseOnly, type Step, swipePages } from '#flow';
import '#framework/phaserplugins/EditSprite';
import type { Sprite } from '#stage';
import { type Bubble, type BubbleEntry, drawColumn } from './parts/column';
import table from './static-resource';

interface Page {
  image: string;
  /** Of the picture. */
  sound?: string;
  qiPaos: BubbleEntry[];
}
interface Lesson {
  firstAudio?: { sound?: string };
  pages: Page[];
}

/** After a swipe, what sounds is cut so much later. */
const CUT = 400;

/** A picture and a conversation in speech bubbles, which say what is written in them. */
export default class Act371 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: lesson.pages.flatMap(({ qiPaos }) => qiPaos.flatMap(({ sound }) => sound ?? [])),
  });

  /** A bubble was pressed, and no swipe has come since. */
  private clickBtnFlag = false;
  private isEnlarged = false;

  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { pages, firstAudio } = this.data;
    pauseOnly(step);
    this.createSprite(0, 0, table.bg);
    let startFlag = false;
    // The flag is cleared before the sounds are stopped; otherwise `speak` could take a cut sound
    // for one that was heard to its end.
    const cut = async (swiped: Step) => {
      await swiped.wait(CUT);
      this.clickBtnFlag = false;
      this.soundStopAll();
    };
    await swipePages(step, {
      count: pages.length,
      isHeld: () => !startFlag || this.isEnlarged,
      beyond: () => void cut(step),
      show: async (page, index, from) => {
        const heard = this.drawPageData(page, pages[index], async () => {
          // `from` is undefined for the first page shown, so the instruction is not repeated when
          // the child turns back to it.
          if (from === undefined) await page.say(firstAudio?.sound || undefined);
          startFlag = true;
        });
        if (from !== undefined) void cut(page);
        await heard;
      },
    });
    await leave(step, { say: table.clickLetsGo, told: 'meanwhile', flash: 'heard' });
  }

  /** Over when all bubbles have been heard. The picture can be pressed once the child was told what to do. */
  private async drawPageData(page: Step, data: Page, told: () => Promise<void>): Promise<void> {
    const picture = this.drawPicture(page, data.image, table.img_picture, 43, {
      x: 17,
      width: 280,
      height: 210,
    });
    const bubbles = drawColumn(page, data.qiPaos);
    // Bubbles react from here on, even while the instruction is spoken; the picture waits for
    // `told`.
    const heard = this.hearAll(page, bubbles);
    await told();
    page.whenPressed([picture], (_, press) => this.enlarge(press, data), { on: 'release' });
    await heard;
  }

  /**
   * A bubble counts from its press, but the promise resolves when a saying ends and the set is
   * full: with three bubbles, at size 3. Pressing one twice adds nothing. The set is made anew
   * whenever the page is drawn, so an earlier visit does not count.
   */
  private hearAll(page: Step, bubbles: readonly Bubble[]): Promise<void> {
    const tapped = new Set<Bubble>();
    return page.until(
      new Promise((resolve) => {
        if (!bubbles.length) resolve();
        const speak = async (bubble: Bubble, press: Step) => {
          const { text, sound } = bubble;
          this.clickBtnFlag = true;
          tapped.add(bubble);
          press.light(otherLook(text, { fill: '#ffffff' }));
          // A bubble without sound counts as heard after half a second, so it can't block the
          // page.
          await (sound ? press.say(sound) : press.wait(500));
          if (this.clickBtnFlag && tapped.size === bubbles.length) resolve();
        };
        page.whenPressed(bubbles, speak, { on: 'release' });
      }),
    );
  }

  /** Shows the picture large until the child presses beside it. */
  private async enlarge(step: Step, { image, sound }: Page): Promise<void> {
    this.isEnlarged = true;
    // Bound to the end of the step and not to the press beside the picture, so the pages are freed
    // however the step ends.
    step.atEnd(() => (this.isEnlarged = false));
    const shade = step.own(this.add.graphics());
    shade.beginFill(0, 0.4).drawRect(0, 0, this.width, this.height).endFill();
    const large = this.drawPicture(step, image, table.img_picture_big, 154, {
      x: 22,
      width: 448,
      height: 336,
    });
    const speak = (press: Step) => press.say(sound || undefined);
    void speak(step);
    step.whenPressed([large], (_, press) => speak(press), { on: 'release' });
    await step.pressed([shade], { on: 'release' });
  }

  private drawPicture(
    step: Step,
    image: string,
    frame: { image: string },
    x: number,
    inside: { x: number; width: number; height: number },
  ): Sprite {
    const sprite = step.sprite(x, 300, frame, { anchor: [0, 0.5] });
    // The anchor puts the panel's top at -height / 2, and `inside.x` is the margin on top as well:
    // 17 - 244 / 2 = -105. A picture of 280 by 210 in a panel of 314 by 244 thus has 17 on all
    // sides.
    const picture = sprite.addChild(this.add.editsprite(inside.x, inside.x - sprite.height / 2, image));
    picture.trueWidth = inside.width;
    picture.trueHeight = inside.height;
    return sprite;
  }
}
