import { boxPieces, picture } from '#framework/media';
import type { Sprite } from '#stage';

/** What the tables of several homework templates name. */
export const button = {
  yellowSubmit: picture('yellowCheckBtn', 64, 64),
  greenSubmit: picture('greenCheckBtn', 64, 64),
  btn_next_disable: picture('nextBtnGray', 64, 64),
  btn_finish_disable: picture('finishBtnGray', 64, 64),
};

export const box = {
  normal: { xml: boxPieces('normal', 'whitePanel') },
  select: { xml: boxPieces('select', 'litYellowPanel') },
  right: { xml: boxPieces('right', 'litGreenPanel') },
  wrong: { xml: boxPieces('wrong', 'litRedPanel') },
};

export const background = picture('calmBg', 800, 600);

/** Answers that can't be given yet are pale. */
export function showOpen(answers: readonly Sprite[], isOpen: boolean): void {
  for (const answer of answers) answer.alpha = isOpen ? 1 : 0.45;
}

/** A lesson may open with a sound: its id, or a record that holds it. */
export interface Introduced {
  firstAudio?: string | { sound?: string };
}

export const introduction = ({ firstAudio }: Introduced): string | undefined =>
  (typeof firstAudio === 'string' ? firstAudio : firstAudio?.sound) || undefined;
