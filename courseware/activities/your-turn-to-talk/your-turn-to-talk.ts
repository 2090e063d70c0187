/*
 * Runs a speaking exercise: an opening, all questions read out once, then a recording page for
 * each topic with one chance to repeat it. `play` holds the order, `showRecordPage` builds and
 * runs one page, and `wantsAgain` lets the child choose between the microphone and going on.
 * `flasherOf` and `voiceOf` are hooks for subclasses, which can change how the microphone flashes
 * and what becomes of a take without touching that order.
 */
import {
  Activity,
  ask,
  browserTake,
  leave,
  type Light,
  type Media,
  offer,
  opening,
  pauseOnly,
  type Prompt,
  recordPage,
  type Step,
  type Take,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';

export interface Topic {
  image: string;
  sound: string;
  scale: number;
  /** What the child is to say, where that is scored. */
  text?: string;
}
export interface Lesson {
  arr: Topic[];
}

/**
 * What a page needs to record: the take itself and, if there is one, a step to be finished before
 * playback.
 */
export interface Voice {
  take: Take;
  /** Comes before the child hears itself. */
  judge?(playing: Step): Promise<unknown>;
}

const { circleBtn, squareBtn, btnSil, recorderSil } = table.sils;
const REMIND = { times: 3 };
/** From then on the arrow flashes in place of the microphone. */
const ARROW = 3000;

/** The child answers questions aloud and hears its answers; each may be recorded twice. */
export default class YourTurnToTalk extends Activity<Lesson> {
  /**
   * Set by the first recording page, so that the hints for start and stop are given once, not on
   * each page.
   */
  private hasPlayedIntro = false;

  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    cutOuts: Object.values(table.sils),
  });

  /**
   * `leave` is called from within the loop over the topics, so an empty list would never reach it.
   */
  protected override canPlay(): boolean {
    return this.data.arr.length > 0;
  }

  protected async play(step: Step) {
    const { arr } = this.data;
    const { image, sound, video } = table.logo;
    await opening(step, { still: image, say: sound, films: [video] });

    this.createSprite(0, 0, table.bg);
    const microphone = this.createSprite(493, 260, table.recorder);
    const flash = this.flasherOf(microphone);
    pauseOnly(step);
    // The topics go into the list as they are, so every question is heard once before the first
    // recording.
    await step.say([table.itsYourTurnToRecord, ...arr, table.doYourBestYourTeacherWillListen]);
    const start: Prompt = { say: table.clickTheRecord, told: 'meanwhile', lit: [flash], remind: REMIND };
    await ask(step, start, (asking) => asking.pressed([microphone]));

    for (const index of arr.keys()) {
      const isLast = index === arr.length - 1;
      // Laid down before the last page opens, whose full-size background covers it until the page
      // is gone.
      if (isLast) this.createSprite(25, 60, table.praise);
      const hasTaken = await this.showRecordPage(step, index);
      // Asked only if something was recorded. The answer leads to one more page and is not asked
      // again, which keeps each topic to two takes.
      const again = hasTaken && (await this.wantsAgain(step, microphone, flash, isLast));
      if (again) await this.showRecordPage(step, index);
      // Reached after a second take or when nothing was recorded; otherwise `wantsAgain` has
      // already offered the exit.
      if (isLast) await leave(step, { say: [table.click, table.letsGo] });
      else if (again)
        await offer(
          step,
          { say: table.clickTheArrowToMoveOn, lit: ['next'], remind: { ...REMIND, lit: true } },
          ['next'],
        );
    }
  }

  /**
   * Switches between no filter and the gold one every 250 ms. The property holds a list, hence the
   * empty array for the plain look.
   */
  protected flasherOf(microphone: SpriteNew): Light {
    const looks = [[], [this.FiltersObject.goldFilter]];
    return new ObjectPropertyFlasher(this, microphone, 'miravoFilters', looks, { duration: 250 });
  }

  /**
   * Called once for each page shown, so a repeated topic gets a new take. The index is there for
   * subclasses that need the topic's data.
   */
  protected voiceOf(page: Step, _index: number): Voice {
    return { take: browserTake(page) };
  }

  /** False when nothing could be recorded and the child went on. */
  private showRecordPage(step: Step, index: number): Promise<boolean> {
    const { image, sound, scale } = this.data.arr[index];
    const isFirst = !this.hasPlayedIntro;
    this.hasPlayedIntro = true;
    return step.run(async (page) => {
      // Owned by the page, so the background, picture and buttons go away together before the next
      // page or the microphone is shown.
      const group = page.own(this.add.group());
      group.add(this.createSprite(0, 0, table.bgRecord));
      const sil = (name: string, x: number, y: number, playSpeed: number, isLoop = false) =>
        group.add(new SilPlayer(this, name, { x, y, playSpeed, isLoop }));
      const glow = (x: number) => {
        const light = group.add(this.createSprite(x, 484, table.btnBg, { alpha: 0 }));
        return new ObjectPropertyFlasher(this, light, 'alpha', [0, 1], { duration: 300 });
      };
      const wave = sil(recorderSil, 117, 481, 6, true);
      group.add(this.createSprite(400, 225, image, { anchor: 0.5 })).scale.set(scale);
      // Made before the buttons, since what joins the group later lies in front: the glow has to
      // be behind. The order matches `buttons`, start first and stop second.
      const glows: [Light, Light] = [glow(295), glow(410)];
      const { take, judge } = this.voiceOf(page, index);
      pauseOnly(page);
      return recordPage(page, {
        take,
        buttons: [sil(circleBtn, 316, 494, 3), sil(squareBtn, 430, 494, 3)],
        glows,
        ended: sil(btnSil, 0, 0, 6),
        wave,
        tutorial: isFirst ? [table.clickHereToStartRecording, table.clickHereToStopRecording] : undefined,
        prompt: { say: [table.clickRecordBtnAndSay, sound], remind: {} },
        // The judging is awaited first, so whatever it shows is there before the child's own voice
        // is played.
        playback: async (playing, hear) => {
          await judge?.(playing);
          await playing.say(table.listenToWhatYouSay);
          await hear();
        },
      });
    });
  }

  /** Once it has been told, the child may record the same again; else it goes on, or leaves. */
  private async wantsAgain(step: Step, microphone: SpriteNew, flash: Light, isLast: boolean) {
    let after = () => {};
    // The promise runs its function at once, so `after` is already the resolver when `choice`
    // copies it on the next line. Built any earlier, `choice` would keep the empty function and
    // `heard` would never resolve.
    const heard = new Promise<void>((resolve) => (after = resolve));
    const choice = { told: 'meanwhile', remind: REMIND, after } as const;

    const goOn = (offering: Step) => {
      const say = [table.clickRecordToRecordAgain, table.clickTheArrowToMoveOn];
      // The microphone flashes first, and from 3000 ms on the arrow does.
      const next = offer(offering, { ...choice, say, lit: [flash, ARROW, 'next'] }, ['next']);
      const arrow = this.toolbar.nextBtn;
      if (arrow) {
        // Locked until the prompt has been heard, so the child cannot skip past the offer to
        // record again. The toolbar may have no such button.
        arrow.inputEnabled = false;
        void offering.until(heard).then(() => (arrow.inputEnabled = true));
      }
      return next;
    };
    const end = (leaving: Step) => {
      const say = [table.clickRecordOrClick, table.letsGo];
      return leave(leaving, { ...choice, say, lit: [flash, ARROW, 'exit'] });
    };
    // Two offers run side by side and the first to finish decides. The microphone counts only once
    // the prompt has been heard, like the arrow.
    const pressed = await step.first<unknown>(isLast ? end : goOn, async (pressing) => {
      await pressing.until(heard);
      return pressing.pressed([microphone]);
    });
    // Only the microphone branch yields this sprite, so anything else means the child went on.
    return pressed === microphone;
  }
}
