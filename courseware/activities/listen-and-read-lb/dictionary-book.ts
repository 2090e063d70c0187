import type { Point, Sprite, Text, TextStyle } from '#stage';
import {
  Activity,
  ask,
  fit,
  type ImageEntry,
  leave,
  type Leaving,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  piecesAt,
  type Prompt,
  type Reminder,
  type Step,
  wordCard,
  type WordCard,
} from '#flow';
import type { SoundEntry } from '#framework/core/Courseware';
import type { WordStyle } from '#framework/plugins/MultiTextCreate';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { type MarkedWord, writeMarked } from './marked-text';
import type { bookTable } from './static-resource';

/** What a card tells of a word. An empty sound is none. */
export interface Entry {
  word: string;
  sound: SoundEntry;
  type: string;
  typeSound: SoundEntry;
  explain: string;
  explainSound: SoundEntry;
  image?: string;
  color?: string;
  /** The word on the page is another form of this one. */
  hasComeFrom?: boolean;
  idiom?: { word: string; sounds: string | string[] };
  /** Shown where the word stood in braces. */
  adjective?: Entry;
}

export interface BookPage {
  image: string;
  /** Several texts have a place each. */
  subtitle: string | string[];
  x?: number;
  y?: number;
  positionArr?: Point[];
  font: WordStyle;
  /** Words, by number, that open a card together. */
  wordCanClickIndex?: number[][];
}

interface Title {
  /** At rest, and while it is read. */
  images: string[];
  sound: SoundEntry;
  x: number;
  y: number;
  scale?: number;
}

export interface BookLesson<P extends BookPage> {
  /** Begins with a page that shows how to open a card. */
  hasExample?: boolean;
  example?: BookPage;
  cover: { image: string };
  titles: Title[];
  introSound: SoundEntry;
  pages: P[];
  textPageFont?: TextStyle;
  /** The colour of each page's number. */
  textPageColor?: string[];
  lightColor: string;
  /** "book": the next button of a book that is read aloud is another one. */
  pageTurning?: string;
  dictionary: Record<string, Entry>;
}

/** Bold words, by piece, with their entries. */
interface CardWord {
  sprite: Text;
  entry: Entry;
}

const LIT = '#fb6b0f';
const TEAL = '#266d76';
const GREEN = '#469a76';
/** The number that the example page has. */
const EXAMPLE = 9;

const soundsIn = ({ sound, typeSound, explainSound, idiom, adjective }: Entry): string[] => [
  ...[sound, typeSound, explainSound].filter((entry) => typeof entry === 'string'),
  ...[idiom?.sounds ?? []].flat(),
  ...(adjective ? soundsIn(adjective) : []),
];

export const bookMedia = (lesson: BookLesson<BookPage>, table: object): Media => ({
  tables: [lesson, table],
  sounds: [Object.values(lesson.dictionary).flatMap(soundsIn).filter(Boolean)],
});

/** A book whose bold words open a card that explains them. */
export abstract class DictionaryBook<P extends BookPage> extends Activity<BookLesson<P>> {
  protected abstract readonly table: typeof bookTable;
  /** How dark the page behind a card is. */
  protected abstract readonly shade: number;
  /** Milliseconds from one look of the next button to the other, on the cover and on a page. */
  protected abstract readonly blink: { cover: number; page: number };
  protected abstract readonly turning: Reminder;
  protected abstract readonly leaving: Reminder;
  protected abstract readonly nextLook: ImageEntry;

  /** Tells how to close a card. */
  protected abstract closing(close: Sprite, isExample: boolean): Pick<WordCard, 'prompt' | 'on'>;
  /** Comes before the words and the next button take presses. */
  protected abstract read(step: Step, page: P, blocks: MarkedWord[][], index: number): Promise<unknown>;

  /** The place of a title on the cover. */
  protected placeOf({ x, y }: Title): Point {
    return { x, y };
  }

  protected styleOf(page: P | BookPage, _block: number): WordStyle {
    return page.font;
  }

