/*
 * Leads a child through checking an article: films, reading, picking the sentence that tells the
 * point, judging the evidence and stamping the result. `play` awaits these stages strictly in
 * turn, since `initUi` creates the sentences and the tick button that the later stages use.
 * Sentences are passed around as the same array objects, so a choice is checked by identity and
 * turned back into a lesson number with `indexOf`. `#done` carries progress from the child's
 * search into the guided review, which skips groups that are already finished. The boolean from
 * `judge` picks the stamp at the end.
 */
import { Easing } from '#stage';
import {
  Activity,
  ask,
  film,
  leave,
  type Media,
  paint,
  pauseOnly,
  question,
  type Step,
  whileHeld,
  write,
} from '#flow';
import type { SpriteNew } from '#framework/core/bitmapFilter';
import { Constant } from '#framework/core/Constant';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import table from './static-resource';

interface Place {
  x: number;
  y: number;
}

/**
 * Sentence numbers start at 0 and are positions in the lists that `write` returns. `pointIndex`
 * counts in the opening, the evidence numbers and groups count in the rest.
 */
interface Lesson {
  title: string;
  subtitle: string;
  fontSize?: string;
  /** The opening paragraph and the rest of the article. */
  startArtical: string;
  artical: string;
  /** Where both stand, while the child works and on the website. */
  articalPosition: Place[];
  /**
   * Used for the website page alone, so `canPlay` asks for two places here just when `isNeedVideo`
   * is set.
   */
  articalPosition1: Place[];
  /** The sentence of the opening that tells the point. */
  pointIndex: number;
  /** The sentences of the rest that are evidence, and the kind of each. */
  evidenceIndex: number[];
  /**
   * Runs parallel to `evidenceIndex`: the entry at a position is the kind of the evidence at the
   * same position. 0 is a fact, 1 a quote, 2 a statistic.
   */
  evidenceKindIndex: number[];
  /** Sentences that are looked at together. One in each group is evidence, or none of them all. */
  evidenceSentenceIndex: number[][];
  isNeedVideo?: boolean;
}

/**
 * Compared by reference throughout, so pass these arrays on as they are; a copy would no longer be
 * found by `indexOf`.
 */
type Sentence = WordPiece[];

const BLACK = '#000';
const GREY = '#7e7e7e';
const WHITE = '#fff';
const LIT = '#EFDD83';
const FOUND = '#91ef91';
const POINT = '#4683b5';
const POINT_GROUND = '#B0C4DE';
const BLINK = { duration: 300 };
const BOTTOM = 468;
/**
 * The order here and in `ANSWERS` follows the kind numbers, as `threeEvidence` and `hint_sounds`
 * do in the table. Reorder all four together.
 */
const KINDS = [table.instruct31, table.instruct32, table.instruct33];
const ANSWERS = [table.ans_fact, table.ans_quote, table.ans_stat];

