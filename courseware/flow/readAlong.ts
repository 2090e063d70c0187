import type { Text } from '#stage';
import { isReadAloud } from '../framework/util/TextUtil';
import { type Light, otherLook } from './lights';
import type { Sounds, Step } from './step';

export interface Reading {
  /** Words or sentences in reading order. */
  units: readonly (readonly Text[])[];
  /** Milliseconds of each. Without them unit k is lit while sound k is heard. */
  times?: readonly (number | undefined)[];
  /** For a unit without a time of its own (0). */
  missing?: number;
  sound: Sounds;
  /** Without the first one each word gets the colour back that it had. */
  colours: readonly [rest: string | undefined, lit: string];
  /** What it waits for. */
  goOn?: 'sound' | 'light' | 'both';
}

/** Lights words or sentences one after another beside their recording. */
export async function readAlong(step: Step, r: Reading) {
  const { units, times, missing = 0, sound, colours, goOn = 'sound' } = r;
  const [rest, lit] = colours;
  const light = (unit: readonly Text[]): Light =>
    rest === undefined
      ? otherLook(unit, { fill: lit })
      : { start: () => paint(unit, lit), stop: () => paint(unit, rest) };
  if (!times) {
    const sounds = [sound ?? []].flat();
    for (const [k, unit] of units.entries()) await step.say(sounds[k], { lit: [light(unit)] });
    return;
  }
  const lighting = step.run(async (reading) => {
    for (const [k, unit] of units.entries()) {
      await reading.run((turn) => {
        turn.light(light(unit));
        return turn.wait(times[k] ?? missing);
      });
    }
  });
  const heard = step.say(sound);
  await (goOn === 'both' ? Promise.all([heard, lighting]) : goOn === 'sound' ? heard : lighting);
}

/** The words among the pieces of a text, without its punctuation. */
export const wordsOf = <P extends Text>(pieces: readonly P[]): P[][] =>
  pieces.filter(isReadAloud).map((piece) => [piece]);

export function paint(texts: readonly Text[], colour: string): void {
  for (const text of texts) text.fill = colour;
}