  protected override canPlay() {
    return this.data.pages.length > 0;
  }

  protected async play(step: Step) {
    const { hasExample, example, pages } = this.data;
    if (hasExample && example) await step.screen((page) => this.showExample(page, example));
    await step.screen((cover) => this.openTheBook(cover));
    for (const [index, page] of pages.entries())
      await step.screen((showing) => this.showPage(showing, page, index));
  }

  private async showExample(step: Step, example: BookPage) {
    const { itsTimeToPutAllThe, anyTimesYouSee, whenYouClick, clickHere, nowYouAreReadToLearn } = this.table;
    pauseOnly(step);
    const words = this.print(step, example, EXAMPLE).flat();
    const [group = []] = example.wordCanClickIndex ?? [];
    const cardWords = this.cardWords(words, [group]);
    await step.say([itsTimeToPutAllThe, anyTimesYouSee, whenYouClick]);
    if (!cardWords.length) return;
    const lit = [
      otherLook(
        cardWords.map(({ sprite }) => sprite),
        { fill: this.data.lightColor },
      ),
    ];
    const { entry } = await ask(step, { say: clickHere, lit }, (asking) => asking.pressed(cardWords));
    await step.run((card) => this.openCard(card, entry, true));
    pauseOnly(step);
    await step.say(nowYouAreReadToLearn);
  }

  /** The titles are read; then they can be heard again, until the child opens the book. */
  private async openTheBook(step: Step) {
    const { cover, titles, introSound } = this.data;
    pauseOnly(step);
    step.sprite(0, 0, cover, { width: this.width, height: this.height });
    const lines = titles.map((title) => {
      const { x, y } = this.placeOf(title);
      const [plain = '', bright = plain] = title.images;
      const sprite = step.sprite(x, y, plain);
      if (title.scale) sprite.scale.set(title.scale);
      return { sprite, sound: title.sound, lit: [otherLook(sprite, bright)] };
    });
    await this.greet(step);
    for (const { sound, lit } of lines) await step.say(sound, { lit });
    await step.say(introSound);
    step.whenPressed(lines, ({ sound, lit }, press) => press.say(sound, { lit }));
    await this.next(step, this.blink.cover, {
      say: this.table.clickHereToOpenTheBook,
      told: 'meanwhile',
      remind: { ...this.turning, lit: true },
    });
  }

  /** Said before the titles. */
  protected greet(_step: Step): unknown {
    return undefined;
  }

  private async showPage(step: Step, page: P, index: number) {
    const { pages } = this.data;
    const { clickHereToGoToTheNextPage, letsGo, praise } = this.table;
    pauseOnly(step);
    const blocks = this.print(step, page, index + 1);
    const cardWords = this.cardWords(blocks.flat(), page.wordCanClickIndex ?? []);
    await this.read(step, page, blocks, index);
    step.whenPressed(cardWords, ({ entry }, press) => this.openCard(press, entry, false));
    if (index < pages.length - 1) {
      const remind = { ...this.turning, lit: true };
      await this.next(step, this.blink.page, { say: clickHereToGoToTheNextPage, told: 'onRequest', remind });
      return;
    }
    step.sprite(400, 515, praise, { anchor: 0.5 });
    const leaving: Leaving = { say: letsGo, told: 'onRequest', flash: 'heard', remind: this.leaving };
    await leave(step, leaving);
  }

  /** Waits for the button that leads on. */
  private async next(step: Step, blink: number, told: Prompt) {
    const button = step.sprite(this.width, 0, this.nextLook, { anchor: [1, 0] });
    const flash: Light = new ObjectPropertyFlasher(this, button, 'alpha', [1, 0], { duration: blink });
    await ask(step, { ...told, lit: [flash] }, (asking) => asking.pressed([button]));
  }

