/*
 * Leads the child through a comic: a film, the choice of a look, the conversation up to its turn,
 * then takes that are replayed. The play method holds the order, Comic draws the picture and knows
 * who says what, and a Microphone does one take at a time. Question mark, microphone, stop panel
 * and the child's line share one place, so one has to be hidden before another is shown. A
 * subclass can change the comic, the microphone and the request to record while the loop stays the
 * same.
 */
import {
  Activity,
  ask,
  begins,
  browserTake,
  film,
  leave,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  type Prompt,
  prompt,
  type Step,
  type Take,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { DisplayObject, Sprite } from '#stage';
import { Comic, type Lesson } from './parts/Comic';
import table from './static-resource';

/** Stands where the child's line will be. */
export interface Microphone {
  /**
   * Shown and hidden together by show, so balloon and button come and go as one.
   */
  parts: DisplayObject[];
  button: Sprite;
  light: Light;
  /** From the press on the button to the end of the comic; false when nothing can be recorded. */
  record(step: Step): Promise<boolean>;
}

/**
 * Counts only takes that record reports as true; a refusal leaves the number as it was.
 */
const TAKES = 2;
/**
 * Milliseconds after which the stop button starts to flash; the take itself goes on.
 */
const LONG = 15_000;

/** The child is one of two who talk in a comic: it chooses its looks and speaks its line, twice at most. */
export default class ComicTalk extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * An empty list counts like a missing one. Without a single look, chooseRole would have no
   * figure to show and would step on by a remainder of 0.
   */
  protected override canPlay(): boolean {
    const { respondRoles, askerRoles } = this.data;
    return [respondRoles, askerRoles].some((roles) => roles?.length);
  }

  protected async play(step: Step) {
    const frame = this.createSprite(0, 0, table.background_frame);
    await film(step, table.cT_intro_vid.video);
    // The comic's sprites are made after the frame and would cover it, hence bringToTop; the same
    // is needed again once the microphone exists.
    const comic = this.createComic();
    frame.bringToTop();
    pauseOnly(step);
    await step.say(table.LetsFinishTheComic);
    await step.run(async (open) => {
      open.whenPressed([comic.questionMark], (_, press) => press.say(table.cT_ding), {
        held: (_, press) => press.light(comic.wonders),
      });
      await this.chooseRole(open, comic);
      await this.proConversation(open, comic);
    });
    comic.questionMark.visible = false;

    const microphone = this.createMicrophone(step, comic);
    frame.bringToTop();
    await step.run(async (asking) => {
      await this.askToRecord(asking, microphone);
      // Not awaited, so the button can be pressed while this is still being said.
      void asking.say(table.thisRecordWillBeSave);
      comic.openHeard(asking);
      await asking.pressed([microphone.button], { on: 'release' });
    });
    // A round clears the child's place, records, then offers another try. With a refusal and two
    // takes the count runs 0, 1, 2: recordAgain is told false, then true, and the third round
    // breaks off before asking.
    for (let recordCount = 0; ;) {
      show(microphone, false);
      comic.showLine(false);
      pauseOnly(step);
      if (await microphone.record(step)) recordCount++;
      if (recordCount === TAKES) break;
      await this.recordAgain(step, comic, microphone, recordCount > 0);
    }
    this.praise(step);
    comic.openHeard(step);
    await leave(step, { say: table.clickLetsGo, flash: 'heard', remind: {} });
  }

  protected createComic(): Comic {
    return new Comic(this, this.data);
  }

  /**
   * A responder's balloon starts at 421, 47 and measures 335 by 150, so the button's centre lies
   * at 588.5, 107. One browserTake serves both takes, and playConversation replays it.
   */
  protected createMicrophone(step: Step, comic: Comic): Microphone {
    const bubble = comic.addOwnBubble();
    const [x, y] = [bubble.x + bubble.width / 2, bubble.y + bubble.height / 2 - 15];
    const button = this.createSprite(x, y, table.record_button, { anchor: 0.5 });
    const take = browserTake(step);
    return {
      parts: [bubble, button],
      button,
      light: otherLook(button, table.record_button_hi),
      record: async (recording) => {
        // Must come first: if the take can't begin, no stop panel is drawn, and false makes play
        // offer another try.
        if (!(await begins(recording, take))) return false;
        await recording.run((taking) => this.setRecord(taking, comic));
        await recording.until(take.end());
        // An empty balloon; its text waits until the child's voice is replayed.
        comic.showLine(true, false);
        await this.askToListen(recording);
        await this.playConversation(recording, comic, take);
        return true;
      },
    };
  }

  protected askToRecord(asking: Step, { light }: Microphone): Promise<unknown> {
    return prompt(asking, {
      say: table.clickHereToRecord,
      told: 'meanwhile',
      lit: [light],
      remind: { lit: true },
    });
  }

  /**
   * Works in two stages. At first the done button is grey and not listened to; once the outline is
   * pressed, the looks replace it and the done button counts. The result is not returned: it is
   * the role left visible.
   */
  private async chooseRole(step: Step, comic: Comic) {
    const { outline, roles, doneButton } = comic;
    await step.run(async (choosing) => {
      comic.openHeard(choosing);
      doneButton.loadTexture(table.comic_done_button_gray.image);
      doneButton.visible = true;
      outline.loadTexture(table.character_outline_hi.image);
      const start: Prompt = { say: table.clickHereChooseCharactor, told: 'meanwhile', remind: {} };
      await ask(choosing, start, (asking) => asking.pressed([outline]));

      outline.visible = false;
      doneButton.loadTexture(table.comic_done_button.image);
      const done: Prompt = {
        say: table.clickHereWhenYouDone,
        told: 'onRequest',
        lit: [otherLook(doneButton, table.comic_done_button_hi)],
        remind: { after: 10, lit: true },
      };
      await ask(choosing, done, async (asking) => {
        // A press on the figure goes on to the next look and wraps round: with three looks 0, 1,
        // 2, 0.
        for (let shown = 0; ; shown = (shown + 1) % roles.length) {
          comic.showRole(shown);
          const pressed = await asking.pressed([roles[shown], doneButton], { on: 'release' });
          if (pressed === doneButton) return;
        }
      });
    });
    doneButton.visible = false;
  }

  /** The child hears when its turn comes. */
  private async proConversation(step: Step, comic: Comic) {
    const listen = () => step.say(comic.heard, { lit: [comic.otherTalks] });
    const wonder = () => step.say(table.cT_ding, { lit: [comic.wonders] });
    // The parts are functions, not running promises, so the second starts only when the first is
    // over.
    for (const part of comic.isResponder ? [listen, wonder] : [wonder, listen]) await part();
    await step.say(table.thinkThePhrase);
  }

  /** The child speaks until it presses the stop button. */
  private async setRecord(taking: Step, comic: Comic) {
    // The offsets below count from the corner of this balloon: at 421, 47 the stop button lands at
    // 444, 59.
    const { x, y } = taking.own(comic.addOwnBubble());
    const add = (left: number, top: number, look: { image: string }) =>
      taking.sprite(x + left, y + top, look);
    const stop = add(23, 12, table.stopbutton);
    const bar = add(116, 19, table.recording_bar);
    taking.sprite(bar.x + bar.width / 2, bar.y + bar.height / 2, table.recording_bar_fill, { anchor: 0.5 });
    add(137, 38, table.line).height = 32;

    // Runs beside the sentence and the press below; awaiting it would hold the stop button back
    // for fifteen seconds.
    void taking.wait(LONG).then(() => {
      const looks = [table.stopbutton.image, table.stopbutton_hi.image];
      taking.light(new TextureFlasher(this, stop, looks, { duration: 300 }));
      void prompt(taking, { say: table.clickHereToStopRecord, remind: {} });
    });
    await taking.say(table.clickHereToStopRecord, { lit: [otherLook(stop, table.stopbutton_hi)] });
    await taking.pressed([stop]);
  }

  private async askToListen(step: Step) {
    await step.run(async (asking) => {
      const { width, height } = asking.game;
      const play = asking.sprite(width / 2 - 16, height / 2 - 16, table.playbutton, { anchor: 0.5 });
      const lit = [otherLook(play, table.playbutton_hi)];
      await prompt(asking, { say: table.toListenToYourComic, told: 'meanwhile', lit, remind: { lit: true } });
      await asking.pressed([play], {
        on: 'release',
        held: (_, press) => press.light(otherLook(play, table.playbutton_hi)),
      });
    });
    pauseOnly(step);
  }

  private async playConversation(step: Step, comic: Comic, take: Take) {
    const listen = () => step.say(comic.heard, { lit: [comic.otherTalks] });
    const speak = () =>
      step.run((hearing) => {
        comic.showLine(true);
        hearing.light(comic.childTalks);
        return hearing.until(take.replay());
      });
    for (const part of comic.isResponder ? [listen, speak] : [speak, listen]) await part();
    if (!comic.isResponder) comic.showSaid();
  }

  private praise(step: Step) {
    step.sprite(400, 320, table.praise, { anchor: 0.5 });
  }

  /** Goes on when the child presses the record button once more; else it leaves. */
  private async recordAgain(step: Step, comic: Comic, microphone: Microphone, hasTaken: boolean) {
    // A light that swaps two things in one place: while lit, the child's line stands there in
    // orange; when it stops, the microphone is back.
    const line: Light = {
      start: () => {
        show(microphone, false);
        comic.showSaid();
      },
      stop: () => {
        comic.showLine(false);
        show(microphone, true);
      },
    };
    const { didYouSay, ifYouWantToTryAgain, clickLetsGo } = table;
    await step.run(async (choosing) => {
      comic.openHeard(choosing);
      // After a take the microphone is brought back by the stop of line. Without one, line is not
      // in the list of lights, so the microphone has to be shown at once.
      if (hasTaken) this.praise(choosing);
      else show(microphone, true);
      // Not awaited: it offers the way out while the press below ends this step and leads to
      // another round.
      void leave(choosing, {
        say: hasTaken
          ? [didYouSay, comic.said, ifYouWantToTryAgain, clickLetsGo]
          : [ifYouWantToTryAgain, clickLetsGo],
        told: 'meanwhile',
        lit: [...(hasTaken ? [line, 3000] : []), microphone.light, 2600, 'exit', 2000],
        remind: { lit: true },
      });
      await choosing.pressed([microphone.button], { on: 'release' });
    });
  }
}

function show({ parts }: Microphone, isShown: boolean): void {
  for (const part of parts) part.visible = isShown;
}
