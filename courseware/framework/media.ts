/**
 * Names for pictures, sounds and videos. Tables and lessons say what is to be seen or heard and get a
 * resource id for it; the demo server reads the same tables and makes the files. Imports nothing, so that
 * a table can be read anywhere.
 */
export type Media =
  | { kind: 'picture'; name: string; width: number; height: number }
  | {
      kind: 'poster';
      title: string;
      line: string;
      things: string[];
      place: string;
      width: number;
      height: number;
    }
  | { kind: 'speech'; text: string }
  | { kind: 'letterSound'; letter: string }
  | { kind: 'effect'; name: string }
  | { kind: 'clip'; name: string }
  | {
      kind: 'cutout';
      name: string;
      width: number;
      height: number;
      frames: number;
      /** One way, or one for each of several such things. */
      way?: Way | Way[];
      /** Its sound, as of an effect; else its name is said. */
      sound?: string;
    }
  | { kind: 'looks'; names: string[]; width: number; height: number }
  | { kind: 'atlas'; frames: Record<string, string>; width: number; height: number };

/** Places that something comes to, one after another, as long on each part. */
type Way = [x: number, y: number][];

/** What stands behind each resource id. */
export const described = new Map<string, Media>();

/** A picture, drawn from its name: a thing ('cat'), a letter ('a'), a part of the screen ('nextBtn', 'forestBg'). */
export const picture = (name: string, width: number, height: number, id?: string) =>
  describe({ kind: 'picture', name, width, height }, id);

/** The front of a book, a course or an offer: things in a place, below or beside a title. */
export const poster = (art: Omit<Extract<Media, { kind: 'poster' }>, 'kind'>, id?: string) =>
  describe({ kind: 'poster', ...art }, id);

/** A spoken sentence. A name such as 'clickTheLetter' is read as its words. */
export const say = (text: string, id?: string) => describe({ kind: 'speech', text }, id);

/** The sound that a letter or a group of letters stands for: 'b' is "buh", not "bee". */
export const letterSound = (letter: string, id?: string) => describe({ kind: 'letterSound', letter }, id);

/** A sound without words: 'right', 'wrong', 'whoosh', 'applause', 'song' … */
export const effect = (name: string, id?: string) => describe({ kind: 'effect', name }, id);

/** A short video; its sound track is the spoken name. */
export const clip = (name: string, id?: string) => describe({ kind: 'clip', name }, id);

/** A cut-out animation: the thing hops. Picture and frame list have the same id. */
export const cutout = (name: string, width: number, height: number, frames = 12, id?: string) =>
  describe({ kind: 'cutout', name, width, height, frames }, id);

/** A cut-out animation: the thing glides from place to place, or several such things do. */
export const gliding = (
  name: string,
  width: number,
  height: number,
  way: Way | Way[],
  frames = 12,
  sound?: string,
) => describe({ kind: 'cutout', name, width, height, frames, way, sound });

/** A cut-out animation that shows one picture a frame: the looks of a button. */
export const looks = (names: string[], width: number, height: number, id?: string) =>
  describe({ kind: 'looks', names, width, height }, id);

/** A texture atlas: what each frame shows, by the frame's name. Each frame has the given size. */
export const atlas = (frames: Record<string, string>, width: number, height: number, id?: string) =>
  describe({ kind: 'atlas', frames, width, height }, id);

/**
 * The atlas of a box that stretches with its text: nine pieces of one picture, with frames such as
 * `normal_left_top.png` for the prefix 'normal'.
 */
export function boxPieces(prefix: string, name: string, size = 20, id?: string) {
  const places = ['left', 'center', 'right'].flatMap((column) =>
    ['top', 'center', 'bottom'].map((row) => `${column}_${row}`),
  );
  const frames = places.map((place) => [`${prefix}_${place}.png`, `${name}/${place}`]);
  return atlas(Object.fromEntries(frames), size, size, id);
}

function describe(media: Media, fixedId?: string): string {
  const text = JSON.stringify(media);
  const id = fixedId ?? digest(text);
  const known = described.get(id);
  if (known && !fixedId && JSON.stringify(known) !== text)
    throw new Error(`Two descriptions meet in ${id}: ${JSON.stringify(known)} and ${text}`);
  described.set(id, media);
  return id;
}

/** 32 hexadecimal digits: four numbers, each mixed from the whole text with a factor of its own. */
function digest(text: string): string {
  return [0x85ebca6b, 0xc2b2ae35, 0x27d4eb2f, 0x9e3779b1]
    .map((factor) => {
      let mixed = factor;
      for (let i = 0; i < text.length; i++) {
        mixed = Math.imul(mixed ^ text.charCodeAt(i), factor);
        mixed ^= mixed >>> 15;
      }
      mixed = Math.imul(mixed ^ (mixed >>> 13), 0x165667b1);
      return ((mixed ^ (mixed >>> 16)) >>> 0).toString(16).padStart(8, '0');
    })
    .join('');
}
