/*
 * Asks about a film or a picture on each page and lets the child build a car from what was won.
 * `play` takes the pages in order; `initQuestion` puts three shuffled words into boxes, leaves the
 * asking to `filmQuestion` and tells whether there was no miss. The indices of the pages without a
 * miss go on to `buildCar`. The dots and the check button are made once for all pages, so they
 * must exist before the first question.
 */
import type { Group, Sprite, Text } from '#stage';
import {
  Activity,
  aside,
  chosen,
  film,
  filmQuestion,
  fit,
  leave,
  type Media,
  pauseOnly,
  shuffled,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { createRow } from '#framework/plugins/IndicatorBnt';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { buildCar } from './parts/buildCar';
import table from './static-resource';

/**
 * The entries of `texts`, `sounds`, `select_video` and `fontSizeSets` belong together by index.
 */
interface Page {
  /** The first word is right. */
  texts: string[];
  sounds: string[];
  /** Films that show what the words mean. */
  select_video: string[];
  /** One that asks and one that answers. */
  video: string[];
  image: string;
  /** The picture asks, not the film. */
  picture: boolean;
  fontSizeSets?: string[];
  /**
   * Spoken before the question.
   */
  pageinto_sound?: { sound: string }[];
  /**
   * Spoken after the right answer.
   */
  pageend_sound?: { sound: string }[];
}

interface Lesson {
  pages: Page[];
}

interface Box {
  sprite: Sprite;
  /**
   * The place in `texts`, not on the screen; 0 is the right word.
   */
  index: number;
  sound: string;
  video: string;
  label: Text;
  icon: Sprite;
}

/**
 * The page's picture and its films share this area.
 */
const FRAME = { x: 128, y: 48, width: 544, height: 360 };
/**
 * Indexed by how many parts were earned, from none to five.
 */
const PARTS = [table.parts0, table.parts1, table.parts2, table.parts3, table.parts4, table.parts5];

/** Words that are found at once earn parts for a car, which the child builds at the end. */
export default class CoolCars extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    videos: lesson.pages.flatMap((page) => page.select_video),
  });

  #dots!: Group;
  #check!: Sprite;

  /**
   * Needs exactly three words, as there is room for three boxes, and a sound and a film for each.
   * A page can earn one part, so there may be no more pages than accessories.
   */
  protected override canPlay() {
    const { pages } = this.data;
    const isWhole = ({ texts, sounds, select_video, video }: Page) =>
      texts.length === 3 && sounds.length >= 3 && select_video.length >= 3 && video.length >= 2;
    return pages.length > 0 && pages.length <= table.accessories.length && pages.every(isWhole);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    this.initQuestionList(pages.length);
    await step.run(async (title) => {
      this.createSprite(0, 0, table.car);
      this.createSprite(0, 0, table.car_logo);
      pauseOnly(title);
      await title.say(table.coolCars);
    });

    const earned = await step.screen(async (questions) => {
      this.createSprite(0, 0, table.tbg);
      this.createSprite(120, 40, table.cbg);
      this.createSprite(0, 402, table.cbg_1);
      const dots = pages.map(() => table.pageindex_img.image);
      this.#dots = createRow(this, dots, { distance: 800 / 30, height: 570 });
      this.#check = this.createSprite(400, 528, table.un_check, { anchor: 0.5 });
      this.#check.scale.set(0.75);
      // Indices of pages, not a count: with pages 0 and 3 right at once it is [0, 3].
      const found: number[] = [];
      for (const index of pages.keys()) {
        if (await questions.run((page) => this.initQuestion(page, index))) found.push(index);
      }
      const flashers = found.map((index) =>
        this.flasher(this.dotAt(index), table.true_point, table.pageindex_img_flash),
      );
      // The number of parts picks the sentence. With none earned, the invitation to build is left
      // out, though the car screen still follows.
      await questions.say(
        [table.niceJob, PARTS[found.length], ...(found.length ? [table.toActYourCar] : [])],
        {
          lit: flashers,
        },
      );
      return found;
    });

    const car = await step.screen((building) => {
      this.createSprite(0, 0, table.car);
      return buildCar(building, earned);
    });
    this.createSprite(0, 0, table.showCarPlace);
    this.createSprite(400, 95, table.praise, { anchor: 0.5 });
    // The car was made before the background and the praise, which would otherwise cover it.
    car.bringToTop();
    pauseOnly(step);
    await step.say([table.congratulation, table.lookItOut, table.engineRoars]);
    await leave(step, { say: table.clickLetsGo, flash: 'heard' });
  }

  /** True when the first check was right. */
  private async initQuestion(step: Step, index: number): Promise<boolean> {
    const page = this.data.pages[index];
    const check = this.#check;
    // The button is still there from the page before.
    check.visible = false;
    const { x, y, ...size } = FRAME;
    step.sprite(x, y, page.image, size);
    const boxes = this.createBoxes(step, page);
    pauseOnly(step);
    const which = page.picture ? table.whichTheseWordMathPic : table.whichTheseWordMathVideo;
    await step.say([...(page.pageinto_sound ?? []), which]);

    const isRight = (box: Box) => box.index === 0;
    const flashing = ({ sprite }: Box) => this.flasher(sprite, table.text_box, table.text_box_flasher);
    const showIcons = (on: boolean) => {
      for (const { icon } of boxes) icon.alpha = on ? 1 : 0;
    };
    /** Can't be chosen again until the next prompt was heard. */
    let closed: Box[] = [];
    // Runs after the prompt, so that a child can't hand in the same wrong word while it is still
    // being spoken.
    const reopen = () => {
      for (const { sprite } of closed) sprite.inputEnabled = true;
      closed = [];
    };

    const [asks, answers] = page.video;
    const misses = await filmQuestion<Box>(step, {
      frame: FRAME,
      films: { asks, answers },
      words: boxes,
      light: flashing,
      soundOf: ({ sound }) => sound,
      again: step.sprite(400, 222, table.btn, { anchor: 0.5 }),
      stays: false,
      // After two misses the child is told to click the right word, which flashes; before that it
      // is asked to choose.
      ask: (misses) =>
        misses > 1
          ? { say: table.clickHere, told: 'meanwhile', after: reopen }
          : { say: table.chooseTheWordPic, told: misses ? 'onRequest' : 'meanwhile', after: reopen },
      answer: (asking, misses) => {
        // After two misses the button stays away until a word is chosen, so that the flashing word
        // is what draws the eye.
        check.visible = misses < 2;
        for (const { sprite } of boxes) sprite.loadTexture(table.text_box.image);
        if (misses === 1) this.explain(asking, boxes);
        // A step of its own, so that the first choice can stop the flashing while the asking goes
        // on.
        const pointing = asking.inner();
        if (misses > 1) pointing.light(flashing(boxes.find(isRight) ?? boxes[0]));
        const choice = chosen(asking, {
          options: boxes,
          look: ({ sprite }, state) => {
            pointing.end();
            check.visible = true;
            sprite.loadTexture(imageOf(state === 'chosen' ? table.text_box_flasher : table.text_box));
          },
          heard: ({ sound }, pick) => pick.say(sound),
          confirm: check,
          looks: [table.un_check, table.check, table.check_flasher],
        });
        // The words missed stay among the options and are just locked, so `reopen` can free them
        // later.
        for (const { sprite } of closed) sprite.inputEnabled = false;
        return choice;
      },
      isRight,
      wrong: [
        async (box, judged) => {
          this.dotAt(index).loadTexture(table.false_point.image);
          // Kept for the next try, where `answer` locks it.
          closed = [box];
          await this.answerWrong(judged, box);
          showIcons(true);
        },
        async (box, judged) => {
          // The second time both wrong words are locked, not just the one chosen.
          closed = boxes.filter((other) => !isRight(other));
          showIcons(false);
          await this.answerWrong(judged, box);
        },
      ],
      mark: (_misses, right) => this.answerQuestion(index, right),
      right: async ({ sound }, judged) => {
        check.visible = false;
        showIcons(false);
        await judged.say([table.rightSound, sound]);
      },
    });
    // After a miss the dot keeps its false look, even when the right word is found later.
    if (!misses) this.dotAt(index).loadTexture(table.true_point.image);
    await step.say(page.pageend_sound);
    return misses === 0;
  }

  private createBoxes(step: Step, page: Page): Box[] {
    // Shuffles indices instead of texts, so that a word keeps its sound and film. With [2, 0, 1]
    // the right word stands in the middle, at x = 272.
    const words = shuffled([...page.texts.keys()]);
    return words.map((index, i) => {
      const sprite = step.sprite(16 + 256 * i, 438, table.text_box);
      const { width, height } = sprite;
      const style = {
        font: Constant.DEFAULT_FONT,
        fontWeight: 'bold',
        fontSize: page.fontSizeSets?.[index] ?? '25px',
        fill: '#000000',
      };
      const label = this.add.text(width / 2, height / 2 + 2, page.texts[index], style, sprite);
      label.anchor.set(0.5);
      // Leaves room at the right for the icon, whose middle is at 91% of the width.
      fit(label, width * 0.64);
      // Clear until the first miss; `showIcons` changes its alpha.
      const icon = this.createSprite(width * 0.91, height / 2, table.text_play, { anchor: 0.5, alpha: 0 });
      icon.width = icon.height = height * 0.55;
      sprite.add(icon);
      return { sprite, index, sound: page.sounds[index], video: page.select_video[index], label, icon };
    });
  }

  private async answerWrong(step: Step, { sprite, label }: Box) {
    sprite.loadTexture(table.text_box.image);
    // Nothing sets this back, so a word missed stays pale for the rest of the page.
    label.alpha = 0.5;
    await step.say(table.wrongSound);
  }

  /** Beside each word a film tells what it means. */
  private explain(asking: Step, boxes: Box[]) {
    // The icon takes the name `sprite` here, so that a press on it, not on the box, starts the
    // film.
    const films = boxes.map(({ icon: sprite, video }) => ({ sprite, video }));
    asking.whenPressed(films, ({ video }, press) => {
      aside(press);
      return film(press, video);
    });
    const flashing = boxes.map(({ icon }) => this.flasher(icon, table.text_play, table.text_play_flash));
    // Not awaited, so the child can choose a word while this is spoken.
    void asking.say(table.youCanClickHere, { lit: flashing });
  }

  private flasher(sprite: Sprite, ...looks: { image: string }[]) {
    return new TextureFlasher(this, sprite, looks.map(imageOf), { duration: 300 });
  }

  private dotAt(index: number): Sprite {
    // The row was made with one dot per page, in page order.
    return this.#dots.children[index] as Sprite;
  }
}

const imageOf = ({ image }: { image: string }) => image;
