/*
 * Shows a written word and three lookalike shapes that speak when taken; the one that says the
 * word belongs in the frame. play builds the scene once, and initPage reuses the same shapes on
 * each page, so it has to undo what the page before did to them. Its result, right at once or not,
 * colours the footprint, moves the walker and feeds the streak and the score. A lesson without a
 * miss opens the extra picture, if there is one.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  draw,
  dropped,
  fit,
  type ImageEntry,
  leave,
  type Media,
  openAll,
  otherLook,
  pauseOnly,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { lastPage, type Picture } from './parts/lastPage';
import table from './static-resource';

interface Page {
  /** The first one is shown. */
  words: string[];
  /** What the three shapes say; the first one is the shown word. */
  sounds: string[];
}

interface Lesson {
  startFlag: { image: string };
  endFlag: { image: string };
  /** The child first listens to each shape. */
  clickSpeak?: boolean;
  pages: Page[];
  /** For those who read every word right at once. */
  lastPage?: Picture;
}

const PURPLE = { fill: '#d586f9' };
/** The score is spoken with numbers up to this one. */
const MOST_PAGES = table.answerRes.sounds.length - 1;
/** From one footprint to the next, and the length of the whole way. */
const STRIDE = 115;
/**
 * Footprints shrink when the full strides would be longer than this.
 */
const WAY = 450;
/** A shape lies in the frame when so much of it does, across and down. */
const INSIDE = 50;

/** Three shapes look alike and say different words. The child finds the one that says the written word. */
export default class WordSurvivor extends Activity<Lesson> {
  static media = ({ startFlag, endFlag, pages, lastPage }: Lesson): Media => ({
    tables: [table, { startFlag, endFlag }, { sounds: pages.flatMap(({ sounds }) => sounds) }],
    sounds: [lastPage?.sprites.map(({ sound }) => sound) ?? []],
    images: [
      table.shoes.flat(),
      [lastPage?.bgImage, lastPage?.bgImage2].flatMap((entry) => entry?.image ?? []),
    ],
    cutOuts: lastPage?.sprites.flatMap(({ json }) => json ?? []),
  });

  #shapes!: SpriteNew[];
  #endFrame!: Sprite;
  #people!: Sprite;
  #shoes!: Sprite[];
  /** Right answers in a row, and how many earn praise. */
  #trueCount = 0;
  /**
   * Goes up by two after each praise and doesn't come down after a miss.
   */
  #minTrueCount = 3;

  /**
   * Drawn once, so the whole game uses one kind of shape.
   */
  readonly #shape = draw(table.shapes);

  /**
   * Three sounds are needed because the three shapes take one each, and the number of pages must
   * have a spoken word for the score.
   */
  protected override canPlay() {
    const { pages } = this.data;
    const canAsk = ({ words, sounds }: Page) => words.length > 0 && sounds.length === 3;
    return pages.length > 0 && pages.length <= MOST_PAGES && pages.every(canAsk);
  }

  protected async play(step: Step) {
    const { pages, lastPage: picture } = this.data;
    this.initQuestionList(pages.length);
    pauseOnly(step);
    this.createUI();
    await step.say(table.canyousurvive);
    // Hidden by createUI until the welcome has been spoken.
    for (const shape of [...this.#shapes, this.#people]) shape.visible = true;

    let clean = 0;
    for (const index of pages.keys()) {
      // The written word belongs to this inner step, so it goes when the page is over.
      const isClean = await step.run((page) => this.initPage(page, index));
      if (isClean) clean += 1;
      await this.goNextPage(step, index, isClean);
    }
    const { x, y } = table.spriteEndFrame;
    const praise = this.createSprite(x, y, table.praise);
    const { yougot, answerRes, outof, wordRight, letContinue } = table;
    // The count is the index: 4 gives "four".
    const [got, all] = [clean, pages.length].map((count) => answerRes.sounds[count]);
    await step.say([yougot, got, outof, all, wordRight, letContinue]);
    if (clean === pages.length && picture) {
      // The praise would otherwise remain on the stage with the picture.
      praise.destroy();
      await step.screen((exploring) => lastPage(exploring, picture));
    }
    await leave(step, { say: table.letsGo, told: 'meanwhile', flash: 'heard', remind: {} });
  }

  private createUI() {
    const { startFlag, endFlag, pages } = this.data;
    const put = (place: { x: number; y: number }, look: ImageEntry, anchor: number | [number, number] = 0) =>
      this.createSprite(place.x, place.y, typeof look === 'string' ? look : look.image, { anchor });
    for (const panel of [table.bg, table.spriteStartFrame, table.spriteEndFrame, table.shoesBg])
      put(panel, panel);
    put(table.startFlag, startFlag, 0.5);
    put(table.endFlag, endFlag, 0.5);

    const scale = this.#scale;
    this.#shoes = pages.map((_, i) => {
      // The second term keeps smaller footprints centred in the row: at scale 0.5 the top moves
      // down by 10.25, and the middle stays at 492.5.
      const place = { x: 173 + STRIDE * scale * i, y: 472 + (41 * (1 - scale)) / 2 };
      const shoe = put(place, table.shoes[0][(i + 1) % 2]);
      shoe.scale.set(scale);
      return shoe;
    });
    // Anchored at the bottom left, so scaling leaves the feet on the same line.
    this.#people = put(table.people, table.people, [0, 1]);
    this.#people.scale.set(Math.max(scale, 0.6));

    const [rest, , frame] = this.#shape.images;
    this.#endFrame = put({ x: 499, y: 296 }, frame, 0.5);
    this.#shapes = [119, 235, 351].map((y) => put({ x: 65, y }, rest, [0, 0.5]));
    for (const shape of [...this.#shapes, this.#people]) shape.visible = false;
  }

  /** True when the first shape in the frame was the right one. */
  private async initPage(step: Step, index: number): Promise<boolean> {
    const { pages, clickSpeak } = this.data;
    const { words, sounds } = pages[index];
    const [rest, active] = this.#shape.images;
    // Only the sounds are shuffled; the shapes keep their places and look alike, so the position
    // gives no hint.
    const said = shuffled(sounds);
    const shapes = this.#shapes.map((sprite, i) => ({
      sprite,
      says: said[i],
      isRight: said[i] === sounds[0],
    }));
    // Found in any order, because the shuffled list still holds the first sound.
    const right = shapes.find(({ isRight }) => isRight)!;
    for (const [i, { sprite }] of shapes.entries()) {
      // The page before left its right shape in the frame and the others grey.
      sprite.position.set(65, [119, 235, 351][i]);
      sprite.miravoFilters = [];
    }
    this.#endFrame.visible = true;
    const { x, y } = table.nowWord;
    const style = { font: 'bold 50px Century Gothic', fill: '#000000' };
    const word = fit(step.own(this.add.text(x, y, words[0], style)), 480);
    word.anchor.set(0.5);
    const lit = otherLook(word, PURPLE);
    const flashing = ({ sprite }: (typeof shapes)[0]) =>
      new TextureFlasher(this, sprite, [rest, active], { duration: 400 });

