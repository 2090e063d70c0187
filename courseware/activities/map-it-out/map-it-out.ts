/*
 * Leads the child through a story map in fixed stages: two films, a tour of the five boxes, the
 * story read aloud, filling the boxes, a question with pictures, and the closing screen. Each
 * stage with a map or a text is a screen of its own and draws afresh what it needs. The names of
 * the elements join the parts: the same key finds a box in the table, its pictures in the lesson
 * and its right sentence. Filling runs as a loop over the boxes that are left, with a pop-up that
 * answers whether its box got filled.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  chosen,
  film,
  leave,
  type Media,
  offer,
  openAll,
  otherLook,
  paint,
  pauseOnly,
  type Prompt,
  question,
  readAlong,
  type Step,
  wordsOf,
  write,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';

interface Place {
  x: number;
  y: number;
}
type Picture = Place & { image: string };
type Said = { sound: string };

/**
 * The keys into the table and the lesson, and the order in which the boxes are drawn.
 */
const ELEMENTS = ['characters', 'setting', 'problem', 'plot', 'solution'] as const;
type Element = (typeof ELEMENTS)[number];

interface Paragraph {
  text: string;
  posistion: Place;
  /** One for each sentence. */
  sounds: string[];
  /** Read once more after a wrong answer. */
  lineHeight?: unknown;
}

/**
 * A sentence as it appears in the pop-up, with the lines for the box it belongs to: the question,
 * the praise, and the reminder after a second miss.
 */
interface Statement {
  alertText: string;
  alterPosition: Place;
  sound: string;
  /** What is written into the box in the end. */
  innerText: string;
  innerPosition: Place;
  chooseBoxSound: Said;
  rightSound: Said;
  remeberSound: Said;
}

interface Lesson {
  boxGroup: Record<Element, Picture>;
  alertImage: Record<Element, Picture>;
  stopMapVideo: { video: string };
  readingText: {
    readingTextImg: Picture;
    article: Paragraph[];
    /** Three; the second one is right. */
    questionAndAnswer: { answerAndQuestion: (Picture & { yellowImg: { image: string }; sound: string })[] };
  };
  /** Others than those of the elements belong into no box. */
  sotryMapBoxAnswer: Record<Element, Statement> & Record<string, Statement>;
}

interface Box {
  name: Element;
  sprite: SpriteNew;
}

const BLACK = '#000';
const BLUE = '#1462CC';
const GREY = '#BBB';
const STYLE = {
  font: Constant.DEFAULT_FONT,
  fontSize: '21px',
  fontWeight: 'bold',
  fill: BLACK,
  lineHeight: 26,
};
const BLINK = { duration: 500 };
/**
 * Counted from zero, so at least two pictures are needed for the right one to exist.
 */
const RIGHT = 1;

