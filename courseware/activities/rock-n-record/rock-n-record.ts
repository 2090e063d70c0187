/*
 * Takes the child through each phrase: watch the film, perhaps watch it again, then record, listen
 * and rate as often as wanted. `play` sets up the screen and one `take` for the whole activity,
 * and `loadPage` holds the order within a phrase. The three buttons are shared by the pages, and
 * steps decide how long they look bright, held or used. A rating has a step of its own inside the
 * page, since its stars stay on show while the child chooses what to do next.
 */
import {
  Activity,
  begins,
  browserTake,
  draw,
  film,
  leave,
  type Lit,
  type Media,
  offer,
  otherLook,
  pauseOnly,
  type Prompt,
  prompt,
  type Step,
  type Take,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Phrase {
  /** Somebody says it. */
  video: string;
  image: string;
  sound: string;
}
interface Lesson {
  pages: Phrase[];
}
interface Picture {
  image: string;
}
interface Button {
  sprite: SpriteNew;
  flash: TextureFlasher;
  /** While it is held, and while what it started goes on. */
  held: Picture;
  used: Picture;
}

const SCREEN = { x: 149, y: 98, width: 518, height: 325 };
/**
 * `width` and `height` are scale factors here, not pixels: the 668 by 375 backdrop comes out at
 * about 518 by 325, the size of `SCREEN`.
 */
const RATING = { x: 149, y: 97, width: 0.775, height: 0.868 };
/**
 * The lower part of the rating backdrop, in pixels: it starts at y = 279.28 and measures about 517
 * by 143.
 */
const ANSWER = {
  x: RATING.x,
  y: RATING.y + 210 * RATING.height,
  width: 667 * RATING.width,
  height: 165 * RATING.height,
};
/**
 * Limits for the centre of the slider's knob.
 */
const SLOT = { top: 485, bottom: 533 };
/**
 * The longest recording, in milliseconds.
 */
const LONGEST = 10_000;
/** A button that can be pressed, and one that can't. */
const BRIGHT = { alpha: 1 };
/**
 * The opacity buttons are created with; a step that opens or uses one lights it up to `BRIGHT`.
 */
const PALE = 0.45;
/**
 * Indexed by the chosen star, so the first row answers one star and the last row three. One film
 * of the row is drawn.
 */
const ANSWERS = [
  [table.rNR_13, table.rNR_14, table.rNR_15],
  [table.rNR_16, table.rNR_17, table.rNR_18],
  [table.rNR_3, table.rNR_5],
];

/** The child watches how a phrase is said, records it and gives itself one, two or three stars. */
export default class RockNRecord extends Activity<Lesson> {
  /**
   * Set by `mainScreen`, which has to run before the first page.
   */
  private buttons!: Record<'play' | 'listen' | 'record', Button>;

  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay(): boolean {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    this.mainScreen(step);
    // Created on the outer step, so that the same `take` serves all pages: `setTake` fills it, and
    // `hear` plays it before another recording begins.
    const take = browserTake(step);
    const { pages } = this.data;
    for (const [index, phrase] of pages.entries()) {
      const isLast = index === pages.length - 1;
      await step.run((page) => this.loadPage(page, phrase, take, index === 0, isLast));
    }
  }

  private mainScreen(step: Step) {
    this.createSprite(0, 0, table.background);
    const button = (y: number, look: Picture, held: Picture, used: Picture): Button => {
      const sprite = this.createSprite(330, y, look, { anchor: 0.5, alpha: PALE });
      return { sprite, held, used, flash: this.flasherOf(sprite, look, held, 230) };
    };
    this.buttons = {
      play: button(475, table.playbutton, table.playbutton_hi, table.playdepressed),
      listen: button(520, table.listenagainbutton, table.listenagain_hi, table.listenagaindepressed),
      record: button(568, table.recordbutton, table.recordbutton_hi, table.stopbutton),
    };
    const knob = this.createSprite(232, SLOT.top, table.sliderbottom, { anchor: 0.5 });
    step.whenPressed([knob], () => {}, {
      held: (_, press) => {
        press.light(otherLook(knob, table.slider_hi));
        // The knob follows the pointer within its slot: a pointer at y = 600 leaves it at 533.
        press.eachFrame(() => {
          knob.y = Math.min(SLOT.bottom, Math.max(SLOT.top, this.input.pointer.y));
        });
      },
    });
  }

  private async loadPage(page: Step, phrase: Phrase, take: Take, isFirst: boolean, isLast: boolean) {
    const { play, record } = this.buttons;
    const picture = page.sprite(149, 114, phrase.image);
    // Makes a picture of 756 by 450 about 518 by 308, as wide as the film that plays there.
    picture.scale.set(0.685);
    pauseOnly(page);
    if (isFirst) await page.say([phrase, table.SayThisInEnglish]);
    await page.wait(500);
    await this.press(page, [play], { say: table.ClickPlay, lit: [play.flash] });
    await this.watch(page, phrase);
    // Pressing record here goes straight on to the recording below. After a second viewing only
    // the record button is offered, and it opens once its prompt has been heard.
    if ((await this.watchAgainOrRecord(page)) === play) {
      await this.watch(page, phrase);
      await this.press(page, [record], { say: table.ClickHereRecord, lit: [record.flash] }, true);
    }

    // Kept outside the loop, because a rating outlives its round. It ends only when a new
    // recording has succeeded; if recording fails, the earlier stars stay and the child is asked
    // again.
    let rating: Step | undefined;
    do {
      if (await this.setTake(page, take)) {
        picture.loadTexture(table.common_video_backdrop.image);
        rating?.end();
        rating = page.inner();
        await this.hear(page, take);
        await this.rate(rating, phrase, isLast);
      }
    } while (await this.wantsAgain(page, isLast));
  }

  private async watch(page: Step, { video }: Phrase) {
    await page.run((watching) => {
      this.use(watching, this.buttons.play);
      return film(watching, { video, ...SCREEN });
    });
  }

  /** The phrase can be watched once more at once; the record button opens when the child has heard of it. */
  private async watchAgainOrRecord(page: Step): Promise<Button> {
    const { play, record } = this.buttons;
    return page.run(async (asking) => {
      // The record button looks bright from the start, though a press counts only once the prompt
      // is over.
      asking.light(otherLook(record.sprite, BRIGHT));
      const heard = prompt(asking, {
        say: [table.ClickHerePracticeAgain, table.OrClickHereRecord],
        told: 'meanwhile',
        lit: [play.flash, 2000, record.flash],
        remind: { lit: true },
      });
      // The first press wins, and the button returned tells `loadPage` which way to go.
      return asking.first(
        (watching) => this.pressed(watching, [play]),
        async (recording) => {
          await recording.until(heard);
          return this.pressed(recording, [record]);
        },
      );
    });
  }

  /** False when nothing can be recorded; the child has been told. */
  private async setTake(page: Step, take: Take): Promise<boolean> {
    pauseOnly(page);
    // Nothing on the screen has changed yet, so the caller can simply offer the choice again.
    if (!(await begins(page, take))) return false;
    const { record } = this.buttons;
    await page.run(async (taking) => {
      this.use(taking, record);
      taking.sprite(550, 478, table.soundbar);
      // True when the time ran out, false when the child pressed stop; only the former is
      // announced.
      const isLong = await taking.first(
        (stopping) => stopping.pressed([record.sprite], { on: 'release' }).then(() => false),
        (limit) => limit.wait(LONGEST).then(() => true),
      );
      const flash = this.flasherOf(record.sprite, table.stopbutton, table.stopbutton_hi, 230);
      if (isLong) await taking.say(table.rNR_9, { lit: [flash] });
    });
    // The button has worn the stop look, perhaps flashing, so the plain record look is put back.
    record.sprite.loadTexture(table.recordbutton.image);
    // The recording has to be finished before `hear` can replay it.
    await page.until(take.end());
    return true;
  }

  /**
   * Waits for the listen button, then shows it as used until the replay is over.
   */
  private async hear(page: Step, take: Take) {
    const { listen } = this.buttons;
    await this.press(page, [listen], { say: table.toHearYouRecord, lit: [listen.flash] });
    await page.run((hearing) => {
      this.use(hearing, listen);
      return hearing.until(take.replay());
    });
  }

  /** What it shows stays until `rating` ends. */
  private async rate(rating: Step, phrase: Phrase, isLast: boolean) {
    const voice: Prompt = { say: table.ReadYourRecording, told: 'onRequest' };
    void prompt(rating, voice);
    // The phrase follows the question, so that the child can compare it with the recording just
    // heard.
    await rating.say([table.doYouRecordSound, phrase]);
    const area = rating.sprite(RATING.x, RATING.y, table.colored_video_backdrop);
    area.scale.set(RATING.width, RATING.height);
    const stars = [0, 1, 2].map((i) => {
      // The stars are centred on the screen, at x = 318, 408 and 498.
      const x = SCREEN.x + SCREEN.width / 2 + 90 * (i - 1);
      return rating.sprite(x, 190, table.star, { anchor: 0.5 });
    });
    const chosen = await rating.run((choosing) => {
      const flashes = stars.map((star) => this.flasherOf(star, table.star, table.star_rollover, 200));
      const three = { with: table.clickThreeStar };
      // Not awaited: a star can be chosen before the explanation ends.
      void choosing.say([table.clickOneStar, table.clickThreeStar, table.ReadYourRecording], {
        lit: [flashes[0], three, ...flashes, { with: table.ReadYourRecording }],
      });
      this.lightUnderPointer(choosing, stars);
      return choosing.pressed(stars, { on: 'release' });
    });
    const index = stars.indexOf(chosen);
    // Choosing the second star gives index 1, so two stars are filled.
    for (const star of stars.slice(0, index + 1)) star.loadTexture(table.star_hi.image);
    await film(rating, { video: draw(ANSWERS[index]).video, ...ANSWER });
    // Takes the place of the answer film, and only after the last phrase.
    if (isLast) rating.sprite(ANSWER.x, ANSWER.y, table.praise);
  }

  /** The star under the mouse shines with those before it. */
  private lightUnderPointer(choosing: Step, stars: SpriteNew[]) {
    for (const [i, { events }] of stars.entries()) {
      const show = ({ image }: Picture) => {
        // The stars and their handlers outlast the choice. Without this check, a mouse moving over
        // them later would replace the filled stars with grey or lit ones.
        if (!choosing.over) for (const star of stars.slice(0, i + 1)) star.loadTexture(image);
      };
      events.onInputOver.add(() => show(table.star_rollover));
      events.onInputOut.add(() => show(table.star));
    }
  }

  /** False when the child goes on to the next phrase. */
  private async wantsAgain(page: Step, isLast: boolean): Promise<boolean> {
    const { record } = this.buttons;
    // The record button flashes first and the arrow's turn comes 1600 ms later, in step with the
    // two halves of the sentence.
    const lit = (button: Lit) => [record.flash, 1600, button];
    const goOn: Prompt = { say: [table.ClickHereRecordAgain, table.OrClickMoveOn], lit: lit('next') };
    const end: Prompt = { say: [table.ClickHereRecordAgain, table.ClickLetsGo], lit: lit('exit') };
    // Either the record button or the arrow ends the choice. After the last phrase the arrow is
    // the exit, before that it leads to the next page.
    const pressed = await page.first<unknown>(
      (choosing) => this.pressed(choosing, [record]),
      (going) =>
        isLast
          ? leave(going, { ...end, told: 'meanwhile' })
          : offer(going, { ...goOn, told: 'meanwhile' }, ['next']),
    );
    // Only the first branch yields the record button itself; whatever the arrow's branch gives
    // counts as going on.
    return pressed === record;
  }

  /** Waits for a button, with a prompt that comes again; it may open only when that was heard. */
  private press(page: Step, buttons: Button[], asked: Prompt, late = false): Promise<Button> {
    return page.run(async (asking) => {
      // `asked` is spread last, so a caller can override the defaults for `told` and `remind`.
      const heard = prompt(asking, { told: 'meanwhile', remind: { lit: true }, ...asked });
      // With `late`, presses are not accepted until the prompt has been heard.
      if (late) await heard;
      return this.pressed(asking, buttons);
    });
  }

  /**
   * Opens the buttons for the length of `asking` and resolves with the one that was released.
   */
  private pressed(asking: Step, buttons: Button[]): Promise<Button> {
    for (const { sprite } of buttons) asking.light(otherLook(sprite, BRIGHT));
    return asking.pressed(buttons, {
      on: 'release',
      held: ({ sprite, flash, held }, press) => {
        // Stopped first, or the flasher would go on swapping textures over the held look.
        flash.stop();
        press.light(otherLook(sprite, held));
      },
    });
  }

  /**
   * Both looks last as long as the step, so the button shows as used exactly while its film,
   * recording or replay runs.
   */
  private use(step: Step, { sprite, used }: Button) {
    step.light(otherLook(sprite, BRIGHT));
    step.light(otherLook(sprite, used));
  }

  private flasherOf(sprite: SpriteNew, look: Picture, lit: Picture, duration: number) {
    return new TextureFlasher(this, sprite, [look.image, lit.image], { duration });
  }
}
