/*
 * Runs an activity in three screens: two films, a book, and a comparison in which cards are sorted
 * into two circles and their overlap. The lesson gives the pages, the dictionary and the cards;
 * fixed pictures and lines come from the table. The screens follow each other strictly, as each is
 * awaited. Sorting itself is done by `sortCards`, which calls back here for its prompts and for
 * what is said after a mistake.
 */
import { Activity, film, leave, type Media, offer, type Step } from '#flow';
import { type CardEntry, createCards, createParts, sortCards } from '../story-circles/circles';
import { articlePage, type BookPage, newWordsPage, type WordEntry } from './book-page';
import table, { reading } from './static-resource';

interface Lesson {
  /** The first page has new words, the others an article each. */
  book: BookPage[];
  /** By the bold words of the articles. */
  dictionary: Record<string, WordEntry>;
  leftIco: { image: string };
  rightIco: { image: string };
  /** `wrong` says the words inside the explanation of a mistake. */
  choiceArr: (CardEntry & { wrong: { sound: string } })[];
}

const FILM = { y: 60, width: 800, height: 480 };
const REMIND = { times: 3 };

/** Two articles are read and compared. */
export default class MyKindOfArt extends Activity<Lesson> {
  /**
   * The table contains `reading` too, so these two entries cover the book as well as the
   * comparison.
   */
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay() {
    // The book needs its page of new words and at least one article, and there must be a card to
    // sort.
    return this.data.book.length > 1 && this.data.choiceArr.length > 0;
  }

  protected async play(step: Step) {
    const { black, begin, second, clickHereToMoveOn, book } = reading;
    await step.screen(async (intro) => {
      this.createSprite(0, 0, black);
      await film(intro, { ...FILM, video: begin.video });
      await intro.say(begin.sound);
      // This film stays on the screen while the child is asked to move on.
      await film(intro, { ...FILM, video: second.video, stays: true });
      await offer(intro, { say: clickHereToMoveOn, lit: ['next'], remind: REMIND }, ['next']);
    });
    const [words, ...articles] = this.data.book;
    await step.screen(async (opened) => {
      this.createSprite(0, 0, book);
      // Each page runs in a step of its own, above the one book picture that is made for the whole
      // screen.
      await opened.run((page) => newWordsPage(page, words));
      for (const article of articles)
        await opened.run((page) => articlePage(page, article, this.data.dictionary));
    });
    await step.screen((page) => this.compare(page));
  }

  /** What is only in one article, and what in both. */
  private async compare(step: Step) {
    const { leftIco, rightIco, choiceArr } = this.data;
    this.createSprite(0, 0, table.bg1);
    const parts = createParts(step);
    this.createSprite(0, 0, table.arrowBg);
    // Each text has its picture twice, the first one at 85 and 325, the second at 412 and 660.
    for (const x of [85, 325]) this.createSprite(x, 0, leftIco);
    for (const x of [412, 660]) this.createSprite(x, 0, rightIco);
    const cards = createCards(step, choiceArr, 22);
    const lights = cards.map(({ light }) => light);

    await step.say(table.nowThinkAboutDoYouRememberSameOrDifferent);
    await step.say(table.lookAtWords, { lit: lights });
    await step.say(table.ifGoFirstClickHere, { lit: [parts.left.light] });
    await step.say(table.ifGoSecondClickHere, { lit: [parts.right.light] });
    await step.say(table.bothStoryFromHere, { lit: [parts.middle.light] });

    const remind = { ...REMIND, idle: true };
    // Lives outside `ask` because it has to last from one call to the next.
    let isFirst = true;
    await sortCards(step, {
      cards,
      parts,
      home: 200,
      ding: table.dingSound,
      praise: table.rightVoice.sounds,
      ask: (misses, card) => {
        // After one miss the prompt is the phrase of the card. With more misses the right part is
        // lit instead, and the child is told that the card goes there.
        if (misses === 1) return { say: card?.entry.wrong, told: 'onRequest', remind };
        if (card)
          return {
            say: table.sorryItGoesHere,
            told: 'meanwhile',
            lit: [parts[card.entry.target].light],
            remind,
          };
        // Only the first general prompt lights the cards; later ones are told on request and light
        // nothing.
        const told = isFirst ? 'first' : 'onRequest';
        const lit = isFirst ? lights : [];
        isFirst = false;
        return { say: table.clickWordInTheRightPart, told, lit, remind };
      },
      dim: ({ lines }, isDim) => {
        for (const line of lines) line.fill = isDim ? '#999999' : '#000000';
      },
      // The long explanation follows the first miss only. After the second, the wrong sound is
      // enough, since `ask` then shows the right part.
      wrong: async (misses, { entry }, judged) => {
        const { wrongSound, lookAtThePictureAboveEachCicle, ifBothArticlesTalksAbout, putItInTheMiddle } =
          table;
        await judged.say(wrongSound);
        if (misses > 1) return;
        // The phrase is said twice, once in each question. For "paper": Which text says: paper. If
        // both texts say: paper, then it goes into the middle.
        const explained = [
          lookAtThePictureAboveEachCicle,
          entry.wrong,
          ifBothArticlesTalksAbout,
          entry.wrong,
        ];
        await judged.say([...explained, putItInTheMiddle]);
      },
    });
    await step.say(table.final);
    this.createSprite(400, 520, table.praise, { anchor: 0.5 });
    await leave(step, { say: table.clickLetsGo, flash: 'heard' });
  }
}
