/*
 * Introduces a story, shows a film, teaches up to two words and then goes through the cover and
 * the pages. Each stage runs on a screen of its own. A page is read aloud first; after that its
 * words and picture parts answer to a press, tied together by the sound they share. `turn` waits
 * for the corner on the cover and on all pages but the last, where `close` offers a replay or the
 * way out.
 */
import type { Point } from '#stage';
import {
  Activity,
  ask,
  film,
  leave,
  type Light,
  type Media,
  offer,
  otherLook,
  pauseOnly,
  readAlong,
  type Sounds,
  type Step,
  wordsOf,
  write,
} from '#flow';
import { Constant } from '#framework/core/Constant';
import type { WordPiece, WordStyle } from '#framework/plugins/MultiTextCreate';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import table from './static-resource';

interface Word {
  text: string;
  sound: string;
}

interface Page {
  bg: string;
  fullSound: string;
  /** Parts of the picture that can be heard, by their own pictures. */
  pages: Record<string, { x: number; y: number; wav: string }>[];
  /** Several texts have a place and a look each. */
  line: string | string[];
  x: number | number[];
  y: number | number[];
  font: WordStyle | WordStyle[];
  /** Milliseconds for each word. */
  lightTimeArray: number[];
  /** The part of the picture with the same sound shines beside its word. */
  wordSoundDictionary: Word[];
}

interface Lesson {
  /** Chooses the other voice. */
  dubbing?: boolean;
  cover: string;
  startSound: string;
  /** What the child is to think of when it hears the story again. */
  secondSound?: string;
  /** The first two are taught. */
  word: Word[];
  /** The title, who wrote the book, and who drew it. */
  titles: { pics: [plain: string, lit: string]; sound: string; position: Point }[];
  book: Page[];
  lightColor: string;
}

const WORDS = [
  { x: 220, y: 130 },
  { x: 560, y: 130 },
];
const PINK = '#ff00ff';
const BLINK = 500;

/**
 * The type is partial because `sound1` has no prompts for author and illustrator. Code that uses
 * them must cope with `undefined`.
 */
const promptsOf = ({ dubbing }: Lesson): Partial<typeof table.sound2> =>
  dubbing ? table.sound1 : table.sound2;

