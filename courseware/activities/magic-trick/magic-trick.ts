/*
 * Runs a guess-and-read story lesson: the cover is read out, then questions and stretches of story
 * pages take turns until the questions run out, and a praise screen ends it. `play` holds the only
 * progress there is, the count of pages read and of questions asked, and hands it to `tellStory`
 * and `askQuestion`, each on a screen of its own. A question screen puts a strip of small pages
 * above a `QuestionSheet` and leaves the tries to `storyQuestion`. Pages and strip both find the
 * card for a pressed bold word through `keywordOf` and show it with `openCard`.
 */
import type { Point, Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  leave,
  type Media,
  offer,
  otherLook,
  pauseOnly,
  phrasesIn,
  type Prompt,
  readAlong,
  type Step,
  wordsOf,
  write,
} from '#flow';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';
import {
  boldOf,
  type Cover,
  createStrip,
  drawGround,
  drawUnderlines,
  type FoundKeyword,
  type Keyword,
  keywordOf,
  openCard,
} from './story-pages';
import {
  type OptionEntry,
  type QuestionEntry,
  QuestionSheet,
  readPassages,
  storyQuestion,
} from './story-question';

/**
 * The blocks in `list` count as one text: numbers in `underline` start at 0 and run on through all
 * blocks, and a keyword is searched for in the whole page.
 */
export interface StoryPage {
  bgImage: { image: string };
  /** `time` is that of each word, in milliseconds. */
  list: { letter: string; position: Point; sounds: string[]; time: number }[];
  boldWord: Keyword[];
  /** When it is not the usual one. */
  style?: WordStyle;
  /** Numbers of words. */
  underline?: number[];
}

interface Answer extends OptionEntry {
  /** Said in place of the usual reply to a guess, and of the question's hint. */
  maybe?: { sound: string };
  /**
   * Goes before the question's `firstWrong` when this option is the first miss.
   */
  wrongSound?: { sound: string };
}

interface Question extends QuestionEntry<Answer> {
  /** Shine after the first miss. */
  keyWords: string | string[];
  firstWrong?: { sound: string };
  /** The first page that is seen above the question. */
  autoScrollLen: number;
  /** Numbers of words. */
  underlineWordIndex?: number[];
}

export interface StoryLesson {
  firstPage: Cover & {
    /**
     * Read in the order of the keys; whole-number keys come first, ascending, wherever they are
     * written.
     */
    list: Record<string, { current: { image: string }; position: Point; sound: string }>;
    /** Follows the title. */
    introSound?: string;
  };
  /**
   * Two ways of counting meet here. `storyBreakPoint` counts story pages from 0, but
   * `autoScrollLen` and the passages count places in the strip, where the cover is 0. So 1 means
   * the second page in the former and the first page in the latter.
   */
  pages: {
    storyPages: StoryPage[];
    /** Pages after which a question comes. */
    storyBreakPoint: number[];
    /** The first one is a guess: every answer is good. */
    questionArr: Question[];
    /** The story begins before the first question. */
    goToStory?: boolean;
  };
}

/** How a child that waits is told to go on. */
interface Waiting {
  told?: Prompt['told'];
  after?: Prompt['after'];
  /** Reminders; no limit. */
  times?: number;
}

export const ORANGE = '#FC6D19';
const RED = '#FF4500';
const GROUND = 0x85d0d4;
/**
 * Left one first, since `createStrip` pairs them with the arrow pictures by place.
 */
const ARROWS = [
  { x: 50, y: 75 },
  { x: 750, y: 75 },
] as const;

/** The child guesses what a story will tell, hears it page by page, and answers questions about it. */
export default class MagicTrick extends Activity<StoryLesson> {
  /**
   * Names the imported table, not `this.table`, so a subclass that replaces only the field below
   * does not change this list.
   */
  static media = (lesson: StoryLesson): Media => ({
    tables: [lesson, table],
    images: [table.questionButton],
  });

  protected readonly table: typeof table = table;
  /** Seconds before each reminder. */
  protected readonly patience: number = 15;
  protected readonly cardSize: number = 24;
  protected readonly questionStyle: WordStyle = { fontSize: 20 };
  /** How large titles are on the small cover. */
  protected readonly titleScale: number = 0.8;
  /** The words of a question while they are read, and those that give a hint. */
  protected readonly questionLit: string = RED;
  protected readonly counterStyle: WordStyle = { fontSize: '12px', fontWeight: 'normal', fill: '#fff' };