/** The child checks an article as its editor: what is its point, and is there evidence for it? */
export default class EvidenceNeeded extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  #opening: Sentence[] = [];
  #body: Sentence[] = [];
  #checkButton!: SpriteNew;
  #hintButton?: SpriteNew;
  /** Groups whose evidence has been found, or that have none. */
  readonly #done = new Set<number[]>();

  /**
   * One evidence number inside a group is enough. This decides which first answer and which stamp
   * count as right.
   */
  private get isEvidence(): boolean {
    const { evidenceSentenceIndex, evidenceIndex } = this.data;
    return evidenceSentenceIndex.flat().some((index) => evidenceIndex.includes(index));
  }

  protected override canPlay() {
    const { startArtical, evidenceIndex, evidenceKindIndex, evidenceSentenceIndex: groups } = this.data;
    const { articalPosition, articalPosition1, isNeedVideo } = this.data;
    const counts = groups.map((group) => group.filter((index) => evidenceIndex.includes(index)).length);
    // `thirdStep` needs this: each right find closes one group, and its loop runs until the number
    // of closed groups equals the number of groups. For the groups [0, 2], [4, 5], [6, 7] with
    // evidence 0, 4, 6 the counts are 1, 1, 1 and both lengths are 3, so the lesson passes.
    const isSorted =
      counts.every((count) => count === 1) &&
      evidenceIndex.length === groups.length &&
      evidenceKindIndex.length === groups.length;
    return (
      startArtical.trim() !== '' &&
      groups.length > 0 &&
      groups.every((group) => group.length > 0) &&
      (!this.isEvidence || isSorted) &&
      articalPosition.length > 1 &&
      (!isNeedVideo || articalPosition1.length > 1)
    );
  }

  protected async play(step: Step) {
    await step.run(async (title) => {
      // Not awaited, so the spoken title comes in 900 ms after the film has started instead of
      // delaying it.
      void title.wait(900).then(() => title.say(table.instruct1));
      await film(title, { ...table.titleVid, track: false });
    });
    await film(step, table.introVid.video);
    this.initUi(step);
    await this.read(step);
    await this.firstStep(step);
    const isApproved = await this.judge(step);
    await this.goFinallyAnimation(step, isApproved);
    await this.finallyStep(step);
  }

  private initUi(step: Step) {
    const { title, subtitle, articalPosition } = this.data;
    // The page has the same white as `WHITE`, which is why later calls of `ground` with `WHITE`
    // make a highlight disappear.
    this.add.graphics().beginFill(0xffffff).drawRect(0, 0, this.width, this.height);
    const heading = {
      font: Constant.DEFAULT_FONT,
      fontSize: this.#fontSize,
      fontStyle: 'italic',
      fill: BLACK,
    };
    this.add.text(18, 8, title, { ...heading, fontWeight: 'bold' });
    this.add.text(18, 35, subtitle, heading);
    [this.#opening, this.#body] = this.writeArticle(step, articalPosition, 25);
    // One button serves all stages. They show or hide it with `visible` and change its look
    // through `openCheck`.
    this.#checkButton = this.createSprite(400, 540, table.checkBtn, { anchor: 0.5 });
    this.#checkButton.scale.set(0.65);
    this.openCheck(false);
  }

  /**
   * `||` rather than `??`, so an empty size also becomes 19px.
   */
  get #fontSize(): string {
    return this.data.fontSize || '19px';
  }

  /**
   * The first place belongs to the opening and the second to the rest, and the result keeps that
   * order. On the website page the method is called for its drawing alone, without a line height.
   */
  private writeArticle(step: Step, [start, rest]: Place[], lineHeight?: number): Sentence[][] {
    const { startArtical, artical } = this.data;
    const font = Constant.DEFAULT_FONT;
    const style = { font, fontSize: this.#fontSize, fontWeight: 'bold', fill: BLACK, lineHeight };
    return [write(step, startArtical, start, style).sentences, write(step, artical, rest, style).sentences];
  }

  private async read(step: Step) {
    pauseOnly(step);
    // The button is still grey here; it opens when the question starts, after the instruction has
    // been spoken to its end.
    await step.say(table.instruct4);
    await ask(step, { say: table.instruct4, told: 'onRequest' }, (asking) => {
      this.openCheck(true);
      return asking.pressed([this.#checkButton]);
    });
    this.openCheck(false);
  }

  /** What is the point? */
  private async firstStep(step: Step) {
    // A `pointIndex` that names no sentence falls back to the first one.
    const point = this.#opening[this.data.pointIndex] ?? this.#opening[0];
    for (const sentence of this.#body) paint(sentence, GREY);
    ground(this.#opening, LIT);
    // Asked just once: a wrong choice is answered by showing the point, and the lesson goes on.
    const chosen = await ask(step, { say: table.instruct5, told: 'meanwhile' }, (asking) =>
      this.chooseSentence(asking, this.#opening, POINT),
    );
    this.#checkButton.visible = false;
    if (chosen === point) {
      await step.say(table.instruct7);
    } else {
      for (const sentence of this.#opening) paint(sentence, BLACK);
      paint(point, POINT);
      await step.say(table.instruct8);
    }
    // The whole opening is cleared before the point gets its blue ground; the other way round the
    // white would wipe that mark out.
    ground(this.#opening, WHITE);
    for (const sentence of this.#opening) paint(sentence, GREY);
    for (const sentence of this.#body) paint(sentence, BLACK);
    ground([point], POINT_GROUND);
  }

  /** Is there evidence? True when the article is approved. A mistake leads through the article, group by group. */
  private async judge(step: Step): Promise<boolean> {
    const says = await step.run((asking) => this.showYesAndNoButton(asking));
    // Agreeing with the lesson is not always "yes": a right "no" ends the stage at once with
    // false. A right "yes" must still be proved by finding the evidence.
    if (says === this.isEvidence) {
      if (!says) return false;
      await step.say(table.instruct7);
      await step.say([table.instruct29, table.instruct41]);
      if (await this.thirdStep(step)) return true;
    }
    // Reached after a wrong yes or no, and also after a mistake in the search.
    await step.say(table.instruct30);
    for (const group of this.data.evidenceSentenceIndex) {
      // Finds made before the mistake count. If the child finds sentence 0 and then picks 1, the
      // group [0, 2] is skipped and the review starts with [4, 5].
      if (this.#done.has(group)) continue;
      await step.run((review) => this.readEachLightSentence(review, group));
    }
    ground(this.#body, WHITE);
    for (const sentence of this.#body) paint(sentence, BLACK);
    return step.run((asking) => this.goToFinally(asking));
  }

  private async showYesAndNoButton(step: Step): Promise<boolean> {
    const yes = this.addButton(step, 0, 480, table.evidenceBtn);
    const no = this.addButton(step, 0, 480, table.noEvidenceBtn);
    // Centres the pair with a gap of 5, using the widths after scaling. On a stage 800 wide with
    // buttons 154 wide, `yes.x` is 243.5 and `no.x` is 402.5.
    yes.x = (this.width - yes.width - 5 - no.width) / 2;
    no.x = yes.x + yes.width + 5;
    const lit = [
      5000,
      this.flasher(yes, table.evidenceBtn, table.evidenceBtn_hi),
      3000,
      this.flasher(no, table.noEvidenceBtn, table.noEvidenceBtn_hi),
      3000,
    ];
    const pressed = await ask(step, { say: table.instruct28, told: 'meanwhile', lit, remind: {} }, (asking) =>
      asking.pressed([yes, no]),
    );
    return pressed === yes;
  }

  /** The child finds the evidence alone. False after a mistake. */
  private async thirdStep(step: Step): Promise<boolean> {
    const { evidenceSentenceIndex: groups, evidenceIndex } = this.data;
    // Found sentences leave this set, so the same evidence can't be chosen twice.
    const open = new Set(this.#body);
    while (this.#done.size < groups.length) {
      this.#checkButton.visible = true;
      const sentence = await step.run((asking) => this.chooseSentence(asking, [...open], '#3c9e3c'));
      const index = this.#body.indexOf(sentence);
      this.#checkButton.visible = false;
      // The first mistake ends the search; the false result sends `judge` into the review.
      if (!evidenceIndex.includes(index)) {
        for (const other of [...this.#opening, ...this.#body]) paint(other, BLACK);
        return false;
      }
      open.delete(sentence);
      await step.say(table.instruct7);
      // This call adds the group to `#done`, which is what moves the loop towards its end.
      await step.run((kind) => this.chooseEvidenceKind(kind, index, false));
    }
    return true;
  }

  /** Fact, quote or statistic? */
  private async chooseEvidenceKind(step: Step, index: number, isReview: boolean) {
    const { evidenceSentenceIndex: groups, evidenceIndex, evidenceKindIndex } = this.data;
    // Looks up the parallel lists: for sentence 4 in [0, 4, 6] the position is 1, and kind 1 is a
    // quote.
    const kind = evidenceKindIndex[evidenceIndex.indexOf(index)];
    ground([this.#body[index]], FOUND);
    paint(this.#body[index], BLACK);
    step.sprite(400, 90, table.buttonsBG, { anchor: 0.5 });
    const buttons = table.threeEvidence.map(({ common }, i) => {
      const button = step.sprite([160, 384, 640][i], 90, common, { anchor: 0.5 });
      button.scale.set(0.5);
      return button;
    });
    const right = buttons[kind] ?? buttons[0];
    // A hint button from the review was made before the panel and would lie under it. In the
    // search there may be none yet.
    this.#hintButton?.bringToTop();
    const [fact, quote, statistic] = buttons.map((button, i) => this.evidenceImgFlashInit(button, i));
    const lit = [fact, { with: KINDS[1] }, quote, { with: KINDS[2] }, statistic];
    // `answer` reads this set anew for each try, so a card that was closed can't be pressed again.
    const open = new Set(buttons);
    const close = (button: SpriteNew) => {
      open.delete(button);
      button.miravoFilters = [this.FiltersObject.grayFilter];
    };
    const { right: isFound } = await question<SpriteNew>(step, {
      ask: (misses) => ({ say: KINDS, lit, told: misses ? 'onRequest' : 'first', remind: {} }),
      answer: (asking) => asking.pressed([...open]),
      isRight: (button) => button === right,
      wrong: [
        async (button, judged) => {
          close(button);
          // The hint belongs to the outer step, not to `judged`, so it is still there during the
          // second try.
          this.showHint(step, kind);
          await judged.say(table.instruct36);
        },
        async (button, judged) => {
          close(button);
          // The second mistake is the last, so the right card lights up and the answer is told.
          right.loadTexture(table.threeEvidence[buttons.indexOf(right)].light.image);
          await judged.say(ANSWERS[kind]);
        },
      ],
      tries: 2,
    });
    // Must run before the group is added below: a size of 0 means that this is the first group
    // finished, and it gets its own praise.
    if (isFound) await step.say(this.#done.size ? table.instruct35 : table.instruct34);
    // Stores the lesson's own array, because `judge` and the set compare groups by reference.
    // Evidence that is in no group adds a new empty array, so the size still goes up.
    this.#done.add(groups.find((group) => group.includes(index)) ?? []);
    // Leads on when groups are left, but not after a right answer in the child's own search, which
    // simply continues.
    if (this.#done.size < groups.length && (isReview || !isFound)) await step.say(table.instruct40);
  }

  private evidenceImgFlashInit(button: SpriteNew, kind: number) {
    const { common, light } = table.threeEvidence[kind];
    return this.flasher(button, common, light);
  }

  /** A few sentences are looked at together. */
  private async readEachLightSentence(step: Step, group: number[]) {
    const { evidenceIndex, evidenceKindIndex } = this.data;
    const sentences = piecesOf(this.#body, group);
    // Undefined when the group holds no evidence or its number names no sentence; "No evidence" is
    // then the right answer.
    const evidence = group.find((index) => evidenceIndex.includes(index) && this.#body[index]);
    for (const sentence of [...this.#opening, ...this.#body]) paint(sentence, GREY);
    ground(this.#body, WHITE);
    // Groups in `#done` also hold plain sentences, so they are filtered: [0, 2] leaves 0, and that
    // sentence alone turns green again.
    const found = [...this.#done].flat().filter((index) => evidenceIndex.includes(index));
    ground(piecesOf(this.#body, found), FOUND);
    const none = this.addButton(step, 456, BOTTOM, table.noEvidenceBtn);
    this.#checkButton.visible = true;
    // -1 stands for no kind and makes `showHint` fall back to the general hint.
    this.showHint(step, evidence === undefined ? -1 : evidenceKindIndex[evidenceIndex.indexOf(evidence)]);
    ground(sentences, LIT);
    for (const sentence of sentences) paint(sentence, BLACK);

    const open = new Set(sentences);
    // Set by a wrong "No evidence". From then on that button is no longer offered and the question
    // is not put again.
    let isDenied = false;
    await question<Sentence | undefined>(step, {
      ask: (misses) =>
        isDenied
          ? undefined
          : { say: table.instruct38, told: misses ? 'onRequest' : 'meanwhile', remind: {} },
      answer: (asking) =>
        asking.first<Sentence | undefined>(
          (choosing) => this.chooseSentence(choosing, [...open], '#018100'),
          (denying) => denying.pressed(isDenied ? [] : [none]).then(() => undefined),
        ),
      // An undefined answer is the "No evidence" button, and it matches exactly when `evidence` is
      // undefined too. Sentence 0 works as well, since the test is on the array and not on its
      // number.
      isRight: (sentence) => (sentence && this.#body.indexOf(sentence)) === evidence,
      wrong: [
        async (sentence, judged) => {
          if (sentence) {
            open.delete(sentence);
            paint(sentence, BLACK);
            ground([sentence], WHITE);
            await judged.say(table.instruct16);
          } else {
            isDenied = true;
            none.miravoFilters = [this.FiltersObject.grayFilter];
            await judged.say(table.instruct15);
          }
        },
      ],
    });
    // The step goes on into the question about the kind, so both buttons have to be hidden by
    // hand.
    none.visible = this.#checkButton.visible = false;
    // The yellow is taken away first, so that the green mark on the evidence stays.
    ground(sentences, WHITE);
    for (const sentence of sentences) paint(sentence, BLACK);
    if (evidence !== undefined) ground([this.#body[evidence]], FOUND);
    await step.say(table.instruct7);
    // A group without evidence is closed here; otherwise `chooseEvidenceKind` does it.
    if (evidence === undefined) this.#done.add(group);
    else await this.chooseEvidenceKind(step, evidence, true);
  }

  /** The child chooses the stamp. */
  private async goToFinally(step: Step): Promise<boolean> {
    const approved = this.addButton(step, 240, BOTTOM, table.approvedBtn);
    const needed = this.addButton(step, 400, BOTTOM, table.evNeededBtn);
    const lit = [
      this.flasher(approved, table.approvedBtn, table.approvedBtn_hi),
      { with: table.instruct21 },
      this.flasher(needed, table.evNeededBtn, table.evNeededBtn_hi),
    ];
    const right = this.isEvidence ? approved : needed;
    const open = new Set([approved, needed]);
    pauseOnly(step);
    await step.say(table.instruct18);
    await question<SpriteNew>(step, {
      ask: (misses) => ({
        say: [table.instruct19, table.instruct21],
        lit,
        told: misses ? 'onRequest' : 'meanwhile',
        remind: {},
      }),
      answer: (asking) => asking.pressed([...open]),
      isRight: (button) => button === right,
      wrong: [
        async (button, judged) => {
          open.delete(button);
          button.miravoFilters = [this.FiltersObject.grayFilter];
          await judged.say(this.isEvidence ? table.instruct25 : table.instruct23);
        },
      ],
    });
    // Taken from the lesson, not from the pressed stamp.
    return this.isEvidence;
  }

  private async goFinallyAnimation(step: Step, isApproved: boolean) {
    pauseOnly(step);
    await step.say(table.instruct22);
    await step.run(async (falling) => {
      const stamp = falling.sprite(400, 90, table.stamp, { anchor: 0.5 });
      stamp.scale.set(0.5);
      await falling.move(stamp, { y: 300 }, 1000, Easing.Linear.None);
    });
    // Created on the activity, while the falling handle belongs to the inner step; the print
    // therefore stays when the handle is gone.
    const mark = this.createSprite(400, 420, isApproved ? table.approvedStamp : table.evNeededStamp, {
      anchor: 0.5,
    });
    mark.scale.set(0.7);
    mark.angle = 5;
    await step.say(table.stampSfx);
  }

  private async finallyStep(step: Step) {
    if (this.data.isNeedVideo) {
      // The editor's page is cleared before the film, and the website is then built from back to
      // front: background, article, praise.
      this.util.destroyAll();
      await film(step, table.outroVid.video);
      this.createSprite(0, 0, table.websiteBg);
      this.writeArticle(step, this.data.articalPosition1);
      this.createSprite(250, 446, table.praise);
      await step.say(table.instruct27);
      await step.wait(1000);
    }
    await leave(step, { say: table.letsgo, remind: {} });
  }

  /** A sentence is picked, changed or taken back by another press on the same word, until the green tick is pressed. */
  private chooseSentence(asking: Step, open: Sentence[], colour: string): Promise<Sentence> {
    return asking.run(
      (choosing) =>
        new Promise<Sentence>((resolve) => {
          // The word pressed last, not its sentence. Another word of the same sentence keeps the
          // choice; the same word again clears it.
          let last: WordPiece | undefined;
          let waiting: Step | undefined;
          // Maps each word to its sentence, so a press anywhere in a sentence chooses all of it.
          const sentenceOf = new Map(open.flatMap((sentence) => sentence.map((word) => [word, sentence])));
          choosing.whenPressed([...sentenceOf.keys()], (word) => {
            // Ends the wait for the previous choice; otherwise the tick could still resolve with
            // the old sentence. Its `atEnd` greys the tick, which is why the tick is opened again
            // only further down.
            waiting?.end();
            for (const sentence of open) paint(sentence, BLACK);
            last = last === word ? undefined : word;
            const sentence = last && sentenceOf.get(last);
            if (!sentence) return;
            paint(sentence, colour);
            waiting = choosing.inner();
            waiting.atEnd(() => this.openCheck(false));
            this.openCheck(true);
            void waiting.pressed([this.#checkButton]).then(() => resolve(sentence));
          });
        }),
    );
  }

  /**
   * Changes the look alone. Whether a press counts depends on a step that is waiting for it.
   */
  private openCheck(isOpen: boolean) {
    this.#checkButton.miravoFilters = isOpen ? [] : [this.FiltersObject.grayFilter];
  }

  /** Helps with a kind of evidence as long as the step lasts. */
  private showHint(step: Step, kind: number) {
    // Just one hint button is kept, and each call replaces the one before.
    this.#hintButton?.destroy();
    const { image } = table.hintBtn_hi;
    const button = step.sprite(740, 35, table.hintBtn, { anchor: 0.5 });
    button.scale.set(0.65);
    this.#hintButton = button;
    const hint = table.hint_sounds[kind] ?? table.hint_none;
    step.whenPressed([button], (_, press) => press.say(hint), whileHeld(button, image));
  }

  private addButton(step: Step, x: number, y: number, look: { image: string }): SpriteNew {
    const button = step.sprite(x, y, look);
    button.scale.set(0.7);
    return button;
  }

  private flasher(button: SpriteNew, plain: { image: string }, lit: { image: string }) {
    return new TextureFlasher(this, button, [plain.image, lit.image], BLINK);
  }
}

/** Colours the paper behind sentences. */
function ground(sentences: Sentence[], colour: string): void {
  for (const word of sentences.flat()) if (word.text.trim()) word.backgroundColor = colour; // not on empty lines
}

/** The sentences of a lesson's numbers that there are. */
const piecesOf = (sentences: Sentence[], numbers: readonly number[]): Sentence[] =>
  numbers.flatMap((number) => (sentences[number] ? [sentences[number]] : []));
