import { settings } from '#settings';
import type { PetCatalogue } from '../../learning/lib/petCatalogue.ts';

export const petFolder = `${new URL(settings.publicFiles).pathname}xy/pets_image/`;

/** Coins for scenes and outfits, each list from its second entry on: the first one is the panda's own. */
export const scenePrices = [30, 60, 80, 100];
export const clothPrices = [40, 60, 80, 100];
export const foodPrices = [2, 4, 6, 8];

const all = [0, 1, 2, 3, 4];

/** What the pet's shop shows, and what it costs. */
export const catalogue: PetCatalogue = {
  sceneBgReal: all.map((scene) => `${petFolder}scene${scene}.jpg`),
  sceneBgOpacity: all.map((scene) => `${petFolder}calm${scene}.jpg`),
  smallScene: scenePrices.map((price, i) => ({ name: `${petFolder}small${i + 1}.jpg`, price })),
  smallCloth: clothPrices.map((price, i) => ({ name: `${petFolder}head${i + 1}.svg`, price })),
  smallFood: foodPrices.map((price, i) => ({ name: `${petFolder}food${i}.svg`, price })),
};
