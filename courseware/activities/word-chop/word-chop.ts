/*
 * Teaches the child to read a long word by chopping off its beginning and its end. The activity
 * alternates films with three screens: choosing a strategy, chopping, and a summary. While
 * chopping, three pictures of the word replace one another, and after both cuts two doors close
 * behind the part while its meaning is told, followed by an example passed in as a function. The
 * parts, dot positions and closing lines come from the lesson, the rest from the static table.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  chooseRight,
  film,
  leave,
  type Media,
  pauseOnly,
  playOnce,
  type Prompt,
  slide,
  type Sounds,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface WordPart {
  image: string;
  /** Its middle on the word. */
  x: number;
  y: number;
  startScale: number;
  sound: string;
}

interface Lesson {
  /** Where the first part ends and where the last one begins. */
  redDotPositions: { x: number; y: number }[];
  preffix: WordPart;
  suffix: WordPart;
  preffixHighLight: { image: string };
  suffixHighLight: { image: string };
  /**
   * The summary takes the first four entries. A sound may be a single one or a list.
   */
  finalState: { text: string; sound: Sounds }[];
}

const { imgObj: images, soundObj: sounds, question: asked, films } = table;
const FONT = Constant.DEFAULT_FONT;
/**
 * Index of the right answer in the choices of the static table, counted from 0: the entry that
 * starts with d.
 */
const RIGHT = 3;
/**
 * Shared by the doors and the word part, so that they arrive together.
 */
const SLIDE = 500;
const remind = { times: 3 };
/** How far the rest of the word moves when its first part is off. */
const SHIFT = 23;

/** How to read a long word: chop off its first and its last part. */
export default class WordChop extends Activity<Lesson> {
  /**
   * The films are flattened because introduction and suffix are lists. soundsOf is a constant
   * declared below the class, so this function can run only once the module has finished loading.
   */
  static media = (lesson: Lesson): Media => ({
    tables: [lesson],
    images: [Object.values(images)],
    sounds: [Object.values(sounds), asked.choices.map(({ sound }) => sound), soundsOf(lesson)],
    videos: Object.values(films).flat(),
    cutOuts: [table.axe],
  });

  /**
   * The chopping reads the second position directly, so a lesson with a single dot would throw
   * there.
   */
  protected override canPlay() {
    return this.data.redDotPositions.length > 1;
  }

  protected async play(step: Step) {
    await film(step, { video: films.opening, toolbar: false });
    await step.screen((question) => this.chooseStrategy(question));
    await film(step, films.praise);
    await step.screen((word) => this.chop(word));
    await film(step, films.closing);
    await step.screen((end) => this.sumUp(end));
  }

