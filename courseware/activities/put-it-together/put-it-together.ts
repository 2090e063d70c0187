/*
 * Runs a fixed sequence: a title flies in, a scattered picture is solved with one tap, letters
 * join into a word, and a board of words slides in before the child leaves. The lesson gives
 * positions and words; pictures and sounds come from the table. Each scene gets its own step from
 * `step.run`, while the backdrop, veil and board are created on the activity and outlast the
 * scenes. Moves started with `void` run beside speech, and a wait of the same length keeps the
 * scene from going on too early.
 */
import { Easing, type Point } from '#stage';
import { Activity, ask, leave, type Media, pauseOnly, type Step } from '#flow';
import { Constant } from '#framework/core/Constant';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from './static-resource';

interface Lesson {
  /** How far the pieces of the puzzle lie from their places. */
  puzzleXy: Point[];
  /** The same for the letters of the word. */
  wordXy: Point[];
  word: { word: string }[];
  /** The place of each word on the board. */
  boxWord: Point[];
}

const { rock, rock2 } = table;
const SMOOTH = Easing.Sinusoidal.InOut;
/**
 * Used both for moves and for the waits beside them, so a change here keeps the two together.
 */
const FLIGHT = 1500;
const middle = { anchor: 0.5 };
const remind = { times: 2 };

