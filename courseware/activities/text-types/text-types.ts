/*
 * Lets a child watch a film for each book on a shelf and then sort questions by the board they
 * belong to. The book sprites live in one step around all rounds, while each round runs in a step
 * of its own and lays a cover over the board that is not meant. Boards are numbered 0 for the
 * upper and 1 for the lower one throughout, so `1 - board` is the other one. Only the questions
 * are marked; watching the books is not.
 */
import type { Graphics, Sprite } from '#stage';
import {
  Activity,
  ask,
  film,
  leave,
  type Light,
  type Media,
  offer,
  pauseOnly,
  question,
  type Step,
} from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from './static-resource';

interface Book {
  /** The middle of the book, and of its lit form. */
  x: number;
  y: number;
  posX: number;
  posY: number;
  /** At rest, and lit. */
  pic: { images: string[] };
  sound: string;
  video: string;
}

interface Lesson {
  /** The first two stand on the upper board, the others on the lower one. */
  books: Book[];
  /** The first one is answered by the upper board, the others by the lower one. */
  questions: { question: { sound: string }; answer: { sound: [right: string, wrong: string] } }[];
}

/**
 * Index of the first book on the lower board; books before it stand on the upper one.
 */
const UPPER = 2;
/** Where a press counts. */
const BOARDS = [
  { x: 15, y: 58, width: 767, height: 266 },
  { x: 30, y: 334, width: 757, height: 234 },
];
const FLASH = { duration: 300 };

/** Stories stand on one board of a shelf, facts on the other: the child meets them, and tells them apart. */
export default class TextTypes extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    sounds: [lesson.questions.flatMap(({ answer }) => answer.sound), table.bookTypes.sound],
  });

  protected async play(step: Step) {
    const { books, questions } = this.data;
    // The list needs its length before the first answer is marked by index.
    this.initQuestionList(questions.length);
    await film(step, table.begins.video);
    step.sprite(0, 0, table.bookshelf);
    await step.run(async (shelf) => {
      const sprites = books.map(({ x, y, posX, posY, pic }) => {
        // A book with a single picture uses it for both forms.
        const [image = '', bright = image] = pic.images;
        const [plain, lit] = [shelf.sprite(x, y, image), shelf.sprite(posX, posY, bright)];
        for (const sprite of [plain, lit]) sprite.anchor.set(0.5);
        // Just one sprite of each pair is to be seen at a time, and the flashing keeps it so.
        lit.visible = false;
        return [plain, lit] as const;
      });
      for (const [i, book] of books.entries()) {
        // The film about the lower board comes once, before the third book; a lesson with two
        // books does not show it.
        if (i === UPPER) await film(shelf, table.beginInfo.video);
        // The board that is not in use is covered: the lower one (1) for books 0 and 1, the upper
        // one (0) for the others.
        await shelf.run((turn) => this.showBook(turn, book, sprites[i], i < UPPER ? 1 : 0));
      }
      await shelf.run((telling) => this.tellTypes(telling));
      for (const index of questions.keys()) await shelf.run((asking) => this.ask(asking, index));
    });
    await film(step, table.ends.video);
    step.sprite(0, 0, table.ends);
    await leave(step, { say: table.letsGo, told: 'onRequest', flash: 'always', remind: { times: 3 } });
  }

  /** Hides a board: 0 the upper one, 1 the lower one. */
  private cover(step: Step, board: number): Sprite {
    // The masks are stored the other way round, so board 0 takes image 1.
    return step.sprite(0, 0, table.bookMask.images[board ? 0 : 1]);
  }

  private async showBook(
    step: Step,
    { sound, video }: Book,
    [plain, lit]: readonly [Sprite, Sprite],
    covered: number,
  ) {
    this.cover(step, covered);
    // The two run in opposite phase: while one shows its sprite, the other hides its own. They
    // have to be started and stopped together, which is why they are joined into one light below.
    const flashes = [
      new ObjectPropertyFlasher(this, plain, 'visible', [true, false], FLASH),
      new ObjectPropertyFlasher(this, lit, 'visible', [false, true], FLASH),
    ];
    const both: Light = {
      start: () => flashes.forEach((flash) => flash.start()),
      stop: () => flashes.forEach((flash) => flash.stop()),
    };
    await ask(step, { say: sound, told: 'meanwhile', remind: { times: 3 } }, (asking) => {
      asking.light(both);
      // The inner list makes the pair one choice, so a press counts on whichever form is showing.
      return asking.pressed([[plain, lit]]);
    });
    await film(step, video);
  }

  private async tellTypes(step: Step) {
    pauseOnly(step);
    await step.say(table.firstEndSound);
    for (const [board, sound] of table.bookTypes.sound.entries())
      await step.run(async (telling) => {
        // Covers the other board, so that the one being told about stays in view.
        this.cover(telling, 1 - board);
        await telling.say(sound);
        // A short rest after the last board only, before the child is asked to move on.
        if (board) await telling.wait(500);
      });
    await offer(step, { say: table.clickMoveOn, told: 'meanwhile', lit: ['next'], remind: { times: 3 } }, [
      'next',
    ]);
  }

  /**
   * Asks until the right board is pressed. A first miss is explained with the wrong board in view;
   * after that the wrong board is covered but can still be pressed, and each further miss is
   * marked without a word. At the end only the right board is seen while its explanation is
   * spoken.
   */
  private async ask(step: Step, index: number) {
    const { question: asked, answer } = this.data.questions[index];
    const { clickCorrectBookShelf, clickHere } = table;
    // Question 0 belongs to the upper board, each later one to the lower board.
    const right = index ? 1 : 0;
    const boards = BOARDS.map(({ x, y, width, height }): Graphics => {
      // The fill is too faint to see, but it gives the area a surface that can be pressed.
      const area = step.own(this.add.graphics()).beginFill(0, 0.001);
      return area.drawRect(x, y, width, height);
    });
    pauseOnly(step);
    await question(step, {
      ask: (misses) => ({
        say: misses ? clickHere : [asked.sound, clickCorrectBookShelf],
        told: (['first', 'meanwhile'] as const)[misses] ?? 'onRequest',
        remind: { times: 3 },
      }),
      answer: (asking, misses) => {
        if (misses) this.cover(asking, 1 - right);
        return asking.pressed(boards);
      },
      isRight: (board) => board === boards[right],
      mark: (_, isRight) => this.answerQuestion(index, isRight),
      wrong: [
        async (_, judged) => {
          pauseOnly(judged);
          // Here the right board is hidden, so that the child looks at the books that were chosen
          // wrongly.
          this.cover(judged, right);
          await judged.say(answer.sound[1]);
        },
        () => {},
      ],
    });
    pauseOnly(step);
    this.cover(step, 1 - right);
    await step.say(answer.sound[0]);
  }
}