  /**
   * Later steps rely on this: the end screen takes the last page without a check, and pointing out
   * the answer needs an option that is true. The length of `questionArr` is tested too because
   * `every` holds for an empty list.
   */
  protected override canPlay() {
    const { storyPages, questionArr } = this.data.pages;
    const isWhole = ({ option }: Question) => option.some(({ isTrue }) => isTrue);
    return storyPages.length > 0 && questionArr.length > 0 && questionArr.every(isWhole);
  }

  protected async play(step: Step) {
    const { firstPage, pages } = this.data;
    const { questionArr: questions, storyPages, goToStory } = pages;
    await step.screen((cover) => this.showCover(cover));
    let read = 0;
    let asked = 0;
    // Story and questions alternate strictly. With three questions, breaks [1, 4], five pages and
    // no `goToStory`, the order is question 1, pages 1 and 2, question 2, pages 3 to 5, question
    // 3; then `asked` is 3 and the loop ends.
    for (let isStory = Boolean(goToStory); ; isStory = !isStory) {
      const isLast = asked === questions.length;
      if (isLast && (asked > 1 || !isStory)) break; // after a single question the story goes on
      if (isStory) {
        const isAnnounced = asked > 0;
        // `read` is both the count of pages done and the index of the next one, so each stretch
        // starts where the last one stopped.
        read = await step.screen((story) => this.tellStory(story, read, isLast, isAnnounced));
      } else {
        await step.screen((asking) => this.askQuestion(asking, questions[asked], asked));
        asked++;
      }
    }
    await step.screen((end) => {
      // Pages can be left over when the last question comes before the end of the story; the cover
      // is then the background instead of a last page that was not reached.
      const { bgImage } = read < storyPages.length ? firstPage : storyPages[storyPages.length - 1];
      end.sprite(0, 0, bgImage, { width: this.width, height: this.height });
      end.sprite(400, 130, this.table.praise, { anchor: 0.5 });
      const remind = { after: this.patience, times: 2 };
      return leave(end, { say: this.table.pageSounds.clickThatsGo, flash: 'always', remind });
    });
  }

  protected placeTitle(title: Sprite): void {
    title.scale.set(1.2);
  }

  /** Whether a card says first where the pressed word comes from. */
  protected isDerived({ isPart }: FoundKeyword): boolean {
    return isPart;
  }

  /** The title is read; then it can be heard again, until the child goes on. */
  private async showCover(step: Step) {
    const { bgImage, list, introSound } = this.data.firstPage;
    const { wedAroudThisBook, thislooksfuntoread } = this.table.pageSounds;
    pauseOnly(step);
    step.sprite(0, 0, bgImage, { width: this.width, height: this.height });
    const items = Object.values(list).map(({ image, current, position: { x, y }, sound }) => {
      const sprite = step.sprite(x, y, image, { anchor: 0.5 });
      this.placeTitle(sprite);
      return { sprite, sound, lit: [otherLook(sprite, current)] };
    });
    await step.say(wedAroudThisBook);
    for (const { sound, lit } of items) await step.say(sound, { lit });
    await step.say(introSound ?? thislooksfuntoread);
    let isOpen = false;
    // The flag lets the titles be made pressable once only, however often `after` is called.
    const open = () => {
      if (!isOpen) step.whenPressed(items, ({ sound, lit }, press) => press.say(sound, { lit }));
      isOpen = true;
    };
    const how = { told: 'first', after: open, times: 2 } as const;
    // Must make the same choice as the start of the loop in `play`, so that the button fits the
    // screen that follows.
    await (this.data.pages.goToStory ? this.turnPage(step, how) : this.openQuestion(step, how));
  }

  /** Waits for the question mark on the toolbar. */
  private openQuestion(step: Step, { told = 'onRequest', after, times }: Waiting = {}) {
    const remind = { times, after: this.patience, lit: true };
    const say = this.table.pageSounds.clickTheQuestionBtn;
    return offer(step, { say, told, after, lit: ['next'], remind }, ['next'], 'questionMark');
  }

