/*
 * Shows a board of two to five picture cards, plays a sequence of films, sounds and captions for
 * each one opened, and ends by saying all the words again. The lesson brings the pages, while the
 * table brings the layouts and shared sounds. The board is drawn once and stays; an opened card
 * draws on a step of its own above it. The closing round must come after the openings, because it
 * lifts the covers they put on.
 */
import type { Graphics, Sprite } from '#stage';
import { Activity, draw, film, leave, type Media, openAll, otherLook, pauseOnly, type Step } from '#flow';
import { MultiTextCreate } from '#framework/plugins/MultiTextCreate';
import table from './static-resource';

interface Page {
  image: string;
  video: string;
  word: string;
  wordSize?: number;
  sound: string;
  sentence: string;
  sentenceSize?: number;
  sentenceSound: { sound: string };
  /** The word's place in the sentence, counted with the marks. */
  lightIndexs: number[];
  /** A second video drops in at the end. */
  popFlag?: boolean;
  /**
   * Shown only when `popFlag` is set too; with one of them missing, the level ends with a short
   * wait instead.
   */
  popList?: { video?: string };
}

interface Lesson {
  isStartVideo?: boolean;
  start?: { video?: string };
  longSound?: { sound: string };
  pages: Page[];
}

interface Card {
  page: Page;
  sprite: Sprite;
  /** Shines around it. */
  light: Sprite;
  /** Lies over a picture that was opened. */
  cover: Graphics;
}

const TEXT = { font: 'Century Gothic', fontWeight: 'bold', fill: '#fff' };
const WORD = '#a81f1e';
/**
 * The word and its sentence are both centred on this point, so they must not be visible together.
 */
const CAPTION = { x: 400, y: 558 };

