/*
 * Adds a recording round to a conversation: the film plays, then the child records itself, stops
 * and hears the take. showConversation sets up the page and leaves the course of the recording to
 * recordPage. What is recorded, prompted and judged comes from lineOf, which a subclass can
 * override without touching the page.
 */
import { browserTake, film, type Media, recordPage, type Step, type Take } from '#flow';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import DailyConversation, { type Lesson, mediaOf } from '../daily-conversation/daily-conversation';
import table from './static-resource';

const { circleBtn, squareBtn, mikeStop, record } = table.sils;

export interface Line {
  take: Take;
  line: string;
  /**
   * Runs after the take has been heard; it is awaited, but its result is not used.
   */
  judge?(step: Step): Promise<unknown>;
}

/** After each conversation the child says the line itself and hears the take. */
export default class DailyConversationRecord extends DailyConversation {
  static override media = (lesson: Lesson): Media => ({
    ...mediaOf(lesson, table),
    cutOuts: Object.values(table.sils),
  });

  protected override async showConversation(step: Step, index: number) {
    const { img, video } = this.data.infoArr[index];
    await film(step, video);

    const group = step.own(this.add.group());
    group.add(this.createSprite(0, 0, 'recordBg'));
    group.add(this.createSprite(200, 100, img, { width: 400, height: 250 }));
    const glow = (x: number) => {
      const light = group.add(this.createSprite(x, 484, 'purpleHightLight', { alpha: 0 }));
      return new ObjectPropertyFlasher(this, light, 'alpha', [0, 1], { duration: 300 });
    };
    // Created before the buttons, so that they lie beneath them. Glows, buttons and `tutorial`
    // belong together by index: 0 starts the recording, 1 stops it.
    const glows: [ReturnType<typeof glow>, ReturnType<typeof glow>] = [glow(295), glow(412)];
    const sil = (name: string, x: number, y: number, autoPlay = false) =>
      group.add(
        new SilPlayer(this, name, { x, y, autoPlay, isLoop: autoPlay, playSpeed: autoPlay ? 20 : 6 }),
      );
    const buttons: [SilPlayer, SilPlayer] = [sil(circleBtn, 314, 503), sil(squareBtn, 431, 503)];
    const ended = sil(mikeStop, 0, 0);
    sil(record, 117, 480, true);

    await step.say('itsYourTurn');
    const { take, line, judge } = this.lineOf(step, index);
    await recordPage(step, {
      take,
      buttons,
      glows,
      ended,
      tutorial: ['clickHereToStartRecord', 'clickHereToStopReocrd'],
      prompt: { say: ['clickTheRecordBy', line], remind: { lit: true } },
      // The order counts: the child hears its take before any judging. Without a `judge`, as in
      // this class, the playback ends there.
      playback: async (playing, hear) => {
        await playing.say('listenToWhatYouSay');
        await hear();
        await judge?.(playing);
      },
    });
  }

  /** What the child says, and what becomes of it. */
  protected lineOf(step: Step, _index: number): Line {
    return { take: browserTake(step), line: 'titleSound' };
  }
}
