import { Activity, ask, draw, film, leave, type Media, type Step } from '#flow';
import type { Group, Sprite } from '#stage';
import table from './static-resource';

interface Lesson {
  letters: string[];
  upperLetter: string[];
  lowerLetter: string[];
  letterSounds: Record<string, string>;
  images: Record<string, string>;
}

/** Six cards, face down at first; `right` shows the letter that `sound` names. */
interface Row {
  sound: string[];
  faces: string[];
  cards: Sprite[];
  right: Sprite;
  group: Group;
}

const ROWS = 12;
const TURNED_DOWN = Array<string>(6).fill('backImg3');

const isUpper = (letter: string) => /[A-Z]/.test(letter);

/** Twelve rows of face-down cards: the child hears a letter and taps the card that shows it. */
export default class AlphabetQuiz extends Activity<Lesson> {
  static media = ({ letterSounds, images }: Lesson): Media => ({
    sounds: [table.sound, letterSounds],
    images: [table.image, images],
    videos: [table.openingVideo, table.closingVideo],
  });

  protected override canPlay() {
    const { letters } = this.data;
    return letters.length > 0 && letters.every((letter) => this.othersOf(letter).length > 0);
  }

  protected async play(step: Step) {
    const { letters } = this.data;
    while (letters.length < ROWS) letters.push(draw(letters));
    this.initQuestionList(letters.length);
    this.createSprite(0, 0, 'ground'); // comes to light as the rows go
    const panels = [this.createSprite(0, 0, 'leftback'), this.createSprite(695, 0, 'rightback')];
    const rows = letters.slice(0, ROWS).map((letter, i) => this.createOnceGroup(letter, 50 * i + 25));

    await film(step, { video: table.openingVideo, track: 'alphabetquiz' });
    await step.say(['itstimeforquiz', 'reviewtheseletters', 'clickhear']);
    this.setColor(rows);

    const missed: Row[] = [];
    for (const [index, row] of rows.entries()) {
      const right = await step.run((turn) => this.allTurn(turn, row));
      this.answerQuestion(index, right);
      if (!right) missed.push(row);
    }

    if (missed.length > 0) await this.loopTurn(step, missed);
    else await this.allTrue(step, panels);
    await leave(step, { say: 'clickLetgo' });
  }

  /** Asks one row; true when the child taps the letter that was named. */
  private async allTurn(step: Step, row: Row): Promise<boolean> {
    const open = this.turnActive(step, row.cards, row.faces); // the cards answer once they show their letters
    const card = await ask(step, { say: ['click', ...row.sound], told: 'meanwhile' }, async (asking) => {
      await open;
      return asking.pressed(row.cards, {
        on: 'release',
        held: (one, press) => this.setOtherColor(one, press),
      });
    });

    if (card === row.right) await this.launchAnimation(step, row);
    else await this.answerFalse(step, row, card);
    return card === row.right;
  }

  private async launchAnimation(step: Step, row: Row) {
    this.showOneWord(row);
    await step.say('truesound');
    void step.say('scrollsound'); // heard while the row slides
    await step.move(row.group, { x: 800 }, 1000);
    row.group.destroy();
  }

  private async answerFalse(step: Step, row: Row, card: Sprite) {
    step.own(this.createBlackBack(card)); // goes with the step, when the row has turned face down
    await step.say('falsesound');
    await this.turnActive(step, row.cards, TURNED_DOWN);
  }

  /** Shows the missed rows once more, with their letters. */
  private async loopTurn(step: Step, missed: Row[]) {
    await step.say(['lets-take-a-look', 'reviewtheseletters']);
    for (const row of missed) {
      this.showOneWord(row);
      void this.turnActive(step, row.cards, row.faces);
      await step.say(row.sound);
    }
  }

  /** Ends a quiz without a miss: the panels slide apart for the closing film. */
  private async allTrue(step: Step, [left, right]: Sprite[]) {
    await Promise.all([step.move(left, { x: -100 }, 1000), step.move(right, { x: 900 }, 1000)]);
    this.util.batchDestroy(left, right);
    this.playOneSound('blockout'); // cuts nothing, and nothing cuts it
    await film(step, table.closingVideo);
    this.createSprite(400, 290, 'praise', { anchor: 0.5 });
    await step.say('over');
  }

  /** Deals a row: the letter in one of the first five columns, five others around it. */
  private createOnceGroup(letter: string, y: number): Row {
    const others = this.othersOf(letter);
    const faces = Array.from({ length: 5 }, () => draw(others));
    const column = draw([0, 1, 2, 3, 4]);
    faces.splice(column, 0, letter);

    const group = this.add.group();
    const cards = faces.map((_, i) =>
      group.add(this.createSprite(106 + 98 * i, y, 'backImg0', { anchor: [0, 0.5], width: 96, height: 47 })),
    );
    const sound = [isUpper(letter) ? 'uppercase' : 'lowercase', letter.toLowerCase()];
    return { sound, faces, cards, right: cards[column], group };
  }

  private othersOf(letter: string) {
    const { upperLetter, lowerLetter } = this.data;
    return (isUpper(letter) ? upperLetter : lowerLetter).filter((other) => other !== letter);
  }

  private setColor(rows: Row[]) {
    rows.forEach(({ cards }, row) =>
      cards.forEach((card, column) => card.loadTexture(`backImg${(row % 2) + (column % 2)}`)),
    );
  }

  /** Turns cards over: each shrinks to a line, changes its face and grows again. */
  private async turnActive(step: Step, cards: Sprite[], faces: string[]) {
    await Promise.all(
      cards.map(async (card, i) => {
        const { height } = card;
        card.height = -height;
        await step.move(card, { height: 0 }, 250);
        card.loadTexture(faces[i]);
        await step.move(card, { height }, 250);
      }),
    );
  }

  private showOneWord({ cards, right }: Row) {
    cards.filter((card) => card !== right).forEach((card) => this.createBlackBack(card));
  }

  private createBlackBack(card: Sprite) {
    return card.addChild(this.createSprite(0, 0, 'blackImg', { anchor: [0, 0.5], alpha: 0.5 }));
  }

  /** The pressed look; it goes when the finger lifts. */
  private setOtherColor(card: Sprite, press: Step) {
    press.own(this.createBlackBack(card));
    press.own(card.addChild(this.createSprite(0, 0, 'selectImg', { anchor: [0, 0.5] })));
  }
}
