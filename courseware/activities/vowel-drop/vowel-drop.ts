/*
 * Runs a catching game: after a film and an introduction on a plane, boxes fall and the child
 * presses those whose vowel fits the cue. `play` sets the order of the scenes. `catchBoxes` counts
 * the catches, while `drop` runs once for each box, beside the others. They meet in two fields:
 * `cue` tells a box whether a press is right, and `caught` hands the caught box back to the
 * waiting loop.
 */
import type { DisplayObject, Point, Text } from '#stage';
import {
  Activity,
  draw,
  film,
  fit,
  leave,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  prompt,
  type Step,
} from '#flow';
import { tell } from '#flow/awaited';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { landed } from './landed';
import table from './static-resource';

interface Sound {
  sound: string;
}
interface Box extends Sound {
  /** The vowel, as in the cues. */
  name: string;
  word?: string;
  fontSize?: number;
  /**
   * Shown instead of `word` when it is there.
   */
  image?: string;
}

/**
 * `word`, `wordLongSound` and `wordSound` belong together by index. In a picture lesson the first
 * entries of `box` do so too, in place of `wordSound`.
 */
export interface Lesson {
  /** The boxes show pictures; else words. */
  order?: boolean;
  /**
   * Chooses between the two announcements of the plane; the sounds themselves come from the lists.
   */
  isShort?: boolean;
  /** On the plane, at most four; the next two lists belong to them. */
  word: (string | { image: string })[];
  wordLongSound: Sound[];
  wordSound?: Sound[];
  /** With pictures the first ones are those on the plane. */
  box: Box[];
  /**
   * Asked in this order. Each `id` must be the `name` of some box, or `canPlay` refuses the
   * lesson.
   */
  cue: (Sound & { id: string })[];
}

const STYLE = { font: 'Century Gothic', fill: '#000000' };
/**
 * Pixels per second for the sky: 200 / 60 is about 3.3 for a frame, at 60 frames a second.
 */
const SPEED = 200;
/**
 * Height of the sky, and also the length after which its pattern is taken to repeat.
 */
const SKY = 1800;
const CATCHES = 5;
/**
 * Catches that fill the bar: four cues with `CATCHES` each.
 */
const STEPS = 20;

