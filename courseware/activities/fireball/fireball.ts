/*
 * Runs the whole activity: an opening film, a game with practice and example, its score, then the
 * game again without them and a last score. playGame() builds a new Field for each round and gives
 * back the Score that playBall() counted; showScore() turns it into numbered bases and a time in
 * four digits. The first score screen finishes when replay is chosen, which lets play() go on to
 * the second round.
 */
import { Activity, leave, type Media, pauseOnly, type Step, film } from '#flow';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import { type Entry, Field, type WordPart } from './parts/Field';
import { type Option, playBall, type Score } from './parts/playBall';
import { practise } from './parts/practice';
import table from './static-resource';

interface Place {
  x: number;
  y: number;
}

interface Lesson {
  keys: WordPart;
  words: Entry[][];
  /** Bases of the practice, and of the game. */
  egPlates: Place[];
  questions: Option[][];
  questionPos: Place[];
}

const { black, yellow } = table.colors;

/** Baseball with words that share some letters: each right word takes the child to the next base. */
export default class Fireball extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({ tables: [lesson, table] });

  /**
   * Field stacks three cards, so each row must have three entries. Practice looks for the entry
   * with a sound and playBall() for the one with isRight, both without a fallback, so every group
   * and every question needs one.
   */
  protected override canPlay() {
    const { words, questions } = this.data;
    const [read, ...groups] = words;
    const isWhole = (entries: Entry[]) => entries.length === 3;
    return (
      read !== undefined &&
      questions.length > 0 &&
      [...words, ...questions].every(isWhole) &&
      groups.every((group) => group.some(({ sound }) => sound)) &&
      questions.every((options) => options.some(({ isRight }) => isRight))
    );
  }

  protected async play(step: Step) {
    await film(step, table.beginVideo.video);
    await this.showScore(step, await step.screen((game) => this.playGame(game, true)), true);
    await this.showScore(step, await step.screen((game) => this.playGame(game, false)), false);
  }

  private async playGame(step: Step, isFirst: boolean): Promise<Score> {
    const { keys, questions, questionPos } = this.data;
    const field = new Field(this, keys);
    if (isFirst) await practise(step, field, this.data);
    // With the example the first question is shown but not scored; without it playBall() still
    // drops that question, so both rounds score the same ones.
    return playBall(step, field, { questions, questionPos, hasExample: isFirst });
  }

  /** Over when the child wants to play again. */
  private showScore(step: Step, { bases, begun, ended }: Score, isFirst: boolean) {
    return step.screen(async (screen) => {
      this.createSprite(0, 0, table.score);
      this.createSprite(400, 420, table.praise, { anchor: 0.5 });
      const music = this.playSoundLoop(table.bgSound.sound, 2);
      music.play();
      // The loop belongs to this screen and must not run on into the second round.
      screen.atEnd(() => music.stop());
      pauseOnly(screen);

      const write = (text: string, { x, y }: Place, fontSize: string) =>
        this.add.text(x, y, text, { font: 'Century Gothic', fontWeight: '600', fontSize, fill: black });
      const plates = Array.from({ length: bases }, (_, n) => {
        const { x, y } = placeOfBase(n);
        write(String(n + 1), { x, y }, '36pt');
        const plate = this.createSprite(x - 9, y + 51, table.homeplate.images[0]);
        plate.scale.set(0.65, 0.6);
        return new TextureFlasher(this, plate, table.homeplate.images, { duration: 300 });
      });
      // One text per digit, so that each has its own place in timePos and its own flasher.
      const digits = [...calcTime(begun, ended)].map(
        (digit, i) =>
          new TextColorFlasher(this, write(digit, table.timePos[i], '48pt'), [black, yellow], {
            duration: 300,
          }),
      );
      await screen.say(table.checkoutYouDid);
      await screen.say(table.lookHowManyBase, { lit: plates });
      await screen.say(table.hereIsYouTime, { lit: digits });
      return isFirst
        ? leave(screen, {
            say: [table.tryBetter, table.toMoveOn],
            lit: ['replay', { with: table.toMoveOn }, 'exit'],
            replay: true,
            remind: { lit: true },
          })
        : leave(screen, { say: table.letsGo, flash: 'heard', remind: { lit: true } });
    });
  }
}

/** More bases than the board has places for go on in the same row. */
function placeOfBase(n: number): Place {
  const { scorePos } = table;
  const last = scorePos[scorePos.length - 1];
  // There are nine places, so n = 9 finds none and gets x = 636 + 61 * (10 - 9) = 697.
  return scorePos[n] ?? { ...last, x: last.x + 61 * (n + 1 - scorePos.length) };
}

/** Minutes and seconds, two digits each; hours don't show. */
function calcTime(begun: number, ended: number): string {
  // Both times are cut to whole seconds before they are subtracted: 1900 to 128300 ms gives 128 -
  // 1 = 127 s, shown as 0207.
  const seconds = Math.floor(ended / 1000) - Math.floor(begun / 1000);
  return [Math.floor(seconds / 60) % 60, seconds % 60].map((part) => String(part).padStart(2, '0')).join('');
}
