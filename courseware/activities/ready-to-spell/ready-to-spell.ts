import type { Sprite, Text } from '#stage';
import { Activity, leave, type Media, offer, opening, question, type Step, tapped } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { Tile } from './parts/Tile';
import table from './static-resource';

interface Word {
  letter: string;
  /** Which letters are given. */
  blank: boolean[];
  letterAll: string[];
  /** For each blank the place of its letter in `letterAll`. */
  letterArr: number[];
  sound: string;
  secoud: { sound: string };
}

interface Lesson {
  isShowDemo?: boolean;
  demo?: { data: { word: string; choiceWord: string[]; wordIndex: number[]; sound: string } };
  pages: Word[][];
}

const { pageImages: images, pageSounds: sounds } = table;
const LINE = { x: 75, y: 346, step: 105 };
const ROW = { x: 30, y: 430, step: 95 };
const LIST = { x: 75, y: 25, column: 200, row: 50, length: 3 };
const DEMO_PROMPTS = [sounds.clickTheFirstWord, sounds.clickNextWord, sounds.clickLastWord];

/** Missing letters are tapped onto their lines until the word is right. */
export default class ReadyToSpell extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  #button!: Sprite;
  #ring!: Sprite;
  readonly #spelt: Text[] = [];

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
    this.#ring = this.createSprite(650, 250, images.currentBtn, { alpha: 0 });
    this.#button = this.createSprite(662, 262, images.btn);
    if (isShowDemo && demo) await step.run((turn) => this.renderDemo(turn, demo.data));

    for (const words of pages) {
      for (const [i, word] of words.entries()) await step.run((turn) => this.spell(turn, word, words[i - 1]));
    }
    await this.finishSpell(step);
  }

  /** Shows the moves with a short word: in, out again, in, and the button. */
  private async renderDemo(
    step: Step,
    { word, choiceWord, wordIndex, sound }: NonNullable<Lesson['demo']>['data'],
  ) {
    const lines = this.createLines(step, word.length);
    const tiles = choiceWord.map((letter, i) => step.own(new Tile(this, letter, ROW.x + ROW.step * i, 411)));
    await step.say([sounds.letsLearnToSpellGame, sound]);
    const right = [...word].map((_, k) => tiles[wordIndex[k]]);
    const put = (k: number) => right[k].position.set(lines[k].x, lines[k].y - 105);
    for (const k of right.keys()) {
      const said = [DEMO_PROMPTS[Math.min(k, word.length > 1 && k === word.length - 1 ? 2 : 1)], sound];
      await this.pressLit(step, right[k], k === 0 ? [DEMO_PROMPTS[0], sound] : said);
      put(k);
      await step.say(sounds.andPutItHere);
    }
    const last = right.length - 1;
    await step.say(sounds.IfYouWantChangeTheLetter);
    await this.pressLit(step, right[last], [sounds.clickHere]);
    right[last].position.set(right[last].home.x, right[last].home.y);
    await this.pressLit(step, right[last], [sounds.finishBadWordAgrin]);
    put(last);
    await step.run(async (turn) => {
      turn.light(this.flash(this.#ring));
      await turn.say(sounds.clickHereToSpell);
      await turn.pressed([this.#button]);
    });
    await step.say([sounds.clickVoice, sounds.goodJob]);
    await offer(step, { say: sounds.clickMoveOn, remind: 2 }, ['next']);
  }

  private async spell(step: Step, word: Word, before?: Word) {
    const lines = this.createLines(step, word.letter.length);
    const places = lines.map(({ x, y }) => ({ x, y: y - 105 }));
    const given = [...word.letter].map((letter, i) =>
      word.blank[i] ? step.own(new Tile(this, letter, places[i].x, places[i].y, true)) : undefined,
    );
    const blanks = places.filter((_, i) => !given[i]);
    const letters = [...word.letter].filter((_, i) => !given[i]);
    const tiles = word.letterAll.map((letter, i) =>
      step.own(new Tile(this, letter, ROW.x + ROW.step * i, ROW.y)),
    );
    const prompt = before
      ? [sounds.change, before.sound, sounds.toSpell, word.sound]
      : [sounds.spelltheGreyWord, word.sound];

    let placed: (Tile | undefined)[] = [];
    let isHelped = false;
    /** In the help each right tile has its own line, or another one that needs its letter. */
    const own = (tile: Tile) => {
      const mine = word.letterArr.indexOf(tiles.indexOf(tile));
      if (!placed[mine] || placed[mine] === tile) return mine;
      return letters.findIndex((letter, i) => letter === tile.letter && !placed[i]);
    };
    const isFull = () => letters.every((_, i) => placed[i]);
    const isRight = (tile: Tile | undefined, i: number) => tile?.letter === letters[i];

    await question(step, {
      ask: (misses) => ({
        say: misses ? [sounds.choiceLetterSay, word.secoud] : prompt,
        open: before && !misses ? 'now' : 'heard',
        remind: 2,
      }),
      answer: (asking) =>
        new Promise<void>((resolve) => {
          let ready: Step | undefined;
          const changed = () => {
            ready?.end();
            if (!isFull()) return;
            ready = asking.inner();
            ready.light(this.flash(this.#ring));
            void ready.pressed([this.#button]).then(() => resolve());
          };
          const pieces = isHelped
            ? tiles.filter((tile) => word.letterArr.includes(tiles.indexOf(tile)))
            : tiles;
          const open = isHelped ? pieces.filter((tile) => !placed.includes(tile)) : pieces;
          placed = tapped(
            asking,
            { pieces: open, slots: blanks, own: isHelped ? own : undefined, changed },
            placed,
          );
          changed();
        }),
      isRight: () => letters.every((_, i) => isRight(placed[i], i)),
      wrong: [
        async (_, judged) => {
          this.spellWrongCommon(placed, isRight);
          await judged.say(sounds.thatsNotClockSpelling);
        },
        async (_, judged) => {
          this.spellWrongCommon(placed, isRight);
          isHelped = true;
          for (const [i, tile] of tiles.entries()) if (word.letterArr.includes(i)) tile.ring.visible = true;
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
      placed[i] = undefined;
    }
  }

  private addToList(word: string) {
    const n = this.#spelt.length;
    const x = LIST.x + LIST.column * Math.floor(n / LIST.length);
    const y = LIST.y + LIST.row * (n % LIST.length);
    this.#spelt.push(this.add.text(x, y, word, { font: 'Century Gothic', fontWeight: 'bold', fontSize: 40 }));
  }

  private async finishSpell(step: Step) {
    this.#button.destroy();
    this.#ring.destroy();
    const praise = this.createSprite(this.width / 2, this.height - 100, images.goodWork, {
      anchor: [0.5, 1],
    });
    praise.name = 'goodWork';
    const colour = (fill: string) => () => {
      for (const word of this.#spelt) word.fill = fill;
    };
    await step.say(sounds.LookAllTheWordSpell, {
      lit: [{ start: colour('#2380FE'), stop: colour('black') }],
    });
    await leave(step, { say: sounds.clickThisGo, flash: 'heard', remind: { times: 2, lit: true } });
  }

  private createLines(step: Step, count: number) {
    return Array.from({ length: count }, (_, i) =>
      step.own(this.createSprite(LINE.x + LINE.step * i, LINE.y, images.wordLine)),
    );
  }

  private flash(sprite: Sprite) {
    return new ObjectPropertyFlasher(this, sprite, 'alpha', [0, 1], { duration: 350 });
  }

  private pressLit(step: Step, tile: Tile, say: { sound: string }[] | (string | { sound: string })[]) {
    return step.run(async (turn) => {
      turn.light(new ObjectPropertyFlasher(this, tile.ring, 'visible', [false, true], { duration: 350 }));
      await turn.say(say);
      await turn.pressed([tile]);
    });
  }
}
