/*
 * Plays a lesson in which the answer can be read off a page: two films, a card to press, the
 * question with its book pages, a last film and a closing picture. Each part is awaited before the
 * next begins, and what the child sees and hears comes from the lesson data together with the
 * fixed table. The question screen hands the choosing to AnswerPage, which gets the texts, the
 * sounds and the index of the right answer and calls back for prompts and for the miss. Reading
 * the book is a separate stage between reading the question and choosing.
 */
import { type Point, Text } from '#stage';
import {
  Activity,
  ask,
  film,
  fit,
  leave,
  type Media,
  otherLook,
  pauseOnly,
  type Sounds,
  type Step,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { AnswerPage } from './answer-page';
import table from './static-resource';

interface Image {
  image: string;
}
interface Sound {
  sound: string;
}
interface Video {
  video: string;
}
interface Value {
  value: string;
}

interface Lesson {
  firstVideo: Video;
  literalVideo: Video;
  lastVideo: Video;
  page: {
    titleText: Value;
    /** Three answers. */
    optionDetail: (Value & { sound: string })[];
    /**
     * Counts from zero into optionDetail: in the sample lesson 1 means "at night".
     */
    rightKey: { index: number };
    leftImage: Image;
    middleImage: Image;
    rightImage: Image;
    imageLeftWord: Value;
    imageMiddleWord: Value;
    imageRightWord: Value;
    /** What stands on the right page. */
    sentence: (Value & Point & { sound: string | Sound })[];
    /** The word of the question that tells what to look for. */
    hotText: Value;
    videoLastPage: Image;
  };
  position: Record<'imageLeftWord' | 'imageMiddleWord' | 'imageRightWord', Point>;
  playSound: Record<'problemTitle' | 'wings' | 'weToSee' | 'nickClick' | 'youLookInTheBook', Sound> &
    Record<'weToSeeToolBar' | 'thisIt' | 'no' | 'hearIsRightAnswer', Sound[]>;
}

const RED = '#FF4500';
const font = 'Century Gothic';
const PAGE = { width: 200, height: 140 };
const OPENED = { x: 595, y: 146 };
/**
 * With the 40 pixels between lines in AnswerPage, the three answers begin at y 365, 405 and 445,
 * and their boxes, 15 lower, stand at 380, 420 and 460.
 */
const PLACES = { answers: { x: 160, y: 365 }, check: 426, fontSize: 26, red: RED };
const REMIND = { times: 2, begun: true, lit: true };

/** A question whose answer stands in the book: the child hears the page read and chooses. */
export default class LookInTheBook extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * The index must name an existing entry: with three answers 0, 1 and 2 pass, while 3 and -1 are
   * refused.
   */
  protected override canPlay() {
    const { optionDetail, rightKey } = this.data.page;
    return optionDetail.length === 3 && rightKey.index in optionDetail;
  }

  protected async play(step: Step) {
    const { firstVideo, literalVideo, lastVideo, page } = this.data;
    await film(step, firstVideo.video);
    await film(step, literalVideo.video);
    await step.screen(async (question) => {
      this.createSprite(0, 0, table.page.background);
      // The card has its own inner step, which must finish before the answer page is built on the
      // outer one.
      await question.run((start) => this.createUI(start));
      await this.createOptionPage(question);
    });
    await film(step, lastVideo.video);
    this.createSprite(0, 0, page.videoLastPage, { width: 800, height: 600 });
    await leave(step, { say: table.playSound.letsGo, flash: 'heard', remind: REMIND });
  }

  private createUI(step: Step) {
    const { literal, lightLiteral } = table.page;
    const card = step.sprite(288, 265, literal, { anchor: 0.5 });
    const light = new TextureFlasher(this, card, [literal.image, lightLiteral.image], { duration: 300 });
    const told = {
      say: table.playSound.clickLiteral,
      told: 'meanwhile',
      lit: [light],
      remind: REMIND,
    } as const;
    return ask(step, told, (asking) => asking.pressed([card], { on: 'release' }));
  }

  private async createOptionPage(step: Step) {
    const { page, playSound } = this.data;
    const { clickHear } = table.playSound;
    // Sounds and options are taken from the same list in the same order, since AnswerPage finds an
    // answer's sound by its index.
    const sounds = page.optionDetail.map(({ sound }) => sound);
    const options = page.optionDetail.map(({ value }) => value);
    pauseOnly(step);
    const answers = new AnswerPage(step, page.titleText.value, options, page.rightKey.index, PLACES);
    await answers.read(step, playSound.problemTitle, sounds);
    await this.readBook(step);

    await step.say([table.playSound.lookQuestionAgain, table.playSound.hearIsBig]);
    // Matches whole words after trimming, and capitals count: "When" marks the first word of the
    // sample question, "when" would mark nothing.
    answers.mark(page.hotText.value);
    await step.say([playSound.wings, playSound.weToSee, table.playSound.then]);

    await answers.solve(step, {
      ask: () => ({ say: playSound.weToSeeToolBar, told: 'onRequest', remind: { times: 3 } }),
      // The instruction is awaited before the choice is set up, with the check button flashing
      // meanwhile.
      choose: async (asking, choose) => {
        await asking.say(clickHear, { lit: [answers.checkLight] });
        return choose(asking);
      },
      sounds,
      check: { say: playSound.nickClick, remind: REMIND },
      wrong: [
        async (judged) => {
          // Two separate calls, so that the right answer's box flashes only while the second list
          // is spoken.
          await judged.say(playSound.no);
          await judged.say(playSound.hearIsRightAnswer, { lit: [answers.rightLight] });
        },
      ],
      pointed: { say: playSound.nickClick, lit: [answers.rightLight] },
    });
    pauseOnly(step);
    await step.say(playSound.thisIt);
    step.sprite(400, 538, table.page.book, { anchor: 0.5 });
    await step.say(playSound.youLookInTheBook);
  }

  /** Three pages of the book; the right one is opened and read. */
  private async readBook(step: Step) {
    const { page, position } = this.data;
    const { lookBook, lookPage } = table.playSound;
    await step.say(lookBook);
    // The caption is made before this function runs, because it is an argument, and the sprite
    // comes after it. Without bringToTop the picture would cover its own words.
    const put = (x: number, image: Image, caption: Text, fill = '#000000') => {
      caption.fill = fill;
      return { sprite: step.sprite(x, 96, image, { anchor: 0.5, ...PAGE }), caption: caption.bringToTop() };
    };
    // The last number is the page's right edge: a page 200 wide with its middle at 170 ends at
    // 270. The others end at 500 and 728 in the same way.
    put(170, page.leftImage, this.caption(step, page.imageLeftWord, position.imageLeftWord, 270));
    put(400, page.middleImage, this.caption(step, page.imageMiddleWord, position.imageMiddleWord, 500));
    const { sprite, caption } = put(
      628,
      page.rightImage,
      this.caption(step, page.imageRightWord, position.imageRightWord, 728),
      '#ffffff',
    );
    await step.say(lookPage);

    // The caption was placed for the small page, so it goes before the page moves and grows.
    caption.visible = false;
    sprite.position.set(OPENED.x, OPENED.y);
    // Replaces the scale that came from PAGE and counts from the picture's own size: a sample page
    // of 600 by 420 becomes 240 by 168, which leaves 12 pixels on each side within the red frame
    // of 264 by 192.
    sprite.scale.set(0.4);
    // The opened page reaches left to 475 and so overlaps the middle one, which ends at 500. It is
    // raised before the frame and the sentences are made, so that they lie above it.
    sprite.bringToTop();
    step.sprite(OPENED.x, OPENED.y, table.page.redBigBox, { anchor: 0.5 });
    const style = { font, fontSize: 14, fontWeight: '600', fill: '#ffffff' };
    const sentences = page.sentence.map(({ x, y, value }) => step.own(this.add.text(x, y, value, style)));
    for (const [i, { sound }] of page.sentence.entries())
      await step.say(sound as Sounds, { lit: [otherLook(sentences[i], { fill: RED })] });
  }

  /** Stands on its page, up to the page's edge. */
  private caption(step: Step, { value }: Value, { x, y }: Point, edge: number) {
    const text = step.own(this.add.text(x, y, value, { font, fontSize: 16, fontWeight: '600' }));
    // The room left for the words, with a margin of 6: for x 80 and edge 270 it is 184.
    return fit(text, edge - 6 - x);
  }
}
