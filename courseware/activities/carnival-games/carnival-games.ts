/*
 * Asks for one word per page, each time with three pictures, and then lets the child throw at a
 * carnival stall. The stall is drawn before the first page, because the background behind the
 * pages has to suit it. Each page runs in a step of its own and reports whether the first press
 * was right; the number of such pages picks the closing sentence and goes to the prize show as the
 * number of throws. A first miss removes one picture and a second leaves only the right one, so
 * every page ends with the right answer.
 */
import {
  Activity,
  draw,
  film,
  type Media,
  pauseOnly,
  Points,
  type Prompt,
  prompt,
  question,
  shuffled,
  type Step,
} from '#flow';
import type { GroupNew, SpriteNew } from '#framework/core/bitmapFilter';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { prizeShow } from './parts/prizeShow';
import table from './static-resource';

interface Item {
  sound: string;
  pic: string;
  /** An animation in place of the picture, with its place in the frame. */
  json?: string;
  x?: number;
  y?: number;
  scale?: number;
}

/** The first word of a page is the one that is asked for. */
type Lesson = Item[][];

/**
 * Keeps the panel, its word and what lies on it together, since graying and shining must change
 * both panel and content.
 */
interface Option {
  sprite: SpriteNew;
  item: Item;
  content: SpriteNew | GroupNew;
}

/** Words with three pictures each. For each word that is found at once the child may throw at a stall. */
export default class CarnivalGames extends Activity<Lesson> {
  /**
   * Lists everything for loading. Items without an animation add nothing to `cutOuts`, as the
   * empty array vanishes in `flatMap`.
   */
  static media = (pages: Lesson): Media => ({
    tables: [table],
    sounds: [pages.flat().map(({ sound }) => sound)],
    images: [pages.flat().map(({ pic }) => pic)],
    videos: [table.video],
    cutOuts: pages.flat().flatMap(({ json }) => json ?? []),
    atlases: table.shows
      .flatMap(({ targets }) => targets)
      .map(({ atlas }) => ({ image: atlas, frames: atlas })),
  });

  #points!: Points;

  protected override canPlay() {
    // The length check is needed too, because `every` is true for an empty lesson. Three options
    // fill the row that `askPage` lays out.
    return this.data.length > 0 && this.data.every(({ length }) => length === 3);
  }

  protected async play(step: Step) {
    const show = draw(table.shows);
    await film(step, table.video);
    // The place of the drawn stall in `shows` is also its place in `bgArr`, so both lists must
    // keep the same order.
    this.createSprite(0, 0, table.bgArr[table.shows.indexOf(show)]);
    this.#points = new Points(this, this.data.length, 'paint', { distance: 28, height: 560 });
    let correctCount = 0;
    for (const [index, page] of this.data.entries())
      if (await step.run((turn) => this.askPage(turn, page, index))) correctCount++;
    pauseOnly(step);
    // Three words found at once give index 2, the sentence about three throws; seven are held to
    // the last sentence. With none the index is -1, which yields no sentence.
    await step.say(table.resultSoundArr[Math.min(correctCount, table.resultSoundArr.length) - 1]);
    await step.screen((end) => prizeShow(end, show, correctCount));
  }

  /** True when the right picture was pressed at once. */
  private async askPage(step: Step, page: Item[], index: number): Promise<boolean> {
    const word = page[0].sound;
    // Goes by the sound and not by the place, as the options are shuffled. Two items with the same
    // sound would both count as right.
    const isRight = ({ item }: Option) => item.sound === word;
    pauseOnly(step);
    // The panels start at x 5, 265 and 525.
    const options = shuffled(page).map((item, i) => this.createOption(step, item, 5 + 260 * i));
    const left = new Set(options);
    // A step of its own for the shining, so that it can be stopped before the page is over.
    const shining = step.inner();
    let missed: Option | undefined;
    const ask = { say: [table.clickThePictureTheMatchIs, word], remind: { times: 3 } };
    if (index === 0) await step.say(table.youAreComesYourFirstWord);

    const { answer, misses } = await question<Option>(step, {
      // No prompt after the first miss: `askAgain` gives it then, after it has named the wrong
      // picture.
      ask: (misses) => [ask, undefined, { say: table.clickhere, remind: { times: 3 } }][misses],
      answer: (asking, misses) => {
        // Not awaited, so the remaining pictures can be pressed while the voice still speaks.
        if (misses === 1) void this.askAgain(asking, ask, missed);
        return asking.pressed(misses < 2 ? [...left] : options.filter(isRight));
      },
      isRight,
      mark: (misses, right) => {
        pauseOnly(step);
        // Only misses are marked here; the right answer gets its mark below, after its sound.
        if (!right) this.#points.mark(index, misses, false);
      },
      wrong: [
        (option) => {
          // Kept for `askAgain`, which says the word of the picture that was pressed.
          missed = option;
          this.#gray(option);
          left.delete(option);
        },
        async (option, judged) => {
          this.#gray(option);
          await judged.say([table.ding, option.item.sound, table.thisPictureMatchIs, word]);
          this.createFlasher(shining, options.find(isRight));
        },
      ],
    });
    // Must come before the green panel is set, or the flasher could put the normal one back.
    shining.end();
    await step.say(table.rightDing);
    answer.sprite.loadTexture(table.correctPic.image);
    this.#points.mark(index, misses, true);
    await step.say([word, table.correct]);
    return misses === 0;
  }

  /** The other pictures are open meanwhile. */
  private async askAgain(asking: Step, ask: Prompt, missed?: Option) {
    // The question is repeated only when the wrong word has been heard.
    await asking.say([table.ding, missed?.item.sound]);
    await prompt(asking, ask);
  }

  private createOption(step: Step, item: Item, x: number): Option {
    const sprite = step.sprite(x, 111, table.normalPic);
    // `place` takes what is left of the item, x and y among it, and goes to the player as options.
    const { json, pic, scale = 1, ...place } = item;
    if (!json) {
      const content = this.createSprite(58, 65, pic, { width: 134, height: 134 });
      sprite.addChild(content);
      return { sprite, item, content };
    }
    const content = new SilPlayer(this, json, { ...place, playSpeed: 4, autoPlay: true });
    sprite.addChild(content);
    // Keeps the animation's own parts from taking the press that is meant for the panel.
    content.ignoreChildInput = true;
    content.scale.set(scale);
    // The mask is no child of the panel, so it has to be set at the same x and 111 to cut the
    // animation to the panel's window.
    content.mask = step.own(this.add.graphics(x, 111)).beginFill(0).drawRect(38, 50, 175, 174);
    return { sprite, item, content };
  }

  #gray({ sprite, content }: Option) {
    const { grayFilter } = this.FiltersObject;
    for (const part of [sprite, content]) part.miravoFilters = [grayFilter];
  }

  /** The right picture shines until it is pressed. */
  private createFlasher(step: Step, right?: Option) {
    if (!right) return;
    const { sprite, content } = right;
    // Both lists have two entries and the same duration, so the shiny content goes with the normal
    // panel and the plain content with the green one.
    const looks = [table.normalPic.image, table.correctPic.image];
    const colours = [[this.FiltersObject.shinyFilter], []];
    step.light(new TextureFlasher(this, sprite, looks, { duration: 300 }));
    step.light(new ObjectPropertyFlasher(this, content, 'miravoFilters', colours, { duration: 300 }));
  }
}