/** The child learns the five parts of a story map, and fills them for a story that it hears. */
export default class MapItOut extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay() {
    // Later code looks up each element without checking again, so a lesson that lacks a box, a
    // picture or a sentence for one of them is turned down here. Further sentences are allowed.
    const { boxGroup, alertImage, sotryMapBoxAnswer, readingText } = this.data;
    return (
      ELEMENTS.every((name) => boxGroup[name] && alertImage[name] && sotryMapBoxAnswer[name]?.alertText) &&
      readingText.questionAndAnswer.answerAndQuestion.length > RIGHT
    );
  }

  protected async play(step: Step) {
    const { stopMapVideo } = this.data;
    await film(step, { video: table.firstVideo.video, toolbar: false });
    await film(step, { video: table.secondVideo.video, toolbar: false });
    await step.screen((map) => this.showBoxes(map));
    await film(step, stopMapVideo.video);
    await step.screen((story) => this.readingTextScene(story));
    await step.screen((map) => this.createAnswer(map));
    await step.screen((story) => this.createSecondReadingText(story));
    await film(step, stopMapVideo.video);
    this.draw(table.stateOne.bodyBg);
    this.createSprite(400, 260, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, flash: 'heard' });
  }

  private draw({ x, y, image }: Picture): SpriteNew {
    return this.createSprite(x, y, image);
  }

  private drawMap(): Box[] {
    const { bodyBg, storyMap, framework, boxGroup } = table.stateOne;
    for (const part of [bodyBg, storyMap, framework]) this.draw(part);
    return ELEMENTS.map((name) => ({ name, sprite: this.draw(boxGroup[name]) }));
  }

  /** The child opens the boxes and hears what they are for. */
  private async showBoxes(step: Step) {
    const boxes = this.drawMap();
    await openAll(step, {
      items: boxes,
      // The first prompt speaks of any box; once one has been shown, it asks for another.
      ask: (_, shown) => ({ say: shown ? table.clickOtherBox : table.clickAnyBox, told: 'meanwhile' }),
      show: (box, card) => this.createAlertMaskImg(card, box),
    });
    for (;;) {
      // Two branches race: the offer to move on gives an empty object, and a press on a box gives
      // that box. After a review the loop makes the offer again.
      const { box } = await step.first<{ box?: Box }>(
        async (offering) => {
          pauseOnly(offering);
          await offering.say(table.otherMoveOne);
          // Started but not yet awaited, so that the button can be lit while the prompt is heard.
          const moveOn = offer(offering, { say: table.clickHereMoveOne, told: 'meanwhile' }, ['next']);
          offering.light('next');
          await moveOn;
          return {};
        },
        (reviewing) => reviewing.pressed(boxes).then((box) => ({ box })),
      );
      if (!box) return;
      await step.run((card) => this.createAlertMaskImg(card, box));
    }
  }

  private async createAlertMaskImg(step: Step, { name, sprite }: Box) {
    // What remains in the card after these three are taken out is its own picture and position.
    const { flashImage, desSound, sound, ...card } = table.alertBoxGroup[name];
    const add = ({ x, y, image }: Picture, into: Sprite) => this.add.sprite(x, y, image, undefined, into);
    pauseOnly(step);
    // The lesson's picture is put into the box at the first opening. Without the check, each
    // review would add another copy on top.
    if (!sprite.children.length) add(this.data.boxGroup[name], sprite);
    // The pressed look lasts 200 milliseconds and ends with this inner step, before the mask
    // covers the map.
    await step.run((pressed) => {
      pressed.light(otherLook<Sprite>(sprite, flashImage));
      return pressed.wait(200);
    });
    step.sprite(0, 0, table.maskImage, { alpha: 0.6 });
    // Placed as a child of the card, so its position counts from the card's corner.
    add(this.data.alertImage[name], step.sprite(card.x, card.y, card.image));
    await step.say([sound, desSound]);
  }

  private drawPage(): SpriteNew {
    this.draw(table.stateOne.bodyBg);
    const page = this.draw(table.readingTextBg);
    page.width *= 1.2;
    this.draw(this.data.readingText.readingTextImg);
    return page;
  }

  private async readingTextScene(step: Step) {
    const page = this.drawPage();
    pauseOnly(step);
    const { article } = this.data.readingText;
    // Words and sounds are both flattened in the order of the article, so the text and the voice
    // go through the paragraphs alike.
    const words = article.flatMap(({ text, posistion }) => write(step, text, posistion, STYLE).words);
    await step.say(table.nowThisStory);
    await readAlong(step, {
      units: wordsOf(words),
      times: [],
      missing: 400,
      sound: article.flatMap(({ sounds }) => sounds),
      colours: [BLACK, BLUE],
      goOn: 'both',
    });
    const { flashImage, ...tab } = table.skirtStoryMapBg;
    const button = this.draw(tab);
    step.light(new TextureFlasher(this, button, [tab.image, flashImage.image], BLINK));
    // The page itself works as well as the tab.
    await ask(step, { say: table.clickHereWhenYouStoryMap, told: 'meanwhile' }, (asking) =>
      asking.pressed([page, button]),
    );
  }

  /** The child chooses the sentence for each box. */
  private async createAnswer(step: Step) {
    // The boxes still to be filled. Only these can be pressed, and the loop ends when none is
    // left.
    const left = new Set(this.drawMap());
    // A child who has just closed the pop-up knows the prompt, so then it is told on request only.
    // After a filled box it is told again.
    let told: Prompt['told'] = 'meanwhile';
    while (left.size) {
      const box: Box = await ask(step, { say: table.clickEntryBoxToStory, told }, (asking) =>
        asking.pressed([...left]),
      );
      // Whatever is no longer waiting has been placed: with only plot and solution left, this
      // gives characters, setting and problem.
      const placed = ELEMENTS.filter((name) => ![...left].some((other) => other.name === name));
      const isFilled: boolean = await step.run((pop) => this.createAnswerAlter(pop, box, placed));
      told = isFilled ? 'meanwhile' : 'onRequest';
      // The box stays in the set and can be chosen again, with a new pop-up and no memory of
      // earlier misses.
      if (!isFilled) continue;
      left.delete(box);
      this.confirmInnerText(box.name);
    }
    pauseOnly(step);
    await step.say(table.finishGreate);
  }

  private confirmInnerText(name: Element) {
    const { innerText, innerPosition } = this.data.sotryMapBoxAnswer[name];
    const { x, y } = innerPosition;
    this.add.text(x, y, innerText, { ...STYLE, fontSize: '18px', align: 'center', lineSpacing: -2 });
  }

  /** All sentences of the lesson, for one box. False when the child has closed them. */
  private createAnswerAlter(step: Step, { name }: Box, placed: readonly string[]): Promise<boolean> {
    const { alertBoxBg, closeIcon, select, tittleImg } = table.sotryMapBoxAnswer;
    const add = ({ x, y, image }: Picture) => step.sprite(x, y, image);
    step.sprite(0, 0, table.maskImage, { alpha: 0.6 }).inputEnabled = true;
    add(alertBoxBg);
    const close = add(closeIcon);
    const confirm = add(select);
    step.sprite(tittleImg.x, tittleImg.y, tittleImg[name]);
    // Every sentence is written, also those that fit no box, and those already placed are gray.
    // The key and the statement are attached to the list of words itself, so one value can be
    // painted, compared and looked up.
    const sentences = Object.entries(this.data.sotryMapBoxAnswer).map(([key, statement]) => {
      const { words } = write(step, statement.alertText, statement.alterPosition, STYLE);
      if (placed.includes(key)) paint(words, GREY);
      return Object.assign(words, { key, statement });
    });
    type Sentence = (typeof sentences)[number];
    // Present for each element, as the lesson was checked before play. It is also still open,
    // since the box being filled isn't among the placed ones.
    const right = sentences.find(({ key }) => key === name)!;
    const { chooseBoxSound, rightSound, remeberSound } = right.statement;
    // The sentences that can be chosen. It shrinks with the misses, and a gray sentence is no
    // longer in it.
    const open = new Set(sentences.filter(({ key }) => !placed.includes(key)));
    const takeOut = (sentence: Sentence) => {
      open.delete(sentence);
      paint(sentence, GREY);
    };
    // Outlives the attempt. If the child confirms without a new choice, this sentence is judged
    // again, even though it has been grayed.
    let last: Sentence | undefined;
    let blinking: Step | undefined;
    const takeOutOne = async (sentence: Sentence, judged: Step) => {
      if (sentence !== right) takeOut(sentence);
      await judged.say(table.incorrect);
    };

    const choose = async (choosing: Step) => {
      await question<Sentence>(choosing, {
        ask: (misses) => ({ say: chooseBoxSound, told: misses === 2 ? 'onRequest' : 'meanwhile' }),
        async answer(asking) {
          last = await chosen(asking, {
            options: [...open],
            look: (sentence, state) => {
              // The blinking has to stop before the new colour is set, or it would go on
              // repainting the words.
              blinking?.end();
              paint(sentence, state === 'chosen' ? BLUE : BLACK);
            },
            heard: ({ statement }, pick) => pick.say(statement.sound),
            confirm,
            looks: [select.image, select.yellowIcon, select.blueIcon],
            // An earlier choice is enough to make the button ready.
            armed: (sentence) => Boolean(sentence ?? last),
            without: last,
          });
          return last;
        },
        isRight: (sentence) => sentence === right,
        // Once the answer is right the close button is switched off. A press during the praise
        // would otherwise win the race below and report the box as not filled.
        mark: (_, isRight) => (close.inputEnabled = !isRight),
        wrong: [
          takeOutOne,
          async (_, judged) => {
            // The second miss takes out all the others at once, so the right sentence is the only
            // one left to choose.
            for (const sentence of open) if (sentence !== right) takeOut(sentence);
            // Opened on the whole question and not on the judgement, so the words still blink when
            // the child gets to answer again.
            blinking = choosing.inner();
            for (const word of right)
              blinking.light(new TextColorFlasher(this, word, [BLACK, BLUE], { duration: 400 }));
            await judged.say([table.incorrect, remeberSound, table.clickHere]);
          },
          takeOutOne,
        ],
      });
      await choosing.say([table.correct, rightSound]);
      return true;
    };
    // Whichever comes first settles the pop-up: true from a right answer, false from the close
    // button.
    return step.first(choose, (closing) => closing.pressed([close]).then(() => false));
  }

  /** The best of three sentences. */
  private async createSecondReadingText(step: Step) {
    const { article, questionAndAnswer } = this.data.readingText;
    this.drawPage();
    // The last marked paragraph, not counting the first. It is -1 when none is marked; then no
    // passage is kept and nothing is read again after a miss.
    const again = article.findLastIndex(({ lineHeight }, i) => i > 0 && lineHeight);
    let passage: WordPiece[][] = [];
    for (const [i, { text, posistion }] of article.entries()) {
      // The first paragraph isn't written on this screen, but it keeps its index, so the position
      // found above still fits.
      if (!i) continue;
      const { sentences } = write(step, text, posistion, STYLE);
      if (i === again) passage = sentences;
    }
    pauseOnly(step);
    await step.say(table.threeAnswer);
    const options: { sprite: Sprite; sound: string; flasher: TextureFlasher }[] = [];
    // Each picture appears and is read out before the next one is drawn. They are stored in the
    // order of the lesson, on which the index of the right one relies.
    for (const { x, y, image, yellowImg, sound } of questionAndAnswer.answerAndQuestion) {
      const sprite = this.createSprite(x, y, image);
      await step.say(sound, { lit: [otherLook<Sprite>(sprite, yellowImg)] });
      const flasher = new TextureFlasher(this, sprite, [image, yellowImg.image], BLINK);
      options.push({ sprite, sound, flasher });
    }

    const { select } = table.sotryMapBoxAnswer;
    const confirm = this.createSprite(347, 485, select.blueIcon);
    const looks = [select.blueIcon.image, select.yellowIcon.image];
    const confirmFlasher = new TextureFlasher(this, confirm, looks, { duration: 300 });
    let picked: (typeof options)[number] | undefined;
    await question<typeof picked>(step, {
      ask: (misses) => ({ say: table.chooseBestAnswer, told: misses ? 'onRequest' : 'meanwhile' }),
      async answer(asking, misses) {
        // Holds the lights of the current choice. Ending it and opening a new one keeps two
        // pictures from flashing together.
        let shining = asking.inner();
        const shine = (option: typeof picked) => {
          shining.end();
          shining = asking.inner();
          if (option) shining.light(option.flasher);
          if (option && option !== options[0]) shining.light(confirmFlasher);
        };
        // After a miss the right picture flashes without being pressed. At the start nothing is
        // picked yet, so nothing flashes.
        shine(misses ? options[RIGHT] : picked);
        // After a miss only the right picture reacts.
        asking.whenPressed(misses ? [options[RIGHT]] : options, (option, press) => {
          // Kept across attempts: after a miss the old choice stands until the right picture is
          // really pressed.
          picked = option;
          shine(option);
          return press.say(option.sound);
        });
        // Can be pressed with nothing picked; the answer is then undefined and counts as wrong.
        await asking.pressed([confirm]);
        return picked;
      },
      isRight: (option) => option === options[RIGHT],
      wrong: [
        async (_, judged) => {
          judged.light(options[RIGHT].flasher);
          // Reads at most three sentences of the marked paragraph. Each sound goes with the
          // sentence at the same position, which turns red just before it is heard; a sound
          // without a sentence is still said.
          for (const [i, sound] of (article[again]?.sounds ?? []).slice(0, 3).entries()) {
            paint(passage[i] ?? [], 'red');
            await judged.say(sound);
          }
        },
      ],
    });
    await step.say([table.correct, table.thatsRight]);
  }
}
