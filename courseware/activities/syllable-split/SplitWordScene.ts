/*
 * Plays one round of splitting a word: a cloud with the letters slides in, a ball is dragged along
 * them, and the number of letters in front of the gap is compared with the right one. The
 * constructor places everything and notes where the letters stand; `play` then runs the round in
 * order. `#behind` links the parts: `#pushLetters` changes it while the ball moves,
 * `#dragAndCheck` returns it, and it keeps its value from one try to the next. At the end the big
 * cloud gives way to two smaller ones with a part of the word on each.
 */
import { Easing, type Group } from '#stage';
import { draw, LetterRow, otherLook, pauseOnly, prompt, question, type Sounds, type Step } from '#flow';
import { tell } from '#flow/awaited';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table, { positions } from './static-resource';

export interface SyllableInfo {
  word: string;
  /** The last letter of the first syllable. */
  correctIndex: number;
  /** Which of the six explanations follows a wrong split. */
  soundType: number;
  /** The letters that are lit with each of its sounds. */
  HighlightLetter: number[][];
}

const STYLE = { font: 'Century Gothic', fontWeight: 'bold', fontSize: '50pt', fill: '#000000' };
const BLACK = '#000000';
const YELLOW = '#FFFF00';
const ORANGE = '#EC6800';
const GAP = 25;

/** A word on a cloud. A ball that is dragged along it pushes the letters behind it away from the others. */
export class SplitWordScene {
  readonly #step: Step;
  readonly #info: SyllableInfo;
  readonly #isFirst: boolean;
  readonly #group: Group;
  readonly #row: LetterRow;
  /** Where the letters stand in the whole word. */
  readonly #homes: number[];
  readonly #ball: SpriteNew;
  readonly #check: SpriteNew;
  /** How many letters the ball has pushed away. */
  #behind = 0;

  /** On the first page the check button is explained. */
  constructor(step: Step, info: SyllableInfo, isFirst: boolean) {
    const { game } = step;
    const { group, cloud, word, lighting, submitBtn } = positions;
    this.#step = step;
    this.#info = info;
    this.#isFirst = isFirst;
    this.#group = step.own(game.add.group());
    // At -700 the cloud is out of sight: its right edge is at 371 + 320 = 691 in the group, so at
    // -9 on the stage.
    this.#group.x = group.x;
    this.#group.add(game.createSprite(cloud.x, cloud.y, table.cloud, { anchor: 0.5 }));
    this.#row = new LetterRow(step, [...info.word], STYLE, word, this.#group);
    this.#row.group.position.set(word.x, word.y);
    // Taken before anything is pushed. `#pushLetters` works out each place from these, so repeated
    // shifts never add up.
    this.#homes = this.#row.letters.map(({ x }) => x);
    this.#ball = game.createSprite(lighting.x, lighting.y, table.lighting, { anchor: 0.5 });
    this.#group.add(this.#ball);
    // Not in the group, so it doesn't slide in with the cloud, and has to be shown and hidden on
    // its own.
    this.#check = step.sprite(submitBtn.x, submitBtn.y, table.graySubmitBtn, { anchor: 0.5 });
    this.#check.visible = false;
  }

