import { type Clock, pageClock } from './clock';
import { type Files, pageFiles } from './files';
import { type SoundDriver, WebAudio } from './sound';

export interface Page {
  clock: Clock;
  /** `webgl` falls back to the canvas where there is none; `none` plays without a picture. */
  renderer: 'webgl' | 'canvas' | 'none';
  /** Pixels of the canvas for one of the game; `screen`: as many as can be seen. */
  resolution: number | 'screen';
  audio: SoundDriver;
  /** From 0 to less than 1. All chance comes from here. */
  random(): number;
  files: Files;
}

/** What all games of a page share. A test replaces parts of it before it starts one. */
export const page: Page = {
  clock: pageClock,
  renderer: 'webgl',
  resolution: 'screen',
  audio: new WebAudio(),
  random: Math.random,
  files: pageFiles,
};
