import { onScopeDispose } from 'vue';
import { device } from '#device';
import { lessonSource } from './lessonSource.ts';

/** Plays films over the whole page, one after the other. */
export function useFilm() {
  let end = () => {};

  /** Over when the film has ended; at once when there is none, or none that can be played. */
  function play(address: string): Promise<void> {
    const source = address && lessonSource(address);
    if (!source) return Promise.resolve();
    return new Promise((resolve) => {
      device.sound.volume = 0.95;
      end = () => {
        end = () => {};
        film.close();
        device.sound.volume = 0.6;
        resolve();
      };
      const film = device.video.open(source, () => end());
      film.play();
    });
  }
  const close = () => end();
  onScopeDispose(close);
  return { play, close };
}
