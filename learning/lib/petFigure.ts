import { settings } from '#settings';
import { petFolder } from './petCatalogue.ts';

/**
 * The pet is cut into parts that turn on joints. A figure file says how they hang together and how they move;
 * one picture beside it holds all parts in all outfits. Artists make both. The origin lies between the feet.
 */
export interface Figure {
  /** Name of the picture, which lies beside the file. */
  picture: string;
  /** From cheek to cheek, and from the feet to the top of the head. */
  width: number;
  height: number;
  /** Pixels of the picture for one unit of the figure. */
  density: number;
  /** Where each outfit has its parts. */
  skins: Record<string, Record<string, Cell>>;
  /** From the part at the back to the one in front. */
  bones: Bone[];
  animations: Record<string, Movement>;
}

/** A place on the picture, and where in it the joint lies. */
export type Cell = [x: number, y: number, width: number, height: number, jointX: number, jointY: number];

export interface Bone {
  name: string;
  /** What it hangs on. That one stands anywhere in the list. */
  on?: string;
  /** Its joint, counted from that of the other. */
  x: number;
  y: number;
  /** What it shows. */
  part?: string;
  scaleX?: number;
  scaleY?: number;
}

export interface Movement {
  seconds: number;
  /** Bones that are not seen meanwhile. */
  hides?: string[];
  bones: Record<string, Track>;
}

/** Values that follow each other in equal times, from the beginning to the end of the movement. */
export interface Track {
  /** In radians, clockwise. */
  turn?: number[];
  x?: number[];
  y?: number[];
  scaleX?: number[];
  scaleY?: number[];
  alpha?: number[];
}

/** Where a part stands, without the ones that it hangs on. */
export interface Placed {
  part: string | undefined;
  x: number;
  y: number;
  turn: number;
  scaleX: number;
  scaleY: number;
  alpha: number;
}

/** The value at a share of the movement, eased between two that stand beside each other. */
function valueAt(values: number[] | undefined, share: number, otherwise: number): number {
  if (!values?.length) return otherwise;
  const place = share * (values.length - 1);
  const from = values[Math.floor(place)];
  const to = values[Math.ceil(place)];
  return from + (to - from) * (1 - Math.cos((place % 1) * Math.PI)) * 0.5;
}

/** How a figure stands at a time of an endless movement, part for part from the back to the front. */
export function pose({ bones, animations }: Figure, does: string, seconds: number): Placed[] {
  const movement = animations[does];
  const share = movement ? (seconds / movement.seconds) % 1 : 0;
  const placed = new Map<string, Placed>();
  const ground: Placed = { part: undefined, x: 0, y: 0, turn: 0, scaleX: 1, scaleY: 1, alpha: 1 };

  const place = (bone: Bone): Placed => {
    const known = placed.get(bone.name);
    if (known) return known;
    const above = bones.find(({ name }) => name === bone.on);
    const on = above ? place(above) : ground;
    const track = movement?.bones[bone.name] ?? {};
    const x = (bone.x + valueAt(track.x, share, 0)) * on.scaleX;
    const y = (bone.y + valueAt(track.y, share, 0)) * on.scaleY;
    const [sin, cos] = [Math.sin(on.turn), Math.cos(on.turn)];
    const one = {
      part: bone.part,
      x: on.x + x * cos - y * sin,
      y: on.y + x * sin + y * cos,
      turn: on.turn + valueAt(track.turn, share, 0),
      scaleX: on.scaleX * (bone.scaleX ?? 1) * valueAt(track.scaleX, share, 1),
      scaleY: on.scaleY * (bone.scaleY ?? 1) * valueAt(track.scaleY, share, 1),
      alpha: movement?.hides?.includes(bone.name) ? 0 : valueAt(track.alpha, share, 1),
    };
    placed.set(bone.name, one);
    return one;
  };
  return bones.map(place);
}

/** The skin that shows each outfit; the first one is the panda's own coat. */
const skins = ['1', '5', '3', '4', '2'];

export const cellsOf = (figure: Figure, cloth: number): Record<string, Cell> =>
  figure.skins[skins[cloth]] ?? figure.skins[skins[0]] ?? {};

export type PetRole = 'walk' | 'breath' | 'hunger';

/** Address of the figure of a stage. Its picture lies beside it. */
export function figureAddress(stage: number, role: PetRole): string {
  const { scene, second, third } = settings.petFolders;
  const folder = ['', second, third][stage] ?? '';
  return `${petFolder}${scene}${folder}stage${stage}-${role}.json`;
}

/** Address of a file that lies beside another. */
export const beside = (address: string, name: string): string => address.replace(/[^/]*$/, encodeURI(name));

export interface LoadedFigure {
  figure: Figure;
  picture: HTMLImageElement;
}
const loaded = new Map<string, Promise<LoadedFigure>>();

/** A figure for a page. It stays in memory, so that every outfit shows at once. */
export function loadFigure(stage: number, role: PetRole): Promise<LoadedFigure> {
  const address = figureAddress(stage, role);
  const known = loaded.get(address) ?? fetchFigure(address);
  loaded.set(address, known);
  known.catch(() => loaded.delete(address)); // may be there when it is asked for again
  return known;
}

const pictures = new Map<string, HTMLImageElement>();

async function fetchFigure(address: string): Promise<LoadedFigure> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`${response.status} for ${address}`);
  const figure: Figure = await response.json();
  const source = beside(address, figure.picture);
  const picture = pictures.get(source) ?? new Image();
  pictures.set(source, picture);
  picture.src ||= source;
  await picture.decode();
  return { figure, picture };
}
