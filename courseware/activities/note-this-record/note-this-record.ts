/*
 * Lets the child say each word aloud after spelling it, and ends with a sticker in a picture. The
 * course of the lesson stays that of the base class, and only single steps of it are replaced: the
 * praise now contains the recording, the prompts and the look of the picture differ, and the end
 * opens a scene of its own. The base class awaits both the praise and the end, so it goes on only
 * when they are done.
 */
import type { Sprite, Text } from '#stage';
import { draw, dropped, leave, type Media, pauseOnly, type Prompt, type Step } from '#flow';
import { H5PlusRecorder } from '#framework/plugins/H5PlusRecorder';
import { ScoreRecorder } from '#framework/plugins/ScoreRecorder';
import NoteThis, { type Question as Plain } from '../note-this/note-this';
import table from './static-resource';

interface Question extends Plain {
  question2: Plain['question2'] & { scale?: number; rotation?: number };
}
export interface Lesson {
  questions: Question[];
}

const CITY = { x: 100, y: 60 };
const SHEET = { x: 249, y: 108 };

/** The same with the child's voice: it reads each word that it has spelt. In the end it gets a sticker. */
export default class NoteThisRecord extends NoteThis {
  static override media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Without a prompt the base class starts the spelling directly.
   */
  protected override spellPrompt(): Prompt | undefined {
    return undefined;
  }

  protected override async praise(step: Step, one: Question) {
    const praise = draw([table.goodWork, table.greatJob, table.excellent]);
    await step.say([praise, table.youMadeTheWord, one.sound, table.nowItsYourTurnToRead]);
    await step.run((recording) => this.record(recording, one));
    await step.say([table.dontFrogetThisIsTheWord, one.sound]);
  }

  /** One take, which is scored and heard twice. */
  private async record(step: Step, one: Question) {
    // The recorder wants its callback before the promise exists, so it gets a wrapper that looks
    // up taken only when called. The promise below puts its resolve there before the button press
    // is awaited.
    let taken = () => {};
    const recorder = step.own(
      new ScoreRecorder(this, { x: 354, y: 425 }, { anchorX: 0.48 }, undefined, () => taken()),
    );
    recorder.recordText = one.word;
    recorder.pageIndex = this.data.questions.indexOf(one);
    const over = new Promise<void>((resolve) => (taken = resolve));
    const { startBnt } = recorder;
    startBnt.loadTexture('recordNormal');
    await step.pressed([startBnt]);
    await step.until(over);
    // With no recording there is nothing to play back, and praise goes on to its last phrase.
    if (!recorder.audioPath) return;
    await step.say(table.youSaid);
    if (recorder.batchIndex) void recorder.play();
    await step.until(H5PlusRecorder.play(recorder.audioPath).catch(() => {})); // nothing to be heard then
    await step.wait(500);
  }

  /**
   * The lesson sets size and tilt here, in place of the random tilt and the size limit of the base
   * class.
   */
  protected override glue(picture: Sprite, { question2: { scale = 1, rotation = 0 } }: Question) {
    picture.scale.set(scale);
    picture.rotation = rotation;
  }

  protected override dragPrompt({ question2 }: Question) {
    return [table.dragTheWord, question2.sentence.sound, table.andPutItInTheSentence];
  }

  /**
   * Each piece is a unit of its own, so the lesson's times need an entry for the full stop too.
   */
  protected override unitsOf(pieces: Text[]) {
    return pieces.map((piece) => [piece]);
  }

  /** The notebook closes, and the child puts one of six stickers into a picture. */
  protected override async end(step: Step, note: Sprite, cards: readonly Sprite[]) {
    pauseOnly(step);
    note.bringToTop();
    for (const card of cards) void step.move(card, { y: card.y + 50 }, 500);
    await step.move(note, { y: 0 }, 500);
    const city = step.sprite(CITY.x, CITY.y, table.cityBg);
    const { innerContent, ...look } = table.lastWhiteBg;
    const sheet = step.sprite(0, 600, look);
    const stickers = Object.values(innerContent).map(({ image, x, y }) =>
      sheet.addChild(this.createSprite(x, y, image)),
    );
    void step.say(table.rememberTheseWordNextTime);
    await step.move(sheet, SHEET, 300);
    // The panel is hidden once a sticker is taken, and its children would vanish with it, so they
    // move to the world first. Their places counted from the panel, so its position is added: the
    // girl's x of 408.837 becomes 657.837.
    for (const sticker of stickers) {
      this.world.add(sticker);
      sticker.position.set(SHEET.x + sticker.x, SHEET.y + sticker.y);
    }

    const taken = (sticker: Sprite) => {
      sheet.visible = false;
      for (const other of stickers) other.visible = other === sticker;
      void step.say(table.pressTheRedButtonWhenYouFinsih);
    };
    const put = (asking: Step, items: Sprite[]) =>
      dropped(asking, { items, targets: [city], hits: 'bounds', hold: 'grasped', taken });
    const { item } = await put(step, stickers);
    // Not awaited, so the way out is offered at once while the chosen sticker can still be moved.
    // The loop has no end of its own; the wait of seven seconds is what it runs against.
    void step.first(
      (moving) => moving.wait(7000),
      async (moving) => {
        for (;;) await put(moving, [item]);
      },
    );
    await leave(step, { say: table.letsGo });
  }
}