/** Boxes fall from the sky. The child catches those with the vowel that it hears. */
export default class VowelDrop extends Activity<Lesson> {
  /** What is to be caught now. */
  private cue?: Lesson['cue'][number];
  /**
   * Resolves the promise on which `catchBoxes` waits. It is replaced for each catch and does
   * nothing before the first.
   */
  private caught: (box: Box) => void = () => {};

  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], cutOuts: [table.box] });

  /**
   * A cue without a matching box would wait for a catch that can't come, so such a lesson isn't
   * played.
   */
  protected override canPlay() {
    const { cue, box } = this.data;
    return cue.length > 0 && cue.every(({ id }) => box.some(({ name }) => name === id));
  }

  protected async play(step: Step) {
    const { firstvideo, bg, plane: look } = table;
    await film(step, { video: firstvideo.video, track: firstvideo.sound });
    pauseOnly(step);
    const sky = step.own(this.add.tileSprite(0, 0, this.width, SKY, bg.image));
    const plane = step.sprite(-800, -600, look);
    plane.scale.set(0.63);
    // The places count in the plane's own pixels: the fourth word has x 900, which the scale of
    // 0.63 turns into 567 on the screen. Words after the fourth are left out.
    const lights = this.data.word
      .slice(0, 4)
      .map((word, i) => this.write(plane, word, { x: 300 + 200 * i, y: 400 }));
    await step.move(plane, { x: 0, y: 0 }, 3000);
    await this.introduce(step, lights);

    const bar = this.createBar(step);
    void step.move(bar.group, { alpha: 1 }, 3000);
    const { startPictures, startWords } = table;
    // The boxes start only when the instruction has been said and the plane is gone.
    await Promise.all([
      step.say((this.data.order ? startPictures : startWords).sound),
      step.move(plane, { y: -600 }, 3000),
    ]);
    // The moving sky and the timer for new boxes belong to `falling`, which lasts until the last
    // catch. The boxes themselves run on `step`, so they can finish their fall.
    await step.run((falling) => {
      falling.eachFrame(() => (sky.tilePosition.y -= SPEED / 60));
      return this.catchBoxes(falling, step, bar.update);
    });

    pauseOnly(step);
    // A lesson with three cues has only 15 catches, so the bar is filled up here.
    bar.update(STEPS);
    // Lets the sky run on to the next multiple of `SKY` at its old speed. At -2000 the floor gives
    // -2, so `left` is 1600, the sky stops at -3600 and needs 8 seconds. `%` would give a negative
    // rest here.
    const left = sky.tilePosition.y - Math.floor(sky.tilePosition.y / SKY) * SKY;
    await step.move(sky.tilePosition, { y: sky.tilePosition.y - left }, (left / SPEED) * 1000);
    // Now the sprite itself moves, not its pattern: of its 1800 pixels the last 600 stay below the
    // upper edge.
    await step.move(sky, { y: -1200 }, 6000);
    await this.showHeap(step, sky);
    step.sprite(400, 118, table.praise, { anchor: 0.5 });
    await step.say(table.allCaught.sound);
    await leave(step, { say: table.letsGo.sound, flash: 'always', remind: {} });
  }

  /**
   * Each word is lit for the length of its own step. A picture lesson says "This is a", "snake"
   * and the vowel; a word lesson says the vowel, "as in" and "cat". Where a list is shorter than
   * the words on the plane, `undefined` stands in for the sound.
   */
  private async introduce(step: Step, lights: Light[]) {
    const { order, isShort, box, wordLongSound, wordSound } = this.data;
    await step.say((isShort ? table.shortVowels : table.longVowels).sound);
    for (const [i, light] of lights.entries()) {
      const vowel = wordLongSound[i]?.sound;
      await step.run(async (introducing) => {
        introducing.light(light);
        await introducing.say(
          order
            ? [table.thisIsA.sound, box[i]?.sound, vowel]
            : [vowel, table.say.sound, wordSound?.[i]?.sound],
        );
        await introducing.wait(1000);
      });
    }
    await step.say(table.afterWords.sound);
  }

  /** `step` keeps the boxes that still fall when the last one was caught. */
  private async catchBoxes(falling: Step, step: Step, update: (count: number) => void) {
    const { cue: cues, order } = this.data;
    // Not awaited, so several boxes can fall at once and a missed one doesn't hold up the loop.
    const drop = () => void step.run((box) => this.drop(box));
    // A fall takes 5 seconds, so two or three boxes are in the air at a time.
    falling.every(2200, drop);
    // Reads `cue` when it is called, so the answer changes along with the cue.
    tell(falling, { isRight: ({ name }: DisplayObject) => name === this.cue?.id });
    if (order) drop();
    let count = 0;
    for (const [i, cue] of cues.entries()) {
      this.cue = cue;
      void prompt(step, { say: cue.sound, told: 'onRequest', remind: { heard: true, idle: true } });
      // Only the first cue is said here. Each later one follows the last catch of the cue before
      // it, in the same speech, so that the two don't overlap.
      if (!i) void step.say(cue.sound);
      for (let n = 1; n <= CATCHES; n++) {
        // The promise runs its function at once, so `caught` is set before the waiting begins.
        const { sound } = await falling.until(new Promise<Box>((caught) => (this.caught = caught)));
        update(++count);
        // Not awaited: the next box can be caught during the speech. After the last cue `cues[i +
        // 1]` is `undefined`, and no new cue is added.
        void step.say([table.right.sound, sound, n === CATCHES ? cues[i + 1]?.sound : undefined]);
      }
    }
    // Some boxes may still be falling; without a cue their presses do nothing.
    this.cue = undefined;
  }

  /**
   * Lets one box fall, with a random entry of the lesson in one of five columns. It ends when the
   * box is below the screen, caught or not.
   */
  private async drop(falling: Step) {
    const record = draw(this.data.box);
    const group = falling.own(this.add.group());
    group.position.set(draw([0, 100, 200, 300, 400]), -200);
    const sheet = group.add(new SilPlayer(this, table.box, { y: -280, isLoop: false }));
    sheet.name = record.name;
    const shown = this.show(group, record, { x: 140, y: 120 });
    if (record.image) shown.scale.set(0.26);

    // Presses have a step of their own, so that a catch can end them while the box falls on.
    const open = falling.inner();
    let isOut = false;
    open.whenPressed([sheet], () => {
      if (!this.cue) return;
      if (record.name === this.cue.id) {
        open.end(); // it counts once
        sheet.start();
        this.caught(record);
        return;
      }
      // A wrong press sounds each time, but the box is darkened once, or the patches would pile
      // up. It still takes presses, so it can be caught if the cue changes to its vowel in time.
      this.playOneSound(table.wrong.sound);
      if (isOut) return;
      isOut = true;
      sheet.miravoFilters = [this.FiltersObject.drakFilter];
      const { width, height } = sheet.children[0];
      // The patch is placed by fractions of the sheet's size. It is added to the group, not to the
      // sheet, so the sheet's offset of -280 has to be repeated.
      const patch = this.createSprite(0.272 * width, 0.703 * height - 280, table.blackImg, { alpha: 0.5 });
      Object.assign(group.add(patch), { width: 0.35 * width, height: 0.24 * height });
      // The patch came last and would otherwise cover the word or picture.
      shown.bringToTop();
    });
    await falling.move(group, { y: 800 }, 5000);
  }

  /** What has landed: boxes with things of the lesson, under the sky that goes away. */
  private async showHeap(step: Step, sky: DisplayObject) {
    const heap = step.sprite(0, 590, table.bottom);
    // The places are fractions of the screen: 0.5 of a width of 800 is 400. The things become
    // children of the heap and so rise with it.
    for (const [x, y] of landed) {
      const record = draw(this.data.box);
      const place = { x: x * this.width, y: y * this.height };
      fit(this.show(heap, { ...record, fontSize: 24 }, place), record.image ? 45 : 48, 45);
    }
    // Not awaited, so the sky leaves while the heap comes up; both take 3 seconds.
    void step.move(sky, { y: -SKY }, 3000);
    await step.move(heap, { y: 0 }, 3000);
  }

  /** A word or a picture; the light marks it. */
  private write(plane: DisplayObject, word: Lesson['word'][number], place: Point): Light {
    // A word becomes yellow while it is lit. It is fitted to 170 pixels, which leaves a gap, as
    // the places are 200 apart.
    if (typeof word === 'string') {
      const text = this.show(plane, { word, fontSize: 56 }, place) as Text;
      return otherLook(fit(text, 170), { fill: '#ffff00' });
    }
    const picture = this.show(plane, word, place) as SpriteNew;
    picture.scale.set(0.3);
    return {
      start: () => (picture.miravoFilters = [this.FiltersObject.goldFilter]),
      stop: () => (picture.miravoFilters = undefined),
    };
  }

  /**
   * The picture wins over the word. `x` and `y` are the middle of what is shown, counted within
   * `into`, and a caller can still scale the result.
   */
  private show(into: DisplayObject, { word = '', fontSize, image }: Partial<Box>, { x, y }: Point) {
    const shown = image ? this.createSprite(x, y, image) : this.add.text(x, y, word, { ...STYLE, fontSize });
    shown.anchor.set(0.5);
    return into.addChild(shown);
  }

  /** It grows downwards. */
  private createBar(step: Step) {
    const group = step.own(this.add.group());
    group.position.set(740, 0);
    group.alpha = 0;
    group.add(this.createSprite(0, 0, table.pbg));
    const { height } = group.add(this.createSprite(11, 10, table.green));
    const fill = group.add(this.createSprite(11, 10, table.red));
    // Works from the full height that was read at the start, so repeated calls don't add up: 5 of
    // 20 catches give 100 of 400 pixels. Higher counts leave the bar full, and zero hides the
    // filling.
    const update = (count: number) => {
      fill.height = (height * Math.min(count, STEPS)) / STEPS;
      fill.visible = count > 0;
    };
    update(0);
    return { group, update };
  }
}
