/*
 * Shows a row of cards of which one stands in front, large and opaque, and the others behind it.
 * All cards are drawn once into a strip; a swipe slides the strip and resizes the cards, and the
 * card in front is then read aloud. Swiping opens after the first instruction. A card's turn is
 * over when its sound has been heard through, and once the last one is done the child is led out.
 */
import { Activity, fit, leave, type Media, pauseOnly, type Step, swipePages } from '#flow';
import '#framework/phaserplugins/EditSprite';
import '#framework/richtext/PhaserRichText';
import type { Group, Sprite } from '#stage';
import table from './static-resource';

interface Page {
  image: string;
  /** Escaped HTML. */
  text?: string;
  sound?: string;
}
interface Lesson {
  firstAudio?: { sound?: string };
  /** What a card shows: both ("0"), its picture ("1"), its text ("2"). */
  showType?: string;
  pages: Page[];
}
interface Card extends Page {
  sprite: Sprite;
  defaultX: number;
}

/** From one card to the next. */
const PITCH = 522;
/**
 * Left edge of the front card on the canvas. For index 2 the strip moves to 151 - 1044 = -893,
 * which brings the card standing at 1044 in the strip to 151.
 */
const FIRST_X = 151;
const BEHIND = { scale: 0.75, alpha: 0.6 };
/** A smaller card has its outer edge where it always was. */
const TO_THE_RIGHT = 125;
const SLIDE = 500;

/** Cards with a picture and a sentence, which the child looks through and hears. */
export default class Act370 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { pages, firstAudio } = this.data;
    pauseOnly(step);
    this.createSprite(0, 0, table.bg);
    const strip = this.add.group();
    strip.x = FIRST_X;
    const cards = pages.map((page, i) => this.drawCard(strip, page, i));
    let isOpen = false;
    await swipePages(step, {
      count: pages.length,
      // Keeps the child on the first card until the instruction has ended.
      isHeld: () => !isOpen,
      show: async (page, index, from) => {
        if (from === undefined) {
          await page.say(firstAudio?.sound || undefined);
          isOpen = true;
        } else {
          this.bringToFront(page, strip, cards, index);
        }
        // The slide is not awaited, so the wait of 800 outlasts its 500 and the voice starts when
        // the card is in place.
        await this.hear(page, cards[index], from === undefined ? 500 : 800);
        await page.wait(500);
      },
    });
    await leave(step, { say: table.clickLetsGo, told: 'meanwhile', flash: 'heard' });
  }

  private drawCard(strip: Group, page: Page, index: number): Card {
    // A missing showType counts as 0, picture and text. The tests below let 0 and 1 draw the
    // picture, 0 and 2 the text.
    const type = Number(this.data.showType || 0);
    const frame = type ? table.img_picture_or_text : table.img_picture_and_text;
    const defaultX = PITCH * index;
    const sprite = strip.add(this.createSprite(defaultX, 300, frame, { anchor: [0, 0.5] }));
    // The anchor is at half the height, so the children count from the middle of the card and its
    // upper edge is negative.
    const top = -sprite.height / 2;
    if (type < 2) {
      const image = sprite.addChild(this.add.editsprite(19, top + 19, page.image));
      image.trueWidth = 460;
      image.trueHeight = 344;
    }
    if (type !== 1) {
      // 249 is the middle of the picture, 19 + 460 / 2. With both shown, the text starts at 363,
      // right where the picture ends: 19 + 344.
      const text = this.add.richtext(249, top + (type ? 191 : 363), page.text ?? '', {}, sprite);
      text.maxwidth = type ? 340 : 460;
      text.myalign = 'center';
      if (!type) text.lineHeight = 50;
      text.anchor.set(0.5, type ? 0.5 : 0);
      fit(text, 460, type ? 350 : 115);
    }
    // The first card starts in front. The rest stand to its right and need no shift, only the
    // smaller size.
    if (index) {
      sprite.scale.set(BEHIND.scale);
      sprite.alpha = BEHIND.alpha;
    }
    return { ...page, sprite, defaultX };
  }

  /** Slides the strip; its other cards stand behind on either side. */
  private bringToFront(page: Step, strip: Group, cards: readonly Card[], index: number): void {
    void page.move(strip, { x: FIRST_X - PITCH * index }, SLIDE);
    for (const [i, { sprite, defaultX }] of cards.entries()) {
      const { scale, alpha } = i === index ? { scale: 1, alpha: 1 } : BEHIND;
      // Cards shrink towards their left edge, where the anchor is. Those on the left move 125 to
      // the right to close the gap this leaves beside the front card; those on the right keep
      // their place.
      void page.move(sprite, { x: defaultX + (i < index ? TO_THE_RIGHT : 0), alpha }, SLIDE);
      void page.move(sprite.scale, { x: scale, y: scale }, SLIDE);
    }
  }

  /** Over when the card has been heard to its end, by itself or after a press. */
  private hear(page: Step, card: Card, after: number): Promise<void> {
    const { sound } = card;
    return page.until(
      new Promise((resolve) => {
        const speak = async (step: Step, delay: number) => {
          await step.wait(delay);
          // A reading that was cut short does not settle the promise, so the one started by the
          // press can do it. Settling it a second time has no effect.
          if (await step.say(sound || undefined)) resolve();
        };
        // A card without a sound cannot be pressed, but the call below still runs for it and ends
        // its turn.
        if (sound) page.whenPressed([card], (_, press) => speak(press, 200), { on: 'release' });
        void speak(page, after);
      }),
    );
  }
}
