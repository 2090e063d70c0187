/*
 * Leads a child through a spelling lesson: an opening, a demonstration if the lesson asks for it,
 * one question for each word and a closing look at the words. Lines and tiles belong to the step
 * of their word, while the button, its ring and the list of spelled words stay from word to word.
 * Within a word, `placed` drives everything: full lines light the button, its press ends the
 * answer, and the judging sends wrong letters home or, at the second miss, turns on the help.
 */
import type { Sprite, Text } from '#stage';
import {
  Activity,
  ask,
  fit,
  leave,
  type Media,
  offer,
  opening,
  otherLook,
  type Prompt,
  prompt,
  question,
  type Sounds,
  type Step,
  tapped,
  type Told,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { Tile } from './parts/Tile';
import table from './static-resource';

interface Word {
  letter: string;
  /** Which letters are given. */
  blank: boolean[];
  /**
   * The letters of the row from left to right, wrong ones among them. A tile's place in the row is
   * its index here.
   */
  letterAll: string[];
  /** For each blank the place of its letter in `letterAll`. */
  letterArr: number[];
  sound: string;
  /**
   * The letters of the word one by one, heard after a miss.
   */
  secoud: { sound: string };
}

interface Lesson {
  isShowDemo?: boolean;
  /**
   * `wordIndex` gives for each letter of `word` its place in `choiceWord`: "cat" from t, o, c, a,
   * p is 2, 3, 0.
   */
  demo?: { data: { word: string; choiceWord: string[]; wordIndex: number[]; sound: string } };
  pages: Word[][];
}

const { pageImages: images, pageSounds: sounds } = table;
const LINE = { x: 75, y: 346, step: 105 };
/** The lines of a long word begin further left and end before the spell button. */
const LONG = { letters: 6, x: 20, end: 645 };
const ROW = { x: 30, y: 430, step: 95, end: 790 };
/**
 * `above` is measured from the top of a tile to its line: with the line at 346 the tile stands at
 * 241 and, being 92 high, ends 13 above the line.
 */
const TILE = { width: 86, above: 105 };
const LIST = { x: 75, y: 25, column: 200, row: 50, length: 3, width: 185 };
const TWICE = { times: 2 };
const DEMO_PROMPTS = [sounds.clickTheFirstWord, sounds.clickNextWord, sounds.clickLastWord];

/** Missing letters are tapped onto their lines until the word is right. */
export default class ReadyToSpell extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  #button!: Sprite;
  #ring!: Sprite;
  readonly #spelt: Text[] = [];

  protected override canPlay() {
    // The check for an empty list is needed because `every` is true for one. A word without blanks
    // is refused too, as it leaves nothing to tap.
    const words = this.data.pages.flat();
    return (
      words.length > 0 &&
      words.every(({ blank, letterAll, letterArr }) =>
        [blank, letterAll, letterArr].every((list) => list.length > 0),
      )
    );
  }

  protected async play(step: Step) {
    const { isShowDemo, demo, pages } = this.data;
    await step.screen((title) =>
      opening(title, {
        still: () => {
          this.createSprite(0, 0, images.bgImg);
          this.createSprite(175, 125, images.staticImg);
        },
        say: sounds.readyToSpell,
      }),
    );
    this.util.destroyAll();
    this.createSprite(0, 0, images.nextPageBgImg);
    // The ring is 120 wide and the button 96, so it starts 12 further left and higher to surround
    // it. It stays unseen at alpha 0 until it flashes.
    this.#ring = this.createSprite(650, 250, images.currentBtn, { alpha: 0 });
    this.#button = this.createSprite(662, 262, images.btnClosed);
    if (isShowDemo && demo) await step.run((turn) => this.renderDemo(turn, demo.data));

    // Lives outside both loops, so the first word of a page can still name the last word of the
    // page before.
    let before: Word | undefined;
    for (const words of pages) {
      for (const [i, word] of words.entries()) {
        const last = before;
        await step.run((turn) => this.spell(turn, word, i === 0, last));
        before = word;
      }
    }
    await this.finishSpell(step);
  }

  /** Shows the moves with a short word: in, out again, in, and the button. */
  private async renderDemo(
    step: Step,
    { word, choiceWord, wordIndex, sound }: NonNullable<Lesson['demo']>['data'],
  ) {
    const lines = this.createLines(step, word.length);
    const tiles = this.createRow(step, choiceWord, 411);
    await step.say([sounds.letsLearnToSpellGame, sound]);
    // The tiles in the order of the word, so `right[k]` belongs on `lines[k]`.
    const right = [...word].map((_, k) => tiles[wordIndex[k]]);
    const put = (k: number) => right[k].position.set(lines[k].x, lines[k].y - TILE.above);
    const last = right.length - 1;
    for (const k of right.keys()) {
      // The first letter is tested before the last, so a word of one letter gets the first prompt.
      const said = DEMO_PROMPTS[k === 0 ? 0 : k === last ? 2 : 1];
      await this.pressLit(step, right[k], { say: [said, sound] }, async (turn) => {
        const line = turn.sprite(lines[k].x - 8, lines[k].y - 7, images.currentLine, { alpha: 0 });
        await turn.say(sounds.andPutItHere, { lit: [this.flash(line)] });
      });
      put(k);
    }
    await step.say(sounds.IfYouWantChangeTheLetter, { lit: [this.flashFrame(right[last])] });
    // This press takes the last letter out and the next one puts it back. The tile is moved by
    // hand here, as `tapped` has no part in the demonstration.
    await this.pressLit(step, right[last], { say: sounds.clickHere, told: 'meanwhile' });
    right[last].position.set(right[last].home.x, right[last].home.y);
    await this.pressLit(step, right[last], { say: sounds.finishBadWordAgrin });
    put(last);
    const spell = { say: sounds.clickHereToSpell, told: 'meanwhile', remind: TWICE } as const;
    await ask(step, spell, (asking) => this.buttonPressed(asking));
    await step.say(sounds.clickVoice);
    for (const tile of right) step.light(this.flashFrame(tile, 6));
    await step.say(sounds.goodJob);
    await offer(step, { say: sounds.clickMoveOn, lit: ['next'], remind: { times: 2, lit: true } }, ['next']);
  }

  /** `isFirst` of its page; `before` is the word that was spelt last. */
  private async spell(step: Step, word: Word, isFirst: boolean, before?: Word) {
    const lines = this.createLines(step, word.letter.length);
    // All lines of a word share one scale. Tiles and their height above the line use it too, so a
    // long word shrinks evenly.
    const { x: size } = lines[0].scale;
    const places = lines.map(({ x, y }) => ({ x, y: y - TILE.above * size }));
    // Blanks stay in the list as undefined, so that its indices still match the letters of the
    // word.
    const given = [...word.letter].map((letter, i) =>
      word.blank[i] ? step.own(new Tile(this, letter, places[i].x, places[i].y, true)) : undefined,
    );
    // From here on blanks are counted without the given letters, as in `letterArr` and `placed`.
    // For "fish" with "f" and "i" missing, "f" is 0 and "i" is 1.
    const blanks = places.filter((_, i) => !given[i]);
    const letters = [...word.letter].filter((_, i) => !given[i]);
    const tiles = this.createRow(step, word.letterAll, ROW.y);
    for (const tile of [...given, ...tiles]) tile?.scale.set(size);
    const change = before && [sounds.change, before.sound, sounds.toSpell, word.sound];
    // On the first word of a page the change is said beforehand and the task is to fill in the
    // letters. On later words the change itself is the task.
    const task = (!isFirst && change) || [sounds.spelltheGreyWord, word.sound];
    if (isFirst) await step.say(change);

    // The tile on each blank, or undefined. It is declared outside the question so that right
    // letters stay there for the next try.
    let placed: (Tile | undefined)[] = [];
    let isHelped = false;
    /** In the help each right tile has its own line, or another one that needs its letter. */
    const ownLine = (tile: Tile) => {
      // A tile's own line can be taken by another tile with the same letter that was left there as
      // right. The tile then goes to a free line that needs this letter.
      const mine = word.letterArr.indexOf(tiles.indexOf(tile));
      if (!placed[mine] || placed[mine] === tile) return mine;
      return letters.findIndex((letter, i) => letter === tile.letter && !placed[i]);
    };
    // Goes through `letters` because `placed` starts empty, and `every` on an empty list would
    // call the word full.
    const isFull = () => letters.every((_, i) => placed[i]);
    // Compares letters, not tiles, so either of two equal tiles will do.
    const isRight = (tile: Tile | undefined, i: number) => tile?.letter === letters[i];

    await question(step, {
      ask: () => undefined, // what the voice button says changes with each tile
      answer: async (asking, misses) => {
        const say = misses ? [sounds.choiceLetterSay, word.secoud] : task;
        let telling: Step | undefined;
        const tell = (prompted: Sounds, told: Told = 'onRequest') => {
          // Ends the prompt before, so that its reminders do not go on beside the new one.
          telling?.end();
          telling = asking.inner();
          return prompt(telling, { say: prompted, told, remind: { times: 2, idle: true } });
        };
        // The first word of a page and a repeated try wait for this prompt before tiles can be
        // tapped. Otherwise the child may start while it is heard.
        if (isFirst || misses) await tell(say, 'first');
        else void tell(say, 'meanwhile');
        // With help on, wrong letters can no longer be tapped, nor can right ones that are already
        // on a line.
        const pieces = isHelped
          ? tiles.filter((tile, i) => word.letterArr.includes(i) && !placed.includes(tile))
          : tiles;
        await new Promise<void>((resolve) => {
          let ready: Step | undefined;
          const changed = () => {
            // Must be read before `ready` is cleared below. Ending that step puts the button out,
            // so a word that has a gap again cannot be checked.
            const wasReady = Boolean(ready);
            ready?.end();
            ready = undefined;
            if (isFull()) {
              tell(sounds.clickHereToSpell);
              ready = asking.inner();
              void this.buttonPressed(ready).then(() => resolve());
            } else if (wasReady) {
              // Reached when a letter is taken out of a full word. The prompt for the button no
              // longer fits, so the task comes back; taps on a word that was not full leave the
              // prompt alone.
              tell(isFirst ? say : task);
            }
          };
          const own = isHelped ? ownLine : undefined;
          // The returned list must be kept, since `isFull`, `ownLine` and the judging all read
          // `placed`.
          placed = tapped(asking, { pieces, slots: blanks, own, changed }, placed);
          if (isFull()) changed();
        });
        this.toolbar.showPauseBtnOnly();
      },
      // With help on there is nothing left to judge, because `ownLine` leads a tile to a line that
      // needs its letter.
      isRight: () => isHelped || letters.every((_, i) => isRight(placed[i], i)),
      wrong: [
        async (_, judged) => {
          await judged.say(sounds.clickVoice);
          this.spellWrongCommon(placed, isRight);
          await judged.say(sounds.thatsNotClockSpelling);
        },
        async (_, judged) => {
          await judged.say(sounds.clickVoice);
          this.spellWrongCommon(placed, isRight);
          // Takes effect in the next round, where `pieces` and `own` are chosen by it.
          isHelped = true;
          const right = tiles.filter((_tile, i) => word.letterArr.includes(i));
          for (const tile of [...given, ...right]) if (tile) tile.ring.visible = true;
          await judged.say(sounds.sorryThatsNotRightEither);
        },
      ],
    });
    for (const tile of [...placed, ...given]) if (tile) tile.ring.visible = true;
    await step.say([sounds.clickVoice, sounds.niceWorkYouSpell, word.sound]);
    this.addToList(word.letter);
  }

  /** Wrong letters go back to their row. */
  private spellWrongCommon(
    placed: (Tile | undefined)[],
    isRight: (tile: Tile | undefined, i: number) => boolean,
  ) {
    for (const [i, tile] of placed.entries()) {
      if (!tile || isRight(tile, i)) continue;
      tile.position.set(tile.home.x, tile.home.y);
      // Clears the place in the caller's own list, so the next round finds this blank open. Tiles
      // with the right letter keep theirs.
      placed[i] = undefined;
    }
  }

  private addToList(word: string) {
    const n = this.#spelt.length;
    // Fills columns from top to bottom, three words each. The fourth word has n = 3 and starts the
    // second column at x 275, y 25.
    const x = LIST.x + LIST.column * Math.floor(n / LIST.length);
    const y = LIST.y + LIST.row * (n % LIST.length);
    const style = { font: 'Century Gothic', fontWeight: 'bold', fontSize: 40 };
    this.#spelt.push(fit(this.add.text(x, y, word, style), LIST.width));
  }

  private async finishSpell(step: Step) {
    this.#button.destroy();
    this.#ring.destroy();
    const praise = this.createSprite(this.width / 2, this.height - 100, images.goodWork, {
      anchor: [0.5, 1],
    });
    praise.name = 'goodWork';
    // The texts were added to the game and not to a word's step, so they are still there to be
    // coloured.
    await step.say(sounds.LookAllTheWordSpell, { lit: [otherLook(this.#spelt, { fill: '#2380FE' })] });
    await leave(step, { say: sounds.clickThisGo, flash: 'heard', remind: { times: 2, lit: true } });
  }

  private createLines(step: Step, count: number) {
    const isLong = count >= LONG.letters;
    const x = isLong ? LONG.x : LINE.x;
    // Eight letters get a gap of (645 - 20 - 86) / 7 = 77 and a scale of 77 / 86, about 0.9, so
    // the last tile ends at 636. A long word has at least six letters, so the divisor cannot be
    // zero.
    const gap = isLong ? Math.min(LINE.step, (LONG.end - x - TILE.width) / (count - 1)) : LINE.step;
    const size = Math.min(1, gap / TILE.width);
    return Array.from({ length: count }, (_, i) => {
      const line = step.sprite(x + gap * i, LINE.y, images.wordLine);
      line.scale.set(size);
      return line;
    });
  }

  private createRow(step: Step, letters: string[], y: number) {
    // Up to eight tiles keep the full step of 95; nine get (790 - 30 - 86) / 8 = 84.25. The lower
    // limit of 1 avoids a division by zero for a single tile.
    const gap = Math.min(ROW.step, (ROW.end - ROW.x - TILE.width) / Math.max(1, letters.length - 1));
    return letters.map((letter, i) => step.own(new Tile(this, letter, ROW.x + gap * i, y)));
  }

  /** The spell button shines and can be pressed until the step ends. */
  private buttonPressed(step: Step) {
    step.light(otherLook(this.#button, images.btn));
    step.light(this.flash(this.#ring));
    return step.pressed([this.#button]);
  }

  private flash(sprite: Sprite) {
    return new ObjectPropertyFlasher(this, sprite, 'alpha', [0, 1], { duration: 350 });
  }

  private flashFrame(tile: Tile, times?: number) {
    return new ObjectPropertyFlasher(this, tile.ring, 'visible', [false, true], { duration: 350, times });
  }

  /** `then` comes between the prompt and the press. */
  private pressLit(step: Step, tile: Tile, told: Prompt, then?: (turn: Step) => Promise<unknown>) {
    return step.run((turn) => {
      turn.light(this.flashFrame(tile));
      // `told` is spread last, so a caller can replace the default reminder.
      return ask(turn, { remind: TWICE, ...told }, async (asking) => {
        if (then) await asking.run(then);
        return asking.pressed([tile]);
      });
    });
  }
}
