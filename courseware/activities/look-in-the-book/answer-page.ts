import type { Sprite, Text } from '#stage';
import {
  chosen,
  fit,
  type Light,
  otherLook,
  paint,
  type Prompt,
  question,
  type Sounds,
  type Step,
  write,
} from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { answerLooks } from './answer-looks';

export interface AnswerPlaces {
  /** Where the first answer begins; its box stands in the line's middle. */
  answers: { x: number; y: number };
  /** Height of the check button's middle. */
  check: number;
  fontSize: number;
  red: string;
}

/** An answer is pressed by its box or its words. */
export type Answer = readonly [box: Sprite, text: Text];

export interface Solving {
  /** Asks for a choice. */
  ask(misses: number): Prompt;
  /** What each answer says. */
  sounds: readonly Sounds[];
  /** Tells of the check button once something is chosen. */
  check: Prompt;
  /** What follows each miss. After the last one only the right answer can be pressed. */
  wrong: ((judged: Step) => unknown)[];
  /** Asks for that. */
  pointed: Prompt;
  /** What else can be done beside the choice. */
  choose?(asking: Step, choose: (asking: Step) => Promise<Answer>): Promise<Answer>;
}

const LINE = 40;
const LONGEST = 186;
const GRAY = '#919191';
const STYLE = { font: 'Century Gothic', fontWeight: '600', fill: '#000000' };

/** A question with three answers; the chosen one counts when the check button is pressed. */
export class AnswerPage {
  readonly title: Text[];
  readonly answers: Answer[];
  readonly check: Sprite;
  readonly #game: Courseware;
  readonly #red: string;
  readonly #right: number;
  readonly #out = new Set<Answer>();
  #chosen?: Answer;
  #checkLook: 'blackNick' | 'yellowNick' | 'grayNick' = 'blackNick';

  constructor(step: Step, title: string, options: readonly string[], right: number, places: AnswerPlaces) {
    const { answers, check, fontSize, red } = places;
    step.sprite(408, 392, answerLooks.wrapCheckBox, { anchor: 0.5 });
    this.title = write(step, title, { x: 146, y: 312 }, { ...STYLE, fontSize: 26 }).words;
    this.answers = options.map((option, i) => {
      const y = answers.y + LINE * i;
      const text = step.own(step.game.add.text(answers.x, y, option, { ...STYLE, fontSize }));
      return [step.sprite(370, y + 15, answerLooks.checkBox, { anchor: 0.5 }), fit(text, LONGEST)];
    });
    this.check = step.sprite(640, check, answerLooks.blackNick, { anchor: 0.5 });
    this.check.name = 'check';
    this.#game = step.game;
    this.#red = red;
    this.#right = right;
  }

  get right(): Answer {
    return this.answers[this.#right];
  }

  /** All that can be chosen shines. */
  get boxesLight(): Light {
    return {
      start: () => {
        for (const answer of this.#open) answer[0].loadTexture(answerLooks.redCheckBox.image);
      },
      stop: () => this.#paint(),
    };
  }

  get rightLight(): Light {
    return this.#flashing(this.right[0], 'redCheckBox', 'checkBox');
  }

  /** The check button invites. */
  get checkLight(): Light {
    return this.#flashing(this.check, 'blackNick', 'yellowNick');
  }

  /** Reads the question, then each answer. */
  async read(step: Step, title: Sounds, answers: readonly Sounds[]): Promise<void> {
    await step.say(title, { lit: [otherLook(this.title, { fill: this.#red })] });
    for (const [i, [box]] of this.answers.entries())
      await step.say(answers[i], { lit: [otherLook(box, answerLooks.redCheckBox)] });
  }

  /** A word of the question stays red. */
  mark(word: string): void {
    paint(
      this.title.filter(({ text }) => text.trim() === word),
      this.#red,
    );
  }

  /** Nothing is chosen. */
  clear(): void {
    this.#chosen = undefined;
    this.#checkLook = 'blackNick';
    this.#paint();
  }

  /** Until the right answer is found. Then the others are gone. */
  async solve(step: Step, s: Solving): Promise<void> {
    const choose = (asking: Step) => this.#choose(asking, s);
    await question<Answer>(step, {
      ask: (misses) => (misses < s.wrong.length ? s.ask(misses) : { told: 'meanwhile', ...s.pointed }),
      answer: (asking, misses) => {
        if (misses === s.wrong.length) return asking.pressed([this.right]);
        return s.choose?.(asking, choose) ?? choose(asking);
      },
      isRight: (answer) => answer === this.right,
      wrong: s.wrong.map((explain) => async (answer, judged) => {
        this.#out.add(answer);
        answer[1].fill = GRAY;
        this.#chosen = undefined;
        this.#checkLook = 'grayNick';
        this.#paint();
        await explain(judged);
        if (this.#out.size < s.wrong.length) return;
        this.#chosen = this.right;
        this.#paint();
      }),
    });
    this.check.visible = false;
    this.#chosen = this.right;
    this.#paint();
    for (const [box, text] of this.answers.filter((answer) => answer !== this.right))
      box.visible = text.visible = false;
  }

  get #open(): Answer[] {
    return this.answers.filter((answer) => !this.#out.has(answer));
  }

  #choose(asking: Step, { sounds, check }: Solving): Promise<Answer> {
    this.clear();
    return chosen(asking, {
      options: this.#open,
      look: (answer, state) => {
        if (state !== 'chosen') return;
        this.#chosen = answer;
        this.#checkLook = 'yellowNick';
        this.#paint();
      },
      heard: (answer, pick) => pick.say(sounds[this.answers.indexOf(answer)]),
      confirm: this.check,
      check: { told: 'onRequest', lit: [this.checkLight], ...check },
    });
  }

  #flashing(sprite: Sprite, ...looks: (keyof typeof answerLooks)[]): Light {
    const images = looks.map((look) => answerLooks[look].image);
    const flasher = new TextureFlasher(this.#game, sprite, images, { duration: 300 });
    return {
      start: () => flasher.start(),
      stop: () => {
        flasher.stop();
        this.#paint(); // something may be chosen by now
      },
    };
  }

  #paint(): void {
    this.check.loadTexture(answerLooks[this.#checkLook].image);
    for (const answer of this.answers) {
      const look = this.#out.has(answer)
        ? 'grayCheckBox'
        : answer === this.#chosen
          ? 'redCheckBox'
          : 'checkBox';
      answer[0].loadTexture(answerLooks[look].image);
    }
  }
}
