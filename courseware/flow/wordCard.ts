import type { Sprite, Text } from '#stage';
import { tell } from './awaited';
import { otherLook } from './lights';
import { aside, ask, pauseOnly, type Prompt } from './prompt';
import type { Press, Sounds, Step } from './step';

export interface WordCard {
  lines: readonly { text: Text; sound: Sounds }[];
  /** The colour of a line that is heard. */
  lit: string;
  /** Said before the lines. */
  before?: Sounds;
  close: Sprite;
  /** Tells of the close button. */
  prompt: Prompt;
  /** What closes it. */
  on?: Press<Sprite>['on'];
}

/**
 * A card that lies over the page reads its lines; then they can be heard again, until it is closed. `step` is that
 * of the press which opened it: when it ends, the page's own prompt is back.
 */
export async function wordCard(step: Step, card: WordCard): Promise<void> {
  const { lines, lit, before, close, prompt, on } = card;
  aside(step);
  pauseOnly(step);
  const read = (reading: Step, { text, sound }: WordCard['lines'][number]) =>
    reading.say(sound, { lit: [otherLook(text, { fill: lit })] });

  await step.say(before);
  for (const line of lines) await read(step, line);
  await ask(step, prompt, (asking) => {
    const sprites = lines.map((line) => ({ ...line, sprite: line.text }));
    tell(asking, { isRight: (pressed: unknown) => pressed === close });
    asking.whenPressed(sprites, (line, press) => read(press, line));
    return asking.pressed([close], { on });
  });
}