  /**
   * Reads out the choices before the child may pick, then leaves the judging to chooseRight and
   * praises once that has finished.
   */
  private async chooseStrategy(step: Step) {
    pauseOnly(step);
    this.createSprite(0, 0, images.choiceBg);
    this.add.text(120, 110, asked.text, { font: FONT, fontSize: 30, fill: '#000' });
    await step.say(sounds.questionSound);
    // The rows lie 51 apart, at 250, 301, 352 and 403, which leaves 3 between panels 48 high. The
    // label is a child of its panel, so its position counts from the panel's left middle.
    const options = asked.choices.map(({ text, sound }, i) => {
      const sprite = this.createSprite(200, 250 + 51 * i, images.btn1, { anchor: [0, 0.5] });
      const label = this.add.text(35, 2, text, { font: FONT, fontSize: 26, fill: '#000' }, sprite);
      label.anchor.set(0, 0.5);
      return { sprite, label, sound };
    });
    const confirm = this.createSprite(645, 310, images.checkBtn3);
    const right = options[RIGHT];
    const flash = new TextureFlasher(this, right.sprite, [images.btn1, images.btn2], { duration: 300 });
    await step.say(sounds.chooseYourStrategy);
    // Waiting for the sound inside the loop keeps one panel yellow at a time, exactly while its
    // text is spoken.
    for (const { sprite, sound } of options) {
      sprite.loadTexture(images.btn2);
      await step.say(sound);
      sprite.loadTexture(images.btn1);
      await step.wait(300);
    }
    await chooseRight(step, {
      options,
      right,
      look: ({ sprite, label }, state) => {
        sprite.loadTexture({ plain: images.btn1, chosen: images.btn2, out: images.btn3 }[state]);
        label.alpha = state === 'out' ? 0.5 : 1;
      },
      heard: ({ sound }, pick) => pick.say(sound),
      confirm,
      looks: [images.checkBtn3, images.checkBtn1, images.checkBtn2],
      // With 0 misses the full instruction is the prompt, and its reminder also gets idle. After a
      // miss the prompt changes to the shorter one.
      ask: (misses): Prompt =>
        misses
          ? { say: sounds.tryThisOne, told: 'meanwhile', remind }
          : { say: sounds.chooseYourStrategy, told: 'onRequest', remind: { ...remind, idle: true } },
      wrong: [(_, judged) => judged.say(sounds.thatsWhatIUsedToDo)],
      shown: flash,
      atOnce: true,
    });
    await step.say(sounds.youAreBrilliant);
  }

  /**
   * Each cut follows the same order: dot, film, new picture, explanation. The new picture is
   * placed before explain adds its doors and part, so that these lie above it.
   */
  private async chop(step: Step) {
    const { redDotPositions } = this.data;
    this.createSprite(0, 0, images.chop0);
    for (const video of films.introduction) await film(step, { video, toolbar: false });
    await step.run(async (turn) => {
      const [first, second] = redDotPositions.map(({ x, y }) => this.createDot(turn, x, y));
      const dots = new Set([first, second]);
      const told = { say: sounds.clickTheDot, told: 'onRequest', remind } as const;
      // Pressing the second dot takes it out of the set, so the loop body runs at most once:
      // second, film, ask again with the first dot alone, first, done.
      while ((await ask(turn, told, (asking) => asking.pressed([...dots]))) === second) {
        dots.delete(second);
        second.visible = false;
        await film(turn, films.wrongPoint);
      }
    });
    await film(step, films.choppedPreffix);
    this.createSprite(0, 0, images.chop1);
    await step.run((door) => this.explain(door, 'preffix', () => this.showUnhappy(door)));

    for (const video of films.suffix) await film(step, video);
    await step.run((turn) => {
      // The rest of the word has moved since the first cut. In the sample the dot goes from 520 to
      // 543, the left edge of the ful part (628 - 85).
      const { x, y } = redDotPositions[1];
      const dot = this.createDot(turn, x + SHIFT, y);
      const told = { say: sounds.clickHereToLearnMoreAboutIt, told: 'onRequest', remind } as const;
      return ask(turn, told, (asking) => asking.pressed([dot]));
    });
    await film(step, films.choppedSuffix);
    this.createSprite(0, 0, images.chop2);
    await step.run((door) => this.explain(door, 'suffix', () => this.showAxe(door)));
  }

  /**
   * The dot blinks by switching its alpha between 1 and 0, and the blinking is tied to the step
   * that was passed in.
   */
  private createDot(step: Step, x: number, y: number): Sprite {
    const dot = step.sprite(x, y, images.redDot, { anchor: 0.5 });
    dot.scale.set(1.9);
    step.light(new ObjectPropertyFlasher(this, dot, 'alpha', [1, 0], { duration: 300 }));
    return dot;
  }

