/*
 * Shows one page after another, on which the child picks a tile and confirms it until the right
 * one is found. `play` sets up what stays for all pages: the frame, the picture in the middle, the
 * points and the manner that supplies the speech. `ask` runs one page and hands each attempt to
 * `choose`, which offers the tiles that are left. Wrong tiles drop out between the attempts.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  chosen,
  draw,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  Points,
  question,
  shuffled,
  type Step,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { Lesson, Page, Tile } from './lesson';
import { type Manner, pictureManner, wordManner } from './manners';
import table from './static-resource';

/**
 * Keeps a tile with its sprite, since shuffling breaks the link to the order in the lesson.
 */
interface Shown {
  sprite: Sprite;
  tile: Tile;
}

/**
 * Taken by position, so the order of the pictures in the table must stay.
 */
const [PLAIN, CHOSEN, OUT] = table.chooseItem.images;
const [OPEN, HELD, CLOSED] = table.confirmBtn.images;

/** Long and short vowels: the child picks one of several tiles and confirms it. */
export default class VowelExpexporer extends Activity<Lesson> {
  /**
   * Becomes true once a picked tile has been heard; later questions then go without the tip about
   * the button.
   */
  private isTold = false;
  /** Stands in the frame; pages with a picture of their own change it. */
  private centre?: Sprite;

