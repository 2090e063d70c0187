/*
 * Runs a timed word hunt: the child picks a ship, reviews the words, then presses falling stones
 * that show the spoken word until 90 seconds are over. `playRound` keeps one target at a time,
 * drops stones and hands each hit to `blast`, which raises score, bar and level and lets the ship
 * fly and fire. Two steps are in use: the round stops with the clock, while hits and debris run on
 * the game's step and can finish after it. `#counts` gathers right and wrong presses per word, and
 * the final lists and results are made from it.
 */
import { type Graphics, type Group, page, type Sprite } from '#stage';
import { Activity, ask, draw, fit, leave, type Media, pauseOnly, prompt, type Step } from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { explode, SpaceShip } from './parts/SpaceShip';
import table from './static-resource';

interface Word {
  text: string;
  sound: string;
}

/** `list0`, `list1` … have the words that the stones show, level by level. */
interface Lesson extends Partial<Record<`list${number}`, string[]>> {
  words: Word[];
  /** Right words that fill the bar. */
  rightAmount: number;
  /** Scores that lead to the next level, each with its colour. */
  levelUpArr: Record<number, number | undefined>;
}

const PLAY_TIME = 90_000;
const FIRST_COLOUR = 0x66ffff;
const FONT = 'Century Gothic';