  /** Two doors close behind a part of the word, and the child hears what it means. */
  private async explain(step: Step, name: 'preffix' | 'suffix', example: () => Promise<unknown>) {
    const { image, x, y, startScale, sound } = this.data[name];
    // This door hangs by its right edge: at x 0 it fills -400 to 0, off the stage, and at 400 it
    // fills 0 to 400. The other one then fills 400 to 800, so they meet in the middle.
    const left = step.sprite(0, 0, images.doorLeft, { anchor: [1, 0] });
    const right = step.sprite(800, 0, images.doorRight);
    const doors = [
      { part: left, open: { x: 0 }, closed: { x: 400 } },
      { part: right, open: { x: 800 }, closed: { x: 400 } },
    ];
    // Created after the doors, so that it stays in front of them when they close.
    const part = step.sprite(x, y, image, { anchor: 0.5 });
    part.scale.set(startScale);
    pauseOnly(step);
    this.playOneSound(sounds.closeDoor);
    // Not awaited, so that the part glides to the middle while the doors close.
    void step.move(part, { x: 400, y: 410, scale: { x: 1, y: 1 } }, SLIDE);
    await slide(step, doors, false, SLIDE);

    await step.say(name === 'preffix' ? sounds.okIKnowThatPrefix : sounds.ful);
    // The key is built from name, so the lesson fields must keep the exact form preffixHighLight
    // and suffixHighLight.
    const looks = [image, this.data[`${name}HighLight`].image];
    const flash = new TextureFlasher(this, part, looks, { duration: 300 });
    const told = { say: sounds.clickHereToLearnMoreAboutIt, told: 'meanwhile', remind } as const;
    await ask(step, told, (asking) => {
      asking.light(flash);
      return asking.pressed([part]);
    });
    await step.say(sound);
    await example();
    // Hidden before the doors open, or it would still float over the chopped word.
    part.visible = false;
    this.playOneSound(sounds.openDoor);
    await slide(step, doors, true, SLIDE);
  }

  private async showUnhappy(step: Step) {
    const face = step.sprite(400, 200, images.happy, { anchor: 0.5 });
    const style = { font: FONT, fontSize: 32, fontWeight: 'bolder', fill: '#000' };
    const word = step.own(this.add.text(400, 40, 'happy', style));
    word.anchor.set(0.5);
    await step.say(sounds.whenUnComes);
    // A round takes 3 seconds: happy for one, unhappy for one, happy again for one. The last round
    // thus ends on happy.
    for (let i = 0; i < 3; i++) {
      for (const name of ['unhappy', 'happy'] as const) {
        await step.wait(1000);
        word.text = name;
        face.loadTexture(images[name]);
      }
      await step.wait(1000);
    }
    // The doors still have to open within the same step, so both are hidden by hand.
    face.visible = word.visible = false;
  }

  private async showAxe(step: Step) {
    const axe = step.own(new SilPlayer(this, table.axe, { x: 290, y: 50, playSpeed: 4, isLoop: false }));
    for (let i = 0; i < 4; i++) {
      // Waits for the longer of the swing and the sound, so that the four strikes don't overlap.
      await Promise.all([playOnce(step, axe), step.say(sounds.duwa)]);
      await step.wait(300);
    }
    axe.visible = false;
  }

  private async sumUp(step: Step) {
    pauseOnly(step);
    this.createSprite(0, 0, images.choiceBg);
    await step.say(sounds.soNextTime);
    // Lines stand at 150, 235, 320 and 405. A line is orange while it is spoken and then turns
    // black.
    for (const [i, { text, sound }] of this.data.finalState.slice(0, 4).entries()) {
      const line = this.add.text(160, 150 + 85 * i, text, { font: FONT, fontSize: 32, fill: '#f80' });
      await step.say(sound);
      line.fill = '#000';
    }
    await step.say(sounds.looksLikeYouGotIt);
    this.createSprite(400, 72, images.praise, { anchor: 0.5 });
    await leave(step, { say: sounds.clickLetsGo, flash: 'heard' });
  }
}

/** Also lists of sounds, which the lesson may have in the end. */
const soundsOf = ({ finalState }: Lesson): string[] =>
  finalState.flatMap(({ sound }) => [sound].flat().filter((entry) => typeof entry === 'string'));
