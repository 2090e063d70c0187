/*
 * Lets the child record a book page by page, with the teacher's reading following the first take
 * instead of coming before it. After the front has introduced itself, the pages run as steps from
 * a chosen start, each handing the shared Desk its text, its model reading and its pressable
 * words. While the Desk is asking, a plain word from the dictionary says itself and a bold word
 * opens a card laid over the page. The link between a printed word and its card is the index that
 * print puts on the word and answerOf looks up.
 */
import type { Point } from '#stage';
import { Activity, fit, type Media, otherLook, pauseOnly, type Step, wordCard, write } from '#flow';
import { Constant } from '#framework/core/Constant';
import type { WordPiece, WordStyle } from '#framework/plugins/MultiTextCreate';
import { Desk } from '../read-and-record/desk';
import table from './static-resource';

interface KeyWord {
  /** Places of its pieces in their passage. */
  wordIndexs: number[];
  /** The lines of its card. */
  infos: { text: string; sound: string | string[] }[];
  /**
   * Colours the lines of the card after the first, which is black.
   */
  color: string;
  image?: string;
}

interface Page {
  image: string;
  passages: string[];
  position: Point[];
  style?: WordStyle;
  /**
   * This and the next two fields count only when the page has no style; a given style replaces
   * them altogether.
   */
  fontSize?: string;
  fillColor?: string;
  lineHeight?: number;
  sounds: string[];
  keyWords?: KeyWord[];
  /** Taken from the place of a piece before it is looked up. */
  indent?: number;
  /** Milliseconds of a take. */
  times: number;
}

interface Lesson {
  home: {
    image: string;
    pictures?: {
      x: number;
      y: number;
      images: [plain: string, lit: string];
      sound: string;
      scale?: number;
    }[];
  };
  pages: Page[];
  /** The first page to be read, from 1. */
  pageIndexSet?: number;
  totalNum: number;
  dictionary?: Record<string, { sound?: string }>;
}

const LIT = '#FC6D19';
/** Between the press of a word and its sound. */
const PAUSE = 500;
/** Where the picture lies on a card. */
const PICTURE = { x: 355, y: 150, size: 268 };
/** How wide the lines of a card may be, and the last two of them beside a picture. */
const WIDTHS = [350, 90, 500, 390];
/**
 * Both lists run parallel to table.popPostion, so a place added there needs a width in each. A
 * picture narrows the third line from 500 to 275 and the fourth from 390 to 170.
 */
const BESIDE = [350, 90, 275, 170];

/** The child reads a book aloud and compares itself with the teacher; bold words open a card. */
export default class ReadAndRecord2 extends Activity<Lesson> {
  static media = ({ home, dictionary = {}, ...lesson }: Lesson): Media => ({
    tables: [home, lesson, table],
    sounds: [
      Object.values(dictionary).flatMap(({ sound }) => sound ?? []),
      lesson.pages.flatMap(({ keyWords = [] }) =>
        keyWords.flatMap(({ infos }) => infos.flatMap(({ sound }) => sound)),
      ),
    ],
  });

  /**
   * A page with text needs at least one position, since print falls back on the first one, and
   * each picture on the front needs at least its plain look. A page without passages needs no
   * position.
   */
  protected override canPlay() {
    const { home, pages } = this.data;
    const canPrint = ({ passages, position }: Page) => !passages.length || position.length > 0;
    const isSeen = ({ images }: { images: unknown[] }) => images.length > 0;
    return pages.length > 0 && pages.every(canPrint) && (home.pictures ?? []).every(isSeen);
  }

  protected async play(step: Step) {
    const { pages, pageIndexSet = 0 } = this.data;
    const desk = new Desk(this, table);
    await step.run((home) => this.openTheBook(home, desk));
    // Turns a number from 1 into an index and keeps it inside the book. Of four pages, a missing
    // number gives -1 and then 0, 3 gives 2, and 9 gives 8 and then 3.
    const first = Math.min(Math.max(pageIndexSet - 1, 0), pages.length - 1);
    for (let index = first; index < pages.length; index++)
      await step.run((showing) => this.readPage(showing, desk, index, index === first));
  }

  /** What is seen on the front says itself. */
  private async openTheBook(step: Step, desk: Desk) {
    const { image, pictures = [] } = this.data.home;
    pauseOnly(step);
    desk.show(step, image);
    const spoken = pictures.map(({ x, y, images, sound, scale = 0.8 }) => {
      const sprite = step.sprite(x, y, images[0]);
      sprite.scale.set(scale);
      return { sound, lit: [otherLook(sprite, images[1])] };
    });
    // The pictures have all been placed by now, so the front is complete before the first of them
    // speaks.
    for (const { sound, lit } of spoken) await step.say(sound, { lit });
  }

