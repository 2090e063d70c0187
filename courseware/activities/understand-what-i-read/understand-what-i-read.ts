/*
 * Turns the lesson into a strip of book pages and a run of questions beneath it. `play` builds the
 * strip once and passes it to each question in turn, so the child can browse it while answering
 * and the tips can enlarge its pages. The number of answers decides what a miss leads to. With
 * three, all tips follow the first miss and the spoken explanation the second; with fewer, the
 * first tip stays until the child closes it, and all tips follow the second miss.
 */
import {
  Activity,
  ask,
  draw,
  leave,
  type Media,
  opening,
  otherLook,
  pauseOnly,
  type PageStrip,
  type Prompt,
  type Step,
} from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { createStrip, drawGround, type ThumbnailPage } from '../magic-trick/story-pages';
import { QuestionSheet, storyQuestion } from '../magic-trick/story-question';
import table from './static-resource';

interface TitlePage {
  pic: string;
  titlePic: string;
  titlePosition: [x: number, y: number];
}

interface Page {
  pic: string;
  /** The text, a bar, and its place: "x,y". */
  str: string;
  /** Of the height of the page. */
  fontSize: number;
  fontColor?: string;
}

interface Question {
  /** Its text, and its sound behind a bar. The same with the answers; the first one is right. */
  q: string;
  sels: string[];
  /** Explains the answer. */
  wavYes: string;
  /** Tips, and the pages that are seen with them; the last page serves for all further tips. */
  wavRef: string;
  /**
   * Page numbers between commas, matched by position with the sounds in `wavRef`.
   */
  refItemIndex: string;
  /**
   * Stays in use for the following questions until one brings its own.
   */
  tipIcon?: string;
}

interface Lesson {
  topItems: [TitlePage, ...Page[]];
  pages: Question[];
  /** The child is told first how to look at the book. */
  isBegins?: boolean;
}

const GROUND = 0x85d0d4;
const ORANGE = '#FC6D19';
const ARROWS = [
  { x: 32, y: 70 },
  { x: 754, y: 70 },
] as const;
const ROW = { x: 64, y: 24, width: 122, gap: 134 };
const LAYOUT = { top: 196, first: 303, gap: 62 };

/**
 * An empty or absent sound becomes undefined, so callers can simply test for it: "Who?|q1" gives
 * "Who?" and "q1", "Who?" gives no sound.
 */
const parted = (text: string) => {
  const [words, sound] = text.split('|');
  return { words, sound: sound || undefined };
};

/** Questions about a picture book that lies open above them. After a miss its pages give tips. */
export default class UnderstandWhatIRead extends Activity<Lesson> {
  /**
   * Collects what the lesson names itself. Only the cover has a `titlePic`, and questions without
   * an icon add nothing. Splitting an empty `wavRef` gives one empty name, which the filter drops
   * together with absent sounds.
   */
  static media = ({ topItems, pages }: Lesson): Media => ({
    tables: [table],
    images: [
      topItems.flatMap((item) => ('titlePic' in item ? [item.pic, item.titlePic] : item.pic)),
      pages.flatMap(({ tipIcon }) => tipIcon ?? []),
    ],
    sounds: [
      pages.flatMap(({ q, sels, wavYes, wavRef }) =>
        [wavYes, ...wavRef.split(','), ...[q, ...sels].map((text) => parted(text).sound ?? '')].filter(
          Boolean,
        ),
      ),
    ],
  });

  /**
   * `createBook` takes the cover off `topItems` without a check, and each question needs a first
   * answer to be the right one, so empty lists are refused here.
   */
  protected override canPlay() {
    const { topItems, pages } = this.data;
    return topItems.length > 0 && pages.length > 0 && pages.every(({ sels }) => sels.length > 0);
  }

