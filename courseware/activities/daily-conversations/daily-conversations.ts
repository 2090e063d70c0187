/*
 * Adds scoring to the recording activity. For each conversation lineOf returns the take, the sound
 * of the line and a judge step; judge reads the answer from that same take and shows it as a
 * number.
 */
import { type Media, scoredTake, type Step } from '#flow';
import DailyConversationRecord, { type Line } from '../daily-conversation-record/daily-conversation-record';
import { type Lesson, mediaOf } from '../daily-conversation/daily-conversation';
import table from './static-resource';

const SCORE = { font: 'Century Gothic', fontWeight: 'bold', fontSize: '32px', fill: '#34b795' };
const SHOWN = 4000;

/** The child says a line of each conversation and sees how well it did. */
export default class DailyConversations extends DailyConversationRecord {
  static override media = (lesson: Lesson): Media => ({
    ...mediaOf(lesson, table),
    cutOuts: Object.values(table.sils),
  });

  protected override lineOf(step: Step, index: number): Line {
    // Without a titleSound of its own, a conversation uses the name under which mediaOf lists the
    // lesson's sound.
    const { text = '', titleSound = 'titleSound' } = this.data.infoArr[index];
    const take = scoredTake(step, () => ({ text, page: index }));
    return {
      take,
      line: titleSound,
      judge: async (playing) => {
        // If the take has no answer, a promise that is already resolved stands in, so judge
        // returns without a number. A score of 0 is still shown, as the test below is for
        // undefined.
        const score = await playing.until(take.answer ?? Promise.resolve(undefined));
        if (score === undefined) return; // the child has been told
        playing.own(this.add.text(615, 525, `${Math.trunc(score)}`, SCORE)).anchor.set(0.5);
        await playing.wait(SHOWN);
      },
    };
  }
}
