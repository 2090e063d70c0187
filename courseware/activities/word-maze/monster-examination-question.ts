/*
 * Runs word questions one after another: plates and shuffled words are laid out, an introduction
 * is spoken, then drags into a target sprite are judged until the right word arrives. initQuestion
 * fixes that order and calls protected methods for the scene, the prompts and the ending, so a
 * subclass can change those without touching the loop. The page in progress has its own inner
 * step, ended only when the next page begins, while the monster belongs to the longer-lived step
 * from the constructor.
 */
import { Easing, type Sprite, type Text } from '#stage';
import { draw, dropped, fit, otherLook, pauseOnly, question, shuffled, type Sounds, type Step } from '#flow';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import table from './static-resource';

export interface Page {
  /** The first one is right. */
  words: string[];
  sound: string;
  /** With one "_" for the word. */
  sentence?: string;
  answerSound?: string | { sound: string };
  /** Milliseconds for each word of the whole sentence. */
  times?: number[];
  /** The word begins with a capital letter in its sentence. */
  needUpcase?: boolean;
  image?: string;
}

export const COLOURS = ['#FFFFFF', '#34D2FF'] as const;
export const textStyle = { font: 'Century Gothic', fontSize: 30, fill: COLOURS[0] };
/**
 * Centres of the plates. Their number also limits the words of a page to three.
 */
const PLACES = [152, 401, 649].map((x) => ({ x, y: 490 }));
const MONSTER = { x: 400, y: 191 };
const SHADOW = { x: 400, y: 388 };
/** The mouth, from the monster's corner. */
const MOUTH = { x: 50, y: 130, width: 250, height: 130 };
const HOME = 400;
/** How much is seen of a word that was wrong. */
const TRIED = 0.35;
/** A word can be taken anywhere on its plate. */
const PLATE = { width: 200, height: 80 };

/** A word is heard; the child drags it from its plate into the monster's mouth. */
export class MonsterExaminationQuestion {
  /**
   * Counts from 1 while a page is asked, since it goes up before the prompts read it. A new
   * instance starts over.
   */
  protected questionIndex = 0;
  protected errorSound: Sounds = table.monsterErrorSound;
  /**
   * createUi has to set this, in a subclass too, because it is the only target for the drop.
   */
  protected targetSprite!: Sprite;
  #optionSpriteArr: Sprite[] = [];
  /**
   * Stays undefined where a subclass replaces createUi, hence the optional calls on it.
   */
  #monster?: Sprite;
  /**
   * Drawn once, so the monster keeps its colour; the faces are calm, sad and open, in that order.
   */
  #looks = draw(table.monsters).images;
  #page?: Step;

  constructor(protected readonly step: Step) {}

  get game() {
    return this.step.game;
  }

  /** Asks a page. What it showed stays until the next one. */
  async initQuestion(page: Page, mark: (misses: number, right: boolean) => void): Promise<void> {
    this.#page?.end();
    const step = this.step.inner();
    this.#page = step;
    this.questionIndex++;
    this.createUi(step, page);
    this.#optionSpriteArr = PLACES.map(({ x, y }) => step.sprite(x, y, table.option, { anchor: 0.5 }));
    // Cutting comes before shuffling, so the right word, which is first, is never cut off.
    const words = shuffled(page.words.slice(0, PLACES.length)).map((word, i) => {
      const text = step.own(this.game.add.text(PLACES[i].x, PLACES[i].y, word, textStyle));
      text.anchor.set(0.5);
      const { scale } = fit(text, PLATE.width - 20);
      text.hitArea = {
        // The scale turns the text's own units into stage units: at 0.5, x = 150 counts as 75 and
        // lies on the plate, x = 220 counts as 110 and does not.
        contains: (x, y) =>
          Math.abs(x * scale.x) < PLATE.width / 2 && Math.abs(y * scale.y) < PLATE.height / 2,
      };
      return text;
    });
    await this.firstQuestionTips(step, page);

    const left = new Set(words);
    const isRight = ({ text }: Text) => text === page.words[0];
    const { answer, misses } = await question(step, {
      ask: (missed) => ({ say: this.questionTips(page, missed), remind: { times: this.reminders(missed) } }),
      answer: (asking) => {
        this.showAsking(true);
        // After two misses among three different words only the right one is left; a page with a
        // single word gets the hint at once.
        if (left.size === 1) this.#pointOut(asking, [...left][0], words);
        return dropped(asking, {
          items: [...left],
          targets: [this.targetSprite],
          hits: 'bounds',
          home: HOME,
          taken: (word, drag) => {
            const { toolbar } = this.game;
            toolbar.showPauseBtnOnlyInstant();
            drag.atEnd(() => toolbar.moveIn());
            this.game.soundStopAll();
            this.changeOptionTexture(false);
            drag.light(otherLook(word, { fill: COLOURS[1] }));
          },
        });
      },
      isRight: ({ item }) => isRight(item),
      mark,
      wrong: [
        async ({ item, back }, judged) => {
          // The next attempt takes its items from this set, so a tried word can't be dragged
          // again.
          left.delete(item);
          item.alpha = TRIED;
          this.showAsking(false);
          void back(step, HOME, Easing.Quartic.Out);
          await judged.say(this.errorSound);
          this.#monster?.loadTexture(this.#looks[2]);
        },
      ],
    });
    answer.item.visible = false;
    await this.selectRight(step, page, misses);
  }

