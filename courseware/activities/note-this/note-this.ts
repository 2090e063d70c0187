/*
 * Teaches new words in two pages each and then reviews them all together. On the first page the
 * word is spelt from loose tiles; on the second it is dragged into a sentence, which is read
 * along, and then joins a growing list. The review shuffles the words and has each one dragged
 * into the notebook. Pages run strictly one after another, since every screen is awaited. The
 * protected methods are the points where a subclass can change a prompt, the praise, the picture,
 * the reading units or the end.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  dragged,
  draw,
  dropped,
  film,
  fit,
  leave,
  type Light,
  type Media,
  otherLook,
  pauseOnly,
  type Prompt,
  question,
  readAlong,
  shuffled,
  type Sounds,
  type Step,
  wordsOf,
  write,
} from '#flow';
import table from './static-resource';

export interface Question {
  word: string;
  sound: string;
  question2: {
    image: string;
    /** The blank is written as underscores. */
    sentence: { text: string; sound: string; font?: string };
    /** Milliseconds for each word of the whole sentence. */
    time: number[];
  };
}

export interface Lesson {
  questions: Question[];
}

const style = (size: number, fill = '#000') => ({
  font: `${size}px Century Gothic`,
  fontWeight: 'bolder',
  fill,
});
const LIT = '#ff0';
const WORD = { x: 400, y: 170 };
const IN_SENTENCE = { x: 280, y: 140 };
const SENTENCE = { x: 100, y: 495 };
const ROW = { x: 600, y: 106, height: 38 };
/**
 * The range for the centres of the tiles, x from 85 to 715 and y from 300 to 500, as the tiles are
 * anchored in their middle.
 */
const TILES = { x: 85, y: 300, width: 630, height: 200 };
const DRAWS = 100;
/**
 * Both how far the notebook is pushed up in the review and the line a card must reach to count as
 * put into it.
 */
const NOTEBOOK = 300;

