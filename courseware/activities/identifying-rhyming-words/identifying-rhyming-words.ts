/*
 * Hides a treasure behind a wall with five windows and uncovers it piece by piece. The windows
 * open in random order; for each, `ask` lays out three pictures, and the child pulls a line from
 * the one that rhymes to the picture in the window. `drawLine` gives back the chosen option, which
 * is judged by its sound, and a wrong one is out for the rest of that window. The single `Line`
 * and the sliding pieces are made once for the scene and passed on from window to window.
 */
import type { Graphics, Group, Point, Sprite } from '#stage';
import {
  Activity,
  draw,
  dropped,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  type Prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { covers, decorations, images, type Sliding, sounds, treasures } from './static-resource';

interface Word {
  img: string;
  sound: string;
  /** Its last part. */
  rhy: string;
  scale?: number;
}
interface Page extends Word {
  /** The first one rhymes. */
  options: Word[];
}

export interface Lesson {
  images: Page[];
}

interface Option {
  /** What the child holds: the end of the line, not to be seen. */
  sprite: Sprite;
  /**
   * Stays in its place while `sprite`, which lies on it, is pulled away.
   */
  picture: Sprite;
  word: Word;
}
/** Pieces and how far they slide. */
interface Slide {
  sprites: Sprite[];
  sliding: Sliding;
}

interface Window {
  shown: Sprite;
  cover: Slide;
  gold: Slide[];
  line: Line;
}

/**
 * The index ties things together: `pictures[i]` hangs in frame i and `covers[i]` has to be the
 * cover in front of it.
 */
const FRAMES = [
  [203, 42],
  [434, 74],
  [249, 232],
  [205, 422],
  [432, 393],
];
const OPTIONS = [140, 280, 420].map((y) => ({ x: 79, y }));
const PRAISE = ['amazing', 'excellent', 'super', 'exactly', 'yes', 'youAreGreat'] as const;
const COLOURS = { open: 0xfaebd7, right: 0x00ff00, wrong: 0xff0000 };

/** From where the child began to where its finger is. */
class Line {
  readonly #drawn: Graphics;
  #from: Point = { x: 0, y: 0 };
  #to: Point = this.#from;

  constructor(drawn: Graphics) {
    this.#drawn = drawn;
  }

  begin(finger: Point): void {
    this.#from = { x: finger.x, y: finger.y };
    // Kept as it is, not copied: it is the position of the dragged sprite, so `paint` finds the
    // new end of the line in it on every frame. `#from` is a copy, or the line would have no
    // length.
    this.#to = finger;
  }

  paint(colour: keyof typeof COLOURS): void {
    // Wipes the old line first; otherwise each frame of a drag would leave one behind.
    const line = this.#drawn.clear().lineStyle(8, COLOURS[colour]);
    line.moveTo(this.#from.x, this.#from.y).lineTo(this.#to.x, this.#to.y);
  }

  clear(): void {
    this.#drawn.clear();
  }
}

/** Behind each window of a wall stands a picture. The child draws a line to it from the one that rhymes. */
export default class IdentifyingRhymingWords extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => {
    const words = lesson.images.flatMap((page) => [page, ...page.options]);
    const pieces = [...covers, ...decorations].flatMap((sliding) => sliding.pieces);
    return {
      tables: [{ treasures }],
      images: [Object.values(images), [...pieces.map(({ image }) => image), ...words.map(({ img }) => img)]],
      sounds: [Object.values(sounds), words.flatMap(({ sound, rhy }) => [sound, rhy])],
    };
  };

  protected override canPlay() {
    const pages = this.data.images;
    // Frames and places for options are fixed, so exactly five pages with three options each can
    // be shown.
    return pages.length === FRAMES.length && pages.every(({ options }) => options.length === OPTIONS.length);
  }

  protected async play(step: Step) {
    const pages = shuffled(this.data.images);
    this.initQuestionList(pages.length);
    step.sprite(0, 0, draw(treasures));
    await step.run(async (scene) => {
      // The order of drawing hides things: pictures, wall, gold, second wall, covers. The line is
      // made last, so that it lies on top of them.
      const pictures = pages.map((page, i) => this.hang(scene, page, i));
      scene.sprite(0, 0, images.bg);
      const gold = decorations.map((entry) => this.lay(scene, entry));
      scene.sprite(0, 0, images.bg1);
      const closed = covers.map((entry) => this.lay(scene, entry));
      const line = new Line(scene.own(this.add.graphics(0, 0)));
      // `turn` counts the questions and numbers the points; `i` is the window. The third question
      // may well be at window 0.
      for (const [turn, i] of shuffled([...pages.keys()]).entries()) {
        // Window 0 uncovers two pieces of gold, `gold[1]` and `gold[0]`; any other uncovers the
        // next index, window 4 for example `gold[5]`. So `decorations` needs six entries.
        const slides = i ? [gold[i + 1]] : [gold[1], gold[0]];
        await scene.run((page) =>
          this.ask(page, turn, pages[i], { shown: pictures[i], cover: closed[i], gold: slides, line }),
        );
      }
    });
    pauseOnly(step);
    await step.say([sounds.yes, sounds.youDidIt, sounds.noise3]);
    await leave(step, { say: sounds.letsgo });
  }

  private async ask(step: Step, turn: number, page: Page, { shown, cover, gold, line }: Window) {
    pauseOnly(step);
    if (!turn) await step.say([sounds.itsTime, sounds.whatTreasure]);
    const options = this.layOptions(step, page);
    // `hang` leaves the picture hidden; it must be visible before its cover slides away.
    shown.visible = true;
    void step.say(sounds.noise1);
    await this.slide(step, cover, 'to', 1000);
    void step.say(sounds.noise);
    await Promise.all(gold.map((entry) => this.slide(step, entry, 'to', 500)));

    // Read anew for every try, so an option taken out below neither blinks nor can be dragged
    // again.
    const left = new Set(options);
    const dim = (sprite: Sprite, alpha = 0.8) => otherLook(sprite, { alpha });
    const { answer } = await question<Option>(step, {
      ask: (): Prompt => {
        const open = [...left].map(({ picture }) => picture);
        const blink = new ObjectPropertyFlasher(this, open, 'alpha', [1, 0.8], { duration: 200 }, true);
        const lit = [blink, { with: page.sound }, dim(shown, 0.7)];
        return { say: [sounds.clickHereAndDrawALine, page.sound], lit };
      },
      answer: (asking) => this.drawLine(asking, [...left], shown, page.sound, line),
      // The options were shuffled for the screen, so the place there says nothing; the first one
      // in the lesson is the measure.
      isRight: ({ word }) => word.sound === page.options[0].sound,
      mark: (_, right) => {
        this.answerQuestion(turn, right);
        line.paint(right ? 'right' : 'wrong');
      },
      wrong: [
        async (option, judged) => {
          left.delete(option);
          await judged.say(page.sound, { lit: [dim(shown, 0.7)] });
          // Stays faded as a sign that this one is out.
          option.picture.alpha = 0.7;
          await judged.say(option.word.sound);
          line.clear();
          await judged.say([sounds.listen, page.rhy, option.word.rhy, sounds.theLastPart, sounds.tryAgain]);
        },
      ],
    });
    await step.say([sounds[draw(PRAISE)], page.sound], { lit: [dim(shown)] });
    await step.say(answer.word.sound, { lit: [dim(answer.picture)] });
    await step.say([sounds.theyBothHaveTheSameLastPart, page.rhy, sounds.theyRhy]);
    line.clear();
    // The cover closes while the noise is heard, the picture is taken away, and the cover opens
    // again on an empty window. Only the sound is awaited here, not the closing.
    void this.slide(step, cover, 'from', 1000);
    await step.say(sounds.noise1);
    shown.destroy();
    await this.slide(step, cover, 'to', 1000);
  }

  /** The child draws a line from an option to the picture. Both say their words. */
  private async drawLine(
    asking: Step,
    options: Option[],
    shown: Sprite,
    sound: string,
    line: Line,
  ): Promise<Option> {
    asking.whenPressed([shown], (_, press) => press.say(sound, { lit: [otherLook(shown, { alpha: 0.7 })] }));
    let isThere = false;
    const { item } = await dropped(asking, {
      items: options,
      targets: [shown],
      home: 0,
      taken: ({ sprite, picture, word }, drag) => {
        // A new drag may say the window's word again.
        isThere = false;
        void asking.say(word.sound, { lit: [otherLook(picture, { alpha: 0.8 })] });
        line.begin(sprite.position);
        drag.eachFrame(() => line.paint('open'));
        drag.atEnd(() => line.clear());
      },
      over: (target) => {
        // The word is said when the finger comes onto the picture, not again while it stays there.
        if (target && !isThere) void asking.say(sound, { lit: [otherLook(shown, { alpha: 0.8 })] });
        isThere = Boolean(target);
      },
    });
    return item;
  }

  /** A picture in its frame, behind the wall. */
  private hang(step: Step, { img, scale = 1 }: Page, i: number): Sprite {
    const [x, y] = FRAMES[i];
    const frame = step.sprite(x, y, images.border);
    const picture = this.createSprite(frame.width / 2, frame.height / 2, img, { anchor: 0.5 });
    frame.addChild(picture).scale.set(scale);
    frame.visible = false;
    return frame;
  }

  private layOptions(step: Step, { options }: Page): Option[] {
    return shuffled(options).map((word, i) => {
      const { x, y } = OPTIONS[i];
      const picture = step.sprite(x, y, word.img, { anchor: 0.5 });
      const sprite = step.sprite(x, y, word.img, { anchor: 0.5, alpha: 0 });
      // Both copies need the same scale, or the area to grab would not match what is seen.
      for (const { scale } of [picture, sprite]) scale.set(word.scale ?? 1);
      return { sprite, picture, word };
    });
  }

  /** Pieces that are seen only inside their opening. */
  private lay(step: Step, sliding: Sliding): Slide {
    const { x, y, width, height, pieces } = sliding;
    const group: Group = step.own(this.add.group());
    group.position.set(x, y);
    // The mask is a child of the group, so it starts at 0,0 and not at x,y. Pieces that slide out
    // of this rectangle disappear.
    group.mask = this.add.graphics(0, 0, group).beginFill(0).drawRect(0, 0, width, height);
    const sprites = pieces.map(({ image, from }) => group.add(this.createSprite(from[0], from[1], image)));
    return { sprites, sliding };
  }

  private slide(step: Step, { sprites, sliding }: Slide, where: 'from' | 'to', ms: number) {
    return Promise.all(
      sprites.map((sprite, i) => {
        const [x, y] = sliding.pieces[i][where];
        // Fast at first and slow at the end: after half of the time 1 - 0.5 ** 4 = 0.9375 of the
        // way is done.
        return step.move(sprite, { x, y }, ms, (part) => 1 - (1 - part) ** 4);
      }),
    );
  }
}