/** Stones with words fall through space: the child blasts those that show the word that is heard. */
export default class Blaster extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], cutOuts: [table.gameOverSil] });

  /**
   * Has one entry per text, in the order of the lesson; `showFinalWordList` uses that order as the
   * question number, so texts must differ.
   */
  readonly #counts = new Map(this.data.words.map(({ text }) => [text, { right: 0, wrong: 0 }]));
  #level = 0;
  #score = 0;
  #target!: Word;
  #wash!: Graphics;
  #stones!: Group;
  #ships!: Group;
  #ship!: SpaceShip;
  #lifeBar!: Sprite;

  protected override canPlay() {
    const { words, list0 } = this.data;
    return words.length > 0 && Boolean(list0?.length);
  }

  protected async play(step: Step) {
    this.createSprite(0, 0, table.bg);
    // Created here, under stars and stones, and later only redrawn, so a new colour keeps its
    // place in the layers.
    this.#wash = this.add.graphics();
    this.drawRect(FIRST_COLOUR);
    const stars = this.add.tileSprite(0, 0, this.width, this.height, table.star.image);
    this.#stones = this.add.group();
    this.#ships = this.add.group();
    this.createSprite(0, 0, table.border);
    // Anchored at the bottom, so the bar grows upwards from y = 561 as its scale goes from 0 to 1.
    this.#lifeBar = this.createSprite(31, 561, table.bloodBar, { anchor: [0.5, 1] });
    this.#lifeBar.scale.y = 0;
    this.initQuestionList(this.data.words.length);

    pauseOnly(step);
    this.#ship = await step.run((choice) => this.chooseShip(choice));
    void step.move(this.#ship, { x: 400, y: 500 }, 600);
    await step.wait(1000);
    await step.run((review) => this.showWords(review));

    step.eachFrame(() => (stars.tilePosition.y += 0.5));
    this.playSoundLoop(table.bg.sound).play();
    // The round has no end of its own; the clock is what ends this wait.
    await step.first<void>(
      (round) => this.playRound(round, step),
      (clock) => clock.wait(PLAY_TIME),
    );
    pauseOnly(step);
    await this.flyAway(step);
    await this.showFinalWordList(step);
    await leave(step, { say: table.clickLetsGo, flash: 'heard', remind: { times: 3 } });
  }

  private drawRect(colour: number) {
    this.#wash.clear().beginFill(colour, 0.2).drawRect(0, 0, this.width, this.height);
  }

  private async chooseShip(step: Step): Promise<SpaceShip> {
    this.#ships.add(step.sprite(400, 300, table.blank, { anchor: 0.5 }));
    const ships = table.spaceship.images.map((image, i) => {
      const [sound, isTwo] = [table.fire.sounds[i], table.spaceship.isTwo[i]];
      const ship = new SpaceShip(this, image, { image: table.bullet.images[i], sound, isTwo });
      ship.position.set(180 + 140 * i, 300);
      return this.#ships.add(ship);
    });
    await step.say(table.areYouReadyAdventure);
    const chosen = await ask(
      step,
      { say: table.chooseForAdventure, told: 'meanwhile', remind: { times: 3 } },
      (asking) => asking.pressed(ships),
    );
    for (const ship of ships) if (ship !== chosen) ship.destroy();
    return chosen;
  }

  private async showWords(step: Step) {
    await step.say(table.letsQuicklyReviewWords);
    for (const [i, { text, sound }] of this.data.words.entries()) {
      const style = { font: `bolder 36px ${FONT}`, fill: '#ffff00' };
      const label = step.own(this.add.text(400, 100 + 44 * i, text, style));
      label.anchor.set(0.5);
      await step.say(sound);
      label.fill = '#ffffff';
      await step.wait(300);
    }
    await step.wait(500);
    await step.say([table.clickTheRightWord, table.goodLuck]);
  }

  /** Goes on until its time is over. What flies then flies on: it belongs to the game. */
  private playRound(round: Step, game: Step): Promise<never> {
    let asking = round.inner();
    const next = () => {
      asking.end();
      asking = round.inner();
      void this.askFor(asking, draw(this.data.words));
    };
    // The comparison is made when the stone is pressed, not when it was dropped: a stone that was
    // wrong while falling is right if its word has become the target since.
    const press = async (stone: SpriteNew, word: string) => {
      if (word === this.#target.text) {
        void this.blast(game, stone, word);
        await round.wait(300);
        next();
        return;
      }
      stone.miravoFilters = [this.FiltersObject.grayFilter];
      // Charged to the word that was asked for; the word on the stone may not be in `#counts` at
      // all.
      this.#counts.get(this.#target.text)!.wrong++;
      void round.say([table.pum, this.#target]);
    };
    next();

    const drop = () => {
      // One drop in five is the target for certain; the others are drawn from the level's list,
      // which may contain it as well.
      const word = page.random() < 0.2 ? this.#target.text : draw(this.wordsOfLevel());
      const stone = this.createStone(round, word);
      // The promise settles once, so a stone counts one press and a grey one cannot be charged
      // again.
      void round.pressed([stone]).then(() => press(stone, word));
    };
    drop();
    round.every(1200, drop);
    round.every(400, () => this.dropDebris(game));
    return new Promise(() => {});
  }

  /** Says the word again and again until the next one takes its place. */
  private async askFor(step: Step, target: Word) {
    this.#target = target;
    void prompt(step, { say: [table.click, target], told: 'onRequest' });
    void step.say(target);
    for (let time = 1; ; time++) {
      await step.wait(3000);
      // With `time` at 4, 9 or 14 the instruction is said too, otherwise the word alone. The loop
      // stops when `next` ends this step.
      await step.say(time % 5 === 4 ? [table.click, target] : target);
    }
  }

  private wordsOfLevel(): string[] {
    // Goes down to the nearest level with words: at level 3 with just `list1` filled, `list1` is
    // used, and level 0 falls to `list0`.
    for (let level = this.#level; level > 0; level--) {
      const list = this.data[`list${level}`];
      if (list?.length) return list;
    }
    return this.data.list0!;
  }

  private createStone(round: Step, word: string): SpriteNew {
    const stone = round.sprite(50 + 700 * page.random(), -50, draw(table.stoneArr.images), { anchor: 0.5 });
    const style = { font: `bolder 24px ${FONT}`, fill: '#ffffff' };
    const label = this.add.text(0, 0, word, style, this.#stones.add(stone));
    label.anchor.set(0.5);
    fit(label, 116);
    void round.move(stone, { y: 650 }, 8000).then(() => stone.destroy());
    return stone;
  }

  private dropDebris(game: Step) {
    const x = 800 * page.random();
    const piece = this.createSprite(x, -100, draw(table.fragments.images), { anchor: 0.5 });
    this.#stones.add(piece).sendToBack();
    const place = { x: x + 200 * (page.random() - 0.5), y: 700 };
    void game.move(piece, place, 12_000).then(() => piece.destroy());
  }

  private async blast(game: Step, stone: Sprite, word: string) {
    // Everything up to the flight runs without waiting, so a hit counts even if the clock runs out
    // while the ship flies.
    this.#score++;
    this.#counts.get(word)!.right++;
    this.#lifeBar.scale.y = Math.min(1, this.#score / this.data.rightAmount);
    // Keys are exact scores: with { 2: 0xff0000 } the second hit raises the level. The score grows
    // by one, so no whole number from 1 on is passed over.
    const colour = this.data.levelUpArr?.[this.#score];
    if (colour) {
      this.#level++;
      this.drawRect(colour);
      this.playOneSound(table.dulalala.sound);
    }
    await this.#ship.flyTo(game, stone);
    await this.#ship.fire(game, stone);
    explode(game, stone, this.#stones, () => draw(table.fragments.images));
    stone.destroy();
  }

  private async flyAway(step: Step) {
    await step.wait(1000);
    this.#ship.rotation = 0;
    await step.say(table.biuWeAreArrive);
    const sound = this.playSoundLoop(table.flyAway.sound, 1, false);
    sound.play();
    // The climb is 600 pixels in 1200 ms, 2 ms per pixel: from y = 500 the ship needs about 1000
    // ms to the top edge, and the sound stops then.
    void step.wait(2 * Math.max(0, this.#ship.y)).then(() => sound.stop());
    await step.move(this.#ship, { y: this.#ship.y - 600 }, 1200);
  }

  /** Words that went well are green, the others are to be practised again. */
  private async showFinalWordList(step: Step) {
    for (const [y, board] of [
      [300, table.blank],
      [228, table.greenBorder],
      [372, table.redBorder],
    ] as const)
      this.createSprite(400, y, board, { anchor: 0.5 });
    const again: string[] = [];
    const blasted: string[] = [];
    [...this.#counts].forEach(([word, { right, wrong }], i) => {
      // More than two right presses are needed for each wrong one; a word with no presses gives 0
      // > 0 and goes to practice.
      const isBlasted = right > 2 * wrong;
      (isBlasted ? blasted : again).push(word);
      this.answerQuestion(i, isBlasted);
    });
    const options = { x: 275, y: 70, isLoop: false, playSpeed: 3, autoPlay: true };
    new SilPlayer(this, table.gameOverSil, options).ignoreChildInput = true;

    this.listWordsOnBoard(blasted, 228);
    if (blasted.length) void step.wait(3000).then(() => this.listWordsOnBoard(again, 372));
    else this.listWordsOnBoard(again, 372);
    await step.say([
      ...(blasted.length ? [table.greatJobYouHaveBlasterTheseWords] : []),
      ...(again.length ? [table.practiceAgain] : []),
    ]);
  }

  /** Three in a row, as large as the board lets them be. */
  private listWordsOnBoard(words: string[], y: number) {
    const list = this.add.group();
    words.forEach((word, k) => {
      const style = { font: `bolder 32px ${FONT}`, fill: '#ffffff' };
      // The fifth word (k = 4) stands at x = 170, y = 42; the limit of 156 leaves 14 between
      // columns.
      fit(this.add.text(170 * (k % 3), 42 * Math.floor(k / 3), word, style, list), 156);
    });
    fit(list, 530, 128);
    list.position.set(400 - list.width / 2, y - list.height / 2);
  }
}