  /** Waits for the arrow in the corner. */
  private turnPage(step: Step, { told = 'onRequest', after, times }: Waiting = {}) {
    const { pageSounds, pageImages } = this.table;
    // Created here and not with the page, so there is no arrow to press before the reading is
    // over.
    const next = step.sprite(700, 0, pageImages.nextPageBtn);
    const lit = [new ObjectPropertyFlasher(this, next, 'alpha', [1, 0], { duration: 350 })];
    const remind = { times, after: this.patience, lit: true };
    // `told` also picks the sentence: 'first' is used on the cover, where the book is opened and
    // no page is turned.
    const say = told === 'first' ? pageSounds.clickHereToOpenTheBook : pageSounds.toTheNextPage;
    return ask(step, { say, told, after, lit, remind }, (asking) => asking.pressed([next]));
  }

  private async askQuestion(step: Step, question: Question, index: number) {
    const { pageSounds: sounds, questionReady, option } = this.table;
    const { patience, cardSize } = this;
    pauseOnly(step);
    drawGround(step, GROUND);
    const strip = this.createPages(step);
    // Not awaited: the strip moves while the announcement is spoken.
    void strip.show(question.autoScrollLen);
    // An entry holds one or two sounds, the first for before the sheet appears and the second for
    // after. An index past the end of the table leaves both undefined.
    const [before, announced] = [questionReady[index]].flat();
    await step.say(before);
    const sheet = new QuestionSheet(step, question, this.questionStyle, { speaks: true });
    drawUnderlines(step, sheet.words, question.underlineWordIndex);
    await step.say(announced);
    await sheet.read(step, option, this.questionLit);
    // Decided by place alone, so in a lesson with one question that question is a guess and
    // `praise` is not used.
    const isGuess = index === 0;
    const choose = isGuess ? sounds.choiceYourAnswer : sounds.clickRightAnswer;
    await step.say(choose);

    const { answer, misses } = await storyQuestion(step, sheet, {
      // The sentence about the speakers is dropped from the reminder after a miss, in step with
      // `beside`, which makes them pressable before the first miss only.
      ask: (missed) => ({
        say: choose,
        told: 'onRequest',
        lit: [{ with: sounds.clickSpeak }, ...sheet.speakerLights],
        remind: { say: [choose, missed ? undefined : sounds.clickSpeak], lit: true },
      }),
      check: {
        say: sounds.clickToCheck ?? sounds.clickRightAnswer,
        told: sounds.clickToCheck ? 'meanwhile' : 'onRequest',
        remind: { say: sounds.clickHereToMoveOn, after: patience },
      },
      beside: (asking, missed) => {
        if (!missed) sheet.speak(asking);
        strip.browse(asking, { say: sounds.clickHereToCloseThepage }, (word, { text, boldWord }, press) => {
          const found = keywordOf(boldWord, word, text);
          return (
            found && openCard(press, found.entry, { say: sounds.clickAskCloseTheBox, fontSize: cardSize })
          );
        });
      },
      judged: [sounds.voice1, sounds.voice],
      isGuess,
      // The default applies when the chosen option has no `wrongSound`.
      hint: async ({ wrongSound = question.firstWrong }, after) => {
        // Takes the first place where each phrase stands in the question; a phrase that is not
        // there adds no words.
        const words = [question.keyWords].flat().flatMap((phrase) => phrasesIn(sheet.words, phrase)[0] ?? []);
        await after.say(wrongSound, { lit: [otherLook(words, { fill: this.questionLit })] });
        await after.say(sounds.clickRightAnswer);
      },
      // Runs after the second miss, while the strip is still there to enlarge its pages;
      // `storyQuestion` then flashes the right option.
      explain: async (after) => {
        await after.say(sounds.noThatsNotRight);
        await readPassages(after, strip, question.secoudWrong, ORANGE);
      },
      pointOut: { say: sounds.clickHere },
    });
    sheet.keep(answer);
    await step.say(isGuess ? this.replyTo(answer.entry) : this.praise(index, misses));
  }

  /** To a guess. */
  private replyTo({ isTrue, maybe }: Answer) {
    const { youmaightberightfoundout, youmaightBeRight } = this.table.pageSounds;
    // An untrue guess is not called wrong, as the story has yet to tell.
    return maybe ?? (isTrue ? youmaightberightfoundout : youmaightBeRight);
  }