/** Two words are learned, then a story is read aloud; its words and pictures can be heard, and all of it again. */
export default class ListenAndReadRA extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => {
    const { cover, startSound, secondSound, word, titles, book } = lesson;
    // The table's `book` is a picture, so it is renamed here to keep it apart from the pages of
    // the lesson.
    const { firstViedeo, clickHere, room, book: openBook, theEnd, letsReadStoryAgain, thinkAbout } = table;
    const parts = book.flatMap(({ pages }) => pages);
    return {
      tables: [{ firstViedeo, clickHere, room, openBook, theEnd }],
      images: [
        [cover, ...titles.flatMap(({ pics }) => pics), ...book.map(({ bg }) => bg)],
        parts.flatMap((part) => Object.keys(part)),
      ],
      sounds: [
        [...Object.values(promptsOf(lesson)), letsReadStoryAgain, thinkAbout, startSound],
        secondSound ?? [],
        [...word, ...titles, ...book.flatMap((page) => page.wordSoundDictionary)].map(({ sound }) => sound),
        [...book.map(({ fullSound }) => fullSound), ...parts.flatMap(Object.values).map(({ wav }) => wav)],
      ],
    };
  };

  /**
   * Set up while the object is being built, so the base constructor must already have filled
   * `data`.
   */
  private readonly say = promptsOf(this.data);

  protected override canPlay() {
    const { book, titles } = this.data;
    return book.length > 0 && titles.every(({ pics }) => pics.length > 0);
  }

  protected async play(step: Step) {
    await step.screen((room) => this.introduce(room));
    await film(step, table.firstViedeo.video);
    await step.screen((book) => this.teachWords(book));
    // Has no exit of its own. When the child asks for a replay, `close` returns and a second round
    // begins with `isAgain` set; that round offers no further replay.
    for (let isAgain = false; ; isAgain = true) {
      await step.screen((cover) => this.openTheBook(cover, isAgain));
      for (const page of this.data.book)
        await step.screen((showing) => this.readPage(showing, page, isAgain));
    }
  }

  private async introduce(step: Step) {
    const { titles, startSound } = this.data;
    pauseOnly(step);
    step.sprite(0, 0, table.room);
    await step.say([this.say.letsRead, titles[0]?.sound, this.say.thisStoryIsAbout, startSound]);
  }

  /** The child says each word after it has heard it. */
  private async teachWords(step: Step) {
    const { learnSomeWordsOfStory, listenThisWordInStory, toHereThisWordAgain, clickHereMoveOn } = this.say;
    pauseOnly(step);
    step.sprite(0, 0, table.book);
    await step.say(learnSomeWordsOfStory);
    const style = { font: Constant.DEFAULT_FONT, fontSize: 38, fontWeight: 'bold', fill: '#000' };
    const words = [];
    // There are places for two words, so further ones in the lesson are not shown.
    for (const [i, { text, sound }] of this.data.word.slice(0, WORDS.length).entries()) {
      const { x, y } = WORDS[i];
      const label = step.own(this.add.text(x, y, text, style));
      label.anchor.set(0.5);
      // A function, because the word flashes faster while it is taught (400) than during the
      // closing offer (500).
      const flash = (duration: number) => new TextColorFlasher(this, label, ['#000', PINK], { duration });
      // Gives the child time to repeat the previous word before the next one is said.
      if (i > 0) await step.wait(1500);
      await step.say(sound, { lit: [flash(400)] });
      await step.say(this.say.say);
      await step.say(sound, { lit: [flash(400)] });
      // An invisible area makes the press easier than on the letters alone. For the word at (220,
      // 130) it reaches from (70, 50) to (390, 280); the second starts at x 410, so they don't
      // overlap.
      const sprite = step.own(this.add.graphics()).beginFill(0xffffff, 0);
      sprite.drawRect(x - 150, y - 80, 320, 230);
      words.push({ sprite, sound, flash });
    }
    await step.say(listenThisWordInStory);
    step.whenPressed(words, ({ sound, flash }, press) => press.say(sound, { lit: [flash(400)] }));
    const say = [toHereThisWordAgain, clickHereMoveOn].filter((sound) => sound !== undefined);
    const lit = [...words.map(({ flash }) => flash(500)), 2500, 'next' as const];
    await offer(step, { say, told: 'meanwhile', lit, remind: { times: 2, lit: true } }, ['next']);
  }

  private async openTheBook(step: Step, isAgain: boolean) {
    const { cover, titles, secondSound } = this.data;
    const { writtenBy, illustratedBy, clickHereToTurnOnThePage } = this.say;
    pauseOnly(step);
    step.sprite(0, 0, cover, { width: this.width, height: this.height });
    // Goes with `titles` by position: nothing before the title, then a prompt for who wrote the
    // book and one for who drew it.
    const before = [undefined, writtenBy, illustratedBy];
    const lines = titles.map(({ pics, sound, position }, i) => {
      const sprite = step.sprite(position.x, position.y, pics[0]);
      return { sprite, sounds: [before[i], sound], lit: [otherLook(sprite, pics[1])] };
    });
    // The request to think about something is dropped when the lesson gives nothing to think
    // about.
    if (isAgain)
      await step.say([table.letsReadStoryAgain, secondSound && table.thinkAbout, secondSound || undefined]);
    for (const { sounds, lit } of lines) await step.say(sounds, { lit });
    // Attached after all titles have been said once, so a press cannot cut into the first reading.
    step.whenPressed(lines, ({ sounds, lit }, press) => press.say(sounds, { lit }));
    await this.turn(step, { say: clickHereToTurnOnThePage, told: 'meanwhile' });
  }

  private async readPage(step: Step, page: Page, isAgain: boolean) {
    const { book } = this.data;
    pauseOnly(step);
    const ground = step.sprite(0, 0, page.bg, { width: this.width, height: this.height });
    const parts = page.pages.flatMap((part) =>
      Object.entries(part).map(([image, { x, y, wav }]) => {
        const sprite = ground.addChild(this.createSprite(x, y, image));
        // The part lies unseen over the page picture until its light raises alpha to 1.
        Object.assign(sprite, {
          alpha: 0,
          pixelPerfect: true,
          miravoFilters: [this.FiltersObject.goldFilter],
        });
        return { sprite, wav, lit: otherLook(sprite, { alpha: 1 }) };
      }),
    );
    const words = this.print(step, page);
    await readAlong(step, {
      units: wordsOf(words),
      times: page.lightTimeArray,
      sound: page.fullSound,
      colours: [undefined, this.data.lightColor],
      goOn: 'both',
    });

    // Presses are attached after `readAlong`, so parts and words don't speak while the story is
    // being read.
    step.whenPressed(parts, ({ wav, lit }, press) => press.say(wav, { lit: [lit] }));
    const rest = [page.font].flat()[0]?.fill ?? '#000';
    const known = words.flatMap((sprite) => {
      const sound = this.soundOf(sprite, page);
      // Word and picture are matched by equal sound, not by name. When 'lion' has the same sound
      // in both places, pressing the word lights the picture as well.
      const part = parts.find(({ wav }) => wav === sound);
      const light: Light = {
        start: () => (sprite.fill = this.data.lightColor),
        stop: () => (sprite.fill = rest),
      };
      // An empty list makes `flatMap` drop the word, so one without a sound cannot be pressed.
      return sound === undefined ? [] : { sprite, sound, lit: part ? [light, part.lit] : [light] };
    });
    step.whenPressed(known, ({ sound, lit }, press) => press.say(sound, { lit }));

    // Compares the object itself, so a page that stands last must not also be used earlier in the
    // book.
    if (page === book.at(-1)) await this.close(step, page, isAgain);
    else await this.turn(step, { say: page.fullSound, told: 'onRequest' });
  }

  private print(step: Step, { line, x, y, font }: Page): WordPiece[] {
    // A single value serves all texts, while a list gives each its own: x of 60 puts two texts at
    // 60, [60, 80] puts the second at 80.
    const at = <T>(value: T | T[], block: number) => (Array.isArray(value) ? value[block] : value);
    return [line]
      .flat()
      .flatMap((text, i) => write(step, text, { x: at(x, i), y: at(y, i) }, at(font, i)).words);
  }

  private soundOf({ text }: WordPiece, { wordSoundDictionary }: Page): string | undefined {
    // Takes out white space, commas and long dashes, so 'Lion, ' becomes 'lion'. Entries are
    // merely put in lower case: one that contains a space or comma finds no match. Of two equal
    // entries the first counts.
    const key = text.replace(/[\s,—]/g, '').toLowerCase();
    return wordSoundDictionary.find((entry) => entry.text.toLowerCase() === key)?.sound;
  }

  /** Waits for the corner. It flashes while the child is told of it. */
  private async turn(step: Step, told: { say: Sounds; told: 'meanwhile' | 'onRequest' }) {
    const say = this.say.clickHereToTurnOnThePage;
    // Anchored at its top right, so it sits in that corner of the stage whatever its size.
    const corner = step.sprite(this.width, 0, table.clickHere, { anchor: [1, 0] });
    const flash = new ObjectPropertyFlasher(this, corner, 'alpha', [1, 0], { duration: BLINK });
    // The flash is tied to the prompt for turning, not to `told.say`, which on a story page is the
    // text of the page.
    const lit = say === undefined ? [] : [{ with: say }, flash];
    await ask(step, { ...told, lit, remind: { say, lit: true } }, (asking) => asking.pressed([corner]));
  }

  /** The first time the child can hear the story again. */
  private async close(step: Step, { fullSound }: Page, isAgain: boolean) {
    const { click, moveOn, toHereTheStoryAgain, orClickLetsGo, letsGo } = this.say;
    step.sprite(400, 545, table.theEnd, { anchor: 0.5 });
    const say = isAgain ? [click, letsGo] : [click, moveOn, toHereTheStoryAgain, orClickLetsGo];
    // Started before the closing words and awaited after them, so the child need not hear them out
    // before choosing.
    const left = leave(step, {
      say: fullSound,
      told: 'onRequest',
      replay: !isAgain,
      remind: { say, after: 25 }, // it is also said now, which takes a while
    });
    void step.say(say);
    await left;
  }
}
