/*
 * Runs a small recording studio as one loop: a button is chosen, its action runs, and the outcome
 * decides which buttons open next. `play` holds that loop; `choose` and `press` turn a list of
 * controls into the one that was pressed, while `whilePressed` runs the action that belongs to it.
 * The knob is no answer to a choice: it changes `speed`, which the film getters read when a film
 * is needed. `recordCount` decides when the loop ends and `listenCount` whether a take may be
 * heard again. A subclass can replace the kind of take and the film that is chanted to.
 */
import {
  Activity,
  begins,
  browserTake,
  draw,
  film,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  prompt,
  type Step,
  type Take,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Film {
  video: string;
}

export interface Lesson {
  titleScreen: string;
  /** With the voices, and slowly. */
  chant: Film;
  chantSlow: Film;
  /** Without them. */
  chantMinusTrack: Film;
  chantSlowMinusTrack: Film;
}

/**
 * A button or the knob. The flasher and the pressed look both work on the same sprite, so `hold`
 * stops the first before it sets the second.
 */
interface Control {
  sprite: SpriteNew;
  flash: TextureFlasher;
  pressedLook: string;
}

/**
 * Shared by the films and the picture of praise that takes their place at the end.
 */
const FRAME = { x: 180, y: 96, width: 460, height: 325 };
/**
 * Compared with `recordCount`, which a subclass may also raise for listenings, so the count can
 * step past this number.
 */
const TAKES = 3;
const LISTENINGS = 2;
/** Where the knob stands: the chant as it is, and slowly. */
const SPEEDS = [482, 532];

/** The child watches a chant, chants it into a microphone and hears itself, fast or slowly. */
export default class RecordStudio extends Activity<Lesson> {
  /** Takes so far. */
  protected recordCount = 0;
  /** How often the last take was heard. */
  private listenCount = 0;
  /**
   * 0 for fast, 1 for slow: an index into `SPEEDS`, and as a truth value the choice of the slow
   * film.
   */
  private speed = 0;
  /**
   * Made once at the start of `play` and used again for each recording.
   */
  private take!: Take<string>;
  private buttons!: Record<'play' | 'listen' | 'record' | 'slider', Control>;

  /**
   * The lesson's picture goes in under the key `titleScreen`, the name by which `createUI` asks
   * for it.
   */
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: [{ titleScreen: lesson.titleScreen }],
  });

  protected async play(step: Step) {
    this.take = this.newTake(step);
    this.createUI();
    await step.say(table.itTakesLotsOfPractice);
    const { play, record } = this.buttons;
    let pressed = await this.choose(step, [play], (asking) => {
      void prompt(asking, { say: table.firstClickPlay, lit: [play.flash], remind: { lit: true } });
    });
    // Set by a failed attempt too. Until then, watching the film leads to the choice of speed;
    // afterwards it leads to the choice that has the exit.
    let hasTried = false;
    for (;;) {
      if (pressed === record) {
        hasTried = true;
        if (await this.recordVoice(step)) {
          pressed = await this.setListen(step);
          // Skips the check of the count below, so that the child can still hear its last take.
          // With three takes, the third recording comes here first, and the loop ends after the
          // listening.
          continue;
        }
      } else if (pressed === play) {
        await this.watch(step);
        if (!hasTried) {
          await step.say(table.okYourReady);
          pressed = await this.setRecord(step);
          continue;
        }
      } else {
        await this.playRecordSound(step);
      }
      // Reached after a listening, a refused recording, or a film watched after the first attempt.
      if (this.recordCount >= TAKES) break;
      pressed = await this.lastToolbarInit(step);
    }
    this.show([]);
    const { x, y, ...size } = FRAME;
    this.createSprite(x, y, table.praise.image, size);
    await leave(step, { say: table.clickLetsGo, flash: 'steady', told: 'meanwhile', remind: {} });
  }

  /**
   * Called before the controls exist, so an override can't use `buttons` here.
   */
  protected newTake(step: Step): Take<string> {
    return browserTake(step);
  }

  /** What the child chants to. */
  protected get chantedTo(): string {
    return this.withVoices;
  }

  /**
   * Worked out at each call, so a film follows the knob as it stands when the film starts.
   */
  private get withVoices(): string {
    const { chant, chantSlow } = this.data;
    return (this.speed ? chantSlow : chant).video;
  }

  protected get withoutVoices(): string {
    const { chantMinusTrack, chantSlowMinusTrack } = this.data;
    return (this.speed ? chantSlowMinusTrack : chantMinusTrack).video;
  }

  private createUI() {
    this.createSprite(0, 0, table.background);
    const control = (x: number, y: number, look: string, lit: string, pressedLook: string): Control => {
      const sprite = this.createSprite(x, y, look, { anchor: 0.5 });
      // The flasher changes between the plain and the lit picture of this sprite.
      return { sprite, pressedLook, flash: new TextureFlasher(this, sprite, [look, lit], { duration: 300 }) };
    };
    const { playbutton, playbutton_hi, playdepressed, sliderbottom, slider_hi } = table;
    const { listenagainbutton, listenagain_hi, listenagaindepressed } = table;
    const { recordbutton, recordbutton_hi, recordbuttondepressed } = table;
    this.buttons = {
      play: control(340, 475, playbutton.image, playbutton_hi.image, playdepressed.image),
      listen: control(340, 520, listenagainbutton.image, listenagain_hi.image, listenagaindepressed.image),
      record: control(340, 566, recordbutton.image, recordbutton_hi.image, recordbuttondepressed.image),
      slider: control(232, SPEEDS[0], sliderbottom.image, slider_hi.image, slider_hi.image),
    };
    // Made after the background, so that it lies on top of it, in the place where the films will
    // play.
    this.createSprite(195, 96, 'titleScreen', { width: 430, height: 325 });
    this.show([]);
  }

  /** The child sets the speed and records itself. */
  private setRecord(step: Step) {
    const { play, record, slider } = this.buttons;
    return this.choose(step, [play, record, slider], (asking) => {
      const say = [table.selectYourSpeed, table.thenClickRecord];
      const lit = [slider.flash, { with: table.thenClickRecord }, record.flash];
      void prompt(asking, { say, lit, remind: { lit: true } });
    });
  }

  /** The child hears its take, once there is something to hear; after a failure it may also record again. */
  private setListen(step: Step) {
    const { play, listen, record } = this.buttons;
    return step.run(async (asking) => {
      // Not awaited: the prompt runs beside the wait for the server's answer and beside the
      // buttons.
      void leave(asking, { say: table.clickListenAgain, lit: [listen.flash], remind: { lit: true } });
      this.show([]);
      const { answer } = this.take;
      // A take that has no answer to wait for can be heard at once, and nothing else opens with
      // it.
      if (!answer) return this.press(asking, [listen]);
      // While the answer is on its way, all controls stay grey. A merged film opens listen and
      // play; an empty answer opens listen and record, so the child can try again.
      const isMerged = Boolean(await asking.until(answer));
      asking.light(listen.flash); // the prompt may be over by now
      return this.press(asking, [listen, isMerged ? play : record]);
    });
  }

  /** The child chooses what comes next, or leaves. */
  private lastToolbarInit(step: Step) {
    const { play, listen, record, slider } = this.buttons;
    // With no take there is nothing to hear, and after two listenings the button stays shut until
    // the next recording sets `listenCount` back to 0.
    const canListen = this.recordCount > 0 && this.listenCount < LISTENINGS;
    return this.choose(step, [play, record, slider, ...(canListen ? [listen] : [])], (asking) => {
      const say = [table.toGoOn, table.toRecordThis];
      const lit = ['exit', { with: table.toRecordThis }, record.flash] as const;
      void leave(asking, { say, lit, told: 'meanwhile', remind: { lit: true } });
    });
  }

  private async watch(step: Step) {
    await this.whilePressed(step, this.buttons.play, (showing) => this.playVideo(showing, this.withVoices));
  }

  /** False when nothing can be recorded; the child has been told. */
  private async recordVoice(step: Step): Promise<boolean> {
    // Must come before the counting: a recording that can't begin uses up no take and leaves the
    // listenings as they were.
    if (!(await begins(step, this.take))) return false;
    this.recordCount++;
    this.listenCount = 0;
    await this.whilePressed(step, this.buttons.record, async (taking) => {
      taking.sprite(552, 478, table.soundbar);
      await this.playVideo(taking, this.chantedTo);
    });
    // The take is closed after the film has ended, and only then does `recordVoice` report success
    // and let the child listen.
    await step.until(this.take.end());
    return true;
  }

  /** The child hears itself, to the music or in the film that was made of both. */
  protected async playRecordSound(step: Step) {
    // `answer` may be missing; `Promise.resolve` makes that an empty result, which leads to the
    // replay below.
    const merged = await step.until(Promise.resolve(this.take.answer));
    await this.whilePressed(step, this.buttons.listen, async (playing) => {
      if (merged) await this.playVideo(playing, merged);
      else
        await Promise.all([this.playVideo(playing, this.withoutVoices), playing.until(this.take.replay())]);
    });
    this.listenCount++;
    await step.say(draw([table.host_reward_1, table.host_reward_2]));
  }

  private async playVideo(step: Step, video: string) {
    await film(step, { video, ...FRAME });
  }

  /**
   * The pressed look belongs to the inner step that runs the action, not to the step that was
   * passed in.
   */
  private whilePressed(step: Step, { sprite, pressedLook }: Control, act: (step: Step) => Promise<void>) {
    return step.run((acting) => {
      acting.light(otherLook(sprite, pressedLook));
      return act(acting);
    });
  }

  /** Opens some of the controls and waits for a button. */
  private async choose(step: Step, open: Control[], tell: (asking: Step) => void): Promise<Control> {
    const pressed = await step.run((asking) => {
      tell(asking);
      return this.press(asking, open);
    });
    pauseOnly(step);
    return pressed;
  }

  /**
   * The knob is opened on its own and left out of the answers, since setting the speed must not
   * end the choice. A button answers when it is let go.
   */
  private press(asking: Step, open: Control[]): Promise<Control> {
    this.show(open);
    const { slider } = this.buttons;
    if (open.includes(slider)) this.openSlider(asking, slider);
    return asking.pressed(
      open.filter((control) => control !== slider),
      { on: 'release', held: (control, press) => this.hold(control, press) },
    );
  }

  /** The knob follows the finger from one speed to the other. */
  private openSlider(asking: Step, slider: Control) {
    asking.whenPressed([slider], () => {}, {
      held: (_, press) => {
        this.hold(slider, press);
        const { sprite } = slider;
        // Kept from the start of the press, because `follow` moves the sprite: measured from the
        // moving knob, the threshold would jump with it. From 482, a finger at 508 gives slow and
        // 507 gives fast.
        const from = sprite.y;
        const follow = ({ y }: { y: number }) => {
          this.speed = y > from + 25 ? 1 : 0;
          sprite.y = SPEEDS[this.speed];
        };
        this.input.onMove.add(follow);
        // Without this, the knob would go on following the finger after the press, with one more
        // listener for each drag.
        press.atEnd(() => this.input.onMove.remove(follow));
      },
    });
  }

  private hold({ sprite, flash, pressedLook }: Control, press: Step) {
    flash.stop();
    press.light(otherLook(sprite, pressedLook));
  }

  /** The other controls are grey. */
  private show(open: Control[]) {
    for (const control of Object.values(this.buttons))
      control.sprite.miravoFilters = open.includes(control) ? [] : [this.FiltersObject.grayFilter];
  }
}