/** New words are spelt, put into a sentence and kept in a notebook; in the end each is looked for once more. */
export default class NoteThis extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  protected override canPlay() {
    const { questions } = this.data;
    // every is true for an empty list, so the length has to be tested as well.
    return questions.length > 0 && questions.every(({ question2 }) => question2.time.length > 0);
  }

  protected async play(step: Step) {
    const { questions } = this.data;
    await step.run(async (beginning) => {
      await film(beginning, { ...table.first, stays: true });
      await beginning.say(table.letsLearnSomeNewWords);
    });
    for (const [index, one] of questions.entries()) {
      await step.screen((page) => this.speakWordAndSplit(page, one));
      await film(step, table.short);
      await step.screen((page) => this.showSecondQuestionUI(page, one, index));
      await film(step, table.short);
    }
    await step.screen((page) => this.review(page));
  }

  /** The word comes on a plate, falls apart into tiles and is spelt again. */
  private async speakWordAndSplit(step: Step, one: Question) {
    const { word, sound } = one;
    this.drawPage();
    pauseOnly(step);
    const plate = this.createPlate(word, 300, -50);
    await step.move(plate, WORD, 500);
    await step.say([table.thisIsTheWord, sound]);
    plate.destroy();

    // Spreading splits by code point, so a character made of a surrogate pair stays whole. The
    // word needs at least one letter, because tilePlaces takes its measure from the first tile.
    const letters = [...word];
    const blanks = letters.map((letter, i) => {
      // The blanks are centred on WORD.x and 60 apart, as long as they fit into 780. Four letters
      // stand at 310, 370, 430 and 490; with 20 letters the step shrinks to 39.
      const x = WORD.x + Math.min(60, 780 / letters.length) * (i + 0.5 - letters.length / 2);
      const blank = this.createSprite(x, WORD.y, table.border, { anchor: 0.5 });
      this.add.text(0, 0, letter, style(58, '#aaa'), blank).anchor.set(0.5);
      return Object.assign(blank, { name: letter });
    });
    const tiles: Sprite[] = [];
    for (const letter of letters) {
      const tile = this.createSprite(WORD.x, WORD.y, draw([table.tip0, table.tip1, table.tip2]), {
        anchor: 0.5,
      });
      this.add.text(0, 0, letter, style(58), tile).anchor.set(0.5);
      tiles.push(Object.assign(tile, { name: letter }));
    }
    const homes = this.tilePlaces(tiles);
    await Promise.all(tiles.map((tile, i) => step.move(tile, homes[i], 500)));

    const spell = (asking: Step) =>
      dragged(asking, tiles, blanks, (tile, blank) => {
        // Names are compared, not positions in the word, so either e of 'bee' fits either blank
        // for e.
        const isRight = tile.name === blank.name;
        // Not awaited, so the verdict on the tile doesn't wait for the sound.
        void asking.say(isRight ? table.rightSound : table.wrongSound);
        return isRight;
      });
    const told = this.spellPrompt(sound);
    await (told ? ask(step, told, spell) : step.run(spell));
    // The letters leave their tiles before the fade, or they would fade with them. A child's
    // position counts from its parent, so each is set to where its tile stands.
    const spelt = tiles.map((tile) => {
      const letter = this.world.add(tile.children[0]);
      letter.position.set(tile.x, tile.y);
      return letter;
    });
    await Promise.all([...tiles, ...blanks].map((part) => step.move(part, { alpha: 0 }, 500)));
    await step.wait(500);
    for (const part of [...spelt, ...tiles, ...blanks]) part.destroy();
    // The plate comes after the loose parts are destroyed and shows the whole word at the same
    // spot during the praise.
    this.createPlate(word, WORD.x, WORD.y);
    await this.praise(step, one);
  }

  /**
   * A subclass may return undefined; the spelling then starts without a prompt.
   */
  protected spellPrompt(sound: string): Prompt | undefined {
    return { say: [table.dragTheLetterToSpellTheWord, sound], told: 'meanwhile' };
  }

  /** The word is spelt. */
  protected praise(step: Step, { sound }: Question): Promise<unknown> {
    return step.say([table.goodWork, table.youMadeTheWord, sound]);
  }

  /** The word is dragged into its sentence and then flies to the list. */
  private async showSecondQuestionUI(step: Step, one: Question, index: number) {
    const { word, sound, question2 } = one;
    this.drawPage();
    this.createSprite(550, 60, table.line);
    this.add.text(580, 68, 'My Words', style(24, '#800'));
    for (const [k, row] of this.data.questions.entries()) {
      this.add.text(570, ROW.y + ROW.height * k, `${k + 1}.`, style(24));
      // Only the words already done are listed. The row of the current word stays empty until the
      // word flies there: for index 1 that is y 144.
      if (k < index) this.add.text(ROW.x, ROW.y + ROW.height * k, row.word, style(24));
    }
    const plate = this.createPlate(word, 400, -50);
    await step.move(plate, IN_SENTENCE, 500);
    const loose = this.world.add(plate.children[0]); // the word leaves its plate
    loose.position.set(IN_SENTENCE.x, IN_SENTENCE.y);
    const picture = this.createSprite(300, 330, question2.image, { anchor: 0.5 });
    this.glue(picture, one);

    const { text, sound: read, font } = question2.sentence;
    const strip = this.createSprite(SENTENCE.x - 20, SENTENCE.y - 6, table.strip);
    const sentence = this.add.text(SENTENCE.x, SENTENCE.y, text, style(22));
    // A long sentence is made smaller: at a width of 700 on a stage of 800 the size is 22 * 800 /
    // 1000, rounded down to 17. The lesson's own font counts only for a short one; without a
    // leading number in it the size is 22.
    const isLong = sentence.width + 200 > this.width;
    const size = isLong
      ? Math.floor((22 * this.width) / (sentence.width + 300))
      : parseInt(font ?? '', 10) || 22;
    sentence.fontSize = size;

    await ask(step, { say: this.dragPrompt(one), remind: { times: 3, idle: true } }, (asking) =>
      dropped(asking, { items: [loose], targets: [sentence] }),
    );
    loose.destroy();
    sentence.destroy();

    // The sentence with the blank is gone by now; this lays the full one out at the same place and
    // size, in pieces that can be coloured and moved singly.
    const pieces = this.layOut(step, text, word, size);
    await step.run((reading) =>
      readAlong(reading, {
        units: this.unitsOf(pieces),
        times: question2.time,
        sound: read,
        colours: ['#000', LIT],
      }),
    );

    // Case is ignored because layOut may have given the word a capital.
    const isWord = (piece: string) => piece.trim().toLowerCase() === word.toLowerCase();
    const kept = pieces.filter((piece) => isWord(piece.text));
    // If the word occurs more than once, only its last occurrence lights up, though all of them
    // are kept.
    await step.say(sound, { lit: [this.light(kept.slice(-1), LIT)] });
    strip.destroy();
    for (const piece of pieces) if (!kept.includes(piece)) piece.visible = false;
    const row = { x: ROW.x, y: ROW.y + ROW.height * index };
    await Promise.all(
      kept.map((piece) => {
        // Brings back the lesson's own spelling, so 'Wind' from the start of a sentence enters the
        // list as 'wind'.
        piece.setText(word);
        return step.move(piece, row, 1000);
      }),
    );
    await step.say(table.letsKeepThisWordInYourNoteBook);
  }

  /** The picture lies a little askew. */
  protected glue(picture: Sprite, _one: Question): void {
    picture.rotation = this.util.rndInt(100) / 1000;
    // The tighter limit decides, and a small picture is never enlarged: 800 by 250 gives 0.5, 200
    // by 100 stays at 1.
    picture.scale.set(Math.min(1, 400 / picture.width, 250 / picture.height));
  }

  /** The word is to be dragged into its sentence. */
  protected dragPrompt({ sound }: Question): Sounds {
    return [table.dragTheWord, sound, table.andPutItInTheSentence];
  }

  /** Each has a time of its own. */
  protected unitsOf(pieces: Text[]): readonly (readonly Text[])[] {
    return wordsOf(pieces);
  }

  /** The sentence with the word in its blank, word by word. */
  private layOut(step: Step, text: string, word: string, size: number) {
    // The blank may have any number of underscores: the text is cut before the first and after the
    // last.
    const before = text.includes('_') ? text.slice(0, text.indexOf('_')) : '';
    const after = text.slice(text.lastIndexOf('_') + 1);
    // True if nothing but spaces, bars or quotes comes before the blank, or if a full stop,
    // question mark or exclamation mark ends what does. 'The ____ blows' keeps the small letter,
    // 'Look! ____ blows' gets a capital.
    const begins = /(^|[.?!]+)$/.test(before.replace(/[\s|"]/g, ''));
    const shown = begins ? word.charAt(0).toUpperCase() + word.slice(1) : word;
    return write(step, before + shown + after, SENTENCE, style(size)).words;
  }

  private async review(step: Step) {
    const { questions } = this.data;
    this.createSprite(0, 0, table.bg);
    const rows = Math.ceil(questions.length / 2);
    // Keeps the last row at 550 or above: three rows stand at 350, 450 and 550, while five are 50
    // apart.
    const gap = rows > 3 ? 200 / (rows - 1) : 100;
    const cards = shuffled(questions).map(({ word }, k) =>
      Object.assign(this.createPlate(word, (k % 2) * 400 + 200, 350 + gap * Math.floor(k / 2)), {
        name: word,
      }),
    );
    const note = this.createSprite(0, 0, table.noteBg);
    await step.move(note, { y: -NOTEBOOK }, 500);
    // The notebook was created after the cards and would cover them.
    for (const card of cards) card.bringToTop();

    // Cards still to be found; one that is placed is taken out and can't be dragged again.
    const left = new Set(cards);
    for (const { word, sound } of shuffled(questions)) {
      const { answer } = await question(step, {
        // After a miss the full prompt is told only on request, as the wrong handler has already
        // said the word again.
        ask: (misses) => ({
          say: [table.findTheWord, sound, table.andPutItInTheNotebook],
          told: misses ? 'onRequest' : 'first',
          remind: { times: 3 },
        }),
        answer: (asking) =>
          dropped(asking, { items: [...left], targets: [note], hits: (card) => card.y <= NOTEBOOK }),
        isRight: ({ item }) => item.name === word,
        wrong: [
          async ({ back }, judged) => {
            await back(judged);
            await judged.say([table.choose, sound]);
          },
        ],
      });
      const { item: card, from } = answer;
      left.delete(card);
      // Keeps the arrangement of the cards on the notebook: a from.y of 350 becomes 80, and 550
      // becomes 280, still above its edge at 300.
      card.position.set(from.x, from.y - 270);
      await step.say(table.goodWork);
      await step.say(sound, { lit: [this.light(card.children as Text[], '#00f')] });
    }
    await this.end(step, note, cards);
  }

  /** All words are in the notebook. */
  protected async end(step: Step, _note: Sprite, _cards: readonly Sprite[]): Promise<void> {
    this.createSprite(320, 445, table.praise, { anchor: 0.5 });
    await step.say(table.rememberTheseWordNextTime);
    await leave(step, { say: table.letsGo });
  }

  private light(texts: Text[], colour: string): Light {
    return otherLook(texts, { fill: colour });
  }

  private drawPage() {
    this.createSprite(0, 0, table.bg);
    this.createSprite(0, 0, table.noteBg);
  }

  private createPlate(word: string, x: number, y: number) {
    const plate = this.createSprite(x, y, draw([table.wideTip0, table.wideTip1, table.wideTip2]), {
      anchor: 0.5,
    });
    // The text must stay the plate's first child: the sentence page takes it from children[0], and
    // the review colours the children as texts.
    fit(this.add.text(0, 0, word, style(58), plate), plate.width - 30).anchor.set(0.5);
    return plate;
  }

  /** Anywhere in the lower half, but not one over another. */
  private tilePlaces([{ width, height }, ...others]: Sprite[]) {
    const places: { x: number; y: number }[] = [];
    // Two tiles overlap only if they are too close both across and down. With tiles 60 wide,
    // centres 60 apart in x are free at any height.
    const isFree = (place: { x: number; y: number }) =>
      places.every(({ x, y }) => Math.abs(x - place.x) >= width || Math.abs(y - place.y) >= height);
    const across = Math.floor(TILES.width / width);
    const onGrid = (i: number) => ({
      x: TILES.x + width * (i % across),
      y: TILES.y + height * Math.floor(i / across),
    });
    const anywhere = () => ({
      x: TILES.x + this.util.rndInt(TILES.width),
      y: TILES.y + this.util.rndInt(TILES.height),
    });
    // The first tile was split off for its size, so counting up to and including others.length
    // gives one place for each tile.
    for (let i = 0; i <= others.length; i++) {
      const drawn = Array.from({ length: DRAWS }, anywhere);
      const grid = Array.from({ length: 3 * across }, (_, k) => onGrid(k));
      // Random places are tried first, then the grid in order. If all are taken, the first draw is
      // used although it overlaps, so a long word still gets all its tiles.
      places.push([...drawn, ...grid].find(isFree) ?? drawn[0]);
    }
    return places;
  }
}