/** A puzzle and a word are put together; then the child hears what nouns name. */
export default class PutItTogether extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table], cutOuts: [table.lionRun] });

  protected async play(step: Step) {
    this.createSprite(0, 0, table.background);
    // Later things are drawn on top, so the parrot stands between the background and the flowers.
    const parrot = this.createSprite(400, 300, table.parrot, middle);
    this.createSprite(0, 0, table.flower);
    pauseOnly(step);
    await step.run((title) => this.putTogether(title));
    // The fill is 0.7 opaque, so at alpha 1 the meadow still shows through. It fades in while the
    // pieces fly, both for 1500 ms, and lies below the pieces because they are created later.
    const veil = this.add.graphics().beginFill(0xffffff, 0.7);
    veil.drawRect(0, 0, this.width, this.height).alpha = 0;
    void step.move(veil, { alpha: 1 }, FLIGHT);
    await step.run((puzzle) => this.solve(puzzle));
    // The veil belongs to the activity and not to the puzzle's step, so it must be hidden here by
    // hand.
    await step.run(async (word) => {
      await word.wait(FLIGHT);
      veil.visible = false;
      await this.readWord(word, () => parrot.destroy());
    });
    await this.showBoard(step);
    this.createSprite(400, 460, table.praise, middle);
    await leave(step, { say: table.clickHere, told: 'meanwhile', flash: 'heard', remind });
  }

  private async putTogether(step: Step) {
    const [left, right] = [
      step.sprite(245, -60, table.putIt, middle),
      step.sprite(555, 700, table.together, middle),
    ];
    void step.move(left, { y: 295 }, 1300, SMOOTH);
    void step.move(right, { y: 295 }, 1300, SMOOTH);
    // `playOneSound` reports its end through a callback; the promise lets that end be awaited with
    // the others.
    const flown = new Promise<void>((heard) => this.playOneSound(rock.sound, heard));
    // The title stays for the longest of three: the speech, the whoosh and the 1300 ms flight.
    await Promise.all([step.say(table.putTogether), step.until(flown), step.wait(1300)]);
    void step.move(left, { y: -60 }, 300, SMOOTH);
    void step.move(right, { y: 700 }, 300, SMOOTH);
    await step.say(rock2);
  }

  /** One tap puts all pieces in their places. */
  private async solve(step: Step) {
    const { puzzleXy } = this.data;
    // A piece without a position in the lesson falls back to (0, 0), which is already its solved
    // place.
    const placeOf = (i: number): Point => puzzleXy[i] ?? { x: 0, y: 0 };
    // The pictures are 800 by 600, so from (-650, -650) they reach down to y = -50 and start out
    // of view.
    const scattered = table.puzzle.map((look) => step.sprite(-650, -650, look));
    for (const [i, piece] of scattered.entries()) void step.move(piece, { ...placeOf(i) }, FLIGHT, SMOOTH);
    await Promise.all([step.say(table.lookPieces), step.wait(FLIGHT)]);
    const group = step.own(this.add.group());
    // Blue copies are laid exactly over the scattered pieces and take the press. Each picture is
    // as large as the canvas and mostly overlaps the others, so `pixelPerfect` is needed to count
    // only the drawn shape.
    const pieces = table.puzzleBlue.map((look, i) => {
      const piece = group.add(this.createSprite(placeOf(i).x, placeOf(i).y, look));
      piece.pixelPerfect = true;
      return piece;
    });
    await ask(step, { say: table.quick, told: 'meanwhile', remind }, (asking) => asking.pressed(pieces));

    // The blue copies do the moving from here on; the pieces below them would otherwise stay
    // behind at their scattered places.
    for (const piece of scattered) piece.visible = false;
    // All pieces lose their blue look at once, then start 500 ms apart: the fifth one waits 4 *
    // 500 = 2000 ms and arrives at 2500 ms.
    const joined = pieces.map(async (piece, i) => {
      piece.loadTexture(table.puzzle[i].image);
      await step.wait(500 * i);
      await step.move(piece, { x: 0, y: 0 }, 500, SMOOTH);
    });
    await Promise.all([step.say([table.xiu, table.keyPieces, table.anFinished]), ...joined]);
    await step.move(group, { alpha: 0 }, 1000);
  }

  /** Letters join below a lion, whose face says the word. */
  private async readWord(step: Step, lionComes: () => void) {
    const { wordXy } = this.data;
    const blocks = table.wordBlock.map((look) => step.sprite(-650, 650, look));
    // As in the puzzle, a letter without a position goes straight to (0, 0), its place in the
    // word.
    for (const [i, block] of blocks.entries())
      void step.move(block, { ...(wordXy[i] ?? { x: 0, y: 0 }) }, FLIGHT, SMOOTH);
    await Promise.all([step.say(table.speakEnglish), step.wait(FLIGHT)]);
    // The caller removes the parrot here, just before the lion is created, so the two are not seen
    // together.
    lionComes();
    const lion = step.own(new SilPlayer(this, table.lionRun, { playSpeed: 4, autoPlay: true }));
    for (const block of blocks) void step.move(block, { x: 0, y: 0 }, 1000, SMOOTH);
    await step.say(table.youCanunderstand);

    // The face is a picture of canvas size over the lion. It flashes as the light of the question,
    // and only its drawn part can be pressed.
    const face = step.sprite(0, 0, table.lionWhite);
    face.pixelPerfect = true;
    await ask(step, { say: table.clickFace, told: 'meanwhile', remind }, (asking) => {
      asking.light(new ObjectPropertyFlasher(this, face, 'alpha', [1, 0], { duration: 300 }));
      return asking.pressed([face]);
    });
    await step.say([table.lion, table.thisWord]);
    face.visible = false;
    // A letter picture is 800 wide, so at x = -1000 its right edge is at -200, out of view.
    for (const block of blocks) void step.move(block, { x: -1000 }, 500, SMOOTH);
    void step.move(lion, { x: -1000, y: 500 }, 500, SMOOTH);
    // The wait gives the slides their full 500 ms even if the sound is shorter.
    await Promise.all([step.say(rock2), step.wait(500)]);
  }

  private async showBoard(step: Step) {
    const { word, boxWord } = this.data;
    pauseOnly(step);
    // Created on the activity, not with `step.sprite`, so that the board and its words remain for
    // the praise and the exit.
    const board = this.createSprite(-800, 0, table.whiteBox);
    void step.move(board, { x: 0 }, FLIGHT, SMOOTH);
    const style = { font: Constant.DEFAULT_FONT, fontSize: 28, fontWeight: 'bold', fill: '#88d3fe' };
    const words = word.map((entry, i) => {
      // Words without a place form a column 45 apart: the third one, i = 2, lies at (120, 160).
      const { x, y } = boxWord[i] ?? { x: 120, y: 70 + 45 * i };
      const text = this.add.text(-800, y, entry.word, style);
      void step.move(text, { x }, FLIGHT, SMOOTH);
      return text;
    });
    await step.say([rock2, table.whatIsName]);
    // An empty word list is allowed; there is just nothing to colour then.
    if (words.length) words[0].fill = '#4aaa43';
    const examples = [
      { look: table.girl, x: 410, said: table.people },
      { look: table.beach, x: 405, said: table.places },
      { look: table.chair, x: 410, said: [table.orThings, table.onesomebody] },
    ];
    // The pictures share nearly one spot, so each gets its own step and is gone before the next
    // one comes.
    for (const { look, x, said } of examples) {
      await step.run((shown) => {
        shown.sprite(x, 460, look, middle);
        return shown.say(said);
      });
    }
  }
}
