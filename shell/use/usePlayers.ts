import { ref } from 'vue';
import { device } from '#device';
import { onHide } from '#shell/page';

interface Events {
  /** A sound has played to its end, or can't be played. */
  onEnd?: (name: string) => unknown;
  /** A sound was cut off. */
  onStop?: (name: string) => unknown;
}

let stopCurrent = () => {};
/** For a take that starts: the microphone would hear the sound. `end` ends the take once a sound starts. */
export function stopPlayers(end = () => {}): void {
  stopCurrent();
  stopCurrent = end;
}

/** Sounds of a page, of which one plays at a time. They stop when the page is covered. */
export function usePlayers({ onEnd, onStop }: Events = {}) {
  /** Name of the sound that plays. */
  const playing = ref<string>();

  function play(name: string, source: string) {
    stopCurrent();
    const sound = device.sound.open(source);
    const close = () => {
      sound.close();
      playing.value = undefined;
      stopCurrent = () => {};
    };
    playing.value = name;
    stopCurrent = () => {
      close();
      onStop?.(name);
    };
    sound.on('ended', () => {
      close();
      onEnd?.(name);
    });
    sound.play();
  }
  function stop() {
    if (playing.value !== undefined) stopCurrent();
  }
  onHide(stop);
  return { play, stop, playing };
}
