/*
 * Lets a child drag words from a column into the numbered blanks of an article, and take them out
 * again. The array fills holds the word in each blank and is the state that dragging, judging and
 * drawing share. Each drop changes fills, then the article is drawn anew from it, and a word that
 * lost its blank glides back to the column. Because a redraw destroys the old sprites, their
 * positions have to be read before it. A miss empties the wrong blanks alone and leaves the right
 * words in place.
 */
import type { DisplayObject, Group, Point, Sprite } from '#stage';
import { Activity, dropped, fit, homework, type Media, shuffled, type Step, type Task } from '#flow';
import type { AutoSprite } from '#framework/phaserplugins/AutoSprite';
import '#framework/richtext/PhaserRichTextNew';
import { unescapeText } from '#framework/util/escapes';
import { type Introduced, introduction, mediaOf } from '../looks';
import { scrollText } from '../scrollText';
import table from './static-resource';

interface Page {
  /** Escaped mark-up; each run of underscores is a blank. */
  text: string;
  /** The first ones fill the blanks in their order. */
  options: { text: string }[];
}

interface Lesson extends Introduced {
  pages: Page[];
}

/** A word of the column. */
interface Option {
  text: string;
  label: AutoSprite;
  ground: Sprite;
  home: Point;
}

/** What can be dragged: a word of the column, or one that fills a blank. */
interface Held {
  sprite: DisplayObject;
  option: Option;
  /**
   * Counts from 0 and is an index into fills; undefined means the word comes from the column.
   */
  blank?: number;
}

/** A blank, or the paper beside the article. */
interface Place {
  sprite: DisplayObject;
  blank?: number;
}

const PAPER = { x: 78, y: 60, width: 694 };
const ARTICLE = { x: 30, y: 33, width: 360, height: 442 };
const BAR = { x: 376, y: 0, height: 440, padding: 4 };
const STYLE = { font: 'Century Gothic', fontSize: '18px', fill: '#333333', lineSpacing: 10 };
/** A word that is dragged so far out of the article leaves its blank. */
const OUTSIDE = 340;
/**
 * x is the middle of the column, y the middle of its first row.
 */
const COLUMN = { x: 556, y: 48, height: 360, rows: 10, width: 236 };
const LABEL = { height: 30, padding: 20, radius: 3 };
/**
 * The same colour as the lit one with no opacity, so a resting label shows just the panel behind
 * it.
 */
const PLAIN = 'rgba(237, 223, 164, 0)';
const LIT = 'rgba(237, 223, 164, 0.8)';
const HOME_MS = 200;

