/*
 * Shows a word in parts, lets four robots read it and waits until the right one is dragged into
 * the ring. `play` sets up the stage once and then runs `loopGame` for each page in its own step.
 * The ring and the points last for all pages, while the word and the robots are made anew. Each
 * miss thins out the robots until only the right one can be chosen, so a page ends with the right
 * reading.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  draw,
  dropped,
  fit,
  leave,
  type Media,
  opening,
  otherLook,
  pauseOnly,
  Points,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { inRectArea } from '#framework/util/geometry';
import table from './static-resource';

interface Page {
  /** The parts of the word. */
  split: string[];
  /** What the robots read; the first one is right. */
  sounds: string[];
}

interface Lesson {
  pages: Page[];
}

/** A robot stands on its base. */
interface Robot {
  sprite: Sprite;
  face: SpriteNew;
  reads: string;
  isRight: boolean;
  speaking: string;
}

/**
 * Also the number of slots; a page with fewer readings still gets four robots.
 */
const ROBOTS = 4;
const ORANGE = { fill: '#ec6800' };

/** Four robots read a word, each in its own way. The child drags the one that is right into the ring. */
export default class MultiDecoder extends Activity<Lesson> {
  static media = ({ pages }: Lesson): Media => ({
    sounds: [table.soundSource, pages.flatMap(({ sounds }) => sounds)],
    images: [table.imgSource, table.robots.flat()],
  });

  #ring!: Sprite;
  #points!: Points;

  /**
   * Refuses a page whose parts join to nothing or that has no reading, since the first reading
   * marks the right robot.
   */
  protected override canPlay() {
    const { pages } = this.data;
    return pages.length > 0 && pages.every(({ split, sounds }) => split.join('') && sounds.length > 0);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await opening(step, { still: 'tbg', say: 'titleSound' });
    this.createStage();
    for (const index of pages.keys()) await step.run((page) => this.loopGame(page, index));
    // The ring belongs to no page's step, so it has to be removed by hand.
    this.#ring.destroy();
    this.createSprite(0, 0, 'praise');
    this.#points.row.bntGroup.bringToTop();
    await leave(step, { say: 'clickLetsGo', told: 'meanwhile', flash: 'heard', remind: { lit: true } });
  }

  private createStage() {
    this.createSprite(0, 0, 'bg');
    this.createSprite(0, 0, 'leftBar');
    this.createSprite(200, 100, 'wordBg');
    this.#ring = this.createSprite(500, 380, 'circle', { anchor: 0.5 });
    this.#points = new Points(this, this.data.pages.length, 'red', { width: 490, height: 570 });
  }

