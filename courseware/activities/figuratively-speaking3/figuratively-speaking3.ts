/*
 * Two films and a spoken explanation on a scroll teach what similes and metaphors are; then the
 * child drags words into the blank of a sentence, first for a simile and then for a metaphor. The
 * parts run strictly in order, each in a step that holds what it draws. One routine serves both
 * questions, and its index picks the heading, the speech and the right word. The check before play
 * makes sure that two words and a blank exist, and the questions rely on that.
 */
import type { Text } from '#stage';
import {
  Activity,
  dropped,
  film,
  fit,
  leave,
  type Media,
  otherLook,
  paint,
  pauseOnly,
  question,
  type Step,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import type { SoundEntry } from '#framework/core/Courseware';
import table from './static-resource';

interface Lesson {
  similes: string;
  metaphors: string;
  like: string;
  as: string;
  is: string;
  /** Over the simile question and the metaphor question. */
  wordText: string[];
  /** The first one makes a metaphor, the second one a simile. */
  wordList: string[];
  wordSoundList: SoundEntry[];
  /** With a blank of eight underscores. */
  theCar: string;
}

const BLACK = '#000000';
const BLUE = '#3A8EDD';
const GREY = '#7A7678';
const BLANK = '________';
const SENTENCE = { x: 100, y: 380 };

/** What similes and metaphors are; then the child makes one of each. */
export default class FigurativelySpeaking3 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [lesson.wordSoundList.filter((sound) => typeof sound === 'string')],
  });

  protected override canPlay() {
    const { wordList, theCar } = this.data;
    // The questions use the first two words as their answers, and without a blank there would be
    // no target to drop them on.
    return wordList.length > 1 && theCar.includes(BLANK);
  }

  protected async play(step: Step) {
    this.createSprite(0, 0, table.background);
    await film(step, table.splashScreen.video);
    await film(step, table.video5.video);
    await step.run((scroll) => this.explain(scroll));
    await step.wait(1000);
    await step.run((turn) => this.ask(turn, 0));
    const last = step.inner();
    await this.ask(last, 1); // stays while the child leaves
    // As high as the top scroll, so it covers the heading and the words but leaves the finished
    // sentence below in view.
    step.sprite(0, 0, table.praise);
    await leave(step, { say: table.letsGo, flash: 'always', remind: { times: 1 } });
  }

  private async explain(step: Step) {
    const { similes, metaphors, like, as, is } = this.data;
    const { aboutSimiles, and, smilesAndMetaphors, smilesUseLike, orAs } = table;
    pauseOnly(step);
    step.sprite(0, 0, table.scroll);
    await step.run(async (simile) => {
      this.print(simile, similes, 400, 180, 130);
      await simile.say([aboutSimiles, and]);
      const other = this.print(simile, metaphors, 400, 350, 130);
      await simile.say(table.metaphors);
      await simile.say(smilesAndMetaphors);
      // Clears the middle of the scroll, where "like" and "as" are about to appear.
      other.destroy();
      // Not awaited, so the word shows up two seconds into the sentence that is spoken meanwhile.
      void simile.wait(2000).then(() => this.print(simile, like, 260, 330, 100));
      await simile.say(smilesUseLike);
      this.print(simile, as, 540, 330, 100);
      await simile.say(orAs);
    });
    // Takes the place of the simile heading, so the inner step above has to be over first.
    this.print(step, metaphors, 400, 180, 130);
    void step.wait(3000).then(() => this.print(step, is, 400, 350, 90));
    await step.say([and, table.metaphors, table.sayThatOne, table.someThings, table.helpYou]);
  }

  /** The simile (0) or the metaphor (1). */
  private async ask(step: Step, index: number) {
    const { wordText, wordList, wordSoundList, theCar } = this.data;
    pauseOnly(step);
    step.sprite(0, 0, table.topScroll);
    step.sprite(0, 280, table.banner);
    this.print(step, wordText[index] ?? '', 225, 155, 50, 350);
    const words = wordList.map((text, i) => {
      // Rows are 44 apart: the fifth word starts at 32 + 44 * 4 = 208, still on the scroll, which
      // is 272 high.
      const sprite = this.print(step, text, 450, 32 + 44 * i, 26, 330);
      // Overrides the centring done by print, so that the words line up at their left edge.
      sprite.anchor.set(0);
      // The list holds the metaphor first, so the index is turned round: question 0 wants word 1,
      // question 1 wants word 0.
      return { sprite, text, sound: wordSoundList[i], isRight: i === 1 - index };
    });
    const right = words.filter(({ isRight }) => isRight);
    const lit = [otherLook(spritesOf(words), { fill: BLUE })];

    await step.say(index ? table.nowMetaphor : table.makeSmile);
    const style = { font: Constant.DEFAULT_FONT, fontWeight: 'bold', fontSize: 40, fill: BLACK };
    // The sentence with the blank gets a step of its own, because it must go before the completed
    // one is written in the same place.
    const open = step.inner();
    const blanks = write(open, theCar, SENTENCE, style).words.filter(({ text }) => text.includes(BLANK));
    await step.say(table.byDrag);
    await step.say(table.toTheSentence, { lit });
    await step.run((shown) => {
      shown.light(otherLook(blanks, { fill: BLUE }));
      return shown.wait(1000);
    });

    const { incorrectSFX2, remember, similesThing, orAs, metaphorsIs, thisOne } = table;
    const explained = [incorrectSFX2, remember, ...(index ? [metaphorsIs] : [similesThing, orAs])];
    const { answer } = await question(step, {
      ask: () => ({ say: index ? table.trueMetaphor : table.trueSmile, told: 'onRequest' }),
      // After two misses just the right word can be dragged, so two reactions to wrong drops are
      // enough.
      answer: (asking, misses) =>
        dropped(asking, {
          items: misses > 1 ? right : words,
          targets: blanks,
          hits: 'bounds',
          hold: 'grasped',
          home: 200,
          // The blue look belongs to the drag, while the sound is started on the asking step and
          // is not awaited.
          taken: ({ sprite, sound }, drag) => {
            drag.light(otherLook(sprite, { fill: BLUE }));
            void asking.say(sound);
          },
        }),
      isRight: ({ item }) => item.isRight,
      wrong: [
        async ({ item, back }, judged) => {
          // A lasting change, unlike the blue of a drag: the word stays grey for the next try.
          item.sprite.fill = GREY;
          await Promise.all([judged.say(explained), back(judged)]);
        },
        async ({ back }, judged) => {
          paint(spritesOf(words), GREY);
          // Has to follow the grey, which was painted over the right word too.
          paint(spritesOf(right), BLUE);
          await Promise.all([judged.say([...explained, thisOne]), back(judged)]);
        },
      ],
    });

    answer.item.sprite.visible = false;
    open.end();
    // Fills each blank with the chosen words: "My sister ________." becomes "My sister is a busy
    // bee."
    write(step, theCar.replaceAll(BLANK, answer.item.text), SENTENCE, style);
    // Renamed because "right" already stands for the right words here.
    const { correctSFX, yesIsSmile, right: yes, thatsAMetaphor } = table;
    await step.say(index ? [correctSFX, yes, thatsAMetaphor] : [correctSFX, yesIsSmile]);
  }

  /** Its place is that of its middle. */
  private print(step: Step, text: string, x: number, y: number, fontSize: number, width = 700): Text {
    const style = { font: Constant.DEFAULT_FONT, fontWeight: 'bold', fontSize, fill: BLACK };
    const written = fit(step.own(this.add.text(x, y, text, style)), width);
    written.anchor.set(0.5);
    return written;
  }
}

const spritesOf = (words: readonly { sprite: Text }[]) => words.map(({ sprite }) => sprite);
