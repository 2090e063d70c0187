/*
 * Runs a word-building lesson from its opening to a closing show. After a film or a title picture,
 * one WordScreen carries the help demo or the belt message and then all the pages. For each page
 * wordPage gives back a move number or undefined, and the numbers gather in one array in page
 * order. A second screen plays those moves between two bows. The level ties the parts together: it
 * picks the belt's message and colour, and how many moves a page offers.
 */
import { Activity, film, leave, type Media, pauseOnly, type Sounds, type Step } from '#flow';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';
import { type Page, wordPage } from './word-page';
import { COLOURS, type Parts, WordScreen } from './word-screen';

interface Lesson {
  isNeedVedio: boolean;
  /** Shows with this word how words are made; else the belt is told. */
  isNeedHelp: boolean;
  helpQuestion?: Parts;
  /** The belt, from white (0) to black (5). */
  level: number;
  pages: Page[];
  questionFont?: number;
  lineHeight?: number;
}

const MAGENTA = { x: 1, y: 0, z: 1 };
/**
 * The position here is the level, in the same order as the BELTS list in word-screen, so both must
 * change together. Colour channels run from 0 to 1, which makes the green of orange 165 / 255,
 * about 0.65.
 */
const BELTS = [
  { told: table.nowYoureAWhiteBelt, colour: { x: 1, y: 1, z: 1 } },
  { told: table.nowYoureAYellowBelt, colour: { x: 1, y: 1, z: 0 } },
  { told: table.nowYoureAOrangeBelt, colour: { x: 1, y: 165 / 255, z: 0 } },
  { told: table.nowYoureAGreenBelt, colour: { x: 0, y: 1, z: 0 } },
  { told: table.nowYoureABlueBelt, colour: { x: 0, y: 0, z: 1 } },
  { told: table.nowYoureABlackBelt, colour: { x: 0, y: 0, z: 0 } },
];
const MOST_PAGES = 7;