    const isFirst = index === 0;
    if (isFirst && clickSpeak)
      await step.run(async (listening) => {
        const flashers = shapes.map(flashing);
        await prompt(listening, { say: this.#shape.click, lit: [lit, ...flashers], remind: { times: 2 } });
        await openAll(listening, {
          items: shapes,
          again: true,
          show: ({ sprite, says }, press) => press.say(says, { lit: [otherLook(sprite, active)] }),
        });
      });

    const { misses } = await question(step, {
      ask: (misses) =>
        misses
          ? {
              say: table.choose,
              told: 'meanwhile',
              lit: [lit, flashing(right)],
              remind: { times: 3, lit: true },
            }
          : {
              say: this.#shape.drag,
              told: isFirst ? (clickSpeak ? 'first' : 'meanwhile') : 'onRequest',
              lit: [lit],
              remind: { times: 2, heard: true },
            },
      answer: async (asking, misses) => {
        // A step of its own lets the flashing stop when the shape is taken while the attempt goes
        // on.
        const pointing = asking.inner();
        if (misses) pointing.light(flashing(right));
        // After a miss the right shape is the only one that can be dragged.
        const { item, back } = await dropped(asking, {
          items: misses ? [right] : shapes,
          targets: [this.#endFrame],
          // Touching isn't enough. The frame begins at x = 414, so a shape 142 wide with its left
          // edge at 300 overlaps by 28 and misses; at 330 it overlaps by 58 and counts, if the
          // heights agree too.
          hits: ({ sprite }, frame) => {
            const [a, b] = [sprite.getBounds(), frame.getBounds()];
            return (
              Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x) > INSIDE &&
              Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y) > INSIDE
            );
          },
          home: 0,
          // The shape says its word whenever it is taken, so the child can listen before deciding
          // where to drop it.
          taken: ({ sprite, says }, drag) => {
            pointing.end();
            drag.light(otherLook(sprite, active));
            void asking.say(says);
          },
        });
        return { item, back };
      },
      // Compares the shape itself, not its sound.
      isRight: ({ item }) => item === right,
      wrong: [
        async ({ back }, judged) => {
          // Waits until the shape is home before the error sound and the right word are heard.
          await back(judged);
          await judged.say([table.duang, right.says], { lit: [lit] });
        },
      ],
      mark: (_, isRight) => {
        this.answerQuestion(index, isRight);
        for (const shape of shapes)
          if (shape !== right) shape.sprite.miravoFilters = [this.FiltersObject.grayFilter];
      },
    });

    // The shape is anchored at its left edge, so 428 + 71, half its width, puts its middle at 499,
    // that of the frame.
    right.sprite.position.set(428, 301);
    this.#endFrame.visible = false;
    await step.say([right.says, table.dudu], { lit: [lit] });
    return misses === 0;
  }

  /** The walker goes to the next footprint; many right answers in a row earn praise. */
  private async goNextPage(step: Step, index: number, isClean: boolean) {
    const isLast = index === this.data.pages.length - 1;
    this.#shoes[index].loadTexture(table.shoes[isClean ? 2 : 1][(index + 1) % 2]);
    // The first page takes three short steps, 54 in all, from the start to the first footprint; a
    // middle page takes four of 28, or 112, about one stride. Both shrink with the scale.
    const steps = index === 0 ? 3 : isLast ? 1 : 4;
    for (let i = 0; i < steps; i++) {
      void step.say(table.walk);
      await step.wait(300);
      this.#people.x += (index === 0 ? 18 : 28) * this.#scale;
    }
    if (isLast) {
      this.#people.visible = false;
      await step.wait(900);
    }
    this.#trueCount = isClean ? this.#trueCount + 1 : 0;
    // With no miss, praise comes after pages 3, 8 and 15, as the needed streak grows from 3 to 5
    // to 7 and the count begins again each time.
    if (this.#trueCount !== this.#minTrueCount) return;
    this.#minTrueCount += 2;
    this.#trueCount = 0;
    await step.say(draw(table.kuajiang.sounds));
  }

  get #scale() {
    // Up to three pages keep full size, since 3 * 115 = 345 fits into 450; four give 450 / 460,
    // about 0.98.
    return Math.min(1, WAY / (STRIDE * this.data.pages.length));
  }
}