  protected async play(step: Step) {
    const { pages } = this.data;
    const { understandwhatiread, letseehowwellyouunderstand, letstryanotherquestion, letsgo } = table.sounds;
    this.initQuestionList(pages.length);
    const still = (title: Step) => {
      title.sprite(0, 0, table.mainPic);
      title.sprite(78.5, 43, table.understandImg);
    };
    await opening(step, { still, say: understandwhatiread });
    drawGround(step, GROUND);
    const strip = this.createBook(step);
    await step.say(letseehowwellyouunderstand);
    let tipIcon: string | undefined;
    for (const [index, page] of pages.entries()) {
      // Icons a, none, b give a, a, b. Before the first icon there is none to show.
      tipIcon = page.tipIcon ?? tipIcon;
      if (index) await step.say(letstryanotherquestion);
      // The carried icon goes into a copy, which leaves the lesson data as it was.
      await step.run((asking) => this.askQuestion(asking, { ...page, tipIcon }, index, strip));
    }
    step.sprite(400, 350, table.praise, { anchor: 0.5 });
    await leave(step, { say: letsgo, flash: 'always' });
  }

  private createBook(step: Step) {
    const [{ pic, titlePic, titlePosition }, ...inside] = this.data.topItems;
    const [x = 0, y = 0] = titlePosition;
    const cover = { bgImage: pic, list: { title: { image: titlePic, qPosition: { x, y } } } };
    const printed = inside.map(({ pic, str, fontSize, fontColor = '#000' }) => {
      const [letter, place = ''] = str.split('|');
      // "Once|120,45" puts the text at 120, 45. Without a bar the place is empty, which `Number`
      // turns into 0, so the text lands at 0, 0.
      const [x = 0, y = 0] = place.split(',').map(Number);
      // The size is a share of a page 600 high: 0.05 gives 30.
      const style = { fontSize: 600 * fontSize, fill: fontColor, fontWeight: '900' };
      return { bgImage: pic, blocks: [{ letter, position: { x, y } }], style };
    });
    return createStrip(step, cover, printed, { arrowsAt: ARROWS, ...ROW });
  }

  private async askQuestion(step: Step, page: Question, index: number, strip: PageStrip<ThumbnailPage>) {
    const { sounds, letters } = table;
    const { words: text, sound } = parted(page.q);
    // Being first is all that marks the right answer in the lesson. The flag keeps this knowledge
    // once the list goes to the sheet.
    const option = page.sels.map((answer, i) => {
      const { words: letter, sound } = parted(answer);
      return { letter, sound, isTrue: i === 0 };
    });
    pauseOnly(step);
    const layout = { ...LAYOUT, speaks: Boolean(sound) };
    const sheet = new QuestionSheet(step, { text, sound, option }, { fontSize: '13pt' }, layout);
    // Only a question with a sound is read out, together with the letters of its answers.
    if (sound) await sheet.read(step, letters);
    // The guide to the book comes once, before the first question.
    if (!index && this.data.isBegins) await this.showTheWay(step, strip);

    const hasThree = option.length > 2;
    const { clicktherightanswer, clickthespeakertoclickananswer } = sounds;
    // The first question and those with a sound get the instruction at once. A later silent one
    // gives it only on request, as the child has heard it before.
    const choose: Prompt = {
      say: clicktherightanswer,
      told: index && !sound ? 'onRequest' : 'first',
      lit: [{ with: clickthespeakertoclickananswer }, ...sheet.speakerLights],
      remind: { say: sound ? clickthespeakertoclickananswer : clicktherightanswer, lit: true },
    };
    // The anchor is the middle of the lower edge, so icons of any height stand on the same line at
    // 595.
    const showTip = (after: Step) => {
      if (page.tipIcon) after.sprite(400, 595, page.tipIcon, { anchor: [0.5, 1] });
    };
    const { answer, misses } = await storyQuestion(step, sheet, {
      ask: () => choose,
      check: { say: clicktherightanswer, told: 'onRequest', remind: {} },
      // Runs while the question is open, so speakers and book pages can be used before an answer
      // is checked.
      beside: (asking) => {
        sheet.speak(asking);
        strip.browse(asking, { say: sounds.clickHereToClosePage });
      },
      staysChosen: true,
      judged: [sounds.errorSound, draw(table.rightSoundArr)],
      // Help after the first miss, before the child tries again.
      hint: async (_, after) => {
        showTip(after);
        await after.say(sounds.letslookbackatthestory);
        if (hasThree) await this.giveTips(after, page, strip);
        else await this.giveFirstTip(after, page, strip);
      },
      // With three answers the tips have all been seen after the first miss, so the explanation is
      // only spoken. With fewer the child has seen just the first tip, so now all of them follow.
      explain: async (after) => {
        await after.say(sounds.nothatnotright);
        if (hasThree) {
          await after.say(page.wavYes);
          return;
        }
        showTip(after);
        await this.giveTips(after, page, strip);
      },
      pointOut: { say: sounds.clickhere },
      mark: (_, right) => this.answerQuestion(index, right),
    });
    pauseOnly(step);
    sheet.keep(answer);
    sheet.look(answer, 'plain');
    // Up to one miss earns praise and the explanation. After two the child has already been told
    // or shown the reason, so a plain sound is enough.
    await step.say(misses < 2 ? [draw(table.thatRightArr), page.wavYes] : draw(table.rightSoundArr));
  }

