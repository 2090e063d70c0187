/*
 * Runs pages on which a robot brings a parcel and the child picks the box whose number matches the
 * word's syllables. `play` keeps the submit button and the points for the whole lesson, while each
 * page gets its own robot and boxes from `loopGame`. The question there calls `pick` for each try;
 * `pick` moves the robot and marks the box as sent, and a sent box takes no further part in the
 * page. With three boxes, two misses leave only the right one.
 */
import type { Group } from '#stage';
import {
  Activity,
  ask,
  film,
  leave,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  type Prompt,
  prompt,
  question,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { Layout } from '#framework/util/layout';
import table from './static-resource';

interface Page {
  image: string;
  /** The word, and once more slowly. */
  sound: string[];
  /** How many syllables each box stands for (1 to 5). */
  syllablesOption: number[];
  /** The right box. */
  answer: number;
}

interface Lesson {
  info: Page[];
}

/**
 * `place` counts from the left; it indexes `STOPS` and is compared with the page's `answer`.
 * `isSent` lasts for the whole page, across tries.
 */
interface Box {
  sprite: SpriteNew;
  place: number;
  looks: string[];
  flash: TextureFlasher;
  isSent: boolean;
}

interface Robot {
  group: Group;
  image: SpriteNew;
  parcel: SpriteNew;
  flash: TextureFlasher;
}

interface Picking {
  robot: Robot;
  boxes: Box[];
  word: string;
  /** What is said before the first pick. */
  opening: Step;
  /**
   * True once two boxes were wrong: the box left over is lit, and one tap on it is enough.
   */
  isShown: boolean;
}

const ENTRY = 200;
/**
 * Each stop is 25 to the right of its box: the boxes stand at 20, 280 and 540.
 */
const STOPS = [45, 305, 565];
const GONE = 800;
/** Above this many pixels the robot takes its time. */
const FAR = 400;

/** A robot brings a parcel; the child sends it into the box that has the number of syllables of the word. */
export default class SyllableDrop extends Activity<Lesson> {
  static media = ({ info }: Lesson): Media => ({
    tables: [info],
    sounds: [table.soundSource, table.Sylibell, info.flatMap(({ sound }) => sound)],
    images: [table.imgSource],
    videos: [table.beginvideo],
    cutOuts: [table.robotSil],
  });

  private submitBtn!: SpriteNew;

  protected override canPlay() {
    const { info } = this.data;
    // `in` tests for an index, not a value: with three options 0, 1 and 2 pass, while 3 or -1
    // fails. The number of boxes must match the number of stops.
    const hasRightBox = ({ syllablesOption, answer }: Page) =>
      syllablesOption.length === STOPS.length && answer in syllablesOption;
    return info.length > 0 && info.every(hasRightBox);
  }

  protected async play(step: Step) {
    const { info } = this.data;
    this.createSprite(0, 0, 'bg');
    await film(step, table.beginvideo);
    await step.say('letsCountSylibells');
    // Created after the film and kept for the whole lesson; `pick` switches its look and puts it
    // back.
    this.submitBtn = this.createSprite(400, 580, 'submit1', { anchor: 0.5 });
    this.submitBtn.scale.set(0.6);
    const points = new Points(this, info.length, 'paint', { distance: 25, width: 130, height: 580 });
    for (const [index, page] of info.entries()) {
      await step.run((turn) =>
        this.loopGame(turn, page, !index, (misses, isRight) => points.mark(index, misses, isRight)),
      );
    }
    this.submitBtn.visible = false;
    this.createSprite(400, 230, 'praise', { anchor: 0.5 });
    await leave(step, { say: 'clickLetsGo', remind: {} });
  }

  private async loopGame(
    step: Step,
    page: Page,
    isFirst: boolean,
    mark: (misses: number, isRight: boolean) => void,
  ) {
    const [word] = page.sound;
    pauseOnly(step);
    const robot = this.createBoxRobot(step, page);
    const boxes = this.bottomBoxCreate(step, page);
    // Worked out anew at each call, so boxes sent since the last call no longer flash. `counting`
    // is a function for the same reason.
    const flashAll = (): Light[] => boxes.filter(({ isSent }) => !isSent).map(({ flash }) => flash);
    const counting = (): Prompt => ({
      say: ['selectTheNumbersOfSylibellsIn', word],
      lit: flashAll(),
      told: 'onRequest',
      remind: { times: 2, lit: true, begun: true, heard: true },
    });
    await step.wait(1000);
    await this.move(step, robot, ENTRY);
    // Finishes before the question starts, so on the first page no box can be picked during the
    // explanation.
    if (isFirst) await this.explain(step, robot, word, counting());

    const { misses } = await question<Box>(step, {
      // On a later page the first try gets no prompt here, because `askForCount` gives it. After
      // one miss the task is asked in full, after two only "Choose this one."
      ask: (misses) => {
        if (misses > 1) return { ...counting(), say: 'chooseThisOne' };
        return isFirst || misses ? counting() : undefined;
      },
      answer: (asking, misses) => {
        // An inner step of its own, so the first pick can cut the opening short without ending the
        // try.
        const opening = asking.inner();
        if (!isFirst && !misses) void this.askForCount(opening, word, counting());
        return this.pick(asking, { robot, boxes, word, opening, isShown: misses > 1 });
      },
      isRight: ({ place }) => place === page.answer,
      wrong: [
        async (_, judged) => {
          await judged.say(['wrong', 'say', page.sound[1]]);
          await judged.say(counting().say, { lit: flashAll() });
        },
        (_, judged) => judged.say('chooseThisOne', { lit: flashAll() }),
      ],
      mark,
    });
    pauseOnly(step);
    // From position to number to phrase: [3, 1, 2] with answer 0 gives 3, and entry 2 is "Three
    // syllables."
    const named = table.Sylibell[page.syllablesOption[page.answer] - 1];
    // "Yes!" is left out after two misses, when the right box had already been shown.
    await step.say(['right', misses > 1 ? undefined : 'yes', word, named, word]);
    await this.deliver(step, robot);
  }

  /** Parcel, boxes and button, one after another. */
  private async explain(step: Step, { parcel, flash }: Robot, word: string, { say, lit }: Prompt) {
    await step.say(['helpTheRobot', 'say', word]);
    const again = { say: 'selectThePackageToHearTheWordAgain', lit: [flash], remind: { lit: true } };
    // Goes on only when the child has tapped the parcel.
    await ask(step, again, (asking) => asking.pressed([parcel]));
    await step.say(word);
    await step.say(say, { lit });
    const send = new TextureFlasher(this, this.submitBtn, ['submit1', 'submit2'], { duration: 200 });
    await step.say('selectHereToSendThePackage', { lit: [send] });
  }

  /** Leaves the child time to say the word. */
  private async askForCount(opening: Step, word: string, counting: Prompt) {
    await opening.say(['say', word]);
    // Two seconds of silence before the task is asked. A pick in this time ends the opening, and
    // with it whatever was still to come.
    await opening.wait(2000);
    await prompt(opening, { ...counting, told: 'meanwhile' });
  }

  /**
   * The robot stands above a box before the parcel can be sent. Once the right one is shown, it sends it at once.
   * The first pick ends the opening.
   */
  private async pick(asking: Step, { robot, boxes, word, opening, isShown }: Picking): Promise<Box> {
    // Can be taken once per try, since a box is marked as sent only at the end of a try.
    const open = boxes.filter(({ isSent }) => !isSent);
    asking.whenPressed([robot.parcel], (_, press) =>
      press.say(word, { lit: [otherLook(robot.parcel, 'btn2')] }),
    );
    const send = new TextureFlasher(this, this.submitBtn, ['submit2', 'submit1'], { duration: 200 });
    const show = (lit?: Box) => {
      // Looks 1 is the lit one. A picked box is lit alone; with nothing picked, the boxes are lit
      // only when the answer is being shown.
      for (const box of open) box.sprite.loadTexture(box.looks[box === lit || (isShown && !lit) ? 1 : 0]);
    };
    show();
    let chosen: Box | undefined;
    for (;;) {
      const others = open.filter((box) => box !== chosen);
      // The picked box cannot be picked again, and the submit button counts only after a pick.
      // That is why `chosen` is set whenever the loop ends.
      const pressed = await asking.pressed<Box | SpriteNew>([...others, ...(chosen ? [this.submitBtn] : [])]);
      if (pressed === this.submitBtn) break;
      opening.end();
      chosen = pressed as Box;
      show(chosen);
      void prompt(asking, {
        say: 'selectHereToSendThePackage',
        lit: [send],
        told: 'onRequest',
        remind: { heard: true },
      });
      // The loop listens again only after this, so the parcel can be neither redirected nor sent
      // while the robot is on its way.
      await this.move(asking, robot, STOPS[chosen.place]);
      if (isShown) break;
      this.submitBtn.loadTexture('submit2');
    }
    // Back to grey for the next try or page, whether the box was right or wrong.
    this.submitBtn.loadTexture('submit1');
    chosen!.isSent = true;
    chosen!.sprite.miravoFilters = [this.FiltersObject.grayFilter];
    return chosen!;
  }

  /** Done when its sound has ended. */
  private async move(step: Step, { group, image }: Robot, x: number) {
    // Compared before the move starts, while `group.x` is still the old place. The body gets
    // another look and offset when it goes left.
    const isToLeft = group.x > x;
    image.loadTexture(isToLeft ? 'robot1' : 'robot');
    image.x = isToLeft ? 65 : 90;
    // Between the outer stops it is 520, which is far; between neighbours it is 260, and from the
    // entry to the last stop 365, both near. Coming in from outside is never counted as far.
    const isFar = x !== ENTRY && Math.abs(group.x - x) > FAR;
    void step.move(group, { x }, isFar ? 2000 : 800);
    await step.say(isFar ? 'longMove' : 'shortMove');
  }

  private async deliver(step: Step, { group, parcel }: Robot) {
    // The sound runs along with the fall. The parcel is gone before the robot leaves, so the robot
    // drives off empty.
    void step.say('drop');
    await step.move(parcel, { y: 360 }, 600);
    parcel.destroy();
    await step.move(group, { x: GONE }, 800);
  }

  private createBoxRobot(step: Step, page: Page): Robot {
    const group = step.own(this.add.group());
    const sil = new SilPlayer(this, table.robotSil, { x: 90, y: 100, playSpeed: 4, autoPlay: true });
    const image = this.createSprite(90, 2, 'robot');
    const parcel = this.createSprite(0, 130, 'btn1');
    const picture = new Layout(this).setImageScale(this.createSprite(110, 105, page.image), 125, 125, '#fff');
    picture.anchor.set(0.5);
    // As a child of the parcel, the picture shrinks with it and falls with it.
    parcel.addChild(picture);
    parcel.scale.set(0.9);
    // Added from back to front: the gear, the robot, then the parcel before both.
    for (const part of [sil, image, parcel]) group.addChild(part);
    // Puts the robot just outside the left edge. The width is known only after the parts have been
    // added.
    group.x = -group.width;
    const flash = new TextureFlasher(this, parcel, ['btn1', 'btn2'], { duration: 200 });
    return { group, image, parcel, flash };
  }

  private bottomBoxCreate(step: Step, { syllablesOption }: Page): Box[] {
    return syllablesOption.map((count, place) => {
      const looks = [`box${count}a`, `box${count}b`];
      const sprite = step.sprite(20 + 260 * place, 400, looks[0]);
      const flash = new TextureFlasher(this, sprite, looks, { duration: 250 });
      return { sprite, place, looks, flash, isSent: false };
    });
  }
}
