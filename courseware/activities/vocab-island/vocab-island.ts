/*
 * Leads the child through the words of a lesson, one bottle after another, and then hands over to
 * `Message`. For each word the beach comes first and then the paper, where the child says whether
 * it knows the word. A right answer in the quiz ends the page; "no" or a wrong answer leads to the
 * teaching part and a second quiz, after which the lesson goes on whatever was chosen. The index
 * of the page decides how much is explained, since only the first bottle and the first quiz come
 * with full instructions.
 */
import type { Point, Text, TextStyle } from '#stage';
import {
  Activity,
  ask,
  chosen,
  film,
  type Media,
  pauseOnly,
  playOnce,
  type Prompt,
  prompt,
  question,
  shuffled,
  type Step,
  write,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import { type SilOptions, SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { Message } from './parts/Message';
import table from './static-resource';

export interface Word {
  word: string;
  /** Its kind: "noun". */
  type: string;
  sound: string;
  /** A word between asterisks is bold. */
  sentence: string;
  /** Where the word stands in the sentence, counted with the marks. */
  cententWord: number | number[];
  /**
   * One of these is shown: the video if there is one, else the picture, else the animation.
   * `sound` is heard only with the picture.
   */
  intro: { video?: string; pic?: { image: string }; sound?: string; json?: string };
  /**
   * Place and size of the animation; what is missing or 0 falls back to `ANIMATION`.
   */
  jsonConfig?: Partial<Record<'x' | 'y' | 'width' | 'height', number>>;
  /** What it could mean; the first one is right. */
  question: string[];
  /** Where their texts stand in the boxes. */
  position?: Partial<Point>[];
  questionFontSize?: number;
  explain: { sound: string };
}

export interface Lesson {
  pages: Word[];
  /** Where the words stand when the child writes. */
  position?: Point[];
}

interface Box {
  sprite: SpriteNew;
  isRight: boolean;
}

/** What the paper says on top. */
interface Title {
  word: Text;
  kind: Text;
}

const { imgSource: images, soundSource: sounds, videoSource: videos, sil } = table;
const FONT = Constant.DEFAULT_FONT;
const YELLOW = '#FFFF00';
const BLACK = '#000';
/**
 * Four places, so a quiz shows four meanings at most.
 */
const BOXES = [160, 250, 340, 430].map((y) => ({ x: 160, y }));
const BOX_WIDTH = 480;
const SCREEN = { x: 88, y: 85, width: 624, height: 430 };
const ANIMATION = { x: 100, y: 80, width: 624, height: 430 };
const CRAB = { x: 300, y: 380 };
const ASK_AGAIN = 15_000;

/** The sea brings new words in bottles. At the end the child writes a message of its own. */
export default class VocabIsland extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => {
    // `flatMap` drops the empty lists, so only words with an animation add a name.
    const animations = lesson.pages.flatMap(({ intro }) => intro.json ?? []);
    // An animation has a sound of its own, so its name is loaded both as sound and as cut-out.
    return { tables: [lesson, table], sounds: [animations], cutOuts: [...Object.values(sil), ...animations] };
  };

  protected override canPlay() {
    const { pages, position } = this.data;
    // A word needs a meaning to choose and a place in the sentence to click; without a place no
    // click could be right, and the question about the sentence would not end.
    const isWhole = ({ question, cententWord }: Word) =>
      question.length > 0 && [cententWord].flat().length > 0;
    // Each word needs a place on the message paper. The 4 is the number of default places in
    // `Message` and has to change with them.
    return pages.length > 0 && pages.length <= (position?.length ?? 4) && pages.every(isWhole);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    await step.run((title) => {
      pauseOnly(title);
      title.sprite(0, 0, images.bg);
      return title.say(sounds.volrapIsland);
    });
    for (const [index, word] of pages.entries()) {
      // Skipped before the first word, as there is no paper to put away yet.
      if (index) await step.screen((between) => this.stepToNext(between));
      await step.screen((beach) => this.loopGame(beach, !index));
      await step.screen((paper) => this.isUnderstand(paper, word, index));
    }
    await step.screen((paper) => new Message(this, this.data).play(paper));
  }

  /** The tide comes from both sides and takes all with it. */
  async highTide(step: Step) {
    const options = { playSpeed: 8, isLoop: false, isBigAnimation: true };
    // The same wave twice, the right one mirrored. Both have the same speed, so waiting for the
    // right one is enough.
    const [left, right] = [-420, 1200].map((x) => step.own(new SilPlayer(this, sil.tide, { ...options, x })));
    right.scale.x = -1;
    this.playOneSound(sounds.wave.sound);
    void playOnce(step, left);
    await playOnce(step, right);
  }

  /** A bottle lands on the beach and is opened. */
  private async loopGame(step: Step, isFirst: boolean) {
    pauseOnly(step);
    const sand = this.createSprite(0, 0, images.emptySand);
    const overlay = this.createSprite(0, 0, images.transparent);
    // Runs on while the sand changes: after 1600 ms the bottle is there, as if the wave had
    // brought it.
    void this.highTide(step);
    await step.wait(1600);
    sand.loadTexture(images.bottleSand.image);
    await step.wait(1600);
    if (isFirst) await step.say(sounds.lookAmessageInTheBottle);
    const told = isFirst ? 'meanwhile' : 'onRequest';
    const say = sounds.clickOnTheBottleToOpenIt;
    await ask(step, { say, told, remind: isFirst ? {} : undefined }, (asking) => {
      const looks = [images.transparent.image, images.bottleBorder.image];
      asking.light(new TextureFlasher(this, overlay, looks, { duration: 500 }));
      // An invisible shape over the bottle takes the press, because the overlay that flashes is
      // not limited to the bottle.
      const bottle = this.util.drawPolygon(
        this.util.numArrToXYArr(table.bottleShape),
        {},
        { fillAlpha: 0, lineAlpha: 0 },
      );
      bottle.name = 'bottle';
      return asking.pressed([asking.own(bottle)]);
    });
    await film(step, videos.boardDown.video);
  }

  private async stepToNext(step: Step) {
    await film(step, videos.boardUp.video);
    const sand = this.createSprite(0, 0, images.bottleSand);
    await step.wait(1200);
    sand.loadTexture(images.emptySand.image);
    await this.highTide(step);
  }

  /** The word on its paper. Who knows it answers at once; who doesn't learns it first. */
  private async isUnderstand(step: Step, word: Word, index: number) {
    pauseOnly(step);
    this.createSprite(0, 0, images.paperBg);
    const title = {
      word: this.createLine(90, word.word, { fontSize: 50, fontWeight: 'bold', fill: YELLOW }),
      kind: this.createLine(130, `(${word.type})`, { fontSize: 25, fontWeight: '600', fill: BLACK }),
    };
    await step.say(sounds.readThisWordOutLoud);
    await step.wait(1000);
    title.word.fill = BLACK;

    // A child that says yes is tested at once. If the answer is wrong, it goes on to the teaching
    // below, like one that said no.
    if (await step.run((asking) => this.createYesandNo(asking))) {
      const isLast = index + 1 === this.data.pages.length;
      if (await step.run((asking) => this.QuestionList(asking, word, index, false))) {
        if (!isLast) await step.say(sounds.letsLearnAnotherOne);
        return;
      }
      await step.say(sounds.letsLearnMoreAboutIt);
    }
    await step.run((learning) => this.illustrateWords(learning, word, title));
    // The result is not used: this time the meaning is told in any case, and then the page is
    // over.
    await step.run((asking) => this.QuestionList(asking, word, index, true));
  }

  /** A crab holds up two signs. */
  private async createYesandNo(step: Step): Promise<boolean> {
    const place = { x: 195, y: 200 };
    const crab = this.createSil(step, sil.asks, place, 2);
    // Hidden until the question starts, so that it doesn't stand there before it plays.
    crab.visible = false;
    // Invisible spots to press, the left one for yes and the right one for no.
    const [yes, no] = [205, 440].map((x) => step.sprite(x, 220, images.transparent));
    for (const spot of [yes, no]) spot.scale.set(0.26);
    const answer = await ask(step, { say: sounds.doYouKnowWhatThisWordMean, remind: {} }, async (asking) => {
      crab.visible = true;
      await playOnce(asking, crab);
      return asking.pressed([yes, no]);
    });
    // The asking crab makes room for another cut-out at the same place, which shows it leaving.
    crab.visible = false;
    await playOnce(step, this.createSil(step, sil.leaves, place, 2));
    return answer === yes;
  }

  /** The child hears the word, finds it in a sentence and sees what it means. */
  private async illustrateWords(step: Step, { sound, sentence, cententWord, ...word }: Word, title: Title) {
    await step.say(sound);
    await step.wait(1000);
    // Yellow marks the moment when the child should say the word; black means listening.
    title.word.fill = YELLOW;
    await step.say([sounds.say, sound]);
    title.word.fill = BLACK;
    const hide = (isHidden: boolean) => (title.word.visible = title.kind.visible = !isHidden);
    // The title would give the word away while the child looks for it in the sentence.
    hide(true);

    await step.run(async (reading) => {
      const style = { fontSize: 42, fontWeight: 'bold', fill: BLACK, font: FONT };
      const { words } = write(reading, sentence, { x: 200, y: 150 }, style);
      await reading.say(sounds.readThisSentence);
      const right = [cententWord].flat();
      // The first time the words can be pressed while the instruction is spoken; `told` changes
      // after a miss.
      await question<Text>(reading, {
        ask: (misses) => ({
          say: [sounds.clickOnTheWord, sound, sounds.whenYouDoesReading],
          told: misses ? 'onRequest' : 'meanwhile',
        }),
        answer: (asking) => asking.pressed(words),
        // Compares the text objects and not their letters, so the same word elsewhere in the
        // sentence is wrong unless its place is listed too.
        isRight: (piece) => right.some((place) => words[place] === piece),
        wrong: [(_, judged) => judged.say([sounds.noClickOnTheWord, sound])],
      });
    });
    pauseOnly(step);
    await this.playVideoOrPic(step, word);
    hide(false);
  }

  private async playVideoOrPic(step: Step, { intro, jsonConfig }: Pick<Word, 'intro' | 'jsonConfig'>) {
    const { video, pic, sound, json } = intro;
    // With nothing to show, the crab doesn't dive either. A sound alone is not played.
    if (!video && !pic && !json) return;
    const crab = this.createSil(step, sil.dives, CRAB, 5);
    await playOnce(step, crab);
    await step.run(async (showing) => {
      if (video) return film(showing, { video, ...SCREEN });
      if (pic) {
        showing.sprite(400, 280, pic, { anchor: 0.5 });
        await showing.say(sound);
        return showing.wait(500);
      }
      const { x, y, width, height } = ANIMATION;
      // `||` also replaces 0: an x of 0 becomes 100.
      const place = { x: jsonConfig?.x || x, y: jsonConfig?.y || y };
      // `json` is certain to be there: the check at the top let one of the three through, and the
      // other two have returned.
      const animation = this.createSil(showing, json!, place, 5, { needSound: true });
      animation.width = jsonConfig?.width || width;
      animation.height = jsonConfig?.height || height;
      return playOnce(showing, animation);
    });
    crab.destroy();
    // The same dive played backwards brings the crab up again after the show.
    await playOnce(step, this.createSil(step, sil.dives, CRAB, 5, { isbackRun: true }));
  }

  /** Tells whether the right meaning was chosen. Then, or when the child is told anyway, the meaning is heard. */
  private async QuestionList(step: Step, word: Word, index: number, isTold: boolean): Promise<boolean> {
    // The places are mixed and not the meanings, so index 0 stays the right one. With three
    // meanings one of the four places stays empty.
    const places = shuffled(BOXES);
    const boxes = word.question
      .slice(0, BOXES.length)
      .map((text, i) => this.createBox(step, places[i], word, text, i));
    const submit = step.sprite(400, 560, images.submit1, { anchor: 0.5 });
    submit.scale.set(0.7);
    const flash = new TextureFlasher(this, submit, [images.submit1.image, images.submit2.image], {
      duration: 500,
    });
    const choose = sounds.chooseTheCorrectDefination;
    const then = sounds.thenCLickTheCheckerMarkToSubmitYourAnswer;
    // The first word's quiz also explains the submit button and flashes it; later ones just ask
    // for the meaning.
    const asked: Prompt = index
      ? { say: choose, told: 'onRequest' }
      : { say: [choose, then], lit: [{ with: then }, flash], told: 'meanwhile' };
    const { isRight } = await ask<Box>(step, asked, (asking) => {
      // Later quizzes repeat the request after 15 seconds. The wait belongs to `asking`, the step
      // of this question.
      if (index) void asking.wait(ASK_AGAIN).then(() => prompt(asking, { say: choose }));
      return chosen(asking, {
        options: boxes,
        look: ({ sprite }, state) =>
          sprite.loadTexture(images[state === 'plain' ? 'questionBg1' : 'questionBg3'].image),
        confirm: submit,
        check: { say: sounds.cLickTheCheckerMarkToSubmitYourAnswer, told: 'onRequest' },
      });
    });
    submit.loadTexture(images.submit2.image);
    // Not awaited: the button shows its pressed look for half a second while the verdict is
    // already being spoken.
    void step.wait(500).then(() => (submit.visible = false));
    await step.say(isRight ? sounds.thatsRight : sounds.notQuite);
    if (isRight) {
      const crab = this.createSil(step, sil.cheers, { x: 500, y: 320 }, 8);
      await playOnce(step, crab);
      crab.destroy();
    }
    // In the first quiz a wrong child isn't told the meaning here, because the teaching part comes
    // next.
    if (!isTold) return isRight;
    // Now all boxes show whether they were right, not just the chosen one.
    for (const box of boxes)
      box.sprite.loadTexture(images[box.isRight ? 'questionBg3' : 'questionBg2'].image);
    await step.say([sounds.theWord, word.sound, sounds.means, word.explain]);
    return isRight;
  }

  private createBox(step: Step, { x, y }: Point, word: Word, text: string, index: number): Box {
    const sprite = step.sprite(x, y, images.questionBg1);
    // The box goes by its text as a name, which is how the tests find it.
    sprite.name = text;
    const { questionFontSize: fontSize = 20, position } = word;
    const style = { fontSize, lineHeight: fontSize + 2, fontWeight: 'bold', fill: BLACK, font: FONT };
    const lines = this.add.group(sprite);
    write(step, text, { x: 0, y: 0 }, style, lines);
    // Texts with a line break start at 14; a single line is centred, so in a box 80 high it starts
    // at 26.
    const top = text.includes('\n') ? 14 : (sprite.height - 28) / 2;
    lines.position.set(position?.[index]?.x || 10, position?.[index]?.y || top);
    // Shrinks lines that are too wide and never enlarges short ones: the limit is 460, so a width
    // of 575 gives a scale of 0.8.
    lines.scale.set(Math.min(1, (BOX_WIDTH - 20) / lines.width));
    return { sprite, isRight: index === 0 };
  }

  private createLine(y: number, text: string, style: TextStyle): Text {
    const line = this.add.text(400, y, text, { ...style, font: FONT });
    line.anchor.set(0.5);
    return line;
  }

  private createSil(
    step: Step,
    name: string,
    place: Point,
    playSpeed: number,
    more: SilOptions = {},
  ): SilPlayer {
    // Owned by the step and played once by default. `more` comes last, so it can override the
    // place, the speed and the loop.
    return step.own(new SilPlayer(this, name, { ...place, playSpeed, isLoop: false, ...more }));
  }
}