  /** Picture, texts and number of a page. */
  private print(step: Step, page: P | BookPage, number: number): MarkedWord[][] {
    const { pages, textPageFont, textPageColor } = this.data;
    const { image, subtitle, x = 0, y = 0, positionArr } = page;
    step.sprite(0, 0, image);
    const texts = [subtitle].flat();
    const blocks = texts.map((text, i) => {
      const place = (typeof subtitle === 'string' ? undefined : positionArr?.[i]) ?? { x, y };
      return writeMarked(step, text, place, this.styleOf(page, i));
    });
    const fill = textPageColor?.[number - 1];
    const style = { ...(textPageFont ?? { fontSize: '12pt', fontWeight: 'bold' }), ...(fill && { fill }) };
    step.own(this.add.text(400, 582, `${number}/${pages.length}`, style)).anchor.set(0.5);
    const words = blocks.flat().map(({ piece }) => piece);
    for (const word of piecesAt(words, (page.wordCanClickIndex ?? []).flat())) embolden(word, words);
    return blocks;
  }

  /** The words of each group, with the entry that the group stands for. Groups without one are left out. */
  private cardWords(words: readonly MarkedWord[], groups: readonly number[][]): CardWord[] {
    const { dictionary } = this.data;
    return groups.flatMap((numbers) => {
      const group = numbers.flatMap((number) => words[number] ?? []);
      const key = group.map(({ piece }) => piece.text.replace(/[.,!]\s*/g, ''));
      const name = key.join('').trim();
      if (!Object.hasOwn(dictionary, name)) return [];
      const entry = dictionary[name];
      return group.map(({ piece, isAdjective }) => ({
        sprite: piece,
        entry: (isAdjective && entry.adjective) || entry,
      }));
    });
  }

  private openCard(step: Step, entry: Entry, isExample: boolean): Promise<void> {
    const { dictionary, dictionary2, exitBtn1, dot, thisComesFrom } = this.table;
    const { word, type, explain, image, color, idiom, hasComeFrom } = entry;
    const layer = step.own(this.add.group());
    const shade = this.add.graphics(0, 0, layer).beginFill(0, this.shade);
    shade.drawRect(0, 0, this.width, this.height).inputEnabled = true;
    const draw = (look: ImageEntry, x: number, y: number) =>
      layer.add(this.createSprite(x, y, look, { anchor: 0.5 }));
    draw(image ? dictionary : dictionary2, 400, 300);
    draw(dot, 148.8, 469.2).alpha = 0.45;
    if (image) draw(image, 545.6, 339.6);
    const close = draw(exitBtn1, 626.4, 121.2);

    const line = (text: string, x: number, y: number, width: number, style: TextStyle) =>
      fit(this.add.text(x, y, text, { fontWeight: 'bold', ...style }, layer), width);
    const middle = (text: Text) => {
      text.anchor.set(0, 0.5);
      return text;
    };
    const lines: WordCard['lines'][number][] = [
      { text: middle(line(word, 125.6, 159, 350, { fontSize: 25 })), sound: entry.sound },
      {
        text: middle(line(type, 488, 159, 100, { fontSize: 20, fill: color ?? TEAL })),
        sound: entry.typeSound,
      },
      {
        text: line(explain, 125.6, 211.2, image ? 300 : 550, { fontSize: 20, fill: color ?? TEAL }),
        sound: entry.explainSound,
      },
    ];
    if (idiom) {
      const text = middle(line(idiom.word, 224, 450, 450, { fontSize: 20, fill: this.idiomColour(color) }));
      lines.push({ text, sound: idiom.sounds });
    }
    const before = hasComeFrom ? thisComesFrom : undefined;
    return wordCard(step, { lines, lit: LIT, before, close, ...this.closing(close, isExample) });
  }

  protected idiomColour(_color?: string): string {
    return GREEN;
  }
}

/** Makes a word bold; the rest of its line makes room. */
function embolden(word: Text, words: readonly Text[]): void {
  const { width } = word;
  word.fontWeight = 'bold';
  for (const other of words) if (other.y === word.y && other.x > word.x) other.x += word.width - width;
}