  private async showTheWay(step: Step, strip: PageStrip<ThumbnailPage>) {
    const { youCanLookAtAnyPage, clickThePageToSee, clickTheArrowToSee } = table.sounds;
    await step.say([youCanLookAtAnyPage, clickThePageToSee]);
    await step.say(clickTheArrowToSee, { lit: strip.arrowLights });
  }

  /** Shows the pages that hold the answer, one after another. */
  private async giveTips(step: Step, page: Question, strip: PageStrip<ThumbnailPage>) {
    const tips = tipsOf(page, strip);
    // Starts from the lowest page number, whatever the order of the tips: pages 4 and 2 bring the
    // strip to 2.
    await step.until(strip.show(Math.min(...tips.map(({ index }) => index))));
    for (const { shown, sound } of tips) {
      // Each tip has its own step, which lasts as long as its sound, so enlarged pages don't pile
      // up. The text of the page is orange for that time.
      await step.run((tip) => {
        strip.enlarge(tip, shown);
        return tip.say(sound, { lit: [otherLook(shown.text, { fill: ORANGE })] });
      });
    }
  }

  /** Shows the first of them until the child closes it. */
  private async giveFirstTip(step: Step, page: Question, strip: PageStrip<ThumbnailPage>) {
    const [tip] = tipsOf(page, strip);
    // Without a page to show, the child goes straight back to the question.
    if (!tip) return;
    const { blueEmptyCross, orignEmptyCross } = table.pageImages;
    await step.until(strip.show(tip.index));
    await step.run(async (open) => {
      const { shade, cross } = strip.enlarge(open, tip.shown);
      await open.say(tip.sound);
      const looks = [blueEmptyCross.image, orignEmptyCross.image];
      const lit = [new TextureFlasher(this, cross, looks, { duration: 300 })];
      const asked = { say: table.sounds.clickTheXToGoBack, lit, remind: { times: 2, lit: true } };
      // A press on the shade around the page closes it just like the cross.
      await ask(open, { ...asked, told: 'onRequest' }, (closing) => closing.pressed([shade, cross]));
    });
  }
}

/**
 * Pairs each tip sound with a page of the strip. Sounds "a,b,c" with pages "2,4" give 2, 4 and
 * again 4. A tip whose page isn't in the strip is left out, while one with an empty sound name
 * still shows its page.
 */
function tipsOf({ wavRef, refItemIndex }: Question, { pages }: PageStrip<ThumbnailPage>) {
  const places = refItemIndex.split(',').map(Number);
  return wavRef.split(',').flatMap((sound, i) => {
    const index = places[i] ?? places[places.length - 1];
    const shown = pages[index];
    return shown ? { index, shown, sound: sound || undefined } : [];
  });
}