  async play(mark: (misses: number, isRight: boolean) => void) {
    const step = this.#step;
    const { correctIndex } = this.#info;
    pauseOnly(step);
    // Not awaited, so that the wind blows while the cloud slides.
    void step.say(table.wind);
    await step.move(this.#group, { x: 0 }, 1000, Easing.Quartic.Out);
    this.#check.visible = true;

    // The first miss brings the rule, the second the vowels. The third brings nothing, as the
    // right split is shown straight after it.
    const { right, misses } = await question<number>(step, {
      ask: () => undefined,
      answer: (asking, missed) => this.#dragAndCheck(asking, missed),
      // One is a count, the other a place counted from 0: for rabbit with index 2, three letters
      // must stand in front of the gap.
      isRight: (letters) => letters === correctIndex + 1,
      wrong: [(_, judged) => this.#explain(judged), (_, judged) => this.#showVowels(judged), () => {}],
      tries: 3,
      mark,
    });
    pauseOnly(step);
    // Only for a split that is right at once; a later one still gets the praise below.
    if (right && !misses) await step.say(table.ding);
    this.#ball.visible = this.#check.visible = false;
    await this.#strike();
    await this.#readSyllables(right ? draw(table.sounds) : table.message7);
  }

  /** Gives how many letters stand in front of the gap. After a miss they can be checked again as they are. */
  async #dragAndCheck(asking: Step, misses: number): Promise<number> {
    const remind = { after: 20, lit: true, idle: true };
    const flash = (thing: SpriteNew, plain: { image: string }, lit: { image: string }) =>
      new TextureFlasher(asking.game, thing, [plain.image, lit.image], { duration: 200 });

    const ballFlash = flash(this.#ball, table.lighting, table.highLighting);
    const told = prompt(asking, {
      say: misses ? table.message5 : table.message9,
      lit: [ballFlash],
      remind,
    });
    // The ball can't be dragged until `told` resolves. At the first try the check button waits for
    // the ball to be let go; after a miss it is open at once, with the old split still in
    // `#behind`.
    const released = told.then(() => this.#openBall(asking));
    if (!misses) await released;
    if (!misses && this.#isFirst) {
      const checkFlash = flash(this.#check, table.graySubmitBtn, table.submitBtn);
      await prompt(asking, { say: table.message10, lit: [checkFlash], remind });
    }
    asking.light(otherLook(this.#check, table.submitBtn));
    await asking.pressed([this.#check]);
    return this.#behind;
  }

  /** The ball can be dragged until the step ends. Over when it is let go for the first time. */
  #openBall(asking: Step): Promise<void> {
    const ball = this.#ball;
    const { letters } = this.#row;
    const last = letters.length - 1;
    // With a ball 72 wide, the tip can get 20 - 18 = 2 past the last letter.
    const end = positions.word.x + this.#homes[last] + letters[last].width + 20;
    let before = ball.x;
    const moved = () => {
      // The limits come first, so that the direction is judged from where the ball really stands.
      ball.x = Math.min(Math.max(ball.x, positions.lighting.x), end);
      this.#pushLetters(ball.x > before);
      before = ball.x;
    };
    const { correctIndex } = this.#info;
    // A tip 30% into this letter is below the 0.6 in `#pushLetters`, so a ball that comes from the
    // left pushes the letters up to this one. The middle of the ball is a quarter of its width to
    // the right of the tip.
    const right = this.#row.edge(correctIndex) + 0.3 * letters[correctIndex].width;
    tell(asking, { items: [ball], targets: [{ x: right + ball.width / 4, y: ball.y }] });
    return new Promise((resolve) => {
      ball.inputEnabled = true;
      ball.drag = { vertical: false };
      ball.events.onDragUpdate.add(moved);
      ball.events.onDragStop.addOnce(() => resolve());
      // Each try opens the ball again. Without this, `moved` would pile up on it and the ball
      // would stay loose after the question.
      asking.atEnd(() => {
        ball.inputEnabled = false;
        ball.drag = null;
        ball.events.onDragUpdate.remove(moved);
      });
    });
  }

  /** The gap follows the tip of the ball. */
  #pushLetters(isToRight: boolean) {
    const { letters } = this.#row;
    const tip = this.#ball.x - this.#ball.width / 4;
    const under = letters.findIndex(({ width }, i) => {
      const edge = this.#row.edge(i);
      return edge < tip && tip < edge + width;
    });
    // The tip is beside the word or exactly on an edge: the gap stays as it is.
    if (under < 0) return;
    const share = (tip - this.#row.edge(under)) / letters[under].width;
    // Going right, the first 60% of a letter pushes it away: 0.3 into letter 2, the count becomes
    // at least 3. Going left, the first 40% takes it back: the count becomes at most 2. `Math.max`
    // and `Math.min` keep the gap from moving against the ball.
    if (isToRight && share < 0.6) this.#behind = Math.max(this.#behind, under + 1);
    if (!isToRight && share < 0.4) this.#behind = Math.min(this.#behind, under);
    for (const [i, letter] of letters.entries()) letter.x = this.#homes[i] - (i < this.#behind ? GAP : 0);
  }

  /** Why the word doesn't split there. */
  async #explain(step: Step) {
    const { soundType, HighlightLetter } = this.#info;
    const row = this.#row;
    pauseOnly(step);
    row.paint(YELLOW, ...(HighlightLetter[0] ?? []));
    await step.say(table.errorSound);
    // `soundType` counts from 1. Sound i goes with the letters in list i; where a list is missing,
    // an empty one stands in.
    for (const [i, sound] of (table.wrongSounds[soundType - 1] ?? []).entries()) {
      row.paint(YELLOW, ...(HighlightLetter[i] ?? []));
      await step.say(sound);
      row.paint(BLACK, ...row.letters.keys());
    }
  }

  async #showVowels(step: Step) {
    pauseOnly(step);
    // Only the small letters a, e, i, o and u count: rabbit gives places 1 and 4. They stay yellow
    // afterwards.
    const vowels = [...this.#info.word].flatMap((letter, i) => ('aeiou'.includes(letter) ? i : []));
    this.#row.paint(YELLOW, ...vowels);
    await step.say([table.errorSound, table.message6]);
  }

  async #strike() {
    const x = this.#row.edge(this.#info.correctIndex) - 63;
    const lightning = new SilPlayer(this.#step.game, table.sil.json, { x, playSpeed: 6, isLoop: false });
    // The thunder sets the length of the step; the cloud may go only when it is over.
    await this.#step.run(async (striking) => {
      striking.own(lightning).restart();
      await striking.say(table.thunder);
    });
    this.#group.visible = false;
  }

  async #readSyllables(sound: Sounds) {
    const step = this.#step;
    const { word, correctIndex } = this.#info;
    const { leftCloud, rightCloud, text1, text2 } = positions;
    step.sprite(leftCloud.x, leftCloud.y, table.leftCloud, { anchor: 0.5 });
    step.sprite(rightCloud.x, rightCloud.y, table.rightCloud, { anchor: 0.5 });
    // `slice` leaves out its end, hence the 1: index 2 makes rab and bit.
    const syllables = [word.slice(0, correctIndex + 1), word.slice(correctIndex + 1)].map((text, i) => {
      const { x, y } = [text1, text2][i];
      const syllable = step.own(step.game.add.text(x, y, text, STYLE));
      syllable.anchor.set(0.5);
      return syllable;
    });
    await step.say([sound, table.readEachSyllable].flat());
    for (const syllable of syllables) {
      // A step for each part, so that the orange of one is over before the next one is lit.
      await step.run((reading) => {
        reading.light(otherLook(syllable, { fill: ORANGE }));
        return reading.wait(2500);
      });
    }
  }
}
