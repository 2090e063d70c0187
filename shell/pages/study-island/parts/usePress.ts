import { sclaeAnimation, playAudio } from '#shell/lib/utils';
import { useTimers } from '#shell/use';

const duration = 800;

/** Lets a button click and bounce before it acts. Until then further presses do nothing. */
export function usePress() {
  const { after } = useTimers();
  let isPressed = false;
  return (button: EventTarget | null, act: () => unknown) => {
    if (isPressed) return;
    isPressed = true;
    playAudio('/click.mp3');
    const { keyframes, options } = sclaeAnimation(duration);
    if (button instanceof Element) button.animate(keyframes, options);
    after(duration, () => {
      isPressed = false;
      act();
    });
  };
}