  /** The monster stays from page to page. */
  protected createUi(_step: Step, _page: Page): void {
    // Made on the constructor's step, so ending a page's step leaves it alone.
    if (this.#monster) return;
    const [normal] = this.#looks;
    this.#monster = this.step.sprite(MONSTER.x, MONSTER.y, normal, { anchor: 0.5 });
    this.step.sprite(SHADOW.x, SHADOW.y, table.shadow, { anchor: 0.5 });
    const { width, height } = this.#monster;
    // A child's position counts from the monster's anchor, its middle: with a 350 by 320 picture
    // the corner becomes 50 - 175 = -125 and 130 - 160 = -30.
    const mouth = { ...MOUTH, x: MOUTH.x - width / 2, y: MOUTH.y - height / 2 };
    // The cloud picture only lends the target its bounds; alpha 0 hides it.
    this.targetSprite = this.#monster.addChild(this.game.createSprite(0, 0, table.shadow));
    Object.assign(this.targetSprite, { ...mouth, alpha: 0 });
  }

  protected async firstQuestionTips(step: Step, _page: Page): Promise<void> {
    this.#monster?.loadTexture(this.#looks[0]);
    if (this.questionIndex > 1) return;
    this.changeOptionTexture(true);
    pauseOnly(step);
    await step.say(table.readTheseWord);
    this.changeOptionTexture(false);
  }

  protected questionTips({ sound }: Page, misses: number): Sounds {
    if (misses) return [misses === 1 ? table.findTheWord : table.chooseThisOne, sound];
    // The instructions get shorter with practice: from the third page on, the word's sound is the
    // whole prompt.
    if (this.questionIndex === 1) return [table.nowFindTheWord, sound, table.dragToMonsterMouth];
    return this.questionIndex === 2 ? [table.nowDragTheWrod, sound] : sound;
  }

  protected reminders(_misses: number): number {
    return 3;
  }

  /** The monster opens its mouth for the words and makes a face at a wrong one. */
  protected showAsking(isOpen: boolean): void {
    this.#monster?.loadTexture(this.#looks[isOpen ? 2 : 1]);
  }

  protected async selectRight(step: Step, { sound }: Page, _misses: number): Promise<void> {
    this.#monster?.loadTexture(this.#looks[0]);
    await step.say(table.hmmm);
    await step.say(sound);
  }

  protected changeOptionTexture(isLit: boolean): void {
    for (const plate of this.#optionSpriteArr)
      plate.loadTexture((isLit ? table.optionHighLight : table.option).image);
  }

  #pointOut(asking: Step, word: Text, words: Text[]): void {
    // The index is also the plate's, so words must be the full list in plate order, not just those
    // left.
    this.#optionSpriteArr[words.indexOf(word)].loadTexture(table.optionHighLight.image);
    asking.light(new TextColorFlasher(this.game, word, COLOURS, { duration: 300 }));
  }
}