/** Pictures open their word: a film, the word to say, a sentence, and the film again. */
export default class WordVideos extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * The table has four layouts, for 2 to 5 pages. With another count `createBoard` would find no
   * layout and fail.
   */
  protected override canPlay() {
    const { length } = this.data.pages;
    return length >= 2 && length <= 5;
  }

  protected async play(step: Step) {
    const { isStartVideo, start, longSound } = this.data;
    if (isStartVideo && start?.video) await film(step, { video: start.video, y: 60 });
    const cards = this.createBoard();
    pauseOnly(step);
    await step.say(longSound?.sound ? longSound : undefined);

    // Built anew for each prompt from the cards still left, so opened cards no longer flash. A
    // light rests at alpha 0 and shows at 1.
    const lights = (left: readonly Card[]) => left.map(({ light }) => otherLook(light, { alpha: 1 }));
    await openAll(step, {
      items: cards,
      ask: (left, shown) =>
        shown
          ? { say: table.clickAnotherPic, lit: lights(left), remind: { times: 2, lit: true } }
          : { say: table.clickAPictureToStart, told: 'onRequest', lit: lights(left) },
      // The cover goes on before the level is drawn, so the card is already marked when the board
      // comes back into view.
      show: ({ page, cover }, showing) => {
        cover.visible = true;
        pauseOnly(showing);
        return this.createLevel(showing, page);
      },
    });

    await step.say(draw(table.reward));
    await step.say(table.youveLearnTheWords);
    await this.lightTheImgByOrder(step, cards);
    this.createSprite(400, 282, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.letsGo, flash: 'heard', remind: { times: 2, lit: true } });
  }

  private createBoard(): Card[] {
    const { pages } = this.data;
    // Three pages give index 1: scale 0.8 and three middles, matched to the pages by position.
    const { scale, middles } = table.positionArr[pages.length - 2];
    this.createSprite(0, 0, table.tbg);
    return pages.map((page, i) => {
      const [x, y] = [middles[i][0] * this.width, middles[i][1] * this.height];
      const sprite = this.createSprite(x, y, table.btnBg1, { anchor: 0.5 });
      sprite.scale.set(scale);
      // Read after scaling, because the picture and cover are sized from the panel as shown. A 300
      // by 225 panel at 0.8 measures 240 by 180, and its picture 220.8 by 162.
      const { width, height } = sprite;
      this.createSprite(x, y, page, { anchor: 0.5, width: 0.92 * width, height: 0.9 * height });
      // Made after the picture, so that it lies over it; the light comes last and stays on top of
      // both.
      const cover = this.add.graphics(x - width / 2 + 7, y - height / 2 + 7);
      cover.beginFill(0x999999, 0.88).drawRect(0, 0, width - 16, height - 16).visible = false;
      const light = this.createSprite(x - 1.25, y - 2, table.btnBg2, { anchor: 0.5, alpha: 0 });
      light.scale.set(scale);
      return { page, sprite, light, cover };
    });
  }

  /**
   * The sprites and captions made here belong to `step`, not to the activity, so the board below
   * is left as it was.
   */
  private async createLevel(step: Step, page: Page) {
    const { width, height } = this;
    const size = { width: 0.7 * width, height: 0.63 * height };
    // The picture is placed by its middle and the film by its top left corner. On an 800 by 600
    // stage both measure 560 by 378, and the corner 120, 87 makes the film cover the picture
    // exactly.
    const place = { x: 0.15 * width, y: 0.46 * height - size.height / 2 };
    step.sprite(0, 0, table.bgVideo);
    step.sprite(0.5 * width, 0.46 * height, page, { anchor: 0.5, ...size });
    const style = { ...TEXT, fontSize: page.wordSize ?? 32 };
    const word = step.own(this.add.text(CAPTION.x, CAPTION.y, page.word, style));
    word.anchor.set(0.5);
    const watch = () => film(step, { video: page.video, ...place, ...size });

    await watch();
    await step.say(page.sound);
    await step.wait(500);
    await step.say(table.say);
    await step.wait(500);
    await step.say(page.sound);
    await step.wait(200);
    word.visible = false;
    // A step of its own holds the sentence, so that its line is gone before the word returns to
    // the same place.
    await step.run((reading) => this.showSentence(reading, page));
    word.visible = true;
    await watch();
    await step.say(page.sound);
    if (page.popFlag && page.popList?.video) await this.showPop(step, page.popList.video);
    else await step.wait(500);
  }

  private async showSentence(step: Step, page: Page) {
    const line = step.own(this.add.group());
    const style = { ...TEXT, fontSize: page.sentenceSize ?? 32 };
    const { wordTextArr } = new MultiTextCreate(this, line, page.sentence, { x: 0, y: 0 }, style);
    // A place beyond the end of the sentence is skipped.
    for (const place of page.lightIndexs) if (wordTextArr[place]) wordTextArr[place].fill = WORD;
    // Long sentences shrink to 96% of the stage and short ones keep their size: on a stage 800
    // wide, a line of 960 gets scale 0.8 and becomes 768 wide.
    line.scale.set(Math.min(1, (0.96 * this.width) / line.width));
    // Comes after the scaling, since the group is placed by its corner and needs its final width
    // to be centred.
    line.position.set(CAPTION.x - line.width / 2, CAPTION.y - line.height / 2);
    await step.say(page.sentenceSound);
    await step.wait(500);
  }

  /** A cinema drops in, shows its film and rises again. */
  private async showPop(step: Step, video: string) {
    const { width, height } = this;
    // Starts one full stage height above the top, out of sight, and returns there after the film.
    const frame = step.sprite(0, -height, table.pop);
    await step.move(frame, { y: 0 }, 1000);
    const size = { width: 0.75 * width, height: 0.7 * height };
    await film(step, {
      video,
      x: 0.5 * width - 0.51 * size.width,
      y: 0.46 * height - 0.42 * size.height,
      ...size,
    });
    await step.move(frame, { y: -height }, 1000);
    await step.wait(200);
  }

  /** All words once more. */
  private async lightTheImgByOrder(step: Step, cards: Card[]) {
    // Each sound is awaited before the next card lights up, so the words follow the order of the
    // pages.
    for (const { page, light, cover } of cards)
      await step.say(page.sound, {
        lit: [otherLook(light, { alpha: 1 }), otherLook(cover, { visible: false })],
      });
  }
}
