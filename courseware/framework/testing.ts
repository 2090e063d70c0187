import { onTestFinished } from 'vitest';
import { quietPage } from '#stage/testing';
import { Courseware } from './core/Courseware';

/**
 * Starts an empty activity without picture and files, on a clock that the test moves. Each of its sounds lasts
 * a second; `heard` lists those that were begun.
 */
export async function startQuietly(sounds: string[] = [], size?: { width: number; height: number }) {
  const { clock, audio } = quietPage();
  const game = new Courseware(size, () => game.loadAudioArr(sounds));
  onTestFinished(() => {
    game.destroy();
    game.mainBox.remove();
  });
  await game.ready;
  game.mainBox.hidden = true; // so the page fetches no pictures for it
  const heard = () => audio.heard.map((address) => address.replace(/^.*\/|\.mp3$/g, '')).join(' ');
  return { game, clock, heard };
}