/** Words are dragged into the blanks of an article. */
export default class Hwtpl615 extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => mediaOf(lesson, table);

  protected override canPlay() {
    const { pages } = this.data;
    // The answers are the first options, one for each blank, so a page with fewer options than
    // blanks could never be solved.
    return pages.length > 0 && pages.every((page) => countBlanks(page) <= page.options.length);
  }

  protected async play(step: Step) {
    const button = (look: string) =>
      this.createSprite(PAPER.x + COLUMN.x, PAPER.y + 436, look, { anchor: [0.5, 0] });
    this.createSprite(0, 0, 'bg');
    this.createSprite(PAPER.x, PAPER.y, 'coilPage');
    this.createSprite(28, 44, 'coil');
    await homework(step, {
      pages: this.data.pages,
      task: (page, group) => this.createQuestionWithOptions(page, group),
      firstAudio: introduction(this.data),
      waits: true,
      dots: false,
      submit: button('submitBtn'),
      touch: ['submit'],
      next: button('finishBtn'),
      finish: 'finishBtn',
    });
  }

  /**
   * Builds one page and gives the task that homework runs: answer takes drops until it is stopped
   * from outside, isRight compares, and wrong clears the misses.
   */
  private createQuestionWithOptions(page: Page, group: Group): Task {
    group.position.set(PAPER.x, PAPER.y);
    group.add(this.add.graphics(419, 33)).beginFill(0xe0cea9).drawRect(0, 0, 1, 440);
    const answers = page.options.slice(0, countBlanks(page)).map(({ text }) => text);
    const options = this.createOptionsPanel(page, answers.length, group);
    // Holds the option objects, not their texts, so two options with the same word stay apart.
    const fills: (Option | undefined)[] = answers.map(() => undefined);
    let article = this.createArticlePannel(page, fills, group);
    // The blanks belong to the article that is drawn, so a changed fill needs a new one. The
    // scroll position is carried over, or the text would jump to its top after each drop.
    const redraw = () => {
      const { scrollTop } = article.box;
      article.box.destroy();
      article = this.createArticlePannel(page, fills, group);
      article.box.scrollTop = scrollTop;
    };
    /** After a miss the right words stay where they are until another one has found its place. */
    let areFixed = false;

    return {
      answer: async (asking, ready) => {
        for (;;) {
          // Ready when no blank is empty; a page without blanks is ready at once.
          ready(!fills.includes(undefined));
          const { item, target } = await this.dragged(asking, options, fills, areFixed, article, group);
          const { option, blank } = item;
          // Dropped on the paper, the dragged word itself leaves. Dropped on a blank, the word
          // that was there leaves, if there was one. This has to be read before fills changes:
          // with sun in blank 0 and umbrella dropped on it, leaving is sun.
          const leaving = target.blank === undefined ? option : fills[target.blank];
          // Read before redraw destroys the sprite. A word that is pushed out also starts from
          // here, as the dragged word lies over its blank.
          const { x, y } = item.sprite.getBounds();
          // The old blank is emptied first, so a word moved from blank 0 to blank 1 is in fills
          // once.
          if (blank !== undefined) fills[blank] = undefined;
          if (target.blank !== undefined) fills[target.blank] = option;
          areFixed = false;
          // Hides the column's copy even if the word is about to go back; optionGoBack shows it
          // again.
          showUsed(option, true);
          redraw();
          if (leaving) await optionGoBack(asking, leaving, { x: x - PAPER.x, y: y - PAPER.y });
        }
      },
      // Compares texts, so either copy of a word that occurs twice is right in either blank.
      isRight: () => answers.every((answer, blank) => fills[blank]?.text === answer),
      wrong: async (judged) => {
        areFixed = true;
        // Collects the wrong words with their places and empties their blanks in one pass, while
        // the old article still exists to be measured.
        const missed = fills.flatMap((option, blank) => {
          if (!option || option.text === answers[blank]) return [];
          const { x, y } = article.blanks[blank].getBounds();
          fills[blank] = undefined;
          return [{ option, place: { x: x - PAPER.x, y: y - PAPER.y } }];
        });
        redraw();
        await Promise.all(missed.map(({ option, place }) => optionGoBack(judged, option, place)));
      },
    };
  }

  private dragged(
    asking: Step,
    options: Option[],
    fills: (Option | undefined)[],
    areFixed: boolean,
    { box, blanks }: Article,
    group: Group,
  ) {
    // Compares objects, so one used copy of a double word leaves the other free.
    const free = options.filter((option) => !fills.includes(option));
    const filled = fills.flatMap((option, blank) =>
      option && !areFixed ? { sprite: blanks[blank], option, blank } : [],
    );
    return dropped<Held, Place>(asking, {
      items: [...free.map((option) => ({ sprite: option.label, option })), ...filled],
      targets: [{ sprite: group }, ...blanks.map((sprite, blank) => ({ sprite, blank }))],
      // The paper takes just words that come out of a blank and are beyond OUTSIDE; a column word
      // let go there hits nothing. A word doesn't hit the blank it already fills.
      hits: ({ sprite, blank }, target) => {
        if (target.blank === undefined) return blank !== undefined && sprite.x > OUTSIDE;
        return target.blank !== blank && this.checkOverlap(sprite, target.sprite);
      },
      hold: 'grasped',
      home: HOME_MS,
      taken: ({ option, blank }, drag) => {
        box.enableScroll(false);
        // The drop may have led to a redraw, and a destroyed box has no game any more.
        drag.atEnd(() => box.game && box.enableScroll());
        if (blank === undefined) {
          option.ground.loadTexture('optionBg');
          option.label.setBgColor(LIT);
          drag.atEnd(() => rest(option));
        } else {
          box.bringToTop(); // the word is drawn over the column
        }
      },
    });
  }

  private createArticlePannel({ text }: Page, fills: (Option | undefined)[], group: Group) {
    let blank = 0;
    // A run of underscores is one blank, whatever its length. The index is read before it is
    // raised, so the first blank takes fills[0] but shows 1 and carries data-blank 1.
    const markup = unescapeText(text).replace(/_+/g, () => {
      const fill = fills[blank++];
      const shown = fill ? asMarkup(fill.text) : `${EDGE}${blank}${EDGE}`;
      // Spaces become non-breaking ones, so a fill such as "Ben's new hat" stays on one line.
      return `<u><span data-blank="${blank}">${shown.replace(/\s+/g, '&nbsp;')}</span></u>`;
    });
    const style = { ...STYLE, maxwidth: ARTICLE.width };
    const article = this.add.richtextNew(0, 0, `<span style="font-size: 18px">${markup}</span>`, style);
    const place = { ...ARTICLE, width: PAPER.width - ARTICLE.x, bar: BAR };
    const box = scrollText(this, article, place, group);
    // Position n in this list is used as blank n of fills, so the pieces must come in the order of
    // the text.
    return { box, blanks: article.allText.filter(({ data }) => 'blank' in data) };
  }

  /** All answers, and as many other words as there is room for, in any order. */
  private createOptionsPanel({ options }: Page, blanks: number, group: Group): Option[] {
    const texts = options.map(({ text }) => text);
    const answers = texts.slice(0, blanks);
    // Spare words lose their doubles and whatever equals an answer, while answers keep theirs,
    // since each copy is needed.
    const others = [...new Set(texts.slice(blanks))].filter((text) => !answers.includes(text));
    // Answers come first and so survive the cut: 4 answers leave room for 6 others, 12 answers for
    // none.
    const shown = [...answers, ...others].slice(0, Math.max(COLUMN.rows, blanks));
    // Ten words or fewer are 360 / 9 = 40 apart; 13 answers close up to 360 / 12 = 30.
    const step = COLUMN.height / (Math.max(COLUMN.rows, shown.length) - 1);
    return shuffled(shown).map((text, slot) => {
      const y = COLUMN.y + step * slot;
      const ground = group.add(this.createSprite(COLUMN.x, y, 'optionBgH', { anchor: 0.5 }));
      const word = this.add.text(0, 0, text, { font: '18px Century Gothic', fill: STYLE.fill });
      fit(word, COLUMN.width - 2 * LABEL.padding);
      const label = this.add.autoSprite(0, 0, word, {
        bgColor: PLAIN,
        radius: LABEL.radius,
        width: word.width + 2 * LABEL.padding,
        height: LABEL.height,
        paddingLeft: LABEL.padding,
        paddingTop: (LABEL.height - word.height) / 2,
      });
      // The ground is placed by its middle and the label by its top left corner, so half the
      // label's size is taken off.
      const home = { x: COLUMN.x - label.width / 2, y: y - LABEL.height / 2 };
      group.add(label).position.set(home.x, home.y);
      return { text, label, ground, home };
    });
  }
}

type Article = ReturnType<Hwtpl615['createArticlePannel']>;

const EDGE = '&nbsp;'.repeat(6);
/**
 * Unescapes first, as the article does, so both find the same blanks; match gives null where there
 * are none.
 */
const countBlanks = ({ text }: Page) => unescapeText(text).match(/_+/g)?.length ?? 0;
/**
 * The ampersand goes first, or the one in a fresh &lt; would be escaped again.
 */
const asMarkup = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

function rest({ label, ground }: Option) {
  ground.loadTexture('optionBgH');
  label.setBgColor(PLAIN);
}

/** A word that fills a blank is missing in the column. */
const showUsed = ({ label, ground }: Option, isUsed: boolean) =>
  void (label.visible = ground.visible = !isUsed);

/**
 * Just the label is shown on the way; its ground appears once the word is home. The place is
 * relative to the page's group, like home.
 */
async function optionGoBack(step: Step, option: Option, { x, y }: Point) {
  const { label, home } = option;
  label.visible = true;
  label.position.set(x, y);
  await step.move(label, home, HOME_MS);
  showUsed(option, false);
}
