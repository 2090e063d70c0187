import type { Step } from '#flow';

/** The keys of a keyboard, as long as the step lasts. */
export function onKeys(step: Step, act: (key: string) => unknown): void {
  const { game } = step;
  const { onDown } = game.input.keys;
  const press = ({ key }: { key: string }) => void (game.paused || act(key));
  onDown.add(press);
  step.atEnd(() => onDown.remove(press));
}

/** Lanes up or down. */
export const wayOf = (key: string): number => ({ ArrowUp: -1, ArrowDown: 1 })[key] ?? 0;

/** Music in the background. */
export function playMusic(step: Step, name: string): void {
  const music = step.game.playSoundLoop(name, 0.25);
  music.play();
  step.atEnd(() => music.stop());
}
