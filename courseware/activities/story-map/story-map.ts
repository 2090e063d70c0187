/*
 * Leads a child through a story map: it opens boxes to learn their meaning, hears a story word by
 * word, fills an empty map and answers a question. play runs these as successive screens with
 * films around them, and each screen draws its own sprites anew. Popups are drawn on the step they
 * are given, and their caller goes on when that step is done. Both choosing tasks go through
 * chooseRight, where showState supplies the looks of a choice. What has been filled is kept in the
 * box sprites and, while the child fills the map, in a set of used ids.
 */
import type { DisplayObject, Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  chooseRight,
  film,
  leave,
  type Media,
  offer,
  openAll,
  otherLook,
  pauseOnly,
  type Prompt,
  readAlong,
  type Sounds,
  type Step,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Picture {
  image: string;
}
/**
 * place turns the fractions into pixels of an 800 by 600 stage: 0.3 and 0.32 become 240 and 192.
 */
interface Place {
  /** Parts of the canvas. */
  x: number;
  y: number;
}

interface BoxRecord extends Place {
  small: Picture;
  big: Picture;
  sound: string;
  /** What belongs into it in this story. */
  innerInfo: { big: Picture; small: Picture; sounds: string[] };
  /**
   * Pixels downwards, 0 if missing: shiftY moves the small picture from the middle of the box,
   * shiftY2 the big one in the popup from 300, so 25 puts it at 325.
   */
  shiftY?: number;
  shiftY2?: number;
  title: Picture;
  titlePic: string;
  question: Sounds;
  wrong?: { sounds: string[] };
}

/**
 * Which picture is the plain one depends on the task: pic1 for the map, pic2 for the question.
 * pic3 is the look of a choice that is out.
 */
interface Choice extends Place {
  pic1: Picture;
  pic2: Picture;
  pic3: Picture;
  sound: string;
}

interface Passage extends Place {
  text: string;
  time: number[];
  sound: string;
}

interface Lesson {
  firstVideo: { video: string };
  firstIntro: { video: string };
  frameMap: Record<string, BoxRecord>;
  /** `id`: the box that the picture belongs to. */
  completeStoryMap: (Choice & { id: string; right: Sounds })[];
  mapScale: Record<string, number>;
  completeMapVoice: Sounds;
  passage: { pic: Picture & Place; title: Passage; article: Passage[] };
  choicesQuestion: { questionPic1: Picture; questionPic2: Picture; question: Sounds };
  choiceArr: Choice[];
  choiceAnswer: number;
  choiceRight: Sounds;
  afterChoice: { video: string };
  answerWrong?: { paragraphIndex: number; textRange: number[]; sounds: string[] };
}

interface Box extends BoxRecord {
  id: string;
  sprite: Sprite;
}

const MIDDLE = { anchor: 0.5 };
const TOP = { anchor: [0.5, 0] } as const;
const BLINK = { duration: 300 };

/** The child learns the parts of a story map, and fills one for a story that it hears. */
export default class StoryMap extends Activity<Lesson> {
  /**
   * titlePic is a bare string and not an object with an image key, so these pictures are listed
   * separately.
   */
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    images: Object.values(lesson.frameMap).map(({ titlePic }) => titlePic),
  });

  protected override canPlay() {
    const { completeStoryMap, choiceArr, choiceAnswer } = this.data;
    return completeStoryMap.length > 0 && choiceAnswer in choiceArr;
  }

  protected async play(step: Step) {
    const { firstVideo, firstIntro, afterChoice } = this.data;
    await step.run(async (intro) => {
      this.createSprite(0, 0, table.tbg);
      // Drawn on the intro step and not on the activity, so the black goes with the films while
      // the background under it stays.
      intro.sprite(0, 0, table.black);
      await film(intro, { video: firstVideo.video, y: 75, height: 480 });
      await film(intro, firstIntro.video);
    });
    await step.screen((map) => this.showMapPart(map));
    await film(step, table.secondVideo.video);
    await step.screen((story) => this.readWholePassage(story));
    await step.screen((map) => this.fillMap(map));
    await step.screen((passage) => this.createNewQuestion(passage));
    await film(step, afterChoice.video);
    this.createSprite(0, 0, table.tbg);
    this.createSprite(400, 260, table.praise, MIDDLE);
    await leave(step, { say: table.clickLetsGo, flash: 'heard' });
  }

  /**
   * Makes new sprites at each call, so the pictures put into boxes during the first part are gone
   * when the child has to fill the map.
   */
  private drawMap(): Box[] {
    this.createSprite(0, 0, table.tbg);
    this.createSprite(400, 300, table.mapFrame, MIDDLE);
    this.createSprite(400, 0, table.storyMap, TOP);
    return Object.entries(this.data.frameMap).map(([id, box]) => ({
      ...box,
      id,
      sprite: this.place(box, box.small),
    }));
  }

  /** The child opens the boxes and hears what they are for. */
  private async showMapPart(step: Step) {
    const boxes = this.drawMap();
    const remind = { times: 2 };
    await openAll(step, {
      items: boxes,
      ask: (_, shown) =>
        shown
          ? { say: table.clickAnotherBoxToSeeWhatsItAbout, told: 'meanwhile', remind }
          : { say: table.clickAnyBoxToSeeWhatItsAbout, told: 'onRequest', remind },
      show: (box, pop) => this.showInfoPop(pop, box),
      // Counts against the choices of the later task, not the boxes: a map with more boxes than
      // choices need not be opened completely.
      until: (shown) => shown >= this.data.completeStoryMap.length,
    });

    const moveOn: Prompt = {
      say: table.clickHereToMovaOn,
      told: 'onRequest',
      lit: ['next'],
      remind: { times: 3, lit: true },
    };
    let asked: Prompt = {
      ...moveOn,
      say: table.youCanClickAnyBoxToSeeAgainOrMoveOn,
      told: 'meanwhile',
      remind: { ...moveOn.remind, say: table.clickHereToMovaOn },
      after: () => (this.toolbar.sounds = [table.clickHereToMovaOn.sound]),
    };
    // Either the next button ends the review, with an empty result, or a box is opened and the
    // loop asks again. From the second round on, only the short prompt is used.
    for (;;) {
      const { box } = await step.first<{ box?: Box }>(
        (offering) => offer(offering, asked, ['next']).then(() => ({})),
        (reviewing) => reviewing.pressed(boxes).then((box) => ({ box })),
      );
      if (!box) return;
      await step.run((pop) => this.showInfoPop(pop, box));
      asked = moveOn;
    }
  }

  /** What a box is about, and what belongs into it. */
  private async showInfoPop(step: Step, { sprite, big, sound, innerInfo, shiftY = 0, shiftY2 = 0 }: Box) {
    pauseOnly(step);
    this.cover(step);
    step.sprite(400, 276, big, MIDDLE);
    await step.say(sound);
    step.sprite(400, 300 + shiftY2, innerInfo.big, MIDDLE);
    await step.say(innerInfo.sounds);
    // Only the first visit fills the box; reviewing it must not stack a second picture on the
    // first.
    if (!sprite.children.length) this.fillBox(sprite, innerInfo.small, shiftY);
  }

  private fillBox(box: Sprite, { image }: Picture, y: number) {
    // As a child of the box, the picture is placed relative to the box's anchor, which is its
    // middle.
    this.add.sprite(0, y, image, undefined, box).anchor.set(0.5);
  }

  private async readWholePassage(step: Step) {
    const texts = this.drawPassage();
    pauseOnly(step);
    await step.say(table.nowLetsReadStory);
    for (const { words, time, sound } of texts) {
      // units and times run in parallel, one time for each piece of words. A time of 0 is turned
      // into undefined, so that it counts as missing and not as no duration.
      await readAlong(step, {
        units: words.map((word) => [word]),
        times: time.map((ms) => ms || undefined),
        missing: 400,
        sound,
        colours: ['#000000', '#0000ff'],
      });
    }
    await step.say(table.okDidYouGotThat);
    const button = this.createSprite(400, 380, table.storyMapBtn1, MIDDLE);
    const flasher = new TextureFlasher(
      this,
      button,
      [table.storyMapBtn1.image, table.storyMapBtn2.image],
      BLINK,
    );
    const say = table.clickHereWhenYouReadyToCompleteStoryMap;
    await ask(step, { say, lit: [flasher], remind: { times: 3, lit: true } }, (asking) =>
      asking.pressed([button]),
    );
  }

  private drawPassage() {
    const { pic, title, article } = this.data.passage;
    this.createSprite(0, 0, table.tbg);
    this.createSprite(400, 300, table.textBg, MIDDLE);
    this.createSprite(800 * pic.x, 600 * pic.y, pic);
    // The title takes index 0 and the first paragraph of the article index 1; paragraphIndex in
    // answerWrong relies on this.
    return [title, ...article].map((passage, i) => {
      const style = { font: Constant.DEFAULT_FONT, fontSize: i ? '20px' : '22px', fill: '#000000' };
      const place = { x: 800 * passage.x, y: 600 * passage.y };
      const words: Text[] = this.util.makeSplitSetence(passage.text, place, 24, style);
      return { ...passage, words };
    });
  }

  /** The child chooses the picture for each box. */
  private async fillMap(step: Step) {
    const { completeStoryMap, completeMapVoice } = this.data;
    const boxes = this.drawMap();
    const used = new Set<string>();
    const say = table.clickEmptyBoxToCompleteTheStoryMap;
    let told: Prompt['told'] = 'first';
    for (;;) {
      // A box without a matching choice could never be solved, so it is not offered and does not
      // keep the loop going.
      const open = boxes.filter(
        ({ id }) => !used.has(id) && completeStoryMap.some((choice) => choice.id === id),
      );
      if (!open.length) break;
      const box: Box = await ask(step, { say, told, remind: {} }, (asking) => asking.pressed(open));
      const isFilled: boolean = await step.run((pop) => this.showOptionsPop(pop, box, used));
      told = isFilled ? 'meanwhile' : 'onRequest';
      // A closed box is not marked as used, so it is offered again, with its misses starting at
      // nothing.
      if (!isFilled) continue;
      used.add(box.id);
      this.fillBox(box.sprite, box.innerInfo.small, 10);
    }
    pauseOnly(step);
    await step.say(completeMapVoice);
  }

  /** True when the right picture was found, false when the child has closed it. */
  private showOptionsPop(step: Step, box: Box, used: ReadonlySet<string>): Promise<boolean> {
    this.cover(step);
    step.sprite(400, 300, table.optionBg, MIDDLE);
    step.sprite(400, 0, box.titlePic, TOP);
    const choices = this.data.completeStoryMap.map((choice) => {
      // Used pictures still appear, in gray, but are left out of the options below. In the sample,
      // once problem is solved its card shows pic3 and three others can be picked.
      const sprite = step.sprite(
        800 * choice.x,
        600 * choice.y,
        used.has(choice.id) ? choice.pic3 : choice.pic1,
        MIDDLE,
      );
      sprite.scale.set(this.data.mapScale[choice.id] ?? 1);
      return { ...choice, sprite };
    });
    const close = step.sprite(670, 27, table.closeBtn);
    const confirm = step.sprite(400, 522, table.submit0, MIDDLE);
    step.sprite(400, 40, box.title, MIDDLE);

    // Cannot be missing, since fillMap offers only boxes that have a choice with their id.
    const right = choices.find(({ id }) => id === box.id)!;
    const choose = async (choosing: Step) => {
      await chooseRight(choosing, {
        options: choices.filter(({ id }) => !used.has(id)),
        right,
        look: showState('pic1', 'pic2'),
        heard: ({ sound }, pick) => pick.say(sound),
        confirm,
        looks: [table.submit0, table.submit1, table.submit2],
        // Misses 0 and 1 give the question of the box; from 2 on the child is told what to click.
        // The two entries of wrong match this: the first miss brings just the sound, the second
        // also the explanation.
        ask: (misses) => ({
          say: misses < 2 ? box.question : table.clickHere,
          told: misses ? 'meanwhile' : 'first',
          remind: {},
        }),
        mark: () => {
          // Once mark runs, the popup can no longer be left by closing it, only by confirming the
          // right picture.
          close.inputEnabled = false;
          close.miravoFilters = [this.FiltersObject.grayFilter];
        },
        wrong: [
          (_, judged) => judged.say(table.wrongSound),
          (_, judged) => judged.say([table.wrongSound, ...(box.wrong?.sounds ?? [])]),
        ],
        shown: new TextureFlasher(this, right.sprite, [right.pic1.image, right.pic2.image], BLINK),
      });
      await choosing.say([table.rightSound, table.right, right.right].flat());
      return true;
    };
    return step.first(choose, (closing) => closing.pressed([close]).then(() => false));
  }

  /** A question about the story, which stands above it. */
  private async createNewQuestion(step: Step) {
    const { choicesQuestion, choiceArr, choiceAnswer, choiceRight, answerWrong } = this.data;
    const { questionPic1, questionPic2, question } = choicesQuestion;
    const texts = this.drawPassage();
    pauseOnly(step);
    await step.say(table.orYouMightSeeThreeChoicesLikeThis);
    const picture = this.createSprite(400, 60, questionPic2, MIDDLE);
    const lit = [otherLook(picture, questionPic1)];
    await step.say(question, { lit });
    const choices: (Choice & { sprite: Sprite })[] = [];
    for (const choice of choiceArr) {
      const sprite = this.place(choice, choice.pic2);
      // Added one at a time, each before its sentence is awaited, so the answers appear as they
      // are read.
      choices.push({ ...choice, sprite });
      await step.say(choice.sound, { lit: [otherLook(sprite, choice.pic1)] });
    }

    const right = choices[choiceAnswer];
    const confirm = this.createSprite(400, 514, table.submit0, MIDDLE);
    await step.run(async (choosing) => {
      choosing.whenPressed([picture], (_, press) => press.say(question, { lit }));
      await chooseRight(choosing, {
        options: choices,
        right,
        look: showState('pic2', 'pic1'),
        heard: ({ sound }, pick) => pick.say(sound),
        confirm,
        looks: [table.submit0, table.submit1, table.submit2],
        ask: (misses) =>
          misses
            ? { say: table.hereIsTheRightAnswerClickHere, remind: {} }
            : { say: table.chooseTheBestAnswer, told: 'meanwhile', remind: {} },
        mark: () => (picture.inputEnabled = false),
        wrong: [
          async (_, judged) => {
            await judged.say([table.wrongSound, table.noThatsNotRight]);
            if (!answerWrong) return;
            const { paragraphIndex, textRange, sounds } = answerWrong;
            // With the sample, index 4 is the last paragraph and slice(0, 6) takes entries 0 to 5,
            // as the end is exclusive. An index without a paragraph gives no words to light, but
            // the sounds are still said.
            const words = texts[paragraphIndex]?.words.slice(...textRange) ?? [];
            await judged.say(sounds, { lit: [2000, otherLook(words, { fill: '#f80' })] });
          },
        ],
        shown: new TextureFlasher(this, right.sprite, [right.pic1.image, right.pic2.image], BLINK),
      });
    });
    // Made on the activity, not on the step above, so it has to be hidden by hand.
    confirm.visible = false;
    await step.say([table.rightSound, choiceRight].flat());
  }

  private place({ x, y }: Place, look: Picture): Sprite {
    return this.createSprite(800 * x, 600 * y, look, MIDDLE);
  }

  /** Nothing below it can be pressed. */
  private cover(step: Step): DisplayObject {
    const cover = step.sprite(0, 0, table.black, { alpha: 0.75 });
    cover.inputEnabled = true;
    return cover;
  }
}

const showState =
  (plain: 'pic1' | 'pic2', chosen: 'pic1' | 'pic2') =>
  (choice: Choice & { sprite: Sprite }, state: 'plain' | 'chosen' | 'out') => {
    const look = { plain, chosen, out: 'pic3' } as const;
    choice.sprite.loadTexture(choice[look[state]].image);
  };
