import type { Media } from '#flow';
import { boxPieces, picture, say } from '#framework/media';
import { hwCommon } from '#framework/public/hwPublicJson';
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

/** For reading aloud. */
export const recording = {
  record: picture('recordBtn', 78, 78),
  recordPress: picture('recordBtnGray', 78, 78),
  playAudio: picture('playBtn', 64, 64),
  playAudioStop: picture('pauseBtn', 64, 64),
  ring: picture('whitePoint', 88, 88),
  face: picture('purplePoint', 60, 60),
  stop: picture('stopBtn', 60, 60),
  message: picture('yellowPanel', 110, 34),
};

/** Said after a reading, from the lowest score to the highest. */
export const praises = [
  say('Try again. Read it slowly.'),
  hwCommon.wrong.sound,
  say('Great job!'),
  say('You are doing great!'),
  say('Fantastic!'),
];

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

/** What nearly every template loads. */
export const mediaOf = (lesson: Introduced, table: object): Media => ({
  tables: [lesson, table],
  sounds: [introduction(lesson) ?? []],
  speakers: true,
  homework: true,
});