  private praise(index: number, misses: number) {
    const { voice2, thatsRight } = this.table.pageSounds;
    // The last question gets both sounds whatever the misses. Before that, 0 or 1 misses earn the
    // spoken praise, while after 2 the child was shown the answer and hears `voice2` alone.
    if (index + 1 === this.data.pages.questionArr.length) return [voice2, thatsRight];
    return misses < 2 ? thatsRight : voice2;
  }

  /** The cover and all pages, small. */
  private createPages(step: Step) {
    const { firstPage, pages } = this.data;
    // A page's own style replaces the default here as a whole, whereas `readPage` lays it over
    // defaults of its own.
    const printed = pages.storyPages.map((page) => ({
      ...page,
      blocks: page.list,
      style: page.style ?? { font: '18px Century Gothic' },
    }));
    return createStrip(step, firstPage, printed, { arrowsAt: ARROWS, titleScale: this.titleScale });
  }

  /** Up to the next question, or to the end of the story. Gives the number of pages that were read. */
  private async tellStory(step: Step, from: number, isLast: boolean, isAnnounced: boolean): Promise<number> {
    const { storyPages, storyBreakPoint } = this.data.pages;
    for (let index = from; index < storyPages.length; index++) {
      // While a question is left, the last page is a break even if `storyBreakPoint` does not list
      // it. With `isLast` no page is one, and the story runs to its end.
      const isBreak = !isLast && (storyBreakPoint.includes(index) || index + 1 === storyPages.length);
      await step.run((page) => this.readPage(page, index, isAnnounced && index === from, isBreak));
      if (isBreak) return index + 1;
    }
    // Also reached at once when `from` is already past the last page, so that questions left over
    // follow without a story between them.
    return storyPages.length;
  }

  /** The number of the page below its picture. */
  protected countPages(step: Step, index: number) {
    const group = step.own(this.add.group());
    const { length } = this.data.pages.storyPages;
    const place = { x: 375, y: 565 };
    const number = this.util.CreatePageSizeOnBottom(group, length, place, this.counterStyle);
    const { width } = number;
    // `width` was taken before the text changed, and `setText` runs before the new width is read.
    // The number thus moves left by what it gained: from 7 to 14 wide, it moves by 7.
    number.setText(`${index + 1}`).x -= number.width - width;
  }

  private async readPage(step: Step, index: number, isFirst: boolean, isBreak: boolean) {
    const { bgImage, list, boldWord, underline, style } = this.data.pages.storyPages[index];
    const { thatspreting, thisComeFrom, clickAskCloseTheBox } = this.table.pageSounds;
    const { patience, cardSize } = this;
    pauseOnly(step);
    step.sprite(0, 0, bgImage);
    this.countPages(step, index);
    const font = { font: '16px Century Gothic', fill: 'black', ...style };
    // The words stay grouped by block because each block has its own `time`.
    const blocks = list.map(({ letter, position, time }) => ({
      words: write(step, letter, position, font).words,
      time,
    }));
    const text = blocks.flatMap(({ words }) => words);
    drawUnderlines(step, text, underline);

    if (isFirst) await step.say(thatspreting);
    // `units` and `times` run in parallel: the time of a block is repeated for each of its words,
    // so a block of 12 words at 380 gives 12 entries. Both go through `wordsOf` to keep their
    // lengths equal.
    await readAlong(step, {
      units: wordsOf(text),
      times: blocks.flatMap(({ words, time }) => wordsOf(words).map(() => time)),
      sound: list.flatMap(({ sounds }) => sounds),
      colours: [font.fill, ORANGE],
    });
    // Set up after the reading, so no card can open during it. A bold word without an entry gives
    // undefined and opens nothing.
    step.whenPressed(boldOf(text), (word: Text, press) => {
      const found = keywordOf(boldWord, word, text);
      // For the keyword 'magic word', a press on 'magic' alone is a part, and the sentence comes
      // before the card's own lines; a press on 'empty' for 'empty' is not.
      const before = found && this.isDerived(found) ? thisComeFrom : undefined;
      const remind = { after: patience, lit: true };
      const how = { shade: 0.7, fontSize: cardSize, before, say: clickAskCloseTheBox, remind };
      return found && openCard(press, found.entry, how);
    });
    await (isBreak ? this.openQuestion(step) : this.turnPage(step));
  }
}
