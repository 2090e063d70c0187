/*
 * Leads from a picture that is seen bit by bit to sentences that grow by one clue at a time.
 * `play` opens with the picture or a review card, adds the example if the lesson wants it, and
 * then asks all pages on one screen with a shared row of points. Example and pages go through the
 * same helpers on a `WordSheet`: a sentence is shown, a word placed, and the arrow leads on. Only
 * the pages hand in a callback for marking, so the example earns nothing.
 */
import type { Sprite } from '#stage';
import {
  Activity,
  ask,
  leave,
  type Media,
  offer,
  pauseOnly,
  Points,
  question,
  readAlong,
  type Sounds,
  type Step,
  whileHeld,
  wordsOf,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from './static-resource';
import { BLUE, type Question, WordSheet } from './word-sheet';

interface Example extends Question {
  /** The words. */
  sounds: string[];
}

interface Lesson {
  /** Begins with a picture of which more and more is seen. */
  isMoreAct?: boolean;
  /**
   * Has an effect only if there is an example as well.
   */
  isNeedExam?: boolean;
  exmaple?: Example;
  pages: Question[];
}

/** Parts of the picture, from a tiny one to the whole. */
const START = { width: 25600, height: 19200, x: -10496, y: -14976 };
/**
 * At 3200 by 2400 a stage of 800 by 600 shows the picture from 1056 to 1856 across. `START` is
 * eight times as large and shows only 1312 to 1412, a spot within that part, so the zoom seems to
 * draw back from it.
 */
const ZOOMS = [
  { width: 3200, height: 2400, x: -1056, y: -1632 },
  { width: 800, height: 600, x: 0, y: 0 },
];
const ZOOM = 4000;
const { imgSource: images, soundSource: sounds } = table;

/** The child learns that what stands around a word tells which word fits. */
export default class UnderstandingContext extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay() {
    const { pages, isNeedExam, exmaple } = this.data;
    // A faulty example matters only if it is going to be shown.
    const all = isNeedExam && exmaple ? [...pages, exmaple] : pages;
    return pages.length > 0 && all.every(({ sentences, word }) => sentences.length > 0 && word.length > 0);
  }

  protected async play(step: Step) {
    const { isMoreAct, isNeedExam, exmaple, pages } = this.data;
    if (isMoreAct) {
      await step.screen((picture) => this.watchPicture(picture));
      await step.screen((picture) => this.explorePicture(picture));
    } else {
      await step.screen((card) => this.reviewWord(card));
    }
    if (isNeedExam && exmaple) await step.screen((page) => this.showExample(page, exmaple));
    await step.screen(async (asking) => {
      const points = new Points(this, pages.length, 'green', { height: 320 });
      for (const [i, page] of pages.entries()) {
        if (i) await asking.say(sounds.letstryotherone);
        await asking.run((turn) => this.askPage(turn, page, i, points));
      }
      asking.sprite(0, 0, images.test_bg, { width: this.width, height: this.height });
      // The new ground covers all that was drawn before, the points too, so their row is lifted
      // above it. The praise is made later and lies on top.
      points.row.bntGroup.bringToTop();
      asking.sprite(400, 180, images.praise, { anchor: 0.5 });
      await leave(asking, { say: sounds.clickitsgo, flash: 'heard', remind: {} });
    });
  }

  private createPicture(step: Step): Sprite {
    const picture = step.sprite(0, 0, images.bg_img);
    return Object.assign(picture, START);
  }

  private async watchPicture(step: Step) {
    pauseOnly(step);
    const picture = this.createPicture(step);
    // One entry for each zoom, spoken before it: the child guesses first and then sees more.
    const told = [
      [sounds.lookthispic, sounds.whatdoyouthink],
      [sounds.shkseye, sounds.shorkexmaple, sounds.forexmaple],
    ];
    for (const [i, zoom] of ZOOMS.entries()) {
      await step.say(told[i]);
      await step.wait(1000);
      await step.move(picture, zoom, ZOOM);
    }
    await step.say([sounds.sonewwhat, sounds.thisnewinformation]);
    await this.moveOn(step);
  }

  /** The new word; then the child makes the picture larger itself. */
  private async explorePicture(step: Step) {
    const { letlearntheword, context, itsinformation, inthispic, clickBtn: say } = sounds;
    pauseOnly(step);
    // Made before the card, so it lies beneath and comes into view while the card fades.
    const picture = this.createPicture(step);
    await step.run(async (learning) => {
      const card = this.createCard(learning);
      await learning.say([letlearntheword, context]);
      await learning.wait(500);
      await learning.say([context, itsinformation]);
      await learning.move(card, { alpha: 0 }, ZOOM);
    });
    const cue = step.sprite(680, 460, images.next_cue_1, { anchor: 0.5 });
    const looks = [images.next_cue_1.image, images.next_cue_2.image];
    const lit = [new TextureFlasher(this, cue, looks, { duration: 500 })];
    await step.say(inthispic);
    // Here the lines belong to the picture after each zoom, unlike in `watchPicture`.
    const told = [sounds.laypic, [sounds.inthispicmore, sounds.thiscontext]];
    for (const [i, zoom] of ZOOMS.entries()) {
      // The arrow is seen only while it is asked for, and hidden during the zoom and the talk.
      cue.visible = true;
      await ask(step, { say, lit, remind: { times: 2, lit: true } }, (asking) =>
        asking.pressed([cue], whileHeld(cue, images.next_cue_2)),
      );
      cue.visible = false;
      await step.move(picture, zoom, ZOOM);
      await step.say(told[i]);
    }
    await this.moveOn(step);
  }

  private async reviewWord(step: Step) {
    const { letsreview, context, itsinformation, readytoread } = sounds;
    pauseOnly(step);
    this.createCard(step);
    // The second `context` opens the definition: "Context. It is all that stands around a thing or
    // a word".
    await step.say([letsreview, context, context, itsinformation, readytoread]);
    await this.moveOn(step);
  }

  private createCard(step: Step): Sprite {
    const card = step.sprite(0, 0, images.context_bg, { width: this.width, height: this.height });
    const style = { fontSize: 100, fontWeight: 'bold', fill: '#000000' };
    // The text is a child of the card and so fades along with it.
    this.add.text(400, 250, 'Context', style, card).anchor.set(0.5);
    return card;
  }

  private moveOn(step: Step) {
    const remind = { times: 2, lit: true };
    return offer(step, { say: sounds.clickmoveon, told: 'meanwhile', lit: ['next'], remind }, ['next']);
  }

  /** The steps of a question with their reasons. */
  private async showExample(step: Step, example: Example) {
    const { moveway, cereact, istoobig, itfitme, thisword } = sounds;
    // The word that fits everywhere, and the one that fits the first two sentences.
    const [first, second] = example.sounds;
    const sheet = new WordSheet(step, example);
    for (const [i, { time, sounds: read }] of example.sentences.entries()) {
      // Colours the words of the sentence while a sound plays. It takes `sheet.words` afresh on
      // each call, since printing a sentence or a placed word replaces them.
      const light = (reading: Step, sound: Sounds) =>
        readAlong(reading, {
          units: wordsOf(sheet.words),
          times: time ?? [],
          sound,
          colours: ['#000000', BLUE],
        });
      pauseOnly(step);
      sheet.show(i);
      // Has to follow `show`, which would make the word black again. In the third sentence the
      // child thus chooses between two words only.
      if (i === 2) sheet.rule(2);
      await step.say(i ? sounds.letscreafully : sounds.nowwillhgointo);
      await light(step, read);
      if (i) await step.say(sounds.doyouwantcahnge);
      const word = await this.placeWord(step, sheet, i, moveway);
      await step.say(cereact);
      // One entry per sentence. After "dog" in the second the child hears "Yes, the word", "dog",
      // "fits here.", "Now we know more.", "cat", "dog", "can stand here."
      const reasons = [
        [sounds.itonce, sounds.weneedmore],
        [itfitme, second, first, thisword],
        [itfitme, sounds.ifformyfinger],
      ];
      await step.run((telling) =>
        light(telling, [sounds.this, example.sounds[word], istoobig, ...reasons[i]]),
      );
      if (i < example.sentences.length - 1) await this.cue(step, sheet, sounds.clickBtn);
    }
    await step.say([first, thisword]);
    await this.findClue(step, sheet, sounds.togetright);
    await this.moveOn(step);
  }

  private async askPage(step: Step, page: Question, index: number, points: Points) {
    const sheet = new WordSheet(step, page);
    points.row.bntGroup.bringToTop();
    for (const i of page.sentences.keys()) {
      sheet.show(i);
      // Points depend on the third sentence alone; misses in the second cost nothing.
      const isLast = i === 2;
      let misses = 0;
      await this.placeWord(step, sheet, i, sounds.moveway, (missed, right) => {
        // `missed` counts the tries before this one. A wrong word and then the right one give 0 +
        // 1 and then 1 + 0, so the miss is still known after the loop of tries.
        misses = missed + (right ? 0 : 1);
        if (isLast) points.mark(index, missed, right);
      });
      await step.say(sounds.cereact);
      if (i < page.sentences.length - 1)
        await this.cue(step, sheet, [sounds.letanimalcontext, sounds.clickthebtn]);
      else if (!misses) await this.findClue(step, sheet, sounds.vovered);
    }
  }

  /** Asks until a word fits, and gives its number. With each sentence one word less fits. */
  private async placeWord(
    step: Step,
    sheet: WordSheet,
    sentence: number,
    say: Sounds,
    mark?: (misses: number, right: boolean) => void,
  ): Promise<number> {
    const { answer } = await question<number>(step, {
      ask: () => ({ say, told: 'meanwhile', remind: { times: 2 } }),
      answer: (asking) => sheet.place(asking),
      // Words are numbered by how long they fit. The first sentence takes 0, 1 and 2, the second 0
      // and 1, the third only 0.
      isRight: (word) => word <= 2 - sentence,
      wrong: [
        async (word, judged) => {
          pauseOnly(judged);
          // The spoken remark comes in the second sentence only; in the third the sound for wrong
          // goes straight over to the clue.
          await judged.say([sounds.no, sentence === 1 ? sounds.thisiscontextclu : undefined]);
          // Also grays the word out, so the same miss can't happen twice in one sentence.
          await sheet.explain(judged, word);
        },
      ],
      mark,
    });
    return answer;
  }

  /** The child asks for the next sentence. */
  private async cue(step: Step, sheet: WordSheet, say: Sounds) {
    await ask(step, { say, lit: [sheet.cueFlash], remind: {} }, (asking) => asking.pressed([sheet.cue]));
    // Gray again until the next sentence is solved and the arrow flashes anew.
    sheet.cue.loadTexture(images.next_cue_3.image);
  }

  private async findClue(step: Step, sheet: WordSheet, say: Sounds) {
    // One press settles it, right or wrong. The sheet paints the clue either way and gives back
    // the sounds that suit the press.
    const found = await ask(step, { say, told: 'meanwhile', remind: {} }, (asking) => sheet.findClue(asking));
    await step.say(found);
  }
}
