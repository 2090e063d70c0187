import { Activity, film, leave, type Media, pauseOnly, Points, type Step } from '#flow';
import { Device } from '#framework/device/Device';
import { Footballer } from './parts/Footballer';
import { learnKeys } from './parts/learnKeys';
import { playMatch, type Score } from './parts/playMatch';
import { SentenceBoard } from './parts/SentenceBoard';
import { type Field, shoot, SPACING } from './parts/shoot';
import { spell } from './parts/spell';
import { TimeBoard } from './parts/TimeBoard';
import table from './static-resource';

export interface Page {
  /** With "{{word}}" where the answer goes. */
  sentence: string;
  /** The first word is right. */
  answers: string[];
  /** The sentence with its blank, and whole. */
  sentenceSound: { sounds: string[] };
  wordSound: { sound: string };
  /** Helps after the first miss. */
  vedio: string;
  spellWords?: string;
  /** Letters that can't be seen. */
  hidePos: number[];
}

interface Lesson {
  /** Explains the keys, where there are some. */
  isNeedDemo?: boolean;
  pages: Page[];
}

const SECONDS = 20;
const ROW = { height: 560 };

/** Words that are found and spelled at once earn time for a football match in space. */
export default class GalacticGoal extends Activity<Lesson> {
  static media = (lesson: Lesson): Media => ({
    tables: [lesson, table],
    videos: lesson.pages.map(({ vedio }) => vedio),
    cutOuts: [...table.redPeople, ...table.bluePeople].map(({ json }) => json),
  });

  protected override canPlay() {
    const isWhole = ({ answers, sentenceSound, hidePos }: Page) =>
      answers.length === 3 && sentenceSound.sounds.length > 1 && Array.isArray(hidePos);
    return this.data.pages.length > 0 && this.data.pages.every(isWhole);
  }

  protected async play(step: Step) {
    await film(step, table.startVideo.video);
    const { seconds, colours } = await step.screen((questions) => this.ask(questions));
    const score = await step.screen((match) => {
      this.createBackground();
      // The row is recorded anew, with one mistake for each point that is not green.
      const points = new Points(this, colours.length, 'red', ROW);
      for (const [i, colour] of colours.entries()) points.row.set(i, colour);
      return playMatch(match, new TimeBoard(this, seconds));
    });
    await step.screen((end) => this.showResult(end, score));
  }

  private createBackground() {
    this.createSprite(0, 0, table.quesitionBg);
    this.createSprite(0, 0, table.quesitionBg2);
  }

  /** Two questions a page: a shot and a word to spell. Gives the time that was earned. */
  private async ask(step: Step): Promise<{ seconds: number; colours: string[] }> {
    const { pages, isNeedDemo } = this.data;
    this.createBackground();
    const team = { team: table.redPeople, lane: 1, spacing: SPACING };
    const field: Field = {
      board: new SentenceBoard(step),
      time: new TimeBoard(this, SECONDS),
      red: new Footballer(this, { x: 50, y: 138 }, team),
      points: new Points(this, 2 * pages.length, 'red', ROW),
    };
    if (isNeedDemo && Device.checkPlatform() === Device.deviceType.win)
      await step.run((learning) => learnKeys(learning, field));
    for (const [i, page] of pages.entries()) {
      await step.run((turn) => shoot(turn, page, 2 * i, field));
      await step.run((turn) => spell(turn, page, 2 * i + 1, field));
    }
    const colours = Array.from({ length: 2 * pages.length }, (_, i) => String(field.points.row.getColor(i)));
    return { seconds: field.time.seconds, colours };
  }

  private async showResult(step: Step, { red, blue }: Score) {
    const [picture, ...sounds] =
      red === blue
        ? [table.youTie, table.timeout, table.applause]
        : red > blue
          ? [table.lastBg, table.redTeamWon, table.applause]
          : [table.youLose, table.blueTeamWon, table.crowdCheering];
    pauseOnly(step);
    this.createSprite(0, 0, picture);
    await step.say(sounds);
    await leave(step, { say: table.clickLetsGo, flash: 'heard', remind: { times: 2 } });
  }
}
