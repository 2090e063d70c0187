/*
 * Runs a book with questions on top of MagicTrick, whose pages hold their text in another shape.
 * The constructor therefore sends each page through inBlocks before the parent gets the lesson,
 * and the methods here can rely on list being an array of blocks. When the book has a page for it,
 * play first lets the child try a bold word there, and then hands over to the parent's play. The
 * overridden fields and small methods adjust looks, waiting and the placing of titles.
 */
import type { Point, Sprite } from '#stage';
import { ask, type Media, otherLook, pauseOnly, type Step, write } from '#flow';
import MagicTrick, { ORANGE, type StoryLesson } from '../magic-trick/magic-trick';
import { type FoundKeyword, keywordOf, openCard } from '../magic-trick/story-pages';
import table from './static-resource';

type StoryPages = StoryLesson['pages'];
type StoryPage = StoryPages['storyPages'][number];

/**
 * Differs from StoryLesson in its pages: list is one object that carries font, colour and
 * underline itself, where the parent has a list of blocks with style and underline beside it.
 */
interface Lesson {
  firstPage: StoryLesson['firstPage'];
  pages: Omit<StoryPages, 'storyPages'> & {
    storyPages: (Omit<StoryPage, 'list' | 'style' | 'underline'> & {
      /** One text, or several ones that each have a place. */
      list: {
        letter: string | string[];
        position: Point | Point[];
        fontSize?: string;
        color?: string;
        lineHeight?: number;
        underline?: number[];
        sounds: string[];
        time: number;
      };
    })[];
  };
}

/** Marks the page on which the child learns what bold words are for. */
const ENTRANCE = '*entrance*';

/** A book with questions between its pages. It may begin with a page on which the child tries a bold word. */
export default class DuringReadingQuestions extends MagicTrick {
  static override media = (lesson: StoryLesson | Lesson): Media => ({
    tables: [lesson, table],
    images: [table.questionButton],
    sounds: lesson.firstPage.introSound ? [lesson.firstPage.introSound] : [],
  });

  protected override readonly table = table;
  protected override readonly patience = 40;
  protected override readonly cardSize = 20;
  protected override readonly questionStyle = { fontSize: 18 };
  protected override readonly titleScale = 1;
  protected override readonly questionLit = ORANGE;
  protected override readonly counterStyle = { fontSize: '14px' };

  constructor({ firstPage, pages }: Lesson) {
    // Spread and map build new objects, so the lesson that was passed in stays as it was.
    super({ firstPage, pages: { ...pages, storyPages: pages.storyPages.map(inBlocks) } });
  }

  protected override async play(step: Step) {
    const { storyPages, storyBreakPoint } = this.data.pages;
    // The last page with the marker counts, and -1 means that there is none. In the sample the
    // marker is on the second page, which gives 1.
    const entrance = storyPages.findLastIndex(({ list }) =>
      list.some(({ letter }) => letter.includes(ENTRANCE)),
    );
    // A first break point of -1 turns the practice off even if the marker is found.
    if (entrance >= 0 && storyBreakPoint[0] !== -1)
      await step.screen((page) => this.showEntrance(page, entrance));
    await super.play(step);
  }

  /** The place of a title is that of its corner. */
  protected override placeTitle(title: Sprite) {
    // Half the size is added to get from the corner to the middle: a title at x 100 that is 400
    // wide goes to 300. The size is read before the new scale is set.
    title.position.set(title.x + title.width / 2, title.y + title.height / 2);
    title.scale.set(1.25);
  }

  protected override isDerived({ entry: { keyWord, data } }: FoundKeyword) {
    // A card with no letterObj text, or with the keyword itself there, does not count as derived.
    // "mice" with "mouse" does.
    return Boolean(data.letterObj?.text) && data.letterObj.text !== keyWord;
  }

  /**
   * Shows the page with its text, asks for a press on "entrance" and opens the card of that word.
   * It uses the same page data as the story does later.
   */
  private async showEntrance(step: Step, index: number) {
    const { list, boldWord, style } = this.data.pages.storyPages[index];
    const { itsTimeThatread, anytimeyousee, whenyoucloseword, clickhere, nowReadyToHereTheBook } =
      table.entrance;
    pauseOnly(step);
    step.sprite(0, 0, table.nineBg);
    this.countPages(step, index);
    const words = list.flatMap(({ letter, position }) => write(step, letter, position, style ?? {}).words);
    // Compares with the bare word, without the asterisks that ENTRANCE has in the lesson text.
    const doors = words.filter(({ text }) => text.trim() === 'entrance');
    await step.say([itsTimeThatread, anytimeyousee, whenyoucloseword]);
    const asked = { say: clickhere, lit: [otherLook(doors, { fill: ORANGE })] };
    const remind = { after: this.patience, lit: true };
    const word = await ask(step, { ...asked, remind }, (asking) => asking.pressed(doors));
    const found = keywordOf(boldWord, word, words);
    const say = table.pageSounds.clickAskCloseTheBox;
    // If boldWord has no entry for the pressed word, no card opens and the page goes on to its
    // last sentence.
    if (found)
      await step.run((card) => openCard(card, found.entry, { shade: 0.5, say, told: 'first', remind }));
    await step.say(nowReadyToHereTheBook);
  }
}

/**
 * Turns the single list object of a lesson page into the blocks, style and underline that
 * StoryPage asks for.
 */
function inBlocks({ list, ...page }: Lesson['pages']['storyPages'][number]): StoryPage {
  const { letter, position, fontSize = '22px', color = 'black', lineHeight, underline, sounds, time } = list;
  // Wrapping and flattening makes one place and an array of places alike.
  const places = [position].flat();
  // Texts beyond the last place share it: with three texts and two places, the second and third
  // both get places[1]. Just the first block carries the sounds, so they are not repeated for
  // every block.
  const blocks = [letter].flat().map((text, i) => ({
    letter: text,
    position: places[i] ?? places[places.length - 1],
    sounds: i ? [] : sounds,
    time,
  }));
  const style = { font: `${fontSize} Century Gothic`, fill: color, lineHeight };
  // An underline is kept for a single text; when letter is an array it is dropped.
  return { ...page, list: blocks, style, underline: Array.isArray(letter) ? undefined : underline };
}
