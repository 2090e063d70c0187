import { type DisplayObject, Sprite } from '#stage';
import type { SoundEntry } from '../framework/core/Courseware';

/** What draws the child's eye: every flasher is one. */
export interface Light {
  start(): void;
  stop(): void;
}

/**
 * A light, or a button of the toolbar that flashes. In a list a change may stand between them: what follows it
 * takes the place of what came before, after so many milliseconds or when that sound of the prompt begins.
 */
export type Lit = Light | 'voice' | 'replay' | 'next' | 'exit' | Change;
export type Change = number | { with: SoundEntry };

export const isChange = (lit: Lit): lit is Change =>
  typeof lit === 'number' || (typeof lit === 'object' && 'with' in lit);

/** The id of a picture, or a table's entry for it. */
export type ImageEntry = string | { readonly image: string };

export const imageOf = (entry: ImageEntry): string => (typeof entry === 'string' ? entry : entry.image);

/**
 * Things have another look while something is heard: another picture, or other properties. What somebody else
 * has changed by then stays.
 */
export function otherLook<T extends DisplayObject>(
  things: T | readonly T[],
  look: ImageEntry | NoInfer<Partial<T>>,
): Light {
  let undo: (() => void)[] = [];
  return {
    start() {
      const all: readonly T[] = [things].flat() as T[];
      undo = all.map((thing) =>
        typeof look === 'string' || 'image' in look
          ? showing(thing, imageOf(look as ImageEntry))
          : changed(thing, look as Partial<T>),
      );
    },
    stop() {
      for (const restore of undo) restore();
      undo = [];
    },
  };
}

function showing(thing: DisplayObject, image: string): () => void {
  if (!(thing instanceof Sprite)) return () => {};
  const { key } = thing;
  thing.loadTexture(image);
  return () => {
    if (thing.game && thing.key === image) thing.loadTexture(key);
  };
}

function changed<T extends DisplayObject>(thing: T, look: Partial<T>): () => void {
  const names = Object.keys(look) as (keyof T)[];
  const before = names.map((name) => [name, thing[name]] as const);
  Object.assign(thing, look);
  return () => {
    if (!thing.game) return;
    for (const [name, value] of before) if (thing[name] === look[name]) thing[name] = value;
  };
}