/** Words are made of a beginning, a base and an ending. For each one a fighter shows a move at the end. */
export default class AffixAction extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: lesson.pages.flatMap(({ wordSound }) => (typeof wordSound === 'string' ? wordSound : [])),
  });

  /** The nearest one that there is. */
  get #level() {
    // A level that is not a number becomes 0 through the "|| 0"; others are rounded and held
    // within 0 to 5. So 2.6 gives 3, and 9 gives 5.
    return Math.min(BELTS.length - 1, Math.max(0, Math.round(this.data.level) || 0));
  }

  protected override canPlay() {
    const { pages } = this.data;
    // A page needs at least one part that is not empty, and each such part must be among the
    // options of its own row. Otherwise no choice of the child could make the word. Empty parts
    // pass, so ['un', 'happy', ''] needs no endings.
    const isWhole = ({ answer, chooseItem }: Page) =>
      answer.some(Boolean) && answer.every((part, i) => !part || chooseItem[i]?.includes(part));
    return pages.length > 0 && pages.length <= MOST_PAGES && pages.every(isWhole);
  }

  protected async play(step: Step) {
    const { isNeedVedio, isNeedHelp, helpQuestion, pages, questionFont, lineHeight } = this.data;
    pauseOnly(step);
    if (isNeedVedio) {
      await film(step, table.firstVideo.video);
    } else {
      this.createSprite(0, 0, table.firstBg);
      await step.say(table.affixAction);
    }
    // Kept outside the screen's callback because the next screen reads it after this one is done.
    const moves: number[] = [];
    this.initQuestionList(pages.length);
    await step.screen(async (building) => {
      const screen = new WordScreen(building, pages.length, this.#level, questionFont, lineHeight);
      pauseOnly(building);
      if (isNeedHelp && helpQuestion?.chooseItem[2]?.length)
        await this.helpDemo(building, screen, helpQuestion);
      else await this.tellBelt(building, screen);
      for (const [index, page] of pages.entries()) {
        // White offers 4 moves and black 4 + 2 * 5 = 14, which is the number of animals in
        // static-resource. More levels or a steeper rise would need more animals.
        const move = await building.run((turn) => wordPage(turn, screen, page, index, 4 + 2 * this.#level));
        // Move 0 is a real choice, so the test is for undefined and not for a falsy value.
        if (move !== undefined) moves.push(move);
      }
    });
    await step.screen((closing) => this.showMoves(closing, moves));
  }

  private async tellBelt(step: Step, screen: WordScreen) {
    await step.wait(1000);
    // The first page's options fill the boxes while the belt is told. wordPage makes them again
    // when the page starts.
    screen.createWordToSprite(this.data.pages[0]);
    await step.say(BELTS[this.#level].told, { lit: [screen.beltLight] });
    await step.say(table.eachTimeToMakeSomeNewWordIWillAskYouSomeQuestionAndYouMakeTheWord);
  }

  /** A word is made with a wrong ending, which is put right. */
  private async helpDemo(step: Step, screen: WordScreen, word: Parts) {
    const [prefix, base, suffix] = screen.rows;
    // The demo takes the first ending as the mistake and the second as its cure, without reading
    // answer[2]. The lesson must list them in that order, as 'ing' and 'able' for refillable.
    const [wrong, right] = word.chooseItem[2];
    screen.dim(false);
    screen.createWordToSprite(word, false);
    screen.raise(true, ...screen.rows);
    await step.say(table.wellMakWordsUsingTheseThreeBoxes);
    screen.raise(false, ...screen.rows);
    await step.say([table.firstIWillAsk, table.letsSayTheQuestionIs, table.whatDescribeSomething]);

    const choose = async (row: typeof prefix, option: string, say: Sounds) => {
      screen.raise(true, row);
      await step.say(say);
      screen.raise(false, row);
      // The ending is chosen twice, so the earlier choice must turn black again before the new one
      // is coloured.
      if (row.choice) row.choice.fill = COLOURS.normal;
      row.choice = row.options.find(({ text }) => text === option);
      if (row.choice) row.choice.fill = COLOURS.chosen;
      screen.showAnswerWordText();
    };
    await choose(prefix, word.answer[0], table.toMakeTheWord);
    await choose(base, word.answer[1], table.andHere);
    await choose(suffix, wrong, table.andHere);
    await step.say(table.reusionuhiMixedUpHeresHowIFixIt);
    await choose(suffix, right, table.illClickADfferentEnding);
    screen.showCheck(true);
    await step.say(table.whenYoureDoneClickHereToCheckYourAnswer, { lit: [screen.checkLight] });

    screen.sparkle('yun');
    // Passing a whole word replaces the spaced parts: 're', 'fill' and 'able' now stand as one.
    screen.showAnswerWordText([word.answer[0], word.answer[1], right].join(''));
    await step.say([
      table.pong,
      table.reusable,
      table.forEveryWordYouGetRightIllAddAnotherASweetMoveAtTheEnd,
    ]);
    screen.dim(true);
    screen.clearLine();
    screen.showCheck(false);
    await step.say(table.afterEnoughPracticeWeWillBeBlackbelts);
  }

  /** The fighter bows, shows the moves that the child has chosen, and bows again. */
  private async showMoves(step: Step, moves: number[]) {
    const { colour } = BELTS[this.#level];
    const filters = [this.FiltersObject.toNewColorFilter(0.4, MAGENTA, colour)];
    const perform = async (name: string, sound: Sounds) => {
      // Each figure is owned by a step of its own, and the loop below awaits that step, so the
      // moves are shown one after another.
      await step.run(async (performing) => {
        performing.own(new SilPlayer(this, name, { isLoop: false, autoPlay: true, playSpeed: 2, filters }));
        await performing.wait(500);
        await performing.say(sound);
        await performing.wait(700);
      });
    };
    pauseOnly(step);
    this.createSprite(0, 0, table.lastPageBg);
    await step.say(table.allRightItsTimeToDoSomeSweetMoves);
    const bow = () => perform(table.peopleEtiquette.json, table.duang);
    await bow();
    // One number picks both the figure and its sound, so the two lists must keep the same order.
    // With no moves won, the two bows follow each other.
    for (const move of moves) await perform(table.peopleActions[move].json, table.peopleSounds.sounds[move]);
    await bow();
    this.add.graphics(0, 0).beginFill(0xffffff, 0.5).drawRect(0, 0, this.width, this.height);
    this.createSprite(400, 280, table.playBtnBg, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, flash: 'heard' });
  }
}