  /**
   * A missing person gives an empty list, which `flatMap` drops, so `cutOuts` never holds
   * `undefined`.
   */
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: typeof lesson.bg === 'string' ? [lesson.bg] : [],
    cutOuts: [lesson.peopleSil1, lesson.peopleSil2].flatMap((sheet) => sheet?.json ?? []),
  });

  /**
   * The first tile of a page is the right one, so there must be at least one, and the manners look
   * up `fy` in the table.
   */
  protected override canPlay() {
    const { pages } = this.data;
    return (
      pages.length > 0 && pages.every(({ fy, chooseItems }) => fy in table.fySounds && chooseItems.length > 0)
    );
  }

  protected async play(step: Step) {
    const { pages, bg, isChooseWord, centerImage, centerImageDown } = this.data;
    await step.screen((title) => {
      title.sprite(0, 0, table.firstBg);
      pauseOnly(title);
      return title.say(table.vowelExplorer.sound);
    });

    this.createSprite(0, 0, bg);
    pauseOnly(step);
    await step.run(async (screen) => {
      const frame = screen.sprite(table.picFrame.x, table.picFrame.y, table.picFrame.images[0], {
        anchor: 0.5,
      });
      // The walking people belong to `screen`, so they outlast the single pages.
      const manner = isChooseWord ? wordManner(screen, this.data) : pictureManner;
      // Places the extra pictures only in word lessons. In picture lessons `centre` stays
      // undefined, and `showPicture` makes a sprite for each page instead.
      const place = (image: Lesson['centerImage']) =>
        isChooseWord && image ? screen.sprite(image.x, image.y, image) : undefined;
      this.centre = place(centerImage);
      place(centerImageDown);
      // The picture of the first page already stands there during the opening; `ask` shows it
      // again for its own step.
      await screen.run((opening) => {
        this.showPicture(opening, pages[0]);
        return manner.open(opening);
      });
      const points = new Points(this, pages.length, 'red', { distance: 28, width: 116, height: 580 });
      for (const [index, page] of pages.entries())
        await screen.run((asking) =>
          this.ask(asking, page, manner, frame, (misses, right) => points.mark(index, misses, right)),
        );
    });
    this.createSprite(400, 290, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.letsGo.sound, flash: 'heard', remind: {} });
  }

  private async ask(
    step: Step,
    page: Page,
    manner: Manner,
    frame: Sprite,
    mark: (misses: number, right: boolean) => void,
  ) {
    pauseOnly(step);
    this.showPicture(step, page);
    const tiles = this.createTiles(step, page);
    const confirm = step.sprite(table.confirmBtn.x, table.confirmBtn.y, CLOSED);
    confirm.name = 'confirm';
    await manner.present?.(step, page);

    // Compares the text, not the tile, so a second tile with the same text is right as well.
    const isRight = ({ tile }: Shown) => tile.text === page.chooseItems[0].text;
    // Shared by all attempts of the page: `explain` takes wrong tiles out, and the next attempt
    // copies what is left.
    const left = new Set(tiles);
    // If several tiles are right, the last one in the row is pointed out.
    const right = tiles.findLast(isRight) ?? tiles[0];
    const light = new TextureFlasher(this, right.sprite, [PLAIN, CHOSEN], { duration: 500 });
    // Fixes the number of the miss beforehand, so the three entries of `wrong` differ only in what
    // the manner says.
    const explain = (miss: number) => async (shown: Shown, judged: Step) => {
      left.delete(shown);
      shown.sprite.loadTexture(OUT);
      await judged.say(table.du.sound);
      await manner.explain(judged, page, shown.tile, miss);
    };
    const { answer } = await question<Shown>(step, {
      ask: (misses) => manner.ask(page, misses, light),
      answer: (asking) => {
        asking.whenPressed([frame], (_, press) => press.say(manner.frame(page)), {
          held: (_, press) => press.light(otherLook(frame, table.picFrame.images[2])),
        });
        return this.choose(asking, [...left], confirm);
      },
      isRight,
      wrong: [explain(1), explain(2), explain(3)],
      mark,
    });
    answer.sprite.loadTexture(CHOSEN);
    // `praise` may give one sound or a list; `flat` makes both fit into the speech.
    await step.say([
      table.ding.sound,
      draw(table.kuaJiang.sounds),
      ...[manner.praise(page, answer.tile)].flat(),
    ]);
  }

  /**
   * Waits for a tile that is picked and then confirmed. Before the confirmation the child can hear
   * tiles and change the choice.
   */
  private choose(asking: Step, tiles: Shown[], confirm: Sprite): Promise<Shown> {
    const light = new TextureFlasher(this, confirm, [OPEN, CLOSED], { duration: 500 });
    // Settled when the attempt begins, so hearing a tile doesn't cancel the tip for this attempt,
    // only for later ones.
    const isTipDue = this.data.isNeedTip && !this.isTold;
    return chosen(asking, {
      options: tiles,
      look: ({ sprite }, state) => sprite.loadTexture(state === 'chosen' ? CHOSEN : PLAIN),
      heard: async ({ tile }, pick) => {
        if (this.data.isClickRead) await pick.say(tile.sound);
        this.isTold = true;
      },
      confirm,
      looks: [CLOSED, OPEN],
      held: HELD,
      check: isTipDue
        ? { say: table.nowClick.sound, told: 'meanwhile', lit: [light], remind: { lit: true } }
        : undefined,
    });
  }

  /**
   * A picture put into `centre` stays on pages that have none of their own. Otherwise the page
   * gets its own sprite at half size, so 400 pixels become 200.
   */
  private showPicture(step: Step, { image }: Page) {
    const { x, y } = table.choosePic;
    if (image && this.centre) this.centre.loadTexture(image);
    else if (image) step.sprite(x, y, image, { anchor: 0.5 }).scale.set(0.5);
  }

  private createTiles(step: Step, { chooseItems }: Page): Shown[] {
    // Four tiles start at 5, 203, 401 and 599; three start at 53, 303 and 553. With a width of 190
    // the last one ends at 789 or 743.
    const [left, gap] = chooseItems.length === 4 ? [5, 198] : [53, 250];
    const { isChooseWord } = this.data;
    const style = { font: 'Century Gothic', fontWeight: 'bold', fontSize: isChooseWord ? 40 : 120 };
    return shuffled(chooseItems).map((tile, i) => {
      const sprite = step.sprite(left + gap * i, 386, PLAIN);
      const { width, height } = sprite;
      // The text is a child of the tile, so its place counts from the tile's corner. The large
      // vowels sit 10 pixels higher than words.
      const text = this.add.text(width / 2, height / 2 - (isChooseWord ? 0 : 10), tile.text, style, sprite);
      text.anchor.set(0.5);
      // Leaves 10 pixels free on each side of a long word.
      fit(text, width - 20);
      return { sprite, tile };
    });
  }
}
