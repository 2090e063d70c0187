import type { Prompt } from '#flow';
import type { AnswerPage } from '../look-in-the-book/answer-page';
import table from './static-resource';

const { choseBestAnswer, clickHera, clickHeraDown } = table.playSound;
export const REMIND = { after: 18, times: 2, begun: true, lit: true };

/** Asks for an answer and then for a press on the check button. */
export const chooseBest = (answers: AnswerPage, after = REMIND.after, chooses = choseBestAnswer): Prompt => ({
  say: [chooses, clickHeraDown],
  told: 'meanwhile',
  lit: [answers.boxesLight, { with: clickHeraDown }, answers.checkLight],
  remind: { ...REMIND, after },
});

export const clickHere = { say: clickHera, remind: REMIND } satisfies Prompt;
