/*
 * Goes through the pages of a lesson and on each asks the child to press one of the bold words. A
 * first miss hides the page behind a tip, and a second makes the right word flash until it is
 * pressed. Each page runs in its own step and removes its texts at the end, except for the last,
 * while the background and the page number are shared and updated. Spoken lines are named by their
 * keys in the static table or by the page's own sounds.
 */
import type { Group, TextStyle } from '#stage';
import { Activity, ask, leave, type Media, otherLook, pauseOnly, question, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import { MultiTextCreate, type WordPiece } from '#framework/plugins/MultiTextCreate';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import table from './static-resource';

interface Page {
  bg: string;
  /** Words between asterisks can be chosen. */
  str: string;
  position: { x: number; y: number };
  style?: TextStyle;
  needSingle?: boolean;
  'correct-word': string;
  /**
   * Asks the question.
   */
  wavgirl: string;
  /**
   * Names the answer, both as help after the second miss and at the end of the page.
   */
  wavboy: string;
  /** The tip: up to two of its texts are spoken. */
  sample: { str: string[]; 'word-wavs': string[]; pic?: string };
}

interface Lesson {
  pages: Page[];
  /** The second text of a tip is a part of the first. */
  isBelongTo?: boolean;
  highLightFill?: string;
  pageSizeFill?: string;
}

const PLAIN: TextStyle = { fontSize: '20pt', fill: '#000' };
const MOST_ERRORS = 2;

/** The child finds the word that it is asked for among the bold ones of a text. */
export default class FindTheWord extends Activity<Lesson> {
  static media = (lesson: Lesson | Page[]): Media => {
    const { pages } = asLesson(lesson);
    // A page without a tip picture adds nothing here, as [[]].flat() is empty.
    return {
      sounds: [
        table.sounds,
        pages.flatMap(({ wavboy, wavgirl, sample }) => [wavboy, wavgirl, ...sample['word-wavs']]),
      ],
      images: [
        { tipPic: table.tipPic, praise: table.praise },
        pages.flatMap(({ bg, sample }) => [bg, ...[sample.pic ?? []].flat()]),
      ],
    };
  };

  constructor(lesson: Lesson | Page[]) {
    // The static media function gets the lesson in its raw form as well, so both bring it into the
    // same shape.
    super(asLesson(lesson));
  }

  protected override canPlay() {
    const { pages } = this.data;
    // The first page supplies the first background, and a text without asterisks would have no
    // word to press.
    return pages.length > 0 && pages.every(({ str }) => str.includes('*'));
  }

  protected async play(step: Step) {
    const { pages, pageSizeFill = '#000000' } = this.data;
    // Must cover all pages, because each one later reports its result under its index.
    this.initQuestionList(pages.length);
    // Created before the texts of the pages, so it lies beneath them; later pages just swap its
    // texture.
    const background = this.createSprite(0, 0, pages[0].bg);
    const label = this.util.CreatePageSizeOnBottom(this.add.group(), pages.length, undefined, {
      fill: pageSizeFill,
    });
    pauseOnly(step);
    await step.say('letsseeifyoucanfound');
    for (const [index, page] of pages.entries()) {
      background.loadTexture(page.bg);
      label.setText(`${index + 1}`);
      await step.run((turn) => this.randerPage(turn, page, index));
    }
    this.createSprite(440, 435, 'praise', { anchor: 0.5 });
    await leave(step, { say: 'clickletsgo' });
  }

  private async randerPage(step: Step, page: Page, index: number) {
    const { highLightFill = '#FC6D19' } = this.data;
    const group = this.add.group();
    const isLast = index + 1 === this.data.pages.length;
    step.atEnd(() => isLast || group.destroy()); // the last page stays for the way out
    // A page may override the size and the colour but not the font, which is set last.
    const style = { ...PLAIN, ...page.style, font: Constant.DEFAULT_FONT };
    const { wordTextArr } = new MultiTextCreate(this, group, page.str, page.position, style, page.needSingle);
    const words = wordTextArr.filter(({ fontWeight }) => fontWeight === 'bold');
    // Ignores case and the spaces around a piece: " Sunflower" matches "sunflower".
    const isRight = ({ text }: WordPiece) => text.trim().toUpperCase() === page['correct-word'].toUpperCase();
    // Changes the word for good, whereas light lasts as long as the step it is called on.
    const colour = (word: WordPiece, fill = '#000') => (word.fill = fill);

    // Set once the second miss has shown the word; the pressed word is then left without the
    // highlight below.
    let isTold = false;
    const { answer } = await question<WordPiece>(step, {
      ask: (misses) => ({
        say: page.wavgirl,
        told: misses ? 'onRequest' : 'first',
        remind: { times: 5, idle: true },
      }),
      answer: (asking) =>
        asking.pressed(words, {
          on: 'release',
          held: (word, press) => press.light(otherLook(word, { fill: highLightFill })),
        }),
      isRight,
      wrong: [
        (_, judged) => this.showTip(judged, page, group),
        async (_, judged) => {
          isTold = true;
          // If no bold word matches, the first one stands in, so there is something to press.
          const right = words.find(isRight) ?? words[0];
          // This inner question takes just the right word. The two allowed tries are then used up,
          // so the page ends without asking again.
          await ask(judged, { say: [page.wavboy, 'clickhere'], remind: {}, told: 'meanwhile' }, (asking) => {
            const colours = [style.fill ?? '#000', highLightFill];
            asking.light(new TextColorFlasher(this, right, colours, { duration: 600 }));
            return asking.pressed([right]);
          });
        },
      ],
      tries: MOST_ERRORS,
      mark: (_misses, right) => this.answerQuestion(index, right),
    });
    if (!isTold) colour(answer, highLightFill);
    pauseOnly(step);
    await step.say(page.wavboy);
  }

  /** Hides the page and shows a sample: a word, its part and a picture. */
  private async showTip(step: Step, { sample }: Page, page: Group) {
    page.visible = false;
    const { width, height, data } = this;
    const tip = this.add.group();
    // Tied to the end of the step, so the page comes back whenever the tip is over.
    step.atEnd(() => {
      tip.destroy();
      page.visible = true;
    });
    tip.add(this.createSprite(0, 0, 'tipPic', { width, height }));
    const picture = sample.pic
      ? tip.add(this.createSprite(width / 3, height / 2, sample.pic, { anchor: 0.5 }))
      : undefined;
    // With a picture the texts move right: on a stage 800 wide they centre at 533 and the picture
    // at 267, otherwise they centre at 400.
    const x = picture ? (width * 2) / 3 : width / 2;
    const { length } = sample.str;
    const texts = sample.str.map((text, k) => {
      const word = this.add.text(
        x,
        height / 2,
        text,
        { fontSize: '30pt', fontWeight: 'bold', fill: '#000' },
        tip,
      );
      word.anchor.set(0.5);
      // Stacks the texts around the middle. With a height of 600 and words 40 high, two texts
      // centre at 250 + 0 + 20 = 270 and 250 + 40 + 20 = 310.
      if (length > 1)
        word.y = (height - 2.5 * word.height) / 2 + (2 * word.height * k) / length + word.height / 2;
      return word;
    });
    // Without a picture there is nothing to shine, hence the empty list.
    const shine = otherLook(picture ?? [], { miravoFilters: [this.FiltersObject.shinyFilter] });
    const red = (k: number) => otherLook(texts[k], { fill: '#FF0000' });

    const [first, second] = sample['word-wavs'];
    await step.say('find');
    if (texts[0]) await step.say(first, { lit: [red(0)] });
    // Two texts make one spoken line, such as "Find", "popcorn", "It has the word part", "corn". A
    // single text gets a remark about the picture instead, if there is one.
    if (length > 1) {
      await step.say(data.isBelongTo ? 'ithasthewordpart' : 'word');
      await step.say(second, { lit: [red(1), shine] });
    } else if (picture) {
      await step.say('word1', { lit: [shine] });
    }
    await step.wait(1000);
  }
}

/** A lesson may be its list of pages alone. */
const asLesson = (lesson: Lesson | Page[]): Lesson => (Array.isArray(lesson) ? { pages: lesson } : lesson);
