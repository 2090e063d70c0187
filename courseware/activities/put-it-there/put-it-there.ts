/*
 * Runs a game in two screens: an introduction in which a time machine spins, then a scene where
 * the child drags one thing after another to its place. play awaits the screens in turn; select
 * goes through the pages and gives each to changePage, which repeats its question until the right
 * slot is hit. The picture it returns joins the scene and stays for the later pages. Wrong slots
 * disappear one by one, and the first miss on a page brings an explanatory film.
 */
import { Easing, page as random, type Sprite } from '#stage';
import {
  Activity,
  ask,
  draw,
  dropped,
  film,
  leave,
  type Light,
  type Lit,
  type Media,
  otherLook,
  pauseOnly,
  playOnce,
  type Prompt,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';

interface Place {
  x: number;
  y: number;
}
interface Picture {
  image: string;
}
interface Said {
  sound: string;
}
type Placed = Picture & { pos: Place };

/**
 * Both looks belong to one sprite: hover while the thing is held over it, default otherwise. The
 * sound is heard only after a wrong drop and runs on into the sound of the target.
 */
interface Slot {
  pos: Place;
  default: Picture;
  hover: Picture;
  isCorrect: boolean;
  sound: string;
}

interface Page {
  /** The place that the order names. */
  target: Placed & Said;
  artifact: Record<'default' | 'hover' | 'icon' | 'iconHover', Picture> & { name: Said };
  artifactCorrect: Record<'default' | 'hover', Placed>;
  /** Up to three, one of them right. */
  slots: Slot[];
  /**
   * Where the written order appears, its text, and the same order spoken.
   */
  order: Place & { text: string; sound: string };
  /** Explains after the first miss. */
  video: string;
}

interface Lesson {
  intro: Said;
  background: Picture;
  staticPieces: Placed[];
  pages: Page[];
  fireworksStill: { video: string };
}

const MIDDLE = { anchor: 0.5 };
/**
 * Where each thing comes out of the bar, and where it returns after a miss.
 */
const HOME = { x: 621, y: 489 };
/** How long something is pointed out. */
const SHORT = 500;
/**
 * These must match the keys congrats1 to congrats7 of the resource table, because one is drawn by
 * name.
 */
const PRAISE = [1, 2, 3, 4, 5, 6, 7].map((number) => `congrats${number}`);

/** The child travels in time and puts things in their places. */
export default class PutItThere extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    cutOuts: [table.uILensFlare.json, table.uINumbers.json, table.uISpinningGlobe.json],
    videos: lesson.pages.map(({ video }) => video),
  });

  constructor(lesson: Lesson) {
    super(lesson, { transparent: true });
  }

  protected override canPlay() {
    const { pages } = this.data;
    // A page without a right slot could not end, since changePage returns only on a correct drop.
    // A lesson without pages is refused too.
    return pages.length > 0 && pages.every(({ slots }) => slots.some(({ isCorrect }) => isCorrect));
  }

  protected async play(step: Step) {
    await step.screen((introduce) => this.introduce(introduce));
    await step.screen((select) => this.select(select));
  }

  private addSpiral(): Sprite {
    return this.createSprite(397, 320, table.spiral, { anchor: [0.5, 0.465] });
  }

  /** Twice around, and back. */
  private async spin(step: Step, spiral: Sprite, ms: number, alpha = 1) {
    // The running angle is kept here and copied to the sprite, so the way back starts from the
    // full 720 degrees, whatever form the sprite stores its angle in.
    let angle = 0;
    const turning = {
      get angle() {
        return angle;
      },
      set angle(value: number) {
        angle = value;
        spiral.angle = value;
      },
    };
    // The fade runs beside the turn and takes equally long, so only the turn is awaited. Both
    // halves last ms each: 1000 makes two seconds in all.
    void step.move(spiral, { alpha }, ms);
    await step.move(turning, { angle: 720 }, ms, Easing.Linear.None);
    void step.move(spiral, { alpha: 1 }, ms);
    await step.move(turning, { angle: 0 }, ms, Easing.Linear.None);
  }

  /** The time machine searches for its date. */
  private async introduce(step: Step) {
    const { width, height } = this;
    const sky = this.add.group();
    sky.add(this.createSprite(0, 0, table.uIVideoScreenGrid));
    const spiral = this.addSpiral();
    spiral.visible = false;
    sky.add(spiral);
    this.createSprite(0, 485, table.uIBar);
    const big = { isBigAnimation: true };
    const globe = step.own(
      new SilPlayer(this, table.uISpinningGlobe.json, {
        x: 158,
        y: 523,
        playSpeed: 4,
        autoPlay: true,
        ...big,
      }),
    );
    const digits = [158, 168, 178, 188].map((x) => {
      const digit = new SilPlayer(this, table.uINumbers.json, { x, y: 577, playSpeed: 8, ...big });
      // Each digit starts after its own random delay of under 1.5 seconds, so the four do not
      // count in step.
      void step.wait(Math.floor(random.random() * 1500)).then(() => digit.start());
      return step.own(digit);
    });
    pauseOnly(step);
    // Not awaited, because it has to run alongside the spoken introduction.
    void this.highlightHandler(step);
    await step.say(this.data.intro);
    // The digits stop only when the introduction has been spoken.
    for (const digit of digits) digit.pause();
    void step.say(table.spiralSFX);
    spiral.visible = true;
    await this.spin(step, spiral, 1000, 0);
    globe.pause();
    const light = this.add.graphics(-1, -1);
    // One pixel larger on every side, so no edge of the screen shows through. Being in the sky
    // group, which was made before the bar, the light leaves the bar uncovered.
    light.beginFill(0xffffff).drawRect(0, 0, width + 2, height + 2);
    sky.add(light);
    await step.wait(1000);
  }

  private async highlightHandler(step: Step) {
    // Fixed times, measured from the start of the introduction: the globe is marked from 7.28 to
    // 10.27 seconds, then the date until 14.35. A new recording needs new numbers.
    await step.wait(7280);
    await step.run((pointing) => {
      pointing.sprite(133, 506, table.uIGlobeHL);
      return pointing.wait(2990);
    });
    await step.run((pointing) => {
      pointing.sprite(139, 555, table.uIDatesHL);
      return pointing.wait(4080);
    });
  }

  private async select(step: Step) {
    const { background, staticPieces, pages, fireworksStill } = this.data;
    const pieces = this.add.group();
    pieces.add(this.createSprite(0, 0, background));
    // One hidden frame per page, in page order, so the index in the loop below fits page, icon and
    // frame alike.
    const targets = pages.map(({ target }) => this.hidden(target.pos, target, 0));
    for (const { pos, image } of staticPieces) pieces.add(this.createSprite(pos.x, pos.y, image));
    const { bar, icons } = this.addBar(step);
    pauseOnly(step);
    // Left to blink by itself while the first lines are spoken.
    void this.toggleTheIconState(step, icons);
    await step.say([table.pIT_1, table.pIT_9]);

    const flare = step.own(new SilPlayer(this, table.uILensFlare.json, { playSpeed: 4, isLoop: false }));
    for (const [i, page] of pages.entries()) {
      pauseOnly(step);
      await playOnce(step, flare);
      flare.clear();
      // The small icon goes as the large thing comes out of the bar.
      icons[i].sprite.visible = false;
      // The slots and the thing belong to the turn, but the returned picture does not, so it can
      // be kept in the scene.
      const placed = await step.run((turn) => this.changePage(turn, page, targets[i], bar));
      pieces.add(placed);
    }

    pauseOnly(step);
    await step.say(table.pIT_8);
    const spiral = this.addSpiral();
    bar.bringToTop();
    await this.spin(step, spiral, 600);
    spiral.destroy();
    // Takes the background, the static pieces and all placed pictures away together before the
    // closing film.
    pieces.destroy();
    await film(step, fireworksStill.video);
    this.createSprite(0, 0, table.uIVideoScreenGrid);
    this.createSprite(400, 240, table.praise, MIDDLE);
    // The grid and the praise were created later and would otherwise cover the bar.
    bar.bringToTop();
    await leave(step, { say: table.pIT_LetsGo, told: 'meanwhile', remind: {} });
  }

  /**
   * The anchor is the middle by default. The target frames pass 0, so their positions mean the top
   * left corner.
   */
  private hidden({ x, y }: Place, look: Picture, anchor = 0.5): Sprite {
    const sprite = this.createSprite(x, y, look, { anchor });
    sprite.visible = false;
    return sprite;
  }

  /** The date of the trip, and what is to be placed. */
  private addBar(step: Step) {
    const bar = this.add.group();
    bar.add(this.createSprite(0, 485, table.uIBar));
    const globe = step.own(new SilPlayer(this, table.uISpinningGlobe.json, { x: 158, y: 523 }));
    // The globe stands still here, on its first frame, unlike in the introduction.
    globe.drawFrameById(0);
    bar.add(globe);
    const { uIDates1, uIDates5, uIDates3, uIDatesCE, uIDot } = table;
    bar.add(this.createSprite(180, 533, uIDot));
    // The digits read 1, 5, 3, 3 from left to right; the picture of the 3 is used twice.
    for (const [i, date] of [uIDates1, uIDates5, uIDates3, uIDates3].entries())
      bar.add(this.createSprite([154, 164, 173, 182][i], 577, date));
    bar.add(this.createSprite(194, 578, uIDatesCE));
    const icons = this.data.pages.map(({ artifact }, i) => {
      // Icons stand 35 apart: 578, 613 and 648 for three pages.
      const sprite = this.createSprite(578 + 35 * i, 565, artifact.icon);
      bar.add(sprite);
      return { sprite, artifact };
    });
    return { bar, icons };
  }

  private async toggleTheIconState(step: Step, icons: { sprite: Sprite; artifact: Page['artifact'] }[]) {
    // Eight changes of half a second take four seconds. Even rounds show the lit look and odd ones
    // the plain, so the last round leaves the icons plain.
    for (let i = 0; i < 8; i++) {
      await step.wait(SHORT);
      for (const { sprite, artifact } of icons)
        sprite.loadTexture((i % 2 ? artifact.icon : artifact.iconHover).image);
    }
  }

  /** Something comes out of the bar and has to find its place. Gives the picture that stays there. */
  private async changePage(step: Step, page: Page, target: Sprite, bar: Sprite['parent'] & object) {
    const { artifact, artifactCorrect, order } = page;
    const slots = page.slots.map((slot) => {
      const sprite = step.sprite(slot.pos.x, slot.pos.y, slot.default, MIDDLE);
      return { ...slot, sprite };
    });
    const { default: plain, hover } = artifactCorrect;
    // Deliberately not owned by the step, unlike its lit twin below, because it has to outlive
    // this turn.
    const placed = this.hidden(plain.pos, plain);
    const placedHover = step.own(this.hidden(hover.pos, hover));
    const style = { font: Constant.DEFAULT_FONT, fontSize: '20px', fontWeight: 'bold', lineSpacing: -4 };
    const text = step.own(this.add.text(order.x, order.y, order.text, style));
    text.visible = false;
    const bubble = step.own(this.hidden({ x: 401, y: 562 }, table.uIGreenBubbleHL));
    const thing = step.sprite(HOME.x, HOME.y, artifact.default, MIDDLE);

    const shown = (sprite: Sprite): Light => otherLook(sprite, { visible: true });
    // Stopping does nothing, so once the order has been read the text stays visible until the turn
    // ends.
    const written: Light = { start: () => (text.visible = true), stop: () => {} };
    /** Lights each of these for a moment when its sound begins. */
    const inTurn = (...lights: [sound: string | Said, ...light: Light[]][]): Lit[] =>
      lights.flatMap(([sound, ...light]) => [{ with: sound }, ...light, SHORT]);

    // The places not yet tried. A slot leaves this set only after a wrong drop, so the right one
    // is in it throughout.
    const open = new Set(slots);
    let isExplained = false;
    /** After the film everything is said once more, even when only one place is left. */
    let isLast = false;
    for (;;) {
      const tips = [artifact.name, table.pIT_2b, order.sound, page.target];
      // For the last place the name alone is enough, since the order is spoken when the thing is
      // taken up.
      const asked: Prompt = {
        say: [table.pIT_2a, ...(isLast ? [artifact.name] : tips)],
        lit: inTurn(
          [artifact.name, otherLook(thing, artifact.hover)],
          [order.sound, written],
          [page.target, shown(target)],
        ),
        told: 'meanwhile',
        remind: { lit: true, idle: true },
      };
      const { target: slot } = await ask(step, asked, (asking) =>
        dropped(asking, {
          items: [thing],
          targets: [...open],
          hits: 'bounds',
          // The thing shrinks to half while it is held, so the places stay visible, and grows back
          // when the drag ends. With a single place open, the child is also told and shown where
          // it is.
          taken: (_, drag) => {
            void drag.move(thing.scale, { x: 0.5, y: 0.5 }, 300);
            drag.atEnd(() => void asking.move(thing.scale, { x: 1, y: 1 }, 300));
            if (open.size > 1) return;
            const lit = inTurn([table.pIT_7, shown(placedHover)], [page.target, shown(target)]);
            void drag.say([table.pIT_7, order.sound, page.target], { lit });
          },
          over: (over) => {
            // All open slots are set each time, so the one just left gets its plain look back.
            for (const slot of open)
              slot.sprite.loadTexture((slot === over ? slot.hover : slot.default).image);
          },
        }),
      );
      thing.visible = false;
      pauseOnly(step);
      if (slot.isCorrect) {
        placed.visible = true;
        for (const { sprite } of slots) sprite.visible = false;
        // The numbered praises are added to the table under computed keys that its type does not
        // list, hence the cast.
        const praise = (table as Record<string, unknown>)[draw(PRAISE)] as Said;
        await step.say([table.correctSFX, praise, table.pIT_3, artifact.name, order.sound, page.target], {
          lit: inTurn(
            [artifact.name, shown(placedHover)],
            [order.sound, written, shown(bubble)],
            [page.target, shown(target)],
          ),
        });
        return placed;
      }

      // A wrong place vanishes and is no longer a target, so the same miss cannot happen twice.
      slot.sprite.visible = false;
      open.delete(slot);
      // The parts form one message: what was put, where it now lies, and where it belongs, as in
      // "This is in the basket. It belongs" followed by "next to the hut".
      await step.say([table.incorrectSFX, table.pIT_3, artifact.name, slot.sound, page.target]);
      if (!isExplained) {
        isExplained = true;
        await step.say(table.pIT_5);
        await step.run(async (watching) => {
          watching.sprite(0, 0, table.uIVideoScreenGrid);
          bar.bringToTop();
          await film(watching, { video: page.video, x: 80, y: 30, width: 640, height: 480 });
        });
        await step.say(table.pIT_6);
      } else {
        // Set only from the second miss on. Three slots leave two after the first miss, with the
        // film, and one after the second, with the short prompt. Two slots leave one after the
        // first miss, yet the full order follows the film.
        isLast = open.size === 1;
      }
      // The thing returns to its start at full size before it is shown, so no jump from the wrong
      // place is seen.
      thing.position.set(HOME.x, HOME.y);
      thing.scale.set(1);
      thing.visible = true;
    }
  }
}
