import { settings } from '#settings';

/** Where all of the pet's files lie. */
export const petFolder = `${settings.publicFiles}xy/pets_image/`;

/** A picture, and the coins that what it shows costs. */
export interface Goods {
  name: string;
  price: number;
}

/** What the pet's shop offers. The lists count from the first scene and the panda's own coat, which cost nothing. */
export interface PetCatalogue {
  /** Pictures of the scenes, as they are and paler. */
  sceneBgReal: string[];
  sceneBgOpacity: string[];
  /** From the second scene on. */
  smallScene: Goods[];
  /** From the first outfit after the panda's own coat on. */
  smallCloth: Goods[];
  smallFood: Goods[];
}

const lists = ['sceneBgReal', 'sceneBgOpacity', 'smallScene', 'smallCloth', 'smallFood'] as const;

/** Nothing when it can't be had. */
export async function fetchPetCatalogue(): Promise<PetCatalogue | undefined> {
  try {
    const signal = AbortSignal.timeout(15_000);
    const response = await fetch(`${petFolder}IMG_URL.json?v=${Math.random()}`, { signal });
    const catalogue: PetCatalogue = await response.json();
    return response.ok && lists.every((list) => Array.isArray(catalogue[list])) ? catalogue : undefined;
  } catch {
    return undefined;
  }
}