  private async readPage(step: Step, desk: Desk, index: number, isFirst: boolean) {
    const { pages, totalNum } = this.data;
    const page = pages[index];
    desk.show(step, page.image);
    // The total is taken from the lesson and not from the number of pages, so the two can differ
    // when a book is shortened.
    desk.count(step, index + 1, totalNum, '12pt');
    const words = this.print(step, page);
    // Tied to the page on which the child begins, so a book opened in the middle is still
    // explained.
    if (isFirst) {
      await step.say(table.timeToPractice);
      await step.say(table.readyClickRecord, { lit: [desk.recordLight] });
    }
    const model = (reading: Step) => reading.say(page.sounds);
    await desk.read(step, {
      index,
      text: page.passages.at(-1) ?? '',
      times: page.times,
      model,
      // The count is 1 after the first take, which brings the model reading. For later takes this
      // is false and no reading starts.
      after: (judged, _take, count) => count === 1 && model(judged),
      words: (asking) => {
        // A page without keyWords has no pressable words at all, not even those in the dictionary.
        // An empty list would still allow the dictionary words.
        if (!page.keyWords) return;
        // Each answer is worked out once, before the child can press, and words that have none are
        // dropped.
        const open = words.flatMap((sprite) => {
          const answer = this.answerOf(page, sprite);
          return answer ? [{ sprite, answer }] : [];
        });
        asking.whenPressed(open, ({ answer }, press) => answer(press));
      },
      ends: index === pages.length - 1,
    });
  }

  /** Each passage counts its pieces from 0. */
  private print(step: Step, page: Page): WordPiece[] {
    const { passages, position, fontSize = '14pt', fillColor = '#000', lineHeight = 22 } = page;
    const style = page.style ?? { font: Constant.DEFAULT_FONT, fontSize, fill: fillColor, lineHeight };
    return passages.flatMap((passage, i) => {
      // A passage without a position of its own is put at the first one. The normal weight comes
      // after the style and overrides its weight, so that bold is left as the sign of a marked
      // word, which answerOf relies on.
      const { words } = write(step, passage, position[i] ?? position[0], { ...style, fontWeight: 'normal' });
      return words.map((word, place) => Object.assign(word, { index: place }));
    });
  }

  /** What a press on a word does: a bold one opens its card, another one says itself. */
  private answerOf({ keyWords = [], indent = 0 }: Page, word: WordPiece) {
    const { dictionary = {} } = this.data;
    // Only the part before a semicolon is looked up, so "sun;moon" is found as "sun".
    const name = word.text.split(';')[0].trim();
    const entry = Object.hasOwn(dictionary, name) ? dictionary[name] : undefined;
    // With an indent of 2, the piece at place 6 is looked up as 4.
    const keyWord = keyWords.find(({ wordIndexs }) => wordIndexs.includes(word.index - indent));
    // A bold word never falls back on the dictionary: without a matching key word it gets no
    // answer and cannot be pressed.
    if (word.fontWeight === 'bold') {
      return (
        keyWord &&
        ((step: Step) => {
          if (entry) word.fill = LIT; // and stays so: it has been looked up
          return this.openCard(step, keyWord);
        })
      );
    }
    return (
      entry &&
      (async (step: Step) => {
        // The word lights up at once, so the child sees that the press was taken before the sound
        // comes.
        step.light(otherLook(word, { fill: LIT }));
        await step.wait(PAUSE);
        await step.say(entry.sound);
      })
    );
  }

  private openCard(step: Step, { infos, color, image }: KeyWord): Promise<void> {
    const layer = step.own(this.add.group());
    const shade = this.add.graphics(0, 0, layer).beginFill(0, 0.5);
    // The shade covers the stage and takes input itself, which keeps presses beside the card from
    // reaching the page below.
    shade.drawRect(0, 0, this.width, this.height).inputEnabled = true;
    const card = layer.add(this.createSprite(400, 300, table.pop.images[image ? 1 : 0], { anchor: 0.5 }));
    // The card is placed by its middle, while its contents are placed from its upper left corner.
    // A card of 640 by 460 gives 80 and 70, so the close button at 530, 20 is drawn at 610, 90.
    const [left, top] = [400 - card.width / 2, 300 - card.height / 2];
    const draw = (x: number, y: number, look: string) =>
      layer.add(this.createSprite(left + x, top + y, look));
    const sign = draw(48, 370, table.play.image);
    sign.alpha = 0.6;
    sign.scale.set(0.8);
    const close = draw(530, 20, table.close.images[0]);
    close.scale.set(0.8);
    if (image) {
      const { x, y, size } = PICTURE;
      // Placed by the middle of its square, at 489, 284 from the card's corner, so that a picture
      // of another shape stays centred after it is fitted.
      const picture = fit(draw(x + size / 2, y + size / 2, image), size, size);
      picture.anchor.set(0.5);
    }
    // Lines beyond the places in the table are left out, which also keeps the index within the
    // lists of widths.
    const lines = infos.slice(0, table.popPostion.length).map(({ text, sound }, i) => {
      const { x, y, fontSize } = table.popPostion[i];
      const fill = i ? color : '#000000';
      const style = { font: Constant.DEFAULT_FONT, fontWeight: 'bold', fontSize, fill };
      const line = this.add.text(left + x, top + y, text, style, layer);
      return { text: fit(line, (image ? BESIDE : WIDTHS)[i]), sound };
    });
    const lit = [otherLook(close, table.close.images[1])];
    return wordCard(step, {
      lines,
      lit: LIT,
      close,
      on: 'release',
      prompt: { say: table.clickX, told: 'onRequest', lit, remind: { lit: true } },
    });
  }
}