  private async loopGame(step: Step, index: number) {
    const page = this.data.pages[index];
    // Puts back the plain ring, which the page before left as `circle3`.
    const ring = this.#ring.loadTexture('circle');
    const parts = this.createTxt(step, page);
    // Reassigned by the wrong-answer handlers; the next try then offers only the robots still
    // standing.
    let robots = this.createBool(step, page);
    const right = robots.find(({ isRight }) => isRight)!;
    pauseOnly(step);
    await step.say('readThisWord');
    await this.lightParts(step, parts, 1500);

    await question(step, {
      // Up to one miss the ring blinks as the goal; after the second the remaining robot itself is
      // tinted.
      ask: (misses) =>
        misses > 1
          ? {
              say: 'chooseThisOne',
              told: 'meanwhile',
              lit: [this.tinted(right)],
              remind: {},
            }
          : {
              say: 'dragToCircle',
              told: index || misses ? 'onRequest' : 'first',
              lit: [new TextureFlasher(this, ring, ['circle', 'circle2'], { duration: 300 })],
              remind: { times: 2, heard: true },
            },
      answer: async (asking) => {
        const { item } = await dropped(asking, {
          items: robots,
          targets: [ring],
          hits: ({ sprite }) => inRectArea(sprite, ring.getBounds(), ring.width, ring.height),
          home: 200,
          // Runs on pick-up, so a touch is enough to hear a robot; its speaking face is tied to
          // the drag.
          taken: ({ face, speaking, reads }, drag) => {
            drag.light(otherLook(face, speaking));
            void asking.say(reads);
          },
          over: (isOver) => ring.loadTexture(isOver ? 'circle2' : 'circle'),
        });
        // Right or wrong, the robot settles in the ring before it is judged. The target is its
        // base, 35 below the ring's centre, because the face stands above it.
        await asking.move(item.sprite, { x: 500, y: 415 }, 200);
        return item;
      },
      isRight: (robot) => robot === right,
      wrong: [
        async ({ sprite }, judged) => {
          sprite.destroy();
          // Must follow the destroy, or the next try would offer a sprite that no longer exists.
          robots = robots.filter((robot) => robot.sprite !== sprite);
          await judged.say(['dingSound', 'no', 'tryAgain']);
          // One part after another for a second each, unlike the start of the page, where they
          // light up together.
          for (const part of parts) await this.lightParts(judged, [part], 1000);
        },
        async (_, judged) => {
          // Clears all but the right robot, leaving nothing wrong to drag.
          for (const robot of robots) if (robot !== right) robot.sprite.destroy();
          robots = [right];
          await judged.say('dingSound');
        },
      ],
      mark: (misses, isRight) => this.#points.mark(index, misses, isRight),
    });
    ring.loadTexture('circle3');
    await step.say(['closeSound', 'yesThisWordIs', right.reads]);
  }

  private lightParts(step: Step, parts: Text[], ms: number) {
    return step.run((lit) => {
      lit.light(otherLook(parts, ORANGE));
      return lit.wait(ms);
    });
  }

  /** The parts stand side by side; long words are written smaller. */
  private createTxt(step: Step, { split }: Page) {
    const style = { font: 'bold 90px Century Gothic', fill: '#000' };
    const parts = fit(
      split.map((part) => step.own(this.add.text(0, 144, part, style))),
      550,
    );
    // Uses the widths after fitting and centres the row on 490. Widths 100, 50 and 150 make 300,
    // so the parts start at 340, 440 and 490.
    let x = 490 - parts.reduce((sum, { width }) => sum + width, 0) / 2;
    for (const part of parts) {
      // Makes x the left edge, which the running sum relies on.
      part.anchor.set(0, 0.5);
      part.x = x;
      x += part.width;
    }
    return parts;
  }

  /**
   * `id` decides what a robot reads and whether it is right, `slot` only how high it stands. Slot
   * 2 gives y 412, whichever robot gets it.
   */
  private createBool(step: Step, { sounds }: Page): Robot[] {
    // Starts at row 0 or 1 of the robot table, so four robots reach row 4 at most and the table
    // needs five rows.
    const first = draw([0, 1]);
    const slots = shuffled([...Array(ROBOTS).keys()]);
    return slots.map((slot, id) => {
      const [rest, speaking] = table.robots[first + id];
      const sprite = step.sprite(86, 140 + 136 * slot, 'shadow', { anchor: 0.5 });
      const face = this.createSprite(0, -50, rest, { anchor: 0.5 });
      sprite.addChild(face);
      // Measured from the base: 60 to each side, 110 up and 15 down, which takes in the face 50
      // above. In the top slot that is y 30 to 155.
      sprite.hitArea = { contains: (x, y) => Math.abs(x) < 60 && y > -110 && y < 15 };
      return { sprite, face, speaking, reads: sounds[id] ?? '', isRight: id === 0 };
    });
  }

  /**
   * Blinks by switching the face between no filter and the tangerine one every 300 ms.
   */
  private tinted({ face }: Robot) {
    const looks = [[], [this.FiltersObject.tangerineFilter]];
    return new ObjectPropertyFlasher(this, face, 'miravoFilters', looks, { duration: 300 });
  }
}
